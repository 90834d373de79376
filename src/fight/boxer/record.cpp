// The members of the boxer's record, by name.

#include "ai/hooks.h"
#include "engine/fields.h"
#include "fight/boxer.h"

// Passes the members to f one by one, each as a string and the member itself. The string repeats
// the member's name, so renaming a member means changing both halves of its line.
void WeightOffMod::fields(Fields& f) {
    f("stun", stun);
    f("chinHalf", chinHalf);
    f("speed", speed);
}

// Injuries uses the names head, jaw and body as well, so a name means something only together with
// the struct in whose list it stands.
void SparWear::fields(Fields& f) {
    f("head", head);
    f("jaw", jaw);
    f("body", body);
}

void BoxerIdentity::fields(Fields& f) {
    f("fighter", fighter);
    f("fighterInitialised", fighterInitialised);
    f("controller", controller);
    f("playerIndex", playerIndex);
    f("height", height);
    f("amIFat", amIFat);
    f("fightSkillMod", fightSkillMod);
    f("weightOffMod", weightOffMod);
    f("fightIQ", fightIQ);
    f("headbuttProne", headbuttProne);
    // AIHeadbuttTry adds 0.02 headbutts a second for each point above 5, and from 9 on the score
    // lets him go past two fouls.
    f("hotHeadedScore", hotHeadedScore);
    f("myShortsFlag", myShortsFlag);
    f("sparWearPeak", sparWearPeak);
    f("sparDownBody", sparDownBody);
}

void BoxerMotion::fields(Fields& f) {
    f("state", state);
    // Used as a factor and not just as a flag: close adds facing * 16 to the opponent's x, and
    // block pushes with -1.5 * facing, so the sign gives the direction.
    f("facing", facing);
    f("crossSide", crossSide);
    // While this is above 0, letThrough replaces the speeds that his mode has chosen.
    f("crossYieldTimer", crossYieldTimer);
    f("hspd", hspd);
    f("vspd", vspd);
    f("pushForce", pushForce);
    f("movedX", movedX);
    f("movedY", movedY);
    f("walkSpd", walkSpd);
    f("walkMult", walkMult);
    f("agilityAdd", agilityAdd);
    f("hurtFactor", hurtFactor);
    f("walksBackwards", walksBackwards);
    f("rotation", rotation);
    f("z", z);
    f("yscale", yscale);
    f("hitshake", hitshake);
    f("shaketime", shaketime);
    // roam picks tx and ty together, and drift steers by them until aiVertMoveTimer, which is
    // listed with BoxerCpu, runs out.
    f("tx", tx);
    f("ty", ty);
    f("yThresh", yThresh);
    f("startY", startY);
}

void BoxerGuard::fields(Fields& f) {
    f("blocking", blocking);
    f("ducking", ducking);
    f("duckLocked", duckLocked);
    f("planting", planting);
    f("lean", lean);
    f("leanSet", leanSet);
    // The plain timer counts down and the Init one refills it, as fightSlick does with this pair.
    // Init is a member too, so it can differ from boxer to boxer.
    f("leanTimer", leanTimer);
    f("leanTimerInit", leanTimerInit);
    f("AIPlant", AIPlant);
    f("measure", measure);
    f("measureTimer", measureTimer);
    f("measureTimerInit", measureTimerInit);
    f("measurePhase", measurePhase);
    f("measureDistance", measureDistance);
    // blockAmount means something only against blockInit: guardHolds wants more than a quarter of
    // it. With blockInit at 12, the guard no longer holds once blockAmount is down to 3.
    f("blockInit", blockInit);
    f("blockAmount", blockAmount);
    f("canParry", canParry);
    f("parryTimerInit", parryTimerInit);
    f("parryTimer", parryTimer);
    f("canSlip", canSlip);
    f("slipDir", slipDir);
    f("canSideStep", canSideStep);
    f("sideStepTimer", sideStepTimer);
    f("sideStepTimerInit", sideStepTimerInit);
    f("dodgeStamina", dodgeStamina);
    f("inFighting", inFighting);
    f("canChangeDuck", canChangeDuck);
    f("duckCounter", duckCounter);
    f("duckCounterInit", duckCounterInit);
}

// Follows the declaration in punch.h member for member, which makes a gap easy to see. A member
// left out here would not reach f.
void BoxerPunch::fields(Fields& f) {
    f("attackType", attackType);
    f("attackID", attackID);
    f("hitbox_base_id", hitbox_base_id);
    // Goes together with hbTimer: onEndUpdate counts the timer down only while this flag is set,
    // and clears the flag when it refills the timer. Changing one without the other alters the
    // wait.
    f("createdHitbox", createdHitbox);
    f("passMadeHitbox", passMadeHitbox);
    f("hbTimer", hbTimer);
    f("hbTimerInit", hbTimerInit);
    // isSpent compares this with the id of the volume. If they are equal, that volume has struck
    // him already and is used up without a second hit.
    f("last_hit_id", last_hit_id);
    f("lastHitFrame", lastHitFrame);
    f("hookMod", hookMod);
    f("upperMod", upperMod);
    f("haymaker", haymaker);
    f("throwHaymaker", throwHaymaker);
    f("haymakerTimer", haymakerTimer);
    f("haymakerTimerInit", haymakerTimerInit);
    f("overhandHitbox", overhandHitbox);
    f("overhandTimer", overhandTimer);
    f("overhandTimerInit", overhandTimerInit);
    f("headbuttHitbox", headbuttHitbox);
    f("landedHeadbutt", landedHeadbutt);
    f("scoredWarning", scoredWarning);
    // An optional, so there are three cases to keep apart: not drawn yet, drawn true, drawn false.
    // AIHeadbuttTry draws only in the first, and would draw again at each try if empty could not
    // be told from false.
    f("headbuttLostHead", headbuttLostHead);
    f("headbuttCooldown", headbuttCooldown);
    f("punchStaminaMult", punchStaminaMult);
    f("doThrownCheck", doThrownCheck);
    f("statPunchPending", statPunchPending);
    f("statPunchOpen", statPunchOpen);
    f("statPunchType", statPunchType);
    f("statPunchTarget", statPunchTarget);
}

void BoxerMeters::fields(Fields& f) {
    f("hitpoints", hitpoints);
    f("maxHitpoints", maxHitpoints);
    f("stamina", stamina);
    // More than a ceiling: findRhythm scales the walk by it, so that 80 gives 0.8 of the walk
    // factor, and wearGuard takes a thousandth of the puncher's value off the ache in the arm he
    // hits.
    f("maxStamina", maxStamina);
    f("staminaRegenRate", staminaRegenRate);
    f("staminaPenalty", staminaPenalty);
    // payForContact draws this down at each contact, and below 0.2 chooseMode treats him as
    // winded.
    f("enduranceShort", enduranceShort);
    f("enduranceLong", enduranceLong);
    f("enduranceMax", enduranceMax);
    f("enduranceRecoverRate", enduranceRecoverRate);
    f("canChangeEnduranceLongValue", canChangeEnduranceLongValue);
    f("enduranceLongTimer", enduranceLongTimer);
    f("enduranceLongTimerInit", enduranceLongTimerInit);
    f("pointsShort", pointsShort);
    f("pointsLong", pointsLong);
    f("pointsMax", pointsMax);
    f("canChangePointsLongValue", canChangePointsLongValue);
    f("pointsLongTimer", pointsLongTimer);
    f("pointsLongTimerInit", pointsLongTimerInit);
}

void BoxerHeart::fields(Fields& f) {
    // The test runs downwards: chooseMode calls whenHeartRaces at 30 or less, not at a high value.
    f("heartrate", heartrate);
    f("idealRestingHeart", idealRestingHeart);
    f("thisMatchRestingHeartFactor", thisMatchRestingHeartFactor);
    f("heartRecoverySpeed", heartRecoverySpeed);
    f("heartRecoverySpeedInit", heartRecoverySpeedInit);
    f("heartrateTimer", heartrateTimer);
    f("pulse", pulse);
}

void BoxerDown::fields(Fields& f) {
    // Read from both sides. His own flag makes chooseMode block or back off and rules out a
    // headbutt; the opponent's flag makes the boxer move in to finish.
    f("isVulnerable", isVulnerable);
    f("vulnerableTimer", vulnerableTimer);
    f("vulnerableTimerInit", vulnerableTimerInit);
    f("vulnerableHits", vulnerableHits);
    f("knockoutTimer", knockoutTimer);
    f("knockoutTimerInit", knockoutTimerInit);
    f("knockdownHitCount", knockdownHitCount);
    f("cleanKO", cleanKO);
    f("pugFlashKO", pugFlashKO);
    f("damageRecieved", damageRecieved);
    f("damageTakenFight", damageTakenFight);
    f("numberOfOpponentKO", numberOfOpponentKO);
    f("fightKnockdownsScored", fightKnockdownsScored);
    f("recoverTarget", recoverTarget);
    f("recoverCurrent", recoverCurrent);
    f("recoverTimer", recoverTimer);
    f("recoverTimerInit", recoverTimerInit);
    f("recoverResistance", recoverResistance);
    f("recoverGateIndex", recoverGateIndex);
    f("recoverGateUnlocked", recoverGateUnlocked);
}

// The order is that of parts(), which gives the same four values as pointers. wipesBlood goes by
// the largest of them.
void FacialDamage::fields(Fields& f) {
    f("leftEye", leftEye);
    f("rightEye", rightEye);
    f("nose", nose);
    f("lips", lips);
}

void FacialBleeding::fields(Fields& f) {
    f("leftEye", leftEye);
    f("rightEye", rightEye);
    f("nose", nose);
    f("lips", lips);
}

// One list serves both injuryStatus and injuryLowest in BoxerWounds. wearGuard adds to the
// puncher's hand and the defender's arm in injuryStatus only.
void Injuries::fields(Fields& f) {
    f("head", head);
    f("jaw", jaw);
    f("leftHand", leftHand);
    f("rightHand", rightHand);
    f("leftArm", leftArm);
    f("rightArm", rightArm);
    f("body", body);
}

void BoxerWounds::fields(Fields& f) {
    f("facialDamage", facialDamage);
    f("facialBleeding", facialBleeding);
    // Once the worst part of the face reaches this, wipesBlood begins to count wipeDetectTimer
    // down.
    f("damageThresh", damageThresh);
    f("cutOpen", cutOpen);
    f("bledThisFight", bledThisFight);
    f("cutThreshold", cutThreshold);
    // isSpent opens a fresh cut only when justCut and cutOpen are both set.
    f("justCut", justCut);
    f("hitCountSinceCut", hitCountSinceCut);
    f("petroleumJellyAddon", petroleumJellyAddon);
    f("bodyBloodAlpha", bodyBloodAlpha);
    f("headHitCount", headHitCount);
    f("hurtFrame", hurtFrame);
    f("hurtJabCount", hurtJabCount);
    f("hurtTimer", hurtTimer);
    f("hurtTimerInit", hurtTimerInit);
    f("stunnedTimer", stunnedTimer);
    // The full stun, and the upper limit of what parriedStun rolls. With 30 the roll lies between
    // 15 and 30, before the type of the punch scales it down.
    f("stunnedTimerInit", stunnedTimerInit);
    f("gassedTimer", gassedTimer);
    f("gassedTimerInit", gassedTimerInit);
    f("injuryStatus", injuryStatus);
    f("injuryLowest", injuryLowest);
    f("wipeTimer", wipeTimer);
    f("wipeTimerInit", wipeTimerInit);
    f("cutsceneWipeTimer", cutsceneWipeTimer);
    f("wipeDetectTimer", wipeDetectTimer);
}

void BoxerClinch::fields(Fields& f) {
    f("wasClinching", wasClinching);
    f("clinchMaster", clinchMaster);
    f("clinchTimer", clinchTimer);
    f("clinchTimerInit", clinchTimerInit);
    f("clinchHoldTimer", clinchHoldTimer);
    f("clinchSlaveTimer", clinchSlaveTimer);
    f("clinchSlaveTimerInit", clinchSlaveTimerInit);
    f("canAttackInClinch", canAttackInClinch);
    f("clinchCPUAmount", clinchCPUAmount);
    f("canPush", canPush);
    f("pushCooldown", pushCooldown);
    f("pushCooldownInit", pushCooldownInit);
}

void BoxerFlurry::fields(Fields& f) {
    // A block ends the combo and the flurry differently: comboCounter goes to 0 at once, the
    // flurry only at a second block or at a parry.
    f("comboCounter", comboCounter);
    f("flurryCount", flurryCount);
    f("flurryJabRun", flurryJabRun);
    f("flurryBlocked", flurryBlocked);
    f("comboTimer", comboTimer);
    f("comboTimerInit", comboTimerInit);
}

void BoxerTally::fields(Fields& f) {
    f("punchesThrown", punchesThrown);
    f("jabsThrown", jabsThrown);
    f("straightsThrown", straightsThrown);
    f("hooksThrown", hooksThrown);
    f("uppercutsThrown", uppercutsThrown);
    f("headThrown", headThrown);
    f("bodyThrown", bodyThrown);
    f("punchesLanded", punchesLanded);
    // A jab adds a half, so three of them come to 1.5. That is why this count is a double while
    // jabsThrown is an int.
    f("jabsLanded", jabsLanded);
    f("straightsLanded", straightsLanded);
    f("hooksLanded", hooksLanded);
    f("uppercutsLanded", uppercutsLanded);
    f("headLanded", headLanded);
    f("bodyLanded", bodyLanded);
    f("haymakersLanded", haymakersLanded);
    f("counterPunchesLanded", counterPunchesLanded);
    f("criticalPunchesLanded", criticalPunchesLanded);
    f("pointsThisRound", pointsThisRound);
}

void SpamGuard::fields(Fields& f) {
    f("spID", spID);
    f("spRun", spRun);
    f("spSame", spSame);
    f("spType", spType);
    f("spLow", spLow);
    f("spAt", spAt);
    f("spRes", spRes);
}

// Step has its own list, apart from that of WalkHistory, which names steps as a single member.
void WalkHistory::Step::fields(Fields& f) {
    f("x", x);
    f("y", y);
    f("walk", walk);
}

void WalkHistory::fields(Fields& f) {
    f("steps", steps);
    f("wipI", wipI);
    f("wipClock", wipClock);
    f("wipOn", wipOn);
    f("wipSince", wipSince);
}

void BoxerWorkload::fields(Fields& f) {
    // This value fades with time, so it can't be read alone: pugWrT says for which moment it was
    // worked out. The two have to change together.
    f("pugWr", pugWr);
    f("pugWrT", pugWrT);
    f("pugRoundPunches", pugRoundPunches);
    f("pugRoundWeighted", pugRoundWeighted);
    f("pugBodyLanded", pugBodyLanded);
    f("pugBodyPower", pugBodyPower);
    f("pugCountKey", pugCountKey);
    f("pugWrKey", pugWrKey);
    f("pugBodyKey", pugBodyKey);
}

void BoxerCpu::fields(Fields& f) {
    f("AISwitcher", AISwitcher);
    f("AIHurt", AIHurt);
    f("ai_decision_timer", ai_decision_timer);
    f("ai_decision_timer_init", ai_decision_timer_init);
    // Holds for as long as aiStanceTimer is above 0. Only after that does AIStanceOffensive take
    // up a new wish.
    f("aiStanceOffensive", aiStanceOffensive);
    f("aiStanceTimer", aiStanceTimer);
    f("aiVertMoveTimer", aiVertMoveTimer);
    f("aiVertMoveTimerInit", aiVertMoveTimerInit);
    f("attack_counter", attack_counter);
    f("attack_counter_init", attack_counter_init);
    f("attack_counter_max", attack_counter_max);
    f("blocking_counter", blocking_counter);
    f("hurtSwitchTimer", hurtSwitchTimer);
    f("hurtSwitchTimerInit", hurtSwitchTimerInit);
    // whenHurt flips this each time hurtSwitchTimer runs out: false means that he covers up, true
    // that he lines up with his opponent and moves defensively.
    f("hurtMode", hurtMode);
    f("evadeRollAttackID", evadeRollAttackID);
    f("evadeRollPassed", evadeRollPassed);
    f("guardRollAttackID", guardRollAttackID);
    f("guardRollPassed", guardRollPassed);
    f("ropePinTimer", ropePinTimer);
    f("ropeEscapePhase", ropeEscapePhase);
    f("ropeEscapeDir", ropeEscapeDir);
    f("ropeEscapeFlipped", ropeEscapeFlipped);
    f("ropeEscapeTimer", ropeEscapeTimer);
    f("ropeEscapeCooldown", ropeEscapeCooldown);
    f("ekoTrait", ekoTrait);
    f("spam", spam);
    f("walked", walked);
}

void BoxerLook::fields(Fields& f) {
    f("flag_ox", flag_ox);
    f("flag_oy", flag_oy);
    f("bloodxx", bloodxx);
    f("bloodyy", bloodyy);
    f("secColAlpha", secColAlpha);
    f("hairPigment", hairPigment);
}

// Serves the four attack tables, whose columns are alike. The names must come in the order used
// here, from frame to yscale: two swapped strings would still compile and put a column under the
// wrong name. One string too few would leave a null pointer at the end of the array.
static void listColumns(Fields& f, AttackTable& table, const std::array<const char*, 8>& names) {
    f.named(names[0], table.frame);
    f.named(names[1], table.damage);
    f.named(names[2], table.hurtType);
    f.named(names[3], table.shift);
    f.named(names[4], table.height);
    f.named(names[5], table.length);
    f.named(names[6], table.xscale);
    f.named(names[7], table.yscale);
}

// The prefix tells the tables apart. The second string of the attackBody list, attackBodyDamage,
// goes with attackBody.damage, and attackCloseBodyDamage with the same column of attackCloseBody.
void AttackTables::fields(Fields& f) {
    listColumns(f, attack,
                {"attackFrame", "attackDamage", "attackHurtType", "attackShift",
                 "attackHitboxHeight", "attackHitboxLength", "attackxScale", "attackyScale"});
    listColumns(f, attackBody,
                {"attackBodyFrame", "attackBodyDamage", "attackBodyHurtType", "attackBodyShift",
                 "attackBodyHitboxHeight", "attackBodyHitboxLength", "attackBodyxScale",
                 "attackBodyyScale"});
    listColumns(f, attackClose,
                {"attackCloseFrame", "attackCloseDamage", "attackCloseHurtType", "attackCloseShift",
                 "attackCloseHitboxHeight", "attackCloseHitboxLength", "attackClosexScale",
                 "attackCloseyScale"});
    listColumns(f, attackCloseBody,
                {"attackCloseBodyFrame", "attackCloseBodyDamage", "attackCloseBodyHurtType",
                 "attackCloseBodyShift", "attackCloseBodyHitboxHeight",
                 "attackCloseBodyHitboxLength", "attackCloseBodyxScale", "attackCloseBodyyScale"});
}

// Puts the whole boxer together: first his opponent, then the members of each part that he is made
// of. The parts are handed *this, so their members are listed as the boxer's own and not as
// structs within him. A new part needs a line here, or its members are left out.
void pBoxer::fields(Fields& f) {
    f("opponent", opponent);
    f.all<BoxerIdentity>(*this);
    f.all<BoxerMotion>(*this);
    f.all<BoxerGuard>(*this);
    f.all<BoxerPunch>(*this);
    f.all<BoxerMeters>(*this);
    f.all<BoxerHeart>(*this);
    f.all<BoxerDown>(*this);
    f.all<BoxerWounds>(*this);
    f.all<BoxerClinch>(*this);
    f.all<BoxerFlurry>(*this);
    f.all<BoxerTally>(*this);
    f.all<BoxerWorkload>(*this);
    f.all<BoxerCpu>(*this);
    listPugilistFields(*this, f);
    // The class name in front is needed: a plain fields(f) would find pBoxer::fields and call
    // itself without end.
    BoxerLook::fields(f);     // without its surfaces
    AttackTables::fields(f);  // without their pictures
    f.all<KeyState>(*this);
}
