#pragma once
// How a bully reviews his rounds, and his work in the centre.

#include "ai/mind.h"

void PugilistBullyRound(Mind& ai);  // at the bell: a last stand, or must he pace himself?
void PugilistBullyTrack(Mind& ai);  // during the round: does his hunting cost too much?

// He lets his hands go, rather than work behind the jab. Keeps books.
bool PugilistPFStorm(Mind& ai);
Combo PugilistPFCenterSteps(Mind& ai);
// A bully's combination may change levels and break its beat; those of others stay as they are.
Combo PugilistOffBeat(Mind& ai, Combo combo);

bool PugilistPFAtCentre(Mind& ai);    // he has given all the ground that he will
void PugilistPFHoldCentre(Mind& ai);  // and so walks no farther back
bool PugilistPFTiredClinch(Mind& ai, bool canClinch);
