#include "career/computer/gambling.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void GamblingMenu::fields(Fields& f) {
    f("gamblingIndex", gamblingIndex);
    f("gamblingButtonTimer", gamblingButtonTimer);
}

void updateGambling(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawGambling(oCareer&) {}

void updateCasinoWait(oCareer&) {}

void returnFromCasino(oCareer& hub) { hub.show(HubState::gambling); }

double BetHoldStep(double, int, int, double, double, double) { return {}; }
