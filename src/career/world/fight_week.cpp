#include "career/world/fight_week.h"

bool FightWeekChecksDecide() { return {}; }

void FightWeekChecksWarn() {}

void RefNextBoutAssign() {}

void ProBanApply() {}

DayOutcome DayActionAmateur() { return {}; }

DayOutcome DayActionPro() { return {}; }

DayOutcome DayActionBK() { return {}; }
