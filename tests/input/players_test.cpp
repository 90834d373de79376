// Who owns which pad: joining, leaving, swapping, and what doesn't count as a pad.

#include "input/players.h"

#include "controls.h"
#include "data/bout.h"
#include "input/verbs.h"

using Players = EmptyRoom;

static int owner(int player) { return inputs.inputPadOwner[player]; }

// Press and release each get a frame of their own, so a sleeping pad can wake on the press and is
// at rest again afterwards.
static void tap(int pad, PadInput input) {
    hold(pad, input);
    runFrame();
    release(pad, input);
    runFrame();
}

TEST_F(Players, APadAndTheTouchScreenTakeTurns) {
    EXPECT_TRUE(binding::usesTouch(0));
    devices::padFound(2);
    frames(3);
    EXPECT_EQ(owner(0), -1);  // nobody has touched it

    hold(2, PadInput::south);
    // This frame only changes the owner. The verb follows in the next one, although the button
    // hasn't moved since.
    runFrame();
    EXPECT_EQ(owner(0), 2);
    runFrame();
    EXPECT_TRUE(pressed(Verb::accept));  // the press that wakes the pad acts
    release(2, PadInput::south);
    runFrame();

    // This is the middle of the on-screen button for accept. The touch takes the player away from
    // his pad at once, and the verb again follows a frame later.
    devices::touchAt(0, 692, 370);
    runFrame();
    EXPECT_EQ(owner(0), -1);
    EXPECT_TRUE(binding::usesTouch(0));
    runFrame();
    EXPECT_TRUE(pressed(Verb::accept));
    devices::touchLifted(0);
    runFrame();

    // A push of the stick wakes a pad as well as a button does.
    hold(2, PadInput::leftRight);
    runFrame();
    EXPECT_EQ(owner(0), 2);
}

TEST_F(Players, AWornStickTakesNobodysGame) {
    devices::padFound(0);
    // The stick is already at 0.7 when it is first seen, and 0.3 isn't near enough to the middle
    // to count as rest. So even 0.9 wakes nothing until the stick has been at 0.1.
    devices::padStick(0, PadInput::l3, {0.7, 0});
    frames(3);
    devices::padStick(0, PadInput::l3, {0.3, 0});
    frames(3);
    devices::padStick(0, PadInput::l3, {0.9, 0});
    frames(3);
    EXPECT_EQ(owner(0), -1);
    devices::padStick(0, PadInput::l3, {0.1, 0});
    runFrame();
    devices::padStick(0, PadInput::l3, {0.9, 0});
    runFrame();
    EXPECT_EQ(owner(0), 0);
}

TEST_F(Players, TheSecondJoinsLeavesAndSwaps) {
    devices::padFound(0);
    devices::padFound(1);
    tap(0, PadInput::south);
    tap(1, PadInput::south);
    EXPECT_EQ(owner(1), -1);  // one player is in play

    multiplayer_select_begin();
    // Select is no way to join. The pad is still free when south is pressed.
    tap(1, PadInput::select);
    EXPECT_EQ(owner(1), -1);
    hold(1, PadInput::south);
    runFrame();
    EXPECT_EQ(owner(1), 1);
    // The press that joined stays silent for as long as it is held. Only after a release does the
    // same button act.
    for (int i = 0; i < 5; ++i) {
        runFrame();
        EXPECT_FALSE(held(Verb::accept, 1));  // he joins with this press, and chooses nothing
    }
    release(1, PadInput::south);
    runFrame();
    hold(1, PadInput::south);
    runFrame();
    EXPECT_TRUE(pressed(Verb::accept, 1));
    EXPECT_FALSE(held(Verb::accept, 0));

    // His cable is pulled in the middle of a punch. In the fight he may go on at the screen.
    bout.quickController2 = 1;
    multiplayer_begin();
    // South is still down from the press above. Losing the pad has to end it, or accept would stay
    // held with nothing left to release it.
    devices::padLost(1);
    runFrame();
    EXPECT_FALSE(held(Verb::accept, 1));
    EXPECT_TRUE(released(Verb::accept, 1));
    EXPECT_EQ(owner(1), -1);
    EXPECT_TRUE(binding::usesTouch(1));
    // The finger is on the on-screen button for action. It plays for the second player, because
    // the first still has pad 0.
    devices::touchAt(0, 646, 326);
    frames(3);
    EXPECT_TRUE(held(Verb::action, 1));
    EXPECT_FALSE(held(Verb::action, 0));
    EXPECT_EQ(owner(0), 0);
    devices::touchLifted(0);
    bout.quickController2 = 0;

    // Both pads go, and come back in each other's hands.
    devices::padLost(0);
    runFrame();
    EXPECT_TRUE(binding::usesTouch(0));
    EXPECT_FALSE(binding::usesTouch(1));
    devices::padFound(0);
    devices::padFound(1);
    // The first pad to wake goes to the first player, whatever its number: pad 1 to player 0, then
    // pad 0 to player 1.
    tap(1, PadInput::west);
    tap(0, PadInput::west);
    EXPECT_EQ(owner(0), 1);
    EXPECT_EQ(owner(1), 0);

    multiplayer_end();
    runFrame();
    EXPECT_EQ(owner(1), -1);
    EXPECT_EQ(binding::padOf(1), -1);
}

TEST_F(Players, TheFirstTwoPadsAreCounted) {
    const auto input = first<oInput>();
    devices::padFound(0);
    runFrame();
    EXPECT_EQ(inputs.gp, (std::array{0, -1}));
    EXPECT_EQ(input->padIndex, 0);
    // The list holds pad numbers: the second place gets 3, not 1. When pad 0 goes, its place
    // becomes -1 and pad 3 stays in the second.
    devices::padFound(3);
    runFrame();
    EXPECT_EQ(inputs.gp, (std::array{0, 3}));
    EXPECT_EQ(input->padIndex, 1);
    devices::padLost(0);
    runFrame();
    EXPECT_EQ(inputs.gp, (std::array{-1, 3}));
}

TEST_F(Players, AHitShakesThePadForAWhile) {
    inputs.vibrate[0] = 2;
    runFrame();
    // A tenth is gone after one frame. At that rate 50 more leave about 0.0093, just under the
    // limit below.
    EXPECT_DOUBLE_EQ(inputs.vibrate[0], 1.8);
    frames(50);
    EXPECT_LT(inputs.vibrate[0], 0.01);
}

TEST_F(Players, SeeTheirOwnButtons) {
    devices::padFound(0, {.type = "ps5"});
    devices::padFound(1, {.type = "switch"});
    // The pad is plugged in but nobody owns it yet, so its type doesn't count.
    EXPECT_STREQ(player_get_icon_sprite(0)->name, "sButtonIconsGamepadXbox");
    multiplayer_select_begin();
    tap(0, PadInput::south);
    EXPECT_STREQ(player_get_icon_sprite(0)->name, "sButtonIconsGamepadPS5");
    EXPECT_STREQ(player_get_icon_sprite(1)->name, "sButtonIconsGamepadPS5");
    tap(1, PadInput::south);
    EXPECT_STREQ(player_get_icon_sprite(1)->name, "sButtonIconsGamepadNSPro");
    // A choice in the settings wins over the type of the pad once it is applied. It is put back to
    // 0 below because the settings outlive the test.
    settings.controllerIcons2 = 3;
    ControllerIconsApply();
    EXPECT_STREQ(player_get_icon_sprite(1)->name, "sButtonIconsGamepadPS4");
    settings.controllerIcons2 = 0;
    ControllerIconsApply();
}

TEST(Phantoms, AreToldFromPads) {
    struct Case {
        const char* name;
        int buttons, hats;
        bool phantom;
    };
    for (const auto& [name, buttons, hats, phantom] : {
             // A telling name is enough, even with 16 buttons. Otherwise a single button without a
             // hat makes a phantom, while one button with a hat doesn't, and neither does a count
             // of zero.
             Case{"Fingerprint Controller", 16, 1, true},
             Case{"Sony Touchscreen", 0, 0, false},
             Case{"GPIO - Keys", 12, 0, true},
             Case{"Wireless Controller", 0, 0, false},
             Case{"Twin Shock", 12, 1, false},
             Case{"Twin Shock", 1, 0, true},
             Case{"Twin Shock", 1, 1, false},
             Case{"", 2, 0, false},
         }) {
        EXPECT_EQ(devices::isPhantom({name, "unknown", buttons, hats}), phantom) << name;
    }
}
