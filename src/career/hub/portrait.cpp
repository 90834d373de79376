/*
 * Draws a boxer from the waist up in a framed picture, in the colours of his corner. The order
 * matters: backdrop, light and figure first, then the rope and the dark below it, which hide his
 * legs.
 */
#include "career/hub/portrait.h"

#include "fight/art/figures.h"
#include "text/kit.h"

static void drawTopRope(const Rect& picture, double y, int colour) {
    fillPlace({picture.left, y, picture.right, picture.bottom}, pal::night);
    const Rect rope{picture.left, y - 3, picture.right, y + 5};
    fillPlace({rope.left, rope.top - 1, rope.right, rope.bottom + 1}, pal::ink);
    fillPlace(rope, colour);
    fillPlace({rope.left, rope.top, rope.right, rope.top + 2}, white, 0.4);
}

void drawPortrait(const Fighter& fighter, PortraitSide side) {
    const bool blue = side == PortraitSide::left;
    const Rect frame = area(blue ? 20 : 610, 66, 170, 250), picture = inset(frame, 3);
    const double waist = picture.bottom - 22;
    drawPanel(frame);
    fillPlace(picture, blue ? pal::navy : pal::maroon);
    {
        // The clip and the transform end with this block; otherwise they would still apply to the
        // rope.
        const KeepPen kept;
        pen.clip = picture;
        drawSpotlight(centreOf(frame), picture.bottom, 300, heightOf(picture),
                      blue ? pal::sky : pal::salmon);
        // The right-hand boxer is mirrored, so the two sides face opposite ways.
        pen.transform = placed(centreOf(frame), waist, 0, blue ? 1 : -1, 1);
        draw_char_pose(1.5, fighter, 0, 0, 0);
    }
    drawTopRope(picture, waist, blue ? pal::blue : pal::red);
}
