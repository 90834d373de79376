// The grave in the rain. All is grey but what was his: the gloves, and the coat over the trainer's
// arm.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../career/kit/outdoors.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/pattern.h"
#include "../portraits/wardrobe.h"

using namespace career;
using namespace pal;

constexpr int horizon = 112;

static void bough(const Pen& pen, double length, double thick, Dice& dice) {
    pen.line({{0, 0}, {dice.real(-2, 2), -length / 2}, {0, -length}}, thick > 1.5 ? night : dusk,
             thick);
    if (length < 7) return;
    for (const int side : {-1, 1})
        bough(pen.at(0, -length).turned(side * dice.real(0.2, 0.65)), length * dice.real(0.62, 0.8),
              thick * 0.62, dice);
}

static void distance(Image& on) {
    const Pen pen{on};
    skyBands(on, 0, horizon, {steel, steel, mist, mist, fog, fog, chalk});
    Dice dice(9);
    for (const auto& [y, body, edge] :
         {std::tuple{44, mist, fog}, {24, steel, mist}, {6, slate, steel}})
        for (const int lit : {2, 0})
            for (int x = -10; x < 420; x += 17)
                pen.oval(x, y + lit + 7 * wander(x / 60.0, y) - 14, 24 + x % 7, 14 + x % 3,
                         lit ? edge : body);
    skyline(on, {horizon, 6, 22, fog, fog, {}, 0, 4});
    hills(on, horizon - 6, 225, 4, mist, 2);
    // The chapel.
    pen.shape(
        {{346, 112}, {346, 70}, {353, 40}, {360, 70}, {360, 88}, {388, 88}, {396, 98}, {396, 112}},
        steel);
    pen.shape(arch(351, 74, 4, 9), fog);
    for (const int x : {104, 114, 334}) pen.oval(x, 98, 5, 20 + x % 7, steel);
    hills(on, horizon + 4, 225, 3, steel, 5);
    for (int x = 4; x < 400; x += dice.range(11, 22))
        pen.shape(arch(x, horizon - 2 + dice.below(6), 6, 12), slate);
    hills(on, horizon + 18, 225, 3, moss, 7);
    hills(on, horizon + 46, 225, 5, pine, 3);
    for (int blade = 0; blade < 150; ++blade) {
        const int y = dice.range(horizon + 22, 225);
        tuft(pen.at(dice.below(400), y, y / 220.0), y > horizon + 50 ? moss : pine);
    }
    Dice growth(12);
    bough(pen.at(22, 150).turned(0.12), 52, 11, growth);
}

// Wide enough for the widest name, and dark and blank where the game writes it.
static void headstone(const Pen& pen) {
    const auto face = [](double in) {
        Points corners = {{-78 + in, 0}, {-78 + in, -84 + in}, {-62 + in / 2, -84 + in}};
        for (const Point& p : arc(0, -84 + in, 58 - in / 2, 30 - in / 2, 180, 360))
            corners.push_back(p);
        corners.insert(corners.end(), {{78 - in, -84 + in}, {78 - in, 0}});
        return corners;
    };
    pen.at(3, 0).shape(face(0), ink);
    pen.at(-1, -2).shape(face(0), mist);
    pen.shape(face(0), slate);
    pen.shape(face(4), night);
    pen.at(0.6, 1).shape(face(5), dusk);
    within(pen, face(6), [](const Pen& polish) {
        Dice dice(2);
        for (int x = -70; x < 72; x += dice.range(3, 9)) {
            const int length = dice.range(4, 22);
            polish.rect(x, -length, 1, length, night);
            if (x % 3 == 0) polish.rect(x, -46 + dice.below(12), 1, dice.range(3, 8), slate);
        }
    });
    for (const auto& [down, c] : {std::pair{1, ink}, {0, steel}}) {
        const Pen chisel = pen.at(0, -93 + down);
        chisel.star(0, 0, 8, c);
        for (const Pen& side : {chisel, chisel.flipped()})
            for (int leaf = 0; leaf < 5; ++leaf)
                side.at(14 + leaf * 6, 6 - leaf * leaf * 0.2).turned(-0.7).oval(0, 0, 3.4, 1.4, c);
        chisel.rect(-24, 45, 48, 1, c);
    }
    pen.slab(-84, -2, 170, 9, {ink, night, slate, mist, fog});
    pen.slab(-90, 7, 182, 8, {ink, night, dusk, steel, fog});
}

static void freshEarth(const Pen& pen) {
    pen.cushion({{146, 162}, {200, 158}, {256, 162}, {290, 236}, {110, 236}},
                {ink, soot, umber, walnut, walnut}, 5);
    Dice dice(6);
    for (int clod = 0; clod < 110; ++clod) {
        const int y = dice.range(166, 224), reach = 44 + (y - 166) / 3;
        const Pen at = pen.at(200 + dice.range(-reach, reach), y);
        at.oval(0, 1, 2.4, 1.2, soot);
        at.oval(-0.5, 0, 1.8, 0.8, clod % 3 ? walnut : umber);
    }
}

static void mourners(Image& on) {
    const struct {
        Point at;
        double size;
        Tones canopy;
    } guests[] = {{{44, 140}, 0.85, dyed::charcoal}, {{100, 138}, 0.8, dyed::navy},
                  {{72, 148}, 1.05, dyed::black},    {{384, 146}, 1, dyed::navy},
                  {{352, 140}, 0.85, dyed::black},   {{14, 158}, 1.15, dyed::charcoal}};
    for (const auto& [at, size, canopy] : guests)
        stamp(on, "mourner under an umbrella", {at, at.x < 200 ? size : -size, size},
              {{"cloth", dyed::black},
               {"canopy", canopy},
               {"skin", int(at.x) % 8 ? skin::tan : skin::brown}});
}

enum Moment { service, alone, moments };

static void grave(Image& on, int moment) {
    const Pen pen{on};
    distance(on);
    if (moment == service) mourners(on);
    pen.shadow(204, 164, 108, 9);
    headstone(pen.at(201, 148));
    freshEarth(pen);
    pen.line({{122, 63}, {120, 70}, {124, 100}}, chalk);
    withShadow(on, [](const Pen& things) { hungGloves(things.at(125, 92, 1.6), tones::red); });
    if (moment == alone) {
        for (const auto& [x, y, turn] : {std::tuple{170, 170, -70},
                                         {196, 166, 100},
                                         {226, 172, 60},
                                         {184, 181, -110},
                                         {212, 183, 80},
                                         {236, 150, -84}})
            stamp(on, "thrown rose", {{x, y}, 1, 1, double(turn)});
        stamp(on, "sitting cat", {{176, 147}}, {{"fur", dyed::black}});
    }
    stamp(on, "trainer at the grave", {{308, 66}},
          {{"skin", skin::fair}, {"coat", {bark, rust, amber, orange, gold}}});
}

void drawFuneral(const Shelf& shelf) {
    shelf.put("sGrave", 400, 225, moments, grave);
    Image rose(12, 24);
    stamp(rose, "thrown rose", {{6, 12}});
    shelf.put("sRose", rose.enlarged(2));
    shelf.put("sRainDrop", 2, 14, 1, [](Image& on, int) {
        on.rect(0, 0, 2, 8, faded(fog, 0.5));
        on.rect(0, 8, 2, 6, chalk);
    });
}
