#pragma once
// All that a boxer of the advanced opponent has in his head for one bout: `boxer.pug`. It is made
// of the groups in ai/state/, and every rule reads and writes it directly. ai/state/core.h says how
// time is kept.

#include "ai/state/balanced.h"
#include "ai/state/body.h"
#include "ai/state/cards.h"
#include "ai/state/core.h"
#include "ai/state/corner.h"
#include "ai/state/defence.h"
#include "ai/state/feet.h"
#include "ai/state/habits.h"
#include "ai/state/intent.h"
#include "ai/state/pressure.h"
#include "ai/state/punching.h"
#include "ai/state/ropes.h"
#include "ai/state/seen.h"
#include "ai/state/slick.h"

class Fields;
class pBoxer;

struct PugilistState : PugCore,
                       PugHabits,
                       PugSeen,
                       PugMyPunch,
                       PugHits,
                       PugMood,
                       PugCorner,
                       PugBlend,
                       PugCards,
                       PugLapse,
                       PugIntent,
                       PugCombo,
                       PugCounter,
                       PugOpenings,
                       PugBlood,
                       PugClinch,
                       PugReact,
                       PugGuard,
                       PugGuardLevel,
                       PugStepIn,
                       PugStraightRuns,
                       PugCover,
                       PugWalk,
                       PugFootwork,
                       PugMoves,
                       PugPin,
                       PugPushed,
                       PugRopes,
                       PugEscape,
                       PugSlipAway,
                       PugSlick,
                       PugSlickReads,
                       PugIdleLadder,
                       PugExchange,
                       PugBalanced,
                       PugBalancedWork,
                       PugPressHands,
                       PugPressMind,
                       PugRangeWork,
                       PugRingMoves,
                       PugSituations,
                       PugBully,
                       PugEarlyKO,
                       PugHunts,
                       PugBodyCare {
    void fields(Fields& f);
};

// Gives him a record, if he has none yet: his plan, his identity, and what he remembers of you. He
// has an opponent, and there is a match.
void PugilistInit(pBoxer& boxer);
