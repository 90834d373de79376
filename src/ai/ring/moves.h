#pragma once
// Slips and side steps, and what moving costs him. Each start is true when the move began.

#include "ai/mind.h"

// ---- His breath ----

enum class MoveKind { slip, side, pull, dash, probe };
bool PugilistAfford(Mind& ai, MoveKind move);
bool hasSpring(const Mind& ai);  // the short endurance for a slip or a dash
// The stamina share under which he holds his punches. Keeps books, unless he only peeks.
double PugilistPunchLine(Mind& ai, bool peek = false);
bool PugilistBullyLastBreath(Mind& ai);  // keeps books

// ---- Your punch ----

bool PugilistLivePunch(Mind& ai);  // it can still land
bool PugilistBodyShotLive(Mind& ai);
double PugilistFramesToHit(const pBoxer& boxer);
bool PugilistLeanBaiting(Mind& ai);  // he leans in to draw it

// ---- Out of its way ----

bool isCloseToRopes(const Mind& ai);  // less than 30 px from them
bool hasRoomToPull(const Mind& ai);   // no ropes at his back, or your fist is almost there
bool PugilistSlip(Mind& ai);
bool PugilistCanSideStep(Mind& ai);
bool PugilistSideStep(Mind& ai, int side, bool forced = false);
bool stepsOffRopes(Mind& ai);  // near them: a side step to where there is more room

// ---- Round you, to your other side ----

bool PugilistCanCross(Mind& ai);
bool PugilistLateralStart(Mind& ai, bool withStep = true);
bool PugilistHuntPivot(Mind& ai);
void endPivotsUnlessHunted(Mind& ai);

// ---- His own punch ----

void PugilistCancelPunch(Mind& ai);
bool PugilistStepInHit(Mind& ai);  // true: it is ordered
