// Gamepads: a sheet of thirty glyphs for each of four families, and their pictures from the front.
//
// The frames' numbers and the sizes of the art are those of the control diagram (input/glyphs).

#include <cmath>
#include <string>

#include "../drawings.h"
#include "../families.h"
#include "../shapes.h"

using namespace pal;

// One row of this table is all that glyph() and device() know about a family. The index into faces
// and colours is the frame number from 0 to 3, so the two arrays must keep the same order.
struct Pad {
    const char* name;
    std::array<const char*, 4> faces;  // north, east, south, west
    std::array<int, 4> colours;
    bool coloured;  // the button has the colour, else its sign
    // Left and right shoulder first, then left and right trigger; trigger() reads from index 2 on.
    std::array<const char*, 4> shoulders;
    const char *select, *start;
    // The edge is the bright line around the shell in device(); the darker tone there is mixed
    // from the shell itself.
    int shell, edge;   // of the whole pad
    bool sticksLevel;  // both below, else the left one above
};

// The name becomes the end of the picture's name in drawPads(), so a change here renames two
// pictures. Faces, select and start are looked up as drawings called "sign " and the word, while
// the shoulders are spelt letter by letter.
constexpr Pad pads[] = {
    {"Xbox",
     {"Y", "B", "A", "X"},
     {gold, scarlet, green, azure},
     true,
     {"LB", "RB", "LT", "RT"},
     "view",
     "menu",
     slate,
     steel,
     false},
    {"PS4",
     {"triangle", "circle", "cross", "square"},
     {mint, salmon, pal::sky, pink},
     false,
     {"L1", "R1", "L2", "R2"},
     "share",
     "menu",
     dusk,
     steel,
     true},
    {"PS5",
     {"triangle", "circle", "cross", "square"},
     {chalk, chalk, chalk, chalk},
     false,
     {"L1", "R1", "L2", "R2"},
     "share",
     "menu",
     fog,
     white,
     true},
    {"NSPro",
     {"X", "A", "B", "Y"},
     {chalk, chalk, chalk, chalk},
     false,
     {"L", "R", "ZL", "ZR"},
     "minus",
     "plus",
     night,
     slate,
     false},
};

static Image sign(const std::string& name, Colour c) {
    return drawn(drawing("sign " + name)[0],
                 [c](char pixel) { return pixel == 'x' ? c : Colour(); });
}

// Rounding decides where odd sizes land: a sign 7 wide about x = 16 starts at 12.5, which becomes
// 13.
static void middle(Image& on, const Image& what, double x, double y) {
    on.draw(what, int(std::lround(x - what.width / 2.0)), int(std::lround(y - what.height / 2.0)));
}

// Several letters side by side.
static void word(Image& on, const std::string& letters, double x, double y, Colour c) {
    // Each letter adds its width and a gap of one, and the -1 takes back the gap after the last.
    // Two letters of 5 give -1 + 6 + 6 = 11, so about x = 16 the word starts at 10.5, rounded to
    // 11.
    int width = -1;
    for (char letter : letters) width += sign(std::string(1, letter), c).width + 1;
    int left = int(std::lround(x - width / 2.0));
    for (char letter : letters) {
        const Image one = sign(std::string(1, letter), c);
        on.draw(one, left, int(std::lround(y - one.height / 2.0)));
        left += one.width + 1;
    }
}

// ---- Glyphs, each centred on its cell of 32 x 32 ----

static void faceButton(Image& on, const Pad& pad, int side) {
    const Colour colour = pad.colours[std::size_t(side)];
    // A pad with coloured buttons gives the colour to the cap; the others have a slate cap, and
    // the colour goes to the sign below.
    const Colour top = pad.coloured ? colour : Colour(slate), foot = snapped(mixed(top, ink, 0.42));
    // Two discs one pixel apart, joined by a box, outline a short cylinder. The cap then covers
    // the foot except for a rim at the bottom, so the order of the discs matters.
    on.ellipse(16, 16.5, 8, 8, ink);
    on.rect(8, 12, 16, 8, ink);
    on.ellipse(16, 15.5, 8, 8, ink);
    on.ellipse(16, 16.5, 7, 7, foot);
    on.ellipse(16, 15.5, 7, 7, top);
    for (int i = 12; i < 20; ++i) on.set(i, 9, snapped(mixed(top, white, 0.45)));
    // White would hardly show on gold, so that one cap gets a dark sign.
    const bool darkSign = pad.coloured && colour == Colour(gold);
    middle(on, sign(pad.faces[std::size_t(side)], pad.coloured ? (darkSign ? ink : white) : colour),
           16, 15.5);
}

static void cross(Image& on, int arm) {  // 0 whole, 1 up, 2 right, 3 down, 4 left
    // Two crossed bars, one pixel larger on each side than the slate ones that follow, leave the
    // outline.
    for (const auto& [x, y, w, h] : {std::array{12, 4, 8, 24}, {4, 12, 24, 8}})
        on.rect(x, y, w, h, ink);
    on.rect(13, 5, 6, 22, slate);
    on.rect(5, 13, 22, 6, slate);
    on.rect(13, 5, 6, 1, steel);
    on.rect(5, 13, 8, 1, steel);
    on.rect(19, 13, 8, 1, steel);
    on.rect(13, 25, 6, 2, dusk);
    on.rect(5, 18, 8, 1, dusk);
    on.rect(19, 18, 8, 1, dusk);
    // The arms clockwise from the top, so that arm is the index plus one.
    constexpr int from[][4] = {{13, 5, 6, 8}, {19, 13, 8, 6}, {13, 19, 6, 8}, {5, 13, 8, 6}};
    for (int k = 0; k < 4; ++k) {
        const auto& [x, y, w, h] = from[k];
        // Arm 0 lets all four through for their small arrows; arm 2 goes on only with k = 1, the
        // box at 19, 13.
        if (arm && arm != k + 1) continue;
        if (arm) {
            on.rect(x, y, w, h, gold);  // white would be lost on the paper of a tip
            on.rect(x, y + h - 1, w, 1, snapped(mixed(gold, ink, 0.3)));
        }
        // Small arrows on the whole cross.
        if (!arm) {
            // The tip lies 3 ahead of the arm's centre and the base 1 behind; swapping dx and dy
            // gives the sideways direction. For the upper arm the centre is 16, 9, the tip 16, 6
            // and the base runs from 13.4 to 18.6 at y = 10.
            const double cx = x + w / 2.0, cy = y + h / 2.0;
            const double dx = k == 1 ? 1 : k == 3 ? -1 : 0, dy = k == 0 ? -1 : k == 2 ? 1 : 0;
            on.polygon({{cx + dx * 3, cy + dy * 3},
                        {cx - dx * 1 + dy * 2.6, cy - dy * 1 + dx * 2.6},
                        {cx - dx * 1 - dy * 2.6, cy - dy * 1 - dx * 2.6}},
                       fog);
        }
    }
    on.rect(15, 15, 2, 2, night);
}

// Shoulders and triggers have no colour to be known by: they are light, to show on any ground.
static void shoulder(Image& on, const Pad& pad, int side) {
    // Boxes of different widths laid over each other leave the corners cut; the light ones inside
    // repeat the steps one pixel further in.
    on.rect(4, 10, 24, 12, ink);
    on.rect(3, 12, 26, 10, ink);
    on.rect(4, 22, 24, 1, ink);
    on.rect(5, 11, 22, 10, chalk);
    on.rect(4, 13, 24, 8, chalk);
    on.rect(5, 11, 22, 1, white);
    on.rect(4, 20, 24, 1, mist);
    word(on, pad.shoulders[std::size_t(side)], 16, 16, ink);
}

static void trigger(Image& on, const Pad& pad, int side) {
    // Fills the outline row by row, made smaller by `in` on all sides, so ink at 0 and chalk at 1
    // leave a border of one pixel.
    const auto shape = [&](int in, Colour c) {
        for (int y = 6 + in; y < 25 - in; ++y) {
            // Rounds the outer upper corner, on the left for the left trigger and on the right for
            // the other. Row 6 loses int(36 * 0.14) = 5 pixels, row 7 loses 3, and from row 10 on
            // nothing is lost.
            const int curve = y < 12 ? int((12 - y) * (12 - y) * 0.14) : 0;
            const int left = 8 + in + (side ? 0 : curve), right = 25 - in - (side ? curve : 0);
            on.rect(left, y, right - left, 1, c);
        }
    };
    shape(0, ink);
    shape(1, chalk);
    // The left trigger's top row of chalk begins at 9 + 3 = 12, so the shine starts at 13; without
    // the shift it would stick out over the rounded corner.
    on.rect(9 + (side ? 0 : 4), 7, 11, 1, white);
    on.rect(9, 22, 15, 2, mist);
    word(on, pad.shoulders[std::size_t(2 + side)], 16, 16, ink);
}

// kind: 0 all ways, 1 up and down, 2 left and right, 3 left, 4 right, 5 pressed
static void stick(Image& on, int side, int kind) {
    // With a single arrow the stick steps two pixels aside to make room: for the left one the
    // arrow's tip comes to 18 - 12.5 - 3.2 = 2.3 instead of 0.3. A pressed stick sinks by one.
    const double x = kind == 3 ? 18 : kind == 4 ? 14 : 16, y = kind == 5 ? 17 : 16;
    const auto arrow = [&](int dx, int dy) {
        const double cx = x + dx * 12.5, cy = y + dy * 10.6;  // clear of the next line of a text
        // The tip is r ahead, the base half of r behind and 1.4 r to either side. The gold head is
        // smaller than the ink one about the same centre, which leaves the outline.
        const auto head = [&](double r, Colour c) {
            on.polygon({{cx + dx * r, cy + dy * r},
                        {cx - dx * r * 0.5 + dy * r * 1.4, cy - dy * r * 0.5 + dx * r * 1.4},
                        {cx - dx * r * 0.5 - dy * r * 1.4, cy - dy * r * 0.5 - dx * r * 1.4}},
                       c);
        };
        head(3.2, ink);
        head(2.1, gold);
    };
    if (kind < 2) {
        arrow(0, -1);
        arrow(0, 1);
    }
    if (kind == 0 || kind == 2) {
        arrow(-1, 0);
        arrow(1, 0);
    }
    if (kind == 3) arrow(-1, 0);
    if (kind == 4) arrow(1, 0);
    // The stick comes after the arrows and covers whatever of them reaches under it.
    on.ellipse(x, y, 9, 9, ink);
    on.ellipse(x, y, 8, 8, dusk);
    on.ellipse(x, y - 0.5, 7, 7, slate);
    on.ellipse(x, y, 5.5, 5.5, steel);
    on.ellipse(x, y + 0.5, 5, 5, slate);
    // This arrow ends at y = 11, inside the disc whose top is at 8, so it has to be drawn after
    // the stick.
    if (kind == 5) {  // pressed: an arrow from above
        on.polygon({{11, 6}, {21, 6}, {16, 11}}, ink);
        on.polygon({{13, 7}, {19, 7}, {16, 10}}, gold);
    }
    middle(on, sign(side ? "R" : "L", white), x, y);
}

static void small(Image& on, const std::string& what) {  // select and start
    on.rect(3, 5, 26, 22, ink);
    on.rect(1, 7, 30, 18, ink);
    on.rect(2, 6, 28, 20, ink);
    on.rect(3, 6, 26, 20, slate);
    on.rect(2, 8, 28, 16, slate);
    on.rect(4, 6, 24, 1, mist);
    on.rect(3, 23, 26, 3, dusk);
    // One pixel above the middle of the cell, because the dark foot takes the lowest rows of the
    // key.
    middle(on, sign(what, white), 16, 15);
}

// Takes no pad, so these three look the same in every family.
static void extra(Image& on, int which) {  // capture, touchpad, guide
    if (which == 0) {
        on.rect(9, 9, 15, 14, ink);
        on.rect(10, 10, 13, 12, slate);
        on.rect(10, 10, 13, 1, mist);
        on.ellipse(16.5, 16, 3.5, 3.5, white);
        on.ellipse(16.5, 16, 2, 2, slate);
    } else if (which == 1) {
        on.rect(1, 6, 30, 20, ink);
        on.rect(2, 5, 28, 21, ink);
        on.rect(2, 7, 28, 18, slate);
        on.rect(3, 6, 26, 1, mist);
        on.rect(2, 22, 28, 3, dusk);
        on.ellipse(16, 14, 4, 4, gold);
        on.ellipse(16, 14, 2.5, 2.5, slate);
        on.ellipse(16, 14, 1, 1, gold);
    } else {
        on.ellipse(16, 16, 6.5, 7, ink);
        on.ellipse(16, 16, 5.5, 6, slate);
        middle(on, sign("house", white), 16, 16);
    }
}

// The limits fix the order of the sheet: 4 faces, 5 crosses, 2 shoulders, 2 triggers, 6 pictures
// for each stick, select, start and 3 extras, 30 in all. A new glyph in between moves the later
// frames, and device() also asks for frames 0 to 4 by number.
static void glyph(Image& on, const Pad& pad, int frame) {
    if (frame < 4) return faceButton(on, pad, frame);
    if (frame < 9) return cross(on, frame - 4);
    if (frame < 11) return shoulder(on, pad, frame - 9);
    if (frame < 13) return trigger(on, pad, frame - 11);
    // Frames 13 to 18 are the left stick and 19 to 24 the right one, with the kinds in the same
    // order: frame 21 gives 8 % 6 = 2, the right stick with arrows left and right.
    if (frame < 25) return stick(on, frame >= 19, (frame - 13) % 6);
    if (frame < 27) return small(on, frame == 25 ? pad.select : pad.start);
    extra(on, frame - 27);
}

// ---- The pads from the front ----

static void device(Image& on, const Pad& pad) {
    const Colour shell = pad.shell, light = pad.edge, shade = snapped(mixed(shell, ink, 0.4));
    // Draws one half and its mirror image about x = 130, the middle of the picture. A larger `in`
    // draws the shape smaller, so successive calls leave bands along the edge.
    const auto body = [&](double in, Colour c) {
        for (int side : {-1, 1}) {
            const auto x = [&](double v) { return 130 + side * v; };
            on.polygon({{x(0), 26 + in},
                        {x(58 - in), 20 + in},
                        {x(92 - in), 28 + in},
                        {x(110 - in), 62},
                        {x(122 - in), 116},
                        {x(116 - in), 138 - in},
                        {x(98), 143 - in},
                        {x(80 + in), 130},
                        {x(60), 114 - in},
                        {x(0), 112 - in}},
                       c);
            // Round off the polygon where the controls sit and at the end of the grip.
            on.ellipse(x(78), 56, 38 - in, 36 - in, c);
            on.ellipse(x(102), 124, 19 - in, 20 - in, c);
        }
    };
    // These come before the body, which hides their lower part.
    for (int side : {-1, 1}) {  // shoulders and triggers look over the edge
        const int x = 130 + side * 72;
        on.rect(x - 25, 8, 50, 24, ink);
        on.rect(x - 23, 6, 46, 26, ink);
        on.rect(x - 23, 8, 46, 20, shade);
        on.rect(x - 21, 8, 42, 1, light);
        on.rect(x - 29, 18, 58, 14, ink);
        on.rect(x - 27, 19, 54, 12, shell);
        on.rect(x - 27, 19, 54, 1, light);
    }
    // From the largest to the smallest: the outline, the lit edge, then the shell. Any other order
    // would hide a band.
    body(0, ink);
    body(1.6, light);
    body(3.2, shell);
    // The lighter disc sits 2 further in and 3 higher, which leaves a shaded crescent on the
    // outside of the grip.
    for (int side : {-1, 1}) {
        on.ellipse(130 + side * 103, 124, 13, 14, shade);
        on.ellipse(130 + side * 101, 121, 12, 13, shell);
    }

    // The glyphs draw at fixed places in a cell, so each gets a cell of its own, laid with its
    // centre on the given point: 200, 38 puts the corner at 184, 22.
    const auto put = [&](int frame, double x, double y) {
        Image cell(32, 32);
        glyph(cell, pad, frame);
        on.draw(cell, int(x) - 16, int(y) - 16);
    };
    const auto thumb = [&](double x, double y) {
        on.ellipse(x, y + 1, 20, 19, ink);
        on.ellipse(x, y, 18, 17, shade);
        on.ellipse(x, y, 14, 14, ink);
        on.ellipse(x, y - 1, 13, 13, slate);
        on.ellipse(x, y, 10, 10, dusk);
        on.ellipse(x, y - 1, 9, 9, slate);
    };
    const double low = 90;
    const bool level = pad.sticksLevel;
    // Clockwise from the north as in the sheet, each 18 from the centre at 200, 56.
    put(0, 200, 38);
    put(1, 218, 56);
    put(2, 200, 74);
    put(3, 182, 56);
    // The left stick and the cross share two places and swap them. Level sticks stand at 92 and
    // 168, each 38 from the middle.
    thumb(level ? 92 : 58, level ? low : 56);
    thumb(168, low);
    const double cx = level ? 58 : 92, cy = level ? 56 : low;
    on.ellipse(cx, cy, 19, 18, shade);
    put(4, cx, cy);
    if (level) {  // a large pad to touch
        on.rect(96, 26, 68, 36, ink);
        on.rect(98, 28, 64, 32, shade);
        on.rect(98, 28, 64, 1, light);
        on.rect(84, 32, 6, 12, ink);
        on.rect(170, 32, 6, 12, ink);
        on.rect(85, 33, 4, 10, light);
        on.rect(171, 33, 4, 10, light);
    } else {
        on.ellipse(130, 44, 9, 9, ink);
        on.ellipse(130, 44, 7, 7, light);
        star(on, 130, 45, 5, 1, shell);
        for (int x : {106, 148}) {
            on.rect(x, 54, 7, 6, ink);
            on.rect(x + 1, 55, 5, 4, light);
        }
    }
}

static void keyboard(Image& on) {
    on.rect(2, 0, 296, 110, ink);
    on.rect(0, 2, 300, 106, ink);
    on.rect(2, 2, 296, 106, slate);
    on.rect(3, 2, 294, 1, mist);
    for (int row = 0; row < 5; ++row)
        for (int x = 10 + row * 5, n = 0; x < 276; x += 20, ++n) {
            // Leaves out the five keys from x = 110 to 190, the last ending before 207. The long
            // key below fills just that gap, 110 + 97, so the two must change together.
            if (row == 4 && n > 3 && n < 9) continue;
            on.rect(x, 10 + row * 19, 17, 16, ink);
            on.rect(x + 1, 10 + row * 19, 15, 13, dusk);
            on.rect(x + 1, 10 + row * 19, 15, 1, steel);
        }
    on.rect(110, 86, 97, 16, ink);
    on.rect(111, 86, 95, 13, dusk);
    on.rect(111, 86, 95, 1, steel);
}

void drawPads(const Shelf& shelf) {
    for (const Pad& pad : pads) {
        // The 30 must agree with the limits in glyph(), where frames from 27 on go to extra().
        shelf.put("sButtonIconsGamepad" + std::string(pad.name), 32, 32, 30,
                  [&](Image& on, int frame) { glyph(on, pad, frame); });
        shelf.put("sDeviceGamepad" + std::string(pad.name), 260, 154, 1,
                  [&](Image& on, int) { device(on, pad); });
    }
    shelf.put("sDeviceKeyboard", 300, 110, 1, [](Image& on, int) { keyboard(on); });
}
