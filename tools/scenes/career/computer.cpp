// The old computer: its wallpaper, the icons of its desktop and shops, and the signs of the sites.

#include "../props.h"
#include "families.h"
#include "furniture.h"
#include "goods.h"
#include "lighting.h"

namespace career {
using namespace pal;

// ---- The wallpaper: where he would rather be ----

static void palmTree(const Pen& pen, double lean, double high) {
    const Points trunk = rounded({{0, 0}, {lean * 0.1, -high * 0.55}, {lean, -high}}, false);
    // Each piece ends narrower than the next begins, 3.2 against 3.73 at the first joint, so the
    // trunk gets the rings of a palm.
    for (std::size_t i = 0; i + 1 < trunk.size(); ++i)
        pen.limb({trunk[i].x, trunk[i].y, 3.8 - i * 0.07},
                 {trunk[i + 1].x, trunk[i + 1].y, 3.2 - i * 0.07}, tones::leather);
    constexpr Point tips[] = {{-26, -12}, {24, -14}, {-38, 8}, {38, 6},
                              {-4, -22},  {-24, 20}, {25, 20}};
    const Pen crown = pen.at(lean, -high);
    for (const Point& tip : tips) {
        // The middle point is lifted by 14, so a leaf rises before it droops: for the tip (-38, 8)
        // the rib passes by way of (-19, -10.8).
        const Points rib = rounded({{0, 0}, {tip.x * 0.5, tip.y * 0.4 - 14}, tip}, false);
        for (std::size_t i = 2; i < rib.size(); ++i)
            crown.line({rib[i], {rib[i].x + tip.x * 0.06, rib[i].y + 4 + i % 3 * 2}},
                       i % 3 ? moss : green, 2);
        crown.line(rib, tip.x < 0 ? lime : green, 2);
    }
    for (int x : {-3, 3}) crown.ball(x, 4, 3, 3, stuff::darkWood);
}

static void island(const Pen& pen) {
    // From the water up to the dry sand, with smaller ovals over larger ones; another order would
    // bury the upper ones.
    pen.oval(0, 6, 112, 19, azure);
    pen.oval(0, 4, 92, 13, pal::sky);
    pen.ring(0, 4, 78, 11, white);
    pen.oval(0, 2, 72, 10, sand);
    pen.oval(-3, -1, 66, 9, canvas);
    pen.oval(-8, -3, 46, 5, cream);
    foliage(pen.on, pen.placed(Point{44, -9}), 20, 9, tones::leaves, 3);
    palmTree(pen.at(40, -3), 8, 62);
    // This tree starts at 22 and leans 44 to the left, so its crown is at (-22, -85), close above
    // the heavy bag at (-16, -76). Move both together.
    palmTree(pen.at(22, -1), -44, 84);
    pen.shadow(-13, 0, 12, 2);
    heavyBag(pen.at(-16, -76, 0.62), tones::red, 36);
    pen.line({{-58, 0}, {-50, -14}}, walnut, 2);  // a deck chair
    pen.line({{-60, -16}, {-50, -5}, {-38, -5}, {-36, 0}}, walnut, 2);
    pen.line({{-59, -17}, {-50, -7}, {-39, -7}}, scarlet, 2);
}

static void sailingBoat(const Pen& pen) {
    pen.shape({{0, -22}, {0, -4}, {-12, -4}}, white);
    pen.shape({{2, -18}, {10, -4}, {2, -4}}, pal::salmon);
    pen.shape({{-12, -2}, {12, -2}, {8, 2}, {-9, 2}}, maroon);
    for (int y : {4, 6}) pen.rect(-14 + y, y, 24 - y * 2, 1, pal::sky);
}

static void heapedCloud(const Pen& pen) {
    constexpr Disc puffs[] = {{-34, -2, 9}, {-19, -8, 13}, {0, -14, 17}, {20, -6, 12}, {36, -1, 9}};
    // The box ends at y 0 and cuts the puffs off flat there. The caller puts that line on the
    // horizon, so the clouds seem to rise from behind the sea.
    within(pen, box(-50, -40, 100, 40), [&](const Pen& sky) {
        for (const Disc& puff : puffs) sky.oval(puff.x, puff.y, puff.r, puff.r, white);
        // A second round, after all the white is down, or the next puff would cover the shade of
        // the one before. The shift by (3, 7) leaves a white rim at the upper left.
        for (const Disc& puff : puffs) sky.oval(puff.x + 3, puff.y + 7, puff.r, puff.r * 0.8, ice);
    });
}

static Image wallpaper() {
    constexpr int horizon = 132;
    Image on(400, 225);
    const Pen pen{on};
    skyBands(on, 0, horizon, {navy, navy, blue, blue, blue, azure, azure, pal::sky});
    heapedCloud(pen.at(96, horizon, 1.1));
    heapedCloud(pen.at(176, horizon, 0.5).flipped());
    heapedCloud(pen.at(372, horizon, 0.8));
    cloud(pen.at(180, 74), 70, pal::sky, azure);
    cloud(pen.at(40, 62), 50, azure, azure);
    skyBands(on, horizon, 225, {navy, blue, blue, blue, navy, navy});
    Dice dice(6);
    for (int wave = 0; wave < 170; ++wave) {
        // The waves lie in rows 133 to 224, the last of the picture, and get longer towards the
        // viewer: 2 pixels at the horizon, 2 + 91 / 9 = 12 at the bottom. Each takes the colour it
        // lies on, one step up, so it suits any band.
        const int down = dice.below(92), x = dice.below(400);
        pen.rect(x, horizon + 1 + down, 2 + down / 9, 1, relit(on.at(x, horizon + 1 + down), 1));
    }
    for (const Point& at : Points{{216, 92}, {228, 86}, {206, 84}})
        pen.at(at.x, at.y).line({{-4, -1}, {-2, -2}, {0, 0}, {2, -2}, {4, -1}}, white);
    sailingBoat(pen.at(140, 142));
    island(pen.at(312, 160));
    pen.shape({{176, 190}, {181, 179}, {187, 176}, {186, 190}}, mist);  // even here, a challenger
    pen.rect(172, 190, 26, 1, ice);
    return on;
}

// ---- Icons ----

// The thing keeps to the upper 50 rows; under it lies the plate for its caption.
static std::vector<Image> captioned(std::initializer_list<void (*)(const Pen&)> things) {
    std::vector<Image> icons;
    for (const auto paint : things) {
        // The reference into the vector holds until the next icon is added, so it mustn't be kept
        // beyond this round.
        Image& on = icons.emplace_back(icon(64, 64, [&](const Pen& pen) { paint(pen.at(0, -7)); }));
        // Painted after the thing, so whatever hangs below row 48 disappears behind the plate. The
        // slab is a pixel smaller on each side, which leaves an ink edge.
        on.rect(0, 49, 64, 15, ink);
        Pen{on}.slab(1, 50, 62, 13, stuff::paper);
    }
    return icons;
}

static void inbox(const Pen& pen) {
    // The back of the tray, then the letters, then its front, which hides their lower halves.
    pen.shape({{-21, 0}, {21, 0}, {26, 11}, {-26, 11}}, navy);
    envelope(pen.at(2, -8, 0.9).turned(0.16));
    envelope(pen.at(-1, 0).turned(-0.08));
    pen.slab(-26, 10, 52, 11, tones::blue);
    pen.slab(-7, 13, 14, 5, stuff::paper);
}

static void onlineShop(const Pen& pen) {
    // The goods come first, so that the inside of the trolley covers their lower parts and they
    // seem to lie in it.
    parcel(pen.at(10, -9, 0.7));
    glove(pen.at(-3, -10, 1.6).turned(-0.3), tones::red);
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
    // 280 degrees of an oval, so 80 stay open. The nails lie on the same 9 by 11 oval and have to
    // move with it.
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
    pen.shape(arc(-3, -12, 18, 11, 180, 360), gold);
    pen.star(-3, -17, 5, white);
    pen.slab(-24, -13, 43, 35, stuff::gilt);
    pen.rect(-22, -9, 39, 20, night);
    // Three reels, 11 wide and 13 apart, leave gaps of 2 in which the dark window shows. The line
    // through three points is a 7.
    for (int x : {-21, -8, 5})
        pen.rect(x, -8, 11, 18, white), pen.line({{x + 2, -4}, {x + 8, -4}, {x + 4, 6}}, red, 2);
    pen.rect(-14, 15, 22, 4, umber);
}

static void fightBet(const Pen& pen) {
    banknote(pen.at(0, 11, 1.1));
    glove(pen.at(-13, -9, 1.7).turned(1.2), relit(tones::red, 1));
    // The flip comes before the same turn as for the red glove, which makes the two mirror images
    // that meet in the middle.
    glove(pen.at(13, -9, 1.7).flipped().turned(1.2), relit(tones::blue, 1));
    sparkle(pen.at(0, -17), white);
}

// ---- The browser ----

static void arrow(const Pen& pen) {
    pen.shape({{7, 0}, {0, -7}, {0, -3}, {-6, -3}, {-6, 3}, {0, 3}, {0, 7}}, green);
    // The same arrow down to its middle line, in a lighter green: light from above.
    pen.shape({{7, 0}, {0, -7}, {0, -3}, {-6, -3}, {-6, 0}}, lime);
}

static void house(const Pen& pen) {
    pen.rect(-5, 0, 10, 7, cream);
    pen.rect(-1, 2, 3, 5, walnut);
    pen.shape({{-7.5, 1}, {0, -7}, {7.5, 1}}, scarlet);
}

static void lens(const Pen& pen) {
    pen.line({{2, 2}, {6, 6}}, amber, 2);
    pen.oval(-2, -2, 5, 5, steel);
    pen.ball(-2, -2, 3.8, 3.8, {azure, pal::sky, ice, ice, white});
}

static void basket(const Pen& pen) {
    pen.line({{-6, -5}, {-4, -5}, {-3, 3}, {5, 3}}, chalk);
    pen.shape({{-4, -4}, {7, -4}, {5, 2}, {-3, 2}}, gold);
    for (int x : {-3, 3}) pen.rect(x, 5, 2, 2, chalk);
}

static void twoPeople(const Pen& pen) {
    // The right one first, so that the left one, 2 pixels lower, stands in front.
    for (int x : {3, -3}) {
        pen.shape(arch(x - 4, x > 0 ? -1 : 1, 8, 6), x > 0 ? green : azure);
        pen.oval(x, x > 0 ? -4 : -2, 2.6, 2.8, x > 0 ? clay : peach);
    }
}

static void bell(const Pen& pen) {  // 14 wide
    pen.oval(0, 5, 2, 2, rust);
    pen.oval(0, -6, 1.2, 1.2, amber);
    pen.cushion({{-4, -6}, {4, -6}, {4.6, 2}, {7.5, 5}, {-7.5, 5}, {-4.6, 2}}, stuff::gilt, 2);
}

static void help(const Pen& pen) {
    pen.ball(0, 0, 7, 7, tones::blue);
    pen.line({{-2, -3}, {0, -4}, {3, -3}, {0, 1}}, white, 2);
    pen.rect(-1, 3, 2, 2, white);
}

static void browserIcon(Image& on, int which) {
    // The place in this table is the number of the frame. A new icon also needs a larger count
    // where drawComputer() puts "sBrowserIcons", and one put in the middle shifts those after it.
    constexpr void (*things[])(const Pen&) = {[](const Pen& pen) { arrow(pen.flipped()); },
                                              arrow,
                                              house,
                                              lens,
                                              basket,
                                              twoPeople,
                                              bell,
                                              help};
    on = icon(16, 16, things[which]);
}

static void button(Image& on, const Tones& t) {
    on.rect(0, 0, on.width, on.height, ink);
    Pen{on}.slab(1, 1, on.width - 2, on.height - 2, t);
}

static void windowButton(Image& on, int which) {
    // The order is that of the frames in "sWindowButtons".
    enum { minimise, maximise, close };
    button(on, which == close ? tones::red : tones::chalk);
    if (which == minimise) on.rect(4, 9, 6, 2, night);
    if (which == maximise) on.frame(3, 3, 8, 8, night), on.rect(3, 4, 8, 1, night);
    // Two diagonals of six pixels: one goes from (4, 4) to (9, 9), the other from (9, 4) to (4,
    // 9). That leaves 4 pixels on each side of the 14.
    for (int i = 0; which == close && i < 6; ++i)
        on.rect(4 + i, 4 + i, 1, 1, white), on.rect(9 - i, 4 + i, 1, 1, white);
}

static void checkBox(Image& on, int ticked) {
    button(on, {mist, white, white, mist, white});
    if (ticked) Pen{on}.line({{4, 7}, {6, 10}, {11, 4}}, moss, 2);
}

static void keypadKey(Image& on, int chosen) {
    button(on, tones::iron);
    on.rect(2, 27, 28, 3, night);
    // The gold covers the ink edge as well. Its numbers, like those of the dark strip, suit a key
    // of 32 by 32 and don't follow the size of the picture.
    if (chosen) on.frame(0, 0, 32, 32, gold), on.frame(1, 1, 30, 30, gold);
}

static void pointer(Image& on, int frame) {
    // There and back in single pixels: from the last frame to the first is also a step of 1, so
    // the loop doesn't jump. One entry for each of the four frames.
    constexpr int nudges[] = {0, 1, 2, 1};
    on = icon(16, 16, [&](const Pen& middle) {
        const Pen pen = middle.at(-4 - nudges[frame], -5 - nudges[frame]);
        pen.shape({{0, 0}, {9.5, 9}, {4, 9}, {0, 12}}, white);
        pen.line({{4, 8}, {6, 12}}, chalk, 2);
    });
}

static void taskbar(Image& on, int) {
    const Pen pen{on};
    // The strips follow the width of the picture, but the button and the clock's well have fixed
    // places: the well ends at 724 + 87 = 811, 17 before the end of the 828.
    pen.rect(0, 0, on.width, on.height, fog);
    pen.rect(0, 0, on.width, 1, ink);
    pen.rect(0, 1, on.width, 1, white);
    pen.rect(0, 2, on.width, 2, chalk);
    pen.rect(0, 27, on.width, 2, mist);
    pen.slab(18, 5, 30, 21, {steel, steel, chalk, white, white});
    glove(pen.at(33, 15.5, 1.1).turned(0.6), tones::red);
    pen.slab(724, 5, 87, 21, {white, white, chalk, steel, steel});  // the clock's well
}

// ---- The sites' signs ----

template <class Paint>
static Image sign(const Tones& ground, Paint paint) {
    Image on(180, 48), things(180, 48);
    const Pen pen{on, {90, 24}};
    // The plate leans: its upper edge is 7 pixels further right than its lower one. Its corners
    // keep one pixel clear of the picture's edge, which the ink outline needs.
    within(pen, {{-82, -23}, {89, -23}, {82, 23}, {-89, 23}}, [&](const Pen& plate) {
        plate.rect(-90, -24, 180, 48, ground[2]);
        plate.rect(-90, -23, 180, 2, ground[3]);
        plate.rect(-90, 16, 180, 8, ground[1]);
    });
    paint(Pen{things, pen.origin});
    // First the things alone in the darkest tone of the ground, then plate and things together in
    // ink. Whatever sticks out beyond the plate so gets the dark edge too.
    outline(things, ground[0]);
    on.draw(things, 0, 0);
    outline(on, ink);
    return on;
}

static void boxingGoods(const Pen& pen) {  // a glove flies out of its parcel
    parcel(pen.at(-56, 0));
    Points spring;
    // Eleven points in a zigzag from x -38 to 22, with y going 7, -9, 7 and so on, between the
    // parcel and the glove.
    for (int turn = 0; turn < 11; ++turn) spring.push_back({-38 + turn * 6, turn % 2 ? -9 : 7});
    pen.line(spring, chalk, 2);
    pen.star(66, -1, 17, lemon);
    glove(pen.at(40, -1, 2.9).turned(1.57), tones::red);
}

static void commission(const Pen& pen) {
    laurels(pen.at(0, -1, 1.08), stuff::gilt);
    scales(pen.at(0, -3, 0.72));
    // One half is written and the flipped pen repeats it on the other side. The stars stand at 36,
    // 53 and 70 and shrink outwards from 8 to 6.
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
    // Chevrons that get lighter to the right: the one at -22 is canvas, the one at -8 cream, the
    // one at 6 white.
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

void drawComputer(const Shelf& shelf) {
    // Painted at 400 by 225 and doubled, so its pixels are twice as large as those of the icons.
    shelf.put("sComputerBG", wallpaper().enlarged(2));
    // The order within each of these lists is the order of the pictures in the strip.
    shelf.put("sComputerIcons", captioned({inbox, onlineShop, hatAndShades, jobsBoard}));
    shelf.put("sShopIcons",
              captioned({licenceDesk,
                         [](const Pen& pen) { dish(pen.at(0, -1, 0.85), Dish::roastChicken); },
                         products}));
    shelf.put("sDarkWebIcons", captioned({drugs, loadedGlove, dicePair}));
    shelf.put("sGamblingIcons", captioned({twoCards, slotMachine, fightBet}));
    shelf.put("sBrowserIcons", 16, 16, 8, browserIcon);
    shelf.put("sWindowButtons", 14, 14, 3, windowButton);
    shelf.put("sIconPointer", 16, 16, 4, pointer);
    shelf.put("sCheckBox", 14, 14, 2, checkBox);
    shelf.put("sKeypadKey", 32, 32, 2, keypadKey);
    shelf.put("sItemSlot", 64, 64, 1, [](Image& on, int) {
        button(on, {ink, steel, dusk, night, night});
    });
    shelf.put("sComputerTaskbar", 828, 29, 1, taskbar);
    shelf.put("sBell", icon(16, 16, bell).enlarged(2));
    shelf.put("sNewMailMark",
              icon(12, 12, [](const Pen& pen) { pen.ball(0, 0, 4.6, 4.6, relit(tones::red, 1)); }));
    shelf.put("sEmailArrowWhite", icon(16, 8, [](const Pen& pen) {
                  pen.shape({{-7, 3}, {0, -4}, {7, 3}}, white);
              }));
    shelf.put("boxnetIdent", sign(tones::blue, boxingGoods));
    shelf.put("statecomIdent", sign(stuff::denim, commission));
    shelf.put("sMealShopIdent", sign(tones::leaves, mealShop));
    shelf.put("sJobSiteIdent", sign({umber, rust, amber, orange, gold}, jobSite));
    shelf.put("sJobSiteEmblem", icon(64, 64, jobEmblem));
}

}  // namespace career
