/*
 * Answers that no match is running, whatever else goes on.
 */
#include "match/running_gate.h"

bool MatchRuns() { return false; }
