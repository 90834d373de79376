#pragma once
// What a bout brings the career's player: experience, money, his record. Nothing is booked outside
// the career.

#include "data/bout.h"
#include "engine/rooms.h"

class oControl;

enum class Ending { knockout, stoppage, decision };

// Books a career bout, once: a knockout when it happens, the others when the player leaves.
// control.terms must be set: bets are settled by it.
void bookResult(BoutResult result, Ending ending);

bool BeltWonThisFight(const oControl& control);
// Where the player goes after a bout that he has won or not.
RoomId roomAfterBout(const oControl& control);
