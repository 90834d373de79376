// While the gym is closed and nobody hires.

#include "activities/gym_gate.h"

#include "data/sounds.h"
#include "shell/sfx.h"

void GymSkillsDraw(oCareer&, const Rect&) {}
void GymPedBadgeDraw(double, double, double, double) {}

void GymDrillPanelOpen(oCareer&) { playUi(badSelect); }
void GymDrillPanelStep(oCareer&, int) {}
void GymDrillPanelDraw(oCareer&) {}
void GymSparSetupOpen(oCareer&) { playUi(badSelect); }
void GymSparSetupStep(oCareer&, int) {}
void GymSparSetupDraw(oCareer&) {}

void SparFinish(oCareer&) {}
