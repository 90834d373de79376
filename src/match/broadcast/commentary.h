#pragma once
// The man at the microphone, with a friend who has boxed himself. A cue stands in his `state`; on
// his next update he says a line of it and is idle again. While he is idle he finds something to
// say by himself.

#include "engine/instance.h"
#include "engine/sound.h"
#include "match/broadcast/cue_gate.h"

class oControl;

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

bool commentatorSpeaks();
void hushCommentary();

// Whether the bout is on the air: not in the street, a yard, a cellar, the gym or an empty hall.
bool CommentaryArena();
