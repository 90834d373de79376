/*
 * Puts a boxer into the punch state at frame 0 and may give him a speed to lunge with. The attack
 * type is stored before lunge runs, because lunge looks up the shift by it. Where a rule of range
 * isn't met, hspd keeps what the caller left in it.
 */
#include "fight/punch_start.h"

#include "engine/num.h"
#include "fight/boxer.h"
#include "fight/hit_volume.h"

// At a distance of 40, longRange lunges, since 40 is over 32, but beyond48 does not.
static void lunge(pBoxer& boxer, PunchStart::Lunge lunge) {
    const AttackTable& reach = boxer.ducking ? boxer.attackBody : boxer.attack;
    const double shift = reach.shift[boxer.attackType] * boxer.agilityAdd;
    const double distance = boxer.distanceToOpponent();
    switch (lunge) {
        case PunchStart::byRange:
            // Inside, the style decides, and the return keeps every other style from falling
            // through to the rule for long range.
            if (boxer.inFighting) {
                const BoxingStyle style = boxer.fighter->boxingStyle;
                if (style == BoxingStyle::bully && num::gt(distance, 15))
                    boxer.hspd = 2 * boxer.agilityAdd;
                if (style == BoxingStyle::slick && num::gt(distance, 32)) boxer.hspd = shift;
                return;
            }
            [[fallthrough]];
        case PunchStart::longRange:
            if (num::gt(distance, 32)) boxer.hspd = shift;
            return;
        case PunchStart::beyond48:
            if (num::le(distance, 48)) return;
            [[fallthrough]];
        case PunchStart::always:
            boxer.hspd = boxer.attack.shift[boxer.attackType] * boxer.agilityAdd;
            return;
        case PunchStart::none: return;
    }
}

void BoxerPunchStart(pBoxer& boxer, AttackType attackType, const PunchStart& how) {
    if (boxer.haymaker && how.windsUp) {
        boxer.throwHaymaker = false;
        boxer.haymakerTimer = boxer.haymakerTimerInit;
    }
    boxer.attackType = attackType;
    if (how.newBaseId) RandomizeBaseId(boxer);
    // The new number is how SpamGuardHit tells a fresh punch from further contact of the last one.
    ++boxer.attackID;
    boxer.state = BoxerState::punch;
    boxer.frame = 0;
    boxer.doThrownCheck = false;
    lunge(boxer, how.lunge);
}
