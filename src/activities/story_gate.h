#pragma once
// What menus ask of the story's scenes.

bool storyScenePlays();  // everything else waits
