/*
 * Counts jabs and straights that reach a computer's boxer in an unbroken run, and answers by how
 * far the run is past the threshold for the difficulty. The count lives in the defender's `spam`,
 * with the number of the last punch judged, so several contacts of one punch get one answer. At
 * the strongest answer the guard is raised before returning, so the caller finds him already
 * blocking.
 */
#include "fight/spam_guard.h"

#include <algorithm>

#include "activities/tutorial_gate.h"
#include "ai/hooks.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"

// The defender shakes off any daze and raises his guard, at the height at which the punches come.
static void raiseGuard(pBoxer& defender, bool low) {
    if (defender.state == BoxerState::hurt || defender.state == BoxerState::stunned) {
        defender.state = BoxerState::free;
        defender.hurtTimer = defender.hurtTimerInit;
    }
    defender.blocking = true;
    defender.ducking = low;
    defender.canParry = true;
    defender.parryTimer = std::max(defender.parryTimer, 2);
    // Tops up a worn guard without lowering a better one: of a blockInit of 100, 10 left becomes
    // 30, but 60 stays 60.
    defender.blockAmount = std::max(defender.blockAmount, defender.blockInit * 0.3);
}

SpamAnswer SpamGuardHit(pBoxer& defender, pBoxer& attacker, AttackType attackType, bool haymaker) {
    if (defender.controller != Controller::computer || controlTutorial()) return SpamAnswer::none;
    SpamGuard& guard = defender.spam;
    if (PugilistActive(defender) || defender.isVulnerable ||
        defender.state == BoxerState::falling) {
        // A run doesn't outlast such a moment. Clearing spRes also drops the answer held for the
        // last punch judged.
        guard.spRun = guard.spSame = guard.spRes = 0;
        return SpamAnswer::none;
    }
    if (attacker.attackID == guard.spID) return SpamAnswer(guard.spRes);

    const bool low = attacker.ducking;
    // Relies on jab and straight standing first in AttackType.
    const bool counts = attackType <= straight && !haymaker;
    const double now = gameClock.milliseconds();
    // Another kind of punch, a pause of over 1500 ms since the last one or a change between high
    // and low starts the run anew.
    if (!counts || num::gt(now - guard.spAt, 1500) || (guard.spRun > 0 && low != guard.spLow)) {
        guard.spRun = guard.spSame = 0;
        guard.spType = -1;
    }
    guard.spID = attacker.attackID;
    guard.spAt = now;
    guard.spRes = 0;
    if (!counts) return SpamAnswer::none;

    ++guard.spRun;
    guard.spSame = attackType == guard.spType ? guard.spSame + 1 : 1;
    guard.spType = attackType;
    guard.spLow = low;
    // The threshold counts jabs alone or straights alone; a mix of both takes one punch more.
    const int beyond = std::max(guard.spSame, guard.spRun - 1) - SpamGuardThreshold();
    // With a threshold of 3, the third jab in a row is shrugged off and the fourth parried. For
    // jab, straight, jab, straight, spSame is 1 but spRun - 1 is 3, so the fourth is shrugged off.
    guard.spRes = beyond > 0 ? 2 : beyond == 0 ? 1 : 0;
    if (guard.spRes == 2) raiseGuard(defender, low);
    return SpamAnswer(guard.spRes);
}
