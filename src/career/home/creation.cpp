/*
 * Holds the flourish, the delayed exit and the full-screen card for making a boxer.
 * celebrateAndLeaveFor starts the exit by storing the next screen and a timer in the hub;
 * countDownToExit must then be called each frame until the screen changes.
 */
#include "career/home/creation.h"

#include <cmath>

#include "career/hub/hub.h"
#include "career/screens/continue_hint.h"
#include "data/pictures/career.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "shell/flash.h"
#include "shell/settings.h"
#include "text/draw_text.h"
#include "text/kit.h"

void celebrate() {
    sound::play(skillup, {.gain = 1.5 * settings.UIGain});
    flash.bloom = 0.85;
}

void celebrateAndLeaveFor(oCareer& hub, HubState screen) {
    celebrate();
    hub.leaveLaterFor(screen);
}

void countDownToExit(oCareer& hub) {
    // Starting from 60, the first 59 calls return here and the 60th goes on to change the screen.
    if (--hub.transitionOutTimer > 0) return;
    // This has to come before exitState is cleared below, as it reads the destination from there.
    hub.show(hub.exitState);
    hub.transitioning = false;
    hub.transitionOutTimer = Creation::transitionOutTimerInit;
    hub.exitState = HubState::none;
    ConfirmMenuEnable(hub, false, false);
}

void drawCreationCard(std::initializer_list<const char*> lineKeys) {
    const KeepPen kept;
    dimScreen(1);
    draw::sprite(sCreationAmbient, 0, 0, 0,
                 {.alpha = 0.7 + 0.15 * std::sin(gameClock.frame / 50.0)});
    Rect line = area(room::upper.left, 110, widthOf(room::upper), 30);
    // The band grows with the number of lines and ends 12 below the last. Three lines end at 196,
    // the band at 208.
    fillPlace({0, line.top - 14, room::all.right + room::all.left,
               line.bottom + 24 * double(lineKeys.size()) - 4},
              black, 0.6);
    for (const char* key : lineKeys) {
        // This compares the pointers, not the texts, to single out the heading.
        const bool first = key == *lineKeys.begin();
        drawFitted(first ? Rect{room::all.left, line.top, room::all.right, line.bottom} : line,
                   Align::centre, first ? Font::large : Font::caps, first ? pal::gold : ink::plain,
                   Loc(key));
        line.top = line.bottom + (first ? 8 : 0);
        line.bottom = line.top + 24;
    }
    drawSelectHint(centreOf(line), 400, Loc("UI_CharCreate_Continue"));
}

void Creation::fields(Fields& f) {
    f("displayTutorial", displayTutorial);
    f("tutorialPointsSpent", tutorialPointsSpent);
    f("charReEdit", charReEdit);
    f("transitioning", transitioning);
    f("transitionOutTimer", transitionOutTimer);
    f("exitState", exitState);
}
