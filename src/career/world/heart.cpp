/*
 * Keeps the player's heart beating, one step per call of beatHeart, which counts down to the next
 * pulse, eases the rate towards rest and then lets strainHeart judge it. The rate is the wait
 * between beats, so a small number means a fast heart.
 */
#include "career/world/heart.h"

#include "career/world_gate.h"
#include "data/career/body.h"
#include "engine/num.h"
#include "shell/session.h"

static void strainHeart(HeartStrain& strain) {
    constexpr double racing = 10;
    // A rate above 10 refills the timer, so damage takes an unbroken stretch at 10 or less; a
    // pause merely holds the count.
    if (num::gt(body.heartrate, racing)) {
        strain.heartDamageTimer = strain.heartDamageTimerInit;
    } else if (!session.paused && --strain.heartDamageTimer <= 0) {
        body.heartDamage += 0.1;
        strain.heartDamageTimer = strain.heartDamageTimerInit;
    }
    body.heartDamage = num::clamp(body.heartDamage, 0, 100);
}

void beatHeart(HeartStrain& strain) {
    if (num::le(--body.heartrateTimer, 0)) {
        body.pulse = 1;
        body.heartrateTimer = body.heartrate;
    }
    // A beat sets 1 and fades by a quarter of the gap: 0.875 in the same call, then about 0.78.
    if (!num::eq(body.pulse, 0.5)) body.pulse = num::lerp(body.pulse, 0.5, 0.25);

    body.thisMatchRestingHeartFactor = num::clamp(body.thisMatchRestingHeartFactor, 0.4, 1);
    // An ideal of 50 with a factor of 0.4 rests at 20, a much faster heart.
    const double atRest = body.idealRestingHeart * body.thisMatchRestingHeartFactor;
    if (!session.paused)
        body.heartrate = num::lerp(body.heartrate, atRest, body.heartRecoverySpeed);
    body.heartrate = num::clamp(body.heartrate, 4, 60);
    strainHeart(strain);
}

void restHeart() {
    body.thisMatchRestingHeartFactor = 1;
    body.heartRecoverySpeed = 0.0015;
    body.heartrateTimer = body.heartrate = body.idealRestingHeart;
}
