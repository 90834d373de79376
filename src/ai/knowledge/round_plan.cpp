/*
 * Turns the cards, the rounds left and his long-term stamina into one plan for the round, then
 * meters his legs inside it. PugilistRoundPlanPick writes the plan and its flags into ai.pug.
 * PugilistWorkPlan reads roundPlan and koHunt from there, so it has to come after, and
 * PugilistWorkStep then runs the spell it armed. The study and the punch line keep their own
 * memory in the same state, while the tricks at the end only choose or change punches.
 */
#include "ai/knowledge/round_plan.h"

#include <algorithm>
#include <string>

#include "ai/balanced/dial.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/log_text.h"
#include "ai/knowledge/mode.h"
#include "ai/plans/identity.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/ropes_work.h"
#include "ai/punching/your_state.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/slick/character.h"
#include "ai/words.h"
#include "engine/log.h"
#include "shell/session.h"

// ---- Feeling you out ----

// He won't study a man who is beating him or outworking him.
bool PugilistFeelOutOver(Mind& ai) {
    PugilistState& pug = ai.pug;
    const int round = ai.match.currentRound;
    if (!PugilistSkDef(ai) || round > ai.plan.studyRounds) return false;
    // foOver is cleared only on the first call with a new round number, so one bad spell ends the
    // study for the whole round, even if he catches up.
    if (pug.foRound != round) pug.foOver = false;
    pug.foRound = round;
    const int yours = ai.you.punchesThrown;
    // The gap has to be at least 8 punches and a third of yours: at 12 thrown the 8 decides, at 30
    // it takes 10, so he is outworked with 20 or fewer.
    const bool outworked = num::ge(yours - ai.me.punchesThrown, std::max(8.0, yours / 3.0));
    pug.foOver = pug.foOver || num::le(leadInThisRound(ai), -2) || outworked;
    return pug.foOver;
}

// A rush of his or an opening stops the study for the moment; PugilistFeelOutOver stops it for the
// round. Asking here also keeps that function's books.
double PugilistStudy(Mind& ai) {
    if (ai.match.currentRound > ai.plan.studyRounds || PugilistFeelOutOver(ai)) return 0;
    if (ai.pug.rushTimer > 0 || PugilistOppOpen(ai)) return 0;
    return PugilistOppIdle(ai) ? ai.plan.idleStudy : 1;
}

// ---- The plan for a round ----

namespace {
// How the bout stands at the bell.
struct Standing {
    int round, rounds;
    int left;  // this one included
    int lead;
    bool spent;  // his legs are going
};

struct Orders {
    RoundPlan plan;
    std::string reason;
};
}  // namespace

// Spent goes by the long-term values, not by the stamina of the moment, and either one under its
// limit is enough.
static Standing standingOf(Mind& ai) {
    return {.round = ai.match.currentRound,
            .rounds = PugilistRounds(),
            .left = roundsLeft(ai),
            .lead = PugilistLead(ai),
            .spent = num::lt(ai.me.maxStamina, ai.plan.restMaxStamina) ||
                     num::lt(ai.me.enduranceLong, ai.plan.restEnduranceLong)};
}

// A rest only pays if there are rounds left to use the legs in: with 3 left he may take one off,
// with 2 he won't.
static bool needsARest(const Standing& now) { return now.spent && now.left > 2; }

// Tired legs hold a slick boxer back only in the PugilistSlickLate case: four down, or behind with
// two rounds left, he goes anyway. For the others, readTheCards must have set decider before this
// is asked.
static bool mustChase(Mind& ai, const Standing& now) {
    if (!PugilistSlickStyle(ai))
        return (now.lead < 0 && now.left <= ai.plan.chaseRounds) || ai.pug.decider;
    return now.lead <= -4 || (now.lead < 0 && now.left <= 2) ||
           (PugilistSlickLate(ai, now.lead) && !needsARest(now));
}

static bool canAffordARest(Mind& ai, const Standing& now) {
    return now.lead >= ai.plan.restLead && now.round >= ai.plan.restFrom && now.left > 2 &&
           PugilistLongTermShort(ai);
}

static bool hasALeadToBank(Mind& ai, const Standing& now) {
    return PugilistSlickStyle(ai) ? PugilistSlickBanks(ai, now.lead) : now.lead > 0;
}

// Equal legs count as fresher, and it never starts before round 2. With a share of 0.6, ten rounds
// give round 6 and three give round 2.
static bool isFresherLate(const Mind& ai, const Standing& now) {
    const double from = std::max(2.0, num::round(now.rounds * ai.plan.takeOverShare));
    return now.lead <= 0 && now.round >= from && num::ge(ai.me.maxStamina, ai.you.maxStamina);
}

// Both limits must hold: with yours at 50 he needs 65, with yours at 40 he needs 55. It is asked
// after isFresherLate, so it can only decide in rounds before that one's start.
static bool hasOutlastedYou(const Mind& ai, const Standing& now) {
    return PugilistSlickStyle(ai) && now.lead <= 0 && now.round >= 4 &&
           num::le(ai.you.maxStamina, 50) && num::ge(ai.me.maxStamina, ai.you.maxStamina + 15);
}

// The + 2 keeps a quiet round from counting as lost: 2 taken for 0 landed is no loss, 3 is, and
// with 10 landed it takes more than 17.
static bool lostLastRound(const Mind& ai) {
    return ai.match.currentRound > 1 && ai.pug.lastRoundTaken > 1.5 * ai.pug.lastRoundLanded + 2;
}

// A slick or balanced boxer who was only outworked doesn't rebuild: he wins the next one back.
static bool wasOnlyOutworked(const Mind& ai) {
    return PugilistSkDef(ai) && !ai.pug.lastRoundRocked;
}

// The roll stands last, so chance is drawn only when all the rest allows a surge.
static bool feelsLikeSurging(const Mind& ai, const Standing& now) {
    return now.lead <= 0 && now.round > 2 && now.left > 2 && !staminaUnder(ai.me, 0.8) &&
           roll(ai.plan.surgeChance);
}

// The first order that fits wins, so the sequence is the rule. Chasing comes before resting, so a
// tired man who must have rounds still goes for them. The rest he can afford comes before banking,
// because a lead that earns it would often be banked instead.
static Orders cornersOrders(Mind& ai, const Standing& now) {
    using enum RoundPlan;
    const PugilistState& pug = ai.pug;
    if (mustChase(ai, now))
        return {chase,
                pug.decider
                    ? "level going into the last round - this round decides it, it goes and wins it"
                    : "behind on the cards with " + std::to_string(now.left) +
                          " to go - it has to go and get rounds"};
    if (canAffordARest(ai, now))
        return {rest,
                "ahead, and spending its legs too fast for the fight - it takes this round off"};
    if (hasALeadToBank(ai, now))
        return {bank, pug.skCoastRound || pug.cnCoastRound
                          ? "well ahead in the last rounds - it coasts, no exchanges"
                          : "ahead on the cards - it boxes safe and banks the rounds"};
    if (needsARest(now))
        return {rest, "its legs are going - it takes this round off to get them back for later"};
    if (isFresherLate(ai, now))
        return {takeOver, "fresher than you this late - it takes the fight over"};
    if (hasOutlastedYou(ai, now))
        return {takeOver, "your legs are going and it has kept its own - it steps it up"};
    // Losing a round he wasn't merely outworked in makes him rebuild before a surge can be rolled.
    // If he was only outworked he may still surge, and otherwise gets the win-back below.
    if (lostLastRound(ai) && !wasOnlyOutworked(ai))
        return {rebuild, "last round went badly - back to the jab, rebuild"};
    if (feelsLikeSurging(ai, now))
        return {surge, "a surge round - it lets its hands go to change the fight"};
    if (lostLastRound(ai))
        return {ownFight, "outworked last round, not hurt - wins this one back behind the jab"};
    return {ownFight, "fight its fight"};
}

// Sets these flags afresh, so nothing of the last round's plan lives on. It has to run before the
// orders, which read decider, and before planAsABoxer, which may take tuOn back.
static void readTheCards(Mind& ai, const Standing& now) {
    PugilistState& pug = ai.pug;
    pug.roundPlan = RoundPlan::ownFight;
    pug.winBack = false;
    // Behind by at least as many as there are rounds left: 2 down with 2 to go, or 1 down in the
    // last. 1 down with 2 to go isn't enough.
    pug.koHunt = now.left <= 2 && now.lead < 0 && -now.lead >= now.left;
    pug.decider = !PugilistPFBully(ai) && now.left == 1 && now.lead == 0;
    // The current round counts as reached: in ten rounds this starts in round 5, in five rounds in
    // round 3.
    pug.tuOn = 2 * now.round >= now.rounds && now.lead < 0;
    // 1 down gives level 1, 2 or 3 down give 2, and 4 or more give 3.
    pug.tuLevel = !pug.tuOn ? 0 : now.lead <= -4 ? 3 : now.lead <= -2 ? 2 : 1;
}

static void findABeat(Mind& ai) {
    ai.pug.beat = chance.between(ai.plan.beatMin, ai.plan.beatMax);
    ai.pug.beatLeft = chance.between(3, 5);
}

static void tellOrders(const Mind& ai, const Standing& now, const std::string& reason) {
    logLine("PUGILIST corner, round " + std::to_string(now.round) + " of " +
            std::to_string(now.rounds) + " (" + ai.me.fighter->nameID + "): " + reason +
            " | cards " + (now.lead >= 0 ? "+" : "") + std::to_string(now.lead) +
            " | its max stamina " + wholeText(ai.me.maxStamina) + ", yours " +
            wholeText(ai.you.maxStamina) + " | its endurance " + percentText(ai.me.enduranceLong));
}

static void planAsABully(Mind& ai, const Standing& now) {
    PugilistBullyRound(ai);
    if (now.round <= ai.plan.koRounds || ai.pug.bLast) ai.pug.roundPlan = RoundPlan::surge;
    findABeat(ai);
}

// The coast flags are set before the orders are asked for, because they choose the words given for
// banking.
static void planAsABoxer(Mind& ai, const Standing& now) {
    PugilistState& pug = ai.pug;
    const bool homeAndDry = now.lead >= 3 && now.left <= 2;
    pug.skCoastRound = PugilistSlickStyle(ai) && homeAndDry;
    pug.cnCoastRound = PugilistDrovik(ai) && homeAndDry;
    pug.cnAllIn = PugilistDrovik(ai) && now.lead < 0 && now.left <= 2;

    const Orders orders = cornersOrders(ai, now);
    pug.roundPlan = orders.plan;
    pug.winBack = orders.plan == RoundPlan::ownFight && lostLastRound(ai) && wasOnlyOutworked(ai);
    findABeat(ai);
    // A man who is behind and past halfway can still be told to rest. The urgency the cards gave
    // him is taken back then, or it would work against the round off.
    if (orders.plan == RoundPlan::rest) {
        pug.tuOn = false;
        pug.tuLevel = 0;
    }
    if (PugilistDrovik(ai)) PugilistBalRound(ai);
    tellOrders(ai, now, orders.reason);
}

void PugilistRoundPlanPick(Mind& ai) {
    const Standing now = standingOf(ai);
    readTheCards(ai, now);
    if (PugilistPFBully(ai))
        planAsABully(ai, now);
    else
        planAsABoxer(ai, now);
}

// ---- Spending his legs ----

static bool isSlickByStyle(const Mind& ai) {
    return ai.me.fighter->boxingStyle == BoxingStyle::slick;
}

// What he means to have left when the bout is over. A boxer who isn't slick aims at 50 with a pat
// of 0 and at 60 with 1.
double PugilistWorkEnd(Mind& ai) {
    return (isSlickByStyle(ai) ? 70 : 55) + num::lerp(-5, 5, PugilistPFTemperament(ai).pat);
}

// The long-term stamina he has beyond what he meant to have in this round.
static double legsToSpare(Mind& ai) {
    // He means to spend evenly from 100 down to PugilistWorkEnd, counted in finished rounds. In
    // round 7 of 12 half is gone, so with an end of 55 he should have 77.5, and at 80 he has 2.5
    // to spare.
    const double boutGone = (ai.match.currentRound - 1.0) / std::max(1, PugilistRounds());
    return ai.me.maxStamina - num::lerp(100, PugilistWorkEnd(ai), boutGone);
}

bool PugilistBehindPlan(Mind& ai) { return num::lt(legsToSpare(ai), -2); }

// A slick boxer with a patience of 1, not desperate and on plan, eases off with 0.9 * 0.7 = 0.63.
// A work spell halves that to 0.315.
static double oddsOfEasingOff(Mind& ai) {
    const double patience = PugilistPFTemperament(ai).pat;
    double odds =
        isSlickByStyle(ai) ? num::lerp(0.6, 0.9, patience) : num::lerp(0.25, 0.7, patience);
    odds *= 1 - 0.5 * PugilistDesperate(ai);
    if (ai.pug.workOn) odds *= 0.5;
    if (!PugilistBehindPlan(ai)) odds *= 0.7;
    return odds;
}

// He makes up his mind once for each dip.
bool PugilistLineRespected(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double line = PugilistPunchLine(ai);
    // The gap between the two limits stops him rolling again and again around the line. With a
    // line of 0.40 a dip starts under 0.43 and is over only at 0.48, so hovering at 0.45 changes
    // nothing.
    if (!pug.lnDip && staminaUnder(ai.me, line + 0.03)) {
        pug.lnDip = true;
        pug.lnRespect = roll(oddsOfEasingOff(ai));
    } else if (!staminaUnder(ai.me, line + 0.08)) {
        pug.lnDip = false;
    }
    // Under 0.3 he eases off whatever he rolled. lnRespect keeps its last value after a dip, until
    // the next one rolls it anew.
    return staminaUnder(ai.me, 0.3) || pug.lnRespect;
}

static double oddsOfAWorkSpell(Mind& ai) {
    const double spare = legsToSpare(ai);
    double odds = 0.25 + 0.04 * spare + 0.3 * (PugilistPFTemperament(ai).aggr - 0.85);
    if (PugilistLead(ai) < 0) odds += 0.1;
    if (num::lt(spare, -5)) odds *= 0.3;
    if (isSlickByStyle(ai)) odds *= num::lerp(0.6, 1, PugilistSlickDesperate(ai));
    return num::clamp(odds, 0, 0.8);
}

void PugilistWorkPlan(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Cleared before any return, so a spell still running from the last round can't carry on into
    // this one.
    pug.workOn = pug.workArmed = false;
    pug.workHeld = 0;
    if (!ai.hasPlan || ai.match.currentRound <= 1 || pug.roundPlan == RoundPlan::rest || pug.koHunt)
        return;
    if (!roll(oddsOfAWorkSpell(ai))) return;

    pug.workArmed = true;
    pug.workAt = fromNow(ai, chance.between(10 * second, 40 * second));
    if (isSlickByStyle(ai)) {
        const double need = PugilistSlickDesperate(ai);
        // Need buys depth and length: at 0 he stops at a floor of 0.62 and holds there for 3 to 6
        // seconds, at 1 he goes down to 0.52 and holds for 6 to 10.
        pug.workFloor = num::lerp(0.62, 0.52, need);
        pug.workHoldFrames = chance.between(num::round(num::lerp(3, 6, need) * second),
                                            num::round(num::lerp(6, 10, need) * second));
    } else {
        pug.workFloor = 0.55;
        pug.workHoldFrames = chance.between(6 * second, 12 * second);
    }
}

void PugilistWorkStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    // If he is hurt when the time comes, the spell starts and ends in this same call; it isn't put
    // off.
    if (pug.workArmed && !before(ai, pug.workAt)) {
        pug.workArmed = false;
        pug.workOn = true;
        pug.workHeld = 0;
    }
    if (!pug.workOn) return;
    // workHeld counts only calls with stamina near the floor or below it. With a floor of 0.55 it
    // stands still above 0.60, so the spell lasts as long as it takes to get down there, and
    // workHoldFrames more.
    if (PugilistSelfHurt(ai))
        pug.workOn = false;
    else if (!staminaOver(ai.me, pug.workFloor + 0.05))
        pug.workOn = ++pug.workHeld < pug.workHoldFrames;
}

// ---- His tricks ----

const PugilistSeedEntry& PugilistSeed(Mind& ai) {
    // Static, because a reference to it is returned. Without a plan pug.seed isn't used as an
    // index.
    static constexpr PugilistSeedEntry plainJab = {"its jab", {jab}, {{straight}}};
    return ai.hasPlan ? seedTable[ai.pug.seed] : plainJab;
}

const PugilistSignatureEntry* PugilistPickSignature(Mind& ai) {
    if (ai.match.currentRound < ai.plan.signatureRound) return nullptr;
    const RangeBand band = PugilistRangeBand(ai);
    ShortList<int, 3> fitting;
    for (const int row : ai.pug.signatures) {
        const RangeBand range = signatureTable[row].range;
        // From the middle he may also use a signature meant for far, but not the other way round.
        if (range == band || (band == RangeBand::middle && range == RangeBand::far))
            fitting.push_back(row);
    }
    return fitting.empty() ? nullptr : &signatureTable[chance.oneOf(fitting)];
}

// Only the last step of a copy changes. Against a guard the same punch goes to the other level;
// without one, jab, jab, straight ends in a left hook, and a hook at the end becomes a straight.
Combo PugilistBreakPattern(Mind& ai, const Combo& combo) {
    if (combo.empty()) return combo;
    Combo changed = combo;
    ComboStep& last = changed.back();
    if (ai.you.blocking)
        last.level = otherLevel(last.level);
    else
        last.type = last.type == jab || last.type == straight ? leftHook : straight;
    return changed;
}

// The feint goes in front of a copy, so the caller's steps stay as they were.
void PugilistFeintInto(Mind& ai, AttackType type, Level level, const Combo& steps) {
    Combo combo = steps;
    combo.insert(0, feintOf(type, level));
    PugilistStartCombo(ai, combo);
}
