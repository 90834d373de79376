#pragma once
// How hard a pressure fighter is going, and whether he has the breath for it.

#include "ai/mind.h"

bool PugilistPFOppHurt(Mind& ai);     // for a bully only a rocked man is
bool PugilistPFRocked(Mind& ai);      // you are rocked, or just stand there, before a bully
bool PugilistPFHuntOff(Mind& ai);     // hunting has cost him too much
bool PugilistPFStopOK(Mind& ai);      // a stoppage is near, and he has the legs to go for it
bool PugilistPFNearlyHurt(Mind& ai);  // your health is low, and he has the legs to go for it

// These keep books.
bool PugilistPFLit(Mind& ai);       // at full intensity
bool PugilistPFAllOut(Mind& ai);    // he doesn't save his breath
bool PugilistPFHayLegs(Mind& ai);   // he has the legs for a haymaker
bool PugilistPFGoing(Mind& ai);     // for the knockout
bool PugilistPFCanThrow(Mind& ai);  // he has the breath to start punching
