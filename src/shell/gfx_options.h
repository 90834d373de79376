#pragma once
// The options of picture and touch gamepad, and the panel in which the player steps them.

#include <string>

// After the settings were loaded or changed: every option back into its range.
void GfxClamp();
double GfxResMultiplier();

// Potato mode, for weak machines: all that costs time is off, until it is switched back.
bool GfxPotato();
void GfxPotatoSet(bool on);

const std::string& GfxRendererString();  // the driver's name and version
bool GfxOnVulkan();

// ---- The panel. Its screens read the keys, wrap the row and save the settings. ----

constexpr int GfxMenuCount = 12;
bool GfxMenuSelect(int row);  // true when this row does something
void GfxMenuChange(int row, int right, int left);
double gfxRowFilled(int row);  // how far its value is along, 0 to 1
void GfxMenuDraw(int selected);
