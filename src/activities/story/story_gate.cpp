/*
 * Turns a story id into the scene class that plays it, and lets callers ask after running scenes
 * and remove them by the same id. No list is kept here: the queries walk the live CUTSCENE
 * instances, so the id that start() puts on a new scene is what ties it to later calls.
 */
#include "activities/story_gate.h"

#include "activities/story/father.h"
#include "activities/story/funeral.h"
#include "activities/story/mob.h"
#include "activities/story/rival.h"
#include "activities/story/shootout.h"
#include "engine/world.h"

template <class Scene>
static void start(StoryScene id) {
    constexpr int beforeTheHub = -99999;
    // The id is set after create() returns, so a scene's constructor can't read it yet.
    create<Scene>(0, 0, beforeTheHub).id = id;
}

void startStoryScene(StoryScene id) {
    using Id = StoryScene;
    // clang-format off
    switch (id) {
        // There is no default: an id without a case of its own starts nothing.
        case Id::none:                                return;
        case Id::oCutsceneLetsGoIntro:                return start<oCutsceneLetsGoIntro>(id);
        case Id::oCutsceneLetsGoProposition:          return start<oCutsceneLetsGoProposition>(id);
        case Id::oCutsceneVadazePositiveOutcome:      return start<oCutsceneVadazePositiveOutcome>(id);
        case Id::oCutsceneVadazeNegativeOutcome:      return start<oCutsceneVadazeNegativeOutcome>(id);
        case Id::oCutsceneMobMoneyVisit:              return start<oCutsceneMobMoneyVisit>(id);
        case Id::oCutsceneMobShootout:                return start<oCutsceneMobShootout>(id);
        case Id::oCutsceneMobShootingPositiveOutcome: return start<oCutsceneMobShootingPositiveOutcome>(id);
        case Id::oCutsceneHospitalBed:                return start<oCutsceneHospitalBed>(id);
        case Id::oCutsceneDeathInRing:                return start<oCutsceneDeathInRing>(id);
        case Id::oCutsceneDadDissappointed:           return start<oCutsceneDadDissappointed>(id);
        case Id::oCutsceneDadIntro:                   return start<oCutsceneDadIntro>(id);
        case Id::oCutsceneDadProposition:             return start<oCutsceneDadProposition>(id);
        case Id::oCutsceneDadHospitalPhoneCall:       return start<oCutsceneDadHospitalPhoneCall>(id);
        case Id::oCutsceneDadPulledThrough:           return start<oCutsceneDadPulledThrough>(id);
        case Id::oCutsceneDadDied:                    return start<oCutsceneDadDied>(id);
    }
    // clang-format on
}

static Ref<CUTSCENE> findScene(StoryScene id) {
    for (CUTSCENE& scene : all<CUTSCENE>()) {
        if (scene.id == id) return scene;
    }
    return {};
}

// A scene that has finished still counts until it is destroyed.
bool storyScenePlays() { return exists<CUTSCENE>(); }
bool storySceneExists(StoryScene id) { return bool(findScene(id)); }

// Also false when no scene has this id, so a caller that waits for true must have started one.
bool endStorySceneIfFinished(StoryScene id) {
    const Ref<CUTSCENE> scene = findScene(id);
    if (!scene || !scene->finished) return false;
    scene->destroy();
    return true;
}

// Asks neither for `finished` nor for finish(): scenes are cut off at whatever step they have
// reached.
void endStoryScenes() {
    for (CUTSCENE& scene : all<CUTSCENE>()) scene.destroy();
}
