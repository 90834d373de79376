/*
 * Holds the fixed tables a boxer draws on: combinations, counters, set-ups, signatures and the
 * style factors that get blended. There is no logic here, so every rule about a row lives in its
 * columns and its place in the table. Set-ups and signatures are picked by row number from a hash
 * of the boxer's name, and styles are found by the order of `NamedStyle`, so moving a row changes
 * who fights how. The header must come first: its `extern` declarations give these `const` arrays
 * external linkage, which they would otherwise lack. A level left out of a step means the head, so
 * `{{jab, body}, {jab}}` goes low, then high.
 */
#include "ai/plans/catalogue.h"

using enum ComboPurpose;
using enum RangeBand;
using enum Footing;
using enum CounterHow;
using enum CounterTo;

// Named one by one because `Level` and `ComboExit` both have a `none`; opening the two enums side
// by side, as is done above for the others, would make that name clash. `PunchFamily` stays closed
// too, since its `straights` would collide with the one in `CounterTo`.
constexpr Level head = Level::head, body = Level::body;
// Only the exits that the tables use get a short name. A row with `stay` needs the full
// `ComboExit::stay` or a new constant here.
constexpr ComboExit leave = ComboExit::leave, stepBack = ComboExit::stepBack,
                    pivot = ComboExit::pivot, angleOut = ComboExit::angleOut;

// clang-format off
const std::array<PugilistLibraryEntry, libraryRows> comboLibrary = {{
    {"OP-01", opener,      far,    set,     leave,    6, {{jab}, {jab}}},
    {"OP-02", opener,      far,    set,     leave,    6, {{jab}, {jab}, {straight}}},
    {"OP-03", opener,      far,    set,     leave,    6, {{jab}, {straight}}},
    {"OP-04", opener,      far,    set,     leave,    3, {{jab, body}, {jab}}},
    {"OP-05", opener,      far,    set,     leave,    3, {{jab}, {dashOutStep}, {jab}}},
    {"OP-06", opener,      far,    set,     stepBack, 6, {{jab}}},
    {"OP-07", opener,      far,    set,     stepBack, 3, {{jab}, {jab}, {jab}}},
    {"OP-08", opener,      far,    forward, pivot,    6, {{jab}, {straight}, {leftHook}}},
    {"OP-09", opener,      far,    set,     pivot,    6, {{jab}, {jab}, {straight}}},
    {"OP-10", opener,      far,    set,     leave,    3, {{jab}, {jab, head, 10}, {straight}}},
    {"OP-11", opener,      far,    back,    angleOut, 6, {{jab}}},
    {"OP-12", opener,      far,    back,    angleOut, 3, {{jab}, {straight}}},
    {"FE-01", feinted,     far,    set,     leave,    6, {feintOf(jab), {jab}}},
    {"FE-02", feinted,     far,    set,     leave,    6, {feintOf(jab), {straight}}},
    {"FE-03", feinted,     middle, set,     pivot,    3, {feintOf(straight), {leftHook}}},
    {"FE-04", feinted,     far,    set,     leave,    3,
        {feintOf(jab), feintOf(straight), {jab}, {straight}}},
    {"FE-05", feinted,     middle, set,     pivot,    3, {feintOf(jab, body), {leftHook}}},
    {"FE-06", feinted,     far,    set,     pivot,    3, {feintOf(straight, body), {straight}}},
    {"FE-07", feinted,     far,    set,     leave,    3, {feintOf(straight), {straight}}},
    {"LC-01", toBody,      middle, set,     pivot,    6,
        {{leftHook, body}, {leftUppercut}, {straight}}},
    {"LC-02", toBody,      far,    forward, pivot,    6, {{jab, body}, {leftHook}}},
    {"LC-03", toBody,      far,    set,     leave,    6, {{jab, body}, {jab}, {straight}}},
    {"LC-04", toBody,      middle, set,     pivot,    6,
        {{leftHook, body}, {leftHook}, {straight}}},
    {"LC-05", toBody,      middle, set,     pivot,    3, {{straight, body}, {leftHook}}},
    {"LC-06", toBody,      far,    set,     pivot,    3, {{jab}, {straight, body}, {leftHook}}},
    {"LC-07", toBody,      middle, set,     leave,    1,
        {{straight, body}, {leftUppercut}, {straight}}},
    {"LC-08", toBody,      far,    set,     leave,    3, {{jab, body}, {straight, body}}},
    {"AN-01", angled,      far,    set,     pivot,    6, {{jab}, {straight}}},
    {"AN-02", angled,      middle, set,     pivot,    6, {{straight}, {leftHook}}},
    {"AN-03", angled,      far,    set,     leave,    3,
        {{jab}, {offRopesStep}, {leftHook}, {straight}}},
    {"AN-04", angled,      far,    set,     leave,    3, {{offRopesStep}, {straight}, {leftHook}}},
    {"AN-05", angled,      far,    set,     pivot,    1,
        {feintOf(jab), feintOf(straight), {jab}, {straight}, {leftHook}, {straight}}},
    {"AN-06", angled,      middle, set,     pivot,    3, {{leftHook}, {straight}}},
    {"PB-02", powerBehind, middle, set,     leave,    3, {{straight}, {straight}, {rightHook}}},
    {"PB-03", powerBehind, far,    set,     pivot,    1,
        {{jab}, {straight}, {rightHook}, {rightUppercut}}},
    {"PB-05", powerBehind, far,    set,     pivot,    3, {{jab}, {rightHook}}},
    {"PB-06", powerBehind, middle, set,     leave,    1, {feintOf(rightUppercut), {rightHook}}},
    {"FN-01", finisher,    far,    set,     stepBack, 6, {{jab}, {straight}, {leftHook}}},
    {"FN-02", finisher,    middle, set,     pivot,    6, {{leftHook}, {straight}}},
    {"FN-03", finisher,    far,    set,     stepBack, 6, {{straight}, {leftHook}}},
    {"FN-04", finisher,    middle, set,     pivot,    3,
        {{leftHook, body}, {leftHook}, {straight}}},
    {"FN-06", finisher,    far,    set,     pivot,    3, {{jab}, {straight}}},
    {"FN-07", finisher,    inside, set,     pivot,    6, {{rightUppercut}, {leftHook}}},
    {"DF-02", defensive,   far,    set,     stepBack, 6, {{jab}, {jab}}},
    {"DF-03", defensive,   far,    set,     angleOut, 6, {{jab}}},
    {"DF-05", defensive,   middle, set,     stepBack, 6, {{jab}}},
    {"GO-01", defensive,   inside, set,     pivot,    6, {{rightUppercut}}},
    {"GO-02", defensive,   inside, set,     stepBack, 3, {{leftHook, body}}},
}};

// Rows are grouped by the defence, then by what it answered, and several rows may share both, as
// rival answers. Rarity weighs them against each other: the four for a slipped straight have 6, 6,
// 3 and 3, so the first two carry a third each and the others a sixth. Guard and side have only
// `anything` rows, while slip, pull and catching have none, so a search must accept both an exact
// match and `anything`. The size is repeated in the header. A row too many won't compile, but one
// too few does, and leaves a zeroed row that reads as slip against straights with a weight of 0.
const std::array<PugilistCounterRow, 28> counterTable = {{
    {slip,     straights, 6, leave,    {{straight}}},
    {slip,     straights, 6, pivot,    {{straight}, {leftHook}}},
    {slip,     straights, 3, pivot,    {{leftHook}, {straight}}},
    {slip,     straights, 3, leave,    {{straight, body}, {leftHook}}},
    {slip,     bentArm,   6, pivot,    {{leftHook}}},
    {slip,     bentArm,   3, leave,    {{leftHook, body}, {leftHook}}},
    {slip,     bodyPunch, 6, leave,    {{leftHook}}},
    {slip,     pressing,  6, pivot,    {{straight}, {leftHook}}},
    {pull,     straights, 6, leave,    {{straight}}},
    {pull,     straights, 3, leave,    {{jab}, {straight}}},
    {pull,     bentArm,   6, leave,    {{straight}}},
    {pull,     bentArm,   3, leave,    {{jab}, {straight}}},
    {pull,     bodyPunch, 3, leave,    {{straight}, {leftHook}}},
    {pull,     pressing,  6, stepBack, {{jab}, {straight}}},
    {pull,     pressing,  3, stepBack, {{rightUppercut}}},
    {catching, straights, 6, leave,    {{straight}}},
    {catching, straights, 3, pivot,    {{straight}}},
    {catching, straights, 3, pivot,    {{leftHook}}},
    {catching, bentArm,   6, leave,    {{leftHook}, {straight}}},
    {catching, bentArm,   3, leave,    {{straight}}},
    {catching, bentArm,   3, pivot,    {{leftHook}}},
    {catching, bodyPunch, 6, leave,    {{straight}}},
    {catching, pressing,  3, pivot,    {{leftHook}, {straight}}},
    {guard,    anything,  6, leave,    {{straight}}},
    {guard,    anything,  6, pivot,    {{leftHook}, {straight}}},
    {guard,    anything,  3, leave,    {{jab}, {straight}}},
    {side,     anything,  6, leave,    {{straight}, {leftHook}}},
    {side,     anything,  3, leave,    {{jab}, {straight}}},
}};

// In each row the payoff goes to the level that the look did not: jabs to the body set up punches
// to the head, and the other way round. A new row should keep that, or the look teaches you
// nothing false. Adding one also changes the picks, which are the hash modulo the row count: a
// hash of 10 gives row 1 of three, but row 2 of four.
const std::array<PugilistSeedEntry, 3> seedTable = {{
    {"the jab to the body",       {jab, body},      {{straight}, {leftHook}}},
    {"the jab upstairs",          {jab},            {{jab, body}, {straight, body}}},
    {"the right hand downstairs", {straight, body}, {{leftHook}, {straight}}},
}};

// The feint is kept apart from the steps and is written as a plain `ComboStep`, so its `isFeint()`
// is false; code that throws it must mark it, as `feintOf` does. An empty `{}` in that column
// means no feint at all, not a default jab. The third figure of a step is its wait: `{straight,
// head, 10}` holds the right hand back ten frames to break the rhythm. Check the stride in
// `PugilistPickIdentity` before changing the number of rows.
const std::array<PugilistSignatureEntry, 8> signatureTable = {{
    {"body jab feint, straight, hook",     far,    ComboStep{jab, body}, {{straight}, {leftHook}}},
    {"double jab, a beat, the straight",   far,    {},
        {{jab}, {jab}, {straight, head, 10}}},
    {"one-two, hook to the body and head", far,    {},
        {{jab}, {straight}, {leftHook, body}, {leftHook}}},
    {"straight feint, hook, straight",     middle, ComboStep{straight},  {{leftHook}, {straight}}},
    {"body, head, body",                   far,    {},
        {{jab, body}, {jab}, {straight, body}}},
    {"hook feint, uppercut, hook",         middle, ComboStep{leftHook},
        {{rightUppercut}, {leftHook}}},
    {"three jabs, the last one late",      far,    {},
        {{jab}, {jab}, {jab, head, 12}}},
    {"jab feint, then the straight",       far,    ComboStep{jab},       {{straight, head, 10}}},
}};

// The figures are positional, in the order of the members of `StyleTastes`: jab, combo, feint,
// foot, dashIn, probe, wait, then slip, shell, circle, checkHook, angle, clinch, leanBack. So
// Loquarre's 2.5 in eighth place is his taste for slipping, and the 0.5 after it halves the shell.
// A member inserted in the middle would shift the later figures without an error, and a figure
// missing at the end falls back to 1, which is neutral.
const std::array<PugilistStyleEntry, namedStyles> styleTable = {{
    {"Tessivane",  {1.1, 0.8, 1.0, 0.9, 0.8, 1.3, 1.3, 0.8, 2.0, 0.8, 1.3, 1.0, 1.0, 2.0}},
    {"Loquarre",   {1.0, 1.0, 1.2, 1.0, 1.0, 0.8, 1.0, 2.5, 0.5, 1.2, 1.0, 1.3, 0.8, 1.3}},
    {"Brimwold",   {1.6, 0.8, 1.3, 1.4, 1.2, 1.0, 0.8, 1.1, 0.8, 1.0, 1.0, 1.0, 1.0, 1.0}},
    {"Quelt",      {0.9, 1.2, 0.9, 0.7, 0.7, 1.0, 1.1, 0.9, 2.5, 0.5, 1.4, 0.8, 0.8, 1.5}},
    {"Parvisette", {1.0, 1.4, 1.6, 1.3, 1.2, 0.8, 0.7, 1.2, 0.6, 1.5, 1.0, 2.0, 0.7, 0.8}},
    {"Ruvo",       {1.4, 1.2, 1.0, 1.2, 1.3, 0.8, 0.9, 1.2, 0.7, 1.6, 0.9, 1.2, 1.2, 1.5}},
}};
// clang-format on
