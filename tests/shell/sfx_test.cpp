/*
 * Checks how requests become sounds: game code raises flags in the global sfx record, and the oSFX
 * object plays and lowers them when a frame runs. Playing sounds and the record outlive a test, so
 * the set-up clears both before it creates the object.
 */
#include "shell/sfx.h"

#include <gtest/gtest.h>

#include <set>

#include "data/sounds/music.h"
#include "data/sounds/work.h"
#include "engine/frame.h"
#include "engine/world.h"
#include "shell/settings.h"

class Effects : public testing::Test {
protected:
    void SetUp() override {
        sound::stopAll();
        sfx = {};
        create<oSFX>();
    }
};

TEST_F(Effects, RaisedFlagsPlayOnce) {
    sfx.loadSound = sfx.chopSound = sfx.newspaperSound = true;
    runFrame();
    // The second frame would play the sounds again if a flag were still up.
    runFrame();
    const std::vector<Sound> heard = sound::playing();
    EXPECT_EQ(std::set(heard.begin(), heard.end()),
              (std::set{aChop, aWheelbarrowLoad, News_annoucement_short}));
    EXPECT_EQ(heard.size(), 3u);
    EXPECT_FALSE(sfx.loadSound || sfx.chopSound || sfx.newspaperSound);
}

TEST_F(Effects, CrowdRoarsAndCalmsDown) {
    Crowd(9, 0);
    runFrame();
    EXPECT_EQ(sfx.crowdGain, 1.2);
    for (int frame = 0; frame < 138; ++frame) runFrame();
    // After 138 more frames half of the way from 1.2 down to 0.1 is done, which gives 0.65.
    EXPECT_NEAR(sfx.crowdGain, 0.1 + 1.1 / 2, 0.01);
}

TEST_F(Effects, FailureIsHeardOnceAtATime) {
    AudioFail();
    AudioFail();
    EXPECT_EQ(sound::playing().size(), 1u);
}
