// The bookmaker's back room: his slate of odds, a fight on the television, and the man himself.

#include "../career/kit/furniture.h"
#include "../career/kit/goods.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/cast.h"
#include "../props.h"

using namespace career;
using namespace pal;

// Paints two sprites for a betting scene: a room whose television moves, and the man behind the
// counter in his poses. backRoom builds the still picture once, and drawBookmaker copies it into
// each of four frames before television draws over it. counterY joins the two sprites: the wall
// ends there, the counter starts there, and the man's sprite is just that high, so he stops at the
// counter's edge.
constexpr int counterY = 146;

static void slateOfOdds(const Pen& pen) {
    pictureFrame(pen, 106, 34, 188, 96, tones::leather);
    pen.rect(106, 34, 188, 96, pine);
    Dice dice(3);
    for (const int x : {112, 206})
        for (int y = 42; y < 126; y += 10) {
            Points scrawl;
            // The length is rolled once for each row, while every point gets its own jitter. Each
            // seventh point, at 0, 14, 28 and so on, rises two pixels more, like a tall letter.
            for (int along = 0, length = dice.range(28, 52); along < length; along += 2)
                scrawl.push_back({x + along, y + dice.range(-1, 1) - (along % 14 == 0) * 2});
            pen.line(scrawl, moss);
            // The scrawl ends by 52 at the latest, which leaves room for the figures; the slash
            // goes through the gap between 66 and 75.
            for (const int digit : {62, 66, 75}) pen.rect(x + digit, y - 2, 2, 5, green);
            pen.line({{x + 70, y + 2}, {x + 72, y - 2}}, moss);
        }
    pen.rect(199, 38, 1, 88, moss);
}

static Image backRoom() {
    Image on(400, 225);
    const Pen pen{on};
    bricks(on, 0, 0, 400, counterY, {soot, bark, cocoa, rust, clay}, 9);
    withShadow(on, [](const Pen& wall) {
        wall.slab(314, 32, 78, 52, tones::leather);
        wall.slab(310, 84, 86, 3, tones::iron);
        fightBill(wall.at(306, 96), stuff::wine, true);
        fightBill(wall.at(2, 34), stuff::denim, false);
    });
    // Only part of the counter follows counterY. The 79 reaches the picture's foot from 146, and
    // the lower edge, the panels and the things on top have fixed heights, so a new value means
    // moving those too.
    pen.rect(0, counterY, 400, 79, umber);
    panelling(on, 172, 225, tones::leather);
    pen.slab(-2, counterY, 404, 22, tones::leather);
    pen.rect(0, counterY + 3, 400, 15, moss);
    pen.slab(-2, 167, 404, 5, tones::wood);
    withShadow(on, [](const Pen& counter) {
        for (int slip = 0; slip < 4; ++slip)
            counter.at(176 + slip * 13, 159 - slip % 2 * 2)
                .turned(slip * 0.3 - 0.4)
                .slab(-7, -4, 14, 9, stuff::linen);
        counter.line({{228, 163}, {242, 157}}, gold, 2);
        for (int wad = 0; wad < 3; ++wad) {
            counter.slab(108 + wad % 2 * 3, 158 - wad * 4, 24, 5, tones::leaves);
            counter.rect(118 + wad % 2 * 3, 158 - wad * 4, 4, 4, cream);
        }
        mug(counter.at(276, 162, 1.5), stuff::paper);
    });
    Lighting lamp(on, -2);
    lamp.pool({60, 80}, 170, 190, 2.3);
    lamp.pool({200, 158}, 260, 50, 1.7);
    lamp.pool({200, 70}, 190, 130, 0.9);
    lamp.pool({352, 70}, 90, 100, 1.6);
    lamp.apply();
    // Painted after apply, so the lamp does not change the slate's colours.
    slateOfOdds(pen);
    return on;
}

static void television(const Pen& pen, int frame) {
    within(pen, roundedBox(318, 36, 60, 44, 4), [&](const Pen& tube) {
        tube.rect(318, 36, 60, 44, navy);
        for (const int y : {56, 64, 72}) tube.rect(318, y, 60, 1, azure);
        // One entry for each of the four frames; the 1 comes again on the way back, so the sway
        // closes without a jump.
        constexpr int sway[] = {0, 1, 2, 1};
        boxerInGuard(tube.at(332 + sway[frame], 81, 0.85), tones::fairSkin, tones::red);
        boxerInGuard(tube.at(364, 81 + frame / 2, 0.85).flipped(), tones::darkSkin, tones::blue);
    });
    for (const int y : {43, 52}) pen.ball(385, y, 3, 3, tones::steel);
    for (int y = 62; y < 78; y += 3) pen.rect(381, y, 8, 1, soot);
}

// In the order in which the game counts them: he listens, blinks, says no, and has the money.
static const Pose bookmakersPoses[] = {
    {.mood = {"wry", "heavy", "smirk"}, .turn = 0.5, .gaze = 1, .right = arm::holding("pad")},
    {.mood = {"wry", "shut", "smirk"}, .turn = 0.5, .right = arm::holding("pad")},
    {.mood = {"stern", "heavy", "frown"}, .turn = 0.2, .tilt = -5, .right = arm::openHand},
    {.mood = {"raised", "smiling", "grin"},
     .turn = 0.5,
     .tilt = 4,
     .right = arm::holding("banknotes")}};

static void bookmaker(Image& on, int pose) {
    const Character man = {.skull = "long",
                           .marks = {"stubble"},
                           .hair = "cropped",
                           .hat = "flat cap",
                           .glasses = "square",
                           .hatColour = dyed::grey,
                           .clothes = "suit",
                           .cloth = dyed::blue,
                           .trim = dyed::gold};
    drawCharacter(on, {58, 58}, 44, man, bookmakersPoses[pose]);
}

void drawBookmaker(const Shelf& shelf) {
    // Held by reference in the lambda below, so it must outlive every run of that lambda.
    const Image room = backRoom();
    shelf.put("sBettingBG", 400, 225, 4, [&](Image& on, int frame) {
        on = room;
        television(Pen{on}, frame);
    });
    shelf.put("sBookmaker", 120, counterY, int(std::size(bookmakersPoses)), bookmaker);
}
