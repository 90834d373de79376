// While there is no roster editor.

#include "frontend/roster_gate.h"

void RosterMarkSaved() {}
