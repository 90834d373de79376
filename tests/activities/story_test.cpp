/*
 * Plays story scenes for what they must leave as they found it or change for good: the hub's
 * music, the screen, the dead boxer's slot and the hall of fame. The StoryScenes tests step a
 * scene by calling its updates themselves, while StorySunday lets one start from the career room
 * and answers it with buttons. A lone test measures the gunman's picture at the height of the
 * sight.
 */
#include "data/career/story.h"
#include "activities/story/funeral.h"
#include "activities/story/shootout.h"
#include "activities/story_gate.h"
#include "at_the_gym.h"
#include "data/career/people.h"
#include "data/records.h"
#include "data/sounds/music.h"
#include "engine/sound.h"
#include "shell/film.h"
#include "shell/kept_files.h"
#include "shell/music.h"
#include "shell/save_slots.h"
#include "shell/session.h"

class StoryScenes : public KeptFiles {};

TEST_F(StoryScenes, GiveTheMusicBackHoweverTheyEnd) {
    constexpr int pastTheLastStep = 99;
    for (int number = 0; number <= int(StoryScene::oCutsceneDadDied); ++number) {
        for (const bool cutOff : {true, false}) {
            SCOPED_TRACE(testing::Message() << "scene " << number << ", cut off " << cutOff);
            const auto id = StoryScene(number);
            const Sound track = musicTracks[music.currentTrack];
            const Voice hubMusic = sound::play(track);
            startStoryScene(id);
            EXPECT_EQ(sound::isPaused(hubMusic),
                      id != StoryScene::oCutsceneDadDissappointed &&
                          id != StoryScene::oCutsceneDadHospitalPhoneCall);

            if (!cutOff) {
                // Past its last step a scene finishes at its next updates, without its lines being
                // played.
                first<CUTSCENE>()->scene = pastTheLastStep;
                for (int update = 0; update < 3 && storyScenePlays(); ++update) {
                    first<CUTSCENE>()->onUpdate();
                    endStorySceneIfFinished(id);
                }
                EXPECT_FALSE(storyScenePlays());
            }
            // After a scene that ended by itself this second ending must change nothing.
            endStoryScenes();
            EXPECT_FALSE(sound::isPaused(hubMusic));
            EXPECT_EQ(sound::playing(), std::vector{track});
            EXPECT_EQ(film.vhs, 0);
            // Otherwise the next turn's track would sound twice and fail the comparison of playing
            // sounds.
            sound::stopAll();
        }
    }
}

// The sight begins at y 400: two legs there, or a narrow man, and few players would ever win.
TEST_F(StoryScenes, TheGunmansCoatIsClosedAndWideAtTheHeightOfTheSight) {
    oMobster& gunman = create<oMobster>(400, 450, 0);
    while (gunman.state == oMobster::State::doorway) gunman.onUpdate();
    int widest = 0;
    for (int x = 300, closed = 0; x < 500; ++x) {
        // A gap starts the count again, so two legs of 50 pixels count as 50 and fail, where a
        // closed coat of 90 passes.
        closed = touchesPixels(gunman, x, 400, 1) ? closed + 1 : 0;
        widest = std::max(widest, closed);
    }
    EXPECT_GE(widest, 90);
}

using StorySunday = AtTheGym;

TEST_F(StorySunday, TheHubsOwnTrackWaitsForTheSceneAndPlaysOn) {
    story.cutsceneIndex = StoryScene::oCutsceneVadazePositiveOutcome;
    calendar.activeDay = 0;
    goToRoom(rm_career);
    arrive();
    ASSERT_TRUE(storyScenePlays());
    const Sound track = musicTracks[music.currentTrack];
    const auto trackMoves = [&] {
        const double before = sound::position(track);
        frames(10);
        return sound::position(track) > before;
    };
    EXPECT_FALSE(trackMoves());

    for (int presses = 0; presses < 20 && storyScenePlays(); ++presses) {
        press(Button::south);
        frames(30);
    }
    EXPECT_EQ(first<oCareer>()->state, HubState::menu);
    EXPECT_TRUE(trackMoves());
    EXPECT_FALSE(sound::isPlaying(Vadaze_Positive_Reveal));
}

TEST_F(StoryScenes, DeadBoxerIsInTheHallOfFameAfterARestart) {
    session.loadIndex = 1;
    people.myName = "Bo";
    people.fighterPlayer->wins = 12;
    ASSERT_TRUE(saveGame(1));
    layCareerToRest();
    EXPECT_FALSE(saveExists(1));

    // Emptied in memory, so that what loadSettings brings back can only come from the file.
    settings.hallOfFameFighters.clear();
    loadSettings();
    ASSERT_EQ(settings.hallOfFameFighters.size(), 1u);
    EXPECT_EQ(settings.hallOfFameFighters[0].namesake, "Bo");
    EXPECT_EQ(settings.hallOfFameFighters[0].wins, 12);
}

TEST_F(StoryScenes, DeadBoxersSlotStaysWhenTheHallOfFameCantBeWritten) {
    ASSERT_TRUE(saveGame(session.loadIndex));
    // With the hall of fame unwritten, the slot is the last record of the boxer and mustn't be
    // deleted.
    block("settings.json");
    layCareerToRest();
    EXPECT_TRUE(saveExists(session.loadIndex));
}
