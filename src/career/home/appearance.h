#pragma once
// The player changes his boxer's looks, and as long as he is new his style and height.

#include "engine/sprite.h"

class Fields;
class oCareer;

struct AppearanceScreen {
    int charModeIndex = 0;   // the tab: 0 type, 1 colour
    int charStyleIndex = 0;  // the cursor on the first
    int charIndex = 0;       // and on the second
    double charScale = 3;    // of the two figures

    void fields(Fields& f);
};

void updateAppearance(oCareer& hub);
void drawAppearance(oCareer& hub);
Rect appearanceRowPlace(int row);
Rect reviewFiguresPlace();  // where the figures stand while the tour's review page is up
