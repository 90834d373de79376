/*
 * Builds boxers in two ways: from the fixed rows below and from random draws. A row goes through
 * `make`, which draws an IQ, asks `newFighter` for the boxer and copies the row's looks onto it;
 * the longer `make` then adds weight, purse and record. `makeStoryFighters` stores its boxers in
 * `cast`, while `careerRoster` hands its own back to the caller and leaves `cast` alone.
 */
#include "data/story_fighters.h"

#include "data/career/people.h"
#include "data/cast.h"
#include "data/fighter_random.h"
#include "data/names.h"
#include "engine/random.h"
#include "shell/settings.h"
#include "text/terms.h"

using enum BoxingStyle;

// Colours are rows of the palettes in data/tables.cpp.
struct StoryFighter {
    // The rows fill these fields by position, so the order here must match the order in the rows.
    // Two neighbouring ints that trade places would still compile and give wrong looks.
    const char* name;
    struct {
        // The ends of the draw in `make`. Equal ends fix the value, as with 7 and 7 for kHardman.
        int lowest, highest;
    } iq;
    Skills skill;
    int gloves, shorts, skin, hairColour, face, hair;
    // All four index the clothing palette, as shorts do: a 16 here is rgb(19, 19, 19).
    int boots, laces, wraps, waistband;
    int tattoo, pattern;
    BoxingStyle style;
    int age, scars;
    // May be negative, as -0.05 for pressure, so it is not a full body height.
    double height;
};

// clang-format off
// Name, IQ, skills; colours of gloves, shorts, skin and hair; face and hair; colours of boots, laces,
// wraps and waistband; tattoo and pattern; style, age, scars, height.
static constexpr StoryFighter
    crandle     {"R.V.Bully",    { 8, 12}, {12, 16,  7, 10, 11, 22}, 0, 16, 0, 1,  2, 7,  16, 16,  0, 16,  1, 0,  bully,    25, 5, 0.05},
    vadaze      {"Anton Vadaze", { 5, 18}, {10, 18,  5, 16, 15, 20}, 2,  3, 4, 6,  1, 4,   3,  5,  6,  2,  0, 0,  bully,    40, 9, 0.1},
    jHardman    {"Jed Hardman",  { 5, 12}, {15, 18, 22, 10, 15, 14}, 4,  3, 0, 0,  1, 0,   0, 16, 16,  0,  0, 1,  balanced, 22, 0, 0.025},
    rivera      {"Beto Rivera",  {12, 15}, {20, 10, 15, 15,  6,  6}, 4,  1, 2, 0,  4, 2,   0, 16,  0,  0,  1, 1,  slick,    18, 0, 0},
    kHardman    {"Kurt Hardman", { 7,  7}, {12, 22,  6, 15, 10,  4}, 0,  4, 0, 0,  1, 3,   0,  0,  0,  0,  0, 1,  bully,    25, 0, 0},

    tutorialPartner{"",          {12, 24}, { 5,  5,  7,  5, 11, 18}, 0,  8, 1, 3,  2, 5,   5,  6,  2,  4,  0, 1,  slick,    21, 0, 0.05},
    outboxer    {"P. Fletcher",  {10, 10}, { 5,  5,  5,  5,  5,  5}, 1, 15, 2, 0,  1, 2,  15,  0,  0,  0,  0, 0,  slick,    26, 0, 0.15},
    pressure    {"B. Crowder",   {10, 10}, { 5,  5,  5,  5,  5,  5}, 4,  4, 1, 1,  3, 0,  16,  4,  4, 16,  0, 1,  bully,    30, 0, -0.05},
    allrounder  {"M. Evenden",   {10, 10}, { 5,  5,  5,  5,  5,  5}, 0, 17, 4, 0,  2, 5,   0, 17,  0, 12,  0, 0,  balanced, 28, 0, 0.05};
// clang-format on

static FighterRef make(const StoryFighter& one) {
    const double iq = chance.between(one.iq.lowest, one.iq.highest);
    // The rows share 50 as the last argument, where `careerRoster` passes a boxer's place.
    const FighterRef fighter = newFighter(one.name, iq, one.skill, 50);
    fighter->glovesCol = one.gloves;
    fighter->shortsCol = one.shorts;
    fighter->skinCol = one.skin;
    fighter->hairCol = one.hairColour;
    fighter->faceStyle = one.face;
    fighter->hairStyle = one.hair;
    fighter->bootsCol = one.boots;
    fighter->lacesCol = one.laces;
    fighter->wrapsCol = one.wraps;
    fighter->waistbandCol = one.waistband;
    fighter->tattooStyle = one.tattoo;
    fighter->patternStyle = one.pattern;
    fighter->boxingStyle = one.style;
    fighterSetStats(*fighter, one.age, false, one.scars, one.height);
    return fighter;
}

// Builds the boxer from its row first, then overwrites weight and purse. Boxers made by the short
// form keep what `newFighter` gave them.
static FighterRef make(const StoryFighter& one, double weight, double purse, int wins, int losses,
                       int draws) {
    const FighterRef fighter = make(one);
    fighter->weight = weight;
    fighter->purse = purse;
    fighterSetFightRecord(*fighter, wins, losses, draws);
    return fighter;
}

void makeStoryFighters() {
    cast.crandle = make(crandle);
    cast.vadaze = make(vadaze, 200, 0, 22, 4, 0);
    cast.jHardman = make(jHardman, 220, 5025, 12, 0, 2);
    cast.rivera = make(rivera, 209, 1200, 8, 1, 1);
    cast.kHardman = make(kHardman, 210, 2000, 15, 5, 2);
    // Must come after the four assignments above, since it takes their handles. The order is that
    // of `tables.rivalProSkill` and `tables.rivalProMob`, which are read by place: rivera,
    // kHardman, crandle, jHardman.
    cast.rivals = {cast.rivera, cast.kHardman, cast.crandle, cast.jHardman};

    cast.sparringPartner = make(tutorialPartner);
    // Set after `make`, so the name from the text key replaces the one in the row.
    cast.sparringPartner->nameID = Loc("UI_ControlTut_SparringPartner");
    cast.sparPartnerOutboxer = make(outboxer);
    cast.sparPartnerPressure = make(pressure);
    cast.sparPartnerBalanced = make(allrounder);
}

std::vector<FighterRef> careerRoster() {
    constexpr double iq[3][2] = {{10, 12}, {8, 10}, {7, 9}};
    // Difficulty is the row number, so it must be 0 to 2. Row 1, for example, makes the draw below
    // run from 8 to 10.
    const auto [sharpest, dullest] = iq[int(settings.difficulty)];
    std::vector<FighterRef> roster;
    for (int place = 0; place < proFighterNum - 1; ++place) {
        const std::string name = randomName().text;
        const double boxingIQ = chance.real(sharpest, dullest);
        // The place sets the skills and goes to the boxer as well. As the loop adds one boxer per
        // place, a boxer's index in the roster equals its place.
        const FighterRef fighter = newFighter(name, boxingIQ, skillsOfPlace(place), place);
        fighter->fat = chance.upTo(1);
        fighter->glovesCol = chance.upTo(5);
        fighter->shortsCol = chance.upTo(5);
        fighter->skinCol = chance.upTo(5);
        fighter->hairCol = chance.upTo(5);
        // The limits 4 and 7 equal `tables.maxFaces` and `tables.maxHair`; new styles turn up here
        // only if these are raised too.
        fighter->faceStyle = chance.upTo(4);
        fighter->hairStyle = chance.upTo(7);
        fighter->height = chance.real(0, 0.15);
        roster.push_back(fighter);
    }
    return roster;
}
