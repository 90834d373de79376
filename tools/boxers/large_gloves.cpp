/*
 * Builds both gloves and their cuffs in the pose of a skeleton and tells what is painted on a
 * given place of them. The constructor keeps each hand's place, axes, mitt and thumb, because
 * paint later measures against them.
 */
#include "large_gloves.h"

static float distanceTo(const Figure& shapes, Vec at) {
    float least = 1e9f;
    for (const Shape& shape : shapes) least = std::min(least, shape.distance(at));
    return least;
}

LargeGloves::LargeGloves(const Skeleton& s) {
    for (int side = 0; side < 2; ++side) {
        const Part part = side == 0 ? Part::LeftGlove : Part::RightGlove;
        const Vec inwards = s.chest.left * (side == 0 ? -1.0f : 1.0f);
        Hand& hand = hands[side];
        hand.fist = s.fist[side];
        // The second direction leans inwards, up and forwards, and the thumb is built on that side
        // of the fist, mirrored between the hands.
        hand.frame =
            frameAlong(s.hand[side].forward, inwards + s.chest.up * 0.8f + s.chest.forward * 0.75f);
        const auto at = [&](Vec p) { return hand.fist + hand.frame.at(p.x, p.y, p.z); };

        addBall(hand.mitt, part, at({0.5f, -0.3f, 0}), hand.frame, {4.2f, 3.2f, 3.2f});
        addBall(hand.mitt, part, at({2.1f, -0.3f, 0}), hand.frame, {3.0f, 3.7f, 3.4f}, 0.5f);
        addCone(hand.mitt, part, at({-3.0f, 0, 0}), at({0, 0, 0}), 2.3f, 2.9f, 0.8f);
        addCone(hand.thumb, part, at({-2.1f, 1.9f, 0.4f}), at({0.2f, 3.3f, 0.6f}), 1.25f, 1.4f, 0);
        addCone(hand.thumb, part, at({0.2f, 3.3f, 0.6f}), at({2.0f, 3.2f, 0.6f}), 1.4f, 1.3f, 0.4f);
        figure = figure + hand.mitt + hand.thumb;
    }
    for (int side = 0; side < 2; ++side) {
        const Part part = side == 0 ? Part::LeftWrap : Part::RightWrap;
        const Vec along = hands[side].frame.forward, end = hands[side].fist - along * 3.2f;
        Shape& cuff = addCone(figure, part, end, end - along * 6.0f, 2.5f, 2.85f);
        cut(cuff, end - along * 2.8f, -along);
    }
}

unsigned LargeGloves::paint(const Sample& p) const {
    const Hand& hand = hands[p.part == Part::RightGlove || p.part == Part::RightWrap];
    if (isCuff(p.part)) {
        // Counts from the front end of the cuff, 3.2 behind the fist, towards the elbow. A place
        // 4.6 behind gives 1.4 and is on the band; the constructor cuts the cuff off at 2.8.
        const float from = -3.2f - dot(p.at - hand.fist, hand.frame.forward);
        return from > 0.95f && from < 1.85f ? Band : 0;
    }
    // On a tie the place belongs to the mitt.
    return distanceTo(hand.thumb, p.at) < distanceTo(hand.mitt, p.at) ? Thumb : 0;
}
