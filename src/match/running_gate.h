#pragma once
// What controls and menus ask of the match.

// A match controller is there: a bout, a spar or the control tutorial.
bool MatchRuns();
