// What lies over the fight: bars, clock, the injured body, the round card and who carries it, and
// what a cut man sees through his own eyes.

#include <algorithm>
#include <array>
#include <cmath>
#include <string>

#include "../dice.h"
#include "../families.h"
#include "../lettering.h"
#include "../shapes.h"

using namespace pal;

// ---- Bars and clock ----

static void bar(Image& on, const Tones& t) {
    on.rect(0, 0, on.width, on.height, t[2]);
    on.rect(0, 0, on.width, 2, t[4]);
    on.rect(0, 2, on.width, 1, t[3]);
    on.rect(0, on.height - 2, on.width, 2, t[1]);
    for (int x = 16; x < on.width; x += 17) on.rect(x, on.height - 5, 1, 3, t[1]);  // tenths
}

static void clockBox(Image& on, int) {
    on.rect(1, 0, 86, 34, ink);
    on.rect(0, 1, 88, 32, ink);
    on.rect(1, 1, 86, 32, night);
    on.rect(1, 1, 1, 32, steel);
    on.rect(1, 32, 86, 1, dusk);
    on.rect(86, 2, 1, 31, dusk);
    on.rect(1, 1, 86, 2, gold);
    on.rect(1, 1, 86, 1, lemon);
}

static void roundCard(Image& on, int) {
    on.rect(0, 0, 64, 78, ink);
    on.rect(1, 0, 62, 77, cream);
    on.rect(1, 0, 62, 70, white);
    on.rect(1, 74, 62, 3, canvas);
    on.rect(1, 0, 1, 77, chalk);
    on.rect(62, 0, 1, 77, canvas);
    for (int x : {6, 50}) on.rect(x, 60, 8, 2, red);  // beside the number
}

static void portraitFrame(Image& on, int) {
    on.frame(0, 0, 48, 48, ink);
    on.frame(1, 1, 46, 46, mist);
    on.frame(2, 2, 44, 44, ink);
    on.rect(1, 1, 46, 1, chalk);
    on.rect(1, 1, 1, 46, chalk);
    for (int x : {0, 47})
        for (int y : {0, 47}) on.set(x, y, {});
}

// ---- The injured body ----

// Seven parts in greys, which the game colours by their state. Each covers what lies under it.
static std::array<Image, 8> body() {
    constexpr Tones grey = {mist, fog, chalk, white, white},
                    cloth = {night, dusk, slate, steel, steel};
    std::array<Image, 8> parts;  // base, hands, arms, trunk, jaw, head
    parts.fill(Image(28, 56));
    auto& [base, handL, handR, armL, armR, trunk, jaw, head] = parts;
    for (int side : {-1, 1}) {
        const double x = 14 + side * 3.6;
        limb(base, {x, 32, 3.6}, {x + side * 0.9, 42, 2.9}, cloth);
        limb(base, {x + side * 0.9, 42, 2.8}, {x + side * 1.2, 51, 2}, cloth);
        limb(base, {x + side * 1.2, 52, 2.2}, {x + side * 2.6, 52.6, 1.9},
             {ink, night, dusk, slate, slate});
        limb(base, {x, 30, 4.2}, {x + side * 0.4, 35, 4}, {slate, steel, steel, mist, mist});
        Image& arm = side < 0 ? armL : armR;
        limb(arm, {14 + side * 7.6, 16.6, 2.7}, {14 + side * 9.6, 23, 2.1}, grey);
        limb(arm, {14 + side * 9.6, 23, 2.1}, {14 + side * 9.4, 28, 1.7}, grey);
        ball(side < 0 ? handL : handR, {14 + side * 9.6, 31.6}, 2.8, 3.2, grey);
    }
    limb(trunk, {14, 17.5, 6.2}, {14, 25, 4.6}, grey);
    limb(trunk, {9.5, 16, 2.8}, {18.5, 16, 2.8}, grey);
    trunk.rect(14, 17, 1, 8, fog);
    trunk.rect(10, 20, 8, 1, fog);
    ball(jaw, {14, 9.4}, 3.5, 3.6, grey);
    ball(head, {14, 5.6}, 4.2, 4.8, grey);
    for (int y = 8; y < 14; ++y) head.rect(0, y, 28, 1, Colour());
    head.change([](int, int y, Colour c) { return y >= 8 ? Colour() : c; });
    jaw.change([](int, int y, Colour c) { return y < 8 ? Colour() : c; });
    jaw.rect(12, 11, 4, 2, fog);
    return parts;
}

static void drawBody(const Shelf& shelf) {
    const auto parts = body();
    constexpr const char* names[] = {"", "HandL", "HandR", "ArmL", "ArmR", "Body", "Jaw", "Head"};
    Image all(28, 56);
    for (std::size_t i = 0; i < parts.size(); ++i) {
        if (i > 0) shelf.put("sInjury" + std::string(names[i]), parts[i]);
        all.draw(parts[i], 0, 0);
    }
    // Under the coloured parts there is a dark man, who shows when one of them flashes.
    Image dark = all;
    dark.change([&](int x, int y, Colour c) { return parts[0].at(x, y).a ? c : slate; });
    shelf.put("sInjuryBase", dark);
    const Image filled = all;
    outline(all, ink);
    all.change([&](int x, int y, Colour c) { return filled.at(x, y).a ? Colour() : c; });
    shelf.put("sInjuryOutline", all);
}

// ---- Bands and the card girl ----

// It runs along the screen: the second half repeats the first.
static void runningBand(Image& on, int league) {
    constexpr Tones t[] = {{soot, umber, walnut, leather, sand},
                           {abyss, navy, blue, azure, pal::sky},
                           {oxblood, maroon, red, gold, lemon}};
    const Tones& tone = t[league];
    on.rect(0, 0, 800, 15, tone[1]);
    on.rect(0, 0, 800, 8, tone[2]);
    on.rect(0, 0, 800, 1, tone[3]);
    on.rect(0, 14, 800, 1, ink);
    for (int x = 0; x < 800; x += 100) {
        star(on, x + 14, 8.2, 6, 1, tone[4]);
        for (int k = 0; k < 3; ++k)
            for (int j = 0; j < 9; ++j) on.rect(x + 36 + k * 9 + (9 - j) / 2, 3 + j, 4, 1, tone[3]);
        if (league == 0) limb(on, {x + 78, 7.5, 3.4}, {x + 84, 7.5, 4}, tone);  // bare fists
        if (league == 1) {
            on.ellipse(x + 82, 7.5, 5, 5, tone[4]);
            on.ellipse(x + 82, 7.5, 3, 3, tone[2]);
        }
        if (league == 2)
            on.polygon({{x + 74, 12},
                        {x + 74, 4},
                        {x + 78, 8},
                        {x + 82, 3},
                        {x + 86, 8},
                        {x + 90, 4},
                        {x + 90, 12}},
                       tone[4]);
    }
}

// The large band; its middle is plain, so that it bears any width.
static void leagueBand(Image& on, int league) {
    constexpr Tones t[] = {{soot, umber, walnut, leather, sand},
                           {abyss, navy, blue, azure, pal::sky},
                           {oxblood, maroon, red, scarlet, gold}};
    const Tones& tone = t[league];
    for (int y = 0; y < 60; ++y) on.rect(0, y, 256, 1, y / 6 % 2 ? tone[1] : tone[2]);
    on.rect(0, 0, 256, 2, tone[4]);
    on.rect(0, 57, 256, 2, gold);
    on.rect(0, 59, 256, 1, ink);
}

// ---- The computer of the statisticians ----

static void terminal(Image& on, int) {
    on.rect(0, 0, 400, 225, ink);
    for (int x = 20; x < 400; x += 20)  // dark, so that green letters stand out
        for (int y = 12; y < 225; y += 20) on.rect(x, y, 1, 1, pine);
}

static void bezel(Image& on, int) {
    const auto plate = [&](int in, Colour c) {
        for (int y = 0; y < 225; ++y)
            for (int x = 0; x < 400; ++x) {
                const double u = std::abs(x - 199.5) / (199.5 - in),
                             v = std::abs(y - 112) / (112.0 - in);
                if (std::pow(u, 16) + std::pow(v, 16) > 0.97) on.set(x, y, c);
            }
    };
    plate(13, pine);
    plate(11, leather);
    plate(9, canvas);
    plate(4, sand);
    plate(1, leather);
    for (int x = 24; x < 120; x += 5) on.rect(x, 219, 3, 3, leather);
    on.rect(342, 217, 10, 5, umber);
    on.rect(343, 218, 8, 3, lime);
    on.rect(356, 217, 22, 5, leather);
    on.rect(357, 218, 9, 3, cream);
}

// ---- Through a hurt eye ----

// Wet on glass: a dark rim, a flat red, and a little light where it lies thick.
static void wet(Image& on, double x, double y, double r, bool thick = false) {
    on.ellipse(x + 0.4, y + 0.6, r + 0.6, r * 0.92 + 0.6, maroon);
    on.ellipse(x, y, r, r * 0.9, red);
    if (thick) on.ellipse(x - r * 0.25, y - r * 0.3, r * 0.4, r * 0.26, scarlet);
}

// It bursts away from where it came from, and takes its neighbours along.
static void splat(Image& on, Dice& dice, double x, double y, double r, double away) {
    std::vector<std::array<double, 3>> parts = {{x, y, r}};
    for (int n = 0; n < 3 + int(r); ++n) {
        const double a = away + dice.real(-1.1, 1.1), out = r * dice.real(0.7, 2.6);
        parts.push_back({x + std::cos(a) * out, y + std::sin(a) * out, r * dice.real(0.15, 0.62)});
    }
    for (const auto& [px, py, pr] : parts)
        on.ellipse(px + 0.4, py + 0.6, pr + 0.7, pr * 0.9 + 0.7, maroon);
    for (const auto& [px, py, pr] : parts) on.ellipse(px, py, pr, pr * 0.86, red);
    if (r > 3) on.ellipse(x - r * 0.2, y - r * 0.25, r * 0.45, r * 0.24, scarlet);
}

// Splashes near the edges; the middle stays free.
static void firstBlood(Image& on, int) {
    Dice dice(12);
    for (int n = 0; n < 74; ++n) {
        const double a = dice.real(0, 6.2832), out = 0.9 + dice.unit() * 0.42;
        const double x = 200 + std::cos(a) * 208 * out, y = 112 + std::sin(a) * 122 * out;
        splat(on, dice, x, y, dice.real(0.8, 2 + (out - 0.86) * 22), a + 3.1416);
    }
}

static void runningBlood(Image& on, int frame) {
    Dice dice(31);
    for (int n = 0; n < 24; ++n) {
        const double start = dice.real(4, 396), wide = dice.real(1.2, 3.8);
        const double middle = 1 - std::abs(start - 200) / 200;
        const double full = dice.real(40, 210) * (1 - 0.45 * middle),
                     length = full * (frame + 1) / 4;
        double x = start;
        for (double y = -4; y < length; y += 1) {
            x += dice.real(-0.35, 0.35);
            const double w = wide * (1 - 0.5 * y / full) * (1 + 0.16 * std::sin(y * 0.2 + n));
            on.rect(int(x - w), int(y), std::max(1, int(2 * w)), 1, maroon);
            on.rect(int(x - w * 0.75), int(y), std::max(1, int(1.5 * w)), 1, red);
            if (w > 2.4 && int(y) % 23 < 12) on.set(int(x - w * 0.4), int(y), scarlet);
        }
        wet(on, x, length, wide * 0.85);
    }
}

// A curtain from the brow. Each coat leaves a hole in the middle, and fingers run down into it.
static void heavyBlood(Image& on, int) {
    Dice dice(9);
    std::array<double, 400> fingers{};
    for (int n = 0; n < 42; ++n) {
        const double middle = dice.real(0, 400), half = dice.real(2.5, 9),
                     length = dice.real(6, 52);
        for (int x = int(middle - half); x <= int(middle + half); ++x) {
            const double u = (x - middle) / half;
            if (x < 0 || x >= 400 || std::abs(u) >= 1) continue;
            double& longest = fingers[std::size_t(x)];
            longest = std::max(longest, length * std::sqrt(1 - u * u));
        }
    }
    struct Coat {
        double hole, reach;
        Colour colour;
    };
    const Coat coats[] = {{0.42, 0.7, Colour(red, 90)},
                          {0.66, 1, Colour(red, 165)},
                          {0.86, 0.8, Colour(maroon, 215)},
                          {1.06, 0.5, Colour(oxblood, 240)}};
    for (int x = 0; x < 400; ++x) {
        const double u = (x - 200) / 200.0, finger = fingers[std::size_t(x)];
        const double wave = 5 * std::sin(x * 0.05 + 1) + 3 * std::sin(x * 0.17);
        for (const auto& [hole, reach, colour] : coats) {
            const double half = 116 * std::sqrt(std::max(0.0, hole * hole - u * u));
            const int top = int(118 - half + wave + (half > 0 ? reach * finger : 0)),
                      bottom = int(124 + half + wave);
            for (int y = 0; y < 225; ++y)
                if (y < top || y >= bottom) on.set(x, y, colour);
            if (half > 0 && finger * reach > 14 && top < bottom) on.rect(x, top - 2, 1, 1, scarlet);
        }
    }
    for (int n = 0; n < 30; ++n) {
        const double a = dice.real(0, 6.2832), out = dice.real(0.55, 1.1);
        splat(on, dice, 200 + std::cos(a) * 200 * out, 118 + std::sin(a) * 116 * out,
              dice.real(0.8, 3.2), a);
    }
}

// ---- A swollen lid ----

// His own lid, as he sees it: skin with a fold, a wet edge, lashes behind that, and darkness where
// it comes from. The game hides the view with a black block and lays this over it. What hangs out
// of the block, below and beyond the middle of the picture, is soft. `across` runs from the middle
// of the picture outwards, `below` from the lower edge of the block.
constexpr int lidWide = 234, lidHigh = 113, lidHangs = 34, lidBeyond = 56;

static double lidEdge(double across) {
    const double arch = (across - 85) / 115, beyond = across / lidBeyond;
    return across >= 0 ? 4 + 11 * arch * arch : 10 - 118 * beyond * beyond;
}

// To be tinted with his skin; the shade is that of a bruise.
static Colour bruised(double light) {
    const Colour skin = mixed(white, salmon, 0.35);
    return light < 0 ? mixed(plum, ink, -light) : mixed(plum, skin, light);
}

static Colour lidAt(double across, double below, bool upper) {
    const double steep = lidEdge(across + 0.5) - lidEdge(across - 0.5);
    const double deep = (lidEdge(across) - below) / std::hypot(1, steep);
    if (deep < -4) return {};
    if (deep < 0) return Colour(ink, deep < -2 ? 60 : 130);  // its shadow

    // The ring lights the middle of it.
    const double aside = std::min(std::abs(across - 110) / (across < 110 ? 112 : 135), 1.0);
    const double lit = 1 - aside * aside, wet = std::ceil(lit * 4) / 4;
    if (deep < 1) return mixed(oxblood, upper ? salmon : coral, 0.2 + 0.8 * wet);
    if (deep < 2.5) return mixed(oxblood, red, 0.8 * wet);
    if (upper && aside < 0.7) {
        const double fold = 15 + 4 * aside * aside;
        if (std::abs(deep - fold) < 1.6 - 1.4 * aside) return plum;
        if (std::abs(deep - 8) < 3.5 - 5 * aside) return bruised(0.68);
        if (std::abs(deep - fold - 4) < 2.2 - 3.4 * aside) return bruised(0.55);
    }
    const double shade = deep / (upper ? 40 : 21) / (0.24 + 0.76 * lit);
    const double dim = 0.45 + 0.55 * std::round((lit - 0.012 * deep) * 8) / 8;
    constexpr struct {
        double to, light;
    } steps[] = {{0.5, 0.5}, {0.7, 0.3}, {0.9, 0.12}, {1.2, -0.3}, {1.5, -0.7}};
    for (const auto& [to, light] : steps)
        if (shade < to) return bruised(light > 0 ? light * dim : light);
    return ink;
}

// Thin and bent, a long and a short one together, all away from his nose: straight thick ones look
// like teeth.
static void lashes(Image& on, bool upper) {
    for (int n = 0; n < 18; ++n) {
        const bool shorter = n % 2;
        const double root = 26 + n / 2 * 23 + (shorter ? 7 : 0);
        const double reach = upper ? (shorter ? 14 : 20) : (shorter ? 6 : 9);
        const double bend = (upper ? 1 : 0.5) * (3 + 0.08 * root + (shorter ? 1 : 0));
        for (double t = 0; t < 1; t += 0.3 / reach)
            on.rect(int(root + bend * t * t),
                    int(lidHigh + lidEdge(root) - 3 + reach * (1.4 - 0.5 * t) * t),
                    t < (upper ? 0.7 : 0.5) ? 2 : 1, 1, ink);
    }
}

static void lid(Image& on, int frame) {
    const bool upper = frame == 0;
    lashes(on, upper);
    for (int x = 0; x < on.width; ++x)
        for (int y = 0; y < on.height; ++y) {
            const Colour c = lidAt(x + 0.5, y + 0.5 - lidHigh, upper);
            if (c.a == 255 || !on.at(x, y).a) on.set(x, y, c);
        }
}

static void lidBeyondMiddle(Image& on, int frame) {
    for (int x = 0; x < on.width; ++x)
        for (int y = 0; y < on.height; ++y)
            on.set(x, y, lidAt(-x - 0.5, y + 0.5 - lidHigh, frame == 0));
}

void drawDisplays(const Shelf& shelf) {
    shelf.put("sStaminaBright", 167, 14, 1, [](Image& on, int) {
        bar(on, {rust, amber, gold, gold, lemon});
    });
    shelf.put("sStaminaDark", 167, 14, 1, [](Image& on, int) {
        bar(on, {rust, rust, amber, orange, gold});
    });
    shelf.put("sStaminaOutline", 167, 14, 1, [](Image& on, int) { on.frame(0, 0, 167, 14, ink); });
    shelf.put("sRoundClock", 88, 34, 1, clockBox);
    shelf.put("sRoundCard", 64, 78, 1, roundCard);
    shelf.put("sPortraitOutline", 48, 48, 1, portraitFrame);
    drawBody(shelf);
    shelf.put("sBannerSmall", 800, 15, 3, runningBand);
    shelf.put("sBanner", 256, 60, 3, leagueBand);
    shelf.put("sCompubruiseBG", 400, 225, 1, terminal);
    shelf.put("sCompubruiseEdges", 400, 225, 1, bezel);
    shelf.put("sBloodOverlay", 400, 225, 1, firstBlood);
    shelf.put("sBloodRun", 400, 225, 4, runningBlood);
    shelf.put("sBloodMax", 400, 225, 1, heavyBlood);
    shelf.put("sSwollenLid", lidWide, lidHigh + lidHangs, 2, lid);
    shelf.put("sSwollenLidSide", lidBeyond, lidHigh + lidHangs, 2, lidBeyondMiddle);
    shelf.put("sSwellingBlack", 78, 75, 1, [](Image& on, int) { on.rect(0, 0, 78, 75, ink); });
}
