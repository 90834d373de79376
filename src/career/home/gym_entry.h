#pragma once
// The gym's door: five kinds of training, and what each does. The panels that open from here are
// the gym's own, behind activities/gym_gate.h.

#include <array>

#include "engine/sprite.h"

class Fields;
class oCareer;

struct GymEntry {
    int gymIndex = 0;           // speed bag, heavy bag, rope, treadmill, sparring
    bool energyNotice = false;  // the prompt only says that he is too tired; the jobs' too

    // For the gym's panels
    bool drillPick = false;  // the choice of drills is open
    int drillIndex = 0;
    bool sparSetup = false;  // the sparring panel is
    int sparSetupIndex = 0, sparSkill = 0, sparStyle = 0, sparRounds = 1;
    std::array<double, 6> gymXpBarShow = {-1, -1, -1, -1, -1, -1};
    std::array<int, 6> gymXpBarLevel = {};

    void fields(Fields& f);
};

void updateGymEntry(oCareer& hub);
void drawGymEntry(oCareer& hub);
Rect gymRowPlace(int row);
Rect gymSkillsPlace();
Rect gymListPlace();

// ---- The prompt of the gym and of the jobs board ----

void openEnergyNotice(oCareer& hub);
void updateEnergyNotice(oCareer& hub);
void drawWorkPrompt(const oCareer& hub, const char* questionKey);  // or the notice
