/*
 * Runs the paused lesson's menu, one frame at a time: the keys are read, then either a row is
 * chosen or the open prompt is answered. The chosen row stays in mainIndex while the prompt is
 * open, and decides both its title and what a yes does. Drawing hands `taps` to the panel, and the
 * next choice reads touches from it.
 */
#include "activities/tutorial/pause_menu.h"

#include <algorithm>

#include "activities/tutorial/lesson.h"
#include "career/towel_boy.h"
#include "data/sounds/interface.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "input/list_input.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "text/dialog.h"
#include "text/draw_text.h"
#include "text/menu_pages.h"

// Tips and the trainer are drawn last of all, and would cover the prompt's answers.
static void showWords(bool shown) {
    for (oTowelBoy& tip : all<oTowelBoy>()) tip.activated = shown;
    for (oDialogBoxGUI& box : all<oDialogBoxGUI>()) box.visible = shown;
}

void oPauseMenuTraining::onCreate() {
    PauseMenuTrainingLocRefresh(this);
    ConfirmMenuInit(*this);
}

// The pause key can close the menu with the prompt still open, so the hidden words are brought
// back here.
void oPauseMenuTraining::onDestroy() { showWords(true); }

void oPauseMenuTraining::resume() {
    session.paused = false;
    destroy();
}

void oPauseMenuTraining::choose() {
    ListInput input(*this);
    input.touch(taps);
    // A touched row wins over the keys. There is no wrapping round: down on the last row gives 3,
    // clamped back to 2.
    mainIndex = input.row >= 0 ? input.row
                               : std::clamp<int>(mainIndex + input.down - input.up, goOn, quitGame);
    if (!input.select) return;
    mainIndex == goOn ? resume() : ConfirmMenuEnable(*this, true, false);
}

void oPauseMenuTraining::answer() {
    ConfirmMenuNavigate(*this, *this);
    // Taken before the prompt is closed, so that closing can't influence the answer.
    const bool yes = keySelect && confirmIndex == 0;
    if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
    if (!yes) return;
    playUi(key1);
    if (mainIndex == quitGame) {
        devices::quitAsked = true;
    } else {
        if (const Ref<oControlTutorial> control = first<oControlTutorial>()) control->skip();
        resume();
    }
}

void oPauseMenuTraining::onUpdate() {
    get_input(*this);
    if (keyPause) return resume();
    confirmDisplay ? answer() : choose();
    showWords(!confirmDisplay);
}

void oPauseMenuTraining::onDrawScreen() {
    const KeepPen kept;
    dimForPause();
    // Without this, areas from earlier frames would remain.
    taps.clear();
    drawPausePanel(main, mainIndex, taps);
    ConfirmMenuDraw(*this, {.title = Loc(mainIndex == quitGame ? "UI_Confirm_QuitGame"
                                                               : "UI_Confirm_SkipTutorial")});
}

void oPauseMenuTraining::fields(Fields& f) {
    PauseMenuTrainingLabels::fields(f);
    ConfirmState::fields(f);
    f("playerIndex", playerIndex);
    f("state", state);
    f("mainIndex", mainIndex);
}
