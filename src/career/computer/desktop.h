#pragma once
// The old computer's desktop, and the keypad that guards the dark net.

#include "engine/sprite.h"

class Fields;
class oCareer;

namespace DesktopIcon {
enum { inbox, shop, darkNet, jobs };
}

struct Desktop {
    int computerIndex = 0;  // a DesktopIcon
    bool showCode = false;  // the keypad is open

    void fields(Fields& f);
};

void switchOnComputer(oCareer& hub);  // shows the desktop, and it begins to hum

void updateDesktop(oCareer& hub);
void drawDesktop(oCareer& hub);
Rect desktopIconPlace(int icon);
