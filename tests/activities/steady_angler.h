#pragma once
// A player on the lake, for tests and whole careers. He knows where the fish swim, but only presses
// buttons: pad 0, and no reel.
//
//     goFishing(1);    // from wherever he is in the outing, to the wipe that takes him home
//     goFishing(0);    // the same without a catch

#include <cmath>

#include "activities/jobs/boat.h"
#include "career/screens/popups.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/frame.h"
#include "engine/world.h"
#include "shell/session.h"

class SteadyAngler {
public:
    explicit SteadyAngler(int fishWanted) : fishWanted(fishWanted) {}

    void playFrame() {
        decide(*first<oBoat>());
        runFrame();
        for (int button = 0; button < devices::padButtons; ++button)
            devices::padButton(0, Button(button), false);
        lean(0);
    }

private:
    using Button = devices::PadInput;
    using State = oBoat::State;

    static void tap(Button button) {
        if (gameClock.frame % 8 == 0) devices::padButton(0, button, true);
    }
    static void lean(double side) { devices::padStick(0, Button::l3, {side, 0}); }

    void decide(const oBoat& boat) {
        if (popupIsOpen() || boat.confirmDisplay) return tap(Button::south);
        if (boat.state == State::catchInHand) return tap(Button::west);
        const Ref<oFish> fish = first<oFish>();
        if (boat.fishingIntro || !fish || std::ssize(body.fishCaught) >= fishWanted)
            return tap(Button::start);

        const double ahead = (fish->x - boat.x) * boat.facing;
        const bool inReach = ahead > 30 && ahead < 250;
        if (boat.state == State::rowing)
            inReach ? tap(Button::east) : lean(ahead > 0 ? boat.facing : -boat.facing);
        if (boat.state == State::standing && !inReach) return tap(Button::east);
        if (boat.state == State::standing && (!boat.powerMiniGame || boat.rodPower > 0.7))
            tap(Button::west);
        if (boat.state == State::lineOut) workLine(boat, *boat.line, *fish);
    }

    // He casts past the fish and draws the hook back over him. Then he pulls in spells.
    void workLine(const oBoat& boat, const oFishingBobber& line, const oFish& fish) {
        if (boat.canCatch) return tap(Button::north);
        if (line.bite) {
            pulls = line.pullStrain < (pulls ? 0.9 : 0.5);
            return lean(pulls ? -boat.facing : 0);
        }
        if (line.y < lake::waterLine) return;
        const double past = (line.x + 25 * line.hspd - fish.x) * boat.facing;
        if (past > 5) lean(-boat.facing);
        if (past < -40 || std::abs(line.x - boat.x) < 20) tap(Button::north);
    }

    const int fishWanted;
    bool pulls = false;
};

// False: he never gets off the lake. After five minutes he gives up on the fish.
inline bool goFishing(int fishWanted) {
    for (SteadyAngler angler : {SteadyAngler(fishWanted), SteadyAngler(0)}) {
        for (int frames = 0; frames < 300 * second && exists<oBoat>(); ++frames) angler.playFrame();
    }
    return !exists<oBoat>();
}
