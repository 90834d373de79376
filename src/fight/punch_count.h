#pragma once
// Counts punches, each at most once as thrown and once as landed, however long its hit volume
// lives.

#include "fight/attack_type.h"

class pBoxer;

void CompuPunchStarted(pBoxer& boxer);
void CompuPunchThrown(pBoxer& boxer, AttackType attackType, int hurtType);
// True when this was the punch's first landing.
bool CompuPunchLanded(pBoxer& boxer);
