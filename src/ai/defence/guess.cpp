/*
 * Guesses your next punch, or just its level, and how likely he is to act on it. The reasons are
 * asked in a fixed order, from what you are doing now to your habits over time, and the first with
 * an answer wins. Its share is multiplied by his readiness, and a bonus may come on top. The punch
 * is returned, while chance, share, certainty and level go to the guess fields of his state. Along
 * the way a reason may unlock the line that tells you what he has read.
 */
#include "ai/defence/guess.h"

#include <algorithm>
#include <optional>
#include <string>

#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"

namespace {
// punch and level are independent: a guess about level alone leaves punch at noPunch, and the
// default guess has a share of 0, which gives no chance.
struct Guess {
    AttackType punch = noPunch;
    double share = 0;  // of his readiness to act on a guess
    bool sure = false;
    Level level = Level::none;
    double bonus = 0;  // on top of the chance that comes of it
};

// What a tally points to. A mere suspicion counts half.
struct Lead {
    AttackType punch;
    double share;
    bool sure;
};
}  // namespace

static std::optional<Lead> leadFrom(const PugilistTally& punches) {
    const int sure = PugilistSureTop(punches);
    // A settled habit goes before a suspected one. A suspected punch with a share of 0.6 leaves
    // here with 0.3, and -1 from both means no lead.
    const int top = sure != -1 ? sure : PugilistSuspectTop(punches);
    if (top == -1) return {};
    return Lead{AttackType(top), PugilistShare(punches, top) * (sure != -1 ? 1 : 0.5), sure != -1};
}

bool isInATightSpot(const Mind& ai) { return isPinned(ai) || PugilistEdgeBoxed(ai); }

// The chance that he acts on a guess of which he is certain.
static double readiness(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // The cap leaves some doubt however good the read: 0.9 times 1.2 would be 1.08 and becomes
    // 0.95.
    const auto sharpened = [](double odds, double factor) { return std::min(odds * factor, 0.95); };
    double odds = num::lerp(0.3, 0.9, smarts(ai));
    if (!ai.hasPlan) return odds;
    // The factor grows with the rounds: 1 in the first, 1.09 in the fourth, and 1.21 from the
    // eighth on.
    if (PugilistDrovik(ai))
        odds = sharpened(odds, std::min(1.21, 1 + 0.03 * (ai.match.currentRound - 1)));
    // At most one of these situations counts, the rope-a-dope before a tight spot and that before
    // prey. The round factor above is already in the odds and multiplies with it.
    if (ai.pug.ropeADope) return sharpened(odds, plan.dopeRead);
    if (isInATightSpot(ai)) return sharpened(odds, plan.pinRead);
    if (ai.pug.preyTimer <= 0) return odds;
    return sharpened(odds, plan.preyRead * (PugilistLeanBaiting(ai) ? plan.baitRead : 1));
}

// ---- From what you are doing right now ----

static std::optional<Guess> samePunchAgain(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.runCount < 3) return {};
    PugilistUnlock(ai, readKey("streak", pug.runType),
                   {"you keep throwing the ", PugilistPunchName(pug.runType),
                    " - it is waiting for the next one"});
    // The third punch of a kind in a row gives half a share, the fourth a full and certain one.
    const bool sure = pug.runCount >= 4;
    return Guess{pug.runType, sure ? 1 : 0.5, sure, levelOf(pug.runBody)};
}

static std::optional<Guess> sameFamilyAgain(Mind& ai) {
    constexpr const char* families[] = {"straight punches", "hooks", "uppercuts"};
    const PugilistState& pug = ai.pug;
    if (pug.famRunCount < 3) return {};
    PugilistUnlock(
        ai, readKey("famStreak", int(pug.famRun)),
        {"you keep throwing ", families[int(pug.famRun)], " - it is waiting for the next one"});
    // It names the last punch thrown from that family, since the family alone doesn't say which
    // comes next. Unlike the run of a single punch, this never counts as sure.
    return Guess{pug.famRunLast, pug.famRunCount >= 4 ? 1 : 0.5};
}

static std::optional<Guess> headAndBodyByTurns(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.splitRun < 4) return {};
    PugilistUnlock(ai, "splitStreak",
                   "you switch head and body every punch - it is ready for the next switch");
    // The guess is the level opposite to your last punch: after one to the body he looks for the
    // head.
    return Guess{.share = pug.splitRun >= 5 ? 1 : 0.5, .level = levelOf(!pug.lastOppBody)};
}

static std::optional<Guess> sameLevelAgain(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.levelRun < 3) return {};
    PugilistUnlock(ai, readKey("levelStreak", pug.levelRunBody),
                   {"you keep going to the ", pug.levelRunBody ? "body" : "head",
                    " - it is ready for the next one there"});
    return Guess{.share = pug.levelRun >= 4 ? 1 : 0.5, .level = levelOf(pug.levelRunBody)};
}

// ---- From your habits ----

static std::optional<Guess> yourCounter(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // A counter can only be expected shortly after his own punch, so this reason lapses 30 frames
    // after it ended.
    if (since(ai, pug.myPunchEndClock) > 30) return {};
    const bool sure = PugilistSureTop(pug.counterHabit) == Habit::yes;
    if (!sure && PugilistSuspectTop(pug.counterHabit) != Habit::yes) return {};
    PugilistUnlock(ai, "counterWaiter",
                   "you wait to counter its punches - it draws your counter and is ready for it");
    const int punch = PugilistTallyTop(pug.counterPunch);
    // The stronger of two shares counts: how often you counter, and how often with this punch.
    // With 0.5 and 0.7 on a mere suspicion the result is 0.35.
    const double share = std::max(PugilistShare(pug.counterHabit, Habit::yes),
                                  PugilistShare(pug.counterPunch, punch));
    return Guess{AttackType(punch), share * (sure ? 1 : 0.5), sure};
}

static std::optional<Guess> moreAfterLanding(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // While your attackID is still the one in afterLandID, you are on the punch that landed, and
    // that can't be its own follow-up.
    if (pug.afterLandTimer <= 0 || ai.you.attackID == pug.afterLandID) return {};
    const int habit = PugilistSureTop(pug.afterLand);
    const bool straights = habit == AfterPunch::moreStraights;
    if (!straights && habit != AfterPunch::moreBentArm) return {};
    PugilistUnlock(ai, readKey("landFollow", habit),
                   {"after you land you keep punching (", straights ? "straight punches" : "hooks",
                    ") - it is ready for the next one"});
    // The habit only tells straight from bent-arm punches, so the jab or the left hook stands in
    // for the whole kind.
    return Guess{straights ? jab : leftHook, PugilistShare(pug.afterLand, habit), true};
}

static std::optional<Guess> yourFollowUp(Mind& ai) {
    const AttackType last = ai.pug.lastOppType;
    const std::optional<Lead> lead = leadFrom(ai.pug.follow[last]);
    // Follow-ups are read only while the exchange goes on and openers only when it doesn't, so
    // these two reasons never compete.
    if (!exchangeGoesOn(ai) || !lead) return {};
    PugilistUnlock(ai, readKey(readKey("follow", last) + "_", lead->punch),
                   {"after your ", PugilistPunchName(last), " comes the ",
                    PugilistPunchName(lead->punch), " - it sees it coming"});
    return Guess{lead->punch, lead->share, lead->sure};
}

static std::optional<Guess> yourOpener(Mind& ai) {
    PugilistState& pug = ai.pug;
    const std::optional<Lead> lead = leadFrom(pug.opener);
    if (exchangeGoesOn(ai) || !lead) return {};
    pug.reactOpener = true;
    PugilistUnlock(
        ai, readKey("opener", lead->punch),
        {"you open with the ", PugilistPunchName(lead->punch), " - it times its counters off it"});
    // A steady rhythm still gets 10 frames of leeway either way: a deviation of 4 counts as 10,
    // one of 15 stays 15.
    const double leeway = std::max(pug.lull.dev, 10.0);
    const bool onTheBeat = youAreDue(ai, leeway, leeway);
    if (onTheBeat)
        PugilistUnlock(ai, "rhythmRead", "your rhythm is steady - it knows when you are coming");
    return Guess{lead->punch, lead->share, lead->sure, Level::none, onTheBeat ? 0.3 : 0};
}

static std::optional<Guess> yourFavourite(Mind& ai) {
    const std::optional<Lead> lead = leadFrom(ai.pug.punches);
    if (!lead) return {};
    PugilistUnlock(
        ai, readKey("most", lead->punch),
        {"you lean on the ", PugilistPunchName(lead->punch), " - it is starting to see it"});
    // The weakest reason, cut to 0.6 of its lead and never sure: a suspected share of 0.5 is
    // halved to 0.25 and ends at 0.15.
    return Guess{lead->punch, lead->share * 0.6};
}

// ---- The guess ----

static Guess bestGuess(Mind& ai) {
    // Order is priority here: a reason moved up silences those below it whenever it has an answer,
    // however small its share.
    constexpr std::optional<Guess> (*strongestFirst[])(Mind&) = {
        samePunchAgain,   sameFamilyAgain, headAndBodyByTurns, sameLevelAgain, yourCounter,
        moreAfterLanding, yourFollowUp,    yourOpener,         yourFavourite,
    };
    for (const auto reason : strongestFirst)
        if (const std::optional<Guess> guess = reason(ai)) return *guess;
    return {};
}

AttackType PugilistGuessPunch(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double ready = readiness(ai);
    const Guess guess = bestGuess(ai);
    // The bonus is added after the scaling, so a dull fighter gets it in full: readiness 0.6 with
    // share 0.5 makes 0.3, and an opener on the beat lifts it to 0.6.
    pug.guessChance = ready * guess.share + guess.bonus;
    pug.guessShare = guess.share;
    pug.guessSure = guess.sure;
    pug.guessLevel = guess.level;
    return guess.punch;
}
