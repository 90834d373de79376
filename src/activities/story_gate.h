#pragma once
// What menus and the career's Sundays ask of the story's scenes.

#include "data/story_flags.h"

bool storyScenePlays();  // any of them: everything else waits
bool storySceneExists(StoryScene scene);

void startStoryScene(StoryScene scene);  // in front of everything
// Takes it away when it has played to its end. False: it hasn't yet.
bool endStorySceneIfFinished(StoryScene scene);
void endStoryScenes();  // all, wherever they are
