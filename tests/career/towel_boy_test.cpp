// The towel boy's tips: when they show, and when they go.

#include "career/towel_boy.h"

#include "career/hub/day_change.h"
#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/weight_edge.h"
#include "engine/world.h"
#include "running_career.h"

class TowelBoy : public RunningCareer {
protected:
    // Tips and hubs live in the world and not in the fixture, so they would outlast the test. They
    // go before the base class cleans up.
    void TearDown() override {
        removeTowelBoyTips();
        for (oCareer& hub : all<oCareer>()) hub.destroy();
        RunningCareer::TearDown();
    }
    static void run(int frames) {
        while (frames-- > 0) {
            // The tip is looked up again for the second call because its own update may have
            // removed it.
            if (auto tip = first<oTowelBoy>()) tip->onUpdate();
            if (auto tip = first<oTowelBoy>()) tip->onEndUpdate();
        }
    }
};

TEST_F(TowelBoy, AQueuedTipWaitsOnItsScreenAndIsLostOnAnother) {
    oCareer& hub = create<oCareer>();
    TowelBoyTip("", {.delay = true, .queuedText = "Go on"});
    // After exactly queueDelay frames the text is still empty; the next frame shows it.
    run(oTowelBoy::queueDelay);
    EXPECT_EQ(first<oTowelBoy>()->textToShow, "");
    run(1);
    EXPECT_EQ(first<oTowelBoy>()->textToShow, "Go on");
    EXPECT_EQ(first<oTowelBoy>()->dir, 1);

    // A new tip replaces the one on show. The hub changes screen long before the delay is over,
    // and twice the delay then shows that the text is dropped and not just late.
    TowelBoyTip("", {.delay = true, .queuedText = "Go on"});
    ASSERT_EQ(count<oTowelBoy>(), 1);
    run(10);
    hub.show(HubState::health);
    run(2 * oTowelBoy::queueDelay);
    EXPECT_EQ(first<oTowelBoy>()->textToShow, "");
}

TEST_F(TowelBoy, OnlyAFadingTipEndsWhenItIsSentAway) {
    for (const bool fade : {false, true}) {
        TowelBoyTip("Jab", {.fade = fade});
        // By now a fading tip has its dismissal timer running, while one that doesn't fade still
        // has 0 and ignores being sent away.
        run(60);
        EXPECT_EQ(first<oTowelBoy>()->dismissalTimer == 0, !fade);
        dismissTowelBoyTips();
        run(20);
        EXPECT_EQ(exists<oTowelBoy>(), !fade);
    }
}

TEST_F(TowelBoy, SpeaksOfTheScalesOnlyToAManWithABoutAhead) {
    oCareer& hub = create<oCareer>();
    record.professionalStatus = ProfessionalStatus::professional;
    for (const bool booked : {false, true}) {
        booking.hasOpponent = booked;
        // Set on each pass, since finishDay ends the day.
        calendar.activeDay = weighInDay;
        player().weight = booking.weightToMake + 6;
        finishDay(hub);
        EXPECT_EQ(exists<oTowelBoy>(), booked) << "in the morning";
        // Removed so that the second check can't find the tip from the first. The morning is tried
        // 6 pounds over the limit and the run 6 under.
        removeTowelBoyTips();
        player().weight = booking.weightToMake - 6;
        WeightEdgeTowelBoy();
        EXPECT_EQ(exists<oTowelBoy>(), booked) << "after a run";
        removeTowelBoyTips();
    }
}
