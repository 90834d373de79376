#pragma once
// Where the advanced opponent reaches into the rules of a fight. This header is the whole door:
// the fight includes nothing else of ai/.
//
// A boxer whom the advanced opponent doesn't drive, or everybody while its mode is off, gets the
// neutral answer: 1 for a factor, false for a question. Some rules here hold always; they say so.

#include <optional>
#include <string>

#include "fight/attack_type.h"

class Fields;
class pBoxer;

// ---- Who is driven, and how it sees ----

bool PugilistModeOn();
bool PugilistActive(pBoxer& boxer);
void PugilistObserve(pBoxer& boxer);                // first thing in the frame of a boxer it drives
void listPugilistFields(pBoxer& boxer, Fields& f);  // what scripts can see of `pug`
void PugilistTuning();                              // its own balance of the computer's punches

// ---- Steps that take over a computer boxer's frame. True: it acted, the standard opponent rests.

bool PugilistFreeStep(pBoxer& boxer, double walk);
bool PugilistAttackStep(pBoxer& boxer);
bool PugilistDashPunch(pBoxer& boxer);
bool PugilistMoveCounter(pBoxer& boxer);
bool PugilistClinchHold(pBoxer& boxer);
bool PugilistClinchHeld(pBoxer& boxer);
bool PugilistPushHeld(pBoxer& held);  // the holder resists
void PugilistOpeningApply(pBoxer& boxer);
bool PugilistFeintNoHit(pBoxer& boxer);
bool PugilistWipeReady(pBoxer& boxer);  // true without the advanced opponent

// For every computer boxer: no marching on the spot.
void PugilistWalkInPlace(pBoxer& boxer);
// For everybody: the top and bottom of the lane in which boxers can walk.
double PugilistLaneTop();
double PugilistLaneBottom();

// ---- Damage ----

enum class CpuValue { punchDamage, punchResistance, staminaDrain };
double PugilistCPUValue(pBoxer& boxer, CpuValue value);  // the balance value that holds for him
double PugilistReachAdd(double height);                  // px; 0 without the mode

enum class PFPerk { damage, stamina, injury };
double PugilistPFPerk(pBoxer& boxer, PFPerk perk);
void PugilistPFArmGuard(pBoxer& boxer);
double PugilistPower(pBoxer& boxer);
double PugilistDurable(pBoxer& struck);
double PugilistDrovikCombo(pBoxer& boxer);
double PugilistBullyJab(pBoxer& boxer);
double PugilistHayPower(pBoxer& boxer, bool haymaker);
double PugilistDropBoost(pBoxer& boxer, bool counter, bool haymaker);
double PugilistHeadInjuryScale(pBoxer& boxer);
double PugilistFaceDamageScale(pBoxer& boxer);
double PugilistBodyLTMult(AttackType attackType, bool haymaker);
double PugilistBodyCompound(pBoxer& boxer);
double PugilistBodyStyleMult(pBoxer& boxer);
void PugilistBodyLanded(pBoxer& boxer, AttackType attackType, bool haymaker, int attackID);

// ---- Breath ----

double PugilistRegenMult(pBoxer& boxer);
double PugilistSlipShare(pBoxer& boxer);
double PugilistHayShare(pBoxer& boxer, bool haymaker);
double PugilistJabEndurance(AttackType attackType, bool haymaker);
double PugilistBloodShare(pBoxer& boxer);
// Without the mode: 1 when he is tired, else 0.
double PugilistTiredPunchShare(pBoxer& boxer, AttackType attackType, bool haymaker);
void PugilistBigMiss(pBoxer& boxer, bool touched, bool haymaker);

// ---- Guard and reactions ----

double PugilistParryChance(pBoxer& defender);  // without the mode: by difficulty
bool PugilistParryRolled(pBoxer& defender);
int PugilistParriedStun(AttackType attackType, bool haymaker);  // frames; with the mode only
bool PugilistForceParry(pBoxer& defender, int attackID);
// For everybody: what a blocked punch leaves of the guard.
double PugilistGuardFloor(pBoxer& defender, AttackType attackType, bool haymaker, double newAmount);
bool PugilistFlinch(pBoxer& struck, int attackID);
bool PugilistBullyJabFlinch(pBoxer& struck, AttackType attackType, bool haymaker);
bool PugilistJabChain(pBoxer& struck);
bool PugilistChainBreak(pBoxer& struck, pBoxer& puncher);

// ---- Rocks and knockdowns ----

bool PugilistLuckyRock(pBoxer& boxer, AttackType attackType);
bool PugilistEarlyKOPlainRock(pBoxer& boxer, AttackType attackType);
bool PugilistFlashKO(pBoxer& boxer, AttackType attackType, bool counter, bool haymaker);
bool PugilistFlashFight(pBoxer& boxer, bool haymaker);
bool PugilistLuckyDrop(pBoxer& boxer, bool counter, bool haymaker);
bool PugilistSlickChin(pBoxer& struck, pBoxer& puncher, AttackType attackType, bool head);
bool PugilistSlickChinDrop(pBoxer& struck, pBoxer& puncher, AttackType attackType);
double PugilistDropHP(pBoxer& boxer, bool counter, bool haymaker);  // 20 without it

// ---- Between rounds ----

double PugilistTaxShare(pBoxer& boxer);
double PugilistRecoveryShare(pBoxer& boxer);
double PugilistRestRecovery(pBoxer& boxer);  // 0 without it
double PugilistLateRecovery(pBoxer& boxer);  // 0 without it
void PugilistFightWearApply(pBoxer& boxer, double maxStaminaBefore);
void PugilistLateCapApply(pBoxer& boxer, double maxStaminaBefore);
std::string PugilistCornerAdvice(pBoxer& boxer);  // a text's key, or nothing
// The part of the face that his cut-man treats next; none when he decides by himself.
std::optional<std::string> PugilistCornerTarget(pBoxer& boxer, const std::string& current);
