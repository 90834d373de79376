/*
 * Builds both ladders and keeps places, purses and belts in step. A ladder is an array with the
 * best man at index 0, and each move writes the index back into `ranking`. The player's own place
 * is stored on people.fighterPlayer, apart from his entry. Purses are worked out from the ranking,
 * so they need LadderPursesRefresh after a move. A belt sits in the slot of its own number, and
 * the player's belts are in record.champion instead.
 */
#include "career/world/ladder/ladders.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "career/world_gate.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/fighter_random.h"
#include "data/names.h"
#include "data/tables.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"

// ---- Places ----

int& playersPlace(const Ladder& ladder) {
    // The ladder is told by its address, so a copy of the bare-knuckle ladder would be taken for
    // the professional one.
    Fighter& player = *people.fighterPlayer;
    return &ladder == &people.bkFighter ? player.rankingBK : player.ranking;
}

const FighterRef& playersEntry(const Ladder& ladder) { return ladder[playersPlace(ladder)]; }

void ladderMove(Ladder& ladder, int from, int to) {
    // A copy, not a reference: playersEntry() refers to an array element, which the swaps below
    // would fill with another man.
    const FighterRef player = playersEntry(ladder);
    const int step = from < to ? 1 : -1;
    // Neighbours are swapped step by step, so the order of the others is kept. From 7 to 3 takes
    // four swaps, and those at 3 to 6 end at 4 to 7.
    for (int place = from; place != to; place += step)
        std::swap(ladder[place], ladder[place + step]);
    for (int place = 0; place < proFighterNum; ++place) {
        ladder[place]->ranking = place;
        if (ladder[place] == player) playersPlace(ladder) = place;
    }
}

void fighterSetLadderPurse(Fighter& fighter) {
    // Rolled once and then kept, so a fighter's purse changes only with his place.
    if (!fighter.purseVariance) fighter.purseVariance = chance.between(-40, 40);
    // At place 10 with a variance of 37 this is 90 * 150 + 37 = 13,537, which the next line rounds
    // to 13,540.
    const int purse = (100 - fighter.ranking) * 150 + *fighter.purseVariance;
    fighter.purse = num::round(purse / 10.0) * 10;
}

void LadderPursesRefresh(const Ladder& ladder) {
    for (const FighterRef& fighter : ladder) fighterSetLadderPurse(*fighter);
}

// ---- New ladders ----

// `iq` has the bounds of each difficulty.
static Ladder newLadder(const double (&iq)[3][2], int lastHair) {
    const auto [sharpest, dullest] = iq[int(settings.difficulty)];
    Ladder ladder;
    for (int place = 0; place < proFighterNum; ++place) {
        const std::string name = randomName().text;
        const double boxingIQ = chance.real(sharpest, dullest);
        ladder[place] = newFighter(name, boxingIQ, skillsOfPlace(place), place);
        Fighter& fighter = *ladder[place];
        fighter.glovesCol = chance.upTo(5);
        fighter.shortsCol = chance.upTo(5);
        fighter.skinCol = chance.upTo(5);
        fighter.hairCol = chance.upTo(5);
        fighter.faceStyle = chance.upTo(4);
        fighter.hairStyle = chance.upTo(lastHair);
        fighterRandomiseStats(fighter);
        fighterSetLadderPurse(fighter);
        fighterInitialiseFightRecord(fighter);
        fighterRandomiseDirtiness(fighter);
    }
    // The last entry is his because LaddersBuildNew() starts him at lastPlace on both ladders.
    ladder.back()->boxingStyle = BoxingStyle::balanced;  // the player's entry
    return ladder;
}

void LaddersBuildNew() {
    people.bkFighter = newLadder({{12, 15}, {10, 12}, {9, 12}}, 6);
    people.proFighter = newLadder({{10, 12}, {8, 10}, {7, 9}}, 7);
    people.fighterPlayer->ranking = people.fighterPlayer->rankingBK = lastPlace;
    // The belt number doubles as the place, so belts 0, 1 and 2 go to the top three, one each.
    for (const int belt : proBelts) people.proFighter[belt]->belt[belt] = belt;
    for (const int belt : bareKnuckleBelts) people.bkFighter[0]->belt[belt] = belt;
}

void CareerLaddersNew(bool useRoster) {
    LaddersBuildNew();
    for (int place = 0; useRoster && place < lastPlace; ++place)
        fighterCopyRosterEdits(*cast.rosterFighter[place], *people.proFighter[place]);
    // Comes last: roster edits would overwrite the newcomer, and the search for a man to replace
    // needs the belts to be given out.
    AvoidedEnsure();
}

// ---- Belts ----

bool PlayerHoldsBelt(std::span<const int> belts) {
    return std::ranges::any_of(belts, [](int belt) { return record.champion[belt]; });
}

bool LadderFighterHoldsBelt(const Fighter& fighter) {
    return std::ranges::any_of(fighter.belt, [](int belt) { return belt != noBelt; });
}

void LadderHandOffBelts(Ladder& ladder, std::span<const int> belts, int skippedPlace) {
    // Never goes back to 0, since everybody passed has a belt by now or is skipped. If place 0 has
    // a belt and place 1 is skipped, belts {0, 2} go to places 2 and 3.
    int place = 0;
    for (const int belt : belts) {
        while (place < proFighterNum &&
               (place == skippedPlace || LadderFighterHoldsBelt(*ladder[place])))
            ++place;
        if (place == proFighterNum) {
            logLine("LadderHandOffBelts: nobody left to take belt " + std::to_string(belt));
            return;
        }
        ladder[place++]->belt[belt] = belt;
    }
}

void LadderBeltsRepair(Ladder& ladder, int firstBelt, int lastBelt) {
    const int player = playersPlace(ladder);
    for (const FighterRef& fighter : ladder) {
        // All slots are emptied before the belts go back, so none is overwritten while it moves.
        // {1, -1, -1, -1} becomes {-1, 1, -1, -1}.
        const auto held = std::exchange(fighter->belt, {noBelt, noBelt, noBelt, noBelt});
        for (const int belt : held) {
            if (belt != noBelt) fighter->belt[belt] = belt;
        }
    }
    std::vector<int> orphans;
    for (int belt = firstBelt; belt <= lastBelt; ++belt) {
        // The player counts as a holder through his record, so his entry is left out of the
        // search.
        bool isHeld = record.champion[belt];
        for (int place = 0; place < proFighterNum; ++place)
            isHeld |= place != player && ladder[place]->belt[belt] == belt;
        if (isHeld) continue;
        logLine("Belt " + std::to_string(belt) +
                " had no holder, handed out from the top of the ladder");
        orphans.push_back(belt);
    }
    // Handed out together after the search, so the lowest belt number goes to the best man who is
    // free.
    LadderHandOffBelts(ladder, orphans, player);
}
