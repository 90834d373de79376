/*
 * Lays a flag or blood on a boxer so that it shows only where his own art does. A sheet takes the
 * art as a shape, then what the shape cuts out, for flags also the folds, and is then set down at
 * his place. The two Boxer functions keep their sheet between calls and redraw it when begin asks
 * for it; draw_shorts_flag_ui makes a new one each time.
 */
#include "fight/art/masked.h"

#include <cmath>

#include "data/pictures/boxer.h"

// On an empty sheet: the art as a shape, and what is drawn next shows only there.
static void beginShape(Sprite art, double frame, const draw::Look& look) {
    draw::clear();
    draw::sprite(art, frame, art->xorigin, art->yorigin, look);
    pen.blend = blend::masked;
}

// The folds of the cloth, over its flag.
static void shade(Sprite art, double frame, const draw::Look& look) {
    pen.blend = blend::multiply;
    draw::sprite(art, frame, art->xorigin, art->yorigin, look);
}

// Lays the sheet where the art itself has been drawn.
static void place(const Surface& sheet, Sprite art, double x, double y, double angle,
                  double alpha) {
    const KeepPen kept;
    pen.transform = placed(x, y, angle);
    // Moved back by the origin, so the sheet turns about the same point as the art.
    draw::sprite(sheet, 0, -art->xorigin, -art->yorigin, {.alpha = alpha});
}

// Whether the sheet has to be drawn, for what shows on it now.
template <class Values>
static bool begin(MaskedSheet<Values>& sheet, Sprite art, Values values) {
    // Place and angle matter only to place(), so a boxer who just moves keeps his sheet. Frames
    // 3.2 and 3.9 show the same picture and count as one.
    values.x = values.y = values.angle = 0;
    values.frame = std::floor(values.frame);
    const bool empty = sheet.surface.fit(art->width, art->height);
    if (!empty && sheet.drawn == values) return false;
    // Noted before anything is drawn, so a caller who gets true must fill the sheet.
    sheet.drawn = values;
    return true;
}

void BoxerShortsFlag(MaskedSheet<ShortsFlag>& sheet, const ShortsFlag& flag) {
    const Sprite art = flag.shorts;
    if (begin(sheet, art, flag)) {
        const draw::Look look{.xscale = flag.xscale, .yscale = flag.yscale, .alpha = flag.alpha};
        const DrawOn on(sheet.surface);
        beginShape(art, flag.frame, look);
        draw::tiled(flag.flag, flag.flagFrame, 0, 0, art->width, art->height, flag.flagX,
                    flag.flagY);
        shade(art, flag.frame, look);
    }
    place(sheet.surface, art, flag.x, flag.y, flag.angle, flag.alpha);
}

void BoxerBloodMask(MaskedSheet<BloodMask>& sheet, const BloodMask& blood) {
    const Sprite art = blood.body;
    if (begin(sheet, art, blood)) {
        const DrawOn on(sheet.surface);
        beginShape(art, blood.frame,
                   {.xscale = blood.xscale, .yscale = blood.yscale, .alpha = blood.alpha});
        draw::sprite(sBloodSplatter, 0, blood.splatterX, blood.splatterY);
    }
    place(sheet.surface, art, blood.x, blood.y, blood.angle, blood.maskAlpha);
}

void draw_shorts_flag_ui(Sprite shorts, int flag, double frame, double xscale, double yscale,
                         double x, double y) {
    constexpr double size = 2, left = 50, top = 12;  // of the flag
    const draw::Look look{.xscale = xscale, .yscale = yscale};
    Surface sheet(shorts->width, shorts->height);
    {
        const DrawOn on(sheet);
        beginShape(shorts, frame, look);
        pen.transform = placed(0, 0, 0, size, size);
        // The pen doubles everything here, so sizes and offsets are halved first: left 50 goes in
        // as 25, top 12 as 6.
        draw::tiled(flags, flag, 0, 0, shorts->width / size, shorts->height / size, left / size,
                    top / size);
        // The folds must match the shape, which was drawn without the doubling.
        pen.transform = {};
        shade(shorts, frame, look);
    }
    place(sheet, shorts, x, y, 0, 1);
}
