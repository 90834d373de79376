#include "input/glyphs.h"

#include "data/sprites.h"

// The frame of each verb that is one button.
static int padIcon(Verb verb) {
    static constexpr std::pair<Verb, int> icons[] = {
        {Verb::special, 0},  {Verb::cancel, 1},       {Verb::accept, 2},      {Verb::action, 3},
        {Verb::updpad, 5},   {Verb::rightdpad, 6},    {Verb::downdpad, 7},    {Verb::leftdpad, 8},
        {Verb::buttonL1, 9}, {Verb::buttonR1, 10},    {Verb::buttonL2, 11},   {Verb::buttonR2, 12},
        {Verb::start, 26},   {Verb::analogLPush, 18}, {Verb::analogRPush, 24}};
    for (const auto& [button, icon] : icons) {
        if (button == verb) return icon;
    }
    return -1;
}

Glyph VerbGlyph(Verb verb, int /*player*/) {
    const int icon = padIcon(verb);
    if (icon < 0) return {nullptr, 0, "Not a binding"};
    return {sButtonIconsGamepadXbox, icon, ""};
}

std::string Icon(Verb verb, int player) {
    const Glyph glyph = VerbGlyph(verb, player);
    return glyph.sheet ? IconSprite(glyph.frame, player) : glyph.text;
}

std::string IconSprite(int padIcon, int /*player*/) {
    return std::string("[") + sButtonIconsGamepadXbox->name + ", " + std::to_string(padIcon) + "]";
}

std::string ControlTutorialGlyph(std::string_view, int) { return "[c_white]?[c_black]"; }
