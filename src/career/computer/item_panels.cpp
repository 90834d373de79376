/*
 * Draws the table of what a product does, and the picture of a meal. columnsOf turns a product's
 * stats into two lists, effects and vitals, without the zeros. productStatsHeight and
 * DrawProductStats both build on it, so the space a caller reserves matches the table that is
 * drawn. The table grows upwards from its bottom edge, and drawEffect fills one row at a time.
 */
#include "career/computer/item_panels.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "career/computer/window.h"
#include "career/world/items.h"
#include "career/world/meals.h"
#include "data/pictures/computer.h"
#include "engine/fonts.h"
#include "text/draw_text.h"
#include "text/letters.h"

constexpr double rowHeight = 13, underTable = 6;

namespace {
struct Effect {
    const char* key;
    double amount;
};
using Column = std::vector<Effect>;

struct TableColours {
    int head;
    double headAlpha;
    int lines, heading, label, gain, loss;
};
}  // namespace

// clang-format off
constexpr TableColours
    onPaper{rgb(226, 226, 226), 1,   rgb(192, 192, 192), rgb(64, 64, 64),    black, gainOnPaper, lossOnPaper},
    onDark {black,              0.5, rgb(128, 128, 128), rgb(192, 192, 192), white, ink::good,   rgb(231, 22, 22)};
// clang-format on

// Chinese, Japanese and Korean signs are higher than a row.
static Font tableFont() {
    return fonts[std::size_t(LocFont(Font::body))].isEastern ? Font::small : Font::body;
}

// An item without stats gives two empty columns. Since zeros are dropped, the columns may differ
// in length.
static std::array<Column, 2> columnsOf(int item) {
    const ProductEffect does = ProductStats(item).value_or(ProductEffect{});
    std::array columns{
        Column{{"UI_Common_Energy", does.energy}, {"UI_Common_Weight", does.weight}},
        Column{{"UI_Vitals_PartHead", does.head},
               {"UI_Vitals_PartBody", does.body},
               {"UI_Vitals_PartJaw", does.jaw}},
    };
    for (Column& column : columns)
        std::erase_if(column, [](const Effect& effect) { return effect.amount == 0; });
    return columns;
}

// The longer column sets the height, plus one row for the headings and the gap below: two effects
// and three vitals give 6 + 13 * 4 = 58. An item without stats takes no space.
double productStatsHeight(int item) {
    if (!ProductStats(item)) return 0;
    const auto [effects, vitals] = columnsOf(item);
    return underTable + rowHeight * double(std::max(effects.size(), vitals.size()) + 1);
}

static void drawEffect(const Rect& row, const Effect& effect, const TableColours& colours) {
    const std::string label = Loc(effect.key);
    // The full amount is a marker and is shown as a word, so it is compared before the number is
    // formatted. The plus is added here for gains; a loss gets no sign from this line.
    const std::string value = effect.amount == ProductEffect::full
                                  ? Loc("UI_Shop_StatMax")
                                  : (effect.amount > 0 ? "+" : "") + LocValue(effect.amount).text;
    const Rect beforeValue = margins(row, 0, LocStringWidth(value, tableFont()) + 3);
    printLine(beforeValue, Align::left, tableFont(), colours.label, label);
    printLine(row, Align::right, tableFont(), effect.amount > 0 ? colours.gain : colours.loss,
              value);
    // A dot every 3 units leads the eye from label to value. The rounded start keeps the dots in
    // line with the pixels when the row is.
    for (double x = std::round(row.left + LocStringWidth(label, tableFont())) + 3;
         x < beforeValue.right; x += 3)
        fillPlace(area(x, row.top + 9, 1, 1), colours.lines);
}

void DrawProductStats(double x, double bottom, double width, int item, bool dark) {
    if (!ProductStats(item)) return;
    const TableColours& colours = dark ? onDark : onPaper;
    // The bottom includes the gap, so the table itself ends 6 units higher.
    const double top = bottom - productStatsHeight(item), height = bottom - underTable - top + 1;
    // Rounding the middle down keeps the dividing line on a whole unit: a width of 201 splits into
    // 100 and 101.
    const double edges[] = {x, x + std::floor(width / 2), x + width};

    const KeepPen kept;
    fillPlace(area(x, top, width, rowHeight), colours.head, colours.headAlpha);
    fillPlace(area(x, top + rowHeight - 1, width, 1), colours.lines);
    fillPlace(area(edges[1], top, 1, height), colours.lines);
    pen.colour = colours.lines;
    draw::outline(rectangle(x, top, width, height));

    constexpr const char* headings[] = {"UI_Shop_StatsEffects", "UI_Shop_StatsVitals"};
    const std::array<Column, 2> columns = columnsOf(item);
    for (int side = 0; side < 2; ++side) {
        Rect row{edges[side] + 4, top, edges[side + 1] - 4, top + rowHeight};
        printLine(row, Align::left, tableFont(), colours.heading, Loc(headings[side]));
        for (const Effect& effect : columns[side]) {
            // Each row hangs from the bottom of the one before, the first from the heading.
            row = area(row.left, row.bottom, widthOf(row), rowHeight);
            drawEffect(row, effect, colours);
        }
    }
}

void Draw_Meal_Slot_Icon(int meal, double x, double y, double scale) {
    const Rect square = area(x, y, 64 * scale, 64 * scale);
    // A meal's number is also its picture's index, so noDish has to be caught before the drawing.
    if (meal == noDish)
        printLine(square, Align::centre, Font::bodyBold, pal::mist,
                  LocUpper(Loc("UI_Common_Empty")));
    else
        draw::sprite(sMeals, meal, centreOf(square), middleOf(square), {scale, scale});
}
