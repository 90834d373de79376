#include "ai/ring/moves.h"

bool PugilistAfford(Mind&, MoveKind) { return false; }
double PugilistPunchLine(Mind&, bool) { return {}; }
bool PugilistBullyLastBreath(Mind&) { return false; }
bool PugilistWalkOnly(Mind&) { return false; }
bool PugilistDashLegs(Mind&) { return false; }
bool PugilistCanDash(Mind&) { return false; }
bool PugilistLivePunch(Mind&) { return false; }
bool PugilistBodyShotLive(Mind&) { return false; }
double PugilistFramesToHit(const pBoxer&) { return {}; }
bool PugilistSlip(Mind&) { return false; }
bool PugilistCanSideStep(Mind&) { return false; }
bool PugilistSideStep(Mind&, int, bool) { return false; }
double PugilistDashTravel(Mind&, double) { return {}; }
bool PugilistDashLands(Mind&) { return false; }
bool PugilistHuntDash(Mind&) { return false; }
bool PugilistDashOut(Mind&) { return false; }
bool PugilistDashIn(Mind&, const std::optional<Combo>&, bool) { return false; }
PugilistDashBudget& PugilistDB(Mind& ai) { return ai.pug.db; }
int PugilistDBBacksMax(Mind&) { return {}; }
bool PugilistDBCan(Mind&, DashKind) { return false; }
void PugilistDBUsed(Mind&, DashKind) {}
bool PugilistDBBackOK(Mind&) { return false; }
bool PugilistDBRopeDash(Mind&) { return false; }
bool PugilistDBExitRoll(Mind&) { return false; }
bool PugilistSurpriseDash(Mind&) { return false; }
bool PugilistCanCross(Mind&) { return false; }
bool PugilistLateralStart(Mind&, bool) { return false; }
bool PugilistHuntPivot(Mind&) { return false; }
void PugilistCancelPunch(Mind&) {}
bool PugilistStepInHit(Mind&) { return false; }
bool PugilistLeanBaiting(Mind&) { return false; }
