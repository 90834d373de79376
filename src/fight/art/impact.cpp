#include "fight/art/impact.h"

#include <cmath>

#include "data/boxer_art.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "fight/boxer.h"

using Spot = BoxerArt::Spot;

void stepInFront(pBoxer& boxer, pBoxer& other) {
    boxer.depth = 700;
    other.depth = 701;
}

static void show(pBoxer& boxer, Sprite pose, int frame, int frames) {
    boxer.impactPose = pose;
    boxer.impactFrame = frame;
    boxer.impactUntil = gameClock.frame + frames;
}

// Of all pairs of their pictures the one in which fist and mark are nearest. Where several would
// do, the one in which the two stretch and stoop least: the first frame of each is the easiest.
static void meetFist(pBoxer& struck, pBoxer& owner, Sprite pose, int frames) {
    const BoxerArt& punch = boxerArt(owner.sprite);
    if (punch.lands < 0) return;  // he was hit himself in this frame, and his arm is gone
    const std::vector<Spot> forehead = {{punch.xlands, punch.ylands}};
    const std::vector<Spot>& fists = punch.aims.empty() ? forehead : punch.aims;
    const std::vector<Spot>& marks = boxerArt(pose).takes;

    const auto cost = [&](Spot fist, Spot mark) {
        const double across =
            owner.x + fist.ahead * owner.facing - (struck.x + mark.ahead * struck.facing);
        const double down = owner.y - fist.up * (1 + owner.fighter->height) -
                            (struck.y - mark.up * (1 + struck.fighter->height));
        const double strain = 0.4 * std::abs(fist.ahead - fists[0].ahead) +
                              0.2 * std::abs(fist.up - fists[0].up) +
                              0.3 * std::abs(mark.up - marks[0].up);
        return std::hypot(across, down) + strain;
    };
    std::size_t fist = 0, mark = 0;
    for (std::size_t f = 0; f < fists.size(); ++f)
        for (std::size_t m = 0; m < marks.size(); ++m)
            if (cost(fists[f], marks[m]) < cost(fists[fist], marks[mark])) fist = f, mark = m;

    show(struck, pose, int(mark), frames);
    if (punch.aims.empty()) return;
    show(owner, sBoxerAimed, punch.firstAim + int(fist), frames);
    stepInFront(owner, struck);
}

void showCaught(pBoxer& struck, pBoxer& owner, AttackType attackType, bool toBody) {
    constexpr Sprite onTheChin[] = {sBoxerCaughtStraight, sBoxerCaughtStraight,
                                    sBoxerCaughtHook,     sBoxerCaughtHook,
                                    sBoxerCaughtUppercut, sBoxerCaughtUppercut};
    meetFist(struck, owner, toBody ? sBoxerCaughtBody : onTheChin[attackType], 4);
}

void showCovered(pBoxer& struck, pBoxer& owner) {
    if (struck.state == BoxerState::free)
        meetFist(struck, owner, struck.ducking ? sBoxerCoveredLow : sBoxerCovered, 6);
}

bool showsImpact(const pBoxer& boxer) {
    using enum BoxerState;
    if (gameClock.frame >= boxer.impactUntil) return false;
    const BoxerState state = boxer.state;
    if (boxer.impactPose == sBoxerAimed)
        return state == punch || state == overhand || state == stunned;
    return state == free || state == hurt || state == stumble || state == falling;
}

bool showsAimedPunch(const pBoxer& boxer) {
    return boxer.impactPose == sBoxerAimed && showsImpact(boxer);
}

// A blow stretches or squashes him, but only when the glove has been seen on him.
double shownHeight(const pBoxer& boxer) {
    return (showsImpact(boxer) ? 1 : boxer.yscale) + boxer.fighter->height;
}
