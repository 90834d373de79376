// A punch that counts is seen to arrive.

#include "fight/art/impact.h"

#include "data/boxer_art.h"
#include "data/pictures/poses.h"
#include "engine/clock.h"
#include "fight/landed_hit.h"
#include "fight/punch_start.h"
#include "ring.h"

namespace {

// These tests place the boxers by hand and compare drawn positions, order of depth and the time
// for which an impact is shown.
class Impact : public Ring {
protected:
    // Red's punch is at its full length.
    void reachOut(AttackType type, bool low) {
        red->state = BoxerState::punch;
        red->sprite = red->of(false, low).sprite[type];
    }
    // From the mark on blue to red's glove, as the two are drawn.
    std::pair<double, double> gap() const {
        // impactFrame counts through the aims of all punches in one row, so the pose's firstAim is
        // taken off to get the place in its own list. A frame outside that list makes at() throw
        // instead of yielding a wrong point.
        const BoxerArt& punch = boxerArt(red->sprite);
        const auto fist = punch.aims.at(red->impactFrame - punch.firstAim);
        const auto mark = boxerArt(blue->impactPose).takes.at(blue->impactFrame);
        // Red's fist reaches to the right and blue faces left, so one offset is added and the
        // other subtracted. Heights above the floor are scaled by each boxer's shown height before
        // they are compared.
        return {red->x + fist.ahead - (blue->x - mark.ahead),
                fist.up * shownHeight(*red) - mark.up * shownHeight(*blue)};
    }
};

TEST_F(Impact, TheGloveIsOnHimWhateverTheDistanceAndTheHeights) {
    constexpr double aGlove = 9, toHisMask = 15;
    // Equal heights, a much taller opponent and a much smaller one are each tried with every
    // punch, high and low, near, at middle range and at the punch's own full reach.
    for (const auto& [redHeight, blueHeight] : {std::pair{0.0, 0.0}, {-0.1, 0.2}, {0.2, -0.1}})
        for (const bool low : {false, true})
            for (int type = 0; type < attackTypes; ++type)
                for (const double apart :
                     {22.0, 30.0, red->of(false, low).length[type] + toHisMask}) {
                    SCOPED_TRACE(testing::Message()
                                 << redHeight << " " << low << " " << type << " " << apart);
                    red->fighter->height = redHeight;
                    blue->fighter->height = blueHeight;
                    place(apart);
                    reachOut(AttackType(type), low);
                    showCaught(*blue, *red, AttackType(type), low);
                    const auto [across, up] = gap();
                    // With a glove of 9 pixels, the picture may be off by less than 4.5 across and
                    // less than 6 up or down.
                    EXPECT_LT(std::abs(across), aGlove / 2);
                    EXPECT_LT(std::abs(up), aGlove * 2 / 3);
                }
}

// The aims lie one after another without gaps: if the first pose had 4, the second would have to
// start at 4. The last pose must end exactly where sBoxerAimed does, or a frame would be missing
// or left over.
TEST_F(Impact, EveryAimHasAFrameOfItsOwn) {
    int next = 0;
    for (const Sprite pose : {sBoxerJab, sBoxerStraight, sBoxerLeftHook}) {
        EXPECT_EQ(boxerArt(pose).firstAim, next) << pose->name;
        next += int(boxerArt(pose).aims.size());
    }
    const BoxerArt& last = boxerArt(sBoxerCloseRightBody);
    EXPECT_EQ(last.firstAim + int(last.aims.size()), sBoxerAimed->frames);
}

TEST_F(Impact, ThePuncherIsInFrontUntilTheHeadSnaps) {
    control->countdown_seconds = 60;
    place(36);
    // By position alone blue would now be drawn in front, so the smaller depth of red can only
    // come from the impact.
    blue->y += 2;  // nearer to the camera
    BoxerPunchStart(*red, straight, {});
    ASSERT_LT(framesIn(blue, BoxerState::free), 30);
    for (int frame = 0; frame < 2; ++frame) {
        EXPECT_TRUE(showsImpact(*blue));
        EXPECT_EQ(blue->impactPose, sBoxerCaughtStraight);
        EXPECT_EQ(blue->sprite, sBoxerHurtSmall);  // which is all that the rules see
        EXPECT_LT(red->depth, blue->depth);
        frames(1);
    }
    frames(3);
    EXPECT_FALSE(showsImpact(*blue));
    EXPECT_FALSE(showsImpact(*red));
    EXPECT_GT(red->depth, blue->depth);
}

TEST_F(Impact, OfTwoPunchesInOneFrameBothFlashAtTheChin) {
    control->countdown_seconds = 60;
    place(36);
    BoxerPunchStart(*red, straight, {});
    BoxerPunchStart(*blue, straight, {});
    ASSERT_LT(framesIn(red, BoxerState::punch), 60);
    EXPECT_EQ(count<oAttackFX>(), 2);
    // Each burst belongs between 37 and 53 pixels above the floor on which the two stand.
    for (const oAttackFX& burst : all<oAttackFX>()) EXPECT_NEAR(red->y - burst.shownY(), 45, 8);
}

TEST_F(Impact, AnUppercutThatMissesPassesBehindTheHead) {
    place(24);
    red->fighter->height = blue->fighter->height = 0;
    // This puts red nearer to the camera. He would be in front by position, so being behind while
    // the punch lands is due to the miss.
    red->y = blue->y + 1;
    red->attackType = leftUppercut;
    reachOut(leftUppercut, false);
    red->frame = 1;
    EXPECT_TRUE(belongsInFront(*red, *blue));

    red->frame = boxerArt(red->sprite).lands;
    EXPECT_FALSE(belongsInFront(*red, *blue));
    EXPECT_TRUE(belongsInFront(*blue, *red));

    // The same picture as before, but now the punch has caught him, and the glove must be seen on
    // the chin.
    showCaught(*blue, *red, leftUppercut, false);
    EXPECT_TRUE(belongsInFront(*red, *blue));
}

TEST_F(Impact, ABlockedGloveStaysOnTheGuardUntilTheArmComesBack) {
    place(36);
    blue->blocking = true;
    reachOut(straight, false);
    red->frameSpeed = 1;
    red->frame = boxerArt(red->sprite).lands - 0.5;
    showCovered(*blue, *red);
    // Only the clock moves on; neither boxer plays a frame. What is tested is how long the picture
    // is held, apart from the animation.
    gameClock.frame += 9;  // the last of the follow-through
    EXPECT_TRUE(showsAimedPunch(*red));
    EXPECT_TRUE(showsImpact(*blue));

    // What either does next is seen at once.
    red->frame = 0;
    blue->blocking = false;
    EXPECT_FALSE(showsImpact(*red));
    EXPECT_FALSE(showsImpact(*blue));
}

TEST_F(Impact, AHeadbuttIsSeenAlthoughTheRefereeStopsTheBout) {
    place(26);
    red->state = BoxerState::headbutt;
    red->sprite = sHeadbuttBase;
    showCaught(*blue, *red, straight, false);
    // Both states change at once when the bout is stopped, yet the picture has to outlast that for
    // some frames.
    red->state = blue->state = BoxerState::inactive;
    gameClock.frame += 6;
    EXPECT_TRUE(showsImpact(*red));
    EXPECT_TRUE(showsImpact(*blue));
}

}  // namespace
