// The answers of a game without the advanced opponent. Rules that hold always stand in
// ai/hooks_always.cpp.

#include "ai/hooks.h"

// He keeps no picture of the fight here, so there is nothing to bring up to date at the start of a
// frame.
void PugilistObserve(pBoxer&) {}

// False from a step leaves the frame to the standard opponent. A true here would claim the frame
// though nothing had been done in it.
bool PugilistFreeStep(pBoxer&, double) { return false; }
bool PugilistAttackStep(pBoxer&) { return false; }
bool PugilistDashPunch(pBoxer&) { return false; }
bool PugilistMoveCounter(pBoxer&) { return false; }
bool PugilistClinchHold(pBoxer&) { return false; }
bool PugilistClinchHeld(pBoxer&) { return false; }
bool PugilistPushHeld(pBoxer&) { return false; }
void PugilistOpeningApply(pBoxer&) {}
bool PugilistFeintNoHit(pBoxer&) { return false; }
// The only question in this list that is answered with true: false would mean that he is never
// ready.
bool PugilistWipeReady(pBoxer&) { return true; }

// This is a length added to the reach, so the answer that changes nothing is 0 and not 1.
double PugilistReachAdd(double) { return 0; }
// The numbers from here down to PugilistBodyStyleMult are factors. 1 leaves a product as it was,
// while 0 would wipe it out.
double PugilistPFPerk(pBoxer&, PFPerk) { return 1; }
void PugilistPFArmGuard(pBoxer&) {}
double PugilistPower(pBoxer&) { return 1; }
double PugilistDurable(pBoxer&) { return 1; }
double PugilistDrovikCombo(pBoxer&) { return 1; }
double PugilistBullyJab(pBoxer&) { return 1; }
double PugilistHayPower(pBoxer&, bool) { return 1; }
double PugilistDropBoost(pBoxer&, bool, bool) { return 1; }
double PugilistHeadInjuryScale(pBoxer&) { return 1; }
double PugilistFaceDamageScale(pBoxer&) { return 1; }
double PugilistBodyLTMult(AttackType, bool /*haymaker*/) { return 1; }
double PugilistBodyCompound(pBoxer&) { return 1; }
double PugilistBodyStyleMult(pBoxer&) { return 1; }
void PugilistBodyLanded(pBoxer&, AttackType, bool /*haymaker*/, int /*attackID*/) {}

// Breath is scaled by factors too, so each of these numbers is 1.
double PugilistRegenMult(pBoxer&) { return 1; }
double PugilistSlipShare(pBoxer&) { return 1; }
double PugilistHayShare(pBoxer&, bool) { return 1; }
double PugilistJabEndurance(AttackType, bool /*haymaker*/) { return 1; }
double PugilistBloodShare(pBoxer&) { return 1; }
void PugilistBigMiss(pBoxer&, bool, bool) {}

int PugilistParriedStun(AttackType, bool /*haymaker*/) { return 0; }
bool PugilistForceParry(pBoxer&, int) { return false; }
bool PugilistFlinch(pBoxer&, int) { return false; }
bool PugilistBullyJabFlinch(pBoxer&, AttackType, bool /*haymaker*/) { return false; }
bool PugilistJabChain(pBoxer&) { return false; }
bool PugilistChainBreak(pBoxer&, pBoxer&) { return false; }

bool PugilistLuckyRock(pBoxer&, AttackType) { return false; }
bool PugilistEarlyKOPlainRock(pBoxer&, AttackType) { return false; }
bool PugilistFlashKO(pBoxer&, bool, bool) { return false; }
bool PugilistFlashFight(pBoxer&, bool) { return false; }
bool PugilistLuckyDrop(pBoxer&, bool, bool) { return false; }
bool PugilistSlickChin(pBoxer&, pBoxer&, AttackType, bool /*head*/) { return false; }
bool PugilistSlickChinDrop(pBoxer&, pBoxer&, AttackType) { return false; }
double PugilistDropHP(pBoxer&, bool, bool) { return 20; }

double PugilistTaxShare(pBoxer&) { return 1; }
double PugilistRecoveryShare(pBoxer&) { return 1; }
// Unlike the two shares above, these stand for something extra, and none of it is 0.
double PugilistRestRecovery(pBoxer&) { return 0; }
double PugilistLateRecovery(pBoxer&) { return 0; }
void PugilistFightWearApply(pBoxer&, double) {}
void PugilistLateCapApply(pBoxer&, double) {}
std::string PugilistCornerAdvice(pBoxer&) { return {}; }
// The braces make an optional without a value, not one that holds an empty string, so the cut-man
// goes on deciding by himself.
std::optional<std::string> PugilistCornerTarget(pBoxer&, const std::string&) { return {}; }
