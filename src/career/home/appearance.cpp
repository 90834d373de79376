#include "career/home/appearance.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void AppearanceScreen::fields(Fields& f) {
    f("charModeIndex", charModeIndex);
    f("charStyleIndex", charStyleIndex);
    f("charIndex", charIndex);
    f("charScale", charScale);
}

void updateAppearance(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawAppearance(oCareer&) {}

Rect appearanceRowPlace(int) { return {}; }

Rect reviewFiguresPlace() { return {}; }
