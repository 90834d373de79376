/*
 * Turns the font that a screen asks for into the one drawn in the current language, and breaks
 * lines where a language has no spaces. LocSetFont goes through LocFont, which looks up the
 * language's swap and the font's class. LocWrap measures pieces in the pen's font, so that has to
 * be set first, and it keeps its results until refreshFonts, which has to follow a change of
 * language.
 */
#include "text/fonts.h"

#include <unordered_map>
#include <vector>

#include "engine/draw.h"
#include "engine/fonts.h"
#include "engine/num.h"
#include "engine/utf8.h"
#include "text/terms.h"

// ---- Fonts ----

enum Class { small, large, body, caps, none };

// The class of a font that screens ask for. Those from 3 to 19 stand in for others.
static Class classOf(int font) {
    // The index is the font's number.
    static constexpr Class classes[] = {
        large, large, small, none,  none,  none,  none,  none,  none,  none, none, none,
        none,  none,  none,  none,  none,  none,  none,  none,  caps,  body, body, small,
        large, large, small, large, small, small, small, small, small, large};
    static_assert(std::size(classes) == 34);
    return font >= 0 && font < int(std::size(classes)) ? classes[font] : none;
}

// The fonts are indexed by Class, so both orders belong together. In Russian Font::title, 25, is
// large and becomes 10.
struct Swap {
    std::string_view language;
    int fonts[4];    // small, large, body, capitals
    int smallPrint;  // for Font::small, whose rows lie too close for the others
};
static constexpr Swap swaps[] = {
    {"ru", {15, 10, 3, 8}, 15},       {"tr", {15, 10, 3, 9}, 15},  {"zh-hans", {18, 13, 6, 18}, 36},
    {"zh-hant", {19, 14, 7, 19}, 37}, {"ja", {16, 11, 4, 16}, 34}, {"ko", {17, 12, 5, 17}, 35},
};

static const Swap* currentSwap() {
    const std::string& language = LocGetLanguage();
    for (const Swap& swap : swaps) {
        if (swap.language == language) return &swap;
    }
    return nullptr;
}

bool LocUsesSwapFonts() { return currentSwap(); }

int LocFont(Font font) {
    const Swap* swap = currentSwap();
    // Asked before the classes: others of class small, such as Font::ringside, take 16 in
    // Japanese, and only this one 34.
    if (swap && font == Font::small) return swap->smallPrint;
    const Class size = classOf(int(font));
    return swap && size != none ? swap->fonts[size] : int(font);
}

Font penFont() { return Font(pen.font); }

static Font askedFont = Font::caps;  // not the one that stands in for it

void LocSetFont(Font font) {
    askedFont = font;
    pen.font = LocFont(font);
}

// ---- Line breaks ----

static std::unordered_map<std::string, std::string> wrapped;  // by font, width and text

void refreshFonts() {
    // The keys do not name the language, so old breaks would be found again.
    wrapped.clear();
    LocSetFont(askedFont);
}

static bool breaksAnywhere() {
    const std::string& language = LocGetLanguage();
    return language == "ja" || language == "zh-hans" || language == "zh-hant";
}

// The pieces are views into the paragraph and together give all of it, blanks included. An empty
// paragraph gives one empty piece.
std::vector<std::string_view> pieces(std::string_view paragraph) {
    std::vector<std::string_view> all;
    char32_t before = 0;
    std::size_t begin = 0;
    bool inTag = false;
    for (std::size_t at = 0; at < paragraph.size();) {
        const std::size_t here = at;
        const char32_t sign = nextSign(paragraph, at);
        if (here > begin && !inTag && mayBreak(before, sign)) {
            all.push_back(paragraph.substr(begin, here - begin));
            begin = here;
        }
        before = sign;
        // A line may break before "[" or behind "]", but not between them.
        inTag = sign == '[' || (inTag && sign != ']');
    }
    all.push_back(paragraph.substr(begin));
    return all;
}

static std::string_view withoutSpacesAtStart(std::string_view text) {
    return text.substr(std::min(text.find_first_not_of(' '), text.size()));
}
static std::string_view withoutSpacesAtEnd(std::string_view text) {
    return text.substr(0, text.find_last_not_of(' ') + 1);
}

static std::string wrap(std::string_view paragraph, double width) {
    std::string lines, line;
    for (std::string_view piece : pieces(paragraph)) {
        const std::string longer = line + std::string(piece);
        // Blanks at the end do not count. An empty line takes a piece of any width, so one that is
        // too wide gets a line to itself.
        if (!line.empty() && num::gt(markupSize(withoutSpacesAtEnd(longer)).width, width)) {
            lines.append(withoutSpacesAtEnd(line)).append("\n");
            line = withoutSpacesAtStart(piece);
        } else {
            line = longer;
        }
    }
    return lines + line;
}

std::string LocWrap(std::string_view text, double width) {
    if (width <= 0 || !breaksAnywhere()) return std::string(text);
    std::string key = std::to_string(pen.font) + " " + std::to_string(width) + " ";
    const auto [place, isNew] = wrapped.try_emplace(key.append(text));
    std::string& lines = place->second;
    if (!isNew) return lines;
    for (std::string_view rest = text;;) {
        const std::size_t end = rest.find('\n');
        lines += wrap(rest.substr(0, end), width);
        if (end == rest.npos) return lines;
        lines += '\n';
        rest.remove_prefix(end + 1);
    }
}
