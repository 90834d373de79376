/*
 * Shows the two fighters side by side before the bout, with names, styles, heights and the judge,
 * under a film look and a murmuring commentator. `onCreate()` settles what must not change from
 * frame to frame, `onUpdate()` renews the look and counts down to the details, and `onDraw()` lays
 * it all out. `onCleanUp()` has to run when the card goes, or the loop and the film would stay on.
 */
#include "match/flow/tale_of_tape.h"

#include <algorithm>
#include <cmath>

#include "data/bout.h"
#include "data/career/people.h"
#include "data/palette.h"
#include "data/pictures/broadcast.h"
#include "data/pictures/interface.h"
#include "data/sounds/television.h"
#include "data/tables.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "fight/art/figures.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/settings.h"
#include "text/draw_text.h"
#include "text/kit.h"

void oTot::onCreate() {
    sound::play(Announcer_Talking, {.loop = true, .gain = 0.65 * settings.commentaryVol});
    // Drawn once and kept; a draw on each frame would make the figures jump between poses.
    for (int& one : pose) one = fancy.upTo(2);
}

void oTot::onUpdate() {
    // Wavers around 0.35, between 0.33 and 0.37, so the picture flickers a little.
    flash.chromatic = 0.35 + fancy.real(-0.02, 0.02);
    flash.bloom = 0.35 + fancy.real(-0.02, 0.02);
    film = {.noise = 0.09, .scanlines = 0.18, .vhs = 0.25};
    if (showStuffTimer > 0) --showStuffTimer;
}

void oTot::onCleanUp() {
    film = {};
    sound::stop(Announcer_Talking);
}

std::string heightText(double height) {
    // Rounded to whole inches before feet are split off, so 12 inches can't be left over. A height
    // of 0.2 gives 68 + 11 = 79 inches, shown as 6'7'; 0 gives 71.67, rounded to 72 and shown as
    // 6'0'.
    const int inches = int(num::round(68 + 11 * (height + 0.1) / 0.3));
    return std::to_string(inches / 12) + "'" + std::to_string(inches % 12) + "'";
}

// The tale of the tape is drawn in the room, so that the film's look falls on it; it is laid out
// like a screen of 800 x 450.
void oTot::onDraw() {
    const KeepPen kept;
    // Everything below is in units of the 800 x 450 layout, whatever the size of the view. `kept`
    // gives the pen back at the end.
    pen.transform = placed(view.x, view.y, 0, view.width / 800, view.height / 450);
    pen.alpha = 0.75;
    for (int side : {0, 1}) {
        pen.colour = side == 0 ? pal::oxblood : pal::abyss;
        draw::fill(rectangle(400 * side, 0, 400, 450));
    }
    pen.colour = white;
    pen.alpha = 1;
    draw::sprite(TaleOfTape, 0, 400, 40);
    // The names stand above the thumbs, all else between them.
    constexpr double band = 280, bandHeight = 38, nameWidth = 216, boxWidth = 102, boxTop = 322;
    const FighterRef fighters[] = {people.fighterPlayer, people.fighterOpponent};
    // Indexed by the boxing style, so the order must follow the enum.
    const char* const styles[] = {"UI_Style_Balanced", "UI_Style_Slick", "UI_Style_Bully"};
    for (int side : {0, 1}) {
        const Fighter& fighter = *fighters[side];
        draw_char_pose(2, fighter, pose[side], side == 0 ? 228 : 572, band + 18);
        draw::stretched(side == 0 ? sTapeTitleRed : sTapeTitleBlue, 0, 400 * side, band, 400,
                        bandHeight);
        LocSetFont(Font::large);
        if (textSize(fighter.nameID).width > nameWidth) LocSetFont(Font::caps);
        // Measured again, since the smaller font may have been chosen just above.
        const auto [width, height] = textSize(fighter.nameID);
        // The red name ends at 388 and the blue one begins at 412. A red name 100 wide starts at
        // 288; one wider than 216 starts at 172 and has to fit into that width.
        TextScrollFit(side == 0 ? 388 - std::min(width, nameWidth) : 412,
                      band + 2 + std::floor((bandHeight - height) / 2), nameWidth, white,
                      fighter.nameID, black);
        // Until the timer runs out there are only figures and names. The loop goes on, so the
        // other side is still drawn.
        if (showStuffTimer > 0) continue;
        // The text keeps 8 units from the outer side of its box: 304 in the box from 296 to 398,
        // and 496 in the one from 402 to 504.
        const double edge = side == 0 ? 398 - boxWidth + 8 : 402 + boxWidth - 8;
        const Align align = side == 0 ? Align::left : Align::right;
        const std::string style = Loc(styles[int(fighter.boxingStyle)]);
        draw::stretched(sBoxBlack, 0, side == 0 ? 398 - boxWidth : 402, boxTop, boxWidth, 54);
        setFontToFit(style, boxWidth - 12);
        Text(edge, boxTop + 5, align, Align::top, pal::gold, style);
        // Set again for the height, because fitting the style may have left another font.
        LocSetFont(Font::large);
        Text(edge, boxTop + 21, align, Align::top, white, heightText(fighter.height));
    }
    draw::stretched(sBoxBlack, 0, 372, band - 32, 56, 32);
    LocSetFont(Font::caps);
    Text(400, band - 15, Align::centre, Align::middle, pal::gold, Loc("HUD_Versus"));
    // The judge has to be chosen by now, as `thisJudge` is used as an index unchecked.
    TextShadowExt(400, 386, Align::centre, Align::top, pal::gold, black,
                  LocF("UI_Tot_TonightsJudge", "\n" + tables.judges[bout.thisJudge].nameID), 18,
                  220);
}

void oTot::fields(Fields& f) {
    f("showStuffTimer", showStuffTimer);
    f("showStuffTimerInit", showStuffTimerInit);
    f("pose", pose);
}
