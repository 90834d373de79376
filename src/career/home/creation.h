#pragma once
// What the skills and the appearance screens share. A new player passes through both to make his
// boxer, and the guided tour can send him round again.

#include <array>
#include <initializer_list>

#include "career/hub/state.h"
#include "data/fighter.h"

class Fields;
class oCareer;

struct Creation {
    // 0: the card before the skills is up. 1: the boxer is being made.
    std::array<bool, 2> displayTutorial = {};
    Skills tutorialPointsSpent = {};  // given back if he wants to change his boxer
    bool charReEdit = false;          // he does

    // After a Yes the screen stays for a second.
    static constexpr int transitionOutTimerInit = 60;
    bool transitioning = false;
    int transitionOutTimer = transitionOutTimerInit;
    HubState exitState = HubState::none;

    bool boxerIsUnmade() const { return displayTutorial[0] && displayTutorial[1]; }
    void leaveLaterFor(HubState screen) {
        transitioning = true;
        transitionOutTimer = transitionOutTimerInit;
        exitState = screen;
    }

    void fields(Fields& f);
};

void celebrate();  // a fanfare and a flash
void celebrateAndLeaveFor(oCareer& hub, HubState screen);
void countDownToExit(oCareer& hub);  // each frame while it is `transitioning`

// Covers the screen with what the next step is about. The first line is its heading.
void drawCreationCard(std::initializer_list<const char*> lineKeys);
