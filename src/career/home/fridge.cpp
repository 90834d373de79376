#include "career/home/fridge.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void FridgeScreen::fields(Fields& f) {
    f("nutritionIndex", nutritionIndex);
    f("nutritionHover", nutritionHover);
}

void updateFridge(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawFridge(oCareer&) {}
