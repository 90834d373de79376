#pragma once
// When the story has something to tell. One scene at a time waits for the next Sunday.

#include "data/story_flags.h"

bool sceneIsQueued();
void beginArc(CutsceneFlags& arc);  // its first scene is queued

void queueDueScene();  // of the rival, the mob's revenge or the father
