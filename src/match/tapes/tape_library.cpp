/*
 * Keeps each tape as a packed file and a list that tells what is on them. The list is read on
 * first use into fightTapes; adding and deleting change it there and then write the whole index
 * again. The names, round, room and date of a bout stand only in the index, so loading a tape
 * joins its file with its entry.
 */
#include "match/tapes/tape_library.h"

#include <algorithm>
#include <cmath>

#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/files.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/random.h"
#include "match/tapes/tape_file.h"
#include "text/labels.h"
#include "text/terms.h"

std::optional<std::vector<TapeLibraryEntry>> fightTapes;

static const std::string indexPath = "savedata/fighttapes.json", folder = "savedata/tapes/";

void TapeLibraryEntry::fields(Fields& f) {
    f("file", file);
    f("date", date).in(0, 2958465);  // until the year 9999
    f("names", names).asName();
    f("downed", downed).asName();
    f("round", round);
    f("room", room);
}

// ---- The index ----

namespace {
struct Index {
    int version = 2;
    std::vector<TapeLibraryEntry> tapes;

    void fields(Fields& f) {
        f("version", version);
        f("tapes", tapes);
    }
};
}  // namespace

// An entry may name a tape and nothing else: what it names can be deleted.
static bool namesTape(const TapeLibraryEntry& entry) {
    return files::isPlainName(entry.file) && entry.file.ends_with(".tape");
}

static std::vector<TapeLibraryEntry> readLibrary() {
    Index index;
    // Having no index yet is no error: the library is then empty. Only a text that can't be read
    // as one is set aside.
    const std::optional<std::string> text = files::read(indexPath);
    if (text && !fromJson(index, *text)) files::setAside(indexPath);
    std::erase_if(index.tapes, [](const TapeLibraryEntry& entry) { return !namesTape(entry); });
    return index.tapes;
}

std::vector<TapeLibraryEntry>& TapeLibrary() {
    if (!fightTapes) fightTapes = readLibrary();
    return *fightTapes;
}

static bool TapeLibrarySave() {
    return files::write(indexPath, toJson(Index{.tapes = TapeLibrary()}), indexPath + ".backup");
}

// ---- Tapes ----

static std::string freeName() {
    std::string name;
    do {
        // The date in seconds, with 86400 to a day, and a random number. The loop tries again
        // while the name is taken.
        name = "tape_" + std::to_string(std::int64_t(gameClock.date() * 86400)) + "_" +
               std::to_string(fancy.upTo(99999)) + ".tape";
    } while (files::exists(folder + name));
    return name;
}

bool TapeLibraryAdd(const TapeClip& clip) {
    const std::string file = freeName();
    // The file comes first, so no entry is made for a tape that couldn't be written.
    if (!files::write(folder + file, deflated(TapePack(clip)))) return false;
    std::vector<TapeLibraryEntry>& tapes = TapeLibrary();
    tapes.insert(tapes.begin(), {file, clip.date, clip.names, clip.downed, clip.round, clip.room});
    if (TapeLibrarySave()) return true;
    // The new entry stands at the front, so 0 takes back both it and its file.
    TapeLibraryDelete(0);
    return false;
}

void TapeLibraryDelete(int number) {
    std::vector<TapeLibraryEntry>& tapes = TapeLibrary();
    if (number < 0 || number >= int(tapes.size())) return;
    // Must come before the erase, since the entry holds the file's name.
    files::remove(folder + tapes[std::size_t(number)].file);
    tapes.erase(tapes.begin() + number);
    TapeLibrarySave();
}

std::optional<TapeClip> TapeUnpack(const TapeLibraryEntry& entry) {
    const std::optional<std::string> file = files::read(folder + entry.file);
    const std::optional<std::string> body = file ? inflated(*file) : std::nullopt;
    // Each step hands on the failure of the one before, so a missing file, a damaged stream and a
    // body that is no tape all end in the same log line.
    std::optional<TapeClip> clip = body ? TapeUnpack(*body) : std::nullopt;
    if (!clip) {
        logLine("ERROR: " + folder + entry.file + " is no tape");
        return {};
    }
    clip->round = entry.round;
    clip->names = entry.names;
    clip->downed = entry.downed;
    clip->room = entry.room;
    clip->date = entry.date;
    clip->saved = true;
    return clip;
}

// ---- Texts ----

std::string TapeNamesString(const std::array<std::string, 2>& names) {
    return names[0] + " " + Loc("HUD_Versus") + " " + names[1];
}

std::string TapeVenueName(std::string_view room) {
    // The place in tables.arena also counts in labels.arenaName, so both must keep the same order.
    const auto place = std::find(tables.arena.begin(), tables.arena.end(), findRoom(room));
    return place == tables.arena.end() ? "" : labels.arenaName[place - tables.arena.begin()];
}

std::string tapeCaption(int round, std::string_view downed) {
    return LocF("UI_Tapes_Knockdown", round, downed);
}
