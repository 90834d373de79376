#pragma once
// How far the control tutorial in the ring has come. Its LessonStep stands in the match
// controller's `state`: the tutorial's controller is one. The rules of a fight read it, and count
// the blocked punches of its blocking drill.

#include "engine/sound.h"

// Most steps are one drill. The boxer's style decides which of them he is taught.
namespace LessonStep {
enum {
    footwork = 0,
    displays = 2,  // the bars are explained; from here to `haymaker` he may punch at will
    jab = 3,
    straight = 4,
    hook = 5,
    uppercut = 6,
    bullyOverhand = 7,
    balancedOverhand = 8,
    peekABoo = 9,
    haymaker = 10,
    plantAndLean = 12,
    sideStep = 13,
    duckAndBody = 14,
    inside = 15,
    dash = 16,
    slip = 17,
    pushAndClinch = 18,
    block = 19,
    rocked = 20,
    knockdown = 21,
    spar = 22,  // a minute against a partner who fights back
    closingQuestion = 23,
    exit = 24,
};
}

bool controlTutorial();  // it runs

// What the present step lets the player begin. Outside the tutorial: everything.
bool lessonLetsPunch(bool ducking);
bool lessonLetsHold();         // push or clinch
bool TutorialAttacksLocked();  // he has thrown all the punches that the drill asked for

// The player's guard has stopped a punch.
void lessonCountsBlock(bool low);

// What the trainer calls out, one line after the other.
struct TrainerVoice {
    Sounds success, finish, fail;
    int successIndex = 0, finishIndex = 0, failIndex = 0;  // the next line of each
    Sound successSound = nullptr, finishSound = nullptr, failSound = nullptr;  // the last one said
};

// Null: no control tutorial runs.
TrainerVoice* trainerVoice();
