// While no story is told: a scene is over as soon as it begins.

#include "activities/story_gate.h"

#include "data/career/story.h"

bool storyScenePlays() { return false; }
bool storySceneExists(StoryScene) { return false; }
void startStoryScene(StoryScene) { story.cutsceneIndex = StoryScene::none; }
bool endStorySceneIfFinished(StoryScene) { return true; }
void endStoryScenes() {}
