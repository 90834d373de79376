#pragma once
// What every boxer has learned in the gym: combinations, counters, set-ups, signatures, and six
// ways to box that he blends.

#include <array>
#include <optional>

#include "ai/plans/combo.h"

enum class RangeBand { far, middle, inside };  // the borders are `midRange` and `closeRange`
enum class Footing { set, forward, back };     // back: also while he is being pressed

enum class ComboPurpose { opener, feinted, toBody, angled, powerBehind, finisher, defensive };

struct PugilistLibraryEntry {
    const char* id;
    ComboPurpose purpose;
    RangeBand range;
    Footing move;  // the one it suits; `set`: any
    ComboExit exit;
    double rarity;  // a weight: 6 common, 1 rare
    Combo steps;
};
constexpr int libraryRows = 48;
extern const std::array<PugilistLibraryEntry, libraryRows> comboLibrary;

// `straights`: to the head; `bentArm`: hooks and uppercuts.
enum class CounterTo { anything = -1, straights, bentArm, bodyPunch, pressing };

struct PugilistCounterRow {
    CounterHow how;
    CounterTo vs;
    double rarity;
    ComboExit exit;
    Combo steps;
};
extern const std::array<PugilistCounterRow, 28> counterTable;

// A punch that he shows in the early rounds, and what he throws once you expect it.
struct PugilistSeedEntry {
    const char* name;
    ComboStep look;
    Combo payoff;
};
extern const std::array<PugilistSeedEntry, 3> seedTable;

struct PugilistSignatureEntry {
    const char* name;
    RangeBand range;
    std::optional<ComboStep> feint;  // shown before the steps
    Combo steps;
};
extern const std::array<PugilistSignatureEntry, 8> signatureTable;

// Factors on how much he likes each thing.
struct StyleTastes {
    double jab = 1, combo = 1, feint = 1, foot = 1, dashIn = 1, probe = 1, wait = 1;
    double slip = 1, shell = 1, circle = 1, checkHook = 1, angle = 1, clinch = 1, leanBack = 1;
};

struct PugilistStyleEntry {
    const char* name;
    StyleTastes tastes;
};
namespace NamedStyle {
enum { tessivane, loquarre, brimwold, quelt, parvisette, ruvo };
}
constexpr int namedStyles = 6;
using PerStyle = std::array<double, namedStyles>;
extern const std::array<PugilistStyleEntry, namedStyles> styleTable;
