// While nobody spars.

#include "activities/gym_gate.h"

#include "data/sounds.h"
#include "shell/sfx.h"

// No panel opens here; the request is answered with a sound alone.
void GymSparSetupOpen(oCareer&) { playUi(badSelect); }
void GymSparSetupStep(oCareer&, int) {}
void GymSparSetupDraw(oCareer&) {}

void SparFinish(oCareer&) {}
