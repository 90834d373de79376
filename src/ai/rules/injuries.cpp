/*
 * Lets a boxer's injuries decide which hand he punches with, and tells his corner which part of
 * the face to treat. Two separate rules may swap a punch to the other hand: one looks at the
 * damage of this bout, the other at the overall health of the arm, with odds from his plan.
 */
#include "ai/rules/injuries.h"

#include <algorithm>

#include "ai/hooks.h"
#include "ai/knowledge/review.h"
#include "ai/punching/punch_words.h"
#include "ai/words.h"
#include "data/tables.h"
#include "engine/world.h"
#include "match/control.h"
#include "match/cutman/cutman_game.h"

// ---- Arms and hands ----

// What this bout has done to the arm or its hand, whichever is worse.
static double armInjury(const pBoxer& boxer, bool left) {
    const Injuries& hurt = boxer.injuryStatus;
    return left ? std::max(hurt.leftArm, hurt.leftHand) : std::max(hurt.rightArm, hurt.rightHand);
}

double PugilistArmHealth(Mind& ai, bool left) {
    Fighter& fighter = *ai.me.fighter;
    // The weakest of the three counts: an arm at 80, a hand at 90 and 35 of injury in this bout
    // make 65.
    return std::min({fighterVitals(fighter, left ? leftArmPart : rightArmPart),
                     fighterVitals(fighter, left ? leftHandPart : rightHandPart),
                     100 - armInjury(ai.me, left)});
}

static int severity(double injury) {
    return num::ge(injury, 100) ? 2 : num::ge(injury, 50) ? 1 : 0;
}

int PugilistOwnHurt(Mind& ai, Level level) {
    const Injuries& hurt = ai.me.injuryStatus;
    return severity(level == Level::head ? std::max(hurt.head, hurt.jaw) : hurt.body);
}

static bool sparesInjuredArm(const Mind& ai, bool left) {
    const double injury = armInjury(ai.me, left);
    // Two equally hurt arms change nothing, since the other must be strictly less hurt.
    return severity(injury) > 0 && num::lt(armInjury(ai.me, !left), injury) &&
           roll(severity(injury) == 2 ? 0.95 : 0.65);
}

static bool favoursBetterArm(Mind& ai, bool left) {
    const PlanRecord& plan = ai.plan;
    const double health = PugilistArmHealth(ai, left);
    // Here too the other arm has to be strictly better, or there is nothing to gain by swapping.
    if (num::ge(health, plan.injuryHurt) || num::le(PugilistArmHealth(ai, !left), health))
        return false;
    if (!roll(num::lt(health, plan.injuryBroken) ? plan.spareBroken : plan.spareHurt)) return false;
    PugilistUnlock(ai, left ? "spareLeft" : "spareRight",
                   {"its ", left ? "left" : "right", " arm is hurt - it favours the other hand"});
    return true;
}

AttackType PugilistSpareHand(Mind& ai, AttackType type) {
    // The second rule, with its own roll and its unlock, is tried when the first hasn't already
    // spared the arm.
    const bool spared = sparesInjuredArm(ai, isLeft(type)) || favoursBetterArm(ai, isLeft(type));
    return spared ? mirrored(type) : type;
}

// ---- In his corner ----

bool PugilistWaterLeft(Mind& ai) {
    return std::ranges::count(first<oControl>()->inventoryItemsQP[mySide(ai)],
                              int(itemWaterSpray)) > 0;
}

// His cut-man stops the blood first, and finishes one place before he goes to the next.
std::optional<std::string> PugilistCornerTarget(pBoxer& boxer, const std::string& current) {
    // No value leaves the choice to the caller; an empty name further down means that nothing
    // needs treating.
    if (!PugilistActive(boxer)) return {};
    const auto damage = [&](const FacePart& part) { return boxer.facialDamage.*part.damage; };
    const auto bleeds = [&](const FacePart& part) {
        return boxer.facialBleeding.*part.bleeding && num::gt(damage(part), 0);
    };
    const auto need = [&](const FacePart& part) {
        // The 1000 puts blood before swelling: a bleeding part with damage 5 scores 1005 and goes
        // before a dry one with 90.
        return damage(part) + (bleeds(part) ? 1000 : 0);
    };

    const bool anyBleeds = std::ranges::any_of(faceParts, bleeds);
    // He stays with the current part while it bleeds. A dry one keeps him while nothing else
    // bleeds and its damage is at least 10.
    for (const FacePart& part : faceParts)
        if (part.name == current && (bleeds(part) || (!anyBleeds && num::ge(damage(part), 10))))
            return current;
    const FacePart& worst = *std::ranges::max_element(faceParts, {}, need);
    return num::gt(damage(worst), 0) ? worst.name : "";
}
