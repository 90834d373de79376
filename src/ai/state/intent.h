#pragma once
// What he means to do next in the open ring.

#include <optional>

#include "ai/plans/combo.h"
#include "fight/boxer/state.h"

enum class Intent {
    none = -1,
    jab,
    combo,
    dashIn,
    probe,
    feint,
    footFeint,
    dashOut,
    sideStep,
    clinch,
    checkHook,
    circleOut,
    setup,
    doubleFeint,
    handsDown,
    prey,
    wait
};
using IntentWeights = PerKind<Intent, 16>;

// How you took his feint.
enum class FeintBite { none, guardUp, moved };

struct PugIntent {
    Intent intent = Intent::none;
    int intentTimer = 0;
    double thinkTimer = 0;                   // frames until he chooses again
    std::optional<Combo> forced;             // the next combination is this one,
    ComboExit forcedExit = ComboExit::none;  // with this exit
    std::optional<Combo> repeatEntry;        // he throws it again,
    int repeatLeft = 0;                      // so often
    bool instinct = false;                   // the next punch goes by feel
    bool probeFind = false;                  // the probe looks for the range
    int probeQuiet = 0;                      // frames you have stood free and still
    bool setTrap = false;                    // he waits, planted, just out of reach
    bool forceWork = false;                  // it has been quiet for too long;
    double skIdleVar = 1;                    // a factor on how long that is

    // Feints and baits.
    int feintChain = 0;  // feints still to follow
    int baitTimer = 0;
    bool baitBlocking = false;  // your guard and state when it began
    BoxerState baitState = BoxerState::free;
    FeintBite biteKind = FeintBite::none;
    int biteClock = 0;
    bool handsCaught = false;  // his lowered hands drew this punch
};
