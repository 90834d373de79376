#pragma once
// Counts punches, each at most once as thrown and once as landed, however long its hit volume
// lives.

class pBoxer;

void CompuPunchStarted(pBoxer& boxer);
void CompuPunchThrown(pBoxer& boxer, int attackType, int hurtType);
// True when this was the punch's first landing.
bool CompuPunchLanded(pBoxer& boxer);
