/*
 * Runs the computer's side of a clinch, as holder and as held man. The first frame of a hold
 * compares strength and draws punches, resistance and perhaps a long lean; later frames leave,
 * work or rest on those numbers. The held man picks a time to break out and may fail once against
 * a stronger holder. Both sides start from the value -1 in ai.pug and end in the push-off, which
 * puts it back so that the next clinch is planned afresh.
 */
#include "ai/punching/clinch.h"

#include <algorithm>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/review.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/escape.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"
#include "fight/fight_sound.h"
#include "fight/punch_start.h"
#include "fight/states.h"
#include "match/control.h"

static double PugilistClinchPower(const pBoxer& boxer) {
    return boxer.stamina + 40 * boxer.enduranceShort;
}

static bool outmuscles(const pBoxer& one, const pBoxer& other) {
    // The margin of 8 leaves even men even: 50 against 45 makes neither of them the stronger.
    return num::gt(PugilistClinchPower(one), PugilistClinchPower(other) + 8);
}

static void PugilistClinchStruggle(pBoxer& boxer) {
    boxer.hitshake = 6;
    boxer.shaketime = 0;
    playGrunt();
}

void PugilistClinchPushOff(Mind& ai) {
    breakFree(ai.me, false);
    // These must go back to -1, or the next clinch would skip its opening decisions and run on old
    // times.
    ai.pug.clinchHeldAt = ai.pug.clinchHoldStart = ai.pug.clLongUntil = -1;
    ai.pug.clResistLeft = 0;
}

// ---- He holds ----

static ComboStep punchAtCut(CutAt cut) {
    if (cut == CutAt::nose) return {jab};
    if (cut == CutAt::lips) return {straight};
    return {bentArmPunch(cut == CutAt::leftEye ? leftHand : rightHand)};
}

static void PugilistClinchPunch(Mind& ai) {
    ComboStep punch = {chance.oneOf({leftHook, rightHook, leftUppercut, rightUppercut}),
                       bodyWith(ai.plan.bodyChance)};
    // A cut outranks the guard, and only without one does he punch at the level you leave open.
    if (const CutAt cut = PugilistCut(ai); cut != CutAt::none)
        punch = punchAtCut(cut);
    else if (ai.you.blocking)
        punch.level = otherLevel(levelOf(ai.you.ducking));
    ai.me.hspd = 0;
    // He ducks for a body punch and stands up for a head punch, whatever he did before.
    ai.me.ducking = punch.level == Level::body;
    BoxerPunchStart(ai.me, PugilistSpareHand(ai, punch.type),
                    {.windsUp = false, .lunge = PunchStart::none});
}

// Now and then the stronger man leans on you for seconds, though not in two rounds running.
static void thinkOfLongHold(Mind& ai, bool stronger) {
    PugilistState& pug = ai.pug;
    pug.clLongUntil = -1;
    pug.clWork = PugilistPFStyle(ai) ? roll(0.25) : PugilistDrovik(ai) && roll(0.17);
    // A long hold in round 3 rules out round 4 and allows round 5. Being hurt or hunting the
    // knockout rules it out as well.
    if (!pug.clWork || !stronger || ai.match.currentRound < pug.clLongRound + 2 ||
        PugilistSelfHurt(ai) || pug.koHunt)
        return;
    pug.clLongRound = ai.match.currentRound;
    pug.clLongUntil =
        fromNow(ai, PugilistDrovik(ai) ? chance.between(90, 150) : chance.between(120, 180));
    pug.clinchPunchesLeft = chance.between(3, 5);
}

static void takeHold(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool stronger = outmuscles(ai.me, ai.you);
    pug.clinchHoldStart = pug.clock;
    pug.clinchPunchClock = fromNow(ai, PugilistPerceiveFrames(ai));
    pug.clinchPunchesLeft = chance.between(2, 4);
    pug.clResistLeft = stronger ? 1 : 0;
    // Zero lets the first push count at once.
    pug.clPushNext = 0;
    // Stays last, because a long hold replaces the number of punches drawn above.
    thinkOfLongHold(ai, stronger);
}

// The referee looks when the hold's timer reaches 30.
static bool warningIsComing(const Mind& ai) {
    // Leaves six counts of the timer to get out, and only when his share of holding is already
    // over the limit.
    return ai.match.clinchAmount[mySide(ai)] > ai.match.clinchMaxThresh && RefereeCallsFouls() &&
           num::ge(ai.me.clinchHoldTimer, 24);
}

static bool wantsToWork(Mind& ai) {
    return (PugilistPF(ai) || PugilistDrovik(ai) || PugilistKOChance(ai)) &&
           !PugilistSelfHurt(ai) && !staminaUnder(ai.me, 0.6);
}

static void workInClinch(Mind& ai) {
    PugilistState& pug = ai.pug;
    // He leaves when the punches are used up and the long hold, if there is one, is over. Until
    // then he keeps punching even past his count.
    if (pug.clinchPunchesLeft <= 0 && !before(ai, pug.clLongUntil))
        return PugilistClinchPushOff(ai);
    if (before(ai, pug.clinchPunchClock)) return;
    --pug.clinchPunchesLeft;
    pug.clinchPunchClock = fromNow(ai, chance.between(14, 26));
    PugilistClinchPunch(ai);
}

static void restInClinch(Mind& ai) {
    // He holds on until his stamina is back to 0.85, and in any case for as long as he needs to
    // notice things.
    if (!staminaUnder(ai.me, 0.85) &&
        since(ai, ai.pug.clinchHoldStart) >= PugilistPerceiveFrames(ai))
        PugilistClinchPushOff(ai);
}

bool PugilistClinchHold(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai) return false;
    if (ai->pug.clinchHoldStart == -1) takeHold(*ai);
    // The coming warning is asked about before anything else, so neither work nor rest can keep
    // him holding into it.
    if (warningIsComing(*ai))
        PugilistClinchPushOff(*ai);
    else if (wantsToWork(*ai))
        workInClinch(*ai);
    else
        restInClinch(*ai);
    return true;
}

bool PugilistPushHeld(pBoxer& held) {
    // The boxer passed in is the held man, so the mind wanted is that of his opponent.
    std::optional<Mind> ai = held.opponent ? drivenMind(*held.opponent) : std::nullopt;
    if (!ai || ai->me.state != BoxerState::clinchHolder) return false;
    PugilistState& pug = ai->pug;
    const bool longHold = before(*ai, pug.clLongUntil);
    // A stronger holder resists one push and the next gets this false. A long hold resists each
    // push and spends nothing.
    if (!longHold && pug.clResistLeft <= 0) return false;
    if (!before(*ai, pug.clPushNext)) {
        pug.clPushNext = fromNow(*ai, 45);
        PugilistClinchStruggle(held);
        if (!longHold) --pug.clResistLeft;
    }
    return true;
}

// ---- He is held ----

// The rest does him more good than you.
static bool PugilistClinchRestHeld(Mind& ai) {
    const bool hurt = PugilistSelfHurt(ai);
    // If just one man is hurt, that settles it; if both or neither are, the one with the smaller
    // share of stamina gains more.
    if (hurt != PugilistOppHurt(ai)) return hurt;
    return num::lt(staminaShare(ai.me), staminaShare(ai.you));
}

static void chooseWhenToLeave(Mind& ai) {
    PugilistState& pug = ai.pug;
    const int atOnce = fromNow(ai, PugilistPerceiveFrames(ai));
    if (pug.clinchHeldAt == -1) {
        pug.clSelfResist = outmuscles(ai.you, ai.me) ? 1 : 0;
        pug.clinchHeldRest = PugilistClinchRestHeld(ai);
        // A rest is planned for 90 frames, otherwise he leaves as soon as he can react.
        pug.clinchHeldAt = pug.clinchHeldRest ? fromNow(ai, 90) : atOnce;
    }
    if (pug.clinchHeldRest && (isPunching(ai.you) || !PugilistClinchRestHeld(ai))) {
        pug.clinchHeldRest = false;
        // The earlier time is kept, so giving up the rest cannot make him stay longer. He does not
        // go back to resting in the same clinch.
        pug.clinchHeldAt = std::min(pug.clinchHeldAt, atOnce);
    }
}

static void tryToBreakFree(Mind& ai) {
    // Against a stronger holder the first try is only a struggle, and the second comes 40-70
    // frames later.
    if (ai.pug.clSelfResist <= 0) return PugilistClinchPushOff(ai);
    --ai.pug.clSelfResist;
    ai.pug.clinchHeldAt = fromNow(ai, chance.between(40, 70));
    PugilistClinchStruggle(ai.me);
}

bool PugilistClinchHeld(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai) return false;
    chooseWhenToLeave(*ai);
    if (!before(*ai, ai->pug.clinchHeldAt)) tryToBreakFree(*ai);
    return true;
}
