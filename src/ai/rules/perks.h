#pragma once
// The gifts of each style.

#include <optional>

#include "ai/mind.h"

// A factor of the knockout window: `&PlanRecord::perkDurable` and its like. 1: none.
double PugilistPFPerk(pBoxer& boxer, std::optional<double> PlanRecord::*perk);
double PugilistPFFade(Mind& ai);          // 0 to 1: what is left of the perks
double fadedPerk(Mind& ai, double perk);  // and so of this one
void PugilistArmTrack(Mind& ai);
