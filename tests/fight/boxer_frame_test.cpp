// What happens to a boxer in each frame, whatever he is doing.

#include "data/pictures/fight.h"
#include "data/pictures/poses.h"
#include "data/tables.h"
#include "engine/binding.h"
#include "engine/num.h"
#include "fight/hit_volume.h"
#include "fight/injuries.h"
#include "fight/punch_start.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"
#include "ring.h"

namespace {

class Frame : public Ring {};

TEST_F(Frame, TheRingStandsOnItsMeasuresInEveryArena) {
    // The ring's measures are converted to double before the comparison, so the four edges must
    // match exactly, and a failure names the arena in which they differ.
    const auto expectBox = [](const Instance& one, const ring::Box& box) {
        EXPECT_EQ(one.box(),
                  (Rect{double(box.left), double(box.top), double(box.right), double(box.bottom)}))
            << currentRoom().name;
    };
    for (const RoomId arena : tables.arena) {
        goToRoom(arena);
        runFrame();
        ASSERT_EQ(currentRoom().id, arena);
        expectBox(*first<oMatt>(), ring::mat);
        EXPECT_EQ(first<oCentre>()->x, ring::centreX);
        EXPECT_EQ(first<oCentre>()->y, ring::centreY);
        // The counts are asserted rather than expected because the pointers below step once for
        // each instance and don't check for the end of the tables.
        ASSERT_EQ(count<oSolid>(), 2);
        ASSERT_EQ(count<oSolidTops>(), 2);
        // Matching by position also requires the instances to come in the same order as the
        // entries of the table.
        const ring::Box* side = ring::sides;
        for (const oSolid& one : all<oSolid>()) expectBox(one, *side++);
        const ring::Box* rope = ring::ropes;
        for (const oSolidTops& one : all<oSolidTops>()) expectBox(one, *rope++);
    }
}

TEST_F(Frame, NobodyLeavesTheRing) {
    enter(Controller::playerOne, Controller::passive);
    devices::padFound(0);
    binding::usePad(0, 0);
    // The angles are radians about 0.8 apart, close to an eighth of a turn, so he is sent towards
    // the sides as well as into the corners.
    for (const double angle : {0.0, 0.8, 1.6, 2.4, 3.1, 3.9, 4.7, 5.5}) {
        place(60);
        devices::padStick(0, devices::PadInput::l3, {std::cos(angle), std::sin(angle)});
        for (int i = 0; i < 600; ++i) {
            runFrame();
            // To the left and right he may go two units past the mat, but up and down the inner
            // edges of the two ropes stop him exactly.
            ASSERT_GE(red->x, ring::mat.left - 2);
            ASSERT_LE(red->x, ring::mat.right + 2);
            ASSERT_GE(red->y, ring::ropes[0].bottom);
            ASSERT_LE(red->y, ring::ropes[1].top);
        }
    }
    // The pad and its binding are reached through free functions and not through the fixture, so
    // the test takes them back itself.
    devices::padLost(0);
    binding::clearSource(0);
}

TEST_F(Frame, BothTurnWhenTheyHavePassedEachOther) {
    place(60);
    red->x = blue->x - 6;
    runFrame();
    const auto facings = [&] { return std::pair(red->facing, blue->facing); };
    EXPECT_EQ(facings(), std::pair(1, -1));
    // Red is already 7 past blue here and both still look the old way. The turn comes somewhere
    // between 7 and 30, so men who stand nearly on top of each other don't flip back and forth.
    red->x = blue->x + 7;
    runFrame();
    EXPECT_EQ(facings(), std::pair(1, -1));
    red->x = blue->x + 30;
    runFrame();
    EXPECT_EQ(facings(), std::pair(-1, 1));
    // A man who is down keeps his facing. Red is back on the left and turns to 1, while blue stays
    // at the 1 he had from the step before.
    blue->state = BoxerState::down;
    red->x = blue->x - 30;
    runFrame();
    EXPECT_EQ(facings(), std::pair(1, 1));
}

TEST_F(Frame, AgilityMakesLunges) {
    // The value rises by about 0.0357 a point: 0.4857 + 10 * 0.0357 gives 0.8429. It stops growing
    // at 29, so 30 yields the same 1.5214.
    constexpr std::pair<int, double> rows[] = {
        {0, 0.4857}, {10, 0.8429}, {20, 1.2}, {29, 1.5214}, {30, 1.5214}};
    for (const auto& [agility, add] : rows) {
        people.fighterPlayer->skill[agilitySkill] = agility;
        runFrame();
        EXPECT_NEAR(red->agilityAdd, add, 0.0001) << agility;
    }
}

TEST_F(Frame, PunchesCountOnceHaymakersToo) {
    place(60);
    for (const bool haymaker : {false, true}) {
        const int before = red->punchesThrown;
        // At a distance of 60 neither the plain punch nor the haymaker may lower this 3. The plain
        // punch from 40 further down brings it to 1, not to 0.
        blue->flurryCount = 3;
        red->haymaker = haymaker;
        red->attackType = straight;
        red->state = BoxerState::punch;
        red->frame = 0;
        // Eight frames in the same punch must still add one to the count, not one for each frame.
        frames(8);
        EXPECT_EQ(red->punchesThrown, before + 1);
        // Only a plain punch from near by breaks a flurry.
        EXPECT_EQ(blue->flurryCount, 3);
        // A frame in the free state ends the punch, so that the haymaker of the next round is
        // counted as a new one.
        red->state = BoxerState::free;
        runFrame();
    }
    place(40);
    red->haymaker = false;
    red->state = BoxerState::punch;
    red->frame = 0;
    runFrame();
    EXPECT_EQ(blue->flurryCount, 1);
    // One out of another counts too.
    const int before = red->punchesThrown;
    // Red is still in his last punch here, so the count can't depend on his passing through the
    // free state first.
    BoxerPunchStart(*red, leftHook);
    runFrame();
    EXPECT_EQ(red->punchesThrown, before + 1);
}

// Also when it has landed and freed the other one.
TEST_F(Frame, PunchesInAClinchDontCount) {
    place(24);
    red->state = BoxerState::clinchHolder;
    blue->state = BoxerState::clinchHeld;
    red->inFighting = red->wasClinching = red->clinchMaster = true;
    const int before = red->punchesThrown;
    BoxerPunchStart(*red, straight);
    framesIn(blue, BoxerState::clinchHeld);
    EXPECT_EQ(blue->state, BoxerState::hurt);
    // After the punch he goes back to holding and not to the free state, although blue has already
    // been knocked out of the clinch.
    framesIn(red, BoxerState::punch);
    EXPECT_EQ(red->state, BoxerState::clinchHolder);
    EXPECT_EQ(red->punchesThrown, before);
}

TEST_F(Frame, HisTallyStaysPossible) {
    // Three landed of three thrown is cut to half of the thrown, 1.5. Two of two may stand, and a
    // landed uppercut without a thrown one drops to 0.
    red->jabsThrown = 3;
    red->jabsLanded = 3;
    red->hooksThrown = red->hooksLanded = 2;
    red->uppercutsLanded = 1;
    runFrame();
    EXPECT_EQ(red->jabsLanded, 1.5);
    EXPECT_EQ(red->hooksLanded, 2);
    EXPECT_EQ(red->uppercutsLanded, 0);
}

TEST_F(Frame, ARockedBoxerLosesPointsAndTheOtherHisTiredness) {
    red->isVulnerable = true;
    blue->stamina = 20;
    blue->maxStamina = 90;
    frames(50);
    EXPECT_NEAR(red->hurtFactor, 0.45, 0.01);
    EXPECT_EQ(red->pointsShort, 0);
    // The other man is filled up to his own maximum of 90, not to 100.
    EXPECT_EQ(blue->stamina, 90);
    int more = 0;
    for (; red->isVulnerable; ++more) runFrame();
    // The 50 frames from above belong to the same spell, so the loop has to count 310 more to make
    // 360.
    EXPECT_EQ(50 + more, 360);
    frames(20);
    EXPECT_NEAR(red->hurtFactor, 1, 0.01);
}

TEST_F(Frame, HeartsBeatFasterWhenTired) {
    red->heartrate = 3;
    red->heartrateTimer = 100;
    runFrame();
    // A rate of 3 is lifted to the floor of 10.
    EXPECT_EQ(red->heartrate, 10);
    // With 1 left the timer runs out in the next frame: the pulse jumps up and the timer starts
    // again from the rate. The rate is therefore the number of frames between two beats, and a low
    // one is a fast heart.
    red->heartrateTimer = 1;
    runFrame();
    EXPECT_GT(red->pulse, 0.8);
    EXPECT_NEAR(red->heartrateTimer, 10, 0.1);
    red->state = BoxerState::clinchHolder;
    blue->state = BoxerState::clinchHeld;
    const double before = red->heartrate;
    runFrame();
    // In a clinch the rate closes 0.0095 of its gap to 60 in a frame, so from 10 it would go to
    // 10.475.
    EXPECT_NEAR(red->heartrate, before + (60 - before) * 0.0095, 1e-9);
}

TEST_F(Frame, LongMetersMoveInOneFrameOf31) {
    red->enduranceShort = 0;
    red->enduranceMax = 0;
    red->pointsShort = 0;
    int changes = 0;
    for (int i = 0; i < 310; ++i) {
        const double before = red->enduranceLong;
        runFrame();
        changes += red->enduranceLong < before;
        // The short meters are put back to 0 after each frame, so that the long ones have the same
        // target throughout and each of their steps is a full one.
        red->enduranceShort = red->pointsShort = 0;
    }
    EXPECT_EQ(changes, 10);
    // Ten steps of 0.0216 leave 0.784 of the endurance, and ten of 0.012 leave 0.88 of the points.
    EXPECT_NEAR(red->enduranceLong, 1 - 10 * 0.2 * 0.135 * 0.8, 0.0001);
    EXPECT_NEAR(red->pointsLong, 1 - 10 * 0.2 * 0.1 * 0.6, 0.02);
    control->state = MatchState::corner;
    const double rested = red->enduranceLong;
    // Forty frames are longer than one period of 31, so a step would fall among them if the meter
    // still moved in the corner.
    frames(40);
    EXPECT_EQ(red->enduranceLong, rested);
}

TEST_F(Frame, ANewVolumeMayComeAfterFiveFrames) {
    CreateHitbox(*red, {});
    for (int i = 0; i < 5; ++i) {
        // The flag is read before each frame, so it must still be set after four frames and be
        // gone after the fifth.
        EXPECT_TRUE(red->createdHitbox);
        runFrame();
    }
    EXPECT_FALSE(red->createdHitbox);
}

TEST_F(Frame, TheGatesOfAGetUp) {
    EXPECT_EQ(RecoverGates(*red), (std::array{25, 50, 75, 100}));
    red->recoverTarget = 10;
    // The gates are quarters of the target, rounded down: 2.5 becomes 2 and 7.5 becomes 7.
    EXPECT_EQ(RecoverGates(*red), (std::array{2, 5, 7, 10}));
}

TEST_F(Frame, GettingUpTakesHeart) {
    struct Row {
        int heart;
        bool cleanKO;
        double damage, frames;
    };
    // The rows fit 26 less 0.35 for a point of heart, plus 0.12 for a point of damage, plus 2.5
    // after a clean knockout, held between 8 and 26. Heart 20 with damage 10 gives 26 - 7 + 1.2 =
    // 20.2. Heart 2 after a clean knockout would give 27.8 and is cut to 26.
    constexpr Row rows[] = {{10, false, 0, 22.5}, {20, false, 10, 20.2}, {10, true, 0, 25},
                            {2, true, 0, 26},     {50, false, 0, 8.5},   {60, true, 0, 8}};
    for (const Row& row : rows) {
        people.fighterPlayer->skill[heartSkill] = row.heart;
        red->cleanKO = row.cleanKO;
        red->damageRecieved = row.damage;
        frames(11);
        EXPECT_NEAR(red->recoverTimerInit, row.frames, 1e-9);
    }
}

TEST_F(Frame, InjuriesHealDownToWhatHeBroughtAlong) {
    Fighter fighter = *newFighter();
    fighter.vitals = {
        {{100, 100}, {100, 100}, {100, 100}, {100, 100}, {100, 100}, {80, 100}, {100, 100}}};
    // Sixty updates take 0.55 off the head. The left hand has just 0.005 to go and must stop at
    // 20, the jaw is lifted from 0 to its lowest value of 10, and the body at 100 doesn't heal.
    Injuries status{.head = 50, .leftHand = 20.005, .body = 100};
    const Injuries lowest{.jaw = 10, .leftHand = 20};
    for (int i = 0; i < 60; ++i) InjuryUpdate(fighter, status, &lowest);
    EXPECT_NEAR(status.head, 49.45, 1e-9);
    EXPECT_EQ(status.leftHand, 20);
    EXPECT_EQ(status.jaw, 10);
    EXPECT_EQ(status.body, 100);
    EXPECT_EQ(fighterVitals(fighter, bodyPart), 0);  // broken
    EXPECT_EQ(fighterVitals(fighter, leftHandPart), 80);
}

TEST_F(Frame, BareKnucklesHurtMore) {
    const AttackTables gloves = standardAttacks(false), bare = standardAttacks(true);
    for (const bool inFighting : {false, true}) {
        for (const bool ducking : {false, true}) {
            const PerAttack& padded = gloves.of(inFighting, ducking).damage;
            const PerAttack& hard = bare.of(inFighting, ducking).damage;
            double more = 0;
            for (std::size_t punch = 0; punch < hard.size(); ++punch) {
                EXPECT_GE(hard[punch], padded[punch]);
                more += hard[punch] - padded[punch];
            }
            // Equal tables would pass the comparison above, so the sum makes sure that at least
            // one punch in each of the four tables is harder.
            EXPECT_GT(more, 0);
        }
    }
}

TEST_F(Frame, HeIsAsLowAsHeStands) {
    // The mask follows the picture and not the height of the punch: the jab to the body has the
    // kneeling mask, the left hook to the body the standing one.
    const std::pair<Sprite, Sprite> rows[] = {{sBoxerIdle, sBoxerMask},
                                              {sKneelingIdle, sBoxerMaskKneeling},
                                              {sBoxerJabBody, sBoxerMaskKneeling},
                                              {sBoxerLeftHookBody, sBoxerMask},
                                              {sBoxerPlantLean, sBoxerPlantLeanMask}};
    for (const auto& [picture, mask] : rows) {
        red->state = BoxerState::stunned;  // keeps its picture
        red->stunnedTimer = 10;
        red->sprite = picture;
        runFrame();
        EXPECT_EQ(red->mask->name, mask->name);
    }
}

TEST_F(Frame, APausedFightStandsStill) {
    place(80);  // out of reach, so that the punch is still on its way after its first frame
    red->state = BoxerState::punch;
    red->frame = 0;
    red->isVulnerable = true;
    for (int i = 0; i < 60 && !exists<oHitbox>(); ++i) runFrame();
    ASSERT_TRUE(exists<oHitbox>());
    const Ref<oHitbox> volume = first<oHitbox>();
    session.paused = true;
    runFrame();
    // The values are taken after the first paused frame, so the test covers what changes while the
    // pause lasts and not what its beginning does.
    const double picture = red->frame, x = red->x, stamina = red->stamina,
                 heart = red->heartrateTimer;
    const int rocked = red->vulnerableTimer, volumeFrames = volume->expire.framesLeft();
    const int clinch = red->clinchRoll.framesLeft();
    frames(200);
    EXPECT_EQ(red->frame, picture);
    EXPECT_EQ(red->x, x);
    EXPECT_EQ(red->stamina, stamina);
    EXPECT_EQ(red->vulnerableTimer, rocked);
    EXPECT_EQ(red->clinchRoll.framesLeft(), clinch);
    ASSERT_TRUE(volume);
    EXPECT_EQ(volume->expire.framesLeft(), volumeFrames);
    EXPECT_NE(red->heartrateTimer, heart);  // beats on
    session.paused = false;
    frames(3);
    EXPECT_GT(red->frame, picture);
    // The volume kept its remaining frames through the pause, and they run out within three frames
    // of play.
    EXPECT_FALSE(volume);
}

}  // namespace
