// While nobody records.

#include "match/tapes/replay_gate.h"

void ReplayStep() {}
void TapeStep() {}
void TapeFrameEnd() {}
void ReplayCapture() {}
// No replay ever plays here, which fits the empty Surface that ReplayCompose returns.
bool ReplayPlaying() { return false; }
Surface ReplayCompose(int, int) { return {}; }
void ReplayDrawLabel() {}
void TapeHold(bool) {}
