/*
 * Builds a boxer's view of the frame; the constructor dereferences record, opponent and match, so
 * mindOf tests all three first.
 */
#include "ai/mind.h"

#include "ai/hooks.h"
#include "engine/world.h"

// Members initialise in declaration order: pug and hasPlan must stay declared before plan.
Mind::Mind(pBoxer& boxer, double walk)
    : me(boxer),
      you(*boxer.opponent),
      match(*first<pControl>()),
      pug(*boxer.pug),
      hasPlan(pug.planOwn.has_value()),
      plan(hasPlan ? *pug.planOwn : pugilistPlanSlick),
      walk(walk),
      d(me.distanceToOpponent()),
      dy(you.y - me.y),
      aligned(num::le(std::abs(dy), 3)) {}

std::optional<Mind> mindOf(pBoxer& boxer) {
    if (!boxer.pug || !boxer.opponent || !exists<pControl>()) return {};
    return Mind(boxer);
}

std::optional<Mind> drivenMind(pBoxer& boxer) {
    // Opponent and match are left to mindOf.
    if (!boxer.pug || !boxer.pug->planOwn || !PugilistActive(boxer)) return {};
    return mindOf(boxer);
}
