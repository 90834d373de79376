#pragma once
// The match controller as the boxers know it. The one that runs a bout inherits this, and has much
// of its own besides (match/control.h).

#include "engine/instance.h"
#include "fight/match_types.h"

class Fields;
class pBoxer;

// Boxers and hit volumes count here; the corner clears it.
struct RoundCounters {
    PerSide<int> missedPunches = {};
    PerSide<int> movementDrain = {};
    PerSide<int> gutShotsTaken = {};
    PerSide<int> numberOfRocks = {};  // suffered by that side
    PerSide<int> numberOfTimesHitTheCanvas = {};

    void fields(Fields& f);
};

class pControl : public Instance, public RoundCounters {
public:
    int state = MatchState::presentation;  // a MatchState
    Ref<pBoxer> p1, p2;                    // left and right
    int currentRound = 1;                  // from 1; one more after each bell
    int numberOfRounds = 0;
    double countdown_seconds = 0;  // until that bell
    double countdown_minutes = 0;  // always 0

    PerSide<int> clinchAmount = {};    // boxers count it, a foul and the bell clear it
    PerSide<int> clinchWarnings = {};  // in this round; from the second on they cost points
    int clinchMaxThresh = 0;           // more clinches than this are a foul
    PerSide<int> headbuttTotal = {};   // of the whole bout

    void fields(Fields& f) override;

    double secondsLeft() const { return countdown_minutes * 60 + countdown_seconds; }
    // 0 for player one's boxer, else 1.
    int sideOf(const pBoxer& boxer) const;
    pBoxer& boxerOf(int side) const;
};
