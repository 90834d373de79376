#pragma once
// The fan who comes by parachute and ends the bout: it is a draw.

#include "engine/instance.h"

class oFanman : public Instance {
public:
    double hspd = 0, vspd = 0;
    double moveSpd = 1.2;
    double targetX = -1, targetY = -1;
    int state = 0;  // 0 flying, 1 crashed
    int endMatchTimer = 240, endMatchTimerInit = 240;

    void onCreate() override;
    void onUpdate() override;
    void fields(Fields& f) override;
};
