#include "career/hub/menu.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void HubMenu::fields(Fields& f) {
    f("careerIndex", careerIndex);
    f("beltsCheck", beltsCheck);
    f("sundayCheck", sundayCheck);
    f("bgx", bgx);
}

void updateMenu(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawMenu(oCareer&) {}

Rect menuEntryPlace(int) { return {}; }

void ChangeCareerMenuNames(oCareer&) {}

void CareerHubBackgroundUpdate() {}
