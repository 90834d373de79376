/*
 * Reads a table that gives each pose the names of its pictures, one for each layer, and then
 * derives further names from them. Lines beginning with word or layers set up how the pose lines
 * after them are read, so their order in the table matters. An empty name means that the pose has
 * no picture on that layer.
 */
#include "names.h"

#include <algorithm>
#include <fstream>
#include <sstream>
#include <stdexcept>

// The order must be that of the enum Layer, as its values are the indices here.
const char* const layerNames[LayerCount] = {
    "body",           "face1",        "face2",        "face3",       "face4",
    "boots",          "laces",        "trunks",       "waistband",   "stripe",
    "gloves",         "gloves_shade", "gloves_shine", "wraps",       "bruises",
    "headgear",       "hair1",        "hair2",        "hair3",       "hair4",
    "hair5",          "hair6",        "hair7",        "belly",       "tattoo",
    "bare",           "bare_light",   "bare_wraps",   "bare_belly",  "bare_belly_light",
    "headgear_light", "hair_light1",  "hair_light2",  "hair_light3", "hair_light4",
    "hair_light5",    "hair_light6",  "hair_light7",  "belly_light"};

static int layerOf(const std::string& name) {
    for (int layer = 0; layer < LayerCount; ++layer)
        if (name == layerNames[layer]) return layer;
    throw std::runtime_error("unknown layer " + name);
}

// "s*Idle" and "Shorts" make sShortsIdle; at the beginning of a name the word starts small.
static std::string complete(std::string text, std::string word, char style) {
    if (text == "-") return "";
    if (const auto star = text.find('*'); star != text.npos) {
        // word is a copy, so the small letter does not reach the table: "*Idle" and "Shorts" make
        // shortsIdle.
        if (star == 0 && !word.empty()) word[0] = char(std::tolower(word[0]));
        text.replace(star, 1, word);
    }
    // loadNames passes the last character of the layer's name as style, so on the layer hair3 each
    // # becomes 3.
    std::replace(text.begin(), text.end(), '#', style);
    return text;
}

Names loadNames(const std::string& path) {
    std::ifstream file(path);
    if (!file) throw std::runtime_error("cannot read " + path);
    Names names;
    std::array<std::string, LayerCount> words;
    std::vector<std::vector<int>> columns;
    std::string line;
    for (int number = 1; std::getline(file, line); ++number) try {
            std::istringstream text(line);
            std::string first, cell;
            if (!(text >> first) || first[0] == '#') continue;
            if (first == "word") {
                text >> cell;
                // Takes effect at once and only for pose lines further down, since names are
                // completed as they are read.
                text >> words[layerOf(cell)];
            } else if (first == "layers") {
                columns.clear();
                while (text >> cell) {
                    std::istringstream list(cell);
                    // One column may serve several layers, as in "hair1,hair2": each gets the same
                    // cell, completed with its own word and style.
                    columns.emplace_back();
                    for (std::string layer; std::getline(list, layer, ',');)
                        columns.back().push_back(layerOf(layer));
                }
            } else {
                for (const std::vector<int>& column : columns) {
                    if (!(text >> cell)) throw std::runtime_error("too few names");
                    for (int layer : column)
                        names[first][layer] =
                            complete(cell, words[layer], std::string(layerNames[layer]).back());
                }
            }
        } catch (const std::exception& error) {
            throw std::runtime_error(path + ":" + std::to_string(number) + ": " + error.what());
        }
    // Without gloves he has a body of his own. Light is called after what it lies on.
    for (auto& [pose, layers] : names) {
        // A pose without trunks gets neither bare names nor light.
        if (layers[Trunks].empty()) continue;
        layers[Bare] = pose + "Bare";
        layers[BareLight] = pose + "BareLight";
        layers[BareWraps] = pose + "BareWraps";
        if (!layers[Belly].empty()) {
            layers[BareBelly] = layers[Belly] + "Bare";
            layers[BareBellyLight] = layers[Belly] + "BareLight";
        }
        // Relies on headgear, the hairs and the belly standing together in the enum, with their
        // lights in the same order. Layers without a name get no light.
        for (int layer = Headgear; layer <= Belly; ++layer)
            if (!layers[size_t(layer)].empty())
                layers[lightOn(layer)] = layers[size_t(layer)] + "Light";
    }
    return names;
}
