#include "career/home/skills.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void SkillsScreen::fields(Fields& f) {
    f("skillIndex", skillIndex);
    f("tempPoint", tempPoint);
}

void updateSkills(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawSkills(oCareer&) {}

Rect skillPointsPlace() { return {}; }

Rect skillRowPlace(int) { return {}; }
