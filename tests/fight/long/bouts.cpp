// Hundreds of whole bouts, computer against computer, over all styles and difficulties, and a table
// of how they went. Fails when a bout hangs, or when the boxers never do something that they can.
//
//     bouts [COUNT [SEED]]

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <map>
#include <set>

#include "data/bout.h"
#include "data/career_booking.h"
#include "data/career_people.h"
#include "data/game.h"
#include "data/ring.h"
#include "data/room_names.h"
#include "data/world.h"
#include "engine/clock.h"
#include "engine/frame.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "match/control.h"
#include "shell/settings.h"
#include "shell/start.h"

enum class Ending { decision, countedOut, stopped, disqualified };

namespace {

// How a bout went.
struct Course {
    Ending ending = Ending::decision;
    int rounds = 0;
    int winner = -1;
    int knockdowns = 0, rocks = 0, cuts = 0, fouls = 0;
    double thrown = 0, landed = 0;  // punches
    struct Bell {
        double thrown, stamina, health;  // in that round; of both, at its end
    };
    std::vector<Bell> bells;
    bool hung = false;
};

Course course;
std::set<BoxerState> reached;

}  // namespace

// Rounds, breaks, counts and a referee, without any show around them.
class oRingside : public oControl {
public:
    void onCreate() override;
    void onUpdate() override;

private:
    int frames = 0;  // of the round, the count or the break
    int quiet = 0;   // since anybody threw a punch

    void resume();
    void fight();
    void count(pBoxer& down, pBoxer& standing);
    void ring();
    void end(Ending ending, int winnerSide);
};
static const Placeable<oRingside> placeable;

void oRingside::onCreate() {
    course = {};
    for (int side = 0; side < 2; ++side) {
        pBoxer& boxer = create<pBoxer>(ring::startX[side], ring::floorY, "Instances");
        boxer.fighter = side == 0 ? people.fighterPlayer : people.fighterOpponent;
        boxer.controller = Controller::computer;
        boxer.amIFat = boxer.fighter->fat;
        if (boxer.fighter->hotHeadedScore.value_or(0) >= 5) {
            boxer.headbuttProne = true;
            boxer.hotHeadedScore = *boxer.fighter->hotHeadedScore;
        }
        (side == 0 ? p1 : p2) = boxer;
    }
    p1->opponent = p2;
    p2->opponent = p1;
    p2->facing = -1;
    clinchMaxThresh = chance.between(4, 7);
    resume();
    countdown_seconds = bout.roundTime;
}

// Back on their marks, and box.
void oRingside::resume() {
    for (int side = 0; side < 2; ++side) {
        pBoxer& boxer = side == 0 ? *p1 : *p2;
        boxer.x = ring::startX[side];
        boxer.y = ring::floorY;
        boxer.hspd = boxer.vspd = 0;
        boxer.state = BoxerState::free;
        boxer.frameSpeed = 1;
    }
    state = MatchState::fighting;
    frames = 0;
}

void oRingside::end(Ending ending, int winnerSide) {
    course.ending = ending;
    course.winner = winnerSide;
    course.rounds = currentRound;
    state = MatchState::decision;
}

// The round is over: both breathe, and the next one starts at once.
void oRingside::ring() {
    const auto landed = [](const pBoxer& boxer) {
        return 2 * boxer.jabsLanded + boxer.straightsLanded + boxer.hooksLanded +
               boxer.uppercutsLanded;
    };
    Course::Bell bell{};
    for (pBoxer* const boxer : {&*p1, &*p2}) {
        bell.thrown += (boxer->jabsThrown + boxer->straightsThrown + boxer->hooksThrown +
                        boxer->uppercutsThrown) /
                       2.0;
        bell.stamina += boxer->maxStamina / 2;
        bell.health += boxer->hitpoints / 2;
        course.landed += landed(*boxer);
    }
    course.thrown += 2 * bell.thrown;
    course.bells.push_back(bell);
    course.rocks += numberOfRocks[0] + numberOfRocks[1];
    numberOfRocks = {};
    totalPunchesLanded[0] += landed(*p1) + 10 * p1->numberOfOpponentKO;
    totalPunchesLanded[1] += landed(*p2) + 10 * p2->numberOfOpponentKO;
    if (state != MatchState::fighting) return;
    if (currentRound == numberOfRounds) {
        return end(Ending::decision, totalPunchesLanded[0] > totalPunchesLanded[1] ? 0 : 1);
    }
    ++currentRound;
    clinchAmount = clinchWarnings = headbuttDeductions = {};
    clinchMaxThresh = chance.between(4, 6);
    for (pBoxer* const boxer : {&*p1, &*p2}) {
        boxer->fightIQ += fatigueIncrement;
        boxer->thisMatchRestingHeartFactor += 0.2;
        boxer->heartrate += 5;
        boxer->maxStamina += currentRound < 11 ? boxer->maxStamina * 0.1 * boxer->enduranceLong : 1;
        boxer->stamina = boxer->maxStamina = std::min(boxer->maxStamina, 100.0);
        static_cast<BoxerTally&>(*boxer) = {};
        boxer->numberOfOpponentKO = 0;
        boxer->pointsLong = boxer->pointsShort = 1;
    }
    resume();
    countdown_seconds = bout.roundTime;
}

static bool isStopped(const pBoxer& attacker, const pBoxer& victim) {
    const FacialDamage& face = victim.facialDamage;
    const double worst = std::max({face.leftEye, face.rightEye, face.nose, face.lips});
    return attacker.flurryCount > 7 && worst >= victim.damageThresh / 2 &&
           (attacker.fightKnockdownsScored > 0 || victim.maxStamina < 65 || victim.isVulnerable);
}

void oRingside::fight() {
    if (++frames % 60 == 0 && countdown_seconds-- <= 0) return ring();
    if (p1->state == BoxerState::down || p2->state == BoxerState::down) {
        state = p1->state == BoxerState::down ? MatchState::countOne : MatchState::countTwo;
        frames = 0;
        ++course.knockdowns;
        return;
    }
    if (stoppageType == StoppageType::disqualification) return end(Ending::disqualified, winner);
    const bool holding =
        p1->state == BoxerState::clinchHolder || p2->state == BoxerState::clinchHolder;
    if (holding && --breakTimer <= 0) {
        breakTimer = breakTimerInit;
        return resume();
    }
    if (!holding && breakTimer <= 30) breakTimer = breakTimerInit;
    if (isStopped(*p1, *p2)) return end(Ending::stopped, 0);
    if (isStopped(*p2, *p1)) return end(Ending::stopped, 1);

    const bool busy = p1->state == BoxerState::punch || p2->state == BoxerState::punch;
    quiet = busy ? 0 : quiet + 1;
    if (quiet > 40 * 60) {
        std::printf("nobody punches: states %d and %d, %.0f px apart\n", int(p1->state),
                    int(p2->state), p1->distanceToOpponent());
        course.hung = true;
        end(Ending::decision, 0);
    }
}

// He gets up by his heart, or the count runs out.
void oRingside::count(pBoxer& down, pBoxer& standing) {
    standing.state = BoxerState::inactive;
    standing.hspd = 0;
    const int before = standing.fightKnockdownsScored - 1;
    if (down.recoverCurrent >= down.recoverTarget) {
        down.recoverResistance += chance.real(0.03, 0.06);
        down.recoverCurrent = 0;
        resume();
        return;
    }
    if (++frames >= 10 * 60) return end(Ending::countedOut, &standing == &*p1 ? 0 : 1);
    if (--down.recoverTimer > 0) return;
    if (before >= 6 || down.pugFlashKO) {
        down.recoverCurrent = 0;
        return;
    }
    double heart = down.fighter->skill[heartSkill];
    if (heart > 18) heart = 18 + (heart - 18) * 0.35;
    double speed = num::clamp(3 + std::pow(heart, 0.65) * 1.25, 2, 15);
    speed = std::max(speed, num::clamp(4 - before, 0, 3) * 11 / 3.0);
    double amount =
        (speed - num::clamp(down.damageRecieved, 0, 11) * 0.08) * chance.real(0.85, 1.15);
    amount /= 1 + std::pow(before, 1.1) * 0.075;
    if (down.recoverCurrent > 0.9 * down.recoverTarget) amount *= 0.95;
    down.recoverCurrent += std::max(1.0, amount * 1.25);
    down.hitpoints += 0.1;
    standing.hitpoints += 0.05;
    down.recoverTimer = down.recoverTimerInit;
}

void oRingside::onUpdate() {
    reached.insert(p1->state);
    reached.insert(p2->state);
    switch (state) {
        case MatchState::fighting: return fight();
        case MatchState::countOne: return count(*p1, *p2);
        case MatchState::countTwo: return count(*p2, *p1);
        case MatchState::backToMarks:  // a foul
            ++course.fouls;
            takePoint = false;
            return resume();
        default: return;
    }
}

// ---- The table ----

static double threadSeconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

namespace {

struct Sum {
    int bouts = 0;
    std::map<Ending, int> endings;
    double rounds = 0, knockdowns = 0, rocks = 0, thrown = 0, landed = 0, fouls = 0, redWins = 0;
    double wholeRounds = 0;
    struct Bell : Course::Bell {
        int bouts = 0;
    };
    std::vector<Bell> bells;

    void add(const Course& one) {
        ++bouts;
        ++endings[one.ending];
        rounds += one.rounds;
        wholeRounds += double(one.bells.size());
        knockdowns += one.knockdowns;
        rocks += one.rocks;
        thrown += one.thrown;
        landed += one.landed;
        fouls += one.fouls;
        redWins += one.winner == 0;
        bells.resize(std::max(bells.size(), one.bells.size()));
        for (std::size_t i = 0; i < one.bells.size(); ++i) {
            bells[i].thrown += one.bells[i].thrown;
            bells[i].stamina += one.bells[i].stamina;
            bells[i].health += one.bells[i].health;
            ++bells[i].bouts;
        }
    }
    void print(const char* name) const {
        const auto share = [&](Ending ending) {
            const auto found = endings.find(ending);
            return found == endings.end() ? 0 : 100.0 * found->second / bouts;
        };
        std::printf(
            "%-24s %5d %6.1f %6.2f %6.2f %6.1f %5.0f%% %5.0f%% %5.0f%% %5.0f%% %5.0f%% %5.0f%%",
            name, bouts, rounds / bouts, knockdowns / bouts, rocks / bouts,
            thrown / wholeRounds / 2, 100 * landed / thrown, share(Ending::countedOut),
            share(Ending::stopped), share(Ending::decision), share(Ending::disqualified),
            100 * redWins / bouts);
        for (std::size_t i = 0; i < bells.size(); i += 3)
            std::printf("  %3.0f %3.0f %3.0f", bells[i].thrown / bells[i].bouts,
                        bells[i].stamina / bells[i].bouts, bells[i].health / bells[i].bouts);
        std::printf("\n");
    }
};

}  // namespace

static const char* const styles[] = {"balanced", "slick", "bully"};
static const char* const difficulties[] = {"easy", "normal", "hard"};

int main(int count, char** words) {
    const int bouts = count > 1 ? std::atoi(words[1]) : 1000;
    const std::uint64_t seed = count > 2 ? std::strtoull(words[2], nullptr, 10) : 1;
    startGame({.drawing = false, .simulated = true, .empty = true});
    makeWorld();
    addRooms(
        "room 900 rm_ringside 656 480\n"
        "layer Hitboxes 100\nlayer FrontRopes 698\nlayer Instances 700\nlayer Ring 800\n"
        "layer Mat 1000\n"
        "place oCentre 328 264\nplace oMatt 190 260 Mat\n"
        "place oSolid 142 200 Ring maskXscale=3 maskYscale=9\n"
        "place oSolid 466 200 Ring maskXscale=3 maskYscale=9\n"
        "place oSolidTops 142 228 Ring maskXscale=23.25 maskYscale=2\n"
        "place oSolidTops 142 301 Ring maskXscale=23.25 maskYscale=2\n"
        "place oRingside 0 0\n");
    booking.thisArena = rm_match;

    std::map<std::string, Sum> byStyles, byDifficulty;
    Sum all;
    bool good = true;
    const double began = threadSeconds();
    const int firstFrame = gameClock.frame;
    for (int i = 0; i < bouts; ++i) {
        chance.seed(seed + std::uint64_t(i) * 7919);
        const int difficulty = i % 3;
        settings.difficulty = Difficulty(difficulty);
        ApplyDifficultyTuning();
        const auto anybody = [] {
            return clone(world.existingFighter[chance.upTo(world.existingFighterBaseCount - 1)]);
        };
        people.fighterPlayer = anybody();
        people.fighterOpponent = anybody();
        goToRoom(RoomId(900));
        runFrame();
        const Ref<oRingside> control = first<oRingside>();
        control->numberOfRounds = 12;
        control->fatigueIncrement = difficulty == 0 ? 10 : difficulty == 1 ? 5 : 2;
        int frames = 0;
        while (control->state != MatchState::decision && ++frames < 12 * 120 * 60) runFrame();
        if (control->state != MatchState::decision || course.hung) {
            std::printf("bout %d hangs in state %d\n", i, control->state);
            good = false;
        }
        int one = int(people.fighterPlayer->boxingStyle),
            other = int(people.fighterOpponent->boxingStyle);
        if (one > other) std::swap(one, other);
        byStyles[std::string(styles[one]) + " - " + styles[other]].add(course);
        byDifficulty[difficulties[difficulty]].add(course);
        all.add(course);
    }
    const double seconds = threadSeconds() - began;
    const int frames = gameClock.frame - firstFrame;

    std::printf(
        "%-24s bouts rounds  downs  rocks  punch. landed     KO   stop  decis.     DQ  first   "
        "rounds 1, 4, 7, 10: punches, stamina, health\n",
        "");
    for (const auto& [name, sum] : byStyles) sum.print(name.c_str());
    for (const char* name : difficulties) byDifficulty[name].print(name);
    all.print("all");
    std::printf("60 seconds take %.3f s\n", seconds / frames * 3600);

    for (const int state :
         {0, 1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 12, 13, 14, 15, 16, 19, 20, 21, 22}) {
        if (reached.contains(BoxerState(state))) continue;
        std::printf("state %d was never reached\n", state);
        good = false;
    }
    endGame();
    return good ? 0 : 1;
}
