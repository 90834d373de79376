#pragma once
// Young men who take the place of those who leave a ladder.

struct Fighter;

// A professional is a prospect, a typical boxer or a journeyman; without that roll he is as good as
// a prospect, and no skill of his is held back.
void GenerateNewAIFighter(int place, bool rollJoinerType = true);
void GenerateNewAIFighterBK(int place);

// What anybody brings who turns professional.
void giveNewcomersIQ(Fighter& fighter);
void giveNewcomersRecord(Fighter& fighter);
