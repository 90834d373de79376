/*
 * Chooses the balanced boxer's punches and learns from how they turn out. Counters and sit-down
 * combinations each note the state of the fight when they are sent and are judged some frames
 * later, and the verdict shifts the odds of the next one. A sit-down that went asks for a reset,
 * in which he steps off and may catch you following with a counter. The hits he takes are sorted
 * by kind into `cnAdapt`, which in turn changes his counters, both within the round and at the
 * bell.
 */
#include "ai/balanced/work.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

using namespace pressure;

// ---- Counters ----

double PugilistDrovikCounterChance(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool knowsYou = num::ge(pug.afterExchange.total, 4);
    // With fewer than four exchanges known, 0.3 is assumed. That is half of 0.6 and gives a factor
    // of exactly 1, so ignorance neither helps nor hurts.
    const double youStay = knowsYou ? PugilistShare(pug.afterExchange, AfterPunch::stayed) : 0.3;
    double odds = num::lerp(0.45, 0.8, pug.cnDial);
    odds *= num::lerp(0.85, 1.15, share01(youStay / 0.6));
    odds *= 1 + 0.35 * pug.cnCtrLearn;

    const double toJab = pug.cnAdapt[BeatenBy::jab],
                 toStraight = pug.cnAdapt[BeatenBy::bodyStraight];
    if ((pug.lastOppType == jab && toJab > 0) || (pug.lastOppType == straight && toStraight > 0))
        odds *= 1 + 0.2 * std::max(toJab, toStraight);
    // The factors can pass certainty: a full dial and full learning alone give 0.8 * 1.35 = 1.08,
    // which is cut to 0.85.
    return num::clamp(odds, 0.15, 0.85);
}

Combo PugilistDrovikCounter(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // A high guard sends the counter to the body; otherwise it goes there one time in four.
    const bool downstairs = (ai.you.blocking && !ai.you.ducking) || roll(0.25);
    if (pug.lastOppType == straight) {
        // The better he has learnt this punch, the likelier the special answer: 70% at full, never
        // at 0.
        if (roll(0.7 * pug.cnAdapt[BeatenBy::bodyStraight])) return {{leftHook}, {straight}};
        return {{straight, levelOf(downstairs)}, {leftHook}};
    }
    if (pug.lastOppType == jab) {
        if (roll(0.7 * pug.cnAdapt[BeatenBy::jab])) return {{straight}, {leftHook}};
        if (!downstairs) return roll(0.6) ? Combo{{leftHook}, {straight}} : Combo{{leftHook}};
    }
    // Answers a jab when he goes downstairs, and every punch that is neither jab nor straight.
    return {{leftHook, Level::body}, {straight}};
}

void PugilistDrovikCounterSent(Mind& ai) {
    if (!PugilistDrovik(ai)) return;
    PugilistState& pug = ai.pug;
    // There is room for one judgement only. A second counter within these 40 frames replaces the
    // first, which is then never judged.
    pug.cnCtrEval = fromNow(ai, 40);
    pug.cnCtrHP0 = ai.you.hitpoints;
    pug.cnCtrL0 = PugilistLandedCount(ai);
    pug.cnCtrTk0 = pug.roundTaken;
}

// True once, when the time for a judgement has come.
static bool fallsDue(const Mind& ai, int& judgement) {
    if (judgement == -1 || before(ai, judgement)) return false;
    judgement = -1;
    return true;
}

void PugilistDrovikCounterEval(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Without new evidence the lesson slowly fades, so this has to run before the early return.
    moveToward(pug.cnCtrLearn, 0, 0.0005);
    if (!fallsDue(ai, pug.cnCtrEval)) return;
    // Being hit is asked first: a counter that landed but cost him a punch counts as a failure. If
    // neither happened, nothing is learnt.
    if (pug.roundTaken > pug.cnCtrTk0) {
        moveToward(pug.cnCtrLearn, -1, 0.2);
    } else if (PugilistLandedSince(ai, pug.cnCtrHP0, pug.cnCtrL0)) {
        moveToward(pug.cnCtrLearn, 1, 0.15);
        pug.cnCtrLandClock = pug.clock;
    }
}

// ---- Sitting down on his punches ----

static void judgeSitDown(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!fallsDue(ai, pug.cnSitEval)) return;
    if (pug.roundTaken > pug.cnSitTk0)
        moveToward(pug.cnSitLearn, -1, 0.25);
    else if (PugilistLandedSince(ai, pug.cnSitHP0, pug.cnSitL0))
        moveToward(pug.cnSitLearn, 1, 0.15);
}

static bool isSetToSitDown(Mind& ai) {
    return ai.pug.balMode == BalMode::pressing && handsAreFree(ai) &&
           !before(ai, ai.pug.cnSitNext) &&
           inBand(ai, ai.plan.closeRange + 4, ai.plan.punchRange) && onLine(ai, 4) &&
           (!staminaUnder(ai.me, PugilistPunchLine(ai)) || isRocked(ai.you)) &&
           PugilistPFCanThrow(ai);
}

static bool hasYouWhereHeWants(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool youCover = ai.you.blocking && since(ai, pug.lastOppPunchClock) > 60;
    // 0 stands for no counter landed yet; without that test, the first 90 ticks of the clock would
    // look like a fresh success.
    const bool counterLanded = pug.cnCtrLandClock != 0 && since(ai, pug.cnCtrLandClock) <= 90;
    return pug.cnAllIn || num::ge(pug.cnDial, 0.65) ||
           ropesBehindYouForHim(ai, ai.plan.ropesWorkSense) || youCover || counterLanded ||
           PugilistOppWhiffed(ai) || isRocked(ai.you);
}

static double sitDownUrge(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.koHunt || isRocked(ai.you)) return 0.85;
    if (pug.cnAllIn) return 0.6;
    if (pug.tuLevel >= 2) return 0.5;
    return pug.tuOn ? 0.4 : 0.35;
}

// Of three, four and five punches.
constexpr Combo finishingSitDowns[] = {
    {{jab}, {straight, Level::body}, {leftHook}},
    {{jab, Level::body}, {straight}, {leftHook, Level::body}, {straight}},
    {{jab}, {jab, Level::body}, {straight}, {leftHook, Level::body}, {rightHook}},
};
// Each body punch of these goes there about one time in three, else to the head.
constexpr Combo usualSitDowns[] = {
    {{jab}, {straight}, {leftHook, Level::body}},
    {{jab}, {straight, Level::body}, {leftHook, Level::body}, {straight}},
    {{jab}, {straight}, {leftHook, Level::body}, {rightHook, Level::body}, {leftHook}},
};

static Combo sitDownCombo(bool finishing) {
    if (finishing) return chance.oneOf(finishingSitDowns);
    Combo combo = chance.oneOf(usualSitDowns);
    for (ComboStep& step : combo)
        if (step.level == Level::body) step.level = bodyWith(0.35);
    return combo;
}

bool PugilistDrovikSitDown(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Comes before any return, so that the last sit-down is judged even when he is in no position
    // for another.
    judgeSitDown(ai);
    if (!isSetToSitDown(ai) || !hasYouWhereHeWants(ai)) return false;
    // Set before the roll, so that a refusal costs him a short wait. Rolling again in every frame
    // would soon make even a small urge a certainty.
    pug.cnSitNext = fromNow(ai, PugilistVary(30));
    // Learning moves the usual 0.35 between 0.175 and 0.525.
    if (!roll(sitDownUrge(ai) * (1 + 0.5 * pug.cnSitLearn))) return false;

    const bool finishing = pug.cnAllIn || isRocked(ai.you);
    // Raised only around the call, so that whatever runs inside it can tell these punches from
    // others.
    pug.cnSitting = true;
    const bool went = comboWent(ai, sitDownCombo(finishing));
    pug.cnSitting = false;
    if (!went) return false;
    // Reached only if the combination went; a refused one keeps the short wait from above.
    pug.cnSitNext = fromNow(ai, PugilistVary(finishing ? 170 : 300));
    pug.cnResetWant = true;
    pug.cnSitEval = fromNow(ai, 75);
    pug.cnSitHP0 = ai.you.hitpoints;
    pug.cnSitL0 = PugilistLandedCount(ai);
    pug.cnSitTk0 = pug.roundTaken;
    return true;
}

// ---- The reset ----

static bool startsReset(Mind& ai) {
    // The wish for a reset outlives the refusals just below and is used up only when the roll is
    // made. A failed roll still costs the wait of about 90 frames.
    PugilistState& pug = ai.pug;
    const bool tired = staminaUnder(ai.me, 0.65), caught = num::ge(pug.hitsRecent, 2);
    if (pug.koHunt || isRocked(ai.you) || !handsAreFree(ai) || before(ai, pug.cnResetNext) ||
        !(pug.cnResetWant || tired || caught))
        return false;
    pug.cnResetWant = false;
    pug.cnResetNext = fromNow(ai, PugilistVary(90));
    // The surer he is of you, the less he backs off: tired with the dial at 0 gives about 0.86,
    // fresh with the dial at 1 gives 0.33.
    if (!roll(0.55 * (tired ? 1.3 : 1) * (1.2 - 0.6 * pug.cnDial))) return false;
    pug.cnResetUntil = fromNow(ai, chance.between(60, 180));
    pug.cnResetJab = roll(0.5);
    return true;
}

static void endReset(Mind& ai) {
    ai.pug.cnResetUntil = -1;
    ai.pug.cnResetNext = fromNow(ai, PugilistVary(240));
}

static bool youFollowOntoCounter(Mind& ai) {
    const bool youFollow = ai.pug.pfYouIn || youPressOver(ai, 0.4);
    return youFollow && atArmsLength(ai) && onLine(ai, 5) && !ai.pug.combo && mayThrow(ai);
}

bool PugilistDrovikReset(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.cnResetUntil == -1 && !startsReset(ai)) return false;
    // Ends when its time is up or the ropes are too near for stepping back.
    if (!before(ai, pug.cnResetUntil) || num::lt(PugilistRopeGap(ai), 12)) {
        endReset(ai);
        return false;
    }
    if (youFollowOntoCounter(ai)) {
        endReset(ai);
        return comboTaken(ai, PugilistDrovikCounter(ai));
    }
    const double range = ai.plan.punchRange;
    if (pug.cnResetJab && inBand(ai, range - 4, range + 4) && onLine(ai, 4) && !pug.combo &&
        mayThrow(ai)) {
        // One jab at most for each reset.
        pug.cnResetJab = false;
        return comboTaken(ai, loneJab);
    }
    // He stands by default, and the next line overrides this when he is within your reach and a
    // little more.
    standStill(ai);
    if (closerThan(ai, PugilistOppReach(ai) + 4)) walkOut(ai);
    return walksUnguarded(ai);
}

// ---- His jab ----

bool PugilistDrovikStealStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!handsAreFree(ai)) return false;
    // After his jab he covers up until this runs out, and no new jab is considered meanwhile.
    if (before(ai, pug.cnStealGuard)) {
        standGuarding(ai, pug.lastOppBody);
        ai.me.canParry = false;
        return walkTaken(ai);
    }
    if (before(ai, pug.cnStealJabNext) || !hasShotFrom(ai, 4)) return false;
    pug.cnStealJabNext = fromNow(ai, PugilistVary(40));
    pug.cnStealGuard = fromNow(ai, chance.between(18, 30));
    return comboTaken(ai, roll(0.4) ? oneTwo : Combo{{jab, bodyWith(0.3)}});
}

// He jabs eight frames before you would, give or take six.
bool PugilistDrovikOffBeatWait(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (PugilistRhythmSure(pug.lull) && youHavePunched(ai)) {
        // True means wait. The wait ends when your punch is nearly due or the limit is reached,
        // and a new limit is then drawn, so that the pause itself has no fixed length.
        if (!youAreDue(ai, 14, -2) && pug.cnBeatWait < pug.cnBeatWaitMax) {
            ++pug.cnBeatWait;
            return true;
        }
        pug.cnBeatWaitMax = chance.between(15, 35);
    }
    pug.cnBeatWait = 0;
    return false;
}

// ---- What beats him ----

static std::optional<BeatenBy> PugilistDrovikBeatKind(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    const AttackType punch = ai.you.attackType;
    const bool bentArm = PugilistFamily(punch) != PunchFamily::straights;
    // The order ranks the causes, and the first that fits is taken. `lastHitClock` must still hold
    // the previous hit at this point, or every hit would look like a follow-up.
    if (since(ai, pug.lastHitClock) <= 45) return BeatenBy::followUp;
    if (pug.preState == BoxerState::punch || isPunching(ai.me)) return BeatenBy::countering;
    if (bentArm && atCloseQuarters(ai)) return BeatenBy::insideWork;
    if (!bentArm && (youWalkIn(ai) || pug.pfYouInF > 0)) return BeatenBy::stepOneTwo;
    if (punch == straight && ai.you.ducking) return BeatenBy::bodyStraight;
    if (punch == jab) return BeatenBy::jab;
    return {};
}

static bool PugilistDrovikTopTwo(const PerBeating& counts, BeatenBy kind) {
    // Only strictly higher counts stand in the way, so ties pass: with 8, 7 and 7 all three kinds
    // qualify.
    return std::ranges::count_if(counts, [&](double count) { return count > counts[kind]; }) < 2;
}

void PugilistDrovikBeatTrack(Mind& ai) {
    PugilistState& pug = ai.pug;
    const std::optional<BeatenBy> kind = PugilistDrovikBeatKind(ai);
    if (!kind) return;
    ++pug.cnBeatN[*kind];
    // From the sixth hit of a kind in one round he adapts halfway without waiting for the bell.
    // The maximum keeps a lesson already learnt in full.
    if (++pug.cnBeatRound[*kind] >= 6 && PugilistDrovikTopTwo(pug.cnBeatRound, *kind))
        pug.cnAdapt[*kind] = std::max(pug.cnAdapt[*kind], 0.5);
    const double expectsMore = pug.cnAdapt[BeatenBy::followUp];
    if (expectsMore > 0 && roll(0.6 * expectsMore)) pug.cnTieUp = fromNow(ai, 45);
}

// In the corner he works on the two things that have cost him most.
void PugilistDrovikAdaptRound(Mind& ai) {
    PugilistState& pug = ai.pug;
    for (double& adapted : pug.cnAdapt) adapted /= 2;
    // Worked on as a copy: clearing the worst kind lets the second pass find the next one, while
    // the real counts survive.
    PerBeating unanswered = pug.cnBeatN;
    for (int lesson = 0; lesson < 2; ++lesson) {
        const auto worst = BeatenBy(std::ranges::max_element(unanswered) - unanswered.begin());
        if (num::ge(unanswered[worst], 5)) pug.cnAdapt[worst] = 1;
        unanswered[worst] = 0;
    }
    // Old hits fade but linger. Ten of a kind teach him at this bell, leave 6 that teach again at
    // the next, and then 3.6, which no longer do.
    for (double& count : pug.cnBeatN) count *= 0.6;
    pug.cnBeatRound = {};
}

// From the third punch on, his combinations hurt more.
double PugilistDrovikCombo(pBoxer& boxer) {
    // For a boxer without a driving mind, or of another kind, the factor is 1 and changes nothing.
    const std::optional<Mind> ai = drivenMind(boxer);
    return ai && PugilistDrovik(*ai) && ai->pug.comboStep >= 3 ? 1.12 : 1;
}
