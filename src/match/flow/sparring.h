#pragma once
// What is different when the bout is a spar: a gym's beep instead of the bell, three seconds to get
// ready, and the way home.

#include "engine/rooms.h"
#include "match/match_record.h"

class oControl;

void sparBeep(double pitch);
void FightBell(Sound bell);
bool SparRoundCountdown(oControl& control);  // true: the round may begin
RoomId FightQuickExitRoom();                 // where a bout outside the career leads back to

// What the sheet between a spar's rounds shows: the round just boxed, else the whole bout.
CompuTotals SparReviewTotals(const oControl& control, bool round);
