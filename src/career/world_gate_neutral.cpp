// While nobody counts the career's days.

#include "career/world_gate.h"

void careerUpdate(oGame&) {}
void careerRoomStart() {}
