#include "recipes.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <memory>
#include <set>
#include <stdexcept>

#include "effects.h"
#include "music.h"
#include "speech.h"

namespace fs = std::filesystem;
using Table = std::vector<Row>;

static std::string sources(const std::string& folder, std::initializer_list<const char*> names) {
    std::string all;
    for (const char* name : names) {
        std::ifstream file(folder + "/" + name + ".cpp");
        all.append(std::istreambuf_iterator<char>(file), {});
    }
    return all;
}

static std::vector<fs::path> textsIn(const std::string& folder) {
    std::vector<fs::path> paths;
    for (const auto& entry : fs::directory_iterator(folder)) {
        if (entry.path().extension() == ".txt") paths.push_back(entry.path());
    }
    std::sort(paths.begin(), paths.end());
    return paths;
}

static std::string rowNamed(const Table& table, const std::string& word, const std::string& name) {
    for (const Row& row : table) {
        if (row.word == word && row.words.at(0) == name) return row.whole();
    }
    return "";
}

class Reader {
public:
    Reader(const std::string& assets, const std::string& tools)
        : effectTools(sources(tools, {"clip", "measure", "files", "effects"})),
          speechTools(effectTools + sources(tools, {"speech"})),
          musicTools(effectTools + sources(tools, {"music"})) {
        for (const fs::path& path : textsIn(assets)) {
            for (Row& row : readTable(path)) table->push_back(std::move(row));
        }
        for (const Row& row : *table) read(row);
        for (const fs::path& path : textsIn(assets + "/music")) readScore(path);
    }

    Recipes result() {
        auto& sounds = recipes.sounds;
        std::sort(sounds.begin(), sounds.end(),
                  [](const Recipe& one, const Recipe& other) { return one.name < other.name; });
        std::set<std::string> names, lists;
        for (const Recipe& one : sounds) {
            if (!names.insert(one.name).second)
                throw std::runtime_error("Two sounds are called " + one.name);
        }
        // Lists of lists come after those.
        std::stable_partition(recipes.lists.begin(), recipes.lists.end(),
                              [&](const List& one) { return names.count(one.members.at(0)); });
        for (const List& list : recipes.lists) {
            const bool ofSounds = names.count(list.members[0]);
            for (const std::string& member : list.members) {
                if (!(ofSounds ? names : lists).count(member))
                    throw std::runtime_error("List " + list.name + ": no " + member);
            }
            if (names.count(list.name) || !lists.insert(list.name).second)
                throw std::runtime_error("Two things are called " + list.name);
        }
        return std::move(recipes);
    }

private:
    void read(const Row& row) {
        if (row.word == "list")
            recipes.lists.push_back({row.words.at(0), {row.words.begin() + 1, row.words.end()}});
        else if (row.word == "line" || row.word == "lines")
            readSpeech(row);
        else if (row.word == "sound" && row.words.size() < 2)
            row.fail("a sound needs a name and a kind");
        else if (row.word == "sound")
            row.rows.empty() ? readPlan(row) : readEffect(row);
        else if (row.word != "kind" && row.word != "body" && row.word != "voice")
            row.fail("unknown word " + row.word);
    }

    // Several get numbers behind their name, and a list.
    void add(const Recipe& recipe, int count, const std::function<void(Recipe&, int)>& finish) {
        if (!count) {
            recipes.sounds.push_back(recipe);
            finish(recipes.sounds.back(), 0);
            return;
        }
        List list{recipe.name, {}};
        for (int i = 1; i <= count; ++i) {
            recipes.sounds.push_back(recipe);
            Recipe& one = recipes.sounds.back();
            one.name += std::to_string(i);
            list.members.push_back(one.name);
            finish(one, i);
        }
        recipes.lists.push_back(list);
    }

    static Recipe start(const Row& row) {
        Recipe recipe;
        recipe.name = row.words.at(0);
        recipe.kind = row.words.at(1);
        recipe.shortest = row.number("min", recipe.shortest);
        recipe.longest = row.number("max", recipe.longest);
        return recipe;
    }

    // sound NAME KIND SECONDS [COUNT] [loop]
    void readPlan(const Row& row) {
        Recipe recipe = start(row);
        recipe.planned = row.words.size() > 2 ? std::atof(row.words[2].c_str()) : 0;
        if (recipe.planned <= 0) row.fail("a sound needs layers or a planned length");
        recipe.loops = row.says("loop");
        add(recipe, row.words.size() > 3 ? std::atoi(row.words[3].c_str()) : 0,
            [](Recipe&, int) {});
    }

    void readEffect(const Row& row) {
        Recipe recipe = start(row);
        recipe.loops = row.has("loop");
        recipe.stereo = row.says("stereo");
        recipe.makings = effectTools + row.whole() + rowNamed(*table, "kind", recipe.kind);
        for (const Row& layer : row.rows)
            recipe.makings += rowNamed(*table, "body", layer.get("body", ""));
        add(recipe, int(row.number("variants", 0)), [&](Recipe& one, int variant) {
            one.makings += std::to_string(variant);
            one.render = [table = table, row, variant] {
                return renderEffect(*table, row, variant);
            };
        });
    }

    void readSpeech(const Row& row) {
        Recipe recipe = start(row);
        recipe.makings = speechTools + rowNamed(*table, "voice", recipe.kind) + row.word;
        for (const auto& [key, value] : row.values) recipe.makings += key + value;
        recipe.kind = "speech";
        const std::size_t colon = row.text.find(" : ");
        if (row.word == "line" && colon == std::string::npos)
            row.fail("a line is said after ' : '");
        if (row.word == "lines" && row.rows.empty()) row.fail("nothing is said");
        add(recipe, row.word == "line" ? 0 : int(row.rows.size()), [&](Recipe& one, int number) {
            const std::string text =
                number ? row.rows[std::size_t(number) - 1].said() : row.text.substr(colon + 3);
            one.makings += text;
            one.render = [table = table, row, text] { return renderLine(*table, row, text); };
        });
    }

    void readScore(const fs::path& path) {
        const Table score = readTable(path);
        Recipe recipe;
        recipe.name = path.stem();
        recipe.kind = "music";
        recipe.stereo = true;
        recipe.loops = ::loops(score);
        recipe.makings = musicTools;
        for (const Row& row : score) recipe.makings += row.whole();
        recipe.render = [score] { return renderMusic(score); };
        recipes.sounds.push_back(recipe);
    }

    const std::string effectTools, speechTools, musicTools;
    const std::shared_ptr<Table> table = std::make_shared<Table>();
    Recipes recipes;
};

Recipes readRecipes(const std::string& assets, const std::string& tools) {
    return Reader(assets, tools).result();
}
