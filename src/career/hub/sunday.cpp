/*
 * Runs the hub's Sunday one step at a time, with orderState choosing between scene, life event and
 * news. A story scene takes the whole Sunday and leads straight to the menu; without one, and with
 * eventsDue set, the life event comes first and then the news. The news moves the ladder before
 * the week begins. Without a scene or events due, the menu opens at once.
 */
#include "career/hub/sunday.h"

#include <utility>

#include "activities/story_gate.h"
#include "career/hub/hub.h"
#include "career/hub/tour.h"
#include "career/screens/newspaper.h"
#include "career/world/calendar.h"
#include "data/career/calendar.h"
#include "data/career/story.h"
#include "engine/fields.h"
#include "engine/world.h"
#include "text/kit.h"

using Step = SundaySequence::Step;
using Scene = SundaySequence::Scene;

void SundaySequence::fields(Fields& f) {
    LifeEventPlay::fields(f);
    NewsBout::fields(f);
    f("orderState", orderState);
    f("cutscene", cutscene);
    f("cutsceneSetup", cutsceneSetup);
    f("eventsDue", eventsDue);
    f("newspaper", newspaper);
}

// One a Sunday: a hub that opens again in the afternoon has none left. A death doesn't wait.
static StoryScene sceneOfTheDay() {
    // The stamp compared here is written only when a scene has finished in runScene, so a scene
    // that was cut short can still come up again in the same week.
    const bool waits =
        story.lastSceneWeek == weekKey() && story.cutsceneIndex != StoryScene::oCutsceneDeathInRing;
    return waits ? StoryScene::none : story.cutsceneIndex;
}

void prepareSunday(oCareer& hub) {
    hub.cutscene = sceneOfTheDay();
    hub.eventType = chooseLifeEvent();
    hub.drawPair();
    if (calendar.activeDay == sunday) hub.simulate();
}

void playSundayScene(oCareer& hub, StoryScene scene) {
    calendar.activeDay = sunday;
    hub.orderState = Step::scene;
    hub.cutscene = scene;
    hub.cutsceneSetup = Scene::waiting;
    hub.show(HubState::sunday);
}

void playLifeEventAlone(oCareer& hub, int event) {
    // Only the LifeEventPlay part of the hub goes back to its defaults; the rest of the Sunday
    // state stays. The step that was current is kept, and endLifeEvent puts it back.
    static_cast<LifeEventPlay&>(hub) = {.eventType = event};
    hub.debugEventReturnOrder = std::exchange(hub.orderState, Step::lifeEvent);
    hub.show(HubState::sunday);
}

static void endLifeEvent(oCareer& hub) {
    // The exchange also clears the kept step, so the next event of a real Sunday goes on to the
    // news and not to the menu.
    const std::optional<Step> before = std::exchange(hub.debugEventReturnOrder, std::nullopt);
    hub.orderState = before.value_or(Step::news);
    if (before) hub.show(HubState::menu);
}

static void beginTheWeek(oCareer& hub) {
    calendar.activeDay = sunday;
    hub.show(HubState::menu);
}

static void runScene(oCareer& hub) {
    if (hub.cutscene == StoryScene::none) {
        if (!hub.eventsDue) return beginTheWeek(hub);
        calendar.activeDay = sunday;
        hub.orderState = Step::lifeEvent;
    } else if (hub.cutsceneSetup == Scene::waiting) {
        // A scene of this kind that still exists must go before a new one starts.
        if (storySceneExists(hub.cutscene)) return;
        hub.cutsceneSetup = Scene::playing;
        startStoryScene(hub.cutscene);
    } else if (hub.cutsceneSetup == Scene::playing) {
        if (endStorySceneIfFinished(hub.cutscene)) hub.cutsceneSetup = Scene::finished;
    } else if (!storyScenePlays()) {
        story.lastSceneWeek = weekKey();
        hub.orderState = Step::news;
        hub.cutscene = StoryScene::none;
        beginTheWeek(hub);
    }
}

static void putThePaperAway(oCareer& hub) {
    hub.moveLadder();
    hub.drawPair();
    beginTheWeek(hub);
}

static void runNews(oCareer& hub) {
    if (!hub.newspaper) {
        // Runs on the first pass, before there is a paper. If the result makes no headline,
        // control falls through and the week begins in this same call; otherwise the paper stays
        // until Select.
        hub.recordResult();
        if (hub.makesThePaper()) {
            oNewspaper& paper = create<oNewspaper>(0, 0, "GUI");
            paper.showAdvance = true;
            paper.headline = hub.headline();
            paper.winnerPlace = hub.winner < 0 ? -1 : hub.fighter[hub.winner];
            hub.newspaper = paper;
            return;
        }
    } else if (hub.keySelect) {
        hub.newspaper->destroy();
    } else {
        return;
    }
    putThePaperAway(hub);
}

void endSundayOnClosing(oCareer& hub) {
    // Ending the event moves the order to news, so the test below can finish the news in the same
    // call. An event without an outcome is left where it stands.
    if (hub.orderState == Step::lifeEvent && hub.eventStatus == LifeEventPlay::Status::outcome)
        endLifeEvent(hub);
    if (hub.state != HubState::sunday || hub.orderState != Step::news) return;
    hub.recordResult();
    putThePaperAway(hub);
}

void updateSunday(oCareer& hub) {
    if (!tourIsOver()) return hub.show(HubState::menu);
    switch (hub.orderState) {
        case Step::scene: return runScene(hub);
        case Step::lifeEvent:
            if (runLifeEvent(hub)) endLifeEvent(hub);
            return;
        case Step::news: return runNews(hub);
    }
}

void drawSundayScenery(oCareer& hub) {
    dimScreen(1);
    if (hub.orderState == Step::lifeEvent) drawLifeEventPicture(hub);
}

void drawSunday(oCareer& hub) {
    if (hub.orderState == Step::lifeEvent) drawLifeEvent(hub);
}
