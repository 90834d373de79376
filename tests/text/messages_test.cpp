// Dialog boxes that type, toasts, tooltips and the prompt, frame by frame.

#include <gtest/gtest.h>

#include "engine/binding.h"
#include "engine/devices.h"
#include "engine/frame.h"
#include "input/key_state.h"
#include "shell/session.h"
#include "text/confirm.h"
#include "text/dialog.h"
#include "text/terms.h"
#include "text/toast.h"

// Runs whole frames with a gamepad that is found first and bound a frame later. The counts in the
// tests are exact, and select() runs a frame of its own, so 19 frames and a select() put the press
// into the 20th.
class Messages : public testing::Test {
protected:
    void SetUp() override {
        devices::padFound(0);
        runFrame();
        binding::usePad(0, 0);
        runFrame();
    }
    static void frames(int count) {
        while (count-- > 0) runFrame();
    }
    // In the next frame; the one after it lets go.
    static void select() {
        devices::padButton(0, devices::PadInput::south, true);
        runFrame();
        devices::padButton(0, devices::PadInput::south, false);
    }
};

TEST_F(Messages, DialogsTypeAndTurnTheirPages) {
    // The first dialog opens a box and the later ones of its type wait in that box as pages. The
    // GUI type has a box of its own and takes no part in the queue.
    CreateDialog(std::string(100, 'a'), {.displayChar = true, .frame = 3, .identity = 1});
    CreateDialog("second", {.frame = 4, .identity = 2});
    CreateDialog<oDialogBoxGUI>("over everything");
    CreateDialog("third", {.identity = 3});
    ASSERT_EQ(count<oDialogBox>(), 1);
    EXPECT_EQ(count<oDialogBoxGUI>(), 1);
    oDialogBox& box = *first<oDialogBox>();
    EXPECT_EQ(box.pendingNum, 2);
    EXPECT_EQ(box.pendingText[1], "second");
    // The third page named no frame and so gets 0.
    EXPECT_EQ(box.poses, (std::vector{3, 4, 0}));

    frames(19);
    select();
    EXPECT_EQ(box.displayNum, 20) << "too early to skip";
    // This frame lets the button go. Without it the next select() would be no new press.
    runFrame();
    select();
    EXPECT_EQ(box.displayNum, 100);
    frames(18);
    select();  // the 19th frame of the finished page
    EXPECT_EQ(box.text[0], 'a');
    runFrame();
    select();
    EXPECT_EQ(box.text, "second");
    EXPECT_EQ(box.displayNum, 0);
    EXPECT_EQ(box.identity, (std::vector{2, 3}));
    EXPECT_TRUE(box.speaker.displayChar) << "as the first page";

    // Six frames type "second", one letter each, and 19 more pass before the press.
    frames(6 + 19);
    select();
    EXPECT_EQ(box.text, "third") << "on the 20th frame";
    EXPECT_EQ(box.pendingNum, 0);
    frames(5 + 19);
    select();
    EXPECT_FALSE(exists<oDialogBox>());
}

TEST_F(Messages, OnlyTheScreensDialogStopsInAPause) {
    CreateDialog("ёж");  // letters, not bytes
    CreateDialog<oDialogBoxGUI>("hedgehog");
    frames(1);
    session.paused = true;
    frames(9);
    EXPECT_EQ(first<oDialogBoxGUI>()->displayNum, 1);
    // Both letters are out although the game is paused. Counted in bytes, "ёж" would have gone on
    // to 4.
    EXPECT_EQ(first<oDialogBox>()->displayNum, 2);
}

TEST_F(Messages, ToastsComeOneAfterTheOther) {
    NewMessage("one");
    NewMessage("two");
    const Ref<oTooltipMiddle> one = first<oTooltipMiddle>();
    frames(173);
    EXPECT_EQ(one->dir, 1);
    EXPECT_NEAR(one->currentX, 800, 0.00001);
    frames(1);
    // The toast turns back in its 174th frame and needs 32 more to leave, which makes 206.
    EXPECT_EQ(one->dir, 0);
    frames(31);
    ASSERT_TRUE(one);
    frames(1);
    ASSERT_FALSE(one) << "after 206 frames";
    const Ref<oTooltipMiddle> two = first<oTooltipMiddle>();
    // The next toast is there in the frame in which the first one goes, still at its start.
    EXPECT_EQ(two->currentX, 0);
    frames(1);
    EXPECT_EQ(two->currentX, 80);
}

TEST_F(Messages, TooltipsStayForTwoSeconds) {
    create<oTooltip>().textToShow = "Gamepad found";
    frames(119);
    EXPECT_TRUE(exists<oTooltip>());
    frames(1);
    EXPECT_FALSE(exists<oTooltip>());
}

TEST_F(Messages, PromptsKeepToTheirRows) {
    useTermsFile("Keys\tEnglish\nUI_Common_Yes\tYes\nUI_Common_No\tNo\n");
    ConfirmState prompt;
    ConfirmMenuInit(prompt, "Mine");
    EXPECT_EQ(prompt.confirm, (std::array<std::string, 2>{"Mine", "No"}));
    ConfirmMenuEnable(prompt, true);
    KeyState down, up;
    down.keyDownPress = down.keyDownPressUI = up.keyUpPressUI = 1;
    // Three rows are numbered 0 to 2, and the ends hold: a third press down stays at 2, a third
    // press up at 0.
    const std::pair<KeyState*, int> steps[] = {{&down, 1}, {&down, 2}, {&down, 2},
                                               {&up, 1},   {&up, 0},   {&up, 0}};
    for (const auto& [keys, row] : steps) {
        KeyState pressed = *keys;  // the prompt uses them up
        ConfirmMenuNavigate(prompt, pressed, 3);
        EXPECT_EQ(prompt.confirmIndex, row);
    }
    // Leaves row 0 again, so that the reset by the next call can be seen.
    ConfirmMenuNavigate(prompt, down);
    ConfirmMenuEnable(prompt, false);
    EXPECT_EQ(prompt.confirmIndex, 0);
}
