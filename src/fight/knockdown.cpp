/*
 * Rolls what a landed punch may do beyond its damage: open a cut, rock the struck man, or put him
 * down. The entry points take the same Hit and write their result into the struck boxer, above all
 * cutOpen, isVulnerable and state. A rock prepares a knockdown, since goesDown reads isVulnerable,
 * and hit points and injuries have to be up to date before rollKnockdown is called. Draws that
 * decide the fight come from chance, those for sounds from fancy.
 */
#include "fight/knockdown.h"

#include <algorithm>
#include <cmath>

#include "activities/sparring_gate.h"
#include "ai/hooks.h"
#include "data/career/progress.h"
#include "data/pictures/poses.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/sounds/trainers.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/contact.h"
#include "fight/fight_sound.h"
#include "fight/landed_hit.h"
#include "fight/ring/ring_effects.h"
#include "match/broadcast/cue_gate.h"
#include "match/hall/camera_gate.h"
#include "shell/fight_rules.h"
#include "shell/flash.h"
#include "shell/settings.h"
#include "shell/sfx.h"

// ---- Cuts ----

void rollCut(const Hit& hit, double oneIn) {
    // With a cut already open no die is drawn. justCut stays set until openFreshCut has shown the
    // wound.
    if (hit.struck.cutOpen || chance.upTo(oneIn) != 1) return;
    hit.struck.justCut = hit.struck.cutOpen = true;
    hit.struck.facialDamage.nose = 100;
}

// ---- Rocks ----

// Both corners shout at once: go, he's hurt; hold on, you are.
static void callFromCorners(int hurtSide) {
    const int line = fancy.upTo(3);
    const auto shout = [&](Sounds lines, const sound::Emitter& corner, double gain) {
        sound::play(lines[line], {.gain = gain * settings.SFXGain, .emitter = &corner});
    };
    const sound::Emitter* const corner[] = {&filterEmitterL, &filterEmitterR};
    shout(trainerHesHurt[1 - hurtSide], *corner[1 - hurtSide], 0.075);
    shout(trainerYoureHurt[hurtSide], *corner[hurtSide], 0.05);
}

// Leaves his hit points alone. The mark it sets makes landHit empty them at the next punch that
// lands on him.
void rock(const Hit& hit, double jawShare) {
    auto& [volume, owner, struck, control] = hit;
    struck.isVulnerable = true;
    if (hit.toHead())
        struck.injuryStatus.jaw += jawShare * volume.damage;
    else
        struck.injuryStatus.body += volume.damage - 0.001 * owner.maxStamina;
    // side() is the side of the man who was hit, so this counts the rocks he has suffered.
    // knockDown gives its points at 1 for the same reason.
    ++control.numberOfRocks[hit.side()];
    if (!IsStreetFight()) {
        fightSound(audienceCheer);
        callFromCorners(hit.side());
    }
    cue(Cue::rocked);
}

void rollRock(const Hit& hit, double jawShare) {
    auto& [volume, owner, struck, control] = hit;
    // Each hit point widens the pool, which makes a draw below vulnerableChance rarer. The two
    // hooks are asked only when that draw fails.
    const double pool = struck.hitpoints + tuning.baseNumber +
                        struck.heartrate * tuning.heartrateFactor +
                        struck.effectiveSkill(gritSkill) * tuning.gritFactor;
    if (chance.upTo(pool) < volume.vulnerableChance || PugilistLuckyRock(owner, volume.attType) ||
        PugilistSlickChin(struck, owner, volume.attType, hit.toHead()))
        rock(hit, jawShare);
}

// ---- Knockdowns ----

static double punchPower(const Hit& hit) {
    const Injuries& injury = hit.owner.injuryStatus;
    const double hand = isLeft(hit.volume.attType) ? injury.leftHand : injury.rightHand;
    // A hand injured to 50 halves a power of 20 to 10; one at 100 would leave 0, and the clamp
    // keeps 1.
    return num::clamp(hit.owner.effectiveSkill(powerSkill) * (1 - 0.01 * hand), 1, 25);
}

// What a broken head, jaw or rib leaves of his grit. Jabs don't find a cracked jaw.
static double gritLeft(const Hit& hit, bool counter) {
    const Injuries& injury = hit.struck.injuryStatus;
    const double place = hit.toHead() ? injury.head : injury.body;
    // Below 100 the injury costs no grit at all. At 100 this gives 0, at 120 it gives -0.2;
    // goesDown clamps its products with it to at least 1, so the negative does no harm.
    const double left = num::ge(place, 100) ? 1 - 0.01 * place : 1;
    if (!hit.toHead() || (hit.volume.attType == jab && !counter)) return left;
    if (num::ge(injury.jaw, 100)) return 0;
    return num::ge(injury.jaw, 50) ? left * tuning.jawCrackedChin : left;
}

static bool goesDown(const Hit& hit, bool counter, bool flashes) {
    auto& [volume, owner, struck, control] = hit;
    const bool haymaker = volume.haymaker;
    const double grit = struck.effectiveSkill(gritSkill), left = gritLeft(hit, counter);
    const double round = control.currentRound;

    double pick = 0;
    // At -1 the division would be by zero, so pick stays 0 there and below. Elsewhere it climbs
    // steeply as health runs out: power 10, grit 10, round 5 and a boost of 1 give 1 at 49 hit
    // points and 50 at none.
    if (num::gt(struck.hitpoints, -1))
        pick = punchPower(hit) / num::clamp(grit * left, 1, 25) / (struck.hitpoints + 1) * 100 *
               (round * 0.1) * PugilistDropBoost(owner, counter, haymaker);
    pick = num::clamp(pick, 0, 100);
    const double pool =
        (struck.hitpoints + tuning.baseNumber + struck.heartrate * tuning.heartrateFactor +
         num::clamp(grit * tuning.gritFactor * left, 1, 25)) *
            (1 + struck.maxStamina * 0.25 * tuning.staminaFactor) -
        owner.comboCounter * tuning.comboFactor;
    const int draw = chance.upTo(pool);
    if (SparActive()) return SparRockedDown(struck, !hit.toHead());

    // A worn boxer may drop by chance: only with `health` or less left, and the likelier the less
    // he has. Each alternative below may draw dice, so their order is part of the rule.
    const bool bully = owner.fighter->boxingStyle == BoxingStyle::bully;
    const auto worn = [&](double die, double pick, double health) {
        return chance.upTo(die) < pick && num::le(struck.hitpoints, health) &&
               draw < 5 * volume.vulnerableChance;
    };
    // A bully's die starts smaller and grows with the rounds: for a player 420 against 480 in
    // round 1, level in round 4, 500 in round 5. So his chance knockdowns come easier early and
    // harder late.
    return (owner.isHuman() && worn(bully ? 400 + 20 * round : 480, pick, 10)) ||
           (owner.controller == Controller::computer &&
            worn(bully ? 380 + 20 * round : 455, 1.5 * pick,
                 PugilistDropHP(owner, counter, haymaker))) ||
           (struck.isVulnerable && !num::eq(struck.rotation, 0)) || pick > pool ||
           PugilistLuckyDrop(owner, counter, haymaker) ||
           PugilistSlickChinDrop(struck, owner, volume.attType) || flashes;
}

// No knockdown comes from a jab, from a body punch on an iron belt, in a clinch, or in a round's
// last half second.
static bool isCalledOff(const Hit& hit) {
    const BoxerState state = hit.struck.state;
    return (!hit.toHead() && hit.struck.fighter->contraband[ironBelt]) ||
           hit.volume.attType == jab || state == BoxerState::clinchHolder ||
           state == BoxerState::clinchHeld || num::le(hit.control.secondsLeft(), 0.5);
}

// A clean knockout keeps a computer boxer down longer; a player doesn't get up from it.
static void rollCleanKnockout(const Hit& hit, bool flashes) {
    pBoxer& struck = hit.struck;
    struck.cleanKO = flashes;
    if (flashes) struck.pugFlashKO = true;
    // KOCheck lets one volume roll for this once, however often it scores. A damageRecieved of up
    // to 7 after a head shot, or 10 after a body shot, rules the roll out.
    if (!hit.volume.KOCheck && !SparActive() &&
        num::gt(struck.damageRecieved, hit.toHead() ? 7 : 10))
        struck.cleanKO |= chance.upTo(hit.toHead() ? 20 : 100) == 1;
    hit.volume.KOCheck = true;
    if (struck.cleanKO && struck.isHuman()) cue(Cue::flashKnockout);
}

static void knockDown(const Hit& hit, bool flashes) {
    auto& [volume, owner, struck, control] = hit;
    const bool head = hit.toHead();
    screenShake(0.35, 5);
    if (hit.side() == 1) progress.points += 4;
    cue(Cue::knockdown);
    fightSound(fancy.oneOf(KOSound), 1, fancy.real(0.9, 1.2));
    if (crowdWatches()) fightSound(sound::isPlaying(excitedcrowd) ? excitedcrowd2 : excitedcrowd);
    create<oFlash>(0, 0, "GUI");

    if (head && !struck.cutOpen &&
        chance.upTo(tables.bloodPreset[tuning.currentBloodPreset].cutRNG * 0.1) == 1)
        struck.justCut = struck.cutOpen = true;
    rollCleanKnockout(hit, flashes);
    if (head) {
        // landHit has already added the injury of the punch itself; this comes on top. With damage
        // 10 and a scale of 1 the head takes 15.5 there and 15.5 again here.
        struck.injuryStatus.jaw += 8 * volume.damage;
        struck.injuryStatus.head += 1.55 * volume.damage * PugilistHeadInjuryScale(owner);
    } else {
        struck.injuryStatus.body += 5 * volume.damage - 0.001 * owner.maxStamina;
    }
    Crowd(1.5);
    flash.bloom = 0.96;
    struck.state = BoxerState::falling;
    struck.sprite = struck.spriteKO = head ? head_ko : belly_ko;
    struck.frame = 0;
    struck.frameSpeed = 1;
    struck.hspd = head ? 5 : 4;
    struck.rotation = 0;
    struck.knockdownHitCount = 0;
    if (crowdWatches()) fightSound(audienceCheer);
    HitFreeze(100);
}

Knockdown rollKnockdown(const Hit& hit, bool counter) {
    const bool flashes =
        PugilistFlashKO(hit.owner, hit.volume.attType, counter, hit.volume.haymaker) ||
        (hit.toHead() && PugilistFlashFight(hit.owner, hit.volume.haymaker));
    if (!goesDown(hit, counter, flashes)) return Knockdown::none;
    // Tested after goesDown, so the dice are drawn even for a jab, and the caller learns that he
    // would have fallen.
    if (isCalledOff(hit)) return Knockdown::calledOff;
    knockDown(hit, flashes);
    return Knockdown::scored;
}
