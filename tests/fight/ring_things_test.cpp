// What flies through the ring and hangs over it.

#include "data/tuning.h"
#include "fight/ring.h"
#include "fight/ring/ring_effects.h"
#include "fight/ring/ring_props.h"

namespace {

// Creates drops, towels and flashes in a running ring, lets frames pass and checks how many there
// are, where they end and when they go. The lamps are already there and are driven by the state of
// the match.
class RingThings : public Ring {};

TEST_F(RingThings, HowMuchBloodFlies) {
    // The override has a say with preset 3, where 12 replaces 50, but not with preset 1, which
    // stays at 5. With blood switched off nothing is made.
    const struct {
        bool blood;
        int preset, override, drops;
    } rows[] = {
        {true, 1, 0, 5}, {true, 1, 12, 5}, {true, 3, 0, 50}, {true, 3, 12, 12}, {false, 3, 0, 0}};
    for (const auto& row : rows) {
        // Drops of the row before would be counted again.
        for (oBlood& drop : all<oBlood>()) drop.destroy();
        settings.blood = row.blood;
        tuning.currentBloodPreset = row.preset;
        create_blood(300, 230, 5, 699, row.override);
        EXPECT_EQ(count<oBlood>(), row.drops);
    }
}

TEST_F(RingThings, DropsFallToHisFeetAndAreGone) {
    place(60);
    create_sweat(red->x, red->y - 45, 699);
    create_blood(red->x, red->y - 45, 20, 699);
    double lowest = 0;
    for (int i = 0; i < 120; ++i) {
        runFrame();
        // y grows downwards, so the greatest is the lowest. It is noted on the way because no drop
        // is left to ask at the end.
        for (Drop& drop : all<Drop>()) lowest = std::max(lowest, drop.y);
    }
    EXPECT_FALSE(exists<Drop>());
    EXPECT_NEAR(lowest, red->y, 16);
}

TEST_F(RingThings, OneTowelFromEachCorner) {
    for (int i = 0; i < 2; ++i) {
        create<oTowel>(490, 261, "Instances");
        create<oTowelPlayer>(168, 261, "Instances");
    }
    // The second round of the loop must add nothing.
    EXPECT_EQ(count<oTowel>(), 1);
    EXPECT_EQ(count<oTowelPlayer>(), 1);
    frames(120);
    const Rect canvas = first<oMatt>()->box();
    for (Towel& towel : all<Towel>()) {
        EXPECT_EQ(towel.frame, 3);
        EXPECT_GT(towel.x, canvas.left);
        EXPECT_LT(towel.x, canvas.right);
        EXPECT_GE(towel.box().bottom, canvas.top);
    }
}

TEST_F(RingThings, LampsPlayBetweenTheRounds) {
    frames(40);
    for (oLight& lamp : all<oLight>()) EXPECT_EQ(lamp.thisCol, 0);
    control->state = MatchState::corner;
    frames(10);
    for (oLight& lamp : all<oLight>()) EXPECT_EQ(lamp.thisCol, 1);
    // The state is still the corner, so the lamps change back by themselves.
    frames(20);
    for (oLight& lamp : all<oLight>()) EXPECT_EQ(lamp.thisCol, 0);
}

TEST_F(RingThings, AFlashLastsFourFrames) {
    create<oFlash>(0, 0, "GUI");
    // Still there after the fourth frame, gone after the fifth.
    frames(4);
    EXPECT_TRUE(exists<oFlash>());
    runFrame();
    EXPECT_FALSE(exists<oFlash>());
}

}  // namespace
