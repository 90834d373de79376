#include "career/home/gym_entry.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void GymEntry::fields(Fields& f) {
    f("gymIndex", gymIndex);
    f("energyNotice", energyNotice);
    f("drillPick", drillPick);
    f("drillIndex", drillIndex);
    f("sparSetup", sparSetup);
    f("sparSetupIndex", sparSetupIndex);
    f("sparSkill", sparSkill);
    f("sparStyle", sparStyle);
    f("sparRounds", sparRounds);
    f("gymXpBarShow", gymXpBarShow);
    f("gymXpBarLevel", gymXpBarLevel);
}

void updateGymEntry(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawGymEntry(oCareer&) {}

Rect gymRowPlace(int) { return {}; }

Rect gymSkillsPlace() { return {}; }
