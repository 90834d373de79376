// While nobody records.

#include "match/tapes/reel_gate.h"

void ReplayStart() {}
void ReplaySkip() {}
bool ReplayHoldsFight() { return false; }
void TapeKnockdown(int) {}
bool TapeReelStart() { return false; }
bool TapeReelPlaying() { return false; }
bool TapeViewerOpens() { return false; }
