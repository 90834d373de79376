// While there is no pause menu: the bout stands still, and the same player's next press goes on.

#include "frontend/pause_gate.h"

static int opener = -1;

void openPauseMenu(int player) { opener = player; }
void closePauseMenu() { opener = -1; }
int pauseMenuOf() { return opener; }
