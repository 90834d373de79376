/*
 * Makes the fighters who fill a vacated place. enter() puts a new man on the ladder with his
 * ranking and IQ, then come skills and the common traits. On the professional ladder a last roll
 * may turn him into one of three types, which overwrites part of what was set before. The place
 * must be settled first, because skills and purse are worked out from it.
 */
#include "career/world/ladder/newcomers.h"

#include <algorithm>

#include "career/mail_gate.h"
#include "career/world/ladder/ladders.h"
#include "data/fighter_random.h"
#include "data/names.h"
#include "data/tables.h"
#include "engine/random.h"

namespace {

struct Band {
    int lowest, highest;
};

// Skills down to a place on the ladder; those of a typical boxer are skillsOfPlace().
struct Bands {
    // Inclusive, and the rows must stay in rising order because the first match wins. Place 10
    // takes the second row and 11 the third.
    int lastPlace;
    Band prospect, journeyman;
};
// clang-format off
constexpr Bands bandsByPlace[] = {
    { 2, {19, 24}, {18, 22}},
    {10, {18, 24}, {16, 20}},
    {30, {18, 19}, {14, 18}},
    {40, {15, 24}, {11, 15}},
    {60, {12, 24}, { 9, 13}},
};
// clang-format on

const Bands& bandsOf(int place) {
    // The result is used without a check for the end, so `place` must not exceed the last row's
    // 60.
    return *std::ranges::find_if(bandsByPlace,
                                 [&](const Bands& bands) { return place <= bands.lastPlace; });
}

void rollSkills(Fighter& fighter, Band band) {
    fighterRandomiseSkills(fighter, band.lowest, band.highest);
}

void rollRecord(Fighter& fighter, Band wins, Band losses, Band draws) {
    // Wins and losses are drawn in statements of their own, because C++ leaves the order of
    // arguments open and the random sequence would depend on it.
    const int won = chance.between(wins.lowest, wins.highest);
    const int lost = chance.between(losses.lowest, losses.highest);
    fighterSetFightRecord(fighter, won, lost, chance.between(draws.lowest, draws.highest));
}

Fighter& enter(Ladder& ladder, int place) {
    // Replaces only the ladder's reference. Whoever still holds the former man, such as a booking,
    // keeps him.
    ladder[place] = newFighter(randomName().text);
    Fighter& fighter = *ladder[place];
    fighter.ranking = fighter.rankingBK = place;
    giveNewcomersIQ(fighter);
    return fighter;
}

// Needs the ranking for the purse. Age and record are starting values here, which the joiner types
// may replace.
void FinishNewLadderFighter(Fighter& fighter) {
    fighter.glovesCol = chance.upTo(tables.glovesColCount - 1);
    fighter.shortsCol = chance.upTo(tables.clothingColCount - 1);
    fighter.skinCol = chance.upTo(tables.skinColCount - 1);
    fighter.hairCol = chance.upTo(5);
    fighter.faceStyle = chance.upTo(tables.maxFaces);
    fighter.hairStyle = chance.upTo(tables.maxHair);

    fighter.age = chance.between(18, 24);
    fighter.fat = FighterFatRoll();
    fighter.scarTissue = chance.upTo(9);
    fighter.height = chance.real(0, 0.15);
    fighterSetLadderPurse(fighter);
    giveNewcomersRecord(fighter);
    fighterRandomiseDirtiness(fighter);
}

// One prospect in eighty does one thing perfectly.
void makeProspect(Fighter& fighter) {
    fighter.joinerType = "prospect";
    // The cap has to come before the perfect skill, or it would cut the 24 back to 22.
    for (int& skill : fighter.skill) skill = std::min(skill, 22);
    if (chance.real(0, 1) >= 0.0125) return;
    fighter.phenom = true;
    // Any skill from 0 up to and including gritSkill can be the perfect one.
    fighter.skill[chance.upTo(gritSkill)] = 24;
    emailAddKey(senderName(Sender::trainer), "EMAIL_Trainer_PhenomJoined", {fighter.nameID});
}

void makeTypical(Fighter& fighter) {
    fighter.joinerType = "typical";
    // Drops the prospect's skills that were rolled first and takes those usual for the place.
    fighter.skill = skillsOfPlace(fighter.ranking);
    fighter.age = chance.between(20, 28);
    fighterInitialiseFightRecord(fighter);
}

void makeJourneyman(Fighter& fighter) {
    fighter.joinerType = "journeyman";
    // Uses the second band of the same row: at place 25 a journeyman gets 14 to 18 where a
    // prospect gets 18 to 19.
    rollSkills(fighter, bandsOf(fighter.ranking).journeyman);
    fighter.age = chance.between(27, 32);
    rollRecord(fighter, {12, 22}, {8, 16}, {0, 3});
}

void JoinerRollType(Fighter& fighter) {
    const double roll = chance.real(0, 1);
    // Set before the types are told apart, since makeProspect() may turn it on.
    fighter.phenom = false;
    // One roll for three types: a fifth prospects, three fifths typical boxers and a fifth
    // journeymen. A roll of 0.5 makes a typical boxer.
    if (roll < 0.2)
        makeProspect(fighter);
    else if (roll < 0.8)
        makeTypical(fighter);
    else
        makeJourneyman(fighter);
}

}  // namespace

void giveNewcomersIQ(Fighter& fighter) { fighterRandomiseIQ(fighter, 8, 10); }
void giveNewcomersRecord(Fighter& fighter) { rollRecord(fighter, {15, 25}, {0, 1}, {0, 2}); }

void GenerateNewAIFighter(int place, bool rollJoinerType) {
    Fighter& fighter = enter(people.proFighter, place);
    rollSkills(fighter, bandsOf(place).prospect);
    FinishNewLadderFighter(fighter);
    // Must stay last, because the types overwrite skills, age and record from the steps above.
    if (rollJoinerType) JoinerRollType(fighter);
}

void GenerateNewAIFighterBK(int place) {
    Fighter& fighter = enter(people.bkFighter, place);
    // No bands and no types here: a bare-knuckle newcomer gets the usual skills of his place.
    fighter.skill = skillsOfPlace(place);
    FinishNewLadderFighter(fighter);
}
