// Joins the rooms' files for the game, and writes the C++ that names them.
//
//     bake_rooms OUTPUT ROOM...
//
// engine/rooms.h says what a file holds.

#include <fstream>
#include <iostream>
#include <iterator>
#include <map>
#include <sstream>
#include <string>

// An equal file stays as it is: else half the game is compiled again when a chair moves.
static bool write(const std::string& path, const std::string& text) {
    std::ifstream old(path);
    if (old && std::string(std::istreambuf_iterator<char>(old), {}) == text) return true;
    return bool(std::ofstream(path) << text << std::flush);
}

int main(int count, char** arguments) {
    const std::string output = arguments[1];
    std::ostringstream texts, names;
    names << "#pragma once\n// Made from assets/rooms.\n\n#include \"engine/rooms.h\"\n\n";

    std::map<int, std::string> numbers;
    for (int i = 2; i < count; ++i) {
        std::ifstream file(arguments[i]);
        for (std::string line; std::getline(file, line);) {
            texts << line << "\n";
            std::istringstream words(line);
            std::string keyword, name;
            int number = 0;
            if (!(words >> keyword) || keyword != "room") continue;
            if (!(words >> number >> name) || !numbers.emplace(number, name).second) {
                std::cerr << arguments[i]
                          << ": a room needs a number of its own and a name: " << line << "\n";
                return 1;
            }
        }
    }
    for (const auto& [number, name] : numbers) {
        names << "inline constexpr RoomId " << name << "{" << number << "};\n";
    }
    const bool good = write(output + "/rooms.txt", texts.str()) &&
                      write(output + "/data/room_names.h", names.str());
    return good ? 0 : 1;
}
