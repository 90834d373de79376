/*
 * Builds and copies fighters, fills in what an old save lacks, keeps their health and derives
 * prices and ratings. Health goes through part(), which replaces damaged vitals before it hands
 * out an entry, so even a read can change the fighter. Character is drawn from the shared
 * `chance`, so creating or mending a fighter moves the random sequence on. Fighter::fields names
 * the members for storage, and its ranges have to include the marks that stand for a missing
 * character.
 */
#include "data/fighter.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "data/career/progress.h"
#include "data/fighter_random.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"

static constexpr int flagCount = 27;  // pictures of flags

FighterRef newFighter(const std::string& name, double boxingIQ, const Skills& skill, int ranking) {
    auto fighter = std::make_shared<Fighter>();
    fighter->nameID = name;
    fighter->boxingIQ = boxingIQ;
    fighter->skill = skill;
    // Both ladders start him at the same place; they are separate members and can part later.
    fighter->ranking = fighter->rankingBK = ranking;
    fighter->boxingStyle = BoxingStyle(chance.upTo(2));
    fighter->charisma = chance.between(1, 9);
    fighter->temper = chance.between(1, 9);
    fighter->composure = chance.between(1, 9);
    fighter->ego = chance.between(1, 9);
    fighter->professionalism = chance.between(1, 9);
    fighter->vitals = vitals_init();
    // Draws 0 to 8, the limit included, so 7 and 8 make two new fighters in nine men of the mob.
    fighter->mobAffiliated = chance.upTo(8);
    return fighter;
}

// Copies the whole record, so later changes to one fighter do not reach the other. An empty
// reference gives an empty one.
FighterRef clone(const FighterRef& fighter) {
    return fighter ? std::make_shared<Fighter>(*fighter) : nullptr;
}

// Only traits still at 0 are drawn, so a second call changes nothing.
void fighterEnsureTraits(Fighter& fighter) {
    for (int* trait : {&fighter.charisma, &fighter.temper, &fighter.composure, &fighter.ego,
                       &fighter.professionalism}) {
        if (*trait == 0) *trait = chance.between(1, 9);
    }
    if (fighter.mobAffiliated < 0) {
        fighter.mobAffiliated = chance.upTo(8);
        // Drugs are rolled only together with a new affiliation, at one in three, and a fighter
        // already on them stays so.
        if (fighter.mobAffiliated > 6 && !fighter.onPeds) fighter.onPeds = chance.upTo(2) == 1;
    }
}

// ---- Health ----

void fighterEnsureVitals(Fighter& fighter) {
    // Fills only the numbers that are missing and keeps the sound ones. It has to run before the
    // first read through part(), which would set all seven parts to 100 and leave nothing to fill.
    for (auto& [value, maximum] : fighter.vitals) {
        if (std::isnan(value)) value = chance.between(80, 100);
        if (std::isnan(maximum)) maximum = 100;
    }
}

Vitals vitals_init(double lowest, double highest) {
    Vitals vitals;
    for (auto& part : vitals) part = {double(chance.between(lowest, highest)), 100};
    return vitals;
}

// One NaN anywhere resets every part to 100 of 100, the intact ones included.
static std::array<double, 2>& part(Fighter& fighter, int part) {
    for (const auto& [value, maximum] : fighter.vitals) {
        if (std::isnan(value) || std::isnan(maximum)) {
            fighter.vitals = vitals_init(100, 100);
            break;
        }
    }
    return fighter.vitals[part];
}

// The parameter hides the function of the same name, hence the `::` here and below.
double fighterVitals(Fighter& fighter, int part) { return ::part(fighter, part)[0]; }
double fighterVitalsMax(Fighter& fighter, int part) { return ::part(fighter, part)[1]; }

void fighterVitalsSet(Fighter& fighter, int part, double value) {
    ::part(fighter, part)[0] = value;
}

// Only the maximum changes; the current value stays as it is, even if it is now the higher one.
void fighterVitalsMaxSet(Fighter& fighter, int part, double maximum) {
    ::part(fighter, part)[1] = num::clamp(maximum, 5, 100);
}

// The price grows with the square of the loss and with the level to the power of 1.5. At 60 of 100
// the loss is 0.4, so 5 + 95 * 0.16 = 20.2; at level 4 that is times 8, rounded up to 162. A sound
// part still costs 5 at level 1.
double fighterVitalsTreatCost(Fighter& fighter, int part) {
    const auto [value, maximum] = ::part(fighter, part);
    // A value above its maximum counts as no loss.
    const double lost = num::clamp(maximum - value, 0, 100) / 100;
    // Level 0 is priced as level 1; otherwise the treatment would be free.
    return std::ceil((5 + 95 * lost * lost) * std::pow(std::max(progress.level, 1), 1.5));
}

// ---- Skills and dirt ----

double fighterGetAverageSkill(const Fighter& fighter) {
    // The sum is a whole number; dividing by 6.0 keeps the fraction.
    return std::accumulate(fighter.skill.begin(), fighter.skill.end(), 0) / 6.0;
}

int fighterGetOverallRating(const Fighter& fighter) {
    // Average times 6 is the sum of the skills, and a sum of 150 rates 100. Six skills of 15 give
    // 60, six of 24 give 96.
    return int(num::round(fighterGetAverageSkill(fighter) * 6 * 100 / 150));
}

bool fighterIsDirty(const Fighter& fighter) {
    // The names follow the order of the Contraband enum and must change with it.
    const auto& [plaster, belt, padding, haze] = fighter.contraband;
    return fighter.onPeds || plaster || belt || padding || haze;
}

void fighterCopyRosterEdits(const Fighter& source, Fighter& target) {
    target.nameID = source.nameID;
    target.boxingIQ = source.boxingIQ;
    target.skill = source.skill;
    target.boxingStyle = source.boxingStyle;
    target.fat = source.fat;
    target.height = source.height;
    target.hairStyle = source.hairStyle;
    target.faceStyle = source.faceStyle;
    target.patternStyle = source.patternStyle;
    target.hairCol = source.hairCol;
    target.skinCol = source.skinCol;
    target.glovesCol = source.glovesCol;
    target.shortsCol = source.shortsCol;
    target.patternCol = source.patternCol;
    target.waistbandCol = source.waistbandCol;
    target.bootsCol = source.bootsCol;
    target.lacesCol = source.lacesCol;
    target.wrapsCol = source.wrapsCol;
    // Comes last because the record is worked out from the skills just copied and from the
    // target's own ranking, which is not copied.
    fighterInitialiseFightRecord(target);
}

void Fighter::fields(Fields& f) {
    f("nameID", nameID).asName();
    f("ranking", ranking).in(0, 60);
    f("rankingBK", rankingBK).in(0, 60);
    f("boxingIQ", boxingIQ);
    f("level", level);
    f("nameSoundFirst", nameSoundFirst);
    f("nameSoundMiddle", nameSoundMiddle);
    f("nameSoundLast", nameSoundLast);
    f("age", age);
    f("careerYearsLost", careerYearsLost);
    f("fat", fat).in(0, 1);
    f("scarTissue", scarTissue).in(0, 10);
    f("weight", weight);
    f("height", height).in(-0.1, 0.2);
    f("purse", purse);
    f("boxingStyle", boxingStyle).in(BoxingStyle::balanced, BoxingStyle::bully);
    f("belt", belt).in(-1, 3);
    f("skill", skill).in(0, 40);
    f("contraband", contraband);
    f("onPeds", onPeds);
    f("earlyKO", earlyKO);
    f("faceStyle", faceStyle).in(0, tables.maxFaces);
    f("hairStyle", hairStyle).in(0, tables.maxHair);
    f("tattooStyle", tattooStyle).in(0, 1);
    f("patternStyle", patternStyle).in(0, tables.maxPattern);
    // 0 means no flag, so the highest value is the count itself and not one less.
    f("flagStyle", flagStyle).in(0, flagCount);
    f("skinCol", skinCol).index(tables.skinColCount);
    f("bootsCol", bootsCol).index(tables.clothingColCount);
    f("lacesCol", lacesCol).index(tables.clothingColCount);
    f("glovesCol", glovesCol).index(tables.glovesColCount);
    // This is a colour and not a row of a palette, so it has no index limit.
    f("secondaryCol", secondaryCol);
    f("shortsCol", shortsCol).index(tables.clothingColCount);
    f("waistbandCol", waistbandCol).index(tables.clothingColCount);
    f("hairCol", hairCol).index(tables.hairColCount);
    f("wrapsCol", wrapsCol).index(tables.clothingColCount);
    f("patternCol", patternCol).index(tables.clothingColCount);
    f("pigment", pigment).in(0, 1);
    // 0 stays allowed in the five traits, since fighterEnsureTraits knows a missing one by it.
    f("charisma", charisma).in(0, 9);
    f("temper", temper).in(0, 9);
    f("composure", composure).in(0, 9);
    f("ego", ego).in(0, 9);
    f("professionalism", professionalism).in(0, 9);
    f("vitals", vitals);
    f("fightsCount", fightsCount);
    f("wins", wins);
    f("losses", losses);
    f("draws", draws);
    // -1 marks an affiliation not yet drawn, which fighterEnsureTraits looks for.
    f("mobAffiliated", mobAffiliated).in(-1, 8);
    f("earlyKORolled", earlyKORolled);
    f("avoided", avoided);
    f("avoidedWarned", avoidedWarned);
    f("purseVariance", purseVariance);
    f("customID", customID);
    f("mindName", mindName).asName();
    f("hotHeadedScore", hotHeadedScore);
    f("joinerType", joinerType);
    f("phenom", phenom);
}
