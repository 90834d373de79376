#include "ai/pressure/reach.h"

ComboStep PugilistEarlyKOReachFit(Mind&, AttackType type, bool toBody) {
    return {type, levelOf(toBody)};
}
double PugilistPunchReach(Mind&, AttackType, bool) { return {}; }
bool PugilistPunchReachesY(Mind&, AttackType, bool) { return true; }
double PugilistReachGap(Mind&) { return {}; }
Level PugilistGuardHabit(Mind&) { return Level::none; }
