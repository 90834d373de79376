#pragma once
// What the rest of the game asks of the towel boy, who gives tips in a speech bubble.

#include <string>

void dismissTowelBoyTips();                       // his tips close
void removeTowelBoyTips();                        // his tips are gone at once
void changeTowelBoyTip(const std::string& text);  // the tip that shows, if any
