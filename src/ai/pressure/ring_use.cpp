/*
 * Plays one frame of the ring move held in pfRing, setting his speeds and guard and then passing
 * the frame to a walk call or, for a jab, a combination. PugilistPFRingStep is the way in: it
 * checks the distance first, then hands over to the function for the move. Moves built from short
 * phases keep the current phase and its countdown in ai.pug and draw another when it runs out. A
 * finished move sets pfRingDone. PugilistPFSettleStart has to run before a settle move, because
 * the step compares against the values it stores.
 */
#include "ai/pressure/ring_use.h"

#include "ai/defence/guard_level.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/pressure/band_walk.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/fight_read.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

using namespace pressure;

static bool walksAlive(Mind& ai) {
    PugilistPFAlive(ai);
    return walkTaken(ai);
}

// Returns false so that a caller can end the move and decline the frame in one statement, which
// leaves the frame to later steps.
static bool moveIsOver(Mind& ai) {
    ai.pug.pfRingDone = true;
    return false;
}

// Keeps books.
static int circlingSide(Mind& ai) {
    PugilistState& pug = ai.pug;
    // A blocked lane turns him round at once, while a clock that has merely run out draws a side
    // afresh, possibly the same one. Both restart the clock.
    const bool blocked = !PugilistLaneOK(ai, pug.pfCircleDir, 4);
    if (blocked || !before(ai, pug.pfCircleFlip)) {
        pug.pfCircleDir = blocked ? -pug.pfCircleDir : eitherSide();
        pug.pfCircleFlip = fromNow(ai, PugilistVary(70));
    }
    return pug.pfCircleDir;
}

// ---- The plain ones ----

static bool takesCentre(Mind& ai, double reach) {
    const bool youAreNear = within(ai, reach + 20);
    if (PugilistPFBully(ai) && youAreNear) return moveIsOver(ai);
    const double off = ringCentreX() - ai.me.x;
    // Positive when the centre lies on your side of him, negative when it lies behind him. With
    // the centre and you both to his right, way is 1 and he goes forward.
    const int way = num::sign(off) * toward(ai);
    guardDown(ai);
    // Near you he may still back into the centre, but he won't walk forward into you to get there.
    if (num::gt(std::abs(off), 6) && !(way > 0 && youAreNear)) {
        goAlong(ai, way);
        ai.me.vspd = sideToMiddle(ai);
    } else {
        ai.me.hspd = 0;
        followLine(ai, 3);
        if (within(ai, reach + 24)) raiseGuard(ai);
    }
    return walksAlive(ai);
}

static bool stepsInToJab(Mind& ai) {
    walkIn(ai);
    followLine(ai, 2);
    return walksUnguarded(ai);
}

static bool drawsYouIn(Mind& ai, double reach) {
    // With a reach of 40 he edges in beyond 62 and waits from there down to 56, where
    // PugilistPFRingStep ends the move.
    const bool edgesIn = !within(ai, reach + 22);
    goAlong(ai, edgesIn ? 1 : 0, 0.6);
    if (lacksRoom(ai)) {
        const int side = sideToMiddle(ai);
        // On the middle line sideToMiddle gives 0, which would leave him stuck without room, so
        // the roomier side decides.
        ai.me.vspd = side != 0 ? side : PugilistRoomySide(ai);
    } else if (edgesIn) {
        ai.me.vspd = 0.5 * circlingSide(ai);
    } else {
        followLine(ai, 3);
    }
    guardDown(ai);
    return walksAlive(ai);
}

static bool baitsYouToRopes(Mind& ai) {
    guardDown(ai);
    // He gives ground with his guard down and puts it up once the ropes stop him.
    if (ropesAtHisHeels(ai)) {
        standGuarding(ai, PugilistGuessLevel(ai) == Level::body);
        followLine(ai, 3);
    } else {
        goAlong(ai, -1, 0.8);
        ai.me.vspd = 0;
    }
    return walkTaken(ai);
}

// ---- Back and jab ----

static void pickBackAndJab(Mind& ai, double reach) {
    constexpr int frames[] = {34, 24, 22, 16};
    // Weights and frames share one order, an entry for each kind. With room behind him and you
    // beyond reach + 22 the weights are 1, 0.6, 0.6 and 0.9. If the first was his last move it
    // falls to 0.35, so a repeat is possible but unlikely.
    PerKind<BackAndJab, 4> weights = {
        {lacksRoom(ai) ? 0.3 : 1, 0.6, 0.6, 0.5 * (within(ai, reach + 22) ? 1 : 1.8)}};
    weights[ai.pug.pfBJMove] *= 0.35;
    const int pick = PugilistPick(weights);
    ai.pug.pfBJMove = BackAndJab(pick);
    ai.pug.pfBJLeft = PugilistVary(frames[pick]);
    // Called for its bookkeeping alone: it refreshes pfCircleDir, which the phases then read
    // directly.
    circlingSide(ai);
}

static void backOff(Mind& ai) {
    const int circling = ai.pug.pfCircleDir, toMiddle = sideToMiddle(ai);
    if (!ropesAtHisHeels(ai) && num::ge(PugilistRoomBehind(ai), 40)) goAlong(ai, -1, 0.8);
    if (lacksRoom(ai))
        ai.me.vspd = toMiddle != 0 ? toMiddle : circling;
    else
        ai.me.vspd = 0.5 * circling;
}

static bool backsAndJabs(Mind& ai, double reach) {
    PugilistState& pug = ai.pug;
    if (pug.pfBJLeft <= 0) pickBackAndJab(ai, reach);
    --pug.pfBJLeft;
    // The phases start from a standstill and set only the speeds they need, which is why stand has
    // nothing to do.
    standStill(ai);
    switch (pug.pfBJMove) {
        case BackAndJab::backOff: backOff(ai); break;
        case BackAndJab::stand: break;
        case BackAndJab::circle: ai.me.vspd = 0.7 * pug.pfCircleDir; break;
        case BackAndJab::stepIn: goAlong(ai, 1, 0.8); break;
    }
    // Has to follow the switch, since it tests the sideways speed the phase has just chosen.
    if (!PugilistLaneOK(ai, num::sign(ai.me.vspd), 2)) ai.me.vspd = 0;
    guardDown(ai);
    return walksAlive(ai);
}

// ---- Feeling you out ----

static void pickFeelPhase(Mind& ai) {
    constexpr int frames[] = {10, 12, 16, 18, 20};
    PugilistState& pug = ai.pug;
    PerKind<FeelPhase, 5> weights = {{1.5, 0.2, 0.6, 0.5, 0.5}};
    weights[pug.pfFeelPhase] *= 0.35;
    const int pick = PugilistPick(weights);
    pug.pfFeelPhase = FeelPhase(pick);
    pug.pfFeelLeft = PugilistVary(frames[pick]);
    // A drift gets a side from eitherSide, while the other phases get no sideways step in three
    // draws out of five.
    pug.pfFeelV =
        pug.pfFeelPhase == FeelPhase::drift ? eitherSide() : chance.oneOf({-1, 0, 0, 0, 1});
}

// Distance overrides the phase, except for stand: at reach + 30 even a stepBack gives 1 and brings
// him closer.
static int feelingWay(const Mind& ai, double reach) {
    const FeelPhase phase = ai.pug.pfFeelPhase;
    if (phase == FeelPhase::stand) return 0;
    if (phase == FeelPhase::halfStepIn || phase == FeelPhase::stepIn || !within(ai, reach + 26))
        return 1;
    return phase == FeelPhase::stepBack && !ropesAtHisHeels(ai) ? -1 : 0;
}

static bool feelsYouOut(Mind& ai, double reach) {
    PugilistState& pug = ai.pug;
    if (pug.pfFeelLeft <= 0) pickFeelPhase(ai);
    --pug.pfFeelLeft;
    goAlong(ai, feelingWay(ai, reach), 0.8);
    // The drift is dropped when it would take him too far off your line or the lane forbids it,
    // and he eases back towards your line instead.
    const int drift = staysNearLine(ai, pug.pfFeelV, 10) ? ifLaneAllows(ai, pug.pfFeelV) : 0;
    if (drift != 0)
        ai.me.vspd = drift * (pug.pfFeelPhase == FeelPhase::drift ? 0.8 : 0.5);
    else
        ai.me.vspd = sideTo(ai, ai.you.y, 3) * 0.6;
    guardDown(ai);
    return pug.pfFeelPhase == FeelPhase::stand ? walksAlive(ai) : walkTaken(ai);
}

// ---- Settling ----

static double anotherLine(const Mind& ai, int mostPx) {
    const int side = eitherSide();
    // From y 50 with mostPx 12 the new line lies in 38 to 46 or 54 to 62. Close to a lane edge the
    // clamp can make the shift smaller than 4.
    return num::clamp(ai.me.y + side * chance.between(4, mostPx), PugilistLaneTop() + 3,
                      PugilistLaneBottom() - 3);
}

void PugilistPFSettleStart(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The chance of keeping far out is 0.35 without a read of the fight, and rises to 0.95 when
    // caught and danger are both 1.
    pug.pfSetFar = roll(0.35 + (pug.rd ? 0.3 * pug.rd->caught + 0.3 * pug.rd->danger : 0));
    pug.pfSetAct = Settling::hold;
    pug.pfSetLeft = PugilistVary(40);
    // A snapshot of your last punch; the settle step ends as soon as the clock differs from it.
    pug.pfSetP0 = pug.lastOppPunchClock;
    pug.pfSetY = roll(0.5) ? anotherLine(ai, 12) : ai.me.y;
}

static void pickSettling(Mind& ai) {
    constexpr int frames[] = {45, 30, 30, 20};
    PugilistState& pug = ai.pug;
    const int pick = PugilistPick({1, 0.9, 0.6, 0.3 * (1 + PugilistPFPaceNow(ai))});
    pug.pfSetAct = Settling(pick);
    pug.pfSetLeft = PugilistVary(frames[pick]);
    if (pug.pfSetAct == Settling::changeLine) pug.pfSetY = anotherLine(ai, 8);
    // The hold that replaces the jab keeps the frames drawn for the jab, and a later draw can then
    // pick the jab for real.
    if (pug.pfSetAct == Settling::jab && pug.pfSetFar) {  // too far for that: he comes nearer
        pug.pfSetFar = false;
        pug.pfSetAct = Settling::hold;
    }
}

static bool jabsFromOutThere(Mind& ai) {
    if (onLine(ai, 4) && mayThrow(ai) && within(ai, ai.plan.punchRange + 14)) {
        // Marked done before the punch is asked for, so the move ends here whatever comboTaken
        // answers.
        ai.pug.pfRingDone = true;
        return comboTaken(ai, {{jab, bodyWith(0.25)}});
    }
    ai.me.hspd = 0;
    followLine(ai, 1);
    return walksUnguarded(ai);
}

static bool PugilistPFSettleStep(Mind& ai, double reach) {
    PugilistState& pug = ai.pug;
    const bool youAreNear = within(ai, reach + 14);
    if (pug.lastOppPunchClock != pug.pfSetP0 || pug.pfYouIn) {
        // Unlike moveIsOver, this ends the move and still uses the frame, to stop him and set his
        // guard.
        pug.pfRingDone = true;
        standStill(ai);
        guardDown(ai);
        if (youAreNear) raiseGuard(ai);
        return walkTaken(ai);
    }
    const double nearEdge = reach + (pug.pfSetFar ? 14 : 4),
                 farEdge = reach + (pug.pfSetFar ? 26 : 10);
    if (--pug.pfSetLeft <= 0) pickSettling(ai);
    if (pug.pfSetAct == Settling::jab) return jabsFromOutThere(ai);

    goAlong(ai, wayIntoBand(ai, nearEdge, farEdge, ropesAtHisBack(ai)), 0.8);
    ai.me.vspd = ifLaneAllows(ai, sideTo(ai, pug.pfSetY, 2));
    guardDown(ai);
    ai.me.ducking = false;
    const bool stands = ai.me.hspd == 0 && ai.me.vspd == 0;
    if (pug.pfSetAct == Settling::hold && stands && youAreNear) raiseGuard(ai);
    return walksAlive(ai);
}

// ---- The move he is in ----

bool PugilistPFRingStep(Mind& ai) {
    if (ai.pug.combo || !hasRingFloor()) return false;
    const double reach = PugilistOppReach(ai);
    // Comes before the switch, so being near ends whichever move he is in, walkDown included.
    if (within(ai, reach + 16)) return moveIsOver(ai);
    switch (ai.pug.pfRing) {
        case PFRingMove::takeCentre: return takesCentre(ai, reach);
        case PFRingMove::walkDown: return false;
        case PFRingMove::stepAndJab: return stepsInToJab(ai);
        case PFRingMove::drawIn: return drawsYouIn(ai, reach);
        case PFRingMove::baitRopes: return baitsYouToRopes(ai);
        case PFRingMove::backAndJab: return backsAndJabs(ai, reach);
        case PFRingMove::feelOut: return feelsYouOut(ai, reach);
        case PFRingMove::settle: return PugilistPFSettleStep(ai, reach);
    }
    return false;
}
