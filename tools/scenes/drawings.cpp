/*
 * Reads text drawings into one map and turns their frames into pictures. readDrawings has to run
 * before a drawing is asked for by name, since an unknown name ends the program.
 */
#include "drawings.h"

#include <algorithm>
#include <fstream>
#include <iostream>

static std::map<std::string, std::vector<Rows>> drawings;

[[noreturn]] static void fail(const std::string& text) {
    std::cerr << text << "\n";
    std::exit(1);
}

void readDrawings(const std::filesystem::path& folder) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() != ".txt") continue;
        std::ifstream file(entry.path());
        // Starts empty for each file, so rows can't run on into the last drawing of the file
        // before.
        std::vector<Rows>* frames = nullptr;
        for (std::string line; std::getline(file, line);) {
            if (line.empty() || line[0] == '#') continue;
            if (line[0] == '@') {
                // The map makes the entry if the name is new. A name gets its first frame at once,
                // so frames already there mean it was read before. The pointer stays good because
                // std::map doesn't move its entries.
                frames = &drawings[line.substr(1)];
                if (!frames->empty()) fail("Two drawings are called " + line.substr(1));
                frames->emplace_back();
            } else if (!frames) {
                fail(entry.path().filename().string() + " doesn't begin with a name: " + line);
            } else if (line == "-") {
                frames->emplace_back();
            } else {
                frames->back().push_back(line);
            }
        }
    }
}

const std::vector<Rows>& drawing(const std::string& name) {
    const auto found = drawings.find(name);
    if (found == drawings.end()) fail("No drawing is called " + name);
    return found->second;
}

const std::map<std::string, std::vector<Rows>>& allDrawings() { return drawings; }

Image drawn(const Rows& rows, const std::function<Colour(char)>& colour) {
    std::size_t width = 0;
    for (const std::string& row : rows) width = std::max(width, row.size());
    Image out(int(width), int(rows.size()));
    // Rows may differ in length; past the end of a short one the picture stays as it was made.
    for (int y = 0; y < out.height; ++y)
        for (int x = 0; x < int(rows[std::size_t(y)].size()); ++x)
            out.set(x, y, colour(rows[std::size_t(y)][std::size_t(x)]));
    return out;
}

Image drawn(const std::string& name, int frame) { return drawn(drawing(name)[std::size_t(frame)]); }
