#include "fight/art/impact.h"

#include <algorithm>
#include <cmath>

#include "data/boxer_art.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "fight/boxer.h"

static void meetFist(pBoxer& struck, const pBoxer& owner, Sprite pose, int frames) {
    const BoxerArt& punch = boxerArt(owner.sprite);
    if (punch.lands < 0) return;  // he was hit himself in this frame, and his arm is gone
    struck.impactPose = pose;
    struck.impactUntil = gameClock.frame + frames;

    const double ahead = (owner.x + punch.xlands * owner.facing - struck.x) * struck.facing;
    const double up = punch.ylands * shownHeight(owner) + struck.y - owner.y;
    const auto missesBy = [&](BoxerArt::Spot spot) {
        return std::hypot(spot.ahead - ahead, spot.up * shownHeight(struck) - up);
    };
    const auto& spots = boxerArt(pose).takes;
    struck.impactFrame = int(std::ranges::min_element(spots, {}, missesBy) - spots.begin());
}

void showCaught(pBoxer& struck, const pBoxer& owner, int attackType, bool toBody) {
    constexpr Sprite onTheChin[] = {sBoxerCaughtStraight, sBoxerCaughtStraight,
                                    sBoxerCaughtHook,     sBoxerCaughtHook,
                                    sBoxerCaughtUppercut, sBoxerCaughtUppercut};
    meetFist(struck, owner, toBody ? sBoxerCaughtBody : onTheChin[attackType], 4);
}

void showCovered(pBoxer& struck, const pBoxer& owner) {
    if (struck.state == BoxerState::free)
        meetFist(struck, owner, struck.ducking ? sBoxerCoveredLow : sBoxerCovered, 7);
}

bool showsImpact(const pBoxer& boxer) {
    using enum BoxerState;
    const BoxerState state = boxer.state;
    return gameClock.frame < boxer.impactUntil &&
           (state == free || state == hurt || state == stumble || state == falling);
}

// A blow stretches or squashes him, but only when the glove has been seen on him.
double shownHeight(const pBoxer& boxer) {
    return (showsImpact(boxer) ? 1 : boxer.yscale) + boxer.fighter->height;
}
