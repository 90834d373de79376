#pragma once
// What the career's rules ask of its information pop-ups: each tells the player what has just
// changed.

#include <optional>
#include <span>
#include <utility>

#include "data/drug.h"
#include "engine/sprite.h"

// Of a row of bars: 0 energy, then 1 and up the parts of the body.
struct StatChange {
    int stat = 0;
    double before = 0, after = 0;
};
void NewPopupConsumed(Sprite picture, int frame, std::optional<std::pair<double, double>> weight,
                      std::span<const StatChange> stats);

void NewPopupContrabandApplied(int item);
void NewPopupPedTaken(int item, Drug drug);
