#pragma once
// The week before a bout: its tests, its referee, and what the end of each day leads to.

bool FightWeekChecksDecide();  // once between two bouts; false: they were decided already
void FightWeekChecksWarn();    // a friendly mob tells on which days they come
void RefNextBoutAssign();
void ProBanApply();  // a banned man loses his licence and his bout

// What the hub has to show when the player has called it a day. The rules have done their part:
// for the arena that is all but the change of room.
enum class DayOutcome { nothing, dayEnded, weighIn, arena };
DayOutcome DayActionAmateur();  // on the guided tour it may come to nothing
DayOutcome DayActionPro();
DayOutcome DayActionBK();
