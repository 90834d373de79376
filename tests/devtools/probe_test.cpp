/*
 * Plays a tester with a gamepad: a virtual SDL joystick is plugged in, its buttons and axes are
 * moved and keys are struck, and the outcome is read from the probe's state and from its report
 * file. Time passes only through wait(), which runs ticks, so a test must wait before it looks at
 * what its input did. move() acts on the pad that plug() opened last, so a pad must be plugged in
 * before anything is moved or captured.
 */
#include "devtools/probe.h"

#include <SDL.h>

#include "engine/files.h"
#include "input/controls.h"

namespace key = devices::key;

namespace {

// A pad that the system makes up, in a tester's hands.
class GamepadProbe : public EmptyRoom {
protected:
    void SetUp() override {
        // Without this hint SDL drops joystick input while no window has the focus. It and the
        // environment variables are set before the base set-up, so whatever that starts finds
        // them.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        setenv("THUDDERS_PROBE_BUILD_REVISION", "r77", 1);
        unsetenv("THUDDERS_PROBE_DEVICE_INFO");
        EmptyRoom::SetUp();
        devices::open();
    }
    void TearDown() override {
        while (SDL_NumJoysticks() > 0) pull();
        SDL_QuitSubSystem(SDL_INIT_GAMECONTROLLER);
    }

    void plug(const char* name) {
        SDL_VirtualJoystickDesc made{};
        made.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
        made.type = SDL_JOYSTICK_TYPE_GAMECONTROLLER;
        // The buttons are b0 to b14; the first test relies on b15 being absent.
        made.naxes = 6;
        made.nbuttons = 15;
        made.name = name;
        pad = SDL_JoystickOpen(SDL_JoystickAttachVirtualEx(&made));
        wait(45);  // it settles, and rests
    }
    void pull() {
        // Takes the highest device index: with two pads, the first pull() removes the one plugged
        // in second.
        SDL_JoystickDetachVirtual(SDL_NumJoysticks() - 1);
        wait(2);
    }

    // A control by its name in a mapping: "dpup", "lefttrigger", "leftx-".
    void move(std::string name, bool away) {
        // Buttons are tried first; any other name must be an axis. SDL's enum value serves as the
        // index on the virtual pad, so dpup, value 11, moves b11.
        const auto button = SDL_GameControllerGetButtonFromString(name.c_str());
        if (button != SDL_CONTROLLER_BUTTON_INVALID) {
            SDL_JoystickSetVirtualButton(pad, button, away);
            return;
        }
        const char sign = name.back();
        const bool isStick = sign == '+' || sign == '-';
        if (isStick) name.pop_back();
        // A stick rests in the middle, a trigger at its low end: "leftx-" goes from 0 to -32768,
        // "lefttrigger" from -32768 to 32767.
        const Sint16 rest = isStick ? 0 : -32768, far = sign == '-' ? -32768 : 32767;
        SDL_JoystickSetVirtualAxis(pad, SDL_GameControllerGetAxisFromString(name.c_str()),
                                   away ? far : rest);
    }

    void capture(const std::string& name) {
        move(name, true);
        // Seventeen frames make a full hold; the next test shows that fourteen are too few.
        wait(17);
        move(name, false);
        strike(key::enter);
        wait(13);
    }

    static void wait(int frames) {
        while (frames-- > 0) tick();
    }
    static void strike(int key) {
        devices::keyChanged(key, true);
        devices::keyChanged(key, false);
        wait(2);
    }
    static std::string report() { return files::read("stick_probe.txt").value_or(""); }
    static bool has(const std::string& text, const std::string& part) {
        return text.find(part) != text.npos;
    }

    SDL_Joystick* pad = nullptr;
};

}  // namespace

TEST_F(GamepadProbe, WalksThroughAllControlsAndReportsThem) {
    EXPECT_TRUE(has(report(), "build revision (launcher): r77\n"));
    EXPECT_TRUE(has(report(), "by the game): not supplied\n"));
    plug("Test Controller");
    for (const ProbeStep& step : GamepadProbeSteps()) {
        ASSERT_EQ(probe.probePhase, ProbePhase::ready) << step.name << probe.probeBlocked;
        // In SDL misc1 is button 15, one past this pad's last, so the hold in capture() reaches no
        // button.
        if (step.name == std::string("misc1")) strike(key::space);  // this pad has none
        capture(step.name);
    }

    const std::string text = report();
    EXPECT_TRUE(text.starts_with("=== gamepad mapping capture (QA, gated) ===\n"));
    EXPECT_TRUE(has(text, "description: Test Controller\n"));
    EXPECT_TRUE(has(text, "reported counts: buttons=15 axes=6 hats=0\n"));
    EXPECT_TRUE(has(text, "steps done: 26 of 26\n\n1. a (HOLD A - bottom face button)\nslot=0 "));
    EXPECT_TRUE(text.ends_with(probe.probeLines.back() + "\n\nEND\n"));
    EXPECT_TRUE(has(probe.probeLines[11], ")\nSKIPPED (no usable physical input captured)\n"));

    const std::pair<int, const char*> seenOnlyWhileHeld[] = {
        {2, "west=1.0000"},   {2, "b2=1 "},   {6, "l2=1.0000"},
        {10, "guide=1"},      {14, "b11=1 "}, {19, "a0=-1.0000 (rest=0.0000, delta=-1.0000)"},
        {24, "righty=1.0000"}};
    for (const auto& [step, value] : seenOnlyWhileHeld) {
        const std::string& lines = probe.probeLines[step];
        // The first place where the value appears must lie after the HELD heading, so a value that
        // already shows in the part before it fails the test.
        EXPECT_TRUE(has(lines, value) && lines.find(value) > lines.find("\nHELD\n")) << lines;
        EXPECT_TRUE(has(lines, "b15=unsupported "));
    }

    EXPECT_FALSE(devices::quitAsked);
    strike(key::escape);
    EXPECT_TRUE(devices::quitAsked);
}

TEST_F(GamepadProbe, TakesOnlyAFullHoldFromTheSameRest) {
    plug("Test Controller");
    move("a", true);
    wait(14);
    move("a", false);
    wait(1);
    EXPECT_TRUE(probe.probeLive.starts_with("Released too early."));

    // Axis 0 is leftx, and 8000 of 32767 is about a quarter of its way: too far out to count as
    // rest, so probeRest stays 0.
    SDL_JoystickSetVirtualAxis(pad, 0, 8000);  // a stick that no longer finds its middle
    wait(30);
    EXPECT_EQ(probe.probeRest, 0);
    move("leftx+", false);
    wait(14);

    move("b", true);
    wait(17);
    EXPECT_TRUE(probe.probeCandidateSummary.starts_with("Raw held: b1  | largest axis: none\n"));
    // Backspace drops the held candidate before Enter has confirmed it, so no step is counted.
    strike(key::backspace);
    EXPECT_EQ(probe.probePhase, ProbePhase::rest);
    EXPECT_TRUE(has(report(), "steps done: 0 of 26"));
}

TEST_F(GamepadProbe, StaysWithItsOnePad) {
    wait(1);
    EXPECT_TRUE(probe.probeBlocked.starts_with("No controller connected."));
    plug("Test Controller");
    capture("a");
    plug("Another Controller");
    EXPECT_TRUE(probe.probeBlocked.starts_with("More than one controller"));
    // The second pad goes first, then the first one, so that the other controller comes back
    // alone.
    pull();
    pull();
    plug("Another Controller");
    EXPECT_TRUE(probe.probeBlocked.starts_with("Different controller detected."));
    pull();
    plug("Test Controller");
    capture("b");
    // The capture of "a" has outlived the change of pads.
    EXPECT_TRUE(has(report(), "steps done: 2 of 26"));
}
