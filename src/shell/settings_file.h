#pragma once
// The settings in their file, and the window.

// Both are false when it went wrong; then the settings stay as they are. Writing again what the
// file holds already costs nothing.
bool saveSettings();
bool loadSettings();

// Makes sound what came from a file, and lets it act.
void applySettings();

// Windowed or on the full screen. Saves the settings.
void FullscreenApply(bool full);
void FullscreenToggle();
