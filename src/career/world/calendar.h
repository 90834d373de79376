#pragma once
// The days of a career. Rules only move the calendar; the world's next tick ends the week or the
// year that they have run over. Whoever ends a day from the hub shows the change afterwards: see
// career/hub/day_change.h.

// Values of `calendar.activeDay`.
inline constexpr int sunday = 0, weighInDay = 5, fightDay = 6;
inline constexpr int lastWeek = 52;  // of a year; the first is 0

int weekKey();  // another number in each week of a career

// What the coming night takes from a boxer who hasn't eaten or trained today.
struct Idleness {
    bool costsWeight = false;  // a pound
    bool mayCostSkill = false;
};
Idleness idlenessToday();

// An ordinary day ends: food, drugs, energy, and what idleness costs.
void AdvanceDay();
// The day of a banned man who may not box at all passes, without drugs and without penalties.
void passBannedDay();
// The weigh-in is over, and with it the Friday.
void endWeighInDay();

// For the world's tick. However far the weeks have run over, one year ends and the next begins with
// week 0: everybody grows older, and the ladders have their bouts, retirements and newcomers.
void rollWeek();
void rollYear();
