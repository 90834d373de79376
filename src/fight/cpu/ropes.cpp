// With his back on the ropes the computer's boxer steps out of the punches' line, then walks round
// the other man to the middle of the ring.

#include <cmath>

#include "ai/hooks.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/cpu/boxer.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"
#include "shell/session.h"

enum Phase { none, outOfLine, roundHim };

static bool endEscape(pBoxer& boxer) {
    boxer.ropeEscapePhase = none;
    // The cooldown holds back an escape from a pin, but not one that starts because he faces the
    // ropes. False hands the frame back to the caller.
    boxer.ropeEscapeCooldown = 4 * second;
    return false;
}

static bool isPinned(const pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    // The product is positive when the opponent is in front: facing 1, at 100 against 130, it is
    // 30. The ropes must be behind him.
    return (opponent.x - boxer.x) * boxer.facing > 0 && num::lt(boxer.distanceToOpponent(), 48) &&
           !boxer.isVulnerable && !opponent.isDown() &&
           touching<oSolid>(boxer, boxer.x - 16 * boxer.facing, boxer.y);
}

bool facesTheRopes(const pBoxer& boxer) {
    return (boxer.opponent->x - boxer.x) * boxer.facing <= 0 && !boxer.isVulnerable &&
           !boxer.opponent->isDown() &&
           touching<oSolid>(boxer, boxer.x + 16 * boxer.facing, boxer.y);
}

static void begin(pBoxer& boxer, Phase phase) {
    const double above = boxer.y - PugilistLaneTop(), below = PugilistLaneBottom() - boxer.y;
    boxer.ropeEscapeDir = num::sign(boxer.y - boxer.opponent->y);
    // Exactly level, he takes the roomier side: with 30 above and 50 below he goes down.
    if (boxer.ropeEscapeDir == 0) boxer.ropeEscapeDir = above > below ? -1 : 1;
    boxer.ropeEscapeFlipped = false;
    boxer.ropeEscapeTimer = 2.5 * second;
    boxer.ropeEscapePhase = phase;
}

// Pinned on the ropes for half a second, the boxer may decide to get out. He doesn't stay where he
// can only punch the ropes.
static bool startsEscape(pBoxer& boxer) {
    // This case needs no waiting, cooldown or dice, and skips `outOfLine`.
    if (facesTheRopes(boxer)) {
        begin(boxer, roundHim);
        return true;
    }
    if (!isPinned(boxer)) {
        boxer.ropePinTimer = 0;
        return false;
    }
    // The pin is counted even during the cooldown, so he may decide as soon as that ends.
    if (++boxer.ropePinTimer < 0.5 * second || boxer.ropeEscapeCooldown > 0) return false;
    boxer.ropePinTimer = 0;
    // Indexed by the number of the `BoxingStyle`, so the order of its values matters.
    constexpr double byStyle[] = {0.5, 0.8, 0.15};
    // A `fightIQ` of 6 gives 1.5, 12 gives 1 and 24 gives 0.5. The style with 0.8 then reaches 1.2
    // at best, which is certain.
    const double sharpness = num::clamp(12 / boxer.fightIQ, 0.5, 1.5);
    if (chance.real(0, 1) >= byStyle[int(boxer.fighter->boxingStyle)] * sharpness) {
        boxer.ropeEscapeCooldown = 1.5 * second;
        return false;
    }
    begin(boxer, outOfLine);
    return true;
}

// Whether the boxer stands at the edge of the lane in that direction.
static bool atEdge(const pBoxer& boxer, double direction) {
    return direction < 0 ? num::le(boxer.y, PugilistLaneTop())
                         : direction > 0 && num::ge(boxer.y, PugilistLaneBottom());
}

bool AIRopeEscape(pBoxer& boxer, double walk) {
    const Ref<oMatt> mat = first<oMatt>();
    if (!mat || !boxer.opponent) return false;
    if (boxer.ropeEscapePhase == none && !startsEscape(boxer)) return false;
    // One timer covers both phases, so an escape that gets stuck still ends.
    if (--boxer.ropeEscapeTimer <= 0) return endEscape(boxer);

    const Rect floor = mat->box();
    const double middle = (floor.left + floor.right) / 2, lane = floor.top + 4;
    const double toward = num::sign(middle - boxer.x);
    const double gap = std::abs(boxer.y - boxer.opponent->y);
    boxer.hspd = boxer.vspd = 0;

    if (boxer.ropeEscapePhase == outOfLine && num::gt(gap, 12)) boxer.ropeEscapePhase = roundHim;
    if (boxer.ropeEscapePhase == outOfLine) {
        if (atEdge(boxer, boxer.ropeEscapeDir)) {
            // He may turn round once; at the second edge he gives up.
            if (boxer.ropeEscapeFlipped) return endEscape(boxer);
            boxer.ropeEscapeDir = -boxer.ropeEscapeDir;
            boxer.ropeEscapeFlipped = true;
        }
        boxer.vspd = boxer.ropeEscapeDir;
    } else {
        boxer.hspd = toward;
        // Going right from 100 with the opponent at 130, the product is 30 and he isn't past; at
        // 140 it is -10 and he is.
        const bool passed = num::le((boxer.opponent->x - boxer.x) * toward, 0);
        if (!passed && num::le(gap, 12))
            boxer.vspd = boxer.ropeEscapeDir;
        else if (passed && num::gt(std::abs(boxer.y - lane), 2))
            boxer.vspd = 0.5 * num::sign(lane - boxer.y);
        // This comes after the choice of direction, so neither the sidestep nor the drift to the
        // lane takes him over the edge.
        if (atEdge(boxer, boxer.vspd)) boxer.vspd = 0;
        if (num::le(std::abs(boxer.x - middle), 16)) return endEscape(boxer);
    }
    boxer.blocking = boxer.planting = false;
    findRhythm(boxer, walk);
    walkOn(boxer);
    return true;
}
