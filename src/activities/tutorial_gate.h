#pragma once
// How far the control tutorial in the ring has come. Its step number stands in the match
// controller's `state`: the tutorial's controller is one. The rules of a fight read it, and count
// the blocked punches of its blocking drill.

#include "engine/sound.h"

class Fields;

struct TutorialDrill {
    int progress = 0;
    bool clinched = false;

    void fields(Fields& f);
};

struct TutorialDrills {
    TutorialDrill tutInside, tutClinch, tutBody, tutBlock;
    int blockAttacksCount = 0, blockAttacksCount2 = 0;  // to the head, to the body
    bool attacksLocked = false;

    void fields(Fields& f);
};

// Null: no control tutorial runs.
TutorialDrills* controlTutorial();

// What the trainer calls out, one line after the other.
struct TrainerVoice {
    Sounds success, finish, fail;
    int successIndex = 0, finishIndex = 0, failIndex = 0;  // the next line of each
    Sound successSound = nullptr, finishSound = nullptr, failSound = nullptr;  // the last one said
};

// Null: no control tutorial runs.
TrainerVoice* trainerVoice();
