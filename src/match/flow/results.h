#pragma once
// What a bout brings the career's player: experience, money, his record. Nothing is booked outside
// the career.

#include "data/bout.h"
#include "engine/rooms.h"

class oControl;
enum class Terms;

// Books a career bout, once: a knockout when it happens, the others when the player leaves.
void bookResult(BoutResult result, Terms terms);

bool BeltWonThisFight(const oControl& control);  // notes which in lastBout
// Where the player goes after a bout that he has won or not.
RoomId roomAfterBout(const oControl& control);
