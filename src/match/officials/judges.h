#pragma once
// The judges: who scores the bout, and what a round is worth to each of them.

class oControl;

// ---- Before the bout ----

// Draws one of the professional judges into bout.thisJudge. With `titleBias`, the title judge is
// likelier when a belt is in the ring.
void SetJudge(bool titleBias = false);
// The bout's own draw: amateurs are scored by amateur judges.
void SetJudgeForFight(bool titleBias = false);
bool JudgeAmateurFight();

// Whom a title judge would favour: 0 the player, 1 the opponent, -1 nobody holds a belt.
int JudgeBeltFavourite();

// ---- At the bell ----

void Calculate_Points(oControl& control);  // what both did in this round, in points
void Reset_Points(oControl& control);      // a new round: nobody has done anything yet
