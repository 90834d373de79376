/*
 * Fills the three rows of the tutorial's pause menu, whose keys share no beginning and so are
 * given whole.
 */
#include "text/labels/pause_menu_training.h"

#include "engine/fields.h"
#include "text/labels/fill.h"

static void fillPauseMenuTraining(PauseMenuTrainingLabels& menu) {
    fill(menu.main, "", {"UI_Pause_ContinueTutorial", "UI_Pause_SkipTutorial", "UI_Menu_QuitGame"});
}
void PauseMenuTrainingLocRefresh(PauseMenuTrainingLabels* menu) {
    refresh(menu, fillPauseMenuTraining);
}

void PauseMenuTrainingLabels::fields(Fields& f) { f("main", main); }
