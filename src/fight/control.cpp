/*
 * Maps boxers to sides and back, and passes the controller's members to f by name.
 */
#include "fight/control.h"

#include "engine/fields.h"
#include "fight/boxer.h"

// Whoever is not p1 counts as side 1; p2 is not compared.
int pControl::sideOf(const pBoxer& boxer) const { return p1 == boxer ? 0 : 1; }
// Each side other than 0 gives p2. The Ref is dereferenced, so both boxers must be set first.
pBoxer& pControl::boxerOf(int side) const { return side == 0 ? *p1 : *p2; }

// ---- Its members, by name ----

void RoundCounters::fields(Fields& f) {
    f("missedPunches", missedPunches);
    f("movementDrain", movementDrain);
    f("gutShotsTaken", gutShotsTaken);
    f("numberOfRocks", numberOfRocks);
    f("numberOfTimesHitTheCanvas", numberOfTimesHitTheCanvas);
}

void pControl::fields(Fields& f) {
    f("state", state);
    f("p1", p1);
    f("p2", p2);
    f("currentRound", currentRound);
    f("numberOfRounds", numberOfRounds);
    f("countdown_seconds", countdown_seconds);
    f("countdown_minutes", countdown_minutes);
    f("clinchAmount", clinchAmount);
    f("clinchWarnings", clinchWarnings);
    f("clinchMaxThresh", clinchMaxThresh);
    f("headbuttTotal", headbuttTotal);
    f.all<RoundCounters>(*this);
}
