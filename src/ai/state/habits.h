#pragma once
// Your habits, as far as he has seen them, and the names of their buckets.

#include <array>

#include "ai/knowledge/tally.h"

// What you do after a punch.
namespace AfterPunch {
enum { moreStraights, moreBentArm, backedOff, stayed, movedOff, clinched, pushed };
}
namespace OnRopes {
enum { wentUp, wentDown, dashed, clinched, pushed, punchedOut, coveredUp };
}
// What you do when you are hurt, or tired.
namespace WhenLow {
enum { clinched, swung, coveredUp, ran };
}
// What you throw when you step in.
namespace StepEntry {
enum { jabAlone, straightFirst, oneTwo, otherFirst, nothing };
}
// Where you go while he escapes along the ropes.
namespace CutOff {
enum { up, down, stayed };
}
// What you do about his punch.
namespace Defended {
enum { notAtAll, guardHigh, guardLow, slipped, leanedBack, steppedBack, sideStepped };
}
// What you do about his foot feint.
namespace FootBite {
enum { nothing, punched, backedOff };
}
// The buckets of a tally that asks a question.
namespace Habit {
enum { no, yes };
}

struct PugHabits {
    // By attack type.
    // All; the first of an exchange; your counters.
    PugilistTally punches{6}, opener{6}, counterPunch{6};
    std::array<PugilistTally, 6> follow = {{{6}, {6}, {6}, {6}, {6}, {6}}};  // by the punch before

    // 0 head, 1 body.
    PugilistTally level{2}, guard{2};                         // of your punches; of your guard
    std::array<PugilistTally, 2> levelFollow = {{{2}, {2}}};  // by the level before

    // With buckets of their own.
    PugilistTally afterExchange{7}, afterLand{7};  // AfterPunch: any; one that landed
    PugilistTally ropes{7};                        // OnRopes
    PugilistTally hurt{4}, tired{4};               // WhenLow
    PugilistTally stepEntry{5}, cutOff{3}, defence{7}, footBite{3};

    // Yes or no.
    PugilistTally pressure{2};  // you walk him down
    // His punch off a dash lands; his keep-off jab does.
    PugilistTally dashWork{2}, keepOffWork{2};
    PugilistTally ropeWork{2};             // pinned, he lands rather than is hit
    PugilistTally feints{2}, seedBite{2};  // you bite on a feint; on his set-up
    PugilistTally middle{2};               // you land straight down his line
    PugilistTally counterHabit{2};         // you punch right after he has
    PugilistTally waits{2};                // up close you wait behind your guard
    PugilistTally masher{2};               // five punches or more in an exchange

    PugilistRhythm lull;      // frames between your exchanges
    PugilistRhythm exchange;  // punches in one
};
