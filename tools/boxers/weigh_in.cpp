// The player on the commission's scales: he has made weight, or he hasn't. His head stands where
// the winner's does, so that both share their hair.

#include <algorithm>
#include <cmath>

#include "still.h"

// The fists keep the parts of the gloves they replace. Whoever wants them as skin must therefore
// ask for gloves too, as isBare does below.
static Figure withBareFists(const Skeleton& s) {
    Figure f = buildBody(s, true);
    std::erase_if(f, [](const Shape& shape) { return isGlove(shape.part); });
    for (int side = 0; side < 2; ++side) {
        const Part hand = side == 0 ? Part::LeftGlove : Part::RightGlove;
        // Forward to the knuckles, up to the thumb.
        const float out = side == 0 ? 1.0f : -1.0f;
        const Frame h = frameAlong(s.hand[side].forward, s.chest.left * -out);
        const Vec fist = s.fist[side] - h.forward * 0.4f;
        // The first two run in the hand's own frame, but front follows the chest, so the fingers
        // lie on the side that the chest faces however the hand is turned.
        const auto at = [&](float along, float across, float front) {
            return fist + h.at(along, across, 0) + s.chest.forward * front;
        };
        addCone(f, hand, s.wrist[side] - h.forward * 1.5f, fist, 1.35f, 1.5f);
        addBall(f, hand, fist, h, {2.3f, 2.5f, 1.9f});
        for (float finger : {-2.0f, -0.65f, 0.7f, 2.05f})
            addCone(f, hand, at(0.2f, finger, 2.0f), at(1.9f, finger, 1.7f), 0.62f, 0.66f, 0);
        // The thumb crosses the fingers and ends at 2.5, in front of their 2.0, or it would sink
        // into them.
        addCone(f, hand, at(-1.5f, 2.2f, 1.2f), at(-1.2f, -0.8f, 2.5f), 0.8f, 0.7f, 0);
    }
    return f;
}

static Figure withPaunch(const Skeleton& s) {
    Figure f = withBareFists(s), paunch;
    addBall(paunch, Part::Torso, mix(s.hip, s.waist, 1.15f) + s.chest.forward * 2.2f, s.chest,
            {4.6f, 4.0f, 5.9f}, 1.5f);
    // Puts the paunch at the end of the leading run of torso shapes, so that they stay together.
    // If the figure began with another part, it would go to the very front.
    const auto afterTorso =
        std::ranges::find_if(f, [](const Shape& shape) { return shape.part != Part::Torso; });
    f.insert(afterTorso, paunch.front());
    return f;
}

// An enamel dial on a column. Its last quarter is red.
static Image drawScales(float needle) {
    constexpr int dialX = 94, dialY = 70;
    constexpr float radius = 14.5f;
    Image image(110, 110);
    constexpr int columnTones[] = {0, 4, 5, 3, 2, 1, 0};
    for (int y = dialY; y < image.height; ++y)
        for (int x = 0; x < 7; ++x) image.at(dialX - 3 + x, y) = nightRamp[size_t(columnTones[x])];

    // The square reaches from 79 to 109, the last column of the picture; a dial further right
    // would leave it.
    for (int y = -15; y <= 15; ++y) {
        for (int x = -15; x <= 15; ++x) {
            // An angle of 0 points up and grows clockwise, as y runs downwards.
            const float out = std::hypot(float(x), float(y)),
                        turn = std::atan2(float(x), float(-y));
            if (out > radius) continue;
            const bool lit = x + y < 0, onScale = std::abs(turn) < 2.2f && out > 8 && out < 10.5f;
            // The needle points along (sin, -cos). At 0.3 it stands just right of upright, short
            // of the red that starts at 0.6; at 1.7 it is well inside.
            const float along = x * std::sin(needle) - y * std::cos(needle);
            const float beside = x * std::cos(needle) + y * std::sin(needle);
            // Later lines paint over earlier ones: red, then the ticks, the needle and the rim.
            // The ticks stand 30 degrees apart, 0.524 in radians, up to 120 on either side.
            Colour colour = whiteRamp[out > 10.5f && lit ? 1 : 3];
            if (onScale && turn > 0.6f) colour = woundRamp[3];
            if (onScale && std::abs(std::remainder(turn, 0.524f)) < 0.07f) colour = nightRamp[1];
            if (out < 1.6f || (along > 0 && along < 10 && std::abs(beside) < 0.65f))
                colour = nightRamp[0];
            if (out > 11.5f) colour = goldRamp[out > 13.5f ? 0 : lit ? 4 : 2];
            image.at(dialX + x, dialY + y) = colour;
        }
    }
    return image;
}

void drawWeighIn(const std::vector<Skeleton>& poses, Album album) {
    constexpr Mood dismayed{0.7f, -1, 0, -0.5f};
    // Needs two poses: the first for the man who made weight, the second for the one who missed
    // it.
    const Quintet made(Still(poses[0], winnersCamera, withBareFists(poses[0])), triumphant);
    const Quintet missed(Still(poses[1], winnersCamera, withPaunch(poses[1])), dismayed);
    const auto isBare = [](Part part) { return isSkin(part) || isGlove(part); };
    album.add("weighinBodyMade", [&] { return made.body(isBare); });
    album.add("weighinBodyFail", [&] { return missed.body(isBare); });
    for (const Quintet* verdict : {&made, &missed})
        album.add("weighinBodyTrousers", [verdict] { return verdict->men[0].trunks(); });
    for (const Still& man : missed.men)
        album.add("weighinFaceFail", [&man] { return man.skin(isHead); });
    // Frames 0 to 4 are the five faces that made weight, 5 to 9 those that missed it.
    for (const Quintet* verdict : {&made, &missed})
        for (const Still& man : verdict->men)
            album.add("weighinVerdictLight", [&man, isBare] { return man.light(isBare); });
    for (float needle : {0.3f, 1.7f})
        album.add("weighinmachine", [needle] { return drawScales(needle); });
    album.draw();
}
