// What a picture tells of a boxer beyond what he does.

#include "fight/art/shown_pose.h"

#include <set>

#include "data/boxer_art.h"
#include "data/pictures/boxer.h"
#include "data/pictures/poses.h"
#include "fight/art/animation.h"
#include "fight/art/impact.h"
#include "fight/art/painters.h"
#include "match/tapes/tape_recorder.h"
#include "ring.h"

namespace {

// Puts a boxer into a state by hand and checks the pose, frame, tilt or shift that shownPose makes
// of it. Some answers depend on what was shown before, as when he recovers, is out of breath or
// walks, so there the order of looks and frames is part of the test. Others are asked several
// times on one frame, with just the state or the sprite changed in between. The fixture adds to
// the two boxers of Ring a distance of 60 and helpers for knocking blue down and measuring the
// height of his head.
class Shown : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        control->countdown_seconds = 60;
        place(60);
    }
    double headHeight() {
        const ShownPose shown = shownPose(*blue);
        // The crown has an entry for each frame of the picture; at() throws if the shown frame
        // lies outside them.
        return boxerArt(shown.pose).crown.at(std::size_t(shown.frame)).up;
    }
    // As a punch does it, the first one or one that hits him on the way.
    void knockDown(Sprite pose) {
        // A blow during the fall lengthens it by 20 and is counted. The sprite starts again at
        // frame 0 either way, which is what could make him seem to rise.
        if (blue->state == BoxerState::falling) {
            blue->knockoutTimer += 20;
            ++blue->knockdownHitCount;
        }
        blue->state = BoxerState::falling;
        blue->sprite = blue->spriteKO = pose;
        blue->frame = 0;
    }
};

TEST_F(Shown, WhoFallsNeverRisesWhateverHitsHimOnTheWay) {
    const struct {
        Sprite first, then;
        bool ropes;
    } falls[] = {{head_ko, head_ko, false},
                 {head_ko, belly_ko, false},
                 {belly_ko, head_ko, false},
                 {head_ko, head_ko, true},
                 {belly_ko, belly_ko, true}};
    for (const auto& fall : falls) {
        SCOPED_TRACE(testing::Message()
                     << fall.first->name << " " << fall.then->name << " " << fall.ropes);
        enter(Controller::passive, Controller::passive);
        place(60);
        // Blue stands on the right, so moving him right a pixel at a time brings the ropes up
        // behind him.
        if (fall.ropes)
            while (!hasRopesBehind(*blue)) ++blue->x;
        knockDown(fall.first);
        double height = headHeight();
        for (int frame = 1; blue->state == BoxerState::falling; ++frame) {
            // Ends the test if he never finishes falling, instead of looping for ever.
            ASSERT_LT(frame, 200);
            // Two more blows on the way, one early in the fall and one late.
            if (frame == 18 || frame == 50) knockDown(fall.then);
            const double before = blue->fallFrame;
            frames(1);
            if (frame > 50) {  // off his feet, he doesn't hang in the air
                EXPECT_GT(blue->fallFrame, before) << frame;
            }
            constexpr double aNod = 3;
            EXPECT_LT(headHeight(), height + aNod) << frame;
            // Keeps the lowest height so far, so small nods can't add up to a rise: after 40, a
            // head at 42 passes and one at 43 fails.
            height = std::min(height, headHeight());
        }
        frames(2);
        EXPECT_LT(headHeight(), 20);  // flat on the canvas, and not turned over
    }
}

TEST_F(Shown, APauseKeepsHimWhereHeFalls) {
    knockDown(head_ko);
    frames(35);
    const double before = blue->fallFrame;
    EXPECT_GT(before, 3);
    session.paused = true;
    // Frames go on running during the pause, but the fall must not use them: the one frame after
    // it may move him by less than about one step, not by sixty.
    frames(60);
    session.paused = false;
    frames(1);
    EXPECT_NEAR(blue->fallFrame, before, 1);
}

TEST_F(Shown, AParriedManStandsOpenUntilHeHasHimselfInHand) {
    place(36);
    blue->blocking = true;
    red->state = BoxerState::punch;
    red->attackType = straight;
    red->sprite = red->of(false, false).sprite[straight];
    // The frame on which the punch lands, the moment at which the guard meets it.
    red->frame = boxerArt(red->sprite).lands;
    showCovered(*blue, *red);
    EXPECT_EQ(shownPose(*red).pose, sBoxerAimed);  // first the gloves are seen to meet
    red->state = BoxerState::stunned;
    showParried(*blue, *red);
    // Looks on each frame until the impact is over; the parry may be seen only after that.
    for (; showsImpact(*blue); frames(1)) EXPECT_EQ(shownPose(*blue).pose, sBoxerCovered);
    EXPECT_EQ(shownPose(*blue).pose, sBoxerParries);  // his guard didn't give way first
    for (; red->state == BoxerState::stunned; frames(1))
        EXPECT_EQ(shownPose(*red).pose, sBoxerParried);
    frames(10);
    EXPECT_EQ(shownPose(*red).pose, sBoxerIdle);
}

TEST_F(Shown, ARockedManLooksItButHisGuardIsSeen) {
    blue->isVulnerable = true;
    frames(1);
    EXPECT_EQ(shownPose(*blue).pose, sBoxerRocked);
    blue->sprite = blue->spriteBlock;
    EXPECT_EQ(shownPose(*blue).pose, sBoxerRockedBlock);
    blue->sprite = sKneelingBlockIdle;
    EXPECT_EQ(shownPose(*blue).pose, sBoxerRockedBlock);
    // No frame has run since the first look, so the changes from here on come from the fields set
    // by hand.
    blue->state = BoxerState::punch;
    blue->sprite = blue->of(false, false).sprite[straight];
    blue->frame = 0;
    EXPECT_LT(shownPose(*blue).tilt, 0);
    // Two frames after the blow has landed he no longer passes for a puncher and looks rocked
    // again.
    blue->frame = boxerArt(blue->sprite).lands + 2;
    EXPECT_EQ(shownPose(*blue).pose, sBoxerRocked);
}

TEST_F(Shown, StarsCircleOverARockedManUntilHeLies) {
    blue->isVulnerable = true;
    for (const BoxerState state : {BoxerState::free, BoxerState::falling, BoxerState::down}) {
        blue->state = state;
        // An empty frame for each state, into which the drawing is recorded; otherwise the stars
        // of the state before would be counted too.
        tapeState.frame = std::make_shared<TapeFrame>();
        BoxerDrawLayers(*blue);
        int stars = 0;
        eachCommand(*tapeState.frame, [&](int kind, const TapeValue* values) {
            stars += kind == TapeCommand::sprite && spriteAt(values[0]) == sDizzyStars;
        });
        // The truth value stands for a number: exactly one picture of stars until he is down, then
        // none.
        EXPECT_EQ(stars, state != BoxerState::down);
    }
}

TEST_F(Shown, OutOfBreathHeStaysBentUntilHalfOfItIsBack) {
    blue->stamina = 1;
    frames(1);
    int bent = 0;
    // Counts the frames until he straightens up, which must come near half of his stamina and not
    // at once.
    for (; shownPose(*blue).pose == sBoxerSpent; frames(1)) ++bent;
    EXPECT_NEAR(blue->stamina, blue->maxStamina / 2, 3);
    EXPECT_GT(bent, 10);
    frames(10);
    // Being bent begins near empty and ends at half, so the same low figure means different poses
    // on the way down and on the way up.
    blue->stamina = 20;  // that alone bends nobody
    EXPECT_EQ(shownPose(*blue).pose, sBoxerIdle);
}

TEST_F(Shown, TheGloveStaysOnAGuardThatGivesWay) {
    place(36);
    blue->blocking = true;
    red->state = BoxerState::punch;
    red->attackType = straight;
    red->sprite = red->of(false, false).sprite[straight];
    red->frame = boxerArt(red->sprite).lands;
    showCovered(*blue, *red);
    EXPECT_EQ(shownPose(*blue).pose, sBoxerCovered);  // first the gloves are seen to meet
    int drivenBack = 0;
    // The guard gives way on the same frames on which the puncher is shown ahead of his place. The
    // count after the loop makes sure this was really seen on more than two of them.
    for (; showsAimedPunch(*red); frames(1)) {
        const bool pressed = shownPose(*blue).pose == sBoxerPressed;
        EXPECT_EQ(pressed, shownPose(*red).ahead > 0);
        drivenBack += pressed;
    }
    EXPECT_GT(drivenBack, 2);
}

TEST_F(Shown, AHeadThrownBackComesUpAgainButAGuardIsSeenAtOnce) {
    for (const bool guards : {false, true}) {
        blue->state = BoxerState::hurt;
        blue->sprite = sBoxerHurtSmall;
        // The result isn't needed, but the look is: without it the hurt state would be overwritten
        // before shownPose ever met it.
        shownPose(*blue);
        blue->state = BoxerState::free;
        blue->blocking = guards;
        blue->sprite = guards ? blue->spriteBlock : blue->spriteIdle;
        EXPECT_EQ(shownPose(*blue).pose, guards ? sBoxerBlock : sBoxerRecovers);
    }
}

TEST_F(Shown, WhoIsHitOrWipesHisFaceKeepsHisHaircut) {
    const std::pair<BoxerState, Sprite> moments[] = {{BoxerState::inactive, sBoxerWipe},
                                                     {BoxerState::free, sBoxerHurtSmallBody},
                                                     {BoxerState::hurt, sBoxerHurtSmall},
                                                     {BoxerState::hurt, sBoxerHurtSmallBody},
                                                     {BoxerState::wipeBlood, sBoxerWipe}};
    for (const auto& [state, pose] : moments) {
        blue->state = state;
        blue->sprite = pose;
        const BoxerArt& art = boxerArt(shownPose(*blue).pose);
        // A set drops repeats, so eight means that no two haircuts share a picture. The hair is
        // taken from the pose that is shown, which need not be the sprite.
        EXPECT_EQ(std::set<Sprite>(std::begin(art.hair), std::end(art.hair)).size(), 8u)
            << pose->name;
    }
}

// Else his feet would slide.
TEST_F(Shown, HisStrideIsAsLongAsHisWay) {
    // Forwards and backwards: times facing, 1 moves him the way he looks.
    for (const int way : {1, -1}) {
        SCOPED_TRACE(way);
        blue->sprite = sBoxerMove;
        // Moves him and the clock by hand instead of running a frame, so nothing else can change
        // his place or his sprite.
        const auto walk = [&](double pixels) {
            blue->x += pixels * way * blue->facing;
            ++gameClock.frame;
            return shownPose(*blue).frame;
        };
        walk(0);
        walk(2);
        const double first = walk(3);
        // A stride is 17 px: one step of 17 or two of 8.5 must both lead back to the frame he
        // started from.
        for (const double speed : {17.0, 8.5}) {  // a whole stride, however fast he goes
            double last = first;
            for (double gone = 0; gone < 17; gone += speed) last = walk(speed);
            EXPECT_EQ(last, first);
        }
        // Standing still for 40 frames brings the feet back to the first picture.
        for (int frame = 0; frame < 40; ++frame) walk(0);
        EXPECT_EQ(shownPose(*blue).frame, 0);  // no foot stays in the air
        gameClock.frame += 2;
    }
}

TEST_F(Shown, WhoHasDroppedLiesBeforeTheOtherOnesFeet) {
    // The greater y is nearer to the viewer, so red is in front while both stand. Once blue is
    // down this turns round, and the last check makes sure that they aren't each in front of the
    // other.
    red->y = blue->y + 4;
    EXPECT_FALSE(belongsInFront(*blue, *red));
    blue->state = BoxerState::down;
    EXPECT_TRUE(belongsInFront(*blue, *red));
    EXPECT_FALSE(belongsInFront(*red, *blue));
}

}  // namespace
