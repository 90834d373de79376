// While nobody spars.

#include "activities/sparring_gate.h"

bool SparActive() { return false; }
BoxingStyle SparStyle() { return {}; }
double SparSmartsFloor() { return 0; }
// A factor, so its neutral value is 1; a 0 would wipe out all damage.
double SparDamageMult() { return 1; }
bool SparRockedDown(pBoxer&, bool) { return false; }
double SparFine() { return 0; }
void SparRestore(oControl&) {}
