/*
 * Draws boxing gear, clothes and fighters out of simple shapes laid over one another. A Pen
 * carries place, turn, scale and mirroring, so the same coordinates serve wherever the caller sets
 * it down; y runs downwards. What is drawn later covers what came before, so the order of calls is
 * the depth of the picture: shadows and far parts first, trim and near parts last. Tones are
 * indexed from dark at 0 to light at 4. Larger pieces reuse smaller ones, as fightBill does with
 * boxerInGuard, which in turn calls glove.
 */
#include "gear.h"

#include "lighting.h"

namespace career {
using namespace pal;

// The cuff goes down first and the mitt overlaps its top. The mitt's lower end reaches -0.6 + 4 =
// 3.4, just short of the cream band at 3.6, so moving either hides part of the band.
void glove(const Pen& pen, const Tones& t) {
    pen.tube(-3.4, 2, 6.8, 5.4, t);
    pen.rect(-3.4, 3.6, 6.8, 1.6, cream);
    pen.rect(1.6, 3.6, 1.8, 1.6, sand);
    pen.limb({0.4, -2.8, 4.8}, {0, -0.6, 4}, t);
    pen.limb({-4.4, -1.2, 1.9}, {-2.8, 1.2, 1.9}, t);
    pen.curve({{-3.2, -3}, {-2.2, -1.4}, {-1.4, 0.8}}, t[1]);
}

void fist(const Pen& pen, const Tones& t) {
    pen.tube(-9, 8, 19, 14, t);
    pen.cushion({{-17, -10}, {17, -10}, {17, 8}, {8, 16}, {-9, 16}, {-17, 6}}, t);
    // Drawn from right to left so that each finger overlaps the one before: they stand 8.2 apart
    // but are 8.8 wide at the knuckle. The comparison counts as 0 or 1, which puts finger 1
    // highest at -13, fingers 0 and 2 at -12 and finger 3 at -10.
    for (int finger = 3; finger >= 0; --finger)
        pen.limb({-12 + finger * 8.2, -13 + (finger == 3 ? 3 : finger != 1), 4.4},
                 {-11 + finger * 7.8, -2, 4}, t);
    pen.limb({-15, 5, 4.6}, {0, 5, 3.8}, t);
}

// Angles are in radians, so 2.95 is a little short of a half turn and the cuffs point up at the
// hook. The laces end 6 above the middle of each glove, inside the cuff that is drawn over them.
void hungGloves(const Pen& pen, const Tones& t) {
    pen.line({{-4, 11}, {0, 0}, {4, 15}}, canvas);
    glove(pen.at(5, 21).turned(2.95), relit(t, -1));
    glove(pen.at(-5, 17).flipped().turned(2.95), t);
    pen.rect(-1, -1, 2, 2, fog);
}

void heavyBag(const Pen& pen, const Tones& t, double chain, bool taped) {
    pen.rect(-0.5, 0, 1, chain, steel);
    // Links are laid upwards from the bag, so a chain of another length still meets it: 20 gives
    // links at 18, 14, 10, 6 and 2.
    for (double y = chain - 2; y > 0; y -= 4)
        pen.rect(-1.5, y, 3, 2, slate), pen.rect(-1.5, y, 1, 1, mist);
    // From here 0 is the top of the bag, and -10 is the end of the chain, where the four straps
    // meet.
    const Pen bag = pen.at(0, chain + 10);
    for (double x : {-9.0, -3.0, 3.0, 8.0}) bag.line({{0, -10}, {x, 0}}, x < 0 ? mist : steel);
    bag.ball(0, 48, 11, 6, {t[0], t[1], t[2], t[2], t[3]});
    bag.tube(-11, 1, 22, 47, t);
    bag.oval(0, 1, 11, 2, t[1]);
    bag.rect(-7, 8, 1.2, 14, t[4]);
    for (double y : {5.0, 44.0}) bag.curve({{-11, y}, {0, y + 3}, {10, y}}, t[0]);
    if (!taped) return bag.star(-0.5, 22, 6, cream);
    // Turning about the bag's top swings a wrap some 20 down sideways by about 20 x 0.1 = 2.
    // Starting at -9 and -13 instead of -11 takes that back and keeps both wraps over the bag.
    for (double y : {19.0, 26.0})
        bag.turned(y > 20 ? -0.08 : 0.1).tube(y > 20 ? -13 : -9, y, 22, 5, tones::steel);
}

void speedBag(const Pen& pen) {
    pen.rect(-1, 3, 2, 4, mist);
    pen.limb({0, 8, 1.6}, {0, 17, 6}, tones::red);
    pen.curve({{0, 8}, {3, 16}, {1, 22}}, maroon);
    pen.slab(-17, 0, 34, 4, tones::wood);
}

void skippingRope(const Pen& pen) {
    // One curve passes over the hook twice, at the two points with y = -3. Its ends at (-3, 24)
    // and (6, 27) are where the handles go, so they have to move together.
    pen.curve({{-3, 24}, {-3, 8}, {0, -3}, {6, 18}, {3, 38}, {-7, 30}, {-1, -3}, {3, 10}, {6, 27}},
              canvas);
    pen.tube(-4, 24, 3, 8, tones::red);
    pen.tube(5, 27, 3, 8, tones::red);
}

// The back half shows 2 to the right of the front and 3 below it. The stripes are measured up from
// the hem, so they stay there whatever the length.
void towel(const Pen& pen, double length, Colour stripe) {
    pen.rect(-3, 1, 10, length + 2, mist);
    pen.tube(-6, 0, 11, length, stuff::paper);
    for (double up : {3.0, 6.0}) pen.rect(-6, length - up, 11, 1.2, stripe);
}

void robe(const Pen& pen, const Tones& t, Colour trim) {
    pen.curve({{0, 5}, {0, 1}, {2, -1}, {3, 2}}, fog);
    // The sleeves come before the body, which hides their inner edges; the belt comes after the
    // trim, which would otherwise run across it.
    for (const Pen& side : {pen, pen.flipped()}) {
        side.cushion({{4, 6}, {15, 8}, {21, 36}, {21, 39}, {11, 40}, {9, 30}}, t, 2);
        side.line({{13, 38}, {20, 37}}, trim, 2);
    }
    pen.cushion({{-12, 6}, {12, 6}, {10, 34}, {15, 62}, {15, 64}, {-15, 64}, {-15, 62}, {-10, 34}},
                t, 3);
    for (double x : {-7.0, 6.0}) pen.line({{x * 0.6, 38}, {x * 1.2, 61}}, t[1]);
    pen.shape({{-5, 5}, {5, 5}, {0, 22}}, t[0]);
    pen.line({{-5, 6}, {1, 26}, {1, 62}}, trim, 2);
    pen.line({{5, 6}, {0, 22}}, trim, 2);
    pen.rect(-10, 33, 20, 2.4, trim);
    pen.line({{-5, 46}, {-3, 35}, {-1, 43}}, trim);
}

void trunks(const Pen& pen, const Tones& t, Colour band) {
    pen.shape({{-8, 0}, {8, 0}, {11, 18}, {2, 19}, {0, 11}, {-2, 19}, {-11, 18}}, t[2]);
    pen.shape({{4, 0}, {8, 0}, {11, 18}, {6, 18.5}}, t[1]);
    pen.line({{-4, 5}, {-6, 16}}, t[3], 2);
    pen.line({{-8, 3}, {-10, 17}}, band);
    pen.rect(-8, 0, 16, 4, band);
}

void boot(const Pen& pen, const Tones& t) {
    pen.shape({{-4, -15}, {2, -15}, {2, -6}, {8, -3}, {8, 0}, {-4, 0}}, t[2]);
    pen.rect(-4, -15, 2, 14, t[3]);
    pen.rect(-4, -1, 12, 1, chalk);
    for (int y = -13; y < -4; y += 2) pen.rect(0, y, 2, 1, chalk);
}

void kitBag(const Pen& pen, const Tones& t) {
    pen.shadow(2, 0, 22, 3);
    pen.cushion({{-19, -14}, {0, -17}, {19, -14}, {20, 1}, {0, 1}, {-20, 1}}, t, 3);
    pen.line({{-14, -13}, {14, -13}}, t[0]);
    pen.curve({{-8, 0}, {-8, -16}, {-4, -22}, {4, -22}, {8, -16}, {8, 0}}, canvas, 1.6);
    pen.star(0, -6, 4, cream);
}

void dumbbell(const Pen& pen, const Tones& t) {
    pen.rect(-10, -1, 20, 2, fog);
    pen.rect(-10, 0, 20, 1, steel);
    // slab takes its left edge, so -6.5 and 3.5 are mirror images for a plate 3 wide. The smaller
    // plates begin where these end.
    for (double x : {-6.5, 3.5}) pen.slab(x, -5, 3, 10, t);
    for (double x : {-9.0, 6.5}) pen.slab(x, -3.5, 2.5, 7, t);
}

void medicineBall(const Pen& pen) {
    pen.shadow(2, 0, 9, 2);
    pen.ball(0, -7, 8, 7.5, tones::leather);
    pen.curve({{1, -14}, {-5, -8}, {0, -1}}, umber);
    pen.curve({{2, -14}, {6, -8}, {2, -1}}, soot);
}

void bucket(const Pen& pen) {
    pen.shadow(2, 0, 9, 2);
    pen.shape({{-7, -13}, {7, -13}, {5, 0}, {-5, 0}}, steel);
    pen.shape({{-6, -13}, {-2, -13}, {-2, 0}, {-4, 0}}, mist);
    pen.shape({{4, -13}, {7, -13}, {5, 0}, {3, 0}}, slate);
    pen.oval(0, -13, 7.4, 2.4, fog);
    pen.oval(0, -13, 6, 1.4, navy);
    pen.curve({{-7, -12}, {0, -3}, {6, -12}}, fog);
}

// The far leg and the rung lie behind the front legs, and the seat covers the tops of the legs.
// Two ovals 1.5 apart give the seat its thickness.
void stool(const Pen& pen, const Tones& t) {
    pen.shadow(2, 0, 14, 2.5);
    pen.line({{1, -19}, {2, -3}}, t[0], 2);
    pen.rect(-8, -8, 16, 1.6, t[1]);
    pen.line({{-6, -19}, {-9, 0}}, t[2], 2.2);
    pen.line({{6, -19}, {9, 0}}, t[1], 2.2);
    pen.oval(0, -19, 11, 3, t[1]);
    pen.oval(0, -20.5, 11, 2.6, t[3]);
}

void bottle(const Pen& pen, const Tones& t) {
    pen.tube(-1.2, -12, 2.4, 4, t);
    pen.limb({0, -7.4, 2.5}, {0, -3, 2.5}, t);
    pen.tube(-2.5, -7, 5, 7, t);
    pen.tube(-1.5, -13, 3, 1.6, stuff::paper);
    pen.tube(-2.5, -6, 5, 3.4, {sand, canvas, cream, white, white});
    // Left out at scale 1.5 and below, where the mark would be no more than 3 pixels across.
    if (pen.scale > 1.5) pen.oval(-0.2, -4.3, 1, 1, t[2]);
}

void cup(const Pen& pen, const Tones& t) {
    for (double x : {-6.5, 6.5}) pen.ring(x, -16, 3.6, 4, t[x < 0 ? 3 : 1], 1.2);
    pen.tube(-1.3, -11, 2.6, 7, t);
    // The ball reaches from -27.5 to -9.5, but the box begins at -21, so only a bowl is left. The
    // rim drawn next covers the straight cut.
    within(pen, box(-8, -21, 16, 13), [&](const Pen& bowl) { bowl.ball(0, -18.5, 6.5, 9, t); });
    pen.rect(-7, -22, 14, 1.4, t[4]);
    pen.tube(-3.5, -5.4, 7, 1.6, t);
    pen.slab(-5.5, -4, 11, 4, tones::leather);
    pen.rect(-2.5, -2.8, 5, 1.4, t[3]);
}

void medal(const Pen& pen, Colour ribbon) {
    pen.line({{0, 0}, {-2, 5}, {0, 12}, {2, 5}, {0, 0}}, ribbon);
    pen.ball(0.5, 14, 3, 3, stuff::gilt);
}

void heart(const Pen& pen, const Tones& t) {
    const Points lobes = {{0, -4}, {0, -4}, {4, -10}, {11, -7},  {10, 1},
                          {0, 10}, {0, 10}, {-10, 1}, {-11, -7}, {-4, -10}};
    pen.cushion(lobes, t, 3);
}

// The far arm is one step darker and lies behind the body; the near arm crosses it. The two limbs
// of an arm share their elbow, point and radius alike, so a change to one end must be made to the
// other.
void boxerInGuard(const Pen& pen, const Tones& skin, const Tones& gloves) {
    pen.limb({5, -25, 3.6}, {14, -18, 2.8}, relit(skin, -1));
    pen.limb({14, -18, 2.8}, {17, -27, 2.4}, relit(skin, -1));
    pen.limb({-1, -22, 9}, {-1, -5, 6.6}, skin);
    pen.tube(-8, -4, 14, 4, stuff::paper);
    pen.limb({0, -30, 3}, {2, -35, 3}, skin);
    pen.limb({1.5, -39, 5}, {3, -35, 4}, skin);
    pen.shape({{-4, -37}, {-4, -43}, {1, -45}, {6, -43}, {6, -41}, {0, -41}, {-1, -37}}, soot);
    pen.rect(3, -39, 3, 1, soot);
    pen.rect(4, -34, 2, 1, skin[0]);
    pen.limb({-5, -24, 4.4}, {-1, -13, 3}, skin);
    pen.limb({-1, -13, 3}, {7, -21, 2.6}, skin);
    glove(pen.at(18, -32, 0.9).turned(0.25), gloves);
    glove(pen.at(9, -25, 0.95).turned(0.6), gloves);
}

void fightBill(const Pen& pen, const Tones& ground, bool two) {
    pen.rect(0, 0, 30, 42, canvas);
    within(pen, box(2, 2, 26, 28), [&](const Pen& print) {
        print.rect(2, 2, 26, 28, ground[1]);
        // Eight turns of 0.785 make a full circle. A ray is 12 wide at a distance of 30, about
        // half its eighth, so rays and gaps look alike. They run past the print, and the clip cuts
        // them off.
        for (int ray = 0; ray < 8; ++ray)
            print.at(15, 16).turned(ray * 0.785).shape({{0, 0}, {30, -6}, {30, 6}}, ground[2]);
        // Leaves only the lambda: the lines of print below are still drawn for a single boxer.
        if (!two) return boxerInGuard(print.at(12, 35, 0.68), tones::fairSkin, tones::red);
        boxerInGuard(print.at(5, 31, 0.5), tones::fairSkin, tones::red);
        boxerInGuard(print.at(25, 31, 0.5).flipped(), tones::darkSkin, tones::blue);
    });
    for (double x : {3.0, 17.0}) pen.rect(x, 32, 10, 3, ground[1]);
    pen.rect(14, 33, 2, 1, umber);
    pen.rect(6, 37, 18, 1, leather);
    pen.rect(9, 39, 12, 1, leather);
}

}  // namespace career
