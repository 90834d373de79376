/*
 * Runs the developer console and the drawing of bounding boxes. `debug_getInputs` opens and closes
 * the console by creating and destroying `oDebugConsole`, which gathers typed text and on enter
 * hands the line to `consoleInput`. That finds the command, runs it and puts the answer into
 * `consoleLines`, which `consoleDraw` shows above the text being typed. The lines are kept outside
 * the object, so they are still there when the console is opened again.
 */
#include "devtools/console.h"

#include <iterator>
#include <sstream>
#include <utility>

#include "devtools/commands.h"
#include "devtools/language_review.h"
#include "devtools/measuring_box.h"
#include "engine/binding.h"
#include "engine/devices.h"
#include "engine/log.h"
#include "engine/world.h"
#include "shell/session.h"
#include "text/fonts.h"

using devices::keyHeld;
using devices::keyPressed;
namespace key = devices::key;

std::vector<consoleLine> consoleLines;
std::string consoleInputText;
bool debug_godMode = false;
bool debug_bboxDrawEnabled = false;

bool consoleIsOpen() { return exists<oDebugConsole>(); }
bool godModeIsOn() { return debug_godMode; }

// ---- Lines in and out ----

void consoleOutput(const std::string& text, int colour) {
    // Drops the oldest line first, so the list stays within `consoleLinesMax`.
    if (consoleLines.size() >= consoleLinesMax) consoleLines.erase(consoleLines.begin());
    consoleLines.push_back({text, colour});
}

// Needs a word of at least one character; those split from the input by `consoleInput` have that.
static std::string capitalised(std::string word) {
    word[0] = char(std::toupper(static_cast<unsigned char>(word[0])));
    return word;
}

void consoleInput(const std::string& line) {
    std::istringstream typed(line);
    std::vector<std::string> words{std::istream_iterator<std::string>(typed), {}};
    if (words.empty()) return;
    consoleOutput("> " + line);

    // "help", or "add cash" for addCash
    std::size_t nameLength = 1;
    // One word is tried before two. With "add cash 50", "add" finds nothing, "addCash" does, and
    // `nameLength` of 2 leaves 50 as the only argument.
    const Command* command = findCommand(words[0]);
    if (!command && words.size() > 1) {
        nameLength = 2;
        command = findCommand(words[0] + capitalised(words[1]));
    }
    if (!command) return consoleOutput(filled("Command {0} not recognised", line), errorRed);

    Arguments arguments;
    for (const std::string& word : std::span(words).subspan(nameLength))
        arguments.words.push_back(stringGetValue(word));
    logLine("Console Input " + line);
    // No report means that the command has already said what it had to.
    if (const Report report = command->run(arguments)) consoleOutput(*report);
}

void consoleDraw(double lineHeight, double margin) {
    const KeepPen kept;
    pen = {};
    LocSetFont(Font::body);
    // One line more than the list, for the input. Three lines of height 20 with a margin of 5 give
    // 4 * 20 + 10 = 90; the box then starts 90 above the bottom edge and ends 5 above it.
    const double height = double(consoleLines.size() + 1) * lineHeight + 2 * margin;
    pen.colour = black;
    pen.alpha = 0.5;
    draw::fill(rectangle(0, GUIHeight - height, GUIWidth, height - margin));

    pen.alpha = 1;
    double y = GUIHeight - height;
    for (const consoleLine& line : consoleLines) {
        pen.colour = line.colour;
        draw::text(margin, y, line.text);
        y += lineHeight;
    }
    pen.colour = white;
    draw::text(margin, GUIHeight - margin - lineHeight, ">> " + consoleInputText);
}

// ---- Open and closed ----

static void letPlayersPlay(bool active) {
    for (int player = 0; player < binding::players; ++player) binding::setActive(player, active);
}

void oDebugConsole::onCreate() {
    persistent = true;
    letPlayersPlay(false);
    consoleOutput("Console Opened");
    consoleInputText.clear();
}

// Tied to the object's clean-up and not to `consoleClose`, as the counterpart of `onCreate`, which
// takes the controls from the players.
void oDebugConsole::onCleanUp() { letPlayersPlay(true); }

static void removeLastCharacter(std::string& text) {
    // In UTF-8 the later bytes of a character have the form 10xxxxxx. For a two-byte "é" (C3 A9)
    // the loop removes A9 and the line after it C3, so no half character is left.
    const auto continuesOne = [](char byte) { return (byte & 0xC0) == 0x80; };
    while (!text.empty() && continuesOne(text.back())) text.pop_back();
    if (!text.empty()) text.pop_back();
}

void oDebugConsole::onUpdate() {
    // Leaves before typed text is read, so that the q of the opening shortcut does not land in the
    // input.
    if (std::exchange(justOpened, false)) return;
    consoleInputText += devices::typed();
    if (keyPressed(key::backspace)) removeLastCharacter(consoleInputText);
    // The exchange empties the input before the command runs.
    if (keyPressed(key::enter)) consoleInput(std::exchange(consoleInputText, {}));
}

void consoleOpen() {
    if (!consoleIsOpen()) create<oDebugConsole>(0, 0, overEverything);
}

void consoleClose() {
    for (oDebugConsole& console : all<oDebugConsole>()) console.destroy();
    // Uses up the closing keys, so that the same press does not also act elsewhere.
    devices::consumeKey(key::escape);
    devices::consumeKey(key::f1);
}

void debug_getInputs() {
    // One if with an else, so a single press of f1 cannot open the console and close it again at
    // once.
    if (!consoleIsOpen()) {
        if (keyPressed(key::f1) || (keyHeld('z') && keyPressed('q'))) consoleOpen();
    } else if (keyPressed(key::f1) || keyPressed(key::escape)) {
        consoleClose();
    }
    // Deletes all careers without asking. It is barred while the console is open, where z and r
    // are ordinary letters to type.
    if (keyHeld('z') && keyPressed('r') && !consoleIsOpen()) {
        const std::string report = resetCareer();
        consoleOutput(report);
        logLine(report);
    }
    LocReviewStep();
    LocDebugHotkeys();
    // The pointer is tested first, since there may be no measuring box; the mouse then counts as a
    // finger.
    devices::mouseIsFinger = !(dbg_measuring && dbg_measuring->hasTheMouse());
}

// ---- Bounding boxes ----

static void debug_drawBBox() {
    const KeepPen kept;
    pen.colour = markGreen;
    pen.alpha = 1;
    for (const Instance& one : all<Instance>()) {
        const Rect box = one.box();
        draw::outline(rectangle(box.left, box.top, box.right - box.left, box.bottom - box.top));
    }
}

namespace {

class oBoundingBoxes : public Instance {
public:
    void onCreate() override { persistent = true; }
    void onDraw() override { debug_drawBBox(); }
};

}  // namespace

void showBoundingBoxes(bool shown) {
    debug_bboxDrawEnabled = shown;
    // Removes the old drawer first, so that showing the boxes twice still leaves one.
    for (oBoundingBoxes& boxes : all<oBoundingBoxes>()) boxes.destroy();
    if (shown) create<oBoundingBoxes>(0, 0, overEverything);
}
