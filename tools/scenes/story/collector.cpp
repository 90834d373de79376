// The collector has let himself in. He sits under the boxer's lamp, in the boxer's armchair, with
// the boxer's cat.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../families.h"
#include "../portraits/character.h"
#include "../portraits/pattern.h"
#include "mob_props.h"

using namespace career;
using namespace pal;

constexpr int floorY = 168;
// Both are anchors in the picture: man, armchair and cat are placed from the eyes, the lamp and
// its light from the bulb.
constexpr Point eyes{200, 46}, bulb{104, 42};
// Pixels for one unit of the figure drawings, here 1.3. Whatever has to fit the man must be scaled
// by it too.
constexpr double headHeight = 52, unit = headHeight / 40;

static void windowOnTheStreet(const Pen& pen) {
    within(pen, box(340, 14, 60, 96), [](const Pen& out) {
        skyBands(out.on, 14, 110, {abyss, abyss, navy, navy, blue});
        moon(out.at(372, 36), 8);
        skyline(out.on, {112, 16, 44, night, slate, {gold, orange}, 0.2, 3});
    });
    // The bars come after the clipped view so that they lie over it.
    pen.rect(340, 58, 60, 2, ink);
    pen.rect(386, 14, 2, 96, ink);
}

static void standardLamp(const Pen& pen) {
    constexpr Tones bronze = {soot, bark, rust, amber, gold};
    pen.tube(-2, 10, 4, 140, bronze);
    pen.ball(0, 150, 13, 4, bronze);
    pen.ball(0, 30, 4, 5, bronze);
    pen.shape({{-14, -20}, {14, -20}, {25, 12}, {-25, 12}}, orange);
    // Each layer of the shade is narrower and brighter than the one before and sits further left,
    // so the glow is off centre and the right side stays darker.
    pen.shape({{-11, -20}, {10, -20}, {18, 12}, {-20, 12}}, gold);
    pen.shape({{-6, -16}, {4, -16}, {9, 12}, {-11, 12}}, lemon);
    for (const int rib : {-2, -1, 1, 2}) pen.line({{rib * 5, -20}, {rib * 9, 12}}, orange);
    pen.rect(-14, -21, 28, 2, amber);
    pen.oval(0, 13, 25, 3, amber);
    pen.oval(0, 14, 21, 2, white);
    // Steps of 3 make x even and odd in turn, which alternates the colours. A negative odd x
    // leaves -1, which still counts as true.
    for (int x = -24; x <= 24; x += 3) pen.rect(x, 13, 1, 5, x % 2 ? gold : amber);
}

// Builds everything that stays the same in each frame. The order matters: the wall is lit first,
// and what is drawn after the light has been applied keeps its own colours.
static Image room() {
    Image on(400, 225);
    const Pen pen{on};
    emptyFlat(on, 122, floorY);
    withShadow(on, [](const Pen& wall) {
        pictureFrame(wall, 18, 20, 39, 55, tones::wood);
        fightBill(wall.at(18, 20, 1.3), stuff::wine, true);
        hungGloves(wall.at(146, 8, 1.2), tones::wood);
        pictureFrame(wall, 340, 14, 64, 96, tones::leather);
    });

    Lighting lamp(on, -1.4);
    lamp.pool({bulb.x + 20, bulb.y + 30}, 270, 190, 2.3);
    lamp.cone({bulb.x, bulb.y - 14}, 0.72, 260, 1.3);
    // Light that escapes through the top of the shade: it starts at the shade's upper edge, y 22
    // and 14 pixels to each side of the bulb, and widens up to the ceiling.
    lamp.patch({{90, 22}, {118, 22}, {134, 0}, {74, 0}}, 1.4);
    // His shadow is larger still.
    lamp.patch(rounded({{226, 170},
                        {222, 40},
                        {246, 30},
                        {240, -6},
                        {296, -6},
                        {294, 30},
                        {330, 44},
                        {344, 170}}),
               -1);
    // 60 high reaches past the lower edge of the picture, which is 57 below floorY.
    lamp.patch(box(0, floorY, 400, 60), 0.5);
    lamp.darkCorners(0.7);
    lamp.apply();

    // Goes over the frame hung at the same spot above, and comes after the lighting so that the
    // lamp doesn't change the night outside.
    windowOnTheStreet(pen);
    standardLamp(pen.at(bulb.x, bulb.y));
    table(pen.at(100, 208), 70, 40, tones::leather);
    // These things share a layer of their own, so that castOn can lay them on the room as one
    // shape.
    Image things(on.width, on.height);
    // The origin is the foot of the roll. Ticket and hat are placed through this pen as well, so
    // they follow when the carpet is moved or leans differently.
    const Pen carpet = Pen{things, {314, 196}}.turned(-0.09);
    rolledCarpet(carpet, 162);
    // It is new: the ticket is still on.
    carpet.line({{2, -114}, {8, -102}}, cream);
    carpet.at(9, -102).turned(-0.3).slab(-4, 0, 8, 12, stuff::paper);
    stamp(things, "collector hat", {carpet.placed(Point{0, -158}), 1, 1, -12});
    // Must have the same anchor and scale as `seat` in collector(), or the man no longer fits his
    // chair.
    stamp(things, "collector armchair", {eyes, unit, unit},
          {{"green", {ink, night, pine, moss, green}}});
    stamp(things, "collector bag", {{100, 168}});
    stamp(things, "collector supper", {{346, 212}});
    castOn(on, things, 6, 2);
    return on;
}

// In this order in the sheet, each with all its beats.
enum Temper { mild, paid, refused, tempers };
// Frames for each temper; `tempers`, last in the enum, counts them, so the sheet has 3 * 4 = 12.
constexpr int beats = 4;

// Draws man and lap on separate layers: first the body, then cat, arms and hands, which are cast
// on the body, and at last the whole figure on the room. The traces go from back to front, so
// their order decides what covers what.
static void collector(Image& on, int temper, int beat) {
    const Character man = {.skull = "round",
                           .nose = "bulb",
                           .iris = blue,
                           .marks = {"rosy", "double chin"},
                           .hair = "fringe",
                           .hairColour = dyed::coffee,
                           .glasses = "round",
                           .stoop = 0,
                           .clothes = "overcoat",
                           .sleeves = "",
                           .cloth = {umber, walnut, leather, sand, canvas},
                           .trim = dyed::wine};
    // Indexed by Temper, so the order must be that of the enum.
    const Mood moods[] = {
        {"raised", "heavy", "smile"}, {"worried", "smiling", "grin"}, {"wry", "heavy", "frown"}};
    const Arm apart{.hand = ""};
    Image figure(on.width, on.height);
    drawCharacter(figure, eyes, headHeight, man,
                  {.mood = moods[temper],
                   .turn = -0.3,
                   .tilt = temper == refused ? -3.0 : 5.0,
                   .left = apart,
                   .right = apart});

    // From units of the figure to pixels: at(-63, 45) is 200 - 81.9 and 46 + 58.5, so about (118,
    // 105).
    const auto at = [](double x, double y) { return Point{eyes.x + x * unit, eyes.y + y * unit}; };
    const Placing seat{eyes, unit, unit};
    // There and back again: the last beat leads to the first without a jump.
    constexpr int swing[beats] = {0, 1, 2, 1};
    // When refused, he stops stroking, but the tail below goes on swinging by the beat.
    const int stroke = temper == refused ? 0 : swing[beat];
    Easel lap(
        on, {{"skin", man.skin}, {"cloth", man.cloth}, {"shirt", man.shirt}, {"fur", dyed::black}});
    lap.trace("collector upper arms", seat);
    lap.trace("collector tail", {at(22, 88), unit, unit, -14.0 * swing[beat]});
    lap.trace("collector cat", seat);
    lap.trace(temper == refused ? "collector cat judging" : "collector cat purring", seat);
    // Only the hand moves, by 0 to 2 whole pixels. The arm stays where it is and is laid over the
    // hand afterwards.
    lap.trace("collector stroking hand", {{eyes.x + stroke, eyes.y}, unit, unit});
    lap.trace("collector stroking arm", seat);
    constexpr double hand = 1.12 * unit;
    if (temper == mild) {
        lap.trace("collector showing arm", seat);
        lap.trace("hand open", {at(-63, 45), -hand, hand, -42});
    } else {
        // One placing for hand and thing held, so that they can't drift apart. The negative width
        // mirrors the hand.
        const Placing raised{at(-43, 47), -hand, hand, 10};
        lap.trace("collector raised arm", seat);
        lap.trace("hand grip", raised);
        lap.trace(temper == paid ? "held banknotes" : "held pad", raised);
        // The second part of the grip comes after the thing held, so that the fingers close over
        // it.
        lap.trace("hand grip", raised, 1);
    }
    Image front(on.width, on.height);
    lap.sketch.print(front);
    castOn(figure, front, 1, 3);
    // The lamp doesn't reach his far side.
    Pen{figure}.relight(
        rounded({{246, 62}, {250, 100}, {264, 122}, {250, 152}, {232, 230}, {320, 230}, {320, 62}}),
        -1);
    // Comes after the relighting, which so darkens the man and what he holds but not the room
    // behind him.
    castOn(on, figure, 4, 2);
}

// The room is drawn once and copied into every frame. The frame number gives temper and beat:
// frame 6 is 6 / 4 = 1, paid, at beat 6 % 4 = 2.
void drawCollector(const Shelf& shelf) {
    const Image empty = room();
    shelf.put("sMobMoney", 400, 225, tempers * beats, [&](Image& on, int frame) {
        on = empty;
        collector(on, frame / beats, frame % beats);
    });
}
