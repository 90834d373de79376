#include "ai/punching/clinch.h"

#include "ai/hooks.h"

void PugilistClinchPushOff(Mind&) {}
bool PugilistClinchHold(pBoxer&) { return false; }
bool PugilistClinchHeld(pBoxer&) { return false; }
bool PugilistPushHeld(pBoxer&) { return false; }
