/*
 * Prepares text, settings, screen and controls on creation, then drives the opening: a welcome,
 * the splash room and, from the intro room, the menu. While the welcome's countdown runs, updates
 * return before they reach playMusic. The update and the drawing both ask mayGoOn, so the prompt
 * shows just when Start counts.
 */
#include "app/init.h"

#include "data/room_names.h"
#include "engine/binding.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/custom_scheme.h"
#include "shell/gfx.h"
#include "shell/music.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "text/draw_text.h"

static const Placeable<oInit> placeable;

// Games of older versions started on the full screen, whether the player wanted it or not.
constexpr int windowedFirst = 3;

void oInit::onCreate() {
    persistent = true;
    LocInit();
    music.currentTrackGambling = fancy.upTo(2);
    // Has to come before the lines below, which read fightResLow, fullscreenVer and fullscreen
    // from the settings.
    loadSettings();
    gfx.fightSurfaceH = settings.fightResLow ? 540 : 900;
    CustomControlsInit();
    LocApplySavedLanguage();
    // With a saved 2 this stores 3 and asks for a window, whatever settings.fullscreen says; from
    // 3 on that choice holds.
    if (settings.fullscreenVer < windowedFirst) {
        settings.fullscreenVer = windowedFirst;
        FullscreenApply(false);
    } else {
        screen::setFullscreen(settings.fullscreen);
    }
    for (int player = 0; player < binding::players; ++player) binding::clearSource(player);
}

void oInit::onUpdate() {
    const bool altEnter =
        devices::keyPressed(devices::key::enter) &&
        (devices::keyHeld(devices::key::leftAlt) || devices::keyHeld(devices::key::rightAlt));
    // Stands before the early returns, so that it works during the welcome too.
    if (altEnter || devices::keyPressed(devices::key::f9)) FullscreenToggle();

    if (state == 0) {
        get_input(*this);
        // mayGoOn holds from 1140 down, so Start does nothing for the first 60 updates. After
        // that, 0 drops to -1 in the next line and the room changes in the same update; left
        // alone, the count gets there in 1200 updates.
        if (mayGoOn() && keyStart) setupTimer = 0;
        if (--setupTimer > 0) return;
        state = 1;
        goToRoom(rm_splash);
        return;
    }
    if (inRoom(rm_intro)) {
        get_input(*this);
        if (keyStart) {
            music.musicActive = true;
            music.volAlt = 1;
            goToRoom(rm_menu);
        }
    }
    playMusic();
}

void oInit::onRoomStart() { chooseRoomMusic(); }

void oInit::onDrawScreen() {
    if (state != 0) return;
    pen.colour = black;
    pen.alpha = 1;
    draw::fill(rectangle(0, 0, GUIWidth, GUIHeight));
    pen.colour = white;
    pen.halign = Align::centre;
    pen.valign = Align::top;
    LocSetFont(Font::body);
    draw::markup(GUIWidth / 2, 96, wrapText(Loc("UI_Init_WelcomeBody"), GUIWidth - 200),
                 {.width = GUIWidth - 200});
    if (mayGoOn()) {
        const std::string prompt = Loc("UI_Init_PressContinue");
        draw::markup(GUIWidth / 2, GUIHeight - 48, prompt);
        takeTapsOnPrompt(GUIWidth / 2, GUIHeight - 48, Align::centre, prompt);
    }
    LocSetFont(Font::caps);
    pen.halign = Align::left;
}

void oInit::fields(Fields& f) {
    f("state", state);
    f("setupTimer", setupTimer);
    KeyState::fields(f);
}
