#pragma once
// His answers to being walked down, and to the way you defend.

#include <optional>

#include "ai/mind.h"

bool isWalkedDown(const Mind& ai);  // you keep coming, and are near
bool PugilistTurnDue(Mind& ai);     // picks his answer; true: he turns you
void PugilistKeepOff(Mind& ai);     // may order a jab
bool PugilistLaneSqueeze(Mind& ai);

// None: no answer. Empty: he has dashed in instead.
std::optional<Combo> PugilistBeatDefence(Mind& ai);
bool PugilistStudyRound(Mind& ai);
