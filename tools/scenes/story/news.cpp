// The evening news of a station with one camera: its studio, its ticker and its reader.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../drawings.h"
#include "../families.h"
#include "../portraits/pattern.h"
#include "../portraits/wardrobe.h"

using namespace career;
using namespace pal;

// ---- The studio ----

constexpr int deskY = 175;

static void viewOfTheTown(const Pen& pen) {
    pen.slab(10, 52, 116, 92, tones::iron);
    within(pen, box(13, 55, 110, 86), [](const Pen& town) {
        skyBands(town.on, 55, 128, {abyss, navy, navy, violet, magenta});
        moon(town.at(104, 70), 6);
        skyline(town.on, {141, 24, 50, dusk, slate, {steel}, 0.2, 11});
        skyline(town.on, {143, 12, 32, night, dusk, {gold, amber}, 0.3, 6});
    });
    for (const int x : {49, 86}) pen.rect(x, 55, 2, 86, night);
}

// The station's sign, with the trail it leaves as it hurries round the county.
static void stationGlobe(const Pen& pen) {
    // The stripes shorten by 22 each, from 190 to 124. They start at the middle of the globe,
    // which is then painted over their ends.
    for (int trail = 0; trail < 4; ++trail) {
        const int y = 14 + trail * 11, end = 190 - trail * 22;
        pen.shape({{0, y}, {end, y}, {end - 5, y + 5}, {0, y + 5}}, trail ? blue : amber);
    }
    pen.oval(3, 3, 68, 68, abyss);
    pen.oval(0, 0, 67, 67, azure);
    pen.oval(0, 0, 65, 65, blue);
    for (const int rx : {24, 48}) pen.ring(0, 0, rx, 65, azure);
    // The lines follow the circle: at 34 from the middle a radius of 65 leaves 55 to either side,
    // so they are 110 long instead of 130.
    for (const int y : {-34, 0, 34}) pen.rect(y ? -55 : -65, y, y ? 110 : 130, 1, azure);
}

static Image studio() {
    Image on(400, 225, navy);
    const Pen pen{on};
    for (int x = 0; x < on.width; x += 40) pen.rect(x, 0, 1, deskY, abyss);
    stationGlobe(pen.at(200, 84));
    pen.rect(0, 150, 400, 25, abyss);
    pen.rect(0, 148, 400, 3, red);
    pen.rect(0, 153, 400, 1, blue);
    // Three clocks, as in the great newsrooms. All tell the local time.
    withShadow(on, [](const Pen& wall) {
        for (const int x : {32, 68, 104})
            wallClock(wall.at(x, 28)), wall.rect(x - 7, 42, 14, 3, mist);
    });
    // The lamps light the wall, the sign and the clocks. The window, the palm and the desk come
    // later and keep their own brightness.
    Lighting lamps(on, -0.8);
    lamps.pool({200, 100}, 260, 150, 1.2);
    lamps.pool({68, 30}, 90, 40, 0.7);
    lamps.apply(false);
    viewOfTheTown(pen);
    pottedPalm(pen.at(386, 184, 1.2), tones::steel);
    trace(on, "news desk");
    return on.enlarged(2);
}

static Image ticker() {
    Image on(400, 20, abyss);
    const Pen pen{on};
    pen.rect(0, 0, 400, 2, red);
    Dice dice(8);
    for (int x = 4, words = 0; x < on.width; ++words) {
        // Words are plain blocks, and after each four of them comes a short gold one as a divider.
        const int length = words % 5 == 4 ? 4 : dice.range(6, 20);
        pen.rect(x, 9, length, 4, words % 5 == 4 ? gold : mist);
        x += length + 4;
    }
    return on.enlarged(2);
}

// ---- The reader ----

static void reader(Image& on, int pose) {
    constexpr int reading = 0, aside = 2;
    const Materials outfit = {{"skin", skin::tan},
                              {"cloth", dyed::wine},
                              {"hair", {ink, ink, soot, umber, walnut}},
                              {"streak", {ink, mauve, mist, fog, chalk}}};
    // Reading puts the head one pixel lower. The hair and the head both add it, so that they stay
    // together.
    const int nod = pose == reading;
    // The hair is in two parts with the head between them: part 0 goes behind the body, and part 1
    // is printed over the head. That takes two easels, as the first has to be printed before the
    // head is drawn.
    Easel easel(on, outfit);
    const Placing hair{{55, nod}, 1, 1, 0, pose == aside ? 3.0 : 0.0, 20};
    easel.trace("reader hair", hair, 0);
    easel.trace("reader body", {{55, 0}});
    // The pose picks the arms and the head alike, so both need three drawings in the same order.
    easel.trace("reader arms", {{55, 0}}, std::size_t(pose));
    easel.sketch.print(on);
    on.draw(drawn("reader head", pose), 40, 9 + nod);
    Easel fringe(on, outfit);
    fringe.trace("reader hair", hair, 1);
    fringe.sketch.print(on);
}

void drawNews(const Shelf& shelf) {
    shelf.put("sNewsBG", studio());
    shelf.put("sNewsScroller", ticker());
    shelf.put("sNewsreader", 110, 104, 3, reader);
}
