/*
 * Gives the gamepad probe three calls that do nothing.
 */
#include "devtools/devtools_gate.h"

void GamepadProbeInit() {}
void GamepadProbeTick() {}
void GamepadProbeDraw() {}
