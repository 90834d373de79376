#pragma once
// A bout for tests, from the first bell on, with a pad in player one's hands.

#include "data/career/economy.h"
#include "data/career/progress.h"
#include "data/career/record.h"
#include "data/career/story.h"
#include "engine/binding.h"
#include "fight/ring.h"
#include "match/officials/referee.h"
#include "match/officials/scorecard.h"
#include "shell/transition.h"

class WholeBout : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        devices::padFound(0);
        binding::usePad(0, 0);
    }

    // Enters a hall, and the round begins at once. Nobody comes by parachute.
    void begin(RoomId hall, bool career = false) {
        session.careerMode = career;
        story.cutsceneParachuteGuyNews.completed = true;
        bout.quickController1 = -1;
        bout.quickController2 = 0;
        booking.thisArena = hall;
        goToRoom(hall);
        runFrame();
        control = first<oControl>();
        red = control->p1;
        blue = control->p2;
        control->commercial = -1;
        control->introState = IntroState::over;
        control->taleTape = true;
        endSequences();
        control->state = MatchState::toMarks;
        red->x = ring::cornerX[0];
        blue->x = ring::cornerX[1];
        until(MatchState::fighting);
    }

    void press(devices::PadInput input) {
        devices::padButton(0, input, true);
        runFrame();
        devices::padButton(0, input, false);
        runFrame();
    }

    // How many frames it takes; a failure after `most`.
    int until(int state, int most = 3000) {
        int count = 0;
        while (control && control->state != state && count < most) {
            runFrame();
            ++count;
        }
        EXPECT_TRUE(control && control->state == state) << "never came to state " << state;
        return count;
    }

    // Start, until the player has left the hall.
    RoomId leave() {
        const RoomId hall = currentRoom().id;
        for (int i = 0; i < 300 && inRoom(hall); ++i) {
            press(devices::PadInput::start);
            frames(8);
        }
        return currentRoom().id;
    }
};
