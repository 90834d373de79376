// Anton Vadaze, as he comes to the gym at forty, and as he hangs on its wall at twenty-five.

#include <algorithm>

#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../drawings.h"
#include "../families.h"
#include "../portraits/pattern.h"
#include "../portraits/wardrobe.h"

using namespace career;
using namespace pal;

constexpr int width = 96, height = 116, poses = 3, moods = 3;
constexpr int young = 3;
constexpr int headX = 32, headY = 6, faceRow = 9;
constexpr Tones complexion = {soot, bark, bark, cocoa, clay},
                knuckles = {soot, soot, bark, cocoa, clay};

static Materials sundayBest() {
    return {{"skin", complexion},
            {"cloth", {ink, pine, pine, moss, green}},
            {"shirt", {slate, steel, mist, fog, chalk}},
            {"trim", dyed::wine}};
}

static Image head(int mood) {
    Image out = drawn("veteran head");
    out.draw(drawn("veteran face", mood), 0, faceRow);
    return out;
}

// ---- In layers ----

// He listens with his head on one side. Rows slide between the features, and the upper face is a
// pixel higher from the nose on, so that eyes and mouth keep their drawing.
static Image inclined(const Image& upright, int left, int top) {
    constexpr int steps[] = {9, 16, 23, 29, 44}, noseX = headX + 15, cheekY = 29;
    Image on(width, height);
    for (int y = 0; y < height; ++y) {
        const int slid = int(std::ranges::count_if(steps, [&](int step) { return y < step; })) - 1;
        for (int x = 0; x < width; ++x) {
            const bool raised = x + slid >= noseX && y < cheekY;
            on.set(x, y, upright.at(x + slid - left, y + raised - top - 1));
        }
    }
    return on;
}

// His head keeps its place. Under it he shifts his weight from pose to pose.
static Placing leaning(int pose) {
    constexpr double tilts[poses] = {3, -3, 0}, neck = 50;
    Placing placing{.tilt = tilts[pose]};
    const Point turned = placing(0, neck);
    placing.origin = {width / 2 - turned.x, neck - turned.y};
    return placing;
}

static Image figure(int pose) {
    constexpr Point hands[poses] = {{2, 63}, {-8, 62}, {-43, 62}};
    Image on(width, height);
    Easel easel(on, sundayBest());
    easel.trace("veteran body", leaning(pose));
    easel.trace("veteran arms", {{width / 2, 0}}, std::size_t(pose));
    easel.sketch.print(on);
    Image hand(width, height);
    hand.draw(drawn("veteran hand", pose), width / 2 + int(hands[pose].x), int(hands[pose].y));
    castOn(on, hand, 1, 1);
    // The head is laid on before the clothes, so they leave room for it.
    inclined(drawn("veteran head"), headX, headY).change([&](int x, int y, Colour c) {
        return on.set(x, y, {}), c;
    });
    return on;
}

// The game multiplies his skin by a brown that is no lighter than its shade. So only the shade is
// left to the tint, and all that is lighter lies above it in its own colours.
static Colour tintable(Colour c) {
    return c == soot ? mauve : c == umber ? chalk : c == bark ? Colour(white) : Colour{};
}

static Image shadeOf(Image picture) {
    picture.change([](int, int, Colour c) { return tintable(c).a ? tintable(c) : Colour(white); });
    return picture;
}

static Image lightOf(Image picture) {
    picture.change([](int, int, Colour c) { return tintable(c).a ? Colour{} : c; });
    return picture;
}

// ---- The poster ----

constexpr int posterWidth = 100, posterHeight = 112, oldest = 2;

static Image blackCrest() {
    Image crest = drawn("veteran hair");
    crest.change([](int, int, Colour c) { return relit(c, -5); });
    return crest;
}

static Materials ringColours() { return {{"hand", knuckles}, {"glove", dyed::blue}}; }

static Image freshPoster() {
    Image on(posterWidth, posterHeight);
    const Pen pen{on};
    pen.rect(2, 3, 96, 108, canvas);
    within(pen, box(6, 7, 88, 86), [](const Pen& print) {
        print.rect(0, 0, posterWidth, posterHeight, red);
        for (int ray = 0; ray < 360; ray += 30) {
            Points wedge = arc(50, 42, 90, 90, ray, ray + 15);
            wedge.push_back({50, 42});
            print.shape(wedge, scarlet);
        }
        for (const int x : {15, 85}) print.star(x, 18, 7, gold);
        stamp(print.on, "veteran at twenty-five", {{50, 2}}, ringColours());
        print.on.draw(head(young), 34, 15);
        print.on.draw(blackCrest(), 37, 9);
    });
    pen.rect(6, 93, 88, 14, ink);
    for (const int x : {13, 87}) on.draw(drawn("veteran star"), x - 3, 96);
    pen.rect(22, 96, 22, 5, cream);
    pen.rect(47, 96, 31, 5, cream);
    pen.rect(30, 103, 40, 1, gold);
    return on;
}

// By the letters of the palette: each of `fresh` turns into the one of `old` in its place.
static Colour bleached(Colour c) {
    constexpr std::string_view fresh = "0abJKLMjkq1stuvw";
    constexpr std::string_view old = "bbccdeedef334556";
    for (std::size_t i = 0; i < fresh.size(); ++i)
        if (c == colourOf(fresh[i])) return colourOf(old[i]);
    return c;
}

// The sun has had all of it but what lay under the towel.
static void poster(Image& on, int age) {
    on = freshPoster();
    Image towel(posterWidth, posterHeight);
    towel.polygon({{50, 0}, {75, 7}, {77, 64}, {66, 66}, {50, 64}, {36, 67}, {23, 65}, {25, 7}},
                  white);
    if (age > 0)
        on.change([&](int x, int y, Colour c) { return towel.at(x, y).a ? c : bleached(c); });
    const Pen pen{on};
    if (age == oldest) {
        Dice dice(3);
        for (int x = 2; x < 98; ++x)
            if (dice.chance(0.85)) on.set(x, 80, relit(on.at(x, 80), 1, true));
        pen.line({{2, 40}, {9, 36}, {13, 29}}, cream);
        for (int y = 0; y < 12; ++y)
            for (int x = 0; x < 12 - y; ++x) on.set(97 - x, 110 - y, {});
        pen.shape({{86, 111}, {98, 99}, {87, 100}}, cream);
    }
    outline(on, ink);
    pen.oval(51, 6, 2, 2, rust);
    pen.ball(50, 5, 2, 2, tones::steel);
}

void drawVeteran(const Shelf& shelf) {
    shelf.put("cutscenePoses", width, height, poses, [](Image& on, int pose) {
        on = shadeOf(figure(pose));
        on.draw(inclined(shadeOf(drawn("veteran head")), headX, headY), 0, 0);
    });
    shelf.put("sVadazeFace", width, height, moods,
              [](Image& on, int mood) { on = inclined(shadeOf(head(mood)), headX, headY); });
    shelf.put("sVadazeFaceDetails", width, height, moods,
              [](Image& on, int mood) { on = inclined(lightOf(head(mood)), headX, headY); });
    shelf.put("sVadazeHair", width, height, poses,
              [](Image& on, int) { on = inclined(drawn("veteran hair"), headX + 3, 0); });
    shelf.put("sVadazeVest", width, height, poses,
              [](Image& on, int pose) { on = lightOf(figure(pose)); });
    shelf.put("sVadazeNews", posterWidth, posterHeight, oldest + 1, poster);
}
