/*
 * Follows texts from the surface they were drawn on to the window. noteText() turns a text's box
 * into an upright, clipped one and appends it to the list of the current target's texture. When a
 * surface is drawn, noteSurface() sends its texts through noteText() again, so they move on to the
 * next target with the right size and place. Panels share these lists as entries with an empty
 * text, which keeps the order of drawing.
 */
#include "engine/drawn_texts.h"

#include <functional>
#include <map>

using namespace engine;
using drawnTexts::Text;

bool drawnTexts::isWatched = false, drawnTexts::notesPanels = false;

// By the texture that they lie on: a surface's in its pixels, the window's on the canvas.
static std::map<unsigned, std::vector<Text>> texts;
constexpr unsigned window = 0;

// Boxes that only share an edge don't meet.
static bool meet(const Rect& one, const Rect& other) {
    return one.left < other.right && other.left < one.right && one.top < other.bottom &&
           other.top < one.bottom;
}

// Where a box within `from` lands when `from` is stretched to fill `to`.
static Rect stretched(const Rect& box, const Rect& from, const Rect& to) {
    // `from` needs a width and a height, as both are divided by. If 0 to 100 is stretched to 0 to
    // 200, a box from 10 to 30 lands at 20 to 60.
    const double xscale = (to.right - to.left) / (from.right - from.left);
    const double yscale = (to.bottom - to.top) / (from.bottom - from.top);
    return {to.left + (box.left - from.left) * xscale, to.top + (box.top - from.top) * yscale,
            to.left + (box.right - from.left) * xscale, to.top + (box.bottom - from.top) * yscale};
}

static void stretch(Text& text, const Rect& from, const Rect& to) {
    text.box = stretched(text.box, from, to);
    text.ink = stretched(text.ink, from, to);
    // The letters' scale follows the width alone, even if the height is stretched differently.
    text.scale *= (to.right - to.left) / (from.right - from.left);
}

static Rect clipped(const Rect& box) {
    return {std::max(box.left, pen.clip.left), std::max(box.top, pen.clip.top),
            std::min(box.right, pen.clip.right), std::min(box.bottom, pen.clip.bottom)};
}

// The upright box round one that may be turned or mirrored.
static Rect bounds(const Placing& placing, const Rect& box) {
    // After a turn or a mirroring any corner can be the leftmost or topmost, so all four are
    // placed and compared.
    const Placing a = placing.at(box.left, box.top), b = placing.at(box.right, box.top),
                  c = placing.at(box.left, box.bottom), d = placing.at(box.right, box.bottom);
    const auto [left, right] = std::minmax({a.x, b.x, c.x, d.x});
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y, d.y});
    return {left, top, right, bottom};
}

// A shadow or an outline is the same text just before, a little aside.
static bool liesUnder(const Text& before, const Text& text) {
    const double width = text.box.right - text.box.left, height = text.box.bottom - text.box.top;
    // A text 100 wide and 20 high may be off by 10 each way. One only 4 wide may be off by 4
    // sideways, so that narrow texts further apart stay separate.
    const double near = std::min(width, height / 2);
    return before.text == text.text && std::abs(before.box.left - text.box.left) <= near &&
           std::abs(before.box.top - text.box.top) <= height / 2;
}

void drawnTexts::noteText(Text text, const Placing& placing) {
    const Target& target = currentTarget();
    const Rect whole = bounds(placing, text.box);
    // What lies wholly outside the clip rectangle or the view is never noted.
    if (!meet(whole, pen.clip) || !meet(whole, target.view)) return;
    text.box = clipped(whole);
    text.ink = clipped(bounds(placing, text.ink));
    text.scale *= std::hypot(placing.xx, placing.xy);
    // If 150 of 200 units are left, the share is 0.75. It is multiplied, since a text from a
    // surface may have been cut there before.
    if (text.box != whole)
        text.shown *= (text.box.right - text.box.left) / (whole.right - whole.left);
    // Lists of surfaces are kept in pixels, because noteSurface() compares them with a part given
    // in pixels.
    if (target.texture.name != window)
        stretch(text, target.view, {0, 0, double(target.width), double(target.height)});

    // An outline can consist of several copies, so all matching ones at the end of the list go and
    // the last drawn stays. Any other text or a panel in between ends the search.
    std::vector<Text>& there = texts[target.texture.name];
    while (!text.isPanel() && !there.empty() && liesUnder(there.back(), text)) there.pop_back();
    there.push_back(std::move(text));
}

void drawnTexts::notePanel(const Placing& placing, const Rect& box, double alpha) {
    // Something fainter than half, or blended in another way, lets what is under it show through
    // and so doesn't count as a panel.
    if (alpha >= 0.5 && pen.blend == blend::normal) noteText({"", box}, placing);
}

void drawnTexts::noteSurface(const Texture& surface, const Rect& part, const Placing& placing,
                             const Rect& area) {
    const Target& target = currentTarget();
    // Drawing a surface onto itself would add to the very list that the loop below walks through.
    if (surface.name == target.texture.name) return;
    // A copy that fills the target stands for emptying it.
    const Rect filled = bounds(placing, area);
    // With blending off the copy replaces what was there, so the old texts are gone. One unit of
    // slack allows for edges that don't quite reach the border.
    if (pen.blend == blend::off && filled.left <= target.view.left + 1 &&
        filled.top <= target.view.top + 1 && filled.right >= target.view.right - 1 &&
        filled.bottom >= target.view.bottom - 1) {
        forget(target.texture);
    }
    // Each text is copied, as the surface keeps its own for the next time it is drawn. noteText()
    // may add a new list to the map meanwhile, which leaves references to the others valid.
    for (Text text : texts[surface.name]) {
        if (!meet(text.box, part)) continue;
        // First from the surface's pixels to the area, since the placing applied by noteText()
        // starts from there.
        stretch(text, part, area);
        noteText(std::move(text), placing);
    }
}

void drawnTexts::forget(const Texture& emptied) {
    if (isWatched) texts.erase(emptied.name);
}

std::vector<Text> drawnTexts::onScreen() {
    // Works on a copy, so the panels stay in the window's own list.
    std::vector<Text> words = withPanels();
    std::erase_if(words, std::mem_fn(&Text::isPanel));
    return words;
}

// This is the live list, not a copy: later drawing changes it under whoever keeps the reference.
const std::vector<Text>& drawnTexts::withPanels() { return texts[window]; }
