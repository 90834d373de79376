#pragma once
// The tale of the tape: both fighters side by side, with all that can be measured of them.

#include <string>

#include "engine/instance.h"
#include "fight/match_types.h"

class oTot : public Instance {
public:
    int showStuffTimer = 120, showStuffTimerInit = 120;  // frames until style and height are shown
    PerSide<int> pose = {};

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;
};

// Feet and inches: 5'8'.
std::string heightText(double height);
