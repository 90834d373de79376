#pragma once
// The judges. Fifteen people score bouts (tables.judges); each looks at a close round in his own
// way, and none argues with a knockdown.

#include "fight/boxer/tally.h"
#include "fight/match_types.h"

class oControl;
struct Fighter;

// The rows of tables.judges.
enum {
    straightJudge,
    sloppyJudge,
    dyedHairJudge,
    darkHairJudge,
    titleJudge,
    jabJudge,
    counterJudge,
    workrateJudge,
    defenceJudge,
    powerJudge,
    firstAmateur,
    lastAmateur = 14
};

// ---- Who scores the bout ----

// Draws one of the professional judges into bout.thisJudge. With `titleBias`, the title judge is
// likelier when a belt is in the ring.
void SetJudge(bool titleBias = false);
// The bout's own draw: amateurs are scored by amateur judges.
void SetJudgeForFight(bool titleBias = false);
bool JudgeAmateurFight();

// Whom a title judge would favour: 0 the player, 1 the opponent, -1 nobody holds a belt.
int JudgeBeltFavourite();

// ---- What he sees ----

// What one boxer did in a round.
struct BoxedRound : BoxerTally {
    const Fighter* boxer = nullptr;
    double activity = 1;  // 0.1 to 1: how busy he was
    int knockdowns = 0;   // he scored
    int rocks = 0;        // how often he rocked the other one
    int deductions = 0;   // points that his fouls cost
};
using Round = PerSide<BoxedRound>;
using Score = PerSide<int>;

Round roundOf(const oControl& control);

void Calculate_Points(oControl& control);  // what the punches of the round are worth
void Reset_Points(oControl& control);      // a new round: nobody has done anything yet

// The round as somebody sees it who looks at one thing above all.
enum class Lens { points = 0, power = 1, counters = 2, workrate = 4, defence = 5 };
double CommentatorSees(Lens lens, const BoxedRound& boxer, const BoxedRound& other);

// ---- How he scores it ----

// Ten to the better man, less what the referee took.
Score judgesScore(int judge, const Round& round);
// The broadcast's own scorer, who may like one side.
Score ottosScore(int favours, const Round& round);
