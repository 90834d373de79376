// Between the rounds: what lies behind a tired boxer, and the cut man's tools.

#include <algorithm>
#include <cmath>

#include "../families.h"
#include "../places/places.h"
#include "../props.h"
#include "../ring_art.h"

using namespace pal;

// ---- The corner itself, so near that one could sit down ----

static void stool(Image& on, double x, double y, const Tones& cushion) {
    for (int side : {-1, 1}) {
        on.line(x + side * 15, y + 4, x + side * 21, y + 38, ink, 4);
        on.line(x + side * 15 - 1, y + 4, x + side * 21 - 1, y + 38, steel, 2);
    }
    // The legs splay from 15 to 21 over 34 rows and stand about 18.5 out at this height, so a bar
    // of 19 either way just meets them.
    on.line(x - 19, y + 24, x + 19, y + 24, slate, 2);
    // The dark seat lies 3 lower than the cushion and goes first; what the cushion leaves
    // uncovered becomes its shadowed rim.
    ball(on, {x, y + 2}, 25, 7, {ink, ink, slate, slate, steel});
    ball(on, {x, y - 1}, 25, 7, cushion);
}

static void bucket(Image& on, double x, double y, const Tones& t) {
    on.polygon({{x - 14, y - 20}, {x + 14, y - 20}, {x + 10, y + 4}, {x - 10, y + 4}}, t[2]);
    on.polygon({{x - 14, y - 20}, {x - 7, y - 20}, {x - 5, y + 4}, {x - 10, y + 4}}, t[3]);
    on.ellipse(x, y - 20, 14, 4, t[4]);
    on.ellipse(x, y - 19.5, 12, 3, pal::sky);
    on.rect(int(x - 5), int(y - 23), 9, 4, gold);  // a sponge
    // The handle, dot by dot: 30 steps of 0.105 end at 3.045, just short of pi, which makes a half
    // circle from the right rim over to the left.
    for (int n = 0; n < 30; ++n)
        on.set(int(x + std::cos(n * 0.105) * 15), int(y - 20 - std::sin(n * 0.105) * 13), mist);
}

static void bottle(Image& on, double x, double y, const Tones& t) {
    limb(on, {x, y - 14, 5}, {x, y, 5}, t);
    on.rect(int(x - 3), int(y - 24), 6, 5, white);
    on.rect(int(x - 1), int(y - 28), 3, 4, scarlet);
    on.rect(int(x - 5), int(y - 10), 10, 4, white);
}

// The defaults are a complete look, which drawCorner takes with empty braces. Its other looks are
// filled in by position, so the order of these members matters.
struct CornerLook {
    Tones post = tones::red, floor = {slate, steel, mist, fog, chalk};
    std::array<Colour, 3> ropes = {scarlet, chalk, azure};
    Air air = {0.8, hex(0xD0D0FF), 0.1, night};
};

// Painted from back to front: view, haze, canvas, ropes, post, then the things on the floor. Only
// the panorama is given the frame, so everything nearer stays still while the background may move.
static Image corner(const Place& place, const CornerLook& look, int frame) {
    Place far = place;
    // The place's own floor goes, because the canvas below takes its room. This works on a copy,
    // as drawCorner uses some places several times. Every layer must have its scenery set, since
    // it is looked into here.
    std::erase_if(far.layers, [](const SceneLayer& one) { return one.scenery->layer == "Floor"; });
    // After the cut, the corner of the part is 0, 0, and all that follows counts from there.
    Image on = panorama(far, 128, 92, 400, 225, frame).part(128, 92, 400, 225);
    // This must come before the foreground, or the haze would lie on the post and stool too.
    breathe(on, look.air);
    // The canvas runs to the post at the back.
    for (int y = 168; y < 225; ++y)
        for (int x = 0; x < 400; ++x) {
            // The canvas is 12 wide to each side at the post and gains 6.2 a row. In row 199 that
            // makes 204, so from there on it fills the whole width.
            const double half = 12 + (y - 168) * 6.2;
            if (std::abs(x - 200) > half) continue;
            // A pool of light in rings round 200, 236, a point below the picture. In the middle
            // column, row 224 gives 0.19 and the brightest tone, row 200 gives 0.58 and the next,
            // row 168 gives 1.1 and the darkest used.
            const double d = std::hypot((x - 200) / 190.0, (y - 236) / 62.0);
            on.set(x, y, look.floor[d < 0.42 ? 4 : d < 0.66 ? 3 : d < 0.9 ? 2 : 1]);
        }
    for (int side : {-1, 1}) {
        // The white border falls 58 over 360, the same slope as the edge of the canvas, so the two
        // stay together. Change one and the other must follow. Its outer end lies beyond the
        // picture.
        on.polygon({{200 + side * 12, 168},
                    {200 + side * 372, 226},
                    {200 + side * 372, 240},
                    {200 + side * 12, 172}},
                   white);
        for (int k = 0; k < 3; ++k) {
            // Ropes leave the post at 68, 100 and 132 and reach their outer ends at 52, 104 and
            // 156: the top one climbs and the others sink, as seen from between them.
            const double y = 68 + k * 32;
            const Colour c = look.ropes[std::size_t(k)];
            // The dark shape is the thicker one, 9 against 4 at the outer end, and goes first, so
            // that it shows as a shadow under the coloured rope.
            on.polygon({{200 + side * 14, y},
                        {200 + side * 210, y - 16 + k * 20},
                        {200 + side * 210, y - 7 + k * 20},
                        {200 + side * 14, y + 5}},
                       snapped(mixed(c, ink, 0.4)));
            on.polygon({{200 + side * 14, y},
                        {200 + side * 210, y - 16 + k * 20},
                        {200 + side * 210, y - 12 + k * 20},
                        {200 + side * 14, y + 3}},
                       c);
        }
    }
    on.rect(190, 34, 20, 140, slate);
    on.rect(190, 34, 5, 140, mist);
    on.rect(206, 34, 4, 140, dusk);
    on.rect(186, 28, 28, 8, fog);
    on.rect(186, 28, 28, 2, white);
    // The padding reaches 17 to each side, from 183 to 217, and so hides the ropes' inner ends at
    // 186 and 214. It has to be drawn after them.
    limb(on, {200, 60, 17}, {200, 140, 17}, look.post);
    for (int y : {84, 112}) on.rect(184, y, 32, 2, look.post[0]);
    star(on, 200, 100, 8, 1, look.post[4]);
    // Twelve slanting threads side by side, from white to grey; k % 3 lets them end at 96, 95 or
    // 94 for an uneven hem.
    for (int k = 0; k < 12; ++k)
        on.line(225 + k, 60 - k * 0.2, 227 + k, 96 - k % 3,
                k < 3   ? white
                : k < 9 ? chalk
                        : fog);  // a towel on the rope
    on.rect(226, 88, 12, 2, scarlet);
    stool(on, 200, 178, look.post);
    bucket(on, 128, 206, tones::blue);
    bottle(on, 262, 206, tones::leaves);
    bottle(on, 277, 209, tones::blue);
    return on;
}

// ---- Half a view behind a boxer's shoulders ----

static Image behindTheStool(const Place& place, int x, const std::array<Colour, 3>& ropes,
                            const Tones& post, bool left) {
    // The same steps as in corner, for a narrower still: always frame 0, and no canvas, since the
    // post runs down to the bottom edge.
    Place far = place;
    std::erase_if(far.layers, [](const SceneLayer& one) { return one.scenery->layer == "Floor"; });
    Image on = panorama(far, x, 92, 168, 190, 0).part(x, 92, 168, 190);
    breathe(on, {0.72, hex(0xD0D0FF), 0.12, night});
    // The two positions mirror each other in a width of 168. The ropes are highest on the post's
    // side and drop 8 towards the other.
    const int px = left ? 34 : 134;
    for (int k = 0; k < 3; ++k) {
        const double y = 96 + k * 30;
        on.polygon({{0, y + (left ? 0 : 8)},
                    {168, y + (left ? 8 : 0)},
                    {168, y + (left ? 13 : 5)},
                    {0, y + (left ? 5 : 13)}},
                   snapped(mixed(ropes[std::size_t(k)], ink, 0.35)));
        on.polygon({{0, y + (left ? 0 : 8)},
                    {168, y + (left ? 8 : 0)},
                    {168, y + (left ? 10 : 2)},
                    {0, y + (left ? 2 : 10)}},
                   ropes[std::size_t(k)]);
    }
    on.rect(px - 8, 66, 16, 124, slate);
    on.rect(px - 8, 66, 4, 124, mist);
    on.rect(px - 12, 60, 24, 7, fog);
    limb(on, {px, 92, 14}, {px, 164, 14}, post);
    return on;
}

// ---- The boxer's state, as the corner sees it ----

static void statusFace(Image& on, int level, int layer) {
    constexpr Tones skins[] = {tones::fairSkin,
                               {cocoa, clay, honey, peach, peach},
                               {maroon, clay, honey, salmon, salmon},
                               {maroon, red, clay, honey, salmon}};
    const int shut = level;  // eyelids
    // Layer 0 is the head, 1 the whites, 2 the irises, 3 the bruises. Each goes into a picture of
    // its own but shares these coordinates, so moving the eyes means moving them in all.
    if (layer == 0) {
        const Tones& skin = skins[level];
        for (int side : {-1, 1}) ball(on, {12 + side * 8.2, 12.5}, 1.7, 2.6, skin);
        limb(on, {12, 10, 8.2}, {12, 15, 6.8}, skin);
        limb(on, {8, 4.6, 3.4}, {16, 4.6, 3.4}, tones::leather);
        for (int side : {-1, 1}) {
            on.rect(side < 0 ? 4 : 19, 5, 1, 5, umber);
            on.rect(12 + side * 4 - 2, 8, 4, 1, umber);
        }
        on.rect(11, 14, 2, 1, skin[1]);
        on.rect(9, 18, 6, 1, level > 1 ? oxblood : cocoa);
        if (level > 1) on.rect(8, 19, 2, 2, red);
        outline(on, ink);
    }
    for (int side : {-1, 1}) {
        // The left eye swells first and the right one lags a level behind. At level 3 the left is
        // shut, while the right, at 2, keeps one open row.
        const int x = 12 + side * 4 - 2, hurt = side < 0 ? shut : std::max(0, shut - 1);
        // The lid comes down from above: the top moves with hurt while the lowest row stays 12.
        if (layer == 1 && hurt < 3) on.rect(x, 10 + hurt, 4, 3 - hurt, white);
        if (layer == 2 && hurt < 3) on.rect(x + 1, 10 + hurt, 2, 3 - hurt, ink);
        if (layer == 3 && hurt) {
            // The upper swelling ends at row 8 + hurt and the open eye begins at 10 + hurt, so
            // they never overlap. At level 0 nothing is drawn and the bruise picture stays empty.
            on.rect(x - 1, 9, 6, hurt, mauve);
            on.rect(x, 13, 4, hurt, violet);
        }
    }
}

static void statusBody(Image& on, int level) {
    constexpr Colour worn[] = {green, gold, orange, scarlet};
    // All five tones come from the one colour of the level, so a new level needs only an entry in
    // worn, and a higher count where drawCorner puts this picture.
    const Colour c = worn[level], light = snapped(mixed(c, white, 0.4)),
                 dark = snapped(mixed(c, ink, 0.4));
    const Tones t = {dark, dark, c, light, white};
    ball(on, {12, 4.5}, 3, 3.4, t);
    limb(on, {12, 10.5, 4.4}, {12, 16, 3.4}, t);
    for (int side : {-1, 1}) {
        limb(on, {12 + side * 5.4, 10, 1.8}, {12 + side * 6.4, 16, 1.5}, t);
        limb(on, {12 + side * 2, 17, 1.9}, {12 + side * 2.4, 22, 1.5}, t);
    }
    outline(on, ink);
}

// ---- The cut man's hand ----

constexpr Tones rubber = {steel, pal::sky, ice, white, white};

// He comes from below and holds a handle at x, or pinches it.
static void hand(Image& on, double x, bool pinches) {
    // The sleeve runs on to 232, past the picture's height of 220, so that its round end stays out
    // of sight.
    limb(on, {x + 14, 96, 14}, {x + 22, 232, 20}, tones::chalk);
    limb(on, {x + 9, 66, 12}, {x + 13, 94, 11}, rubber);
    // The cuff covers the seam between sleeve and glove, so it comes after both.
    on.rect(int(x), 97, 29, 8, fog);
    on.rect(int(x), 97, 12, 8, white);
    on.rect(int(x), 100, 29, 2, azure);
    on.rect(int(x), 104, 29, 1, mist);
    if (pinches) {
        // Lower fingers first, so that each upper one overlaps its neighbour. Forefinger and thumb
        // follow and close on the handle from both sides.
        for (int k = 2; k > 0; --k)
            limb(on, {x + 16, 54 + k * 8, 4.6}, {x + 3 + k * 2, 56 + k * 8, 4}, rubber);
        limb(on, {x + 14, 54, 4.6}, {x + 2, 45, 3.6}, rubber);
        limb(on, {x + 2, 64, 4.8}, {x - 2, 50, 3.8}, rubber);
        return;
    }
    for (int k = 3; k >= 0; --k)
        limb(on, {x + 15, 53 + k * 8, 4.8}, {x - 5 + k, 52 + k * 8, 4.2}, rubber);
    limb(on, {x + 12, 50, 5}, {x + 5, 36, 3.8}, rubber);
}

// The middle of what touches the face lies at 32, 13, for the swab 6 above and left of it.
static void tool(Image& on, int frame, bool used) {
    if (frame == 0) {  // cold iron
        // Used tools show only what is at the touching end, without handle or hand, at the same
        // place as in the unused picture.
        if (used) {    // it has grown warm, and drips
            on.ellipse(32, 13, 10, 6, Colour(coral, 150));
            for (int k = 0; k < 4; ++k) on.ellipse(24 + k * 5, 23 + k % 2 * 4, 1.6, 2.4, ice);
            return;
        }
        // Handle, hand, then the iron's head: the fingers must close over the first, and the last
        // must lie in front.
        limb(on, {32, 22, 4}, {32, 84, 4}, tones::steel);
        hand(on, 32, false);
        on.rect(20, 6, 24, 15, ink);
        on.rect(21, 7, 22, 13, steel);
        on.rect(21, 7, 22, 10, mist);
        on.rect(22, 8, 20, 7, fog);
        on.rect(22, 8, 20, 2, white);
        for (int k = 0; k < 4; ++k) on.line(25 + k, 14, 29 + k, 10, chalk);
        for (int k = 0; k < 3; ++k) on.rect(22 + k * 8, 17 + k % 2, 3, 1, ice);  // rime
    } else {                                                                     // a swab
        constexpr double x = 26, y = 7;
        if (used) {
            ball(on, {x, y}, 5.5, 7, {maroon, maroon, red, scarlet, scarlet});
            return;
        }
        // Three strips over one another, each a pixel narrower, leave one column each of cream,
        // sand and ink.
        on.rect(25, 12, 3, 62, ink);
        on.rect(25, 12, 2, 62, sand);
        on.rect(25, 12, 1, 62, cream);
        hand(on, x, true);
        ball(on, {x, y}, 6, 7.5, {mist, fog, chalk, white, white});
    }
}

void drawCorner(const Shelf& shelf) {
    const auto animated = [&](const char* name, const Place& place, const CornerLook& look) {
        std::vector<Image> frames;
        for (int i = 0; i < 4; ++i) frames.push_back(corner(place, look, i));
        shelf.put(name, frames);
    };
    const Place court = television(true), dark = darkHall(), sea = openAir(), bowl = stadium(),
                hall = greatHall();
    animated("pixel_output", court, {});
    animated("sCornerUnderground", cellar(),
             {{ink, rust, amber, orange, gold},
              {pine, moss, steel, mist, fog},
              {steel, mist, steel},
              {0.8, hex(0xE0FFD8), 0.1, pine}});
    animated("sCornerBackyard", backyard(),
             {tones::leather,
              {umber, leather, sand, canvas, cream},
              {canvas, canvas, sand},
              {0.86, hex(0xFFFFFF), 0.06, mauve}});
    animated("sCornerGym", mountainGym(),
             {tones::leaves,
              {steel, mist, fog, chalk, white},
              {chalk, chalk, chalk},
              {0.8, hex(0xF0F4FF), 0.06, night}});

    constexpr std::array<Colour, 3> ropes = {scarlet, chalk, azure};
    // The pictures are told apart by their place in this list alone, so a new one belongs at the
    // end.
    shelf.put("sCornerArenas",
              {behindTheStool(court, 150, ropes, tones::red, true),
               behindTheStool(court, 330, ropes, tones::blue, false),
               behindTheStool(hall, 230, {scarlet, canvas, canvas}, tones::leather, true),
               behindTheStool(dark, 230, {scarlet, fog, fog}, tones::iron, true),
               behindTheStool(sea, 130, {scarlet, chalk, gold}, tones::red, true),
               behindTheStool(sea, 330, {scarlet, chalk, gold}, tones::blue, false),
               behindTheStool(bowl, 240, {scarlet, chalk, green}, tones::leaves, true)});
    // The order must match the layer numbers in statusFace.
    constexpr const char* layers[] = {"sStatusFace", "sStatusEye", "sStatusIris", "sStatusBruise"};
    for (int layer = 0; layer < 4; ++layer)
        shelf.put(layers[layer], 24, 24, 4,
                  [&](Image& on, int level) { statusFace(on, level, layer); });
    shelf.put("sStatusBody", 24, 24, 4, statusBody);
    shelf.put("sCutmanTool", 64, 220, 2, [](Image& on, int frame) { tool(on, frame, false); });
    shelf.put("sCutmanToolUsed", 64, 220, 2, [](Image& on, int frame) { tool(on, frame, true); });
    const auto solid = [&](const char* name, int width, int height) {
        shelf.put(name, Image(width, height, white));
    };
    solid("sDamageEye", 12, 8);
    solid("sDamageNose", 8, 10);
    solid("sDamageLips", 14, 8);
}
