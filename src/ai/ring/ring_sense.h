#pragma once
// Where he is in the ring. The lane's top and bottom stand in ai/hooks.h. A side is -1 up or 1
// down.

#include "ai/mind.h"

// Such a step stays in the lane, or heads for it.
bool PugilistLaneOK(const Mind& ai, int side, double px);
int ifLaneAllows(const Mind& ai, int side);               // that side; 0 without 2 px of lane there
bool staysNearLine(const Mind& ai, int side, double px);  // of yours, after a step to that side
int PugilistRoomySide(const Mind& ai);
int laneEdge(const Mind& ai, double px);  // the one he is within so many px of; 0: neither
bool laneHolds(double y);
double keptInLane(double y);
int hisSideOfYou(const Mind& ai);    // of your line; standing on it, the roomier one
int sideOrBelowYou(const Mind& ai);  // the same; standing on it, down
double laneMiddle();
double ringCentreX();

// The measures of what lies behind him differ, and each rule means its own.
bool ropesWithin(const Mind& ai, double px);       // his box, moved back against his facing
bool PugilistRopesBehind(const Mind& ai);          // the same at 16 px
bool ropesAwayFromYou(const Mind& ai, double px);  // his box, moved away from you
bool ropesAtPoint(const Mind& ai, double px);      // the point so far away from you
bool ropesAtHisHeels(const Mind& ai);              // that point, at half his plan's rope sense
bool ropesAtHisBack(const Mind& ai);               // his box, moved as far
double PugilistRopeGap(const Mind& ai);  // px away from you, 20 short of the floor's edge at most
double PugilistRoomBehind(const Mind& ai);  // px of floor against his facing
double roomAwayFromYou(const Mind& ai);     // px of floor on his side of you

// And behind you.
bool ropesBehindYou(const Mind& ai, double px);        // your box, moved back against your facing
bool ropesBehindYouForHim(const Mind& ai, double px);  // his box in that place
double roomBehindYou(const Mind& ai);                  // px of floor on your side of him

double PugilistRopeSense(const Mind& ai);  // px
bool PugilistNearRopes(const Mind& ai, double margin = 0);
bool shortOfRoom(const Mind& ai, double margin = 0);  // by the floor, whatever his style
bool hasBackToRopes(const Mind& ai);                  // pinned, or within his rope sense
bool PugilistLowRing(const Mind& ai);
bool PugilistCornered(const Mind& ai);
void PugilistPinUpdate(Mind& ai);
bool PugilistCantSlip(Mind& ai);
bool PugilistTrapped(Mind& ai);
bool PugilistEdgeBoxed(const Mind& ai);  // you follow him to the lane's edge
bool PugilistEmergency(const Mind& ai);
