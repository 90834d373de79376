#pragma once
// The match controller runs a bout: presentation, rounds, breaks, counts, the end. A fight's room
// places one. Its members are the bout's shared record (match/match_record.h).

#include "match/match_record.h"

class oControl : public Instance,
                 public MatchCore,
                 public BoutEnd,
                 public RoundClock,
                 public RoundCounters,
                 public Fouls,
                 public FightTotals,
                 public CountState,
                 public CornerState,
                 public EyeBlood,
                 public PauseGags {
public:
    void onCreate() override;
    void onUpdate() override;
    void fields(Fields& f) override;

    // 0 for player one's boxer, else 1.
    int sideOf(const pBoxer& boxer) const;
};

// An object without behaviour that the ring camera follows.
class oCameraFollowIcon : public Instance {};

// ---- Questions that everybody round the ring asks ----

bool FightStoppageUnderway();  // the towel flies, or the referee walks to a boxer to stop it
bool RefereeCallsFouls();      // not in the street, in a spar, or between the actions
// Out of play; who is going down falls on.
void BoxerToCutsceneUnlessDown(pBoxer& boxer);
