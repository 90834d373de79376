/*
 * Turns a landed punch into lost health and, on the usual path, a body punch into lost breath too.
 * ApplyDamage and ApplyDamageHardBelly each write the volume's vulnerableChance, work out the
 * damage from the victim's health as it stands before the blow, and then hand it to takeHealth.
 * Grit and remaining health divide the blow. Difficulty enters twice, as the victim's resistance
 * inside that division and as the puncher's factor at the end.
 */
#include "fight/damage.h"

#include <algorithm>
#include <cmath>

#include "activities/sparring_gate.h"
#include "activities/tutorial_gate.h"
#include "ai/hooks.h"
#include "data/drug.h"
#include "data/roster.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/contact.h"
#include "fight/ring/ring_props.h"
#include "match/broadcast/cue_gate.h"

static bool isBully(const pBoxer& boxer) {
    return boxer.fighter->boxingStyle == BoxingStyle::bully;
}

// What is left of the place that is hit: 0.1 to 1.
static double fortitude(const Hit& hit) {
    // Damage is divided by this, so a head injury of 60 gives 0.4 and makes the blow two and a
    // half times as hard. The floor of 10 keeps the divisor away from zero.
    const Injuries& injury = hit.struck.injuryStatus;
    return num::clamp(100 - (hit.toHead() ? injury.head : injury.body), 10, 100) * 0.01;
}

// The computer's boxers take and give by difficulty.
static double resistance(pBoxer& struck) {
    return struck.controller == Controller::computer
               ? PugilistCPUValue(struck, CpuValue::punchResistance)
               : 1;
}
static double punchFactor(pBoxer& owner) {
    const bool computer = owner.controller == Controller::computer;
    return (computer ? PugilistCPUValue(owner, CpuValue::punchDamage) : 1) * SparDamageMult();
}

static double power(const pBoxer& boxer) {
    // A skill of 25 gives exactly 1, and 50 gives about 2.3.
    return std::pow(boxer.effectiveSkill(powerSkill) * 0.04, 1.2);
}

static void takeHealth(pBoxer& struck, double loss) {
    struck.hitpoints -= loss;
    struck.damageRecieved = loss;
    struck.damageTakenFight += loss;
}

// ---- The usual man ----

// The numerator of the chance to rock him.
static double rockChance(const Hit& hit, double extra) {
    auto& [volume, owner, struck, control] = hit;
    const Drug drug = drugOf(1 - hit.side());  // the puncher's
    const double strong = drug == Drug::stanozolol || drug == Drug::growthHormone ? 8 : 0;
    const double always = volume.vulnExtra + strong + owner.weightOffMod.stun;
    // A bully's chance leaves `extra` out. In round 1 a haymaker thrown inside gives 10 + height +
    // 4 + 5 on top of `always`; after round 5 height and closeness no longer count.
    if (isBully(owner)) {
        const double windUp = volume.haymaker ? 5 : 0;
        if (control.currentRound > 5) return 2 + windUp + always;
        const double early = control.currentRound < 3 ? 10 : 7;
        return early + owner.fighter->height + (owner.inFighting ? 4 : 0) + windUp + always;
    }
    if (owner.fighter->boxingStyle == BoxingStyle::slick) return 1 + extra + always;
    return (isNamedAs(*owner.fighter, tarnby) ? 12 : 2) + extra + always;
}

// A bully's punches lose their sting as the rounds go by.
static double styleFactor(const pBoxer& owner, int round) {
    if (owner.fighter->boxingStyle == BoxingStyle::slick) return tuning.slickBaseDamage;
    if (!isBully(owner)) return tuning.balancedBaseDamage;
    // Closeness adds 0.5 in rounds 1 and 2, 0.25 in rounds 3 to 5, and nothing later, when height
    // drops out as well.
    const double inside = owner.inFighting ? 0.5 : 0, height = owner.fighter->height;
    if (round > 5) return tuning.bullyBaseDamage[2];
    return round < 3 ? tuning.bullyBaseDamage[0] + inside + height
                     : tuning.bullyBaseDamage[1] + inside * 0.5 + height;
}

// A punch to the body takes breath, now and for the rest of the bout.
static void windHim(const Hit& hit) {
    auto& [volume, owner, struck, control] = hit;
    PugilistBodyLanded(struck, volume.attType, volume.haymaker, owner.attackID);

    double drain = 1;
    // The higher the value, the smaller the drain: 2 gives about 0.18 and 0.5 about 5.7.
    if (struck.controller == Controller::computer)
        drain = num::clamp(std::pow(1 / PugilistCPUValue(struck, CpuValue::staminaDrain), 2.5),
                           0.025, 6);
    // The lesson's rates leave out style, tuning and the Pugilist multipliers, but keep the
    // computer's drain.
    if (controlTutorial()) {
        struck.stamina -= volume.damage * 7 * drain * 2;
        struck.maxStamina -= drain * 2;
    } else {
        if (PugilistActive(struck)) drain = 1;
        // A man below half of his ceiling loses less to a further punch: 4 in place of 7 from a
        // bully, 2 in place of 4 from others.
        const bool winded = num::lt(struck.stamina, struck.maxStamina / 2);
        const double now = isBully(owner) ? (winded ? 4 : 7) : (winded ? 2 : 4);
        const double lasting = isBully(owner) ? 0.15 : 0.12;
        struck.stamina -= volume.damage * now * drain * tuning.staminaBodyRemovalFactor;
        struck.maxStamina -= lasting * drain * tuning.maxStaminaRemovalFactor *
                             (tuning.staminaBodyRemovalFactor * 10) *
                             PugilistBodyLTMult(volume.attType, volume.haymaker) *
                             PugilistBodyCompound(struck) * PugilistBodyStyleMult(struck);
    }
    struck.enduranceShort -= tuning.enduranceRemovalBase /
                             (0.1 * struck.effectiveSkill(staminaSkill)) *
                             tuning.enduranceRemovalFactor * tuning.enduranceBodyShots;
    ++control.gutShotsTaken[hit.side()];
}

void ApplyDamage(const Hit& hit, double extra) {
    auto& [volume, owner, struck, control] = hit;
    if (owner.fighter->contraband[paddingRemoved] && fancy.upTo(10) == 0)
        cueIfQuiet(Cue::suspiciousPower);
    volume.vulnerableChance = rockChance(hit, extra);

    const double grit = struck.effectiveSkill(gritSkill);
    // Measured before takeHealth, so the blow doesn't weaken its own defence. With grit 50, no
    // weight penalty and resistance 1, full health divides the damage by 1 + 50 * 0.2 = 11, half
    // health by 6.
    const double chin = grit * (1 - 0.5 * struck.weightOffMod.chinHalf) * struck.hitpoints /
                        struck.maxHitpoints * resistance(struck);
    const double damage = volume.damage * styleFactor(owner, control.currentRound) *
                          (2.5 + power(owner)) / (1 + chin * 0.2) / fortitude(hit) *
                          tuning.damageMult;
    const double famous = isNamedAs(*owner.fighter, tarnby) ? 10 : 0;
    // `extra` and the bonus for the name join after the division, so grit and injuries don't
    // change them, but the difficulty factor does.
    takeHealth(struck, (damage + extra + famous) * punchFactor(owner));

    // Looks 32 px behind his back for something solid; this serves the commentary and leaves the
    // damage as it is.
    const bool onTheRopes = bool(touching<oSolid>(volume, struck.x - 32 * struck.facing, struck.y));
    if (onTheRopes && fancy.upTo(7) == 1) cueIfQuiet(Cue::onTheRopes);
    if (!hit.toHead()) windHim(hit);
}

// ---- Iron in his belt ----

void ApplyDamageHardBelly(const Hit& hit, double extra) {
    auto& [volume, owner, struck, control] = hit;
    if (!hit.toHead()) wonderAtHardBelly();

    const int round = control.currentRound;
    const double height = owner.fighter->height;
    double factor = 0.25;
    volume.vulnerableChance = 0.5 + extra;
    if (isBully(owner)) {
        volume.vulnerableChance = (round < 3   ? 2 + height
                                   : round < 6 ? 1 + height
                                               : 0.5) +
                                  (volume.haymaker ? 3 : 0);
        factor = round < 3 ? 0.25 + height : round >= 5 && round <= 8 ? 0.15 + height : 0.1;
    } else if (owner.fighter->boxingStyle == BoxingStyle::slick) {
        factor = 0.15;
    }
    const double chin = struck.effectiveSkill(gritSkill) * struck.hitpoints / struck.maxHitpoints *
                        resistance(struck);
    // A body punch divides by a flat 2 instead of by the injury, and no stamina is taken here.
    // Damage 8, factor 0.25, power 1 and chin 20 give 8 * 0.125 * 2 / 4 / 2 = 0.25.
    const double damage = volume.damage * factor / 2 * (1 + power(owner)) / (1 + chin * 0.15) /
                          (hit.toHead() ? fortitude(hit) : 2);
    takeHealth(struck, damage * punchFactor(owner));
}
