/*
 * Reads what was drawn in each frame and prints what is wrong with its words or their places.
 * beginProofreading() switches on the record of drawn texts and panels and creates an instance,
 * which goes through that record at the start of each update. The words of a text are checked as
 * soon as it appears, its place and its overlaps only once it has stood still. What was already
 * complained of, checked or listed stays in sets that outlive the frames, so a text that stays on
 * the screen isn't reported again and again. look() runs frames and compares the size of such a
 * set with that of the look before.
 */
#include "proofreader.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <regex>
#include <set>
#include <utility>

#include "career/long/hands.h"
#include "engine/drawn_texts.h"
#include "engine/letters.h"
#include "engine/screen.h"
#include "engine/utf8.h"
#include "engine/world.h"
#include "input/touch_pad.h"
#include "text/kit.h"

using drawnTexts::Text;
using Drawn = std::span<const Text>;

constexpr double slack = 1.5;     // units by which letters may touch an edge, or each other
constexpr double accent = 3;      // and by which they may reach over or under their line
constexpr double smallest = 0.7;  // of a text's size, or of the part of it that shows at a time

static std::string where, folder;
static std::set<std::string> faults, wordsKnown;

static std::string savePicture(const char* kind) {
    // Counting on from 1000 names the pictures 1001, 1002 and so on, so they sort in the order in
    // which they were taken.
    static int count = 1000;
    if (folder.empty()) return "";
    const std::string file = folder + "/" + where + kind + std::to_string(++count) + ".png";
    screen::savePng(file);
    return file;
}

static std::string inOneLine(std::string text) {
    std::ranges::replace(text, '\n', '|');
    return text;
}

static std::string quoted(const Text& text) { return '"' + inOneLine(text.text) + '"'; }

void complain(const std::string& fault) {
    // The set holds the fault without `where`, so the same words count once, and faultsFound()
    // gives the number of different faults.
    if (!faults.insert(fault).second) return;
    std::printf("%s: %s %s\n", where.c_str(), fault.c_str(), savePicture("-fault").c_str());
    std::fflush(stdout);
}

int faultsFound() { return int(faults.size()); }

// ---- Words ----

// For the folder. Words that differ only in their figures, or in the cursor, are the same.
static void remember(const Text& text) {
    if (folder.empty()) return;
    // "Round 1" and "Round 12" both shrink to "Round ", so the list gets only the first of them,
    // with its figures.
    static const std::regex figures(R"(\d| <)");
    if (wordsKnown.insert(std::regex_replace(text.text, figures, "")).second)
        std::ofstream(folder + "/" + where + ".txt", std::ios::app) << inOneLine(text.text) << '\n';
}

static void readWords(const Text& text) {
    // The font belongs to the key because a sign may be there in one font and lacking in another.
    static std::set<std::pair<std::string, int>> known;
    if (!known.emplace(text.text, text.font).second) return;

    // Finds, for example, UI_Common_Yes, {0}, {icon:accept}, [/c], [c_red] and [sGlove, 0], which
    // should have been replaced or obeyed before drawing.
    static const std::regex raw(R"(\b(UI|D|EMAIL|NEWS|MSG|ERR)_\w|\{\w|\[(/\w|c_|\w+, ?\d+\]))");
    if (std::regex_search(text.text, raw)) complain("a key, a place or a tag in " + quoted(text));
    for (std::size_t at = 0; at < text.text.size();) {
        const std::size_t begin = at;
        const char32_t sign = nextSign(text.text, at);
        if (sign != '\n' && sign != U'\uFFFC' && engine::letter(fonts[text.font], sign).isLacking)
            complain("no letter " + text.text.substr(begin, at - begin) + " for " + quoted(text));
    }
}

// ---- Places ----

static bool holds(const Rect& outer, const Rect& inner) {
    return inner.left >= outer.left - slack && inner.right <= outer.right + slack &&
           inner.top >= outer.top - accent && inner.bottom <= outer.bottom + accent;
}

// Where the two don't meet, the right edge comes out left of the left one, or the bottom above the
// top, and isRoomy() refuses that.
static Rect common(const Rect& one, const Rect& other) {
    return {std::max(one.left, other.left), std::max(one.top, other.top),
            std::min(one.right, other.right), std::min(one.bottom, other.bottom)};
}

static bool isRoomy(const Rect& place) {
    return widthOf(place) > slack && heightOf(place) > accent;
}

static bool hide(Drawn drawn, const Rect& place) {
    // One panel has to cover the place by itself; several that cover it together don't count.
    return std::ranges::any_of(
        drawn, [&](const Text& one) { return one.isPanel() && holds(one.box, place); });
}

// A word may lie over the touch pad, but it isn't written on the button there.
static bool isTouchPads(const Rect& box) {
    const Ref<oTouchControls> pad = first<oTouchControls>();
    return pad && std::ranges::any_of(pad->controls, [&](const TouchDef& one) {
               return std::hypot(centreOf(box) - one.cx, middleOf(box) - one.cy) < 4;
           });
}

// The panel that a text is written on: the last one under its middle. What fills a bar is none.
static const Rect* groundOf(const Text& text, Drawn before) {
    const Rect middle = area(centreOf(text.ink), middleOf(text.ink), 0, 0);
    const Rect* ground = nullptr;
    for (const Text& one : before) {
        if (!one.isPanel() || !holds(inset(one.box, 4), middle) || isTouchPads(one.box)) continue;
        // A panel 16 high inside a bar 20 high is taken for the filling, as 20 <= 16 + 6, and the
        // bar stays the ground. Else a text would seem to outgrow a bar that is half full.
        const bool fillsBar = ground && heightOf(*ground) <= heightOf(one.box) + 6 &&
                              holds(*ground, one.box) && heightOf(one.box) < 32;
        if (heightOf(one.box) > 400)
            ground = nullptr;  // scenery
        else if (!fillsBar)
            ground = &one.box;
    }
    return ground;
}

static void readPlace(const Text& text, Drawn before) {
    const double beyond = textsRoll ? 100 : 0;
    if (!holds({0, -beyond, canvasWidth, canvasHeight + beyond}, text.ink))
        return complain("off the canvas: " + quoted(text));
    if (const Rect* ground = groundOf(text, before);
        ground && !textsRoll && !holds(*ground, text.ink))
        complain("outgrows its box of " + std::to_string(int(widthOf(*ground))) + " x " +
                 std::to_string(int(heightOf(*ground))) + ": " + quoted(text));
    // The studio's "BY", and the prompt over the control diagram.
    const bool isMeantSmall = text.text == "BY" || text.scale == 0.625;
    // The 0.01 lets a text of just 0.7 pass in spite of rounding. 0.625 is five eighths, which a
    // double holds exactly, so it can be compared with ==.
    if (text.scale * text.shown < smallest - 0.01 && !isMeantSmall)
        complain("squeezed: " + quoted(text));
}

// ---- Frame by frame ----

namespace {

class oProofreader : public Instance {
public:
    void onCreate() override { persistent = true; }

    void onBeginUpdate() override {
        const Drawn drawn = drawnTexts::withPanels();
        std::vector<std::size_t> resting;
        for (std::size_t i = 0; i < drawn.size(); ++i) {
            const Text& text = drawn[i];
            if (text.isPanel()) continue;
            readWords(text);
            // Needs the same words at the same place in both frames before, so a text is judged
            // from its third frame on.
            if (!stoodIn(lastFrame, text) || !stoodIn(frameBefore, text)) continue;
            remember(text);
            readPlace(text, drawn.first(i));
            for (const std::size_t under : resting) {
                const Rect both = common(drawn[under].ink, text.ink);
                // The search for a panel begins at the lower text, so a panel between the two
                // excuses the overlap, and so does one drawn later over both. Equal words may lie
                // on each other.
                if (isRoomy(both) && drawn[under].text != text.text &&
                    !hide(drawn.subspan(under), both))
                    complain(quoted(text) + " overlaps " + quoted(drawn[under]));
            }
            resting.push_back(i);
        }
        // Must come last: the loop above compares this frame with the two before it, which move on
        // by one here.
        frameBefore = std::exchange(lastFrame, drawnTexts::onScreen());
    }

private:
    static bool stoodIn(Drawn frame, const Text& text) {
        return std::ranges::any_of(frame, [&](const Text& before) {
            return before.text == text.text && std::abs(before.box.left - text.box.left) < 0.1 &&
                   std::abs(before.box.top - text.box.top) < 0.1;
        });
    }

    std::vector<Text> lastFrame, frameBefore;
};

}  // namespace

void beginProofreading(const std::string& name, const std::string& pictures) {
    where = name;
    folder = pictures;
    drawnTexts::isWatched = drawnTexts::notesPanels = true;
    create<oProofreader>();
}

void look(int count) {
    frames(count);
    static std::size_t knownBefore = 0;
    // Without a folder remember() adds nothing, so the set never grows and no picture is asked
    // for.
    if (std::exchange(knownBefore, wordsKnown.size()) < wordsKnown.size()) savePicture("-");
}
