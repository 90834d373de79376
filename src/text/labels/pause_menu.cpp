/*
 * Fills the pause menu's lists for one menu or for all living ones. careerHub must be set before
 * the refresh, because it decides whether options gets a fifth row.
 */
#include "text/labels/pause_menu.h"

#include "engine/fields.h"
#include "text/labels/fill.h"

static void fillPauseMenu(PauseMenuLabels& menu) {
    fill(menu.main, "", {"UI_Menu_Options", "UI_Pause_ThrowInTowel", "UI_Menu_QuitGame"});
    // fill() needs an array of fixed size, while options is a vector. assign() also drops an
    // earlier fifth row, so a second refresh doesn't add another.
    Texts<4> options;
    fill(options, "UI_Options_", {"Display", "Graphics", "Audio", "Game"});
    menu.options.assign(options.begin(), options.end());
    if (!menu.careerHub) menu.options.push_back(Loc("UI_Pause_TuningPresets") + " ");
    fillDisplay(menu.display);
    fillAudio(menu.audioLev);
    fill(menu.game, "UI_Options_",
         {"Difficulty", "Locomotion", "Controller1", "Controller2", "Controller1Icons",
          "Controller2Icons", "Rumble"});
}
void PauseMenuLocRefresh(PauseMenuLabels* menu) { refresh(menu, fillPauseMenu); }

void PauseMenuLabels::fields(Fields& f) {
    f("careerHub", careerHub);
    f("main", main);
    f("options", options);
    f("display", display);
    f("audioLev", audioLev);
    f("game", game);
}
