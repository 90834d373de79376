#pragma once
// The labels of the quick fight's screens.

#include "data/halls.h"
#include "text/labels/screen_labels.h"

struct QuickGameLabels : ScreenLabels<QuickGameLabels> {
    int customBracket = -1, hofBracket = -1;  // their places among the brackets; -1: none
    Texts<8> quick;
    Texts<3> knockdownPreset;
    Texts<4> bloodPreset, bloodDesc;
    Texts<hallCount> arena, arenaDesc;
    Texts<3> bout, boutDesc;
    std::vector<std::string> bracket;  // four, and those two
    Texts<6> skill;
    Texts<4> contrabandName;
    Texts<5> pedName, pedDescription;
    Texts<3> style;
    Texts<4> ref;
    Texts<2> stoppages, stoppagesDesc, doctor, doctorDesc;
    void fields(Fields& f);
};
void QuickGameLocRefresh(QuickGameLabels* screen = nullptr);
