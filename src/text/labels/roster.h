/*
 * Holds the roster editor's texts in lists of fixed size; living editors are registered, so a
 * refresh without one reaches all.
 */
#pragma once
// The labels of the roster editor.

#include "text/labels/screen_labels.h"

struct RosterLabels : ScreenLabels<RosterLabels> {
    Texts<6> skill;
    Texts<3> type;
    Texts<2> finish;
    Texts<6> editTypeRow;
    Texts<8> editTypeNum;
    Texts<2> editPattern, editFat;
    Texts<10> editColLabel;
    Texts<4> fighterOpt;
    void fields(Fields& f);
};
void RosterLocRefresh(RosterLabels* editor = nullptr);
