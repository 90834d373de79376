/*
 * Lets him sit on the ropes under a high guard until you have punched yourself out, then come off
 * them with a flurry. PugilistDopeStep decides at your first punch of a stay whether to begin, and
 * on later calls counts your punches and holds the pose until time, danger or your silence ends
 * it. PugilistDopeRespond picks the answer to a single punch. Its lean and dip only set leanTimer
 * and leanDir; PugilistLeanStep then carries them out call by call.
 */
#include "ai/ring/rope_a_dope.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/openings.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// ---- Rope-a-dope ----

static double dopeChance(const Mind& ai) {
    // The two style shares are added and tripled, so together they must reach a third for the
    // plan's chance to count in full. With a plan chance of 0.2 and shares of 0.2 and 0.1 it is
    // 0.18; your bunches raise that to 0.27, and a round call doubles it to 0.54. With neither
    // style he doesn't try it.
    const PugilistState& pug = ai.pug;
    const bool youThrowBunches = PugilistSureTop(pug.masher) == Habit::yes ||
                                 (num::gt(pug.exchange.n, 0) && num::ge(pug.exchange.mean, 3));
    return ai.plan.dopeChance * (pug.style[NamedStyle::ruvo] + pug.style[NamedStyle::quelt]) * 3 *
           (youThrowBunches ? 1.5 : 1) * (pug.dopeRoundCall ? 2 : 1);
}

static bool isTimeForDope(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    const int round = ai.match.currentRound;
    // Late by the round number or by the share of the fight, so a short fight can get there too:
    // round 3 of 4 is 0.75. The max keeps the division from a round count of 0.
    const bool late = round >= plan.dopeRound ||
                      num::ge(double(round) / std::max(1, PugilistRounds()), plan.dopeShare);
    const bool fresher =
        num::lt(ai.you.stamina, plan.dopeOppStamina) && num::gt(ai.me.stamina, plan.dopeOwnStamina);
    return late && fresher && ai.pug.dopeUsed < plan.dopeMax && !PugilistOppHurt(ai) &&
           !isRocked(ai.me) && guardOver(ai.me, plan.dopeGuardMin);
}

// Once for each stay on the ropes, at your first punch.
static void thinkOfDope(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.evadeTimer > 0) return;
    if (!isPinned(ai)) pug.dopeTried = false;
    if (!isPinned(ai) || pug.dopeTried || !isPunching(ai.you)) return;
    // Set before the tests, so a bad moment or a lost roll also uses up this stay. It clears once
    // he is seen off the ropes with no evade running.
    pug.dopeTried = true;
    if (!isTimeForDope(ai) || !roll(dopeChance(ai))) return;

    pug.ropeADope = true;
    ++pug.dopeUsed;
    pug.dopeTimer = PugilistVary(ai.plan.dopeFrames);
    pug.dopePunches = 0;
    // No punch has been counted yet, so the one that set this off still counts if it is going on
    // at the next step.
    pug.dopeLastID = -1;
    ai.me.ropeEscapePhase = 0;
    PugilistUnlock(ai, "ropeADope",
                   "rope-a-dope: it sits on the ropes and reads you - let you punch yourself out");
}

static bool youArePunchedOut(const Mind& ai) {
    return ai.pug.dopePunches >= 3 && since(ai, ai.pug.lastOppPunchClock) >= ai.plan.dopeQuiet &&
           !isPunching(ai.you);
}

static bool comesOffRopesPunching(Mind& ai) {
    // The sitting ends first, whether or not the flurry can follow. Out of reach or off your line
    // he simply gets his other choices back.
    PugilistDopeEnd(ai);
    ai.pug.escapeTries = 0;
    if (!within(ai, ai.plan.punchRange) || !ai.aligned) return false;
    const Combo flurry = PugilistPickCombo(ai, 0, 1, {}, ComboPurpose::finisher);
    ai.pug.nextExit = ComboExit::pivot;
    return comboTaken(ai, flurry);
}

bool PugilistDopeStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    pBoxer& me = ai.me;
    if (!pug.ropeADope) {
        thinkOfDope(ai);
        return false;
    }
    if (isPunching(ai.you) && ai.you.attackID != pug.dopeLastID) {
        pug.dopeLastID = ai.you.attackID;
        ++pug.dopePunches;
    }
    // The timer is tested first, so it runs down on each call that gets here. These ends also come
    // before the flurry: if time is up in the very frame you fall quiet, he stops without
    // punching.
    if (--pug.dopeTimer <= 0 || !isPinned(ai) || isRocked(me) ||
        !guardOver(me, ai.plan.ownGuardShare)) {
        PugilistDopeEnd(ai);
        return false;
    }
    if (youArePunchedOut(ai)) return comesOffRopesPunching(ai);

    me.measure = false;
    me.planting = me.blocking = true;
    me.leanSet = 0;
    moveToward(me.lean, 0, 0.3);
    return walkTaken(ai);
}

void PugilistDopeEnd(Mind& ai) {
    ai.pug.ropeADope = false;
    ai.pug.leanTimer = 0;
    guardDown(ai);
    ai.me.leanSet = 0;
}

namespace {
// The order is that of the weights in pickDopeAnswer, whose picked index is cast to this type.
// Change both together.
enum class DopeAnswer { slip, leanBack, dip, block, pull };
}

// A weight of 0 rules an answer out. A punch he hasn't read moves him from slipping to blocking:
// with dopeSlip 2 and dopeBlock 3 the weights are 2 and 3 when read, 0.8 and 6 when not. Leaning
// and dipping are for head punches only.
static DopeAnswer pickDopeAnswer(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    const bool toHead = !ai.you.ducking, read = ai.pug.reactRead;
    const bool canLean = toHead && (!PugilistSkDef(ai) || PugilistLeanClears(ai));
    const bool canPull = PugilistCanDash(ai) && hasRoomToPull(ai);
    return DopeAnswer(PugilistPick({
        staminaOver(ai.me, plan.slipStaminaMin) ? plan.dopeSlip * (read ? 1 : 0.4) : 0,
        canLean ? plan.dopeLean : 0,
        toHead ? plan.dopeDuck : 0,
        plan.dopeBlock * (read ? 1 : 2),
        canPull ? plan.dopePull : 0,
    }));
}

static bool dodgesOnRopes(Mind& ai, DopeAnswer answer) {
    PugilistState& pug = ai.pug;
    switch (answer) {
        case DopeAnswer::slip:
            if (!PugilistSlip(ai)) return false;
            pug.counterHow = CounterHow::slip;
            pug.counterArmed = false;
            return true;
        case DopeAnswer::leanBack:
        case DopeAnswer::dip:
            pug.leanTimer = ai.plan.dopeLeanFrames;
            pug.leanDir = answer == DopeAnswer::dip ? ai.me.facing : -ai.me.facing;
            return true;
        case DopeAnswer::pull:
            if (!PugilistDashOut(ai)) return false;
            pug.counterTimer = PugilistSkVary(ai, ai.plan.pullCounterFrames);
            return true;
        default: return false;
    }
}

// The block catches both a picked block and a slip or pull that couldn't begin, so your punch gets
// an answer either way.
bool PugilistDopeRespond(Mind& ai) {
    if (!dodgesOnRopes(ai, pickDopeAnswer(ai))) PugilistBlock(ai, ai.pug.reactRead, ai.you.ducking);
    return true;
}

// ---- Leaning ----

static bool nextPunchBeatsLean(Mind& ai) {
    // The punch he is already leaning from doesn't count, or he would break off the lean it
    // caused.
    const bool another = isPunching(ai.you) && ai.you.attackID != ai.pug.leanPunchID;
    return another && seesPunchComing(ai) && (ai.you.ducking || !PugilistLeanClears(ai));
}

static void straightenUp(Mind& ai) {
    ai.pug.leanTimer = 0;
    ai.pug.leanPunchID = -1;
    ai.pug.leanCounter = false;
    ai.me.leanSet = 0;
    ai.me.planting = false;
}

bool PugilistLeanStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    pBoxer& me = ai.me;
    if (pug.leanTimer <= 0) return false;
    // -1 means not looked at yet, -2 that no punch was on when the lean began. With -2 your next
    // punch counts as another one.
    if (pug.leanPunchID == -1) pug.leanPunchID = isPunching(ai.you) ? ai.you.attackID : -2;
    if (PugilistSkDef(ai) && nextPunchBeatsLean(ai)) {
        straightenUp(ai);
        me.blocking = true;
        me.ducking = ai.you.ducking;
        return walkTaken(ai);
    }

    --pug.leanTimer;
    me.measure = me.blocking = false;
    me.planting = true;
    me.leanSet = pug.leanDir;
    moveToward(me.lean, pug.leanDir, 0.5);
    PugilistWalk(ai);
    if (pug.leanTimer > 0) return true;

    // Read before straightenUp, which clears leanCounter.
    const bool counters = pug.leanCounter && within(ai, ai.plan.punchRange) && ai.aligned;
    straightenUp(ai);
    if (counters) PugilistStartCombo(ai, PugilistPickCounter(ai, CounterHow::pull));
    return true;
}
