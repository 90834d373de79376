#include "career/hub/sunday.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void SundaySequence::fields(Fields& f) { f("cutscene", cutscene); }

void prepareSunday(oCareer&) {}

void playSundayScene(oCareer&, StoryScene) {}

void updateSunday(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawSunday(oCareer&) {}
void recheckNewsPair(oCareer&) {}
