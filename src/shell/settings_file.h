#pragma once
// The settings in their file.

// Both are false when it went wrong; then the settings stay as they are.
bool saveSettings();
bool loadSettings();
