/*
 * Carries a combination from its start to each punch leaving his shoulder. Starting one has it
 * shaped into `pug.combo` and throws the first step; after that each call to throw a step takes
 * the one at `pug.comboStep` and moves that cursor on. Every step is then tested against the plan,
 * the line and the distance, and may be changed, skipped, put back or made the end of the whole
 * combination. `pug.lastAttackClock` is stamped along the way, and the punch itself is set going
 * on the boxer last.
 */
#include "ai/punching/combo_run.h"

#include <utility>

#include "ai/decisions/walked_down.h"
#include "ai/defence/notice.h"
#include "ai/defence/respond.h"
#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/reach.h"
#include "ai/punching/aim.h"
#include "ai/punching/combo_shape.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/return_fire.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/finish_recover.h"
#include "ai/slick/idle_ladder.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"
#include "fight/fight_sound.h"
#include "fight/punch_start.h"

// ---- Starting ----

// A slick man has no business trading inside, unless he must or you are ready to go.
static bool refusesToTrade(Mind& ai) {
    if (!PugilistSlickStyle(ai) || !atCloseQuarters(ai)) return false;
    // Being pinned excuses him only if he is cornered as well; each of the other exceptions is
    // enough alone.
    return !isRocked(ai.you) && !(isPinned(ai) && PugilistCornered(ai)) &&
           !PugilistSkFighting(ai) && !PugilistRFGo(ai);
}

void PugilistStartCombo(Mind& ai, const Combo& steps) {
    PugilistState& pug = ai.pug;
    // These counts and flags are settled before he may refuse, and a single punch doesn't use up
    // `bhLeft`.
    if (pug.bhOn && pug.bhCounting && steps.size() >= 2) --pug.bhLeft;
    // The exchange makes the request good for one combination only.
    pug.pfRangeOn = std::exchange(pug.pfRangeNext, false);
    if (PugilistPFBully(ai) && !pug.pfRangeOn && atCloseQuarters(ai))
        PugilistPFModeTrack(ai, PFOffence::inside);
    if (refusesToTrade(ai)) return;
    PugilistPrepareCombo(ai, steps);
    PugilistThrowStep(ai);
}

bool comboHasMore(const Mind& ai) {
    // Turns false as soon as the last step has been taken, although `pug.combo` is still set until
    // the next call clears it.
    return ai.pug.combo && ai.pug.comboStep < ai.pug.combo->size();
}

bool dropsComboToGuard(Mind& ai) {
    return PugilistSkDef(ai) && PugilistSkDropRoll(ai) && !isRocked(ai.you) && seesPunchComing(ai);
}

// ---- One step of it ----

static void breakOff(Mind& ai) {
    // Stamping the clock makes the end of a combination count as an attack, the same as a punch
    // would.
    ai.pug.combo.reset();
    ai.pug.lastAttackClock = ai.pug.clock;
}

static bool opensUpEarly(Mind& ai) {
    return PugilistSkDef(ai) && (PugilistSlickDropOn(ai) || ai.pug.foOpen);
}

// While he feels you out he shows you nothing but a jab or two and a straight.
static bool hidesHisHand(Mind& ai) {
    return ai.hasPlan && !studyRoundsOver(ai) && !PugilistOppHurt(ai) && !PugilistFeelOutOver(ai) &&
           !(PugilistSkDef(ai) && ai.pug.skLad >= IdleRung::bigCombo) && !opensUpEarly(ai);
}

static bool isTooCloseToStudy(Mind& ai, const ComboStep& step) {
    // Only straights are held back here, so a hook or uppercut still goes. No room behind him, or
    // a finish under way, lifts the rule.
    return ai.hasPlan && closerThan(ai, ai.plan.closeRange) && isStraightPunch(step.type) &&
           PugilistStudyRound(ai) && !PugilistOppHurt(ai) && !opensUpEarly(ai) &&
           !hasNoRoomToStepBack(ai) && !ai.answers.finish;
}

static void makeMove(Mind& ai, const ComboStep& step) {
    ai.pug.comboMove = step.type == offRopesStep ? stepsOffRopes(ai) : PugilistDashOut(ai);
    ai.pug.lastAttackClock = ai.pug.clock;
}

static bool sailsOverYou(Mind& ai, const ComboStep& step) {
    // Feints are exempt because they aren't meant to land, and body punches because they already
    // go low.
    return ai.hasPlan && step.level == Level::head && !step.isFeint() &&
           !PugilistPunchReachesY(ai, step.type, false);
}

// The step is put back, and he tries it again from nearer by.
static void waitForLowMan(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.kneelStep = pug.kneelF < framesToFindLowMan;
    if (pug.kneelStep) {
        // The cursor had moved on before the step was tried, so taking one off offers the same
        // step again.
        --pug.comboStep;
        pug.lastAttackClock = pug.clock;
    } else {
        pug.kneelF = 0;
        breakOff(ai);
    }
}

static void letItGo(Mind& ai, ComboStep step) {
    PugilistState& pug = ai.pug;
    if (sailsOverYou(ai, step)) {
        const std::optional<AttackType> lower = punchForLowMan(ai, step.type);
        if (!lower) return waitForLowMan(ai);
        step.type = *lower;
    }
    pug.kneelF = 0;
    pug.kneelStep = false;
    // Throwing clears `feint` and sets his speed anew, so both the lunge and the feint flag must
    // be dealt with after this call.
    PugilistThrow(ai, step.type, step.level == Level::body, step.isHaymaker());
    // A lunge would smother his work on a man who can't give ground.
    if ((pug.ropesWork || pug.pfBloodWas) && closerThan(ai, ai.plan.closeRange + 6)) ai.me.hspd = 0;
    pug.feint = step.isFeint();
}

void PugilistThrowStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!comboHasMore(ai)) return pug.combo.reset();
    // From here `comboStep` counts this step too, and `comboHasMore` speaks of the steps after it.
    ComboStep step = (*pug.combo)[pug.comboStep++];
    pug.comboPaused = false;
    if (step.isMove()) return makeMove(ai, step);

    if (hidesHisHand(ai)) {
        // The third step ends it, or the fourth while `rushTimer` runs: after two steps the cursor
        // is at 3, and 3 > 2 breaks off.
        if (pug.comboStep > (pug.rushTimer > 0 ? 3 : 2)) return breakOff(ai);
        step.type = straightened(step.type);
    }
    // When the plan has no feints, a closing feint becomes a real punch and an earlier one is
    // skipped. At close quarters a feint is skipped even if the plan allows it. The call to itself
    // ends because each round moves the cursor on, and with no steps left the combination is
    // cleared.
    if (step.isFeint() && ai.hasPlan) {
        if (!ai.plan.punchFeints && !comboHasMore(ai))
            step.flag = Blow::plain;
        else if (!ai.plan.punchFeints || atCloseQuarters(ai))
            return PugilistThrowStep(ai);
    }
    // A feint may be shown off the line, since it needn't land.
    if (!step.isFeint() && !onPunchingLine(ai)) return breakOff(ai);
    if (isTooCloseToStudy(ai, step)) return breakOff(ai);
    letItGo(ai, aimed(ai, step));
}

void PugilistThrow(Mind& ai, AttackType type, bool toBody, bool haymaker) {
    pBoxer& me = ai.me;
    leaveStance(ai);
    me.canParry = ai.pug.feint = false;
    // Other styles may carry a haymaker in their steps, but it goes out as an ordinary punch.
    me.haymaker = haymaker && me.fighter->boxingStyle == BoxingStyle::bully;
    me.ducking = toBody;
    me.hspd = 0;
    BoxerPunchStart(me, type, {.lunge = PunchStart::longRange});
    if (fancy.upTo(4) == 0) playGrunt();
    playFootstep();
}

// ---- The guard after a feint ----

bool PugilistFeintBlockStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.feintBlock <= 0) return false;
    --pug.feintBlock;
    // Keeps the combination fresh while the guard interrupts it, so that the wait doesn't read as
    // idleness.
    if (pug.combo) pug.lastAttackClock = pug.clock;
    // A real answer to your punch outranks the rest of the combination, so both it and the guard
    // are dropped.
    if (PugilistReactDue(ai) && PugilistRespond(ai, ai.answers.reset)) {
        pug.combo.reset();
        pug.feintBlock = 0;
        return true;
    }
    leaveStance(ai);
    standGuarding(ai, pug.feintBlockLow);
    return true;
}
