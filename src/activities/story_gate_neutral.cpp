// While no story is told.

#include "activities/story_gate.h"

bool storyScenePlays() { return false; }
