#pragma once
// The camera. In a bout it follows the two boxers and sees more the farther apart they are; at a
// drill or a job it stands beside the machine; menus it shows as they are. It also hears for the
// player: what he sees is where he sits.

#include "engine/instance.h"

class oCamera : public Instance {
public:
    double _w = 800, _h = 450;  // what it sees of the room; a bout: with the boxers 200 px apart
    double zoom_level = 1;
    double moveToX = 0, moveToY = 0;
    static constexpr double cameraPanSpeedInit = 0.15;
    double cameraPanSpeed = cameraPanSpeedInit;  // share of the way in a frame

    // It looks up at the hall first, and comes down to the ring when the presentation is over.
    double startY = 132;

    bool shake = false;
    static constexpr double shakeAmountInit = 3;
    double shakeAmount = shakeAmountInit;
    Timer calm{this, &oCamera::endShake};

    void onCreate() override { persistent = true; }
    void onRoomStart() override;
    void onUpdate() override;
    void onDraw() override {}
    void fields(Fields& f) override;

private:
    void look();
    void endShake() { shake = false; }
};
