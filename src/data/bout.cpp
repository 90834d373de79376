/*
 * Holds the booked bout and the result of the last one as two program-wide records, and passes
 * their members by name to the Fields object it is given. The result nests: LastBout lists a
 * FightWar and that an InjuryGained, each with a list of its own, so a new member needs a line in
 * the list of its own struct.
 */
#include "data/bout.h"

#include "engine/fields.h"

Bout bout;
LastBout lastBout;

void Bout::fields(Fields& f) {
    f("roundTime", roundTime);
    f("roundTimeInit", roundTimeInit);
    f("numberOfRounds", numberOfRounds);
    f("stoppages", stoppages);
    f("doctor", doctor);
    f("thisJudge", thisJudge).index(15);
    f("quickPlayer1", quickPlayer1);
    f("quickPlayer2", quickPlayer2);
    f("quickController1", quickController1);
    f("quickController2", quickController2);
    // Starts at pRef, not at none as Booking::thisRef does.
    f("quickRef", quickRef).in(Referee::pRef, Referee::pRef4);
    f("currentDrugP2", currentDrugP2).in(Drug::none, Drug::epo);
}

void InjuryGained::fields(Fields& f) {
    f("head", head);
    f("jaw", jaw);
    f("body", body);
    f("leftArm", leftArm);
    f("rightArm", rightArm);
    f("leftHand", leftHand);
    f("rightHand", rightHand);
}

void FightWar::fields(Fields& f) {
    f("damage", damage);
    f("health", health);
    f("injury", injury);
    f("injuryGained", injuryGained);
    f("knockdowns", knockdowns);
    f("bleedShare", bleedShare);
    f("maxStamina", maxStamina);
    f("stopped", stopped);
}

void LastBout::fields(Fields& f) {
    // Loss is 0, win 1 and draw 2, so these two ends cover all three.
    f("didIWin", didIWin).in(BoutResult::loss, BoutResult::draw);
    f("lastFightMethod", lastFightMethod).in(FightEnding::other, FightEnding::decision);
    f("lastFightRound", lastFightRound);
    f("lastFightWar", lastFightWar);
    f("lastFightWarRetired", lastFightWarRetired);
    f("lastFightFlashKO", lastFightFlashKO);
    f("bloodfest", bloodfest);
    f("multiKO", multiKO);
    f("TKOWin", TKOWin);
    f("decision", decision);
    f("itWasStopped", itWasStopped);
    f("doctorStopped", doctorStopped);
    f("beltsWon", beltsWon);
}
