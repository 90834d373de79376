/*
 * Draws the sheet that sums up a bout or a spar: a heading, two names, a table of punches for each
 * side and a prompt at the foot. DrawWinner works out the layout from top to bottom and paints in
 * that order, backgrounds before the words that lie on them. The helpers share the global pen and
 * font, so drawNames and drawColumn measure and write in whatever font DrawWinner chose just
 * before. Sparring changes the heading, the width and the colours of the names, and may add a line
 * about a fine.
 */
#include "match/screens/result_sheet.h"

#include <algorithm>
#include <string>

#include "activities/sparring_gate.h"
#include "data/career/record.h"
#include "data/palette.h"
#include "data/pictures/displays.h"
#include "data/pictures/interface.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/flow/sparring.h"
#include "match/screens/overlays.h"
#include "shell/fight_rules.h"
#include "shell/menu_nav.h"
#include "text/draw_text.h"
#include "text/letters.h"

constexpr double middle = canvasWidth / 2;
constexpr double rowHeight = 21, gap = 12;

// ---- Who won ----

static std::string sparHeading(const oControl& control, bool round) {
    // The count has already moved on when this sheet is shown: with currentRound at 3 the heading
    // names round 2.
    if (round) return LocF("UI_Spar_RoundStats", control.currentRound - 1);
    switch (control.state) {
        case MatchState::knockedOutOne:
        case MatchState::stoppedOne: return Loc("UI_Spar_ReviewSheetIncomplete");
        case MatchState::knockedOutTwo:
        case MatchState::stoppedTwo: return Loc("UI_Spar_ReviewSheetInjured");
        default: return Loc("UI_Spar_ReviewSheet");
    }
}

// The same two states that give the "injured" heading; DrawWinner makes room for the fine by this.
static bool brokePartner(const oControl& control) {
    return control.state == MatchState::knockedOutTwo || control.state == MatchState::stoppedTwo;
}

static std::string heading(const oControl& control, int winType, bool round) {
    if (SparActive()) return sparHeading(control, round);
    // Any winner but 0 or 1 is a draw, and this must be settled before boxerOf is asked for the
    // winner below.
    if (control.winner != 0 && control.winner != 1)
        return IsStreetFight() ? "" : Loc("UI_Fight_DrawBanner");
    const std::string banner =
        LocF("UI_Fight_WinnerBanner", control.boxerOf(control.winner).fighter->nameID,
             control.winType[winType]);
    if (winType != WinType::quit) return banner;
    // The banner stays behind the added words, so this is the longest heading and the likeliest to
    // be shrunk by drawHeading.
    return "[c_red][shake]" + Loc("UI_Fight_NoMas") + "[/shake][/c] " + banner;
}

// In the largest letters that fit; a name may be long.
static void drawHeading(double y, double width, const std::string& text) {
    LocSetFont(Font::large);
    const bool large = markupSize(text).width <= width;
    if (!large) LocSetFont(Font::caps);
    // Measured again, because the font may have changed. Text 400 wide in a width of 320 is drawn
    // at 0.8 both ways; text that fits is never enlarged.
    const double size = std::min(1.0, width / markupSize(text).width);
    pen.halign = pen.valign = Align::centre;
    pen.colour = black;
    // The dark copy goes first and 2 lower, so that the gold one covers all but its lower edge.
    draw::markup(middle, y + 2, text, {.xscale = size, .yscale = size, .shadow = true});
    pen.colour = pal::gold;
    draw::markup(middle, y, text, {.xscale = size, .yscale = size});
}

// ---- What they did ----

constexpr int rowCount = 10;

// Builds the ten rows as text, measures them all, then writes them from `top` down. The order of
// the rows is the same for both sides, so that equal rows stand level across the middle.
static void drawColumn(const CompuTotals& t, int side, double top) {
    const auto count = [](double number) { return std::to_string(int(number)); };
    const auto both = [&](double landed, double thrown) {
        return count(landed) + "/" + count(thrown);
    };
    // The sum takes the four kinds of punch only; the head and body rows don't enter it.
    const double landed = t.jabs[side] + t.straights[side] + t.hooks[side] + t.uppercuts[side];
    const double thrown = t.jabsThrown[side] + t.straightsThrown[side] + t.hooksThrown[side] +
                          t.uppercutsThrown[side];
    const struct {
        const char* key;
        std::string value;
    } rows[rowCount] = {
        {"UI_Compu_TotalJabs", both(t.jabs[side], t.jabsThrown[side])},
        {"UI_Compu_TotalStraights", both(t.straights[side], t.straightsThrown[side])},
        {"UI_Compu_TotalHooks", both(t.hooks[side], t.hooksThrown[side])},
        {"UI_Compu_TotalUppercuts", both(t.uppercuts[side], t.uppercutsThrown[side])},
        {"UI_Compu_HeadLanded", both(t.headLanded[side], t.headThrown[side])},
        {"UI_Compu_BodyLanded", both(t.bodyLanded[side], t.bodyThrown[side])},
        {"UI_Compu_TotalCounterPunches", count(t.counters[side])},
        {"UI_Compu_TotalCriticalPunches", count(t.criticals[side])},
        {"UI_Compu_TotalPunches", both(landed, thrown)},
        {"UI_Compu_TotalKDs", count(t.knockdowns[side])},
    };
    // Labels and numbers stand in columns, the labels in a calmer colour.
    double labelWidth = 0, valueWidth = 0;
    // The widest entries must be known before the first row is written, since the second column
    // starts where the widest entry of the first one ends.
    for (const auto& row : rows) {
        labelWidth = std::max(labelWidth, textSize(Loc(row.key)).width);
        valueWidth = std::max(valueWidth, textSize(row.value).width);
    }
    const double blank = 10;
    // The texts are centred on y: with `top` at 100 the first row is written at 111.5, the next at
    // 132.5.
    double y = top + rowHeight / 2 + 1;
    for (const auto& row : rows) {
        if (side == 0) {
            // Both columns are flush right here: the numbers end 12 from the middle, and the
            // labels end 10 before the widest number.
            const double x = middle - gap;
            Text(x - valueWidth - blank, y, Align::right, Align::middle, pal::fog, Loc(row.key));
            Text(x, y, Align::right, Align::middle, white, row.value);
        } else {
            const double x = middle + gap;
            Text(x, y, Align::left, Align::middle, pal::fog, Loc(row.key));
            Text(x + labelWidth + blank, y, Align::left, Align::middle, white, row.value);
        }
        y += rowHeight;
    }
}

// Each half gets a title bar that stops 1 short of the middle or starts 1 after it, which leaves
// room for the dividing line that DrawWinner adds.
static void drawNames(const oControl& control, double left, double y) {
    for (int side : {0, 1}) {
        const double width = middle - left - 4;
        draw::stretched(side == 0 ? sResultTitleRed : sResultTitleBlue, 0,
                        side == 0 ? left + 3 : middle + 1, y, width, 22);
        // A spar has no winner to honour. After a draw `winner` matches neither side, so nobody
        // gets the crown.
        const bool won = !SparActive() && control.winner == side;
        // 36 of the bar's width is kept back from the name, for the margin at the middle and for
        // the crown.
        const std::string name =
            NameTickerText(control.boxerOf(side).fighter->nameID, width - 3 * gap);
        const double at = middle + (side == 0 ? -gap : gap);
        TextShadow(at, y + 12, side == 0 ? Align::right : Align::left, Align::middle,
                   won ? pal::lemon : white, black, name, 1);
        if (!won) continue;
        const double beyond = textSize(name).width + 6;
        // The crown stands 6 beyond the outer end of the name; on the left its own width is taken
        // off as well.
        draw::sprite(sCrownSmall, 0, side == 0 ? at - beyond - sCrownSmall->width : at + beyond,
                     y + 4);
    }
}

void DrawWinner(oControl& control, double height, int winType, bool round) {
    const KeepPen kept;
    const bool spar = SparActive();
    if (control.outroState == OutroState::result) drawTopBanner(control, 0.1);

    const double left = spar ? 60 : 146, width = canvasWidth - 2 * left;
    const bool fined = spar && !round && brokePartner(control);
    // Each part starts where the one above ends. With `height` at 100 and no fine: head 46, names
    // 81, rows 104, foot 316, and the box ends at 343. A fine makes the heading 20 taller and
    // pushes all below it down by 20.
    const double head = height - 54, headHeight = fined ? 55 : 35, names = head + headHeight,
                 rows = names + 23, foot = rows + rowCount * rowHeight + 2;
    draw::stretched(sResultBox, 0, left, head, width, foot + 27 - head);
    draw::stretched(sBoxBlack, 0, left, head, width, headHeight);
    drawHeading(head + 18, width - 20, heading(control, winType, round));
    LocSetFont(Font::caps);
    drawNames(control, left, names);

    // Bars lie under the first, third and every other row after that; they go down before the
    // words.
    for (int row = 0; row < rowCount; row += 2)
        draw::stretched(sResultBar, 0, left + 3, rows + row * rowHeight, width - 6, rowHeight);
    pen.colour = pal::steel;
    draw::fill(rectangle(middle, names, 1, foot - names));
    // Fetched once, so that both columns come from the same totals.
    const CompuTotals totals = SparReviewTotals(control, round);
    for (int side : {0, 1}) drawColumn(totals, side, rows);

    draw::stretched(sBoxBlack, 0, left, foot, width, 27);
    if (fined)
        TextShadow(middle, head + 43, Align::centre, Align::middle, pal::scarlet, black,
                   LocF("UI_Spar_ReviewFine", LocThousands(fineOfThisSpar())), 1);
    const std::string prompt = Loc(round ? "UI_Nav_HoldToSkip" : "UI_Nav_PressToFinish");
    TextShadowMarkup(middle, foot + 5, Align::centre, Align::top, white, black, prompt);
    // Place, alignment and text must match the line drawn above, or taps would land beside the
    // words.
    takeTapsOnPrompt(middle, foot + 5, Align::centre, prompt);
    // Only the sheet between rounds asks for a button to be held, so only there is skipCorner
    // shown.
    if (round) Draw_Pie(left + width - 18, foot + 13, control.skipCorner, 100, white, 8, 1);
}
