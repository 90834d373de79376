#pragma once
// What a player's controls make of his boxer. Both players have the same rules; each has his own
// scheme (input/schemes.h). When several keys ask for something in one frame, the last rule counts.

#include <optional>

#include "fight/attack_type.h"

class pBoxer;

// Reads his player's keys, at any time in a frame. While somebody talks, nobody punches.
void readKeys(pBoxer& boxer);

void PlayerFreeState(pBoxer& boxer);
void PlayerAttackState(pBoxer& boxer);   // while he punches: guard, next punch, duck
void continuePlayerSlip(pBoxer& boxer);  // a bully weaves on from side to side, or dashes out

// The punch whose key is pressed, if any: by the buttons alone, or by the stick as well. Moves the
// stick's memory, so it runs in every frame in which he may punch.
std::optional<AttackType> readPunch(pBoxer& boxer);
// Whether that memory lets the button of a punch throw it, and not another one.
bool stickIsSetFor(const pBoxer& boxer, AttackType punch);
// Starts that punch. In a clinch nobody winds up.
void PlayerPunchInput(pBoxer& boxer, bool windsUp = true);

int sideStepAsked(const pBoxer& boxer);  // -1 up, 1 down, 0 not at all
void leanByKeys(pBoxer& boxer);          // one frame of it, while he is planted
bool leansIn(const pBoxer& boxer);       // far enough forward to duck

// Shakes the pad of the boxer's player, if he has one: so many frames, and so often again.
void RumblePulseBoxer(const pBoxer& boxer, double strength, int repeats, int frames);

// Bullies don't step aside.
bool SideStepStyleAllowed(const pBoxer& boxer);
