#include "ai/rules/fight_rules.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

#include "ai/hooks.h"
#include "ai/knowledge/mode.h"
#include "ai/rules/perks.h"
#include "ai/words.h"
#include "data/bout.h"
#include "data/tuning.h"
#include "engine/clock.h"
#include "engine/world.h"
#include "fight/difficulty.h"

static bool modeBoutIsOn() { return PugilistModeOn() && exists<pControl>(); }
static int currentRound() { return first<pControl>()->currentRound; }

static bool isBully(const pBoxer& boxer) {
    return boxer.fighter->boxingStyle == BoxingStyle::bully;
}
static bool isComputers(const pBoxer& boxer, BoxingStyle style) {
    return PugilistStyleRules(boxer) && boxer.fighter->boxingStyle == style;
}

// True the first time that it is asked about a punch.
static bool countsOnce(int& lastKey, int attackID, bool haymaker) {
    const int key = 2 * attackID + haymaker;
    return std::exchange(lastKey, key) != key;
}

// ---- The pace that a boxer can keep up, in weighted punches a minute ----

constexpr PerAttack punchWeights = {0.5, 1, 1.5, 1.5, 2, 2};
constexpr double overhandWeight = 4;
constexpr double workHalfLife = 7000;  // milliseconds

static double valueOf(const PerAttack& values, AttackType type) {
    return type >= jab && type < attackTypes ? values[type] : 1;
}

double PugilistPunchWeight(AttackType type, bool haymaker) {
    if (haymaker) return type == jab ? 2 : 4;
    return valueOf(punchWeights, type);
}

// In whole milliseconds, so that a bout goes the same way however long the game has run.
static double recentWork(const pBoxer& boxer) {
    const double passed = num::round(gameClock.milliseconds() - boxer.pugWrT);
    return boxer.pugWr * std::exp2(-passed / workHalfLife);
}

static double PugilistWorkRate(const pBoxer& boxer) {
    return recentWork(boxer) * 60000 / (workHalfLife / std::numbers::ln2);
}

void PugilistPunchTick(pBoxer& boxer) {
    const bool overhand = boxer.state == BoxerState::overhand;
    const bool throwing = overhand || (isPunching(boxer) && num::ge(boxer.frame, 2));
    const bool feint = PugilistStyleRules(boxer) && boxer.pug && boxer.pug->feint;
    if (!throwing || feint || !PugilistModeOn()) return;
    if (!countsOnce(boxer.pugCountKey, boxer.attackID, overhand || boxer.haymaker)) return;
    const double weight =
        overhand ? overhandWeight : PugilistPunchWeight(boxer.attackType, boxer.haymaker);
    boxer.pugWr = recentWork(boxer) + weight;
    boxer.pugWrT = gameClock.milliseconds();
    ++boxer.pugRoundPunches;
    boxer.pugRoundWeighted += weight;
}

// 0 up to a stamina skill of 10, 1 at 24.
static double conditioning(const pBoxer& boxer) {
    return share01((boxer.effectiveSkill(staminaSkill) - 10) / 14);
}

// Everybody slows down, and finds a little more for the last three rounds of a long bout.
static double PugilistPaceMult(int round) {
    const int rounds = std::max(1, PugilistRounds());
    if (rounds < 6) return num::lerp(1, 0.85, (round - 1.0) / std::max(1, rounds - 1));
    return round > rounds - 3 ? 0.72 : num::lerp(1, 0.64, share01((round - 1.0) / (rounds - 4)));
}

bool PugilistBullyPeak(int round) {
    const int rounds = PugilistRounds();
    return rounds < 6 || round <= 3 || round > rounds - 2;
}

static double PugilistPaceBully(int round) {
    return PugilistBullyPeak(round) ? 1.25 : num::lerp(1.1, 1, share01((round - 4) / 2.0));
}

static double PugilistSustainPace(const pBoxer& boxer, int round) {
    double pace = num::lerp(40, 55, conditioning(boxer));
    if (isComputers(boxer, BoxingStyle::bully)) pace *= PugilistPaceBully(round);
    return std::max(28.0, pace * PugilistPaceMult(round));
}

// ---- The price of a punch ----

double PugilistHayShare(pBoxer& boxer, bool haymaker) {
    return haymaker && PugilistActive(boxer) && isBully(boxer) && currentRound() <= 3 ? 0.5 : 1;
}

double PugilistJabEndurance(AttackType attackType, bool haymaker) {
    return attackType == jab && !haymaker && PugilistModeOn() ? 0.6 : 1;
}

// The share of his stamina under which a boxer counts as tired.
static double PugilistGameLine(const pBoxer& boxer) {
    const double line = tuning.maxStaminaThresholdBeforeRemoval;
    return PugilistModeOn() ? num::lerp(line, 0.65, conditioning(boxer)) : line;
}

// What a bully's early rounds take off the long-term price.
static double perkOnLegs(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai || !isBully(boxer) || !ai->plan.perkStamina || !ai->plan.perkDrain) return 1;
    return fadedPerk(*ai, *ai->plan.perkStamina) * fadedPerk(*ai, *ai->plan.perkDrain);
}

// In the mode a punch costs legs when it is thrown above his pace, or far below his line.
double PugilistTiredPunchShare(pBoxer& boxer, AttackType attackType, bool haymaker) {
    const double line = PugilistGameLine(boxer);
    if (!modeBoutIsOn()) return staminaOver(boxer, line) ? 0 : 1;
    if (!countsOnce(boxer.pugWrKey, boxer.attackID, haymaker)) return 0;

    const double rate = PugilistWorkRate(boxer);
    double overPace =
        share01((rate - PugilistSustainPace(boxer, currentRound())) / std::max(1.0, rate));
    if (PugilistActive(boxer) && isBully(boxer)) overPace *= 0.75;
    const double underLine =
        share01((line - boxer.stamina / std::max(1.0, boxer.maxStamina) - 0.2) / 0.2);
    return std::max(overPace, underLine) * PugilistPunchWeight(attackType, haymaker) *
           perkOnLegs(boxer);
}

static bool PugilistTallHeavy(const pBoxer& boxer) { return boxer.amIFat && boxer.isTall(); }

// Hitting thin air tires a giant.
void PugilistBigMiss(pBoxer& boxer, bool touched, bool haymaker) {
    if (touched || !PugilistActive(boxer) || !PugilistTallHeavy(boxer)) return;
    const double cost = std::abs(10 - (boxer.effectiveSkill(staminaSkill) + 1) / 20) *
                        tuning.maxStaminaRemovalFactor * 0.5 * (haymaker ? 4 : 1) *
                        perkOnLegs(boxer);
    boxer.maxStamina = num::clamp(boxer.maxStamina - cost, 25, 100);
}

// ---- Body work adds up ----

namespace {
// In weighted punches.
struct Midriff {
    double wearsFrom, wornAt;
    double brokenAfter;  // so many heavy ones on a worn body
    double drain;        // a factor on what each costs
};
}  // namespace

static Midriff midriffOf(const pBoxer& boxer) {
    if (isComputers(boxer, BoxingStyle::slick)) return {15, 50, 40, 1.5};
    if (isComputers(boxer, BoxingStyle::balanced)) return {20, 65, 45, 1.25};
    return {30, 80, 50, 1};
}

double PugilistBodyStage2(const pBoxer& boxer) {
    const Midriff midriff = midriffOf(boxer);
    return share01((boxer.pugBodyLanded - midriff.wearsFrom) /
                   (midriff.wornAt - midriff.wearsFrom));
}

void PugilistBodyLanded(pBoxer& boxer, AttackType attackType, bool haymaker, int attackID) {
    if (!PugilistModeOn() || !countsOnce(boxer.pugBodyKey, attackID, haymaker)) return;
    const double weight = haymaker ? 1.5 : valueOf(punchWeights, attackType);
    const bool heavy = haymaker || attackType != jab;
    if (heavy && num::ge(PugilistBodyStage2(boxer), 1)) boxer.pugBodyPower += weight;
    boxer.pugBodyLanded += weight;
}

double PugilistBodyCompound(pBoxer& boxer) {
    if (!PugilistModeOn()) return 1;
    return 1 + PugilistBodyStage2(boxer) +
           share01(boxer.pugBodyPower / midriffOf(boxer).brokenAfter);
}

double PugilistBodyLTMult(AttackType attackType, bool haymaker) {
    if (!PugilistModeOn()) return 1;
    return haymaker ? 3 : valueOf({0.75, 1.5, 3, 3, 4, 4}, attackType);
}

double PugilistBodyStyleMult(pBoxer& boxer) {
    return PugilistModeOn() ? midriffOf(boxer).drain : 1;
}

// ---- Reach and parries ----

double PugilistReachAdd(double height) { return PugilistModeOn() ? std::max(0.0, height) * 15 : 0; }

// The professional whom the champions avoid is hard to beat, whatever the difficulty.
double PugilistParryChance(pBoxer& defender) {
    return PugilistAvoidedRun(defender) ? 1 : CPUParryChance();
}
bool PugilistParryRolled(pBoxer& defender) { return PugilistAvoidedRun(defender); }

int PugilistParriedStun(AttackType attackType, bool haymaker) {
    constexpr std::array<int, attackTypes> leastFrames = {15, 18, 21, 21, 24, 24};
    const bool plain = !haymaker && attackType >= jab && attackType < attackTypes;
    const int least = plain ? leastFrames[attackType] : 27;
    return chance.between(least, least + 3);
}

// ---- The breaks; `currentRound` is the one to come ----

// A bully recovers worse and worse in the four breaks before the last one of a long bout.
double PugilistRecoveryShare(pBoxer& boxer) {
    constexpr std::array<double, 4> shares = {0.8, 0.7, 0.6, 0.5};
    if (!modeBoutIsOn() || !isBully(boxer) || PugilistRounds() < 10) return 1;
    const int step = (currentRound() - 1) - (PugilistRounds() - 5);
    return step >= 0 && step < int(shares.size()) ? shares[step] : 1;
}

// A round taken off gives back up to a fifth of what he has lost.
double PugilistRestRecovery(pBoxer& boxer) {
    const double perMinute = boxer.pugRoundWeighted / (std::max(1, bout.roundTime) / 60.0);
    boxer.pugRoundPunches = boxer.pugRoundWeighted = 0;
    if (!modeBoutIsOn()) return 0;
    const double effort = perMinute / PugilistSustainPace(boxer, std::max(1, currentRound() - 1));
    const double rested = share01((0.6 - effort) / 0.3);
    return std::max(0.0, 100 - boxer.maxStamina) * 0.2 * rested * PugilistRecoveryShare(boxer);
}

// No break gives back what the rounds themselves have taken.
void PugilistFightWearApply(pBoxer& boxer, double maxStaminaBefore) {
    if (!modeBoutIsOn() || !PugilistStyleRules(boxer) || isBully(boxer)) return;
    const double wearARound = isComputers(boxer, BoxingStyle::slick) ? 0.75 : 1;
    const double ceiling = 100 - wearARound * (currentRound() - 1);
    boxer.maxStamina = std::min(boxer.maxStamina, std::max(maxStaminaBefore, ceiling));
}

// ---- Late legs ----

// Rounds since seven twelfths of a long bout were over; negative before that.
static int PugilistLateLegsStep() {
    if (!exists<pControl>() || PugilistRounds() < 6) return -1;
    return currentRound() - (PugilistRounds() * 7 / 12 + 1);
}

static double lateLegs(const std::array<double, 4>& byStep) {
    const int step = PugilistLateLegsStep();
    return step < 0 ? 1 : byStep[std::min(step, 3)];
}

double PugilistBalancedLateLegs() { return lateLegs({0.95, 0.9, 0.85, 0.8}); }
double PugilistSlickLateLegs() { return lateLegs({0.85, 0.75, 0.65, 0.6}); }
