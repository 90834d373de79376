// The trainer's office after hours, where things are explained. Its blind is half down on the gym.

#include "../../drawings.h"
#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints one room of 400 by 225 pixels and puts it on the shelf enlarged by two. office() works
// from back to front: wall and floor, the group on the wall with its shadow, the furniture, then
// the lighting. The window, the lamp shade and the dog follow lamp.apply(), so the lighting leaves
// their colours as they are. Cabinet and desk are drawn around a point on the floor beneath them,
// while the window uses the coordinates of the whole picture.
constexpr int floorY = 164;

static void windowOnTheGym(const Pen& pen) {
    pictureFrame(pen, 134, 36, 132, 78, stuff::darkWood);
    within(pen, box(134, 36, 132, 78), [](const Pen& gym) {
        gym.rect(134, 36, 132, 78, abyss);
        gym.shape({{204, 36}, {216, 36}, {256, 114}, {164, 114}}, navy);
        gym.rect(170, 106, 96, 8, blue);
        for (int y : {84, 91, 98}) gym.curve({{174, y}, {220, y + 3}, {266, y}}, steel);
        gym.tube(172, 80, 4, 27, stuff::wine);
        heavyBag(gym.at(150, 56, 0.6), stuff::denim, 20);
        // Slats are 3 high and start every 4 pixels, so one row of the gym shows between them.
        // They must come after the gym, which they cover.
        for (int y = 36; y < 66; y += 4)
            gym.rect(134, y, 132, 3, slate), gym.rect(134, y, 132, 1, steel);
        for (int x : {156, 244}) gym.rect(x, 36, 1, 32, dusk);
    });
    pen.rect(260, 66, 1, 26, sand);
}

static void filingCabinet(const Pen& pen) {
    pen.shadow(4, 0, 26, 4);
    pen.slab(-17, -76, 34, 76, stuff::baize);
    for (int y = -73; y < -10; y += 24) {
        pen.slab(-14, y, 28, 22, stuff::baize);
        pen.rect(-5, y + 5, 10, 4, cream);
        pen.rect(-4, y + 13, 8, 2, fog);
    }
    // The remainder keeps the sign of x, so -10, -2 and 4 give -1, -2 and 1. The papers start at
    // -51, -50 and -53, unevenly, and stick out above the middle drawer's top at -49.
    for (int x : {-10, -2, 4}) pen.rect(x, -52 - x % 3, 7, 4, canvas);
    cup(pen.at(-5, -76), stuff::gilt);
    cup(pen.at(10, -76, 0.6), stuff::enamel);
}

static void desk(const Pen& pen) {
    pen.shadow(2, 0, 66, 6);
    pen.rect(-50, -36, 100, 26, soot);
    for (int x : {-54, 22}) {
        pen.slab(x, -36, 32, 36, tones::leather);
        for (int y : {-32, -17})
            pen.slab(x + 3, y, 26, 13, tones::leather), pen.rect(x + 13, y + 5, 6, 2, gold);
    }
    pen.slab(-58, -41, 116, 5, tones::wood);
    for (int book = 0; book < 3; ++book)
        pen.slab(-52 + book % 2 * 3, -45 - book * 4, 22, 4, book == 1 ? stuff::wine : stuff::denim);
    pen.shape({{-22, -41}, {-19, -47}, {-6, -45}, {7, -47}, {10, -41}}, cream);
    pen.rect(-6, -45, 1, 4, sand);
    mug(pen.at(17, -41, 1.2), stuff::paper);
    pen.slab(32, -44, 16, 3, tones::brass);
    // With the desk at 326, 184 this arm ends at 354, 110. The shade is painted separately in
    // office(), at 350, 113, so whoever moves the desk must move the shade too.
    pen.line({{40, -44}, {46, -62}, {28, -74}}, orange, 2);
}

static Image office() {
    Image on(400, 225, slate);
    const Pen pen{on};
    wear(on, slate, dusk, 160, 5);
    panelling(on, 122, floorY, tones::leather);
    floorBoards(on, floorY, tones::leather);
    skirting(on, floorY, stuff::darkWood);
    rug(pen.at(196, 196), 84, 14, stuff::baize, sand);
    withShadow(on, [](const Pen& wall) {
        pictureFrame(wall, 294, 40, 84, 52, tones::wood);
        wall.rect(294, 40, 84, 52, leather);
        wall.on.draw(drawn("veteran under the towel"), 298, 43);
        for (const Point& at : Points{{334, 44}, {350, 48}, {364, 43}, {362, 70}})
            snapshot(wall.at(at.x, at.y), at.y > 45 ? orange : azure);
        banknote(wall.at(343, 76, 0.55));
        wall.slab(16, 34, 92, 34, stuff::darkWood);
        wall.rect(19, 37, 86, 28, oxblood);
        belt(wall.at(62, 51, 0.34), Belt::league);
        wallClock(wall.at(280, 20));
        wall.slab(70, 84, 44, 4, tones::wood);
        robe(wall.at(92, 86), stuff::wine, canvas);
        filingCabinet(wall.at(36, 174));
    });
    desk(pen.at(326, 184));
    stool(pen.at(250, 190, 1.1), tones::wood);
    bucket(pen.at(70, 182));
    Lighting lamp(on, -1);
    lamp.pool({340, 120}, 130, 115, 2.8);
    lamp.pool({60, 80}, 100, 110, 1.5);
    lamp.pool({200, 196}, 110, 26, 1);
    lamp.darkCorners(0.5);
    lamp.apply();
    windowOnTheGym(pen);
    const Pen shade = pen.at(350, 113).turned(0.35);
    shade.shape(arc(0, 0, 12, 9, 180, 360), moss);
    shade.shape(arc(-2, -2, 8, 6, 180, 360), green);
    shade.oval(0, 0, 12, 2, lemon);
    sleepingDog(pen.at(180, 196));
    return on;
}

void drawOffice(const Shelf& shelf) { shelf.put("sIntroBGnew", office().enlarged(2)); }

}  // namespace career
