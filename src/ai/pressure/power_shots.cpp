/*
 * Decides when a fighter spends power and when he answers yours: haymakers, overhands, the reply
 * he owes you, and the bob under a jab that is due. The tests read your place in the ring, your
 * guard and your rhythm, and cooldowns are kept in PugilistState as clock values to be passed.
 * Most punches go out through comboTaken, but the overhand writes the boxer's state itself. The
 * last functions scale drop damage, power and stamina recovery by style and round.
 */
#include "ai/pressure/power_shots.h"

#include <utility>

#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/mode.h"
#include "ai/plans/identity.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/weave.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/rules/fight_rules.h"
#include "ai/rules/injuries.h"
#include "ai/slick/reads.h"
#include "ai/words.h"
#include "engine/world.h"
#include "fight/hit_volume.h"

using namespace pressure;

// ---- Where power pays ----

static bool youAreAtLaneEdge(const Mind& ai, double px) {
    return num::le(ai.you.y, PugilistLaneTop() + px) ||
           num::ge(ai.you.y, PugilistLaneBottom() - px);
}

// A plan with no powerTrapRoom never counts you as trapped. The checks run left to right, so the
// room behind you is measured only when there is a ring floor.
bool PugilistPFYouTrapped(Mind& ai) {
    return ai.plan.powerTrapRoom && hasRingFloor() &&
           num::lt(roomBehindYou(ai), *ai.plan.powerTrapRoom);
}

bool PugilistPFYouCornered(Mind& ai) {
    return PugilistPFYouTrapped(ai) && youAreAtLaneEdge(ai, ai.plan.cornerEdge);
}

// Without powerClose in the plan he may throw from anywhere. With closeRange 30 and powerClose 6,
// a distance of 36 passes, while 37 needs you trapped or hurt.
bool PugilistPFPowerOK(Mind& ai, double distance) {
    return !ai.plan.powerClose || num::le(distance, ai.plan.closeRange + *ai.plan.powerClose) ||
           PugilistPFYouTrapped(ai) || PugilistPFOppHurt(ai);
}

// An arm counts from bArmChase up to, but not including, 100, so a finished arm is left alone.
// With a threshold of 70, left 80 and right 90 gives the right arm, and left 100 and right 75
// gives the right arm too. On a tie he takes the left.
static ChasedArm armWorthChasing(const Mind& ai) {
    if (!PugilistPFStyle(ai) || !ai.plan.bArmChase) return ChasedArm::none;
    const auto nearlyGone = [&](double injury) {
        return num::ge(injury, *ai.plan.bArmChase) && num::lt(injury, 100);
    };
    const double left = ai.you.injuryStatus.leftArm, right = ai.you.injuryStatus.rightArm;
    if (nearlyGone(left) && (!nearlyGone(right) || num::ge(left, right))) return ChasedArm::left;
    return nearlyGone(right) ? ChasedArm::right : ChasedArm::none;
}

// The answer is stored even when it is none, which clears an earlier choice.
ChasedArm PugilistPFArmChase(Mind& ai) { return ai.pug.armChase = armWorthChasing(ai); }

bool PugilistPFPowerShot(Mind& ai) {
    if (!handsAreFree(ai)) return false;
    // This returns whatever comboTaken says, so a bully with the legs for it does not go on to the
    // overhand when the haymaker is refused.
    if (ai.me.fighter->boxingStyle == BoxingStyle::bully && PugilistPFHayLegs(ai))
        return comboTaken(ai, {haymakerOf(powerHand(ai)), {leftHook, bodyWith(0.4)}});
    if (PugilistOverhand(ai)) return true;
    return PugilistDrovik(ai) && comboTaken(ai, {{powerHand(ai)}, {leftHook, bodyWith(0.45)}});
}

// ---- The overhand ----

static bool overhandIsOn(const Mind& ai) {
    const double range = ai.hasPlan ? ai.plan.punchRange : 40;
    return !before(ai, ai.pug.ohCool) && within(ai, range + 4) && onLine(ai, 5);
}

static bool youAreThereToBeHit(const Mind& ai) {
    const bool cornered = num::lt(roomBehindYou(ai), 30) && youAreAtLaneEdge(ai, 14);
    return cornered || isRocked(ai.you) || youAreHelpless(ai) || ai.pug.oppStill >= 60;
}

bool PugilistOverhandOK(Mind& ai) {
    if (!hasRingFloor() || !overhandIsOn(ai)) return false;
    const bool guarded = ai.you.blocking && guardOver(ai.you, 0.25);
    if (guarded || !youAreThereToBeHit(ai)) return false;
    if (roll(0.35)) return true;
    // A failed roll costs him 60 frames. Without the wait the 0.35 would be rolled again on each
    // call, and he would soon throw at nearly every opening.
    ai.pug.ohCool = fromNow(ai, 60);
    return false;
}

// A counter needs no opening and no roll, but the cooldown, range and line still hold, and your
// last punch must not have been a jab.
static bool overhandCounters(const Mind& ai) {
    return overhandIsOn(ai) && ai.pug.lastOppType != jab && num::ge(ai.pug.cnDial, 0.4);
}

bool PugilistOverhand(Mind& ai, bool counter) {
    pBoxer& me = ai.me;
    PugilistState& pug = ai.pug;
    if (me.fighter->boxingStyle == BoxingStyle::slick || me.overhandHitbox ||
        PugilistLivePunch(ai) || !isFree(me))
        return false;
    const bool balanced = PugilistDrovik(ai);
    // The round's cap of two, or four when he hunts the knockout, is tested before
    // PugilistOverhandOK, so a fighter who has used it up neither rolls nor starts the short wait.
    if (balanced && pug.cnOhRound >= (pug.koHunt ? 4 : 2)) return false;
    if (!(counter ? overhandCounters(ai) : PugilistOverhandOK(ai))) return false;

    pug.ohCool = fromNow(ai, balanced ? PugilistVary(2100) : 1200);
    if (balanced) ++pug.cnOhRound;
    leaveStance(ai);
    RandomizeBaseId(me);
    ++me.attackID;
    me.state = BoxerState::overhand;
    me.frame = 0;
    me.hspd = 2 * me.agilityAdd * me.facing;
    me.vspd = 0;
    // Any combination still queued is dropped, so that it does not carry on after the overhand.
    pug.combo.reset();
    return true;
}

// ---- What is still to come from you ----

static bool hasSeenYouPunch(const Mind& ai) { return !ai.pug.jbRecent.empty(); }

bool PugilistYourJabComing(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (!hasSeenYouPunch(ai)) return false;
    const bool knowsBeat = num::ge(pug.jbBeat.n, 5);
    // Once five beats are known, a mean of 20 and a deviation of 4 make the next jab due within 24
    // frames; before that he assumes 30.
    const double due = knowsBeat ? pug.jbBeat.mean + pug.jbBeat.dev : 30;
    if (pug.flAny >= 2 && num::le(since(ai, pug.flLastStart), due)) return true;
    return knowsBeat && num::ge(PugilistJabShare(ai), 0.5) && num::le(since(ai, pug.jbLast), due);
}

// You are taken to be still punching if a jab is due or you are short of your usual count. A mean
// of 2.6 rounds to 3, so after two punches he expects one more.
bool PugilistYourRunGoesOn(Mind& ai) {
    const PugilistRhythm& usual = ai.pug.exchange;
    if (!youPunchedWithin(ai, 24)) return false;
    return PugilistYourJabComing(ai) ||
           (num::ge(usual.n, 5) && ai.pug.exchangePunches < num::round(usual.mean));
}

// Each jab of yours gives him one chance to be under the next.
bool PugilistPFPreBob(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFBully(ai) || !isFree(ai.me) || isRocked(ai.me) || !handsAreFree(ai) ||
        isPunching(ai.you) || pug.weaveCool > 0)
        return false;
    if (!within(ai, PugilistOppReach(ai) + 6) || !onLine(ai, 6) || pug.pbRolledFor == pug.jbLast ||
        !PugilistYourJabComing(ai))
        return false;
    // Marked before the roll, so that a failed roll spends the chance too.
    pug.pbRolledFor = pug.jbLast;
    return roll(0.5) && staminaOver(ai.me, ai.plan.slipStaminaMin) &&
           PugilistAfford(ai, MoveKind::slip) && PugilistPFWeaveStart(ai);
}

// ---- Firing back ----

bool PugilistBullyFiresBack(Mind& ai) {
    return PugilistPFBully(ai) && !PugilistSelfHurt(ai) && PugilistOwnHurt(ai, Level::head) < 2 &&
           !staminaUnder(ai.me, 0.2);
}

static bool letsYouFinish(Mind& ai) {
    if (PugilistPFBully(ai) && PugilistYourJabComing(ai) && youPunchedWithin(ai, 15)) return true;
    return PugilistPFStyle(ai) && PugilistYourRunGoesOn(ai);
}

bool PugilistFireBackStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.clock > pug.fbUntil) pug.fbPending = false;
    if (!pug.fbPending || !isFree(ai.me) || !handsAreFree(ai) || !PugilistPFCanThrow(ai))
        return false;
    if (letsYouFinish(ai)) {
        // Waiting for you pushes the deadline out to at least two frames from now, so his answer
        // does not lapse while he lets you finish.
        pug.fbUntil = std::max(pug.fbUntil, fromNow(ai, 2));
        return false;
    }
    // Cleared before the throw: he gets one try, even if the combination is refused.
    pug.fbPending = false;
    return comboTaken(ai, PugilistPFFlurry(ai));
}

// ---- The fast start ----

static double fastStartChance(Mind& ai) {
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    // Aggression 1 and discipline 0.5 give 0.35 + 0.06 + 0.05 = 0.46. The clamp keeps the chance
    // between 0.15 and 0.55.
    return num::clamp(0.35 + 0.4 * (temper.aggr - 0.85) - 0.2 * (temper.disc - 0.75), 0.15, 0.55);
}

bool PugilistFastStart(Mind& ai) {
    // The exchange lets the first call roll; later calls reuse that answer.
    if (!std::exchange(ai.pug.fastRolled, true))
        ai.pug.fastStart = PugilistPFBully(ai) && roll(fastStartChance(ai));
    return ai.pug.fastStart && ai.match.currentRound <= 3;
}

// ---- What the fight asks ----

double PugilistDropHP(pBoxer& boxer, bool counter, bool haymaker) {
    const std::optional<Mind> ai = drivenMind(boxer);
    return (counter || haymaker) && ai && PugilistPFStyle(*ai) ? ai->plan.dropHP : 20;
}

double PugilistPower(pBoxer& boxer) {
    const std::optional<Mind> ai = drivenMind(boxer);
    return ai ? ai->plan.power : 1;
}

// A bully fades over the last six rounds of a long bout, and finds a little at the very end.
static double bullyLateLegs() {
    constexpr double fading[] = {0.85, 0.75, 0.65, 0.55, 0.6};
    // In a twelve-round bout round 7 is the first to fade, at 0.85. Round 10 gives 0.55, and
    // rounds 11 and 12 both give 0.6.
    const int rounds = PugilistRounds(), late = first<pControl>()->currentRound - (rounds - 5);
    return rounds < 10 || late < 0 ? 1 : fading[std::min(late, 4)];
}

double PugilistRegenMult(pBoxer& boxer) {
    // bullyLateLegs reads the round from pControl without checking, so this test has to come
    // first.
    if (!exists<pControl>() || !PugilistModeOn()) return 1;
    const double bodyWork = PugilistBodyStage2(boxer);
    const bool fades = PugilistStyleRules(boxer);
    switch (boxer.fighter->boxingStyle) {
        case BoxingStyle::balanced:
            // The floor holds when body work and late rounds pile up: 0.85 times 0.7 would be
            // 0.595, and he keeps 0.65.
            return std::max(
                0.65, num::lerp(1, 0.85, bodyWork) * (fades ? PugilistBalancedLateLegs() : 1));
        case BoxingStyle::slick:
            return std::max(0.5,
                            num::lerp(1, 0.8, bodyWork) * (fades ? PugilistSlickLateLegs() : 1));
        case BoxingStyle::bully: return bullyLateLegs();
    }
    return 1;
}

// No style has a cap on what a break gives back.
void PugilistLateCapApply(pBoxer&, double) {}
