/*
 * Draws the computer's icons with their captions, and the windows that list them in a column. A
 * picture is known by its sheet and its index, which textsOf looks up in iconTexts for the caption
 * and the description. drawIconWindow takes the place of each row from iconPlace, then calls
 * drawIcon and describeIcon for it. The IconState passed along ends in iconTint, which shades the
 * picture and its plate alike.
 */
#include "career/computer/icons.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/computer.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "text/draw_text.h"

// The captions' plates and the window's rows are measured from this size too.
constexpr double iconSize = 64;

namespace {
struct IconTexts {
    Sprite sheet;
    int index;
    const char *caption, *about;
};
}  // namespace

// clang-format off
static constexpr IconTexts iconTexts[] = {
    {sComputerIcons, 0, "UI_PCIcon_Inbox",     "UI_PCAbout_Inbox"},
    {sComputerIcons, 1, "UI_PCIcon_Shop",      "UI_PCAbout_Shop"},
    {sComputerIcons, 2, "UI_PCIcon_DarkNet",   "UI_PCAbout_DarkNet"},
    {sComputerIcons, 3, "UI_PCIcon_Jobs",      "UI_PCAbout_Jobs"},
    {sShopIcons,     0, "UI_PCIcon_License",   "UI_PCAbout_License"},
    {sShopIcons,     1, "UI_PCIcon_MealPlan",  "UI_PCAbout_MealPlan"},
    {sShopIcons,     2, "UI_PCIcon_Products",  "UI_PCAbout_Products"},
    {sDarkWebIcons,  0, "UI_PCIcon_Peds",      "UI_PCAbout_Peds"},
    {sDarkWebIcons,  1, "UI_PCIcon_Gear",      "UI_PCAbout_Gear"},
    {sDarkWebIcons,  2, "UI_PCIcon_Gamble",    "UI_PCAbout_Gamble"},
    {sGamblingIcons, 0, "UI_PCIcon_Blackjack", "UI_PCAbout_Blackjack"},
    {sGamblingIcons, 1, "UI_PCIcon_Slots",     "UI_PCAbout_Slots"},
    {sGamblingIcons, 2, "UI_PCIcon_Betting",   "UI_PCAbout_Betting"},
};
// clang-format on

static const IconTexts* textsOf(Sprite sheet, int index) {
    // A picture without a row here gives null, and both callers then leave its text out.
    for (const IconTexts& texts : iconTexts) {
        if (texts.sheet == sheet && texts.index == index) return &texts;
    }
    return nullptr;
}

// Scales each channel by itself, with red in the lowest byte, and caps it at 255 so that it can't
// spill into the next one. For a channel of 183, covered gives 37 and glowing gives 255 instead of
// 366.
int iconTint(int colour, IconState state) {
    const auto times = [colour](double red, double green, double blue) {
        const auto channel = [colour](int shift, double factor) {
            return std::min(255, int(num::round((colour >> shift & 255) * factor)));
        };
        return rgb(channel(0, red), channel(8, green), channel(16, blue));
    };
    switch (state) {
        case IconState::chosen: return times(1, 198 / 255.0, 140.4 / 255);
        case IconState::covered: return times(0.2, 0.2, 0.2);
        case IconState::glowing: return times(2, 2, 2);
        default: return colour;
    }
}

void Draw_PC_Icon_Label(Sprite sheet, int index, double x, double y, IconState state) {
    constexpr int border = rgb(183, 183, 183), fill = rgb(236, 236, 236),
                  letters = rgb(96, 92, 169);
    constexpr double ownPlateWidth = 56;  // what the plate in the icon's picture holds
    const IconTexts* texts = textsOf(sheet, index);
    if (!texts) return;
    const std::string caption = Loc(texts->caption);
    // Rounding half the width up keeps the plate symmetrical about the icon's middle, with at
    // least 3 units beside the text: a caption of 71 gives a half of 39, so the plate runs from x
    // - 7 to x + 71.
    const double width = LocStringWidth(caption, Font::body), half = std::ceil((width + 6) / 2);
    const Rect plate{x + iconSize / 2 - half, y + 50, x + iconSize / 2 + half, y + 63};
    // A shorter caption fits the plate that is already in the picture, so nothing is filled for
    // it.
    if (width > ownPlateWidth) {
        // Two fills make the border: one is a unit short at the left and right, the other at the
        // top and bottom. Together they leave the four corners open, which rounds the plate. The
        // inner fill must come last, or they would cover it.
        fillPlace(margins(plate, 1, 1), iconTint(border, state));
        fillPlace(margins(inset(plate, 1), -1, -1), iconTint(border, state));
        fillPlace(inset(plate, 1), iconTint(fill, state));
    }
    // Glowing letters would vanish on their glowing plate.
    printLine(plate, Align::centre, Font::body,
              state == IconState::glowing ? letters : iconTint(letters, state), caption);
}

void drawIcon(Sprite sheet, int index, const Rect& place, IconState state) {
    draw::sprite(sheet, index, place.left, place.top, {.tint = iconTint(white, state)});
    if (state == IconState::glowing) {
        // White can't get brighter by its tint, so the glow of the picture comes from this second,
        // additive pass. KeepPen puts the blend mode back before the label is drawn.
        const KeepPen kept;
        pen.blend = blend::add;
        draw::sprite(sheet, index, place.left, place.top, {.alpha = 0.1});
    }
    Draw_PC_Icon_Label(sheet, index, place.left, place.top, state);
    if (state == IconState::chosen)
        draw::sprite(sIconPointer, gameClock.frame * sIconPointer->rate / 60, place.right - 6,
                     place.top + 40);
}

// The name is printed for any picture, the description just for those in iconTexts.
void describeIcon(Sprite sheet, int index, const std::string& name, const Rect& place,
                  const Livery& livery) {
    printLine({place.left, place.top + 4, place.right, place.top + 24}, Align::left, Font::caps,
              livery.words, name);
    if (const IconTexts* texts = textsOf(sheet, index))
        drawParagraph({place.left, place.top + 25, place.right, place.bottom - 2},
                      Loc(texts->about), livery.faint);
}

// ---- A window of icons ----

constexpr double windowTop = 100, windowWidth = 316, rowPitch = 70;

// Rows are 70 apart: index 1 has its top at 100 + 26 + 70 = 196. drawIconWindow draws by this, so
// a caller that needs an icon's place should ask here too.
Rect iconPlace(const IconWindow& window, int index) {
    return area(window.left + 10, windowTop + 26 + index * rowPitch, iconSize, iconSize);
}

// The number of names sets the number of rows and the window's height, 28 + 3 * 70 = 238 for
// three. names[i] belongs to picture i of the sheet.
void drawIconWindow(const IconWindow& window, const std::string& title,
                    std::span<const std::string> names, int cursor) {
    const Livery& livery = window.livery;
    const int count = int(names.size());
    const Rect inside =
        drawWindow(area(window.left, windowTop, windowWidth, 28 + count * rowPitch), title, livery);
    fillPlace(inside, livery.paper);
    for (int index = 0; index < count; ++index) {
        const Rect icon = iconPlace(window, index);
        // 64 for the icon and 3 at either end make 70, the row pitch, so neighbouring rows touch
        // without overlapping.
        const Rect row{inside.left, icon.top - 3, inside.right, icon.bottom + 3};
        // A covered window shows dimmed icons and no descriptions, for the window to its right
        // lies over that part.
        if (cursor == noCursor) {
            drawIcon(window.sheet, index, icon, IconState::covered);
            continue;
        }
        if (index == cursor)
            drawFramed(row, livery.dark ? pal::abyss : pal::cream,
                       livery.dark ? white : pal::orange);
        drawIcon(window.sheet, index, icon, index == cursor ? window.chosen : IconState::plain);
        describeIcon(window.sheet, index, names[index],
                     {icon.right + 12, icon.top, row.right - 6, icon.bottom}, livery);
    }
}
