#include "career/computer/jobs.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void JobsBoard::fields(Fields& f) { f("jobIndex", jobIndex); }

void updateJobs(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawJobs(oCareer&) {}
