#pragma once
// Slips, side steps and dashes, and what they cost. Each start is true when the move began.

#include <optional>

#include "ai/mind.h"

enum class MoveKind { slip, side, pull, dash, probe };

bool PugilistAfford(Mind& ai, MoveKind move);
// The stamina share under which he holds his punches.
double PugilistPunchLine(Mind& ai, bool peek = false);
bool PugilistBullyLastBreath(Mind& ai);  // keeps books
bool PugilistWalkOnly(Mind& ai);
bool PugilistDashLegs(Mind& ai);
bool PugilistCanDash(Mind& ai);

bool PugilistLivePunch(Mind& ai);  // your punch can still land
bool PugilistBodyShotLive(Mind& ai);
double PugilistFramesToHit(const pBoxer& boxer);

bool PugilistSlip(Mind& ai);
bool PugilistCanSideStep(Mind& ai);
bool PugilistSideStep(Mind& ai, int side, bool forced = false);
double PugilistDashTravel(Mind& ai, double speed);  // px
bool PugilistDashLands(Mind& ai);
bool PugilistHuntDash(Mind& ai);
bool PugilistDashOut(Mind& ai);

// Without a combination he picks one when he arrives.
bool PugilistDashIn(Mind& ai, const std::optional<Combo>& combo = {}, bool past = false);

PugilistDashBudget& PugilistDB(Mind& ai);  // keeps books
int PugilistDBBacksMax(Mind& ai);
bool PugilistDBCan(Mind& ai, DashKind kind);
void PugilistDBUsed(Mind& ai, DashKind kind);
bool PugilistDBBackOK(Mind& ai);
bool PugilistDBRopeDash(Mind& ai);
bool PugilistDBExitRoll(Mind& ai);
bool PugilistSurpriseDash(Mind& ai);

bool PugilistCanCross(Mind& ai);  // he can get past you
bool PugilistLateralStart(Mind& ai, bool withStep = true);
bool PugilistHuntPivot(Mind& ai);
void PugilistCancelPunch(Mind& ai);
bool PugilistStepInHit(Mind& ai);  // true: it is ordered
bool PugilistLeanBaiting(Mind& ai);
