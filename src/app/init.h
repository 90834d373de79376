#pragma once
// The start-up object, the first of all instances. It makes the game ready before anything else is
// created, shows a word of welcome, and then plays the music for the rest of the run.

#include "engine/instance.h"
#include "input/key_state.h"

class oInit : public Instance, public KeyState {
public:
    static constexpr int setupTimerInit = 1200;

    int state = 0;  // 0 the welcome, 1 afterwards
    int setupTimer = setupTimerInit;

    void onCreate() override;
    void onUpdate() override;
    void onRoomStart() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    bool mayGoOn() const { return setupTimer <= setupTimerInit - 60; }
};
