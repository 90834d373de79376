/*
 * Lists the lesson's progress by name for a Fields visitor: the drills' records, the latches that
 * go with counting, and the waits. Records passes every drill as an entry of its own, and the
 * drills shown here pass their shared part first and then their counts. A new member has to be
 * added to its class's list, or the visitor won't meet it.
 */
#include "activities/tutorial/records.h"

#include "engine/fields.h"

namespace lesson {

// These two names recur in the drills below. They stay apart because Records gives each drill its
// own name around them.
void Drill::fields(Fields& f) {
    f("progress", progress);
    f("finish", finish);
}

void Footwork::fields(Fields& f) {
    Drill::fields(f);
    f("cornerCount", cornerCount);
}

void Jabs::fields(Fields& f) {
    Drill::fields(f);
    f("jabCount", jabCount);
}

void Straights::fields(Fields& f) {
    Drill::fields(f);
    f("straightCount", straightCount);
}

// Two counts, because the hands are worked in separate sets, one after the other.
void Hooks::fields(Fields& f) {
    Drill::fields(f);
    f("hookCountLeft", hookCountLeft);
    f("hookCountRight", hookCountRight);
}

void Uppercuts::fields(Fields& f) {
    Drill::fields(f);
    f("uppercutCountLeft", uppercutCountLeft);
    f("uppercutCountRight", uppercutCountRight);
}

void PeekABoo::fields(Fields& f) {
    Drill::fields(f);
    f("peekCount", peekCount);
}

void Haymakers::fields(Fields& f) {
    Drill::fields(f);
    f("haymakerCount", haymakerCount);
}

// One count for two drills: the bully's overhands and the balanced boxer's both use this record.
void Overhands::fields(Fields& f) {
    Drill::fields(f);
    f("overhandCount", overhandCount);
}

void SideSteps::fields(Fields& f) {
    Drill::fields(f);
    f("stepCount", stepCount);
}

void Planting::fields(Fields& f) {
    Drill::fields(f);
    f("probeCount", probeCount);
}

void BodyWork::fields(Fields& f) {
    Drill::fields(f);
    f("duckCount", duckCount);
    f("bodyCount", bodyCount);
    f("drainCount", drainCount);
}

void InsideWork::fields(Fields& f) {
    Drill::fields(f);
    f("insideCount", insideCount);
    f("insideDisplay", insideDisplay);
    f("insideX", insideX);
    f("insideY", insideY);
}

void Dashes::fields(Fields& f) {
    Drill::fields(f);
    f("backwardDashCount", backwardDashCount);
    f("forwardDashCount", forwardDashCount);
}

void Slips::fields(Fields& f) {
    Drill::fields(f);
    // In spite of its name, this isn't what remains to be done: the overlay shows the cue while it
    // is below fewReps.
    f("slipCountLeft", slipCountLeft);
}

void Holding::fields(Fields& f) {
    Drill::fields(f);
    f("pushCount", pushCount);
    f("clinchPunchCount", clinchPunchCount);
    f("clinched", clinched);
    f("finalPush", finalPush);
}

void Blocks::fields(Fields& f) {
    Drill::fields(f);
    f("blockCount", blockCount);
    f("duckBlockCount", duckBlockCount);
    f("blockAttacksCount", blockAttacksCount);
    f("blockAttacksCount2", blockAttacksCount2);
}

void Rocked::fields(Fields& f) {
    Drill::fields(f);
    // Apart from progress, since the overlay ends its count on this flag while progress may still
    // be at chinOut.
    f("rockedPlayer", rockedPlayer);
}

void Floored::fields(Fields& f) {
    Drill::fields(f);
    f("knockedDown", knockedDown);
}

void Spar::fields(Fields& f) {
    Drill::fields(f);
    // The clock that the overlay draws during the spar. Waits has a sparTimer as well, which is a
    // separate value.
    f("timer", timer);
}

void Records::fields(Fields& f) {
    f("tutIntro", tutIntro);
    f("tutStamina1", tutStamina1);
    f("tutJab", tutJab);
    f("tutStraight", tutStraight);
    f("tutHook", tutHook);
    f("tutUppercut", tutUppercut);
    f("tutPeek", tutPeek);
    f("tutHaymaker", tutHaymaker);
    f("tutOverhand", tutOverhand);
    f("tutSidestep", tutSidestep);
    f("tutPlant", tutPlant);
    f("tutBody", tutBody);
    f("tutInside", tutInside);
    f("tutDodging", tutDodging);
    f("tutSlipping", tutSlipping);
    f("tutClinch", tutClinch);
    f("tutBlock", tutBlock);
    f("tutRocked", tutRocked);
    f("tutKnockdown", tutKnockdown);
    f("tutSpar", tutSpar);
}

// These carry over from one frame to the next. Losing wasAttacking in the middle of an overhand,
// for instance, would change what begins() compares the boxer's state with.
void Latches::fields(Fields& f) {
    f("lastCountedAttackID", lastCountedAttackID);
    f("wasAttacking", wasAttacking);
    f("wasDodging", wasDodging);
    f("validSlip", validSlip);
    f("canSlip", canSlip);
    f("attacksLocked", attacksLocked);
}

// Most timers come with an Init value, from which they are filled again, as introduce() does with
// transitionTimer. Both are listed, so that a running wait and its full length stay together.
void Waits::fields(Fields& f) {
    f("opponentAttackTimer", opponentAttackTimer);
    f("opponentAttackTimerInit", opponentAttackTimerInit);
    f("attackTimer", attackTimer);
    f("attackTimerInit", attackTimerInit);
    f("opponentAttacking", opponentAttacking);
    f("canExit", canExit);
    f("transitionTimer", transitionTimer);
    f("transitionTimerInit", transitionTimerInit);
    f("rockedTimer", rockedTimer);
    f("rockedTimerInit", rockedTimerInit);
    f("tbTimer", tbTimer);
    f("newTimer", newTimer);
    f("newTimerInit", newTimerInit);
    // Divides the spar step in two: while false, newTimer is counted down on screen; once true,
    // the spar's own clock is shown.
    f("canSpar", canSpar);
    f("sparTimer", sparTimer);
    f("sparTimerInit", sparTimerInit);
}

}  // namespace lesson
