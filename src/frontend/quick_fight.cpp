/*
 * Runs the setup of a quick game as a chain of screens, from picking the two boxers through their
 * loadout to the rules. The state string names the current screen, and a table pairs it with the
 * methods that update and draw it, so assigning state is what changes screens. Each update moves
 * the timers and sliding panels first, then lets the screen read its input unless a transition is
 * running. Each draw empties and refills the tap areas, which the next update reads.
 */
#include "frontend/quick_fight.h"

#include "data/bout.h"
#include "data/career_body.h"
#include "data/career_people.h"
#include "data/sounds.h"
#include "data/sprites.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "engine/sound.h"
#include "engine/world.h"
#include "fight/art/figures.h"
#include "input/players.h"
#include "shell/flash.h"
#include "shell/transition.h"
#include "text/hint_bars.h"

static const Placeable<oQuickGame> placeable;

// One row of the table. The state text must match the strings assigned elsewhere letter for
// letter, as the compiler cannot catch a misspelt one.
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
    // An unknown state falls back to the first screen. Code that compares state itself, such as
    // slide(), will still not see it as charSelect1.
    return screens[0];
}

void oQuickGame::onCreate() {
    multiplayer_end();
    // What they carried into the last bout is gone.
    contrabandResetP1();
    contrabandResetP2();
    // -1 stands for no drug, the entry above index 0 in the list that drawControllers shows.
    body.currentDrug = ::bout.currentDrugP2 = -1;
    ::bout.quickRef = Referee::none;
    flash.vignette = false;
    for (Sound loop : {audience, excitedcrowdloop, undergroundCrowd, emptyArena, a_nightambience,
                       aDayAmbience, bassloop})
        sound::stop(loop);
    // Brackets come first, then the boxers; the select screens likewise call these two after
    // changing a bracket or pick.
    QuickGameSetupSavedBrackets(*this);
    InitQuickGameContender();
    InitQuickGameOpponent();
}

void oQuickGame::onUpdate() {
    // Serves as the frame of both idle figures, so they move in step. It starts over after about
    // 600 updates.
    timer += 0.1;
    if (num::gt(timer, 60)) timer = 0;
    if (customCopiedTimer > 0) --customCopiedTimer;
    slide();
    // Panels keep sliding during a transition, but no input is handled, so a choice cannot be
    // confirmed twice on the way out.
    if (exists<oTransition>()) return;
    (this->*screen().update)();
}

// Panels that the next screen has no room for move aside.
void oQuickGame::slide() {
    const bool picking = state == "charSelect1" || state == "charSelect2";
    const bool loading = state == "controllers" && controllerStateIndex != pads;
    // Covers a tenth of what is left each time: from 0 towards -128 it goes to -12.8, then -24.32.
    // Compare such an offset with a threshold, not with its goal.
    const auto ease = [](double& offset, double goal) { offset += (goal - offset) * 0.1; };
    ease(bracketsY, picking ? 0 : -128);
    ease(namesY, state == "selectArena" ? -128 : 0);
    ease(offsetX, loading ? 128 : 0);
}

void oQuickGame::onDrawScreen() {
    const KeepPen kept;
    // The areas belong to what is on the screen, so they are rebuilt with every draw. Those of a
    // screen just left would otherwise still answer.
    taps.clear();
    drawBackdrop();
    if (state != "selectArena") drawFighters();
    (this->*screen().draw)();
    Draw_Menu_Quick(0, state == "charSelect1" && currentBracket[0] == customBracket);
    // Drawn last so that it lies over everything else.
    drawCustomMenu();
}

void oQuickGame::drawBackdrop() {
    const bool loading = state == "controllers" && controllerStateIndex != pads;
    const Sprite picture = state == "selectArena" ? Arena_export
                           : loading              ? sRetirementBG
                                                  : sPressConferenceBackground;
    draw::tiled(picture, 0, 0, 0, canvasWidth, canvasHeight);
}

void oQuickGame::drawFighters() {
    for (int side : {0, 1}) {
        const FighterRef& fighter = side == 0 ? people.fighterPlayer : people.fighterOpponent;
        // Points away from the middle, so a growing offsetX moves both boxers outwards, from 160
        // to nearly 288 pixels off centre, while contraband and drugs are chosen.
        const int out = side == 0 ? -1 : 1;
        draw_figure(*fighter,
                    {.body = sBoxerIdle,
                     .frame = timer,
                     .xscale = side == 0 ? 2.0 : -2.0,
                     .pigment = fighter->pigment,
                     .flag = true,
                     .tattoo = true,
                     .silhouette = side == 1 && state == "charSelect1"},
                    canvasWidth / 2 + out * (160 + offsetX), 340);
    }
}

// ---- What scripts can read ----

void QuickLoadout::fields(Fields& f) {
    // The strings are what scripts look up: a member can be renamed freely, its string cannot.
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
    // The class names are needed: a plain fields(f) would call this method again without end.
    QuickBrackets::fields(f);
    QuickLoadout::fields(f);
    QuickRules::fields(f);
}
