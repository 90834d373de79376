#include "ai/rules/fight_rules.h"

#include "ai/hooks.h"

void PugilistPunchTick(pBoxer&) {}
double PugilistPunchWeight(AttackType, bool) { return 1; }
double PugilistBodyStage2(const pBoxer&) { return 0; }
double PugilistBalancedLateLegs(const pBoxer&) { return 1; }
double PugilistSlickLateLegs(const pBoxer&) { return 1; }
double PugilistReachAdd(double) { return 0; }
double PugilistDurable(pBoxer&) { return 1; }
double PugilistBullyJab(pBoxer&) { return 1; }
double PugilistHayPower(pBoxer&, bool) { return 1; }
double PugilistDropBoost(pBoxer&, bool, bool) { return 1; }
double PugilistHeadInjuryScale(pBoxer&) { return 1; }
double PugilistFaceDamageScale(pBoxer&) { return 1; }
double PugilistBodyLTMult(AttackType, bool /*haymaker*/) { return 1; }
double PugilistBodyCompound(pBoxer&) { return 1; }
double PugilistBodyStyleMult(pBoxer&) { return 1; }
void PugilistBodyLanded(pBoxer&, AttackType, bool /*haymaker*/, int /*attackID*/) {}
double PugilistHayShare(pBoxer&, bool) { return 1; }
double PugilistJabEndurance(AttackType, bool /*haymaker*/) { return 1; }
void PugilistBigMiss(pBoxer&, bool, bool) {}
int PugilistParriedStun(AttackType, bool /*haymaker*/) { return 0; }
bool PugilistLuckyRock(pBoxer&, AttackType) { return false; }
bool PugilistEarlyKOPlainRock(pBoxer&, AttackType) { return false; }
bool PugilistFlashKO(pBoxer&, AttackType, bool, bool) { return false; }
bool PugilistFlashFight(pBoxer&, bool) { return false; }
bool PugilistLuckyDrop(pBoxer&, bool, bool) { return false; }
double PugilistRecoveryShare(pBoxer&) { return 1; }
double PugilistRestRecovery(pBoxer&) { return 0; }
void PugilistFightWearApply(pBoxer&, double) {}
