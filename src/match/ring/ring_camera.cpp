/*
 * Eases the camera towards the follow icon, sizes the view by the boxers' distance and adds the
 * shake. screenShake only sets the flag, the strength and the timer; onUpdate applies them until
 * the timer ends the shake.
 */
#include "match/ring/ring_camera.h"

#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "match/control.h"
#include "match/ring/ring_props.h"
#include "match/ring/scenery.h"
#include "shell/session.h"
#include "shell/settings.h"

static const Placeable<oCamera> placeable;

// Rings are seen from near, menus as they are.
void oCamera::onRoomStart() {
    const bool ring = exists<oCentre>();
    _w = ring ? 320 : 800;
    _h = ring ? 180 : 450;
}

void oCamera::onUpdate() {
    if (const Ref<oCameraFollowIcon> icon = first<oCameraFollowIcon>()) {
        const Ref<oControl> control = first<oControl>();
        if (control && control->state != MatchState::presentation) startY *= 0.99;
        // A distance of 200 gives a zoom of 1 and a view 320 wide in the ring; 400 gives 2, and
        // 1.2 times that, 384.
        if (control) zoom_level = control->distanceToOpponent * 0.005;
        x = num::lerp(x, icon->x, 0.15);
        y = num::lerp(y, icon->y, 0.15);
    }
    if (shake) {
        // The jolt goes into the position itself, and the easing above pulls it back on later
        // updates.
        x += fancy.real(-shakeAmount, shakeAmount);
        y += fancy.real(-shakeAmount, shakeAmount);
    }
    view.width = _w * (0.8 + 0.2 * zoom_level);
    view.height = _h * (0.8 + 0.2 * zoom_level);
    view.x = x - view.width / 2;
    view.y = y + view.height / 2 - 172 - startY + zoom_level;
    y = num::clamp(y, 0, currentRoom().height - view.height);
    // The layers are placed from view.x, so this has to come after the view is set.
    moveScenery();
}

void oCamera::fields(Fields& f) {
    f("_w", _w);
    f("_h", _h);
    f("zoom_level", zoom_level);
    f("startY", startY);
    f("shake", shake);
    f("shakeAmount", shakeAmount);
}

void screenShake(double seconds, double amount) {
    if (!settings.screenshake) return;
    for (oCamera& camera : all<oCamera>()) {
        camera.shake = true;
        // An amount of -1 stands for the default strength.
        camera.shakeAmount = amount == -1 ? oCamera::shakeAmountInit : amount;
        camera.calm.set(seconds * second);
    }
}
