#pragma once
// The labels of the main menu and its options.

#include "text/confirm.h"
#include "text/labels/screen_labels.h"

struct MenuLabels : ConfirmState {
    Texts<6> main;
    Texts<7> options;
    Texts<9> display;
    Texts<4> audioLev;
    Texts<10> game;
    Texts<2> saveTag;
    void fields(Fields& f);
};
void MenuLocRefresh(MenuLabels& menu);
