/*
 * Answers the console's calls with nothing open, on or bound.
 */
#include "devtools/devtools_gate.h"

void debug_getInputs() {}
bool consoleIsOpen() { return false; }
bool godModeIsOn() { return false; }
std::optional<int> boundKey(const std::string&) { return {}; }
