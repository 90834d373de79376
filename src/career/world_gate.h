#pragma once
// What the game controller asks of the career's rules.

class oGame;

// ---- A new world's opponents ----

void LaddersBuildNew();                // both ladders, the player on the last place of each
void InitRandomOpponent();             // the next amateur bout's
void InitRandomBareknuckleOpponent();  // a bare-knuckle bout's

// ---- While the game runs ----

// A new boxing IQ for the booked opponent: outside the ring his mind changes.
void rerollOpponentIQ();
void careerUpdate(oGame& game);  // each frame
void careerRoomStart();          // in each new room
