// Binding by holding, on the page of the control diagram.

#include "input/rebind.h"

#include "controls.h"

namespace {

class Rebind : public EmptyRoom {
protected:
    // Both last from frame to frame, since the tick counts in the state how long buttons are held.
    CustomBindState state;
    KeyState keys;

    void SetUp() override {
        EmptyRoom::SetUp();
        settings.controllerConfig1 = 5;
        CustomControlsInit();
        devices::padFound(0);
        inputs.inputPadOwner[0] = 0;
        binding::usePad(0, 0);
        frame();
    }
    // The keys are read after the frame has run and before the tick that uses them. The last
    // argument is the move in the list: 1 for down, -1 for up, 0 for neither or both.
    void frame(int count = 1) {
        while (count-- > 0) {
            runFrame();
            get_input(keys);
            CustomBindReset(state, true);
            CustomBindTick(state, keys, 0, keys.keyDownBoth - keys.keyUpBoth);
        }
    }
    void press(PadInput button) {
        hold(0, button);
        frame();
        release(0, button);
        frame();
    }
    static Binding bound(Action action) { return customBinding(action); }
};

}  // namespace

TEST_F(Rebind, TheListRunsWhileTheStickIsHeld) {
    // The frames in which the list moves: at once, again at frame 24, and from then on every
    // fourth frame. After 33 frames the row is 4.
    const std::set<int> moves{1, 24, 28, 32};
    hold(0, PadInput::leftDown);
    int row = 0;
    for (int i = 1; i <= 33; ++i) {
        frame();
        row += int(moves.contains(i));
        EXPECT_EQ(state.customBindRow, row) << i;
    }
    release(0, PadInput::leftDown);
    frame();
    EXPECT_FALSE(state.customBindConsumed);
    // Five steps up from row 4 lead to -1, which wraps to the last of the 15 rows.
    for (int i = 0; i < 5; ++i) press(PadInput::up);
    EXPECT_EQ(state.customBindRow, 14);  // round the end
    EXPECT_EQ(CustomBindAction(state), Action::headbutt);
}

TEST_F(Rebind, HoldingBindsAndATapOfCancelDoesNot) {
    hold(0, PadInput::south);  // opens the window, and doesn't count before it was let go
    // Longer than the 90 frames that bind, so only the missing release keeps south from being
    // bound.
    frame(120);
    EXPECT_TRUE(state.customBindScanning);
    EXPECT_EQ(bound(Action::jab), Binding());
    release(0, PadInput::south);
    frame();
    press(PadInput::east);
    EXPECT_FALSE(state.customBindScanning);

    press(PadInput::south);
    hold(0, PadInput::east);
    // Held for 90 frames, the cancel button is bound like any other instead of closing the window.
    frame(90);
    EXPECT_FALSE(state.customBindScanning);
    EXPECT_EQ(bound(Action::jab), Binding({"cancel"}));
    release(0, PadInput::east);
    frame();

    press(PadInput::south);
    hold(0, PadInput::l1);
    // 40 and 40 frames stay short of the 90, and the third button then sets the count back to 0.
    // Once it is let go the count starts afresh: 89 frames are too few and the 90th binds.
    frame(40);
    hold(0, PadInput::west);
    frame(40);
    hold(0, PadInput::r1);  // three are too many
    frame(100);
    EXPECT_EQ(state.customBindHoldFrames, 0);
    release(0, PadInput::r1);
    frame(89);
    EXPECT_TRUE(state.customBindScanning);
    frame();
    EXPECT_EQ(bound(Action::jab), Binding({"buttonL1", "action"}));
}

TEST_F(Rebind, TheSideStepTakesTwo) {
    // Twelve steps lead from row 0 to the side step.
    for (int i = 0; i < 12; ++i) press(PadInput::down);
    press(PadInput::south);
    hold(0, PadInput::l1);
    frame();
    hold(0, PadInput::up);
    frame(90);
    // The first half is not stored on its own. Both directions are written when the second has
    // been held.
    EXPECT_EQ(bound(Action::sideStepUp), Binding());
    release(0, PadInput::up);
    frame();
    hold(0, PadInput::down);  // the shoulder is still held
    frame(90);
    EXPECT_EQ(bound(Action::sideStepUp), Binding({"buttonL1", "updpad"}));
    EXPECT_EQ(bound(Action::sideStepDown), Binding({"buttonL1", "downdpad"}));
    EXPECT_FALSE(state.customBindScanning);
}

TEST_F(Rebind, EscapeClosesTheWindow) {
    press(PadInput::south);
    hold(0, PadInput::west);
    frame(50);
    devices::keyChanged(devices::key::escape, true);
    frame();
    devices::keyChanged(devices::key::escape, false);
    EXPECT_FALSE(state.customBindScanning);
    // West is still down and stays so for another 90 frames, but with the window closed nothing is
    // counted.
    frame(90);
    EXPECT_EQ(bound(Action::jab), Binding());
}
