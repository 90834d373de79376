/*
 * Builds the bareknuckle and the professional ladder and keeps their purses and belts in order. A
 * place is an index into the ladder, with 0 at the top. A belt is stored under its own number:
 * `belt[2]` is 2 for its holder and -1 for others. LadderBeltsRepair restores that form, looks for
 * belts without a holder and passes them to LadderHandOffBelts.
 */
#include "career/world/ladders.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "career/world_gate.h"
#include "data/career/record.h"
#include "data/fighter_random.h"
#include "data/names.h"
#include "data/tables.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"

void fighterSetLadderPurse(Fighter& fighter) {
    // Drawn once and then kept, so a man's purse changes with his place and not from one call to
    // the next.
    if (!fighter.purseVariance) fighter.purseVariance = chance.between(-40, 40);
    const int purse = (100 - fighter.ranking) * 150 + *fighter.purseVariance;
    // Rounded to tens: place 10 with a variance of 33 gives 13,533, which becomes 13,530.
    fighter.purse = num::round(purse / 10.0) * 10;
}

// `iq` has the bounds of each difficulty.
static Ladder newLadder(const double (&iq)[3][2], int lastHair) {
    // The row is chosen by difficulty: on the professional ladder the first one draws each man's
    // `boxingIQ` between 10 and 12.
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
    // The player's own place: plain clothes, until the hub dresses it like him.
    ladder.back()->boxingStyle = BoxingStyle::balanced;
    return ladder;
}

void LaddersBuildNew() {
    people.bkFighter = newLadder({{12, 15}, {10, 12}, {9, 12}}, 6);
    people.proFighter = newLadder({{10, 12}, {8, 10}, {7, 9}}, 7);
    // The player starts at the bottom of both ladders.
    people.fighterPlayer->ranking = people.fighterPlayer->rankingBK = proFighterNum - 1;
    // The three best professionals get one belt each; the fourth belt belongs to the bareknuckle
    // ladder.
    for (int belt : {0, 1, 2}) people.proFighter[belt]->belt[belt] = belt;
    people.bkFighter[0]->belt[3] = 3;
}

// ---- Belts ----

static bool holdsBelt(const Fighter& fighter) {
    return std::ranges::any_of(fighter.belt, [](int belt) { return belt >= 0; });
}

void LadderHandOffBelts(Ladder& ladder, std::span<const int> belts, int skippedPlace) {
    int place = 0;
    for (const int belt : belts) {
        // `place` never goes back, and it steps past whoever has just been served, so nobody gets
        // two. If place 0 has a belt and place 2 is skipped, belts 0 and 1 go to places 1 and 3,
        // provided these have none.
        while (place < proFighterNum && (place == skippedPlace || holdsBelt(*ladder[place])))
            ++place;
        if (place == proFighterNum) {
            logLine("LadderHandOffBelts: nobody left to take belt " + std::to_string(belt));
            return;
        }
        ladder[place++]->belt[belt] = belt;
    }
}

void LadderBeltsRepair(Ladder& ladder, int firstBelt, int lastBelt, int playersPlace) {
    for (const FighterRef& fighter : ladder) {
        // Puts each belt back under its own number: {2, -1, -1, -1} becomes {-1, -1, 2, -1}. This
        // must come first, because the search below looks for a belt in its own slot and nowhere
        // else.
        const auto held = std::exchange(fighter->belt, {-1, -1, -1, -1});
        for (const int belt : held) {
            if (belt >= 0) fighter->belt[belt] = belt;
        }
    }
    std::vector<int> orphans;
    for (int belt = firstBelt; belt <= lastBelt; ++belt) {
        // The player's belts are in his record. Whatever the man at his place on the ladder wears
        // doesn't count.
        bool isHeld = record.champion[belt];
        for (int place = 0; place < proFighterNum; ++place)
            isHeld |= place != playersPlace && ladder[place]->belt[belt] == belt;
        if (isHeld) continue;
        logLine("Belt " + std::to_string(belt) +
                " had no holder, handed out from the top of the ladder");
        orphans.push_back(belt);
    }
    // The belts are handed out after the search, lowest number first, so the lowest goes to the
    // best man without one.
    LadderHandOffBelts(ladder, orphans, playersPlace);
}
