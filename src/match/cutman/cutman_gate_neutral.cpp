// While there is no cut-man.

#include "match/cutman/cutman_gate.h"

bool CornerGameStart(oControl&) { return false; }
void CornerGameEnd(oControl&) {}
