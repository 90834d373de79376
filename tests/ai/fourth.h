#pragma once
// A bout in the fourth difficulty, for tests. The advanced opponent drives blue; red stands still
// until a test moves him.

#include "../fight/ring.h"
#include "ai/mode_switch.h"
#include "ai/words.h"
#include "fight/difficulty.h"
#include "fight/punch_start.h"

class Fourth : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        settings.difficulty = Difficulty::hard;
        pugilistSwitch = {.pugilist = true, .pugilistLoaded = true};
        ApplyDifficultyTuning();
        meet(BoxingStyle::slick);
    }

    // A new bout against a man of this style, so far apart, with his walk from the bell behind him.
    void meet(BoxingStyle style, double distance = 60, Controller other = Controller::passive) {
        people.fighterOpponent->boxingStyle = style;
        enter(other, Controller::computer);
        place(distance);
        pug().opening = false;
    }

    Mind mind() { return Mind(*blue); }  // as they stand now
    PugilistState& pug() { return *blue->pug; }
    PlanRecord& plan() { return *pug().planOwn; }  // his own: change it freely

    void redThrows(AttackType punch, Level level = Level::head) {
        red->ducking = level == Level::body;
        BoxerPunchStart(*red, punch);
    }
};
