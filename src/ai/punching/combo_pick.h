#pragma once
// Which combination he throws. A pick from the library or the counters also sets `nextExit`.

#include <optional>

#include "ai/mind.h"

Combo PugilistPickCombo(Mind& ai, double study, double press, std::optional<Footing> footing = {},
                        std::optional<ComboPurpose> purpose = {});
Combo PugilistPickCounter(Mind& ai, CounterHow how);
Combo PugilistStudyPunches(Mind& ai);
Combo PugilistPickFinish(Mind& ai);
Combo PugilistBigSix(Mind& ai, bool haymakerLast = false);
Combo PugilistLevelCombo(Mind& ai, bool alwaysBig = false);
Combo PugilistLeadStraight(Mind& ai, const Combo& combo);  // its lead fitted to the distance
ComboStep haymakerForRange(const Mind& ai);  // the right hand: a hook inside, else a straight
bool PugilistStraightsOnly(const Combo& combo);
RangeBand PugilistRangeBand(Mind& ai);
Footing PugilistFooting(Mind& ai);
