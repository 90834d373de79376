// Every button of a pad, and what it does in the three control schemes.

#include "controls.h"
#include "engine/life.h"
#include "input/custom_scheme.h"
#include "shell/transition.h"

namespace {

// One input of the pad and the key names expected in the frame it goes down, separated by spaces.
// The names in always hold in each scheme, and the column of the scheme under test is added to
// them.
struct Row {
    PadInput input;
    const char* always;
    const char *thudders, *classic, *custom;  // besides
};

// In the first frame, in the ring. Nothing is bound in the Custom scheme.
// clang-format off
constexpr Row rows[] = {
    {PadInput::leftUp,     "keyUp keyUpBoth keyUpBothP keyUpPress",             "", "", ""},
    {PadInput::leftDown,   "keyDown keyDownBoth keyDownBothP keyDownPress",     "", "", ""},
    {PadInput::leftLeft,   "keyLeft keyLeftBoth keyLeftBothP keyLeftPress",     "", "", ""},
    {PadInput::leftRight,  "keyRight keyRightBoth keyRightBothP keyRightPress", "", "", ""},
    {PadInput::rightUp,    "keySlipUp",    "", "", ""},
    {PadInput::rightDown,  "keySlipDown",  "", "", ""},
    {PadInput::rightLeft,  "keySlipLeft",  "", "", ""},
    {PadInput::rightRight, "keySlipRight", "", "", ""},
    {PadInput::up,    "keyUpBoth keyUpBothP keyUpPressUI",       "keyHeadbutt",  "keyUpUI",    "keyUpUI"},
    {PadInput::down,  "keyDownBoth keyDownBothP keyDownPressUI", "",             "keyDownUI",  "keyDownUI"},
    {PadInput::left,  "keyLeftBoth keyLeftBothP",                "keyWipeBlood", "keyClinch",  ""},
    {PadInput::right, "keyRightBoth keyRightBothP",              "",             "keyPush",    ""},
    {PadInput::south, "keySelect keySelectHeld",                 "keyStraight",  "keyHookL",   ""},
    {PadInput::east,  "keyBack",                                 "keyClinch",    "keyHookR",   ""},
    {PadInput::west,  "keySquareHeld",                           "keyJab",       "keyJab",     ""},
    {PadInput::north, "keyCancel",                               "keyPush",      "keyStraight", ""},
    {PadInput::l1,    "keyShoulderLeftPress",                    "keyPlant",     "keyDuck",    ""},
    {PadInput::r1,    "keyShoulderRightPress",                   "keyOverhand",  "keyOverhand", ""},
    {PadInput::l2,    "keyL2",                                   "keyBlock keyBlockPressed", "keyPlant", ""},
    {PadInput::r2,    "keyR2",                                   "keyDuck", "keyBlock keyBlockPressed", ""},
    {PadInput::l3,    "", "", "", ""},
    {PadInput::r3,    "", "", "keyWipeBlood", ""},
    {PadInput::select, "", "", "", ""},
    {PadInput::start, "keyStart keyStartHeld keyPause", "", "", ""},
};
// clang-format on

const Keys heldKeys = keys(
    "keyUp keyDown keyLeft keyRight keyUpBoth keyDownBoth keyLeftBoth keyRightBoth keyUpUI "
    "keyDownUI keyBlock keyDuck keyPlant keySlipUp keySlipDown keySlipLeft keySlipRight "
    "keySelectHeld keySquareHeld keyStartHeld keyR2");

// Cuts what is expected in the first frame down to what remains in the second. L2 in the first
// column gives keyL2, keyBlock and keyBlockPressed, and of these only keyBlock stays.
Keys onlyHeld(const Keys& all) {
    Keys left;
    for (const auto& key : all) {
        if (heldKeys.contains(key)) left.insert(key);
    }
    return left;
}

// A menu hears the d-pad as it hears the stick, and has two keys of its own.
Keys inMenus(Keys keys, PadInput input) {
    // Five letters are cut off and "Press" is put in their place: keyUpBothP becomes keyUpPress.
    // The stick has that name in its row already, so for the stick only the old one disappears.
    for (const char* ring : {"keyUpBothP", "keyDownBothP", "keyLeftBothP", "keyRightBothP"}) {
        const std::string name = ring;
        if (keys.erase(name)) keys.insert(name.substr(0, name.size() - 5) + "Press");
    }
    keys.erase("keyBlockPressed");
    if (input == PadInput::r2) keys.insert("keyR2P");
    if (input == PadInput::north) keys.insert("keyDismissP");
    return keys;
}

// The parameter is the control scheme: 0, 4 or 5. No room is created here, so the pad is bound by
// hand and nextFrame does the work of a frame.
class KeyVariables : public testing::TestWithParam<int> {
protected:
    void SetUp() override {
        // Both players get the same scheme, so that get_input, which is given no player, can't
        // meet a different one.
        settings.controllerConfig1 = settings.controllerConfig2 = GetParam();
        settings.customControls1 = settings.customControls2 = {};
        CustomControlsInit();
        devices::padFound(0);
        binding::usePad(0, 0);
        nextFrame();
    }
};

}  // namespace

TEST_P(KeyVariables, FollowTheScheme) {
    for (const Row& row : rows) {
        // Scheme 0 takes the first column, 4 the second, and the remaining value, 5, the third.
        const char* own = GetParam() == 0   ? row.thudders
                          : GetParam() == 4 ? row.classic
                                            : row.custom;
        const Keys expected = keys(std::string(row.always) + " " + own);
        // Both states live through all three reads of a row. A press from the first read therefore
        // has to be cleared by the second, and a held key by the third.
        KeyState ring, menu;
        const auto read = [&] {
            // One frame for both reads: a second one in between would turn the press into a hold
            // for the menu.
            nextFrame();
            get_input_ring(ring, 0);
            get_input(menu);
        };
        hold(0, row.input);
        read();
        EXPECT_EQ(keysOf(ring), expected) << int(row.input);
        EXPECT_EQ(keysOf(menu), inMenus(expected, row.input)) << int(row.input);
        read();
        EXPECT_EQ(keysOf(ring), onlyHeld(expected)) << int(row.input);
        EXPECT_EQ(keysOf(menu), onlyHeld(expected)) << int(row.input);
        release(0, row.input);
        read();
        EXPECT_EQ(keysOf(ring), Keys()) << int(row.input);
        EXPECT_EQ(keysOf(menu), Keys()) << int(row.input);
    }
}

INSTANTIATE_TEST_SUITE_P(Schemes, KeyVariables, testing::Values(0, 4, 5));

// The left trigger plants the feet in scheme 4, and only then does the d-pad's up mean a headbutt.
// In scheme 0 up is a headbutt by itself, and in scheme 5 nothing is bound.
TEST_P(KeyVariables, HeadbuttInClassicNeedsPlantedFeet) {
    KeyState keys;
    hold(0, PadInput::l2);
    // The trigger is held a frame earlier, so the feet are planted before up goes down.
    nextFrame();
    hold(0, PadInput::up);
    nextFrame();
    get_input_ring(keys, 0);
    EXPECT_EQ(keys.keyHeadbutt, GetParam() != 5);
}

TEST_P(KeyVariables, AreSilentInMenusBehindTheWipe) {
    oTransition& wipe = create<oTransition>();
    hold(0, PadInput::south);
    hold(0, PadInput::leftUp);
    nextFrame();
    KeyState ring, menu;
    // Set beforehand to show that the read behind the wipe leaves this variable as it is, while
    // south and the stick set nothing in the menu.
    menu.keyR2P = 1;
    get_input(menu);
    get_input_ring(ring, 0);
    EXPECT_EQ(keysOf(menu), keys("keyR2P"));
    // The wipe silences only the menu: the ring reads the same press in the same frame.
    EXPECT_EQ(ring.keySelect, 1);
    // The wipe has to be gone before the next read. South stays down all the while, so the menu
    // then finds it held but not newly pressed.
    wipe.destroy();
    engine::freeEnded();
    nextFrame();
    get_input(menu);
    EXPECT_EQ(menu.keySelect, 0);  // pressed behind the wipe
    EXPECT_EQ(menu.keySelectHeld, 1);
}

// The same button does different things for the two: south is a left hook in scheme 4 and a
// straight in scheme 0.
TEST(TwoPlayers, HaveTheirOwnSchemes) {
    settings.controllerConfig1 = 4;
    settings.controllerConfig2 = 0;
    for (int player : {0, 1}) {
        devices::padFound(player);
        binding::usePad(player, player);
        hold(player, PadInput::south);
    }
    nextFrame();
    KeyState one, two;
    get_input_ring(one, 0);
    get_input_ring(two, 1);
    EXPECT_EQ(keysOf(one), keys("keySelect keySelectHeld keyHookL"));
    EXPECT_EQ(keysOf(two), keys("keySelect keySelectHeld keyStraight"));
    // There is no fixture to clean up after this test, and pads and bindings are global, so both
    // are taken back here. The last frame lets the releases pass.
    for (int player : {0, 1}) {
        devices::padLost(player);
        binding::clearSource(player);
    }
    nextFrame();
}
