#pragma once
// How he notices a punch, guesses it from your habits, and how long his answer takes.

#include "ai/mind.h"

int PugilistPerceiveFrames(const Mind& ai);  // 15 for the dullest, 9 for the sharpest
void PugilistNotice(Mind& ai);
Level PugilistGuessLevel(Mind& ai);  // keeps books
bool PugilistReactDue(Mind& ai);     // true once for a punch
bool PugilistPunchSeen(Mind& ai);    // live, seen, and not let through
