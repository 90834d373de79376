/*
 * Leads a new career through the tour of the hub with a simulated player, the Tourist, who listens
 * to what is said and presses accordingly. Tests run him until a stage or a scene is reached, then
 * break in with random presses, skipping, closing and loading, an empty purse or a heavy boxer.
 * Progress is read from story.tutorial.progress, which goes from 0 to 7. Hands does the presses of
 * the tests themselves, and the Tourist still listens meanwhile so that he can take over again.
 * The TourLong suite repeats some of the courses with more seeds or without a pad.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "activities/tour/overview.h"
#include "activities/tourist.h"
#include "career/mail_gate.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/standing.h"
#include "career/world_gate.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/new_career.h"
#include "engine/drawn_texts.h"
#include "engine/files.h"
#include "engine/life.h"
#include "engine/random.h"
#include "frontend/pause_gate.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/letters.h"

using devices::PadInput;
using testing::AssertionResult;

namespace {

// A career begun with this goes without the ring lesson; beginCareer({}) brings it in.
constexpr ProgressTracking allLessonsHad{true, true, true};
constexpr const char* slotFile = "savedata/slot_0.json";

oCareer& hub() { return *first<oCareer>(); }
Fighter& player() { return *people.fighterPlayer; }

class Tour : public testing::Test {
protected:
    void SetUp() override {
        goToRoom(rm_init);
        engine::changeRoom();
        while (!inRoom(rm_menu)) runFrame();
        devices::padFound(0);
    }

    // As the main menu does it. Who has had all lessons is only asked about the ring, and says no.
    void beginCareer(ProgressTracking history = allLessonsHad) {
        while (exists<oTransition>()) runFrame();
        settings.progressTracking = history;
        InitLoad();
        CareerLaddersNew(false);
        people.myName = player().nameID = "Bo";
        player().boxingStyle = BoxingStyle::balanced;
        saveGame(session.loadIndex);
        enterHub();
    }
    // The Tourist isn't renewed here; whoever means to play on as after a restart calls
    // tourist.emplace() next.
    void closeAndLoad() {
        for (oTransition& wipe : all<oTransition>()) wipe.destroy();
        goToRoom(rm_menu);
        runFrame();
        InitLoad();
        ASSERT_TRUE(loadGame(session.loadIndex));
        enterHub();
    }
    void enterHub() {
        session.careerMode = true;
        goToRoom(rm_career);
        runFrame();
    }

    void frames(int count) {
        while (count-- > 0) {
            // Only listens, so that he still knows the last instructions when the test hands the
            // play back to him.
            tourist->listen();
            runFrame();
        }
    }
    void press(PadInput input) {
        // Released first, so that the press counts as a new one even if the same button was held
        // before. One press takes three frames.
        hands.hold({});
        frames(1);
        hands.hold({input});
        frames(1);
        hands.hold({});
        frames(1);
    }

    void playFrame() {
        if (const auto box = first<oDialogBox>()) heard.insert(box->text);
        tourist->playFrame();
    }
    AssertionResult goesOnUntil(auto reached) {
        // An hour of play at the most, one frame a turn. With mayBePuzzled at 0 he fails as soon
        // as he is puzzled at all; after random presses he is allowed 200. A goal that is already
        // met costs no frame.
        for (int left = 60 * 60 * second; !reached(); --left) {
            if (left == 0 || tourist->puzzled > mayBePuzzled) {
                const Ref<pTourScene> scene = first<pTourScene>();
                return testing::AssertionFailure()
                       << "stuck in " << currentRoom().name << " at stage "
                       << story.tutorial.progress << ", screen "
                       << (exists<oCareer>() ? int(hub().state) : -1) << ", scene "
                       << (scene ? int(*scene->id) : -1) << ", step "
                       << (scene ? scene->scene : -1);
            }
            playFrame();
        }
        return testing::AssertionSuccess();
    }
    AssertionResult reachesStage(int stage) {
        return goesOnUntil([&] { return story.tutorial.progress >= stage; });
    }
    AssertionResult reaches(TourScene scene, int step = 0) {
        return goesOnUntil([&] { return tourStep(scene) >= step; });
    }
    bool hasHeard(const char* key) const { return heard.contains(LocRaw(key)); }

    void takesTheWholeTour() {
        beginCareer({});
        ASSERT_TRUE(goesOnUntil([] { return inRoom(rm_gymTutorial); }));
        EXPECT_TRUE(hasHeard("D_TutorialStylePepTalk_Balanced04"));
        ASSERT_TRUE(reachesStage(1));
        EXPECT_TRUE(settings.progressTracking.playedBalanced);
        EXPECT_TRUE(emailExists(Mail::jobsReminder));
        EXPECT_TRUE(body.ateToday && body.trainedToday);
        EXPECT_EQ(economy.cash, 100);
        EXPECT_EQ(economy.energyBetweenMatch, 5);
        EXPECT_TRUE(economy.inventory.empty());

        ASSERT_TRUE(reachesStage(2));
        EXPECT_EQ(calendar.activeDay, fightDay);
        EXPECT_TRUE(hasHeard("D_TutorialApproachFight_OnWeightGood"));
        EXPECT_TRUE(settings.progressTracking.completedTutorial);
        // reachesStage is content with a later stage too, so the equality shows that none was
        // passed over. Stage 6 is missing because the tour goes from 5 straight to 7.
        for (const int stage : {3, 4, 5, 7}) {
            ASSERT_TRUE(reachesStage(stage));
            EXPECT_EQ(story.tutorial.progress, stage);
        }
        EXPECT_EQ(playersRecord().bouts(), 8);
        EXPECT_TRUE(hasHeard("D_TutorialShowLicense_FinalAdvice"));
        EXPECT_TRUE(settings.newPlayer);
    }

    // Whatever the trainer allows, but never a yes to skipping him, and nothing in the options.
    void flail(Random& luck, int presses) {
        using enum PadInput;
        // Before stage 2 the hub is guided throughout; later only while a talk is there. Outside
        // that, random presses would be a free player's and could lead anywhere.
        const auto isGuided = [] {
            return exists<oCareer>() && !exists<oTransition>() &&
                   (story.tutorial.progress < 2 || exists<pTourScene>());
        };
        while (presses-- > 0 && isGuided()) {
            const auto review = first<oCutsceneTutorialShowChar>();
            if (review && review->confirmDisplay) return;
            // East backs out of the question at the menu, of retirement and of the options. Start
            // isn't among the random presses, as it asks whether to skip the tour. South is there
            // three times in twelve, so that talks move on.
            const bool wouldLeave = (hub().state == HubState::menu && hub().confirmDisplay) ||
                                    hub().state == HubState::retirement || hubOptionsOpen();
            hands.hold({wouldLeave ? east
                                   : luck.oneOf({south, south, south, east, west, north, up, down,
                                                 left, right, l1, r1})});
            frames(luck.between(1, 2));
        }
        hands.hold({});
        frames(1);
    }

    void finishesAfterFlailing(int seed) {
        SCOPED_TRACE(seed);
        Random luck;
        luck.seed(seed);
        tourist.emplace();
        mayBePuzzled = 200;
        beginCareer();
        for (int turns = 0; story.tutorial.progress < 3; ++turns) {
            // After 60 turns the flailing ends and with it the limit on his frames, so the last
            // goesOnUntil has to bring him to stage 3 in one go.
            if (turns < 60) flail(luck, luck.between(5, 150));
            int left = luck.between(20, 400);
            ASSERT_TRUE(goesOnUntil(
                [&] { return story.tutorial.progress >= 3 || (turns < 60 && left-- == 0); }));
        }
    }

    // From the moment at which each of the talks after the first bout is due, and again whenever it
    // moves on. Only the one about the licence lets him leave the hub; he hears it again when the
    // career is loaded.
    void hearsLaterTalksAfterFlailing(int seed) {
        using enum TourScene;
        SCOPED_TRACE(seed);
        Random luck;
        luck.seed(seed);
        tourist.emplace();
        mayBePuzzled = 200;
        beginCareer();
        // Each talk is paired with the stage that its end brings: showVitals is over at 3,
        // showLicense at 7.
        for (const auto& [talk, stage] :
             {std::pair{showVitals, 3}, {newSkillpoint, 4}, {showChamps, 5}, {showLicense, 7}}) {
            SCOPED_TRACE(stage);
            const auto isOver = [stage = stage] { return story.tutorial.progress >= stage; };
            ASSERT_TRUE(
                goesOnUntil([&, talk = talk] { return tourSceneExists(talk) || isOver(); }));
            for (int turns = 0; turns < 20 && tourSceneExists(talk); ++turns) {
                flail(luck, luck.between(5, 150));
                int left = luck.between(1, 60);
                ASSERT_TRUE(goesOnUntil([&] { return isOver() || left-- == 0; }));
            }
            if (talk == showLicense && !isOver()) {
                closeAndLoad();
                tourist.emplace();
            }
            ASSERT_TRUE(reachesStage(stage));
        }
    }

    // Until no line and no pop-up is left, and the hub hears him.
    AssertionResult getsAWordIn() {
        return goesOnUntil([] {
            return exists<oCareer>() && !exists<oDialogBox>() && !popupIsOpen() &&
                   hub().inputTimer == 0;
        });
    }

    void expectNoMoreTour() {
        // Time for a late scene to start, if one were still waiting. Then Down and South have to
        // work as in a free hub, which opens the appearance screen.
        frames(3 * second);
        EXPECT_TRUE(tourIsOver());
        EXPECT_FALSE(exists<pTourScene>() || exists<oDialogBox>());
        press(PadInput::down);
        press(PadInput::south);
        EXPECT_EQ(hub().state, HubState::appearance);
    }

    std::optional<Tourist> tourist{std::in_place};
    int mayBePuzzled = 0;
    Hands hands;
    std::set<std::string> heard;
};
using TourLong = Tour;

TEST_F(Tour, TheLinesAloneLeadAPlayerWithAPadToItsEnd) { takesTheWholeTour(); }

TEST_F(TourLong, TheLinesAloneLeadAPlayerOnTheScreenToItsEnd) {
    // SetUp has connected the pad; without it, and with a Tourist made for the screen, the same
    // course has to be led by touch.
    devices::padLost(0);
    tourist.emplace(true);
    takesTheWholeTour();
}

// A suite of its own, because the others are played without drawing.
using HintsOnTour = Tour;

TEST_F(HintsOnTour, NoneLiesUnderTheTowelBoyOrHisBubble) {
    constexpr double hintsTop = 386, bubbleLeft = 286, boyRight = 546;
    beginCareer();
    for (const TourScene scene : {TourScene::showSchedule, TourScene::showShop}) {
        ASSERT_TRUE(reaches(scene, 1));
        ASSERT_TRUE(goesOnUntil([] { return !exists<oDialogBox>(); }));
        TowelBoyTip("Chin down.");
        frames(2);
        drawnTexts::isWatched = true;
        drawFrame();
        drawnTexts::isWatched = false;

        bool offersSkip = false;
        for (const drawnTexts::Text& hint : drawnTexts::onScreen()) {
            // Texts that begin above 386 are no hints and may lie anywhere. A hint from 100 to 280
            // ends left of the bubble and passes; one from 250 to 300 reaches under it and fails.
            if (hint.ink.top < hintsTop) continue;
            offersSkip |= LocUpper(hint.text).find("SKIP THE TOUR") != std::string::npos;
            EXPECT_TRUE(hint.ink.right < bubbleLeft || hint.ink.left > boyRight) << hint.text;
        }
        // Keeps the test from passing when no hint was drawn at all.
        EXPECT_TRUE(offersSkip);
    }
}

TEST_F(Tour, RandomPressesLeadNowhereThatItCannotGoOnFrom) { finishesAfterFlailing(1); }

TEST_F(TourLong, RandomPressesLeadNowhereThatItCannotGoOnFrom) {
    for (int seed = 2; seed < 30 && !HasFailure(); ++seed) finishesAfterFlailing(seed);
}

TEST_F(Tour, RandomPressesInTheLaterTalksLoseNoneOfThem) { hearsLaterTalksAfterFlailing(1); }

TEST_F(TourLong, RandomPressesInTheLaterTalksLoseNoneOfThem) {
    for (int seed = 2; seed < 14 && !HasFailure(); ++seed) hearsLaterTalksAfterFlailing(seed);
}

TEST_F(Tour, WhoGoesToWorkBeforeHeLooksAtTheLicencesFinishesItAllTheSame) {
    beginCareer();
    ASSERT_TRUE(reaches(TourScene::showLicense, 1));
    ASSERT_TRUE(getsAWordIn());
    enterHub();  // as from a drill
    ASSERT_TRUE(getsAWordIn());
    EXPECT_FALSE(tourIsOver());
    // Opening the licences himself has to end the talk even though he left while it was on.
    hub().show(HubState::licences);
    EXPECT_TRUE(reachesStage(7));
}

TEST_F(Tour, SkipWorksInEverySceneThatWaitsForThePlayer) {
    using enum TourScene;
    Random luck;
    mayBePuzzled = 200;
    for (const TourScene scene : {showSchedule, showWeight, showComp, showShop, selectMeal,
                                  showInTheGym, buySoda, showInventory, showAdvance}) {
        SCOPED_TRACE(int(scene));
        tourist.emplace();
        beginCareer();
        ASSERT_TRUE(reaches(scene, 1));
        // The presses may leave a line or a pop-up open, so getsAWordIn lets the Tourist clear it
        // before Start is tried.
        flail(luck, 40);
        ASSERT_TRUE(getsAWordIn());
        press(PadInput::start);
        ASSERT_TRUE(hub().confirmDisplayPause);
        press(PadInput::south);
        expectNoMoreTour();
    }
}

TEST_F(Tour, AroundTheBoutsBackAtTheMenuSkipsItAndKeepsTheRecord) {
    using enum TourScene;
    beginCareer();
    for (const TourScene talk : {approachFirstFight, showVitals, showChamps, showLicense}) {
        SCOPED_TRACE(int(talk));
        ASSERT_TRUE(reaches(talk, 1));
        saveGame(session.loadIndex);
        // Skipping ends the tour in the slot as well, so this copy is put back afterwards and the
        // next talk is reached in the same career.
        const std::string beforeSkipping = files::read(slotFile).value();
        const int bouts = playersRecord().bouts();
        ASSERT_TRUE(getsAWordIn());
        press(PadInput::east);
        ASSERT_TRUE(hub().confirmDisplay);
        press(PadInput::south);
        expectNoMoreTour();
        EXPECT_EQ(playersRecord().bouts(), bouts);
        closeAndLoad();
        frames(second);
        EXPECT_TRUE(tourIsOver());

        files::write(slotFile, beforeSkipping);
        closeAndLoad();
        tourist.emplace();
    }
}

TEST_F(Tour, ClosedAndLoadedAfterEachSaveItGoesOn) {
    beginCareer();
    std::set<int> stagesLoaded;
    const std::filesystem::path slot = files::inSaveArea(slotFile);
    // Set back by an hour, the file's time changes with the next save however coarse the file
    // system's clock is, which is how the loop below notices one.
    const auto longAgo = last_write_time(slot) - std::chrono::hours(1);
    while (!tourIsOver()) {
        last_write_time(slot, longAgo);
        ASSERT_TRUE(goesOnUntil([&] { return last_write_time(slot) != longAgo; }));
        // Loaded whenever he leaves home, he would never get to his bout.
        if (const auto wipe = first<oTransition>(); wipe && wipe->targetRoom != rm_career) continue;
        closeAndLoad();
        tourist.emplace();
        stagesLoaded.insert(story.tutorial.progress);
    }
    // Shows that each of these stages was loaded at least once, and that 6 never was.
    EXPECT_EQ(stagesLoaded, (std::set{0, 1, 2, 3, 4, 5, 7}));
    EXPECT_TRUE(hasHeard("D_TutorialShowVitals_PatchUp"));
}

TEST_F(Tour, APressInTheMorningsFirstFrameDoesNotSlipPastTheTrainer) {
    beginCareer();
    ASSERT_TRUE(goesOnUntil(
        [] { return calendar.activeDay == fightDay && hub().dayEnd.framesLeft() == 1; }));
    // The button is held across the day's last frame and the morning's first, where the menu must
    // not take it before the trainer speaks.
    hands.hold({PadInput::south});
    frames(2);
    EXPECT_EQ(hub().state, HubState::menu);
    EXPECT_TRUE(exists<oDialogBox>());
}

TEST_F(Tour, ALoadedStageIsOneThatExists) {
    beginCareer();
    // Stages outside the tour are brought to its nearer end: -3 loads as 0 and 99 as 7.
    for (const auto& [saved, loaded] : {std::pair{-3, 0}, {99, 7}}) {
        story.tutorial.progress = saved;
        saveGame(session.loadIndex);
        ASSERT_TRUE(loadGame(session.loadIndex));
        EXPECT_EQ(story.tutorial.progress, loaded);
    }
}

TEST_F(Tour, NeitherAnEmptyPurseNorTiredLegsHoldItUp) {
    beginCareer();
    ASSERT_TRUE(reaches(TourScene::showGym));
    // Emptied once the gym is being shown; what the tour asks for up to stage 1 must then be
    // possible without money or energy.
    economy.cash = economy.energyBetweenMatch = 0;
    ASSERT_TRUE(reachesStage(1));
    EXPECT_EQ(economy.cash, 0);
}

TEST_F(Tour, TheTrainerTellsAHeavyPlayerSo) {
    beginCareer();
    ASSERT_TRUE(reaches(TourScene::showOpp));
    // At 212 he hears what missing the weight costs, and 212 becomes the weight to make. Two over
    // it, at 214, he is told before the fight to shed them.
    player().weight = 212;
    ASSERT_TRUE(reachesStage(1));
    EXPECT_TRUE(hasHeard("D_TutorialShowWeight_MissWeightCost"));
    EXPECT_EQ(booking.weightToMake, 212);
    player().weight = 214;
    ASSERT_TRUE(reachesStage(2));
    EXPECT_TRUE(hasHeard("D_TutorialApproachFight_HeavyShedPounds"));
}

TEST_F(Tour, ChangingTheBoxerGivesEveryPointBack) {
    beginCareer();
    const Skills born = player().skill;
    const int points = progress.skillPoints;
    ASSERT_TRUE(goesOnUntil(tourReviewShows));
    const Skills chosen = player().skill;
    frames(12);
    // Up and South choose to change the boxer, which has to undo the spent points in both places:
    // the skills and the points left.
    press(PadInput::up);
    press(PadInput::south);
    EXPECT_EQ(hub().state, HubState::skills);
    EXPECT_EQ(player().skill, born);
    EXPECT_EQ(progress.skillPoints, points);

    press(PadInput::south);
    press(PadInput::south);
    frames(70);
    EXPECT_EQ(player().skill, chosen);
    EXPECT_EQ(tourStep(TourScene::showChar), TourStep::review);
    EXPECT_FALSE(exists<oDialogBox>());
}

TEST_F(Tour, TheBoxerStaysAsAgreedDuringThePepTalk) {
    beginCareer({});
    ASSERT_TRUE(reaches(TourScene::showChar, 5));
    const int hair = player().hairStyle;
    while (exists<oCutsceneTutorialShowChar>()) {
        // Right is the press that could change the hair if the screen still listened; South moves
        // the talk on.
        press(PadInput::right);
        ASSERT_EQ(player().hairStyle, hair);
        press(PadInput::south);
    }
}

TEST(RingLesson, IsDueToWhoeverCanStillLearnFromIt) {
    // Slick and bully are due until their own lesson was played. Balanced is also no longer due
    // once both others were: slick and bully without balanced gives nnn, slick alone gives yny.
    const struct {
        bool balanced, slick, bully;
        const char* due;  // to the same three
    } cases[] = {{false, false, false, "yyy"}, {false, true, false, "yny"},
                 {true, false, false, "nyy"},  {false, true, true, "nnn"},
                 {true, true, false, "nny"},   {true, true, true, "nnn"}};
    for (const auto& had : cases) {
        settings.progressTracking.playedBalanced = had.balanced;
        settings.progressTracking.playedSlick = had.slick;
        settings.progressTracking.playedBully = had.bully;
        std::string due;
        for (const auto style : {BoxingStyle::balanced, BoxingStyle::slick, BoxingStyle::bully})
            due += ringLessonIsDue(style) ? 'y' : 'n';
        EXPECT_EQ(due, had.due);
    }
}

TEST_F(Tour, TheOverviewTakesAnAnswerAndLeadsToTheSkills) {
    beginCareer();
    create<oCutsceneTutorial>();
    for (int left = 2000; exists<oCutsceneTutorial>() && left > 0; --left) {
        // Gathered here because press, unlike playFrame, doesn't note what is said.
        if (const auto box = first<oDialogBox>()) heard.insert(box->text);
        press(PadInput::down);
        press(PadInput::south);
    }
    EXPECT_TRUE(hasHeard("D_TutorialOverview_License"));
    EXPECT_EQ(hub().state, HubState::skills);
}

}  // namespace
