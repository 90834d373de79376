#include "career/hub/bag.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void BagTab::fields(Fields& f) {
    f("inventoryIndex", inventoryIndex);
    f("inventoryConfirmPage", inventoryConfirmPage);
}

void updateBag(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawBag(oCareer&) {}

Rect bagSlotPlace(int) { return {}; }
