/*
 * Works out the player's record under a licence and the title it earns him. Belts are asked first;
 * without one, the number of bouts picks a row of a rank table and the share of wins picks one of
 * its two names. Only the bouts of the present licence count, so a change of licence changes the
 * title.
 */
#include "career/world/standing.h"

#include <algorithm>
#include <span>

#include "data/career/booking.h"
#include "data/career/people.h"

std::string FightRecord::text() const {
    return std::to_string(wins) + " - " + std::to_string(losses) + " - " + std::to_string(draws);
}

FightRecord recordOf(const Fighter& fighter) {
    return {fighter.wins, fighter.losses, fighter.draws};
}

// The professional record is kept in the player's own Fighter, like any other fighter's; the other
// two licences have their own counters in `record`.
FightRecord playersRecord(ProfessionalStatus licence) {
    if (licence == ProfessionalStatus::amateur)
        return {record.winsAmateur, record.lossesAmateur, record.drawsAmateur};
    if (licence == ProfessionalStatus::bareKnuckle)
        return {record.winsBareknuckle, record.lossesBareknuckle, record.drawsBareknuckle};
    return recordOf(*people.fighterPlayer);
}

bool hasBoutAhead() { return isAmateur() || booking.hasOpponent; }

namespace {
// A row holds from its number of bouts until the next row's. Rows must stand in rising order and
// start at 0, because the search keeps the last one that fits.
struct Rank {
    int bouts;  // from so many on
    const char *good, *otherwise;
    double goodShare = 0.75;  // of them won
};
}  // namespace

// clang-format off
static constexpr Rank amateurRanks[] = {
    { 0, "UI_Career_RankGymRookie",        "UI_Career_RankGymRookie"},
    {10, "UI_Career_RankAmateurProspect",  "UI_Career_RankClubAmateur"},
    {15, "UI_Career_RankRawTalent",        "UI_Career_RankRisingAmateur"},
    {25, "UI_Career_RankRisingStar",       "UI_Career_RankKnowledgeableAmateur"},
    {35, "UI_Career_RankHighLevelAmateur", "UI_Career_RankExperiencedAmateur"},
    {50, "UI_Career_RankProContender",     "UI_Career_RankAmateurJourneyman"},
};
// Serves professionals and bare-knuckle fighters alike. The share of 1 in the second row asks for
// a win in every bout, so a single draw costs the better name; from 10 bouts on three quarters are
// enough again.
static constexpr Rank paidRanks[] = {
    { 0, "UI_Career_RankDebutant",           "UI_Career_RankDebutant"},
    { 5, "UI_Career_RankUndefeatedProspect", "UI_Career_RankProspect", 1},
    {10, "UI_Career_RankProTalent",          "UI_Career_RankGroundworkPro"},
    {15, "UI_Career_RankGatekeeper",         "UI_Career_RankTrialHorse"},
    {20, "UI_Career_RankContender",          "UI_Career_RankInconsistentTalent"},
    {30, "UI_Career_RankNumber1Guy",         "UI_Career_RankJourneyman"},
};
// clang-format on

const char* rankTitleKey() {
    // The first three places of `champion` are the professional belts, the fourth is the
    // bare-knuckle one. A belt counts only under its own licence.
    const int proBelts = record.champion[0] + record.champion[1] + record.champion[2];
    if (isProfessional() && proBelts == 3) return "UI_Career_RankUndisputed";
    if ((isProfessional() && proBelts > 0) || (isBareKnuckle() && record.champion[3]))
        return "UI_Career_RankChampion";

    const FightRecord his = playersRecord();
    const std::span<const Rank> ranks = isAmateur() ? amateurRanks : paidRanks;
    Rank reached = ranks.front();
    for (const Rank& rank : ranks)
        if (his.bouts() >= rank.bouts) reached = rank;
    // Draws count as bouts but not as wins: of 16 bouts, 12 wins reach the 0.75 and 11 don't.
    // Without a bout 0 >= 0 holds, and both names of the first row are the same.
    return his.wins >= reached.goodShare * his.bouts() ? reached.good : reached.otherwise;
}
