// Joins the texts of all areas into the one file that the game reads.
//
//     join_texts OUTPUT AREA...
//
// An area's file is a table with tabs between its cells. Its first line names the columns: the
// keys, the twelve languages, notes for translators. Empty lines and lines that begin with # are
// free.
// "\n" in a text is a line break. A mistake ends the build and names its line.

#include <fstream>
#include <iostream>
#include <map>
#include <set>
#include <sstream>
#include <string>
#include <vector>

static const std::string header =
    "Keys\tEnglish\tSpanish\tPortuguese\tFrench\tItalian\tGerman\tRussian\tTurkish"
    "\tChineseSimplified\tChineseTraditional\tJapanese\tKorean";

static bool good = true;
static void complain(const std::string& place, const std::string& text) {
    std::cerr << place << ": " << text << "\n";
    good = false;
}

static std::vector<std::string> split(const std::string& line) {
    std::vector<std::string> cells(1);
    for (char sign : line) {
        if (sign == '\t')
            cells.emplace_back();
        else
            cells.back() += sign;
    }
    return cells;
}

// What the game puts into a text: {0}, {icon:accept}.
static std::set<std::string> places(const std::string& text) {
    std::set<std::string> all;
    for (std::size_t at = 0; (at = text.find('{', at)) != text.npos; ++at)
        all.insert(text.substr(at, text.find('}', at) - at + 1));
    return all;
}

int main(int count, char** arguments) {
    const std::vector<std::string> columns = split(header);
    std::ostringstream joined;
    joined << header << "\n";
    std::map<std::string, std::string> keys;  // and where each stands
    for (int i = 2; i < count; ++i) {
        std::ifstream file(arguments[i]);
        int number = 0;
        for (std::string line; std::getline(file, line);) {
            const std::string place = std::string(arguments[i]) + ":" + std::to_string(++number);
            if (number == 1) {
                if (line != header + "\tNotes")
                    complain(place, "the columns are " + header + "\tNotes");
                continue;
            }
            if (line.empty() || line[0] == '#') continue;
            std::vector<std::string> cells = split(line);
            if (cells.size() > columns.size() + 1) complain(place, "too many tabs");
            cells.resize(columns.size());
            if (cells[0].empty() || cells[1].empty()) complain(place, "no key, or no English text");
            const auto [other, isNew] = keys.emplace(cells[0], place);
            if (!isNew) complain(place, cells[0] + " stands also in " + other->second);
            for (std::size_t c = 2; c < cells.size(); ++c) {
                if (!cells[c].empty() && places(cells[c]) != places(cells[1]))
                    complain(place, columns[c] + " has other {places} than the English text");
            }
            for (std::size_t c = 0; c < cells.size(); ++c) joined << (c ? "\t" : "") << cells[c];
            joined << "\n";
        }
    }
    return good && std::ofstream(arguments[1]) << joined.str() << std::flush ? 0 : 1;
}
