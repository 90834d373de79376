// The old computer's buttons, small icons and taskbar.

#include "../families.h"
#include "../kit/gear.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Draws the small parts of the old computer's screen: browser icons, window buttons, tick box,
// keypad key, pointer, taskbar and mail marks. The simple signs are painters that take a pen
// standing in the middle of the icon, and browserIcon picks one of them by frame number. The
// buttons share button(), which fills an image of any size with an ink edge and a raised slab, and
// then add their own signs on top. drawBrowser gives each its size and number of frames, which
// must agree with the tables and fixed coordinates in the painters.
static void arrow(const Pen& pen) {
    pen.shape({{7, 0}, {0, -7}, {0, -3}, {-6, -3}, {-6, 3}, {0, 3}, {0, 7}}, green);
    // The upper half of the same outline once more, as the lit side.
    pen.shape({{7, 0}, {0, -7}, {0, -3}, {-6, -3}, {-6, 0}}, lime);
}

static void house(const Pen& pen) {
    pen.rect(-5, 0, 10, 7, cream);
    pen.rect(-1, 2, 3, 5, walnut);
    // The roof comes last and reaches down to 1, so it covers the wall's upper edge at 0.
    pen.shape({{-7.5, 1}, {0, -7}, {7.5, 1}}, scarlet);
}

static void lens(const Pen& pen) {
    pen.line({{2, 2}, {6, 6}}, amber, 2);
    pen.oval(-2, -2, 5, 5, steel);
    pen.ball(-2, -2, 3.8, 3.8, {azure, pal::sky, ice, ice, white});
}

static void basket(const Pen& pen) {
    pen.line({{-6, -5}, {-4, -5}, {-3, 3}, {5, 3}}, chalk);
    pen.shape({{-4, -4}, {7, -4}, {5, 2}, {-3, 2}}, gold);
    for (int x : {-3, 3}) pen.rect(x, 5, 2, 2, chalk);
}

static void twoPeople(const Pen& pen) {
    // The right one is drawn first and stands 2 higher, so the left one appears in front of it.
    for (int x : {3, -3}) {
        pen.shape(arch(x - 4, x > 0 ? -1 : 1, 8, 6), x > 0 ? green : azure);
        pen.oval(x, x > 0 ? -4 : -2, 2.6, 2.8, x > 0 ? clay : peach);
    }
}

static void bell(const Pen& pen) {  // 14 wide
    // Clapper and knob go before the body, which hides their inner halves.
    pen.oval(0, 5, 2, 2, rust);
    pen.oval(0, -6, 1.2, 1.2, amber);
    pen.cushion({{-4, -6}, {4, -6}, {4.6, 2}, {7.5, 5}, {-7.5, 5}, {-4.6, 2}}, stuff::gilt, 2);
}

static void help(const Pen& pen) {
    pen.ball(0, 0, 7, 7, tones::blue);
    pen.line({{-2, -3}, {0, -4}, {3, -3}, {0, 1}}, white, 2);
    pen.rect(-1, 3, 2, 2, white);
}

static void browserIcon(Image& on, int which) {
    // The place in the table is the frame number. Frame 0 is the same arrow as frame 1, mirrored;
    // a lambda fits among the function pointers as it captures nothing.
    constexpr void (*things[])(const Pen&) = {[](const Pen& pen) { arrow(pen.flipped()); },
                                              arrow,
                                              house,
                                              lens,
                                              basket,
                                              twoPeople,
                                              bell,
                                              help};
    on = icon(16, 16, things[which]);
}

static void button(Image& on, const Tones& t) {
    on.rect(0, 0, on.width, on.height, ink);
    Pen{on}.slab(1, 1, on.width - 2, on.height - 2, t);
}

static void windowButton(Image& on, int which) {
    // The values 0, 1 and 2 are the frame numbers.
    enum { minimise, maximise, close };
    button(on, which == close ? tones::red : tones::chalk);
    if (which == minimise) on.rect(4, 9, 6, 2, night);
    if (which == maximise) on.frame(3, 3, 8, 8, night), on.rect(3, 4, 8, 1, night);
    // The test for close is part of the loop's condition, so the other buttons skip it. The two
    // strokes run from (4, 4) to (9, 9) and from (9, 4) to (4, 9).
    for (int i = 0; which == close && i < 6; ++i)
        on.rect(4 + i, 4 + i, 1, 1, white), on.rect(9 - i, 4 + i, 1, 1, white);
}

static void checkBox(Image& on, int ticked) {
    button(on, {mist, white, white, mist, white});
    if (ticked) Pen{on}.line({{4, 7}, {6, 10}, {11, 4}}, moss, 2);
}

static void keypadKey(Image& on, int chosen) {
    button(on, tones::iron);
    on.rect(2, 27, 28, 3, night);
    // The gold comes last, over the button's ink edge and the slab's outermost pixel. Its size is
    // that of the sprite, 32 by 32.
    if (chosen) on.frame(0, 0, 32, 32, gold), on.frame(1, 1, 30, 30, gold);
}

static void pointer(Image& on, int frame) {
    // Out and back again: the last frame stands at 1, so the step to frame 0 is no larger than the
    // others. Each nudge moves the hand up and to the left by one.
    constexpr int nudges[] = {0, 1, 2, 1};
    on = icon(16, 16, [&](const Pen& middle) {
        const Pen pen = middle.at(-4 - nudges[frame], -5 - nudges[frame]);
        pen.shape({{0, 0}, {9.5, 9}, {4, 9}, {0, 12}}, white);
        pen.line({{4, 8}, {6, 12}}, chalk, 2);
    });
}

static void taskbar(Image& on, int) {
    const Pen pen{on};
    pen.rect(0, 0, on.width, on.height, slate);
    pen.rect(0, 0, on.width, 1, ink);
    pen.rect(0, 1, on.width, 1, fog);
    pen.rect(0, 2, on.width, 2, steel);
    pen.rect(0, 27, on.width, 2, dusk);
    pen.slab(18, 5, 30, 21, {steel, steel, chalk, white, white});
    // The middle of the button: 18 + 30 / 2 and 5 + 21 / 2.
    glove(pen.at(33, 15.5, 1.1).turned(0.6), tones::red);
    // The tones run in the opposite order to the start button's, so this slab looks pressed in
    // instead of raised.
    pen.slab(724, 5, 87, 21, {white, white, chalk, steel, steel});  // the clock's well
}

void drawBrowser(const Shelf& shelf) {
    shelf.put("sBrowserIcons", 16, 16, 8, browserIcon);
    shelf.put("sWindowButtons", 14, 14, 3, windowButton);
    shelf.put("sIconPointer", 16, 16, 4, pointer);
    shelf.put("sCheckBox", 14, 14, 2, checkBox);
    shelf.put("sKeypadKey", 32, 32, 2, keypadKey);
    shelf.put("sComputerTaskbar", 828, 29, 1, taskbar);
    shelf.put("sBell", icon(16, 16, bell).enlarged(2));
    shelf.put("sNewMailMark",
              icon(12, 12, [](const Pen& pen) { pen.ball(0, 0, 4.6, 4.6, relit(tones::red, 1)); }));
    shelf.put("sEmailArrowWhite", icon(16, 8, [](const Pen& pen) {
                  pen.shape({{-7, 3}, {0, -4}, {7, 3}}, white);
              }));
}

}  // namespace career
