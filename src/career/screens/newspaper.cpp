/*
 * Turns a front page in from two full turns to level and prints it around its headline. Each
 * update eases the angle and measures the headline again if its text has changed. The measured
 * height then sets how low the picture, the side panel and the lower text box stand, so the
 * drawing code hangs on underHeadline. The picture is a photograph, a portrait or a crowd, and the
 * first two go through one shader that reduces them to six tones.
 */
#include "career/screens/newspaper.h"

#include <cmath>

#include "career/screens/continue_hint.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/room_names.h"
#include "data/sounds/music.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "fight/art/figures.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"

// The page has one ink, in whose tones its pictures are printed. What is printed already stays so.
static Shader newsprint("newsprint", R"(
    uniform float exposure;
    void main() {
        const vec3 tones[6] = vec3[6](vec3(0.125, 0.086, 0.094), vec3(0.239, 0.153, 0.149),
                                      vec3(0.376, 0.251, 0.184), vec3(0.729, 0.561, 0.361),
                                      vec3(0.863, 0.753, 0.565), vec3(0.957, 0.902, 0.761));
        vec4 seen = picture(uv) * tint;
        float light = exposure * dot(seen.rgb, vec3(0.3, 0.6, 0.1)) / max(seen.a, 0.01);
        int tone = int(light > 0.14) + int(light > 0.24) + int(light > 0.41) + int(light > 0.67) +
                   int(light > 0.83);
        pixel = vec4(tones[tone], 1.0) * seen.a;
    })");

constexpr double headlineLeft = 142, headlineTop = 112, headlineWidth = 502;
constexpr Font headlineFont = Font::large;

void oNewspaper::onCreate() {
    // The early return also leaves the ceiling alone, so in that room the music keeps its
    // loudness.
    if (inRoom(rm_aftermatch)) return;  // the result's own music plays there
    sfx.newspaperSound = true;
    music.ceiling = 0.1;
}

// Puts the ceiling to 1 whatever it was before, and does so in rm_aftermatch too, where onCreate
// had not lowered it.
void oNewspaper::onCleanUp() {
    music.ceiling = 1;
    sound::stop(News_annoucement_short);
}

// The easing only ever nears 0, so a tenth of a degree counts as level. Each update leaves 0.91 of
// the angle, so from -720 that takes about 95 updates.
bool oNewspaper::settled() const { return num::le(std::abs(rot), 0.1); }

void oNewspaper::onUpdate() {
    rot = num::lerp(rot, 0, 0.09);
    // Measuring text is needed once per change, not per frame. A new headline shows after the next
    // update, together with measures that belong to it.
    if (headline != headlineFitText) fitHeadline();
}

void oNewspaper::fitHeadline() {
    const KeepPen kept;
    LocSetFont(headlineFont);
    headlineFitText = headline;
    headlineScale = TextFitScale(headline, headlineWidth, 3 * textSize("M").height);
    // Wrapping works in unscaled units, so the width is divided by the scale and the height
    // multiplied by it: at a scale of 0.5 the text wraps at 1004 and prints 502 wide.
    const double width = headlineWidth / headlineScale;
    headlineHeight =
        std::round(textSize(wrapText(headline, width), {.width = width}).height * headlineScale);
}

double oNewspaper::underHeadline() const { return headlineTop + headlineHeight; }

void oNewspaper::drawHeadline() const {
    drawBox(sBoxNews, area(headlineLeft, headlineTop, headlineWidth + 8, headlineHeight + 4));
    // The box reaches from 8 to 160 below the headline and so holds the photograph and the side
    // panel, which begin at 16, and the picture's foot at 146.
    drawBox(sBoxNews, area(198, underHeadline() + 8, 420, 152));
    LocSetFont(headlineFont);
    pen.colour = pal::ink;
    pen.halign = Align::centre;
    pen.valign = Align::top;
    // This must be the same width as in fitHeadline, or the lines break elsewhere and the measured
    // height no longer holds.
    const double width = headlineWidth / headlineScale;
    draw::text(headlineLeft + 4 + headlineWidth / 2, headlineTop, wrapText(headlineFitText, width),
               {.width = width, .xscale = headlineScale, .yscale = headlineScale});
}

void oNewspaper::drawPicture() const {
    const double foot = underHeadline() + 146;
    // When the GPU has lost the photograph, the paper does without.
    if (screenshot && screenshot.fit(screenshot->width, screenshot->height)) screenshot = {};
    if (screenshot && inRoom(rm_aftermatch)) {
        // The still's lowest quarter lies outside what the camera saw.
        const double scale = 227.0 / screenshot->width;
        const KeepPen kept;
        pen.smooth = true;
        // Both kinds of picture share the shader, so each sets its own exposure. A mid grey of 0.5
        // becomes 0.675 here and gets the fifth tone; at an exposure of 1 it gets the fourth.
        newsprint.set("exposure", 1.35);
        pen.shader = &newsprint;
        draw::part(screenshot, 0, area(0, 0, screenshot->width, screenshot->height * 0.75), 206,
                   underHeadline() + 16, {scale, scale});
    } else if (winnerPlace >= 0) {
        const double left = 243, top = foot - sCrowdNews->height;
        // The figure is painted only when fit reports a fresh surface, then reused. Set
        // winnerPlace before the portrait is first drawn: a later change from one man to another
        // would not repaint it.
        if (portrait.fit(sCrowdNews->width, sCrowdNews->height)) {
            const DrawOn on(portrait);
            // Shifts page coordinates onto the surface, whose corner is at 0, 0: the figure's 330
            // lands at 87. It also replaces the page's turn, so the portrait is painted upright
            // and turns with the page when it is printed.
            pen.transform = placed(-left, -top);
            draw_newspaper_character(1, false, winnerPlace, 330, foot);
        }
        const KeepPen kept;
        newsprint.set("exposure", 1);
        pen.shader = &newsprint;
        draw::sprite(portrait, 0, left, top);
    } else {
        draw::sprite(sCrowdNews, 0, 243, foot - sCrowdNews->height);
        draw::sprite(sLogo2, 0, 271, foot - sLogo2->height);
    }
}

// Returns the rectangle so that the caller can place things in it without repeating its measures.
// The pen is left with ink as its colour.
Rect oNewspaper::drawSidePanel() const {
    const Rect panel = area(460, underHeadline() + 16, 140, 132);
    pen.colour = pal::ink;
    draw::fill(rounded(panel.left, panel.top, widthOf(panel), heightOf(panel), 6));
    return panel;
}

void oNewspaper::onDraw() {
    const KeepPen kept;
    if (!settled()) {
        // About the middle of the room.
        Transform& turn = pen.transform = placed(canvasWidth / 2, canvasHeight / 2, rot);
        // Takes the turned centre away from the plain centre, so that the middle of the canvas
        // maps onto itself. At an angle of 0 both offsets come out as 0.
        turn.x -= turn.xx * canvasWidth / 2 + turn.yx * canvasHeight / 2;
        turn.y -= turn.xy * canvasWidth / 2 + turn.yy * canvasHeight / 2;
    }
    draw::sprite(sNewspaperBlank, 0, 0, 0);
    draw::sprite(sNewspaperWriting, 0, 0, 0);
    if (!headlineFitText.empty()) drawHeadline();
    drawPicture();
    if (showAdvance) {
        const Rect panel = drawSidePanel();
        draw::sprite(sCareerObjectiveIcons, 7, centreOf(panel), panel.top + 48);
        drawContinueHint(centreOf(panel), panel.top + 109);
    }
    // What doesn't fit on the sheet is cut off.
    const double top = underHeadline() + 164;
    // A taller headline pushes this box down, so the part that is drawn shrinks with the room
    // left.
    draw::part(sNewspaperWritingBox, 0,
               area(0, 0, sNewspaperWritingBox->width,
                    std::fmin(sNewspaperWritingBox->height, canvasHeight - top)),
               headlineLeft + 1, top);
}

// The key of headlineHeight differs from the member's name. headlineFitText is not listed; while
// it is empty, the next update measures a written headline afresh.
void oNewspaper::fields(Fields& f) {
    f("headline", headline);
    f("winnerPlace", winnerPlace);
    f("showAdvance", showAdvance);
    f("rot", rot);
    f("headlineScale", headlineScale);
    f.named("teehei", headlineHeight);
}
