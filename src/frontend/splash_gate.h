#pragma once
// What the rest of the game asks of the splash.

// The logo or the black after it fills the screen: nothing else may be seen.
bool splashCoversScreen();
