#pragma once
// The three careers in their files. Each slot has a summary beside it for the menu.

#include <optional>
#include <string>

class Fields;

struct SaveSlotMeta {
    int version_id = 1;
    std::string save_name;  // the player's
    double last_save = 0;   // days since 30 December 1899

    void fields(Fields& f);
};

// False when nothing was written: the old career is still there, and the player has been told.
bool saveGame(int slot);

bool saveExists(int slot);
// For the menu; none when the summary is missing or damaged.
std::optional<SaveSlotMeta> loadGameMeta(int slot);

// Into a career that has just been reset: what an older file lacks keeps its new value. False, and
// nothing changed, when there is no readable career.
bool loadGame(int slot);

// The career stays as a backup until the slot is used again.
bool deleteGame(int slot);
