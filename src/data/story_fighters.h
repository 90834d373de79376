#pragma once
// The fighters of the story, made at each start.

#include <vector>

#include "data/fighter.h"

// Fills the named fighters of `world`: the rivals, the story's champion and the sparring partners.
void makeStoryFighters();

// Sixty made-up boxers for the places above the player; a new career may begin with them.
std::vector<FighterRef> careerRoster();
