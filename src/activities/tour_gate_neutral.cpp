// While nobody is guided.

#include "activities/tour_gate.h"

void TourSodaUsed() {}
