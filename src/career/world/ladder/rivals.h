#pragma once
// The four rivals whom the player met as an amateur follow him into the professional ranks, one to
// five years after he has gone there.

#include <vector>

#include "data/fighter.h"

void RivalsRollProDue();  // once, when the player has turned professional

// At the end of a year. Each rival who is due takes the licence of one of the year's newcomers and
// goes straight into the top ten; without one he waits.
void RivalsTryEnterPro(std::vector<FighterRef> joiners);

bool opponentIsVadaze();  // the story's old champion, who stands on no ladder
