#pragma once
// The labels of the betting screen.

#include "text/labels/screen_labels.h"

struct BettingLabels : ScreenLabels<BettingLabels> {
    Texts<2> winlose;
    Texts<3> terms;
    Texts<2> final;
    void fields(Fields& f);
};
void BettingLocRefresh(BettingLabels* screen = nullptr);
