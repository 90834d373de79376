#pragma once
// The two windows from which the shops open: the legal one, and the dark web.

#include "engine/sprite.h"

class Fields;
class oCareer;

namespace ShopIcon {
enum { licences, mealPlan, products };
}

struct WebMenus {
    int shopIndex = 0;    // a ShopIcon
    int marketIndex = 0;  // drugs, gear, casino

    // A hooded figure drifts across the dark web. The hub moves him, whatever it shows.
    int hackerFrame = 0;
    double hacker_x = 0, hacker_y = 0;  // his top left corner
    double hacker_vx = 3, hacker_vy = 3;

    void fields(Fields& f);
};

void updateShopHub(oCareer& hub);
void drawShopHub(oCareer& hub);
Rect shopIconPlace(int icon);

void updateDarkWeb(oCareer& hub);
void drawDarkWeb(oCareer& hub);
void drawCoveredDarkWeb(const oCareer& hub);  // behind the casino's window
void playDarkWebMusic();                      // unless it plays already
