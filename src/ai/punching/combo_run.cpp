#include "ai/punching/combo_run.h"

#include "ai/hooks.h"

void PugilistStartCombo(Mind&, const Combo&) {}
void PugilistThrowStep(Mind&) {}
void PugilistThrow(Mind&, AttackType, bool, bool) {}
bool PugilistFeintBlockStep(Mind&) { return false; }
bool PugilistAttackStep(pBoxer&) { return false; }
bool PugilistDashPunch(pBoxer&) { return false; }
bool PugilistMoveCounter(pBoxer&) { return false; }
bool PugilistFeintNoHit(pBoxer&) { return false; }
