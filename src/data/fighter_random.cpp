/*
 * Draws the parts of a made-up fighter from the shared `chance`, each function overwriting only
 * its own members. The order of calls matters where one part rests on another: the record reads
 * ranking and skills, so both must be set first, and contraband depends on the affiliation the
 * fighter already has. Boxing IQ also depends on the difficulty in the settings at the time of the
 * draw.
 */
#include "data/fighter_random.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "data/names.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"

void fighterRandomiseName(Fighter& fighter) {
    // Text and clips come from the same draw, so that the announced name matches the displayed
    // one.
    const RandomName name = randomName();
    fighter.nameID = name.text;
    fighter.nameSoundFirst = name.soundFirst;
    fighter.nameSoundMiddle = name.soundMiddle;
    fighter.nameSoundLast = name.soundLast;
}

void fighterRandomiseColours(Fighter& fighter) {
    // upTo() includes its limit, so a count of colours needs one taken off to stay within the
    // palette.
    const int lastCloth = tables.clothingColCount - 1;
    fighter.bootsCol = chance.upTo(lastCloth);
    fighter.lacesCol = chance.upTo(lastCloth);
    fighter.glovesCol = chance.upTo(tables.glovesColCount - 1);
    fighter.secondaryCol = 0;
    fighter.shortsCol = chance.upTo(lastCloth);
    fighter.waistbandCol = chance.upTo(lastCloth);
    fighter.skinCol = chance.upTo(tables.skinColCount - 1);
    fighter.hairCol = chance.upTo(tables.hairColCount - 1);
    fighter.wrapsCol = chance.upTo(lastCloth);
    fighter.patternCol = chance.upTo(lastCloth);
}

void fighterRandomiseStyle(Fighter& fighter) {
    // These limits are the highest valid styles and not counts, so nothing is taken off.
    fighter.faceStyle = chance.upTo(tables.maxFaces);
    fighter.hairStyle = chance.upTo(tables.maxHair);
    fighter.tattooStyle = 0;
    fighter.patternStyle = chance.upTo(tables.maxPattern);
}

// ---- Body and purse ----

void fighterSetStats(Fighter& fighter, int age, bool fat, int scarTissue, double height) {
    fighter.age = age;
    fighter.fat = fat;
    fighter.scarTissue = scarTissue;
    fighter.height = height;
}

void fighterRandomiseStats(Fighter& fighter) {
    // Drawn one by one before the call, because C++ sets no order for evaluating arguments; this
    // keeps the random sequence fixed.
    const int age = chance.between(18, 34);
    const bool fat = FighterFatRoll();
    const int scarTissue = chance.upTo(9);
    // Heights of 0 to 0.15 show in the editor as 6'0' to 6'5'.
    fighterSetStats(fighter, age, fat, scarTissue, chance.real(0, 0.15));
}

int FighterFatRoll() { return chance.upTo(99) < 20; }

void fighterRandomisePurse(Fighter& fighter, double base, int level) {
    // With the defaults the lowest is 200 + 2 * 120 = 440, and the purse falls between 440 and
    // 660.
    const double lowest = base + (level + 1) * 120;
    fighter.purse = chance.between(lowest, lowest * 1.5);
}

// ---- Prowess ----

void fighterRandomiseSkills(Fighter& fighter, int lowest, int highest) {
    for (int& skill : fighter.skill) skill = chance.between(lowest, highest);
}

void fighterRandomiseIQ(Fighter& fighter, double lowest, double highest) {
    // Indexed by the difficulty. Lower IQ is sharper, so at the last setting a range of 4 to 9
    // becomes 3 to 8, and at the first 6 to 11.
    constexpr double shifts[] = {2, 0, -1};
    const double shift = shifts[int(settings.difficulty)];
    fighter.boxingIQ = chance.real(lowest + shift, highest + shift);
}

void fighterInitialiseProwess(Fighter& fighter, int level) {
    struct Prowess {
        int skillFrom, skillTo;
        double iqFrom, iqTo;
    };
    constexpr Prowess byLevel[] = {{1, 9, 10, 14}, {6, 12, 9, 12}, {8, 15, 8, 10}, {12, 24, 4, 9}};
    // Any level outside 1 to 3 takes the first row and the balanced style. `fighter.level` itself
    // is not set here.
    const bool beginner = level < 1 || level > 3;
    const Prowess& prowess = byLevel[beginner ? 0 : level];
    fighterRandomiseSkills(fighter, prowess.skillFrom, prowess.skillTo);
    fighterRandomiseIQ(fighter, prowess.iqFrom, prowess.iqTo);
    fighter.boxingStyle = beginner ? BoxingStyle::balanced : BoxingStyle(chance.upTo(2));
}

Skills skillsOfPlace(int place) {
    // The first bound that fits decides: place 10 draws from 12 to 24, place 11 from 12 to 19.
    const auto [lowest, highest] = place <= 2    ? std::pair(16, 24)
                                   : place <= 10 ? std::pair(12, 24)
                                   : place <= 30 ? std::pair(12, 19)
                                   : place <= 40 ? std::pair(8, 18)
                                                 : std::pair(6, 16);
    Skills skills;
    for (int& skill : skills) skill = chance.between(lowest, highest);
    return skills;
}

// ---- Record ----

void fighterSetFightRecord(Fighter& fighter, int wins, int losses, int draws) {
    fighter.wins = wins;
    fighter.losses = losses;
    fighter.draws = draws;
    // The total is derived here so that it agrees with the three counts.
    fighter.fightsCount = wins + losses + draws;
}

void fighterInitialiseFightRecord(Fighter& fighter) {
    const int ranking = std::min(fighter.ranking, 60);
    // Place 30 gets 10 to 31 fights, the top 16 to 58. The bottom gets 4, and the cap on the
    // ranking keeps it from falling lower.
    const int fights = int(4 + (60 - ranking) * chance.real(0.2, 0.9));

    // The top of the ladder wins nearly all, the bottom one in twenty.
    const double bestRatio = 1.08 - 0.08 * fighterGetAverageSkill(fighter) / 20;
    // The best ratio can exceed 1: an average skill of 10 gives 1.04. Unclamped, the wins could
    // outnumber the fights and leave negative losses.
    const double winRatio = num::clamp(num::lerp(bestRatio, 0.05, ranking / 60.0), 0, 1);
    const int draws = int(fights * chance.real(0.01, 0.04));
    // Rounding up gives the bottom place, with 4 fights at 0.05, one win and three losses.
    const int wins = int(std::ceil((fights - draws) * winRatio));
    fighterSetFightRecord(fighter, wins, fights - draws - wins, draws);
}

void fighterRandomiseDirtiness(Fighter& fighter) {
    if (fighter.mobAffiliated <= 6) return;
    for (int item : {plasterOfParis, hazeOil, paddingRemoved, ironBelt}) {
        // One chance in three for each item. Items are only added, so those he already carries
        // stay.
        if (chance.upTo(2) == 1) fighter.contraband[item] = true;
    }
    // Unlike the contraband, this replaces the earlier value.
    fighter.onPeds = chance.upTo(2) == 1;
}
