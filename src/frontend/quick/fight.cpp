/*
 * Runs the quick fight as a row of screens: a table maps the name in the state to one method for
 * input and one for drawing. Each update first moves the sliding panels, then hands over to the
 * current screen unless a transition is running. Drawing the backdrop is a step of its own; the
 * step for the panels empties the tap areas and lets the current screen enter them again, and the
 * input methods ask for them by index. The rest is shared by several screens: the large boxers,
 * the small figures, the header and the name boxes.
 */
#include "frontend/quick/fight.h"

#include <cmath>

#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/people.h"
#include "data/palette.h"
#include "data/pictures/career.h"
#include "data/pictures/interface.h"
#include "data/pictures/menus.h"
#include "data/pictures/poses.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "frontend/corner_light.h"
#include "input/players.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "shell/ambience.h"
#include "shell/flash.h"
#include "shell/menu_nav.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"

static const Placeable<oQuickGame> placeable;

// A new screen needs a row here as well as its name in the state; the two are compared by content.
struct oQuickGame::Screen {
    const char* state;
    void (oQuickGame::*update)();
    void (oQuickGame::*draw)();
};
// clang-format off
const oQuickGame::Screen oQuickGame::screens[] = {
    {"charSelect1", &oQuickGame::updateFirst,       &oQuickGame::drawSelect},
    {"charSelect2", &oQuickGame::updateSecond,      &oQuickGame::drawSelect},
    {"controllers", &oQuickGame::updateControllers, &oQuickGame::drawControllers},
    {"selectArena", &oQuickGame::updateRules,       &oQuickGame::drawRules},
};
// clang-format on

const oQuickGame::Screen& oQuickGame::screen() const {
    for (const Screen& screen : screens) {
        if (state == screen.state) return screen;
    }
    // A state without a row of its own runs as the first screen, so there is always something to
    // update and draw.
    return screens[0];
}

void oQuickGame::onCreate() {
    multiplayer_end();
    // What they carried into the last bout is gone.
    contrabandResetP1();
    contrabandResetP2();
    body.currentDrug = ::bout.currentDrugP2 = Drug::none;
    ::bout.quickRef = Referee::none;
    flash.vignette = false;
    stopHallAmbience();
    // Roster and picks have to be in order before the two fighters are read from it by place. As
    // the picks are kept in the bout, the men of the last visit stand here again.
    QuickGameSetupSavedBrackets(*this);
    InitQuickGameContender();
    InitQuickGameOpponent();
}

void oQuickGame::onUpdate() {
    timer += 0.1;
    // At a tenth per update, one round of the animation takes about 600 updates.
    if (num::gt(timer, 60)) timer = 0;
    if (customCopiedTimer > 0) --customCopiedTimer;
    // The panels go on moving during a transition, while input waits until it is over.
    slide();
    if (exists<oTransition>()) return;
    (this->*screen().update)();
}

bool oQuickGame::isLoading() const {
    // The last stage, where the pads are assigned, already shows the ring again.
    return state == "controllers" && controllerStateIndex != pads;
}

// Panels that the next screen has no room for move aside.
void oQuickGame::slide() {
    // A tenth of the remaining way each update, so a panel starts fast and comes to rest softly:
    // towards -128 it goes from 0 to -12.8, then to -24.32.
    const auto ease = [](double& offset, double goal) { offset += (goal - offset) * 0.1; };
    ease(bracketsY, isPicking(0) || isPicking(1) ? 0 : -128);
    ease(namesY, state == "selectArena" ? -128 : 0);
    ease(offsetX, isLoading() ? 128 : 0);
}

// ---- What all its screens show ----

// Grain, glow and dark corners lie on the backdrop alone.
void oQuickGame::onDraw() {
    if (isLoading()) {  // by the lockers, at the right end of that room
        // Half the canvas is enough because the picture is drawn at double size.
        constexpr double width = canvasWidth / 2, height = canvasHeight / 2;
        return draw::tiled(sRetirementBG, 0, 0, 0, width, height, sRetirementBG->width - width, 0,
                           {2, 2});
    }
    const Sprite picture = state == "selectArena" ? Arena_export : sPressConferenceBackground;
    // The arena drifts by one pixel in five frames. The remainder keeps the offset within one
    // width of the picture, where the tiling joins up.
    const double drift = picture == Arena_export ? gameClock.frame * 0.2 : 0;
    draw::tiled(picture, 0, 0, 0, canvasWidth, canvasHeight, std::fmod(drift, picture->width), 0,
                {.tint = picture == Arena_export ? rgb(110, 110, 140) : white});
    if (picture == sPressConferenceBackground) draw::sprite(sPressStage, 0, 0, 0);
}

void oQuickGame::onDrawScreen() {
    const KeepPen kept;
    // Areas from the previous drawing would otherwise stay and pile up, and a finger could press
    // what is no longer shown.
    taps.clear();
    (this->*screen().draw)();
    Draw_Menu_Quick(24, isPicking(0) && currentBracket[0] == customBracket);
    drawCustomMenu();
}

bool oQuickGame::isPlayed(int side) const {
    // The controllers stand at -1 for the left corner, 0 for the middle and 1 for the right. In
    // the middle, the computer boxes.
    return side == 0 ? ::bout.quickController1 == -1 : ::bout.quickController2 == 1;
}

bool oQuickGame::isPicking(int side) const {
    return state == (side == 0 ? "charSelect1" : "charSelect2");
}

// Whoever chooses first doesn't see whom he will meet.
bool oQuickGame::isHidden(int side) const { return side == 1 && isPicking(0); }

const Fighter& oQuickGame::fighterOf(int side) const {
    return side == 0 ? *people.fighterPlayer : *people.fighterOpponent;
}

// Dark skin needs more light to be seen as well.
static double gammaOf(const Fighter& fighter) {
    const int skin = tables.skinCol[fighter.skinCol];
    // The three colour channels together reach at most 765. Channels of 60, 40 and 30 make 130 /
    // 765 = 0.17 and so a gamma of 0.72; a sum of 114 or less stays at 0.7, and one of 345 or more
    // gives 1.
    const double light = ((skin & 255) + (skin >> 8 & 255) + (skin >> 16 & 255)) / 765.0;
    return num::clamp(0.55 + light, 0.7, 1);
}

// Each looks at us as large as life, lit from his side.
void oQuickGame::drawHeroes() {
    for (int side : {0, 1}) {
        const Fighter& fighter = fighterOf(side);
        const int out = side == 0 ? -1 : 1;
        // Three times the offset drives the large boxers outwards faster than the small figures:
        // from 190 to 574 from the centre, while those go from 50 to 210.
        const double x = canvasWidth / 2 + out * (190 + 3 * offsetX);
        const bool isSure = side == 0 ? state != "charSelect1" : state == "controllers";
        const int pose = isSure ? 2 : 0;  // he knocks his gloves together
        const auto hero = [&] { draw_char_pose(1, fighter, pose, x / 2, canvasHeight / 2); };
        if (isHidden(side))
            drawInCornerLight({pal::ink, pal::ink, pal::ink, pal::azure, out}, hero);
        else
            drawInFullLight({side == 0 ? pal::coral : pal::sky, out, gammaOf(fighter)}, hero);
    }
}

// In the ring between them they meet already. For a word in the locker room they step out of it.
void oQuickGame::drawFighters() {
    // They come first, so that the ring and the small figures lie over them.
    drawHeroes();
    if (!isLoading()) {
        drawPanel(area(middleColumn, ringTop, columnWidth, 146));
        draw::sprite(sRings, arenaIndex, middleColumn + 3, ringTop + 3, {2, 2});
    }
    for (int side : {0, 1}) {
        const int out = side == 0 ? -1 : 1;
        drawFigure(side, canvasWidth / 2 + out * (50 + 1.25 * offsetX), ringTop + 119 + offsetX);
    }
}

// Small and on his feet, ready for the other one.
void oQuickGame::drawFigure(int side, double x, double y, double size) {
    // A negative width turns the right one round to face the left. Both take their frame from the
    // same timer and so move in step.
    const Fighter& fighter = fighterOf(side);
    drawBoxerFigure(fighter,
                    {.body = sBoxerIdle,
                     .frame = timer,
                     .xscale = side == 0 ? size : -size,
                     .yscale = size,
                     .pigment = fighter.pigment,
                     .flag = true,
                     .tattoo = true,
                     .silhouette = isHidden(side)},
                    x, y);
}

void oQuickGame::drawHeader(const std::string& title) {
    for (int side : {0, 1}) drawBracket(side);  // behind the head of the screen they leave it
    pen.colour = pal::ink;
    draw::fill(rectangle(0, 0, canvasWidth, 28));
    pen.colour = pal::scarlet;
    draw::fill(rectangle(0, 28, canvasWidth, 2));
    LocSetFont(Font::caps);
    TextShadowMarkup(16, 14, Align::left, Align::middle, pal::white, black, title, 1);
    TextShadow(canvasWidth - 16, 14, Align::right, Align::middle, pal::mist, black,
               Loc("UI_Menu_QuickPlay"), 1);
}

std::pair<std::string, int> oQuickGame::playedBy(int side) const {
    if (isPlayed(side)) return {LocF("UI_Quick_PlayedByPlayer", side + 1), pal::lime};
    return {Loc("UI_Quick_PlayedByComputer"), pal::orange};
}

void oQuickGame::drawName(int side, double top) {
    constexpr double width = 336, height = 52, arrow = 48;
    const bool picking = isPicking(side), dimmed = isHidden(side);
    const double left = side == 0 ? 16 : canvasWidth - 16 - width, middle = left + width / 2;
    draw::stretched(picking ? sBoxRowChosen : sBoxNew1, 0, left, top, width, height);

    const std::string name = nameInCapitals(fighterOf(side).nameID);
    const int colour = picking ? pal::gold : dimmed ? pal::steel : pal::white;
    // That leaves 288 pixels for the name. A wider one gets the smaller font and a line that can
    // scroll, set a little higher.
    constexpr double room = width - arrow;
    LocSetFont(Font::large);
    if (textSize(name).width <= room) {
        TextShadow(middle, top + 18, Align::centre, Align::middle, colour, pal::ink, name);
    } else {
        LocSetFont(Font::caps);
        TextShadowNameTicker(middle, top + 11, room, colour, pal::ink, name, picking);
    }
    // How he boxes, or who plays him while that is the question.
    const bool assigning = state == "controllers" && controllerStateIndex == pads;
    const auto [line, lineColour] =
        assigning ? playedBy(side) : std::pair{style[int(fighterOf(side).boxingStyle)], pal::chalk};
    LocSetFont(assigning ? Font::caps : Font::bodyBold);
    TextShadow(middle, top + 41, Align::centre, Align::middle, dimmed ? pal::steel : lineColour,
               pal::ink, line, 1);
    if (!picking) return;

    const double y = top + height / 2;
    pen.colour = pal::gold;
    for (int way : {-1, 1}) {
        // The tips point away from the name. In the left box, whose middle is at 184, they lie at
        // 24 and 344 with their bases at 32 and 336.
        const double tip = middle + way * (width / 2 - 8), inner = tip - 8 * way;
        draw::fill(triangle(tip, y, inner, y - 9, inner, y + 9));
    }
    // While the menu for a custom fighter is open, a tap on the name must not change the pick
    // beneath it.
    if (!customMenu.empty()) return;
    const double right = left + width, bottom = top + height;
    // The three areas share the box without a gap: in the left one 16 to 64 leafs back, 64 to 304
    // accepts and 304 to 352 leafs on.
    tapButton(Verb::leftdpad, {left, top, left + arrow, bottom});
    tapButton(Verb::accept, {left + arrow, top, right - arrow, bottom});
    tapButton(Verb::rightdpad, {right - arrow, top, right, bottom});
}

void oQuickGame::drawNames() {
    const double top = 68 + namesY;
    // The boxes are 52 high, so by then at most two rows would be left, and the header covers
    // those. At rest during the rules the top is near -60, and nothing is drawn.
    if (num::lt(top, -50)) return;
    for (int side : {0, 1}) drawName(side, top);
    const std::string versus = LocUpper(Loc("HUD_Versus"));
    LocSetFont(Font::title);
    // The two name boxes leave the canvas width less 704 between them, which a long translation in
    // the title font would overrun.
    if (textSize(versus).width > 88) LocSetFont(Font::large);
    TextShadow(canvasWidth / 2, top + 26, Align::centre, Align::middle, pal::white, pal::maroon,
               versus, 3);
}

// ---- What scripts can read ----

void QuickLoadout::fields(Fields& f) {
    f("controllerStateIndex", controllerStateIndex);
    f("contrabandState", contrabandState);
    f("contrabandIndex", contrabandIndex);
    f("contrabandValue", contrabandValue);
    f("timerNew", timerNew);
    f("pedState", pedState);
    f("pedIndex", pedIndex);
    f("p1ready", p1ready);
    f("p2ready", p2ready);
}

void QuickRules::fields(Fields& f) {
    f("quickIndex", quickIndex);
    f("arenaIndex", arenaIndex);
    f("boutIndex", boutIndex);
    f("refIndex", refIndex);
    f("stoppagesIndex", stoppagesIndex);
    f("doctorIndex", doctorIndex);
}

void oQuickGame::fields(Fields& f) {
    f("state", state);
    f("keys", keys);
    f("holdTime", holdTime);
    f("repeatTimer", repeatTimer);
    f("customMenu", customMenu);
    f("customMenuIndex", customMenuIndex);
    f("customSlot", customSlot);
    f("customSlotTop", customSlotTop);
    f("customCopiedTimer", customCopiedTimer);
    f("customCopiedSlot", customCopiedSlot);
    f("timer", timer);
    f("bracketsY", bracketsY);
    f("namesY", namesY);
    f("offsetX", offsetX);
    // The base classes each list their own values and have to be called by name; a plain call
    // would end up in this method again.
    QuickBrackets::fields(f);
    QuickLoadout::fields(f);
    QuickRules::fields(f);
}
