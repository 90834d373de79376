/*
 * Flies a sprite to a point 16 px below the ring's centre, lets it crash there and ends the bout
 * as a draw. onUpdate is a chain of early returns: find the target, fly, play the crash, count
 * down, leave the room. The last step writes to the match controller, so one must be in the room.
 */
#include "match/hall/fanman.h"

#include <cmath>

#include "data/bout.h"
#include "data/pictures/fight.h"
#include "data/room_names.h"
#include "data/sounds/television.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/ring/ring_props.h"
#include "match/control.h"
#include "shell/flash.h"
#include "shell/presentation.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "shell/transition.h"

void oFanman::onCreate() {
    sprite = sFanmanFly;
    Crowd(2);
    sound::play(fanmanLoop, {.loop = true, .gain = 0.1 * settings.currentVol});
}

void oFanman::onUpdate() {
    if (targetX == -1 && targetY == -1) {
        if (const Ref<oCentre> centre = first<oCentre>()) {
            targetX = centre->x;
            targetY = centre->y + 16;
        }
        return;
    }
    if (state == 0) {
        const double far = std::hypot(targetX - x, targetY - y);
        // Stopping at 16 px also keeps `far` from being zero in the divisions. From 136 px away,
        // 1.2 px a frame takes about 100 frames.
        if (num::gt(far, 16)) {
            hspd = moveSpd * (targetX - x) / far;
            vspd = moveSpd * (targetY - y) / far;
            x += hspd;
            y += vspd;
            return;
        }
        screenshot = AppSurfaceScreenshot();
        Crowd(1.5);
        hspd = vspd = frame = 0;
        sprite = sFanmanCrash;
        state = 1;
        return;
    }
    if (num::lt(frame, sprite->frames - 1)) return;
    frameSpeed = 0;
    // Tested against exactly 0, so the ending runs once, though the timer counts on below zero
    // afterwards.
    if (--endMatchTimer != 0) return;
    lastBout.didIWin = BoutResult::draw;
    first<oControl>()->terms = Terms::decision;
    flash.vignette = false;
    Transition(rm_aftermatch);
    sound::stop(fanmanLoop);
}

void oFanman::fields(Fields& f) {
    f("hspd", hspd);
    f("vspd", vspd);
    f("moveSpd", moveSpd);
    f("targetX", targetX);
    f("targetY", targetY);
    f("state", state);
    f("endMatchTimer", endMatchTimer);
    f("endMatchTimerInit", endMatchTimerInit);
}
