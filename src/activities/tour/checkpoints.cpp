// The tour's record as it stands at each point to which it can be skipped.

#include "activities/tour_gate.h"
#include "data/career/story.h"

void InitTutorialFlags2() {
    // Replaces the whole record, so flags of later stages fall back to their defaults before those
    // of this one are set.
    Tutorial& tour = story.tutorial = {.progress = 2};
    tour.showIntro = tour.showSkills = tour.showChar = true;
    tour.showSchedule = tour.showOpp = tour.showWeight = true;
    tour.showComp = tour.showInbox = tour.showComp2 = tour.showShop = true;
    tour.showMeal = tour.selectMeal = tour.showGym = tour.insideGym = true;
    tour.showEnergy = tour.buySoda = tour.showInventory = tour.showAdvance = true;
    tour.approachFight = true;
}

void InitTutorialFlags3() {
    InitTutorialFlags2();
    // Set after the call, since the earlier checkpoint writes its own progress.
    story.tutorial.progress = 3;
    story.tutorial.showVitals = true;
}

void InitTutorialFlags4() {
    InitTutorialFlags3();
    story.tutorial.progress = 4;
    story.tutorial.newSkillpoint = true;
}

// Builds on stage 4 and sets what both remaining talks, champions and licence, would have left.
void InitTutorialFlags6() {
    InitTutorialFlags4();
    story.tutorial.progress = Tutorial::finished;
    story.tutorial.showChamp = story.tutorial.showLicense = true;
}
