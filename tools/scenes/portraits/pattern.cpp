/*
 * Turns rows of text into shapes on a sketch and prints the sketch on a picture. A row is first
 * read into a Stroke; its points go through a Placing to become an Area in pixels, and the verb
 * decides which operation of the sketch gets that area. Paints are looked up by name in the
 * materials that an Easel gathers when it is made. A row may also call for another pattern, which
 * is then traced with the same placing. The free functions trace and stamp wrap all this for a
 * single pattern.
 */
#include "pattern.h"

#include <algorithm>
#include <cmath>
#include <iostream>
#include <numbers>
#include <sstream>

#include "../drawings.h"
#include "wardrobe.h"

// Below this many pixels for a unit, wrinkles and stitches would only be dirt.
constexpr double fineScale = 0.85;

Point Placing::operator()(double x, double y, double forward) const {
    // 1 in the middle and 0 from halfWidth outwards, so only the middle follows the shift.
    // halfWidth must not be 0.
    const double roundness = std::max(0.0, 1 - x * x / (halfWidth * halfWidth));
    const double hanging = std::max(0.0, y - firm) / 40;
    // The swing is in pixels, unscaled, and grows with the square: a swing of 4 moves a point 40
    // below `firm` by 4, one 80 below by 16. A `forward` of 12 doubles the shift in the middle.
    const double px = (x + shift * (roundness + forward / 12)) * xscale + swing * hanging * hanging;
    const double py = y * yscale;
    const double angle = tilt * std::numbers::pi / 180;
    return {origin.x + px * std::cos(angle) - py * std::sin(angle),
            origin.y + px * std::sin(angle) + py * std::cos(angle)};
}

[[noreturn]] static void refuse(const std::string& word) {
    // paint relies on this not returning: after its check it uses the iterator.
    std::cerr << "a pattern says \"" << word << "\", which means nothing\n";
    std::exit(1);
}

namespace {
// A point as it is written. The third number is a rod's radius, else how far the point stands out.
struct Mark {
    double x = 0, y = 0, third = 0;
    bool corner = false;
};

// A row of a pattern: [fine] [both] VERB PAINT [PAINT] [lift N] [SHAPE] POINT...
struct Stroke {
    bool fine = false, both = false;
    double lift = 1.5;
    std::string verb, shape;
    std::vector<std::string> paints;
    std::vector<Mark> marks;
};
}  // namespace

static Stroke strokeOf(const std::string& row) {
    constexpr std::string_view shapes[] = {"mirrored", "sharp", "box", "oval", "rod", "line"};
    Stroke stroke;
    std::istringstream words(row);
    for (std::string word; words >> word;) {
        Mark mark{.corner = word.back() == '!'};
        // "12,5!" gives two numbers, as reading stops at the mark, and "12,5,3" gives three. A
        // word such as "skin" gives none and falls through to the tests below.
        if (std::sscanf(word.c_str(), "%lf,%lf,%lf", &mark.x, &mark.y, &mark.third) >= 2)
            stroke.marks.push_back(mark);
        else if (word == "fine")
            stroke.fine = true;
        else if (word == "both")
            stroke.both = true;
        else if (word == "lift")
            words >> stroke.lift;
        else if (std::ranges::count(shapes, word))
            stroke.shape = word;
        else if (stroke.verb.empty())
            stroke.verb = word;
        else
            stroke.paints.push_back(word);
    }
    // For "with", the words of the pattern's name are gathered as paints, so this also makes sure
    // that there is a name. Other verbs need the two points that spelledOut reads unasked.
    if (stroke.paints.empty() || (stroke.verb != "with" && stroke.marks.size() < 2)) refuse(row);
    return stroke;
}

// The knots of the shapes that are written shorter than they are.
static std::vector<Mark> spelledOut(const Stroke& stroke) {
    std::vector<Mark> marks = stroke.marks;
    const Mark a = marks[0], b = marks[1];
    if (stroke.shape == "box") {
        marks = {{a.x, a.y, a.third, true},
                 {b.x, a.y, a.third, true},
                 {b.x, b.y, a.third, true},
                 {a.x, b.y, a.third, true}};
    } else if (stroke.shape == "oval") {
        // The first point is the centre, the second holds the two radii: 0,0 10,5 has knots at
        // 10,0 and 0,5.
        marks.clear();
        for (int hour = 0; hour < 12; ++hour) {
            const double angle = hour * std::numbers::pi / 6;
            marks.push_back({a.x + b.x * std::cos(angle), a.y + b.y * std::sin(angle), a.third});
        }
    } else if (stroke.shape == "mirrored") {
        // Backwards, so that the outline runs on down the other side. Points on the axis aren't
        // doubled: 0,0 5,10 0,20 gains only -5,10.
        for (auto mark = stroke.marks.rbegin(); mark != stroke.marks.rend(); ++mark)
            if (mark->x != 0) marks.push_back({-mark->x, mark->y, mark->third, mark->corner});
    } else if (stroke.shape == "sharp") {
        for (Mark& mark : marks) mark.corner = true;
    }
    return marks;
}

static Disc jointOf(const Mark& mark, const Placing& placing) {
    const Point at = placing(mark.x, mark.y);
    // Thin rods keep a radius of 0.6 pixels at small sizes, and a mirrored placing must not make
    // it negative.
    return {at.x, at.y, std::max(0.6, mark.third * std::abs(placing.xscale))};
}

static Area areaOf(const Stroke& stroke, const Placing& placing) {
    if (stroke.shape == "rod") {
        std::vector<Disc> joints;
        for (const Mark& mark : stroke.marks) joints.push_back(jointOf(mark, placing));
        return Area::rod(joints);
    }
    std::vector<Knot> knots;
    for (const Mark& mark : spelledOut(stroke))
        knots.push_back({placing(mark.x, mark.y, mark.third), mark.corner});
    return stroke.shape == "line" ? Area::along(knots) : Area::inside(knots);
}

Easel::Easel(const Image& like, Materials own) : sketch(like), materials(std::move(own)) {
    // insert keeps what is there already, so `own` wins over the wardrobe where both have a name.
    materials.insert(std::begin(wardrobe), std::end(wardrobe));
    for (const PaletteEntry& entry : palette)
        materials[":" + std::string(entry.name)].fill(entry.colour);
}

Paint Easel::paint(const std::string& word) {
    const std::size_t dot = word.find('.');
    const auto material = materials.find(word.substr(0, dot));
    if (material == materials.end()) refuse(word);
    return {&material->second, dot == word.npos ? tone::base : word[dot + 1] - '0'};
}

void Easel::stroke(const std::string& row, const Placing& placing) {
    Stroke stroke = strokeOf(row);
    const double scale = std::abs(placing.xscale);
    if (stroke.fine && scale < fineScale) return;
    // Only `fine` has an effect on such a row. A pattern must not lead back to itself, or this
    // would not end.
    if (stroke.verb == "with") return trace(row.substr(row.find("with ") + 5), placing);

    const Paint first = paint(stroke.paints.front()), last = paint(stroke.paints.back());
    for (int side = 0; side < (stroke.both ? 2 : 1); ++side) {
        const Area area = areaOf(stroke, placing);
        if (stroke.verb == "form") {
            sketch.form(area, *first.material, stroke.lift * scale);
        } else if (stroke.verb == "limb") {
            Disc root = jointOf(stroke.marks[0], placing);
            // Somewhat wider than the limb's first joint: a radius of 10 pixels becomes 13.
            root.r = root.r * 1.15 + 1.5;
            sketch.form(area, *first.material, stroke.lift * scale, root);
        } else if (stroke.verb == "curls") {
            sketch.curls(area, *first.material, stroke.lift * scale);
        } else if (stroke.verb == "flat") {
            sketch.flat(area, first);
        } else if (stroke.verb == "shade") {
            sketch.darken(area, first);
        } else if (stroke.verb == "light") {
            sketch.brighten(area, first);
        } else if (stroke.verb == "dye") {
            sketch.dye(area, *first.material, *last.material);
        } else {
            refuse(stroke.verb);
        }
        // Mirrored in the pattern's own units, before the placing, so the second side shares the
        // tilt and the shift.
        for (Mark& mark : stroke.marks) mark.x = -mark.x;
    }
}

void Easel::trace(const std::string& pattern, const Placing& placing, std::size_t layer) {
    const std::vector<Rows>& layers = drawing(pattern);
    if (layer >= layers.size()) return;
    for (const std::string& row : layers[layer]) stroke(row, placing);
}

void trace(Image& on, const std::string& pattern, std::size_t layer) {
    Easel easel(on);
    // The default placing makes one unit one pixel. At that scale fine rows are drawn too.
    easel.trace(pattern, {}, layer);
    easel.sketch.print(on);
}

void stamp(Image& on, const std::string& pattern, const Placing& placing, Materials own) {
    Easel easel(on, std::move(own));
    easel.trace(pattern, placing);
    easel.sketch.print(on);
}
