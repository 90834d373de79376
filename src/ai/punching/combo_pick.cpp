#include "ai/punching/combo_pick.h"

Combo PugilistPickCombo(Mind&, double, double, std::optional<Footing>,
                        std::optional<ComboPurpose>) {
    return {{jab}};
}
Combo PugilistPickCounter(Mind&, CounterHow) { return {{straight}}; }
Combo PugilistStudyPunches(Mind&) { return {{jab}}; }
Combo PugilistPickFinish(Mind&) { return {{jab}}; }
Combo PugilistBigSix(Mind&, bool) { return {{jab}}; }
Combo PugilistLevelCombo(Mind&, bool) { return {{jab}}; }
Combo PugilistLeadStraight(Mind&, const Combo& combo) { return combo; }
bool PugilistStraightsOnly(const Combo&) { return false; }
RangeBand PugilistRangeBand(Mind&) { return {}; }
Footing PugilistFooting(Mind&) { return {}; }
