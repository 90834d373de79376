// Who he is, what he sees of you, and how soon he answers it.

#include "ai/defence/guard_level.h"
#include "ai/defence/notice.h"
#include "ai/defence/step_in.h"
#include "ai/hooks.h"
#include "ai/knowledge/review.h"
#include "ai/plans/identity.h"
#include "ai/slick/character.h"
#include "ai/slick/turn_up.h"
#include "fourth.h"
#include "match/screens/corner_advice.h"

using testing::internal::CaptureStderr;
using testing::internal::GetCapturedStderr;

// He only looks: nobody moves, and no punch lands.
class Seeing : public Fourth {
protected:
    // One call of PugilistObserve is one watched frame, so the counts given here are frames.
    void looks(int count = 1) {
        while (count-- > 0) PugilistObserve(*blue);
    }
    // Uses up one watched frame itself, which the frame counts in the tests have to include. Red
    // is free again afterwards, so the next look shows him without a punch.
    void redShows(AttackType punch, Level level = Level::head) {
        redThrows(punch, level);
        red->frame = 2;
        looks();
        red->state = BoxerState::free;
    }
    // Red begins a punch, and blue notices it.
    void redStarts(AttackType punch, Level level = Level::head) {
        // Red stays in his punch after this call, so a test can still compare his attackID with
        // what blue noted.
        redThrows(punch, level);
        red->frame = 0;
        Mind ai = mind();
        PugilistNotice(ai);
    }
};

TEST_F(Seeing, HisNameMakesTheMan) {
    people.fighterOpponent->nameID = "abc";
    meet(BoxingStyle::slick);
    Mind ai = mind();
    EXPECT_EQ(pug().seed, 0);
    EXPECT_EQ(pug().signatures, (ShortList<int, 3>{4, 7}));
    const PugilistTemperament temper = PugilistPFTemperament(ai);
    EXPECT_NEAR(temper.disc, 0.5596, 1e-9);
    EXPECT_NEAR(temper.aggr, 0.8746, 1e-9);
    EXPECT_NEAR(temper.pat, 0.456, 1e-9);
    EXPECT_NEAR(temper.stub, 0.499, 1e-9);
    EXPECT_TRUE(PugilistSlickCocky(ai));

    people.fighterOpponent->nameID = "é";  // letter 233; its first byte is 195
    meet(BoxingStyle::slick);
    Mind other = mind();
    EXPECT_EQ(pug().seed, 2);
    EXPECT_EQ(pug().signatures, (ShortList<int, 3>{1, 4, 7}));
    EXPECT_NEAR(PugilistPFTemperament(other).disc, 0.75 + 0.2 * 0.968, 1e-9);
}

TEST_F(Seeing, TheSharpestSuspectsAfterFourAndIsSureAfterSeven) {
    blue->fighter->boxingIQ = 3;
    PugilistTally tally{6};
    // The fourth hook brings the suspicion and the seventh makes it sure; before that each answer
    // is -1.
    for (int seen = 1; seen <= 7; ++seen) {
        PugilistTallyAdd(mind(), tally, leftHook);
        EXPECT_EQ(PugilistSuspectTop(tally), seen >= 4 ? leftHook : -1) << seen;
        EXPECT_EQ(PugilistSureTop(tally), seen >= 7 ? leftHook : -1) << seen;
    }
    // Worked out before the reviews, because they change tally.total. The first fades the old
    // total to three quarters and adds the seven hooks; the second, with no new hooks, fades that
    // again and adds 1.75.
    const double afterFirstRound = 0.75 * tally.total + 7;
    PugilistTallyReview(tally);
    PugilistTallyReview(tally);
    EXPECT_NEAR(tally.total, 0.75 * afterFirstRound + 0.5 * 7 / 2, 1e-9);
}

TEST_F(Seeing, FortyQuietFramesEndAnExchange) {
    redShows(jab);
    // With the frame inside redShows, the straight comes 39 frames after the jab, so it still
    // belongs to the same exchange and counts as what follows a jab.
    looks(38);
    redShows(straight, Level::body);
    EXPECT_EQ(pug().exchangePunches, 2);
    EXPECT_EQ(pug().follow[jab].roundCounts[straight], 1);
    EXPECT_EQ(pug().levelFollow[0].roundCounts[1], 1);

    // One quiet frame more than before: the hook comes on the fortieth frame and opens a new
    // exchange. The old one is booked with two punches and a lull of 40.
    looks(39);
    redShows(leftHook);
    EXPECT_EQ(pug().opener.roundCounts[leftHook], 1);
    EXPECT_EQ(pug().lull.mean, 40);
    EXPECT_EQ(pug().exchange.mean, 2);
    EXPECT_EQ(pug().masher.roundCounts[Habit::no], 1);
    EXPECT_EQ(pug().splitRun, 3);
    EXPECT_EQ(pug().pfTakeTot, 0);
}

TEST_F(Seeing, WhatYouDoAfterAPunchIsBookedOnce) {
    const struct {
        BoxerState state;
        double stepBack;
        int answer;
    } cases[] = {
        {BoxerState::free, 0, AfterPunch::stayed},
        {BoxerState::free, 0.3, AfterPunch::backedOff},
        {BoxerState::backDash, 0, AfterPunch::backedOff},
        {BoxerState::slip, 0, AfterPunch::movedOff},
        {BoxerState::clinchAttempt, 20, AfterPunch::clinched},
        {BoxerState::push, 0, AfterPunch::pushed},
    };
    // A free man who steps back 0.3 already counts as backing off, while a clinch attempt stays a
    // clinch even with a step back of 20.
    for (const auto& one : cases) {
        pug().afterExchange = {7};
        redShows(jab);
        red->state = one.state;
        red->movedX = -one.stepBack;
        // Red keeps the same state for all sixty frames, so an answer booked on every frame would
        // show as a count above 1.
        looks(60);
        std::array<int, 7> expected = {};
        expected[one.answer] = 1;
        EXPECT_EQ(pug().afterExchange.roundCounts, expected);
    }
}

TEST_F(Seeing, ARunOfHitsMakesHimCoverUp) {
    meet(BoxingStyle::balanced);
    const auto hitAfter = [this](int quiet) {
        // The hit falls on the last frame of the wait: hitAfter(51) watches 50 frames, takes a
        // point off and watches once more. Blue learns of it from his hitpoints, as no punch is
        // thrown.
        looks(quiet - 1);
        blue->hitpoints -= 1;
        looks();
    };
    hitAfter(1);
    // A gap of 51 frames starts the run again at 1. The later gap of 50 still joins it, which
    // makes the two hits that cvNeed asks for.
    hitAfter(51);
    EXPECT_EQ(pug().cvRun, 1);
    EXPECT_FALSE(pug().cvOn);
    pug().cvNeed = 2;
    hitAfter(50);
    EXPECT_TRUE(pug().cvOn);
    EXPECT_EQ(pug().roundTaken, 3);
}

TEST_F(Seeing, OnlyASureReadBeatsAJab) {
    place(100);
    pug().trapRound = control->currentRound;
    pug().runType = jab;
    int sure = 0;
    for (int punch = 0; punch < 100; ++punch) {
        // Goes through runs of 0 to 4 jabs, so twenty of the hundred punches come after a run of
        // four. Those must give all the sure reads, and more than five of them.
        pug().runCount = punch % 5;
        redStarts(jab);
        sure += pug().reactSure;
        if (pug().reactSure) {
            EXPECT_EQ(pug().runCount, 4);
            EXPECT_EQ(pug().reactTimer, 3);
        } else {
            EXPECT_GE(pug().reactTimer, pug().reactRead ? 8 : 11);
        }
    }
    EXPECT_GT(sure, 5);
}

TEST_F(Seeing, ABetOnTheWrongLevelCostsHimTheRead) {
    place(100);
    pug().trapRound = control->currentRound;
    pug().runType = jab;
    pug().runCount = 4;
    // Even after four jabs a sure read may fail to come, so red gets up to twenty tries.
    for (int tries = 0; tries < 20 && !pug().reactSure; ++tries) redStarts(jab, Level::body);
    ASSERT_TRUE(pug().reactSure);
    Mind ai = mind();
    // When the answer first falls due, the bet turns out wrong and the due time moves to at least
    // 15 after the start. At the new time he answers once: a second call on the same clock gives
    // false.
    pug().clock = pug().reactDueClock;
    EXPECT_FALSE(PugilistReactDue(ai));
    EXPECT_GE(pug().reactDueClock, pug().reactStartClock + 15);
    pug().clock = pug().reactDueClock;
    EXPECT_TRUE(PugilistReactDue(ai));
    EXPECT_FALSE(PugilistReactDue(ai));
}

TEST_F(Seeing, ATrapLetsJabsThroughUntilItSpringsOrAHookEndsIt) {
    for (const AttackType next : {jab, leftHook}) {
        pug().trapRound = control->currentRound;
        // One jab is still to be let through. After it a second jab gets the counter as a sure
        // read, while a hook ends the trap without one.
        pug().trapLeft = 1;
        pug().trapSpring = true;
        redStarts(jab);
        EXPECT_TRUE(pug().reactDone);
        EXPECT_EQ(pug().trapLetID, red->attackID);
        redStarts(next);
        EXPECT_FALSE(pug().reactDone || pug().trapArmed);
        EXPECT_EQ(pug().trapCounterID == red->attackID, next == jab);
        EXPECT_EQ(pug().reactSure && pug().reactOpener, next == jab);
    }
}

TEST_F(Seeing, HeLearnsWhatYouStepInBehind) {
    const std::pair<std::vector<AttackType>, int> cases[] = {
        {{}, StepEntry::nothing},
        {{jab, leftHook}, StepEntry::jabAlone},
        {{jab, straight}, StepEntry::oneTwo},
        {{straight}, StepEntry::straightFirst},
        {{leftHook, straight}, StepEntry::otherFirst},
    };
    place(45);
    for (const auto& [punches, entry] : cases) {
        red->movedX = 1;
        looks(5);
        red->movedX = 0;
        for (const AttackType punch : punches) redShows(punch);
        looks(40);
        // Each entry belongs to one row, so its count is 1 although the tally isn't cleared
        // between rows.
        EXPECT_EQ(pug().stepEntry.roundCounts[entry], 1) << entry;
    }
}

TEST_F(Seeing, TheThirdJabGivesAwayTheBodyPunchBehindIt) {
    blue->fighter->boxingIQ = 3;
    for (int jabs = 1; jabs <= 3; ++jabs) {
        redShows(jab);
        // Asked before the hook is thrown: at the third jab, two earlier jabs have been followed
        // by a body punch.
        EXPECT_EQ(pug().seqPred, jabs == 3 ? Level::body : Level::none);
        redShows(leftHook, Level::body);
        looks(50);
    }
}

TEST_F(Seeing, YourCornerNamesWhatHeReadMost) {
    const std::pair<std::vector<const char*>, std::string> cases[] = {
        {{"streak0"}, ""},
        {{"cutOff", "cutOff", "sigx", "sigx", "blind", "blind"}, ""},
        {{"follow3_4", "famStreak2"}, "Uppercuts"},
        {{"landFollow1", "middle"}, "General"},
        {{"busy", "busy", "busy", "levelStreak1", "levelBody"}, "Body"},
        {{"rhythmRead", "rhythmBeat", "opener3", "most2"}, "Hooks"},
    };
    for (const auto& [keys, advice] : cases) {
        Mind ai = mind();
        for (const char* key : keys) PugilistUnlock(ai, key, "a habit");
        // The advice is about the round just ended, so the round must move on before it is asked
        // for.
        ++control->currentRound;
        EXPECT_EQ(PugilistCornerAdvice(*blue),
                  advice.empty() ? "" : "D_Corner_PugilistReads" + advice);
    }
}

TEST_F(Seeing, AfterARoundOfJabsYourCornerWarnsYouAndAfterAnIdleOneItDoesNot) {
    const auto standOff = [this](int count) {
        for (; count > 0; --count) {
            place(100);
            frames(1);
        }
    };
    CaptureStderr();
    for (int jabs = 0; jabs < 10; ++jabs) {
        redThrows(jab);
        // Both waits are longer than forty frames, so each jab stands as an exchange of its own.
        standOff(jabs % 2 ? 45 : 170);
    }
    ++control->currentRound;
    // The new round has to run for a frame before the log is taken, as the summary of the old one
    // is written then.
    standOff(1);
    const std::string log = GetCapturedStderr();
    EXPECT_NE(log.find("PUGILIST Blue has you figured out (round 1): you keep throwing the jab"),
              log.npos)
        << log;
    EXPECT_NE(log.find("    throws most:     jab 100% of 17 (sure)\n"), log.npos) << log;
    red->enduranceLong = 1;
    EXPECT_EQ(cornerAdvice(*control, 0), "D_Corner_PugilistReadsStraights");
    red->enduranceLong = 0.5;
    EXPECT_FALSE(cornerAdvice(*control, 0).starts_with("D_Corner_Pugilist"));

    standOff(300);
    ++control->currentRound;
    red->enduranceLong = 1;
    EXPECT_FALSE(cornerAdvice(*control, 0).starts_with("D_Corner_Pugilist"));
}

TEST_F(Seeing, HisCornerChangesTheTwoThingsThatWentWorst) {
    pug().roundTaken = 10;
    pug().roundLanded = 4;
    pug().roundInsideHits = 5;
    ++control->currentRound;
    // The first look in the new round settles the old one. The count of 10 moves to lastRoundTaken
    // before it starts again from 0.
    looks();
    EXPECT_TRUE(pug().adjMove);
    EXPECT_EQ(pug().adjJab, 1.5);
    EXPECT_EQ(pug().adjClinch, 1);
    EXPECT_EQ(pug().cornerStyle, (PerStyle{1, 1, 1.4, 1, 1.4, 1.4}));
    EXPECT_EQ(pug().lastRoundTaken, 10);
    EXPECT_EQ(pug().roundTaken, 0);
}
