// The fight log and the hall of fame.

#include <gtest/gtest.h>

#include "data/bout.h"
#include "data/career/booking.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "shell/settings.h"

class RecordsTest : public testing::Test {
protected:
    void SetUp() override {
        people.fighterPlayer = newFighter("Ada");
        people.fighterOpponent = newFighter("Bo");
    }
};

TEST_F(RecordsTest, ALineForEachBout) {
    const struct {
        BoutKind kind;
        ProfessionalStatus status;
        BoutResult players;
        League league;
        RecordResult result;
    } cases[] = {
        {BoutKind::street, ProfessionalStatus::professional, BoutResult::loss, League::street,
         RecordResult::loss},
        {BoutKind::titleShot, ProfessionalStatus::professional, BoutResult::win,
         League::professional, RecordResult::win},
        {BoutKind::bareKnuckle, ProfessionalStatus::bareKnuckle, BoutResult::draw,
         League::bareKnuckle, RecordResult::draw},
        {BoutKind::amateur, ProfessionalStatus::amateur, BoutResult::win, League::amateur,
         RecordResult::win},
    };
    lastBout.lastFightMethod = FightEnding::decision;
    // The league follows from the kind of bout and the status together: a street bout counts as
    // street even for a professional, and a title shot as professional. Both are read from the
    // globals, so they must be set before the line is added.
    for (const auto& [kind, status, players, league, result] : cases) {
        booking.nextGame = kind;
        record.professionalStatus = status;
        careerFightLogAdd(players);
        EXPECT_EQ(record.fightLog.back().league, league);
        EXPECT_EQ(record.fightLog.back().result, result);
        EXPECT_EQ(record.fightLog.back().ending, FightEnding::decision);
        // Two fresh fighters with six skills of 2 are rated 4 * 2 = 8.
        EXPECT_EQ(record.fightLog.back().overall, 8);
    }
    // Week 4 still belongs to the first month and week 5 to the second. Weeks 52 and 53 both give
    // 11, so the index never leaves a table of twelve.
    const std::pair<int, int> months[] = {{0, 0}, {4, 0}, {5, 1}, {52, 11}, {53, 11}};
    for (const auto& [week, month] : months) EXPECT_EQ(careerMonthIndex(week), month) << week;
}

TEST_F(RecordsTest, TheSixteenthWaits) {
    for (int i = 0; i < 16; ++i) HallOfFameInduct(RecordFighterHOF::ofCareer());
    // The hall holds 15; the next man goes to the pending list and is not counted in the total.
    EXPECT_EQ(settings.hallOfFameFighters.size(), 15u);
    EXPECT_EQ(settings.hallOfFamePending.size(), 1u);
    EXPECT_EQ(settings.totalHOF, 15);
    // Renaming the player afterwards must not reach the hall, so an entry needs a fighter of its
    // own.
    people.fighterPlayer->nameID = "Eve";
    EXPECT_EQ(settings.hallOfFameFighters[0].fighter->nameID, "Ada");
}
