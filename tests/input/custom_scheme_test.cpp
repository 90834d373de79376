/*
 * Checks the Custom control scheme from both ends. Bindings go in through CustomControlsSet, or
 * straight into the settings followed by CustomControlsInit, and come out as key variables read
 * from pad 0 or as rows of the control diagram. Settings and devices are global, so the fixture
 * empties the bindings and sets up the pad before each test. Reading the keys also begins a frame,
 * so the order of hold, release and read decides what counts as a fresh press.
 */
#include "input/custom_scheme.h"

#include "controls.h"
#include "input/diagram.h"

namespace {

class Custom : public testing::Test {
protected:
    void SetUp() override {
        settings.controllerConfig1 = 5;
        settings.customControls1 = {};
        CustomControlsInit();
        devices::padFound(0);
        binding::usePad(0, 0);
        nextFrame();
    }
    auto& map() { return settings.customControls1.map; }
};

// Begins a frame and reads into a fresh KeyState, so nothing is left over from an earlier call. A
// call whose result is dropped just lets a release go by.
Keys ringKeys() {
    nextFrame();
    KeyState keys;
    get_input_ring(keys, 0);
    return keysOf(keys);
}

}  // namespace

TEST_F(Custom, DamagedBindingsLoseOnlyWhatIsWrong) {
    // In the jab the second "action" and "aim_up" fall out, "action" and "accept" stay, and
    // "cancel" would be a third.
    settings.customControls1 = {.v = 4,
                                .map = {{"jab", {"action", "action", "aim_up", "accept", "cancel"}},
                                        {"hookL", {"action", "accept"}},
                                        {"hookR", {"accept", "action"}},
                                        {"spit", {"special"}}}};
    CustomControlsInit();
    EXPECT_EQ(map().size(), 20u);
    EXPECT_EQ(map()["jab"], Binding({"action", "accept"}));
    EXPECT_EQ(map()["hookL"], Binding());  // the jab has it
    // The same two buttons as the jab, but in the other order, make a different binding.
    EXPECT_EQ(map()["hookR"], Binding({"accept", "action"}));
    EXPECT_FALSE(map().contains("spit"));
}

TEST_F(Custom, OldVersionsAreForgotten) {
    for (const double version : {1.0, 2.0}) {
        settings.customControls1 = {.v = version, .map = {{"jab", {"action"}}}};
        CustomControlsInit();
        EXPECT_EQ(map()["jab"], Binding());
        EXPECT_EQ(settings.customControls1.v, 3);
    }
}

TEST_F(Custom, ABindingBelongsToOneAction) {
    CustomControlsSet(Action::jab, {"buttonL1", "action"});
    CustomControlsSet(Action::block, {"buttonL1"});
    // The whole chord moves from the jab to the hook. The block shares only a button with it, so
    // it keeps its own binding.
    CustomControlsSet(Action::hookL, {"buttonL1", "action"});
    EXPECT_EQ(map()["jab"], Binding());
    EXPECT_EQ(map()["block"], Binding({"buttonL1"}));
}

TEST_F(Custom, ChordsCoverTheirTrigger) {
    CustomControlsSet(Action::jab, {"action"});
    CustomControlsSet(Action::hookL, {"buttonL1", "action"});
    CustomControlsSet(Action::block, {"buttonL1"});

    hold(0, PadInput::west);
    EXPECT_EQ(ringKeys(), keys("keyJab keySquareHeld"));
    release(0, PadInput::west);
    ringKeys();

    hold(0, PadInput::l1);
    EXPECT_EQ(ringKeys(), keys("keyBlock keyBlockPressed keyShoulderLeftPress"));
    hold(0, PadInput::west);
    // With L1 down, west completes the chord: the hook comes and the jab, bound to west alone,
    // stays away.
    EXPECT_EQ(ringKeys(), keys("keyHookL keyChordPunch keyBlock keySquareHeld"));
    // Nothing has changed since the last read, so the keys that last one frame are gone and the
    // held ones remain.
    EXPECT_EQ(ringKeys(), keys("keyBlock keySquareHeld"));
    release(0, PadInput::west);
    release(0, PadInput::l1);
    ringKeys();

    // Both at once: the modifier isn't pressed for itself.
    hold(0, PadInput::west);
    hold(0, PadInput::l1);
    EXPECT_EQ(ringKeys(),
              keys("keyHookL keyChordPunch keyBlock keySquareHeld keyShoulderLeftPress"));
}

TEST_F(Custom, TheDiagramShowsTheBindings) {
    const auto icons = [](const char* label) {
        for (const DiagramRow& row : ControlDiagramRows(5)) {
            if (std::string(label) == row.label)
                return std::vector(row.icons.begin(), row.icons.end());
        }
        // An impossible icon for an unknown label, which an empty list could not be told from an
        // unbound action.
        return std::vector{-99};
    };
    using List = std::vector<int>;
    EXPECT_EQ(icons("UI_Controls_Jab"), List());
    EXPECT_EQ(icons("UI_Controls_Slip"), List({20}));
    EXPECT_FALSE(ControlActionIcon("UI_Controls_Jab"));

    CustomControlsSet(Action::jab, {"action"});
    CustomControlsSet(Action::plant, {"buttonL1"});
    CustomControlsSet(Action::duck, {"buttonL2", "buttonR2"});
    CustomControlsSet(Action::sideStepUp, {"buttonL1", "updpad"});
    EXPECT_EQ(icons("UI_Controls_SideStep"), List());  // half of it
    CustomControlsSet(Action::sideStepDown, {"buttonL1", "downdpad"});
    // The shoulder common to both halves is drawn once: 9 + 5 or 7.
    EXPECT_EQ(icons("UI_Controls_SideStep"), List({9, iconPlus, 5, iconOr, 7}));
    // This row joins two bindings: 9 from the plant, 11 and 12 from the duck.
    EXPECT_EQ(icons("UI_Controls_Probe"), List({9, iconPlus, 11, iconPlus, 12}));
    EXPECT_EQ(ControlActionIcon("UI_Controls_Jab"), 3);
    // A single icon can stand only for a binding of one button, and the duck has two.
    EXPECT_FALSE(ControlActionIcon("UI_Controls_Duck"));
}
