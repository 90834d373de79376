/*
 * Swaps or shifts fighters on a ladder, then works out all purses again from the new rankings.
 * Moves of the player also update his stored place and put his name on his entry.
 */
#include "career/world/ladder/rankings.h"

#include <utility>

#include "career/world/ladder/ladders.h"
#include "data/career/record.h"

static void exchange(Ladder& ladder, int place, int otherPlace) {
    std::swap(ladder[place], ladder[otherPlace]);
    ladder[place]->ranking = place;
    ladder[otherPlace]->ranking = otherPlace;
    LadderPursesRefresh(ladder);
}

void RankPlayerSwap(Ladder& ladder, int place) {
    // The inner exchange stores the new place and hands back the old one. Going from 9 to 4, it
    // calls exchange(ladder, 9, 4).
    exchange(ladder, std::exchange(playersPlace(ladder), place), place);
    ladder[place]->nameID = people.myName;
}

void RankChallengerTakesPlace(Ladder& ladder, int challengersPlace) {
    // The target is passed by value, so it holds still while ladderMove() updates the player's
    // place.
    ladderMove(ladder, challengersPlace, playersPlace(ladder));
    playersEntry(ladder)->nameID = people.myName;
    LadderPursesRefresh(ladder);
}

void RankAIFighterSwap(int place, int otherPlace) {
    // Doesn't touch the player's stored place, so neither of the two may be his entry.
    if (place != otherPlace) exchange(people.proFighter, place, otherPlace);
}

std::vector<int> ProFighterBelts(int place) {
    const bool isPlayer = place == people.fighterPlayer->ranking;
    std::vector<int> held;
    for (const int belt : proBelts) {
        // His ladder entry holds no belts, so his are read from the record.
        if (isPlayer ? record.champion[belt] : people.proFighter[place]->belt[belt] != noBelt)
            held.push_back(belt);
    }
    return held;
}
