#pragma once
// One whole bout between the two booked fighters, and how it went.

#include <functional>
#include <set>
#include <vector>

#include "fight/boxer.h"
#include "match/control.h"

// A round of both boxers, as it ended. Punches are those of one of them.
struct Round {
    double thrown = 0, landed = 0, stamina = 0, health = 0;
};

// How a bout went.
struct Course {
    int ending = 0;  // the state of the match
    StoppageType stoppage = StoppageType::referee;
    int winner = -1;
    int knockdowns = 0, rocks = 0;
    std::vector<Round> rounds;  // the last one perhaps cut short
    std::set<BoxerState> reached;
    bool wentOn = true;         // it didn't hang
    bool silentMinute = false;  // in which nobody threw a punch
};

struct FrameCost {
    long requests = 0;     // for memory
    bool sameCast = true;  // no instance was made or ended: no fist, no sweat, no flash
};

// `watch` sees the match after each frame.
Course fightBout(const std::function<void(oControl&, const FrameCost&)>& watch = {});

double threadSeconds();

// The same run in the fourth difficulty (fourth.cpp). False when something is wrong.
bool fightInTheFourth(int bouts, std::uint64_t seed);
