// Bouts in the fourth difficulty between equal men of every style and build, and a table by which
// the styles can be told apart. Fails when a bout hangs, when a figure is no number, when the same
// seed gives another bout, when a corner is favoured, when a style is out of character, or when a
// steady frame asks for memory.

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <numeric>
#include <utility>

#include "ai/mode_switch.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"
#include "course.h"
#include "data/bout.h"
#include "data/career/people.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/world.h"
#include "fight/difficulty.h"
#include "shell/settings.h"
#include "text/toast.h"

namespace {

// Pairs kinds of boxers, runs their bouts from known seeds and turns what happens frame by frame
// into figures that are printed and judged. fightInTheFourth chooses a pairing and a seed, and
// fight seeds the dice, books both men and lets fightBout call back into one SteadyFrames and two
// Watchers. The Manner of either man is then added to a table of kind against kind, from which the
// rows and the check of character are made. Dice, booked fighters and settings are globals, so the
// seed must be set before the fighters are made, or a bout can't be repeated. At the end a few
// altered plans are tried in bouts of their own.
struct Kind {
    const char* name;
    BoxingStyle style;
    bool heavy = false, tall = false, earlyKO = false;
};
// The order matters: the table by styles prints the first three, and shows() takes number 1 as the
// balanced boxer and number 2 as the bully. Further kinds belong at the end.
constexpr Kind kinds[] = {
    {"slick", BoxingStyle::slick},
    {"balanced", BoxingStyle::balanced},
    {"bully", BoxingStyle::bully},
    {.name = "heavy bully", .style = BoxingStyle::bully, .heavy = true},
    {.name = "giant bully", .style = BoxingStyle::bully, .heavy = true, .tall = true},
    {.name = "early KO bully", .style = BoxingStyle::bully, .earlyKO = true},
};
constexpr int kindCount = int(std::size(kinds));

// His name gives him his temperament, so each bout has other men.
FighterRef fighterOf(const Kind& kind) {
    // This draws from the shared dice, so a call more or less here changes the whole bout that
    // follows from a seed.
    const FighterRef fighter =
        newFighter("Boxer " + std::to_string(chance.upTo(9999)), 7, {12, 12, 12, 12, 12, 12});
    // Both men get the default vitals, so that they differ in style and build but not in
    // condition.
    fighter->vitals = Fighter{}.vitals;
    fighter->boxingStyle = kind.style;
    fighter->fat = kind.heavy;
    fighter->height = kind.tall ? 0.2 : 0;
    fighter->earlyKO = kind.earlyKO;
    return fighter;
}

constexpr int insidePx = 32;

// How one boxer fought. Frames are those between the bells.
struct Manner {
    double frames = 0, framesOnRopes = 0;
    // One count for each whole pixel; the last, 299, also takes whatever is farther apart.
    std::array<double, 300> framesAt = {};  // by px between the two
    double walked = 0, walkedIn = 0;        // px along the ring; of them, towards his man
    double punches = 0, landed = 0, toBody = 0, haymakers = 0, overhands = 0;
    double clinches = 0, shoves = 0, slips = 0;
    double bouts = 0, wins = 0, knockouts = 0, stoppages = 0;  // the last two: of his wins

    // Compares the figures exactly, without tolerance, because a bout repeated from its seed must
    // give the very same ones. A new field joins this comparison by itself, but not the sum below.
    bool operator==(const Manner&) const = default;
    // Adds the plain figures through a list of member pointers and the distances one by one. A
    // field left out of the list would stay at zero in the printed sums without any error.
    void operator+=(const Manner& other) {
        for (double Manner::*const figure :
             {&Manner::frames, &Manner::walked, &Manner::walkedIn, &Manner::shoves, &Manner::slips,
              &Manner::framesOnRopes, &Manner::punches, &Manner::landed, &Manner::toBody,
              &Manner::haymakers, &Manner::overhands, &Manner::clinches, &Manner::bouts,
              &Manner::wins, &Manner::knockouts, &Manner::stoppages})
            this->*figure += other.*figure;
        for (std::size_t px = 0; px < framesAt.size(); ++px) framesAt[px] += other.framesAt[px];
    }

    // Adds up the counts below px, so px itself is outside: shareWithin(32) covers distances 0 to
    // 31. px may be 300 at most, the length of the array.
    double shareWithin(int px) const {
        return std::accumulate(framesAt.begin(), framesAt.begin() + px, 0.0) / frames;
    }
    // The median. A mean would mostly tell how often they walked out of their corners.
    int usualDistance() const {
        // If 40% of the frames were at 30 px and 30% at 31, shareWithin(31) is 0.4 and
        // shareWithin(32) is 0.7, so the answer is 31. The loop ends by px 299 at the latest,
        // where the share is 1; without frames 0 / 0 isn't below 0.5 and the answer is 0.
        int px = 0;
        while (shareWithin(px + 1) < 0.5) ++px;
        return px;
    }

    static void printHead(const char* title) {
        std::printf(
            "%-22s bouts minutes   px inside forward punches landed   body    hay   over"
            " clinch  shove   slip  ropes"
            "   wins     KO   stop\n",
            title);
    }
    void print(const std::string& name) const {
        // Pairs that never met have no row; their shares would be divisions by zero.
        if (bouts == 0) return;
        // At 60 frames a second: 32400 frames over 3 bouts are 9 minutes, printed as 3.0 a bout.
        const double minutes = frames / 3600;
        std::printf(
            "%-22s%6.0f%8.1f%5d%6.0f%%%7.0f%%%8.1f%6.0f%%%6.0f%%%7.2f%7.2f"
            "%7.2f%7.2f%7.2f%6.0f%%%6.0f%%%6.0f%%%6.0f%%\n",
            name.c_str(), bouts, minutes / bouts, usualDistance(), 100 * shareWithin(insidePx),
            100 * walkedIn / walked, punches / minutes, 100 * landed / punches,
            100 * toBody / punches, haymakers / minutes, overhands / minutes, clinches / minutes,
            shoves / minutes, slips / minutes, 100 * framesOnRopes / frames, 100 * wins / bouts,
            100 * knockouts / bouts, 100 * stoppages / bouts);
    }
};

// Follows one boxer from frame to frame.
struct Watcher {
    Manner manner;
    bool sound = true;  // all his figures are numbers

    int lastBlow = 0;
    double landedBefore = 0;
    BoxerState stateBefore = BoxerState::inactive;

    // Runs on each frame, also between the rounds. The remembered values are brought up to date
    // before the early return, or a change during a break would count as new on the first frame
    // after it.
    void look(pBoxer& boxer, bool fighting) {
        // One sum tests them together: a NaN or an infinity in any term leaves the sum not finite.
        // Once false, `sound` stays false.
        sound &= std::isfinite(boxer.x + boxer.y + boxer.hspd + boxer.vspd + boxer.stamina +
                               boxer.maxStamina + boxer.hitpoints + boxer.enduranceShort);
        const double landed = boxer.jabsLanded * 2 + boxer.straightsLanded + boxer.hooksLanded +
                              boxer.uppercutsLanded;
        // Adds the growth since the last frame. Should the total fall, nothing is taken away and
        // counting goes on from the lower value: 7, 0, 2 adds 0 and then 2.
        manner.landed += std::max(0.0, landed - std::exchange(landedBefore, landed));
        // True on the first frame of a state, so that a clinch lasting 50 frames counts once.
        const bool began = std::exchange(stateBefore, boxer.state) != boxer.state;
        const bool newBlow = std::exchange(lastBlow, boxer.attackID) != boxer.attackID;
        if (!fighting || !boxer.pug) return;

        ++manner.frames;
        ++manner.framesAt[std::min(std::size_t(boxer.distanceToOpponent()),
                                   manner.framesAt.size() - 1)];
        // Way made in other states, such as being shoved, isn't his own choice and stays out of
        // both figures.
        if (isFree(boxer)) {
            manner.walked += std::abs(boxer.movedX);
            // The product is positive when he moves the way he faces: with facing -1, a step of -2
            // adds 2 and a step of 2 adds nothing.
            manner.walkedIn += std::max(0.0, boxer.movedX * boxer.facing);
        }
        manner.framesOnRopes += ropesWithin(Mind(boxer), 16);
        manner.clinches += began && boxer.state == BoxerState::clinchAttempt;
        manner.shoves += began && boxer.state == BoxerState::push;
        manner.slips += began && boxer.state == BoxerState::slip;
        // The new attackID marks the start of a blow, so its kind is read once, on this frame. A
        // headbutt is left out of the punches and so out of the shares made from them.
        if (!newBlow || boxer.state == BoxerState::headbutt) return;
        ++manner.punches;
        manner.overhands += boxer.state == BoxerState::overhand;
        manner.haymakers += isPunching(boxer) && boxer.haymaker;
        manner.toBody += isPunching(boxer) && boxer.ducking;
    }
};

// Counts the frames of a round in which nothing appears, nothing goes, no banner crosses the screen
// and the log tells no new read.
struct SteadyFrames {
    long count = 0, askedForMemory = 0;
    std::size_t readsBefore = 0;
    bool foughtBefore = false;

    // The remembered values are exchanged before a frame can be rejected; otherwise the next frame
    // would be compared with an older one.
    void look(const oControl& control, const FrameCost& cost) {
        const PugilistState *red = control.p1->pug.get(), *blue = control.p2->pug.get();
        const bool fought = control.state == MatchState::fighting && red && blue;
        // What is stored is whether this frame was fought with no round plan due; what comes back
        // is the same about the frame before. So the first frame of a round is skipped, and so is
        // the one after a plan was due.
        const bool wentOn =
            std::exchange(foughtBefore, fought && !red->roundPlanDue && !blue->roundPlanDue);
        if (!fought) return;
        const std::size_t reads = red->unlocked.size() + blue->unlocked.size();
        const bool newRead = std::exchange(readsBefore, reads) != reads;
        if (!wentOn || newRead || !cost.sameCast || exists<oTooltipMiddle>()) return;
        ++count;
        // Adds one for a frame that asked, however many requests it made, so the sum can be held
        // against the count of frames.
        askedForMemory += cost.requests > 0;
    }
};

struct Fought {
    SteadyFrames steady;
    PerSide<Manner> manners;
    bool good = true, silentMinute = false;
};

Fought fight(const Kind& red, const Kind& blue, std::uint64_t seed) {
    // Must come first: the referee, the names of the fighters and the bout itself draw from these
    // dice.
    chance.seed(seed);
    bout.quickRef = chance.oneOf(tables.ref);
    people.fighterPlayer = fighterOf(red);
    people.fighterOpponent = fighterOf(blue);
    PerSide<Watcher> watchers;
    Fought fought;
    // The callback keeps references to locals of this function and is used while fightBout runs,
    // before the results are read below.
    const Course course = fightBout([&](oControl& control, const FrameCost& cost) {
        fought.steady.look(control, cost);
        for (const int side : {0, 1})
            watchers[side].look(control.boxerOf(side), control.state == MatchState::fighting);
    });

    const bool knockout =
        course.ending == MatchState::knockedOutOne || course.ending == MatchState::knockedOutTwo;
    for (const int side : {0, 1}) {
        Manner& manner = fought.manners[side] = watchers[side].manner;
        manner.bouts = 1;
        // Without a winner course.winner is -1, which matches neither side, so neither man gets a
        // win.
        manner.wins = course.winner == side;
        manner.knockouts = manner.wins && knockout;
        // What remains of the wins when knockouts and decisions are taken away.
        manner.stoppages = manner.wins && !knockout && course.ending != MatchState::decision;
    }
    const bool sound = watchers[0].sound && watchers[1].sound;
    fought.silentMinute = course.silentMinute;
    fought.good = course.wentOn && sound;
    // If a bout both hangs and has a bad figure, the message names the bad figure.
    if (!fought.good)
        std::printf("%s against %s, seed %llu: %s\n", red.name, blue.name,
                    static_cast<unsigned long long>(seed), sound ? "hangs" : "not a number");
    return fought;
}

bool isInCharacter(const Kind& kind, const Manner& manner) {
    const bool swings = manner.haymakers > 0;
    // A bully must have thrown a haymaker, but with fewer than 5 bouts behind him their absence
    // may be chance and is let pass. A slick boxer may throw neither haymakers nor overhands; a
    // balanced one may throw overhands.
    const bool right = kind.style == BoxingStyle::bully   ? swings || manner.bouts < 5
                       : kind.style == BoxingStyle::slick ? !swings && manner.overhands == 0
                                                          : !swings;
    if (!right) std::printf("out of character: %s\n", kind.name);
    return right;
}

// ---- What the plans of the game leave unused ----

struct OtherPlan {
    // `change` alters the plan at the start of a bout and `seen` is asked on the frames after it.
    // Both are plain function pointers, so the lambdas below can't capture anything.
    const char* shows;
    void (*change)(PugilistState&);
    bool (*seen)(const pBoxer&);
};
constexpr OtherPlan otherPlans[] = {
    {"a feint", [](PugilistState& pug) { pug.planOwn->punchFeints = true; },
     [](const pBoxer& boxer) { return boxer.pug->feint; }},
    {"a switch of sides", [](PugilistState& pug) { pug.planOwn->walkOnly = false; },
     [](const pBoxer& boxer) { return boxer.pug->lateralTimer > 0; }},
    {"an escape run", [](PugilistState& pug) { pug.planOwn = pugilistPlanSlick; },
     [](const pBoxer& boxer) { return boxer.pug->evadeTimer > 0; }},
    {"a slip without a plan", [](PugilistState& pug) { pug.planOwn.reset(); },
     [](const pBoxer& boxer) { return boxer.state == BoxerState::slip && boxer.pug->reactRead; }},
};

// A balanced boxer with such a plan meets a bully, until he has shown it.
bool shows(const OtherPlan& plan, std::uint64_t seed) {
    bool seen = false;
    for (std::uint64_t attempt = 0; attempt < 10 && !seen; ++attempt) {
        chance.seed(seed + attempt);
        people.fighterPlayer = fighterOf(kinds[1]);
        people.fighterOpponent = fighterOf(kinds[2]);
        bool changed = false;
        const Course course = fightBout([&](oControl& control, const FrameCost&) {
            if (!control.p1->pug) return;
            // Once a bout, on the first frame on which he has a pug; `changed` is set anew for the
            // next attempt.
            if (!std::exchange(changed, true)) plan.change(*control.p1->pug);
            seen |= plan.seen(*control.p1);
        });
        if (!course.wentOn) return false;
    }
    if (!seen) std::printf("never seen: %s\n", plan.shows);
    return seen;
}

}  // namespace

bool fightInTheFourth(int bouts, std::uint64_t seed) {
    settings.difficulty = Difficulty::hard;
    pugilistSwitch = {.pugilist = true, .pugilistLoaded = true};
    ApplyDifficultyTuning();

    // against[a][b] holds how kind a fought when he met kind b, from either corner.
    Manner against[kindCount][kindCount];
    PerSide<double> cornerWins = {};
    int standOffs = 0;
    long steadyFrames = 0, askedForMemory = 0;
    bool good = true;
    const double began = threadSeconds(), firstFrame = double(gameClock.frame);
    for (int i = 0; i < bouts; ++i) {
        // With six kinds the first six bouts are each kind against itself; then the opponent moves
        // on by one. Bout 13 has red 1 and blue (1 + 2) % 6 = 3. After 36 bouts each pair has met
        // from both corners.
        const int red = i % kindCount, blue = (red + i / kindCount) % kindCount;
        // Follows from the number of the bout alone, so a single bout can be played again without
        // those before it.
        const std::uint64_t dice = seed + std::uint64_t(i) * 7919;
        const Fought fought = fight(kinds[red], kinds[blue], dice);
        good &= fought.good;
        standOffs += fought.silentMinute;
        steadyFrames += fought.steady.count;
        askedForMemory += fought.steady.askedForMemory;
        against[red][blue] += fought.manners[0];
        // When a kind meets itself, both men go into the same cell: it gains two bouts and at most
        // one win.
        against[blue][red] += fought.manners[1];
        for (const int side : {0, 1}) cornerWins[side] += fought.manners[side].wins;

        // Every 25th bout, beginning with the first, is fought again from its seed. The second run
        // is compared but not added to the table.
        if (i % 25 != 0 || fight(kinds[red], kinds[blue], dice).manners == fought.manners) continue;
        std::printf("bout %d went another way the second time\n", i);
        good = false;
    }
    // Taken from the clock of the game, so it includes the breaks and the repeated bouts, whose
    // computing time is in threadSeconds() as well.
    const double minutes = (double(gameClock.frame) - firstFrame) / 3600;

    std::printf(
        "The fourth difficulty. Counts are a minute's. px: the median distance, which both men\n"
        "share; inside: the time under %d px; forward: of the way he walks along the ring.\n",
        insidePx);
    Manner::printHead("against anybody");
    for (int kind = 0; kind < kindCount; ++kind) {
        Manner all;
        for (const Manner& some : against[kind]) all += some;
        all.print(kinds[kind].name);
        // &= evaluates its right side even when `good` is already false, so each kind out of
        // character gets its message.
        good &= isInCharacter(kinds[kind], all);
    }
    Manner::printHead("by styles");
    for (int one = 0; one < 3; ++one)
        for (int other = 0; other < 3; ++other)
            against[one][other].print(std::string(kinds[one].name) + " v " + kinds[other].name);
    std::printf("red won %.0f, blue %.0f\n", cornerWins[0], cornerWins[1]);
    std::printf("60 seconds take %.3f s\n", (threadSeconds() - began) / minutes);
    std::printf("Of %ld steady frames %ld asked for memory\n", steadyFrames, askedForMemory);
    // Whole division: 10000 steady frames allow 5 that asked, fewer than 2000 allow none.
    good &= askedForMemory <= steadyFrames / 2000;  // a photo of a knockdown, or the like
    // Two spent men may stare at each other until the bell, but not often.
    std::printf("%d bouts had a minute without a punch\n", standOffs);
    // 100 bouts allow 3 of these, fewer than 50 allow 1.
    good &= standOffs <= 1 + bouts / 50;

    for (const OtherPlan& plan : otherPlans) good &= shows(plan, seed);

    // Every pair meets from both corners. Chance gets this far apart in one run of a thousand.
    const double allowed = 3.3 * std::sqrt(cornerWins[0] + cornerWins[1]);
    if (std::abs(cornerWins[0] - cornerWins[1]) <= allowed) return good;
    std::printf("one corner is favoured\n");
    return false;
}
