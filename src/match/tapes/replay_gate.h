#pragma once
// How the fight's tape and the instant replay follow the picture. The presentation calls these in
// each frame, in this order.

#include "engine/draw.h"

void ReplayStep();
void TapeStep();

// The room has been drawn.
void TapeFrameEnd();
void ReplayCapture();
bool ReplayPlaying();
// What is shown instead of the room while a replay plays; none: the room.
Surface ReplayCompose(int width, int height);
void ReplayDrawLabel();

// While it is held, the tape records nothing of what is drawn.
void holdTape(bool held);
