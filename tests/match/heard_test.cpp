// What comes out of the loudspeakers.

#include <set>

#include "app/init.h"
#include "bout.h"
#include "data/sounds/crowd.h"
#include "fight/heard.h"
#include "shell/music.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"

// Runs the game and measures how loud its sounds are meant to be. SetUp passes through rm_init and
// marks the welcome as read. Tests that need a bout then call switchOn, which must come before any
// use of control, since it fetches the control of the new room.
class Heard : public WholeBout {
protected:
    void SetUp() override {
        WholeBout::SetUp();
        goToRoom(rm_init);
        runFrame();
        first<oInit>()->state = 1;  // the welcome has been read
    }

    // A televised bout, from the first commercial on.
    void switchOn() {
        booking.thisArena = rm_match;
        goToRoom(rm_match);
        runFrame();
        control = first<oControl>();
    }
};

TEST_F(Heard, TheHallAnswersPunches) {
    switchOn();
    for (int i = 0; i < 300 && control->state != MatchState::announcer; ++i)
        press(devices::PadInput::start);
    ASSERT_EQ(control->state, MatchState::announcer);
    sfx.crowdGain = 0;
    frames(60);
    EXPECT_NEAR(gainOf(aCrowdCrazyLoop), 0.1 * settings.SFXGain, 0.01) << "a murmur";
    // The cheer adds 1 to the murmur of 0.1, which makes the 1.1 expected below; both are scaled
    // by SFXGain.
    Crowd(1);
    frames(2);
    EXPECT_NEAR(gainOf(aCrowdCrazyLoop), 1.1 * settings.SFXGain, 0.05) << "a roar";
}

// A commentator is quick to remark on a heavy punch.
TEST_F(Heard, NobodyTalksDownTheFirstMomentOfACry) {
    const auto whileSomebodySpeaks = [](double seconds) {
        for (int frame = 0; frame < seconds * second; ++frame) {
            // Set again before each frame, so that the speech lasts for the whole stretch.
            sfx.crowdListens = true;
            runFrame();
        }
        return gainOf(excitedcrowd);
    };
    // Somebody is already talking when the cry begins. It must still start at nearly full volume,
    // and be down to less than half a second and a half later.
    whileSomebodySpeaks(1);
    sound::play(excitedcrowd);
    EXPECT_GT(whileSomebodySpeaks(0.5), 0.95);
    EXPECT_LT(whileSomebodySpeaks(1), 0.45);
}

TEST_F(Heard, EachTrackOfTheCasinoBeginsAsLoudAsTheMusic) {
    settings.currentVol = 0.1;
    frames(1);
    for (const Sound track : musicGambling) {
        sound::play(track);
        EXPECT_NEAR(gainOf(track), 0.1, 0.001) << track->name;
    }
}

TEST_F(Heard, VolumeZeroIsSilence) {
    settings.SFXGain = settings.UIGain = settings.currentVol = settings.commentaryVol = 0;
    saveSettings();  // the menu reads them again
    std::set<std::string> heard;
    const auto listen = [&] {
        for (const speakers::Order& order : speakers::wanted()) {
            // Silent orders are fine, only audible ones count. Collecting names lets a failure
            // list all the offenders at once.
            if (order.gain > 0) heard.insert(order.sound->name);
        }
        runFrame();
    };
    goToRoom(rm_intro);
    // The room is tested after the first frame, because goToRoom is followed by a frame before the
    // new room is used.
    do listen();
    while (inRoom(rm_intro));
    switchOn();
    while (control->state != MatchState::announcer) {  // some seconds of each part of the show
        for (int frame = 0; frame < 4 * second; ++frame) listen();
        press(devices::PadInput::start);
    }
    EXPECT_EQ(heard, std::set<std::string>());
}
