// Hundreds of whole bouts, computer against computer, over all styles and difficulties, and a table
// of how they went. Fails when a bout hangs, or when the boxers never do something that they can.
//
//     bouts [COUNT [SEED]]

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "app/game.h"
#include "app/start.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/room_names.h"
#include "data/tables.h"
#include "data/world.h"
#include "engine/clock.h"
#include "engine/files.h"
#include "engine/frame.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "match/broadcast/sequences.h"
#include "match/control.h"
#include "own_saves.h"
#include "shell/settings.h"

namespace {

// A round of both boxers, as it ended. Punches are those of one of them.
struct Round {
    double thrown = 0, landed = 0, stamina = 0, health = 0;
};

// How a bout went.
struct Course {
    int ending = 0;  // the state of the match
    StoppageType stoppage = StoppageType::referee;
    int winner = -1;
    int knockdowns = 0, rocks = 0;
    std::vector<Round> rounds;  // the last one perhaps cut short
    bool wentOn = true;         // it didn't hang
};

std::set<BoxerState> reached;

Round roundSoFar(const oControl& control) {
    Round round;
    for (const pBoxer* const boxer : {&*control.p1, &*control.p2}) {
        round.thrown += (boxer->jabsThrown + boxer->straightsThrown + boxer->hooksThrown +
                         boxer->uppercutsThrown) /
                        2.0;
        round.landed += (boxer->jabsLanded * 2 + boxer->straightsLanded + boxer->hooksLanded +
                         boxer->uppercutsLanded) /
                        2;
        round.stamina += boxer->maxStamina / 2;
        round.health += boxer->hitpoints / 2;
    }
    return round;
}

// Without the show before the first bell, and without the minute in the corner.
Course fightBout() {
    goToRoom(rm_match);
    runFrame();
    oControl& control = *first<oControl>();
    control.commercial = -1;
    control.state = MatchState::toMarks;
    endSequences();

    Course course;
    int quiet = 0;  // frames since anybody threw a punch
    PerSide<int> rocksBefore = {};
    while (control.state < MatchState::knockedOutOne || control.state > MatchState::decision) {
        runFrame();
        if (control.state == MatchState::corner) control.cornerOver = true;
        if (control.state == MatchState::roundCard) control.state = MatchState::toMarks;
        for (const pBoxer* const boxer : {&*control.p1, &*control.p2}) {
            reached.insert(boxer->state);
            if (boxer->state == BoxerState::punch) quiet = 0;
        }
        for (const int side : {0, 1}) {
            course.rocks += std::max(0, control.numberOfRocks[side] - rocksBefore[side]);
            rocksBefore[side] = control.numberOfRocks[side];
        }
        if (control.state == MatchState::fighting) {
            course.rounds.resize(control.currentRound);
            course.rounds.back() = roundSoFar(control);
        }
        if (++quiet < 60 * 60) continue;
        std::printf("hangs: match in state %d, boxers in %d and %d, %.0f px apart\n", control.state,
                    int(control.p1->state), int(control.p2->state),
                    control.p1->distanceToOpponent());
        course.wentOn = false;
        break;
    }
    runFrame();  // the judges' cards are read
    course.ending = control.state;
    course.stoppage = control.stoppageType;
    course.winner = control.winner;
    course.knockdowns = control.p1->fightKnockdownsScored + control.p2->fightKnockdownsScored;
    return course;
}

// ---- The table ----

struct Row {
    int bouts = 0, knockouts = 0, stoppages = 0, decisions = 0, disqualified = 0, firstWins = 0;
    double knockdowns = 0, rocks = 0, rounds = 0, wholeRounds = 0;
    Round all;                // of the rounds that weren't cut short
    std::map<int, Round> by;  // some of them
    std::map<int, int> count;

    void add(const Course& course) {
        ++bouts;
        const int ending = course.ending;
        const bool knockout =
            ending == MatchState::knockedOutOne || ending == MatchState::knockedOutTwo;
        knockouts += knockout;
        if (ending == MatchState::decision)
            ++decisions;
        else if (!knockout)
            ++(course.stoppage == StoppageType::disqualification ? disqualified : stoppages);
        firstWins += course.winner == 0;
        knockdowns += course.knockdowns;
        rocks += course.rocks;
        rounds += double(course.rounds.size());
        const std::size_t whole = course.rounds.size() - (ending != MatchState::decision);
        wholeRounds += double(whole);
        for (std::size_t i = 0; i < whole; ++i) {
            const Round& one = course.rounds[i];
            for (Round* const sum : {&all, &by[int(i) + 1]}) {
                sum->thrown += one.thrown;
                sum->landed += one.landed;
                sum->stamina += one.stamina;
                sum->health += one.health;
            }
            ++count[int(i) + 1];
        }
    }
    void print(const std::string& name) const {
        const auto share = [&](int some) { return 100.0 * some / bouts; };
        std::printf("%-20s%6d%7.1f%7.1f%7.1f%6.0f%%%6.0f%%%6.0f%%%6.0f%%%6.0f%%%8.0f%7.0f%%",
                    name.c_str(), bouts, rounds / bouts, knockdowns / bouts, rocks / bouts,
                    share(knockouts), share(stoppages), share(disqualified), share(decisions),
                    share(firstWins), all.thrown / wholeRounds, 100 * all.landed / all.thrown);
        for (const int round : {1, 5, 9, 12}) {
            const auto found = by.find(round);
            if (found == by.end()) continue;
            const int many = count.at(round);
            std::printf("  %4.0f%4.0f%4.0f", found->second.thrown / many,
                        found->second.stamina / many, found->second.health / many);
        }
        std::printf("\n");
    }
};

double threadSeconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

}  // namespace

int main(int count, char** words) {
    const int bouts = count > 1 ? std::atoi(words[1]) : 1000;
    const std::uint64_t seed = count > 2 ? std::strtoull(words[2], nullptr, 10) : 1;
    useOwnSaveArea();
    startGame({.drawing = false, .simulated = true, .empty = true});
    makeWorld();
    booking.thisArena = rm_match;
    record.professionalStatus = ProfessionalStatus::professional;
    bout.numberOfRounds = 12;
    bout.quickController1 = bout.quickController2 = 0;

    const char* const styles[] = {"balanced", "slick", "bully"};
    const char* const difficulties[] = {"easy", "normal", "hard"};
    std::map<std::string, Row> byStyles;
    Row byDifficulty[3], all;
    bool good = true;
    const double began = threadSeconds();
    for (int i = 0; i < bouts; ++i) {
        chance.seed(seed + std::uint64_t(i) * 7919);
        settings.difficulty = Difficulty(i % 3);
        ApplyDifficultyTuning();
        bout.quickRef = tables.ref[i % 4];
        const auto anybody = [] {
            return clone(world.existingFighter[chance.upTo(world.existingFighterBaseCount - 1)]);
        };
        people.fighterPlayer = anybody();
        people.fighterOpponent = anybody();
        const Course course = fightBout();
        good &= course.wentOn;

        const auto [one, other] = std::minmax(
            {int(people.fighterPlayer->boxingStyle), int(people.fighterOpponent->boxingStyle)});
        byStyles[std::string(styles[one]) + ", " + styles[other]].add(course);
        byDifficulty[i % 3].add(course);
        all.add(course);
    }
    const double minutes = gameClock.frame / 3600.0,
                 perMinute = (threadSeconds() - began) / minutes;

    std::printf(
        "                     bouts rounds  downs  rocks     KO   stop     DQ  points  first "
        "punches"
        "  landed  rounds 1, 5, 9, 12: punches, stamina, health\n");
    for (const auto& [name, row] : byStyles) row.print(name);
    for (int i = 0; i < 3; ++i) byDifficulty[i].print(difficulties[i]);
    all.print("all");
    std::printf("60 seconds take %.3f s\n", perMinute);

    for (const int state :
         {0, 1, 2, 3, 4, 5, 6, 8, 9, 10, 11, 12, 13, 14, 15, 16, 19, 20, 21, 22}) {
        if (reached.contains(BoxerState(state))) continue;
        std::printf("state %d was never reached\n", state);
        good = false;
    }
    endGame();
    return good ? 0 : 1;
}
