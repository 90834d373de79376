#pragma once
// The noise of the halls runs in loops, on past the end of a bout. The screen after it ends them.

void stopHallAmbience();
