#pragma once
// Who he is, and his clock.

#include <array>
#include <optional>

#include "ai/plans/plan.h"
#include "engine/short_list.h"

// Times in his record are frames. A clock value is one of `clock`: -1 means none, `longAgo` that
// any wait since then is over. A timer holds the frames left. An id is a punch's `attackID`.
constexpr int longAgo = -1000;

// One number for each kind of an enum: weights, or what he has learned about each.
template <class Kind, int kinds>
struct PerKind : std::array<double, kinds> {
    constexpr double& operator[](Kind kind) { return this->data()[int(kind)]; }
    constexpr double operator[](Kind kind) const { return this->data()[int(kind)]; }
};

// The branch in charge. No rule reads it; it tells a watcher what he is about.
enum class PugilistMode { none = -1, hold, punish, defend, escape, trapped, hurt, finish, recover };

// Fixed by his name; each from 0 to 1.
struct PugilistTemperament {
    double disc = 0, aggr = 0, pat = 0, stub = 0;  // discipline, aggression, patience, stubbornness
};

struct PugCore {
    int clock = 0;       // frames he has watched, breaks included
    int round = 0;       // the last one he saw
    bool owned = false;  // the chain has taken him from the standard opponent
    PugilistMode mode = PugilistMode::none;
    std::optional<PlanRecord> planOwn;
    std::optional<PlanRecord> planSmart;    // a bully's thinking twin
    double reachAdd = 0;                    // px that a tall man's arms add
    int seed = 0;                           // his set-up: a row of `seedTable`
    ShortList<int, 3> signatures;           // rows of `signatureTable`
    std::optional<PugilistTemperament> tm;  // ask PugilistPFTemperament
    bool flashFight = false;                // one bout in 200: any haymaker to the head drops you
    bool fightStored = false;               // what he learned is in the career's memory
};
