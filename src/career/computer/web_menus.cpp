#include "career/computer/web_menus.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void WebMenus::fields(Fields& f) {
    f("shopIndex", shopIndex);
    f("marketIndex", marketIndex);
    f("hackerFrame", hackerFrame);
    f("hacker_x", hacker_x);
    f("hacker_y", hacker_y);
    f("hacker_vx", hacker_vx);
    f("hacker_vy", hacker_vy);
}

void updateShopHub(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawShopHub(oCareer&) {}

Rect shopIconPlace(int) { return {}; }

void updateDarkWeb(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawDarkWeb(oCareer&) {}
