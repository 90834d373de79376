#pragma once
// The player spends his skill points. They are pending until he says yes.

#include "data/fighter.h"
#include "engine/sprite.h"

class Fields;
class oCareer;

struct SkillsScreen {
    int skillIndex = 0;
    Skills tempPoint = {};  // pending

    void fields(Fields& f);
};

void updateSkills(oCareer& hub);
void drawSkills(oCareer& hub);
Rect skillPointsPlace();
Rect skillRowPlace(int skill);
