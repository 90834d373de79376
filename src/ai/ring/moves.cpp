/*
 * Prices and starts his evasive moves, and answers the questions about breath and incoming punches
 * that decide them. A move checks room, timers and breath before it begins; true means that it has
 * begun. Slips and side steps both enter their state through beginEvasion. Going round you builds
 * on the side step, and the hunt pivot in turn builds on going round, so a limit in a lower one
 * also holds for those above. Clocks, counts and cooldowns in `ai.pug` keep the moves from being
 * repeated too soon.
 */
#include "ai/ring/moves.h"

#include <algorithm>
#include <cmath>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/mode.h"
#include "ai/pressure/early_ko.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/dashes.h"
#include "ai/ring/escape.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/character.h"
#include "ai/slick/reads.h"
#include "ai/words.h"
#include "engine/world.h"
#include "fight/hit_volume.h"
#include "fight/human_input.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"

// ---- His breath ----

namespace {
struct Price {
    double stamina = 0, endurance = 0;
};
}  // namespace

// A slip and a side step are paid for frame by frame.
static Price evasionPrice(const pBoxer& boxer, double effort, double frames) {
    // Skill can bring the stamina price to nothing but not below. Effort 3 with skill 20 costs 2.7
    // - 2 = 0.7 a frame, or 18.2 for a side step of 26 frames; effort 1.75 costs 0.
    const double perFrame = std::max(0.0, effort * 0.9 - boxer.effectiveSkill(staminaSkill) * 0.1);
    return {perFrame * frames, movementEndurance(boxer) * frames};
}

static Price slipPrice(Mind& ai) {
    pBoxer& me = ai.me;
    const bool freshBully =
        me.fighter->boxingStyle == BoxingStyle::bully && ai.match.currentRound <= 2;
    const Sprite slip = me.spriteSlipRight;
    // Turns pictures into game frames, since a slip is paid for by time and not by picture.
    const double frames = std::floor(slip->frames / movePicturesPerFrame(slip));
    return evasionPrice(me, freshBully ? 1.75 : 3, frames * PugilistSlipShare(me));
}

static Price PugilistMoveCost(Mind& ai, MoveKind move) {
    constexpr int sideStepFrames = 26;
    // Skill 49 takes 1 off the price of a pull or a dash. Those and the probe cost no endurance
    // here.
    const double fitness = (ai.me.effectiveSkill(staminaSkill) + 1) / 50;
    switch (move) {
        case MoveKind::slip: return slipPrice(ai);
        case MoveKind::side: return evasionPrice(ai.me, 3, sideStepFrames);
        case MoveKind::pull: return {16 - fitness};
        case MoveKind::dash: return {8 - fitness};
        case MoveKind::probe: return {10};
    }
    return {};
}

bool PugilistAfford(Mind& ai, MoveKind move) {
    // Without a plan there are no reserves to keep, so nothing is refused.
    if (!ai.hasPlan) return true;
    const PlanRecord& plan = ai.plan;
    const Price price = PugilistMoveCost(ai, move);
    const double staminaLeft = ai.me.stamina - price.stamina;
    // In an emergency he may spend down to 2 stamina, and endurance isn't asked about. Otherwise a
    // share of his maximum must remain: with 100 and a reserve of 0.3, a move that costs 16 needs
    // 46.
    if (PugilistEmergency(ai)) return num::ge(staminaLeft, 2);
    return num::ge(staminaLeft, ai.me.maxStamina * plan.reserveNormal) &&
           num::ge(ai.me.enduranceShort - price.endurance,
                   plan.dashEnduranceMin + plan.enduranceSpare);
}

bool hasSpring(const Mind& ai) {
    const double least = takesRoundOff(ai) ? ai.plan.restEndurance : ai.plan.dashEnduranceMin;
    return num::gt(ai.me.enduranceShort, least);
}

// Each time he comes down to his late line he decides once whether to push on below it.
static void decideToPushOn(Mind& ai, double lateLine) {
    PugilistState& pug = ai.pug;
    // The gap between the two marks keeps him from rolling again while he hovers at the line. With
    // a line of 0.35 he is armed at 0.45 and up, and rolls once, at 30%, when he drops below 0.36.
    if (!staminaUnder(ai.me, lateLine + 0.1)) {
        pug.plArmed = true;
        pug.plPush = false;
    } else if (pug.plArmed && staminaUnder(ai.me, lateLine + 0.01)) {
        pug.plArmed = false;
        pug.plPush = roll(0.3);
    }
}

double PugilistPunchLine(Mind& ai, bool peek) {
    if (PugilistMarnuStart(ai)) return 0.25;
    const PlanRecord& plan = ai.plan;
    const int round = ai.match.currentRound;
    const double rounds = std::max(1, PugilistRounds());
    const double urgency = 0.1 * PugilistDesperate(ai);
    // Over 12 rounds the early line holds through round 3, the middle one from 4 to 7 and the late
    // one from 8. Desperation lowers all three.
    if (round <= std::ceil(rounds / 4)) return plan.lineEarly - urgency;
    if (round < std::ceil(2 * rounds / 3)) return plan.lineMid - urgency;
    // A caller that peeks reads the line without using up the one roll.
    if (!peek) decideToPushOn(ai, plan.lineLate - urgency);
    return (ai.pug.plPush ? plan.linePush : plan.lineLate) - urgency;
}

bool PugilistBullyLastBreath(Mind& ai) {
    bool& resting = ai.pug.blBreath;
    // The old value of `resting` picks the mark: he starts resting under 0.25 and doesn't stop
    // until he is back at 0.8. Without that gap he would flicker in and out of it.
    resting = (ai.pug.bLast || PugilistMarnuStart(ai)) && staminaUnder(ai.me, resting ? 0.8 : 0.25);
    return resting;
}

// ---- Your punch ----

bool PugilistLivePunch(Mind& ai) {
    return isPunching(ai.you) && fistStillComing(ai.you) && within(ai, 56);
}

bool PugilistBodyShotLive(Mind& ai) {
    // Unlike PugilistLivePunch this has no limit of distance.
    return isPunching(ai.you) && ai.you.ducking && fistStillComing(ai.you);
}

double PugilistFramesToHit(const pBoxer& boxer) {
    const double pace = picturesPerFrame(boxer);
    // A boxer whose pictures don't advance will never get to the hit, so 999 stands for far off.
    // Otherwise a hit on picture 6, seen from picture 2 at half a picture a frame, is 8 frames
    // away; a hit already past gives 0.
    if (num::le(pace, 0)) return 999;
    return std::max(0.0, (PugilistHitFrame(boxer) - boxer.frame) / pace);
}

bool PugilistLeanBaiting(Mind& ai) {
    return ai.pug.preyTimer > 0 && num::gt(ai.me.lean * ai.me.facing, 0.5);
}

// ---- Out of its way ----

bool isCloseToRopes(const Mind& ai) { return num::lt(PugilistRopeGap(ai), 30); }

bool hasRoomToPull(const Mind& ai) {
    // With the ropes behind him he may still pull if the punch is nearly there.
    return !PugilistRopesBehind(ai) ||
           num::le(PugilistFramesToHit(ai.you), ai.plan.ropeDodgeWindow);
}

static void beginEvasion(Mind& ai, BoxerState evasion, Sprite pictures) {
    pBoxer& me = ai.me;
    leaveStance(ai);
    me.sprite = pictures;
    // The new pictures start from the first one; the old frame number belongs to another sprite.
    me.frame = 0;
    me.startY = me.y;
    me.state = evasion;
}

// The side to which he is getting out; 0: he isn't.
static int wayOut(const Mind& ai) {
    // An escape under way outranks being pinned. Pinned exactly on your line gives 0, and the slip
    // then goes to the roomier side.
    if (ai.pug.skEsc) return ai.pug.skEscSide;
    if (ai.pug.evadeTimer > 0) return ai.pug.evadeSide;
    return isPinned(ai) ? -num::sign(ai.dy) : 0;
}

bool PugilistSlip(Mind& ai) {
    // No slip from a body shot that is still coming, whatever his breath.
    if (!PugilistAfford(ai, MoveKind::slip) || PugilistBodyShotLive(ai)) return false;
    pBoxer& me = ai.me;
    PugilistState& pug = ai.pug;
    const int roomy = PugilistRoomySide(ai), way = wayOut(ai);
    // His way out is taken if the lane has 8 px there, so that a slip doesn't undo an escape.
    const int side = way != 0 && PugilistLaneOK(ai, way, 8) ? way : roomy;
    const bool staysInFront =
        PugilistPFBully(ai) || (PugilistDrovik(ai) && pug.balMode == BalMode::pressing);
    me.hspd = PugilistSlickStyle(ai) && closerThan(ai, 40) ? 0 : me.facing;
    // Those who stay in front of you go half as far sideways.
    me.vspd = side * (staysInFront ? 0.25 : 0.5);
    if (PugilistPFBully(ai)) {
        pug.weaveLeft = chance.upTo(1);
        pug.weaveEnd = fromNow(ai, ai.plan.weaveFrames);
        pug.counterArmed = false;
    }
    me.slipDir = 0;
    beginEvasion(ai, BoxerState::slip, side > 0 ? me.spriteSlipRight : me.spriteSlipLeft);
    return true;
}

static bool hasSideStepReady(const Mind& ai) {
    return ai.me.canSideStep && SideStepStyleAllowed(ai.me);
}

bool PugilistCanSideStep(Mind& ai) {
    if (!hasSideStepReady(ai)) return false;
    if (!PugilistWalkOnly(ai)) return true;
    // When he is limited to walking, a side step is kept for a pin that he has had time to notice,
    // and not within 45 frames of the last.
    return ai.pug.pinFrames >= PugilistPerceiveFrames(ai) && since(ai, ai.pug.lastStepClock) >= 45;
}

// Two side steps that have left him on the ropes: for some seconds he tries other ways out.
constexpr int ropeStepTries = 2;

static void bookRopeStep(Mind& ai, int side) {
    PugilistState& pug = ai.pug;
    // The first step from the ropes counts 1; the second counts 2 and starts a wait of 360 to 480
    // frames. The next one after the wait begins again at 1.
    if (pug.rsTries >= ropeStepTries) pug.rsTries = 0;
    if (++pug.rsTries == ropeStepTries)
        pug.rsWaitUntil = fromNow(ai, 60 + chance.between(300, 420));
    pug.rsFollowUntil = fromNow(ai, chance.between(40, 60));
    pug.rsFollowDir = side;
}

bool PugilistSideStep(Mind& ai, int side, bool forced) {
    PugilistState& pug = ai.pug;
    // A slick man gets three a round, unless he is rocked.
    if (PugilistSlickStyle(ai) && pug.stepsRound >= 3 && !isRocked(ai.me)) return false;
    // Forcing skips the limits on a walking man, but not the need for a step that is ready.
    if (forced ? !hasSideStepReady(ai) : !PugilistCanSideStep(ai)) return false;
    if (PugilistLivePunch(ai) || !PugilistAfford(ai, MoveKind::side)) return false;
    const bool offRopes = isCloseToRopes(ai);
    if (offRopes && pug.rsTries >= ropeStepTries && before(ai, pug.rsWaitUntil)) return false;

    beginEvasion(ai, BoxerState::sideStep, ai.me.spriteDuckDash);
    ai.me.hspd = 0;
    ai.me.vspd = 2 * side;
    // Spent: hasSideStepReady refuses another until this is set again.
    ai.me.canSideStep = false;
    ++pug.stepsRound;
    ++pug.stepsFight;
    pug.lastStepClock = pug.clock;
    if (offRopes) bookRopeStep(ai, side);
    return true;
}

bool stepsOffRopes(Mind& ai) {
    return PugilistNearRopes(ai) && PugilistSideStep(ai, PugilistRoomySide(ai));
}

// ---- Round you, to your other side ----

bool PugilistCanCross(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // Something solid just behind you would leave him no place to land.
    if (touching<oSolid>(ai.me, ai.you.x + toward(ai) * plan.crossRoomNeed, ai.you.y)) return false;
    const double toGo = plan.turnPast + std::abs(ai.you.x - ai.me.x);
    if (num::le(toGo, plan.crossWalkLeft)) return true;
    if (!PugilistCanDash(ai) || since(ai, ai.pug.lastAttackDashClock) < plan.crossAfterDash)
        return false;
    // The travel of one dash is cut by a safety factor and multiplied by the tries, then the last
    // bit on foot is added. A dash of 30 at 0.9 with 2 tries and 20 on foot makes 74, enough for
    // 50 to go plus 5 to land.
    const double dash = PugilistDashTravel(ai, dashInSpeed(ai) * plan.crossDashBoost);
    return num::ge(dash * plan.crossSafety * plan.crossDashTries + plan.crossWalkLeft,
                   toGo + plan.crossLand);
}

static int sideToGoRound(Mind& ai) {
    // He keeps to the side he is on, unless he is level with you or squeezed against that edge.
    const int hisSide = -num::sign(ai.dy);
    const double edge = ai.plan.squeezeEdge;
    const bool squeezed = hisSide < 0 ? num::le(ai.me.y, PugilistLaneTop() + edge)
                                      : num::ge(ai.me.y, PugilistLaneBottom() - edge);
    return PugilistEscapeDir(ai, hisSide == 0 || squeezed ? PugilistRoomySide(ai) : hisSide);
}

bool PugilistLateralStart(Mind& ai, bool withStep) {
    PugilistState& pug = ai.pug;
    if (PugilistEarlyKOStays(ai) || pug.lateralTimer > 0 || pug.circleTimer > 0 ||
        PugilistWalkOnly(ai))
        return false;
    const int side = sideToGoRound(ai);
    if (!PugilistCanCross(ai) || !PugilistAfford(ai, MoveKind::dash) ||
        (withStep && !PugilistAfford(ai, MoveKind::side)) || pug.evadeTimer > 0)
        return false;
    // Within 12 px of your line he can't get round without stepping off it first. Farther off, the
    // step is tried but may fail.
    const bool needsStep = withStep && onLine(ai, 12);
    if (needsStep && (!ai.me.canSideStep || PugilistLivePunch(ai))) return false;

    pug.stuckFrames = pug.crossDashes = 0;
    PugilistCutWatchStart(ai);
    leaveStance(ai);
    // Fixed at the start, because the direction to you turns round once he is past.
    pug.lateralPass = toward(ai);
    pug.lateralTimer = PugilistVary(ai.plan.lateralFrames);
    pug.circleTimer = PugilistVary(ai.plan.switchGap);
    const bool stepped = withStep && PugilistSideStep(ai, side);
    if (stepped || !needsStep) return true;
    // The step he needed was refused, so the timers are taken back; left running, they would block
    // the next try.
    pug.lateralTimer = pug.circleTimer = 0;
    return false;
}

static void endPivots(Mind& ai) {
    ai.pug.huntChain = 0;
    ai.pug.huntCooldown = chance.between(ai.plan.huntGapMin, ai.plan.huntGapMax);
}

static bool isHunted(const Mind& ai) {
    return !youPressUnder(ai, 0.3) && within(ai, ai.plan.huntRange);
}

void endPivotsUnlessHunted(Mind& ai) {
    // Once the chase lets up, the chain is closed and its full cooldown begins.
    if (ai.pug.huntChain > 0 && !isHunted(ai)) endPivots(ai);
}

bool PugilistHuntPivot(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    if (pug.huntCooldown > 0 || ai.answers.finish || isPinned(ai) || pug.lateralTimer > 0 ||
        PugilistLivePunch(ai))
        return false;
    endPivotsUnlessHunted(ai);
    if (!isHunted(ai) || !PugilistNearRopes(ai) || !PugilistCanCross(ai)) return false;
    if (!roll(plan.huntPivot * pug.styleM.circle)) {
        // A failed roll waits 30 frames, or a roll on every frame would soon come up.
        pug.huntCooldown = 30;
        return false;
    }
    // PugilistLateralStart refuses while this runs, and pivots in a chain may follow each other
    // sooner than that gap allows.
    pug.circleTimer = 0;
    if (!PugilistLateralStart(ai)) return false;
    // The last pivot of a chain brings the long cooldown, the others a short one.
    if (++pug.huntChain >= plan.huntChainMax)
        endPivots(ai);
    else
        pug.huntCooldown = PugilistVary(plan.huntChainGap);
    return true;
}

// ---- His own punch ----

void PugilistCancelPunch(Mind& ai) {
    RandomizeBaseId(ai.me);
    ai.me.state = BoxerState::free;
    ai.me.frame = 0;
    // His hit volumes go with the punch; one left behind would have no punch to belong to.
    for (oHitbox& volume : all<oHitbox>())
        if (volume.owner == Ref<pBoxer>(ai.me)) volume.destroy();
    ai.pug.feint = false;
    ai.pug.lastCancelClock = ai.pug.clock;
}

bool PugilistStepInHit(Mind& ai) {
    // Range, breath and the roll are all tested here, so callers can ask without checking first.
    if (!within(ai, ai.plan.punchRange + 10) || !hasBreathToPunch(ai) || !roll(ai.plan.stepInHit))
        return false;
    if (PugilistSlickStyle(ai) && !PugilistSlickMayGo(ai, nullptr, false)) return false;
    const Combo combo =
        roll(0.55) ? Combo{{jab}, {straight, Level::open}} : Combo{{jab, Level::open}};
    orderCombo(ai, combo, 45, ComboExit::angleOut);
    return true;
}
