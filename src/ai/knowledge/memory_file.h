#pragma once
// What a career's opponents know of the player. It has a file of its own beside the career's slot.

#include <map>
#include <optional>
#include <string>
#include <vector>

class Fields;

// The counts of his tallies, by their names.
using BucketSnapshot = std::map<std::string, std::vector<double>>;

struct RememberedBouts {
    int fights = 0;
    BucketSnapshot buckets;  // of the last one

    void fields(Fields& f);
};

// The trainer's warnings that have been sent.
struct WarningsSent {
    std::optional<bool> top10, champ;

    void fields(Fields& f);
};

// By `nameID`. An entry is empty where the file held nonsense.
template <class Entry>
using PerOpponent = std::map<std::string, std::optional<Entry>>;

struct PugilistMemoryRecord {
    std::optional<std::string> career;     // its `careerID`
    std::optional<BucketSnapshot> player;  // all his bouts, blended
    std::optional<PerOpponent<RememberedBouts>> opponents;
    PerOpponent<double> scout;  // the share of it that a man of the top ten has studied
    WarningsSent emails;

    void fields(Fields& f);
};

struct MemoryCache {
    PugilistMemoryRecord pugilistMemory;
    int pugilistMemorySlot = -1;

    void fields(Fields& f);
};

extern MemoryCache memoryCache;

// That of the career being played, with `career` and `opponents` set. The file is read only once.
PugilistMemoryRecord& PugilistMemoryLoad();
void savePugilistMemory();
