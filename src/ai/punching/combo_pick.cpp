/*
 * Chooses what he throws, as a list of steps, without starting it. A library pick weighs each row
 * by distance, feet, mood and how lately it was shown, draws one, and notes the draw in `ai.pug`
 * so that the next draws lean away from it. Counters are drawn the same way from their own table,
 * filtered by how he avoided your punch and what it was. Set pieces come from short fixed lists.
 * The exit left in `nextExit` is used up when the combination is prepared, so a pick should go
 * straight on to being started.
 */
#include "ai/punching/combo_pick.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/punching/punch_words.h"
#include "ai/words.h"

// ---- From the library ----

RangeBand PugilistRangeBand(Mind& ai) {
    // The plan must keep `closeRange` below `midRange`, or the middle band disappears.
    if (!closerThan(ai, ai.plan.midRange)) return RangeBand::far;
    return closerThan(ai, ai.plan.closeRange) ? RangeBand::inside : RangeBand::middle;
}

Footing PugilistFooting(Mind& ai) {
    // Forward is tested first, so a reading of 0.5 stays forward even under pressure, while a
    // reading of 0 turns from set to back.
    if (num::gt(ai.pug.footing, 0.3)) return Footing::forward;
    return num::lt(ai.pug.footing, -0.3) || PugilistPressing(ai) ? Footing::back : Footing::set;
}

bool PugilistStraightsOnly(const Combo& combo) {
    // Moves don't count against it, and an empty combination passes.
    return std::ranges::all_of(
        combo, [](const ComboStep& step) { return step.isMove() || isStraightPunch(step.type); });
}

// How much he feels like each kind of combination when nobody has asked for one.
static double taste(ComboPurpose purpose, double study, double press) {
    // With `press` at 0, no study gives opener 3, feinted 2, body and angled 2, power 1. Full
    // study gives 8, 1, 0.6 and 0.2. Finishers and defensive rows weigh 0, so they come up only
    // when asked for by purpose.
    switch (purpose) {
        case ComboPurpose::opener: return 3 + 5 * study;
        case ComboPurpose::feinted: return 2 * (1 - 0.5 * study);
        case ComboPurpose::toBody:
        case ComboPurpose::angled: return 2 * (1 - 0.7 * study) + press;
        case ComboPurpose::powerBehind: return 1 - 0.8 * study;
        case ComboPurpose::finisher:
        case ComboPurpose::defensive: break;
    }
    return 0;
}

static bool suitsBand(const PugilistLibraryEntry& entry, RangeBand band) {
    // From the middle he may also use a far row, but a far or inside band takes only its own rows.
    return entry.range == band || (band == RangeBand::middle && entry.range == RangeBand::far);
}

static bool givesNothingAway(const Combo& combo) {
    return combo.size() <= 2 && PugilistStraightsOnly(combo);
}

// Never the same combination twice running, and seldom one that he has shown lately.
static double PugilistCooldownMult(const Mind& ai, int row) {
    // Zero rules the row out altogether, however long ago it was thrown, until another library row
    // replaces it as the last one.
    if (row == ai.pug.lastEntry) return 0;
    const std::optional<int> shown = ai.pug.cool[row];
    if (!shown || since(ai, *shown) >= ai.plan.comboCooldown) return 1;
    // The weight climbs back in a straight line: with a cooldown of 100, a row shown 25 ago weighs
    // 0.2 + 0.8 * 25 / 100 = 0.4.
    return 0.2 + 0.8 * since(ai, *shown) / ai.plan.comboCooldown;
}

static Combo PugilistUseEntry(Mind& ai, int row) {
    // Only library picks ask for a level pattern here. The preparation spends that flag, so
    // counters and set pieces keep the levels they were written with.
    ai.pug.levelMixNext = true;
    ai.pug.cool[row] = ai.pug.clock;
    ai.pug.lastEntry = row;
    ai.pug.nextExit = comboLibrary[row].exit;
    return comboLibrary[row].steps;
}

static Combo withExit(Mind& ai, ComboExit exit, const Combo& combo) {
    ai.pug.nextExit = exit;
    return combo;
}

Combo PugilistPickCombo(Mind& ai, double study, double press, std::optional<Footing> footing,
                        std::optional<ComboPurpose> purpose) {
    const RangeBand band = PugilistRangeBand(ai);
    const Footing feet = footing ? *footing : PugilistFooting(ai);
    const bool studying = num::gt(study, 0.5);

    std::array<double, libraryRows> weights = {};
    for (int row = 0; row < libraryRows; ++row) {
        const PugilistLibraryEntry& entry = comboLibrary[row];
        // A skipped row keeps its starting weight of 0. When studying he is held to one or two
        // steps, straights or moves only.
        if (!suitsBand(entry, band) || (studying && !givesNothingAway(entry.steps))) continue;
        // With a purpose given, the comparison itself is the weight, 1 or 0, and `study` and
        // `press` no longer sway it.
        const double wish =
            purpose ? entry.purpose == *purpose : taste(entry.purpose, study, press);
        // The wrong feet make a row rare, at 0.15 of its weight, but don't forbid it. Rows marked
        // `set` suit any footing.
        const bool wrongFoot = entry.move != Footing::set && entry.move != feet;
        weights[row] = wish * entry.rarity * (wrongFoot ? 0.15 : 1) * PugilistCooldownMult(ai, row);
    }
    // A negative row means nothing could be drawn. The punches used instead leave the cooldown and
    // `lastEntry` as they were.
    if (const int row = PugilistPick(weights); row >= 0) return PugilistUseEntry(ai, row);
    return studying ? PugilistStudyPunches(ai) : withExit(ai, ComboExit::pivot, {{rightUppercut}});
}

static Combo finisherFromLibrary(Mind& ai) {
    return PugilistPickCombo(ai, 0, 1, Footing::set, ComboPurpose::finisher);
}

Combo PugilistPickFinish(Mind& ai) {
    // The three factors multiply: 0.5 for overcommitting and 1 for mistakes give a chance of 0.15.
    if (roll(ai.plan.finishOvercommit * ai.plan.mistakes * 0.3))
        return withExit(ai, ComboExit::stay, ai.plan.overcommitFinish);
    return finisherFromLibrary(ai);
}

Combo PugilistLeadStraight(Mind& ai, const Combo& combo) {
    // The empty test must stay ahead of `front()`. Inside, bent punches reach, so the lead is left
    // alone.
    if (closerThan(ai, ai.plan.closeRange) || combo.empty() || combo.front().isMove()) return combo;
    Combo fitted = combo;
    fitted.front().type = straightened(combo.front().type);
    return fitted;
}

// ---- Counters ----

static CounterTo whatYouThrew(Mind& ai) {
    // The first match wins: pressing hides the punch itself, and a body punch counts as one
    // whether straight or bent.
    if (PugilistPressing(ai)) return CounterTo::pressing;
    if (ai.pug.lastOppBody) return CounterTo::bodyPunch;
    return isStraightPunch(ai.pug.lastOppType) ? CounterTo::straights : CounterTo::bentArm;
}

static Combo counterFromTable(Mind& ai, CounterHow how) {
    const CounterTo thrown = whatYouThrew(ai);
    // Left unset on purpose: it has one place for each table row, and the transform below writes
    // them all.
    std::array<double, std::tuple_size_v<decltype(counterTable)>> weights;
    std::ranges::transform(counterTable, weights.begin(), [&](const PugilistCounterRow& row) {
        return row.how == how && (row.vs == thrown || row.vs == CounterTo::anything) ? row.rarity
                                                                                     : 0;
    });
    const int row = PugilistPick(weights);
    if (row < 0) return withExit(ai, ComboExit::leave, {{straight}});
    return withExit(ai, counterTable[row].exit, counterTable[row].steps);
}

ComboStep haymakerForRange(const Mind& ai) {
    return haymakerOf(within(ai, ai.plan.closeRange) ? rightHook : straight);
}

Combo PugilistPickCounter(Mind& ai, CounterHow how) {
    PugilistState& pug = ai.pug;
    if (PugilistPFStyle(ai) && before(ai, pug.pfTrapUntil))
        return withExit(ai, ComboExit::stay, {haymakerForRange(ai), {leftHook}});

    const bool inside = closerThan(ai, ai.plan.closeRange);
    // The value -1 means that no trap is set. The trap pays only against the very punch it was set
    // for.
    const bool trapSprung = pug.trapCounterID != -1 && pug.trapCounterID == pug.reactID;
    if (trapSprung) {
        // Cleared before the distance is looked at, so a trap sprung inside is spent too.
        pug.trapCounterID = -1;
        if (!inside) return finisherFromLibrary(ai);
    }
    // Against a man who isn't hurt he risks one punch inside and turns away. If you are hurt, the
    // counter table decides even there.
    if (inside && !PugilistOppHurt(ai))
        return withExit(ai, ComboExit::pivot, {{chance.oneOf({rightUppercut, leftHook})}});
    return counterFromTable(ai, how);
}

// ---- Set pieces ----

constexpr Level body = Level::body;

// clang-format off
constexpr Combo bigSixes[] = {
    {{jab, body}, {straight},       {leftHook, body}, {leftHook},       {straight, body}, {rightHook}},
    {{jab},       {straight, body}, {leftHook},       {rightUppercut},  {leftHook, body}, {straight}},
    {{jab},       {jab, body},      {straight},       {leftHook, body}, {leftHook},       {rightHook}},
};

constexpr Combo upAndDownstairs[] = {
    {{jab, body},      {straight},       {leftHook},       {straight, body}},
    {{jab},            {straight, body}, {leftHook},       {straight}},
    {{jab},            {jab, body},      {straight},       {leftHook, body}, {leftHook}},
    {{straight, body}, {leftHook},       {straight},       {leftHook, body}, {straight}},
    {{jab, body},      {straight},       {leftHook, body}, {leftHook},       {straight, body}, {straight}},
};
// clang-format on

Combo PugilistStudyPunches(Mind&) {
    const int draw = chance.upTo(3);
    if (draw == 0) return {{jab}, {jab}};
    if (draw == 1) return {{jab}, {straight}};
    return {{jab, levelOf(chance.upTo(3) == 0)}};
}

Combo PugilistBigSix(Mind&, bool haymakerLast) {
    // This is a copy, so the haymaker flag put on its last punch doesn't reach the shared table.
    Combo six = chance.oneOf(bigSixes);
    if (haymakerLast) six.back().flag = Blow::haymaker;
    return six;
}

Combo PugilistLevelCombo(Mind&, bool alwaysBig) {
    // `alwaysBig` is tested first and skips the roll. Otherwise one time in five he shows just a
    // jab and a straight.
    if (!alwaysBig && roll(0.2)) return {{jab}, {straight}};
    return chance.oneOf(upAndDownstairs);
}
