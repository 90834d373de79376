#pragma once
// The days of a career. Rules only move the calendar; the world's next tick ends the week or the
// year that they have run over. Whoever ends a day from the hub shows the change afterwards: see
// career/hub/day_change.h.

// Values of `calendar.activeDay`.
inline constexpr int sunday = 0, weighInDay = 5, fightDay = 6;

// An ordinary day ends: food, drugs, energy, and what idleness costs.
void AdvanceDay();
// The day of a banned man who may not box at all passes, without drugs and without penalties.
void passBannedDay();
// The weigh-in is over, and with it the Friday.
void endWeighInDay();
