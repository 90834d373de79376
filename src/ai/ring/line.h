#pragma once
// On your line or off it, and the steps across the ring that take him there.

#include <optional>

#include "ai/mind.h"

// The y at which he wants to stand. None: he takes half a step back instead. Keeps books.
std::optional<double> chooseLine(Mind& ai, bool onYourLine);
void stepAcrossTo(Mind& ai, double y, bool onYourLine);  // sets `vspd`
