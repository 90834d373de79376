#pragma once
// At 36 a boxer hangs up his gloves. His belts pass on, the ladder closes up, and a newcomer joins
// it; the player keeps his place.

#include <vector>

#include "data/fighter.h"

int fighterCareerAge(const Fighter& fighter);  // wars have made him older than his years

FighterRef ProLadderRetire(int place);  // the result is the newcomer

// At the end of a year; the commissioner sends a list.
std::vector<FighterRef> ProcessAIRetirements();  // the result is the newcomers
void ProcessAIRetirementsBK();
