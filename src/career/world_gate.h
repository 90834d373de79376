#pragma once
// What the game controller asks of the career's rules.

#include "data/career/people.h"

// ---- A new world's opponents ----

void LaddersBuildNew();                // both ladders, the player on the last place of each
void InitRandomOpponent();             // the next amateur bout's
void InitRandomBareknuckleOpponent();  // a bare-knuckle bout's

// ---- A new career ----

void CareerLaddersNew(bool useRoster);  // with the player's own roster as the professionals
void DestinyRoll();                     // each skill gets a hidden cap

// ---- A career that was just loaded ----

// Each belt of the ladder has a holder: the player, or somebody near the top.
void LadderBeltsRepair(Ladder& ladder, int firstBelt, int lastBelt);
void AvoidedEnsure();  // one professional is avoided by the champions

// ---- While the game runs ----

// A new boxing IQ for the booked opponent: outside the ring his mind changes.
void rerollOpponentIQ();

// While the player's heart races, it is harmed each time this has run out. In frames.
struct HeartStrain {
    int heartDamageTimerInit = 100;
    int heartDamageTimer = 100;
};
void careerUpdate(HeartStrain& strain);  // each frame
void careerRoomStart();                  // in each new room
