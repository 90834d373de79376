// The small pictures of the hub: its menu, the six skills, the days of the week, and two gauges.

#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// ---- The menu ----

static void calendarLeaf(const Pen& pen) {
    // The steel sheet lies two units to the right of the paper and two below it, so its edge shows
    // along two sides.
    pen.slab(-23, -22, 48, 50, tones::steel);
    pen.slab(-25, -24, 48, 50, stuff::paper);
    pen.slab(-25, -24, 48, 13, tones::red);
    for (int x : {-15, -1, 13}) pen.limb({x, -28, 2}, {x, -20, 2}, stuff::enamel);
    // Fourteen cells in rows of five leave the last place of the third row free, where the glove
    // goes.
    for (int day = 0; day < 14; ++day) {
        const Pen cell = pen.at(-21 + day % 5 * 8, -7 + day / 5 * 10);
        cell.rect(0, 0, 7, 8, fog);
        if (day < 8) cell.line({{1, 1}, {6, 7}}, slate), cell.line({{6, 1}, {1, 7}}, slate);
    }
    glove(pen.at(16, 17, 1.7).turned(0.4), tones::red);
}

// He has got better: a fist, and the way up.
static void skillGrows(const Pen& pen) {
    glove(pen.at(-7, 0, 3.5), tones::red);
    const Pen up = pen.at(13, 7);
    up.shape({{0, -24}, {17, -5}, {8, -5}, {8, 23}, {-8, 23}, {-8, -5}, {-17, -5}}, ink);
    up.shape({{0, -21}, {13, -7}, {6, -7}, {6, 21}, {-6, 21}, {-6, -7}, {-13, -7}}, orange);
    // Keeps the left edge of the orange arrow but stops three units short on the right, which
    // leaves a strip of orange as the shaded side. The larger ink arrow beneath them serves as the
    // outline.
    up.shape({{0, -21}, {10, -9}, {3, -9}, {3, 21}, {-6, 21}, {-6, -7}, {-13, -7}}, gold);
    up.shape({{0, -21}, {-13, -7}, {-10, -7}, {0, -17}}, lemon);
}

static void gymGear(const Pen& pen) {
    heavyBag(pen.at(-8, -31, 0.92), tones::red, 2);
    dumbbell(pen.at(11, 19, 1.9), tones::steel);
}

static void healthKit(const Pen& pen) {
    firstAidKit(pen.at(-3, -4, 1.35));
    heart(pen.at(17, 16, 1.25), tones::red);
}

static void goodFood(const Pen& pen) {
    bottle(pen.at(-13, 24, 3.9), tones::blue);
    carrot(pen.at(12, -5, 1.25).turned(0.45));
    apple(pen.at(8, 14, 1.45), tones::red);
}

static void championsCup(const Pen& pen) {
    laurels(pen.at(0, 2, 1.42), tones::leaves);
    cup(pen.at(0, 27, 2.3), stuff::gilt);
    pen.star(0, -13, 7, white);
}

static void glovesOnTheNail(const Pen& pen) { hungGloves(pen.at(0, -28, 2.05), tones::wood); }

// The place in this list is the picture's number, and guide_pictures.cpp picks icons by it: 0 is
// the calendar, 4 the gym gear, 9 the gloves. An entry put in the middle would shift those after
// it. The lambdas must capture nothing, or they could not turn into plain function pointers.
std::vector<Image> menuIcons() {
    constexpr void (*entries[])(const Pen&) = {
        calendarLeaf,
        [](const Pen& pen) { robe(pen.at(0, -29, 0.92), tones::blue, gold); },
        skillGrows,
        [](const Pen& pen) { oldComputer(pen.at(0, 29, 1.85)); },
        gymGear,
        healthKit,
        goodFood,
        championsCup,
        [](const Pen& pen) {
            cog(pen.at(14, 14, 0.75), stuff::gilt),
                cog(pen.at(-8, -8, 1.05).turned(0.2), stuff::enamel);
        },
        glovesOnTheNail,
    };
    std::vector<Image> icons;
    for (const auto paint : entries) icons.push_back(icon(64, 64, paint));
    return icons;
}

// ---- The skills ----

static void power(const Pen& pen) {
    // A ninth of a full turn is about 0.698. With an odd count the colours cannot alternate right
    // round: spikes 8 and 0 are neighbours and both gold.
    for (int spike = 0; spike < 9; ++spike)
        pen.turned(spike * 0.698).shape({{-5, -6}, {0, -15.5}, {5, -6}}, spike % 2 ? orange : gold);
    pen.oval(0, 0, 9, 9, lemon);
    glove(pen.at(-1, 1, 1.45).turned(0.8), tones::red);
}

static void agility(const Pen& pen) {
    boot(pen.at(2, 13, 1.55), tones::blue);
    // Counts down so that the top feather is painted last, over those below it.
    for (int feather = 2; feather >= 0; --feather)
        pen.limb({-13 + feather, -11 + feather * 5, 1.6}, {-2, -1 + feather, 2.4}, stuff::paper);
}

static void stamina(const Pen& pen) {
    constexpr Tones lung = {pine, green, lime, mint, white};
    // One half is drawn twice, the second time mirrored about x = 0. The tube goes on last, over
    // the place where the two lines meet.
    for (const Pen& side : {pen, pen.flipped()}) {
        side.cushion({{3, -9}, {9, -10}, {15, 3}, {15, 15}, {2, 10}}, lung, 2);
        side.line({{0, -4}, {6, 0}, {8, 6}}, moss, 1.6);
    }
    pen.tube(-2, -14, 4, 12, stuff::paper);
}

static void grit(const Pen& pen) {  // an anvil
    pen.shape({{-6, 0}, {8, 0}, {6, 6}, {12, 11}, {-10, 11}, {-4, 6}}, steel);
    pen.shape({{-15, -6}, {14, -6}, {14, 0}, {8, 2}, {-6, 2}}, mist);
    pen.rect(-14, -6, 28, 2, chalk);
    pen.slab(-11, 10, 24, 4, tones::steel);
    sparkle(pen.at(4, -10, 0.9), lemon);
}

static std::vector<Image> skillIcons() {
    constexpr void (*skills[])(const Pen&) = {
        [](const Pen& pen) { bolt(pen.at(-1, -1, 0.7)); },
        power,
        agility,
        stamina,
        [](const Pen& pen) { heart(pen.at(0, 0, 1.4), tones::red); },
        grit};
    std::vector<Image> icons;
    for (const auto paint : skills) icons.push_back(icon(32, 32, paint));
    return icons;
}

// ---- The week ----

static std::vector<Image> dayIcons() {
    return {
        icon(32, 32, [](const Pen& pen) { dumbbell(pen.at(0, 0, 1.4), tones::chalk); }),
        icon(32, 32, [](const Pen& pen) { scales(pen.at(0, 0, 0.7)); }),
        icon(32, 32, [](const Pen& pen) { glove(pen.at(0, 0, 1.75).turned(0.5), tones::red); })};
}

static void hoppingLetter(Image& on, int frame) {
    // Up two and back down; the last frame is at height 1, so starting again at 0 carries the hop
    // on evenly.
    constexpr int lifts[] = {0, 1, 2, 1};
    on = icon(24, 18, [&](const Pen& pen) { envelope(pen.at(0, 1 - lifts[frame], 0.5)); });
}

// ---- Gauges ----

static void needleScale(Image& on, int) {
    const Pen pen{on};
    pen.rect(0, 0, 100, 24, ink);
    pen.slab(1, 1, 98, 22, stuff::wine);
    // This band and the next are painted over the wider one before them, and both are centred on
    // 50: 30 to 70, then 45 to 55.
    pen.slab(30, 1, 40, 22, {rust, rust, amber, orange, gold});
    pen.slab(45, 1, 10, 22, {green, green, lime, mint, white});
    // Marks left of the middle move one pixel further left, because a mark covers the pixel to the
    // right of its x: 45 is drawn at 44 and so mirrors the one at 55. Tens are taller, but both
    // kinds end at 22.
    for (int x = 5; x < 100; x += 5)
        if (x != 50) pen.rect(x - (x < 50), x % 10 ? 18 : 15, 1, x % 10 ? 4 : 7, oxblood);
}

static void needle(Image& on, int) {
    on.rect(1, 0, 3, 32, ink);
    on.rect(0, 0, 5, 5, ink);
    on.rect(2, 1, 1, 30, white);
    on.rect(1, 1, 3, 3, white);
}

static void runningStripes(Image& on, int frame) {
    // Stripes repeat after 16 pixels and move two a frame, so eight frames make a full round
    // without a jump. The added 16 keeps the sum from going below zero: the smallest case, frame 7
    // in the corner, gives 2.
    for (int y = 0; y < on.height; ++y)
        for (int x = 0; x < on.width; ++x)
            on.set(x, y, (x + y + 16 - frame * 2) % 16 < 8 ? dusk : slate);
}

static void experience(Image& on, int) {
    on.rect(0, 0, 4, 24, gold);
    on.rect(0, 4, 4, 4, lemon);
    on.rect(0, 15, 4, 9, orange);
}

static void barFrame(Image& on, int) {
    on.frame(0, 0, 100, 24, ink);
    on.frame(1, 1, 98, 22, fog);
    on.frame(2, 2, 96, 20, ink);
}

void drawIcons(const Shelf& shelf) {
    shelf.put("sCareerObjectiveIcons", menuIcons());
    shelf.put("sSkillIcons", skillIcons());
    shelf.put("sCareerCalendarIcons", dayIcons());
    shelf.put("sEnvelope", 24, 18, 4, hoppingLetter);
    shelf.put("sEventNeedleScale", 100, 24, 1, needleScale);
    shelf.put("sEventNeedleHand", 5, 32, 1, needle);
    shelf.put("sSpinBarBG", 100, 24, 8, runningStripes);
    shelf.put("sSpinBarInside", 4, 24, 1, experience);
    shelf.put("sSpinBarOutline", 100, 24, 1, barFrame);
}

}  // namespace career
