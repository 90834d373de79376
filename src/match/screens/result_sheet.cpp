#include "match/screens/result_sheet.h"

#include <string>

#include "activities/sparring_gate.h"
#include "data/career_record.h"
#include "data/palette.h"
#include "data/sprites.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/flow/sparring.h"
#include "match/screens/overlays.h"
#include "shell/fight_rules.h"
#include "text/draw_text.h"
#include "text/letters.h"

constexpr double middle = canvasWidth / 2;
constexpr double rowHeight = 20;

struct SheetPlace {
    double left, top, width, height;
};

// ---- Who won ----

static std::string spareHeading(const oControl& control, bool round) {
    if (round) return LocF("UI_Spar_RoundStats", control.currentRound - 1);
    switch (control.state) {
        case MatchState::knockedOutOne:
        case MatchState::stoppedOne: return Loc("UI_Spar_ReviewSheetIncomplete");
        case MatchState::knockedOutTwo:
        case MatchState::stoppedTwo: return Loc("UI_Spar_ReviewSheetInjured");
        default: return Loc("UI_Spar_ReviewSheet");
    }
}

static bool brokePartner(const oControl& control) {
    return control.state == MatchState::knockedOutTwo || control.state == MatchState::stoppedTwo;
}

static std::string heading(const oControl& control, int winType, bool round) {
    if (SparActive()) return spareHeading(control, round);
    if (control.winner != 0 && control.winner != 1)
        return IsStreetFight() ? "" : Loc("UI_Fight_DrawBanner");
    const std::string banner =
        LocF("UI_Fight_WinnerBanner", control.boxerOf(control.winner).fighter->nameID,
             control.winType[winType]);
    if (winType != WinType::quit) return banner;
    return "[c_red][shake]" + Loc("UI_Fight_NoMas") + "[/shake][/c] " + banner;
}

// ---- What they did ----

static void drawColumn(const CompuTotals& t, int side, double top) {
    const auto both = [](double landed, double thrown) {
        return std::to_string(int(landed)) + "/" + std::to_string(int(thrown));
    };
    const auto count = [](double number) { return std::to_string(int(number)); };
    const double landed = t.jabs[side] + t.straights[side] + t.hooks[side] + t.uppercuts[side];
    const double thrown = t.jabsThrown[side] + t.straightsThrown[side] + t.hooksThrown[side] +
                          t.uppercutsThrown[side];
    const struct {
        const char* key;
        std::string value;
    } rows[] = {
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
    const Align align = side == 0 ? Align::right : Align::left;
    double y = top;
    for (const auto& row : rows) {
        Text(middle + (side == 0 ? -12 : 12), y, align, Align::top, white,
             Loc(row.key) + " " + row.value);
        y += rowHeight;
    }
}

void DrawWinner(oControl& control, double height, int winType, bool round) {
    const KeepPen kept;
    const bool spar = SparActive();
    if (control.outroState == -1) drawTopBanner(control, 0.1);

    const double left = spar ? 60 : 110, width = canvasWidth - 2 * left;
    const double head = height - 52, names = head + 30, rows = names + 28,
                 foot = rows + 10 * rowHeight + 4;
    draw::stretched(sResultBox, 0, left, head, width, foot + 26 - head);
    draw::stretched(sBoxBlack, 0, left, head, width, 28);
    LocSetFont(20);
    TextShadowMarkup(middle, height - 48 + 3, Align::centre, Align::top, pal::gold, black,
                     heading(control, winType, round));

    for (int side : {0, 1}) {
        const double x = side == 0 ? left + 4 : middle + 1;
        draw::stretched(side == 0 ? sResultTitleRed : sResultTitleBlue, 0, x, names,
                        middle - left - 5, 22);
        const bool won = !spar && control.winner == side;
        const std::string& name = control.boxerOf(side).fighter->nameID;
        const double at = middle + (side == 0 ? -12 : 12);
        TextShadow(at, names + 3, side == 0 ? Align::right : Align::left, Align::top,
                   won ? pal::lemon : white, black, name, 1);
        if (won) {
            const double beside = textSize(name).width + 6;
            draw::sprite(sCrownSmall, 0, side == 0 ? at - beside - sCrownSmall->width : at + beside,
                         names + 4);
        }
    }
    pen.colour = pal::steel;
    draw::fill(rectangle(middle - 0.5, names, 1, foot - names));
    LocSetFont(21);
    const CompuTotals totals = SparReviewTotals(control, round);
    for (int side : {0, 1}) drawColumn(totals, side, rows);

    draw::stretched(sResultBar, 0, left + 4, foot, width - 8, 20);
    LocSetFont(20);
    if (spar && !round && brokePartner(control))
        TextShadow(middle, foot - 20, Align::centre, Align::top, pal::scarlet, black,
                   LocF("UI_Spar_ReviewFine", LocThousands(SparFine())), 1);
    TextShadowMarkup(middle, foot + 1, Align::centre, Align::top, white, black,
                     Loc(round ? "UI_Nav_HoldToSkip" : "UI_Nav_PressToFinish"));
    if (round) Draw_Pie(left + width - 18, foot + 10, control.skipCorner, 100, white, 8, 1);
}
