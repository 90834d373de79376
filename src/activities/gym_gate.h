#pragma once
// What the hub's gym door asks of the gym.

#include "engine/sprite.h"

class oCareer;

// The rows at the door. The first four are also the skills that they train.
enum GymRow { speedBagRow, heavyBagRow, ropeRow, treadmillRow, sparringRow, noGymRow };

// What a shift takes. The jobs board promises it, and the job's room does it.
struct ShiftCost {
    int energy, pounds;
};
inline constexpr ShiftCost woodcuttingCost{3, 2}, bottlingCost{2, -1};

double GymWeightLoss(GymRow row);  // pounds for a workout, or for a round of sparring
bool drugHelps(GymRow row);        // the player's, to train at least one of the row's skills

void GymSkillsDraw(oCareer& hub, const Rect& place);  // those that the chosen row trains are lit
Rect gymSkillRowPlace(const Rect& panel, int skill);
void GymPedBadgeDraw(double x, double y, double size = 13, double alpha = 1);

// Two panels over the door, open while `hub.drillPick` and `hub.sparSetup`; they close themselves.
// `step` is the cursor's: -1 up, 1 down.
void GymDrillPanelOpen(oCareer& hub);
void GymDrillPanelStep(oCareer& hub, int step);
void GymDrillPanelDraw(oCareer& hub);
void GymSparSetupOpen(oCareer& hub);
void GymSparSetupStep(oCareer& hub, int step);
void GymSparSetupDraw(oCareer& hub);

// For a hub that is going: if a spar has been ordered, it takes the career's place. Any sooner, and
// the hub would take the partner for the booked opponent.
void startOrderedSpar();
// For a hub that has just been made: if the player comes from a spar, it is booked and shown.
void SparFinish(oCareer& hub);
