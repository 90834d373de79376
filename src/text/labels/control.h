#pragma once
// The labels of the match controller.

#include "text/labels/screen_labels.h"

struct ControlLabels : ScreenLabels<ControlLabels> {
    Texts<6> winType;  // how a bout ends
    void fields(Fields& f);
};
void ControlLocRefresh(ControlLabels* control = nullptr);
