#pragma once
// Haymakers, overhands, and firing back.

#include "ai/mind.h"

// Only a giant asks where you stand before he throws power.
bool PugilistPFYouTrapped(Mind& ai);
bool PugilistPFYouCornered(Mind& ai);
bool PugilistPFPowerOK(Mind& ai, double distance);

ChasedArm PugilistPFArmChase(Mind& ai);  // your arm that is nearly gone; keeps books
bool PugilistPFPowerShot(Mind& ai);
bool PugilistOverhandOK(Mind& ai);  // keeps books
bool PugilistOverhand(Mind& ai, bool counter = false);

bool PugilistYourJabComing(Mind& ai);
bool PugilistYourRunGoesOn(Mind& ai);
bool PugilistPFPreBob(Mind& ai);        // he bobs under a jab that is due
bool PugilistBullyFiresBack(Mind& ai);  // rather than cover up
bool PugilistFireBackStep(Mind& ai);

bool PugilistFastStart(Mind& ai);  // he comes out fast in these rounds; keeps books
