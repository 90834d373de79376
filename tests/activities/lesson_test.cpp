/*
 * Plays the ring lesson with simulated input and checks which steps come up, in which order, and
 * what is left in the settings and the career. A test calls enter() first, which builds a new
 * career and fills lesson and chain; from then on time should pass through frame(), so that each
 * change of step is logged. The pupil does the obedient pressing inside learnsUntil(), while the
 * test's own hands add the mistakes. Several tests write lesson->state to begin at a given step
 * and then wait until it is under way.
 */
#include <gtest/gtest.h>

#include "activities/pupil.h"
#include "activities/tutorial/pause_menu.h"
#include "career/world/ladder/ladders.h"
#include "career/world_gate.h"
#include "data/career/body.h"
#include "data/career/people.h"
#include "data/cast.h"
#include "data/new_career.h"
#include "data/room_names.h"
#include "engine/frame.h"
#include "engine/life.h"
#include "engine/random.h"
#include "input/custom_scheme.h"
#include "input/schemes.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/transition.h"

using devices::PadInput;
using Chain = std::vector<int>;
using enum BoxingStyle;

namespace {

// Step numbers in the order in which they are taught, which is not the numeric one. Slick lacks 8;
// bully lacks 13, 12 and 8 and has 9, 10 and 7 instead.
const Chain balancedChain = {0, 2, 3, 4, 5, 6, 14, 19, 15, 16, 17, 13, 12, 8, 18, 20, 21, 22};
const Chain slickChain = {0, 2, 3, 4, 5, 6, 14, 19, 15, 16, 17, 13, 12, 18, 20, 21, 22};
const Chain bullyChain = {0, 2, 3, 4, 5, 6, 9, 10, 7, 14, 19, 15, 16, 17, 18, 20, 21, 22};

class Lesson : public testing::Test {
protected:
    void SetUp() override {
        goToRoom(rm_init);
        engine::changeRoom();
        while (!inRoom(rm_menu)) runFrame();
        devices::padFound(0);
    }

    // A new career's boxer steps into the ring.
    void enter(BoxingStyle style, ProgressTracking history = {}, double height = 0) {
        while (exists<oTransition>()) runFrame();
        InitLoad();
        CareerLaddersNew(false);
        session.careerMode = true;
        settings.progressTracking = history;
        people.fighterPlayer->boxingStyle = style;
        people.fighterPlayer->height = height;
        goToRoom(rm_gymTutorial);
        runFrame();
        // The lesson is looked up after a frame has run in the new room. chain must not be empty,
        // because frame() compares with its last entry.
        lesson = first<oControlTutorial>();
        chain = {lesson->state};
    }

    void frame() {
        runFrame();
        // Logs a step when it differs from the last one logged, so a step that lasts many frames
        // appears once.
        if (lesson && lesson->state != chain.back()) chain.push_back(lesson->state);
    }
    void press(PadInput input) {
        for (const bool down : {true, false}) {
            hands.hold(down ? Hands::Grip{input} : Hands::Grip{});
            frame();
        }
    }

    // The pupil does as he is told until this holds, or the lesson is over.
    template <class Goal>
    testing::AssertionResult learnsUntil(Goal reached) {
        // The goal is tested before he acts, so one that already holds costs no frame. Success is
        // also returned when the lesson ends before the goal is met.
        for (int left = 15 * 60 * second; lesson && !reached(); --left) {
            if (left == 0) {
                const Ref<oTowelBoy> tip = first<oTowelBoy>();
                return testing::AssertionFailure()
                       << "stuck in step " << lesson->state << ", boxers in states "
                       << int(lesson->p1->state) << " and " << int(lesson->p2->state) << ": "
                       << (tip ? tip->textToShow : "no tip");
            }
            pupil.act();
            frame();
        }
        return testing::AssertionSuccess();
    }
    testing::AssertionResult reaches(int step) {
        return learnsUntil([&] { return lesson->state == step; });
    }
    testing::AssertionResult finishes() {
        // A goal that is never met keeps him at it until the lesson is gone. The extra act() then
        // empties his hands, as it finds no lesson, and the way to the hub gets up to 200 frames.
        if (const auto learnt = learnsUntil([] { return false; }); !learnt) return learnt;
        pupil.act();
        for (int i = 0; i < 200 && !inRoom(rm_career); ++i) runFrame();
        return testing::AssertionResult(inRoom(rm_career)) << "he left for " << currentRoom().name;
    }

    // Any buttons but Start, each for a moment.
    void flail(Random& luck, int frames) {
        Hands::Grip grip;
        while (lesson && frames-- > 0) {
            const auto input = PadInput(luck.upTo(devices::padInputs - 1));
            if (input != PadInput::start && luck.upTo(3) == 0) grip.insert(input);
            // Each held button is rolled for on its own in each frame, so presses overlap and last
            // for different times.
            std::erase_if(grip, [&](PadInput) { return luck.upTo(9) == 0; });
            hands.hold(grip);
            frame();
        }
    }

    void survivesFlailing(BoxingStyle style, int seed) {
        Random luck;
        luck.seed(seed);
        enter(style);
        for (int round = 0; lesson && round < 120; ++round) {
            flail(luck, luck.between(30, 400));
            int left = luck.between(30, 300);
            // The goal is asked once a frame, so it doubles as a timer: with left at 30 he behaves
            // for 30 frames, and the 31st question ends the spell. After the last round he has to
            // finish from wherever the flailing has left him.
            ASSERT_TRUE(learnsUntil([&] { return --left < 0; }));
        }
        ASSERT_TRUE(finishes()) << "seed " << seed;
    }

    // Opens the menu, goes down one entry to the skip, chooses it and says yes to the question.
    void skip() {
        for (const auto input : {PadInput::start, PadInput::down, PadInput::south, PadInput::south})
            press(input);
    }

    static void useScheme(int scheme) {
        settings.controllerConfig1 = scheme;
        const std::pair<Action, Binding> bindings[] = {
            {Action::jab, {"buttonL1"}},
            {Action::straight, {"buttonR1"}},
            {Action::hookL, {"action"}},
            {Action::hookR, {"cancel"}},
            {Action::uppercutL, {"analogLPush", "action"}},
            {Action::uppercutR, {"analogLPush", "cancel"}},
            {Action::overhand, {"special"}},
            {Action::push, {"updpad"}},
            {Action::clinch, {"downdpad"}},
            {Action::block, {"buttonL2"}},
            {Action::duck, {"buttonR2"}},
            {Action::plant, {"accept"}},
            {Action::sideStepUp, {"leftdpad"}},
            {Action::sideStepDown, {"rightdpad"}},
            {Action::wipeBlood, {"analogRPush"}},
            {Action::headbutt, {"analogLPush", "special"}}};
        for (const auto& [action, binding] : bindings) CustomControlsSet(action, binding);
    }

    // Turns empty when the lesson is over, which the loops above take as their end.
    Ref<oControlTutorial> lesson;
    Chain chain;  // the steps so far
    Pupil pupil;
    // The test's own hands. They and the pupil's each set the whole pad, so the last to hold wins.
    Hands hands;
};

class LessonLong : public Lesson {};

}  // namespace

TEST_F(Lesson, WhoDoesAsHeIsToldLearnsItAllAndGoesOnToTheTour) {
    settings.newPlayer = false;
    enter(balanced);
    body.heartDamage = 2;  // it makes him pant
    ASSERT_TRUE(finishes());
    EXPECT_EQ(chain, balancedChain);
    EXPECT_EQ(body.heartDamage, 0);
    EXPECT_NE(people.fighterOpponent, cast.sparringPartner);

    // Cleared in memory, so the flags below come from the settings file. newPlayer began as false
    // for the same reason: true has to be read back.
    settings.progressTracking = {};
    loadSettings();
    EXPECT_TRUE(settings.newPlayer);
    EXPECT_TRUE(settings.progressTracking.playedBalanced);
    EXPECT_FALSE(settings.progressTracking.playedSlick || settings.progressTracking.playedBully);
}

TEST_F(Lesson, AfterAnotherStyleOnlyWhatIsNewIsTaught) {
    const struct {
        BoxingStyle style;
        ProgressTracking history;
        Chain chain;
    } cases[] = {
        {balanced, {.playedBully = true, .playedSlick = true}, {0, 8, 22}},
        {balanced, {.playedBully = true}, {0, 13, 12, 22}},
        {slick, {.playedBalanced = true}, {0, 13, 12, 22}},
        {bully, {.playedSlick = true}, {0, 9, 10, 7, 22}},
        {slick, {.playedSlick = true}, {0, 2}},  // his own style again: from the beginning
    };
    for (const auto& one : cases) {
        enter(one.style, one.history);
        // Played only as far as the last step listed. In the last case that is 2, which right
        // after 0 is enough to show that the full course has begun.
        ASSERT_TRUE(reaches(one.chain.back()));
        EXPECT_EQ(chain, one.chain);
    }
}

TEST_F(Lesson, WhoHasBeenHereBeforeMayDeclineTheTour) {
    for (const bool wantsTour : {true, false}) {
        enter(bully, {.playedBully = true});
        // Set against the coming answer, so the loaded value shows which one was given. The
        // question starts on yes: without a Down, the pupil's South accepts the tour.
        settings.newPlayer = !wantsTour;
        skip();
        ASSERT_TRUE(learnsUntil([&] { return lesson->confirmDisplay; }));
        press(PadInput::start);
        EXPECT_FALSE(session.paused);
        if (!wantsTour) press(PadInput::down);
        ASSERT_TRUE(finishes());
        loadSettings();
        EXPECT_EQ(settings.newPlayer, wantsTour);
    }
}

TEST_F(Lesson, OnlyTheNamedPunchCountsAndNoneStartsWhileTheTrainerTalks) {
    enter(balanced);
    lesson->state = LessonStep::jab;
    ASSERT_TRUE(learnsUntil([] { return exists<oTowelBoy>(); }));
    const auto punch = [&](const Hands::Grip& stance, PadInput button) {
        // The stance has two frames to settle before the button goes down for one, and the rest of
        // the 60 lets the punch end.
        for (int i = 0; i < 60; ++i) {
            Hands::Grip grip = stance;
            if (i == 2) grip.insert(button);
            hands.hold(grip);
            frame();
        }
    };
    punch({}, PadInput::north);
    punch({PadInput::l1}, PadInput::west);
    // attackID goes up with each punch thrown: two were thrown, and neither counted as a jab.
    // Further down it stays at 3, because no punch starts while a dialog is open.
    EXPECT_EQ(lesson->p1->attackID, 2);
    EXPECT_EQ(lesson->tutJab.jabCount, 0);
    punch({}, PadInput::west);
    EXPECT_EQ(lesson->tutJab.jabCount, 1);

    CreateDialog<oDialogBoxGUI>("Listen.");
    punch({}, PadInput::west);
    EXPECT_EQ(lesson->p1->attackID, 3);
}

TEST_F(Lesson, ASideStepBeforeTheThirdBeepIsSentBack) {
    enter(slick, {.playedBully = true});
    // The timer counts down, and the pupil himself waits for 4 or less, so 26 is well before the
    // third beep.
    ASSERT_TRUE(learnsUntil([&] { return lesson->opponentAttackTimer == 26; }));
    press(PadInput::up);
    ASSERT_TRUE(exists<pDialogBox>());
    EXPECT_EQ(first<pDialogBox>()->text, Loc("D_ControlTut_WaitForAttack"));
    EXPECT_EQ(lesson->tutSidestep.stepCount, 0);
}

TEST_F(Lesson, WhoIsFlooredInTheBlockDrillIsStoodUpWithOneLine) {
    enter(balanced);
    lesson->state = LessonStep::block;
    ASSERT_TRUE(learnsUntil([&] { return lesson->opponentAttacking; }));
    // Floors him in the middle of the attack. The drill has to stand him up, show a single page,
    // which is what pendingNum 0 tells, and still go on to the next step.
    lesson->p1->state = BoxerState::down;
    lesson->p1->isVulnerable = true;
    for (int i = 0; i < 10; ++i) frame();
    ASSERT_TRUE(exists<pDialogBox>());
    EXPECT_EQ(first<pDialogBox>()->text, Loc("D_ControlTut_Oops"));
    EXPECT_EQ(first<pDialogBox>()->pendingNum, 0);
    EXPECT_FALSE(lesson->p1->isVulnerable);
    EXPECT_TRUE(reaches(LessonStep::inside));
}

TEST_F(Lesson, NeitherAnEarlyFallNorAStrayClinchHoldsItUp) {
    enter(balanced);
    lesson->state = LessonStep::rocked;
    ASSERT_TRUE(learnsUntil([&] { return lesson->opponentAttacking; }));
    lesson->p1->state = BoxerState::falling;
    EXPECT_TRUE(reaches(LessonStep::knockdown));

    enter(balanced);
    lesson->state = LessonStep::dash;
    ASSERT_TRUE(learnsUntil([] { return exists<oTowelBoy>(); }));
    lesson->p1->state = BoxerState::clinchHolder;
    lesson->p2->state = BoxerState::clinchHeld;
    EXPECT_TRUE(reaches(LessonStep::slip));
}

TEST_F(Lesson, TappingAloneGetsNobodyUp) {
    enter(balanced);
    lesson->state = LessonStep::knockdown;
    ASSERT_TRUE(
        learnsUntil([&] { return lesson->tutKnockdown.knockedDown && !exists<pDialogBox>(); }));
    for (int i = 0; i < 100; ++i) press(PadInput::south);
    // A hundred taps of one button leave him at about 25. The pupil then gets him up by pressing
    // the first and the last pictured button in turn.
    EXPECT_NEAR(lesson->p1->recoverCurrent, 25, 1);
    EXPECT_TRUE(reaches(LessonStep::spar));
}

TEST_F(Lesson, ThePauseMenuHoldsTheDrillAndAsksBeforeItSkipsOrQuits) {
    enter(balanced);
    lesson->state = LessonStep::slip;
    ASSERT_TRUE(learnsUntil([&] { return lesson->opponentAttackTimer == 100; }));
    // The extra Up changes nothing: one Down after it still lands on skipLesson, as in skip().
    for (const auto input : {PadInput::start, PadInput::up, PadInput::down, PadInput::south})
        press(input);
    const Ref<oPauseMenuTraining> menu = first<oPauseMenuTraining>();
    ASSERT_TRUE(menu);
    EXPECT_TRUE(menu->confirmDisplay);
    EXPECT_FALSE(first<oTowelBoy>()->activated);

    for (const auto input : {PadInput::down, PadInput::south}) press(input);  // no
    EXPECT_FALSE(menu->confirmDisplay);
    EXPECT_EQ(menu->mainIndex, oPauseMenuTraining::skipLesson);
    // Six presses of two frames each have gone by since the menu was asked for, and the timer has
    // not moved.
    EXPECT_EQ(lesson->opponentAttackTimer, 100);

    for (const auto input : {PadInput::south, PadInput::start}) press(input);
    EXPECT_FALSE(menu || session.paused);
    EXPECT_TRUE(first<oTowelBoy>()->activated);
    EXPECT_EQ(lesson->state, LessonStep::slip);

    for (const auto input :
         {PadInput::start, PadInput::down, PadInput::down, PadInput::down, PadInput::south})
        press(input);
    EXPECT_FALSE(devices::quitAsked);
    press(PadInput::south);
    EXPECT_TRUE(devices::quitAsked);
}

TEST_F(Lesson, SkipLeadsOutOfEveryStep) {
    std::set<int> steps(balancedChain.begin(), balancedChain.end());
    steps.insert(bullyChain.begin(), bullyChain.end());
    Random luck;
    for (const int step : steps) {
        SCOPED_TRACE(step);
        enter(std::ranges::count(balancedChain, step) ? balanced : bully);
        lesson->state = step;
        // Waits until the step is under way: either the boxer is no longer inactive, or the
        // stamina drill has begun.
        ASSERT_TRUE(learnsUntil([&] {
            return lesson->p1->state != BoxerState::inactive || lesson->tutStamina1.progress;
        }));
        flail(luck, 40);
        skip();
        press(PadInput::start);
        EXPECT_FALSE(session.paused);
        ASSERT_TRUE(finishes());
        EXPECT_EQ(chain.back(), LessonStep::spar);
        // At most the opening step, the one set above and the spar, such as 0, 8, 22. The skip
        // must not pass through the steps between.
        EXPECT_LE(chain.size(), 3u);
        EXPECT_TRUE(settings.progressTracking.playedBalanced ||
                    settings.progressTracking.playedBully);
    }
}

TEST_F(Lesson, RandomPressesLeaveNobodyStuck) { survivesFlailing(bully, 1); }

TEST_F(LessonLong, EveryStyleIsLearntInEveryScheme) {
    for (const int scheme : ControlSchemeSelectable()) {
        for (const auto& [style, drills] :
             {std::pair{balanced, balancedChain}, {slick, slickChain}, {bully, bullyChain}}) {
            SCOPED_TRACE(testing::Message() << "scheme " << scheme << ", style " << int(style));
            useScheme(scheme);
            enter(style);
            ASSERT_TRUE(finishes());
            EXPECT_EQ(chain, drills);
        }
    }
}

TEST_F(LessonLong, ATallBoxerLearnsItByTouchAloneAndLeavesOutTheDash) {
    devices::padLost(0);
    pupil = Pupil(true);
    enter(balanced, {}, 0.11);
    ASSERT_TRUE(finishes());
    Chain drills = balancedChain;
    std::erase(drills, LessonStep::dash);
    EXPECT_EQ(chain, drills);
}

TEST_F(LessonLong, ASlickBoxerMeasuresWithOneThumbOnTwoButtons) {
    devices::padLost(0);
    pupil = Pupil(true);
    enter(slick, {.playedBully = true});
    EXPECT_TRUE(reaches(LessonStep::spar));
}

TEST_F(LessonLong, RandomPressesLeaveNobodyStuck) {
    for (int seed = 0; seed < 36; ++seed) {
        // The style changes with each seed and the scheme with every third, so the nine pairs come
        // round four times: seed 7 plays style 1 in the third scheme. This needs at least three
        // selectable schemes.
        useScheme(ControlSchemeSelectable()[seed / 3 % 3]);
        // An ASSERT that fails in a helper ends just the helper; this wrapper ends the loop as
        // well.
        ASSERT_NO_FATAL_FAILURE(survivesFlailing(BoxingStyle(seed % 3), seed));
    }
}
