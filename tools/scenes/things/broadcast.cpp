// The fight on television: the set in the corner of somebody's kitchen, titles, hosts, and the men
// who pay for it all.

#include <algorithm>
#include <cmath>

#include "../dice.h"
#include "../families.h"
#include "../places/places.h"
#include "../portraits/television.h"
#include "../shapes.h"

using namespace pal;

// ---- The set ----

static void cabinet(Image& on) {
    constexpr Tones wood = {soot, umber, walnut, leather, sand};
    for (int y = 0; y < 278; ++y) {  // cabinet
        // The top five rows are lightest. Below, y / 31 shifts the bands of seven, so the dark
        // ones come out uneven: rows 28 to 30 give 4 and are dark, while row 31 already gives 5.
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
        // Fills the screen's rectangle, 271 by 214 at (30, 32), widened by grow on each side. The
        // calls below go from large to small, so each leaves a ring of the one before.
        for (int y = 32 - grow; y < 246 + grow; ++y)
            for (int x = 30 - grow; x < 301 + grow; ++x) {
                const double u = std::abs(x + 0.5 - 165.5) / (135.5 + grow),
                             v = std::abs(y + 0.5 - 139) / (107.0 + grow);
                // With so high a power the curve is almost a rectangle, and just its corners are
                // round: in the middle of a side u can come close to 1, but where u and v are
                // equal they stop near 0.95.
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
    // Clears the screen to transparent. It has to follow the tubes, which have filled that
    // rectangle.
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
        // The turn is in radians, and the sine is subtracted because y grows downwards: 0.7 points
        // up to the right, 2.2 up to the left.
        on.line(352, y, 352 + std::cos(turn) * (r - 4), y - std::sin(turn) * (r - 4), ink, 3);
        // Twelve marks, 0.5236 radians or 30 degrees apart, four pixels outside the knob.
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
    // The seed depends on the frame, so the frames differ from each other but come out the same at
    // every run.
    Dice dice(std::uint32_t(frame * 77 + 5));
    // A brighter band, 17 rows high, jumps 31 rows a frame and wraps round: 0, 31, 62, 93, 11.
    const int band = (frame * 31) % 113;
    for (int y = 0; y < 113; ++y)
        for (int x = 0; x < 200;) {
            constexpr Colour greys[] = {ink, night, slate, steel, mist, fog, chalk, white};
            const int run = dice.range(1, 4), bright = std::abs(y - band) < 9 ? 3 : 0;
            // Outside the band the dice reach fog at most, so chalk and white belong to the band.
            // There 5 + 3 would run past the eight greys, hence the min.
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
    // Every fifth mark is 7 long, and of the others every second is 5 and the rest 3: from x = 17
    // they go 7, 3, 5, 3, 5, 7.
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
    // Goes from 0 to 1 over the eight frames, and drives the turning rays and the two bars at the
    // bottom.
    const double t = frame / 7.0, cx = 76.5, cy = 49;
    for (int k = 0; k < 18; ++k) {  // rays that open
        // Eighteen rays 20 degrees apart, each about half as wide, so the ground shows between
        // them. Their length of 120 reaches past the corners, which are some 91 from the middle.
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
        // The gap shrinks from 62 to 17 by frame 3, is narrowest at 14 in frame 4, and then widens
        // by 9 a frame. The added 8 keeps the gloves' middles apart.
        const double x = cx + side * (gap + 8);
        limb(on, {x + side * 60, cy + 8, 13}, {x + side * 18, cy + 2, 11}, c);
        on.rect(int(x + side * 17 - 3), int(cy - 10), 6, 24, chalk);
        ball(on, {x, cy}, 17, 15, c);
        limb(on, {x - side * 6, cy - 11, 5}, {x + side * 8, cy - 12, 5.4}, c);
    }
    if (frame >= 3) {
        // The star comes out at 20, then leaps to 34 and grows to 47.5 in the last frame. It is
        // drawn over the gloves.
        const double r = frame == 3 ? 20 : 16 + frame * 4.5;
        star(on, cx, cy + 2, r + 4, 1, ink);
        star(on, cx, cy + 2, r, 1, frame % 2 ? lemon : gold);
        star(on, cx, cy + 2, r * 0.62, 1, white);
    }
    on.rect(0, 84, titleWidth, 14, ink);
    on.rect(0, 84, titleWidth, 1, gold);
    on.rect(0, 86, int(titleWidth * t), 4, scarlet);
    // Grows from the right edge while the red one grows from the left. Its width runs past the
    // picture, and only the part from its left end to the edge counts.
    on.rect(titleWidth - int(titleWidth * t), 91, titleWidth, 4, azure);
    return on;
}

static Image behind(const Place& place, int width, int height, int frame, double light) {
    Image on = panorama(place, 328 - width / 2, 130, width, height, frame)
                   .part(328 - width / 2, 130, width, height);
    breathe(on, {light, hex(0xD0D0FF), 0.1, night});
    return on;
}

// The hall is coarser than he who stands before it.
static Image hostPicture(const Place& place, Presenter who, int frame) {
    Image hall = behind(place, titleWidth, titleHeight, frame, 0.9);
    shine(hall, 0.85, {{{76, 40}, 70, 70, hex(0x90A8FF), 1.1}}, 3);
    // From here on coordinates are doubled, 306 by 196, so x = 153 is the middle. The emblem and
    // the presenter are drawn after the enlarging and keep their finer grain.
    Image on = hall.enlarged(2);
    on.draw(emblem(ink, 28), 249, 21);
    on.draw(emblem(gold, 26), 249, 21);
    drawPresenter(on, {153, 66}, who, frame == 1);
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
    return on;
}

// What has to be laid over one picture to get the other.
static Image difference(const Image& from, Image to) {
    // Equal pixels turn clear and the others come from `to`. An overlay can add or recolour but
    // not take away, so `to` shouldn't be clear where `from` has a pixel.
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
        // A station with an empty name gets a host but no outro.
        if (!name.empty()) shelf.put("sBroadcastOutro" + name, outro(place).enlarged(2));
    };
    const Place court = television();
    station("", court, Presenter::anchor);
    station("Match", court, Presenter::reporter);
    station("DarkArena", darkHall(), Presenter::analyst);
    station("Ceasars", openAir(), Presenter::hostess);
    station("MSG", greatHall(), Presenter::veteran);
    station("Aztec", stadium(), Presenter::showman);

    // In the order of the Salesman values 0 to 3, because the loop uses one number for both.
    constexpr const char* mouths[] = {"cutscene_commercial_mouth", "cutsceneComSurferMouth",
                                      "cutsceneComOutlineSodaGuyMouths",
                                      "cutscene_commercial_ice_guy_mouths"};
    for (int i = 0; i < 4; ++i) {
        shelf.put("sCommercial" + std::to_string(i), shop(Salesman(i)).enlarged(2));
        std::vector<Image> men, talking;
        for (int pose = 0; pose < 2; ++pose) {
            const Image man = salesman(Salesman(i), pose, false);
            men.push_back(man.enlarged(2));
            // Compared before the enlarging, pose by pose, so that each frame holds just what
            // talking changes and fits over the same frame of the silent man.
            talking.push_back(difference(man, salesman(Salesman(i), pose, true)).enlarged(2));
        }
        // The men count from 1 and their shops from 0: sCommercialGuy1 belongs to sCommercial0.
        shelf.put("sCommercialGuy" + std::to_string(i + 1), men);
        shelf.put(mouths[i], talking);
    }
}
