#pragma once
// The man at the microphone. Whoever sees something worth a remark writes a cue into his `state`;
// on his next update he says a line of it and is idle again. Cues don't queue: the last one counts.

#include "engine/instance.h"
#include "engine/sound.h"

namespace Cue {
enum {
    waiting = 0,
    rightHand = 2,
    jab = 3,
    chosenLine = 4,  // the one in `currentSound`
    knockdown = 6,
    heavyShot = 7,
    cut = 8,
    blood = 9,
    agility = 10,
    idle = 13,
    countOfEight = 14,
    towel = 15,
    stoppage = 16,
    frustration = 17,
    rocked = 18,
    decision = 20,
    roundStarts = 21,
    hook = 22,
    uppercut = 23,
    suspiciousCut = 25,
    oddRecovery = 26,
    hardBelly = 27,
    onTheRopes = 28,
    suspiciousPower = 29,
    draw = 31,
    knockout = 32,
    corner = 35,
    disqualification = 36,
    headbutt = 37,
    flashKnockout = 38,
    scorecard = 39,
};
}

class oCommentary : public Instance {
public:
    int state = Cue::waiting;
    Sound currentSound = nullptr;    // the line that was said last
    Sound scorecardSound = nullptr;  // what cue 39 says
    int weirdCounter = 0;            // odd recoveries so far
    int bodyCounter = 0;             // shots to a belly that doesn't mind
    bool bodyComment = false;

    void fields(Fields& f) override;
};

// The three ways to offer a cue. Nothing happens where there is no commentary.
void cue(int cue);         // always
void cueIfIdle(int cue);   // when no line is being said and no other cue waits
void cueIfQuiet(int cue);  // when no line is being said

// Whether the bout is on the air: not in the street, a yard, a cellar, the gym or an empty hall.
bool CommentaryArena();
