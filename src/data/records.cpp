#include "data/records.h"

#include "data/tables.h"
#include "engine/fields.h"

void FightLogEntry::fields(Fields& f) {
    f("name", name);
    f("wins", wins);
    f("losses", losses);
    f("draws", draws);
    f("overall", overall);
    f("result", result).in(RecordResult::win, RecordResult::draw);
    f("ending", ending).in(FightEnding::other, FightEnding::decision);
    f("endRound", endRound);
    f("league", league).in(League::amateur, League::street);
    f("month", month).in(0, 11);
    f("year", year);
}

void RecordFighterHOF::fields(Fields& f) {
    f("wins", wins);
    f("losses", losses);
    f("draws", draws);
    f("winsAmateur", winsAmateur);
    f("lossesAmateur", lossesAmateur);
    f("drawsAmateur", drawsAmateur);
    f("winsBK", winsBK);
    f("lossesBK", lossesBK);
    f("drawsBK", drawsBK);
    f("knockouts", knockouts);
    f("titleDefenses", titleDefenses);
    f("age", age);
    f("namesake", namesake);
    f("startYear", startYear);
    f("displayYear", displayYear);
    f("faceStyle", faceStyle).in(0, tables.maxFaces);
    f("hairStyle", hairStyle).in(0, tables.maxHair);
    f("hairCol", hairCol).index(tables.hairColCount);
    f("skinCol", skinCol).index(tables.skinColCount);
    f("glovesCol", glovesCol).index(tables.glovesColCount);
    f("wrapsCol", wrapsCol).index(tables.clothingColCount);
    f("waistbandCol", waistbandCol).index(tables.clothingColCount);
    f("shortsCol", shortsCol).index(tables.clothingColCount);
    f("fighter", fighter);
}
