#include "career/hub/checks.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void FightWeekChecks::fields(Fields& f) {
    f("doneUrineCheck", doneUrineCheck);
    f("doneGearCheck", doneGearCheck);
    f("urineCheckStatus", urineCheckStatus);
    f("gearCheckStatus", gearCheckStatus);
    f("pissTimer", pissTimer);
    f("gearTimer", gearTimer);
    f("urineTestDone", urineTestDone);
    f("urineCleanUrineUsed", urineCleanUrineUsed);
    f("checkPopup", checkPopup);
}

void planChecks(oCareer&) {}

bool openDueCheck(oCareer&) { return {}; }

void updateUrineTest(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawUrineTest(oCareer&) {}

void updateGearCheck(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawGearCheck(oCareer&) {}
