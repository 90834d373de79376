#pragma once
// What a spar costs. Partners charge by what the player can earn in a bout.

#include "activities/gym/sparring.h"

struct SparBill {
    double rounds = 0, skill = 0, tape = 0;

    double total() const { return rounds + skill + tape; }
};
SparBill SparPrice(const SparChoice& choice);
double fineForPartner();  // for a partner who gets hurt

bool SparCampOpponentBooked();
bool SparTapeOwned();                                     // of the booked man
const char* SparBlockedReason(const SparChoice& choice);  // a key; null when nothing is in the way
