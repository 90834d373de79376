// While nobody spars.

#include "activities/sparring_gate.h"

bool SparActive() { return false; }
double SparDamageMult() { return 1; }
bool SparRockedDown(pBoxer&, bool) { return false; }
double SparFine() { return 0; }
void SparRestore(oControl&) {}
