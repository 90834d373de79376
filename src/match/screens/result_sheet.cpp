#include "match/screens/result_sheet.h"

#include "fight/boxer.h"
#include "match/control.h"
#include "text/draw_text.h"

void DrawWinner(oControl& control, double height, int winType, bool) {
    if (control.outroState == 0) return;
    LocSetFont(24);
    const bool won = control.winner == 0 || control.winner == 1;
    const std::string banner =
        won ? LocF("UI_Fight_WinnerBanner", control.boxerOf(control.winner).fighter->nameID,
                   control.winType[winType])
            : Loc("UI_Fight_DrawBanner");
    TextShadow(400, height - 48, Align::centre, Align::top, white, black, banner);
    LocSetFont(20);
    TextShadowMarkup(400, 410, Align::centre, Align::top, white, black,
                     Loc("UI_Nav_PressToFinish"));
}
