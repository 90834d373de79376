/*
 * Shows toasts and tooltips. Each frame a toast is activated at the start of the update, and later
 * steps may switch it off again, so the order of the three callbacks matters. Only a toast that is
 * still active when drawn moves on, so waiting ones keep their progress. Its width is both the
 * state of the movement and the place of its text.
 */
#include "text/toast.h"

#include "career/hub_gate.h"
#include "data/pictures/interface.h"
#include "data/room_names.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "text/draw_text.h"

void NewMessage(std::string_view text, bool outlivesRoom, double lower) {
    oTooltipMiddle& toast = create<oTooltipMiddle>(0, 0, "GUI");
    toast.textToShow = text;
    toast.persistent = outlivesRoom;
    toast.yAdd = lower;
}

void oTooltipMiddle::onBeginUpdate() { activated = !inRoom(rm_aftermatch); }

// The oldest toast goes first, the others wait.
void oTooltipMiddle::onUpdate() {
    if (first<oTooltipMiddle>() != *this) activated = false;
}

void oTooltipMiddle::onDrawScreenLast() {
    if (hubPlaysSunday()) activated = false;
    if (!activated) return;

    // The band never quite arrives: "less than" takes what is very close for equal.
    if (dir == 1) {
        if (num::lt(currentX, canvasWidth))
            currentX = num::lerp(currentX, canvasWidth, 0.1);
        else
            dir = 0;
    } else {
        // Each step covers a tenth of what remains and so gets ever smaller; ending 32 before
        // startX spares the slow last part.
        if (num::gt(currentX, startX + 32))
            currentX = num::lerp(currentX, startX, 0.1);
        else
            destroy();
    }

    const double y = canvasHeight / 4 + yAdd;
    LocSetFont(Font::caps);
    draw::stretched(sBoxBlack, 0, 0, y - 16, currentX, 32);
    // The text's centre trails the band's edge by half a screen, so it stands in the middle when
    // the band is full.
    TextShadow(
        currentX - canvasWidth / 2, y, Align::centre, Align::middle, white, black,
        textToShow.empty() ? LocF("UI_Tooltip_NewMail", count<oTooltipMiddle>()) : textToShow);
}

void oTooltipMiddle::fields(Fields& f) {
    f("textToShow", textToShow);
    f("currentX", currentX);
    f("startX", startX);
    f("yAdd", yAdd);
    f("dir", dir);
    f("activated", activated);
}

void oTooltip::onCreate() {
    depth = -99999;
    vanish.set(120);
}

void oTooltip::onDrawScreen() {
    if (inRoom(rm_init) || inRoom(rm_intro)) return;
    // Put back at the end, so that whatever is drawn next keeps its alignment.
    const Align halign = pen.halign, valign = pen.valign;
    const bool isLeft = player == 0;
    const double width = textSize(textToShow).width + 16;  // menus have their hints there
    // The box begins 24 from the side and the text 32, which leaves 8 on either side of it: the 16
    // added to the width.
    draw::stretched(sBoxBlack, 0, isLeft ? 24 : canvasWidth - 24 - width, canvasHeight - 56, width,
                    28);
    TextShadow(isLeft ? 32 : canvasWidth - 32, canvasHeight - 32,
               isLeft ? Align::left : Align::right, Align::bottom, white, black, textToShow);
    pen.halign = halign;
    pen.valign = valign;
}

void oTooltip::fields(Fields& f) {
    f("textToShow", textToShow);
    f("player", player);
}
