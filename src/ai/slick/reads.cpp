/*
 * Turns what he has seen of your punches into decisions: guarding for a jab that is due, jabbing
 * as you step in, leaving a gap under a combination, answering quickly, or resting. What he has
 * learned lives in ai.pug, and several of the questions also write there, so asking one twice in a
 * frame can spend a cue. PugilistJabBeatAdd feeds the share and the rhythm that
 * PugilistJabBeatGuard weighs, and PugilistOpenStep keeps the place in your combination that
 * PugilistOpenHit reads.
 */
#include "ai/slick/reads.h"

#include <algorithm>

#include "ai/decisions/walked_down.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/open_spot.h"
#include "ai/punching/openings.h"
#include "ai/punching/return_fire.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/slick/character.h"
#include "ai/words.h"

// ---- The beat of your jab ----

void PugilistJabBeatAdd(Mind& ai, AttackType type) {
    PugilistState& pug = ai.pug;
    pug.jbRecent.remember(type == jab);
    if (type != jab) return;
    // The gap is measured before jbLast moves to now. Pauses of more than 90 frames stay out of
    // the rhythm, because they would stretch its mean.
    if (since(ai, pug.jbLast) <= 90) PugilistRhythmAdd(ai, pug.jbBeat, since(ai, pug.jbLast));
    pug.jbLast = pug.clock;
}

// Gives 0 until four punches are remembered, so one early jab doesn't pass for a habit. After
// that, 3 jabs in 5 give 0.6.
double PugilistJabShare(Mind& ai) {
    const auto& recent = ai.pug.jbRecent;
    return recent.size() < 4 ? 0 : double(std::ranges::count(recent, true)) / recent.size();
}

// Wants five measured gaps and a spread of at most 0.6 of the mean: a mean of 40 frames bears a
// spread of 24.
bool PugilistJabBeatSteady(Mind& ai) {
    const PugilistRhythm& beat = ai.pug.jbBeat;
    return num::ge(beat.n, 5) && num::le(beat.dev, 0.6 * beat.mean);
}

// Books how a wait for the jab ended. jbLearn divides the odds in jabGuardChance, so vain waits
// make him guard less often, and a catch wins part of that back.
static void closeJabWindow(PugilistState& pug, bool caught) {
    pug.jbUntil = 0;
    pug.jbLearn = num::clamp(pug.jbLearn + (caught ? -0.5 : 0.6), 0, 4);
    pug.jbCaught = false;
}

static void parryAwaitedJab(Mind& ai) {
    PugilistState& pug = ai.pug;
    PugilistBlock(ai, true, pug.jbLow);
    ai.me.parryTimer = 12;
    ai.me.canParry = true;
    pug.flParryID = ai.you.attackID;
    pug.flCounter = pug.jbCaught = true;
    // Cuts the window to one more frame. As jbCaught is set, the call that finds it over books a
    // catch.
    pug.jbUntil = fromNow(ai, 1);
}

static bool waitsForJab(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Another punch proves the guess wrong, so the window closes at once as a miss.
    if (isPunching(ai.you) && ai.you.attackType != jab) {
        closeJabWindow(pug, false);
        return false;
    }
    if (isPunching(ai.you) && ai.you.attackID != pug.catchID && isFree(ai.me) && !pug.combo) {
        parryAwaitedJab(ai);
    } else {
        standGuarding(ai, pug.jbLow);
        ai.me.planting = ai.me.measure = false;
    }
    return true;
}

// Keeps books.
static bool youJustLinedUp(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool linedUp = onLine(ai, 4);
    // Compared before jbLinedUp is overwritten, so this holds on the first call that finds you on
    // the line, not on those after it.
    const bool just = linedUp && !pug.jbLinedUp && !pug.jbLineRolled;
    pug.jbLinedUp = linedUp;
    if (!linedUp) pug.jbLineRolled = false;
    return just;
}

static bool canReadJab(Mind& ai) {
    if (ai.pug.combo || !isFree(ai.me) || ai.pug.opening || isRocked(ai.me) || isPunching(ai.you))
        return false;
    return within(ai, PugilistOppReach(ai) + 6) && onLine(ai, 6) &&
           (PugilistPF(ai) || num::ge(PugilistRopeGap(ai), 12));
}

// How far he trusts what tells him that a jab is due; 0: nothing does. Each cue counts once.
static double takeJabCue(Mind& ai, bool youLinedUp, double jabShare) {
    PugilistState& pug = ai.pug;
    const PugilistRhythm& beat = pug.jbBeat;
    const double late = since(ai, pug.jbLast) - beat.mean, slack = std::max(beat.dev, 6.0);
    const bool fresh = pug.jbRolledFor != pug.jbLast;
    // With a mean of 40 and a spread of 4, slack is 6, so the beat counts from 28 to 46 frames
    // after your last jab.
    const bool onTheBeat =
        fresh && PugilistJabBeatSteady(ai) && num::ge(late, -slack - 6) && num::le(late, slack);
    // The weaker cue, for a beat too loose to be steady: you jab at least half the time, and the
    // moment lies within one spread of the mean.
    const bool byHabit = fresh && !onTheBeat && !youLinedUp && num::ge(beat.n, 5) &&
                         num::ge(jabShare, 0.5) && num::le(std::abs(late), beat.dev);
    // Spends the beat before the dice are rolled, so one jab of yours gives one chance and not one
    // in each frame of the window.
    if (onTheBeat || byHabit) pug.jbRolledFor = pug.jbLast;
    if (youLinedUp) pug.jbLineRolled = true;

    if (youLinedUp) return 0.75;
    if (byHabit) return 0.6;
    return onTheBeat ? 1 : 0;
}

// With a share of 0.5, another opening punch and full smarts, the chance is 0.5. At a jbLearn of 2
// it is divided by 1.7, which leaves about 0.29.
static double jabGuardChance(const Mind& ai, double jabShare) {
    const bool youOpenWithIt = PugilistSureTop(ai.pug.opener) == jab;
    const double plain = std::min(0.7, 0.3 + 0.4 * jabShare + (youOpenWithIt ? 0.1 : 0));
    return plain * (0.6 + 0.4 * smarts(ai)) / (1 + 0.35 * ai.pug.jbLearn);
}

static void setGuardForJab(Mind& ai) {
    PugilistState& pug = ai.pug;
    // A looser beat needs a longer wait: a spread of 10 adds 3 frames, and no spread adds more
    // than 8.
    const int forYourSpread = int(num::round(num::clamp(0.3 * pug.jbBeat.dev, 0, 8)));
    pug.jbLow =
        num::gt(pug.level.total, 0) && num::ge(PugilistShare(pug.level, int(Level::body)), 0.5);
    pug.jbUntil = fromNow(ai, chance.between(10, 20) + forYourSpread);
    pug.jbCaught = false;
    standGuarding(ai, pug.jbLow);
}

bool PugilistJabBeatGuard(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!ai.hasPlan || pug.jbRecent.empty()) return false;
    if (before(ai, pug.jbUntil)) return waitsForJab(ai);
    // closeJabWindow sets jbUntil back to 0, so a window that ran out is booked once.
    if (pug.jbUntil > 0) closeJabWindow(pug, pug.jbCaught);

    // Asked before he may turn the chance down, so the line books stay right on frames when he
    // can't act.
    const bool youLinedUp = youJustLinedUp(ai);
    const double jabShare = PugilistJabShare(ai);
    if (!canReadJab(ai) || num::lt(jabShare, 0.35)) return false;
    const double trust = takeJabCue(ai, youLinedUp, jabShare);
    if (trust == 0 || !roll(jabGuardChance(ai, jabShare) * trust)) return false;
    setGuardForJab(ai);
    return true;
}

// ---- His own jab, as you step in ----

static void judgeStepInJab(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Judges a jab once, 30 frames on, by whether he has taken more since he threw it.
    if (pug.sjJudged || since(ai, pug.sjAt) < 30) return;
    pug.sjJudged = true;
    pug.sjLearn = num::clamp(pug.sjLearn + (pug.pfTakeTot > pug.sjTake0 ? 1 : -0.3), 0, 4);
}

static bool youStepOntoHisJab(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool youCome =
        pug.pfYouIn && youPressOver(ai, 0.3) && within(ai, ai.plan.punchRange) && onLine(ai, 5);
    return youCome && !pug.pfStepOn && !pug.opening && !isRocked(ai.me) &&
           !before(ai, pug.sjNext) && handsAreFree(ai) &&
           num::gt(PugilistRopeGap(ai), PugilistRopeSense(ai)) && hasBreathToPunch(ai);
}

// The last jab is judged first, so its lesson already counts in this roll. At an sjLearn of 2 a
// slick man's 0.45 falls to 0.225.
bool PugilistStepInJab(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool slick = PugilistSlickStyle(ai);
    judgeStepInJab(ai);
    if (!youStepOntoHisJab(ai)) return false;
    if (!roll((slick ? 0.45 : 0.3) / (1 + 0.5 * pug.sjLearn))) {
        // A lost roll rests him too. Rolling again in each frame would soon make the jab all but
        // sure.
        pug.sjNext = fromNow(ai, chance.between(30, 60));
        return false;
    }
    if (!comboWent(ai, jabOrOneTwo())) return false;
    pug.sjNext = fromNow(ai, slick ? chance.between(60, 120) : chance.between(90, 180));
    pug.sjAt = pug.clock;
    pug.sjTake0 = pug.pfTakeTot;
    pug.sjJudged = false;
    if (pug.exOn) pug.exFired = true;
    return true;
}

// ---- The gap that a combination tears in his guard ----

constexpr int framesBetweenGaps = 90;

void PugilistOpenStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (isPunching(ai.you)) {
        // A new punch within 30 frames of the last one is the next in the same combination; after
        // a longer pause the count starts again at 1.
        if (ai.you.attackID != pug.opAtkID)
            pug.opPos = since(ai, pug.opAtkLast) <= 30 ? pug.opPos + 1 : 1;
        pug.opAtkID = ai.you.attackID;
        pug.opAtkLast = pug.clock;
    }
    if (pug.openRound != ai.match.currentRound) {
        pug.openRound = ai.match.currentRound;
        pug.openCount = 0;
    }
    // You stopped punching, so the gap closes early and the cooldown runs from now instead of from
    // the planned end.
    if (before(ai, pug.comboOpenUntil) && since(ai, pug.opAtkLast) > 15) {
        pug.comboOpenUntil = pug.clock;
        pug.openCoolUntil = fromNow(ai, framesBetweenGaps);
    }
}

void PugilistOpenHit(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool sawItComing = pug.reactID == ai.you.attackID && pug.reactRead;
    if (before(ai, pug.comboOpenUntil) || before(ai, pug.openCoolUntil) || sawItComing) return;

    const bool power = ai.you.attackType != jab;
    // His punch began no later than yours, so you caught him while he was throwing.
    const bool countered = (isPunching(ai.me) || pug.preState == BoxerState::punch) &&
                           pug.myPunchStart <= pug.lastOppPunchClock;
    double odds = 0;
    if (pug.opPos >= 2)
        odds = power ? 0.35 : 0.15;
    else if (countered && power)
        odds = 0.2;
    else
        return;
    if (staminaUnder(ai.me, 0.7)) odds += 0.1;
    // Each gap halves the odds of the next in that round: a power punch deep in a combination
    // against a tired man has 0.45, then 0.225.
    if (!roll(odds * std::pow(0.5, pug.openCount))) return;

    ++pug.openCount;
    pug.comboOpenUntil = fromNow(ai, chance.between(24, 36) + (countered || power ? 6 : 0));
    pug.openCoolUntil = pug.comboOpenUntil + framesBetweenGaps;
}

// ---- Quick answers ----

double PugilistFastGate(Mind& ai) {
    // No quick answer while his guard gapes, when he didn't read the punch, or within 40 frames of
    // being hit.
    const PugilistState& pug = ai.pug;
    if (before(ai, pug.comboOpenUntil) || !pug.reactRead || since(ai, pug.lastHitClock) < 40)
        return 0;
    return staminaUnder(ai.me, 0.7) ? 0.5 : 1;
}

double PugilistSlickFastChance(Mind& ai) {
    constexpr double byRound[] = {0.4, 0.45, 0.5, 0.45, 0.4, 0.35, 0.3, 0.25};
    PugilistState& pug = ai.pug;
    // Read before skLastSeen moves to now; the other way round, each punch would seem to follow
    // another.
    const bool followsAnother = since(ai, pug.skLastSeen) < 30;
    pug.skLastSeen = pug.clock;
    if (isRocked(ai.me)) return 0.2;

    // Rounds past the eighth use the last entry.
    const double base = byRound[std::clamp<int>(ai.match.currentRound, 1, std::size(byRound)) - 1];
    const double read = pug.reactSure ? 1.12 : pug.reactRead ? 1.05 : 0.92;
    const double fresh = num::lerp(0.85, 1, share01(staminaShare(ai.me)));
    // Keeps the result within 0.1 of the round's base. In round 3, an unread punch that follows
    // another, against an empty man, comes to 0.32 and is lifted to 0.4.
    return num::clamp(base * read * (followsAnother ? 0.82 : 1.06) * fresh,
                      std::max(0.1, base - 0.1), std::min(0.65, base + 0.1));
}

bool PugilistLeanClears(Mind& ai) {
    // While you aren't punching he reckons with your jab, and if you press he counts you 8 px
    // nearer.
    const double yourReach = yourReachWith(ai, isPunching(ai.you) ? ai.you.attackType : jab);
    return num::ge(ai.d - (youPressOver(ai, 0.3) ? 8 : 0), yourReach - ai.plan.leanWindow);
}

// ---- When he lets his hands go ----

// The stamina share under which he takes a breather.
static double breatherLine(Mind& ai, bool hunt) {
    const bool cocky = PugilistSlickCocky(ai);
    if (hunt) return cocky ? 0.55 : 0.62;
    return PugilistPunchLine(ai) - (cocky ? 0.07 : 0);
}

// Two thresholds keep him from flickering between rest and work: on the hunt, a man who isn't
// cocky stops under 0.62 and goes on resting up to 0.9. Being desperate lowers the end of an
// ordinary rest from 0.95 toward 0.8.
bool PugilistSlickBreath(Mind& ai, bool hunt) {
    PugilistState& pug = ai.pug;
    const double share = staminaShare(ai.me);
    const double stopAt = breatherLine(ai, hunt);
    const double resumeAt = hunt ? 0.9 : num::lerp(0.95, 0.8, PugilistSlickDesperate(ai));
    if (pug.skBreath)
        pug.skBreath = num::lt(share, resumeAt);
    else
        pug.skBreath = (hunt || pug.skTUWhy != TurnUp::none) && num::lt(share, stopAt) &&
                       PugilistLineRespected(ai);
    return pug.skBreath;
}

static bool stillHasToChase(Mind& ai) {
    return ai.pug.roundPlan == RoundPlan::chase &&
           (ai.pug.skTUWhy == TurnUp::needsKnockout || needsMoreThanThisRound(ai));
}

bool PugilistSlickMayGo(Mind& ai, const Answers* answers, bool standGo) {
    return ai.pug.workOn || PugilistStealing(ai) || stillHasToChase(ai) ||
           (answers && answers->finish) || PugilistOppHurt(ai) ||
           (standGo && before(ai, ai.pug.skStandGoUntil));
}

bool slickHoldsBack(Mind& ai) {
    return PugilistSlickStyle(ai) && !PugilistSlickMayGo(ai, &ai.answers);
}

bool isQuietSlick(Mind& ai) {
    return PugilistSlickStyle(ai) && !PugilistSlickMayGo(ai, &ai.answers, false);
}

bool PugilistSlickFeelOutOpen(Mind& ai) {
    return PugilistSlickStyle(ai) && PugilistStudyRound(ai) && trailsThisRound(ai) &&
           (PugilistRFGo(ai) || PugilistOpenSpotCombo(ai) || ai.pug.punishGo || ai.pug.exGo);
}

// ---- How you lead ----

bool PugilistSlickJabber(Mind& ai) {
    const PugilistTally& punches = ai.pug.punches;
    return num::ge(punches.total, 8) && num::ge(PugilistShare(punches, jab), 0.5);
}

bool PugilistSlickStepper(Mind& ai) {
    const PugilistTally& entries = ai.pug.stepEntry;
    return num::ge(entries.total, 4) && num::le(PugilistShare(entries, StepEntry::nothing), 0.5);
}
