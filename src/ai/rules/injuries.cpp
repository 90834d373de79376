#include "ai/rules/injuries.h"

#include "ai/hooks.h"

double PugilistArmHealth(Mind&, bool) { return 100; }
int PugilistOwnHurt(Mind&, Level) { return {}; }
AttackType PugilistSpareHand(Mind&, AttackType type) { return type; }
bool PugilistWaterLeft(Mind&) { return false; }
std::optional<std::string> PugilistCornerTarget(pBoxer&, const std::string&) { return {}; }
