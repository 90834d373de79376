// Nothing that a player does gets lost between two frames, and real pads come and go.

#include <SDL.h>

#include "controls.h"
#include "engine/clock.h"
#include "input/verbs.h"

using Presses = EmptyRoom;

TEST_F(Presses, BetweenTwoFramesCount) {
    devices::padFound(0);
    binding::usePad(0, 0);
    // Ownership is set by hand, so no press is spent on waking the pad.
    inputs.inputPadOwner[0] = 0;
    runFrame();
    const auto tap = [](PadInput input) {
        hold(0, input);
        release(0, input);
    };
    // Down and up again before any frame runs. The next frame must still report the press, and the
    // one after it the release.
    tap(PadInput::west);
    tap(PadInput::leftRight);
    tap(PadInput::r2);
    runFrame();
    EXPECT_TRUE(pressed(Verb::action));
    EXPECT_TRUE(pressed(Verb::right));
    EXPECT_TRUE(pressed(Verb::buttonR2));
    runFrame();
    EXPECT_TRUE(released(Verb::action));
    EXPECT_FALSE(held(Verb::right));

    // Let go and pressed again: a second jab, not a long one.
    hold(0, PadInput::west);
    runFrame();
    // At the next frame the button is down, as it was at the last one. Only the remembered release
    // makes this a new press.
    release(0, PadInput::west);
    hold(0, PadInput::west);
    runFrame();
    EXPECT_TRUE(pressed(Verb::action));
    runFrame();
    EXPECT_TRUE(held(Verb::action));
    EXPECT_FALSE(pressed(Verb::action));
}

TEST_F(Presses, DuringAHitStopCount) {
    devices::padFound(0);
    binding::usePad(0, 0);
    inputs.inputPadOwner[0] = 0;
    runFrame();
    gameClock.hitStop(100);
    const int before = gameClock.frame;
    // The press comes before the stop is paid and the release while it is being paid. The frame
    // number stands still meanwhile, and the first frame afterwards has to report the press.
    hold(0, PadInput::west);
    while (gameClock.payHitStop()) release(0, PadInput::west);
    EXPECT_EQ(gameClock.frame, before);
    runFrame();
    EXPECT_TRUE(pressed(Verb::action));
}

// ---- Pads as the system reports them ----

namespace {

class RealPads : public EmptyRoom {
protected:
    void SetUp() override {
        // SDL may drop joystick input while no window of the program has the focus, and a test
        // can't count on having it.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        EmptyRoom::SetUp();
        SDL_InitSubSystem(SDL_INIT_VIDEO);
        devices::open();
    }
    // Each pull shortens the list, so pulling number 0 empties it. The handles are closed before
    // the subsystems they belong to shut down.
    void TearDown() override {
        while (!plugged.empty()) pull(0);
        SDL_QuitSubSystem(SDL_INIT_GAMECONTROLLER | SDL_INIT_VIDEO);
    }

    // Attaches a virtual controller, opens it so that the test can move its buttons and axes, and
    // runs a frame for the game to notice it. The six axes are two sticks and two triggers.
    SDL_Joystick* plug(const char* name, int buttons = 15) {
        SDL_VirtualJoystickDesc pad{};
        pad.version = SDL_VIRTUAL_JOYSTICK_DESC_VERSION;
        pad.type = SDL_JOYSTICK_TYPE_GAMECONTROLLER;
        pad.naxes = 6;
        pad.nbuttons = Uint16(buttons);
        pad.name = name;
        // The rumble callback is a plain function pointer and can't capture anything, so it finds
        // the test through this pointer.
        pad.userdata = this;
        pad.Rumble = [](void* test, Uint16 low, Uint16) {
            static_cast<RealPads*>(test)->shaken = low;
            return 0;
        };
        const int index = SDL_JoystickAttachVirtualEx(&pad);
        EXPECT_GE(index, 0) << SDL_GetError();
        plugged.push_back(SDL_JoystickOpen(index));
        frame();
        return plugged.back();
    }
    // Takes a place in the plugged list, and later pads move down by one. Device indices shift as
    // devices come and go, so the device is found by its instance id, which is read before the
    // handle is closed. No frame runs here: the caller decides when the game notices.
    void pull(int number) {
        const SDL_JoystickID id = SDL_JoystickInstanceID(plugged[number]);
        SDL_JoystickClose(plugged[number]);
        plugged.erase(plugged.begin() + number);
        for (int i = 0; i < SDL_NumJoysticks(); ++i) {
            if (SDL_JoystickGetDeviceInstanceID(i) == id) SDL_JoystickDetachVirtual(i);
        }
    }
    // Pumping comes first, so that this frame already sees what SDL has to report.
    static void frame() {
        devices::pump();
        runFrame();
    }

    std::vector<SDL_Joystick*> plugged;
    int shaken = 0;
};

}  // namespace

TEST_F(RealPads, ComeActAndGo) {
    SDL_Joystick* one = plug("Test Controller");
    ASSERT_TRUE(devices::pad(0).connected);
    SDL_JoystickSetVirtualButton(one, SDL_CONTROLLER_BUTTON_X, 1);
    frame();
    // The first frame hands the pad to the player, and the verb is held by the next.
    EXPECT_EQ(inputs.inputPadOwner[0], 0);
    frame();
    EXPECT_TRUE(held(Verb::action));
    SDL_JoystickSetVirtualAxis(one, SDL_CONTROLLER_AXIS_LEFTX, 32767);
    SDL_JoystickSetVirtualAxis(one, SDL_CONTROLLER_AXIS_TRIGGERRIGHT, 32767);
    frame();
    EXPECT_TRUE(pressed(Verb::right));
    EXPECT_TRUE(pressed(Verb::buttonR2));

    inputs.vibrate[0] = 2;
    frame();
    EXPECT_EQ(shaken, 0xffff);

    // It has the same buttons and axes as a real pad and is refused for its name. It uses up no
    // slot either, so the next controller becomes pad 1.
    plug("Goodix fingerprint controller");
    EXPECT_FALSE(devices::pad(1).connected);
    plug("Another Controller");
    EXPECT_TRUE(devices::pad(1).connected);

    // X is still down when the pad goes, so the action has to be released for it. The other pad
    // keeps its number.
    pull(0);
    frame();
    EXPECT_FALSE(devices::pad(0).connected);
    EXPECT_TRUE(devices::pad(1).connected);
    EXPECT_TRUE(released(Verb::action));
    EXPECT_EQ(inputs.inputPadOwner[0], -1);
}

TEST_F(RealPads, ManyAreWelcome) {
    for (int i = 0; i < 14; ++i) plug("Test Controller");
    EXPECT_TRUE(devices::pad(devices::padSlots - 1).connected);
    // The twelfth pad sits in slot 11 and can wake up and take the first player like any other.
    SDL_JoystickSetVirtualButton(plugged[11], SDL_CONTROLLER_BUTTON_A, 1);
    frame();
    EXPECT_EQ(inputs.inputPadOwner[0], 11);
}
