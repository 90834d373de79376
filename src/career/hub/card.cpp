#include "career/hub/card.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void FightCard::fields(Fields& f) { f("preMatchInventory", preMatchInventory); }

void updateCard(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawCard(oCareer&) {}

Rect cardOpponentPlace() { return {}; }
