// Thumbs on the on-screen gamepad.

#include "input/touch_pad.h"
#include "app/game.h"

#include "controls.h"
#include "input/verbs.h"
#include "match/control.h"
#include "shell/session.h"

namespace {

class Touch : public EmptyRoom {
protected:
    // Returns a reference to the live control, so a test that keeps it sees what later frames do
    // to it. An unknown name fails the test and yields the first control, since a reference has to
    // refer to something.
    static const TouchDef& control(const std::string& name) {
        for (const TouchDef& control : first<oTouchControls>()->controls) {
            if (control.name == name) return control;
        }
        ADD_FAILURE() << name;
        return first<oTouchControls>()->controls[0];
    }
    static void touch(int point, double x, double y) {
        devices::touchAt(point, x, y);
        runFrame();
    }
    // The verbs held by the first player, in the order of their values and separated by spaces. An
    // empty string means that nothing is held.
    static std::string heldVerbs() {
        std::string names;
        for (int i = 0; i < verbCount; ++i) {
            if (held(Verb(i))) names += (names.empty() ? "" : " ") + std::string(verbName(Verb(i)));
        }
        return names;
    }
};

}  // namespace

TEST_F(Touch, EveryControlStandsInItsPlace) {
    const auto at = [](const char* name, double x, double y) {
        EXPECT_NEAR(control(name).cx, x, 1e-9) << name;
        EXPECT_NEAR(control(name).cy, y, 1e-9) << name;
    };
    at("a", 692, 370);
    at("stickL", 112, 330);
    at("back", 370, 24);
    at("start", 430, 24);
    settings.touchSize = 150;
    runFrame();
    // At 150 the two move by a factor of only 1.2: 30 from the middle at 400 becomes 36, and 24
    // from the top becomes 28.8. With a half width of 30 a gap remains between them.
    at("back", 364, 28.8);
    at("start", 436, 28.8);
    EXPECT_DOUBLE_EQ(control("start").hw, 30);

    settings.touchSize = 100;
    // Placed in the very corner at 1.8 times its size, the button is pushed back until it fits:
    // 1.02 * 22 * 1.8 is about 40.4, which puts it near 759.6, 409.6.
    settings.touchLayout["a"] = {1, 1, 1.8};
    // Opening the editor and leaving it without saving lays the controls out again from the
    // settings.
    first<oTouchControls>()->EditBegin();
    first<oTouchControls>()->EditEnd(false);
    at("a", 800 - 1.02 * 22 * 1.8, 450 - 1.02 * 22 * 1.8);
}

TEST_F(Touch, EveryControlPressesItsVerb) {
    // An offset from the middle of a control and the verbs a finger there must hold. The offsets
    // on "a" and "b" are about 31 and 28 long, beyond the half width of 22, so a near miss still
    // counts.
    struct Case {
        const char* name;
        double dx, dy;
        const char* verbs;
    };
    for (const auto& [name, dx, dy, verbs] : {
             Case{"a", 0, 0, "accept"},
             Case{"b", 0, 0, "cancel"},
             Case{"x", 0, 0, "action"},
             Case{"y", 0, 0, "special"},
             Case{"lb", 0, 0, "buttonL1"},
             Case{"lt", 0, 0, "buttonL2"},
             Case{"rb", 0, 0, "buttonR1"},
             Case{"rt", 0, 0, "buttonR2"},
             Case{"l3", 0, 0, "analogLPush"},
             Case{"r3", 0, 0, "analogRPush"},
             Case{"back", 0, 0, "cancel"},
             Case{"start", 0, 0, "start pause"},
             Case{"dpad", 30, -11, "rightdpad"},           // 20 degrees
             Case{"dpad", 30, -17.4, "updpad rightdpad"},  // 30 degrees
             Case{"dpad", 5, 5, ""},
             Case{"dpad", 0, 30, "downdpad"},
             Case{"a", 22.5, -21.7, "accept"},  // between two buttons: the nearer one
             Case{"b", -20, 20, "cancel"},
         }) {
        touch(3, control(name).cx + dx, control(name).cy + dy);
        EXPECT_EQ(heldVerbs(), verbs) << name << " " << dx << " " << dy;
        devices::touchLifted(3);
        runFrame();
        EXPECT_EQ(heldVerbs(), "") << name;
    }
}

TEST_F(Touch, TheRightStickLeavesTheLargestDpadAllItsArrows) {
    settings.touchSize = 150;
    runFrame();
    const TouchDef& dpad = control("dpad");
    // Three quarters of the way out on either side. The arrow facing the right stick must not lose
    // its touches to it.
    const double arrow = 0.75 * dpad.r;
    touch(0, dpad.cx + arrow, dpad.cy);
    EXPECT_EQ(heldVerbs(), "rightdpad");
    devices::touchLifted(0);
    touch(1, dpad.cx - arrow, dpad.cy);
    EXPECT_EQ(heldVerbs(), "leftdpad");
}

TEST_F(Touch, TheStickFollowsTheThumb) {
    const TouchDef& stick = control("stickL");
    // The stick answers with a small deflection, too little for a direction. Another 20 to the
    // right is enough for one.
    touch(0, stick.cx + 70, stick.cy);  // beside it: the stick comes to the thumb
    EXPECT_NEAR(stick.ax, 0.36, 0.01);
    EXPECT_EQ(heldVerbs(), "");
    touch(0, stick.cx + 90, stick.cy);
    EXPECT_EQ(heldVerbs(), "right");

    touch(0, stick.cx + 300, stick.cy);  // far out, over other controls
    EXPECT_EQ(heldVerbs(), "right");
    // The centre has followed the thumb outwards, so 50 back already takes the deflection below a
    // half. At 120 back it is a push to the left, though the thumb is still 180 to the right of
    // the place where it started from.
    touch(0, stick.cx + 300 - 50, stick.cy);  // the way back acts at once
    EXPECT_LT(stick.ax, 0.5);
    touch(0, stick.cx + 300 - 120, stick.cy);
    EXPECT_EQ(heldVerbs(), "left");

    touch(1, stick.cx, stick.cy);  // a second finger on the held stick is no stick
    // The stick keeps the finger that took it first, and goes back to -1 when that one is lifted.
    EXPECT_EQ(stick.dev, 0);
    devices::touchLifted(0);
    runFrame();
    EXPECT_EQ(stick.dev, -1);
    EXPECT_EQ(heldVerbs(), "");
}

TEST_F(Touch, QuickTapsAllCount) {
    const TouchDef& a = control("a");
    // Touch and lift both come before the frame. Four taps in a row leave no frame without a touch
    // between them, and each must still be a new press.
    const auto tap = [&] {
        devices::touchAt(0, a.cx, a.cy);
        devices::touchLifted(0);
        runFrame();
    };
    for (int i = 0; i < 4; ++i) {  // each one shorter than a frame
        tap();
        EXPECT_TRUE(pressed(Verb::accept));
    }
    runFrame();
    EXPECT_FALSE(held(Verb::accept));

    // Lifted and put back between two frames: another thumb, another stick.
    const TouchDef& stick = control("stickL");
    touch(1, stick.cx + 40, stick.cy);
    devices::touchLifted(1);
    // The finger has the same number as before. Were the lift forgotten, it would still be
    // steering the stick from here.
    touch(1, a.cx, a.cy);
    EXPECT_EQ(heldVerbs(), "accept");
}

TEST_F(Touch, TheSystemsBackKeyGoesBackAlsoBesideAGamepad) {
    for (const bool besidePad : {false, true}) {
        // The second time round, south wakes a pad first, so the player no longer uses the screen.
        if (besidePad) {
            devices::padFound(0);
            hold(0, PadInput::south);
            frames(2);
            release(0, PadInput::south);
            runFrame();
        }
        EXPECT_EQ(binding::usesTouch(0), !besidePad);
        devices::keyChanged(devices::key::backspace, true);
        // The key stays down for all four frames, but cancel is pressed in the first, held for
        // three and let go in the fourth.
        for (int frame = 0; frame < 4; ++frame) {
            runFrame();
            EXPECT_EQ(pressed(Verb::cancel), frame == 0);
            EXPECT_EQ(held(Verb::cancel), frame < 3);
        }
        devices::keyChanged(devices::key::backspace, false);
    }
}

TEST_F(Touch, BackPausesABoutAndStaysAtIt) {
    const TouchDef& back = control("back");
    // With a bout in the world, the button that means cancel elsewhere means pause.
    makeWorld();
    create<oControl>();
    touch(0, back.cx, back.cy);
    EXPECT_EQ(heldVerbs(), "pause");
    // The finger that paused is still down. If its verb changed to cancel now, the same touch
    // could leave the pause again. Only a new touch means cancel.
    session.paused = true;
    frames(5);
    EXPECT_EQ(heldVerbs(), "pause");
    devices::touchLifted(0);
    runFrame();
    touch(0, back.cx, back.cy);
    EXPECT_EQ(heldVerbs(), "cancel");
    session.paused = false;
}

TEST_F(Touch, TheEditorMovesControls) {
    const auto pad = first<oTouchControls>();
    const TouchDef& a = control("a");
    const auto tap = [&](double x, double y) {
        touch(0, x, y);
        devices::touchLifted(0);
        runFrame();
    };
    // The middles of the editor's own buttons, which stand in one row.
    const double plusX = 266, minusX = 232, row = 225, saveX = 544, resetX = 352, cancelX = 448;

    pad->EditBegin();
    frames(2);
    // The finger takes the button 5 to the right of its middle and keeps that distance: dragged to
    // 405, it puts the middle at 400.
    touch(0, a.cx + 5, a.cy);
    EXPECT_EQ(heldVerbs(), "");
    touch(0, 405, 105);
    touch(0, 405, 105);
    EXPECT_DOUBLE_EQ(a.cx, 400);
    devices::touchLifted(0);
    runFrame();
    for (int i = 0; i < 9; ++i) tap(plusX, row);
    EXPECT_NEAR(a.hw, 22 * 1.8, 1e-9);
    // The finger that saves stays down after the editor has closed, and the pad goes on holding it
    // until it is lifted.
    touch(0, saveX, row);
    EXPECT_FALSE(pad->editing);
    EXPECT_TRUE(touchPadHolds(0));  // the options below don't see this finger
    devices::touchLifted(0);
    runFrame();
    EXPECT_EQ(heldVerbs(), "");
    // Places are stored as a share of the screen: 400 of 800 is 0.5.
    EXPECT_DOUBLE_EQ(settings.touchLayout.at("a").nx, 0.5);
    EXPECT_DOUBLE_EQ(settings.touchLayout.at("a").s, 1.8);

    // What was changed before "Cancel" is as it was.
    pad->EditBegin();
    frames(2);
    // The reset shows at once, but cancelling brings back the saved place at 400. The tap on minus
    // in between must change nothing.
    tap(resetX, row);
    EXPECT_DOUBLE_EQ(a.cx, 692);
    tap(minusX, row);  // nothing is chosen
    tap(cancelX, row);
    EXPECT_DOUBLE_EQ(a.cx, 400);

    pad->EditBegin();
    frames(2);
    tap(resetX, row);
    // Saved this time, the reset lasts: the button stays at 692.
    tap(saveX, row);
    EXPECT_EQ(settings.touchLayout.size(), 1u);
    EXPECT_DOUBLE_EQ(a.cx, 692);
}
