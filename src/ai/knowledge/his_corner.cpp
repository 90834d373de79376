/*
 * Closes a round: weighs its counts and what has been tallied about you, and chooses up to two
 * changes for the next. The adjustments table ties each need to the setting it changes and the
 * styles that suit it. Settings such as adjJab and adjRopes then tilt his answers, while
 * cornerStyle scales the scores in PugilistStyleBlend. PugilistRoundReview holds the order
 * together: the counts must be copied and judged before startAfresh clears them. The remaining
 * code writes the corner's findings to the log.
 */
#include "ai/knowledge/his_corner.h"

#include <algorithm>
#include <string>

#include "ai/knowledge/log_text.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/round_plan.h"
#include "ai/words.h"
#include "engine/log.h"

// ---- What he is to change ----

static double shareIfSeenEnough(const PugilistTally& tally, int bucket) {
    // Fewer than 4 sightings count as no need at all; otherwise a single one would read as a share
    // of 1.
    return num::ge(tally.total, 4) ? PugilistShare(tally, bucket) : 0;
}
// An empty whole gives 0 and not a division by zero, so a round without hits or fight frames
// raises no need.
static double shareOf(int part, int whole) { return whole > 0 ? double(part) / whole : 0; }

static double yourBodyIsOpen(const Mind& ai) {
    const bool fading = num::lt(ai.you.maxStamina, ai.plan.yourBodyStamina);
    // Fading alone gives 0.3, which is under the bar of 0.35 in mostNeeded. You must also have
    // been seen guarding high some of the time.
    return shareIfSeenEnough(ai.pug.guard, int(Level::head)) + (fading ? 0.3 : 0);
}
static double livedOnTheRopes(const Mind& ai) {
    // Tripled so that a modest stay counts: an eighth of the fight frames on the ropes gives 0.375
    // and passes the bar.
    return 3 * shareOf(ai.pug.roundRopeFrames, ai.pug.roundFightFrames);
}
static double youCounter(const Mind& ai) {
    return shareIfSeenEnough(ai.pug.counterHabit, Habit::yes);
}
// All or nothing: 5 landed gives 0.6 and 6 gives 0, with no steps in between.
static double landedLittle(const Mind& ai) { return ai.pug.roundLanded < 6 ? 0.6 : 0; }
static double wasOutpunched(const Mind& ai) {
    const int deficit = ai.pug.roundTaken - ai.pug.roundLanded;
    // Up to 3 behind is ignored. 4 behind gives 0.5, 6 gives 0.75, and from 8 on it stays at 1.
    return deficit > 3 ? std::min(1.0, deficit / 8.0) : 0;
}
static double wasHitInside(const Mind& ai) {
    return shareOf(ai.pug.roundInsideHits, ai.pug.roundTaken);
}

namespace {
// The needs are compared with each other and with one bar, so a new one should give 0 for no need
// and be on much the same scale as the rest.
struct Adjustment {
    const char* name;
    double (*need)(const Mind&);
    void (*make)(PugCorner&);
    ShortList<int, 2> styles;  // that suit it
};
using Adjustments = ShortList<const Adjustment*, 2>;
}  // namespace

using namespace NamedStyle;

// clang-format off
constexpr std::array<Adjustment, 6> adjustments = {{
    {"more to the body",   yourBodyIsOpen,  [](PugCorner& c) { c.adjBody = 0.25; },
        {brimwold, quelt}},
    {"stay off the ropes", livedOnTheRopes, [](PugCorner& c) { c.adjRopes = 2; },
        {ruvo, loquarre}},
    {"make you lead",      youCounter,      [](PugCorner& c) { c.adjLead = 1.5; },
        {tessivane, quelt}},
    {"double the jab",     landedLittle,    [](PugCorner& c) { c.adjJab = 1.5; },
        {brimwold}},
    {"move more",          wasOutpunched,   [](PugCorner& c) { c.adjMove = true; },
        {ruvo, parvisette}},
    {"tie you up inside",  wasHitInside,    [](PugCorner& c) { c.adjClinch = 2; },
        {ruvo, tessivane}},
}};
// clang-format on

// A man can take in two things between rounds.
static Adjustments mostNeeded(const Mind& ai) {
    // Worked out once, before the picking, so choosing one change does not alter the need for
    // another.
    std::array<double, adjustments.size()> needs;
    std::ranges::transform(adjustments, needs.begin(),
                           [&](const Adjustment& one) { return one.need(ai); });
    Adjustments chosen;
    while (!chosen.full()) {
        // Each pick is set to 0 below, so the next pass finds the runner-up. On a tie the earlier
        // row of the table wins.
        const auto greatest = std::ranges::max_element(needs, num::lt);
        // Nothing over 0.35 ends it early, so the list may hold one change or none. Needs of 0.6,
        // 0.5 and 0.4 yield the first two, because the list is then full.
        if (num::le(*greatest, 0.35)) break;
        chosen.push_back(&adjustments[greatest - needs.begin()]);
        *greatest = 0;
    }
    return chosen;
}

static void tellAdjustments(const Mind& ai, const Adjustments& chosen) {
    std::string names;
    for (const Adjustment* one : chosen)
        names += (names.empty() ? "" : ", ") + std::string(one->name);
    logLine("PUGILIST corner adjustments for round " + std::to_string(ai.match.currentRound) +
            " (" + ai.me.fighter->nameID +
            "): " + (chosen.empty() ? "keep doing what it is doing" : names));
}

// Returns the corner's word on it.
static std::string favourWhatWorked(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PerStyle& net = pug.roundStyleNet;
    const auto best = std::ranges::max_element(net, num::lt) - net.begin();
    const auto worst = std::ranges::min_element(net, num::lt) - net.begin();
    // Wipes the leanings of the round before, so they do not multiply up over the fight.
    pug.cornerStyle.fill(1);
    // The greatest and the least are the same entry only when all are equal, as after a round
    // without credit or blame. Then there is nothing to favour.
    if (best == worst) return "keep the mix";
    pug.cornerStyle[best] = ai.plan.cornerBest;
    pug.cornerStyle[worst] = ai.plan.cornerWorst;
    return std::string("more ") + styleTable[best].name + ", less " + styleTable[worst].name;
}

static bool callsRopeADope(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    const int round = ai.match.currentRound;
    const bool lateEnough =
        round >= ai.plan.dopeRound || num::ge(shareOf(round, PugilistRounds()), ai.plan.dopeShare);
    // Either sign will do: a settled masher habit, or exchanges of 3 punches or more on average,
    // even if that rhythm is not sure.
    const bool youThrowBunches =
        PugilistSureTop(pug.masher) == Habit::yes || num::ge(pug.exchange.mean, 3);
    // The coin toss stands last, so it is made only when everything else allows the call.
    return pug.dopeUsed < ai.plan.dopeMax && lateEnough && youThrowBunches && roll(0.5);
}

static void PugilistCornerAdjust(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Back to neutral before the plan is checked, so no change outlives its round even when he has
    // no plan.
    pug.adjBody = 0;
    pug.adjRopes = pug.adjLead = pug.adjJab = pug.adjClinch = 1;
    pug.adjMove = false;
    if (!ai.hasPlan) return;

    const Adjustments chosen = mostNeeded(ai);
    tellAdjustments(ai, chosen);
    // Has to run before the loop: it refills cornerStyle, which would wipe out the leanings
    // multiplied in there.
    std::string word = favourWhatWorked(ai);
    for (const Adjustment* one : chosen) {
        one->make(pug);
        // A style that suits both changes is leaned on twice, like quelt when the corner wants
        // more body work and wants you to lead.
        for (const int style : one->styles) pug.cornerStyle[style] *= ai.plan.cornerAdjustLean;
    }
    pug.dopeRoundCall = callsRopeADope(ai);
    if (pug.dopeRoundCall) word += ", and if he gets you on the ropes let him punch himself out";

    // Only now, after favourWhatWorked has read it, can the net start again from zero.
    pug.roundStyleNet = {};
    // Together with the zero timer this makes the next PugilistStyleBlend run at once and at the
    // faster rate, so the advice shows early in the round.
    pug.styleSnapDue = true;
    pug.styleTimer = 0;
    logLine("PUGILIST corner on the blend for round " + std::to_string(ai.match.currentRound) +
            ": " + word);
}

// ---- What they know of you, for the log ----

static std::string PugilistBucketText(const PugilistTally& tally, const char* const names[]) {
    if (num::le(tally.total, 0)) return "nothing seen yet";
    // The leading bucket is named even when it is not settled; "(sure)" is added only when he
    // would act on it. The names must be in bucket order, with one for each bucket, since the
    // bucket number is the index.
    const int top = PugilistTallyTop(tally);
    return names[top] + (" " + percentText(PugilistShare(tally, top))) + " of " +
           wholeText(tally.total) + (PugilistSureTop(tally) != -1 ? " (sure)" : "");
}

static void tellYourHabits(Mind& ai) {
    constexpr const char* punch[] = {"jab",        "straight",      "left hook",
                                     "right hook", "left uppercut", "right uppercut"};
    // Shared by the tallies for after punching and after landing, so both must number their
    // buckets in this order.
    constexpr const char* afterwards[] = {
        "more jabs/straights",
        "more hooks/uppercuts",
        "back off",
        "stay",
        "move off",
        "clinch",
        "push",
    };
    constexpr const char* offRopes[] = {"up the ropes", "down the ropes", "dash",    "clinch",
                                        "push",         "punch out",      "cover up"};
    constexpr const char* whenLow[] = {"clinch", "swing", "cover up", "run"};
    constexpr const char* target[] = {"the head", "the body"};
    constexpr const char* height[] = {"high", "low"};
    constexpr const char* yesNo[] = {"no", "yes"};

    const PugilistState& pug = ai.pug;
    const auto text = PugilistBucketText;
    // Uses pug.round, which is still the round just ended, while the corner's lines for the coming
    // round use match.currentRound.
    logLine("PUGILIST corner after round " + std::to_string(pug.round) + " - " +
            ai.me.fighter->nameID + " (sure = it acts on it):");
    logLine("    throws most:     " + text(pug.punches, punch));
    logLine("    goes to:         " + text(pug.level, target));
    logLine("    opens with:      " + text(pug.opener, punch));
    logLine("    after the jab:   " + text(pug.follow[jab], punch));
    logLine("    after punching:  " + text(pug.afterExchange, afterwards));
    logLine("    after landing:   " + text(pug.afterLand, afterwards));
    logLine("    off the ropes:   " + text(pug.ropes, offRopes));
    logLine("    when hurt:       " + text(pug.hurt, whenLow));
    logLine("    when tired:      " + text(pug.tired, whenLow));
    logLine("    guard:           " + text(pug.guard, height));
    logLine("    walks it down:   " + text(pug.pressure, yesNo));
    logLine("    bites on feints: " + text(pug.feints, yesNo));
    logLine("    counters it:     " + text(pug.counterHabit, yesNo) +
            ", with: " + text(pug.counterPunch, punch));
    logLine("    waits on guard:  " + text(pug.waits, yesNo));
    logLine("    mashes:          " + text(pug.masher, yesNo));
    logLine("    reacts to " + std::string(PugilistSeed(ai).name) + ": " +
            text(pug.seedBite, yesNo));
    logLine("    rhythm:          " + wholeText(pug.lull.mean) + " frames between exchanges, " +
            withDecimals(pug.exchange.mean, 1) + " punches each" +
            (PugilistRhythmSure(pug.lull) ? " (sure)" : ""));
}

// ---- The review ----

static void reviewTallies(PugHabits& habits) {
    // Tallies are reviewed only if they are listed here, so a new one has to be added by hand. The
    // two arrays of tallies follow separately.
    for (PugilistTally* tally :
         {&habits.punches,       &habits.level,     &habits.opener,   &habits.stepEntry,
          &habits.afterExchange, &habits.afterLand, &habits.ropes,    &habits.middle,
          &habits.ropeWork,      &habits.footBite,  &habits.dashWork, &habits.keepOffWork,
          &habits.cutOff,        &habits.defence,   &habits.hurt,     &habits.tired,
          &habits.guard,         &habits.pressure,  &habits.feints,   &habits.counterHabit,
          &habits.counterPunch,  &habits.waits,     &habits.masher,   &habits.seedBite})
        PugilistTallyReview(*tally);
    std::ranges::for_each(habits.levelFollow, PugilistTallyReview);
    std::ranges::for_each(habits.follow, PugilistTallyReview);
}

static void keepRoundInMind(PugilistState& pug) {
    // Copies must be made before startAfresh zeroes the counts. roundRocked is cleared here and
    // not there.
    pug.lastRoundTaken = pug.roundTaken;
    pug.lastRoundLanded = pug.roundLanded;
    pug.lastRoundRocked = pug.roundRocked;
    pug.roundRocked = false;
}

static void startAfresh(PugilistState& pug) {
    pug.roundTaken = pug.roundLanded = 0;
    pug.roundRopeFrames = pug.roundInsideHits = pug.roundFightFrames = 0;
    // He carries half his anger into the next round: 0.8 becomes 0.4.
    pug.frustration *= 0.5;
    // Drops any exchange still being watched, so a punch before the bell is not joined to one
    // after it.
    pug.lastOppPunchClock = pug.exchangePunches = pug.afterExWatch = pug.afterLandTimer = 0;
    pug.ropeWatch = false;
}

void PugilistRoundReview(Mind& ai) {
    reviewTallies(ai.pug);
    // Old merit fades: a full 1 counts as 0.7 after one round and 0.49 after two, leaving room for
    // what works now.
    for (double& earned : ai.pug.styleWork) earned *= 0.7;
    keepRoundInMind(ai.pug);
    PugilistCornerAdjust(ai);
    startAfresh(ai.pug);
    tellYourHabits(ai);
}
