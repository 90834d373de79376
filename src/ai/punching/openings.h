#pragma once
// How he starts the action: from the bell, off a foot feint, on your mistake, with a probe.

#include "ai/mind.h"

bool PugilistOpeningStep(Mind& ai);    // from the bell to the centre
void openAsPressureFighter(Mind& ai);  // a pressure fighter's: it ends without a first move
void PugilistFootFeintStart(Mind& ai);
bool PugilistFootPayoff(Mind& ai);
bool PugilistBlitzStart(Mind& ai);  // in behind a jab, and out again
bool PugilistPunishOpen(Mind& ai);  // you have missed, or are reeling

bool PugilistProbeStart(Mind& ai);
void PugilistProbeEnd(Mind& ai);
void PugilistQuietTick(Mind& ai);

bool PugilistClinch(Mind& ai);                       // true: he reaches for you
void PugilistBlock(Mind& ai, bool parry, bool low);  // catches the punch that is coming
