/*
 * Turns verbs, pad pictures and tutorial actions into something a text can show: a sprite tag or a
 * word. For a verb, glyphOf goes through the current pad binding and the type of the player's pad,
 * and Icon writes the result as text. For the tutorial, ControlTutorialGlyph picks a row of the
 * tips table by scheme, or the player's own binding in Custom, and both versions of written join
 * the tags. The only state kept here is the set of action names already logged as missing.
 */
#include "input/glyphs.h"

#include <algorithm>
#include <initializer_list>
#include <set>

#include "engine/binding.h"
#include "engine/fonts.h"
#include "engine/log.h"
#include "input/players.h"
#include "input/schemes.h"
#include "text/fonts.h"
#include "text/terms.h"

using devices::PadInput;
using namespace PadIcon;

// ---- Verbs ----

int IconPadIconForVerb(Verb verb) {
    // A fixed table that doesn't look at padBindings, unlike glyphOf. Verbs that aren't listed
    // give -1.
    static constexpr std::pair<Verb, int> icons[] = {
        {Verb::special, north},
        {Verb::cancel, east},
        {Verb::accept, south},
        {Verb::action, west},
        {Verb::updpad, dpadUp},
        {Verb::rightdpad, dpadRight},
        {Verb::downdpad, dpadDown},
        {Verb::leftdpad, dpadLeft},
        {Verb::buttonL1, leftShoulder},
        {Verb::buttonR1, rightShoulder},
        {Verb::buttonL2, leftTrigger},
        {Verb::buttonR2, rightTrigger},
        {Verb::start, startButton},
        {Verb::analogLPush, leftStickClick},
        {Verb::analogRPush, rightStickClick},
    };
    for (const auto& [button, icon] : icons) {
        if (button == verb) return icon;
    }
    return -1;
}

// In the order of PadInput. Each stick has one picture for up and down, and one for each side.
static constexpr int frames[devices::padInputs] = {
    south,       east,         west,           north,           dpadUp,
    dpadDown,    dpadLeft,     dpadRight,      leftShoulder,    rightShoulder,
    leftTrigger, rightTrigger, leftStickClick, rightStickClick, selectButton,
    startButton, leftStickV,   leftStickV,     leftStickLeft,   leftStickRight,
    rightStickV, rightStickV,  rightStickLeft, rightStickRight,
};

// Pads whose buttons have words instead.
struct Words {
    // Has to match the text from padType exactly, or the pad gets pictures.
    const char* type;
    // In the order of PadInput, like frames. A null means there is no word and the picture is
    // used; the Joy-Con lists stop after twenty, and the language fills the rest with nulls.
    const char* buttons[devices::padInputs];
};
// clang-format off
static constexpr Words words[] = {
    {"switch joycon left",
     {"face south", "face east", "face west", "face north", nullptr, nullptr, nullptr, nullptr,
      "SL", "SR", nullptr, nullptr, "thumbstick click", nullptr, "capture", "minus",
      "thumbstick up", "thumbstick down", "thumbstick left", "thumbstick right"}},
    {"switch joycon right",
     {"face south", "face east", "face west", "face north", nullptr, nullptr, nullptr, nullptr,
      "SL", "SR", nullptr, nullptr, "thumbstick click", nullptr, "home", "plus",
      "thumbstick up", "thumbstick down", "thumbstick left", "thumbstick right"}},
    {"psx",
     {"cross", "circle", "square", "triangle", "dpad up", "dpad down", "dpad left", "dpad right",
      "L1", "R1", "L2", "R2", "L3", "R3", "select", "start",
      "thumbstick l up", "thumbstick l down", "thumbstick l left", "thumbstick l right",
      "thumbstick r up", "thumbstick r down", "thumbstick r left", "thumbstick r right"}},
    {"gamecube",
     {"A", "X", "B", "Y", "dpad up", "dpad down", "dpad left", "dpad right",
      nullptr, "Z", "L", "R", "thumbstick l click", "thumbstick r click", nullptr, "start",
      "thumbstick l up", "thumbstick l down", "thumbstick l left", "thumbstick l right",
      "thumbstick r up", "thumbstick r down", "thumbstick r left", "thumbstick r right"}},
};
// clang-format on

Glyph glyphOf(Verb verb, int player) {
    // Normalised first, because both the pad type and the icon sheet are looked up with it.
    player = IconPlayerIndex(player);
    const PadInput input = binding::padBindings[int(verb)];
    // Must come before the lookups below, which use the input as an index.
    if (input == PadInput::none) return {.text = "Empty"};
    const std::string type = padType(player);
    for (const Words& pad : words) {
        // On a "psx" pad the first input reads "cross". The "gamecube" list has a null for the
        // left shoulder, so the loop runs out and the picture is returned.
        const char* word = pad.buttons[int(input)];
        if (pad.type == type && word) return {.text = word};
    }
    return {player_get_icon_sprite(player), frames[int(input)], ""};
}

// Frame 3 of a sheet becomes its name, a comma and 3 in square brackets. The sheet must not be
// null, as its name is read here.
static std::string tag(Sprite sheet, int frame) {
    return std::string("[") + sheet->name + ", " + std::to_string(frame) + "]";
}

std::string Icon(Verb verb, int player) {
    const Glyph glyph = glyphOf(verb, player);
    // A glyph without a sheet is a word, and goes into the text without a tag.
    return glyph.sheet ? tag(glyph.sheet, glyph.frame) : glyph.text;
}

std::string IconSprite(int padIcon, int player) {
    // A PadIcon number is itself the frame in the sheet, so it needs no lookup in frames, which is
    // indexed by PadInput.
    return tag(player_get_icon_sprite(player), padIcon);
}

// Names the caps font for the slash alone, so it looks the same whatever font the text around it
// has.
std::string IconSlash() { return std::string("[") + fonts[LocFont(Font::caps)].name + "] / [/f]"; }

// ---- The control tutorial ----

namespace {

// Glyphs as the tutorial joins them: frames, with "+" or "or" between two.
struct Tip {
    // Below zero means that there is no glyph at all. Without a join there is just one, and second
    // isn't read.
    int first = -1;
    const char* join = nullptr;
    int second = -1;
};
struct TipRow {
    const char* action;
    Tip classic, thudders;
    // -1 lies outside the enum's values and marks rows without a binding, such as the sticks; in
    // Custom those show their classic glyphs.
    Action custom = Action(-1);  // in the Custom scheme, the glyphs of its binding
};

}  // namespace

// clang-format off
static constexpr TipRow tips[] = {
    {"LeftStick",      {leftStick},              {leftStick}},
    {"RightStick",     {rightStick},             {rightStick}},
    {"jab",            {west},                   {west},                   Action::jab},
    {"straight",       {north},                  {south},                  Action::straight},
    {"hookLeft",       {south},                  {leftStickH, "+", west},  Action::hookL},
    {"hookRight",      {east},                   {leftStickH, "+", south}, Action::hookR},
    {"uppercutLeft",   {leftStickV, "+", south}, {leftStickV, "+", west},  Action::uppercutL},
    {"uppercutRight",  {leftStickV, "+", east},  {leftStickV, "+", south}, Action::uppercutR},
    {"push",           {dpadRight},              {north},                  Action::push},
    {"clinch",         {dpadLeft},               {east},                   Action::clinch},
    {"overhand",       {rightShoulder},          {rightShoulder},          Action::overhand},
    {"plant",          {leftTrigger},            {leftShoulder},           Action::plant},
    {"duck",           {leftShoulder},           {rightTrigger},           Action::duck},
    {"block",          {rightTrigger},           {leftTrigger},            Action::block},
    {"dpadV",          {dpadUp, "or", dpadDown}, {}},
    {"sideStepV",      {},                       {}},
    {"RightStickV",    {rightStickV},            {rightStickV}},
    {"RightStickH",    {rightStickH},            {rightStickH}},
    {"LeftStickH",     {leftStickH},             {leftStickH}},
    {"LeftStickV",     {leftStickV},             {leftStickV}},
    {"RightStickBack", {rightStickLeft},         {rightStickLeft}},
    {"RightStickFwd",  {rightStickRight},        {rightStickRight}},
    {"LeftStickBack",  {leftStickLeft},          {leftStickLeft}},
    {"LeftStickFwd",   {leftStickRight},         {leftStickRight}},
    {"getup",          {south},                  {south}},
    {"up",             {dpadUp},                 {dpadUp}},
};
// clang-format on

static std::string inWhite(const std::string& glyph) { return "[c_white]" + glyph + "[c_black]"; }

// Stands between two glyphs, outside their white, and so takes the colour of the words around it.
static std::string orElse() { return " " + LocRaw("UI_Common_Or") + " "; }

static std::string written(const Tip& tip) {
    if (tip.first < 0) return "";
    const std::string first = inWhite(IconSprite(tip.first));
    if (!tip.join) return first;
    // Compared as text, since equal literals needn't share an address. Any join but "+" is written
    // as the translated "or".
    return first + (tip.join == std::string_view("+") ? " + " : orElse()) +
           inWhite(IconSprite(tip.second));
}

// Never gives an empty string, so an unbound action shows as a question mark and doesn't count as
// missing in ControlTutorialGlyph. A chord of two has a plus between its glyphs.
static std::string written(const Binding& binding) {
    std::string glyphs;
    for (const std::string& name : binding) {
        const Verb verb = verbNamed(name).value_or(Verb::uiConfirm);
        glyphs += (glyphs.empty() ? "" : " + ") + inWhite(IconSprite(IconPadIconForVerb(verb)));
    }
    return glyphs.empty() ? "?" : glyphs;  // in the text's own colour: white is lost on a tip
}

Markup glyphsOfAction(std::string_view action) {
    // Gives a placeholder and not the glyphs themselves: for "jab" the name inside the braces is
    // icon:tut_jab.
    return {"{icon:tut_" + std::string(action) + "}"};
}

std::string ControlTutorialGlyph(std::string_view action, int player) {
    const int scheme = controlScheme(player);
    // Any scheme but the two fixed ones counts as Custom here, whereas ControlDiagramRows treats
    // an unknown one as classic.
    const bool custom = scheme != Scheme::classic && scheme != Scheme::thudders;
    // Handled before the table because a row can name just one action and this needs two. With
    // only the first bound, the text is its glyphs, "or" and a question mark.
    if (custom && action == "sideStepV") {
        return written(customBinding(Action::sideStepUp, player)) + orElse() +
               written(customBinding(Action::sideStepDown, player));
    }
    const auto row = std::ranges::find(tips, action, &TipRow::action);
    std::string glyphs;
    if (row != std::end(tips)) {
        if (custom && row->custom != Action(-1)) {
            return written(customBinding(row->custom, player));
        }
        // Custom gets here too, for rows without an action of their own, and takes the classic
        // glyphs.
        glyphs = written(scheme == Scheme::thudders ? row->thudders : row->classic);
    }
    // Still empty when the name is unknown or when its tip is blank in this scheme, like "dpadV"
    // in thudders.
    if (!glyphs.empty()) return glyphs;

    // Shared by all calls and players for as long as the program runs: emplace reports true only
    // for a new name, so a text that asks again and again logs each name once.
    static std::set<std::string, std::less<>> missing;
    if (missing.emplace(action).second) {
        logLine("CONTROL TUTORIAL GLYPH UNKNOWN: " + std::string(action));
    }
    return "?";
}
