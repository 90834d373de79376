/*
 * Holds the small questions and actions that the pressure rules share. Some are pure tests; others
 * keep counters in ai.pug, such as the guard spells, the quiet spells and the frames spent out of
 * range, and those count once per call. Combinations are built here and passed through
 * PugilistOffBeat where a bully may vary them.
 */
#include "ai/pressure/craft.h"

#include "ai/defence/guard_level.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"
#include "engine/world.h"
#include "fight/ring/ring_props.h"

namespace pressure {

// ---- The ring ----

bool hasRingFloor() { return exists<oMatt>(); }

double ownHalfRoom() {
    // Reads the floor object directly, so ask hasRingFloor first. A floor 400 px wide gives 188.
    const Rect floor = first<oMatt>()->box();
    return (floor.right - floor.left) / 2 - 12;
}

bool isOutOfLane(double y) {
    return num::lt(y, PugilistLaneTop() + 1) || num::gt(y, PugilistLaneBottom() - 1);
}

bool lacksRoom(const Mind& ai) { return num::lt(PugilistRoomBehind(ai), 70); }

// ---- Himself ----

bool isFreshBully(const Mind& ai) {
    return PugilistPFBully(ai) && !ai.pug.pfLow && !ai.pug.pfBurnPatient;
}

bool isSettling(const Mind& ai) {
    return ai.pug.pfMoveKind == PFMoveKind::ringMove && ai.pug.pfRing == PFRingMove::settle;
}

// There may be no read of you yet, which counts as not having been caught.
double caughtLately(const Mind& ai) { return ai.pug.rd ? ai.pug.rd->caught : 0; }

// ---- You ----

bool youWalkIn(const Mind& ai) { return youPressOver(ai, 0.3); }

bool youArePinned(const Mind& ai, double margin) {
    return hasRingFloor() && num::lt(roomBehindYou(ai), ai.plan.pinnedRoom + margin);
}

bool youAreHelpless(const Mind& ai) { return isReeling(ai.you) || isWipingBlood(ai.you); }

// ---- Punching ----

bool mayThrow(Mind& ai) { return !PugilistLivePunch(ai) && PugilistPFCanThrow(ai); }

bool hasShotFrom(Mind& ai, double beyondClose) {
    return !closerThan(ai, ai.plan.closeRange + beyondClose) && hasShot(ai);
}

bool hasShot(Mind& ai, double linePx) {
    // mayThrow keeps books and therefore stands last: it is asked just when distance and line
    // already fit.
    return within(ai, ai.plan.punchRange) && onLine(ai, linePx) && mayThrow(ai);
}

AttackType powerHand(const Mind& ai, double margin) {
    // With closeRange at 40 and a margin of 4, he hooks from up to 44 px and throws the straight
    // from farther away.
    return within(ai, ai.plan.closeRange + margin) ? rightHook : straight;
}

Combo haymakerAndHook(const Mind& ai, double margin) {
    return {haymakerOf(powerHand(ai, margin)), {leftHook}};
}

bool hasTheBigOne(Mind& ai) {
    return (PugilistOppOpen(ai) || isRocked(ai.you)) && PugilistPFHayLegs(ai);
}

Combo huntingCombo(Mind& ai, WholeRange punches) {
    const int length = drawFrom(punches);
    Combo combo = {{chance.oneOf({jab, jab, straight})}};
    for (int count = 1; count < length; ++count) {
        // The next punch comes from the other hand than the last one, so no hand punches twice
        // running. The opening punch keeps its default level here, and later ones may go to the
        // body.
        const AttackType punch = isLeft(combo.back().type)
                                     ? chance.oneOf({straight, rightHook, rightHook})
                                     : chance.oneOf({jab, leftHook, leftHook});
        combo.push_back({punch, bodyWith(0.3)});
    }
    return PugilistOffBeat(ai, combo);
}

AttackType hookOrUppercut(bool left) {
    return withHand(chance.oneOf({leftHook, leftHook, leftUppercut}), left ? 0 : 1);
}

int flurryGap(const Mind& ai, bool lit) {
    return lit ? chance.between(ai.plan.flurryGapMin, ai.plan.flurryGapMax)
               : chance.between(ai.plan.fadeGapMin, ai.plan.fadeGapMax);
}

// ---- Shoving ----

bool inShoveReach(const Mind& ai) {
    return closerThan(ai, ai.plan.ropesPushRange) && nearLine(ai, 8);
}

// ---- Feet ----

int wayIntoBand(const Mind& ai, double nearEdge, double farEdge, bool ropesBehind) {
    // For a band of 40 to 50, 35 px gives -1, 45 gives 0 and 60 gives 1. With the ropes behind
    // him, 35 px gives 0 and he holds his ground.
    if (closerThan(ai, nearEdge) && !ropesBehind) return -1;
    return within(ai, farEdge) ? 0 : 1;
}

void goAlong(Mind& ai, int way, double pace) {
    ai.me.hspd = way * toward(ai) * pace * ai.plan.walkSpeed;
}

bool givesGround(const Mind& ai) { return ai.me.hspd * toward(ai) < 0; }

int sideTo(const Mind& ai, double y, double px) {
    // The dead zone stops him from jittering about the line: 1.5 px off with px at 2 gives 0.
    return num::ge(std::abs(y - ai.me.y), px) ? num::sign(y - ai.me.y) : 0;
}

int sideToMiddle(const Mind& ai) {
    const double off = laneMiddle() - ai.me.y;
    return num::gt(std::abs(off), 4) ? num::sign(off) : 0;
}

bool spellOfHandsUp(Mind& ai) {
    // A spent spell is rolled anew before this frame is taken off it. Calling this twice in one
    // frame would shorten the spell.
    if (ai.pug.pfGStep <= 0) PugilistPFHandsUpRoll(ai);
    --ai.pug.pfGStep;
    if (ai.pug.pfGGuard) standGuarding(ai, PugilistPFGuardLevel(ai));
    return ai.pug.pfGGuard;
}

// ---- Quiet spells and time out of range ----

void startQuietSpell(Mind& ai) {
    ai.pug.pfQuietFrom = ai.pug.clock;
    ai.pug.pfQuietNeed = chance.between(ai.plan.checkInQuietMin, ai.plan.checkInQuiet);
}

bool itHasBeenQuiet(const Mind& ai) {
    // The later of the two clocks counts, so a punch restarts the wait. A spell begun at 500 with
    // a need of 120 ends at 620, but at 680 if you punch at 560.
    return since(ai, std::max(ai.pug.lastOppPunchClock, ai.pug.pfQuietFrom)) >= ai.pug.pfQuietNeed;
}

void countFrameOutOfRange(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The first frame counted in a new round clears the total and draws a new cap, which then
    // holds for that round. keptOutLongEnough reads whatever was set here last.
    if (pug.pfOutRound != ai.match.currentRound) {
        pug.pfOutRound = ai.match.currentRound;
        pug.pfOutFrames = 0;
        pug.pfOutCap = PugilistVary(ai.plan.outCap);
    }
    ++pug.pfOutFrames;
}

bool keptOutLongEnough(const Mind& ai) {
    return ai.pug.pfOutFrames >= ai.pug.pfOutCap && staminaOver(ai.me, ai.plan.outCapStamina);
}

// ---- Learning ----

bool isNews(int happened, int& noted) {
    if (happened <= noted) return false;
    noted = happened;
    return true;
}

void judgeSpell(const Mind& ai, double& worth, int& landedThen, int& takenThen) {
    const int landed = ai.pug.pfLandTot - landedThen, taken = ai.pug.pfTakeTot - takenThen;
    // Six landed and two taken give 4 / 10 = 0.4. The added 2 tempers small samples: one punch
    // landed and none taken gives 0.33, not 1. A spell without punches leaves the worth alone, but
    // the totals are still renewed.
    if (landed + taken > 0) moveToward(worth, (landed - taken) / (landed + taken + 2.), 0.3);
    landedThen = ai.pug.pfLandTot;
    takenThen = ai.pug.pfTakeTot;
}

}  // namespace pressure
