#pragma once
// The man at the microphone, with a friend who has boxed himself. Whoever sees something worth a
// remark writes a cue into his `state`; on his next update he says a line of it and is idle again.
// Cues don't queue: the last one counts. While he is idle he finds something to say by himself.

#include "engine/instance.h"
#include "engine/sound.h"

class oControl;

namespace Cue {
enum {
    waiting = 0,  // for the card of the first round
    rightHand = 2,
    jab = 3,
    chosenLine = 4,  // the one in `currentSound`
    knockdown = 6,
    heavyShot = 7,
    cut = 8,
    blood = 9,
    agility = 10,
    stopTheFight = 12,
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
    banter = 24,
    suspiciousCut = 25,
    oddRecovery = 26,
    hardBelly = 27,
    onTheRopes = 28,
    suspiciousPower = 29,
    stoppedByDoctor = 30,
    draw = 31,
    knockout = 32,
    quits = 33,
    stoppedByReferee = 34,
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
    Sound currentSound = nullptr;    // the line that was said last; none: nothing is to follow it
    Sound scorecardSound = nullptr;  // the line for Cue::scorecard
    int weirdCounter = 0;            // odd recoveries so far
    int bodyCounter = 0;             // body punches that met an iron belt
    bool bodyComment = false;

    // What he has said in this bout, and won't say again.
    bool slipUp = false, fanman = false;
    bool tooMuchPunishment = false, lotsOfPunches = false, heavyPunches = false, haymaker = false;
    bool lotsOfHeart = false, chipaway = false, hateJudgeDone = false;
    int hateJudgeRound = 6, hateJudgeAt = 0;  // when he has had enough of a bad judge
    int factSlot = -1;                        // the round in which he told how it stands

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override {}
    void fields(Fields& f) override;

    bool speaks() const { return sound::isPlaying(currentSound); }

private:
    void say(Sound line);
    Sounds linesOf(int cue, const oControl& control);
    void followUp(const oControl& control);
    Sounds remark(const oControl& control);
};

// The ways to offer a cue. Nothing happens where there is no commentary.
void cue(int cue);          // always: it cuts him off
void cueIfIdle(int cue);    // when he says nothing, and no other cue waits
void cueIfQuiet(int cue);   // when he says nothing, and nothing follows his last line
void cueIfSilent(int cue);  // when he says nothing, whatever he had in mind

bool CommentatorSpeaks();
void HushCommentary();

// Whether the bout is on the air: not in the street, a yard, a cellar, the gym or an empty hall.
bool CommentaryArena();
