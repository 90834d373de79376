// Panels: small pictures that the game stretches. Their border, written in assets/pictures, keeps
// its size.

#include "../colours.h"
#include "../families.h"

using namespace pal;

// Outline with cut corners, a lit edge above and left, a shaded one below and right, the ground.
static Image bevel(int size, Colour outline, Colour light, Colour shade, Colour ground) {
    Image on(size, size);
    const int e = size - 1;
    on.rect(1, 1, size - 2, size - 2, ground);
    for (int i = 1; i < e; ++i) {
        on.set(i, 1, light);
        on.set(1, i, light);
    }
    for (int i = 1; i < e; ++i) {
        on.set(i, e - 1, shade);
        on.set(e - 1, i, shade);
    }
    on.frame(0, 0, size, size, outline);
    for (int x : {0, e})
        for (int y : {0, e}) {
            on.set(x, y, {});
            on.set(x ? e - 1 : 1, y ? e - 1 : 1, outline);
        }
    return on;
}

static Image hollow(int size, int thick, Colour c, Colour dark) {
    Image on(size, size);
    on.frame(0, 0, size, size, dark);
    for (int i = 1; i <= thick; ++i) on.frame(i, i, size - 2 * i, size - 2 * i, c);
    on.frame(thick + 1, thick + 1, size - 2 * thick - 2, size - 2 * thick - 2, dark);
    for (int x : {0, size - 1})
        for (int y : {0, size - 1}) on.set(x, y, {});
    return on;
}

// A title bar: two flat tones under a bright line. Only stretched sideways.
static Image title(Colour line, Colour upper, Colour lower) {
    Image on(12, 22);
    on.rect(0, 0, 12, 11, upper);
    on.rect(0, 11, 12, 11, lower);
    on.rect(0, 0, 12, 1, line);
    on.rect(0, 21, 12, 1, ink);
    return on;
}

static Image button(Colour light, Colour ground, Colour foot, Colour shade) {
    Image on = bevel(14, ink, light, shade, ground);
    on.rect(1, 10, 12, 3, foot);
    return on;
}

// Behind a label, in greys for the game's tint. Its right end is cut on the slant.
static Image labelTab() {
    Image on(24, 22);
    for (int y = 0; y < 22; ++y) {
        const int width = 24 - y / 3;
        on.rect(0, y, width, 1, y == 0 ? white : y < 11 ? mist : y < 21 ? steel : slate);
        on.rect(width - 2, y, 2, 1, white);
    }
    return on;
}

void drawPanels(const Shelf& shelf) {
    shelf.put("panel", bevel(12, ink, steel, dusk, faded(night, 0.93)));  // body of every panel
    shelf.put("panel-light", bevel(12, ink, dusk, slate, faded(dusk, 0.96)));  // ground of a list
    shelf.put("panel-black",
              bevel(12, night, ink, slate, faded(ink, 0.9)));  // cell, ground of text
    shelf.put("panel-outline", hollow(12, 1, mist, ink));
    shelf.put("chosen", hollow(12, 2, gold, rust));
    shelf.put("chosen-thick", hollow(16, 3, gold, rust));
    shelf.put("chosen-beats", {hollow(16, 2, gold, rust), hollow(16, 2, lemon, amber)});
    shelf.put("title-blue", title(azure, blue, navy));
    shelf.put("title-red", title(coral, red, maroon));
    shelf.put("title-plain", title(mist, slate, dusk));
    shelf.put("row", Image(3, 3, faded(ink, 0.45)));
    shelf.put("label-tab", labelTab());
    shelf.put("row-chosen", bevel(12, ink, scarlet, oxblood, maroon));
    shelf.put("button", button(mist, slate, dusk, dusk));
    shelf.put("window", bevel(12, ink, white, steel, fog));  // the old computer
    shelf.put("fill-light", Image(4, 4, abyss));
    shelf.put("pixel", Image(1, 1, 0xFFFFFF));
    shelf.put("black", Image(1, 1, 0x000000));
    shelf.put("nothing", Image(1, 1));
}
