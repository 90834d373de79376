/*
 * Sends punches to the level that a held guard leaves bare, then one punch to the other level if
 * the guard comes after them. The step tries that level change first and a fresh attack second. A
 * fresh attack that starts arms the level change with the level it aimed at and a deadline. Both
 * go through the same check of hands, reach, line and breath, and both raise `osUntil` before they
 * ask for their combination, which is what PugilistOpenSpotCombo reports.
 */
#include "ai/punching/open_spot.h"

#include <algorithm>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/punch_words.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

bool PugilistOpenSpotCombo(Mind& ai) { return before(ai, ai.pug.osUntil); }

// The guard must have been up for his perception delay, so he doesn't answer one that he can't
// have noticed yet.
static bool hasSeenYourGuard(const Mind& ai) {
    return ai.you.blocking && !isPunching(ai.you) &&
           ai.pug.oppGuardFrames >= PugilistPerceiveFrames(ai);
}

static bool canGoForIt(Mind& ai) {
    if (!handsAreFree(ai) || isRocked(ai.me) || !canReachYou(ai) || !onLine(ai, 4)) return false;
    if (PugilistPF(ai) ? !PugilistPFCanThrow(ai) : !hasBreathToPunch(ai)) return false;
    return !PugilistSlickStyle(ai) || !atCloseQuarters(ai) || PugilistSkFighting(ai);
}

// The window has to be open before `comboWent` runs, and a refusal closes it at once, or a later
// combination would pass for this one.
static bool goesForSpot(Mind& ai, const Combo& combo, int windowFrames) {
    ai.pug.osUntil = fromNow(ai, windowFrames);
    if (comboWent(ai, combo)) return true;
    ai.pug.osUntil = 0;
    return false;
}

// ---- Your guard has followed him ----

static bool switchesLevel(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.clock > pug.osArmUntil) pug.osArmed = false;
    // He changes level only when your guard now stands where he last aimed: after body punches it
    // must be low, after head punches high.
    if (!pug.osArmed || !isFree(ai.me) || !hasSeenYourGuard(ai) ||
        pug.oppGuardLow != pug.osAimLow || !canGoForIt(ai))
        return false;
    // Spent before the punch is tried, so a refusal uses it up too.
    pug.osArmed = false;
    const AttackType punch = atCloseQuarters(ai) ? leftHook : chance.oneOf({jab, straight});
    return goesForSpot(ai, {{punch, levelOf(!pug.osAimLow)}}, 40);
}

// ---- A new look ----

// The longer you have stood behind your guard, and the worse your shape, the more he throws.
static int punchesAtSpot(Mind& ai) {
    const int fewest = PugilistPF(ai) ? 2 : 1, most = fewest + 3;
    const bool youFade = PugilistOppHurt(ai) || staminaUnder(ai.you, 0.4);
    // Without PugilistPF the range is 1 to 4. A guard held 45 frames gives 0.2, fading 0.35, a
    // middling draw 0.175: 0.725 in all, so 3.175 rounds to 3 punches. Short of breath, he stops
    // at 2.
    const double push =
        share01(ai.pug.oppGuardFrames / 90.0) * 0.4 + (youFade ? 0.35 : 0) + chance.real(0, 0.35);
    const int punches = int(num::round(num::lerp(fewest, most, share01(push))));
    return holdsBackForBreath(ai) ? std::min(punches, fewest + 1) : punches;
}

static Combo workInside(int punches, Level level) {
    const int firstHand = roll(0.75) ? leftHand : rightHand;
    Combo combo;
    for (int punch = 0; punch < std::max(2, punches); ++punch)
        combo.push_back({bentArmPunch((firstHand + punch) % 2), level});
    return combo;
}

static AttackType heavyFollowUp(int hand) {
    return hand == leftHand ? chance.oneOf({leftHook, leftHook, leftUppercut})
                            : chance.oneOf({rightHook, rightUppercut, straight});
}

static Combo workFromRange(const Mind& ai, int punches, Level level) {
    const bool presses = PugilistPF(ai);
    Combo combo;
    for (int punch = 0; punch < punches; ++punch) {
        const int hand = punch % 2;
        combo.push_back({presses && punch >= 2 ? heavyFollowUp(hand) : withHand(jab, hand), level});
    }
    // The last punch keeps its hand, so left and right still alternate.
    if (!presses && (punches == 4 || (punches == 3 && roll(0.5))))
        combo.back().type = bentArmPunch(handOf(combo.back().type));
    return combo;
}

static bool attacksBareLevel(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool toBody = !pug.oppGuardLow;
    const int punches = punchesAtSpot(ai);
    const Combo combo = atCloseQuarters(ai) ? workInside(punches, levelOf(toBody))
                                            : workFromRange(ai, punches, levelOf(toBody));
    if (!goesForSpot(ai, combo, 60)) return false;
    pug.osArmed = true;
    pug.osAimLow = toBody;
    // A longer attack leaves more time for your guard to follow: three punches give 40 + 60 = 100
    // frames.
    pug.osArmUntil = fromNow(ai, 40 + 20 * combo.size());
    return true;
}

static bool takesNewLook(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!hasSeenYourGuard(ai) || pug.opening || before(ai, pug.osNext) || !canGoForIt(ai))
        return false;
    const bool attacked = roll(0.6) && attacksBareLevel(ai);
    // A failed roll also costs a short wait; without it the next call would roll again and the 0.6
    // would soon become a certainty.
    pug.osNext = fromNow(ai, attacked ? chance.between(45, 90) : chance.between(20, 40));
    return attacked;
}

bool PugilistOpenSpotStep(Mind& ai) {
    const bool hasOtherWork = PugilistSkDef(ai) && (ai.pug.skLad != IdleRung::watching ||
                                                    PugilistSlickDropOn(ai) || ai.pug.exOn);
    return !hasOtherWork && (switchesLevel(ai) || takesNewLook(ai));
}
