/*
 * Starts a tour scene by its TourScene number and lets other code read or move its step. The maker
 * table turns the number into a scene, which gets the number as its id; the step functions find it
 * by that id among the scenes playing. The review calls look for the ShowChar scene by its type
 * instead.
 */
#include "activities/tour/review.h"
#include "activities/tour/scenes.h"
#include "activities/tour_gate.h"
#include "career/hub/hub.h"

template <class Scene>
static pTourScene& make() {
    return create<Scene>();
}

// By TourScene
static constexpr pTourScene& (*makers[])() = {
    make<oCutsceneTutorialIntro>,        make<oCutsceneTutorialShowSkillpoints>,
    make<oCutsceneTutorialShowChar>,     make<oCutsceneTutorialShowSchedule>,
    make<oCutsceneTutorialShowOpp>,      make<oCutsceneTutorialShowWeight>,
    make<oCutsceneTutorialShowComp>,     make<oCutsceneTutorialShowComp2>,
    make<oCutsceneTutorialShowShop>,     make<oCutsceneTutorialShowMealplan>,
    make<oCutsceneTutorialSelectMeal>,   make<oCutsceneTutorialShowGym>,
    make<oCutsceneTutorialShowInTheGym>, make<oCutsceneTutorialShowEnergy>,
    make<oCutsceneTutorialBuySoda>,      make<oCutsceneTutorialShowInventory>,
    make<oCutsceneTutorialShowAdvance>,  make<oCutsceneTutorialApproachFirstFight>,
    make<oCutsceneTutorialShowVitals>,   make<oCutsceneTutorialNewSkillpoint>,
    make<oCutsceneTutorialShowChamps>,   make<oCutsceneTutorialShowLicense>,
};
// This checks the count alone: the order of the table must be kept in line with TourScene by hand.
static_assert(std::size(makers) == int(TourScene::showLicense) + 1);

void startTourScene(oCareer&, TourScene scene) { makers[int(scene)]().id = scene; }

int tourStep(TourScene scene) {
    for (const pTourScene& playing : all<pTourScene>()) {
        if (playing.id == scene) return playing.scene;
    }
    // Also the answer for a scene that isn't playing, whether it is over or hasn't begun.
    return TourStep::none;
}

void setTourStep(TourScene scene, int step) {
    for (pTourScene& playing : all<pTourScene>()) {
        // With no such scene playing, the call changes nothing.
        if (playing.id == scene) playing.scene = step;
    }
}

void openTourReview(oCareer& hub) {
    // With no scene to show the page, the hub goes on to the menu.
    if (const auto review = first<oCutsceneTutorialShowChar>())
        review->openPage();
    else
        hub.leaveLaterFor(HubState::menu);
}

bool tourReviewShows() {
    const auto review = first<oCutsceneTutorialShowChar>();
    return review && review->showConfirmationPage;
}
