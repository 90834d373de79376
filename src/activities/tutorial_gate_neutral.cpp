// While no control tutorial runs.

#include "activities/tutorial_gate.h"

#include "engine/fields.h"

void TutorialDrill::fields(Fields& f) {
    f("progress", progress);
    f("clinched", clinched);
}

void TutorialDrills::fields(Fields& f) {
    f("tutInside", tutInside);
    f("tutClinch", tutClinch);
    f("tutBody", tutBody);
    f("tutBlock", tutBlock);
    f("blockAttacksCount", blockAttacksCount);
    f("blockAttacksCount2", blockAttacksCount2);
    f("attacksLocked", attacksLocked);
}

// Both answers are null here, so a caller has to test the pointer before it reads a drill, a count
// or `attacksLocked` through it.
TutorialDrills* controlTutorial() { return nullptr; }
TrainerVoice* trainerVoice() { return nullptr; }
