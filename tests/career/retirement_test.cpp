// What television says of a career, and how the career ends.

#include "career/screens/retirement.h"

#include "../shell/kept_files.h"
#include "data/career/people.h"
#include "engine/world.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "text/letters.h"
#include "text/terms.h"
#include "text/toast.h"

// The helpers are static and work on the game's globals. A search through says() covers the
// story's body alone, so headlines have to be compared separately.
class Retirement : public KeptFiles {
protected:
    static bool says(const RetirementStory& told, const std::string& words) {
        return told.body.find(words) != std::string::npos;
    }
    // Saves first, so that there is a slot to lose. The assertion only leaves this helper: if the
    // save fails, the calling test is marked failed but still runs on.
    static void retire() {
        people.myName = "Me";
        session.careerMode = true;
        ASSERT_TRUE(saveGame(session.loadIndex));
        create<oRetirementScreen>().retire();
    }
};

TEST_F(Retirement, TheVerdictFollowsTheRecord) {
    struct Case {
        int wins, losses, draws;
        const char* verdict;
    };
    // The rows sit close to the borders between verdicts. Ten straight wins are still Short,
    // eleven are PerfectPremature and twenty are Perfect. In 19 bouts, 15 wins make Decent and 14
    // make Hampered.
    for (auto [wins, losses, draws, verdict] :
         {Case{0, 0, 0, "Lackluster"}, Case{12, 6, 6, "Lackluster"}, Case{10, 0, 0, "Short"},
          Case{11, 0, 0, "PerfectPremature"}, Case{15, 3, 1, "Decent"}, Case{14, 4, 1, "Hampered"},
          Case{20, 0, 0, "Perfect"}, Case{16, 4, 0, "Exceptional"},
          Case{15, 0, 5, "Rollercoaster"}}) {
        RecordFighterHOF career;
        career.wins = wins;
        career.losses = losses;
        career.draws = draws;
        EXPECT_TRUE(
            says(retirementStory(career), Loc(std::string("UI_Retirement_Record") + verdict)))
            << verdict;
    }
}

TEST_F(Retirement, TheStoryFollowsTheYearsAndTheLicence) {
    RecordFighterHOF career;
    career.namesake = "Me";
    career.winsAmateur = 23;
    // Takes the career by reference, so each call tells the story anew from the fields as they
    // stand at that moment.
    const auto expect = [&](const char* headline, const char* wins) {
        const RetirementStory told = retirementStory(career);
        EXPECT_EQ(told.headline, LocUpper(LocF(headline, "Me")));
        EXPECT_TRUE(says(told, wins)) << told.body;
    };
    career.displayYear = 1;
    expect("UI_Retirement_HeadlineAmateur", "23");
    career.wins = 41;
    expect("UI_Retirement_HeadlinePro", "41");
    // A year count of 0 outweighs the professional wins: the body gives the 23 amateur wins again
    // although 41 are still on record.
    career.displayYear = 0;
    expect("UI_Retirement_HeadlineQuickQuit", "23");
}

TEST_F(Retirement, TheSlotGoesOnceTheHallOfFameIsWritten) {
    retire();
    EXPECT_FALSE(saveExists(session.loadIndex));
    EXPECT_FALSE(session.careerMode);
    // Emptied so that the entry checked below must come from the file and not from what retire()
    // left in memory.
    settings.hallOfFameFighters.clear();
    ASSERT_TRUE(loadSettings());
    ASSERT_EQ(settings.hallOfFameFighters.size(), 1u);
    EXPECT_EQ(settings.hallOfFameFighters[0].namesake, "Me");
}

TEST_F(Retirement, TheSlotStaysWhenItCantBe) {
    // If the hall of fame can't be written, deleting the slot would lose the career altogether, so
    // retire() has to leave it and say that saving failed.
    block("settings.json");
    retire();
    EXPECT_TRUE(saveExists(session.loadIndex));
    ASSERT_TRUE(exists<oTooltipMiddle>());
    EXPECT_EQ(first<oTooltipMiddle>()->textToShow, Loc("MSG_SaveFailed"));
}
