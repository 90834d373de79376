#pragma once
// The wipe between two rooms: black squares sweep over the screen from the left, the room changes
// behind them, and they shrink away together. One wipe is one committed change: while it runs,
// further requests are ignored and menus hear no keys.

#include "engine/instance.h"
#include "engine/rooms.h"

// With `fullCol` the old room turns black at once.
void Transition(RoomId room, bool fullCol = false);

class oTransition : public Instance {
public:
    int state = 0;  // 0 covering, 1 uncovering
    RoomId targetRoom = RoomId::none;
    bool fullCol = false;
    double subImageIndex = 0;  // how far the squares have grown

    void onCreate() override { persistent = true; }
    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;
};
