#pragma once
// What every rule of the advanced opponent is handed: a boxer's view of this frame. In all of ai/
// "he" is the boxer whom it drives and "you" are the other one.
//
// A step is a function `bool step(Mind&)`. True: it took the frame. It has then started a move, or
// set his speeds and guard and called PugilistWalk. False: the next step is asked. A step that
// declines may still have changed his record, and so may a question marked "keeps books"; ask
// those only where the rule does.

#include <optional>

#include "ai/knowledge/answers.h"
#include "ai/state.h"
#include "fight/boxer.h"
#include "fight/control.h"

struct Mind {
    // He has a record and an opponent, and there is a match.
    explicit Mind(pBoxer& boxer, double walk = 1);

    pBoxer& me;
    pBoxer& you;
    pControl& match;
    PugilistState& pug;
    const bool hasPlan;      // without one he only slips what he reads,
    const PlanRecord& plan;  // and this is the slick boxer's

    double walk;   // how fast his build lets him go
    double d;      // px between the two, when the frame's thinking began
    double dy;     // px that you stand below his line
    bool aligned;  // within 3 px of it

    // The decision chain fills these in; outside of it they are neutral.
    Answers answers;
    double press = 0;  // 0 to 1: how hard he presses
    double study = 0;  // 0 to 1: how much he still feels you out
};

// For hooks, which are asked about any boxer. None without a record, an opponent or a match.
std::optional<Mind> mindOf(pBoxer& boxer);
// The same, and only while the advanced opponent drives him and he has a plan.
std::optional<Mind> drivenMind(pBoxer& boxer);
