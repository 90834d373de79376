#pragma once
// Sunday, before the menu: a scene of the story if one waits; else, after a bout, now and then a
// life event, and the news from the other rings.

#include "data/story_flags.h"

class Fields;
class oCareer;

struct SundaySequence {
    StoryScene cutscene = StoryScene::none;
    bool eventsDue = false;  // he has just come from a bout

    void fields(Fields& f);
};

void prepareSunday(oCareer& hub);
void recheckNewsPair(oCareer& hub);
// Starts the sequence anew, in the middle of a week too, to play this scene.
void playSundayScene(oCareer& hub, StoryScene scene);

void updateSunday(oCareer& hub);
void drawSunday(oCareer& hub);
