/*
 * Models a large head and its hair from melted solids, and tells which paint lies on each place of
 * it. buildPortrait and buildPortraitHair give the shapes; facePaint, hairGrows and hairGrain
 * answer for single places, and rampOf turns a paint into colours. Places are in the skull's
 * frame: x to the front, y up, z to one side. Solids and paint repeat many of the same measures,
 * so a feature moved in one must be moved in the other.
 */
#include "portrait.h"

#include <algorithm>

// What sets one face apart from another; 1 is ordinary.
struct Man {
    float jaw, chin, ridge, noseLength, noseWidth, bend, cheeks, lips, eyes, scowl;
    // The order matters: what comes after unshaven counts as having a moustache, and what comes
    // after moustache gets no lips round an open mouth.
    enum { none, unshaven, moustache, full, goatee } beard;
};
// clang-format off
static constexpr Man men[] = {
    {1.00f, 1.00f, 0.6f, 1.0f, 0.90f, 0.0f, 1.0f, 1.0f, 1.00f, 0.10f, Man::none},       // the boy next door
    {1.12f, 1.00f, 1.3f, 0.8f, 1.40f, 0.5f, 0.9f, 0.8f, 0.78f, 0.35f, Man::unshaven},   // took every punch
    {0.92f, 1.15f, 0.8f, 1.3f, 1.00f, 0.0f, 1.1f, 0.8f, 0.88f, 0.05f, Man::moustache},  // a gentleman, outside
    {1.10f, 1.10f, 1.0f, 1.0f, 1.25f, 0.0f, 0.9f, 1.1f, 0.90f, 0.25f, Man::full},       // came down the mountain
    {0.95f, 1.10f, 0.8f, 1.1f, 0.90f, 0.0f, 1.3f, 1.0f, 0.80f, 0.45f, Man::goatee},     // knows what you'll throw
};
// clang-format on

static constexpr float eyeApart = 1.8f;

// An open mouth leaves it room.
static bool hasMoustache(const Man& man) { return man.beard > Man::unshaven; }

Figure buildPortrait(const Skeleton& s, int face, const Mood& mood) {
    const Man& man = men[face];
    const Frame& h = s.head;
    Figure f;
    const auto at = [&](Vec p) { return s.skull + h.at(p.x, p.y, p.z); };
    const auto ball = [&](Vec p, Vec radii, float blend) -> Shape& {
        return addBall(f, Part::Head, at(p), h, radii, blend);
    };
    const auto cone = [&](Vec a, Vec b, float ra, float rb, float blend) {
        addCone(f, Part::Head, at(a), at(b), ra, rb, blend);
    };
    // An ordinary chin sits at -4.6, and a wide open mouth drops it to -5.1. A chin of 1.15 gives
    // -4.6 * 1.09, about -5.0.
    const float chin = -4.6f * (0.4f + 0.6f * man.chin) - 0.5f * mood.mouth;
    ball({-0.5f, 1.4f, 0}, {4.9f, 4.4f, 4.3f}, 0);
    ball({1.2f, -0.8f, 0}, {3.3f, 3.6f, 3.7f}, 1.5f);
    cone({2.9f, chin, 0.5f}, {2.9f, chin, -0.5f}, 1.3f, 1.3f, 1.0f);
    for (float out : {1.0f, -1.0f}) {
        cone({0.3f, -1.4f, out * 3.2f * man.jaw}, {2.5f, chin, out * 1.2f * man.jaw}, 1.25f, 1.1f,
             1.2f);
        ball({2.7f, -0.9f, out * 2.6f}, {1.3f * man.cheeks, 1.0f, 1.2f}, 0.8f);
        cone({4.0f, 1.3f, out * 0.6f}, {3.1f, 1.35f, out * 2.9f}, 0.45f + 0.3f * man.ridge,
             0.4f + 0.2f * man.ridge, 0.7f);
        // A carving shape takes only from the head shapes before it, so the eyeball has to follow
        // its socket or it would be hollowed out too. The returned reference is used at once,
        // because adding another shape may move the whole list.
        ball({5.0f, 0.2f, out * eyeApart}, {1.25f, 0.75f, 1.25f}, 0.5f).carve = true;  // socket
        ball({3.2f, 0.15f, out * eyeApart}, {0.9f, 0.85f, 1.1f}, 0.15f);
        ball({-1.2f, -0.3f, out * 4.2f}, {1.1f, 1.6f, 0.8f}, 0.2f);  // ear
    }
    // The bend shifts only the lower end of the bridge, by 0.2 for the second man; the tip stays
    // in the middle.
    cone({4.2f, 1.0f, 0}, {5.2f, -0.9f * man.noseLength, 0.4f * man.bend}, 0.45f, 0.6f, 0.5f);
    ball({5.0f, -1.25f * man.noseLength, 0}, {0.85f, 0.7f, 0.75f * man.noseWidth}, 0.4f);
    for (float out : {1.0f, -1.0f})
        ball({4.3f, -1.35f * man.noseLength, out * 0.75f * man.noseWidth}, {0.65f, 0.5f, 0.45f},
             0.3f);
    ball({3.9f, -2.9f, 0}, {0.9f, 1.0f, 1.7f}, 0.7f);
    if (mood.mouth > 0)
        ball({4.9f, -3.0f, 0}, {1.0f, 0.45f + 0.5f * mood.mouth, 1.25f}, 0.2f).carve = true;
    return f;
}

static unsigned eyePaint(const Man& man, const Mood& mood, Vec q, float side, float bold,
                         float pixel) {
    // Both eyes are folded into one: u runs from -1 at the inner corner to 1 at the outer, and y
    // is the height over a line that rises outwards. The half width is 1, or 1.15 when bold.
    const float u = (std::abs(q.z) - eyeApart) / (0.5f + 0.5f * bold), y = q.y - 0.15f - 0.1f * u;
    if (std::abs(u) >= 1) return 0;
    if (mood.eyes < 0.3f)  // screwed up
        return std::abs(y + 0.25f * u * mood.anger) < std::max(0.2f, pixel * 0.6f) ? Ink : 0;
    const float arc = std::sqrt(1 - u * u) * bold * mood.eyes;
    const float upper = 0.52f * man.eyes * arc, lower = -0.38f * arc;
    // The line grows with the pixel, to 0.9 of it, or the lid could lose the vote in a small
    // picture.
    if (y >= upper) return y < upper + std::max(0.24f, pixel * 0.9f) ? Ink : 0;  // the lid
    if (y < lower) return 0;
    // The 0.12 is not mirrored, so both pupils shift to the same side and the eyes look one way.
    const float look = q.z - side * eyeApart - 0.12f;
    return look * look + (y - 0.08f) * (y - 0.08f) < (bold > 1 ? 0.22f : 0.14f) ? Ink : White;
}

static unsigned mouthPaint(const Man& man, const Mood& mood, Vec q, float pixel) {
    const float z = q.z / (1.45f + 0.25f * mood.smile);
    if (std::abs(z) >= 1 || q.x < 2) return 0;
    const float arc = std::sqrt(1 - z * z);
    // The corners, where z * z nears 1, rise by 0.4 in a full smile, while the middle stays at
    // -3.05.
    float y = q.y + 3.05f - 0.4f * mood.smile * z * z;
    if (mood.mouth > 0) {
        // facePaint gives the upper lip to the whiskers before it asks for the mouth, so the
        // opening moves down, by 0.6 when it is widest.
        if (hasMoustache(man)) y += 0.6f * mood.mouth;
        const float half = (0.35f + 0.55f * mood.mouth) * arc;
        if (std::abs(y) < half) return y > -0.1f * half ? White : Ink;  // the mouthguard
        return std::abs(y) < half + 0.3f && man.beard <= Man::moustache ? Lips : 0;
    }
    if (std::abs(y) < std::max(0.13f, pixel * 0.5f)) return Ink;
    return y < 0.42f * man.lips * arc && y > -0.55f * man.lips * arc ? Lips : 0;
}

// Between nose and mouth. Its ends go up in a smile.
static bool isUpperLip(const Mood& mood, Vec q) {
    const float z = std::abs(q.z), y = q.y - 0.2f * std::max(mood.smile, 0.0f) * z * z;
    return q.x > 2.4f && y < -1.95f && y > -2.75f - 0.25f * z && z < 1.9f;
}

static unsigned beardPaint(const Man& man, const Mood& mood, Vec q) {
    const float z = std::abs(q.z);
    const bool lip = isUpperLip(mood, q);
    // The edge of the beard is highest at x = 2, where it lies at -1.9. It falls both ways, to
    // -2.12 at x = 3 and about -2.4 at x = 1.
    const bool jaw = q.x > 0.3f && q.y < -1.9f - 0.55f * (q.x - 2) * (q.x > 2 ? 0.4f : -0.9f);
    const bool chin = (q.x > 1.5f && q.y < -3.5f && z < 1.25f) ||
                      (q.x > 2 && q.y < -2.4f && z > 1.35f && z < 1.8f);
    switch (man.beard) {
        case Man::unshaven: return lip || jaw ? Stubble : 0;
        case Man::moustache: return lip ? Whiskers : 0;
        case Man::full: return lip || jaw ? Whiskers : 0;
        case Man::goatee: return (lip && z < 1.6f) || chin ? Whiskers : 0;
        default: return 0;
    }
}

// The first paint found wins, so the order of the tests is the layering: eyes, brows, a moustache
// over an open mouth, the mouth, the nostrils, and the beard on what is left. A closed mouth is
// therefore painted over the beard.
unsigned facePaint(int face, const Mood& mood, Vec q, float pixel) {
    if (q.x < 0.3f) return 0;
    const Man& man = men[face];
    const float z = std::abs(q.z), side = q.z > 0 ? 1.0f : -1.0f;
    const float bold = pixel > 0.3f ? 1.3f : 1;
    if (const unsigned eye = eyePaint(man, mood, q, side, bold, pixel)) return eye;

    const float along = (z - 0.7f) / 2.6f, frown = man.scowl + mood.anger;  // the brow
    if (along > 0 && along < 1) {
        // Anger lowers the inner end of the brow and lifts the outer one. For the first man at
        // anger 1, frown is 1.1 and the inner end lies at 1.15 - 0.275 = 0.875; at anger -1 it
        // lies at 1.375. Bold features sit a little higher, clear of the larger eye.
        const float y = 1.15f + (bold - 1) * 1.1f + 0.55f * along * (1 + frown) - 0.25f * frown -
                        0.5f * along * along;
        if (std::abs(q.y - y) < (0.30f + 0.12f * man.ridge) * (1 - 0.45f * along)) return Whiskers;
    }
    if (mood.mouth > 0 && hasMoustache(man) && isUpperLip(mood, q)) return beardPaint(man, mood, q);
    if (const unsigned mouth = mouthPaint(man, mood, q, pixel)) return mouth;

    const float nostril = z - 0.5f * man.noseWidth, under = q.y + 1.72f * man.noseLength;
    if (q.x > 3.6f && nostril * nostril / 0.08f + under * under / 0.03f < 1) return Ink;
    return beardPaint(man, mood, q);
}

// ---- Hair ----

// Places on a ball of radius 1, at least so far from each other.
static std::vector<Vec> scattered(float apart) {
    std::vector<Vec> places;
    // The candidates come from fixed formulas and not from a random source, so the curls are the
    // same on each call and do not jump from one picture to the next. A candidate too near an
    // accepted one is dropped.
    for (int i = 0; i < 2000; ++i) {
        const float y = std::sin(float(i) * 12.9898f), turn = float(i * i % 1009);
        const float out = std::sqrt(1 - y * y);
        const Vec place{out * std::cos(turn), y, out * std::sin(turn)};
        if (std::ranges::all_of(places, [&](Vec p) { return length(p - place) > apart; }))
            places.push_back(place);
    }
    return places;
}

// How high over the skull a flat top is cut, and how much lower towards the forehead.
static constexpr float flatTop = 6.8f, flatTopSlope = 0.2f;

Figure buildPortraitHair(const Skeleton& s, int style, float pixel) {
    Figure f;
    const auto at = [&](Vec p) { return s.skull + s.head.at(p.x, p.y, p.z); };
    const auto ball = [&](Vec p, Vec radii, float blend) {
        addBall(f, Part::Hair, at(p), s.head, radii, blend);
    };
    const auto cone = [&](Vec a, Vec b, float ra, float rb, float blend) -> Shape& {
        return addCone(f, Part::Hair, at(a), at(b), ra, rb, blend);
    };
    // The first ball has the middle and radii of the skull in buildPortrait, each radius larger by
    // `thick`. If the skull changes there, it must change here, or it would poke through the hair.
    const auto cap = [&](float thick) {
        ball({-0.5f, 1.4f, 0}, {4.9f + thick, 4.4f + thick, 4.3f + thick}, 0.5f);
        ball({-1.5f, -0.6f, 0}, {3.6f + thick, 3.2f, 3.9f + thick}, 0.8f);
    };
    switch (style) {
        case 1: cap(0.3f); break;  // cropped
        case 2: {                  // flat top
            cap(0.3f);
            Shape& top = cone({-0.4f, 1, 0}, {-0.4f, 9, 0}, 4.2f, 5.4f, 0.6f);
            // It slopes to the forehead, so that we see it. Its far edge is a line without steps.
            const Vec up = s.head.up, ridge = at({0, flatTop, 0});
            // Keeps what lies under y + 0.2 * x = 6.8, which is 6.0 high at x = 4 and 7.6 at x =
            // -4. hairGrain finds the cut ends by the same plane. A shape has room for two cuts,
            // and both are used here.
            cut(top, ridge, s.head.at(flatTopSlope, 1, 0));
            cut(top, ridge, {up.x, up.y, -viewTurn * up.x - viewTilt * up.y});
            break;
        }
        case 3: {  // round and full, all curls
            const Vec middle{-1.0f, 2.4f, 0};
            const float curl = pixel > 0.3f ? 1.6f : 1.2f;
            ball(middle, {6.0f, 5.8f, 6.5f}, 0);
            for (const Vec& out : scattered(0.26f * curl))
                ball(middle + Vec{out.x * 5.5f, out.y * 5.3f, out.z * 6.0f}, {curl, curl, curl},
                     0.2f);
            break;
        }
        case 4:  // crest
            for (int i = 0; i < 9; ++i) {
                // The spikes run from 30 to 166 degrees, from over the forehead to the back of the
                // head. Their roots lie just inside the skull, so that no gap shows beneath them.
                const float a = radians(30 + 17.0f * float(i));
                const Vec out{std::cos(a), std::sin(a), 0};
                const Vec root{-0.5f + out.x * 4.6f, 1.4f + out.y * 4.2f, 0};
                cone(root, root + out * 3.4f + Vec{0, 0.4f, i % 2 ? 0.7f : -0.6f}, 1.1f, 0.3f,
                     0.3f);
            }
            break;
        case 5:  // swept back into a knot
            cap(0.45f);
            cone({-2.2f, 5.0f, 0.3f}, {-2.4f, 6.2f, 0.4f}, 1.2f, 1.0f, 0.3f);
            ball({-2.5f, 6.9f, 0.4f}, {1.9f, 1.7f, 2.0f}, 0.2f);
            break;
        case 6:  // locks
            cap(0.5f);
            for (int i = 0; i < 13; ++i) {
                // From 62 to 298 degrees, where 0 is straight ahead: the locks go round the back
                // and leave the face open. The sine varies their length without making it change
                // between calls.
                const float a = radians(62 + 19.7f * float(i)),
                            stray = 0.4f * std::sin(2.4f * float(i));
                const Vec out{std::cos(a), 0, std::sin(a)}, crown{-0.5f, 4.2f, 0};
                const Vec ear = Vec{-0.5f, 0.8f, 0} + out * 4.9f;
                cone(crown + out * 2.2f, ear, 0.75f, 0.8f, 0.12f);
                cone(ear, Vec{-0.5f, -6.4f + stray, 0} + out * (5.4f + stray), 0.8f, 0.62f, 0.12f);
            }
            break;
        default:  // tousled
            cap(0.7f);
            for (int i = 0; i < 11; ++i) {
                const float a = radians(-70 + 14.0f * float(i)), stray = std::sin(3.1f * float(i));
                cone({2.6f, 4.8f + 0.2f * stray, 3.6f * std::sin(a)},
                     {4.5f - 1.6f * std::abs(std::sin(a)), 3.2f + 0.6f * stray,
                      4.4f * std::sin(a) + 0.9f},
                     1.3f, 0.35f, 0.3f);
                // Odd strands get a second tuft farther back, so the crown is tousled as well as
                // the fringe.
                if (i % 2)
                    cone({0, 5.0f, 4 * std::sin(a)},
                         {-0.4f, 6.5f + 0.4f * stray, 4.5f * std::sin(a) + 0.8f}, 1.4f, 0.4f, 0.4f);
            }
    }
    return f;
}

// Strands of many widths, from -1 in the gaps to 1.
static float strands(float across) {
    // The weights add up to 1, which keeps the sum between -1 and 1.
    return 0.5f * std::sin(across) + 0.3f * std::sin(2.3f * across + 1.3f) +
           0.2f * std::sin(4.1f * across + 0.7f);
}

float hairGrain(int style, Vec q) {
    switch (style) {
        case 1: return 0.18f * std::sin(q.z * 8 + q.y * 3) * std::sin(q.y * 9 - q.z * 2 + q.x * 5);
        case 2:
            if (q.y + flatTopSlope * q.x > flatTop - 0.1f) return 0;  // the ends of the hair
            return 0.22f * strands(q.z * 4 + q.x * 3);
        case 3: return 0.05f;
        case 4: return 0.25f * strands(q.z * 7 + q.y);
        case 5: return 0.14f * strands(std::atan2(q.z - 0.4f, 7.2f - q.y) * 8);  // to the knot
        case 6:
            return q.y > 3.4f ? 0.25f * strands(std::atan2(q.z, q.x) * 9)
                              : 0.15f * std::sin(q.y * 5 + q.z * 4);
        default:
            return 0.18f * strands(std::atan2(q.z, q.y + 5) * 20 + 1.5f * std::sin(q.y * 1.5f));
    }
}

bool hairGrows(int style, Vec q) {
    const float z = std::abs(q.z);
    const float ragged = 0.14f * std::sin(q.z * 3.7f + 1) + 0.12f * std::sin(q.z * 8.3f);
    if (style == 3) {  // the face looks out of a ball of curls
        const float up = q.y + 0.9f;
        // The opening is an oval about 3.9 to each side and 4.7 up and down from y = -0.9; the
        // sine makes its edge uneven.
        return q.x <= 0.5f || z * z / 15 + up * up / 22 + 0.05f * std::sin(q.y * 5 + q.z * 3) >= 1;
    }
    if (style == 4) return z <= 1.3f && q.y >= 2.4f;
    if (style == 6 && q.y < 2.6f && z > 3.4f) return true;
    if (style == 7 && q.x > 1 && q.y > 2.0f + ragged * 2) return true;
    // Over the forehead, down before the ears, and round the neck.
    const float line = z < 2.6f ? 3.8f - 0.2f * z * (2.4f - z) : 3.8f - (z - 2.6f) * 3.6f;
    return q.y > (q.x > 0.6f ? std::max(line, -0.8f) + ragged : q.x > -0.6f ? -0.9f : -3.2f);
}

// ---- Colours ----

const Ramp& rampOf(unsigned paint) {
    // facePaint gives one bit for a place, but a pixel can gather several when the style's share
    // is low. The first match then decides, ink before the rest.
    if (paint & Ink) return inkRamp;
    if (paint & White) return whiteRamp;
    if (paint & Whiskers) return whiskerRamp;
    if (paint & Lips) return lipRamp;
    return paint & Stubble ? stubbleRamp : skinRamp;
}
