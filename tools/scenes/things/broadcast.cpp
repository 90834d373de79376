// The fight on television: the set in the corner of somebody's kitchen, titles, hosts, and the men
// who pay for it all.

#include <algorithm>
#include <cmath>

#include "../dice.h"
#include "../families.h"
#include "../places/places.h"
#include "../portraits/pattern.h"
#include "../portraits/television.h"

using namespace pal;

// ---- The set ----

static void cabinet(Image& on) {
    constexpr Tones wood = {soot, umber, walnut, leather, sand};
    for (int y = 0; y < 278; ++y) {  // cabinet
        const int tone = y < 5 ? 4 : (y / 7 + y / 31) % 4 == 0 ? 1 : 2;
        on.rect(0, y, 400, 1, wood[std::size_t(tone)]);
    }
    Dice dice(3);
    for (int n = 0; n < 90; ++n)
        on.rect(dice.below(400), dice.range(8, 270), dice.range(14, 60), 1,
                dice.chance(0.5) ? umber : leather);
    on.rect(0, 0, 3, 278, leather);
    on.rect(397, 0, 3, 278, soot);
    on.rect(0, 272, 400, 6, soot);
    // The picture tube behind its mask.
    const auto tube = [&](int grow, Colour c) {
        for (int y = 32 - grow; y < 246 + grow; ++y)
            for (int x = 30 - grow; x < 301 + grow; ++x) {
                const double u = std::abs(x + 0.5 - 165.5) / (135.5 + grow),
                             v = std::abs(y + 0.5 - 139) / (107.0 + grow);
                if (std::pow(u, 14) + std::pow(v, 14) < 1) on.set(x, y, c);
            }
    };
    tube(13, ink);
    tube(12, steel);
    tube(10, slate);
    tube(4, night);
    tube(1, ink);
    for (int y = 32; y < 246; ++y) on.rect(30, y, 0, 1, ink);
    Image hole(400, 278);
    for (int y = 32; y < 246; ++y)
        for (int x = 30; x < 301; ++x) hole.set(x, y, ink);
    on.change([&](int x, int y, Colour c) { return hole.at(x, y).a ? Colour() : c; });
    // Knobs, a loudspeaker, a badge.
    on.rect(318, 22, 68, 234, ink);
    on.rect(320, 24, 64, 230, umber);
    on.rect(320, 24, 64, 1, leather);
    for (const auto& [y, r, turn] : {std::tuple{58, 20.0, 0.7}, {110, 20.0, 2.2}}) {
        on.ellipse(352, y + 2, r, r, ink);
        on.ellipse(352, y, r - 1, r - 1, slate);
        on.ellipse(352, y, r - 4, r - 4, mist);
        on.ellipse(351, y - 1, r - 7, r - 7, fog);
        on.line(352, y, 352 + std::cos(turn) * (r - 4), y - std::sin(turn) * (r - 4), ink, 3);
        for (int k = 0; k < 12; ++k)
            on.set(int(352 + std::cos(k * 0.5236) * (r + 4)),
                   int(y + std::sin(k * 0.5236) * (r + 4)), canvas);
    }
    for (int y = 144; y < 236; y += 5) {
        on.rect(327, y, 50, 3, soot);
        on.rect(327, y, 50, 1, leather);
    }
    on.draw(emblem(gold, 12), 346, 240);
    on.ellipse(332, 246, 2, 2, scarlet);
}

static void thinFrame(Image& on) {
    on.frame(0, 0, 400, 278, ink);
    on.frame(1, 1, 398, 276, slate);
    on.frame(2, 2, 396, 274, steel);
    on.frame(3, 3, 394, 272, slate);
    on.frame(4, 4, 392, 270, ink);
    for (int x : {0, 1})
        for (int y : {0, 1})
            for (int k = 0; k < 9; ++k)
                on.rect(x ? 395 - (8 - k) : 5, y ? 272 - k : 5 + k, 9 - k, 1, ink);
}

static void noise(Image& on, int frame) {
    Dice dice(std::uint32_t(frame * 77 + 5));
    const int band = (frame * 31) % 113;
    for (int y = 0; y < 113; ++y)
        for (int x = 0; x < 200;) {
            constexpr Colour greys[] = {ink, night, slate, steel, mist, fog, chalk, white};
            const int run = dice.range(1, 4), bright = std::abs(y - band) < 9 ? 3 : 0;
            on.rect(x, y, run, 1, greys[std::min(7, dice.below(6) + bright)]);
            x += run;
        }
}

// The sign of the tale of the tape is a tape.
static void measuringTape(Image& on) {
    on.rect(12, 6, 126, 13, ink);
    on.rect(13, 7, 124, 11, gold);
    on.rect(13, 7, 124, 2, lemon);
    on.rect(13, 16, 124, 2, orange);
    for (int x = 17; x < 136; x += 4) on.rect(x, 7, 1, x % 20 == 17 ? 7 : x % 8 == 1 ? 5 : 3, ink);
    for (int side : {0, 1}) {
        const double x = side ? 138 : 12;
        const Tones t = side ? tones::blue : tones::red;
        ball(on, {x, 12}, 11.5, 11.5, {ink, ink, ink, ink, ink});
        ball(on, {x, 12}, 10.5, 10.5, t);
        on.ellipse(x, 12, 4, 4, ink);
        on.ellipse(x, 12, 3, 3, t[4]);
    }
    star(on, 75, 12.5, 9.5, 1, ink);
    star(on, 75, 12.5, 7.5, 1, scarlet);
}

// ---- Titles and hosts, at half density ----

constexpr int titleWidth = 153, titleHeight = 98;

static Image titles(int frame) {
    Image on(titleWidth, titleHeight, abyss);
    const double t = frame / 7.0, cx = 76.5, cy = 49;
    for (int k = 0; k < 18; ++k) {  // rays that open
        const double a = k * 0.349 + t * 0.5;
        on.polygon({{cx, cy},
                    {cx + std::cos(a) * 120, cy + std::sin(a) * 120},
                    {cx + std::cos(a + 0.17) * 120, cy + std::sin(a + 0.17) * 120}},
                   k % 2 ? navy : blue);
    }
    // Two gloves meet in the middle, and the star of the house comes out of it.
    const double gap = frame < 4 ? 62 - frame * 15 : 14 + (frame - 4) * 9;
    for (int side : {-1, 1}) {
        const Tones& c = side < 0 ? tones::red : tones::blue;
        const double x = cx + side * (gap + 8);
        limb(on, {x + side * 60, cy + 8, 13}, {x + side * 18, cy + 2, 11}, c);
        on.rect(int(x + side * 17 - 3), int(cy - 10), 6, 24, chalk);
        ball(on, {x, cy}, 17, 15, c);
        limb(on, {x - side * 6, cy - 11, 5}, {x + side * 8, cy - 12, 5.4}, c);
    }
    if (frame >= 3) {
        const double r = frame == 3 ? 20 : 16 + frame * 4.5;
        star(on, cx, cy + 2, r + 4, 1, ink);
        star(on, cx, cy + 2, r, 1, frame % 2 ? lemon : gold);
        star(on, cx, cy + 2, r * 0.62, 1, white);
    }
    on.rect(0, 84, titleWidth, 14, ink);
    on.rect(0, 84, titleWidth, 1, gold);
    on.rect(0, 86, int(titleWidth * t), 4, scarlet);
    on.rect(titleWidth - int(titleWidth * t), 91, titleWidth, 4, azure);
    return on;
}

static Image behind(const Place& place, int width, int height, int frame, double light) {
    Image on = panorama(place, 328 - width / 2, 130, width, height, frame)
                   .part(328 - width / 2, 130, width, height);
    breathe(on, {light, hex(0xD0D0FF), 0.1, night});
    return on;
}

static void lowerThird(Image& on) {
    const int y = on.height - 18;
    on.rect(8, y, on.width - 16, 12, ink);
    on.rect(9, y + 1, on.width - 18, 10, navy);
    on.rect(9, y + 1, on.width - 18, 5, blue);
    on.rect(9, y + 1, 26, 10, red);
    on.rect(9, y + 1, 26, 5, scarlet);
    star(on, 22, y + 6.5, 5, 1, lemon);
    for (int k = 0; k < 3; ++k) on.rect(on.width - 36 + k * 7, y + 3, 4, 6, azure);
}

// The hall is coarser than he who stands before it.
static Image hostPicture(const Place& place, Presenter who, int frame) {
    Image on = behind(place, titleWidth, titleHeight, frame, 0.7).enlarged(2);
    drawPresenter(on, {140, 66}, who, frame == 1);
    return on;
}

static Image outro(const Place& place) {
    Image on = behind(place, 181, 116, 2, 0.55);
    shine(on, 0.6, {{{90, 60}, 120, 80, hex(0xFFF0E0), 0.6}}, 4);
    Dice dice(8);
    for (int n = 0; n < 120; ++n) {
        constexpr int paper[] = {gold, scarlet, azure, white, lime};
        on.rect(dice.below(181), dice.below(100), 2, 1, dice.of(paper));
    }
    on.draw(emblem(ink, 62), 60, 20);
    on.draw(emblem(gold, 60), 60, 20);
    lowerThird(on);
    return on;
}

// ---- Four men with something to sell ----

static Image shop(int which) {
    Image on(230, 147);
    Dice dice(std::uint32_t(which + 1));
    if (which == 0) {  // used cars
        on.rect(0, 0, 230, 60, pal::sky);
        on.rect(0, 60, 230, 87, steel);
        for (int x = 0; x < 230; x += 12)
            on.polygon({{x, 14}, {x + 10, 14}, {x + 5, 24}}, x % 36 == 0    ? scarlet
                                                             : x % 36 == 12 ? gold
                                                                            : white);
        on.line(0, 14, 230, 14, ink);
        for (int k = 0; k < 3; ++k) {
            const int x = 8 + k * 78;
            const Tones& t = k == 0 ? tones::red : k == 1 ? tones::leaves : tones::blue;
            limb(on, {x + 8, 76, 9}, {x + 56, 76, 9}, t);
            on.polygon({{x + 14, 68}, {x + 22, 54}, {x + 42, 54}, {x + 50, 68}}, t[3]);
            on.polygon({{x + 18, 67}, {x + 24, 57}, {x + 40, 57}, {x + 46, 67}}, ice);
            for (int w : {14, 50}) {
                on.ellipse(x + w, 86, 7, 7, ink);
                on.ellipse(x + w, 86, 3, 3, fog);
            }
            on.rect(x + 24, 44, 18, 9, lemon);
            on.rect(x + 26, 47, 14, 2, scarlet);
        }
    } else if (which == 1) {  // the beach
        on.rect(0, 0, 230, 70, pal::sky);
        on.rect(0, 70, 230, 30, azure);
        on.rect(0, 100, 230, 47, canvas);
        on.ellipse(184, 26, 14, 14, lemon);
        for (int y = 72; y < 100; y += 5)
            for (int n = 0; n < 6; ++n) on.rect(dice.below(230), y, dice.range(8, 26), 1, ice);
        on.polygon({{0, 92}, {70, 76}, {120, 88}, {160, 100}, {0, 100}}, white);
        on.polygon({{0, 95}, {70, 80}, {110, 90}, {140, 100}, {0, 100}}, ice);
        limb(on, {204, 50, 7}, {210, 124, 8}, tones::red);
        on.line(206, 48, 211, 126, white, 2);
    } else if (which == 2) {  // soda
        on.rect(0, 0, 230, 147, magenta);
        for (int k = 0; k < 16; ++k)
            on.polygon(
                {{115, 80},
                 {115 + std::cos(k * 0.393) * 180, 80 + std::sin(k * 0.393) * 180},
                 {115 + std::cos(k * 0.393 + 0.2) * 180, 80 + std::sin(k * 0.393 + 0.2) * 180}},
                pink);
        for (int x : {26, 204}) {
            on.rect(x - 14, 42, 28, 62, ink);
            on.rect(x - 13, 43, 26, 60, lime);
            on.rect(x - 13, 43, 7, 60, mint);
            on.rect(x + 8, 43, 5, 60, green);
            on.rect(x - 13, 43, 26, 4, fog);
            on.rect(x - 13, 99, 26, 4, mist);
            star(on, x, 74, 10, 1, white);
            for (int n = 0; n < 9; ++n)
                on.ellipse(x + dice.range(-20, 20), dice.range(8, 40), 2, 2, white);
        }
    } else {  // ice
        on.rect(0, 0, 230, 147, ice);
        on.rect(0, 92, 230, 55, white);
        for (int k = 0; k < 7; ++k) {
            on.polygon({{k * 38 - 10, 92}, {k * 38 + 8, 40 + k * 17 % 26}, {k * 38 + 30, 92}},
                       k % 2 ? pal::sky : fog);
            on.polygon({{k * 38 + 8, 40 + k * 17 % 26}, {k * 38 + 13, 92}, {k * 38 + 30, 92}},
                       azure);
        }
        for (int n = 0; n < 8; ++n) {
            const int x = dice.range(6, 210), y = dice.range(100, 130);
            on.rect(x, y, 13, 12, pal::sky);
            on.rect(x + 13, y + 2, 3, 12, azure);
            on.rect(x, y, 13, 3, ice);
            on.rect(x + 2, y + 5, 2, 4, white);
        }
    }
    return on;
}

// What has to be laid over one picture to get the other.
static Image difference(const Image& from, Image to) {
    to.change([&](int x, int y, Colour c) { return c == from.at(x, y) ? Colour() : c; });
    return to;
}

void drawBroadcast(const Shelf& shelf) {
    shelf.put("sTV", 400, 278, 1, [](Image& on, int) { cabinet(on); });
    shelf.put("sTV2", 400, 278, 1, [](Image& on, int) { thinFrame(on); });
    shelf.put("sTVNoise", 200, 113, 8, noise);
    shelf.put("TaleOfTape", 150, 24, 1, [](Image& on, int) { measuringTape(on); });
    std::vector<Image> opening;
    for (int i = 0; i < 8; ++i) opening.push_back(titles(i).enlarged(2));
    shelf.put("sBroadcastTitles", opening);

    const auto station = [&](const std::string& name, const Place& place, Presenter who) {
        shelf.put("sBroadcastHost" + name,
                  {hostPicture(place, who, 0), hostPicture(place, who, 1)});
        if (!name.empty()) shelf.put("sBroadcastOutro" + name, outro(place).enlarged(2));
    };
    const Place court = television();
    station("", court, Presenter::anchor);
    station("Match", court, Presenter::reporter);
    station("DarkArena", darkHall(), Presenter::analyst);
    station("Ceasars", openAir(), Presenter::hostess);
    station("MSG", greatHall(), Presenter::veteran);
    station("Aztec", stadium(), Presenter::showman);

    constexpr const char* mouths[] = {"cutscene_commercial_mouth", "cutsceneComSurferMouth",
                                      "cutsceneComOutlineSodaGuyMouths",
                                      "cutscene_commercial_ice_guy_mouths"};
    for (int i = 0; i < 4; ++i) {
        shelf.put("sCommercial" + std::to_string(i), shop(i).enlarged(2));
        std::vector<Image> men, talking;
        for (int pose = 0; pose < 2; ++pose) {
            const Image man = salesman(Salesman(i), pose, false);
            men.push_back(man.enlarged(2));
            talking.push_back(difference(man, salesman(Salesman(i), pose, true)).enlarged(2));
        }
        shelf.put("sCommercialGuy" + std::to_string(i + 1), men);
        shelf.put(mouths[i], talking);
    }
}
