/*
 * Models a boxer from balls and cones set around the joints of a skeleton, and says which markings
 * and lines lie on him. The add functions each append one part of the body to a figure, and the
 * build functions choose the parts for a fighter, a clothed man, wraps, a belly or a trail.
 * Offsets are given along the axes of the nearest bone, forward, up and left, so the shapes turn
 * with the pose. markingsAt() and strokes() measure from the same joints, so a change of the
 * shapes may call for one there too.
 */
#include "figure.h"

// Side 0 is the left, which is the positive direction of the third axis. Multiplied by this, one
// offset serves both halves of the body.
static float outward(int side) { return side == 0 ? 1.0f : -1.0f; }

// Shared by the trunks, which end here, and the belly muscles, which are cut off just above it.
// The two must move together.
static Vec waistbandTop(const Skeleton& s) { return s.hip + s.pelvis.up * 8.4f; }

static void addTorso(Figure& b, const Skeleton& s, bool large) {
    const Frame& c = s.chest;
    addBall(b, Part::Torso, s.waist + c.up * 0.2f, c, {3.6f, 5.4f, 4.6f});
    addBall(b, Part::Torso, s.ribs + c.at(-0.3f, 1.2f, 0), c, {4.4f, 5.4f, 7.0f}, 2.0f);
    for (int side = 0; side < 2; ++side) {
        float out = outward(side);
        addBall(b, Part::Torso, s.ribs + c.at(2.0f, 2.4f, out * 3.2f), c, {2.9f, 2.5f, 3.5f},
                large ? 0.3f : 0.6f);  // chest muscle
        addBall(b, Part::Torso, s.ribs + c.at(-1.2f, 1.0f, out * 4.4f), c, {2.8f, 4.2f, 2.6f},
                1.2f);  // back muscle
        addCone(b, Part::Torso, s.neck + c.at(-0.8f, 1.4f, out * 0.8f),
                s.shoulder[side] + c.up * 0.9f, 2.2f, 2.0f, 1.0f);
        addBall(b, Part::Torso, s.shoulder[side], c, {2.7f, 2.7f, 2.7f}, 0.8f);
        for (int row = 0; large && row < 3; ++row) {  // belly muscles, tucked into the waistband
            // The rows go down by 2.2 and back by 0.1: the first lies 2.0 above the waist, the
            // last 2.4 below it.
            const Vec at = c.at(2.9f - 0.1f * float(row), 2.0f - 2.2f * float(row), out * 1.2f);
            Shape& muscle = addBall(b, Part::Torso, s.waist + at, c, {0.9f, 1.15f, 1.2f}, 0.3f);
            // A cut takes away what lies beyond the point in the given direction, here all that is
            // lower than 0.3 above the waistband.
            cut(muscle, waistbandTop(s) + s.pelvis.up * 0.3f, -s.pelvis.up);
        }
    }
    addCone(b, Part::Torso, s.neck + c.at(-0.4f, -1.0f, 0), s.skull - s.head.at(1.2f, 3.0f, 0),
            3.1f, 2.8f, 0.8f);
}

static void addArm(Figure& b, const Skeleton& s, int side) {
    Part part = side == 0 ? Part::LeftArm : Part::RightArm;
    Vec upper = normalize(s.elbow[side] - s.shoulder[side]);
    Vec fore = normalize(s.wrist[side] - s.elbow[side]);
    // The way the elbow bends: the forearm's direction without its share along the upper arm. With
    // a straight arm nothing would be left to normalize, so a little of the chest's forward is
    // added, which decides only then.
    Vec front = normalize(fore - upper * dot(fore, upper) + s.chest.forward * 0.05f);
    addBall(b, part, s.shoulder[side] + upper * 0.6f, frameAlong(upper, s.chest.up),
            {3.9f, 3.5f, 3.5f});  // shoulder
    addCone(b, part, s.shoulder[side] + upper * 1.5f, s.elbow[side], 2.7f, 2.1f, 0.4f);
    // The muscle on the side to which the arm bends. The next one lies behind the bone.
    addBall(b, part, s.shoulder[side] + upper * 5.0f + front * 0.9f, frameAlong(upper, front),
            {2.8f, 2.3f, 2.5f}, 0.3f);
    addBall(b, part, s.shoulder[side] + upper * 4.6f - front * 0.8f, frameAlong(upper, front),
            {2.9f, 2.0f, 2.2f}, 0.3f);
    addCone(b, part, s.elbow[side], s.wrist[side], 2.3f, 1.8f, 0.4f);
    addBall(b, part, s.elbow[side] + fore * 2.2f + front * 0.2f, frameAlong(fore, front),
            {3.5f, 2.7f, 2.7f}, 0.5f);
}

static void addGlove(Figure& b, const Skeleton& s, int side) {
    Part part = side == 0 ? Part::LeftGlove : Part::RightGlove;
    const Frame& h = s.hand[side];
    addBall(b, part, s.fist[side] + h.at(0.3f, 0.2f, 0), h, {4.7f, 4.3f, 4.2f});
    addBall(b, part, s.fist[side] + h.at(1.9f, -0.8f, 0), h, {2.9f, 3.5f, 3.9f}, 0.3f);  // fingers
    addCone(b, part, s.fist[side] - h.forward * 2.6f, s.fist[side], 2.4f, 3.0f, 0.5f);
    addCone(b, part, s.fist[side] + h.at(-1.2f, 1.9f, 0), s.fist[side] + h.at(1.6f, 2.6f, 0), 1.3f,
            1.4f, 0.1f);  // thumb
}

static void addLeg(Figure& b, const Skeleton& s, int side) {
    Part part = side == 0 ? Part::LeftLeg : Part::RightLeg;
    Vec shin = normalize(s.ankle[side] - s.knee[side]);
    // Away from the toes and square to the shin, so the calf stays behind the leg however the foot
    // is turned. The knee is moved the opposite way.
    Vec back = perpendicular(-s.foot[side].forward, shin);
    addCone(b, part, s.thigh[side], s.knee[side], 3.9f, 2.6f);
    addBall(b, part, s.knee[side] - back * 0.5f, frameAlong(shin, -back), {2.4f, 2.3f, 2.3f}, 0.3f);
    addCone(b, part, s.knee[side], s.ankle[side], 2.3f, 1.7f, 0.4f);
    addBall(b, part, s.knee[side] + shin * 3.6f + back * 1.0f, frameAlong(shin, -back),
            {3.3f, 2.2f, 2.5f}, 0.5f);  // calf
}

static void addBoot(Figure& b, const Skeleton& s, int side) {
    Part part = side == 0 ? Part::LeftBoot : Part::RightBoot;
    const Frame& f = s.foot[side];
    Vec ankle = s.ankle[side];
    Vec shin = normalize(s.knee[side] - ankle);
    // The shaft is built 7.5 long and cut at 5.4, which gives it a flat rim in place of a round
    // end.
    cut(addCone(b, part, ankle, ankle + shin * 7.5f, 2.1f, 2.9f), ankle + shin * 5.4f, shin);
    // Both cones of the foot are cut at this height, so that the boot stands flat on the floor.
    Vec sole = ankle - f.up * ankleHeight;
    cut(addCone(b, part, ankle + f.at(-1.0f, -1.3f, 0), ankle + f.at(3.5f, -1.6f, 0), 1.9f, 1.8f,
                0.6f),
        sole, -f.up);
    cut(addCone(b, part, ankle, ankle + f.at(2.4f, -1.1f, 0), 2.1f, 1.7f, 0.6f), sole, -f.up);
}

static void addTrunks(Figure& b, const Skeleton& s) {
    const Frame& p = s.pelvis;
    // Much taller than needed, 14 up and down from its middle, so that its sides are nearly
    // straight between the cuts at 8.4 above and 3 below the hip.
    Shape& waist = addBall(b, Part::Trunks, s.hip + p.up * 1.6f, p, {4.5f, 14.0f, 5.6f});
    cut(waist, waistbandTop(s), p.up);
    cut(waist, s.hip - p.up * 3.0f, -p.up);
    for (int side = 0; side < 2; ++side) {
        Vec bone = s.knee[side] - s.thigh[side];
        Vec along = normalize(bone);
        Shape& leg = addCone(b, Part::Trunks, s.thigh[side] + along * 0.5f,
                             s.thigh[side] + along * 10.0f, 4.2f, 5.0f, 1.0f);
        // The cone widens from 4.2 to 5.0 over its full length, but the cut at 4.5 leaves a short,
        // flat hem.
        cut(leg, s.thigh[side] + along * 4.5f, along);
    }
}

// A fist is part of its arm.
static void addFist(Figure& b, const Skeleton& s, int side) {
    const Part part = side == 0 ? Part::LeftArm : Part::RightArm;
    const Frame& h = s.hand[side];
    addBall(b, part, s.fist[side] + h.at(0.8f, 0, 0), h, {3.2f, 3.0f, 2.9f}, 0.2f);
    addCone(b, part, s.wrist[side], s.fist[side], 1.7f, 1.9f, 0.4f);
}

// A large figure gets belly muscles and no head. Without gloves a fist closes each arm, so an arm
// never ends at the wrist.
static Figure build(const Skeleton& s, bool large, bool gloves) {
    Figure b;
    addTorso(b, s, large);
    if (!large) addHead(b, s);
    for (int side = 0; side < 2; ++side) {
        addArm(b, s, side);
        if (!gloves) addFist(b, s, side);
    }
    for (int side = 0; side < 2; ++side) addLeg(b, s, side);
    addTrunks(b, s);
    for (int side = 0; gloves && side < 2; ++side) addGlove(b, s, side);
    for (int side = 0; side < 2; ++side) addBoot(b, s, side);
    return b;
}

Figure buildBody(const Skeleton& s, bool large) { return build(s, large, true); }
Figure buildBareHanded(const Skeleton& s) { return build(s, false, false); }

// Doesn't use build(), since the trousers, hands and shoes have shapes of their own.
Figure buildClothed(const Skeleton& s) {
    Figure b;
    addTorso(b, s, false);
    addHead(b, s);
    for (int side = 0; side < 2; ++side) addArm(b, s, side);
    for (int side = 0; side < 2; ++side) addLeg(b, s, side);
    const Frame& p = s.pelvis;
    addBall(b, Part::Trunks, s.hip + p.up * 1.0f, p, {4.6f, 5.2f, 5.4f});
    for (int side = 0; side < 2; ++side) {
        const Vec along = normalize(s.knee[side] - s.thigh[side]);
        addCone(b, Part::Trunks, s.thigh[side], s.thigh[side] + along * 5.0f, 4.4f, 3.6f, 1.0f);
    }
    for (int side = 0; side < 2; ++side) {  // open hands
        // Bare hands and shoes go under the parts of gloves and boots, so whoever colours the
        // figure by its parts has to know that he is clothed.
        const Part hand = side == 0 ? Part::LeftGlove : Part::RightGlove;
        const Frame& h = s.hand[side];
        addBall(b, hand, s.fist[side] - h.forward * 1.0f, h, {2.4f, 2.0f, 1.7f});
        addCone(b, hand, s.fist[side], s.fist[side] + h.forward * 2.6f, 1.5f, 0.9f, 0.4f);
    }
    for (int side = 0; side < 2; ++side) {
        const Part shoe = side == 0 ? Part::LeftBoot : Part::RightBoot;
        const Frame& f = s.foot[side];
        const Vec ankle = s.ankle[side], sole = ankle - f.up * ankleHeight;
        cut(addCone(b, shoe, ankle + f.at(-1.0f, -1.5f, 0), ankle + f.at(3.8f, -1.8f, 0), 1.9f,
                    1.7f),
            sole, -f.up);
    }
    return b;
}

Figure buildWraps(const Skeleton& s) {
    Figure b;
    for (int side = 0; side < 2; ++side) {
        const Frame& h = s.hand[side];
        // The cuff begins 2.4 behind the middle of the fist and would run 6.0 towards the elbow,
        // but is cut after 2.6 to give it a straight edge.
        Vec end = s.fist[side] - h.forward * 2.4f;
        Shape& cuff = addCone(b, side == 0 ? Part::LeftWrap : Part::RightWrap, end,
                              end - h.forward * 6.0f, 2.7f, 2.6f);
        cut(cuff, end - h.forward * 2.6f, -h.forward);
    }
    return b;
}

Figure buildHandWraps(const Skeleton& s) {
    Figure b;
    for (int side = 0; side < 2; ++side) {
        const Part part = side == 0 ? Part::LeftWrap : Part::RightWrap;
        const Frame& h = s.hand[side];
        const Vec end = s.fist[side] + h.forward * 1.2f;
        addCone(b, part, s.fist[side] - h.forward * 0.4f, s.fist[side] - h.forward * 4.0f, 3.4f,
                2.7f);
        // Flattens the front, whose round end would otherwise reach 3.0 ahead of the middle of the
        // fist: 3.4 of radius less the 0.4 by which it starts behind.
        cut(b.back(), end, h.forward);
    }
    return b;
}

Figure buildBelly(const Skeleton& s) {
    Figure b;
    const Frame& c = s.chest;
    // Four fifths of the way from the hip up to the waist.
    Vec middle = mix(s.hip, s.waist, 0.8f);
    addBall(b, Part::Belly, middle + c.at(3.4f, 0, 0), c, {5.9f, 5.2f, 6.6f});
    addBall(b, Part::Belly, middle + c.at(-0.8f, 1.2f, 0), c, {5.0f, 4.4f, 7.5f}, 1.5f);
    addBall(b, Part::Belly, s.ribs + c.at(3.0f, 0.6f, 2.6f), c, {2.6f, 2.2f, 3.0f}, 0.6f);
    addBall(b, Part::Belly, s.ribs + c.at(3.0f, 0.6f, -2.6f), c, {2.6f, 2.2f, 3.0f}, 0.6f);
    return b;
}

Figure buildTrail(const Skeleton& s) {
    Figure b;
    for (const std::vector<Vec>& trail : s.trail)
        for (size_t i = 1; i < trail.size(); ++i) {
            const auto thick = [&](size_t at) {  // a sweep is thin where it crosses him
                // Falls from 1 at the first point to 0 at the ninth. A sweep goes from 3.8 to 1.35
                // by the fifth point and 1.0 at the ninth, another trail evenly from 3.6 by way of
                // 2.1 to 0.6. From the eleventh point on the latter would be less than nothing.
                const float left = 1 - float(at) / 8;
                return s.sweeps ? 1.0f + 2.8f * left * left * left : 0.6f + 3.0f * left;
            };
            addCone(b, Part::Trail, trail[i - 1], trail[i], thick(i - 1), thick(i), 0);
        }
    return b;
}

// Gives the markings at a point of the surface as bits, several of which may be set at once. The
// point is turned into the axes of its bone first, so the markings keep their place on the body in
// any pose.
unsigned markingsAt(const Skeleton& s, Part part, Vec p) {
    unsigned marks = 0;
    if (part == Part::Trunks) {
        Vec q = s.pelvis.local(p - s.hip);
        // The trunks end 8.4 above the hip, so the band is 4.1 high.
        if (q.y > 4.3f) marks |= Waistband;
        for (int side = 0; side < 2; ++side) {
            Vec along = normalize(s.knee[side] - s.thigh[side]);
            // Out to the side and square to the thigh. With `across` it makes a strip 2.1 wide
            // down the outside of the leg, and the 0.5 keeps it off the inside.
            Vec out = perpendicular(s.pelvis.left * outward(side), along);
            Vec r = p - s.thigh[side];
            Vec across = cross(along, out);
            if (dot(r, out) > 0.5f && std::abs(dot(r, across)) < 1.05f) marks |= Stripe;
        }
    }
    if (part == Part::LeftBoot || part == Part::RightBoot) {
        // The comparison gives 0 for the left boot and 1 for the right, which is how the sides are
        // numbered.
        int side = part == Part::RightBoot;
        Vec q = s.foot[side].local(p - s.ankle[side]);
        if (q.x > 1.2f && q.y > -1.2f && std::abs(q.z) < 1.1f) marks |= Laces;
    }
    if (part == Part::Torso) {
        Vec q = s.chest.local(p - s.ribs);
        // Distance from a point on the right of the chest, without the depth, so that the ring
        // looks round from the front. The test of q.x keeps it off the back.
        float ring = length(Vec{0, q.y - 2.2f, q.z + 3.0f});
        if (q.x > 0 && ring < 2.6f && ring > 1.0f) marks |= Tattoo;
        Vec r = q - Vec{2, -3.4f, -3.0f};
        if (length(r) < 2.0f) marks |= Bruise;
    }
    if (part == Part::RightArm) {
        Vec along = normalize(s.elbow[1] - s.shoulder[1]);
        // How far down the upper arm the point lies. What remains in `r` points away from the bone
        // and gives the angle around it.
        float t = dot(p - s.shoulder[1], along);
        const Vec r = p - s.shoulder[1] - along * t;
        const float turn = std::atan2(dot(r, s.chest.forward), dot(r, s.chest.left));
        // Six teeth around the arm, as the sine of three times the angle has six humps. They move
        // the upper edge between 1.4 and 3.0: at t = 2 the skin is marked where `teeth` is below
        // 0.375. The second band, from 5.2 to 6.4, is plain.
        const float teeth = std::abs(std::sin(turn * 3));
        if ((t > 1.4f + 1.6f * teeth && t < 4.0f) || (t > 5.2f && t < 6.4f)) marks |= Tattoo;
    }
    if (part == Part::Head) marks |= headMarkings(s.head.local(p - s.skull));
    return marks;
}

// ---- Lines ----

// Muscles, as a few lines.
static void drawChest(std::vector<Stroke>& list, const Skeleton& s) {
    constexpr Colour crease{176, 132, 134, 255};
    // Takes points in the axes of the chest, measured from the ribs. A positive first number lies
    // on the front, a negative one on the back.
    const auto line = [&](Vec a, Vec b) {
        list.push_back({Part::Torso, Body, s.ribs + s.chest.at(a.x, a.y, a.z),
                        s.ribs + s.chest.at(b.x, b.y, b.z), crease});
    };
    line({4.6f, 2.6f, 0}, {4.2f, 0.2f, 0});
    line({3.9f, -2.2f, 0}, {3.6f, -5.0f, 0});
    for (float out : {1.0f, -1.0f}) line({4.4f, 0, out * 0.8f}, {3.4f, 0.4f, out * 4.8f});
    line({-4.6f, 3.4f, 0}, {-4.2f, -4.0f, 0});
    for (float out : {1.0f, -1.0f}) line({-4.6f, 0.6f, out * 2.2f}, {-3.6f, 1.8f, out * 4.4f});
}

// The fold between thumb and fingers, which also makes a fist of the glove when he fights without.
static void drawGloves(std::vector<Stroke>& list, const Skeleton& s) {
    constexpr Colour fold{188, 154, 174, 255};
    for (int side = 0; side < 2; ++side) {
        const Vec along = s.hand[side].forward;
        // Towards the viewer and square to the hand, so the fold lies on whichever side of the
        // glove is seen and turns with the view.
        const Vec front = perpendicular({viewTurn, viewTilt, 1}, along);
        // 4.0 from the middle of the fist is about the surface of the glove, whose main ball
        // measures 4.2 to 4.7.
        const Vec middle = s.fist[side] + front * 4.0f, across = cross(along, front);
        list.push_back({side == 0 ? Part::LeftGlove : Part::RightGlove, Gloves,
                        middle + along * 2.2f - across * 0.6f,
                        middle - along * 0.8f - across * 0.6f, fold});
    }
}

std::vector<Stroke> strokes(const Skeleton& s) {
    std::vector<Stroke> list;
    drawChest(list, s);
    drawFace(list, s);
    drawGloves(list, s);
    return list;
}
