// Small signs of the interface: cursors, icons, the game's name.

#include <cmath>

#include "../lettering.h"
#include "../shapes.h"
#include "interface.h"

using namespace pal;

// It points at the chosen row, and jabs.
static Image glove(int frame) {
    constexpr int reach[] = {0, 1, 3, 2};
    Image on(28, 22);
    const int x = reach[frame];
    limb(on, {4.5 + x, 13, 3.8}, {9 + x, 13, 4.2}, {steel, fog, chalk, pal::white, pal::white});
    on.rect(6 + x, 8, 1, 10, red);
    limb(on, {12.5 + x, 12.5, 6}, {17.5 + x, 11.5, 7}, tones::red);
    limb(on, {11.5 + x, 7, 2.6}, {17 + x, 5.8, 2.9}, tones::red);
    for (int i = 11; i < 21; ++i) on.set(i + x, i < 18 ? 9 : 8, oxblood);
    on.rect(16 + x, 13, 6, 1, maroon);
    outline(on, ink);
    return on;
}

// In greys: the game tints it by the beat.
static Image heart() {
    constexpr Tones grey = {steel, mist, fog, chalk, pal::white};
    Image on(40, 36);
    for (int side : {-1, 1}) limb(on, {20 + side * 8.6, 11, 9}, {20 + side * 1.5, 24, 6}, grey);
    limb(on, {20, 22, 7.5}, {20, 32, 1.6}, grey);
    limb(on, {11.4, 11, 9}, {13, 13, 9}, grey);
    outline(on, ink);
    return on;
}

void drawMarks(const Shelf& shelf) {
    shelf.put("sGlove", {glove(0), glove(1), glove(2), glove(3)});
    shelf.put("sHeart", heart());
    shelf.put("sThuddersTitleTest", wordmark());
    shelf.put("sBoxerShadow", 36, 8, 1, [](Image& on, int) { on.ellipse(18, 4, 18, 4, 0xFFFFFF); });
}
