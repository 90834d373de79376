/*
 * Builds the head, hair and headgear of a boxer from balls and cones, decides which places on them
 * carry markings, and lists the strokes of the face. Places are given as forward, up and sideways
 * distances from the skull along the head's own axes, so everything turns with the head. The solid
 * parts go into a Figure, while the face goes into a list of strokes, each with the layer it is
 * drawn on. Sizes and places depend on each other across the functions: hair and headgear have to
 * be larger than the head beneath them.
 */
#include "figure.h"

// The head of the boxer in the ring, ten pixels wide. Larger ones are in portrait.cpp.

static float outward(int side) { return side == 0 ? 1.0f : -1.0f; }

void addHead(Figure& b, const Skeleton& s) {
    const Frame& h = s.head;
    auto at = [&](float f, float u, float l) { return s.skull + h.at(f, u, l); };
    addBall(b, Part::Head, at(-0.6f, 1.1f, 0), h, {5.0f, 4.7f, 4.4f});
    addCone(b, Part::Head, at(0.8f, -1.0f, 0), at(2.7f, -4.0f, 0), 4.0f, 2.0f, 1.0f);  // jaw
    addCone(b, Part::Head, at(2.4f, -4.1f, 1.0f), at(2.4f, -4.1f, -1.0f), 1.5f, 1.5f,
            0.6f);                                                                    // chin
    addCone(b, Part::Head, at(4.3f, 0.8f, 0), at(5.6f, -1.0f, 0), 0.6f, 1.0f, 0.3f);  // nose
    for (int side = 0; side < 2; ++side)
        addBall(b, Part::Head, at(-1.2f, -0.4f, outward(side) * 4.3f), h, {1.2f, 1.6f, 0.9f},
                0.1f);  // ear
}
Figure buildHair(const Skeleton& s, int style) {
    Figure b;
    const Frame& h = s.head;
    Vec crown = s.skull + h.at(-0.5f, 1.0f, 0);
    auto cap = [&](float thick, Vec hairline, Vec normal) -> Shape& {
        // Before thick is added this ball is already larger than the one in addHead, 5.2 against
        // 5.0 forwards, so that the hair lies outside the skull.
        Shape& shape =
            addBall(b, Part::Hair, crown, h, {5.2f + thick, 4.9f + thick, 4.5f + thick}, 0.6f);
        // The cut takes away the side its normal points to, here forwards and down, which frees
        // the face. Sideways parts are 0, so the hairline is level from left to right.
        cut(shape, s.skull + h.at(hairline.x, hairline.y, 0), h.at(normal.x, normal.y, 0));
        return shape;
    };
    switch (style) {
        case 1:  // short crop
            cap(0.35f, {3.6f, 3.3f}, {1.0f, -0.9f});
            break;
        case 2:  // flat top
            cap(0.4f, {3.5f, 2.8f}, {0.9f, -1.0f});
            {
                // The cone runs from 2 to 12 above the skull, and the two cuts keep only the slab
                // between 3.4 and 6.7. That gives the level top.
                Shape& block = addCone(b, Part::Hair, s.skull + h.at(-0.8f, 2.0f, 0),
                                       s.skull + h.at(-0.6f, 12.0f, 0), 4.8f, 6.0f, 0.3f);
                cut(block, s.skull + h.up * 6.7f, h.up);
                cut(block, s.skull + h.up * 3.4f, -h.up);
            }
            break;
        case 3:  // round and full
            cap(2.6f, {3.2f, 2.0f}, {1.0f, -0.8f});
            break;
        case 4:  // crest
            for (int i = 0; i < 8; ++i) {
                // 0 degrees is forwards and 90 is up. The eight spikes go from 42 to 175 degrees,
                // along the middle of the head from the forehead to the back.
                float a = radians(42 + 19.0f * float(i));
                Vec out = h.at(std::cos(a), std::sin(a), 0);
                addCone(b, Part::Hair, crown + out * 4.4f, crown + out * 7.8f, 1.2f, 1.0f, 0.6f);
            }
            break;
        case 5:  // swept back with a tail
            cap(0.7f, {2.4f, 3.4f}, {1.0f, -0.7f});
            // Both cones meet at -8.4, 5.4. If one end is moved the other has to follow, or the
            // tail comes apart.
            addCone(b, Part::Hair, s.skull + h.at(-4.8f, 4.6f, 0), s.skull + h.at(-8.4f, 5.4f, 0),
                    1.6f, 2.0f, 0.4f);
            addCone(b, Part::Hair, s.skull + h.at(-8.4f, 5.4f, 0), s.skull + h.at(-12.4f, -2.6f, 0),
                    2.2f, 1.0f, 0.6f);
            break;
        case 6:  // long locks
            cap(0.9f, {3.0f, 3.0f}, {0.9f, -1.0f});
            for (int i = 0; i < 7; ++i) {
                // This angle lies level, with 0 forwards: from 100 to 262 degrees the locks go
                // from one side round the back to the other and leave the face free.
                float a = radians(100 + 27.0f * float(i));
                Vec out = h.at(std::cos(a), 0, std::sin(a));
                addCone(b, Part::Hair, s.skull + h.up * 0.5f + out * 4.4f,
                        s.skull - h.up * 5.8f + out * 5.6f, 1.3f, 1.1f, 0.1f);
            }
            break;
        // Style 7 comes here, and so does any number without a case of its own.
        default:  // tousled, long in the neck
            cap(1.0f, {3.0f, 3.0f}, {1.0f, -0.6f});
            for (int i = 0; i < 6; ++i) {
                float a = radians(34 + 30.0f * float(i));
                // back is out turned on by a quarter, so the tips lean to the rear: at 90 degrees
                // out points straight up and back points backwards.
                Vec out = h.at(std::cos(a), std::sin(a), 0),
                    back = h.at(-std::sin(a), std::cos(a), 0);
                addCone(b, Part::Hair, crown + out * 4.6f, crown + out * 7.4f + back * 2.2f, 1.8f,
                        0.5f, 0.4f);
            }
            addCone(b, Part::Hair, s.skull + h.at(-3.8f, 0.0f, 0), s.skull + h.at(-6.2f, -5.4f, 0),
                    3.4f, 1.4f, 0.8f);
            break;
    }
    return b;
}

Figure buildHeadgear(const Skeleton& s) {
    Figure b;
    const Frame& h = s.head;
    addBall(b, Part::Headgear, s.skull + h.at(-0.8f, 0.8f, 0), h, {6.2f, 5.9f, 5.5f});
    addCone(b, Part::Headgear, s.skull + h.at(3.2f, 3.9f, 2.4f), s.skull + h.at(3.2f, 3.9f, -2.4f),
            1.8f, 1.8f, 0.5f);
    for (int side = 0; side < 2; ++side)
        addCone(b, Part::Headgear, s.skull + h.at(0.0f, 0.4f, outward(side) * 4.2f),
                s.skull + h.at(1.2f, -3.2f, outward(side) * 3.2f), 1.7f, 1.4f, 0.5f);
    // The opening lies crosswise in front of the face. Its 2.9 round 4.8, -0.4 takes in the open
    // eye at 4.2, 0.6, which is 1.2 away, and the closed mouth at 4.0, -2.8, which is 2.5 away.
    // Moving the face strokes means checking this too.
    Shape& opening = addCone(b, Part::Headgear, s.skull + h.at(4.8f, -0.4f, 5.0f),
                             s.skull + h.at(4.8f, -0.4f, -5.0f), 2.9f, 2.9f, 0);
    opening.carve = true;
    return b;
}

// The open crown, the ring round the ear and the strap at the nape: hair has none of them.
unsigned headgearMarkings(Vec q) {
    const bool crown = q.y > 4.6f && q.x < 1.4f;
    // Leaving out z marks the ear on both sides with one test.
    const bool ear = std::hypot(q.x - 0.2f, q.y + 0.2f) < 1.2f;
    const bool strap = q.x < -3.6f && std::abs(q.y - 0.4f) < 0.9f;
    return crown || ear || strap ? Webbing : 0u;
}

unsigned headMarkings(Vec q) {
    unsigned marks = 0;
    // The edge of the beard rises towards the front by a quarter of the distance: it is at -2.2
    // where x is 3 and at -1.7 where x is 5.
    if (q.x > 0.4f && q.y < -2.2f + 0.25f * (q.x - 3.0f)) marks |= Beard;
    // Such a place is below the edge of the beard as well, so it carries both bits.
    if (q.x > 2.6f && q.y < -3.4f && std::abs(q.z) < 2.0f) marks |= Goatee;
    // Only the side with negative z is bruised, the one on which drawPlainFace draws the fuller
    // eye.
    if (length(q - Vec{3.2f, -0.9f, -2.8f}) < 1.7f) marks |= Bruise;
    return marks;
}

// ---- The face ----

// Lines are tinted with the skin, like the body. What must stay white on any skin, eyes and the
// mouthguard, lies in the layer of the gloves' shine, which the game never tints.
static constexpr Colour ink{66, 30, 38, 255}, beard{92, 54, 56, 255}, brow{112, 66, 66, 255},
    lip{186, 104, 104, 255}, eyeWhite{226, 218, 206, 255}, guard{238, 236, 226, 255};

static void drawPlainFace(std::vector<Stroke>& list, const Skeleton& s) {
    const Frame& h = s.head;
    const auto line = [&](Vec a, Vec b, Colour colour, Layer layer = Body) {
        list.push_back({Part::Head, layer, s.skull + h.at(a.x, a.y, a.z),
                        s.skull + h.at(b.x, b.y, b.z), colour});
    };
    const auto dot = [&](Vec a, Colour colour, Layer layer = Body) { line(a, a, colour, layer); };
    // Adding a half rounds to the nearest whole number, so values in between still choose a face:
    // 0.4 gives 0 and 1.5 gives 2. Numbers without a branch of their own fall to the last else.
    const int eyes = int(s.eyes + 0.5f), mouth = int(s.mouth + 0.5f);
    if (eyes == 0) {
        dot({4.2f, 0.6f, -1.6f}, ink);
        dot({4.2f, 0.6f, -2.9f}, eyeWhite, GlovesShine);
        dot({4.2f, 0.6f, 2.0f}, ink);
        line({4.4f, 1.7f, -1.4f}, {3.6f, 2.0f, -3.4f}, brow);
        dot({4.2f, 1.7f, 2.0f}, brow);
    } else if (eyes == 2) {  // under a heavy lid
        line({4.4f, 1.2f, -1.4f}, {3.6f, 1.2f, -3.4f}, ink);
        dot({4.2f, 0.2f, -2.9f}, eyeWhite, GlovesShine);
        dot({4.2f, 1.2f, 2.0f}, ink);
    } else {
        line({4.2f, 0.4f, -1.4f}, {3.6f, 0.8f, -3.4f}, ink);
        dot({4.2f, 0.4f, 2.0f}, ink);
        line({4.4f, 1.4f, -1.2f}, {3.6f, 2.4f, -3.4f}, brow);
    }
    if (mouth == 0) {
        line({4.0f, -2.8f, 0.6f}, {3.6f, -2.8f, -1.8f}, lip);
    } else if (mouth == 1) {  // teeth bared
        line({4.0f, -2.6f, 0.6f}, {3.6f, -2.6f, -2.0f}, guard, GlovesShine);
        line({4.0f, -3.6f, 0.6f}, {3.6f, -3.6f, -2.0f}, ink);
    } else {
        line({4.0f, -2.6f, 0.6f}, {3.6f, -2.6f, -1.4f}, ink);
        line({4.0f, -3.6f, 0.6f}, {3.6f, -3.6f, -1.4f}, ink);
        dot({3.8f, -2.6f, -0.4f}, guard, GlovesShine);
    }
}

// What sets the four faces apart from the plain one. Beards are markings.
static void drawFaceStyles(std::vector<Stroke>& list, const Skeleton& s) {
    const Frame& h = s.head;
    const auto line = [&](Layer layer, Vec a, Vec b, Colour colour) {
        list.push_back({Part::Head, layer, s.skull + h.at(a.x, a.y, a.z),
                        s.skull + h.at(b.x, b.y, b.z), colour});
    };
    // All styles are listed for every pose, each on its own layer, so one can be shown without the
    // others. Face3 gets no stroke here.
    line(Face1, {4.6f, 1.9f, 2.4f}, {3.6f, 2.2f, -3.8f}, beard);    // one brow over both eyes
    line(Face1, {5.2f, -0.4f, -0.8f}, {5.2f, -0.4f, -0.8f}, lip);   // a nose that was broken
    line(Face2, {4.8f, -1.8f, 1.2f}, {3.6f, -2.0f, -2.6f}, beard);  // moustache
    line(Face4, {4.8f, -1.8f, 0.8f}, {3.8f, -1.8f, -1.6f}, beard);
}

void drawFace(std::vector<Stroke>& list, const Skeleton& s) {
    drawPlainFace(list, s);
    drawFaceStyles(list, s);
}
