/*
 * Moves the bobber through the air and over the water, and plays the fish on it against the strain
 * on the line. The bobber's own update lets it fly and drift, waits for a bite, then switches the
 * fish between running and resting. The angler's input comes in through fight, which pulls or
 * reels, lets the strain cool and tells whether the line held. The two sides meet in hspd and
 * fishStamina, and a boat has to exist throughout.
 */
#include "activities/jobs/fishing_line.h"

#include <algorithm>
#include <cmath>

#include "activities/jobs/boat.h"
#include "data/pictures/jobs.h"
#include "data/sounds/work.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "shell/sfx.h"
#include "text/kit.h"

static oBoat& boat() { return *first<oBoat>(); }

void oFishingBobber::onCreate() {
    sprite = sFishingBobber;
    headAway();
    pace.set(50);
}

void oFishingBobber::onCleanUp() { sound::stop(aRodLoop); }

// ---- On the water ----

void oFishingBobber::move() {
    constexpr double boatMinDis = 16;
    // The starting -5 is cut to -2 on the first frame in the air; then it gains 0.1 a frame, up to
    // 2 downwards. From the waterline on it stays level, and hspd dies away by 4 percent a frame.
    vspd = y < lake::waterLine ? num::clamp(vspd + 0.1, -2, 2) : 0;
    if (vspd == 0) hspd = num::lerp(hspd, 0, 0.04);
    x += hspd;
    y += vspd;
    // Measured the way the boat faces, so one test serves for both sides.
    if ((x - boat().x) * boat().facing >= boatMinDis) return;
    x = boat().x + boatMinDis * boat().facing;
    hspd = 0;
}

void oFishingBobber::waitForBite() {
    if (x <= 0 || x >= lake::width || chance.upTo(40) != 1) return;
    bite = touching<oFish>(*this).first();
    if (bite) bite->hooked = true;
}

void oFishingBobber::onUpdate() {
    // Everything stands still while the question is up, so the loop is silenced too; run starts it
    // again.
    if (boat().confirmDisplay) return sound::stop(aRodLoop);
    move();
    tension = num::lerp(tension, std::max(strain(), fishRuns() ? 0.7 : 0.2), 0.1);
    if (y < lake::waterLine) return;
    if (!bite) return waitForBite();
    bite->x = x;
    bite->y = y;
    fishTired ? rest() : run();
}

// ---- The fish's side ----

void oFishingBobber::headAway() {
    // Within 300 px he makes off the way the boat faces; farther out he may turn either way.
    fishDir = std::abs(x - boat().x) < 300 ? boat().facing : chance.oneOf({-1, 1});
}

void oFishingBobber::changePace() {
    headAway();
    fishSpd = chance.real(0.05, 0.1);
    pace.set(chance.between(40, 160));
}

void oFishingBobber::run() {
    if (!sound::isPlaying(aRow1)) playEffect(aRow1, fancy.real(0.4, 1), fancy.real(0.8, 1.1));
    if (!sound::isPlaying(aRodLoop)) loopEffect(aRodLoop, 0.2);
    // A fish of 20 on a rod of strength 5 adds 0.012 to his own speed.
    hspd += fishDir * (fishSpd + bite->weight * 0.003 / boat().myRod.strength);
    // Left alone, a full breath of 1 lasts 600 frames; pulling shortens it.
    fishStamina -= 1 / 600.0;
    if (num::gt(fishStamina, 0)) return;
    sound::stop(aRodLoop);
    fishTired = true;
    fishTiredTimer = chance.between(30, 300);
}

// After the first run he comes back with 0.5, 0.35, 0.245, 0.17 and 0.12 of his breath. The next
// would be 0.084, under the limit, so from then on he stays tired.
void oFishingBobber::rest() {
    constexpr double fishStaminaGiveUp = 0.1;
    if (--fishTiredTimer > 0 || fishStaminaRecover < fishStaminaGiveUp) return;
    fishTired = false;
    fishStamina = fishStaminaRecover;
    fishStaminaRecover *= 0.7;
}

// ---- The angler's side ----

void oFishingBobber::pull(double load) {
    hspd -= 0.04 * boat().facing;
    if (fishRuns()) {
        // The load works twice against the angler: at 2 a frame of pulling costs 0.016 of strain
        // and takes only 0.006 of breath, against 0.008 and 0.012 at 1.
        pullStrain += 0.008 * load;
        fishStamina -= 0.012 / load;
    } else if (bite) {
        pullStrain += 0.012;
    }
}

void oFishingBobber::reel(double load) {
    if (bite) reelStrain += fishRuns() ? 0.18 * load : 0.12;
    const double distance = std::abs(x - boat().x);
    const bool halfWay = distance > oBoat::landingReach && distance < 300;
    hspd -= boat().facing * (halfWay ? 0.35 : distance >= 300 ? 0.34 : 0.24);
    playEffect(num::ge(reelStrain, 0.6) ? aRod3 : halfWay ? aRod1 : aRod2);
}

bool oFishingBobber::fight(bool pulling, bool reelPulse) {
    constexpr double strainCool = 0.015;
    // A hooked fish that gets out of the lake on either side counts as a snapped line.
    if (bite && (x < 0 || x > lake::width)) return false;
    // A fish of 24 on a rod of flexible 5 gives 1 + 4.8 / 5 = 1.96.
    const double load = bite ? 1 + bite->weight * 0.2 / boat().myRod.flexible : 1;
    if (pulling) {
        pull(load);
    } else {
        // Pull strain cools only in frames without pulling, while reel strain cools in every
        // frame, so the two ways can be taken by turns.
        pullStrain -= strainCool;
        if (reelPulse) reel(load);
    }
    pullStrain = num::clamp(pullStrain, 0, 1);
    reelStrain = num::clamp(reelStrain - strainCool, 0, 1);
    // On above 0.65 and off again only at 0.3, so the advice doesn't flicker around one limit.
    needsRest = strain() > (needsRest ? 0.3 : 0.65);
    return !bite || num::lt(strain(), 1);
}

// ---- Drawing ----

// A running fish drags the bobber under and throws up spray.
void oFishingBobber::onDraw() {
    if (!fishRuns()) return Instance::onDraw();
    constexpr int drops = 8, flight = 24;  // frames
    draw::sprite(sprite, 0, x, y + 2 + 2 * std::sin(gameClock.frame / 2.0));
    for (int drop = 0; drop < drops; ++drop) {
        // Starts the eight drops 3 frames apart, so the spray never pulses as one. Each flies a
        // parabola that peaks halfway, 20 px up for drop 0.
        const double flown = (gameClock.frame + drop * flight / drops) % flight / double(flight);
        const double aside = (drop % 2 ? 1 : -1) * (6 + 2 * drop), height = 20 - drop;
        const double left = x + aside * flown, top = y + 1 - 4 * height * flown * (1 - flown);
        fillPlace(area(left, top, 3, 3), pal::blue);
        fillPlace(area(left, top, 2, 2), white);
    }
}

void oFishingBobber::drawLine(double tipX, double tipY, double shake) const {
    constexpr int strokes = 60;
    // In the air the line is straight. On the water a tension of 0.2 gives a sag of 49, and the
    // curve below hangs by half of that, 24.5 px, in the middle.
    const double endY = y + shake, sag = y < lake::waterLine - 1 ? 0 : 60 - 55 * tension;
    const KeepPen kept;
    double fromX = tipX, fromY = tipY;
    for (int stroke = 1; stroke <= strokes; ++stroke) {
        const double along = double(stroke) / strokes;
        const double toX = num::lerp(tipX, x, along);
        const double toY = num::lerp(tipY, endY, along) + 2 * along * (1 - along) * sag;
        pen.colour = pal::blue;  // or it would be lost on the bright water
        draw::line(fromX, fromY + 0.6, toX, toY + 0.6, 0.6);
        pen.colour = white;
        draw::line(fromX, fromY, toX, toY, 0.6);
        fromX = toX;
        fromY = toY;
    }
}

void oFishingBobber::fields(Fields& f) {
    f("hspd", hspd);
    f("bite", bite);
    f("pullStrain", pullStrain);
    f("reelStrain", reelStrain);
    f("fishStamina", fishStamina);
    f("fishTired", fishTired);
    f("needsRest", needsRest);
}
