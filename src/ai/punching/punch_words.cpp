/*
 * Holds the longer bodies of the tests and small moves that the punching rules share: stepping
 * into line with you, and telling whether he is getting out, saving breath or biding his time.
 */
#include "ai/punching/punch_words.h"

#include "ai/family.h"
#include "ai/knowledge/round_plan.h"
#include "ai/ring/moves.h"
#include "ai/ring/walk.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

bool linesUpToPunch(Mind& ai, int& framesSpent) {
    constexpr int patience = 12;
    // At a walk speed of 1.5 he tries from up to 5 + 18 = 23 off your line. The caller keeps the
    // count and must zero it for a new try.
    if (framesSpent >= patience || !onLine(ai, 5 + patience * ai.plan.walkSpeed)) return false;
    ++framesSpent;
    guardDown(ai);
    ai.me.hspd = 0;
    ai.me.vspd = num::sign(ai.dy) * ai.plan.walkSpeed;
    return walkTaken(ai);
}

void easeToLine(Mind& ai, double y, double share) {
    const double off = y - ai.me.y;
    // Within 0.75 of the line `vspd` is left as it was.
    if (num::gt(std::abs(off), 0.75)) ai.me.vspd = num::clamp(off * share, -1, 1);
}

bool isBusyGettingOut(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return pug.skEsc || pug.evadeTimer > 0 || ai.me.ropeEscapePhase != 0 || pug.lateralTimer > 0 ||
           pug.slipOut || pug.pushThenSwitch || pug.clinchThenEscape ||
           pug.escapeFeintKind != EscapeFeint::none || pug.ropeADope || pug.crossCommit > 0 ||
           pug.counterTimer > 0;
}

bool holdsBackForBreath(Mind& ai) {
    return staminaUnder(ai.me, PugilistPunchLine(ai)) && PugilistLineRespected(ai);
}

bool slickBidesHisTime(Mind& ai) {
    return PugilistSlickStyle(ai) && !PugilistSlickMayGo(ai, nullptr, false) &&
           ai.pug.skTUWhy == TurnUp::none;
}
