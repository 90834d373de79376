#pragma once
// The fourth difficulty, and whom the advanced opponent drives. "The mode" changes the rules of a
// fight for both boxers; "driven" is a boxer whose decisions it makes. The questions that the fight
// asks stand in ai/hooks.h, those of the menus and the gym in their doors.

#include <string>

#include "ai/hooks.h"
#include "ai/mode_switch.h"

// The professional whom the champions avoid is driven in every difficulty.
bool PugilistAvoidedRun(const pBoxer& boxer);
// The rules of a style bind the computer's boxer, not the player's.
bool PugilistStyleRules(const pBoxer& boxer);
// Driven, and the chain has not handed him back to the standard opponent.
bool PugilistOwns(pBoxer& boxer);

// The rounds it paces itself for: twelve in a spar as a slick man or a bully. Needs a match.
int PugilistRounds();
// A slick sparring partner boxes as if he were ahead.
bool SparSlickAhead(const pBoxer& boxer);

// The name that gives him his set-up, signatures and temperament. A double keeps his model's.
const std::string& PugilistMindName(const Fighter& fighter);
double PugilistSmarts(const Fighter& fighter);  // 0 to 1
