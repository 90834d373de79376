// While nobody is guided: a new player makes his boxer, and is on his own from the menu on.

#include "activities/tour_gate.h"

#include "career/hub/hub.h"

void startTourScene(oCareer& hub, TourScene scene) {
    if (scene == TourScene::intro) {
        hub.show(hub.displayTutorial[1] ? HubState::skills : HubState::menu);
    } else if (scene >= TourScene::showSchedule) {
        InitTutorialFlags6();
    }
}

int tourStep(TourScene) { return TourStep::none; }
void setTourStep(TourScene, int) {}

void openTourReview(oCareer& hub) { hub.leaveLaterFor(HubState::menu); }
bool tourReviewShows() { return false; }
