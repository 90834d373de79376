#pragma once
// The fighters who are there at each start: the quick fight's roster, the career's opponents, the
// rivals and the sparring partners.

#include <array>
#include <vector>

#include "data/fighter.h"

struct Cast {
    std::vector<FighterRef> existingFighter;  // the quick fight's; custom ones stand at the end
    int existingFighterBaseCount = 0;         // how many are built in
    std::vector<FighterRef> rosterFighter;    // the sixty whom a new career may meet

    // The story's
    FighterRef crandle;
    FighterRef vadaze;
    FighterRef jHardman;
    FighterRef rivera;
    FighterRef kHardman;
    std::array<FighterRef, 4> rivals;  // rivera, kHardman, crandle, jHardman

    FighterRef sparringPartner;  // in the control tutorial
    FighterRef sparPartnerOutboxer;
    FighterRef sparPartnerPressure;
    FighterRef sparPartnerBalanced;

    void fields(Fields& f);
};

extern Cast cast;
