/*
 * Gives a spar its own beeps, countdown, way out and punch count, and ordinary bouts their usual
 * ones. Most of the functions ask `SparActive()` themselves, so the bout's flow can call them
 * without knowing which kind it is running. The countdown is kept in `oControl` between frames.
 */
#include "match/flow/sparring.h"

#include "activities/sparring_gate.h"
#include "data/room_names.h"
#include "data/sounds/fight.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/officials/punch_stats.h"
#include "shell/session.h"
#include "shell/settings.h"

void sparBeep(double pitch) {
    sound::play(beeptraining, {.priority = 1, .gain = 0.5 * settings.SFXGain, .pitch = pitch});
}

void FightBell(Sound bell) {
    // Both branches must have the same type; `sparBeep()` returns nothing, so the voice is thrown
    // away.
    SparActive() ? sparBeep(1.5) : void(sound::play(bell, {.gain = settings.SFXGain}));
}

bool SparRoundCountdown(oControl& control) {
    if (!SparActive()) return true;
    // Below zero means not yet begun. The beeps fall on 3, 2 and 1 times `second`, which is why
    // the test comes before the count goes down. The call that reaches 0 lets the round begin
    // without a fourth beep.
    if (control.sparCountdown < 0) control.sparCountdown = 3 * second;
    if (control.sparCountdown % second == 0) sparBeep(2);
    if (--control.sparCountdown > 0) return false;
    // Back to rest, so that the next round gets its own three seconds. A further call in this
    // round would start them again.
    control.sparCountdown = -1;
    return true;
}

RoomId FightQuickExitRoom() { return SparActive() ? rm_career : rm_quick; }

CompuTotals SparReviewTotals(const oControl& control, bool round) {
    // The whole bout comes from the snapshot; a single round is read from the boxers' own
    // counters.
    if (!round) return CompuTotalsSnapshot();
    CompuTotals totals;
    for (int side : {0, 1}) {
        const pBoxer& boxer = control.boxerOf(side);
        totals.jabs[side] = 2 * boxer.jabsLanded;
        totals.straights[side] = boxer.straightsLanded;
        totals.hooks[side] = boxer.hooksLanded;
        totals.uppercuts[side] = boxer.uppercutsLanded;
        totals.jabsThrown[side] = boxer.jabsThrown;
        totals.straightsThrown[side] = boxer.straightsThrown;
        totals.hooksThrown[side] = boxer.hooksThrown;
        totals.uppercutsThrown[side] = boxer.uppercutsThrown;
        totals.counters[side] = boxer.counterPunchesLanded;
        totals.criticals[side] = boxer.criticalPunchesLanded;
        totals.headLanded[side] = boxer.headLanded;
        totals.headThrown[side] = boxer.headThrown;
        totals.bodyLanded[side] = boxer.bodyLanded;
        totals.bodyThrown[side] = boxer.bodyThrown;
    }
    return totals;
}
