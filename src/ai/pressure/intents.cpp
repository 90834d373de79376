/*
 * Chooses what a pressure fighter is trying to do and answers what follows from it: combination
 * length, caution, openings and patience. PugilistPFMind waits for an event or its timer, scores
 * the intents from pug.rd, adds some chance and hands a convincing winner to PugilistPFIntentSet.
 * That function judges the intent he leaves, and what he has learned about pressure weighs later
 * scores. PugilistPFRead must have made pug.rd before anything is scored.
 */
#include "ai/pressure/intents.h"

#include <utility>

#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/round_plan.h"
#include "ai/plans/identity.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/hunts.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/power_shots.h"
#include "ai/pressure/situations.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"

using namespace pressure;

// ---- The round he is in ----

bool PugilistPFStepUp(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const int round = ai.match.currentRound;
    if (!PugilistPFStyle(ai) || pug.bPace || round < ai.plan.stepUpFrom || round > ai.plan.stepUpTo)
        return false;
    // Being clearly outfought rules the step up out. From round 3 on it also needs pfR2Worked,
    // which PugilistPFRead settles on its first call after round 2.
    if (pug.rd && num::lt(pug.rd->ex, -0.5)) return false;
    return round < 3 || pug.pfR2Worked;
}

bool PugilistPFRoundOne(Mind& ai) {
    return PugilistPFStyle(ai) && ai.match.currentRound == 1 && !ai.pug.bLast &&
           !PugilistMarnuStart(ai);
}

// ---- What each intent is worth ----

static bool hunts(Mind& ai) { return PugilistPFGoing(ai) || PugilistPFBloodHunting(ai); }

static double pressureScore(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // The record must exist; PugilistPFMind checks that before it scores. With aggr at 0.5 and
    // nothing else in play the score is 0.9, and full danger takes it to 0.2.
    const PugilistReadRecord& read = *pug.rd;
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    const bool stepsUp = PugilistPFStepUp(ai);
    const double outfought = std::max(0., -read.ex) * (stepsUp ? ai.plan.stepUpExDown : 1);

    double score = 0.6 + 0.6 * temper.aggr;
    score += 0.3 * std::max(0., read.race) + 0.4 * std::max(0., read.ex) + 0.3 * read.open;
    score -= 0.7 * read.danger;
    score -= (0.6 * outfought + 0.8 * read.caught) * temper.disc;
    score -= (0.7 * pug.pfLowRead + 0.4 * std::max(0., -read.race)) * temper.pat;
    if (before(ai, pug.pfTurnUntil)) score += 0.8;
    if (keptOutLongEnough(ai)) score += 0.6;
    if (stepsUp) score += ai.plan.stepUpPressure;
    if (PugilistPFRoundOne(ai)) score -= 0.35;
    score += 0.4 * PugilistPFWear(ai);
    if (youArePinned(ai)) score += 0.5;
    return score;
}

// Probing, trapping and resetting score nothing: he only tries them when pressure has failed.
PFScores PugilistPFScores(Mind& ai) {
    PFScores scores = {};
    double& pressing = scores[PFIntent::pressure];
    pressing = pressureScore(ai);
    // All-in outranks a hunt by a whole point, more than the chance added in PugilistPFMind can
    // make up.
    scores[PFIntent::hunt] = hunts(ai) ? 3 : 0;
    scores[PFIntent::allIn] = PugilistPFDesperate(ai) ? 4 : 0;
    if (PugilistBullyEarly(ai)) pressing += PugilistFastStart(ai) ? 0.7 : 0.4;
    pressing *= 1 + 0.4 * ai.pug.pfLearn[PFIntent::pressure];
    return scores;
}

// ---- Changing his mind ----

static void startProbing(Mind& ai) {
    const bool tooNear = closerThan(ai, PugilistOppReach(ai) + ai.plan.tempoHold);
    ai.pug.pfTempoBack = tooNear ? PugilistVary(ai.plan.tempoOut) : 0;
    startQuietSpell(ai);
    ai.pug.pfCheckIn = false;
}

static void startResetting(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.pfTempoBack = PugilistVary(ai.plan.rethinkOut);
    pug.pfFlank = PugilistVary(ai.plan.rethinkFlank);
    // He circles away from your line if PugilistLaneOK allows 12 that way. When you are level
    // there is no such side, and PugilistRoomySide picks.
    const int away = -num::sign(ai.dy);
    pug.pfFlankDir = away != 0 && PugilistLaneOK(ai, away, 12) ? away : PugilistRoomySide(ai);
    startQuietSpell(ai);
    pug.pfCheckIn = false;
}

void PugilistPFIntentSet(Mind& ai, PFIntent intent) {
    PugilistState& pug = ai.pug;
    const PFIntent was = std::exchange(pug.pfIntent, intent);
    judgeSpell(ai, pug.pfLearn[was], pug.pfIntentL0, pug.pfIntentT0);
    // Cleared before the branches, so a trap that setCounterTrap sets isn't wiped.
    pug.pfTrapUntil = -1;
    if (intent == PFIntent::probe) startProbing(ai);
    if (intent == PFIntent::reset) startResetting(ai);
    if (intent == PFIntent::trap) setCounterTrap(ai);
    if (intent == PFIntent::pressure && (was == PFIntent::probe || was == PFIntent::reset)) {
        pug.pfEntryNeed = true;  // he gets back in behind the jab
        pug.pfEntrySkip = false;
        pug.pfEntryDouble = was == PFIntent::reset;
    }
}

static bool changed(bool& remembered, bool now) { return std::exchange(remembered, now) != now; }

// 0 a little above his punch line, 1 well below it.
static double PugilistPFStaminaLow(Mind& ai) {
    // At a punch line of 0.3, a stamina share of 0.36 reads 0, 0.235 reads 0.5 and 0.11 reads 1.
    return share01((PugilistPunchLine(ai) + 0.06 - staminaShare(ai.me)) / 0.25);
}

// Once he feels low, it takes nearly all of his breath to feel good again.
static bool breathChanged(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double reading = PugilistPFStaminaLow(ai);
    // Low begins above 0.5 and ends at 0.1. A reading of 0.4 becomes 0.5 if he already felt low
    // and 0.3 if not, so the scores have no middle to waver in.
    const bool low = num::gt(reading, pug.pfEvLow ? 0.1 : 0.5);
    pug.pfLowRead = low ? std::max(reading, 0.5) : std::min(reading, 0.3);
    return changed(pug.pfEvLow, low);
}

static bool somethingHappened(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The |= runs the later checks even after one has hit; with || their marks would go stale and
    // fire in a later call.
    bool happened = isNews(pug.pfCaughtAt, pug.pfEvCaught);
    happened |= isNews(pug.pfLastLand, pug.pfEvLand);
    happened |= changed(pug.pfEvStill, pug.pfStillKO);
    happened |= changed(pug.pfEvHurt, isRocked(ai.you));
    happened |= breathChanged(ai);
    // Being walked back is an event when it starts, not when it stops.
    happened |= changed(pug.pfEvBack, isWalkedBack(ai)) && pug.pfEvBack;
    happened |= !pug.combo && std::exchange(pug.pfBurstOn, false);
    return happened;
}

static bool isUrgent(PFIntent intent) {
    return intent == PFIntent::hunt || intent == PFIntent::allIn;
}

void PugilistPFMind(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFStyle(ai) || !pug.rd) return;
    // somethingHappened is asked first so that its marks keep up while the timer runs.
    if (!somethingHappened(ai) && before(ai, pug.pfThinkAt)) return;
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    pug.pfThinkAt = fromNow(ai, PugilistVary(num::round(30 + 40 * temper.disc)));

    const PFScores scores = PugilistPFScores(ai);
    PFScores fancied = scores;
    // More disc leaves less to chance: 0.12 either way at disc 0.2, but 0.024 at disc 1.
    for (double& value : fancied) value += chance.real(-0.12, 0.12) * (1.2 - temper.disc);
    const auto best = PFIntent(std::ranges::max_element(fancied) - fancied.begin());

    const PFIntent now = pug.pfIntent;
    if (best == now) return;
    // An urgent intent holds against a calmer one until its own score is gone. Any other gives way
    // to a lead of 0.08 plus a quarter of stub, which is 0.18 at stub 0.4. A new urgent intent
    // needs no such lead.
    const bool convinces = isUrgent(now)
                               ? num::le(scores[now], 0)
                               : num::ge(fancied[best], scores[now] + 0.08 + 0.25 * temper.stub);
    if (isUrgent(best) || convinces) PugilistPFIntentSet(ai, best);
}

// ---- What the other rules ask ----

bool PugilistPFCautious(Mind& ai) {
    // With two catches on the books he is cautious at disc 0.7 (0.67 * 0.7 = 0.47) but not at 0.6
    // (0.4).
    return ai.pug.rd && num::ge(ai.pug.rd->caught * PugilistPFTemperament(ai).disc, 0.45);
}

bool PugilistPFOpening(Mind& ai) {
    return PugilistPFGoing(ai) || PugilistOppWhiffed(ai) || youAreHelpless(ai) ||
           num::le(ai.pug.guardEst, ai.you.blockInit * ai.plan.guardBreakShare);
}

static bool onlyPushesForHealth(Mind& ai) {
    return ai.pug.pfPushOn && !PugilistPFRocked(ai) && !ai.pug.bLast && !PugilistPFStopOK(ai) &&
           !PugilistPFBloodHunting(ai);
}

int PugilistPFComboCap(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    pug.pfCapBig = false;
    // This has to come before the test for hunts: a health push counts there too and would lift
    // the cap to 99.
    if (onlyPushesForHealth(ai)) return PugilistPFHealthBand(ai.you.hitpoints) == 3 ? 5 : 4;
    if (hunts(ai)) return 99;
    if (pug.pfIntent == PFIntent::reset) return plan.rethinkCap;
    if (PugilistPFWornYou(ai)) return 2;
    const bool youAreQuiet = youHavePunched(ai) && !youPunchedWithin(ai, 90);
    pug.pfCapBig = isFreshBully(ai) && (youArePinned(ai, 10) || youAreQuiet);
    if (pug.pfCapBig) return chance.between(5, plan.comboCapPinned);
    if (PugilistPFCautious(ai) || PugilistPFPatient(ai)) return plan.comboCap;
    return plan.comboCap + (roll(plan.comboCapFour) ? 1 : 0);
}

// ---- Patience ----

// The long-term stamina he allows himself in a round; a patient man less.
static double PugilistPFBurnCap(Mind& ai) {
    return chance.real(ai.plan.patientBurnMin, ai.plan.patientBurnMax) *
           num::lerp(1.3, 0.8, PugilistPFTemperament(ai).pat);
}

static void watchHisTank(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.pfLow)
        pug.pfLow = staminaUnder(ai.me, ai.plan.patientRecover);
    else
        pug.pfLow = !staminaOver(ai.me, PugilistPunchLine(ai) + ai.plan.patientLineMargin) &&
                    PugilistLineRespected(ai);
    // pfBurnPatient stays set until the next round. With a ceiling of 90 at the start and a cap of
    // 8 he turns patient at 82, or at 76 with workOn.
    if (num::ge(pug.pfMax0 - ai.me.maxStamina, pug.pfBurnCap + (pug.workOn ? 6 : 0)))
        pug.pfBurnPatient = true;
}

static bool savesHisLegs(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.workOn || !PugilistBehindPlan(ai)) return false;
    return pug.bPace || (pug.rd && num::ge(-pug.rd->race * PugilistPFTemperament(ai).pat, 0.35));
}

bool PugilistPFPatient(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFStyle(ai)) return false;
    if (pug.pfRound != ai.match.currentRound) {
        pug.pfRound = ai.match.currentRound;
        pug.pfMax0 = ai.me.maxStamina;
        pug.pfBurnPatient = false;
        pug.pfBurnCap = PugilistPFBurnCap(ai);
    }
    // From tuLevel 2 on he isn't patient and his tank isn't watched, so pfLow and pfBurnPatient
    // keep their last values.
    if (pug.tuLevel >= 2) return false;
    // The tank is watched before the test for going, so both flags stay current while he goes for
    // the knockout.
    watchHisTank(ai);
    return !PugilistPFGoing(ai) && (pug.pfLow || pug.pfBurnPatient || savesHisLegs(ai));
}
