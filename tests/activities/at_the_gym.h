#pragma once
// The whole game, at the gym's door of a new career, with a pad.

#include "../career/running_career.h"
#include "app/init.h"
#include "career/hub/hub.h"
#include "data/room_names.h"
#include "engine/life.h"
#include "shell/transition.h"
#include "steady_trainee.h"

class AtTheGym : public RunningCareer {
protected:
    using Button = devices::PadInput;

    void SetUp() override {
        KeptFiles::SetUp();
        goToRoom(rm_init);
        engine::changeRoom();
        devices::padFound(0);
        frames(3);
        press(Button::south);
        first<oInit>()->state = 1;
        beginAgain();
        goToRoom(rm_career);
        arrive();
    }

    static void frames(int count) {
        while (count-- > 0) runFrame();
    }
    static void press(Button button) {
        devices::padButton(0, button, true);
        runFrame();
        devices::padButton(0, button, false);
        runFrame();
    }
    // Until the wipe has gone and a new hub listens.
    static void arrive() {
        do runFrame();
        while (exists<oTransition>());
        frames(30);
    }

    // From the hub: a row of the gym's door, and a line of its choice of drills.
    static void choose(int row, int line) {
        oCareer& hub = *first<oCareer>();
        hub.show(HubState::gym);
        hub.gymIndex = row;
        press(Button::south);
        while (line-- > 0) press(Button::down);
        press(Button::south);
    }
    // The same, up to the first frame in which the drill is played.
    template <class Drill>
    static Drill& begin(int row, int line) {
        choose(row, line);
        arrive();
        for (SteadyTrainee trainee; !first<Drill>()->isTraining();) trainee.playFrame();
        return *first<Drill>();
    }
};
