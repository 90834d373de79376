// The kitchen at night, in the light of the open fridge.

#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints the kitchen background, 400 by 225 before doubling, and two small pictures, a food box
// and a tablecloth. The room, counter and pans are painted first and then lit; the window, the gas
// flames, the fridge with its door and the cat follow, so the light does not change them. Most
// places are fixed numbers counted from the picture's corner, so neighbouring pieces have to be
// moved together. The constants belong to this source file alone, which lets floorY differ from
// that of the homes.
constexpr int floorY = 172;
constexpr Tones fridgeWhite = {mist, fog, chalk, white, white};

// The boxes stand on its four shelves: see the table of pictures.
static void fridge(const Pen& pen) {
    pen.slab(94, 39, 134, 153, fridgeWhite);
    for (int x : {100, 214}) pen.rect(x, 192, 8, 3, night);
    pen.rect(98, 43, 126, 140, steel);
    pen.rect(99, 44, 124, 138, azure);
    pen.rect(106, 44, 110, 132, pal::sky);
    pen.shape(arc(161, 44, 44, 14, 0, 180), ice);
    pen.shape(arc(161, 44, 14, 4, 0, 180), white);
    // The front edges lie at 72, 100, 128 and 156. Each shelf's back edge is five pixels higher
    // and narrower, so one looks down on it.
    for (int y = 72; y < 160; y += 28) {
        pen.shape({{106, y - 5}, {216, y - 5}, {223, y}, {99, y}}, ice);
        pen.rect(99, y, 124, 2, white);
        pen.rect(106, y + 2, 110, 3, azure);
    }
    // Of these, 123 and 147 leave 3 when divided by 8, so the second and fourth apples are green.
    for (int x : {111, 123, 135, 147})
        apple(pen.at(x, 170 + x % 3, 0.55), x % 8 == 3 ? tones::leaves : tones::red);
    for (int y : {166, 171}) carrot(pen.at(180, y, 0.7).turned(1.4));
    pen.ball(208, 170, 9, 8, tones::leaves);
    // The drawer fronts lighten what is already there, so the fruit must be painted before them to
    // be seen through them.
    for (int x : {101, 162}) {
        pen.relight(box(x, 169, 59, 12), 1);
        pen.line(box(x, 169, 59, 12), white);
        pen.rect(x, 169, 1, 12, white);
    }
    for (int x = 104; x < 220; x += 4) pen.rect(x, 186, 2, 3, mist);
}

static void fridgeDoor(const Pen& pen) {
    // The hinge edge, 39 to 192, matches the side of the fridge; the free edge is taller because
    // it swings towards the viewer.
    pen.shape({{94, 39}, {56, 31}, {56, 205}, {94, 192}}, chalk);
    pen.shape({{91, 44}, {60, 38}, {60, 197}, {91, 187}}, fog);
    pen.slab(51, 31, 5, 174, stuff::enamel);
    for (int x : {66, 75, 84}) pen.ball(x, 67 + (x - 66) * 0.05, 3.6, 4.6, stuff::linen);
    bottle(pen.at(68, 112, 2), tones::red);
    bottle(pen.at(82, 111, 1.7), stuff::gilt);
    pen.tube(63, 128, 13, 26, stuff::paper);  // milk
    pen.shape({{63, 128}, {66, 122}, {73, 122}, {76, 128}}, azure);
    pen.oval(69, 138, 4, 4, azure);
    bottle(pen.at(84, 152, 1.9), tones::leaves);
    glove(pen.at(75, 178, 1.4).turned(0.2), tones::red);  // keeps the swelling down
    // The racks come after the bottles and hide their feet. Their slope follows the open door: at
    // y = 70 the near end is 2.7 higher, at y = 184 about 7.6 lower.
    for (int y : {70, 107, 147, 184}) {
        const double slope = (y - 100) * 0.09;
        pen.shape({{60, y + slope}, {91, y}, {91, y + 6}, {60, y + slope + 7}}, white);
        pen.line({{60, y + slope + 7}, {91, y + 6}}, mist);
    }
}

static void counter(const Pen& pen) {
    pen.rect(234, 132, 166, 48, night);
    for (int x : {236, 268, 300}) {
        pen.slab(x, 135, 31, 41, stuff::baize);
        pen.slab(x + 4, 139, 23, 33, {pine, green, moss, pine, pine});
        pen.rect(x + 24, 150, 2, 6, gold);
    }
    pen.slab(232, 128, 102, 5, tones::wood);
    pen.curve({{284, 128}, {283, 110}, {294, 110}, {294, 118}}, fog, 2);
    // The lowest plate ends at 128, the top of the counter.
    for (int plate = 0; plate < 4; ++plate)
        pen.slab(304 + plate % 2, 126 - plate * 2, 18, 2, stuff::paper);
    pen.tube(244, 108, 11, 13, {violet, magenta, pink, pal::salmon, white});  // the blender
    pen.slab(242, 120, 15, 8, tones::iron);
    pen.slab(243, 106, 13, 2, tones::iron);
    mug(pen.at(266, 128), tones::red);
    pen.slab(334, 128, 54, 52, stuff::enamel);  // the cooker
    pen.slab(339, 144, 44, 28, tones::iron);
    for (int x = 342; x < 384; x += 10) pen.ball(x, 134, 2, 2, tones::iron);
    pen.rect(338, 140, 46, 2, white);
    towel(pen.at(372, 140), 18, scarlet);
    pen.tube(340, 111, 22, 13, tones::red);
    pen.slab(338, 109, 26, 3, stuff::enamel);
    pen.rect(349, 106, 4, 3, night);
}

static void kitchenWindow(const Pen& pen) {
    pictureFrame(pen, 254, 52, 66, 46, tones::leather);
    within(pen, box(254, 52, 66, 46), [](const Pen& out) {
        skyBands(out.on, 52, 98, {abyss, navy, navy, blue});
        moon(out.at(304, 64), 6);
        skyline(out.on, {98, 8, 28, night, dusk, {gold, orange}, 0.35, 11});
    });
    pen.rect(286, 52, 2, 46, walnut);
    pottedPalm(pen.at(264, 99, 0.36), tones::brass);
}

static Image kitchen() {
    Image on(400, 225, slate);
    const Pen pen{on};
    wear(on, slate, dusk, 120, 3);
    wallTiles(on, 102, floorY, steel, slate);
    floorTiles(on, floorY, mist, slate);
    skirting(on, floorY, tones::iron);
    withShadow(on, [](const Pen& wall) {
        counter(wall);
        wallClock(wall.at(24, 66));
        wall.rect(336, 66, 56, 2, fog);
        // The pans shrink from radius 8 to 6, and their centres rise with them, so each top edge
        // stays at 76 (84 - 8, 83 - 7, 82 - 6) below its handle.
        for (int i = 0; i < 3; ++i) {
            wall.rect(344 + i * 19, 68, 2, 10, umber);
            wall.ball(345 + i * 19, 84 - i, 8 - i, 8 - i, i == 1 ? tones::steel : tones::brass);
        }
        wall.tube(10, 152, 24, 32, tones::steel);
        wall.slab(8, 149, 28, 4, stuff::enamel);
    });
    Lighting light(on, -1.2);
    light.pool({160, 120}, 170, 120, 1.8);
    light.pool({22, 136}, 50, 50, 1.4);
    light.pool({352, 116}, 70, 60, 1.5);
    // The fridge's light on the floor starts at its base, row 192, and widens towards the viewer.
    light.patch({{96, 192}, {226, 192}, {286, 225}, {66, 225}}, 1.6);
    light.darkCorners(0.4);
    light.apply(false);
    kitchenWindow(pen);
    // The flames fill the gap between pot and cooker, rows 124 to 128. Odd x starts one lower and
    // is one shorter, so all end level.
    for (int x = 342; x < 361; x += 3)
        pen.rect(x, 124 + x % 2, 2, 4 - x % 2, x % 2 ? pal::sky : azure);
    for (int x : {345, 356}) pen.curve({{x, 106}, {x - 3, 101}, {x + 3, 98}, {x, 93}}, mist);
    fridge(pen);
    fridgeDoor(pen);
    sittingCat(pen.at(22, 149, 1.2), ink);
    return on;
}

// Clear plastic under a lid; the dishes are drawn over it.
static void foodBox(Image& on, int) {
    const Pen pen{on};
    // Box and lid leave one pixel free on each side of the 58 by 52 picture, and the outline comes
    // last, when both are there.
    pen.slab(1, 4, 56, 47, tones::steel);
    pen.rect(2, 5, 54, 44, slate);
    pen.slab(1, 1, 56, 4, tones::red);
    outline(on, ink);
}

// Dark checks, so that white plates and red bowls both stand out.
static void tablecloth(Image& on, int) {
    constexpr Colour threads[] = {night, abyss, navy};
    // The two terms are 0 or 1 each, so the index stays within the three threads: x = 10, y = 7
    // gives 1 + 1 = 2, navy. y / 6 makes the columns lean.
    for (int y = 0; y < on.height; ++y)
        for (int x = 0; x < on.width; ++x) on.set(x, y, threads[(x + y / 6) / 10 % 2 + y / 7 % 2]);
}

// Only the room is doubled. The size given for the food box must suit the fixed numbers in
// foodBox, while tablecloth fills whatever size it gets.
void drawKitchen(const Shelf& shelf) {
    shelf.put("sKitchenBG", kitchen().enlarged(2));
    shelf.put("sFoodBox", 58, 52, 1, foodBox);
    shelf.put("sTablecloth", 216, 75, 1, tablecloth);
}

}  // namespace career
