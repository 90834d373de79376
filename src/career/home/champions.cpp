#include "career/home/champions.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void ChampionsScreen::fields(Fields& f) {
    f("leaderTab", leaderTab);
    f("leaderIndex", leaderIndex);
    f("leaderTop", leaderTop);
    f("recordsIndex", recordsIndex);
    f("recordsTop", recordsTop);
    f("leaderHoldTimer", leaderHoldTimer);
}

void updateChampions(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawChampions(oCareer&) {}
