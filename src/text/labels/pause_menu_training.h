#pragma once
// The labels of the tutorial's pause menu.

#include "text/labels/screen_labels.h"

struct PauseMenuTrainingLabels : ScreenLabels<PauseMenuTrainingLabels> {
    Texts<3> main;
    void fields(Fields& f);
};
void PauseMenuTrainingLocRefresh(PauseMenuTrainingLabels* menu = nullptr);
