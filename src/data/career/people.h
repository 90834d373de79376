#pragma once
// The people of the running career: the player, his opponent, the two ladders and the rivals.

#include <array>
#include <string>

#include "data/fighter.h"

inline constexpr int proFighterNum = 61;  // places on each ladder, the player's included

using Ladder = std::array<FighterRef, proFighterNum>;  // best first: the index is the ranking

struct People {
    FighterRef fighterPlayer;
    FighterRef fighterOpponent;  // often the very record of a ladder entry or a rival
    std::string myName = "Default";
    std::string careerID;  // tells careers apart
    Ladder proFighter;
    Ladder bkFighter;

    // The amateur rivals; the lists go by `cast.rivals`.
    bool foughtRivera = false;
    bool foughtKHardman = false;
    bool foughtCrandle = false;
    bool foughtJHardman = false;
    std::array<int, 4> rivalMetYear = {-1, -1, -1, -1};
    std::array<int, 4> rivalProDueYear = {-1, -1, -1, -1};
    std::array<bool, 4> rivalProEntered = {};
    bool rivalsDueRolled = false;

    void fields(Fields& f);
};

extern People people;
