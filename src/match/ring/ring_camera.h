#pragma once
// The camera that looks into the ring: it follows the two boxers, and sees more the farther apart
// they are.

#include "engine/instance.h"

class oCamera : public Instance {
public:
    double _w = 800, _h = 450;  // what it sees of the room; the ring: when they stand 200 px apart
    double zoom_level = 1;
    double startY = 132;  // looks up at the arena first

    bool shake = false;
    double shakeAmount = 3;
    static constexpr double shakeAmountInit = 3;
    Timer calm{this, &oCamera::endShake};

    void onCreate() override { persistent = true; }
    void onRoomStart() override;
    void onUpdate() override;
    void onDraw() override {}
    void fields(Fields& f) override;

private:
    void endShake() { shake = false; }
};

// Shakes the picture, unless the player has switched that off.
void screenShake(double seconds, double amount);
