#include "ai/punching/blood.h"

#include "ai/hooks.h"

int PugilistBloodTier(Mind&) { return {}; }
bool PugilistBloodHunt(Mind&) { return false; }
bool PugilistBloodAllOut(Mind&) { return false; }
bool PugilistBloodSaving(Mind&) { return false; }
bool PugilistWipeCut(Mind&) { return false; }
bool PugilistWipeStepOut(Mind&) { return false; }
bool PugilistPunishWipe(Mind&) { return false; }
bool PugilistPushedBack(Mind&) { return false; }
double PugilistBloodShare(pBoxer&) { return 1; }
bool PugilistWipeReady(pBoxer&) { return true; }
