/*
 * Carries a bully in behind side-to-side slips and lets his hands go at the end of them. Two
 * questions cover whether a weave is possible and wanted; the start then sets the count, cooldown
 * and time limit in ai.pug. After that the step runs on each frame of a slip: it tries to come up
 * punching first, and slips to the other side only if that fails. Each slip restarts the sprite,
 * so the frame number tells both tests how far along he is.
 */
#include "ai/pressure/weave.h"

#include "ai/defence/expect.h"
#include "ai/defence/notice.h"
#include "ai/knowledge/habits.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"

using namespace pressure;

bool isPlacedToWeave(Mind& ai) {
    return ai.pug.weaveCool <= 0 && !ai.pug.combo && !within(ai, ai.plan.closeRange + 4) &&
           within(ai, PugilistOppReach(ai) + ai.plan.weaveRange) && onLine(ai, 6);
}

bool hasReasonToWeave(Mind& ai, double whim) {
    return PugilistPunchSeen(ai) || PugilistExpectsPunch(ai, false) || roll(whim);
}

// A slip takes him into a body punch.
static bool canSlip(Mind& ai) { return staminaOver(ai.me, 0.25) && !PugilistBodyShotLive(ai); }

static void slipForward(pBoxer& boxer, int side) {
    boxer.state = BoxerState::slip;
    boxer.hspd = boxer.facing;
    boxer.vspd = 0.25 * side;
    boxer.sprite = side > 0 ? boxer.spriteSlipRight : boxer.spriteSlipLeft;
    boxer.frame = 0;
    boxer.startY = boxer.y;
    boxer.slipDir = 0;
}

bool PugilistPFWeaveStart(Mind& ai) {
    if (!canSlip(ai)) return false;
    leaveStance(ai);
    const int side = eitherSide();
    // When the edge of the lane lies on the side he drew, he takes the other one.
    slipForward(ai.me, laneEdge(ai, 2) == side ? -side : side);

    PugilistState& pug = ai.pug;
    // The slip just begun is already counted: a draw of 3 leaves 2, and the extra roll can add
    // one.
    pug.weaveLeft = chance.between(ai.plan.weaveMin, ai.plan.weaveMax) - 1;
    if (roll(ai.plan.weaveExtra)) ++pug.weaveLeft;
    pug.weaveCool = ai.plan.weaveGap;
    pug.weaveEnd = fromNow(ai, ai.plan.weaveFrames);
    return true;
}

// ---- Coming up ----

static bool youJustMissed(const Mind& ai) { return isPunching(ai.you) && !fistStillComing(ai.you); }

static bool comesUpPunching(Mind& ai) {
    const bool safe = !isPunching(ai.you) || youJustMissed(ai);
    // Close inside he does not wait for the slips he has left; weavesOn refuses at that same
    // distance.
    const bool there = ai.pug.weaveLeft <= 0 || closerThan(ai, ai.plan.closeRange - 6);
    return num::ge(ai.me.frame, 1) && within(ai, ai.plan.punchRange) && onLine(ai, 6) && safe &&
           there && PugilistPFCanThrow(ai) && !ai.pug.combo && !isRocked(ai.me);
}

static double haymakerOffSlip(const Mind& ai, bool lit) {
    if (ai.pug.bLast) return ai.plan.bLastSlipHay;
    return lit ? ai.plan.slipHay : ai.plan.slipHay / 3;
}

static void fireOutOfWeave(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.weaveLeft = 0;
    Combo combo = PugilistPFStorm(ai) ? PugilistPFFlurry(ai) : PugilistPFCenterSteps(ai);
    const bool lit = PugilistPFLit(ai);
    if (youJustMissed(ai) && PugilistPFHayLegs(ai) && roll(haymakerOffSlip(ai, lit)))
        combo.front() = haymakerOf(powerHand(ai));
    if (ai.plan.weavePunches > 0) combo.keepFirst(ai.plan.weavePunches);

    // With two repeats the cycle runs 0, 1, 2 and back to 0, and the wrap closes the window for
    // another weave.
    const bool again = pug.pfWeaveCycle < ai.plan.weaveRepeats;
    pug.pfWeaveCycle = again ? pug.pfWeaveCycle + 1 : 0;
    pug.pfWeaveAgainUntil = again ? fromNow(ai, 45) : -1;
    PugilistStartCombo(ai, combo);
    pug.flurryCool = flurryGap(ai, lit);
}

static bool weavesOn(Mind& ai) {
    // On a sprite of 4 frames he must be past frame 3 before the next slip.
    return ai.pug.weaveLeft > 0 && num::gt(ai.me.frame, ai.me.sprite->frames / 2. + 1) &&
           before(ai, ai.pug.weaveEnd) && !within(ai, ai.plan.closeRange - 6) && canSlip(ai);
}

void PugilistWeaveStep(Mind& ai) {
    if (comesUpPunching(ai)) {
        fireOutOfWeave(ai);
    } else if (weavesOn(ai)) {
        --ai.pug.weaveLeft;
        slipForward(ai.me, ai.me.sprite == ai.me.spriteSlipRight ? -1 : 1);
    }
}
