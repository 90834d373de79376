/*
 * Sets a boxer up for the bout, answers small questions about him and holds the steps of his
 * timers. onCreate gives him his attack tables, his cut threshold and the first random waits;
 * several of the methods under Timers then roll such a wait anew, so the ranges in both places
 * belong together.
 */
#include "fight/boxer.h"

#include <cmath>

#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/pictures/fight.h"
#include "data/sounds/fight.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/art_check.h"
#include "fight/control.h"
#include "shell/presentation.h"
#include "shell/session.h"

void pBoxer::onCreate() {
    checkBoxerArt();
    const bool bareKnuckle = record.professionalStatus == ProfessionalStatus::bareKnuckle;
    // The tables are a base of his, so this fills that part of him alone.
    AttackTables::operator=(standardAttacks(bareKnuckle));
    const BloodPreset& blood = tables.bloodPreset[tuning.currentBloodPreset];
    const bool street = bareKnuckle || booking.nextGame == BoutKind::street;
    cutThreshold = street ? blood.cutThreshMin : blood.cutThreshMax;
    sprite = spriteIdle;
    mask = sBoxerMask;
    tx = x;
    ty = y;

    clinchCPUAmount = chance.between(2, 7);
    // The amount must be rolled first, for it shortens the wait: a roll of 500 becomes 480 with an
    // amount of 2 and 430 with 7.
    clinchMood.set(chance.between(500, 1000) - clinchCPUAmount * 10);
    aiVertMoveTimer = aiVertMoveTimerInit = chance.real(100, 600);
    roamRoll.set(chance.real(100, 200));
    clinchTimer = clinchTimerInit = chance.real(100, 240);
    switcherFlip.set(chance.real(30, 80));
    clinchRoll.set(120);
    getupPace.set(10);
}

void pBoxer::onCleanUp() {
    flagSurf = {};
    bloodSurf = {};
    if (isVulnerable) sound::stop(aVulnerableLoop);
}

double pBoxer::effectiveSkill(SkillIndex skill) const {
    const double effective = fighter->skill[skill] + fightSkillMod[skill];
    // Stamina never counts as less than 1; the other skills may be driven to 0 or below by their
    // modifiers.
    return skill == staminaSkill ? std::fmax(effective, 1) : effective;
}

double pBoxer::distanceToOpponent() const {
    return opponent ? std::hypot(opponent->x - x, opponent->y - y) : 0;
}

std::array<int, 4> RecoverGates(const pBoxer& boxer) {
    const double target = boxer.recoverTarget;
    // Fractions are cut off: a target of 90 gives 22, 45, 67 and 90.
    return {int(target * 0.25), int(target * 0.5), int(target * 0.75), int(target)};
}

// ---- Timers ----

void pBoxer::rollClinch() {
    clinchTimerInit = chance.real(100, 240);
    clinchRoll.set(120);
}

// After a clean knockout each step up takes longer, and heart shortens all of them.
void pBoxer::paceGetup() {
    getupPace.set(10);
    if (!fighter) return;
    const double heart = fighter->skill[heartSkill];
    // With a heart of 40, a clean knockout gives 10; otherwise 50 damage gives 26 - 14 + 6 = 18. A
    // heart of 0 after a clean knockout would give 30 and is held at 26.
    recoverTimerInit = cleanKO ? (60 - heart) * 0.5 : 26 - heart * 0.35 + damageRecieved * 0.12;
    recoverTimerInit = num::clamp(recoverTimerInit, 8, 26);
}

void pBoxer::takePhoto() {
    if (opponent) opponent->frameSpeed = 1;
    screenshot = AppSurfaceScreenshot();
}

void pBoxer::flipSwitcher() {
    AISwitcher = !AISwitcher;
    switcherFlip.set(chance.real(30, 80));
}

void pBoxer::forgetHurt() { AIHurt = 0; }

void pBoxer::rollRoam() {
    aiVertMoveTimerInit = chance.real(100, 600);
    roamRoll.set(chance.real(100, 200));
}

// A computer boxer who has been warned for holding clinches less.
void pBoxer::rollClinchMood() {
    const Ref<pControl> control = first<pControl>();
    if (!control) return;
    const bool warned = control->clinchWarnings[control->sideOf(*this)] > 0;
    // A smaller amount also makes the next wait longer, by 10 for each point.
    clinchCPUAmount = chance.between(2, warned ? 3 : 7);
    clinchMood.set(chance.between(500, 1000) - clinchCPUAmount * 10);
}
