/*
 * Runs one frame of the beat held in ai.pug.pfBeat and tells the caller whether it used the frame.
 * The edge beats throw when he has a shot and otherwise walk a band of distances. Stalking lasts
 * over many frames: he shadows you for a counted spell until a reason to pounce comes up, and that
 * reason stays pending in ai.pug until he throws or it runs out.
 */
#include "ai/pressure/beats.h"

#include <utility>

#include "ai/defence/guard_level.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/pressure/band_walk.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/intents.h"
#include "ai/punching/combo_run.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

using namespace pressure;

// ---- At the edge ----

constexpr Combo edgeCombos[] = {
    {{jab}, {straight}},
    {{jab}, {straight}, {jab}},
    {{jab}, {jab}, {straight}},
    {{straight}, {jab}, {straight}},
};

static void edgeCombo(Mind& ai) {
    const double close = ai.plan.closeRange;
    // With closeRange at 40 he throws from 42 px out to his punching range. Nearer than that, or
    // while flurryCool runs, he goes back to a band of 44 to 48.
    if (!hasShotFrom(ai, 2) || num::gt(ai.pug.flurryCool, 0))
        return PugilistPFBandWalk(ai, close + 4, close + 8, BandGuard::inSpells);
    Combo combo = chance.oneOf(edgeCombos);
    // The combination is a copy, so the table keeps its own levels. For a bully, PugilistOffBeat
    // may still overwrite the levels drawn here.
    for (ComboStep& step : combo) step.level = bodyWith(0.3);
    ai.pug.pfEntryNeed = false;
    ai.pug.flurryCool = flurryGap(ai);
    PugilistStartCombo(ai, PugilistOffBeat(ai, combo));
}

static void edgeJab(Mind& ai) {
    const double range = ai.plan.punchRange;
    if (!hasShotFrom(ai, 4))
        return PugilistPFBandWalk(ai, range - 6, range - 1, BandGuard::inSpells);
    ai.pug.pfEntryNeed = false;
    PugilistStartCombo(ai, roll(0.4) ? doubleJab : Combo{{jab, bodyWith(0.2)}});
}

static void outAndWait(Mind& ai, double reach) {
    if (youWalkIn(ai) && hasShot(ai)) {
        ai.pug.pfBeatThrew = true;
        const bool loadsUp = !PugilistPFPatient(ai) && PugilistPFHayLegs(ai) && roll(0.5);
        return PugilistStartCombo(ai, loadsUp ? haymakerAndHook(ai) : loneJab);
    }
    bandWalkOffLine(ai, reach + 3, reach + 9);
    // bandWalkOffLine lowers his hands, so the guard has to go up after it, and does so just on
    // frames without forward or backward speed.
    if (ai.me.hspd == 0) raiseGuard(ai);
}

static void stepAway(Mind& ai) {
    // Without room behind him, or once he holds the centre, he gives ground sideways: towards the
    // middle of the lane or, within 4 px of it, to the roomier side.
    if (lacksRoom(ai) || PugilistPFAtCentre(ai)) {
        const int side = sideToMiddle(ai);
        ai.me.hspd = 0;
        ai.me.vspd = side != 0 ? side : PugilistRoomySide(ai);
    } else {
        const int side = ai.pug.pfAwaySide;
        walkOut(ai);
        // The sidestep ends once he would stray too far from your line, and he then walks straight
        // out.
        ai.me.vspd = staysNearLine(ai, side, 16) ? ifLaneAllows(ai, side) : 0;
    }
    walksUnguarded(ai);
}

// ---- Stalking ----

constexpr Combo leadingPounces[] = {
    {{jab}, {straight}, {leftHook, Level::body}},
    {{jab, Level::body}, {straight}, {leftHook}},
    {{jab}, {jab}, {straight, Level::body}},
};
constexpr Combo counterPounces[] = {
    {{straight}, {leftHook, Level::body}, {rightHook}},
    {{rightHook}, {leftHook, Level::body}, {straight}},
    {{straight}, {leftHook}, {straight, Level::body}, {leftHook, Level::body}},
};

static double pounceChance(Mind& ai) {
    // With aggression 0.5, pace 0.6, a learned worth of 0.5 and 0.2 for being caught, the odds are
    // 0.2 + 0.125 + 0.15 + 0.1 - 0.05 = 0.525. The round one factor comes after the clamp, making
    // that 0.315 and allowing values below 0.08.
    const double odds = 0.2 + 0.25 * PugilistPFTemperament(ai).aggr + 0.25 * PugilistPFPaceNow(ai) +
                        0.2 * ai.pug.pfBeatLearn[PFBeat::stalk] - 0.25 * caughtLately(ai);
    return num::clamp(odds, 0.08, 0.6) * (PugilistPFRoundOne(ai) ? 0.6 : 1);
}

// True once for a punch of yours.
static bool seesYouMiss(Mind& ai) {
    PugilistState& pug = ai.pug;
    // A punch is judged from its sixth frame on, which leaves time for a hit to be recorded. It is
    // then noted whether it landed or not.
    if (pug.lastOppPunchClock == pug.pfStkSeen || since(ai, pug.lastOppPunchClock) < 6)
        return false;
    pug.pfStkSeen = pug.lastOppPunchClock;
    return pug.lastHitClock < pug.lastOppPunchClock;
}

static Pounce reasonToPounce(Mind& ai) {
    const double odds = pounceChance(ai), range = ai.plan.punchRange;
    // seesYouMiss comes first and uses the punch up, so each miss gets one roll, even if you are
    // too far away at that moment.
    if (seesYouMiss(ai) && within(ai, range + 14) && roll(odds)) return Pounce::onYourMiss;
    // This is rolled on each frame that you walk in, hence the small share: odds of 0.5 give 0.04
    // a frame. The unprovoked pounce below waits for the shadowing spell to run out.
    if (youWalkIn(ai) && within(ai, range) && roll(odds * 0.08)) return Pounce::onYourStep;
    if (ai.pug.pfStkLeft <= 0 && !PugilistPFRoundOne(ai) && roll(odds * 0.25))
        return Pounce::unprovoked;
    return Pounce::none;
}

static void pickShadowing(Mind& ai) {
    constexpr int frames[] = {40, 30, 34};
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    const int pick = PugilistPick({1, 0.6 + 0.5 * temper.aggr + 0.3 * PugilistPFWear(ai),
                                   0.5 + 0.4 * temper.disc + 0.4 * caughtLately(ai)});
    ai.pug.pfStkAct = Shadowing(pick);
    ai.pug.pfStkLeft = PugilistVary(frames[pick]);
}

static void pounce(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Off your line, or while he may not throw, the pounce stays pending: he stops, lines himself
    // up and tries again next frame.
    if (!onLine(ai, 4) || !mayThrow(ai)) {
        ai.me.hspd = 0;
        followLine(ai, 1);
        walksUnguarded(ai);
        return;
    }
    // The exchange clears the pending pounce and also tells whether he leads or answers something
    // you did.
    const bool leads = std::exchange(pug.pfStkGo, Pounce::none) == Pounce::unprovoked;
    const Combo combo = chance.oneOf(leads ? leadingPounces : counterPounces);
    pug.pfBeatThrew = true;
    pug.pfEntryNeed = false;
    PugilistStartCombo(ai, PugilistOffBeat(ai, combo));
}

static void shadow(Mind& ai, double reach) {
    --ai.pug.pfStkLeft;
    switch (ai.pug.pfStkAct) {
        case Shadowing::inReach:
            return PugilistPFBandWalk(ai, reach - 6, reach - 1, BandGuard::inSpells);
        case Shadowing::farOff: return bandWalkOffLine(ai, reach + 12, reach + 22);
        case Shadowing::atTheEdge:
            bandWalkOffLine(ai, reach + 2, reach + 9);
            if (within(ai, reach + 14)) spellOfHandsUp(ai);
    }
}

static void PugilistPFStalkStep(Mind& ai, double reach) {
    PugilistState& pug = ai.pug;
    // The reason is sought before a spent shadowing spell is renewed. In the other order pfStkLeft
    // would be above zero again and the unprovoked pounce could not come up.
    if (const Pounce reason = reasonToPounce(ai); reason != Pounce::none) {
        pug.pfStkGo = reason;
        pug.pfStkGoUntil = fromNow(ai, PugilistVary(24));
    } else if (pug.pfStkLeft <= 0) {
        pickShadowing(ai);
    }
    // An expired reason is dropped before the choice below, so he goes back to shadowing in the
    // same frame.
    if (!before(ai, pug.pfStkGoUntil)) pug.pfStkGo = Pounce::none;
    pug.pfStkGo != Pounce::none ? pounce(ai) : shadow(ai, reach);
}

// ---- The beat he is in ----

bool PugilistPFBeatStep(Mind& ai) {
    const double reach = PugilistOppReach(ai);
    switch (ai.pug.pfBeat) {
        case PFBeat::none:
        case PFBeat::pocket: return false;
        case PFBeat::edgeCombo: edgeCombo(ai); break;
        case PFBeat::edgeJab: edgeJab(ai); break;
        case PFBeat::outAndWait: outAndWait(ai, reach); break;
        case PFBeat::lurk: PugilistPFBandWalk(ai, reach - 4, reach, BandGuard::inSpells); break;
        case PFBeat::stepAway: stepAway(ai); break;
        case PFBeat::stalk: PugilistPFStalkStep(ai, reach); break;
    }
    return true;
}
