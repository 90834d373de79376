// Writes the C++ that names the game's sounds.
//
//     name_sounds LENGTHS OUTPUT TABLE...
//
// Tables say which sounds there are: "sound" rows as in assets/sounds, "line" rows of speech,
// "list" rows. LENGTHS, which the sounds' renderer wrote, says how long each really is; one that it
// doesn't know is silence of the length that its row plans.

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <set>
#include <sstream>
#include <string>
#include <vector>

#include "sounds/table.h"

namespace fs = std::filesystem;
using sound::Row;

// made tells a sound that the renderer has listed from one that is just planned; readLengths() is
// the place that sets it.
struct Named {
    double seconds = 1;
    bool loops = false, made = false;
};
// The map sorts by name, which fixes the number of each sound in the array. Lists keep the order
// of the tables instead, because a list of lists can name only lists that come before it.
static std::map<std::string, Named> sounds;
static std::vector<std::pair<std::string, std::vector<std::string>>> lists;

[[noreturn]] static void fail(const std::string& text) {
    std::cerr << text << "\n";
    std::exit(1);
}

static void add(const std::string& name, const Named& sound) {
    if (!sounds.insert({name, sound}).second) fail("Two sounds are called " + name);
}

static void readRow(const Row& row) {
    if (row.word == "list") {
        lists.push_back({row.words.at(0), {row.words.begin() + 1, row.words.end()}});
        return;
    }
    if (row.word != "sound" && row.word != "line") return;
    const std::string& name = row.words.at(0);
    Named sound;
    int variants = int(row.number("variants", 0));
    sound.loops = row.has("loop");
    // The length is the value of loop, or else that of max, or else 1 second.
    sound.seconds = row.number("loop", row.number("max", 1));
    // A planned one: sound NAME KIND SECONDS [COUNT] [loop]
    if (row.word == "sound" && row.words.size() > 2 && std::atof(row.words[2].c_str()) > 0) {
        sound.seconds = std::atof(row.words[2].c_str());
        // If the fourth word is "loop" instead of a count, atoi gives 0 and the sound has no
        // variants.
        if (row.words.size() > 3) variants = std::atoi(row.words[3].c_str());
        sound.loops = row.words.back() == "loop";
    }
    // With variants the name itself goes to a list and not to a sound. "sound clap KIND 0.5 3"
    // gives the sounds clap1, clap2 and clap3, each planned at half a second, and the list clap.
    if (!variants) return add(name, sound);
    lists.push_back({name, {}});
    for (int i = 1; i <= variants; ++i) {
        lists.back().second.push_back(name + std::to_string(i));
        add(lists.back().second.back(), sound);
    }
}

// Replaces the planned length and loop of sounds that the tables have named; other names are
// ignored. It therefore has to run after all tables are read.
static void readLengths(const fs::path& path) {
    std::ifstream file(path);
    std::string name, kind, plays;
    double seconds;
    for (std::string line; std::getline(file, line);) {
        std::istringstream words(line);
        if (words >> name >> kind >> seconds >> plays && sounds.count(name))
            sounds[name] = {seconds, plays == "loop", true};
    }
}

// An unchanged file must not make the game compile again.
static void write(const fs::path& path, const std::string& text) {
    std::ifstream old(path);
    if (std::string(std::istreambuf_iterator<char>(old), {}) != text) std::ofstream(path) << text;
}

int main(int count, char** arguments) try {
    if (count < 4) fail("name_sounds LENGTHS OUTPUT TABLE...");
    for (int i = 3; i < count; ++i)
        for (const Row& row : sound::readTable(arguments[i])) readRow(row);
    readLengths(arguments[1]);

    std::ostringstream header, source;
    header << "#pragma once\n// Made by tools/name_sounds from assets/sounds.\n\n#include "
              "\"engine/sound.h\"\n\n"
           << "namespace art {\nextern const SoundData sounds[" << sounds.size() << "];\n}\n\n";
    source << "// Made by tools/name_sounds from assets/sounds.\n\n#include \"data/sounds.h\"\n\n"
           << "const SoundData art::sounds[] = {\n";
    // Header and source are written in the same pass, so the number in a pointer matches the row
    // in the array: of two sounds bell and clap, bell is &art::sounds[0].
    int number = 0;
    for (const auto& [name, sound] : sounds) {
        header << "inline constexpr Sound " << name << " = &art::sounds[" << number++ << "];\n";
        source << "{\"" << name << "\", " << sound.seconds << ", " << sound.loops << ", "
               << sound.made << "},\n";
    }
    source << "};\nconst SoundData* const art::allSounds = art::sounds;\nconst int art::soundCount "
              "= "
           << sounds.size() << ";\n";

    header << "\n";
    std::set<std::string> known;
    for (const auto& [name, members] : lists) {
        // Lists and sounds become names in the same C++ header, so they mustn't share one.
        if (sounds.count(name) || !known.insert(name).second) fail("Two things are called " + name);
        // The first member decides the kind of the whole list: if it is an earlier list, the type
        // is Sounds and all others must be lists too; if not, all must be sounds. A list without
        // members makes at() throw and ends the program with its message.
        const bool ofLists = known.count(members.at(0));
        header << "inline constexpr " << (ofLists ? "Sounds " : "Sound ") << name << "[] = {";
        for (std::size_t i = 0; i < members.size(); ++i) {
            if (ofLists ? !known.count(members[i]) : !sounds.count(members[i]))
                fail("List " + name + ": " + members[i] + " isn't known");
            header << (i ? ", " : "") << members[i];
        }
        header << "};\n";
    }
    fs::create_directories(fs::path(arguments[2]) / "data");
    write(fs::path(arguments[2]) / "data/sounds.h", header.str());
    write(fs::path(arguments[2]) / "data/sounds.cpp", source.str());
} catch (const std::exception& error) {
    fail(error.what());
}
