// What the hub tells the player about himself, and when it keeps his career.

#include "career/hub/hub.h"
#include "career/hub/bag.h"
#include "career/hub/day_change.h"
#include "career/hub/header.h"
#include "career/world/standing.h"
#include "data/room_names.h"
#include "engine/life.h"
#include "running_career.h"
#include "shell/save_slots.h"
#include "shell/transition.h"
#include "text/kit.h"
#include "text/toast.h"

// Puts a running career into a chosen state and reads back what the hub makes of it: the cash, the
// colour of the weight, the title, the tip of the morning and the objections to an item. Most
// tests only set shared career data and call one function. The last two need the real room, so
// enter() both asks for it and carries out the change, after which the hub's objects exist. They
// also write save files, and look at what happens when that works and when it fails.
class Hub : public RunningCareer {
protected:
    static void enter(RoomId room) {
        goToRoom(room);
        engine::changeRoom();
    }
};

TEST_F(Hub, CashIsShortenedFromAMillionOn) {
    // Below a million the fraction is cut off, 1234.9 giving 1,234, but millions are rounded, so
    // 1999999 reads 2.0M. A debt gets no comma.
    const std::pair<double, const char*> cases[] = {
        {999, "999"},  {1005, "1,005"},   {1234.9, "1,234"}, {999999, "999,999"},
        {1e6, "1.0M"}, {1999999, "2.0M"}, {-1500, "-1500"}};
    for (const auto& [cash, text] : cases) EXPECT_EQ(cashText(cash), text);
}

TEST_F(Hub, TheWeightIsColouredByItsDistanceFromTheLimit) {
    booking.weightToMake = 210;
    // With a limit of 210, good runs from 206 to less than a pound over. From 211 it is a warning,
    // and 5 pounds off in either direction is bad.
    const std::pair<double, int> cases[] = {{205, ink::bad},     {206, ink::good},
                                            {210.5, ink::good},  {211, ink::warning},
                                            {214, ink::warning}, {215, ink::bad}};
    for (const auto& [weight, colour] : cases) {
        player().weight = weight;
        EXPECT_EQ(weightColour(), colour) << weight;
    }
    record.professionalStatus = ProfessionalStatus::professional;
    // A professional without an opponent has no limit to make, so the weight gets no judgement.
    booking.hasOpponent = false;
    EXPECT_EQ(weightColour(), ink::plain);
}

TEST_F(Hub, HisTitleGoesByTheRecordOfHisLicence) {
    record.winsAmateur = 9;
    record.lossesAmateur = 3;
    EXPECT_STREQ(rankTitleKey(), "UI_Career_RankAmateurProspect");
    // A draw counts among the bouts: 9 wins in 12 are 75 in 100, 9 in 13 only 69, and the title
    // changes.
    record.drawsAmateur = 1;
    EXPECT_STREQ(rankTitleKey(), "UI_Career_RankClubAmateur");

    record.professionalStatus = ProfessionalStatus::professional;
    player().wins = 8;
    EXPECT_STREQ(rankTitleKey(), "UI_Career_RankUndefeatedProspect");
    player().draws = 1;
    // The fourth belt is the bare-knuckle one and gives no title to a professional; the first
    // three together make him undisputed.
    record.champion = {false, false, false, true};
    EXPECT_STREQ(rankTitleKey(), "UI_Career_RankProspect");
    record.champion = {true, true, true, false};
    EXPECT_STREQ(rankTitleKey(), "UI_Career_RankUndisputed");
}

TEST_F(Hub, TheMorningsTipIsAboutYesterday) {
    // Rows differ in what takes precedence. Three pounds over on Wednesday brings no tip, one
    // pound over on Thursday does. On weigh-in day being 6 over outranks an empty stomach, and on
    // fight day nothing is said.
    const struct {
        int day;
        bool ate, trained;
        double over;
        const char* key;
    } cases[] = {
        {2, false, false, 0, "D_CareerTip_NoEatNoTrain"},
        {3, true, false, 0, "D_CareerTip_NoTrain"},
        {3, true, true, 3, nullptr},
        {4, true, true, 1, "D_CareerTip_OverWeight"},
        {4, true, true, -5, "D_CareerTip_UnderWeight"},
        {5, false, true, 0, "D_CareerTip_NoEatWeighDay"},
        {5, true, true, 0, "D_CareerTip_MadeWeight"},
        {5, false, false, 6, "D_CareerTip_HeavyWeighDay"},
        {6, false, false, 0, nullptr},
    };
    for (const auto& morning : cases) {
        calendar.activeDay = morning.day;
        body.ateToday = morning.ate;
        body.trainedToday = morning.trained;
        player().weight = booking.weightToMake + morning.over;
        EXPECT_STREQ(morningTipKey(), morning.key) << morning.day;
    }
}

TEST_F(Hub, AProfessionalCheatsOnSundaysOnly) {
    calendar.activeDay = 3;
    EXPECT_STREQ(PreGameInventoryNoticeKey(itemEPO), nullptr);
    record.professionalStatus = ProfessionalStatus::professional;
    EXPECT_STREQ(PreGameInventoryNoticeKey(itemSoda), nullptr);
    EXPECT_STREQ(PreGameInventoryNoticeKey(itemHazeOil), "UI_Confirm_SundayOnly");
    // Still Wednesday: being in use already is reported before the rule about Sundays.
    player().contraband[hazeOil] = true;
    EXPECT_STREQ(PreGameInventoryNoticeKey(itemHazeOil), "UI_Confirm_ItemAlreadyInUse");
    calendar.activeDay = 0;
    EXPECT_STREQ(PreGameInventoryNoticeKey(itemEPO), nullptr);
    // Sunday alone is not enough, as a second drug is refused while one is in the body.
    body.currentDrug = Drug::stanozolol;
    EXPECT_STREQ(PreGameInventoryNoticeKey(itemEPO), "UI_Confirm_DrugInSystem");
}

TEST_F(Hub, ANewBoxerIsKeptWhenHeComesFromHisLesson) {
    settings.newPlayer = true;
    story.tutorial = {.showIntro = true};
    // This older save must be replaced. The state changes in memory afterwards, so reading 0 skill
    // points back shows that InitLoad wrote the newer one.
    saveGame(session.loadIndex);
    story.tutorial.showChar = true;
    progress.skillPoints = 0;
    enter(rm_career);
    InitLoad();
    ASSERT_TRUE(loadGame(session.loadIndex));
    EXPECT_EQ(progress.skillPoints, 0);
}

TEST_F(Hub, WhoeverCantBeSavedLeavesOnlyAtTheSecondTry) {
    enter(rm_career);
    const Ref<oCareer> hub = first<oCareer>();
    // The blocked temporary file makes the save fail. The first try must then leave the hub
    // standing and show a message; the second leaves without saving.
    block("slot_0.json.tmp");
    hub->exitOrSkipTour();
    EXPECT_TRUE(exists<oTooltipMiddle>());
    ASSERT_TRUE(hub && !exists<oTransition>());
    hub->exitOrSkipTour();
    EXPECT_TRUE(!hub && exists<oTransition>());
    enter(rm_menu);
    // The message has to outlive the change of room.
    EXPECT_TRUE(exists<oTooltipMiddle>()) << "nobody has read it";
}
