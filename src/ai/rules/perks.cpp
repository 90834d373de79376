#include "ai/rules/perks.h"

#include "ai/hooks.h"

double PugilistPFPerk(pBoxer&, std::optional<double> PlanRecord::*) { return 1; }
double PugilistPFFade(Mind&) { return {}; }
void PugilistArmTrack(Mind&) {}
double PugilistPFPerk(pBoxer&, PFPerk) { return 1; }
void PugilistPFArmGuard(pBoxer&) {}
double PugilistLateRecovery(pBoxer&) { return 0; }
double PugilistSlipShare(pBoxer&) { return 1; }
double PugilistTaxShare(pBoxer&) { return 1; }
bool PugilistSlickChin(pBoxer&, pBoxer&, AttackType, bool /*head*/) { return false; }
bool PugilistSlickChinDrop(pBoxer&, pBoxer&, AttackType) { return false; }
