/*
 * Shows a box that the mouse can move and stretch, and prints its position and size. While nothing
 * is held, each end of update finds the zones under the mouse, and a press turns them into a hold.
 * From the next update on the box follows the mouse, until the button is up.
 */
#include "devtools/measuring_box.h"

#include "devtools/commands.h"
#include "devtools/console.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "shell/session.h"
#include "text/fonts.h"

using devices::mouse;

Ref<oMeasuringBox> dbg_measuring;

void debug_measuringBox() {
    if (dbg_measuring) return dbg_measuring->destroy();
    // One deeper than overEverything, so that things at that depth are drawn over the box.
    dbg_measuring = create<oMeasuringBox>(mouse().x, mouse().y, overEverything + 1);
}

// ---- The mouse ----

static bool mouseIn(const Rect& zone) {
    return mouse().x >= zone.left && mouse().x <= zone.right && mouse().y >= zone.top &&
           mouse().y <= zone.bottom;
}

bool oMeasuringBox::hasTheMouse() const {
    return state != "none" || colL || colR || colT || colB || colCent || colCorner;
}

// An edge can be caught from 32 outside to 16 inside. With x at 100 the left zone runs from 68 to
// 116, where the middle begins. Zones of neighbouring edges overlap near the corners, so two edges
// can be held at once.
void oMeasuringBox::hover() {
    colL = mouseIn({x - 32, y + 4, x + 16, bottom() - 4});
    colR = mouseIn({right() - 16, y + 4, right() + 32, bottom() - 4});
    colT = mouseIn({x + 4, y - 32, right() - 4, y + 16});
    colB = mouseIn({x + 4, bottom() - 16, right() - 4, bottom() + 32});
    colCent = mouseIn(centreZone());
    colCorner = mouseIn({right() - 8, bottom() - 8, right() + 8, bottom() + 8});
}

void oMeasuringBox::takeHold() {
    if (colCent && !colCorner) {
        state = "centre";
        xOffset = x - mouse().x;
        yOffset = y - mouse().y;
        return;
    }
    // The corner pulls right and bottom and rules out left and top, whose zones reach into it when
    // the box is small, such as 16 by 16.
    activeL = colL && !colCorner;
    activeT = colT && !colCorner;
    activeR = colR || colCorner;
    activeB = colB || colCorner;
    if (activeL || activeR || activeT || activeB) state = "edge";
}

void oMeasuringBox::stretch() {
    constexpr double least = 16;
    Rect edges{x, y, right(), bottom()};
    // Each edge is held against the opposite one, so a side keeps at least 16: with edges at 100
    // and 164, dragging the left one to 200 stops it at 148.
    if (activeL) edges.left = num::clamp(mouse().x, 0.0, edges.right - least);
    if (activeR) edges.right = num::clamp(mouse().x, edges.left + least, double(GUIWidth));
    if (activeT) edges.top = num::clamp(mouse().y, 0.0, edges.bottom - least);
    if (activeB) edges.bottom = num::clamp(mouse().y, edges.top + least, double(GUIHeight));
    x = edges.left;
    y = edges.top;
    spriteW = edges.right - edges.left;
    spriteH = edges.bottom - edges.top;
}

void oMeasuringBox::onEndUpdate() {
    // Zones are looked up only while nothing is held, so the lit handles stay the same during a
    // drag.
    if (state == "none") {
        hover();
        if (mouse().began) takeHold();
        return;
    }
    if (state == "centre") {
        x = mouse().x + xOffset;
        y = mouse().y + yOffset;
    } else {
        stretch();
    }
    if (!mouse().down) state = "none";
}

// ---- Drawing ----

static void shade(const Rect& area, int colour, double alpha) {
    const KeepPen kept;
    pen.colour = colour;
    pen.alpha = alpha;
    draw::fill(rectangle(area.left, area.top, area.right - area.left, area.bottom - area.top));
}

static void lightUp(const Rect& handle) { shade(handle, markGreen, 0.2); }

void oMeasuringBox::drawHandles() const {
    if (colCorner) return lightUp({right() - 8, bottom() - 8, right() + 8, bottom() + 8});
    if (colL) lightUp({x - 8, y, x + 8, bottom()});
    if (colR) lightUp({right() - 8, y, right() + 8, bottom()});
    if (colT) lightUp({x, y - 8, right(), y + 8});
    if (colB) lightUp({x, bottom() - 8, right(), bottom() + 8});
}

void oMeasuringBox::drawLabel() const {
    // Near the right border the label moves to the left of the box's corner: its backing is 64
    // wide and would run off the canvas.
    const double left = num::clamp(x > GUIWidth - 72 ? x - 72 : x + 8, 8.0, GUIWidth - 8.0);
    const double top = num::clamp(y > GUIHeight - 40 ? y - 72 : y + 8, 8.0, GUIHeight - 8.0);
    shade({left - 1, top + 1, left + 63, top + 33}, black, 0.3);
    LocSetFont(Font::body);
    draw::text(left, top, filled("pos: {0},{1}\nsize: {2}x{3}", x, y, spriteW, spriteH));
}

void oMeasuringBox::onDrawScreenLast() {
    const KeepPen kept;
    pen = {};
    shade({x, y, right(), bottom()}, black, 0.3);
    if (mouseIn(centreZone())) lightUp(centreZone());
    pen.colour = rgb(255, 255, 0);
    draw::outline(rectangle(x, y, spriteW, spriteH));
    drawHandles();
    pen.colour = white;
    draw::outline(circle(x + spriteW / 2, y + spriteH / 2, 8));
    drawLabel();
}

void oMeasuringBox::fields(Fields& f) {
    f("state", state);
    f("spriteW", spriteW);
    f("spriteH", spriteH);
}
