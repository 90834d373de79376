#pragma once
// Sunday, before the menu: a scene of the story if one waits; else, after a bout, now and then a
// life event, and the news from the other rings.

#include <optional>

#include "career/hub/life_event.h"
#include "career/world/ladder/world_news.h"
#include "data/story_flags.h"
#include "engine/instance.h"

class oCareer;
class oNewspaper;

struct SundaySequence : LifeEventPlay, NewsBout {
    enum class Step { scene, lifeEvent, news };
    enum class Scene { waiting, playing, finished };

    Step orderState = Step::scene;
    StoryScene cutscene = StoryScene::none;
    Scene cutsceneSetup = Scene::waiting;
    bool eventsDue = false;  // he has just come from a bout
    Ref<oNewspaper> newspaper;
    std::optional<Step> debugEventReturnOrder;  // while a life event plays outside its Sunday

    void fields(Fields& f);
};

void prepareSunday(oCareer& hub);
// Starts the sequence anew, in the middle of a week too, to play this scene.
void playSundayScene(oCareer& hub, StoryScene scene);
// For developers: plays one now, with all its consequences, and comes back to the menu.
void playLifeEventAlone(oCareer& hub, int event);

void updateSunday(oCareer& hub);
void endSundayOnClosing(oCareer& hub);  // if its event is over, or its paper is out
void drawSundayScenery(oCareer& hub);
void drawSunday(oCareer& hub);
