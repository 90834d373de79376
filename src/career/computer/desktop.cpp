#include "career/computer/desktop.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void Desktop::fields(Fields& f) {
    f("computerIndex", computerIndex);
    f("showCode", showCode);
}

void switchOnComputer(oCareer& hub) { hub.show(HubState::desktop); }

void updateDesktop(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawDesktop(oCareer&) {}

Rect desktopIconPlace(int) { return {}; }
