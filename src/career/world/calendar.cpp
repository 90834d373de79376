#include "career/world/calendar.h"

void AdvanceDay() {}

void passBannedDay() {}

void endWeighInDay() {}
