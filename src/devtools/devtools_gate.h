#pragma once
// What the game asks of the developer's tools. The linker is their switch: the players' game gets
// the answers in devtools/closed, and no setting, key or variable changes them.

#include <optional>
#include <string>

// ---- The console and its hotkeys, in thudders_dev ----

void debug_getInputs();  // once a frame, before anybody else reads the keys
bool consoleIsOpen();    // then the keys are its own
bool godModeIsOn();      // no punch hurts the first player's boxer

// The key that an entry of a Custom binding names: 'j' for "key:74". Only the console binds keys.
std::optional<int> boundKey(const std::string& entry);

// ---- The gamepad probe, in thudders_probe ----

void GamepadProbeInit();
void GamepadProbeTick();
void GamepadProbeDraw();
