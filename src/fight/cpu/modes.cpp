// The computer's ways of fighting. Each runs once in a free frame, with the speeds that the choice
// of the mode has just set, and may begin any movement or punch. A move that ends the mode returns
// true; the free step then still walks on.

#include <cmath>

#include "ai/hooks.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/cpu/boxer.h"
#include "fight/difficulty.h"
#include "fight/fight_sound.h"
#include "fight/punch_start.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"

// ---- What he sees ----

static bool isAligned(const pBoxer& boxer, double tolerance) {
    return num::lt(std::abs(boxer.opponent->y - boxer.y), tolerance);
}
static bool isAligned(const pBoxer& boxer) { return isAligned(boxer, boxer.yThresh); }

static bool isPunched(const pBoxer& boxer) { return boxer.opponent->state == BoxerState::punch; }
static bool hasStunned(const pBoxer& boxer) { return boxer.opponent->state == BoxerState::stunned; }

static bool movesRight(const pBoxer& boxer) { return num::gt(boxer.x, boxer.xprevious); }
static bool movesLeft(const pBoxer& boxer) { return num::lt(boxer.x, boxer.xprevious); }

// Whether the boxer thinks of it in this frame: a draw of 0 to `fightIQ` falls below `below`. A
// sharp boxer has a low `fightIQ`, and so passes more often.
static bool passesWitsRoll(const pBoxer& boxer, double below) {
    // A `below` greater than `fightIQ` lets every draw pass. With `fightIQ` 19 and `below` 10, the
    // draws 0 to 9 pass out of 0 to 19, which is half of them.
    return chance.upTo(boxer.fightIQ) < below;
}

// ---- Feet ----

static void stop(pBoxer& boxer) { boxer.hspd = boxer.vspd = 0; }
static void stepBack(pBoxer& boxer) { boxer.hspd = -boxer.facing * boxer.walkSpd; }
static void stepIn(pBoxer& boxer) { boxer.hspd = boxer.facing * boxer.walkSpd; }
// The speed loses a tenth with each call, so after seven frames in a row about half is left. The
// vertical speed stays as it is.
static void easeForward(pBoxer& boxer) { boxer.hspd *= 0.9; }
static void easeAll(pBoxer& boxer) {
    boxer.hspd *= 0.9;
    boxer.vspd *= 0.9;
}

// ---- Guard ----

// The boxer has taken enough punches to put his guard up.
static bool hadEnough(const pBoxer& boxer) {
    return boxer.attack_counter >= boxer.attack_counter_max;
}

// A fresh guard parries for a moment.
static void watchParry(pBoxer& boxer) {
    // The timer runs down before it is read, so a timer of 5 gives four parrying frames, at 4, 3,
    // 2 and 1. It stands still while the guard is down.
    if (boxer.blocking) --boxer.parryTimer;
    boxer.canParry = boxer.blocking && boxer.parryTimer > 0;
}
static void keepParry(pBoxer& boxer, int timer) {
    // While the guard is down the timer is refilled, so the next raised guard has its full moment
    // again. The modes call this before they set `blocking`, so it works on the guard of the frame
    // before.
    if (!boxer.blocking) boxer.parryTimer = timer;
    watchParry(boxer);
}

static void copyDuck(pBoxer& boxer) {
    if (boxer.canChangeDuck) boxer.ducking = boxer.opponent->ducking;
}

// One roll for each punch of the opponent: the guard stays up until it is over.
template <class Roll>
static bool guardsAgainstPunch(pBoxer& boxer, Roll roll) {
    if (!isPunched(boxer)) return false;
    // The attack's number marks the roll as made. A new roll in each frame of a long punch would
    // let nearly every boxer pass sooner or later.
    if (boxer.guardRollAttackID != boxer.opponent->attackID) {
        boxer.guardRollAttackID = boxer.opponent->attackID;
        boxer.guardRollPassed = roll();
    }
    if (!boxer.guardRollPassed) return false;
    // `coversUp` has just cleared `blocking` in this same frame, so the guard must be set again
    // for as long as the punch lasts.
    boxer.blocking = true;
    stop(boxer);
    return true;
}

// ---- Punches ----

AttackType anyPunch() {
    return chance.oneOf(
        {jab, jab, jab, straight, leftHook, leftUppercut, rightHook, rightUppercut});
}
static AttackType hookOrUppercut() {
    return chance.oneOf({leftHook, leftUppercut, rightHook, rightUppercut});
}

static bool throwPunch(pBoxer& boxer, AttackType attackType, bool grunts, bool windsUp = false) {
    BoxerPunchStart(boxer, attackType,
                    {.windsUp = windsUp, .newBaseId = false, .lunge = PunchStart::always});
    if (grunts) playGrunt();
    playFootstep();
    return true;
}

// A counter on an opponent whose punch was parried, thrown without a step forward.
static void counter(pBoxer& boxer, bool windsUp = false) {
    BoxerPunchStart(boxer, anyPunch(),
                    {.windsUp = windsUp, .newBaseId = false, .lunge = PunchStart::none});
    playGrunt();
    playFootstep();
}

// ---- Moves ----

static bool CPUMayEvade(pBoxer& boxer) {
    const double share = CPUEvadeChance();
    if (share >= 1) return true;
    if (!isPunched(boxer)) return chance.real(0, 1) < share;
    // Against a punch the answer is drawn once per `attackID` and kept, so repeated calls during
    // one punch agree. It has its own fields, apart from the guard roll, so neither result decides
    // the other.
    if (boxer.evadeRollAttackID != boxer.opponent->attackID) {
        boxer.evadeRollAttackID = boxer.opponent->attackID;
        boxer.evadeRollPassed = chance.real(0, 1) < share;
    }
    return boxer.evadeRollPassed;
}

static void dashBack(pBoxer& boxer) {
    if (boxer.isHeavy()) return;
    // An effective agility of 30 gives a speed of 4 + 2 = 6, whichever way he faces.
    boxer.hspd = 4 + boxer.effectiveSkill(agilitySkill) / 15;
    boxer.state = BoxerState::backDash;
    boxer.frame = 0;
}

// Tries to dash back. Always true: the attempt ends the mode even when the boxer doesn't get away.
static bool tryDashBack(pBoxer& boxer) {
    // A heavy boxer is sorted out first, so no evade roll is spent on him.
    if (!boxer.isHeavy() && CPUMayEvade(boxer)) dashBack(boxer);
    return true;
}

static bool push(pBoxer& boxer, double speed) {
    // A push needs the opponent on his lane, more than a quarter of full stamina, and `canPush`,
    // which the push itself takes away. With a `maxStamina` of 100, exactly 25 is too little.
    if (!isAligned(boxer) || num::le(boxer.stamina, boxer.maxStamina / 4) || !boxer.canPush)
        return false;
    boxer.hspd = speed;
    boxer.state = BoxerState::push;
    boxer.frame = 0;
    boxer.pushCooldown = boxer.pushCooldownInit;
    boxer.canPush = false;
    return true;
}
static bool push(pBoxer& boxer) {
    // The speed is the horizontal part of a two-unit step at the opponent, so it is a little under
    // 2 when that one stands slightly higher or lower.
    return push(boxer, stepTo(boxer, boxer.opponent->x, boxer.opponent->y, 2).right);
}

// With an even `clinchCPUAmount` the boxer never clinches; with an odd one, up to so many times a
// round.
static bool clinch(pBoxer& boxer, double tolerance) {
    const Ref<pControl> control = first<pControl>();
    // The count belongs to the boxer's side and is read here, not raised. With an amount of 3 he
    // may try while it stands at 0, 1 or 2.
    if (!isAligned(boxer, tolerance) || boxer.clinchCPUAmount % 2 == 0 ||
        control->clinchAmount[control->sideOf(boxer)] >= boxer.clinchCPUAmount)
        return false;
    boxer.state = BoxerState::clinchAttempt;
    boxer.frame = 0;
    boxer.hspd = boxer.facing;
    return true;
}
static bool clinchOnHisLane(pBoxer& boxer, double tolerance) {
    if (!clinch(boxer, tolerance)) return false;
    // `clinch` sets a forward speed alone; this adds the drift up or down towards an opponent who
    // isn't quite level. It comes after the check, since a refused clinch must leave his speed as
    // it was.
    boxer.vspd = stepTo(boxer, boxer.opponent->x, boxer.opponent->y, 1).down;
    return true;
}

static bool throwOverhand(pBoxer& boxer) {
    if (!isAligned(boxer) || boxer.fighter->boxingStyle == BoxingStyle::slick) return false;
    boxer.hspd = stepTo(boxer, boxer.opponent->x, boxer.opponent->y, 1).right;
    // This move sets its state itself instead of calling `BoxerPunchStart`, so it counts up the
    // attack number here. The state isn't `punch`, so `isPunched` doesn't report an overhand.
    ++boxer.attackID;
    boxer.state = BoxerState::overhand;
    boxer.frame = 0;
    return true;
}

// `down` is 1 or -1. It picks the sprite and a drift of half a unit, while he also goes forward by
// one. `startY` keeps the height at which the slip began.
static void slip(pBoxer& boxer, int down) {
    boxer.hspd = boxer.facing;
    boxer.vspd = 0.5 * down;
    boxer.frame = 0;
    boxer.sprite = down > 0 ? boxer.spriteSlipRight : boxer.spriteSlipLeft;
    boxer.startY = boxer.y;
    boxer.slipDir = 0;
    boxer.state = BoxerState::slip;
}

// The boxer may slip a coming punch, towards the side on which his opponent stands, or dash back.
// The mode goes on and may turn the slip into a punch.
static void CheckSlip(pBoxer& boxer) {
    if (!isPunched(boxer) || !CPUMayEvade(boxer)) return;
    const double below = boxer.opponent->y - boxer.y;
    if (num::ge(below, 32) || num::le(below, -32)) return;
    // Of the 21 draws, 0 to 3 slip and 4 dashes back. The die is thrown in each frame of the
    // punch, so a longer punch gives him more chances. An opponent exactly level sends him up,
    // because 0 isn't greater than 0.
    const int die = chance.upTo(20);
    if (die <= 3) slip(boxer, num::gt(below, 0) ? 1 : -1);
    if (die == 4) dashBack(boxer);
}

// ---- Pressing ----

static int punchDie() { return chance.upTo(std::pow(38 / tuning.cpuPunchOutput, 1.2)); }

// Chest to chest: he makes room, ties him up, or throws something wild.
static bool fightInside(pBoxer& boxer) {
    boxer.parryTimer = boxer.parryTimerInit;
    boxer.canParry = false;
    // Something solid 8 units behind him leaves no room for these moves, and he just bobs.
    if (!passesWitsRoll(boxer, 10) || touching<oSolid>(boxer, boxer.x - 8 * boxer.facing, boxer.y))
        return false;
    enum { dash, hold, wild, shove };
    // When the opponent moves right, the wild punch has three parts in seven and the push two;
    // otherwise the wild punch is out and the other three have a third each. A clinch, push or
    // overhand that isn't possible returns false and isn't replaced by another move.
    switch (movesRight(*boxer.opponent) ? chance.oneOf({dash, hold, wild, wild, wild, shove, shove})
                                        : chance.oneOf({dash, hold, shove})) {
        case dash: return tryDashBack(boxer);
        case hold: return clinch(boxer, boxer.yThresh);
        case wild: return throwOverhand(boxer);
        case shove: return push(boxer);
    }
    return false;
}

static bool fightNear(pBoxer& boxer) {
    CheckSlip(boxer);
    if (!movesRight(*boxer.opponent))
        easeForward(boxer);
    else if (passesWitsRoll(boxer, boxer.fightIQ / 2 + 1))
        stepBack(boxer);
    const int die = punchDie();
    // The die serves twice: 0 to 19 means a punch, and its lowest numbers also add a grunt. With a
    // limit of 3, four punches in twenty come with one.
    if (die > 19 || !isAligned(boxer)) return false;
    // His own last movement picks the punches: moving right opens the whole range, moving left
    // leaves out the hooks, and standing still leaves jab and straight.
    if (movesRight(boxer)) return throwPunch(boxer, anyPunch(), die <= 3, true);
    if (movesLeft(boxer))
        return throwPunch(boxer,
                          chance.oneOf({jab, jab, jab, straight, leftUppercut, rightUppercut}),
                          die <= 3, true);
    return throwPunch(boxer, chance.oneOf({jab, jab, jab, straight}), die <= 2, true);
}

static bool fightAtRange(pBoxer& boxer) {
    CheckSlip(boxer);
    if (!movesRight(*boxer.opponent))
        easeAll(boxer);
    else if (passesWitsRoll(boxer, boxer.fightIQ / 2))
        stepBack(boxer);
    const int die = punchDie();
    if (die > 19 || !isAligned(boxer)) return false;
    // Moving right brings hooks and uppercuts without a jab; otherwise three draws in seven are
    // jabs.
    const AttackType type =
        movesRight(boxer)
            ? hookOrUppercut()
            : chance.oneOf({jab, jab, jab, leftHook, leftUppercut, rightHook, rightUppercut});
    return throwPunch(boxer, type, die == 1, true);
}

static bool comeCloser(pBoxer& boxer) {
    CheckSlip(boxer);
    // With `fightIQ` 20 the draw runs from 0 to 25 and 0 to 4 pass, about one frame in five. In
    // the others a heavy boxer ends the mode without `bob`, while a lighter one keeps the speed he
    // had.
    if (chance.upTo(boxer.fightIQ + 5) < boxer.fightIQ / 4)
        stepIn(boxer);
    else if (boxer.isHeavy())
        return true;
    if (!hadEnough(boxer)) boxer.blocking = false;
    return false;
}

void AIMoveOffensive(pBoxer& boxer) {
    boxer.ducking = boxer.opponent->ducking;
    boxer.planting = false;
    keepParry(boxer, boxer.parryTimerInit);
    if (!hadEnough(boxer))
        boxer.blocking = false;
    else if (passesWitsRoll(boxer, 10))
        boxer.blocking = true;

    if (boxer.blocking) {
        stop(boxer);
        // With `fightIQ` 15, three draws of 21 counter a stunned opponent. The guard comes down
        // with the punch, and a later frame has to raise it again.
        if (chance.upTo(boxer.fightIQ + 5) <= 2 && hasStunned(boxer)) {
            counter(boxer, true);
            boxer.blocking = false;
            return;
        }
        return bob(boxer);
    }
    const double distance = boxer.distanceToOpponent();
    if (num::lt(distance, 18)) {
        if (fightInside(boxer)) return;
        return bob(boxer);
    }
    if (num::lt(distance, 32)   ? fightNear(boxer)
        : num::lt(distance, 42) ? fightAtRange(boxer)
                                : comeCloser(boxer))
        return;
    // A second roll for a guard that failed to go up above: with `fightIQ` 19 the two rolls
    // together succeed three times in four. He keeps this frame's speed, since the stop comes with
    // the next run of the mode.
    if (hadEnough(boxer) && passesWitsRoll(boxer, 10)) boxer.blocking = true;
    bob(boxer);
}

// ---- Guarding ----

// The boxer stands up while `duckCounter` is in its upper half. In the lower half he ducks, if the
// draw `mood` is below 2.
static void duckByTurns(pBoxer& boxer, int mood) {
    // With a `duckCounterInit` of 80 he stands from 40 up. Below 40 a `mood` of 0 or 1 ducks and
    // stops him, and a higher one leaves his height unchanged.
    const bool late = num::lt(boxer.duckCounter, boxer.duckCounterInit / 2);
    if (mood < 2 && late) {
        boxer.ducking = true;
        stop(boxer);
    } else if (!late) {
        boxer.ducking = false;
    }
}

// With the opponent right upon him, the boxer dashes back, pushes or clinches; about half the time
// he does `otherwise`.
template <class Move>
static bool makeRoomOr(pBoxer& boxer, Move otherwise) {
    // Of 15 draws, three dash, three push, two clinch and seven go to `otherwise`. A refused push
    // or clinch returns false, and the caller goes on.
    const int die = chance.upTo(14);
    if (die < 3) return tryDashBack(boxer);
    if (die < 6) return push(boxer);
    if (die < 8) return clinchOnHisLane(boxer, boxer.yThresh);
    return otherwise();
}

static bool lead(pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    // Hooks and uppercuts aren't spent on a man who ducks behind his guard. Against others he
    // takes the opponent's height before he punches.
    if ((opponent.ducking && opponent.blocking) || !isAligned(boxer)) return false;
    boxer.ducking = opponent.ducking;
    return throwPunch(boxer, hookOrUppercut(), fancy.upTo(10) == 1);
}

static bool guardNear(pBoxer& boxer) {
    boxer.planting = false;
    // At 35 or less he goes back. `guardAtRange` steps in above the same 35, so one counter moves
    // him in and out by turns.
    if (num::le(boxer.duckCounter, 35)) {
        stepBack(boxer);
        return isPunched(boxer) && tryDashBack(boxer);
    }
    easeAll(boxer);
    const int mood = chance.upTo(boxer.fightIQ);
    // With `fightIQ` 20 the draws 17 to 20 hold his own punch back, and he may dash away if one is
    // coming. The lower draws punch when the two are level.
    if (num::ge(mood, 0.85 * boxer.fightIQ)) return isPunched(boxer) && tryDashBack(boxer);
    duckByTurns(boxer, mood);
    if (!isAligned(boxer)) return false;
    return throwPunch(boxer,
                      chance.oneOf({jab, jab, jab, jab, jab, straight, leftHook, leftUppercut,
                                    rightHook, rightUppercut}),
                      fancy.upTo(10) == 1);
}

static bool guardAtRange(pBoxer& boxer) {
    if (boxer.planting) return false;
    if (num::gt(boxer.duckCounter, 35)) {
        stepIn(boxer);
        return false;
    }
    const int mood = chance.upTo(boxer.fightIQ);
    // The caller's band ends at 48, so in its last two units, from 46, he slows down and doesn't
    // punch.
    if (num::ge(mood, 0.85 * boxer.fightIQ) || num::ge(boxer.distanceToOpponent(), 46)) {
        easeAll(boxer);
        return false;
    }
    duckByTurns(boxer, mood);
    if (!isAligned(boxer)) return false;
    return throwPunch(boxer,
                      chance.oneOf({jab, jab, jab, jab, straight, leftHook, leftUppercut, rightHook,
                                    rightUppercut}),
                      fancy.upTo(20) == 1);
}

// He stands behind his guard once he has taken enough.
static bool coversUp(pBoxer& boxer) {
    keepParry(boxer, boxer.parryTimerInit);
    // No dice here, unlike in the offensive mode: the guard follows the count exactly and is down
    // again as soon as the count is under its limit.
    boxer.blocking = hadEnough(boxer);
    if (boxer.blocking) {
        boxer.planting = false;
        stop(boxer);
        copyDuck(boxer);
    }
    return boxer.blocking;
}

void AIMoveNewDefensive(pBoxer& boxer) {
    if (coversUp(boxer)) {
        if (chance.upTo(boxer.fightIQ / 2) <= boxer.fightIQ * 0.25 && hasStunned(boxer))
            return counter(boxer);
        return bob(boxer);
    }
    // This is the fighter's own `boxingIQ`, and here a high number helps, the reverse of
    // `fightIQ`. With 10, nine draws of eleven guard, 0 to 8; with 1 none can pass.
    const double iq = boxer.fighter->boxingIQ;
    if (guardsAgainstPunch(boxer, [&] { return chance.upTo(iq) <= iq - 2; })) return;

    const double distance = boxer.distanceToOpponent();
    if (num::lt(distance, 20)) {
        boxer.planting = false;
        if (makeRoomOr(boxer, [&] { return lead(boxer); })) return;
        // Reached when the chosen move was refused: he stands instead of drifting on with his old
        // speed.
        stop(boxer);
    } else if (num::lt(distance, 32)) {
        if (guardNear(boxer)) return;
    } else if (num::lt(distance, 48)) {
        if (guardAtRange(boxer)) return;
    } else if (passesWitsRoll(boxer, 0.7 * boxer.fightIQ)) {
        boxer.planting = false;
        stepIn(boxer);
        boxer.ducking = boxer.opponent->ducking;
    }
    bob(boxer);
}

// ---- Keeping away ----

static bool cover(pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    // The result is false in both cases, so the caller still stops him and bobs. The guard lasts
    // for one run of the mode, since `coversUp` sets `blocking` afresh in the next.
    if (opponent.ducking && opponent.blocking) return false;
    boxer.ducking = opponent.ducking;
    boxer.blocking = true;
    return false;
}

static bool keepAway(pBoxer& boxer) {
    CheckSlip(boxer);
    boxer.planting = false;
    if (num::le(boxer.duckCounter, 35)) {
        stepBack(boxer);
        return false;
    }
    easeAll(boxer);
    // Unlike in `guardNear`, he may dash with no punch coming: with `fightIQ` 20, on five draws of
    // 21.
    return chance.upTo(boxer.fightIQ) <= 4 && tryDashBack(boxer);
}

static bool jabFromAfar(pBoxer& boxer) {
    CheckSlip(boxer);
    if (num::gt(boxer.duckCounter, 35)) {
        stepIn(boxer);
        return false;
    }
    const int mood = chance.upTo(boxer.fightIQ);
    if (mood > 3 || num::ge(boxer.distanceToOpponent(), 48)) {
        easeAll(boxer);
        return false;
    }
    const bool late = num::lt(boxer.duckCounter, boxer.duckCounterInit / 2);
    if (mood < 2 && late) boxer.hspd = 0;
    // In the lower half of the counter a `mood` of 2 or 3 leaves his height as it is; otherwise he
    // takes the opponent's.
    if (mood < 2 || !late) boxer.ducking = boxer.opponent->ducking;
    if (!isAligned(boxer)) return false;
    return throwPunch(boxer, chance.oneOf({jab, jab, jab, jab, straight}), fancy.upTo(20) == 1);
}

static bool dartIn(pBoxer& boxer) {
    boxer.planting = false;
    CheckSlip(boxer);
    // 80 leaves him as he was, 20 to 79 just walk in, and 0 to 19 also dash when the gap is under
    // 72. A heavy boxer walks in instead of dashing.
    const int mood = chance.upTo(80);
    if (mood == 80) return false;
    stepIn(boxer);
    boxer.ducking = boxer.opponent->ducking;
    if (mood >= 20 || num::ge(boxer.distanceToOpponent(), 72)) return false;
    if (boxer.isHeavy()) return true;
    // The step's sign and `facing` agree when he looks at the opponent, so the speed is positive
    // on both sides: 4 times -1 times -1 is 4.
    boxer.hspd = 4 * boxer.facing * stepTo(boxer, boxer.opponent->x, boxer.opponent->y, 1).right;
    boxer.state = BoxerState::dashIn;
    boxer.frame = 0;
    return true;
}

void AIMoveSuperDefensive(pBoxer& boxer) {
    if (coversUp(boxer)) {
        if (chance.upTo(3) <= 1 && hasStunned(boxer)) counter(boxer, true);
        return bob(boxer);
    }
    if (guardsAgainstPunch(boxer, [] { return chance.upTo(1) == 1; })) return;

    const double distance = boxer.distanceToOpponent();
    if (num::lt(distance, 20)) {
        boxer.planting = false;
        // Two draws of five look for room; in the other frames he stands still.
        if (chance.upTo(4) <= 1 && makeRoomOr(boxer, [&] { return cover(boxer); })) return;
        stop(boxer);
    } else if (num::lt(distance, 32)   ? keepAway(boxer)
               : num::lt(distance, 64) ? jabFromAfar(boxer)
                                       : dartIn(boxer)) {
        return;
    }
    bob(boxer);
}

void AIBackOff(pBoxer& boxer) {
    boxer.planting = false;
    keepParry(boxer, boxer.parryTimerInit);
    boxer.blocking = hadEnough(boxer);
    if (boxer.blocking) {
        stop(boxer);
        copyDuck(boxer);
        if (chance.upTo(boxer.fightIQ) <= 2 && hasStunned(boxer)) return counter(boxer);
    }
    // From 32 units on the guard goes up whatever the count says, and he lets his speed run out.
    if (num::ge(boxer.distanceToOpponent(), 32)) {
        boxer.blocking = true;
        return easeAll(boxer);
    }
    if (num::lt(boxer.duckCounter, 30)) {
        // Of 14 draws, four dash, five push and five clinch. The answers are dropped, because
        // nothing follows them in this mode.
        const int die = chance.upTo(13);
        die < 4   ? tryDashBack(boxer)
        : die < 9 ? push(boxer, 2 * boxer.facing)
                  : clinchOnHisLane(boxer, boxer.yThresh);
    } else if (movesRight(*boxer.opponent)) {
        stepBack(boxer);
    } else {
        easeAll(boxer);
    }
}

// ---- Tying up, covering up ----

// Behind his guard the boxer ducks when his opponent does, and counters when that one is stunned.
static void lookOut(pBoxer& boxer) {
    stop(boxer);
    // With `fightIQ` 20 and `cpuPunchOutput` 1 the draw runs from 0 to 60: up to 40 he copies the
    // duck, and up to 20 he also counters a stunned man. With an output of 3 it ends at 20, so
    // every draw does both.
    const int mood = chance.upTo(boxer.fightIQ * 3 / tuning.cpuPunchOutput);
    if (num::le(mood, 2 * boxer.fightIQ)) boxer.ducking = boxer.opponent->ducking;
    if (num::le(mood, boxer.fightIQ) && hasStunned(boxer)) counter(boxer);
}

void AIJustAvoid(pBoxer& boxer) {
    boxer.planting = false;
    keepParry(boxer, 5);
    // A count of 1 is enough here, and nothing in this mode lowers the guard again.
    if (boxer.attack_counter >= 1) boxer.blocking = true;
    if (boxer.blocking) lookOut(boxer);
    if (num::ge(boxer.distanceToOpponent(), 30))
        boxer.hspd = 0;
    else if (clinchOnHisLane(boxer, 2 * boxer.yThresh))
        return;
    bob(boxer);
}

void AIAlwaysBlocking(pBoxer& boxer) {
    boxer.planting = false;
    if (!boxer.blocking) {
        boxer.blocking = true;
        return;
    }
    // This counts the timer down but doesn't refill it, so he parries with what was left when the
    // guard went up.
    watchParry(boxer);
    lookOut(boxer);
    bob(boxer);
}

// ---- Planted ----

static void jabOrStraight(pBoxer& boxer) {
    throwPunch(boxer, chance.oneOf({jab, straight}), fancy.upTo(10) == 1);
}

static void sideStep(pBoxer& boxer) {
    const Ref<oCentre> centre = first<oCentre>();
    boxer.hspd = 0;
    boxer.vspd = centre && num::lt(boxer.y, centre->y + 16) ? 2 : -2;
    boxer.frame = 0;
    boxer.sprite = boxer.spriteDuckDash;
    boxer.startY = boxer.y;
    boxer.state = BoxerState::sideStep;
    boxer.canSideStep = false;
}

void AIPlanting(pBoxer& boxer) {
    boxer.planting = true;
    boxer.blocking = false;
    stop(boxer);
    const double distance = boxer.distanceToOpponent();
    // Used when no punch is coming: then one draw in 26 picks a new lean, and the rest keep the
    // old one.
    const int lean = chance.upTo(25);
    if (isPunched(boxer)) {
        if (num::lt(distance, 112) && chance.upTo(90) < 2 && boxer.canSideStep)
            return sideStep(boxer);
        boxer.leanSet = -boxer.facing;
    } else if (lean == 1) {
        boxer.leanSet = boxer.facing * chance.oneOf({1, 0, -1});
    }
    // A low draw means a punch. With `fightIQ` 20 and `cpuPunchOutput` 1, one draw of 21 equals 1,
    // and seven of 21 are within the 0.3 share that answers a punch.
    const auto wantsToPunch = [&] { return chance.upTo(boxer.fightIQ / tuning.cpuPunchOutput); };
    const bool inReach = num::lt(distance, 42) && isAligned(boxer);
    if (wantsToPunch() == 1 && inReach) jabOrStraight(boxer);

    // He leans quickly and straightens slowly. From 0 towards 1 the lean goes 0.35, 0.58, 0.73, so
    // a forward lean counts as a duck from the second frame; back towards 0 it loses a hundredth
    // of itself in a frame.
    boxer.lean = num::lerp(boxer.lean, boxer.leanSet, num::eq(boxer.leanSet, 0) ? 0.01 : 0.35);
    const bool forward = num::sign(boxer.lean) == boxer.facing;
    boxer.ducking = forward && num::gt(std::abs(boxer.lean), 0.5);
    // Leaning away from a punch, he answers it.
    if (num::sign(boxer.lean) == -boxer.facing && isPunched(boxer) &&
        wantsToPunch() <= 0.3 * boxer.fightIQ && num::gt(boxer.opponent->frame, 0) && inReach)
        jabOrStraight(boxer);
    boxer.lean = num::clamp(boxer.lean, -1, 1);
}
