/*
 * Fills a betting screen's three lists by key, so that UI_WinType_ and Knockout give
 * UI_WinType_Knockout, and hands them to scripts under their members' names.
 */
#include "text/labels/betting.h"

#include "engine/fields.h"
#include "text/labels/fill.h"

static void fillBetting(BettingLabels& screen) {
    fill(screen.winlose, "UI_Betting_", {"Win", "Lose"});
    fill(screen.terms, "UI_WinType_", {"Decision", "Knockout", "Stoppage"});
    fill(screen.final, "UI_Common_", {"Accept", "Cancel"});
}
void BettingLocRefresh(BettingLabels* screen) { refresh(screen, fillBetting); }

void BettingLabels::fields(Fields& f) {
    f("winlose", winlose);
    f("terms", terms);
    f("final", final);
}
