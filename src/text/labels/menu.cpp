/*
 * Copies the main menu's and options' texts out of the language table into the menu's own strings.
 * MenuLabels keeps no list of living screens, so the caller must pass the menu, again after each
 * change of language.
 */
#include "text/labels/menu.h"

#include "engine/fields.h"
#include "text/labels/fill.h"

void MenuLocRefresh(MenuLabels& menu) {
    fill(menu.main, "UI_Menu_",
         {"MyCareer", "QuickPlay", "Options", "HallOfFame", "FightTapes", "QuitGame"});
    fill(menu.options, "UI_Options_",
         {"Display", "Graphics", "Audio", "Game", "EditRoster", "Credits", "ResetTutorial"});
    fillDisplay(menu.display);
    fillAudio(menu.audioLev);
    fill(menu.game, "UI_Options_",
         {"Difficulty", "Locomotion", "Controller1", "Controller2", "Controller1Icons",
          "Controller2Icons", "Rumble", "KDPreset", "BloodPreset", "Language"});
    fill(menu.saveTag, "UI_Menu_", {"Continue", "DeleteSave"});
    // confirm is a member of the ConfirmState base, so the list below doesn't name it.
    fillYesNo(menu.confirm);
}

void MenuLabels::fields(Fields& f) {
    ConfirmState::fields(f);
    f("main", main);
    f("options", options);
    f("display", display);
    f("audioLev", audioLev);
    f("game", game);
    f("saveTag", saveTag);
}
