/*
 * Writes finished bouts into the career's fight log and finished careers into the hall of fame,
 * and lists for both kinds of entry the fields that go to and from files. An entry copies its
 * values when it is made, so it stays as it was while the fighters and the career go on. That
 * makes the moment of the call matter: a log line belongs before the opponent's record is raised,
 * a hall entry before InitLoad clears the career.
 */
#include "data/records.h"

#include <algorithm>

#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "shell/settings.h"

// ---- The fight log ----

static League leagueOfBout() {
    // Comes before the status, as a street fight counts as such whatever the player's standing is.
    if (booking.nextGame == BoutKind::street) return League::street;
    switch (record.professionalStatus) {
        case ProfessionalStatus::professional: return League::professional;
        case ProfessionalStatus::bareKnuckle: return League::bareKnuckle;
        case ProfessionalStatus::amateur: break;
    }
    return League::amateur;
}

void careerFightLogAdd(BoutResult playersResult) {
    // Translated name by name, not cast, since the two enums needn't number their values alike.
    const RecordResult result = playersResult == BoutResult::win    ? RecordResult::win
                                : playersResult == BoutResult::loss ? RecordResult::loss
                                                                    : RecordResult::draw;
    // Reads the opponent's counts as they stand now. Call it before ladderOpponentRecord, which
    // may raise them on the very same fighter.
    careerFightLogPush(*people.fighterOpponent, result, lastBout.lastFightMethod,
                       lastBout.lastFightRound, leagueOfBout());
}

void careerFightLogPush(const Fighter& opponent, RecordResult result, FightEnding ending,
                        int endRound, League league) {
    careerFightLogPush(opponent, result, ending, endRound, league,
                       careerMonthIndex(calendar.activeWeek), calendar.displayYear);
}

void careerFightLogPush(const Fighter& opponent, RecordResult result, FightEnding ending,
                        int endRound, League league, int month, int year) {
    record.fightLog.push_back({.name = opponent.nameID,
                               .wins = opponent.wins,
                               .losses = opponent.losses,
                               .draws = opponent.draws,
                               .overall = fighterGetOverallRating(opponent),
                               .result = result,
                               .ending = ending,
                               .endRound = endRound,
                               .league = league,
                               .month = month,
                               .year = year});
}

// Spreads 53 weeks over twelve months with whole numbers: week 4 gives 48 / 53 = 0, week 5 gives
// 60 / 53 = 1, week 52 gives 624 / 53 = 11. Week 53 would give 12, and the clamp holds it at
// December.
int careerMonthIndex(int week) { return std::clamp(week * 12 / 53, 0, 11); }

// ---- The hall of fame ----

RecordFighterHOF RecordFighterHOF::ofCareer() {
    // The plain counts come from the fighter himself, those of amateur and bare-knuckle bouts from
    // the career's record. There must be a player.
    const Fighter& player = *people.fighterPlayer;
    return {
        .wins = player.wins,
        .losses = player.losses,
        .draws = player.draws,
        .winsAmateur = record.winsAmateur,
        .lossesAmateur = record.lossesAmateur,
        .drawsAmateur = record.drawsAmateur,
        .winsBK = record.winsBareknuckle,
        .lossesBK = record.lossesBareknuckle,
        .drawsBK = record.drawsBareknuckle,
        .knockouts = record.knockouts,
        .titleDefenses = record.careerDefenses,
        .age = player.age,
        .namesake = people.myName,
        .startYear = calendar.startYear,
        .displayYear = calendar.displayYear,
        .faceStyle = player.faceStyle,
        .hairStyle = player.hairStyle,
        .hairCol = player.hairCol,
        .skinCol = player.skinCol,
        .glovesCol = player.glovesCol,
        .wrapsCol = player.wrapsCol,
        .waistbandCol = player.waistbandCol,
        .shortsCol = player.shortsCol,
        .fighter = clone(people.fighterPlayer),
    };
}

void HallOfFameInduct(const RecordFighterHOF& entry) {
    auto& hall = settings.hallOfFameFighters;
    // A full hall is left untouched, and so is totalHOF; the entry goes to the end of the pending
    // list.
    if (hall.size() >= hallOfFameSize) {
        settings.hallOfFamePending.push_back(entry);
        return;
    }
    hall.push_back(entry);
    // Repeats the size of the list, so whatever else adds or removes entries has to set it again.
    settings.totalHOF = int(hall.size());
}

void contrabandResetP1() { people.fighterPlayer->contraband = {}; }
void contrabandResetP2() { people.fighterOpponent->contraband = {}; }

// ---- What files hold ----

void FightLogEntry::fields(Fields& f) {
    // The quoted keys are the names in the file. A member can be renamed freely, but a changed key
    // no longer matches what older files hold.
    f("name", name).asName();
    f("wins", wins);
    f("losses", losses);
    f("draws", draws);
    f("overall", overall);
    // The bounds are the first and last values of the enum, so a value added at its end needs a
    // new upper bound here; the same goes for the ending and the league.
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
    f("namesake", namesake).asName();
    f("startYear", startYear);
    f("displayYear", displayYear);
    // Styles are bounded by their highest valid number, the colours below by the count of their
    // palette.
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
