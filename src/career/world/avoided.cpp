/*
 * The hooks here change nothing, and AvoidedResultEmail answers false.
 */
#include "career/world/avoided.h"

#include "career/world_gate.h"

void AvoidedWarnCheck() {}

void AvoidedBookedEmail() {}

bool AvoidedResultEmail() { return {}; }

void AvoidedEnsure() {}
