#pragma once
// How far the player has come in each drill of the lesson in the ring. No drill runs twice, so
// nothing here is ever reset.

class Fields;

namespace lesson {

constexpr int fewReps = 3, manyReps = 5;  // how often a move is asked for

struct Drill {
    int progress = 0;     // its phase; in 0 the trainer begins to explain
    bool finish = false;  // only the way to the next drill is left

    void fields(Fields& f);
};

struct Footwork : Drill {
    enum { forward = 1, arrived, backward, returned, corners, cornersDone, done };
    int cornerCount = 0;  // 1 once the corners' markers show
    void fields(Fields& f);
};
struct Jabs : Drill {
    int jabCount = 0;
    void fields(Fields& f);
};
struct Straights : Drill {
    int straightCount = 0;
    void fields(Fields& f);
};
struct Hooks : Drill {
    int hookCountLeft = 0, hookCountRight = 0;
    void fields(Fields& f);
};
struct Uppercuts : Drill {
    int uppercutCountLeft = 0, uppercutCountRight = 0;
    void fields(Fields& f);
};
struct PeekABoo : Drill {
    static constexpr int full = 100;
    double peekCount = 0;  // the meter: frames of weaving
    void fields(Fields& f);
};
struct Haymakers : Drill {
    int haymakerCount = 0;
    void fields(Fields& f);
};
struct Overhands : Drill {
    int overhandCount = 0;
    void fields(Fields& f);
};
struct SideSteps : Drill {
    int stepCount = 0;
    void fields(Fields& f);
};
struct Planting : Drill {
    enum { plant = 1, leanBack, leanIn, probe, done };
    int probeCount = 0;
    void fields(Fields& f);
};
struct BodyWork : Drill {
    enum { ducks = 1, inTheAir, onThePartner, done };
    int duckCount = 0, bodyCount = 0, drainCount = 0;
    void fields(Fields& f);
};
struct InsideWork : Drill {
    enum { walkIn = 1, punches, done };
    int insideCount = 0;
    bool insideDisplay = false;         // he has reached his partner,
    double insideX = -1, insideY = -1;  // and stood here
    void fields(Fields& f);
};
struct Dashes : Drill {
    enum { away = 1, towards, done };
    int backwardDashCount = 0, forwardDashCount = 0;
    void fields(Fields& f);
};
struct Slips : Drill {
    int slipCountLeft = 0;  // to either side
    void fields(Fields& f);
};
struct Holding : Drill {
    enum { pushes = 1, clinch, breakOut, done };
    int pushCount = 0, clinchPunchCount = 0;
    bool clinched = false, finalPush = false;
    void fields(Fields& f);
};
struct Blocks : Drill {
    enum { highGuard = 1, lowGuard, headShots, bodyShots, done };
    int blockCount = 0, duckBlockCount = 0;             // guards raised, high and low
    int blockAttacksCount = 0, blockAttacksCount2 = 0;  // punches stopped, high and low

    bool underFire() const {
        return (progress == headShots && blockAttacksCount < fewReps) ||
               (progress == bodyShots && blockAttacksCount2 < fewReps);
    }
    void fields(Fields& f);
};
struct Rocked : Drill {
    enum { chinOut = 1, survive, survived, done };
    bool rockedPlayer = false;
    void fields(Fields& f);
};
struct Floored : Drill {
    enum { downAndUp = 1, standing, onTheMarks, done };
    bool knockedDown = false;
    void fields(Fields& f);
};
struct Spar : Drill {
    int timer = 60;  // seconds left
    void fields(Fields& f);
};

struct Records {
    Footwork tutIntro;
    Drill tutStamina1;  // the displays are explained
    Jabs tutJab;
    Straights tutStraight;
    Hooks tutHook;
    Uppercuts tutUppercut;
    PeekABoo tutPeek;
    Haymakers tutHaymaker;
    Overhands tutOverhand;  // the bully's and the balanced boxer's
    SideSteps tutSidestep;
    Planting tutPlant;
    BodyWork tutBody;
    InsideWork tutInside;
    Dashes tutDodging;
    Slips tutSlipping;
    Holding tutClinch;
    Blocks tutBlock;
    Rocked tutRocked;
    Floored tutKnockdown;
    Spar tutSpar;

    void fields(Fields& f);
};

// What keeps a move that lasts many frames from counting more than once.
struct Latches {
    int lastCountedAttackID = -1;
    bool wasAttacking = false, wasDodging = false, validSlip = false;
    bool canSlip = true;         // the stick was let go of since the last weave
    bool attacksLocked = false;  // the count is reached: no further punch until the next pause

    void fields(Fields& f);
};

// All in frames, each with the value that it starts from.
struct Waits {
    int opponentAttackTimer = 180, opponentAttackTimerInit = 180;  // the partner's count, 2 a frame
    int attackTimer = 15, attackTimerInit = 15;                    // from its end to his punch
    bool opponentAttacking = false;
    bool canExit = false;  // `exitTimer` has run out since the trainer's last word
    int transitionTimer = 60, transitionTimerInit = 60;  // after the last move of a set
    int rockedTimer = 40, rockedTimerInit = 40;          // "Ouch!" shows down to 0
    int tbTimer = 10;                                    // until the tip on getting up
    int newTimer = 180, newTimerInit = 180;              // the count before the spar, 2 a frame
    bool canSpar = false;
    int sparTimer = 60, sparTimerInit = 60;  // of the spar's present second

    void fields(Fields& f);
};

}  // namespace lesson
