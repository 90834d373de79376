#pragma once
// The labels of the pause menu.

#include "text/labels/screen_labels.h"

struct PauseMenuLabels : ScreenLabels<PauseMenuLabels> {
    bool careerHub = false;  // opened from the hub, not in a bout
    Texts<3> main;
    std::vector<std::string> options;  // four, in a bout five
    Texts<9> display;
    Texts<4> audioLev;
    Texts<7> game;
    void fields(Fields& f);
};
void PauseMenuLocRefresh(PauseMenuLabels* menu = nullptr);
