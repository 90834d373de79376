#include "ai/pressure/power_shots.h"

#include "ai/hooks.h"

bool PugilistPFYouTrapped(Mind&) { return false; }
bool PugilistPFYouCornered(Mind&) { return false; }
bool PugilistPFPowerOK(Mind&) { return false; }
ChasedArm PugilistPFArmChase(Mind&) { return ChasedArm::none; }
bool PugilistPFPowerShot(Mind&, bool) { return false; }
bool PugilistOverhandOK(Mind&) { return false; }
bool PugilistOverhand(Mind&, bool) { return false; }
bool PugilistYourJabComing(Mind&) { return false; }
bool PugilistYourRunGoesOn(Mind&) { return false; }
bool PugilistPFPreBob(Mind&) { return false; }
bool PugilistFireBackStep(Mind&) { return false; }
bool PugilistBullyFiresBack(Mind&) { return false; }
bool PugilistFastStart(Mind&) { return false; }
double PugilistDropHP(pBoxer&, bool, bool) { return 20; }
double PugilistPower(pBoxer&) { return 1; }
double PugilistRegenMult(pBoxer&) { return 1; }
void PugilistLateCapApply(pBoxer&, double) {}
