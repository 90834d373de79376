/*
 * Takes his frame when he is out of breath or under fire. The spent step drops his plans, tries to
 * tie you up, shells up for a while after he sees a punch, and otherwise drifts away from you. The
 * cover step acts only while cvOn is set: it holds the shell until cvUntil passes or your punches
 * stop, then ties you up or gives the frame back.
 */
#include "ai/defence/cover.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// From so many px beyond where a clinch begins, and never against the referee's patience.
static bool mayHoldOn(Mind& ai, double px) {
    return mayClinch(ai) && inClinchReach(ai, px) && !PugilistLivePunch(ai);
}

static bool shellsUp(Mind& ai, bool low) {
    standGuarding(ai, low);
    ai.me.canParry = false;
    return walkTaken(ai);
}

// ---- Out of breath ----

static void dropEverything(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.owned = true;
    pug.mode = PugilistMode::recover;
    pug.combo.reset();
    pug.intent = Intent::none;
    ai.me.ropeEscapePhase = 0;
    ai.me.ropePinTimer = 0;
    ai.me.planting = false;
    standStill(ai);
}

static void driftOutOfReach(Mind& ai) {
    pBoxer& me = ai.me;
    me.blocking = me.ducking = false;
    if (closerThan(ai, PugilistOppReach(ai) + 16) && num::ge(PugilistRopeGap(ai), 10))
        me.hspd = -toward(ai) * 0.8 * ai.plan.walkSpeed;
    // spSide is fixed when the spell begins, so he keeps drifting to one side. With you at y 100
    // and spSide 1 he makes for 112, if the lane allows, and within 4 px he stops correcting.
    const double line = keptInLane(ai.you.y + 12 * ai.pug.spSide);
    if (num::gt(std::abs(line - me.y), 4)) me.vspd = num::sign(line - me.y);
}

bool PugilistSpentStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    dropEverything(ai);
    if (mayHoldOn(ai, 6) && tiesUp(ai)) return true;
    if (!pug.spOn) {
        pug.spOn = true;
        pug.spSide = hisSideOfYou(ai);
        pug.spGuardUntil = 0;
    }
    if (seesPunchComing(ai)) {
        // The max means that a new sighting can lengthen the guard but never shorten it.
        pug.spGuardUntil = std::max(pug.spGuardUntil, fromNow(ai, 20));
        pug.spGuardLow = ai.you.ducking;
    }
    if (before(ai, pug.spGuardUntil)) return shellsUp(ai, pug.spGuardLow);
    driftOutOfReach(ai);
    return walkTaken(ai);
}

// ---- Under fire ----

static void endCover(PugilistState& pug) {
    pug.cvOn = false;
    pug.cvRun = 0;
}

// He holds, or leaves. Only after a single punch does he stay in front of you.
static bool comesOutOfShell(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The cover ends before the clinch is tried, so it is over even if the clinch fails.
    endCover(pug);
    if (mayHoldOn(ai, 10) && tiesUp(ai)) return true;
    if (pug.cvOne) {
        pug.cvOne = false;
        return false;
    }
    pug.leaveTimer = PugilistVary(30);
    keepThisSide(ai);
    return false;
}

bool PugilistCoverStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.cvOn || !isFree(ai.me)) return false;
    // Quiet ends the shell before cvUntil: either you have never punched, or nothing came for 24
    // frames and no punch is live.
    const bool quiet = !youHavePunched(ai) || (!youPunchedWithin(ai, 24) && !PugilistLivePunch(ai));
    if (quiet || !before(ai, pug.cvUntil)) return comesOutOfShell(ai);
    if (PugilistPFBully(ai) && mayHoldOn(ai, 10) && PugilistPFGap(ai) && tiesUp(ai)) {
        endCover(pug);
        return true;
    }
    pug.combo.reset();
    ai.me.planting = false;
    return shellsUp(ai, (seesPunchComing(ai) && ai.you.ducking) || pug.lastOppBody);
}
