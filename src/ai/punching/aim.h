#pragma once
// Where a punch goes, and with which hand: decided at the moment it is thrown.

#include <optional>

#include "ai/mind.h"

// A step of a combination, fitted to the distance, your guard, your wounds and his own. Its level
// is then the head or the body.
ComboStep aimed(Mind& ai, ComboStep step);

// For a head punch that would sail over a man who is low: one that finds him from here, or none.
std::optional<AttackType> punchForLowMan(Mind& ai, AttackType meant);
