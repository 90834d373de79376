#pragma once
// The player's own fight tapes: one file each in savedata/tapes, and savedata/fighttapes.json,
// which tells what is on them.

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "match/tapes/tape.h"

class Fields;

struct TapeLibraryEntry {
    std::string file;
    double date = 0;  // of the bout
    std::array<std::string, 2> names;
    std::string downed;
    int round = 1;
    std::string room;

    void fields(Fields& f);
};

constexpr int tapeLibrarySize = 30;

// The newest first; none until somebody asks for the library, which then reads its file.
extern std::optional<std::vector<TapeLibraryEntry>> fightTapes;
std::vector<TapeLibraryEntry>& TapeLibrary();

// Saves both the tape's file and its entry in the library, or neither.
bool TapeLibraryAdd(const TapeClip& clip);
void TapeLibraryDelete(int index);

// None when the tape is gone or damaged.
std::optional<TapeClip> TapeUnpack(const TapeLibraryEntry& entry);

// ---- Texts ----

std::string TapeNamesString(const std::array<std::string, 2>& names);  // "Red vs Blue"
std::string TapeVenueName(std::string_view room);                      // empty: no arena
std::string tapeCaption(int round, std::string_view downed);
