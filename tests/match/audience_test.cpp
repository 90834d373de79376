// The people round the ring, and the camera that looks over their heads.

#include "match/broadcast/audience.h"

#include "engine/screen.h"
#include "fight/ring.h"
#include "match/broadcast/presenters.h"
#include "match/hall/camera_gate.h"
#include "match/hall/ring_camera.h"

using Audience = Ring;

// The crowd needs a few frames to get going. After 5 frames of the count it is still on its way
// up, after 15 it bounces, and once the fight goes on it may take 141 frames to settle.
TEST_F(Audience, JumpsWhenSomebodyIsCounted) {
    const Ref<oCrowd> one = first<oCrowd>();
    frames(20);
    EXPECT_EQ(one->state, "standing");
    blue->state = BoxerState::down;
    control->state = MatchState::countTwo;
    frames(5);
    EXPECT_EQ(one->state, "trans");
    frames(10);
    EXPECT_EQ(one->state, "bouncing");
    control->state = MatchState::fighting;
    blue->state = BoxerState::free;
    frames(141);
    EXPECT_EQ(one->state, "standing");
    // Standing has to mean exactly 0 here, with no rest of a jump left over.
    EXPECT_EQ(one->yLook, 0);
}

TEST_F(Audience, SavesItsFilmForFalls) {
    const Ref<oPhotographySpawnerSingle> one = first<oPhotographySpawnerSingle>();
    runFrame();
    EXPECT_EQ(one->rangeBottom, 150);
    // One frame of a count must be enough to move the edge from 150 to 20.
    control->state = MatchState::countOne;
    runFrame();
    EXPECT_EQ(one->rangeBottom, 20);
}

TEST_F(Audience, ThumbsFadeWithin200Frames) {
    const Ref<oLikesParticle> thumb = create<oLikesParticle>(100, 400);
    frames(199);
    // From 400 to above the upper edge in 199 frames means that it rises by more than 2 pixels a
    // frame on average.
    EXPECT_TRUE(thumb);
    EXPECT_LT(thumb->y, 0);
    frames(2);
    EXPECT_FALSE(thumb);
}

TEST_F(Audience, PresentersTalkBetweenOnAndOff) {
    oCommercialGuy& man = create<oCommercialGuy1>();
    control->commercial = 0;
    frames(30);
    EXPECT_EQ(man.mouthSine, 0) << "nobody told him to talk";
    man.onMessage("on");
    EXPECT_TRUE(man.showMouth);
    man.onMessage("off");
    EXPECT_FALSE(man.showMouth);
    man.onMessage("kill");
    EXPECT_EQ(control->commercial, -1);
    EXPECT_TRUE(control->whiteNoise);
}

TEST_F(Audience, CameraSeesMoreWhenTheyAreApart) {
    oCamera& camera = create<oCamera>();
    camera.onRoomStart();
    // Width is 256 + 0.32 * apart, and height is 9/16 of that. For 250 apart: 256 + 80 = 336, and
    // 336 * 9 / 16 = 189.
    const struct {
        double apart, width, height;
    } cases[] = {{0, 256, 144}, {200, 320, 180}, {250, 336, 189}};
    for (const auto& one : cases) {
        place(one.apart);
        runFrame();
        // The frame before may have moved the boxers, so they are put back and their distance is
        // written by hand. The direct update then measures exactly this distance.
        place(one.apart);
        control->distanceToOpponent = one.apart;
        camera.onUpdate();
        EXPECT_NEAR(view.width, one.width, 0.01);
        EXPECT_NEAR(view.height, one.height, 0.01);
    }
}

TEST_F(Audience, CameraShakesOnlyIfThePlayerWantsIt) {
    oCamera& camera = create<oCamera>();
    settings.screenshake = false;
    screenShake(0.25, 5);
    EXPECT_FALSE(camera.shake);
    settings.screenshake = true;
    screenShake(0.25, 5);
    screenShake(0.25, -1);  // the last one counts
    // The second call replaces the 5 of the first, and its -1 ends up as an amount of 3.
    EXPECT_EQ(camera.shakeAmount, 3);
    // A quarter of a second is 15 frames at 60 a second, so he still shakes after 14 and is still
    // after 16.
    frames(14);
    EXPECT_TRUE(camera.shake);
    frames(2);
    EXPECT_FALSE(camera.shake);
}

TEST_F(Audience, MenusAreSeenWhole) {
    create<oCamera>();
    goToRoom(rm_quick);
    frames(3);
    EXPECT_EQ(view.x, 0);
    EXPECT_EQ(view.y, 0);
    EXPECT_EQ(view.width, 800);
    EXPECT_EQ(view.height, 450);
}
