// What a player's keys make of his boxer.

#include "fight/human_input.h"

#include "data/cast.h"
#include "data/pictures/poses.h"
#include "engine/binding.h"
#include "fight/states.h"
#include "input/schemes.h"
#include "ring.h"

namespace {

// These are the values that the last test of the file gives to player two, one after the other.
constexpr int schemes[] = {Scheme::thudders, Scheme::classic, Scheme::custom};

// The first boxer has all keys in the hands of the test: the pads aren't asked.
class Player : public Ring {
protected:
    // The keys are cleared last, so that each test begins with a neutral boxer, 60 away from an
    // opponent who does nothing by himself.
    void SetUp() override {
        Ring::SetUp();
        enter(Controller::playerOne, Controller::passive);
        place(60);
        stand();
    }
    // Brings red back to neutral in the middle of a test. Assigning an empty KeyState clears all
    // keys at once and leaves the rest of the boxer alone. Style, height, stamina, attackID,
    // position and the stick's memory aren't reset explicitly here, so a test that depends on them
    // has to set them itself.
    void stand() {
        *static_cast<KeyState*>(&*red) = {};
        red->state = BoxerState::free;
        red->frame = red->hspd = red->vspd = 0;
        red->sprite = red->spriteIdle;
        // A step or slip in an earlier row may have used these up, and a row must not fail because
        // of the one before it.
        red->canSlip = red->canSideStep = true;
    }
    void style(BoxingStyle style) { people.fighterPlayer->boxingStyle = style; }
    // One frame of the free state with these keys.
    void press(std::initializer_list<int KeyState::*> keys) {
        // Keys are only ever set here, never let go. They stay down through later calls until
        // stand() or the test itself clears them, so press({}) means one more frame with the same
        // keys held.
        for (const auto key : keys) (*red).*key = 1;
        // Only the free state's own rule runs, not a whole frame of the game. The new state,
        // attackType or speed can therefore be read directly after the call.
        PlayerFreeState(*red);
    }
};

using K = KeyState;

// Rows with several keys show which one wins when all go down in the same frame. In Thudders the
// jab beats the straight, in Classic the jab and the straight beat the hooks, and in Custom the
// uppercuts come before the hooks and the hooks before the jab, with the left hand before the
// right.
TEST_F(Player, EachSchemeHasItsPunches) {
    struct Row {
        int scheme;
        std::initializer_list<int K::*> keys;
        AttackType punch;
    };
    // The stick counts from the third frame on, so here it comes too late.
    const Row rows[] = {
        {Scheme::thudders, {&K::keyJab}, jab},
        {Scheme::thudders, {&K::keyStraight}, straight},
        {Scheme::thudders, {&K::keyJab, &K::keyStraight}, jab},
        {Scheme::thudders, {&K::keyJab, &K::keyRight}, jab},
        {Scheme::classic, {&K::keyJab, &K::keyHookL}, jab},
        {Scheme::classic, {&K::keyStraight, &K::keyHookR}, straight},
        {Scheme::classic, {&K::keyHookL}, leftHook},
        {Scheme::classic, {&K::keyHookR}, rightHook},
        {Scheme::custom, {&K::keyJab, &K::keyHookR, &K::keyUppercutR}, rightUppercut},
        {Scheme::custom, {&K::keyUppercutL, &K::keyUppercutR}, leftUppercut},
        {Scheme::custom, {&K::keyHookL, &K::keyHookR, &K::keyJab}, leftHook},
        {Scheme::custom, {&K::keyStraight}, straight},
    };
    for (const Row& row : rows) {
        settings.controllerConfig1 = row.scheme;
        stand();
        // The row with keyRight feeds the stick's memory, which would otherwise reach into the
        // rows after it.
        red->hookMod = red->upperMod = 0;
        const int before = red->attackID;
        press(row.keys);
        EXPECT_EQ(red->state, BoxerState::punch);
        EXPECT_EQ(red->attackType, row.punch) << "scheme " << row.scheme;
        // One press starts exactly one blow: an id two higher would mean that a second key had
        // started another punch in the same frame.
        EXPECT_EQ(red->attackID, before + 1);
        EXPECT_EQ(red->frame, 0);
    }
}

// The expected values follow one step per frame: add 0.1 while the key is held, then multiply by
// 0.55. From 0 that gives 0.055, then 0.155 * 0.55 = 0.08525, then 0.18525 * 0.55 = 0.1018875.
TEST_F(Player, TheStickIsRememberedForAMoment) {
    settings.controllerConfig1 = Scheme::thudders;
    red->keyRight = 1;
    for (const double expected : {0.055, 0.08525, 0.1018875}) {
        PlayerPunchInput(*red);
        EXPECT_NEAR(red->hookMod, expected, 1e-9);
    }
    // Fifty more steps bring it to the value that the step no longer changes, 0.055 / 0.45 =
    // 0.1222. However long the key is held, the memory doesn't grow beyond that.
    for (int i = 0; i < 50; ++i) PlayerPunchInput(*red);
    EXPECT_NEAR(red->hookMod, 0.1222, 0.0001);
    red->keyRight = 0;
    // Without the key only the multiplication is left: 0.1222 * 0.55 = 0.0672. The direction fades
    // over some frames instead of vanishing at once.
    PlayerPunchInput(*red);
    EXPECT_NEAR(red->hookMod, 0.0672, 0.0001);
}

// The button chooses the hand and the stick the kind of punch: sideways gives a hook, up or down
// an uppercut. In Classic the hook buttons are the ones that become uppercuts, while a jab with
// the stick down stays a jab.
TEST_F(Player, TheStickTurnsPunchesIntoHooksAndUppercuts) {
    struct Row {
        int scheme;
        int K::*direction;
        int K::*button;
        AttackType punch;
    };
    const Row rows[] = {
        {Scheme::thudders, &K::keyRight, &K::keyJab, leftHook},
        {Scheme::thudders, &K::keyLeft, &K::keyStraight, rightHook},
        {Scheme::thudders, &K::keyUp, &K::keyJab, leftUppercut},
        {Scheme::thudders, &K::keyDown, &K::keyStraight, rightUppercut},
        {Scheme::classic, &K::keyUp, &K::keyHookL, leftUppercut},
        {Scheme::classic, &K::keyDown, &K::keyHookR, rightUppercut},
        {Scheme::classic, &K::keyDown, &K::keyJab, jab},
        {Scheme::classic, &K::keyRight, &K::keyHookL, leftHook},
    };
    for (const Row& row : rows) {
        settings.controllerConfig1 = row.scheme;
        stand();
        red->hookMod = red->upperMod = 0;
        // The direction stays down through all three calls, so the button arrives in the third
        // frame, when the stick's memory has grown enough to count.
        press({row.direction});
        press({});
        press({row.button});
        EXPECT_EQ(red->attackType, row.punch);
    }
    // Both directions: the hook.
    settings.controllerConfig1 = Scheme::thudders;
    stand();
    red->hookMod = red->upperMod = 0;
    // Three frames let both memories grow, so the result shows which of them is preferred and not
    // merely which was there first.
    for (int i = 0; i < 3; ++i) press({&K::keyRight, &K::keyDown});
    press({&K::keyJab});
    EXPECT_EQ(red->attackType, leftHook);
}

TEST_F(Player, HeWalksAsHeIsBuilt) {
    // Each row is walked in both directions. A bully is quicker forwards than backwards and a
    // slick boxer the other way round, and the latter loses 0.02 from round 2 to round 3. Weight
    // or height overrides that difference: 0.7 for fat, 0.75 for tall, 0.65 for both. A height of
    // 0.1 changes nothing yet and 0.15 does, so the limit lies between them.
    struct Row {
        BoxingStyle style;
        double height;
        bool fat;
        int round;
        double forwards, backwards;
    };
    const auto balanced = BoxingStyle::balanced, slick = BoxingStyle::slick,
               bully = BoxingStyle::bully;
    const Row rows[] = {
        {balanced, 0, false, 1, 1.05, 1.05}, {bully, 0, false, 1, 1.1, 0.75},
        {slick, 0, false, 2, 1.145, 1.195},  {slick, 0, false, 3, 1.125, 1.175},
        {slick, 0, true, 1, 0.7, 0.7},       {slick, 0.15, false, 1, 0.75, 0.75},
        {slick, 0.15, true, 1, 0.65, 0.65},  {slick, 0.1, false, 3, 1.125, 1.175},
    };
    for (const Row& row : rows) {
        for (const bool forwards : {true, false}) {
            style(row.style);
            red->height = row.height;
            red->amIFat = row.fat;
            control->currentRound = row.round;
            // This also lets go of the direction from the pass before. Otherwise keyRight would
            // still be down when the backwards pass presses keyLeft.
            stand();
            for (int i = 0; i < 30; ++i) press({forwards ? &K::keyRight : &K::keyLeft});
            EXPECT_NEAR(red->walkMult, forwards ? row.forwards : row.backwards, 1e-6);
        }
    }
}

TEST_F(Player, AFreshGuardParries) {
    // Counts the frames in which a guard that is held for a second can parry. The frame without
    // keys before it matters: the guard has to be seen down first, so that its raising counts as
    // fresh.
    const auto parries = [&](Controller opponent, Difficulty difficulty) {
        settings.difficulty = difficulty;
        enter(Controller::playerOne, opponent);
        stand();
        press({});
        int count = 0;
        for (int i = 0; i < 60; ++i) {
            press({&K::keyBlock});
            count += red->canParry;
        }
        return count;
    };
    // The window shrinks as the difficulty rises. Between two players it is the short one even
    // when the setting says easy, so the setting gives neither of them an advantage.
    EXPECT_EQ(parries(Controller::computer, Difficulty::easy), 45);
    EXPECT_EQ(parries(Controller::computer, Difficulty::normal), 18);
    EXPECT_EQ(parries(Controller::computer, Difficulty::hard), 8);
    EXPECT_EQ(parries(Controller::playerTwo, Difficulty::easy), 8);
    // After sixty frames of holding, the window is used up. One frame with the guard down is
    // enough to earn a new one.
    red->keyBlock = 0;
    press({});
    press({&K::keyBlock});
    EXPECT_TRUE(red->canParry);
}

// Thudders needs the plant key together with a slip key, Classic refuses while the plant key is
// held, and Custom has keys of its own, for which planting raises the speed from 1.5 to 2.
// Negative speeds go up the screen. The bully rows repeat keys that work for a balanced boxer, so
// only the style can be what stops him.
TEST_F(Player, WhoMayStepAside) {
    struct Row {
        int scheme;
        BoxingStyle style;
        std::initializer_list<int K::*> keys;
        double vspd;  // 0: he doesn't
    };
    const auto balanced = BoxingStyle::balanced, bully = BoxingStyle::bully;
    const Row rows[] = {
        {Scheme::thudders, balanced, {&K::keyPlant, &K::keySlipDown}, 2},
        {Scheme::thudders, balanced, {&K::keySlipDown}, 0},
        {Scheme::classic, balanced, {&K::keyUpUI}, -1.5},
        {Scheme::classic, balanced, {&K::keyUpUI, &K::keyPlant}, 0},
        {Scheme::classic, bully, {&K::keyUpUI}, 0},
        {Scheme::custom, balanced, {&K::keySideStepDown}, 1.5},
        {Scheme::custom, balanced, {&K::keySideStepUp, &K::keyPlant}, -2},
        {Scheme::custom, bully, {&K::keySideStepDown}, 0},
    };
    for (const Row& row : rows) {
        settings.controllerConfig1 = row.scheme;
        style(row.style);
        stand();
        press(row.keys);
        // A speed of 0 in the table stands for no step at all, so the state is compared with that
        // first and the speed is checked only for real steps.
        EXPECT_EQ(red->state == BoxerState::sideStep, row.vspd != 0) << "scheme " << row.scheme;
        if (row.vspd != 0) {
            EXPECT_EQ(red->vspd, row.vspd);
        }
    }
}

// Slipping works near and far and for a tall boxer too. Dashing in needs room, which 60 gives and
// 32 doesn't, while dashing back works even at 20. At a height of 0.2 neither dash is possible.
TEST_F(Player, SlipsAndDashes) {
    struct Row {
        int K::*key;
        double distance;
        double height;
        BoxerState state;
    };
    const Row rows[] = {
        {&K::keySlipUp, 60, 0, BoxerState::slip},
        {&K::keySlipDown, 20, 0.2, BoxerState::slip},
        {&K::keySlipRight, 60, 0, BoxerState::dashIn},
        {&K::keySlipRight, 32, 0, BoxerState::free},
        {&K::keySlipLeft, 60, 0, BoxerState::backDash},
        {&K::keySlipLeft, 20, 0, BoxerState::backDash},
        {&K::keySlipLeft, 60, 0.2, BoxerState::free},
        {&K::keySlipRight, 60, 0.2, BoxerState::free},
    };
    for (const Row& row : rows) {
        place(row.distance);
        red->height = row.height;
        stand();
        press({row.key});
        EXPECT_EQ(red->state, row.state);
        if (row.state == BoxerState::dashIn || row.state == BoxerState::backDash) {
            // Both dashes have the same positive speed, about 3.667, so the sign of hspd doesn't
            // tell forwards from backwards; the state does.
            EXPECT_NEAR(red->hspd, 3 + 10 / 15.0, 1e-9);
        }
    }
    // After a slip the keys have to be let go of.
    red->height = 0;
    stand();
    // Stands for a slip just finished. With the key held nothing happens; one frame with it up
    // gives canSlip back, and only then does the key work again.
    red->canSlip = false;
    press({&K::keySlipUp});
    EXPECT_EQ(red->state, BoxerState::free);
    red->keySlipUp = 0;
    press({});
    press({&K::keySlipUp});
    EXPECT_EQ(red->state, BoxerState::slip);
}

// Several buttons in one frame may each set a state, and a later rule overwrites an earlier one:
// the clinch beats the push, and the push beats the punch.
TEST_F(Player, TheLastRuleOfAFrameCounts) {
    press({&K::keyJab, &K::keyPush, &K::keyClinch});
    EXPECT_EQ(red->state, BoxerState::clinchAttempt);
    stand();
    press({&K::keyJab, &K::keyPush});
    EXPECT_EQ(red->state, BoxerState::push);
    stand();
    // The push is refused for want of stamina, so the punch that was chosen before it remains.
    red->stamina = 25;  // a quarter is too little
    press({&K::keyJab, &K::keyPush});
    EXPECT_EQ(red->state, BoxerState::punch);
    // In the Classic scheme the plant key keeps the same button from clinching.
    stand();
    press({&K::keyPlant, &K::keyClinch});
    EXPECT_EQ(red->state, BoxerState::free);
    // No key changes here: plant and clinch are still held from the frame before. Only the scheme
    // differs, so it alone decides that the clinch now begins.
    settings.controllerConfig1 = Scheme::thudders;
    press({});
    EXPECT_EQ(red->state, BoxerState::clinchAttempt);
}

TEST_F(Player, SlickBoxersThrowNoOverhands) {
    press({&K::keyOverhand});
    EXPECT_EQ(red->state, BoxerState::overhand);
    stand();
    style(BoxingStyle::slick);
    press({&K::keyOverhand});
    EXPECT_EQ(red->state, BoxerState::free);
}

// What is decided once for each blow would else answer for the one before.
TEST_F(Player, EveryBlowHasAnIdOfItsOwn) {
    for (const auto key : {&K::keyJab, &K::keyOverhand, &K::keyHeadbutt}) {
        stand();
        // A known number before each blow makes the expected one 100 whatever the earlier blows
        // counted. The state is checked as well, since a key that started nothing would make the
        // id meaningless.
        red->attackID = 99;
        press({key});
        EXPECT_NE(red->state, BoxerState::free);
        EXPECT_EQ(red->attackID, 100) << "in state " << int(red->state);
    }
}

// The same key means a wind-up for a bully and planted feet for a balanced boxer, and neither gets
// the other's effect.
TEST_F(Player, ThePlantKeyWindsUpABully) {
    style(BoxingStyle::bully);
    press({&K::keyPlant});
    EXPECT_TRUE(red->haymaker);
    EXPECT_FALSE(red->planting);
    stand();
    style(BoxingStyle::balanced);
    press({&K::keyPlant});
    EXPECT_FALSE(red->haymaker);
    EXPECT_TRUE(red->planting);
    // One man of the roster has both.
    people.fighterPlayer->nameID = cast.existingFighter[88]->nameID;
    press({&K::keyPlant});
    EXPECT_TRUE(red->haymaker);
    EXPECT_TRUE(red->planting);
}

TEST_F(Player, LeaningInDucks) {
    // Held for the whole test, since press() doesn't let go of it. With it the direction keys move
    // lean instead of merely walking.
    red->keyPlant = 1;
    for (int i = 0; i < 10; ++i) press({&K::keyRight});
    EXPECT_GT(red->lean, 0.9);
    EXPECT_TRUE(red->ducking);
    // The opposite key has to be up, or both directions would be down while he leans back.
    red->keyRight = 0;
    for (int i = 0; i < 10; ++i) press({&K::keyLeft});
    EXPECT_LT(red->lean, -0.8);
    EXPECT_FALSE(red->ducking);
    // And so far away he doesn't fight inside, however near he stands.
    place(20);
    freeState(*red);
    EXPECT_FALSE(red->inFighting);
}

// Each of the ten frames costs one point of stamina and moves the opponent by one: 80 falls to 70,
// and blue->x grows by 10.
TEST_F(Player, AMeasurePushesTheOpponentBack) {
    style(BoxingStyle::slick);
    place(20);
    red->stamina = 80;
    const double before = blue->x;
    for (int i = 0; i < 10; ++i) press({&K::keyPlant, &K::keyDuck});
    EXPECT_TRUE(red->measure);
    EXPECT_EQ(red->stamina, 70);
    EXPECT_NEAR(blue->x, before + 10, 1e-6);
}

// With his back on the ropes, one button would keep him stumbling until the bell.
TEST_F(Player, WhoIsShovedOverAndOverCanAnswer) {
    // Unlike in the other tests, both boxers are driven through pads and whole frames, so that
    // shoving, stumbling and recovering all take their real time.
    enter(Controller::playerOne, Controller::playerTwo);
    for (const int player : {0, 1}) {
        devices::padFound(player);
        binding::usePad(player, player);
    }
    control->countdown_seconds = 60;
    // Blue stands two pixels from the edge of the mat, with no room to be driven out of reach.
    blue->x = ring::mat.right - 2;
    red->x = blue->x - 26;
    const int before = blue->attackID;
    for (int frame = 0; frame < 20 * 60; ++frame) {
        // The shove button changes every 4 frames and the jab button every 5, so they repeat
        // together only after 40. The jabs thus fall on many different moments of the shove, and
        // no lucky rhythm decides the test.
        devices::padButton(0, devices::PadInput::right, frame / 4 % 2);  // shoves
        devices::padButton(1, devices::PadInput::west, frame / 5 % 2);   // jabs
        runFrame();
    }
    // Blue presses about 120 times in these twenty seconds. More than 20 blows started show that
    // he gets his turn, though not with each press.
    EXPECT_GT(blue->attackID - before, 20);
}

TEST_F(Player, WhoPunchesAfterAShoveCanSoonShoveAgain) {
    place(26);
    press({&K::keyPush});
    framesIn(red, BoxerState::push);
    // If the shove hadn't used up canPush, the check at the end would prove nothing, so the test
    // stops here.
    ASSERT_FALSE(red->canPush);
    for (int frame = 0; frame < second; ++frame) {
        // He starts a new jab whenever he is free, so canPush has to come back although he hardly
        // ever rests.
        if (red->state == BoxerState::free) press({&K::keyJab});
        runFrame();
    }
    EXPECT_TRUE(red->canPush);
}

TEST_F(Player, AGuardCancelsAPunch) {
    press({&K::keyJab});
    runFrame();
    // Puts him at a chosen picture of the jab with the guard just pressed. At 0 the punch goes on;
    // at 2 the guard takes it back.
    const auto guard = [&](double frame) {
        red->state = BoxerState::punch;
        red->sprite = sBoxerJab;
        red->frame = frame;
        red->keyBlockPressed = 1;
        PlayerAttackState(*red);
        return red->state;
    };
    EXPECT_EQ(guard(0), BoxerState::punch);
    EXPECT_EQ(guard(2), BoxerState::free);
}

// The window is counted from the end of the animation: with ten pictures, a jab with a window of 3
// would open at 7. Each row is tried just before that, exactly on it, and on it again while
// fighting inside, where the chain isn't allowed.
TEST_F(Player, PunchesChainAtTheirEnd) {
    struct Row {
        AttackType punch;
        Sprite sprite;
        int window;
    };
    const Row rows[] = {{jab, sBoxerJab, 3},
                        {straight, sBoxerStraight, 4},
                        {leftHook, sBoxerLeftHook, 5},
                        {rightUppercut, sBoxerRightUppercut, 5}};
    const auto chains = [&](const Row& row, double frame, bool inside = false) {
        stand();
        red->state = BoxerState::punch;
        red->attackType = row.punch;
        red->sprite = row.sprite;
        red->frame = frame;
        red->inFighting = inside;
        red->keyStraight = 1;
        // The state stays punch and the next punch may be of the same type, as with a straight
        // after a straight. Only a new id shows that another blow has begun.
        const int before = red->attackID;
        PlayerAttackState(*red);
        return red->attackID != before;
    };
    for (const Row& row : rows) {
        const double opens = row.sprite->frames - row.window;
        EXPECT_FALSE(chains(row, opens - 0.1));
        EXPECT_TRUE(chains(row, opens));
        EXPECT_FALSE(chains(row, opens, true));
    }
}

// The duck key is read while the wound-up punch is under way. Once it has been taken, duckLocked
// keeps him down even after the key is let go.
TEST_F(Player, AWindUpSettlesWhereHePunches) {
    style(BoxingStyle::bully);
    press({&K::keyPlant, &K::keyJab});
    red->keyDuck = 1;
    PlayerAttackState(*red);
    EXPECT_TRUE(red->ducking);
    EXPECT_TRUE(red->duckLocked);
    red->keyDuck = 0;
    PlayerAttackState(*red);
    EXPECT_TRUE(red->ducking);
}

TEST_F(Player, BothPlayersHaveTheSameRules) {
    for (const int scheme : schemes) {
        // Player one's scheme is kept different from the Custom one on purpose. If red read the
        // wrong setting, the Custom pass would give a straight instead of a right hook.
        settings.controllerConfig1 = Scheme::classic;
        settings.controllerConfig2 = scheme;
        red->controller = Controller::playerTwo;
        stand();
        press({&K::keyHookR, &K::keyStraight});
        const AttackType expected = scheme == Scheme::custom ? rightHook : straight;
        EXPECT_EQ(red->attackType, expected);
    }
}

}  // namespace
