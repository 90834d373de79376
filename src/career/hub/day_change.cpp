#include "career/hub/day_change.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void DayChange::fields(Fields& f) {
    f("lastDay", lastDay);
    f("advanceScreenBreakTimer", advanceScreenBreakTimer);
    f("xout", xout);
    f("xin", xin);
    f("advanceBgStart", advanceBgStart);
}

void showDayChange(oCareer&, int) {}

void finishDay(oCareer&) {}

void updateDayChange(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawDayChange(oCareer&) {}
