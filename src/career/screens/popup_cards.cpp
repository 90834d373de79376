/*
 * Works out how tall a pop-up's window must be and draws what stands in it. The height functions
 * add up the same measures by which the drawing functions later step down the window, so a change
 * to one side needs the same change on the other. drawPopupCard draws the title and picks the card
 * by displayType. Many cards then frame a panel under the title and carry a running y down from
 * its foot. Drawing changes nothing in the pop-up; movement comes from its frames and barAnim and
 * from the clock.
 */
#include "career/screens/popup_cards.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "fight/art/figures.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"

// ---- Measures ----

constexpr double titleH = 28, topPad = 8, edgePad = 16, btnReserve = 48, frameWidth = 3;
// 28 + 8 + 48 = 84. The last 48 keep the foot of the window free for the button, which is placed
// 24 above the edge.
constexpr double aroundContent = titleH + topPad + btnReserve;
constexpr double imageH = 72, cellPad = 10, lineH = 16, iconLineH = 34, groupGap = 6;

// clang-format off
namespace bars   { constexpr double imageGap = 10, headerH = 16, weightH = 20, centreGap = 20,
                                    barH = 18, barGap = 3; }
namespace injury { constexpr double bodyH = 160, bodyGap = 10, barH = 20, barGap = 4; }
namespace belt   { constexpr double gridH = 220, statsGap = 8, rowH = 18; }
namespace info   { constexpr double imageGap = 8, nameH = 20; }
namespace check  { constexpr double panelH = 184, slotSize = 88, slotGap = 8, linesGap = 8; }
// clang-format on

static double stacked(int rows, double height, double gap) {
    // Gaps lie between rows, not after the last: three rows of 18 with gaps of 3 take 54 + 6 = 60.
    // The max keeps zero rows at 0 instead of minus one gap.
    return rows * height + std::max(0, rows - 1) * gap;
}

// Looks for the raw icon tag, so it must be given the line as written, before LocExpandIcons has
// replaced its tags.
static double ItemInfoLineHeight(const ItemInfoLine& line) {
    return line.text.find("{icon:") == std::string::npos ? lineH : iconLineH;
}

// Must count just as drawLines steps: the group gap comes before its line, even before the first.
// A plain line and then an icon line that opens a group take 16 + 6 + 34 = 56.
static double heightOf(std::span<const ItemInfoLine> lines) {
    double height = 0;
    for (const ItemInfoLine& line : lines)
        height += ItemInfoLineHeight(line) + (line.newGroup ? groupGap : 0);
    return height;
}

// showWeight must agree with the flag in the display values, or the bars end 20 too low or too
// high. Four rows with weight: 84 + 72 + 10 + 16 + 20 + 81 = 283.
double ConsumablePopupHeight(int rows, bool showWeight) {
    using namespace bars;
    return aroundContent + imageH + imageGap + headerH + (showWeight ? weightH : 0) +
           stacked(rows, barH, barGap);
}

// Two injuries need 84 + 160 + 10 + 44 = 298.
double InjuryPopupHeight(int rows) {
    using namespace injury;
    return aroundContent + bodyH + bodyGap + stacked(rows, barH, barGap);
}

// The rows include the line for career defenses, so pass one more than the number of belts held.
// With two belts that is three rows: 84 + 220 + 8 + 54 = 366.
double BeltPopupHeight(int rows) {
    return aroundContent + belt::gridH + belt::statsGap + rows * belt::rowH;
}

double ItemInfoPopupHeight(std::span<const ItemInfoLine> lines) {
    return aroundContent + imageH + info::imageGap + info::nameH + heightOf(lines);
}

// The panel's 184 is two slots of 88 and the gap of 8 between them, so it has room for up to four
// items. The height doesn't depend on how many there are.
double CheckPopupHeight(std::span<const ItemInfoLine> lines) {
    return aroundContent + check::panelH + check::linesGap + heightOf(lines);
}

// ---- Pieces ----

static void drawTitle(const Rect& window, std::string_view title) {
    const Rect bar = area(window.left, window.top, widthOf(window), titleH);
    drawBox(sFeedbackWindow, bar);
    drawBox(sBoxNewTitleBlue, inset(bar, frameWidth));
    // The tallest windows reach up under the two buttons in the middle of the pad.
    const bool aside = bar.top < 36;
    drawWords(aside ? bar.left + edgePad : centreOf(bar), middleOf(bar),
              aside ? Align::left : Align::centre, Font::caps, ink::heading, title);
}

// The inside of the frame.
static Rect drawFramed(const Rect& place, int colour) {
    // The place is the outer edge: a frame of 3 on each side leaves 154 inside a panel 160 high.
    // Callers draw into the returned rectangle but step down by the outer height.
    drawBox(sFeedbackWindow, place);
    fillPlace(inset(place, frameWidth), colour);
    return inset(place, frameWidth);
}

static Rect panelUnderTitle(const Rect& window, double height) {
    // In a window 420 wide the panel is 388 wide. Its height must be the one that the matching
    // height function has counted.
    return area(window.left + edgePad, window.top + titleH + topPad, widthOf(window) - 2 * edgePad,
                height);
}

// A pool of light, so that a dark picture doesn't sink into its panel.
static void drawSpotlight(const Rect& place, int colour = pal::steel) {
    const KeepPen kept;
    // The clip keeps the light off the frame around the place.
    pen.clip = place;
    pen.colour = colour;
    pen.alpha = 0.12;
    // The ellipses lie over one another, so the light grows towards the middle: one layer covers
    // 0.12, all four together about 0.4.
    for (double share : {0.5, 0.4, 0.3, 0.2})
        draw::fill(ellipse(centreOf(place), middleOf(place), widthOf(place) * share,
                           heightOf(place) * share * 1.6));
}

// Pixels stay square: a picture grows only by whole steps.
static double scaleToFit(Sprite picture, const Rect& place) {
    const double scale =
        std::min(widthOf(place) / picture->width, heightOf(place) / picture->height);
    // A fit of 2.7 becomes 2 and one of 8 stops at 6. From 0.9 up to 1 the picture keeps its own
    // size and may stand out a little, which looks better than a slight shrinking. Below 0.9 the
    // exact fraction is used.
    return scale >= 0.9 ? num::clamp(std::floor(scale), 1, 6) : scale;
}

static void drawPicture(Sprite picture, int frame, const Rect& place, int tint = white) {
    if (!picture) return;
    const double scale = scaleToFit(picture, place);
    // A sprite is placed by its origin, so the distance from the origin to the picture's middle is
    // added, scaled. With the origin at the left edge, a width of 40 and a scale of 2, it starts
    // 40 left of the centre and ends 40 right of it. A negative frame counts as the first.
    draw::sprite(picture, std::max(frame, 0),
                 centreOf(place) + std::round((picture->xorigin - picture->width / 2.0) * scale),
                 middleOf(place) + std::round((picture->yorigin - picture->height / 2.0) * scale),
                 {scale, scale, 0, tint});
}

// Where the panel ends.
static double drawItemPanel(const oPopupInfo& popup, const Rect& window) {
    const Rect panel = panelUnderTitle(window, imageH), inside = drawFramed(panel, black);
    drawSpotlight(inside);
    // Takes the fixed imageIndex, not the running frames, so the picture on these cards stands
    // still.
    drawPicture(popup.sprite, popup.displayValues.imageIndex, inside);
    return panel.bottom;
}

static void drawLines(const Rect& window, double top, std::span<const ItemInfoLine> lines) {
    for (const ItemInfoLine& line : lines) {
        if (line.newGroup) top += groupGap;
        const std::string text = LocExpandIcons(line.text);
        // Set anew for each line, since a wide line before it may have left the small font in the
        // pen.
        LocSetFont(Font::body);
        // Measured after the icons are in place. A window of 420 lets a line be 404 wide, which
        // leaves 8 on either side, before it drops to the small font.
        if (markupSize(text).width > widthOf(window) - edgePad) LocSetFont(Font::small);
        const double height = ItemInfoLineHeight(line);
        // Centred in the line's own height, so that text beside icons stands in the middle of its
        // 34.
        TextShadowMarkup(centreOf(window), top + height / 2, Align::centre, Align::middle, line.col,
                         black, text, 1);
        top += height;
    }
}

static void fillShaded(const Rect& place, int colour) {
    fillPlace(place, colour);
    const double middle = place.top + std::floor(heightOf(place) / 2);
    // The lower half is darkened. With an odd height it gets the extra pixel.
    fillPlace({place.left, middle, place.right, place.bottom}, black, 0.3);
}

// With a dark edge all round: the words lie on light and dark parts of a bar alike.
static void drawOnBar(const Rect& bar, double margin, std::string_view left,
                      std::string_view right) {
    LocSetFont(Font::small);
    pen.valign = Align::middle;
    const auto write = [&](double x, Align align, std::string_view text) {
        pen.halign = align;
        pen.colour = pal::ink;
        // Four copies in ink, one pixel off to each side, make the edge, and the white copy must
        // come last to lie on top. The pen is left white, in the small font.
        for (auto [dx, dy] : {std::pair{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
            draw::text(x + dx, middleOf(bar) + dy, text);
        pen.colour = white;
        draw::text(x, middleOf(bar), text);
    };
    write(bar.left + margin, Align::left, left);
    write(bar.right - margin, Align::right, right);
}

// Draws from back to front: the frame, the part beyond the cap, the filled part, the words. The
// number isn't clamped, so a value above max fills the bar and is still written as it is.
static void draw_stat_bar(const Rect& place, double value, double max, std::string_view label,
                          int colour, const std::optional<std::string>& text,
                          std::optional<double> cap) {
    constexpr int outOfReach = rgb(88, 84, 78);
    const Rect inside = drawFramed(place, black);
    const auto xAt = [&](double amount) {
        // The clamp keeps the fill inside the frame for negative amounts and for those above max.
        // With 94 pixels inside, 30 of 40 gives 70.5 and so ends at 70.
        return inside.left + std::floor(widthOf(inside) * num::clamp(amount / max, 0, 1));
    };
    // Without a positive max there is no share to work out; the bar stays black, but its words are
    // still written.
    if (max > 0) {
        if (cap) fillPlace({xAt(*cap), inside.top, inside.right, inside.bottom}, outOfReach);
        const Rect filled{inside.left, inside.top, xAt(value), inside.bottom};
        fillShaded(filled, colour);
        // A second shade that starts 2 lower leaves a bright strip along the top. Below it the
        // upper half keeps 0.7 of its colour and the lower half 0.49.
        fillPlace({filled.left, filled.top + 2, filled.right, filled.bottom}, black, 0.3);
    }
    // Rounds down, so 6.6 reads 6. The tolerance lets a sum that falls a hair short of 7 through
    // floating point still read 7.
    drawOnBar(inside, 3, label, text.value_or(LocValue(std::floor(value + num::tolerance)).text));
}

static void draw_check_item(const CheckItem& slot, const Rect& place) {
    const double scale = std::max(1.0, scaleToFit(sItemsStore, place));
    {
        // The pen is put back before the mark is drawn, so a tick or cross keeps its colours
        // beside a grey item.
        const KeepPen kept;
        if (slot.grey) pen.shader = &greyscale;
        drawPicture(sItemsStore, slot.item, place, slot.grey ? rgb(140, 140, 140) : white);
    }
    const Sprite mark = slot.passed ? sTick : sCross;
    const double right = centreOf(place) + sItemsStore->width * scale / 2;
    const double bottom = middleOf(place) + sItemsStore->height * scale / 2;
    // Three quarters of the mark lie over the item's lower right corner and one quarter hangs out:
    // a mark 16 wide at a scale of 2 has 24 pixels inside and 8 outside. Its origin is added back
    // because sprites are placed by it.
    draw::sprite(mark, 0, right + (mark->xorigin - mark->width * 0.75) * scale,
                 bottom + (mark->yorigin - mark->height * 0.75) * scale, {scale, scale});
}

// ---- Bought and caught ----

static void drawPictureCard(const oPopupInfo& popup, const Rect& window,
                            const std::array<std::string, 3>& lines) {
    const Rect panel = {window.left + frameWidth, window.top + titleH, window.right - frameWidth,
                        window.top + std::round(heightOf(window) * 0.7)};
    fillPlace(panel, black);
    drawSpotlight(panel);
    // Unlike drawItemPanel this takes the running frame, so an animated picture moves here.
    drawPicture(popup.sprite, popup.frames, inset(panel, 2));

    // Counted up from the foot: the name stands at 82 and the three lines at 64, 48 and 32 above
    // it. The panel takes 0.7 of the height, so a window under about 274 brings the name into it.
    double y = window.bottom - 80;
    drawWords(centreOf(window), y - 2, Align::centre, Font::caps, ink::heading,
              LocUpper(popup.displayValues.nameID));
    for (const std::string& line : lines)
        drawWords(centreOf(window), y += lineH, Align::centre, Font::body, ink::plain, line);
}

static void drawPurchase(const oPopupInfo& popup, const Rect& window) {
    const double cost = popup.displayValues.cost, before = popup.displayValues.moneyBefore;
    const auto line = [](const char* key, double sum) { return LocF(key, LocThousands(sum)); };
    // What is left is worked out here, so moneyBefore has to be the sum before paying: 500 with a
    // cost of 120 shows 380.
    drawPictureCard(popup, window,
                    {line("UI_Popup_Cost", cost), line("UI_Popup_CashBefore", before),
                     line("UI_Popup_CashAfter", before - cost)});
}

static void drawFish(const oPopupInfo& popup, const Rect& window) {
    // The empty first line still takes its step of 16, so the two that follow stand as low as the
    // last two of a purchase.
    drawPictureCard(popup, window,
                    {"", LocF("UI_Popup_FishWeight", popup.displayValues.fishWeight),
                     LocF("UI_Popup_FishCalories", popup.displayValues.fishCalorie)});
}

// ---- Before and after ----

double animatedBarValue(const PopupStatRow& row, int index, int rows, double barAnim) {
    // Ends exactly on the final value. It is also needed for late rows: if fewer than six frames
    // remain after a row's start, its movement is cut short here.
    if (num::ge(barAnim, 1)) return row.after;
    constexpr double framesOfOne = 6;
    // Rows start one after another: the third of four, with index 2, sets off when barAnim passes
    // 0.5. Before that the number is negative and the clamp below holds the row at its start.
    const double since = (barAnim - double(index) / rows) * oPopupInfo::barFrames;
    // Quick at first, then slower. Halfway through its six frames a row has gone 1 - 0.125 = 0.875
    // of the way, so from 40 to 80 it stands at 75.
    const double eased = 1 - std::pow(1 - num::clamp(since / framesOfOne, 0, 1), 3);
    return num::lerp(row.animFrom.value_or(row.before), row.after, eased);
}

// Where the two columns end.
static double drawColumns(const oPopupInfo& popup, const Rect& window, double top,
                          std::span<const PopupStatRow> rows, double barHeight) {
    const PopupDisplayValues& values = popup.displayValues;
    // A window of 420 gives two columns of 184 with 20 between them, where the arrows stand.
    const double width = (widthOf(window) - 2 * edgePad - bars::centreGap) / 2;
    const double left = window.left + edgePad, right = window.right - edgePad - width;
    // Writes one line across both columns and moves top on by reference, so the order of the calls
    // is the order on the card.
    const auto pair = [&](double height, Font font, int colour, const std::string& before,
                          const std::string& after) {
        drawWords(left + width / 2, top + 7, Align::centre, font, colour, before);
        drawWords(right + width / 2, top + 7, Align::centre, font, colour, after);
        top += height;
    };
    pair(bars::headerH, Font::bodyBold, ink::label, Loc("UI_Popup_Before"), Loc("UI_Popup_After"));
    if (values.showWeight)
        pair(bars::weightH, Font::body, ink::plain, LocF("UI_Popup_Weight", values.weightBefore),
             LocF("UI_Popup_Weight", values.weightAfter));

    // The step comes after the last bar as well, so the returned top lies one gap below it.
    for (int i = 0; i < int(rows.size()); ++i, top += barHeight + bars::barGap) {
        const PopupStatRow& row = rows[i];
        draw_stat_bar(area(left, top, width, barHeight), row.before, row.max, row.label, row.col,
                      row.textBefore, row.cap);
        // Only this column moves. It may have a max and a label of its own, but shares the colour
        // and the cap with the bar on the left.
        draw_stat_bar(area(right, top, width, barHeight),
                      animatedBarValue(row, i, int(rows.size()), popup.barAnim),
                      row.maxAfter.value_or(row.max), row.labelAfter.value_or(row.label), row.col,
                      row.textAfter, row.cap);
        const double x = centreOf(window), y = top + barHeight / 2;
        // The bars before it leave the pen white.
        pen.colour = ink::off;
        draw::fill(triangle(x - 3, y - 5, x + 4, y, x - 3, y + 5));
    }
    return top;
}

static void drawMeal(const oPopupInfo& popup, const Rect& window) {
    const Nutrition &before = popup.displayValues.foodBefore,
                    &after = popup.displayValues.foodAfter;
    // A Nutrition as it is first made gives the max of each bar, so its starting values set the
    // scale of this card.
    const Nutrition full;
    // The pointer to member reads one nutrient from all three sets, so max, before and after can't
    // be mixed up between rows.
    const auto row = [&](std::string label, double Nutrition::*nutrient, int colour) {
        return PopupStatRow{label, full.*nutrient, colour, before.*nutrient, after.*nutrient};
    };
    const PopupStatRow rows[] = {
        row(Loc("UI_Popup_NutrientCal"), &Nutrition::calorie, rgb(230, 120, 40)),
        row(Loc("UI_Popup_NutrientVit"), &Nutrition::vitamin, rgb(90, 200, 90)),
        row(Loc("UI_Popup_NutrientMin"), &Nutrition::mineral, rgb(170, 150, 200)),
        row(Loc("UI_Nutrient_Water"), &Nutrition::water, rgb(70, 160, 230)),
        row(Loc("UI_Popup_NutrientGlu"), &Nutrition::glucose, rgb(230, 210, 70)),
    };
    const double end = drawColumns(popup, window, window.top + titleH + topPad, rows, 22);
    // The box takes what room is left. Without the weight line the bars end at 36 + 16 + 5 * 25 =
    // 177 below the window's top and the box starts at 185; the window must be tall enough to
    // leave space for its text.
    const Rect box = {window.left + edgePad, end + 8, window.right - edgePad, window.bottom - 24};
    drawBox(sBox2, box);
    drawParagraph(inset(box, 24), Loc("UI_Popup_MealConsumedInfo"), ink::plain, Align::centre);
}

static void drawBeforeAfter(const oPopupInfo& popup, const Rect& window) {
    // The picture, the gap, the heading, the weight and the bars follow in the order that
    // ConsumablePopupHeight adds up.
    const double top = drawItemPanel(popup, window) + bars::imageGap;
    drawColumns(popup, window, top, popup.displayValues.stats, bars::barH);
}

// ---- After a bout ----

static void drawInjuries(const PopupDisplayValues& values, const Rect& window) {
    constexpr int purple = rgb(61, 32, 70), red = rgb(200, 45, 45), darkRed = rgb(105, 20, 20);
    // Lit for the first half of each second: at 1300 ms the rest is 300 and the marks show, at
    // 1700 ms it is 700 and they are gone. The bars below share the flag and so blink in step.
    const bool lit = std::fmod(gameClock.milliseconds(), 1000) < 500;
    const Rect panel = panelUnderTitle(window, injury::bodyH), inside = drawFramed(panel, purple);
    drawSpotlight(inside);
    drawPicture(sVitalsBase, 0, inside);

    double top = panel.bottom + injury::bodyGap;
    for (const PopupInjuryRow& row : values.injuries) {
        // Each mark is scaled and centred by its own sprite's size, so it falls on the right spot
        // of the body only while both sprites measure the same.
        if (lit) drawPicture(sVitalsElements, row.frame, inside);
        const Rect bar = drawFramed(area(panel.left, top, widthOf(panel), injury::barH), black);
        fillShaded(bar, lit ? red : darkRed);
        // A long list reaches down between the player's thumbs.
        drawOnBar(bar, 84, row.label, Loc("UI_Popup_Injured"));
        top += injury::barH + injury::barGap;
    }
}

static void drawBelts(const PopupDisplayValues& values, const Rect& window) {
    const Rect panel = panelUnderTitle(window, belt::gridH), grid = drawFramed(panel, pal::abyss);
    const double width = widthOf(grid) / 2, height = heightOf(grid) / 2;
    for (int i = 0; i < 4; ++i) {
        // Whole-number division picks the row and the remainder the column: belt 3 stands at the
        // lower right.
        const Rect cell = area(grid.left + i % 2 * width, grid.top + i / 2 * height, width, height);
        if (values.belts[i]) drawSpotlight(cell, pal::sky);
        drawPicture(sBelts, i, inset(cell, cellPad), values.belts[i] ? white : pal::slate);
    }

    double y = panel.bottom + belt::statsGap + belt::rowH / 2;
    const auto row = [&](const std::string& label, int count, int colour) {
        // These columns hang on room::spine and not on the window, so they would stay behind if
        // the window were moved sideways.
        drawWords(room::spine.left, y, Align::left, Font::body, colour, label);
        drawWords(room::spine.right + 16, y, Align::right, Font::bodyBold, colour,
                  std::to_string(count));
        y += belt::rowH;
    };
    row(Loc("UI_Popup_CareerDefenses"), values.careerDefenses, ink::heading);
    // A belt that isn't held gets no row, and the rows below close up. Together with the career
    // row this is the count that BeltPopupHeight expects.
    for (int i = 0; i < 4; ++i) {
        if (values.belts[i])
            row(LocF("UI_Popup_BeltDefenses", BeltShortName(i)), values.defenses[i], ink::plain);
    }
}

// ---- Items and tests ----

static void drawItemInfo(const oPopupInfo& popup, const Rect& window) {
    const PopupDisplayValues& values = popup.displayValues;
    const double top = drawItemPanel(popup, window) + info::imageGap;
    drawWords(centreOf(window), top + 7, Align::centre, Font::caps, ink::heading,
              LocUpper(values.nameID));
    drawLines(window, top + info::nameH, values.lines);
}

static void drawCheck(const PopupDisplayValues& values, const Rect& window) {
    using namespace check;
    const Rect panel = panelUnderTitle(window, panelH);
    const int count = int(values.items.size());
    const double left = centreOf(panel) - stacked(2, slotSize, slotGap) / 2;
    // Half a row counts as a whole one: three items make two rows, 184 high, and the last stands
    // alone on the left. Five would make three rows, 280 high, and outgrow the panel.
    const double top = middleOf(panel) - stacked((count + 1) / 2, slotSize, slotGap) / 2;
    for (int i = 0; i < count; ++i) {
        const Rect slot = area(left + i % 2 * (slotSize + slotGap),
                               top + i / 2 * (slotSize + slotGap), slotSize, slotSize);
        // A single item gets the whole panel in place of a slot. With no items nothing is framed,
        // though the lines still start below the panel's place.
        const Rect inside = drawFramed(count == 1 ? panel : slot, black);
        drawSpotlight(inside);
        draw_check_item(values.items[i], count == 1 ? inset(inside, cellPad) : inside);
    }
    drawLines(window, panel.bottom + linesGap, values.lines);
}

void drawPopupCard(const oPopupInfo& popup, const Rect& window) {
    using enum PopupDisplayType;
    const PopupDisplayValues& values = popup.displayValues;
    drawTitle(window, values.title);
    // There is no default, so that a compiler can warn when a new kind of card is left out. A card
    // of kind none still has its title.
    switch (popup.displayType) {
        case none: return;
        case purchase: return drawPurchase(popup, window);
        case fish: return drawFish(popup, window);
        case meal: return drawMeal(popup, window);
        case beforeAfter: return drawBeforeAfter(popup, window);
        case injuries: return drawInjuries(values, window);
        case belts: return drawBelts(values, window);
        case drugTaken:
        case contrabandApplied:
        case skillPoints: return drawItemInfo(popup, window);
        case checkPassed:
        case checkFailed: return drawCheck(values, window);
    }
}
