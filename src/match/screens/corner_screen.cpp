/*
 * Draws the break between rounds, choosing the picture from the state in oControl. drawCorner is
 * the way in: a spar gets the result sheet, a cornerGameIndex of 0 just a small countdown, and
 * otherwise the frame comes first, then one of three pages, then the clock and the hints on top.
 * The pages are the trainers' advice, the round's punches, and the items with each boxer's
 * condition. All of them share one pen, so a helper that changes its colour or alpha has to put it
 * back for the next, while drawCorner restores it for the caller.
 */
#include "match/screens/corner_screen.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "activities/sparring_gate.h"
#include "data/career/economy.h"
#include "data/career/record.h"
#include "data/halls.h"
#include "data/palette.h"
#include "data/pictures/computer.h"
#include "data/pictures/corner.h"
#include "data/pictures/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "fight/boxer.h"
#include "input/touch_pad.h"
#include "match/control.h"
#include "match/flow/corner_kits.h"
#include "match/screens/corner_advice.h"
#include "match/screens/overlays.h"
#include "match/screens/result_sheet.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/labels.h"

// A message about the other corner's bucket passes between these two: nothing stands there.
constexpr double aboveMessage = 96, belowMessage = 130;

// The text keeps 10 px from the edge it is aligned to: the left edge for Align::left, the right
// one otherwise.
static void drawSidePanel(double x, double y, double width, double height, Sprite title,
                          std::string_view text, Align align = Align::left) {
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    draw::stretched(title, 0, x, y, width, titleHeight);
    LocSetFont(Font::caps);
    TextShadow(align == Align::left ? x + 10 : x + width - 10, y + 2, align, Align::top, white,
               pal::ink, text, 1);
}

static Sprite titleOf(int side) { return side == 0 ? sBoxNewTitleRed : sBoxNewTitleBlue; }

// ---- How he looks ----

static int level(double share) { return std::clamp(int(std::floor(4 * share)), 0, 3); }

// A low strip, with its title beside the pictures.
static void drawStatus(const pBoxer& boxer, double x, double width, Sprite title) {
    // The strip is placed by its foot, which rests on aboveMessage: it runs from 40 to 96. The
    // pictures take a fixed 158 px and the title gets whatever width is left.
    constexpr double height = 56, y = aboveMessage - height, size = 2, pictures = 158;
    const double middle = y + height / 2, words = width - pictures;
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    draw::stretched(title, 0, x, middle - titleHeight / 2, words, titleHeight);
    const std::string header = Loc("UI_Corner_StatusHeader");
    // The title's width depends on the panel and its text on the language, so the font is chosen
    // to fit, with 4 px to spare on each side.
    setFontToFit(header, words - 8);
    TextShadow(x + words / 2, middle, Align::centre, Align::middle, white, pal::ink, header, 1);

    const FacialDamage& face = boxer.facialDamage;
    const double worst = std::max({face.leftEye, face.rightEye, face.nose, face.lips});
    // An open cut shows the worst face whatever the damage. The test for a threshold above 0
    // guards the division.
    const double damage = boxer.cutOpen            ? 1
                          : boxer.damageThresh > 0 ? num::clamp(worst / boxer.damageThresh, 0, 1)
                                                   : 0;
    const double faceX = x + words + 48, bodyX = faceX + 56;
    const double cell = sStatusBody->height * size, foot = middle + cell / 2;
    for (const double icon : {faceX, bodyX})
        draw::stretched(sBoxBlack, 0, icon - cell / 2 - 3, foot - cell - 3, cell + 6, cell + 6);
    // The face is built up from four pictures, all at the same level of damage, so their order
    // decides what covers what.
    for (const Sprite layer : {sStatusFace, sStatusEye, sStatusIris, sStatusBruise})
        draw::sprite(layer, level(damage), faceX, middle, {.xscale = size, .yscale = size});
    if (boxer.cutOpen)
        draw::sprite(sStatusBlood, 0, faceX - 37, middle, {.xscale = size, .yscale = size});

    // His health stands behind him like water in a glass.
    const double health = num::clamp(boxer.hitpoints / 100, 0, 1);
    {
        // The half-transparent blue must end with this block, or the body and the cross drawn next
        // would use the same pen.
        const KeepPen kept;
        pen.colour = pal::azure;
        pen.alpha = 0.5;
        draw::fill(rectangle(bodyX - cell / 2, foot - cell * health, cell, cell * health));
    }
    // The body's pictures go from well to worn, so health is turned round: 30 hitpoints give a
    // share of 0.7 and picture 2.
    draw::sprite(sStatusBody, level(1 - health), bodyX, middle, {.xscale = size, .yscale = size});
    draw::sprite(sStatusCross, 0, bodyX + 40, middle, {.xscale = size, .yscale = size});
}

// ---- The bucket ----

// An item's text: its use in the corner, or the shop's description if it has no use there.
static const std::string& aboutItem(int item) {
    return ProductIsCornerItem(item) ? labels.productDescriptionInventory[item]
                                     : labels.productDescription[item];
}

static void drawDetail(int item, double x, double y, double wrap) {
    // A negative item means an empty place. It has no name or description, so it must never be
    // used as an index into the labels.
    const bool none = item < 0;
    LocSetFont(Font::caps);
    TextShadow(x, y, Align::left, Align::top, none ? pal::steel : pal::gold, pal::ink,
               none ? Loc("UI_Common_Empty") : labels.productName[item], 1);
    LocSetFont(Font::body);
    pen.colour = none ? pal::steel : white;
    pen.halign = pen.valign = Align::left;
    draw::text(x, y + 20, wrapText(none ? Loc("UI_Shop_ItemNone") : aboutItem(item), wrap),
               {.width = wrap});
    pen.colour = white;
}

constexpr double itemsTop = belowMessage + titleHeight + 6;

static void drawBag(const oControl& control) {
    // Four cells of 56, the text's 216 and 28 px of margins make 468, centred on 400.
    constexpr double wrap = 216, cell = 56, width = 4 * cell + wrap + 28, left = 400 - width / 2;
    constexpr double statusWidth = 288;
    drawStatus(*control.p1, 400 - statusWidth / 2, statusWidth, sBoxNewTitleRed);
    drawSidePanel(left, belowMessage, width, 2 * cell + 36, sBoxNewTitleRed,
                  Loc("UI_Corner_InventoryHeader"));
    inventoryDrawCorner(control.inventoryIndex, {left + 8, itemsTop, cell, 4});
    const std::vector<int>& bag = economy.inventory;
    // The cursor may stand on a cell beyond the end of the bag; that counts as an empty place.
    const int item = control.inventoryIndex < int(bag.size()) ? bag[control.inventoryIndex] : -1;
    drawDetail(item, left + 4 * cell + 20, itemsTop, wrap);
}

static void drawKit(const oControl& control, int side) {
    // The panel is 256 wide, and the two stand 4 px apart round the middle.
    constexpr double cell = 40, wrap = 164, width = 2 * cell + wrap + 12, size = 0.75;
    const double left = side == 0 ? 400 - 2 - width : 400 + 2;
    const std::vector<int>& kit = control.inventoryItemsQP[side];
    drawStatus(control.boxerOf(side), left, width, titleOf(side));
    drawSidePanel(left, belowMessage, width, 120, titleOf(side),
                  Loc("UI_Corner_InventoryHeaderShort"));
    for (int slot = 0; slot < 4; ++slot) {
        // Slots fill two columns row by row: the remainder gives the column and the whole division
        // the row, so slot 3 is the lower right one.
        const double x = left + 4 + slot % 2 * cell, y = itemsTop + slot / 2 * cell;
        const int item = inventoryGetItemQuickplay(slot, kit);
        draw::stretched(sBox2, 0, x, y, cell, cell);
        draw::stretched(sBoxNew1Outline, 0, x, y, cell, cell);
        if (item >= 0)
            draw::sprite(sItemsStore, item, x + cell / 2, y + cell / 2,
                         {.xscale = size, .yscale = size});
        // The highlight comes after the item so that it lies over it.
        if (slot == control.inventoryQPIndex[side]) draw::stretched(sBoxHi, 0, x, y, cell, cell);
    }
    // Looked up in the same way as the cells above, so the text belongs to the highlighted item.
    const int chosen = inventoryGetItemQuickplay(control.inventoryQPIndex[side], kit);
    drawDetail(chosen, left + 2 * cell + 10, itemsTop, wrap);
}

// ---- The round in figures ----

struct PunchRow {
    const char* key;
    double landed, thrown = -1;  // -1: only those that landed are counted
};

static std::array<PunchRow, 10> punchesOf(const pBoxer& boxer) {
    // The doubled figure goes into both the jabs row and the total, so the two rows agree.
    const double jabs = 2 * boxer.jabsLanded;
    // Both men's rows must come in the same order, because drawRound compares them by index. A new
    // row also needs the array's size and the 10 in the panel's height changed.
    return {{
        {"UI_Corner_Jabs", jabs, double(boxer.jabsThrown)},
        {"UI_Corner_Straights", boxer.straightsLanded, double(boxer.straightsThrown)},
        {"UI_Corner_Hooks", boxer.hooksLanded, double(boxer.hooksThrown)},
        {"UI_Corner_Uppercuts", boxer.uppercutsLanded, double(boxer.uppercutsThrown)},
        {"UI_Corner_HeadShots", double(boxer.headLanded), double(boxer.headThrown)},
        {"UI_Corner_BodyShots", double(boxer.bodyLanded), double(boxer.bodyThrown)},
        {"UI_Corner_CounterPunchesLanded", double(boxer.counterPunchesLanded)},
        {"UI_Corner_CriticalPunchesLanded", double(boxer.criticalPunchesLanded)},
        {"UI_Corner_RoundPunches",
         jabs + boxer.hooksLanded + boxer.uppercutsLanded + boxer.straightsLanded,
         double(boxer.jabsThrown + boxer.hooksThrown + boxer.uppercutsThrown +
                boxer.straightsThrown)},
        {"UI_Corner_NoOfKOs", double(boxer.numberOfOpponentKO)},
    }};
}

// Bars grow from the middle of the screen: dark for what was thrown, bright for what landed, and
// both men's on the same scale.
static void drawRound(const oControl& control) {
    constexpr double width = 248, step = 16, height = 10 * step + 26, inside = width - 12;
    const std::array<PunchRow, 10> rows[] = {punchesOf(*control.p1), punchesOf(*control.p2)};
    for (int side : {0, 1}) {
        const double left = side == 0 ? 400 - 4 - width : 400 + 4;
        const Align towards = side == 0 ? Align::right : Align::left;  // the middle
        drawSidePanel(left, belowMessage, width, height, titleOf(side),
                      control.boxerOf(side).fighter->nameID, towards);
        const auto bar = [&](double y, double share, int colour) {
            // Shares are held between 0 and 1, so the -1 of a row without thrown punches gives a
            // bar of no length.
            const double length = std::floor(inside * num::clamp(share, 0, 1));
            pen.colour = colour;
            // The left panel's bars end at a fixed right edge and grow leftwards; the right
            // panel's start at a fixed left edge.
            draw::fill(
                rectangle(side == 0 ? left + width - 6 - length : left + 6, y, length, step - 1));
            pen.colour = white;
        };
        double y = belowMessage + 24;
        for (std::size_t i = 0; i < rows[side].size(); ++i, y += step) {
            const PunchRow &row = rows[side][i], &other = rows[1 - side][i];
            // Keeps small numbers from looking large: 2 counter punches, with no more on the other
            // side, are measured against 3 and fill 157 of 236 px.
            const double few = row.thrown < 0 ? 3 : 8;  // less than this fills no bar
            const double most = std::max({row.landed, row.thrown, other.landed, other.thrown, few});
            // The three bars lie on top of each other: the full background first, then thrown,
            // then landed. In another order the longer would hide the shorter.
            bar(y, 1, pal::ink);
            bar(y, row.thrown / most, side == 0 ? pal::oxblood : pal::abyss);
            bar(y, row.landed / most, side == 0 ? pal::red : pal::blue);
            LocSetFont(Font::body);
            TextShadow(side == 0 ? left + width - 10 : left + 10, y - 1, towards, Align::top, white,
                       pal::ink, LocF(row.key, std::floor(row.landed), std::floor(row.thrown)), 1);
        }
    }
}

// ---- All of it ----

static Sprite backdrop() {
    // A hall without a corner picture of its own falls back on the common one.
    const Sprite hallsOwn = currentHall().corner;
    return hallsOwn ? hallsOwn : pixel_output;
}

static void drawFrame(oControl& control) {
    // Turns the clock's frames into the picture's, taking 60 to the second: at a rate of 12 the
    // picture changes every 5 frames.
    const double played = gameClock.frame * backdrop()->rate / 60;
    // Shifted upwards so that the foot of the backdrop meets the top of the low band.
    draw::stretched(backdrop(), played, 0, lowBandTop - GUIHeight, GUIWidth, GUIHeight);
    pen.colour = black;
    pen.alpha = 0.2;
    draw::fill(rectangle(0, 0, GUIWidth, GUIHeight));
    // Colour and alpha go back to normal here, since the band, the banner and the page drawn
    // afterwards rely on this pen.
    pen.colour = white;
    pen.alpha = 1;

    drawLowBand(control, true);
    drawTopBanner(control, 0.1);
}

static std::string clockText(const oControl& control) {
    // Fractions are cut off and single digits get a leading zero: 7.9 seconds read 07.
    const int seconds = int(control.cornerTimeSeconds);
    return LocF("HUD_CornerTime", control.cornerTimeMinutes,
                (seconds < 10 ? "0" : "") + std::to_string(seconds));
}

static void drawClock(const oControl& control) {
    // With the touch pad on screen the clock moves from the top edge down to the low band.
    const double y = touchPadIsSeen() ? lowBandTop - 20 : 2;
    draw::stretched(sBoxBlack, 0, 360, y, 80, 44);
    LocSetFont(Font::large);
    // The last five seconds are shown in coral.
    const bool soon = control.cornerTimeMinutes == 0 && control.cornerTimeSeconds <= 5;
    TextShadow(400, y + 4, Align::centre, Align::top, soon ? pal::coral : white, pal::ink,
               clockText(control));
}

// In the upper corners, where no thumb lies.
static void drawHints(const oControl& control) {
    constexpr double y = 7, margin = 10, height = 30, gauge = 24, right = GUIWidth - margin - gauge;
    const std::string tabs = Loc("UI_Nav_NavigateCornerTabs"), skip = Loc("UI_Nav_SkipCorner");
    // Set before the prompts are measured, because the widths of both boxes come from this font.
    LocSetFont(Font::caps);
    const double skipLeft = right - markupSize(skip).width - margin;
    draw::stretched(sBoxNew1, 0, 0, 0, markupSize(tabs).width + 2 * margin, height);
    draw::stretched(sBoxNew1, 0, skipLeft, 0, GUIWidth - skipLeft, height);
    TextShadowMarkup(margin, y, Align::left, Align::top, white, pal::ink, tabs);
    TextShadowMarkup(right, y, Align::right, Align::top, white, pal::ink, skip);
    // Takes the same position and text as the prompt drawn above; move one and the other has to
    // follow, or taps miss the words.
    takeTapsOnPrompt(right, y, Align::right, skip);
    // The shake grows with the gauge: none at 0, at most half a pixel at 50 and a whole one at
    // 100.
    const double wobble = std::sin(control.skipCorner) * control.skipCorner / 100;
    pen.colour = pal::slate;
    draw::fill(circle(right + 16, y + 8, 8));
    Draw_Pie(right + 16, y + 8 + wobble, control.skipCorner, 100, white, 8, 1);
}

void drawCorner(oControl& control) {
    const KeepPen kept;
    if (SparActive()) return DrawWinner(control, GUIHeight / 5, WinType::decision, true);
    // Here the countdown is all that is drawn; neither the backdrop nor the clock and hints
    // appear.
    if (control.cornerGameIndex == 0) {
        draw::stretched(sBoxBlack, 0, 360, 412, 80, 30);
        LocSetFont(Font::caps);
        const int left = control.cornerGameTime;
        TextShadow(400, 418, Align::centre, Align::top, white, pal::ink,
                   LocF("HUD_CornerSeconds", (left < 10 ? "0" : "") + std::to_string(left)));
        return;
    }
    drawFrame(control);
    switch (control.cornerState) {
        case 0: DrawCornerMan(control); break;
        case 1: drawRound(control); break;
        // Any state other than 0 and 1 shows the items: one bag in a career, otherwise a kit for
        // each side.
        default:
            if (session.careerMode) {
                drawBag(control);
            } else {
                drawKit(control, 0);
                drawKit(control, 1);
            }
    }
    // Drawn last so that no panel covers them.
    drawClock(control);
    drawHints(control);
}
