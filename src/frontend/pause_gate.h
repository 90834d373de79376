#pragma once
// What a bout asks of the pause menu.

void openPauseMenu(int player);  // who paused, 0 or 1
void closePauseMenu();
int pauseMenuOf();  // whose menu is open; -1: none
