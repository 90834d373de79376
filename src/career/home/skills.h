#pragma once
// The player spends his skill points. They are pending until he says yes.

#include "data/fighter.h"
#include "engine/sprite.h"

class Fields;
class oCareer;

struct SkillsScreen {
    int skillIndex = 0;
    Skills tempPoint = {};           // pending
    int skillPreset = 0;             // a row of tables.stylePresets
    int lastInp = 0, holdTimer = 0;  // left or right is held, and for how many frames

    void fields(Fields& f);
};

void updateSkills(oCareer& hub);
void drawSkills(oCareer& hub);
Rect skillPointsPlace();
Rect skillListPlace();
Rect skillRowPlace(int skill);
