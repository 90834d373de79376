// While there is no roster editor.

#include "frontend/roster_gate.h"

void RosterMarkSaved() {}
bool RosterIsThere() { return false; }
void RosterOpen(double) {}
bool RosterShows() { return false; }
