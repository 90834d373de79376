/*
 * Adds each boxer's round counts to the bout's totals on the match controller, and works out the
 * counts of a single round from them. The entries of compuRoundTotals are running totals, one
 * after each finished round. A round is therefore the difference of two neighbours, and the round
 * still open is measured against the live totals.
 */
#include "match/officials/punch_stats.h"

#include "engine/world.h"
#include "fight/boxer.h"
#include "match/control.h"

// Adds without clearing the boxers' own counts, so a second call for the same round would count
// its punches twice.
void CompuAddRoundTotals() {
    oControl& control = *first<oControl>();
    for (int side : {0, 1}) {
        const pBoxer& boxer = side == 0 ? *control.p1 : *control.p2;
        // A landed jab adds two here on top of punchesLanded: with 10 punches and 4 jabs the total
        // grows by 18.
        control.totalPunchesLanded[side] += boxer.punchesLanded + 2 * boxer.jabsLanded;
        control.totalCounterPunchesLanded[side] += boxer.counterPunchesLanded;
        control.totalCriticalPunchesLanded[side] += boxer.criticalPunchesLanded;
        control.totalJabs[side] += 2 * boxer.jabsLanded;
        control.totalStraights[side] += boxer.straightsLanded;
        control.totalHooks[side] += boxer.hooksLanded;
        control.totalUppercuts[side] += boxer.uppercutsLanded;
        control.totalJabsThrown[side] += boxer.jabsThrown;
        control.totalStraightsThrown[side] += boxer.straightsThrown;
        control.totalHooksThrown[side] += boxer.hooksThrown;
        control.totalUppercutsThrown[side] += boxer.uppercutsThrown;
        control.totalHeadThrown[side] += boxer.headThrown;
        control.totalBodyThrown[side] += boxer.bodyThrown;
        control.totalHeadLanded[side] += boxer.headLanded;
        control.totalBodyLanded[side] += boxer.bodyLanded;
    }
}

CompuTotals CompuTotalsSnapshot() {
    const oControl& c = *first<oControl>();
    return {.jabs = c.totalJabs,
            .straights = c.totalStraights,
            .hooks = c.totalHooks,
            .uppercuts = c.totalUppercuts,
            .jabsThrown = c.totalJabsThrown,
            .straightsThrown = c.totalStraightsThrown,
            .hooksThrown = c.totalHooksThrown,
            .uppercutsThrown = c.totalUppercutsThrown,
            .counters = c.totalCounterPunchesLanded,
            .criticals = c.totalCriticalPunchesLanded,
            .knockdowns = c.totalKnockdowns,
            .headLanded = c.totalHeadLanded,
            .headThrown = c.totalHeadThrown,
            .bodyLanded = c.totalBodyLanded,
            .bodyThrown = c.totalBodyThrown};
}

// ---- Page by page ----

int CompuRoundsFought() { return int(first<oControl>()->compuRoundTotals.size()) + 1; }

static void subtract(CompuTotals& totals, const CompuTotals& earlier) {
    using C = CompuTotals;
    // A count missing from this list would keep its running total on the page of a later round.
    constexpr PerSide<double> C::*all[] = {
        &C::jabs,       &C::straights,       &C::hooks,       &C::uppercuts,
        &C::jabsThrown, &C::straightsThrown, &C::hooksThrown, &C::uppercutsThrown,
        &C::counters,   &C::criticals,       &C::knockdowns,  &C::headLanded,
        &C::headThrown, &C::bodyLanded,      &C::bodyThrown};
    for (const auto member : all) {
        for (int side : {0, 1}) (totals.*member)[side] -= (earlier.*member)[side];
    }
}

CompuTotals CompuRoundStats(int page) {
    const std::vector<CompuTotals>& after = first<oControl>()->compuRoundTotals;
    // With two finished rounds, page 2 is after[1] less after[0], and page 3 the live totals less
    // after[1]. Page 0 is not finished and has nothing to subtract, which leaves the whole bout.
    // The page must not go beyond CompuRoundsFought(), or after[page - 2] reads past the end.
    const bool finished = page >= 1 && page <= int(after.size());
    CompuTotals totals = finished ? after[page - 1] : CompuTotalsSnapshot();
    if (page > 1) subtract(totals, after[page - 2]);
    return totals;
}
