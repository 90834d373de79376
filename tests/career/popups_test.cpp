// What the pop-ups are filled with, and how large they open.

#include "../shell/kept_files.h"
#include "career/screens/popup_cards.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/computer.h"
#include "data/tables.h"
#include "engine/world.h"
#include "text/terms.h"

class Popups : public KeptFiles {
protected:
    // Expects a pop-up to be open, since the pointer is not tested.
    static oPopupInfo& popup() { return *first<oPopupInfo>(); }
    static const PopupDisplayValues& values() { return popup().displayValues; }
    // Closes the pop-up as well, so that the next one opened is the one that popup() finds.
    static double closeAndMeasure() {
        const double height = popup().targetH;
        popup().destroy();
        return height;
    }
};

TEST_F(Popups, NoBeltAndNoInjuryMakeNoCard) {
    people.fighterPlayer->vitals = vitals_init(100, 100);
    // The limit of 10 itself counts as an injury. The jaw at 10.5 is just above it and makes no
    // card, while the left hand at exactly 10 does.
    fighterVitalsSet(*people.fighterPlayer, jawPart, 10.5);
    NewPopupBelts({}, {}, 3);
    NewPopupInjuries(GetInjuredParts(10));
    EXPECT_FALSE(popupIsOpen());

    fighterVitalsSet(*people.fighterPlayer, leftHandPart, 10);
    NewPopupInjuries(GetInjuredParts(10));
    ASSERT_EQ(values().injuries.size(), 1u);
    // The picture's frame is the number of the body part.
    EXPECT_EQ(values().injuries[0].frame, leftHandPart);
}

TEST_F(Popups, WindowsGrowWithWhatIsInThem) {
    NewPopupBelts({true, false, true, false}, {}, 0);
    EXPECT_EQ(closeAndMeasure(), 366);
    // A weight that stays the same takes no room. One that changes adds 20 to the height of the
    // same four rows.
    for (auto [weightAfter, height] : {std::pair{200.0, 263}, {201.0, 283}}) {
        PopupBeforeAfterOpen(nullptr, 0, std::pair{200.0, weightAfter},
                             std::vector<PopupStatRow>(4));
        EXPECT_EQ(closeAndMeasure(), height);
    }
    NewPopupPedTaken(itemEPO, Drug::epo);
    // The window has 184 for its frame, 16 for each line of text and 6 for each of three gaps. Six
    // lines make 298 and seven make 314.
    EXPECT_EQ(closeAndMeasure(), 184 + 6 * 16 + 3 * 6);
    NewPopupPedTaken(itemHGH, Drug::growthHormone);
    EXPECT_EQ(closeAndMeasure(), 184 + 7 * 16 + 3 * 6);
    NewPopupContrabandApplied(itemHazeOil);  // its last line shows a button
    // The line with the button takes 34 instead of 16, so three plain lines and that one make 284.
    EXPECT_EQ(closeAndMeasure(), 184 + 3 * 16 + 34 + 3 * 6);
}

TEST_F(Popups, TheFishIsTheKindThatWasCaught) {
    NewPopupFish("Pike", 2, 400, sFishes, 4);
    EXPECT_EQ(popup().displayType, PopupDisplayType::fish);
    EXPECT_EQ(popup().frames, 4);
}

TEST_F(Popups, OnlyABodyPartsBarIsShadedBeyondItsMaximum) {
    fighterVitalsMaxSet(*people.fighterPlayer, jawPart, 70);
    // Body parts follow the weight in this numbering, so a part's index is moved up by one. Index
    // 0 and index 9 lie outside the parts and get no cap.
    const StatChange changes[] = {{0, 1, 5}, {1 + jawPart, 40, 60}, {9, 0, 0}};
    NewPopupConsumed(sItemsStore, itemSoda, {}, changes);
    EXPECT_EQ(values().stats[0].cap, std::nullopt);
    EXPECT_EQ(values().stats[1].cap, 70);
    EXPECT_EQ(values().stats[2].cap, std::nullopt);
}

TEST_F(Popups, BarsMoveOneAfterTheOther) {
    // The bar starts from animFrom, not from the value before, so it climbs from 0 to 40.
    const PopupStatRow row{.label = "", .before = 80, .after = 40, .animFrom = 0};
    // Two bars share 26 frames, and each moves for six. After three the first is at 35, seven
    // eighths of the way, because it starts fast and slows down.
    EXPECT_NEAR(animatedBarValue(row, 0, 2, 3 / 26.0), 35, 1e-9);
    EXPECT_EQ(animatedBarValue(row, 0, 2, 0.5), 40);
    // Halfway through, the first bar has arrived and the second has not begun, so it still shows
    // its starting value.
    EXPECT_EQ(animatedBarValue(row, 1, 2, 0.5), 0);
    EXPECT_EQ(animatedBarValue(row, 7, 8, 1), 40);  // the last has had less than its six frames
}

TEST_F(Popups, TestsShowWhatWasFoundAndWhatIsLeft) {
    // Slot 1 is the belt reinforcement, so that is the one item marked as found. The other three
    // are shown grey.
    people.fighterPlayer->contraband = {false, true, false, false};
    NewPopupGearCheckFailed();
    ASSERT_EQ(values().items.size(), 4u);
    for (const CheckItem& slot : values().items) {
        EXPECT_EQ(slot.passed, slot.item != itemBeltReinforcement);
        EXPECT_EQ(slot.grey, slot.passed);
    }
    popup().destroy();

    // Two clean samples are in the bag, and the one used for this test no longer counts, so the
    // last line says 1.
    economy.inventory = {itemCleanUrine, itemSoda, itemCleanUrine};
    NewPopupUrineTestPassed(true);
    EXPECT_EQ(values().lines.back().text, LocF("UI_Popup_CleanUrineCarried", 1));
}
