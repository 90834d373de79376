#include "data/fighter.h"

#include "data/tables.h"
#include "engine/fields.h"
#include "engine/random.h"

static constexpr int flagCount = 27;  // pictures of flags

FighterRef newFighter(const std::string& name, double boxingIQ, const Skills& skill, int ranking) {
    auto fighter = std::make_shared<Fighter>();
    fighter->nameID = name;
    fighter->boxingIQ = boxingIQ;
    fighter->skill = skill;
    fighter->ranking = fighter->rankingBK = ranking;
    fighter->boxingStyle = BoxingStyle(chance.upTo(2));
    fighter->charisma = chance.between(1, 9);
    fighter->temper = chance.between(1, 9);
    fighter->composure = chance.between(1, 9);
    fighter->ego = chance.between(1, 9);
    fighter->professionalism = chance.between(1, 9);
    for (auto& [value, maximum] : fighter->vitals) value = chance.between(80, 100);
    fighter->mobAffiliated = chance.upTo(8);
    return fighter;
}

FighterRef clone(const FighterRef& fighter) {
    return fighter ? std::make_shared<Fighter>(*fighter) : nullptr;
}

void Fighter::fields(Fields& f) {
    f("nameID", nameID);
    f("ranking", ranking).in(0, 60);
    f("rankingBK", rankingBK).in(0, 60);
    f("boxingIQ", boxingIQ);
    f("level", level).in(0, 3);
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
    f("skill", skill).in(1, 40);
    f("contraband", contraband);
    f("onPeds", onPeds);
    f("earlyKO", earlyKO);
    f("faceStyle", faceStyle).in(0, tables.maxFaces);
    f("hairStyle", hairStyle).in(0, tables.maxHair);
    f("tattooStyle", tattooStyle).in(0, 1);
    f("patternStyle", patternStyle).in(0, tables.maxPattern);
    f("flagStyle", flagStyle).in(0, flagCount);
    f("skinCol", skinCol).index(tables.skinColCount);
    f("bootsCol", bootsCol).index(tables.clothingColCount);
    f("lacesCol", lacesCol).index(tables.clothingColCount);
    f("glovesCol", glovesCol).index(tables.glovesColCount);
    f("secondaryCol", secondaryCol).in(0, 0xFFFFFF);
    f("shortsCol", shortsCol).index(tables.clothingColCount);
    f("waistbandCol", waistbandCol).index(tables.clothingColCount);
    f("hairCol", hairCol).index(tables.hairColCount);
    f("wrapsCol", wrapsCol).index(tables.clothingColCount);
    f("patternCol", patternCol).index(tables.clothingColCount);
    f("pigment", pigment).in(0, 1);
    f("charisma", charisma).in(1, 9);
    f("temper", temper).in(1, 9);
    f("composure", composure).in(1, 9);
    f("ego", ego).in(1, 9);
    f("professionalism", professionalism).in(1, 9);
    f("vitals", vitals).in(0, 100);
    f("fightsCount", fightsCount);
    f("wins", wins);
    f("losses", losses);
    f("draws", draws);
    f("mobAffiliated", mobAffiliated).in(0, 8);
    f("earlyKORolled", earlyKORolled);
    f("avoided", avoided);
    f("avoidedWarned", avoidedWarned);
    f("purseVariance", purseVariance).in(-40, 40);
    f("customID", customID);
    f("mindName", mindName);
    f("hotHeadedScore", hotHeadedScore);
}
