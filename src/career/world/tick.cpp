#include "career/world_gate.h"

void CareerLaddersNew(bool) { LaddersBuildNew(); }
void careerUpdate(oGame&) {}
void careerRoomStart() {}
