#pragma once
// What the match controller does in each frame of each of its states, in the order of a bout. What
// the states share is below them.

#include "match/control.h"

void presentation(oControl& control);  // commercial, titles, host, tale of the tape, controls
void roundCard(oControl& control);
void walkToMarks(oControl& control);  // then the round starts
void fight(oControl& control);
void backToMarks(oControl& control);  // then the round goes on
void walkToCorners(oControl& control);
void corner(oControl& control);
void countOver(oControl& control, int downed);  // the side that is down
void afterKnockout(oControl& control, int loser);
void afterStoppage(oControl& control, int loser);
void decision(oControl& control);

// For the pause menu: a player has had enough, and his corner throws the towel.
void quitBout(oControl& control, int side);

// ---- Shared ----

// Walks a boxer along the ring; true when he stands there.
bool walkTo(pBoxer& boxer, double x);
void balanceAmbience();  // the hall follows the volume that a paused player sets
// While the man on the parachute comes down, a boxer who stands still is not animated.
void freezeBoxers(oControl& control);
// Commands the referee; there is none in the control tutorial.
void refereeTo(oControl& control, int refState);
// Sends him to a boxer. When he is there, that one has lost.
void stopBout(oControl& control, int loser, StoppageType type);

// ---- Shared with the control tutorial ----

// The camera looks between the two, and sees more the farther apart they are.
void pointCamera(oControl& control);
// Flag and blood lie on their cloth by who stands on which side.
void placeCloth(pBoxer& one, pBoxer& two);
// One frame of a player's way up from the canvas: each press adds `strength` to his meter as far as
// the next gate, and up opens it. True: he pressed at a gate.
bool climbGetupMeter(pBoxer& boxer, const KeyState& keys, double strength, double clickGain);
