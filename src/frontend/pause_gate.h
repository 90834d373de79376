#pragma once
// What a bout and the career's hub ask of the pause menu.

// A bout flips `paused` by itself, and says who pressed, 0 or 1.
void openPauseMenu(int player);
void closePauseMenu();
int pauseMenuOf();  // whose menu is open over the bout; -1: none

// The hub's options are the same menu; `depth` puts it in front of the hub.
void openHubOptions(double depth);
bool hubOptionsOpen();
