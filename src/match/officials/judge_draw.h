#pragma once
// Who judges the next bout.

// Draws one of the professional judges into bout.thisJudge. With `titleBias`, the title judge is
// likelier when a belt is in the ring.
void SetJudge(bool titleBias = false);

// Whom a title judge would favour: 0 the player, 1 the opponent, -1 nobody holds a belt.
int JudgeBeltFavourite();
