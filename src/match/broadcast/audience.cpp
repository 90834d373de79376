/*
 * Moves and draws the spectators, camera flashes, thumbs and confetti round the ring. Each object
 * lives by itself on timers, and a callback that sets its own timer again makes a loop, as in the
 * spawners. The heads and the single photographer also look up the match control on their updates,
 * so a count in the ring stirs them without anybody calling them.
 */
#include "match/broadcast/audience.h"

#include <cmath>

#include "data/pictures/fight.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "match/control.h"
#include "shell/settings.h"

static const Placeable<oCrowd> crowd;
static const Placeable<oPhotographySpawner> photographers;
static const Placeable<oPhotographySpawnerSingle> photographer;
static const Placeable<oConfettiSpawner> confetti;

static bool somebodyIsCounted() {
    const Ref<oControl> control = first<oControl>();
    return control &&
           (control->state == MatchState::countOne || control->state == MatchState::countTwo);
}

// ---- The crowd at the ropes ----

void oCrowd::onCreate() {
    sprite = fancy.oneOf({sCrowd1, sCrowd2});
    facing = fancy.oneOf({-1, 1});
    frame = fancy.upTo(sprite->frames - 1);
    frameSpeed = fancy.real(0.2, 0.5);
    heightJump = fancy.real(1.8, 2.2);
    freqAdd = fancy.real(0.00001, 0.00002);
    // A box whose bottom is at 600 gets depth 1000 and one at 700 gets 900, so heads lower on the
    // screen get the smaller depth.
    depth = 1600 - box().bottom;
}

void oCrowd::jump() {
    state = "bouncing";
    tire.set(fancy.oneOf({60, 100, 140}));
}

void oCrowd::onUpdate() {
    // Only the drawing is lifted, y stays as it is. The absolute value of the sine makes a row of
    // hops: at freqAdd 0.00001 one hop takes pi / 0.00001 microseconds, about 0.31 seconds.
    yLook = state == "bouncing"
                ? std::abs(std::sin(gameClock.microseconds() * freqAdd) * heightJump)
                : 0;
    // Only a standing head reacts, so `rise` is set once and not pushed back on each update of the
    // count. If the count still goes on when `tire` has sat the head down, it gets up again.
    if (state == "standing" && somebodyIsCounted()) {
        rise.set(10);
        state = "trans";
    }
}

void oCrowd::onDraw() { draw::sprite(sprite, frame, x, y - yLook, {.xscale = double(facing)}); }

void oCrowd::fields(Fields& f) {
    f("state", state);
    f("facing", facing);
    f("heightJump", heightJump);
    f("freqAdd", freqAdd);
    f("yLook", yLook);
}

// ---- Photographers ----

void oPhotoFlash::onCreate() {
    sprite = sPhotoFlash;
    angle = fancy.upTo(360);
    vanish.set(6);
}

void oPhotoFlash::onDraw() {
    const KeepPen kept;
    pen.blend = blend::add;
    draw::sprite(sprite, frame, x, y, {size, size, angle});
}

void oPhotographySpawner::onCreate() { next.set(40); }

void oPhotographySpawner::flash() {
    create<oPhotoFlash>(fancy.real(0, currentRoom().width), fancy.real(130, 225), depth);
    next.set(fancy.between(20, 80));
}

void oPhotographySpawnerSingle::onCreate() { next.set(fancy.between(rangeBottom, rangeTop)); }

void oPhotographySpawnerSingle::flash() {
    create<oPhotoFlash>(x + fancy.real(-2, 2), y + fancy.real(-2, 2), depth);
    next.set(fancy.between(rangeBottom, rangeTop));
}

// The photographer flashes far more often during a count and after the bout.
void oPhotographySpawnerSingle::onUpdate() {
    const Ref<oControl> control = first<oControl>();
    if (!control) return;
    // This leans on the order of MatchState: whatever stands between countOne and decision counts
    // as news.
    const bool news =
        control->state >= MatchState::countOne && control->state <= MatchState::decision;
    // A wait that is already running isn't shortened; the new range counts from the next flash on.
    rangeBottom = news ? 20 : 150;
    rangeTop = news ? 40 : 220;
}

void oPhotographySpawnerSingle::fields(Fields& f) {
    f("rangeBottom", rangeBottom);
    f("rangeTop", rangeTop);
}

// ---- Thumbs ----

void Thumb::fly(double towards) {
    sprite = sThumbUp;
    speed = fancy.real(5, 6);
    direction = towards;
    friction = 0.025;
    popTimer.set(fancy.between(1, 36));
}

void Thumb::pop() {
    sound::play(thumbPop,
                {.gain = fancy.real(0.25, 0.5) * settings.UIGain, .pitch = fancy.real(0.95, 1.1)});
}

void Thumb::onUpdate() {
    // From 1 down to 0 takes about 200 updates, so the pop, set to 36 at most, comes while the
    // thumb is still there.
    alpha -= 0.005;
    if (num::le(alpha, 0)) destroy();
}

void Thumb::onDraw() {
    // Both kinds of thumb share one picture; the 270 that oDislikesParticle flies with turns it
    // upside down.
    draw::sprite(sprite, 0, x, y, {.angle = direction == 270 ? 180.0 : 0, .alpha = alpha});
}

// ---- Confetti ----

void oConfetti::onCreate() {
    sprite = sConfetti;
    gravity = 0.01;
    angle = fancy.upTo(360);
    spd = fancy.real(0.02, 0.06);
    colour = fancy.oneOf({rgb(255, 255, 255), rgb(255, 0, 0), rgb(0, 0, 255), rgb(255, 255, 0),
                          rgb(255, 160, 64), rgb(128, 0, 0), rgb(0, 128, 0), rgb(0, 255, 0),
                          rgb(29, 35, 51)});
}

void oConfetti::onUpdate() {
    angle += spd;
    if (num::gt(y, currentRoom().height)) destroy();
}

void oConfetti::onDraw() { draw::sprite(sprite, 0, x, y, {4, 4, angle, colour}); }

void oConfettiSpawner::onCreate() { next.set(fancy.between(5, 12)); }

void oConfettiSpawner::drop() {
    create<oConfetti>(fancy.real(0, currentRoom().width), -8, depth);
    next.set(fancy.between(5, 12));
}
