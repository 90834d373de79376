/*
 * Moves the view each frame towards a target, and with it the point from which sounds are heard.
 * onUpdate places the ears by the view of the frame before, lets look() choose target, speed and
 * zoom, glides there, adds the shake and only then works out the view, which the scenery needs.
 * The camera outlives its room, so onRoomStart sets size and place anew each time. In rooms seen
 * whole x and y are the view's top left corner, elsewhere a point near its middle.
 */
#include "match/hall/ring_camera.h"

#include <cmath>

#include "data/ring.h"
#include "data/room_names.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "engine/world.h"
#include "fight/ring/ring_props.h"
#include "match/control.h"
#include "match/hall/camera_gate.h"
#include "match/hall/scenery.h"
#include "match/officials/referee.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

static const Placeable<oCamera> placeable;

// Rooms as large as the screen are seen whole.
static bool seenWhole() { return currentRoom().width == 800 && currentRoom().height == 450; }

void oCamera::onRoomStart() {
    const bool whole = seenWhole(), lake = inRoom(rm_fishing);
    _w = whole ? 800 : lake ? 480 : 320;
    _h = whole ? 450 : lake ? 270 : 180;
    moveToX = x = whole ? 0 : ring::centreX;
    moveToY = y = whole ? 0 : ring::floorY - 32;
    zoom_level = 1;
    startY = 132;
    shake = false;
}

// ---- Where to look ----

// What the camera follows where nobody boxes: the first of these that is in the room.
struct Subject {
    const char* type;
    double besideX, besideY;
};
// The order decides: while a bobber is out the camera keeps to it, and goes back to the boat once
// it is gone. The names must match what firstNamed looks for.
constexpr Subject subjects[] = {
    {"oHeavyBag", 0, 20},   {"oHeavyBagCombo", -16, 20}, {"oSpeedBag", 0, 24},
    {"oTreadmill", 0, -20}, {"oSkiprope", 0, 50},        {"oWoodBlock", 28, -40},
    {"oTread", 122, -38},   {"oFishingBobber", 0, -178}, {"oBoat", 22, -178},
};

void oCamera::look() {
    const Ref<oControl> control = first<oControl>();
    if (const Ref<oCameraFollowIcon> icon = first<oCameraFollowIcon>()) {
        // At 1% a frame the 132 px are halved after about 69 frames; without an icon, at 10%,
        // hardly a pixel is left after 47.
        if (control && control->state != MatchState::presentation) startY *= 0.99;
        cameraPanSpeed = cameraPanSpeedInit;
        moveToX = icon->x;
        moveToY = icon->y;
    } else {
        startY *= 0.9;
        // A share of 1 puts the camera on its target at once. If no subject is found, the old
        // target stands.
        cameraPanSpeed = 1;
        for (const Subject& subject : subjects) {
            const Ref<Instance> machine = firstNamed(subject.type);
            if (!machine) continue;
            moveToX = machine->x + subject.besideX;
            moveToY = machine->y + subject.besideY;
            break;
        }
    }
    if (!control) return;
    const bool outro = control->outroState != OutroState::result && control->outroStarted;
    // 200 px apart gives 1, 100 px gives 0.5; onUpdate turns that into 100% and 90% of the width
    // and height.
    zoom_level = outro ? 1 : control->distanceToOpponent * 0.005;
    if (!outro) return;
    moveToX = _w;
    moveToY = _h;
}

// ---- What is heard from here ----

static void placeEars() {
    const double x = view.x + view.width / 2, y = view.y + view.height / 2;
    sound::setListener(x, y);
    if (const Ref<oCentre> centre = first<oCentre>()) {
        for (const auto& [corner, side] : {std::pair{&filterEmitterL, -1}, {&filterEmitterR, 1}}) {
            corner->x = centre->x + side * 128;
            corner->y = centre->y;
            const double distance = std::hypot(corner->x - x, corner->y - y);
            // Full gain is 1.75 within 16 px and falls evenly to 0.75 at 200 px and beyond; at 108
            // px it is 1.25.
            corner->gain = 1.75 - (num::clamp(distance, 16, 200) - 16) / 184;
        }
    }
    if (const Ref<pRef> referee = first<pRef>()) {
        filterEmitterC.x = x + num::clamp(referee->x - x, -200, 200);
        filterEmitterC.y = y;
    }
}

// ---- Each frame ----

void oCamera::onUpdate() {
    placeEars();
    look();
    x = num::lerp(x, moveToX, cameraPanSpeed);
    y = num::lerp(y, moveToY, cameraPanSpeed);
    if (shake) {
        // The jolt goes into x and y themselves, and the glide of the next frame pulls them back
        // towards the target.
        x += fancy.real(-shakeAmount, shakeAmount);
        y += fancy.real(-shakeAmount, shakeAmount);
    }
    if (seenWhole()) {
        view = {x, y, _w, _h};
        return;
    }
    view.width = _w * (0.8 + 0.2 * zoom_level);
    view.height = _h * (0.8 + 0.2 * zoom_level);
    view.x = x - view.width / 2;
    // With 180 rows, zoom 1 and startY used up, the top edge lies at y + 90 - 172 + 1, that is y -
    // 81. A larger startY lifts the view.
    view.y = y + view.height / 2 - 172 - startY + zoom_level;
    const Room& room = currentRoom();
    if (inRoom(rm_fishing)) {
        view.x = num::clamp(view.x, 0, 2 * room.width - view.width - 128);
        view.y = num::clamp(view.y, 0, 2 * room.height - view.height);
    }
    // The view is already set, so this limit is felt only from the next frame on.
    y = num::clamp(y, 0, room.height - view.height);
    moveScenery();
}

void oCamera::fields(Fields& f) {
    f("_w", _w);
    f("_h", _h);
    f("zoom_level", zoom_level);
    f("moveToX", moveToX);
    f("moveToY", moveToY);
    f("cameraPanSpeed", cameraPanSpeed);
    f("startY", startY);
    f("shake", shake);
    f("shakeAmount", shakeAmount);
}

bool cameraIsClose() {
    const Ref<oCamera> camera = first<oCamera>();
    // Tests the room's basic size and not the zoomed view, so the answer holds however far apart
    // the boxers are. Without a camera it is false.
    return camera && camera->_h <= 180;
}

void screenShake(double seconds, double amount) {
    if (!settings.screenshake) return;
    for (oCamera& camera : all<oCamera>()) {
        camera.shake = true;
        camera.shakeAmount = amount == -1 ? oCamera::shakeAmountInit : amount;
        camera.calm.set(seconds * second);
    }
}
