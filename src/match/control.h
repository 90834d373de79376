#pragma once
// The match controller runs a bout: presentation, rounds, breaks, counts, the end. A fight's room
// places one. Its members are the bout's record (fight/control.h and match/match_record.h); what it
// does in each of its states stands in match/flow/.

#include "fight/control.h"
#include "match/match_record.h"
#include "text/labels/control.h"

class oControl : public pControl,
                 public ControlLabels,
                 public Ringside,
                 public Opening,
                 public Outro,
                 public Banner,
                 public BoutEnd,
                 public RoundClock,
                 public FoulCall,
                 public FightTotals,
                 public CountState,
                 public CornerState,
                 public EyeBlood,
                 public PauseGags {
public:
    void onCreate() override;
    void onRoomStart() override;
    void onUpdate() override;
    void onEndUpdate() override;
    void onDraw() override {}
    void onDrawScreen() override;
    void onRoomEnd() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

    bool startPressed() const { return keys[0].keyStart || keys[1].keyStart; }
    bool startHeld() const { return keys[0].keyStartHeld || keys[1].keyStartHeld; }

    // These timers run on while the game is paused.
    Timer roundClock{this, &oControl::tickRound};
    Timer gruntPause{this, &oControl::allowGrunt};
    Timer cornerClock{this, &oControl::tickCorner};
    Timer blink{this, &oControl::flipTick};
    Timer fastBlink{this, &oControl::flipTick2};

protected:
    void tickRound();
    void allowGrunt();
    void tickCorner();
    void flipTick();
    void flipTick2();
};

// An object without behaviour that the ring camera follows.
class oCameraFollowIcon : public Instance {
public:
    void onDraw() override {}
};

// The five halls whose bouts are on television, with commercials, commentary and replays.
bool boutIsOnAir();

// ---- Questions that everybody round the ring asks ----

bool FightStoppageUnderway();  // the towel flies, or the referee walks to a boxer to stop it
bool RefereeCallsFouls();      // not in the street, in a spar, or between the actions
// Takes a boxer out of play; one who is going down finishes his fall.
void BoxerToCutsceneUnlessDown(pBoxer& boxer);
