#pragma once
// Whoever sees something worth a remark gives the man at the microphone a cue. Cues don't queue:
// the last one counts.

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

// The ways to offer a cue. Nothing happens where there is no commentary.
void cue(int cue);          // always: it cuts him off
void cueIfIdle(int cue);    // when he says nothing, and no other cue waits
void cueIfQuiet(int cue);   // when he says nothing, and nothing follows his last line
void cueIfSilent(int cue);  // when he says nothing, whatever he had in mind

// What he wonders at when he has seen it often enough.
void wonderAtHardBelly();  // a punch to the body does nothing
void wonderAtRecovery();   // a dazzled boxer has himself in hand again
