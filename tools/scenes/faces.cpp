/*
 * Paints a talking head in layers from back to front, so the order of calls in drawBust decides
 * what hides what. A Pencil turns the measures of the head into pixels, and the helpers for
 * clothes, hair and hat draw through it and pick their shapes from Face. drawMouth makes its own
 * Pencil, so it can be called alone, with the same middle, face and scale, to lay another mouth on
 * a finished bust.
 */
#include "faces.h"

#include <cmath>

using namespace pal;

// Draws in the measures of a head that is 28 wide, round its middle.
struct Pencil {
    Image& on;
    Point middle;
    double scale;

    // 0 is the middle of the face, and y grows downwards. With middle.x 100 and scale 2, the
    // head's left edge at -14 lands on 72.
    double x(double v) const { return middle.x + v * scale; }
    double y(double v) const { return middle.y + v * scale; }
    // At least one pixel, so that thin lines don't vanish on small heads: 1 at scale 0.4 would
    // round to 0.
    int length(double v) const { return std::max(1, int(std::lround(v * scale))); }

    void rect(double left, double top, double w, double h, Colour c) const {
        on.rect(int(std::lround(x(left))), int(std::lround(y(top))), length(w), length(h), c);
    }
    // The :: inside reaches the free function; without it the name would mean this method.
    void limb(Disc a, Disc b, const Tones& t) const {
        ::limb(on, {x(a.x), y(a.y), a.r * scale}, {x(b.x), y(b.y), b.r * scale}, t);
    }
    void ball(double px, double py, double rx, double ry, const Tones& t) const {
        ::ball(on, {x(px), y(py)}, rx * scale, ry * scale, t);
    }
    void line(double x0, double y0, double x1, double y1, Colour c, double thick = 1) const {
        on.line(x(x0), y(y0), x(x1), y(y1), c, length(thick));
    }
    void polygon(const std::vector<Point>& corners, Colour c) const {
        std::vector<Point> moved;
        for (const Point& p : corners) moved.push_back({x(p.x), y(p.y)});
        on.polygon(moved, c);
    }
};

// Lays shoulders, arms and trunk, then the neck over the fabric, and then what tells one garment
// from another. Order matters within a case too: the tie covers the shirt, and the fronts of the
// jacket cover the edges of both.
static void clothes(const Pencil& p, const Face& f) {
    const double wide = f.heavy ? 26 : 22;
    const Tones& t = f.fabric;
    p.limb({-wide + 4, 40, 10}, {wide - 4, 40, 10}, t);
    p.limb({-wide, 46, 9}, {-wide - 3, 80, 9}, t);
    p.limb({wide, 46, 9}, {wide + 3, 80, 9}, t);
    p.limb({0, 48, wide - 3}, {0, 84, wide - 2}, t);
    p.limb({-3, 22, 7.5}, {-3, 32, 8.5}, f.skin);
    p.limb({3, 22, 7.5}, {3, 32, 8.5}, f.skin);
    p.rect(-8, 21, 16, 3, f.skin[0]);
    switch (f.cloth) {
        case Face::tracksuit:
            p.polygon({{-11, 29}, {-5, 30}, {0, 44}, {-1, 84}, {-3, 84}, {-4, 46}}, t[0]);
            p.polygon({{11, 29}, {5, 30}, {0, 44}, {1, 84}, {3, 84}, {4, 46}}, t[0]);
            p.line(0, 44, 0, 84, f.second[2]);
            p.limb({-10, 30, 2.6}, {-4, 40, 2.2}, t);
            p.limb({10, 30, 2.6}, {4, 40, 2.2}, t);
            for (int side : {-1, 1})
                p.line(side * (wide + 2), 38, side * (wide + 5), 84, f.second[3], 2);
            break;
        case Face::shirtAndTie:
            p.polygon({{-9, 29}, {9, 29}, {5, 60}, {-5, 60}}, f.second[3]);
            p.polygon({{-2, 33}, {2, 33}, {4, 66}, {0, 72}, {-4, 66}}, red);
            p.polygon({{-3, 31}, {3, 31}, {2, 36}, {-2, 36}}, scarlet);
            p.polygon({{-9, 28}, {-12, 34}, {-3, 66}, {0, 84}, {-6, 84}, {-17, 38}}, t[1]);
            p.polygon({{9, 28}, {12, 34}, {3, 66}, {0, 84}, {6, 84}, {17, 38}}, t[1]);
            p.line(-9, 28, -2, 66, t[3]);
            p.line(9, 28, 2, 66, t[0]);
            break;
        case Face::cardigan:
            p.polygon({{-8, 29}, {8, 29}, {0, 54}}, f.second[2]);
            p.line(-8, 29, 0, 54, t[0], 2);
            p.line(8, 29, 0, 54, t[0], 2);
            p.line(0, 54, 0, 84, t[0], 2);
            for (int y = 58; y < 84; y += 8) p.rect(2, y, 2, 2, f.second[3]);
            break;
        case Face::tee:
            p.ball(0, 31, 9, 4, f.skin);
            p.line(-9, 31, 0, 35.5, t[0]);
            p.line(9, 31, 0, 35.5, t[0]);
            break;
        case Face::coat:
            p.polygon({{-7, 29}, {7, 29}, {0, 48}}, f.second[1]);
            p.polygon({{-8, 26}, {-16, 32}, {-4, 60}, {-1, 48}}, t[3]);
            p.polygon({{8, 26}, {16, 32}, {4, 60}, {1, 48}}, t[1]);
            break;
    }
    // Comes after the switch, so the towel lies over whichever garment was drawn. Its ends hang
    // unevenly, at 66 and 60, and the stripes start 8 above them.
    if (f.towel) {
        p.limb({-14, 30, 4.5}, {-15, 66, 5}, tones::chalk);
        p.limb({14, 30, 4.5}, {15, 60, 5}, tones::chalk);
        p.rect(-20, 58, 11, 2, scarlet);
        p.rect(10, 52, 11, 2, scarlet);
    }
}

// The hair that belongs behind, painted before clothes, ears and skull. The bun's middle is at -20
// and the skull reaches up to -19, so the lower part of the bun disappears behind the head.
static void hairBehind(const Pencil& p, const Face& f) {
    if (f.style == Face::longHair || f.style == Face::surfer) {
        p.limb({-7, -4, 12}, {-9, 22, 9}, f.hair);
        p.limb({7, -4, 12}, {9, 22, 9}, f.hair);
    }
    if (f.style == Face::bun) p.ball(0, -20, 6, 6, f.hair);
}

// The hair in front, painted after the face. Bun and long hair share one shape here; hairBehind
// tells them apart.
static void hairBefore(const Pencil& p, const Face& f) {
    const Tones& h = f.hair;
    switch (f.style) {
        case Face::bald: p.rect(-6, -14, 5, 1, f.skin[4]); break;
        case Face::ring:
            p.limb({-13, -3, 2.6}, {-12.5, 3, 2.4}, h);
            p.limb({13, -3, 2.6}, {12.5, 3, 2.4}, h);
            p.rect(-6, -14, 5, 1, f.skin[4]);
            break;
        case Face::cropped:
            p.limb({-7, -11, 6.6}, {7, -11, 6.6}, h);
            p.rect(-14, -8, 3, 7, h[1]);
            p.rect(11, -8, 3, 7, h[0]);
            break;
        case Face::parted:
            p.limb({-8, -12, 6.4}, {7, -13, 7}, h);
            p.polygon({{-6, -13}, {13, -12}, {14, -4}, {8, -8}, {-3, -8}}, h[2]);
            p.line(-6, -17, -5, -9, h[0]);
            p.rect(-14, -8, 3, 8, h[1]);
            p.rect(11, -8, 3, 8, h[0]);
            break;
        case Face::curls:
            // Seven curls follow the round of the skull: the middle one sits at -12, the outer
            // ones at -12 + 3 * 1.6 = -7.2. Five more lie on top.
            for (int k = -3; k <= 3; ++k) p.ball(k * 4.4, -12 + std::abs(k) * 1.6, 4.4, 4.6, h);
            for (int k = -2; k <= 2; ++k) p.ball(k * 4.6, -17 + std::abs(k), 4, 4, h);
            break;
        case Face::slick:
            p.limb({-6, -12, 6.6}, {8, -12, 6.2}, h);
            for (int k = 0; k < 4; ++k) p.line(-9 + k * 5, -9, -5 + k * 4, -18, h[k % 2 ? 4 : 1]);
            break;
        case Face::bun:
        case Face::longHair:
            p.limb({-7, -12, 6.4}, {7, -12, 6.4}, h);
            p.limb({-12, -9, 3.4}, {-13.5, 6, 2.6}, h);
            p.limb({12, -9, 3.4}, {13.5, 6, 2.6}, h);
            break;
        case Face::surfer:
            p.limb({-7, -12, 6.6}, {7, -12, 6.8}, h);
            // The strands sweep to the left, and the outer ones end higher, at -7 against -5 in
            // the middle.
            for (int k = -2; k <= 2; ++k)
                p.limb({k * 5, -11, 3}, {k * 5 - 3, -5 - std::abs(k), 1.6}, h);
            p.limb({-12, -9, 3.6}, {-14, 14, 3}, h);
            p.limb({12, -9, 3.6}, {14, 14, 3}, h);
            break;
    }
}

static void hat(const Pencil& p, const Face& f) {
    const Tones& t = f.hatCloth;
    switch (f.hat) {
        case Face::none: break;
        case Face::flatCap:
            p.limb({-9, -13, 6}, {8, -14, 7}, t);
            // The peak takes the tones one step darker, so that it stands out against the crown.
            p.limb({-12, -8.5, 2.4}, {12, -8.5, 2.4}, {t[0], t[0], t[1], t[2], t[3]});
            p.rect(-1, -21, 3, 2, t[0]);
            break;
        case Face::cap:
            p.limb({-6, -13, 8}, {6, -13, 8}, t);
            p.limb({-13, -8, 2}, {15, -7, 2.2}, {t[0], t[0], t[1], t[2], t[3]});
            // star isn't a method of Pencil, so its place and size are converted here.
            star(p.on, p.x(0), p.y(-14), 4 * p.scale, 1, t[4]);
            break;
        case Face::woolly:
            p.limb({-6, -13, 8}, {6, -13, 8}, t);
            p.limb({-12, -8, 3}, {12, -8, 3}, t);
            p.ball(0, -22, 3.4, 3.2, t);
            break;
        case Face::headset:
            p.line(-15, -2, -12, -16, slate, 2);
            p.line(15, -2, 12, -16, slate, 2);
            p.line(-12, -16, 12, -16, steel, 2);
            p.rect(-18, -4, 5, 9, slate);
            p.rect(13, -4, 5, 9, night);
            p.line(-15, 5, -6, 13, steel);
            p.rect(-7, 11, 4, 3, ink);
            break;
    }
}

// Nothing is wiped first: a shut mouth laid over a wide one leaves the edges of the wide one
// showing.
void drawMouth(Image& on, Point middle, const Face& f, double scale) {
    const Pencil p{on, middle, scale};
    // Mixing leaves the palette; snapped brings the lip back to it.
    const Colour dark = f.skin[0], lip = snapped(mixed(f.skin[1], red, 0.35));
    switch (f.mouth) {
        case Face::shut:
            p.rect(-5, 12, 10, 1, dark);
            p.rect(-4, 13, 8, 1, lip);
            break;
        case Face::smile:
            p.polygon({{-7, 10.5}, {7, 10.5}, {4, 15}, {-4, 15}}, white);
            p.line(-7, 10, 7, 10, dark);
            p.line(-4, 15, 4, 15, lip);
            p.rect(-8, 9, 1, 2, dark);
            p.rect(7, 9, 1, 2, dark);
            break;
        case Face::open:
            // Three equal dark tones and two slightly lighter ones make the ball read as a hollow
            // instead of a lit bulge.
            p.ball(0, 13, 4.2, 3, {oxblood, oxblood, oxblood, maroon, maroon});
            p.rect(-3, 10, 6, 1, white);
            break;
        case Face::wide:
            p.ball(0, 13.5, 6, 4.6, {oxblood, oxblood, oxblood, maroon, maroon});
            p.rect(-4, 9.5, 8, 2, white);
            p.rect(-3, 16, 6, 1, coral);
            break;
        case Face::grim:
            p.rect(-5, 13, 10, 1, dark);
            p.rect(-6, 14, 2, 1, dark);
            p.rect(4, 14, 2, 1, dark);
            break;
    }
}

void drawBust(Image& on, Point middle, const Face& f, double scale) {
    const Pencil p{on, middle, scale};
    const Tones& s = f.skin;
    hairBehind(p, f);
    clothes(p, f);
    for (int side : {-1, 1}) {
        p.ball(side * 14, 1.5, 3, 4.4, s);
        // The 1 taken off on the right makes the strips mirror each other: -14 to -13 on the left,
        // 13 to 14 on the right.
        p.rect(side * 14 - (side > 0), 0, 1, 3, s[1]);
    }
    p.limb({0, -5, 14}, {0, 7, f.heavy ? 13 : 11.4}, s);
    p.limb({-3.4, 12, f.heavy ? 9 : 7.4}, {3.4, 12, f.heavy ? 9 : 7.4}, s);
    if (f.heavy) p.limb({-5, 18, 4}, {5, 18, 4}, {s[0], s[1], s[2], s[2], s[3]});

    // Eyes under brows.
    const Colour browColour = f.old ? Colour(fog) : f.style == Face::bald ? s[0] : f.hair[1];
    for (int side : {-1, 1}) {
        const double x = side * 6.2;
        p.rect(x - 3.4, -3, 7, 5, s[1]);
        p.rect(x - 2.6, -1.6, 5.2, 2.8, white);
        // look moves the pupil by 1.3, which keeps it within the white: looking right it ends at x
        // + 2.5, and the white ends at x + 2.6. Values beyond -1 and 1 would push it out.
        p.rect(x - 1 + f.look * 1.3, -1.6, 2.2, 2.8, ink);
        p.rect(x - 3, -2.4, 6, 1, s[0]);
        if (f.old) {
            p.rect(x - 2.4, 2.4, 5, 1, s[1]);
            p.line(side * 11.5, -1, side * 13.5, -2.4, s[1]);
            p.line(side * 11.5, 1, side * 13.5, 2, s[1]);
        }
        // Heights of the brow's two ends, smaller being higher. Stern drops the inner end to -3.8
        // with the outer at -6.4, sad turns the slope round, and raised lifts both to about -7.
        const double outer = f.brows == 1    ? -6.4
                             : f.brows == -1 ? -4
                             : f.brows == 2  ? -7.4
                                             : -5.4,
                     inner = f.brows == 1    ? -3.8
                             : f.brows == -1 ? -6.6
                             : f.brows == 2  ? -7
                                             : -5.2;
        // side mirrors the offsets, so that inner is the end near the nose, at 2.8 or -2.8.
        p.line(x - side * 3.4, inner, x + side * 3.6, outer, browColour, 2);
    }
    // The nose is lit from the left.
    p.rect(-1.4, -2, 1.6, 7, s[4]);
    p.rect(0.8, -2, 1.4, 7, s[1]);
    p.ball(0, 5.6, 3.4, 2.4, s);
    p.rect(-3, 7, 1.4, 1, s[0]);
    p.rect(1.8, 7, 1.4, 1, s[0]);
    if (f.old) {
        p.line(-5, 7, -7, 12, s[1]);
        p.line(5, 7, 7, 12, s[0]);
        p.rect(-6, -9.4, 12, 1, s[2]);
        p.rect(-5, -11.6, 10, 1, s[2]);
    }
    // Beard and moustache come before the mouth, or they would cover it.
    if (f.beard) {
        p.limb({-9, 9, 3.2}, {-5, 17, 4}, f.hair);
        p.limb({9, 9, 3.2}, {5, 17, 4}, f.hair);
        p.limb({-4, 18, 4}, {4, 18, 4}, f.hair);
        p.limb({-4, 9.6, 1.5}, {4, 9.6, 1.5}, f.hair);
    }
    if (f.moustache) {
        p.limb({-5.4, 10.6, 1.5}, {-0.6, 9.4, 2}, f.hair);
        p.limb({5.4, 10.6, 1.5}, {0.6, 9.4, 2}, f.hair);
    }
    drawMouth(on, middle, f, scale);
    // From here on things lie over the face: the glasses go over the front hair, and the hat comes
    // last so that its crown hides the hair beneath.
    hairBefore(p, f);
    if (f.glasses)
        for (int side : {-1, 1}) {
            const double x = side * 6.2;
            // The first round draws the top and left edges of the glass, the second the bottom and
            // right.
            for (int k = 0; k < 2; ++k) {
                p.rect(x - 4.4, k ? 2.4 : -3.6, 8.8, 1, ink);
                p.rect(x + (k ? 3.8 : -4.8), -3.6, 1, 7, ink);
            }
            p.rect(x - 3, -2.6, 2, 1, ice);
            p.line(side * 10.6, -2, side * 14, -2.4, ink);
        }
    if (f.glasses) p.rect(-1.6, -2, 3.2, 1, ink);
    hat(p, f);
}
