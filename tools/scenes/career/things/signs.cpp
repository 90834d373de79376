// The signs of the sites he visits. They have no words, so that they need no translation.

#include "../families.h"
#include "../kit/goods.h"

namespace career {
using namespace pal;

// Paints four slanted signs and one emblem that tell a place by things alone. sign() clips a plate
// to a leaning shape, then has `paint` draw the things on a picture of their own, so that they get
// an outline in the first tone of the ground before they go on the plate; an ink outline round the
// whole comes last. `paint` gets a pen at the plate's centre, and `ground` must run from dark to
// light.
template <class Paint>
static Image sign(const Tones& ground, Paint paint) {
    Image on(180, 48), things(180, 48);
    const Pen pen{on, {90, 24}};
    // The shape leans by 7 pixels and stops one short of the picture's sides, which leaves room
    // for the ink outline.
    within(pen, {{-82, -23}, {89, -23}, {82, 23}, {-89, 23}}, [&](const Pen& plate) {
        plate.rect(-90, -24, 180, 48, ground[2]);
        plate.rect(-90, -23, 180, 2, ground[3]);
        plate.rect(-90, 16, 180, 8, ground[1]);
    });
    paint(Pen{things, pen.origin});
    outline(things, ground[0]);
    on.draw(things, 0, 0);
    outline(on, ink);
    return on;
}

static void boxingGoods(const Pen& pen) {  // a glove flies out of its parcel
    parcel(pen.at(-56, 0));
    Points spring;
    // Eleven points from x -38 to 22, low and high by turns: (-38, 7), (-32, -9), (-26, 7).
    for (int turn = 0; turn < 11; ++turn) spring.push_back({-38 + turn * 6, turn % 2 ? -9 : 7});
    pen.line(spring, chalk, 2);
    pen.star(66, -1, 17, lemon);
    glove(pen.at(40, -1, 2.9).turned(1.57), tones::red);
}

static void commission(const Pen& pen) {
    laurels(pen.at(0, -1, 1.08), stuff::gilt);
    scales(pen.at(0, -3, 0.72));
    for (const Pen& side : {pen, pen.flipped()}) {
        for (int i = 0; i < 3; ++i) side.star(36 + i * 17, -3, 8 - i, white);
        for (int y : {-15, 9}) side.rect(28, y, 48, 2, gold);
    }
}

static void mealShop(const Pen& pen) {
    cloche(pen.at(0, 1, 1.25));
    fork(pen.at(-36, 0));
    knife(pen.at(36, 0));
    apple(pen.at(-62, 2, 1.15), tones::red);
    carrot(pen.at(62, 0).turned(0.5));
}

static void jobSite(const Pen& pen) {
    hardHat(pen.at(-54, 1, 1.1));
    // Three arrowheads 14 apart, paler towards the banknotes: canvas, cream, white.
    for (int x : {-22, -8, 6})
        pen.shape({{x, -12}, {x + 6, -12}, {x + 16, -1}, {x + 6, 10}, {x, 10}, {x + 10, -1}},
                  x > 0     ? white
                  : x > -10 ? cream
                            : canvas);
    banknote(pen.at(50, 2).turned(0.1));
    banknote(pen.at(53, -4).turned(-0.2));
}

static void jobEmblem(const Pen& pen) {
    cog(pen.at(0, 0, 1.5), tones::blue);
    pen.oval(0, 0, 19, 19, abyss);
    hardHat(pen.at(0, 1, 0.88));
}

void drawSigns(const Shelf& shelf) {
    shelf.put("boxnetIdent", sign(tones::blue, boxingGoods));
    shelf.put("statecomIdent", sign(stuff::denim, commission));
    shelf.put("sMealShopIdent", sign(tones::leaves, mealShop));
    shelf.put("sJobSiteIdent", sign({umber, rust, amber, orange, gold}, jobSite));
    shelf.put("sJobSiteEmblem", icon(64, 64, jobEmblem));
}

}  // namespace career
