#pragma once
// Two boxers in a ring, for tests. Nobody drives them until a test says so.

#include <gtest/gtest.h>

#include "app/game.h"
#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/ring.h"
#include "data/room_names.h"
#include "engine/clock.h"
#include "engine/frame.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/broadcast/sequences.h"
#include "match/control.h"
#include "shell/session.h"
#include "shell/settings.h"

class Ring : public testing::Test {
protected:
    void SetUp() override {
        makeWorld();
        for (const auto& [fighter, name] :
             {std::pair(&people.fighterPlayer, "Red"), {&people.fighterOpponent, "Blue"}}) {
            *fighter = newFighter(name, 7, {10, 10, 10, 10, 10, 10});
            (*fighter)->boxingStyle = BoxingStyle::balanced;
            (*fighter)->vitals = Fighter{}.vitals;
        }
        enter(Controller::passive, Controller::passive);
    }

    // The bout begins anew, with the fighters as they are now, and at once.
    void enter(Controller one, Controller two) {
        booking.thisArena = rm_match;
        goToRoom(rm_match);
        runFrame();
        control = first<oControl>();
        red = control->p1;
        blue = control->p2;
        red->controller = one;
        blue->controller = two;
        red->state = blue->state = BoxerState::free;
        control->commercial = -1;
        control->state = MatchState::fighting;
        endSequences();
        runFrame();
    }

    // So far apart, on one line.
    void place(double distance) {
        red->x = ring::centreX - distance / 2;
        blue->x = ring::centreX + distance / 2;
        red->y = blue->y = ring::floorY;
    }

    static void frames(int count) {
        while (count-- > 0) runFrame();
    }
    // How many frames it takes until the boxer has left the state; at most 600.
    static int framesIn(Ref<pBoxer> boxer, BoxerState state) {
        int count = 0;
        while (boxer->state == state && count < 600) {
            runFrame();
            ++count;
        }
        return count;
    }

    Ref<oControl> control;
    Ref<pBoxer> red, blue;
};
