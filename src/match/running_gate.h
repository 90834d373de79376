#pragma once
// What controls, menus and the picture on the screen ask of the match.

// A match controller is there: a bout, a spar or the control tutorial.
bool matchRuns();
// The two are boxing: no count, no break, no ceremony. A pause doesn't change that.
bool roundIsOn();
// Nothing can change how the bout ends any more: a count or the cards have decided it, or the
// referee is on his way to stop it. Not in the control tutorial.
bool boutIsDecided();
