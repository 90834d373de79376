/*
 * Checks which button pictures stand in the texts for verbs and for the moves of the tutorial.
 * Verb icons follow the type of the player's pad, and are Xbox ones without a pad. Tutorial glyphs
 * also depend on the control scheme in the settings, and in the Custom scheme on its bindings.
 */
#include "input/glyphs.h"

#include "controls.h"

using Glyphs = EmptyRoom;

static void usePad(const std::string& type) {
    devices::padFound(0, {.type = type});
    inputs.inputPadOwner[0] = 0;
    binding::usePad(0, 0);
    runFrame();
}

TEST_F(Glyphs, FollowThePad) {
    EXPECT_EQ(Icon(Verb::accept), "[sButtonIconsGamepadXbox, 2]");
    EXPECT_EQ(Icon(Verb::aim_left), "[sButtonIconsGamepadXbox, 22]");
    EXPECT_EQ(Icon(Verb::slipModifier), "Empty");
    usePad("ps5");
    EXPECT_EQ(Icon(Verb::buttonL1), "[sButtonIconsGamepadPS5, 9]");
    // The second player has no pad and is shown the first one's buttons.
    EXPECT_EQ(Icon(Verb::buttonL1, 1), "[sButtonIconsGamepadPS5, 9]");
    usePad("gamecube");
    // On this pad accept is a plain letter, while the shoulder falls back to the Xbox picture.
    EXPECT_EQ(Icon(Verb::accept), "A");
    EXPECT_EQ(Icon(Verb::buttonL1), "[sButtonIconsGamepadXbox, 9]");
}

TEST_F(Glyphs, OfTheTutorialFollowTheScheme) {
    const auto glyph = [](int frame) {
        return "[c_white][sButtonIconsGamepadXbox, " + std::to_string(frame) + "][c_black]";
    };
    settings.controllerConfig1 = 0;
    EXPECT_EQ(ControlTutorialGlyph("hookLeft"), glyph(15) + " + " + glyph(3));
    EXPECT_EQ(ControlTutorialGlyph("dpadV"), "?");
    settings.controllerConfig1 = 4;
    EXPECT_EQ(ControlTutorialGlyph("hookLeft"), glyph(2));
    EXPECT_EQ(ControlTutorialGlyph("dpadV"), glyph(5) + " or " + glyph(7));
    EXPECT_EQ(ControlTutorialGlyph("spit"), "?");
    settings.controllerConfig1 = 5;
    CustomControlsInit();
    CustomControlsSet(Action::hookL, {"buttonL1", "action"});
    CustomControlsSet(Action::sideStepUp, {"updpad"});
    EXPECT_EQ(ControlTutorialGlyph("hookLeft"), glyph(9) + " + " + glyph(3));
    // Only the upper half is bound, so the lower one shows as a question mark.
    EXPECT_EQ(ControlTutorialGlyph("sideStepV"), glyph(5) + " or ?");
    EXPECT_EQ(ControlTutorialGlyph("dpadV"), glyph(5) + " or " + glyph(7));
}
