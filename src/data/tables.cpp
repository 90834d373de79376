#include "data/tables.h"

#include "engine/draw.h"
#include "engine/fields.h"

// clang-format off
static constexpr std::array clothing = {
    rgb(255, 255, 255), rgb(102, 141, 233), rgb(  4,  51, 161), rgb( 21,  33,  60),
    rgb(222,   9,   9), rgb(130,  36,  36), rgb( 77,   5,   5), rgb(250, 119,   0),
    rgb(130,  68,  12), rgb( 90,  67,  45), rgb(229, 224,  82), rgb( 63, 115,   0),
    rgb(111, 107,   0), rgb( 71,  71,  71), rgb(119,  39, 145), rgb( 61,  32,  70),
    rgb( 19,  19,  19), rgb( 49, 188,  65), rgb( 26, 109,  35), rgb( 39,  58,  41),
    rgb(152,  53,   0),
};
static constexpr std::array gloves = {
    rgb(216,  46,  46), rgb( 93,  93, 182), rgb(223, 193,  74), rgb( 61,  32,  70),
    rgb(255, 255, 255), rgb(128, 128,   0), rgb( 30,  30,  30), rgb(  5, 107,  21),
    rgb(  0,  18,  85), rgb( 83,   4,  15), rgb( 60,  32,  10), rgb(170, 104, 186),
    rgb(193,  66, 157), rgb(130,   0,  92), rgb(255,  77,   0),
};
static constexpr std::array skin = {  // light to dark
    rgb(221, 188, 162), rgb(197, 151, 115), rgb(167, 105,  78),
    rgb(146,  74,  42), rgb( 82,  47,  32), rgb( 67,  35,  35),
};
static constexpr std::array hair = {
    rgb( 22,  22,  22), rgb( 97,  74,  53), rgb(220,  86,   0), rgb(184, 220,  24),
    rgb( 44,  35,  29), rgb(144,  42,  32), rgb(128, 128, 128),
};
// clang-format on

static Tables all = {
    .clothingCol = clothing,
    .glovesCol = gloves,
    .skinCol = skin,
    .hairCol = hair,
    .arena = hallRooms(),
    // clang-format off
    .productCost = {
         100, 1000,  250,  800,         // soda, electrolyte, protein bar, protein shake
        2500, 1200,  650,  900,         // ice bucket, water spray, petroleum jelly, cotton buds
        5500, 3800, 2200, 4950,         // plaster, iron belt, gloves without padding, haze oil
        6000, 4800, 5900, 10000, 3500,  // drugs
        5650,                           // clean urine
    },
    // How much it takes to cut a boxer (bare-knuckle, gloved), how seldom a hit opens a cut, and
    // how many hits on it the referees let pass: pRef3, pRef4, pRef, pRef2.
    .bloodPreset = {{
        {200, 300, 1000,  20, 40,  70, 100},  // squeamish
        { 60, 150,  300,  30, 50, 100, 200},  // standard
        { 20,  40,  100,  30, 50, 100, 200},  // guts
        { 20,  40,   80,  30, 50, 100, 200},  // bloodbath
    }},
    // clang-format on
    .preset0 = {.baseNumber = 7, .gritFactor = 4},
    .preset1 = {.baseNumber = 8, .gritFactor = 4.3},
    .preset2 = {.baseNumber = 10, .gritFactor = 4},
    // clang-format off
    .judges = {{
        {"E. Harrowgate",     60},  // straight
        {"Milo Pettibone",    5},  // sloppy
        {"S. Corvane",        2},  // unpredictable: likes dyed hair
        {"Dex Morrowby",      2},  // sketchy: likes dark hair
        {"Augusta Thorne",    0},  // title bouts
        {"J. Haverill",      6},  // jabs
        {"Ines Quintal",      6},  // counters
        {"T. Adebanwe",        6},  // workrate
        {"Greta Wallin",      6},  // defence
        {"B. Stonehouse",     6},  // power
        {"Polly Marchbank",   0},  // the amateurs'
        {"R. Fenwicke",       0},
        {"Anton Belzar",     0},
        {"C. Ballantree",     0},
        {"Yuki Tanemori",     0},
    }},
    //                                 speed power agility stamina heart grit
    .stylePresets = {{
        {"UI_StylePreset_Custom",       { 0,  0,  0,  0,  0,  0}},
        {"UI_StylePreset_Shoeshiner",   {10,  0,  5,  5,  0,  0}},
        {"UI_StylePreset_Slugger",      { 3, 10,  0,  2,  0,  5}},
        {"UI_StylePreset_Prospect",     { 5,  5,  1,  1,  7,  1}},
        {"UI_StylePreset_Juggernaut",   { 0,  8,  0,  0,  0, 12}},
        {"UI_StylePreset_TwelveRounder",{ 0,  0,  0, 10,  5,  5}},
    }},
    .rivalProSkill = {{
        {24, 20, 23, 22, 20, 20},  // rivera
        {21, 24, 20, 23, 22, 20},  // kHardman
        {21, 23, 20, 21, 22, 24},  // crandle
        {22, 23, 24, 20, 22, 21},  // jHardman
    }},
    .rivalProMob = {0, 2, 1, 2},
    // clang-format on
};
const Tables& tables = all;

void JudgeProfile::fields(Fields& f) {
    f("nameID", nameID);
    f("weight", weight);
}

void StylePreset::fields(Fields& f) {
    f("nameKey", nameKey);
    f("points", points);
}

void Tables::fields(Fields& f) {
    f("clothingCol", clothingCol);
    f("glovesCol", glovesCol);
    f("skinCol", skinCol);
    f("hairCol", hairCol);
    f("clothingColCount", clothingColCount);
    f("glovesColCount", glovesColCount);
    f("skinColCount", skinColCount);
    f("hairColCount", hairColCount);
    f("maxFaces", maxFaces);
    f("maxHair", maxHair);
    f("maxPattern", maxPattern);
    f("arena", arena);
    f("ref", ref);
    f("productCost", productCost);
    f("bloodPreset", bloodPreset);
    f("preset0", preset0);
    f("preset1", preset1);
    f("preset2", preset2);
    f("judges", judges);
    f("stylePresets", stylePresets);
    f("rivalProSkill", rivalProSkill);
    f("rivalProMob", rivalProMob);
}
