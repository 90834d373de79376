// Bouts in the fourth difficulty between equal men of every style and build, and a table by which
// the styles can be told apart. Fails when a bout hangs, when a figure is no number, when the same
// seed gives another bout, or when a corner is favoured.

#include <cmath>
#include <cstdio>
#include <utility>

#include "ai/gym_gate.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"
#include "course.h"
#include "data/bout.h"
#include "data/career/people.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "fight/difficulty.h"
#include "shell/settings.h"

namespace {

struct Kind {
    const char* name;
    BoxingStyle style;
    bool heavy = false, tall = false, earlyKO = false;
};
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
    const FighterRef fighter =
        newFighter("Boxer " + std::to_string(chance.upTo(9999)), 7, {12, 12, 12, 12, 12, 12});
    fighter->vitals = Fighter{}.vitals;
    fighter->boxingStyle = kind.style;
    fighter->fat = kind.heavy;
    fighter->height = kind.tall ? 0.2 : 0;
    fighter->earlyKO = kind.earlyKO;
    return fighter;
}

// How one boxer fought. Frames are those between the bells.
struct Manner {
    double frames = 0, distance = 0, framesOnRopes = 0;
    double punches = 0, landed = 0, toBody = 0, haymakers = 0, overhands = 0, clinches = 0;
    double bouts = 0, wins = 0, knockouts = 0, stoppages = 0;  // the last two: of his wins

    bool operator==(const Manner&) const = default;
    void operator+=(const Manner& other) {
        for (double Manner::*const figure :
             {&Manner::frames, &Manner::distance, &Manner::framesOnRopes, &Manner::punches,
              &Manner::landed, &Manner::toBody, &Manner::haymakers, &Manner::overhands,
              &Manner::clinches, &Manner::bouts, &Manner::wins, &Manner::knockouts,
              &Manner::stoppages})
            this->*figure += other.*figure;
    }

    static void printHead(const char* title) {
        std::printf(
            "%-22s bouts minutes   px punches landed   body    hay   over clinch  ropes"
            "   wins     KO   stop\n",
            title);
    }
    void print(const std::string& name) const {
        if (bouts == 0) return;
        const double minutes = frames / 3600;
        std::printf(
            "%-22s%6.0f%8.1f%5.0f%8.1f%6.0f%%%6.0f%%%7.2f%7.2f%7.2f%6.0f%%%6.0f%%%6.0f%%%6.0f%%\n",
            name.c_str(), bouts, minutes / bouts, distance / frames, punches / minutes,
            100 * landed / punches, 100 * toBody / punches, haymakers / minutes,
            overhands / minutes, clinches / minutes, 100 * framesOnRopes / frames,
            100 * wins / bouts, 100 * knockouts / bouts, 100 * stoppages / bouts);
    }
};

// Follows one boxer from frame to frame.
struct Watcher {
    Manner manner;
    bool sound = true;  // all his figures are numbers

    int lastBlow = 0;
    double landedBefore = 0;
    BoxerState stateBefore = BoxerState::inactive;

    void look(pBoxer& boxer, bool fighting) {
        sound &= std::isfinite(boxer.x + boxer.y + boxer.hspd + boxer.vspd + boxer.stamina +
                               boxer.maxStamina + boxer.hitpoints + boxer.enduranceShort);
        const double landed = boxer.jabsLanded * 2 + boxer.straightsLanded + boxer.hooksLanded +
                              boxer.uppercutsLanded;
        manner.landed += std::max(0.0, landed - std::exchange(landedBefore, landed));
        const bool began = std::exchange(stateBefore, boxer.state) != boxer.state;
        const bool newBlow = std::exchange(lastBlow, boxer.attackID) != boxer.attackID;
        if (!fighting || !boxer.pug) return;

        ++manner.frames;
        manner.distance += boxer.distanceToOpponent();
        manner.framesOnRopes += ropesWithin(Mind(boxer), 16);
        manner.clinches += began && boxer.state == BoxerState::clinchAttempt;
        if (!newBlow || boxer.state == BoxerState::headbutt) return;
        ++manner.punches;
        manner.overhands += boxer.state == BoxerState::overhand;
        manner.haymakers += isPunching(boxer) && boxer.haymaker;
        manner.toBody += isPunching(boxer) && boxer.ducking;
    }
};

struct Fought {
    PerSide<Manner> manners;
    bool good = true;
};

Fought fight(const Kind& red, const Kind& blue, std::uint64_t seed) {
    chance.seed(seed);
    bout.quickRef = chance.oneOf(tables.ref);
    people.fighterPlayer = fighterOf(red);
    people.fighterOpponent = fighterOf(blue);
    PerSide<Watcher> watchers;
    const Course course = fightBout([&](oControl& control) {
        for (const int side : {0, 1})
            watchers[side].look(control.boxerOf(side), control.state == MatchState::fighting);
    });

    const bool knockout =
        course.ending == MatchState::knockedOutOne || course.ending == MatchState::knockedOutTwo;
    Fought fought;
    for (const int side : {0, 1}) {
        Manner& manner = fought.manners[side] = watchers[side].manner;
        manner.bouts = 1;
        manner.wins = course.winner == side;
        manner.knockouts = manner.wins && knockout;
        manner.stoppages = manner.wins && !knockout && course.ending != MatchState::decision;
    }
    const bool sound = watchers[0].sound && watchers[1].sound;
    fought.good = course.wentOn && sound;
    if (!fought.good)
        std::printf("%s against %s, seed %llu: %s\n", red.name, blue.name,
                    static_cast<unsigned long long>(seed), sound ? "hangs" : "not a number");
    return fought;
}

// ---- What the plans of the game leave unused ----

struct OtherPlan {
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
        const Course course = fightBout([&](oControl& control) {
            if (!control.p1->pug) return;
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

    Manner against[kindCount][kindCount];
    PerSide<double> cornerWins = {};
    bool good = true;
    const double began = threadSeconds(), firstFrame = double(gameClock.frame);
    for (int i = 0; i < bouts; ++i) {
        const int red = i % kindCount, blue = (red + i / kindCount) % kindCount;
        const std::uint64_t dice = seed + std::uint64_t(i) * 7919;
        const Fought fought = fight(kinds[red], kinds[blue], dice);
        good &= fought.good;
        against[red][blue] += fought.manners[0];
        against[blue][red] += fought.manners[1];
        for (const int side : {0, 1}) cornerWins[side] += fought.manners[side].wins;

        if (i % 25 != 0 || fight(kinds[red], kinds[blue], dice).manners == fought.manners) continue;
        std::printf("bout %d went another way the second time\n", i);
        good = false;
    }
    const double minutes = (double(gameClock.frame) - firstFrame) / 3600;

    std::printf(
        "The fourth difficulty. Punches, haymakers, overhands and clinches are a minute's.\n");
    Manner::printHead("against anybody");
    for (int kind = 0; kind < kindCount; ++kind) {
        Manner all;
        for (const Manner& some : against[kind]) all += some;
        all.print(kinds[kind].name);
    }
    Manner::printHead("by styles");
    for (int one = 0; one < 3; ++one)
        for (int other = 0; other < 3; ++other)
            against[one][other].print(std::string(kinds[one].name) + " v " + kinds[other].name);
    std::printf("red won %.0f, blue %.0f\n", cornerWins[0], cornerWins[1]);
    std::printf("60 seconds take %.3f s\n", (threadSeconds() - began) / minutes);

    for (const OtherPlan& plan : otherPlans) good &= shows(plan, seed);

    // Every pair meets from both corners. Chance gets this far apart in one run of a thousand.
    const double allowed = 3.3 * std::sqrt(cornerWins[0] + cornerWins[1]);
    if (std::abs(cornerWins[0] - cornerWins[1]) <= allowed) return good;
    std::printf("one corner is favoured\n");
    return false;
}
