#pragma once
// The two ladders of a career: who stands where, what his record says, and the bouts that the
// others fight while the player isn't looking.

#include "data/bout.h"
#include "data/career/people.h"

// ---- Finding ----

// The ladder of the career bout that is booked; null for amateurs and in the street.
Ladder* careerLadder();
// The fighter's entry: the very same record, else the first of his name (a loaded career has
// copies); null when there is none.
FighterRef ladderFindFighter(const Ladder& ladder, const Fighter& fighter);

// ---- Records ----

void fighterRecordResult(Fighter& fighter, RecordResult result);

enum class MatchResult { firstWins, secondWins, draw };
void fightersRecordMatch(Fighter& first, Fighter& second, MatchResult result);

// Notes the career bout on the entry of the booked opponent.
void ladderOpponentRecord(BoutResult playersResult);

// ---- Bouts off screen ----

// How much a place on the ladder counts: 100 at the top, 0 at the bottom. The first nine places
// stand well apart, the others close together.
double rankGetWinChance(int ranking);

// Fights one bout and notes it on both records.
MatchResult fightersSimulateMatch(Fighter& first, Fighter& second);

// Everybody but the one left out fights once, if there is an opponent for him.
void fightersSimulateAllMatches(const Ladder& ladder, const FighterRef& leftOut = nullptr);

// New small wounds for the world's fighters, once a week; the player's own places are left alone.
void FightersRerollVitals();

// ---- What an opponent is like ----

// The champions avoid this one; he always wins his bouts off screen.
inline bool fighterIsAvoided(const Fighter& fighter) { return fighter.avoided.value_or(false); }

// -16 to 17; from 5 on he headbutts. None when he has no place on the ladder of the bout.
std::optional<int> ladderHotHeadedScore(const Fighter& fighter);

// A bully who may end it early: the hot-headed always, one in four of the others.
bool ladderEarlyKO(const Fighter& fighter);
