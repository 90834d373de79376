#include "career/home/manuals.h"

#include "career/hub/hub.h"
#include "career/hub_gate.h"
#include "engine/fields.h"

void ManualsScreen::fields(Fields& f) {
    f("manualIndex", manualIndex);
    f("sectionIndex", sectionIndex);
}

void updateManuals(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawManuals(oCareer&) {}

void InitManuals() {}
