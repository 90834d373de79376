#include "career/hub/schedule.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void ScheduleList::fields(Fields& f) {
    f("opponentPickIndex", opponentPickIndex);
    f("selectionF", selectionF);
    f("list_positionF", list_positionF);
    f("scrollTimer", scrollTimer);
    f("canScroll", canScroll);
    f("scrolling", scrolling);
}

void updateSchedule(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawSchedule(oCareer&) {}
void pointAtOwnPlace(oCareer&) {}
