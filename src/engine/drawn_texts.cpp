#include "engine/drawn_texts.h"

#include <map>

using namespace engine;
using drawnTexts::Text;

bool drawnTexts::isWatched = false;

// By the texture that they lie on: a surface's in its pixels, the window's on the canvas.
static std::map<unsigned, std::vector<Text>> texts;
constexpr unsigned window = 0;

static bool meet(const Rect& one, const Rect& other) {
    return one.left < other.right && other.left < one.right && one.top < other.bottom &&
           other.top < one.bottom;
}

// Where a box within `from` lands when `from` is stretched to fill `to`.
static Rect stretched(const Rect& box, const Rect& from, const Rect& to) {
    const double xscale = (to.right - to.left) / (from.right - from.left);
    const double yscale = (to.bottom - to.top) / (from.bottom - from.top);
    return {to.left + (box.left - from.left) * xscale, to.top + (box.top - from.top) * yscale,
            to.left + (box.right - from.left) * xscale, to.top + (box.bottom - from.top) * yscale};
}

// The upright box round one that may be turned or mirrored.
static Rect bounds(const Placing& placing, const Rect& box) {
    const Placing a = placing.at(box.left, box.top), b = placing.at(box.right, box.top),
                  c = placing.at(box.left, box.bottom), d = placing.at(box.right, box.bottom);
    const auto [left, right] = std::minmax({a.x, b.x, c.x, d.x});
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y, d.y});
    return {left, top, right, bottom};
}

// A shadow or an outline is the same text just before, a little aside.
static bool liesUnder(const Text& before, const Text& text) {
    const double width = text.box.right - text.box.left, height = text.box.bottom - text.box.top;
    const double near = std::min(width, height / 2);
    return before.text == text.text && std::abs(before.box.left - text.box.left) <= near &&
           std::abs(before.box.top - text.box.top) <= height / 2;
}

void drawnTexts::noteText(std::string text, const Placing& placing, const Rect& box) {
    const Target& target = currentTarget();
    Rect seen = bounds(placing, box);
    if (!meet(seen, pen.clip) || !meet(seen, target.view)) return;
    seen = {std::max(seen.left, pen.clip.left), std::max(seen.top, pen.clip.top),
            std::min(seen.right, pen.clip.right), std::min(seen.bottom, pen.clip.bottom)};
    if (target.texture.name != window)
        seen = stretched(seen, target.view, {0, 0, double(target.width), double(target.height)});

    Text noted{std::move(text), seen};
    std::vector<Text>& there = texts[target.texture.name];
    while (!there.empty() && liesUnder(there.back(), noted)) there.pop_back();
    there.push_back(std::move(noted));
}

void drawnTexts::noteSurface(const Texture& surface, const Rect& part, const Placing& placing,
                             const Rect& area) {
    const Target& target = currentTarget();
    if (surface.name == target.texture.name) return;
    // A copy that fills the target stands for emptying it.
    const Rect filled = bounds(placing, area);
    if (pen.blend == blend::off && filled.left <= target.view.left + 1 &&
        filled.top <= target.view.top + 1 && filled.right >= target.view.right - 1 &&
        filled.bottom >= target.view.bottom - 1) {
        forget(target.texture);
    }
    for (const auto& [text, box] : texts[surface.name]) {
        if (meet(box, part)) noteText(text, placing, stretched(box, part, area));
    }
}

void drawnTexts::forget(const Texture& emptied) {
    if (isWatched) texts.erase(emptied.name);
}

std::vector<Text> drawnTexts::onScreen() { return texts[window]; }
