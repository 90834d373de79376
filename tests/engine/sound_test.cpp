// What rules may rely on, without a sound device.

#include "engine/sound.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <fstream>
#include <thread>
#include <vector>

#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "engine/clock.h"
#include "engine/files.h"

// Nothing sleeps here: the game's clock jumps ahead at 60 frames a second. Rounding matters, as a
// product just below 36 would otherwise lose a frame.
static void wait(double seconds) { gameClock.frame += int(std::lround(seconds * 60)); }

class SoundRules : public testing::Test {
protected:
    const double length = bellRound->seconds;
};

TEST_F(SoundRules, EndOnTheGamesClock) {
    const Voice once = sound::play(bellRound);
    const Voice fast = sound::play(bellRound, {.pitch = 2});
    // Starts half a second before the end, so it is over after the first wait of 0.6 seconds.
    const Voice late = sound::play(bellRound, {.offset = length - 0.5});
    const Voice loop = sound::play(bellRound, {.loop = true});
    wait(0.6);
    EXPECT_FALSE(sound::isPlaying(late));
    EXPECT_NEAR(sound::position(once), 0.6, 0.01);
    EXPECT_NEAR(sound::position(fast), 1.2, 0.01);
    // Now length / 2 + 0.05 has passed in all. At double pitch the sound lasts half its length and
    // has just ended, while the plain one is only half through.
    wait(length / 2 - 0.55);
    EXPECT_FALSE(sound::isPlaying(fast));
    EXPECT_TRUE(sound::isPlaying(once));
    // Now length + 0.05 has passed: the plain voice is over and the loop is 0.05 seconds into its
    // second round.
    wait(length / 2);
    EXPECT_FALSE(sound::isPlaying(once));
    EXPECT_TRUE(sound::isPlaying(loop));
    EXPECT_TRUE(sound::isPlaying(bellRound));
    EXPECT_LT(sound::position(loop), 0.1);
    sound::stop(bellRound);
    EXPECT_FALSE(sound::isPlaying(loop));
}

TEST_F(SoundRules, PausedCountsAsPlayingAndKeepsItsPlace) {
    const Voice voice = sound::play(bellRound);
    wait(0.5);
    sound::pause(bellRound);
    wait(100);
    EXPECT_TRUE(sound::isPlaying(voice));
    EXPECT_TRUE(sound::isPaused(voice));
    EXPECT_NEAR(sound::position(voice), 0.5, 0.01);
    sound::resume(bellRound);
    // With the 0.5 seconds before the pause this makes length + 0.1, so the 100 paused seconds
    // must not count.
    wait(length - 0.4);
    EXPECT_FALSE(sound::isPlaying(voice));
}

TEST_F(SoundRules, PitchOfASoundHoldsNowAndLater) {
    const Voice before = sound::play(bellRound);
    wait(0.5);
    // The new pitch holds from here on, without moving what was already played: 0.5 + 0.5 * 2 =
    // 1.5 for the older voice. The one started afterwards takes the pitch over and reaches 0.5 * 2
    // = 1.
    sound::setPitch(bellRound, 2);
    const Voice after = sound::play(bellRound);
    wait(0.5);
    EXPECT_NEAR(sound::position(before), 1.5, 0.01);
    EXPECT_NEAR(sound::position(after), 1, 0.01);
}

TEST_F(SoundRules, GainMovesInTheGivenTime) {
    const Voice voice = sound::play(bellRound, {.gain = 2});
    // The duration is in milliseconds, whereas wait takes seconds. Halfway from 2 to 1 the gain is
    // 1.5, and after 1.1 seconds it rests at exactly 1.
    sound::setGain(voice, 1, 1000);
    wait(0.5);
    EXPECT_NEAR(sound::gain(voice), 1.5, 0.01);
    wait(0.6);
    EXPECT_EQ(sound::gain(voice), 1);
}

TEST_F(SoundRules, TheLeastImportantGivesWay) {
    const Voice theme = sound::play(bellRound, {.priority = 1, .loop = true});
    const Voice hit = sound::play(bellRound, {.priority = 1});
    const Voice next = sound::play(bellRound, {.priority = 1});
    // Counts the three voices above. The loop adds more important ones until one of them pushes
    // out hit, and that one is not counted, since it replaces a voice instead of adding one.
    int voices = 3;
    while (sound::play(bellRound, {.priority = 5}) && sound::isPlaying(hit)) ++voices;
    EXPECT_GE(voices, 32);
    EXPECT_TRUE(sound::isPlaying(next)) << "the older one goes first";
    sound::play(bellRound, {.priority = 5});
    EXPECT_FALSE(sound::isPlaying(next));
    EXPECT_TRUE(sound::isPlaying(theme)) << "a loop goes last among equals";
    sound::play(bellRound, {.priority = 5});
    EXPECT_FALSE(sound::isPlaying(theme));
    // The three voices of priority 1 are gone and those left have 5, so a newcomer with 1 finds
    // nobody to replace and gets no voice.
    EXPECT_FALSE(sound::play(bellRound, {.priority = 1})) << "none is less important now";
}

TEST_F(SoundRules, AnEmitterTakesItsVoicesAlong) {
    const sound::Emitter corner{.x = 100};
    const Voice shout = sound::play(bellRound, {.emitter = &corner});
    const Voice bell = sound::play(bellRound);
    sound::release(corner);
    EXPECT_FALSE(sound::isPlaying(shout));
    EXPECT_TRUE(sound::isPlaying(bell));
}

TEST(Sounds, AreFoundByName) {
    EXPECT_EQ(sound::find("bellRound"), bellRound);
    EXPECT_EQ(sound::find("bellRoun"), nullptr);
    EXPECT_EQ(sound::find(""), nullptr);
}

// The loudspeakers write what they play to a file.
class Speakers : public testing::Test {
protected:
    // The order counts: wave is built from folder, which therefore has to be initialised first.
    const std::string folder = files::inSaveArea(""), wave = folder + "heard.wav";

    void SetUp() override {
        // The unnamed stream closes at the end of this statement, so the settings are on disk
        // before sound::open makes use of them.
        std::ofstream(folder + "alsoft.conf") << "drivers = wave\n[wave]\nfile = " << wave << "\n";
        setenv("ALSOFT_CONF", (folder + "alsoft.conf").c_str(), 1);
        setenv("ALSOFT_DRIVERS", "wave", 1);
        sound::open(files::inGameData("sounds.pack"));
        unsetenv("ALSOFT_CONF");
        // Whatever opens the sound after this gets the driver without a device and cannot write
        // over the recording.
        setenv("ALSOFT_DRIVERS", "null", 1);
    }
    // Moves the game's clock and real time together, since the sound library plays in real time.
    // 17 milliseconds are just over one frame.
    static void run(int frames, int milliseconds = 17) {
        for (; frames > 0; --frames) {
            sound::update();
            wait(1.0 / 60);
            std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
        }
    }
    // Closes the sound first, so that the recording is finished before it is read. Absolute values
    // let swings below zero count as loud too.
    std::vector<float> heard() {
        sound::close();
        std::ifstream file(wave, std::ios::binary);
        file.seekg(128);  // well behind the header
        std::vector<float> samples;
        for (float sample; file.read(reinterpret_cast<char*>(&sample), sizeof sample);)
            samples.push_back(std::abs(sample));
        return samples;
    }
};

static bool isHeard(float sample) { return sample > 0.01f; }

// A punch is its first millisecond.
TEST_F(Speakers, StartAPunchWithItsCrack) {
    sound::play(hit11, {.gain = 2});
    wait(0.05);  // the game is late
    run(30);
    const std::vector<float> samples = heard();
    const auto loud = std::max_element(samples.begin(), samples.end());
    ASSERT_TRUE(loud != samples.end() && *loud > 0.1f);
    const auto first = std::find_if(samples.begin(), samples.end(), isHeard);
    // Two channels at 48 samples a millisecond: 960 values between the first audible one and the
    // loudest would be 10 milliseconds.
    const double milliseconds = double(loud - first) / 2 / 48;
    EXPECT_LT(milliseconds, 10);
}

// What is cut off in the middle clicks.
TEST_F(Speakers, LetAVoiceFadeThatIsStopped) {
    const Voice roar = sound::play(excitedcrowd, {.gain = 2});
    run(60);
    sound::stop(roar);
    run(7, 100);  // slowly: a busy machine is late
    const std::vector<float> samples = heard();
    // Searches from the end, so last is the final audible value and counting on from it goes back
    // in time.
    const auto last = std::find_if(samples.rbegin(), samples.rend(), isHeard);
    // At 96 values a millisecond this asks for more than half a second of sound, which also makes
    // sure that the 480 values looked at next exist.
    ASSERT_GT(samples.rend() - last, 48000);
    EXPECT_LT(*std::max_element(last, last + 480), 0.05f) << "its last 5 milliseconds";
}
