/*
 * Draws and measures texts with one shared pen: a function sets alignment, colour or font on it,
 * calls draw::text or draw::markup, and what it does not put back stays for the next caller. Texts
 * for a width pass through wrapText, which brings company to a lonely last word, asks LocWrap for
 * the breaks of the language, and keeps the result. Hence the font has to be set before a text is
 * measured or wrapped. Labels with buttons go on from the width that was drawn before.
 */
#include "text/draw_text.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <vector>

#include "engine/clock.h"
#include "engine/num.h"
#include "input/glyphs.h"
#include "input/tap_areas.h"

static void align(Align halign, Align valign) {
    pen.halign = halign;
    pen.valign = valign;
}

// ---- Line breaks ----

static double heightOf(std::string_view text, double width) {
    // LocWrap comes first because it puts breaks into Chinese and Japanese; in other languages the
    // width given to markupSize does the wrapping.
    return markupSize(LocWrap(text, width), {.width = width}).height;
}

// Takes one paragraph without line breaks. If its height falls when the last piece is left out,
// that piece stands alone on the last line, and an earlier break is put in to bring company down
// to it.
static std::string withoutLoner(std::string_view paragraph, double width) {
    const std::vector<std::string_view> all = pieces(paragraph);
    const auto beginOf = [&](std::size_t piece) { return all[piece].data() - paragraph.data(); };
    const double height = heightOf(paragraph, width);
    const std::size_t last = all.size() - 1;
    // With fewer than three pieces nobody can come along without emptying the line above.
    if (last < 2 || heightOf(paragraph.substr(0, beginOf(last)), width) == height)
        return std::string(paragraph);

    // Who stands before the last comes along, and with him what belongs to him.
    for (std::size_t piece = last - 1; piece > 0; --piece) {
        const std::string both = std::string(all[piece - 1]).append(all[piece]);
        // At a width of 1 the pen breaks wherever it can. If the pair is no higher then than
        // unwrapped, nothing parts the two, and the search goes one piece further back.
        if (markupSize(both, {.width = 1}).height == markupSize(both).height) continue;
        std::string lines(paragraph.substr(0, beginOf(piece)));
        // The blanks before the new break go; if nothing else is there, npos + 1 is 0 and lines
        // becomes empty.
        lines.resize(lines.find_last_not_of(' ') + 1);
        lines.append("\n").append(paragraph.substr(beginOf(piece)));
        // Only the nearest possible break is tried. If it changes the height, the paragraph stays
        // as it was.
        if (heightOf(lines, width) == height) return lines;
        break;
    }
    return std::string(paragraph);
}

std::string wrapText(std::string_view text, double width) {
    if (width <= 0) return std::string(text);
    static std::unordered_map<std::string, std::string> wrapped;  // by font, width and text
    // Cleared before the insertion, since lines below refers into the map. Callers get a copy, so
    // clearing takes nothing from them.
    if (wrapped.size() > 1000) wrapped.clear();
    std::string key = std::to_string(pen.font) + " " + std::to_string(width) + " ";
    const auto [place, isNew] = wrapped.try_emplace(key.append(text));
    std::string& lines = place->second;
    if (!isNew) return lines;
    // Each paragraph is wrapped by itself and keeps the break behind it. For the last one find
    // gives npos, and substr then takes all that is left.
    for (std::string_view rest = text;;) {
        const std::size_t end = rest.find('\n');
        lines += LocWrap(withoutLoner(rest.substr(0, end), width), width);
        if (end == rest.npos) return lines;
        lines += '\n';
        rest.remove_prefix(end + 1);
    }
}

// ---- Texts ----

void Text(double x, double y, Align halign, Align valign, int colour, std::string_view text) {
    align(halign, valign);
    pen.colour = colour;
    draw::text(x, y - 1, text);
    pen.colour = white;
}

void TextShadow(double x, double y, Align halign, Align valign, int colour, int shadowColour,
                std::string_view text, double offset) {
    // The shadow goes first, so that the letters cover it.
    Text(x, y + offset, halign, valign, shadowColour, text);
    Text(x, y, halign, valign, colour, text);
}

void TextShadowExt(double x, double y, Align halign, Align valign, int colour, int shadowColour,
                   std::string_view text, double separation, double width, double offset) {
    align(halign, valign);
    // Wrapped once for both passes, and drawn with the same width, as the pen itself breaks the
    // languages that LocWrap leaves alone.
    const std::string lines = wrapText(text, width);
    const draw::TextLook look{.width = width, .separation = separation};
    pen.colour = shadowColour;
    draw::text(x, y + offset - 1, lines, look);
    pen.colour = colour;
    draw::text(x, y - 1, lines, look);
    pen.colour = white;
}

void TextShadowMarkup(double x, double y, Align halign, Align valign, int colour, int shadowColour,
                      std::string_view text, double offset) {
    align(halign, valign);
    pen.colour = shadowColour;
    draw::markup(x, y + offset - 1, text, {.shadow = true});
    pen.colour = colour;
    draw::markup(x, y - 1, text);
    pen.colour = white;
}

void takeTapsOnPrompt(double x, double y, Align halign, std::string_view text) {
    constexpr double finger = 8;  // it needs more room than the letters
    // Measured in the font that the pen has now. A centred text 100 wide at x 400 begins at 350,
    // and with the finger's room its area runs from 342 to 458.
    const auto [width, height] = markupSize(text);
    const double left = x - (halign == Align::right    ? width
                             : halign == Align::centre ? width / 2
                                                       : 0);
    tapButton(Verb::start, {left - finger, y - finger, left + width + finger, y + height + finger});
}

// ---- Texts with a value ----

// A text in two, before and behind its "{0}".
static std::pair<std::string, std::string> aroundValue(std::string_view key) {
    constexpr std::string_view place = "{0}";
    const std::string text = Loc(key);
    const std::size_t at = text.find(place);
    // Without a place for it, the value follows the whole text.
    if (at == text.npos) return {text, ""};
    return {text.substr(0, at), text.substr(at + place.size())};
}

void TextShadowLocValue(double x, double y, Align halign, std::string_view key,
                        const LocValue& value, int valueColour, int textColour, int shadowColour) {
    auto [head, tail] = aroundValue(key);
    std::string middle = value.text;
    // A dollar sign before the place takes the value's colour: "Cash: ${0}" becomes "Cash: " and
    // "$250".
    if (head.ends_with('$')) {
        head.pop_back();
        middle = '$' + value.text;
    }
    const double headWidth = textSize(head).width, middleWidth = textSize(middle).width;
    const double width = headWidth + middleWidth + textSize(tail).width;
    // Rounded down, so that a whole x stays whole: a width of 101 moves it by 50.
    if (halign == Align::centre) x -= std::floor(width / 2);
    if (halign == Align::right) x -= width;
    const auto piece = [&](int colour, const std::string& text) {
        TextShadow(x, y, Align::left, Align::top, colour, shadowColour, text);
    };
    piece(textColour, head);
    x += headWidth;
    piece(valueColour, middle);
    x += middleWidth;
    piece(textColour, tail);
}

void DrawLabelValueRow(double x1, double x2, double y, std::string_view key, const LocValue& value,
                       Font font) {
    // The caller's alignment and font, put back at the end.
    const Align halign = pen.halign, valign = pen.valign;
    const Font before = penFont();
    auto [label, tail] = aroundValue(key);
    // Blanks around the place go, since the columns already part label and value. "Reach: {0} cm"
    // gives "Reach:" at the left and, for 72, "72 cm" at the right, with the blank before the unit
    // added again below.
    label.resize(label.find_last_not_of(' ') + 1);
    tail.erase(0, tail.find_first_not_of(' '));
    LocSetFont(font);
    align(Align::left, Align::top);
    draw::text(x1, y, label);
    pen.halign = Align::right;
    draw::text(x2, y, tail.empty() ? value.text : value.text + " " + tail);
    LocSetFont(before);
    align(halign, valign);
}

// ---- Texts in a field ----

// How far a long text has moved to the left by now: it stays, moves, stays and moves back.
static double scrolled(double overflow, double speed, double hold) {
    // The way in milliseconds. With an overflow of 40, a speed of 20 and a hold of 1500 it takes
    // 2000, and a round 7000: half way out at 2500, at the end from 3500 to 5000, half way back at
    // 6000.
    const double travel = overflow / speed * 1000;
    const double time = std::fmod(gameClock.milliseconds(), 2 * (hold + travel));
    const double moved = std::min(time - hold, 2 * (hold + travel) - time);
    return num::round(num::clamp(moved / travel, 0, 1) * overflow);
}

void TextScrollFit(double x, double y, double width, int colour, std::string_view text,
                   int shadowColour, double speed, double hold) {
    const Size size = textSize(text);
    const double overflow = size.width - width;
    const Rect clip = pen.clip;
    if (num::gt(overflow, 0)) {
        const Transform& t = pen.transform;
        // The clip is in transformed coordinates, so the field goes through the pen's transform.
        // It is cut with the clip that was set, so that nothing shows outside that one.
        pen.clip = {std::max(clip.left, t.x + t.xx * x), std::max(clip.top, t.y + t.yy * (y - 1)),
                    std::min(clip.right, t.x + t.xx * (x + width)),
                    std::min(clip.bottom, t.y + t.yy * (y + size.height + 2))};
        x -= scrolled(overflow, speed, hold);
    }
    if (shadowColour != noShadow) Text(x, y + 1, Align::left, Align::top, shadowColour, text);
    Text(x, y, Align::left, Align::top, colour, text);
    pen.clip = clip;
}

double TextFitScale(std::string_view text, double width, double height, double minScale,
                    double step, double separation) {
    // A smaller scale leaves more room to wrap in: at 0.5 a box 300 wide holds lines of 600. The
    // first scale that fits is the largest of those tried, and step has to be above 0. minScale
    // itself is not measured, so a text may still overflow at it.
    for (double scale = 1; num::gt(scale, minScale); scale -= step) {
        const draw::TextLook look{.width = width / scale, .separation = separation};
        const Size size = textSize(wrapText(text, look.width), look);
        if (num::le(size.width * scale, width) && num::le(size.height * scale, height))
            return scale;
    }
    return minScale;
}

double LocWidth(std::string_view key, Font font) { return LocStringWidth(Loc(key), font); }

double LocStringWidth(std::string_view text, Font font) {
    const Font before = penFont();
    LocSetFont(font);
    const double width = textSize(text).width;
    LocSetFont(before);
    return width;
}

// ---- Pictures of buttons ----

double DrawVerbIcon(Verb verb, double x, double y, double yOffset, int player, double alpha) {
    const Glyph glyph = glyphOf(verb, player);
    if (glyph.sheet) {
        draw::sprite(glyph.sheet, glyph.frame, x, y + yOffset, {.alpha = alpha});
        return glyph.sheet->width;
    }
    if (glyph.text.empty()) return 0;
    // TextShadow has no alpha of its own, so the words get theirs through the pen. They also stand
    // at y itself, without yOffset.
    const double before = pen.alpha;
    pen.alpha = alpha;
    TextShadow(x, y, Align::left, Align::top, white, black, glyph.text);
    pen.alpha = before;
    return textSize(glyph.text).width;
}

double VerbIconWidth(Verb verb, Font font, int player) {
    // For words this agrees with what DrawVerbIcon returns only if the pen has the same font
    // there.
    const Glyph glyph = glyphOf(verb, player);
    return glyph.sheet ? glyph.sheet->width : LocStringWidth(glyph.text, font);
}

void DrawNavLabelWithIcon(double x, double y, std::string_view key, Verb verb, double gap,
                          double iconYOffset, Font font, std::optional<Verb> verb2, int player) {
    const Font before = penFont();
    const std::string label = Loc(key);
    LocSetFont(font);
    TextShadow(x, y, Align::left, Align::top, white, black, label);
    x += textSize(label).width + gap;
    x += DrawVerbIcon(verb, x, y, iconYOffset, player);
    if (!glyphOf(verb, player).sheet) x += textSize(" ").width;  // words need a gap
    if (verb2) DrawVerbIcon(*verb2, x, y, iconYOffset, player);
    LocSetFont(before);
}

static void drawNavHint(std::string_view text, double x, double y, Align halign) {
    // Hints are centred on their y, unlike the labels above, whose y is the top.
    const Align alignment[] = {pen.halign, pen.valign};
    align(halign, Align::middle);
    draw::markup(x, y, text);
    align(alignment[0], alignment[1]);
}

void DrawNavHintLeftString(std::string_view text, double y, double x) {
    drawNavHint(text, x, y, Align::left);
}
void DrawNavHintRightString(std::string_view text, double y, double x) {
    drawNavHint(text, x, y, Align::right);
}
void DrawNavHintRight(std::string_view key, double y, double x) {
    DrawNavHintRightString(Loc(key), y, x);
}

// ---- Captions and gauges ----

void outline_transformed(double x, double y, int outlineColour, int fillColour,
                         std::string_view text, double xscale, double yscale, double angle,
                         Font font) {
    // This font stays the pen's afterwards.
    LocSetFont(font);
    const draw::TextLook look{.xscale = xscale, .yscale = yscale, .angle = angle};
    static constexpr int steps[][2] = {{1, 1},  {-1, -1}, {0, 1},  {1, 0},
                                       {0, -1}, {-1, 0},  {-1, 1}, {1, -1}};
    pen.colour = outlineColour;
    // The edge is the same text drawn eight times around its place, 2 units off times the scale,
    // so 3 at a scale of 1.5. The fill comes last and covers the middle.
    for (const auto& [right, down] : steps)
        draw::text(x + 2 * xscale * right, y + 2 * yscale * down, text, look);
    pen.colour = fillColour;
    draw::text(x, y, text, look);
    pen.colour = white;
}

void Draw_Pie(double x, double y, double value, double max, int colour, double radius,
              double alpha) {
    if (num::le(value, 0)) return;
    // A full disc has 60 sections of 6 degrees; max has to be above 0. A quarter, 15 sections,
    // ends at 90 + 90 = 180 degrees, the left. A section begun but not finished is not drawn.
    const double sections = value / max * 60;
    // Beyond one section the shape has its centre and at least two points on the rim.
    if (num::gt(sections, 1)) {
        pen.colour = colour;
        pen.alpha = alpha;
        Shape pie;
        pie.add(x, y);
        for (int i = 0; num::le(i, sections); ++i) {
            const double angle = (90 + 6 * i) * M_PI / 180;
            pie.add(x + radius * std::cos(angle), y - radius * std::sin(angle));
        }
        draw::fill(pie);
    }
    // Set to 1 whatever it was before.
    pen.alpha = 1;
}
