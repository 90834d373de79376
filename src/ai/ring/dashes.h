#pragma once
// Dashing in and out. A man who walks, as every plan does, dashes in only to hunt or by surprise,
// and back only after his own work or off the ropes; for that he has a small budget each round.

#include "ai/mind.h"

bool PugilistWalkOnly(Mind& ai);
bool PugilistDashLegs(Mind& ai);
bool PugilistCanDash(Mind& ai);  // whenever he likes

constexpr int dashPunchPicture = 2;        // of a dash in: from it on he can punch
double movePicturesPerFrame(Sprite move);  // of a slip or a dash
double dashInSpeed(const Mind& ai);
double PugilistDashTravel(Mind& ai, double speed);  // px
bool PugilistDashLands(Mind& ai);                   // one from here would end in punching range
bool PugilistHuntDash(Mind& ai);                    // he has a reason to dash in, and can

// Each is true when the dash began. Without a combination he picks one when he arrives.
bool PugilistDashOut(Mind& ai);
bool PugilistDashIn(Mind& ai, const std::optional<Combo>& combo = {}, bool past = false);
bool PugilistSurpriseDash(Mind& ai);  // a step

// The budget. All of these keep books.
PugilistDashBudget& PugilistDB(Mind& ai);
bool PugilistDBCan(Mind& ai, DashKind kind);
void PugilistDBUsed(Mind& ai, DashKind kind);
bool PugilistDBBackOK(Mind& ai);
bool PugilistDBRopeDash(Mind& ai);
bool PugilistDBExitRoll(Mind& ai);
