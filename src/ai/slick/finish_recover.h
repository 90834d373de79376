#pragma once
// Finishing a hurt man, and getting his own breath back.

#include "ai/mind.h"

bool PugilistFinishMode(Mind& ai);
bool PugilistRecoverMode(Mind& ai);
int PugilistSkCuts(Mind& ai);       // cut-offs that end an escape
bool PugilistSkDropRoll(Mind& ai);  // keeps books
