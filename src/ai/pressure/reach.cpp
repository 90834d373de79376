/*
 * Works out whether a punch would touch you, from the attack table and the scaled fist hitbox, and
 * replaces one that would fall short. PugilistGuardHabit is separate and reads a running tally of
 * your guards.
 */
#include "ai/pressure/reach.h"

#include "ai/defence/notice.h"
#include "ai/pressure/early_ko.h"
#include "ai/punching/punch_words.h"
#include "ai/words.h"
#include "data/pictures/fight.h"

double PugilistPunchReach(Mind& ai, AttackType type, bool toBody) {
    const AttackTable& punches = ai.me.of(false, toBody);
    // With length 30, a fist edge 12 px past its origin and a scale of 1.5, the reach is 48.
    return punches.length[type] + (sHitbox->solid.right - sHitbox->xorigin) * punches.xscale[type];
}

double PugilistReachGap(Mind& ai) {
    const Rect you = ai.you.box();
    return toward(ai) > 0 ? you.left - ai.me.x : ai.me.x - you.right;
}

bool punchGetsThere(Mind& ai, AttackType type, bool toBody) {
    return num::ge(PugilistPunchReach(ai, type, toBody), PugilistReachGap(ai) + 2);
}

bool PugilistPunchReachesY(Mind& ai, AttackType type, bool toBody) {
    const AttackTable& punches = ai.me.of(false, toBody);
    const double fist = ai.me.y - punches.height[type];
    const double top = fist + (sHitbox->solid.top - sHitbox->yorigin) * punches.yscale[type];
    const double bottom = fist + (sHitbox->solid.bottom - sHitbox->yorigin) * punches.yscale[type];
    const Rect you = ai.you.box();
    return num::gt(bottom, you.top + 1) && num::lt(top, you.bottom);
}

// A punch that would fall short goes upstairs, or is straightened out.
ComboStep PugilistEarlyKOReachFit(Mind& ai, AttackType type, bool toBody) {
    const bool measures = (PugilistMarnuStart(ai) || ai.pug.pfRangeOn) && ai.hasPlan &&
                          !closerThan(ai, ai.plan.closeRange + 1);
    if (!measures || punchGetsThere(ai, type, toBody)) return {type, levelOf(toBody)};
    const bool headGuarded =
        ai.you.blocking && !ai.you.ducking && ai.pug.oppGuardFrames >= PugilistPerceiveFrames(ai);
    // He tries the same punch to the head first, then the straighter one. That stays low if your
    // head is guarded, even when it may still fall short.
    if (toBody && !headGuarded && punchGetsThere(ai, type, false)) return {type, Level::head};
    const AttackType longer = straightened(type);
    return {longer, levelOf(toBody && (headGuarded || punchGetsThere(ai, longer, true)))};
}

Level PugilistGuardHabit(Mind& ai) {
    const double seen = ai.pug.ghHigh + ai.pug.ghLow;
    // Fewer than three sightings prove nothing, and this also keeps the divisions below away from
    // zero. Three high and one low make 0.75, which is a habit.
    if (num::lt(seen, 3)) return Level::none;
    if (num::ge(ai.pug.ghHigh / seen, 0.75)) return Level::head;
    return num::ge(ai.pug.ghLow / seen, 0.75) ? Level::body : Level::none;
}
