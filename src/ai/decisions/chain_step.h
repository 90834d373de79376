#pragma once
// A chain is a list of steps, the most urgent first.

#include <span>

#include "ai/mind.h"

using ChainStep = bool (*)(Mind&);

// Asks the steps in turn. True as soon as one of them has taken the frame.
inline bool firstToAct(Mind& ai, std::span<const ChainStep> steps) {
    for (const ChainStep step : steps)
        if (step(ai)) return true;
    return false;
}
