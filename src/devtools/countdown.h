#pragma once
// A stopwatch, for timing a scene by hand: C asks how long, and "DONE" comes when the time is up.
// No room has one. Place it in a room's file, or type "create con_countdown 100 100".

#include <string>

#include "engine/instance.h"

class con_countdown : public Instance {
public:
    int countdown_minutes = 0, countdown_seconds = 0;

    std::string shown() const;

    void onUpdate() override;
    void onDraw() override;

private:
    void countOne();
    Timer nextSecond{this, &con_countdown::countOne};
};
