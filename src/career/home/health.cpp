#include "career/home/health.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void HealthScreen::fields(Fields& f) { f("vitalsIndex", vitalsIndex); }

void updateHealth(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawHealth(oCareer&) {}

Rect vitalRowPlace(int) { return {}; }
