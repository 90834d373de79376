/*
 * Turns a folder of text tables into recipes: names, limits, a text of what each sound depends on,
 * and mostly a function that renders it later. Reader first loads the rows of all tables, then
 * makes recipes and lists from them, then adds one recipe for each music score. Checks between
 * sounds and lists wait for result(), when the names are known. Nothing is rendered here; the
 * render functions carry the rows they need.
 */
#include "recipes.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <memory>
#include <regex>
#include <stdexcept>

#include "effects.h"
#include "music.h"
#include "speech.h"

namespace fs = std::filesystem;
using Table = std::vector<Row>;

// The texts are joined in the order of the names, so another order gives other makings for the
// same sources.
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
    // A directory is listed in no fixed order. Sorting keeps the row order the same from run to
    // run, and with it which of two equal entries find() meets first.
    std::sort(paths.begin(), paths.end());
    return paths;
}

// The first match wins, and null means there is none. The pointer points into the table, so the
// table mustn't grow while it is in use.
static const Row* find(const Table& table, const std::string& word, const std::string& name) {
    const auto row = std::find_if(table.begin(), table.end(), [&](const Row& one) {
        return one.word == word && one.words.at(0) == name;
    });
    return row == table.end() ? nullptr : &*row;
}

static std::string tableOf(const Row& row) { return fs::path(row.file).stem(); }

// What changes its sound: a new place in the mix doesn't.
static std::string makingsOf(const Row& row) {
    // The blank in front belongs to the match: "hit thud heard=-18 max=2" becomes "hit thud
    // max=2". A changed "max" therefore still counts as a change of the sound.
    static const std::regex mix(" (heard|played|min)=[^ \n]*");
    return std::regex_replace(row.whole(), mix, "");
}

// Good for one reading: the constructor does the work and result() moves it out.
class Reader {
public:
    Reader(const std::string& assets, const std::string& tools)
        : effectTools(sources(tools, {"clip", "measure", "files", "effects"})),
          speechTools(effectTools + sources(tools, {"speech"})),
          musicTools(effectTools + sources(tools, {"music"})) {
        for (const fs::path& path : textsIn(assets)) {
            for (Row& row : readTable(path)) table->push_back(std::move(row));
        }
        // Rows are read once the table is complete, so a sound may use a kind, voice or body from
        // a later file, and no reference into the table is lost to a push_back.
        for (const Row& row : *table) read(row);
        for (const fs::path& path : textsIn(assets + "/music")) readScore(path);
    }

    Recipes result() {
        auto& sounds = recipes.sounds;
        std::sort(sounds.begin(), sounds.end(),
                  [](const Recipe& one, const Recipe& other) { return one.name < other.name; });
        std::map<std::string, std::string> names, lists;  // and their tables
        for (const Recipe& one : sounds) {
            if (!names.insert({one.name, one.table}).second)
                throw std::runtime_error("Two sounds are called " + one.name);
        }
        // Lists of lists come after those.
        std::stable_partition(recipes.lists.begin(), recipes.lists.end(),
                              [&](const List& one) { return names.count(one.members.at(0)); });
        // Sorted this way, a list finds the lists it names already entered, provided they hold
        // sounds or were read before it. An empty list has thrown at at(0) above, so members[0]
        // exists.
        for (const List& list : recipes.lists) {
            // The first member decides whether the list holds sounds or lists; a mixture fails in
            // the loop below.
            const auto& known = names.count(list.members[0]) ? names : lists;
            for (const std::string& member : list.members) {
                const auto found = known.find(member);
                if (found == known.end() || found->second != list.table)
                    throw std::runtime_error("List " + list.name + ": no " + member + " in " +
                                             list.table + ".txt");
            }
            // Entered after its members are checked, so a list can't contain itself.
            if (names.count(list.name) || !lists.insert({list.name, list.table}).second)
                throw std::runtime_error("Two things are called " + list.name);
        }
        return std::move(recipes);
    }

private:
    // Kinds, bodies and voices make no recipe of their own; they are looked up when a sound needs
    // them. A sound with rows beneath it is an effect, one without is a plan.
    void read(const Row& row) {
        if (row.word == "list")
            recipes.lists.push_back(
                {row.words.at(0), tableOf(row), {row.words.begin() + 1, row.words.end()}});
        else if (row.word == "line" || row.word == "lines")
            readSpeech(row);
        else if (row.word == "sound" && row.words.size() < 2)
            row.fail("a sound needs a name and a kind");
        else if (row.word == "sound")
            row.rows.empty() ? readPlan(row) : readEffect(row);
        else if (row.word != "kind" && row.word != "body" && row.word != "voice")
            row.fail("unknown word " + row.word);
    }

    // Several get numbers behind their name, or names of their own, and a list.
    void add(const Recipe& recipe, const Row& row, const std::string& several,
             const std::function<void(Recipe&, int)>& finish) {
        // For a recipe "step", "3" gives step1, step2, step3 and a list "step", while "left,right"
        // gives those two names and the same list. Empty text or "0" leaves no names, so the
        // recipe keeps its own.
        std::vector<std::string> names = split(several, ',');
        if (names.size() == 1) {
            const int count = std::atoi(several.c_str());
            names.clear();
            for (int i = 1; i <= count; ++i) names.push_back(recipe.name + std::to_string(i));
        }
        // If one of the names is the recipe's own, no list is made.
        if (names.empty())
            names.push_back(recipe.name);
        else if (std::count(names.begin(), names.end(), recipe.name) == 0)
            recipes.lists.push_back({row.get("list", recipe.name), recipe.table, names});
        for (std::size_t i = 0; i < names.size(); ++i) {
            recipes.sounds.push_back(recipe);
            recipes.sounds.back().name = names[i];
            // The number counts from 1; 0 tells finish that the sound stands alone.
            finish(recipes.sounds.back(), several.empty() ? 0 : int(i) + 1);
        }
    }

    // An empty kindWord means that the kind needs no row of its own.
    Recipe start(const Row& row, const char* kindWord) {
        Recipe recipe;
        recipe.name = row.words.at(0);
        recipe.kind = row.words.at(1);
        recipe.table = tableOf(row);
        const Row* kind = find(*table, kindWord, recipe.kind);
        if (!kind && *kindWord) row.fail(std::string("no ") + kindWord + " " + recipe.kind);
        // The kind goes first so that the sound's row can override it: with heard=-18 in the kind
        // and played=0.5 in the row, both hold.
        if (kind) place(recipe, *kind);
        place(recipe, row);
        return recipe;
    }

    static void place(Recipe& recipe, const Row& row) {
        recipe.shortest = row.number("min", recipe.shortest);
        recipe.longest = row.number("max", recipe.longest);
        recipe.heard = row.number("heard", recipe.heard);
        recipe.played = row.number("played", recipe.played);
        // Any value but "length" switches it off, so a sound can undo what its kind set.
        if (row.has("over")) recipe.overLength = row.get("over", "") == "length";
    }

    // sound NAME KIND SECONDS [COUNT] [loop]
    void readPlan(const Row& row) {
        Recipe recipe =
            start(row, row.words[1] == "speech" || row.words[1] == "music" ? "" : "kind");
        // Text that isn't a number counts as 0 and is refused below. "sound wind air 4 3 loop"
        // plans wind1 to wind3 of 4 seconds each; without the 3, the fourth word is "loop" and one
        // sound remains.
        recipe.planned = row.words.size() > 2 ? std::atof(row.words[2].c_str()) : 0;
        if (recipe.planned <= 0) row.fail("a sound needs layers or a planned length");
        recipe.loops = row.says("loop");
        add(recipe, row, row.words.size() > 3 && row.words[3] != "loop" ? row.words[3] : "",
            [](Recipe&, int) {});
    }

    void readEffect(const Row& row) {
        Recipe recipe = start(row, "kind");
        recipe.loops = row.has("loop");
        recipe.stereo = row.says("stereo");
        recipe.makings = effectTools + makingsOf(row);
        // A layer merely names its body, so the body's text is added too; otherwise a change to it
        // would go unnoticed.
        for (const Row& layer : row.rows) {
            if (const Row* body = find(*table, "body", layer.get("body", "")))
                recipe.makings += body->whole();
        }
        add(recipe, row, row.get("variants", ""), [&](Recipe& one, int variant) {
            // Variants share one row; the number keeps their makings apart.
            one.makings += std::to_string(variant);
            // Row and table pointer are captured by value because rendering happens after the
            // Reader is gone.
            one.render = [table = table, row, variant] {
                return renderEffect(*table, row, variant);
            };
        });
    }

    void readSpeech(const Row& row) {
        Recipe recipe = start(row, "voice");
        recipe.makings = speechTools + makingsOf(*find(*table, "voice", recipe.kind)) + row.word;
        // The spoken lines stay out here and each recipe adds its own text below, so rewording one
        // line leaves the makings of its neighbours alone.
        for (const auto& [key, value] : row.values) {
            if (key != "heard" && key != "played") recipe.makings += key + value;
        }
        recipe.kind = "speech";
        // In "line greet guard : Hello", the text starts 3 characters after the match. Without the
        // check, npos + 3 would wrap round to 2 and cut the text there.
        const std::size_t colon = row.text.find(" : ");
        if (row.word == "line" && colon == std::string::npos)
            row.fail("a line is said after ' : '");
        if (row.word == "lines" && row.rows.empty()) row.fail("nothing is said");
        add(recipe, row,
            row.word == "line" ? "" : row.get("variants", std::to_string(row.rows.size())),
            [&](Recipe& one, int number) {
                // Number 1 takes the first row beneath "lines"; 0 is a single "line", whose text
                // stands in the row itself.
                const std::string text =
                    number ? row.rows[std::size_t(number) - 1].said() : row.text.substr(colon + 3);
                one.makings += text;
                one.render = [table = table, row, text] { return renderLine(*table, row, text); };
            });
    }

    // A first line "band NAMES..." brings in parts and grooves that several tracks share.
    void readScore(const fs::path& path) {
        Table score = readTable(path);
        if (!score.empty() && score[0].word == "band") {
            Table all;
            for (const std::string& band : score[0].words) {
                for (Row& row : readTable(path.parent_path() / "bands" / (band + ".txt")))
                    all.push_back(std::move(row));
            }
            // The shared rows come before the score's own, and the "band" row itself is dropped.
            all.insert(all.end(), score.begin() + 1, score.end());
            score = std::move(all);
        }
        Recipe recipe;
        recipe.name = path.stem();
        // Since members must share their list's table, a list of tracks has to stand in a
        // music.txt.
        recipe.kind = recipe.table = "music";
        recipe.stereo = true;
        recipe.loops = ::loops(score);
        recipe.overLength = true;
        recipe.makings = musicTools;
        // Band rows are in the score by now, so a change to a band changes the makings of each
        // track that uses it. A "track" row can still override the defaults set above.
        for (const Row& row : score) {
            if (row.word == "track") place(recipe, row);
            recipe.makings += makingsOf(row);
        }
        recipe.render = [score] { return renderMusic(score); };
        recipes.sounds.push_back(recipe);
    }

    // Members are initialised in this order, and the other two are built from effectTools, so it
    // must stay first.
    const std::string effectTools, speechTools, musicTools;
    // Shared with the render functions, which keep the table alive after the Reader.
    const std::shared_ptr<Table> table = std::make_shared<Table>();
    Recipes recipes;
};

Recipes readRecipes(const std::string& assets, const std::string& tools) {
    return Reader(assets, tools).result();
}
