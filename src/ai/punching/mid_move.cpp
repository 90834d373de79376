// What he decides in the middle of a punch, a dash or a slip. The fight asks through ai/hooks.h.

#include <utility>

#include "ai/decisions/chain.h"
#include "ai/decisions/intents.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/pressure/weave.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/words.h"
#include "fight/punch_start.h"

// Lets him change his mind while a punch, a dash or a slip is already running. The fight's hooks
// hand over a boxer; his mind is looked up, and the running move is then cancelled, chained into
// the next step or ended with a new combination. Without a mind that may decide, the answer is
// false, except that the standard opponent has his own way of pulling punches. What happens
// depends on marks left earlier in `ai.pug`, such as `feint`, `dashPick` and `counterArmed`, and
// most of these are cleared as they are acted on.
static std::optional<Mind> ownedMind(pBoxer& boxer) {
    return PugilistOwns(boxer) ? mindOf(boxer) : std::nullopt;
}

// ---- Feints ----

bool PugilistFeintNoHit(pBoxer& boxer) {
    return boxer.controller == Controller::computer && boxer.pug && boxer.pug->feint;
}

static Sprite PugilistAttackSprite(const pBoxer& boxer) {
    return boxer.of(boxer.inFighting, boxer.ducking).sprite[boxer.attackType];
}

static bool fistIsAboutToArrive(const pBoxer& boxer) {
    // Looks one frame ahead, so the feint is pulled before the hit picture is reached: a hit at 3
    // and half a picture per frame make it due at 2.5. The sprite is compared first because a
    // frame number means nothing on another picture strip.
    return boxer.sprite == PugilistAttackSprite(boxer) && num::gt(boxer.frame, 0) &&
           num::ge(boxer.frame + picturesPerFrame(boxer), PugilistHitFrame(boxer));
}

static void pullFeint(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    // Read before the cancel, so that the answer describes the combination as it stood during the
    // feint.
    const bool more = comboHasMore(ai);
    PugilistCancelPunch(ai);
    if (pug.escapeFeintKind != EscapeFeint::none) return;
    // In mid-combination the guard lasts a fixed time so the next punch can follow. After a
    // closing feint the time is drawn, and only then does he wait for you to bite.
    pug.feintBlock =
        more ? plan.feintBlockCombo : chance.between(plan.feintBlockMin, plan.feintBlockMax);
    pug.feintBlockLow = ai.me.ducking;
    ai.me.blocking = true;
    if (!more) PugilistBaitStart(ai);
}

// Without a plan the standard opponent throws his punches; against a counter-puncher he pulls some.
static bool PugilistOldStyleFeint(pBoxer& boxer) {
    std::optional<Mind> ai = PugilistActive(boxer) ? mindOf(boxer) : std::nullopt;
    if (!ai || ai->hasPlan) return false;
    PugilistState& pug = ai->pug;
    // Rolled once for each punch. This runs again and again during the same punch, and a fresh
    // roll each time would make a feint almost certain.
    if (std::exchange(pug.oldFeintID, boxer.attackID) != boxer.attackID)
        pug.oldFeint = PugilistSureTop(pug.counterHabit) == Habit::yes && roll(0.3);
    if (!pug.oldFeint || !PugilistFeintCancelDue(*ai)) return false;
    PugilistCancelPunch(*ai);
    pug.baitTimer = 24;
    pug.baitBlocking = ai->you.blocking;
    pug.baitState = ai->you.state;
    return true;
}

// ---- One punch out of another ----

// Any other step waits until he stands free again.
static bool nextStepChains(const Mind& ai) {
    if (!comboHasMore(ai) || ai.me.inFighting) return false;
    const ComboStep& next = (*ai.pug.combo)[ai.pug.comboStep];
    return next.hold <= 0 && !next.isMove();
}

static bool isAtChainPoint(const Mind& ai) {
    const pBoxer& me = ai.me;
    // A strip of 10 pictures with a window of 3 may chain from picture 7 on, and only if you are
    // within 44.
    return num::ge(me.frame, me.sprite->frames - chainWindow(me.attackType)) && closerThan(ai, 44);
}

static bool leavesNoGaps(Mind& ai) {
    // `comboStep` already points at the punch to come, so a mark of 2 closes the gaps from the
    // third step on.
    const PugilistState& pug = ai.pug;
    return pug.comboTight || pug.tightRound == ai.match.currentRound || PugilistMyPunchLanded(ai) ||
           (PugilistDrovik(ai) && pug.comboStep >= pug.cnTightFrom);
}

// Nobody chains like a machine: each punch comes up to three frames late.
static bool isStillInTheGap(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The delay is drawn once for each punch and then waited out; drawing it anew every frame
    // would keep moving the end of the wait.
    if (std::exchange(pug.chainRollID, ai.me.attackID) != ai.me.attackID)
        pug.chainAt = fromNow(ai, leavesNoGaps(ai) ? 0 : chance.upTo(3));
    pug.chainWaiting = before(ai, pug.chainAt);
    return pug.chainWaiting;
}

static void chainNextPunch(Mind& ai) {
    if (!nextStepChains(ai) || !isAtChainPoint(ai) || isStillInTheGap(ai)) return;
    // The guard check comes after the chain tests, so its roll is taken only when a punch could
    // really follow.
    if (!dropsComboToGuard(ai) && hasBreathToPunch(ai) && !ai.you.isDown()) PugilistThrowStep(ai);
}

bool PugilistAttackStep(pBoxer& boxer) {
    std::optional<Mind> ai = ownedMind(boxer);
    if (!ai) return PugilistOldStyleFeint(boxer);
    ai->pug.lastAttackClock = ai->pug.clock;
    if (!ai->pug.feint)
        chainNextPunch(*ai);
    else if (fistIsAboutToArrive(boxer))
        pullFeint(*ai);
    return true;
}

// ---- At the end of a dash in ----

// The dash runs along his facing, which turns as he passes you.
static void dashPastYou(Mind& ai) {
    pBoxer& me = ai.me;
    // Turning round would reverse the dash, so the sign of his speed is flipped. Asking for a
    // positive speed makes that happen once: 5 becomes -5 and is then left alone.
    if (me.facing == -ai.pug.lateralPass && num::gt(me.hspd, 0)) me.hspd = -me.hspd;
    if (onLine(ai, 10) && num::le(std::abs(ai.you.x - me.x), 24)) PugilistDashCancel(ai);
}

static void feintTheDash(Mind& ai) {
    // Until this picture it looks like a true dash. After it every punch the dash carried is
    // cleared, so none can follow the feint.
    if (num::lt(ai.me.frame, ai.plan.dashFeintAt)) return;
    PugilistDashCancel(ai);
    ai.pug.dashCombo.reset();
    ai.pug.dashPick = ai.pug.blitz = false;
    PugilistBaitStart(ai);
}

static void clinchOffDash(Mind& ai) {
    ai.pug.dashClinch = false;
    // If he can't get hold of you from here, a lone jab covers his arrival.
    if (closerThan(ai, ai.plan.clinchStart + 6) && nearLine(ai, ai.me.yThresh))
        PugilistClinch(ai);
    else
        PugilistStartCombo(ai, {{jab}});
}

static Combo takeBlitz(Mind& ai) {
    ai.pug.blitz = false;
    // Must be set before the combination starts, since the preparation reads it and clears it.
    ai.pug.nextExit = ComboExit::stepBack;
    return closerThan(ai, ai.plan.closeRange) ? Combo{{leftHook}} : jabOrOneTwo();
}

static Combo takeDashCombo(Mind& ai) {
    ai.pug.dashPick = false;
    // A combination chosen before the dash wins over a new pick, and is taken out so that it can't
    // be thrown twice.
    if (const std::optional<Combo> carried = std::exchange(ai.pug.dashCombo, {})) return *carried;
    if (PugilistOppHurt(ai)) return PugilistPickFinish(ai);
    const double study = PugilistStudy(ai);
    return PugilistPickCombo(ai, study, PugilistPressure(ai), Footing::forward);
}

static bool endsDashWithPunch(Mind& ai, bool owned) {
    PugilistState& pug = ai.pug;
    const bool carries = pug.dashCombo || pug.dashPick;
    const bool willPunch = (pug.blitz || carries) && !pug.dashClinch && !pug.crossDash;
    // Stops him short so that he doesn't run into you and smother the punch. If you are hurt he
    // keeps coming.
    if (willPunch && !PugilistOppHurt(ai) && closerThan(ai, ai.plan.closeRange + 6)) ai.me.hspd = 0;

    // False means the dash has nothing to finish here. A carried combination counts only for a
    // boxer under his control, but a clinch or blitz counts for either.
    if (!pug.dashClinch && !pug.blitz && !(carries && owned)) return false;
    // Too early for the punch, but the dash is already spoken for, so the answer is true.
    if (num::lt(ai.me.frame, dashPunchPicture)) return true;
    if (pug.dashClinch) {
        clinchOffDash(ai);
    } else {
        PugilistStartCombo(ai, pug.blitz ? takeBlitz(ai) : takeDashCombo(ai));
        pug.dashJudge = true;
    }
    return true;
}

bool PugilistDashPunch(pBoxer& boxer) {
    // Looks the mind up without asking for ownership, because a blitz or clinch is served without
    // it as well.
    std::optional<Mind> ai = mindOf(boxer);
    if (!ai) return false;
    const bool owned = PugilistOwns(boxer);
    if (owned && ai->pug.crossDash)
        dashPastYou(*ai);
    else if (owned && ai->pug.dashFeint)
        feintTheDash(*ai);
    else
        return endsDashWithPunch(*ai, owned);
    return true;
}

// ---- Out of a slip or a side step ----

static void counterOutOfIt(Mind& ai) {
    PugilistState& pug = ai.pug;
    // He stays armed until the slip has reached picture 4 and you are within 45, so an early call
    // costs him nothing.
    if (!pug.counterArmed || num::lt(ai.me.frame, 4) || !closerThan(ai, 45)) return;
    // One chance only: being off the line now, or choosing the overhand, uses it up.
    pug.counterArmed = false;
    if (!onPunchingLine(ai)) return;
    if (PugilistDrovik(ai) && isStraightPunch(pug.lastOppType) && roll(ai.plan.overhandCounter)) {
        // Nothing is thrown yet. The overhand is put off by 20 on his clock, and the way he
        // avoided the punch is kept for an ordinary counter in its place.
        pug.ohNext = fromNow(ai, 20);
        pug.ohFallback = pug.counterHow;
        return;
    }
    PugilistStartCombo(ai, PugilistPickCounter(ai, pug.counterHow));
}

bool PugilistMoveCounter(pBoxer& boxer) {
    std::optional<Mind> ai = ownedMind(boxer);
    if (!ai) return false;
    // A bully weaves out of a slip instead of countering; from a side step he counters like the
    // others.
    if (PugilistPFBully(*ai) && boxer.state == BoxerState::slip)
        PugilistWeaveStep(*ai);
    else
        counterOutOfIt(*ai);
    return true;
}
