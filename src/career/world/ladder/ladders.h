#pragma once
// The places on the two ladders, what they are worth, and the belts that go with them.

#include <span>

#include "data/career/people.h"

inline constexpr int lastPlace = proFighterNum - 1;

// The player has an entry on each ladder, which bears his name and keeps his place. It never ages,
// fights, retires or holds a belt.
int& playersPlace(const Ladder& ladder);
const FighterRef& playersEntry(const Ladder& ladder);

// Takes a fighter out and puts him in at another place; those between close up, the player too.
void ladderMove(Ladder& ladder, int from, int to);

// 15,000 at the top, 6,000 at the bottom; everybody haggles a little.
void fighterSetLadderPurse(Fighter& fighter);
void LadderPursesRefresh(const Ladder& ladder);

// ---- Belts ----

inline constexpr int noBelt = -1;  // in a fighter's `belt`
inline constexpr int proBelts[] = {0, 1, 2}, bareKnuckleBelts[] = {3};

bool PlayerHoldsBelt(std::span<const int> belts);  // any of these
bool LadderFighterHoldsBelt(const Fighter& fighter);

// Each goes to the best fighter who has none, never to the one at the skipped place.
void LadderHandOffBelts(Ladder& ladder, std::span<const int> belts, int skippedPlace);
