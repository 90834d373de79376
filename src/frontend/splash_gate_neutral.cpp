/*
 * Answers that nothing covers the screen, whatever the game does.
 */
#include "frontend/splash_gate.h"

bool SplashCoversScreen() { return false; }
