#pragma once
// How a bout comes about: whom the player may call out, what a booking fixes, and where they meet.

#include "data/career/people.h"

// Of his licence; an amateur has no use for them.
Ladder& playersLadder();
int playersPlace();

bool isWithinReach(int place);  // anybody below him, and five places up

enum class Challenge { accepted, ignored, notTheContender };
Challenge challenge(int place);

// Fixes opponent, purse and weight, and skips to the Sunday of the fight week.
void bookBout(int place);
void callOffBout();  // and whatever was agreed about it
// The mail that names something which the man really carries; -1: he is clean.
int contrabandEmailPick(const Fighter& fighter);

// The opponent is whoever stands on the booked man's place now. If that is the player, his
// neighbour steps in.
void refreshOpponent();
// Arena, rounds and the opponent's record, by the kind of the next bout.
void setUpNextBout();
