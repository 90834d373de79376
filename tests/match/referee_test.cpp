// When each referee stops a bout, and what he does in the ring.

#include "match/officials/referee.h"

#include "data/tuning.h"
#include "fight/ring.h"
#include "match/officials/stop_rules.h"

// Four referees, one of each manner, for the rules that can be asked directly; the tests that need
// one at work in the ring take control->ref instead.
class Referees : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        for (int i = 0; i < 4; ++i) referee[i] = createReferee(Referee(i), 328, 260);
    }
    Ref<pRef> referee[4];
};

TEST_F(Referees, StopFlurriesByTheirManner) {
    // One below the nine that are enough for every manner, so the table shows what else each
    // referee looks at.
    red->flurryCount = 8;
    const struct {
        const char* what;
        int knockdowns;
        double maxStamina, face;
        bool stops[4];
    } cases[] = {
        {"fresh", 0, 100, 0, {false, false, false, false}},
        {"a worn face", 0, 100, 30, {false, false, false, true}},
        {"a worn man", 0, 59, 0, {false, true, false, true}},
        {"a worn man with a worn face", 0, 59, 30, {true, true, false, true}},
        {"been down, with a worn face", 1, 100, 30, {true, false, false, true}},
        {"been down twice, and worn", 2, 59, 0, {false, true, true, true}},
        {"tired", 0, 75, 0, {false, true, false, false}},
    };
    for (const auto& one : cases) {
        // Red's score is how often blue has been down.
        red->fightKnockdownsScored = one.knockdowns;
        blue->maxStamina = one.maxStamina;
        blue->facialDamage.nose = one.face;
        for (int i = 0; i < 4; ++i)
            EXPECT_EQ(RefWillStopFlurry(*referee[i], *red, *blue), one.stops[i])
                << one.what << ", referee " << i + 1;
    }
    red->flurryCount = 9;
    blue->maxStamina = 100;
    // Blue is fresh and unmarked again, and only the ninth punch can be the reason. Referee 1
    // didn't stop the fresh man at eight.
    blue->facialDamage = {};
    EXPECT_TRUE(RefWillStopFlurry(*referee[1], *red, *blue)) << "nine are enough for anybody";
}

TEST_F(Referees, SendForTheDoctor) {
    blue->damageThresh = 60;
    blue->facialDamage = {.leftEye = 150, .rightEye = 0, .nose = 0, .lips = 0};
    EXPECT_DOUBLE_EQ(FacialDamagePercent(*blue), 25);
    EXPECT_TRUE(DoctorWillLook(*referee[0], *blue)) << "a deep cut";
    // No part is above 24 here, so it is the sum of them that calls the doctor, not one deep cut.
    blue->facialDamage = {24, 24, 24, 24};
    EXPECT_TRUE(DoctorWillLook(*referee[0], *blue)) << "swollen all over";
    // Just above the threshold of 60 and bleeding: the first referee lets it go, the third
    // doesn't.
    blue->facialDamage = {.leftEye = 61};
    blue->cutOpen = true;
    EXPECT_FALSE(DoctorWillLook(*referee[0], *blue));
    EXPECT_TRUE(DoctorWillLook(*referee[2], *blue)) << "he can't see blood";

    const int hits[] = {100, 200, 30, 50};
    for (int i = 0; i < 4; ++i) EXPECT_EQ(referee[i]->cutCallOffAmount, hits[i]);
}

TEST_F(Referees, CountOnceForEachSwingOfTheArm) {
    pRef& he = *control->ref;
    const double frames[] = {1, 0.75, 1.25};
    for (const double speed : frames) {
        he.countSpd = speed;
        he.refCount = 0;
        he.state = RefState::counting;
        he.frame = 0;
        runFrame();
        // The frame before this one lets him settle into counting; from here the swing is measured
        // from its very start.
        he.frame = 0;  // the arm begins anew
        std::vector<int> called;
        // Notes the frame at which each number is called. There is no limit, so a referee who
        // never counts would hang the test.
        for (int frame = 1; called.size() < 3; ++frame) {
            runFrame();
            if (he.refCount > int(called.size())) called.push_back(frame);
        }
        // Frames for one swing: 60, 80 and 48 at the three speeds.
        const double pass = 60 / speed;
        // The number falls at six eighths of the swing, so the first comes after about 45, 60 or
        // 36 frames and each later one a whole swing after the last.
        EXPECT_NEAR(called[0], pass * 6 / 8, 2);
        EXPECT_NEAR(called[1] - called[0], pass, 1);
        EXPECT_NEAR(called[2] - called[1], pass, 1);
    }
}

TEST_F(Referees, WalkToTheirPlace) {
    pRef& he = *control->ref;
    const struct {
        // Only the direction is compared, not the place itself: from 300 towards 330 he must move
        // right, from 320 towards 260 he must not.
        double one, two, y, x, towards;
    } cases[] = {
        {250, 290, 280, 300, 330},  // both at the left: he stands beyond the second
        {370, 400, 280, 360, 330},
        {300, 350, 280, 320, 260},  // in the middle: beside the one he is nearer to
        {300, 350, 280, 335, 390},
    };
    for (const auto& one : cases) {
        red->x = one.one;
        blue->x = one.two;
        red->y = blue->y = one.y;
        he.x = one.x;
        he.y = 260;
        // Without this the speed from the case before could pass for an answer.
        he.hspd = 0;
        RefSetNavPoints(he, *red, *blue);
        EXPECT_EQ(he.hspd > 0, one.towards > one.x) << one.one << " and " << one.two;
    }
}

TEST_F(Referees, StopABoutByWalkingOver) {
    pRef& he = *control->ref;
    place(100);
    blue->hooksThrown = 6;
    blue->hooksLanded = 4;
    he.x = 250;
    he.state = RefState::toTwo;
    int frames = 0;
    // Ten seconds at most, so a referee who never arrives fails the checks below instead of
    // hanging the test.
    while (control->state == MatchState::fighting && frames < 600) {
        // He has to walk there; a jump to the boxers would show as a greater speed.
        EXPECT_LE(he.hspd, 2);
        runFrame();
        ++frames;
    }
    EXPECT_EQ(control->state, MatchState::stoppedTwo);
    EXPECT_EQ(he.state, RefState::wavingOff);
    EXPECT_EQ(blue->state, BoxerState::inactive);
    // The landed hooks are added, 4 and not the 6 thrown, although no bell has closed the round.
    EXPECT_EQ(control->totalHooks[1], 4) << "the round counts as far as it went";
    EXPECT_EQ(lastBout.didIWin, BoutResult::win);
}
