// The large icons of the old computer: desktop, shop, dark web and casino.

#include "../families.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// The thing keeps to the upper 50 rows; under it lies the plate for its caption.
static std::vector<Image> captioned(std::initializer_list<void (*)(const Pen&)> things) {
    // One image for each painter, in the order given, which becomes the frame number.
    std::vector<Image> icons;
    for (const auto paint : things) {
        // The pen stands at 32 - 7 = 25, the middle of the upper 50 rows. The reference holds
        // until the next emplace_back, so it must not outlive this round.
        Image& on = icons.emplace_back(icon(64, 64, [&](const Pen& pen) { paint(pen.at(0, -7)); }));
        // The plate is painted after the thing and covers whatever hangs down too far. Ink fills
        // rows 49 to 63, and the slab inside it leaves a rim of one pixel.
        on.rect(0, 49, 64, 15, ink);
        Pen{on}.slab(1, 50, 62, 13, stuff::paper);
    }
    return icons;
}

static void inbox(const Pen& pen) {
    pen.shape({{-21, 0}, {21, 0}, {26, 11}, {-26, 11}}, navy);
    envelope(pen.at(2, -8, 0.9).turned(0.16));
    envelope(pen.at(-1, 0).turned(-0.08));
    // The front of the tray comes after the envelopes and hides their lower edges, so they seem to
    // stand in it.
    pen.slab(-26, 10, 52, 11, tones::blue);
    pen.slab(-7, 13, 14, 5, stuff::paper);
}

static void onlineShop(const Pen& pen) {
    parcel(pen.at(10, -9, 0.7));
    glove(pen.at(-3, -10, 1.6).turned(-0.3), tones::red);
    // Dark inside of the trolley, drawn over the goods so that they stick out at the top.
    pen.shape({{-14, -6}, {21, -6}, {17, 10}, {-10, 10}}, slate);
    trolley(pen.at(0, 2, 1.1));
}

static void jobsBoard(const Pen& pen) {
    briefcase(pen.at(-4, 1, 1.1));
    hardHat(pen.at(14, 14, 0.75));
}

static void licenceDesk(const Pen& pen) {
    licenceCard(pen.at(-27, -19, 0.22), Licence::amateur);
    rosette(pen.at(18, 7, 0.7), stuff::gilt, tones::red);
}

static void products(const Pen& pen) {
    bottle(pen.at(15, 20, 3), tones::blue);
    shoppingBag(pen.at(-7, 0), tones::red);
}

static void drugs(const Pen& pen) {
    pillBottle(pen.at(-7, 0, 1.05));
    capsule(pen.at(17, 5).turned(-1), tones::red);
    capsule(pen.at(12, 17), tones::blue);
}

static void loadedGlove(const Pen& pen) {
    glove(pen.at(-8, 1, 2.7), relit(tones::red, 1));
    const Pen horseshoe = pen.at(14, 8).turned(0.3);
    // The arc covers 280 degrees and leaves out those from 230 to 310, which is the top, so the
    // horseshoe opens upwards before it is turned.
    horseshoe.line(arc(0, 0, 9, 11, -50, 230), chalk, 5);
    for (const Point& nail : Points{{-9, -1}, {9, -1}, {-6, 8}, {6, 8}})
        horseshoe.oval(nail.x, nail.y, 1, 1, slate);
}

static void dicePair(const Pen& pen) {
    die(pen.at(11, -7, 1.1).turned(0.4));
    die(pen.at(-10, 6, 1.25).turned(-0.2));
    coin(pen.at(17, 15, 1.1));
}

static void twoCards(const Pen& pen) {
    playingCard(pen.at(-10, 0).turned(-0.25), true);
    playingCard(pen.at(10, 0).turned(0.2), false);
}

static void slotMachine(const Pen& pen) {
    pen.line({{18, 8}, {25, 6}, {25, -12}}, fog, 2);
    pen.ball(25, -14, 4, 4, tones::red);
    // The half oval ends at -12, one below the upper edge of the case, which is drawn later and
    // closes the joint.
    pen.shape(arc(-3, -12, 18, 11, 180, 360), gold);
    pen.star(-3, -17, 5, white);
    pen.slab(-24, -13, 43, 35, stuff::gilt);
    pen.rect(-22, -9, 39, 20, night);
    // Reels 11 wide and 13 apart fill the window from -22 to 17, with gaps of 2 between them and 1
    // at either end.
    for (int x : {-21, -8, 5})
        pen.rect(x, -8, 11, 18, white), pen.line({{x + 2, -4}, {x + 8, -4}, {x + 4, 6}}, red, 2);
    pen.rect(-14, 15, 22, 4, umber);
}

static void fightBet(const Pen& pen) {
    banknote(pen.at(0, 11, 1.1));
    glove(pen.at(-13, -9, 1.7).turned(1.2), relit(tones::red, 1));
    glove(pen.at(13, -9, 1.7).flipped().turned(1.2), relit(tones::blue, 1));
    sparkle(pen.at(0, -17), white);
}

// Not static like the painters, so the images can also be had without a shelf.
std::vector<Image> desktopIcons() {
    return captioned({inbox, onlineShop, hatAndShades, jobsBoard});
}

void drawDesktop(const Shelf& shelf) {
    shelf.put("sComputerIcons", desktopIcons());
    // dish() also wants to know which dish, so a lambda turns it into a painter that takes just a
    // pen.
    shelf.put("sShopIcons",
              captioned({licenceDesk,
                         [](const Pen& pen) { dish(pen.at(0, -1, 0.85), Dish::roastChicken); },
                         products}));
    shelf.put("sDarkWebIcons", captioned({drugs, loadedGlove, dicePair}));
    shelf.put("sGamblingIcons", captioned({twoCards, slotMachine, fightBet}));
}

}  // namespace career
