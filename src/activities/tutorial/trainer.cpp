#include "activities/tutorial/trainer.h"

#include "career/towel_boy.h"
#include "career/towel_boy_gate.h"
#include "data/pictures/story.h"
#include "data/sounds/interface.h"
#include "input/glyphs.h"
#include "input/schemes.h"
#include "input/touch_pad.h"
#include "text/dialog.h"

namespace lesson {

static void addPage(const std::string& text, double scale) {
    CreateDialog<oDialogBoxGUI>(text, {.displayChar = true,
                                       .sprite = sTrainerPortrait,
                                       .gestures = sTrainerGestures,
                                       .identity = 1,
                                       .sound = scroll2,
                                       .scale = scale});
}

void say(std::initializer_list<const char*> keys) {
    for (const char* key : keys) sayText(Loc(key));
}
void sayText(const std::string& text) { addPage(text, 1); }
void sayClose(const char* key) { addPage(Loc(key), 2); }
bool trainerTalks() { return exists<pDialogBox>(); }

// In the lower right corner a tip would hide the very buttons that it names, if they are drawn
// there. Then it hangs above them.
constexpr double tipX = 764;
static double tipY() { return touchPadIsSeen() ? 202 : 430; }

void showTip(const std::string& text) {
    TowelBoyTip(text, {.x = tipX, .y = tipY(), .showBoy = false, .fade = true});
}
void towelBoySays(const std::string& text) {
    TowelBoyTip(text, {.x = tipX, .y = tipY(), .fade = true});
    first<oTowelBoy>()->introduction.clear();  // a man is down: no time to say hello
}
bool tipShows() { return exists<oTowelBoy>(); }
void KillTowelBoy() { removeTowelBoyTips(); }

Markup button(std::string_view action) { return glyphsOfAction(action); }

// Glyphs go back to a tip's black letters, which nobody could read on the trainer's black box.
Markup buttonInLine(std::string_view action) {
    std::string glyphs = ControlTutorialGlyph(action);
    for (const std::string_view colour : {"[c_white]", "[c_black]"}) {
        for (std::size_t at; (at = glyphs.find(colour)) != std::string::npos;)
            glyphs.erase(at, colour.size());
    }
    return {glyphs};
}

Markup punchButtons() {
    std::string list = button("jab").text + IconSlash() + button("straight").text;
    if (!ControlSchemeIsThudders())
        list += IconSlash() + button("hookLeft").text + IconSlash() + button("hookRight").text;
    return {list};
}

}  // namespace lesson
