#pragma once
// The old computer's desktop, and the keypad that guards the dark net.

#include <string>

#include "engine/sprite.h"

class Fields;
class oCareer;

namespace DesktopIcon {
enum { inbox, shop, darkNet, jobs };
}

struct Desktop {
    static constexpr int numberDigitAmount = 10;  // keys
    static constexpr int enterField = 4;          // behind the digits of `code`
    static constexpr int textBlinkMax = 40;

    int computerIndex = 0;  // a DesktopIcon

    bool showCode = false;  // the keypad is open
    int digitIndex = 0;     // where the next digit goes, or the enter field
    int myCodeIndex = 0;    // the key under the cursor
    std::string currentCode = "0000";
    bool textBlink = true;
    int textBlinkTimer = 0;

    void fields(Fields& f);
};

void switchOnComputer(oCareer& hub);  // shows the desktop, and it begins to hum

void updateDesktop(oCareer& hub);
void drawDesktop(oCareer& hub);
void drawCoveredDesktop();  // its icons, behind a window
Rect desktopIconPlace(int icon);

// Three keys to a row, and the 9 alone under the middle.
int keypadMove(int key, int dx, int dy);
