#pragma once
// The reads he acts on, his corner's review of a round, and what your corner tells you of it.

#include <initializer_list>
#include <string_view>

#include "ai/mind.h"

// He acts on a read. It counts for your corner's advice, and the first time the log tells it.
void PugilistUnlock(Mind& ai, std::string_view key, std::string_view text);

// The same with a text in pieces, which are joined only for the log.
void PugilistUnlock(Mind& ai, std::string_view key, std::initializer_list<std::string_view> text);
void PugilistRoundReview(Mind& ai);

int PugilistWhatTheyDid(Mind& ai, double away);  // an AfterPunch, or -1
void PugilistAfterLandSeen(Mind& ai, int answer);
void PugilistRopesSeen(Mind& ai, int answer);
void PugilistLowReset(Mind& ai);

bool PugilistOppHurt(Mind& ai);
bool PugilistOppTired(Mind& ai);
bool PugilistPressing(Mind& ai);  // you have just stepped towards him
