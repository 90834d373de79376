/*
 * Works out where he stands: how far up or down the lane he may go, how much rope or floor lies
 * behind him and behind you, and from these whether he is cornered, trapped or in an emergency.
 * The lane is measured once for a mat and the rope gap once for a clock value, while the other box
 * tests and floor distances are taken afresh on each call. The judgements further down build on
 * those measures and on counters in PugilistState: PugilistTrapped goes by what PugilistPinUpdate
 * last counted.
 */
#include "ai/ring/ring_sense.h"

#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/ring/moves.h"
#include "ai/words.h"
#include "engine/world.h"
#include "fight/ring/ring_props.h"

static Rect ringFloor() {
    const Ref<oMatt> mat = first<oMatt>();
    return mat ? mat->box() : Rect{};
}

double ringCentreX() {
    const Rect floor = ringFloor();
    return (floor.left + floor.right) / 2;
}

// ---- The lane between the ropes in front and behind ----

namespace {
struct Lane {
    Ref<oMatt> mat;  // it is measured once for each ring
    double top = 0, bottom = 0;
};
}  // namespace

// Feels its way up and down the middle of the floor, from 6 px under its top edge, until a rope
// top is 3 px away. With floor.top at 100 it starts at 106; ropes met at 90 and 125 stop it at 93
// and 122, which gives a lane from 94 to 121. The usual lane, here 93 to 119, is used if there are
// no rope tops, if one lies 2 px from the start, if either search runs its full 60 px, or if the
// stops are under 20 px apart.
static Lane measure(const Ref<oMatt> mat) {
    const Rect floor = mat->box();
    const Lane asUsual{mat, floor.top - 7, floor.top + 19};
    const double middle = (floor.left + floor.right) / 2;
    const double start = num::round(floor.top + 6);
    const auto rope = [&](double y) { return bool(at<oSolidTops>(middle, y)); };
    if (!exists<oSolidTops>() || rope(start - 2) || rope(start + 2)) return asUsual;

    double top = start, bottom = start;
    while (top > start - 60 && !rope(top - 3)) --top;
    while (bottom < start + 60 && !rope(bottom + 3)) ++bottom;
    const bool ropesMet = top > start - 60 && bottom < start + 60;
    return ropesMet && bottom - top >= 20 ? Lane{mat, top + 1, bottom - 1} : asUsual;
}

static const Lane& lane() {
    // Kept between calls and measured again only for another mat. Without a mat the last lane
    // stays in use; before the first one both edges are 0.
    static Lane measured;
    const Ref<oMatt> mat = first<oMatt>();
    if (mat && !(measured.mat && measured.mat == mat)) measured = measure(mat);
    return measured;
}

double PugilistLaneTop() { return lane().top; }
double PugilistLaneBottom() { return lane().bottom; }

double laneMiddle() { return (lane().top + lane().bottom) / 2; }

bool laneHolds(double y) { return num::ge(y, lane().top) && num::le(y, lane().bottom); }
double keptInLane(double y) { return num::clamp(y, lane().top, lane().bottom); }

// From outside the lane, a step towards it passes even if it falls short: with a lane from 94 to
// 121 and him at 90, 2 px down ends at 92 and is allowed. From 120 the same step ends at 122 and
// is refused.
bool PugilistLaneOK(const Mind& ai, int side, double px) {
    const double y = ai.me.y, next = y + side * px;
    if (side == 0 || laneHolds(next)) return true;
    return side > 0 ? num::lt(y, lane().top) : num::gt(y, lane().bottom);
}

int ifLaneAllows(const Mind& ai, int side) { return PugilistLaneOK(ai, side, 2) ? side : 0; }

bool staysNearLine(const Mind& ai, int side, double px) {
    // dy is your y less his, so one px to a side takes that side off it: a dy of 5 becomes 4 going
    // down and 6 going up.
    return num::le(std::abs(ai.dy - side), px);
}

int PugilistRoomySide(const Mind& ai) {
    return num::gt(ai.me.y - lane().top, lane().bottom - ai.me.y) ? -1 : 1;
}

int hisSideOfYou(const Mind& ai) { return ai.dy != 0 ? -num::sign(ai.dy) : PugilistRoomySide(ai); }

int sideOrBelowYou(const Mind& ai) { return num::ge(ai.me.y, ai.you.y) ? 1 : -1; }

int laneEdge(const Mind& ai, double px) {
    if (num::le(ai.me.y, lane().top + px)) return -1;
    return num::ge(ai.me.y, lane().bottom - px) ? 1 : 0;
}

// ---- What lies behind ----

static bool meetsRopes(const pBoxer& boxer, double x, double y) {
    return bool(touching<oSolid>(boxer, x, y));
}

// From a place to the floor's edge, for one who has his back to it and looks this way.
static double floorBehind(double x, int looking) {
    const Rect floor = ringFloor();
    return looking > 0 ? x - floor.left : floor.right - x;
}

bool ropesWithin(const Mind& ai, double px) {
    return meetsRopes(ai.me, ai.me.x - ai.me.facing * px, ai.me.y);
}
bool PugilistRopesBehind(const Mind& ai) { return ropesWithin(ai, 16); }
bool ropesAwayFromYou(const Mind& ai, double px) {
    return meetsRopes(ai.me, ai.me.x - toward(ai) * px, ai.me.y);
}
bool ropesAtPoint(const Mind& ai, double px) {
    return bool(at<oSolid>(ai.me.x - toward(ai) * px, ai.me.y));
}

bool ropesAtHisHeels(const Mind& ai) { return ropesAtPoint(ai, ai.plan.ropeSense / 2); }
bool ropesAtHisBack(const Mind& ai) { return ropesAwayFromYou(ai, ai.plan.ropeSense / 2); }

static double probeRopes(const Mind& ai) {
    // Tried in steps of 3 px, so a rope can be up to 3 px nearer than the answer. 999 means none
    // was met within 120 px.
    for (int px = 0; px <= 120; px += 3)
        if (ropesAwayFromYou(ai, px)) return px;
    return 999;
}

// The first call at a clock value probes, and later calls at that value get the same number even
// if he has moved since. The floor caps the probe: with no ropes met (999) and 50 px of floor
// behind him the gap is 30, and with 15 px it is 0.
double PugilistRopeGap(const Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.gapClock != pug.clock) {
        pug.gapClock = pug.clock;
        pug.gapVal = probeRopes(ai);
        if (exists<oMatt>()) pug.gapVal = num::clamp(PugilistRoomBehind(ai) - 20, 0, pug.gapVal);
    }
    return pug.gapVal;
}

double PugilistRoomBehind(const Mind& ai) { return floorBehind(ai.me.x, ai.me.facing); }
double roomAwayFromYou(const Mind& ai) { return floorBehind(ai.me.x, toward(ai)); }

bool ropesBehindYou(const Mind& ai, double px) {
    return meetsRopes(ai.you, ai.you.x - ai.you.facing * px, ai.you.y);
}
bool ropesBehindYouForHim(const Mind& ai, double px) {
    return meetsRopes(ai.me, ai.you.x - ai.you.facing * px, ai.you.y);
}
double roomBehindYou(const Mind& ai) { return floorBehind(ai.you.x, -toward(ai)); }

// ---- How bad it is ----

// A slick or balanced boxer is at home nearer to the ropes than a bully.
double PugilistRopeSense(const Mind& ai) { return PugilistSkDef(ai) ? 20 : ai.plan.ropeSense; }

// For a slick or balanced boxer the margin counts by half: a margin of 10 makes him near at a gap
// under 25.
bool PugilistNearRopes(const Mind& ai, double margin) {
    if (PugilistSkDef(ai)) return num::lt(PugilistRopeGap(ai), 20 + margin * 0.5);
    return shortOfRoom(ai, margin);
}

bool shortOfRoom(const Mind& ai, double margin) {
    return num::lt(PugilistRoomBehind(ai), ai.plan.ropesNearRoom + margin);
}

bool hasBackToRopes(const Mind& ai) {
    return isPinned(ai) || num::le(PugilistRopeGap(ai), PugilistRopeSense(ai));
}

bool PugilistLowRing(const Mind& ai) {
    if (PugilistSkDef(ai)) return num::lt(PugilistRopeGap(ai), 15);
    return num::lt(PugilistRoomBehind(ai), ai.plan.lowRingRoom);
}

static bool feelsRopes(const Mind& ai) { return ropesWithin(ai, PugilistRopeSense(ai)); }

bool PugilistCornered(const Mind& ai) {
    return feelsRopes(ai) && laneEdge(ai, ai.plan.cornerEdge) != 0;
}

// Leaving pinRange, being rocked or losing touch with the ropes wipes the whole stay. pinFrames
// runs for as long as the stay does, but ropes.cpp also sets stuckFrames back after a trap is
// answered, so the two can differ.
void PugilistPinUpdate(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!closerThan(ai, ai.plan.pinRange) || isRocked(ai.me) || !feelsRopes(ai)) {
        pug.pinFrames = pug.stuckFrames = pug.escapeTries = pug.pinPunches = pug.trapCycles = 0;
        return;
    }
    ++pug.pinFrames;
    ++pug.stuckFrames;
    // A punch lasts many frames, so its attackID is remembered to count it once.
    if (isPunching(ai.you) && ai.you.attackID != pug.pinLastID) {
        pug.pinLastID = ai.you.attackID;
        ++pug.pinPunches;
    }
}

// Asks only while your last punch is at most 40 frames old; after that he is free to slip again.
// Before then one reason is enough: a fresh hit, a punch he didn't read, tired legs, or a second
// punch in the exchange.
bool PugilistCantSlip(Mind& ai) {
    if (!youPunchedWithin(ai, 40)) return false;
    const bool justHit = since(ai, ai.pug.lastHitClock) < 60;
    const bool hasLegs =
        staminaOver(ai.me, ai.plan.slipStaminaMin) && PugilistAfford(ai, MoveKind::slip);
    return justHit || !ai.pug.reactRead || !hasLegs || ai.pug.exchangePunches >= 2;
}

bool PugilistTrapped(Mind& ai) {
    const PugilistState& pug = ai.pug;
    return isPinned(ai) &&
           (pug.escapeTries >= ai.plan.trapTries || pug.pinPunches >= ai.plan.trapPunches ||
            pug.stuckFrames >= ai.plan.trapFrames || PugilistCantSlip(ai));
}

// Boxed in by your steady pressure, or by you moving up or down towards his line. If he is 18 px
// below you, dy is -18, so your movedY must be at least 0.3 downwards to count.
bool PugilistEdgeBoxed(const Mind& ai) {
    if (laneEdge(ai, ai.plan.squeezeEdge) == 0 || !within(ai, ai.plan.punchRange + 10))
        return false;
    const double across = ai.you.movedY;
    const bool youFollow = num::ge(std::abs(across), 0.3) && num::sign(across) == -num::sign(ai.dy);
    return num::gt(ai.pug.oppPush, 0.3) || youFollow;
}

bool PugilistEmergency(const Mind& ai) {
    return isPinned(ai) || isRocked(ai.me) || PugilistEdgeBoxed(ai) ||
           (shortOfRoom(ai) && num::gt(ai.pug.oppPush, 0.3));
}
