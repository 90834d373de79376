/*
 * Draws the called combination from the state of ComboCalls and changes nothing in it. Each call
 * builds the cards afresh from the combo and the control scheme, then paints a strip along the
 * bottom with the length and all the cards. Above the bag it shows either the buttons that are due
 * or, while callResult isn't open, the verdict. The strip's background goes down first, because
 * the rest lies on top of it.
 */
#include "activities/gym/combo_cards.h"

#include <algorithm>
#include <cmath>

#include "activities/gym/bag_boxer.h"
#include "activities/gym/combo_calls.h"
#include "activities/gym/drill_overlay.h"
#include "data/pictures/training.h"
#include "engine/screen.h"
#include "fight/human_input.h"
#include "input/diagram.h"
#include "input/schemes.h"
#include "text/draw_text.h"
#include "text/kit.h"

constexpr Rect strip{0, 394, canvasWidth, canvasHeight};
constexpr double cardsLeft = 190, cardsRight = canvasWidth - 16, cardGap = 16;

// By AttackType.
// clang-format off
static constexpr struct {
    const char *punchLabel, *punchShort;  // its row of the control diagram, its name on a card
} punches[] = {
    {"UI_Controls_Jab",       "UI_Train_ComboShortJab"},
    {"UI_Controls_Straight",  "UI_Train_ComboShortStraight"},
    {"UI_Controls_HookL",     "UI_Train_ComboShortHookL"},
    {"UI_Controls_HookR",     "UI_Train_ComboShortHookR"},
    {"UI_Controls_UppercutL", "UI_Train_ComboShortUppercutL"},
    {"UI_Controls_UppercutR", "UI_Train_ComboShortUppercutR"},
};
// clang-format on
constexpr int leftHandColour = pal::sky, rightHandColour = pal::orange;

namespace {

struct Card {
    AttackType punch;
    Icons icons;  // none: the player hasn't bound it
    std::string label;

    double iconsWidth(double scale) const {
        return icons.count ? ControlDiagramIconsWidth(icons, scale) - 4 * scale : 0;
    }
    double labelWidth() const { return LocStringWidth(label, Font::bodyBold); }
    // The label doesn't shrink with the scale, so a card never gets narrower than its text.
    double width(double scale) const { return std::max(iconsWidth(scale), labelWidth()); }
};

}  // namespace

static std::vector<Card> cardsOf(const ComboEntry& combo) {
    const DiagramRows rows = ControlDiagramRows(controlScheme(0));
    std::vector<Card> cards;
    for (const int number : combo.punches) {
        const AttackType punch = punchType(number);
        // The rows are matched by label, so these keys must agree with those of the control
        // diagram. A punch without a row gets no icons, and drawButtons puts a question mark
        // there.
        const auto row = std::ranges::find(rows, std::string_view(punches[punch].punchLabel),
                                           &DiagramRow::label);
        cards.push_back(
            {punch, row == rows.end() ? Icons{} : row->icons, Loc(punches[punch].punchShort)});
    }
    return cards;
}

static double rowWidth(const std::vector<Card>& cards, double scale) {
    // Starting one gap below zero leaves gaps only between cards: three of 40 px give 120 + 32 =
    // 152.
    double width = -cardGap;
    for (const Card& card : cards) width += card.width(scale) + cardGap;
    return width;
}

// `icons` are the first ones of the card, or all.
static void drawIcons(const Icons& icons, const Card& card, double x, double y, double scale,
                      double alpha) {
    // Centred by the width of the whole card, so a first icon drawn alone lands exactly where it
    // lies in the full set.
    DrawControlDiagramIcons(icons, std::round(x - card.iconsWidth(scale) / 2), y, 0, scale, alpha);
}

static void drawButtons(const Card& card, double x, double y, double scale, double alpha = 1) {
    if (card.icons.count == 0) return drawWords(x, y, Align::centre, Font::caps, white, "?");
    drawIcons(card.icons, card, x, y, scale, alpha);
}

static void drawCard(const ComboCalls& calls, const Card& card, int index, double x, double scale) {
    // A right punch lifts its card by up to 4 px, and the card sinks back as the flash fades.
    const double flash = calls.cardFlash[index], lift = std::round(4 * std::max(flash, 0.0));
    const bool due = index == calls.comboStep;
    // The second test is needed for a call broken by waiting, which sets no flash. It also keeps a
    // wrong punch red when its flash has faded, since the pause lasts longer.
    const bool wrong = flash < -0.05 || (due && calls.callResult == ComboCalls::broken);
    const int colour = wrong                     ? drillInk::red
                       : index < calls.comboStep ? drillInk::gold
                       : isLeft(card.punch)      ? leftHandColour
                                                 : rightHandColour;
    drawButtons(card, x, strip.top + 18 - lift, scale);
    const KeepPen kept;
    // Punches still to come have fainter names. The buttons above are already drawn and keep their
    // full strength.
    pen.alpha = index > calls.comboStep && !wrong ? 0.8 : 1;
    drawWords(x, strip.top + 41 - lift, Align::centre, Font::bodyBold, colour, card.label);
    const double width = card.labelWidth();
    if (due) fillPlace(area(std::round(x - width / 2), strip.top + 50, width, 2), white);
}

static void drawCards(const ComboCalls& calls, const std::vector<Card>& cards) {
    double scale = 1;
    // Steps the icons down until the row fits, but stops at half size even if it is still too
    // wide.
    while (scale > 0.5 && rowWidth(cards, scale) > cardsRight - cardsLeft)
        scale = IconFitScale(scale - 1.0 / 8);
    // Centred on the canvas if there is room, otherwise pushed right so as not to cover the length
    // and its pips.
    double left = std::max(cardsLeft, std::round((canvasWidth - rowWidth(cards, scale)) / 2));
    for (int i = 0; i < int(cards.size()); ++i) {
        if (i > 0) fillPlace(area(left - cardGap / 2, strip.top + 8, 1, 40), white, 0.5);
        const double width = std::round(cards[i].width(scale));
        // The backing marks the punch that is due and goes away during a verdict.
        if (i == calls.comboStep && calls.callResult == ComboCalls::open)
            fillPlace({left - 6, strip.top, left + width + 6, strip.bottom}, pal::slate);
        // The whole-number division keeps the centre on a full pixel: a width of 41 gives 20.
        drawCard(calls, cards[i], i, left + int(width) / 2, scale);
        left += width + cardGap;
    }
}

static void drawLength(const ComboCalls& calls) {
    drawFitted({16, strip.top + 8, cardsLeft - 14, strip.top + 28}, Align::left, Font::caps,
               ink::plain, LocF("UI_Train_ComboLength", calls.comboLength));
    // Three lit pips don't occur: the third clean call sets the count to 0 and, below six punches,
    // raises the length shown above them.
    for (int pip = 0; pip < ComboCalls::cleanForNextLength; ++pip) {
        fillPlace(area(16 + pip * 22, strip.top + 34, 18, 8),
                  pip < calls.cleanAtLength ? drillInk::green : pal::slate);
    }
}

// ---- Over the bag, where the player looks and no thumb lies ----

constexpr double callLine = 126;

static void drawPlate(double width, double height, double alpha) {
    // Rounded up to an even width so that both halves are whole pixels: 101 becomes 102.
    const double even = 2 * std::ceil(width / 2);
    draw::stretched(sDrillPanel, 0, (canvasWidth - even) / 2, callLine - 26, even, height,
                    {.alpha = alpha});
}

// They light up when a press counts: once the last punch lets him, and the stick has been moved.
static void drawDueButtons(const Card& card, const oComboBoxer& boxer) {
    constexpr double scale = 2, dim = 0.3;
    drawPlate(std::max(card.iconsWidth(scale) + 20, 52.0), 52, 1);
    // The same mayPunch that lets the boxer chain decides the light, so the picture and the
    // controls agree.
    const bool counts = boxer.mayPunch() && stickIsSetFor(boxer, card.punch);
    drawButtons(card, canvasWidth / 2, callLine, scale, counts ? 1 : dim);
    const bool stickLeads = card.icons.count > 1 && !ControlSchemeIsCustom();
    // While the press doesn't count yet, the first icon is drawn again at full strength over the
    // dim set, to show that the stick comes first.
    if (stickLeads && !counts)
        drawIcons({*card.icons.begin()}, card, canvasWidth / 2, callLine, scale, 1);
}

static void drawVerdict(const ComboCalls& calls) {
    const bool clean = calls.callResult == ComboCalls::clean;
    const std::string word = Loc(clean ? "UI_Train_ComboClean" : "UI_Train_ComboBroken");
    // comboLength has already gone up by now, so this names the length of the next call.
    const std::string more =
        calls.levelledUp ? LocF("UI_Train_ComboLevelUp", calls.comboLength) : "";
    // Full strength until the last 10 frames of the pause, then a fade: 5 frames left give 0.5.
    const double alpha = std::min(1.0, calls.pauseTimer / 10.0);
    // The plate fits the wider of the two lines, and is taller when the second one has something
    // to say.
    drawPlate(std::max(LocStringWidth(word, Font::title), LocStringWidth(more)) + 32,
              calls.levelledUp ? 72 : 52, alpha);
    drawCallOut(canvasWidth / 2, callLine + 3, word, clean ? drillInk::gold : drillInk::red, black,
                alpha);
    const KeepPen kept;
    pen.alpha = alpha;
    drawWords(canvasWidth / 2, callLine + 35, Align::centre, Font::caps, ink::good, more);
}

void drawComboCalls(const ComboCalls& calls, const oComboBoxer& boxer) {
    const std::vector<Card> cards = cardsOf(calls.combo);
    fillPlace(strip, pal::ink, 0.85);
    drawLength(calls);
    drawCards(calls, cards);
    // After a clean call comboStep equals the number of cards, so the verdict has to be asked for
    // before a card is looked up.
    if (calls.callResult != ComboCalls::open)
        drawVerdict(calls);
    else if (calls.comboStep < int(cards.size()))
        drawDueButtons(cards[calls.comboStep], boxer);
}
