// The career's screens in small and without words, for the trainer to hold up: each has its own
// backdrop, its icon from the menu, and a sketch of its panel.

#include "../families.h"
#include "../kit/gear.h"

namespace career {
using namespace pal;

namespace {
// Builds the pictures in layers: a backdrop is cropped and framed, panels and icons are drawn on
// it at small size, and the result is enlarged. Four of them share listScreen(), which leaves the
// right-hand part of a row to the function it is given. The enum holds places in the list from
// menuIcons(), so a change of order there must be followed here, or a screen gets the wrong icon.
enum MenuIcon { schedule, skills = 2, gym = 4, health, champions = 7, retire = 9 };
}

// Cuts from the middle of the backdrop's width and from its top edge: if that is 480 wide and 400
// are wanted, the cut starts at column 40. The border takes four pixels: ink, two of chalk, ink.
static Image framed(const Image& backdrop, int width = 400, int height = 225) {
    Image on = backdrop.part((backdrop.width - width) / 2, 0, width, height);
    on.frame(0, 0, width, height, ink);
    for (int in : {1, 2}) on.frame(in, in, width - 2 * in, height - 2 * in, chalk);
    on.frame(3, 3, width - 6, height - 6, ink);
    return on;
}

static void panel(Image& on, int x, int y, int w, int h, Colour title = blue) {
    on.rect(x, y, w, h, night);
    on.rect(x, y, w, 10, title);
    on.frame(x, y, w, h, ink);
}

static void pips(Image& on, int x, int y, int filled, int all, Colour lit) {
    for (int pip = 0; pip < all; ++pip) on.rect(x + 7 * pip, y, 6, 9, pip < filled ? lit : slate);
}

// A list beside the icon; its second row is chosen. `row` draws what stands after the label.
template <class Row>
static Image listScreen(const Image& backdrop, MenuIcon which, int rows, Row row) {
    Image on = framed(backdrop);
    // Seven rows give a height of 162 and a top of 31, which centres the panel in the picture's
    // 225.
    const int height = 22 + 20 * rows, top = (on.height - height) / 2;
    panel(on, 36, 70, 84, 86);
    on.draw(menuIcons()[which], 46, 86);
    panel(on, 130, top, 234, height);
    for (int i = 0; i < rows; ++i) {
        const int y = top + 21 + 20 * i;
        if (i == 1) on.rect(134, y - 4, 226, 17, maroon);
        on.rect(140, y + 2, 30 + i * 7 % 16, 5, i == 1 ? gold : fog);
        row(on, i, y);
    }
    return on.enlarged(2);
}

static void vitalRow(Image& on, int part, int y) {
    // One length for each row, out of the bar's 160, so the row count given to listScreen() must
    // not exceed the entries here.
    constexpr int left[] = {140, 72, 150, 118, 156, 96, 132};
    on.rect(194, y, 160, 9, slate);
    on.rect(194, y, left[part], 9, scarlet);
}

static void skillRow(Image& on, int skill, int y) {
    constexpr int points[] = {12, 17, 8, 10, 6, 9};
    pips(on, 194, y, points[skill], 23, gold);
}

static void workoutRow(Image& on, int workout, int y) {
    pips(on, 194, y - 1, 7 + workout * 5 % 9, 23, workout == 1 ? lime : gold);
}

static void rankRow(Image& on, int place, int y) {
    on.rect(200, y + 2, 60 + place * 13 % 30, 5, chalk);
    if (place > 2) return;
    on.rect(318, y + 2, 34, 5, place == 0 ? red : place == 1 ? green : azure);
    on.ellipse(335, y + 4.5, 7, 6, gold);
}

static Image retirement() {
    Image on = framed(emptyCorner());
    on.draw(menuIcons()[retire].enlarged(2), 24, 40);
    return on.enlarged(2);
}

static Image fightCard() {
    Image on = framed(fightNight().part(100, 113, 200, 112), 200, 112);
    for (const int side : {0, 1}) {
        const int x = 12 + 122 * side;
        panel(on, x, 12, 54, 88, side ? red : blue);
        const Pen pen = Pen{on}.at(x + 27, 68);
        boxerInGuard(side ? pen.flipped() : pen, tones::fairSkin, side ? tones::red : tones::blue);
        // Gives 3 and 5 on the left and 5 and 3 on the right, so the two men come out level.
        for (int row : {0, 1}) pips(on, x + 6, 75 + 11 * row, 3 + (row + side) % 2 * 2, 6, gold);
    }
    on.draw(menuIcons()[schedule], 68, 24);
    Image full(800, 450);
    // Four times 200 by 112 is 800 by 448, two rows short of the list screens, so it sits one row
    // down.
    full.draw(on.enlarged(4), 0, 1);
    return full;
}

static Image desktop() {
    Image on = framed(wallpaper(), 300, 200);
    const std::vector<Image> icons = desktopIcons();
    for (int i = 0; i < 4; ++i) on.draw(icons[i].part(0, 0, 64, 49), 16 + 68 * i, 76);
    return on.enlarged(2);
}

void drawGuidePictures(const Shelf& shelf) {
    shelf.put("sTutVitalsMenu", listScreen(infirmary(), health, 7, vitalRow));
    shelf.put("sTutTraining", listScreen(hall(), gym, 5, workoutRow));
    shelf.put("sTutSkillMenu", listScreen(trainersWall(), skills, 6, skillRow));
    shelf.put("sTutChamps", listScreen(fightNight(), champions, 7, rankRow));
    shelf.put("sTutRetire", retirement());
    shelf.put("sTutSchedule", fightCard());
    shelf.put("sTutComputerIcons", desktop());
}

}  // namespace career
