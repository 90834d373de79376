/*
 * Judges how the fight is going from punches landed and taken, damage, stamina and room, and turns
 * that into a pace between 0 and 1. PugilistPFRead creates the shared record pug.rd on its first
 * call and refreshes it afterwards; the pace and hunt functions test for it before they use it.
 * PugilistPFPaceUpdate adds the round's base pace and the read into a target and slides pfPace
 * towards it, and PugilistPFPaceNow lays a fading spike on top. The stamina functions at the end
 * decide when a hunt pauses and when short combinations start.
 */
#include "ai/pressure/fight_read.h"

#include <algorithm>
#include <cmath>

#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/hunts.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/power_shots.h"
#include "ai/pressure/situations.h"
#include "ai/punching/blood.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"
#include "data/tables.h"
#include "engine/world.h"
#include "match/control.h"

using namespace pressure;

// ---- The read ----

static double signedShare(double value) { return num::clamp(value, -1, 1); }

static bool youLackRoom(const Mind& ai) { return hasRingFloor() && num::lt(roomBehindYou(ai), 30); }

static PugilistReadRecord firstRead(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return {.round = ai.match.currentRound,
            .lastClock = pug.clock,
            .hp = ai.me.hitpoints,
            .l = pug.roundLanded,
            .t = pug.roundTaken,
            .jt = pug.pfJabTk,
            .yourSeen = pug.lastOppPunchClock,
            .mySeen = pug.pfThrown};
}

// Judges the round that has just ended before its baselines are overwritten; read.round still
// holds the old number here. A level exchange counts as holding his own. PugilistPFStepUp needs
// the verdict on round 2 from round 3 on.
static void turnThePage(Mind& ai, PugilistReadRecord& read) {
    PugilistState& pug = ai.pug;
    const bool heldHisOwn = pug.pfLandTot - pug.pfRoundL0 >= pug.pfTakeTot - pug.pfRoundT0;
    if (read.round == 2) pug.pfR2Worked = heldHisOwn || ai.me.fightKnockdownsScored > 0;
    pug.pfRoundL0 = pug.pfLandTot;
    pug.pfRoundT0 = pug.pfTakeTot;
    read.round = ai.match.currentRound;
    read.l = read.t = 0;
    for (double& worth : pug.pfLearn) worth *= 0.7;
}

// A jab that he takes counts a quarter of a punch.
static void readExchanges(const Mind& ai, PugilistReadRecord& read, int framesGone) {
    const PugilistState& pug = ai.pug;
    const int landed = std::max(0, pug.roundLanded - read.l);
    const int jabs = std::max(0, pug.pfJabTk - read.jt);
    // Jabs are in roundTaken at full weight, so three quarters of each come off: three punches
    // taken, two of them jabs, make 3 - 1.5 = 1.5.
    const double taken = std::max(0., pug.roundTaken - read.t - 0.75 * jabs);
    read.l = pug.roundLanded;
    read.t = pug.roundTaken;
    read.jt = pug.pfJabTk;

    const double swing = 0.15 * (landed - taken);
    const bool inside = closerThan(ai, ai.plan.closeRange + 4);
    double& here = inside ? read.exIn : read.exOut;
    double& elsewhere = inside ? read.exOut : read.exIn;
    // The overall score fades once a read, the two by distance by the frames gone: a gap of 100
    // frames leaves about 0.82 of the score for the present distance. The other one fades half as
    // fast, so he remembers longer how he fared there.
    read.ex = signedShare(read.ex * 0.997 + swing);
    here = signedShare(here * std::pow(0.998, framesGone) + swing);
    elsewhere *= std::pow(0.999, framesGone);
}

static void readTrouble(Mind& ai, PugilistReadRecord& read) {
    const pBoxer& me = ai.me;
    read.dmg = read.dmg * 0.995 + std::max(0., read.hp - me.hitpoints);
    read.hp = me.hitpoints;
    // Recent damage of 15 fills its half of the danger. With 7.5 of it, half a guard and full
    // health he reads 0.25 + 0.15 = 0.4.
    read.danger = share01(0.5 * share01(read.dmg / 15) + 0.3 * (1 - me.blockAmount / me.blockInit) +
                          0.2 * (1 - healthShare(me)));

    // The oldest catch has to stand at the front, since the loop stops at the first one that is
    // 900 frames old or less. Three left make the reading full.
    auto& catches = ai.pug.pfCatches;
    while (!catches.empty() && since(ai, catches.front()) > 900) catches.erase(0);
    read.caught = share01(catches.size() / 3.);
}

static double strongestOpening(Mind& ai) {
    return std::max({
        isRocked(ai.you) ? 1. : 0,
        num::le(ai.you.hitpoints, 25) ? 0.8 : 0,
        PugilistBloodTier(ai) / 3.,
        youLackRoom(ai) ? 0.5 : 0,
        staminaUnder(ai.you, 0.4) ? 0.5 : 0,
        ai.pug.oppStill >= 60 ? 0.3 : 0,
    });
}

// A corner's water is worth 30 points of long-term stamina.
static double legsAtFinalBell(const Mind& ai, const pBoxer& boxer) {
    // Spreads the loss per round so far over the rounds left. Water already used has hidden 30
    // points of loss, so they are added back. At a ceiling of 80, with four rounds done and four
    // left, a man without water comes to 80 - 50 = 30, one who still has it to 110 - 20 = 90.
    const int done = std::max(1, ai.match.currentRound - 1), left = std::max(0, roundsLeft(ai));
    const bool hasWater =
        std::ranges::count(first<oControl>()->inventoryItemsQP[ai.match.sideOf(boxer)],
                           itemWaterSpray) > 0;
    const double lost = 100 - boxer.maxStamina + (hasWater ? 0 : 30);
    return boxer.maxStamina + (hasWater ? 30 : 0) - std::max(0., lost) / done * left;
}

static void readRace(const Mind& ai, PugilistReadRecord& read) {
    read.raceMine = legsAtFinalBell(ai, ai.me);
    read.raceYours = legsAtFinalBell(ai, ai.you);
    read.race = signedShare(0.7 * signedShare((read.raceMine - read.raceYours) / 30) +
                            0.3 * signedShare(staminaShare(ai.me) - staminaShare(ai.you)));
}

static void readWorkRates(const Mind& ai, PugilistReadRecord& read, int framesGone) {
    const PugilistState& pug = ai.pug;
    // Your punches are told apart by the clock of the last one, so a read adds one at most. The
    // fade makes both rates counts weighted towards roughly the last 200 frames.
    if (pug.lastOppPunchClock != read.yourSeen) ++read.yourRate;
    read.myRate += std::max(0, pug.pfThrown - read.mySeen);
    read.yourSeen = pug.lastOppPunchClock;
    read.mySeen = pug.pfThrown;
    const double fading = std::pow(0.995, framesGone);
    read.yourRate *= fading;
    read.myRate *= fading;
}

void PugilistPFRead(Mind& ai) {
    if (!ai.pug.rd) ai.pug.rd = firstRead(ai);
    PugilistReadRecord& read = *ai.pug.rd;
    // The page has to turn before the exchanges are read, or the new round's counts would be
    // compared with the old round's.
    if (read.round != ai.match.currentRound) turnThePage(ai, read);
    const int framesGone = std::max(1, since(ai, read.lastClock));
    read.lastClock = ai.pug.clock;

    readExchanges(ai, read, framesGone);
    readTrouble(ai, read);
    read.open = strongestOpening(ai);
    readRace(ai, read);
    readWorkRates(ai, read, framesGone);
}

// Time on the back foot wears off twice as fast as it builds: 30 frames of pressure are forgotten
// in 15.
void PugilistPFBackFoot(Mind& ai) {
    const bool pressed = youPressOver(ai, 0.35) && closerThan(ai, PugilistOppReach(ai) + 20);
    ai.pug.pfBackFrames = std::max(0, ai.pug.pfBackFrames + (pressed ? 1 : -2));
}

bool losesAtRange(const Mind& ai) { return ai.pug.rd && num::lt(ai.pug.rd->exOut, -0.3); }
bool losesInside(const Mind& ai) { return ai.pug.rd && num::lt(ai.pug.rd->exIn, -0.3); }

// ---- The pace ----

static double paceForTheRound(Mind& ai) {
    constexpr double byTurnUp[] = {0, 0.1, 0.15, 0.25};
    const PugilistState& pug = ai.pug;
    double pace = PugilistPFRoundOne(ai) ? 0.4 : PugilistPFStepUp(ai) ? 0.62 : 0.45;
    if (pug.bPace && pug.tuLevel < 2) pace -= 0.08;
    if (pug.tuOn) pace += byTurnUp[pug.tuLevel];
    if (pug.workOn) pace += 0.15;
    if (PugilistBullyEarly(ai)) pace += 0.07;
    if (PugilistFastStart(ai)) pace += 0.15;
    return pace;
}

// He follows your work rate, and eases off in trouble; a bully hardly does.
static double paceForTheRead(Mind& ai, const PugilistReadRecord& read) {
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    const bool bully = PugilistPFBully(ai);
    const double yourWork = share01(read.yourRate * 0.3 / 2.5);
    const double follows = num::clamp(0.3 + 0.4 * temper.aggr - 0.25 * temper.disc, 0.1, 0.7);
    const double heeds = bully ? 0.35 : 1;

    // A work share of 0.4 is neutral. If you work at full rate and follows is 0.5, he adds 0.5 *
    // 0.6 * 0.6 = 0.18.
    double change = follows * (yourWork - 0.4) * 0.6;
    change -=
        (0.35 * ai.pug.pfLowRead + 0.3 * read.danger + 0.25 * read.caught * temper.disc) * heeds;
    if (losesAtRange(ai)) change += bully ? 0.25 : 0.15;
    if (losesInside(ai)) change -= 0.2 * heeds;
    return change + 0.1 * std::max(0., read.race);
}

static double paceAtLeast(Mind& ai) {
    double least = PugilistMarnuStart(ai) ? 0.85 : 0.05;
    if (isFreshBully(ai) && !PugilistBullyLastBreath(ai))
        least = std::max(least, ai.match.currentRound <= 3 ? 0.5 : 0.4);
    return least;
}

static void liftPace(Mind& ai) {
    PugilistState& pug = ai.pug;
    // A landing lifts the spike once, because pfSpikeLand remembers it. The lifts are floors and
    // don't add up, and the spike halves in about 100 calls.
    if (pug.pfLastLand > pug.pfSpikeLand) {
        pug.pfSpikeLand = pug.pfLastLand;
        pug.pfSpike = std::max(pug.pfSpike, 0.25);
    }
    if (staminaUnder(ai.you, 0.3)) pug.pfSpike = std::max(pug.pfSpike, 0.15);
    if (youLackRoom(ai)) pug.pfSpike = std::max(pug.pfSpike, 0.06);
    pug.pfSpike *= 0.993;
}

void PugilistPFPaceUpdate(Mind& ai) {
    PugilistState& pug = ai.pug;
    double target = paceForTheRound(ai);
    if (pug.rd) target += paceForTheRead(ai, *pug.rd);
    if (PugilistPFPatient(ai)) target -= 0.2;
    target += 0.2 * PugilistPFWear(ai);

    liftPace(ai);
    moveToward(pug.pfYouAway, youGiveGround(ai), 0.03);
    pug.pfPaceT = num::clamp(target, paceAtLeast(ai), 0.95);
    // He speeds up faster than he calms down: 0.45 to 0.75 takes ten calls, the way back 25.
    moveToward(pug.pfPace, pug.pfPaceT, pug.pfPaceT > pug.pfPace ? 0.03 : 0.012);
}

double PugilistPFPaceNow(Mind& ai) { return share01(ai.pug.pfPace + ai.pug.pfSpike); }

// ---- Your legs, and his breath ----

double PugilistPFWear(Mind& ai) {
    if (!PugilistPFStyle(ai) || PugilistPFRocked(ai) || ai.pug.bLast) return 0;
    const PlanRecord& plan = ai.plan;
    const double yours = ai.you.maxStamina;
    // The shares are multiplied, so both are needed: your ceiling has to be low and his well above
    // it. Shares of 0.8 and 0.75 make the 0.6 that PugilistPFWornYou asks for.
    return share01((plan.wearFrom - yours) / std::max(1., plan.wearSpan)) *
           share01((ai.me.maxStamina - yours) / std::max(1., plan.wearLead));
}

bool PugilistPFWornYou(Mind& ai) { return num::ge(PugilistPFWear(ai), 0.6); }

// The stamina share under which he breaks a hunt off.
static double huntStopShare(Mind& ai) {
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    const bool outlastsYou = ai.pug.rd && num::ge(ai.pug.rd->race, 0.5);
    return ai.plan.bloodStop + ai.plan.bloodStopTemper * 2 * (temper.disc - temper.aggr) +
           (outlastsYou ? ai.plan.bloodStopAhead : 0);
}

bool PugilistPFHuntBreath(Mind& ai) {
    if (PugilistDrovik(ai)) return ai.pug.cnBreath;
    bool& breathes = ai.pug.pfBloodBreath;
    const bool forBlood = PugilistPFBloodHunting(ai);
    const bool hunts = forBlood || PugilistPFHealthPush(ai);
    const bool youAreBlind = forBlood && num::ge(screenFill(ai), ai.plan.bloodFull);
    // These cases drop the breather altogether, so that a later one has to begin from the stop
    // line again.
    if (youAreBlind || PugilistPFRocked(ai) || PugilistPFStopOK(ai)) {
        breathes = false;
        return false;
    }
    if (ai.pug.bLast || PugilistMarnuStart(ai)) {
        breathes = false;
        return PugilistBullyLastBreath(ai);
    }
    // Two thresholds keep him from flickering: he stops under huntStopShare and goes on at
    // bloodResume. The flag can outlive the hunt, so a hunt that starts again before he has
    // recovered finds him still breathing.
    breathes = breathes ? staminaUnder(ai.me, ai.plan.bloodResume)
                        : hunts && staminaUnder(ai.me, huntStopShare(ai));
    return hunts && breathes;
}

// Hand after hand, mostly upstairs and downstairs by turns.
static Combo gasCombo(const Mind& ai) {
    const int punches = chance.between(ai.plan.gasComboMin, ai.plan.gasComboMax);
    Combo combo = {{chance.oneOf({jab, straight}), bodyWith(0.5)}};
    for (int count = 1; count < punches; ++count) {
        const ComboStep last = combo.back();
        const AttackType punch =
            isLeft(last.type) ? chance.oneOf({straight, rightHook}) : chance.oneOf({jab, leftHook});
        combo.push_back({punch, roll(0.7) ? otherLevel(last.level) : last.level});
    }
    return combo;
}

bool PugilistPFGasStep(Mind& ai) {
    if (!PugilistPFStyle(ai) || ai.pug.combo || before(ai, ai.pug.pfGasCool) ||
        !staminaUnder(ai.you, ai.plan.gasShare) || !hasShotFrom(ai, 2))
        return false;
    // The gap starts before the combination is handed over, so it runs whatever comboTaken
    // answers.
    ai.pug.pfGasCool = fromNow(ai, PugilistVary(ai.plan.gasGap));
    return comboTaken(ai, PugilistOffBeat(ai, gasCombo(ai)));
}
