#pragma once
// The pause menu of the lesson in the ring: go on, skip the lesson, or quit. The lesson's
// controller opens it.

#include "engine/instance.h"
#include "input/key_state.h"
#include "input/tap_areas.h"
#include "text/confirm.h"
#include "text/labels/pause_menu_training.h"

class oPauseMenuTraining : public Instance,
                           public PauseMenuTrainingLabels,
                           public ConfirmState,
                           public KeyState {
public:
    enum Row { goOn, skipLesson, quitGame };

    int playerIndex = 0;
    int state = 0;  // its one page
    int mainIndex = goOn;

    void onCreate() override;
    void onUpdate() override;
    void onDrawScreen() override;
    void onDestroy() override;
    void fields(Fields& f) override;

private:
    void choose();
    void answer();
    void resume();

    TapAreas taps;
};
