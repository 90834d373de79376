// While nobody counts the career's days.

#include "career/world_gate.h"

void AvoidedEnsure() {}
void careerUpdate(oGame&) {}
void careerRoomStart() {}
