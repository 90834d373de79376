/*
 * Makes opponents who don't come from a ladder. An amateur meets the scripted rival whose turn it
 * is, or else a random man whose strength follows the player's level. meet() then copies weight
 * and purse into the booking, so both must be set on the opponent before it is called.
 */
#include "career/world/ladder/opponents.h"

#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/cast.h"
#include "data/fighter_random.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"

int AmateurOpponentLevel() {
    const int level = progress.level;
    // Up to level 5 the result is 0, and above 10 it is 2 or 3. In between it is 2 while a rival
    // is due and 0 to 2 afterwards: at level 6 with Crandle not yet fought it is 2.
    if (level <= 5) return 0;
    if (level > 10) return chance.between(2, 3);
    const bool rivalWaits = !people.foughtCrandle || (level >= 7 && !people.foughtJHardman);
    return rivalWaits ? 2 : chance.upTo(2);
}

// The scripted rival whose turn has come, if any. He fights as himself: what the bout does to him
// stays.
static FighterRef rivalWhoWaits() {
    const int level = progress.level;
    // The order of the checks is the order of the bouts. A player at level 8 who has fought none
    // of them still meets Rivera first.
    if (level >= 3 && !people.foughtRivera) return cast.rivera;
    if (level >= 4 && !people.foughtKHardman) return cast.kHardman;
    if (level > 5 && !people.foughtCrandle) {
        // Written to the cast's own fighter each time he is chosen, so until he has been fought he
        // comes with the same weight, purse and record and a fresh IQ.
        Fighter& crandle = *cast.crandle;
        crandle.weight = 209;
        crandle.boxingIQ = chance.real(10, 14);
        crandle.purse = 2807;
        crandle.boxingStyle = BoxingStyle::bully;
        fighterSetFightRecord(crandle, 10, 0, 0);
        return cast.crandle;
    }
    if (level >= 7 && !people.foughtJHardman) return cast.jHardman;
    return nullptr;
}

static FighterRef randomOpponent(int level) {
    const FighterRef opponent = newFighter();
    fighterRandomiseName(*opponent);
    fighterRandomiseColours(*opponent);
    fighterRandomiseStyle(*opponent);
    // Follows the player's weight, and meet() makes it the weight to make.
    opponent->weight = people.fighterPlayer->weight + booking.weightChangeFactor;
    fighterRandomiseStats(*opponent);
    fighterRandomisePurse(*opponent, 200, level);
    fighterInitialiseProwess(*opponent, level);
    return opponent;
}

static void meet(const FighterRef& opponent) {
    people.fighterOpponent = opponent;
    booking.weightToMake = opponent->weight;
    booking.purseThisFight = opponent->purse;
}

void InitRandomOpponent() {
    const int level = AmateurOpponentLevel();
    FighterRef opponent = rivalWhoWaits();
    if (!opponent) {
        opponent = randomOpponent(level);
        // Drawn before the call so that wins and losses keep their order in the random sequence.
        const int wins = chance.upTo(30), losses = chance.upTo(20);
        fighterSetFightRecord(*opponent, wins, losses, chance.upTo(5));
    }
    // Rivals get the level too, since rerollOpponentIQ() takes its bounds from it.
    opponent->level = level;
    meet(opponent);
}

void InitRandomBareknuckleOpponent() {
    // The 1 only shapes purse and prowess. The opponent's `level` field isn't set here.
    const FighterRef opponent = randomOpponent(1);
    const int wins = chance.upTo(50), losses = chance.upTo(50);
    fighterSetFightRecord(*opponent, wins, losses, chance.upTo(12));
    meet(opponent);
}

void rerollOpponentIQ() {
    // With a boxer already in the room, the IQ is left as it is.
    if (exists<pBoxer>()) return;
    // One row for each level from 0 to 3, with numbers that fall as the level rises. The check
    // below keeps other levels from reading outside the table.
    constexpr double bounds[4][2] = {{10, 14}, {9, 12}, {8, 10}, {4, 9}};
    Fighter& opponent = *people.fighterOpponent;
    if (opponent.level < 0 || opponent.level > 3) return;
    fighterRandomiseIQ(opponent, bounds[opponent.level][0], bounds[opponent.level][1]);
}
