/*
 * Fights back when he is stuck on the ropes, in spells. A call first deals with punches still owed
 * after a shove, then opens a spell if he has to fight, and within it tries a shove before it
 * rolls for a combination. One clock value, skFightNext, spaces all these attempts, so nearly
 * every outcome sets it anew. The shove and its follow-up happen in different calls and are linked
 * by a flag and the time of the shove.
 */
#include "ai/slick/fight_off.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/words.h"

// ---- The spell ----

bool PugilistSkFighting(Mind& ai) { return before(ai, ai.pug.skFightUntil) && hasBackToRopes(ai); }

// A running spell is left alone, so repeated calls do not push its end back. Leaving the ropes
// does not clear the time either: if he is driven back before it runs out, the same spell goes on.
void PugilistSkFightStart(Mind& ai) {
    constexpr int untilHeIsOff = 36000;
    PugilistState& pug = ai.pug;
    if (PugilistSkFighting(ai)) return;
    pug.skFightUntil = fromNow(ai, PugilistSlickStyle(ai) ? untilHeIsOff : chance.between(90, 150));
    pug.skFired = false;
    pug.skFightNext = fromNow(ai, chance.between(4, 10));
}

bool PugilistSkPushComboGo(Mind& ai) { return ai.pug.skPushComboGo; }

double PugilistPinSlipCounter(Mind& ai) {
    const bool fightsOff = PugilistSkFighting(ai) && ai.pug.balMode != BalMode::pressing;
    // The larger value wins, so the spell can raise his chance but not lower it: 0.5 becomes 0.8,
    // while 0.9 stays.
    return fightsOff ? std::max(ai.plan.pinSlipCounter, 0.8) : ai.plan.pinSlipCounter;
}

// ---- What he does in it ----

constexpr Level body = Level::body, either = Level::open;

constexpr Combo twoOneTwos[] = {
    {{jab}, {straight}, {jab, body}, {straight}},
    {{jab, body}, {straight}, {jab}, {straight, body}},
    {{jab}, {straight, body}, {jab}, {straight}},
};
constexpr Combo slickInside[] = {
    {{leftHook, either}, {rightUppercut, either}},
    {{rightUppercut, either}, {leftHook, either}, {rightHook, either}},
    {{leftHook, either}, {leftHook, either}, {rightUppercut, either}},
    {{leftUppercut, either}, {rightHook, either}, {leftHook, either}, {rightUppercut, either}},
};
constexpr Combo slickAtRange[] = {
    {{jab, either}, {straight, either}},
    {{jab, either}, {straight, either}, {leftHook, either}},
    {{jab}, {jab, body}, {straight, either}},
    {{straight, either}, {leftHook, either}, {straight, either}, {leftHook, either}},
};
constexpr Combo balancedInside[] = {
    {{leftHook}, {rightUppercut}},
    {{rightUppercut}, {leftHook, body}},
    {{leftHook, body}, {leftHook}},
};
constexpr Combo balancedAtRange[] = {
    {{jab}, {straight}},
    {{jab}},
    {{straight}, {leftHook}},
};

static void headBackToTheMiddle(Mind& ai) {
    ai.pug.pushThenSwitch = true;
    ai.pug.skClinchOut = fromNow(ai, 45);
}

static bool punchesAfterShove(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Cleared before the attempt, so a shove earns one try at the follow-up. If the punches do not
    // go, he leaves for the middle instead.
    pug.skPushCombo = false;
    bool went = false;
    if (handsAreFree(ai) && within(ai, ai.plan.punchRange + 6) && onLine(ai, 4) &&
        hasBreathToPunch(ai)) {
        // Up for the length of this one call, so that checks made while the combination starts can
        // recognise it.
        pug.skPushComboGo = true;
        went = comboWent(ai, chance.oneOf(twoOneTwos));
        pug.skPushComboGo = false;
    }
    if (went)
        pug.skFightNext = fromNow(ai, chance.between(25, 50));
    else
        headBackToTheMiddle(ai);
    return went;
}

static bool owesYouOne(const Mind& ai) { return ai.pug.pinPunches >= ai.plan.trapPunches; }

static bool hasToFightOff(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.skEsc || !PugilistTrapped(ai) || isRocked(ai.me)) return false;
    // A slick man would rather slip away first. One failed try and one cut-off make the 2 that
    // turn him to fighting, as do enough punches taken while pinned; other styles fight as soon as
    // they are trapped.
    return !PugilistSlickStyle(ai) || pug.escapeTries + pug.skEscCuts >= 2 || owesYouOne(ai);
}

// An escape, feint, clinch or counter under way holds the punches back, so that two plans do not
// compete for the same hands and feet.
static bool hasAnotherAnswerGoing(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return pug.skEsc || pug.evadeTimer > 0 || ai.me.ropeEscapePhase != 0 || pug.lateralTimer > 0 ||
           pug.slipOut || pug.pushThenSwitch || pug.clinchThenEscape ||
           pug.escapeFeintKind != EscapeFeint::none || pug.ropeADope || pug.counterTimer > 0;
}

static bool isSetToFight(Mind& ai) {
    return handsAreFree(ai) && !isRocked(ai.me) && !isRocked(ai.you) &&
           !before(ai, ai.pug.skFightNext) && within(ai, ai.plan.punchRange) && onLine(ai, 5) &&
           hasBreathToPunch(ai) && !hasAnotherAnswerGoing(ai);
}

static bool shovesForRoom(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!closerThan(ai, 32) || !ai.me.canPush || before(ai, pug.skPushNext)) return false;
    // The roll comes before the shove because the shove is a real action. If either fails no timer
    // is touched, and the call goes on to the punches.
    if (!roll(owesYouOne(ai) ? 0.45 : 0.3) || !PugilistPush(ai)) return false;
    pug.skPushNext = fromNow(ai, chance.between(150, 240));
    pug.skFightNext = fromNow(ai, chance.between(4, 10));
    pug.stuckFrames = 0;
    if (roll(0.5)) {
        pug.skPushCombo = true;
        // The follow-up has to wait until he is free again; this time lets it lapse after 40
        // ticks.
        pug.skPushAt = pug.clock;
    } else {
        headBackToTheMiddle(ai);
    }
    return true;
}

static double punchChance(const Mind& ai) {
    const bool slick = PugilistSlickStyle(ai);
    // The first match decides, so a fresh punch of yours outweighs what he owes you: 0.9 rather
    // than 0.8 for a slick man.
    if (youPunchedWithin(ai, 30)) return slick ? 0.9 : 0.75;
    if (owesYouOne(ai)) return slick ? 0.8 : 0.45;
    return slick ? 0.5 : 0.15;
}

static Combo pickPunchesOffRopes(const Mind& ai) {
    const bool inside = atCloseQuarters(ai);
    if (PugilistSlickStyle(ai)) return chance.oneOf(inside ? slickInside : slickAtRange);
    return chance.oneOf(inside ? balancedInside : balancedAtRange);
}

bool PugilistSkFightOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (since(ai, pug.skPushAt) > 40) pug.skPushCombo = false;
    if (pug.skPushCombo && isFree(ai.me)) return punchesAfterShove(ai);

    // Opening a spell also sets the next attempt 4 to 10 ticks ahead, so the call that opens it
    // does not punch.
    if (hasToFightOff(ai)) PugilistSkFightStart(ai);
    if (!PugilistSkFighting(ai) || !isSetToFight(ai)) return false;
    if (shovesForRoom(ai)) return true;
    if (!roll(punchChance(ai))) {
        // Without this pause the roll would be repeated on every call, and even a chance of 0.15
        // would soon come up.
        pug.skFightNext = fromNow(ai, chance.between(8, 16));
        return false;
    }
    const Combo punches = pickPunchesOffRopes(ai);
    // Set before the outcome is known, so a combination that does not start costs him the wait as
    // well.
    pug.skFightNext = fromNow(ai, chance.between(25, 50));
    return comboWent(ai, punches);
}
