/*
 * Keeps the memory of one career in a JSON file for its save slot, with a single copy cached in
 * memoryCache. PugilistMemoryLoad returns a reference to that copy and rereads the file when the
 * slot or the career changes. Callers alter it in place and then call savePugilistMemory, which
 * writes the record out.
 */
#include "ai/knowledge/memory_file.h"

#include "data/career/people.h"
#include "engine/files.h"
#include "engine/json.h"
#include "shell/session.h"

MemoryCache memoryCache;

constexpr double mostCounted = 1e6;

void RememberedBouts::fields(Fields& f) {
    f("fights", fights).in(0, mostCounted);
    f("buckets", buckets).in(0, mostCounted);
}

void WarningsSent::fields(Fields& f) {
    f("top10", top10);
    f("champ", champ);
}

void PugilistMemoryRecord::fields(Fields& f) {
    f("career", career);
    f("player", player).in(0, mostCounted);
    f("opponents", opponents).asName();
    f("scout", scout).in(0.5, 0.75).asName();
    f("emails", emails);
}

void MemoryCache::fields(Fields& f) {
    f("pugilistMemory", pugilistMemory);
    f("pugilistMemorySlot", pugilistMemorySlot);
}

static std::string PugilistMemoryFile() {
    return "savedata/pugilist_memory_" + std::to_string(session.loadIndex) + ".json";
}

// What an earlier career left in the slot stays there until this one has something to store.
static PugilistMemoryRecord readMemory() {
    PugilistMemoryRecord stored;
    const std::optional<std::string> text = files::read(PugilistMemoryFile());
    // A record without opponents or from another career is refused, and a fresh one takes its
    // place in memory.
    if (text && fromJson(stored, *text) && stored.opponents && stored.career == people.careerID)
        return stored;

    PugilistMemoryRecord fresh;
    fresh.career = people.careerID;
    fresh.opponents.emplace();
    return fresh;
}

PugilistMemoryRecord& PugilistMemoryLoad() {
    auto& [memory, slot] = memoryCache;
    // The slot alone is not enough, because a new career can begin in the same one.
    if (slot != session.loadIndex || memory.career != people.careerID) {
        slot = session.loadIndex;
        memory = readMemory();
    }
    return memory;
}

void savePugilistMemory() {
    constexpr const char* members[] = {"career", "player", "opponents", "scout", "emails"};
    Fields fields;
    fields.all(memoryCache.pugilistMemory);
    files::write(PugilistMemoryFile(), toJson(fields, members));
}
