/*
 * Looks up the six texts for how a bout ends, for one match controller or for all living ones, and
 * names them for Fields.
 */
#include "text/labels/control.h"

#include "engine/fields.h"
#include "text/labels/fill.h"

static void fillControl(ControlLabels& control) {
    fill(control.winType, "UI_WinType_",
         {"Decision", "Knockout", "DoctorStoppage", "RefereeIntervention", "OpponentQuitting",
          "Disqualification"});
}
void ControlLocRefresh(ControlLabels* control) { refresh(control, fillControl); }

void ControlLabels::fields(Fields& f) { f("winType", winType); }
