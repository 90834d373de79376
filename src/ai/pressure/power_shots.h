#pragma once
// Haymakers, overhands, and firing back.

#include "ai/mind.h"

bool PugilistPFYouTrapped(Mind& ai);
bool PugilistPFYouCornered(Mind& ai);
bool PugilistPFPowerOK(Mind& ai);
ChasedArm PugilistPFArmChase(Mind& ai);
bool PugilistPFPowerShot(Mind& ai, bool out);
bool PugilistOverhandOK(Mind& ai);  // keeps books
bool PugilistOverhand(Mind& ai, bool counter = false);
bool PugilistYourJabComing(Mind& ai);
bool PugilistYourRunGoesOn(Mind& ai);
bool PugilistPFPreBob(Mind& ai);
bool PugilistFireBackStep(Mind& ai);
bool PugilistBullyFiresBack(Mind& ai);
bool PugilistFastStart(Mind& ai);  // keeps books
