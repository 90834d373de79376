#pragma once
// The tables that fighters, shops and bouts point into. A career stores rows of these, never the
// colours, rooms or prices themselves: rows may be added at the end, but never move.

#include <array>
#include <string>

#include "data/fighter.h"
#include "data/halls.h"
#include "data/tuning.h"
#include "engine/rooms.h"

// The four referees; numbers that careers store.
enum class Referee { none = -4, pRef = 0, pRef2, pRef3, pRef4 };

// What shops sell: rows of productCost. Contraband is 8 to 11 and drugs are 12 to 16, in the order
// of a fighter's `contraband` and of Drug.
// clang-format off
enum ItemId {
    itemSoda, itemElectrolyte, itemProteinBar, itemProteinShake,
    itemIceBucket, itemWaterSpray, itemPetroleumJelly, itemCottonBuds,  // for the corner
    itemPlasterOfParis, itemBeltReinforcement, itemRemoveGlovePadding, itemHazeOil,
    itemStanozolol, itemEphedrine, itemHGH, itemNandrolone, itemEPO,
    itemCleanUrine,
};
// clang-format on

struct JudgeProfile {
    std::string nameID;
    double weight = 0;  // in the draw for professional bouts

    void fields(Fields& f);
};

// How to spend the first twenty skill points.
struct StylePreset {
    std::string nameKey;
    Skills points = {};

    void fields(Fields& f);
};

struct Tables {
    // Colours have red in the low byte.
    std::array<int, 21> clothingCol;  // shorts, waistband, pattern, boots, laces, wraps
    std::array<int, 15> glovesCol;
    std::array<int, 6> skinCol;
    std::array<int, 7> hairCol;
    int clothingColCount = 21;
    int glovesColCount = 15;
    int skinColCount = 6;
    int hairColCount = 7;

    // The last style of each kind; 0 is the plain look.
    int maxFaces = 4;
    int maxHair = 7;
    int maxPattern = 1;

    std::array<RoomId, hallCount> arena;
    std::array<Referee, 4> ref = {Referee::pRef, Referee::pRef2, Referee::pRef3, Referee::pRef4};
    std::array<int, 18> productCost;  // by ItemId

    std::array<BloodPreset, 4> bloodPreset;
    KnockdownPreset preset0;  // brick fists
    KnockdownPreset preset1;  // balanced
    KnockdownPreset preset2;  // pillow fists
    std::array<JudgeProfile, 15> judges;
    std::array<StylePreset, 6> stylePresets;

    // The rivals as professionals, by their place in cast.rivals
    std::array<Skills, 4> rivalProSkill;
    std::array<int, 4> rivalProMob;  // 0 clean, 1 may be dirty, 2 the mob's

    void fields(Fields& f);
};

extern const Tables& tables;
