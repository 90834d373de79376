#include "extras.h"

#include <cmath>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

constexpr int width = 28, height = 16;

// Whether a shape covers a place; x and y run from -1 to 1, upwards.
static bool covers(const std::string& shape, float x, float y) {
    const float wide = x * width / height, far = std::hypot(wide, y);
    const auto star = [](float x, float y, float size) {
        constexpr float fifth = 1.2566f, half = fifth / 2, waist = 0.42f;
        const float turn = std::abs(std::fmod(std::atan2(x, y) + 3 * fifth + half, fifth) - half);
        return std::hypot(x, y) <
               size * waist * std::sin(half) / (std::sin(turn) + waist * std::sin(half - turn));
    };
    if (shape == "disc") return far < 0.62f;
    if (shape == "ring") return far < 0.72f && far > 0.42f;
    if (shape == "star") return star(wide, y, 0.95f);
    if (shape == "corner") return x < -0.1f && y > 0.05f;
    if (shape == "cross") return std::abs(wide) < 0.2f || std::abs(y) < 0.2f;
    if (shape == "northern") return std::abs(wide + 0.5f) < 0.2f || std::abs(y) < 0.2f;
    if (shape == "saltire") return std::abs(std::abs(x) - std::abs(y)) < 0.2f;
    if (shape == "wedge") return x + 1 < 0.75f * (1 - std::abs(y));
    if (shape == "diamond") return std::abs(x) + std::abs(y) < 0.92f;
    if (shape == "slash") return std::abs(wide - 0.9f * y) < 0.42f;
    if (shape == "stars")
        return std::fmod(x + 3, 0.3f) < 0.08f && std::fmod(y + 3, 0.5f) < 0.13f && x < -0.1f;
    throw std::runtime_error("unknown shape " + shape);
}

Image drawFlags(const std::string& table) {
    std::ifstream file(table);
    if (!file) throw std::runtime_error("cannot read " + table);
    std::map<std::string, Colour> colours;
    std::vector<Image> flags{Image(width, height)};
    std::string line;
    for (int number = 1; std::getline(file, line); ++number) try {
            std::istringstream words(line);
            std::string word;
            if (!(words >> word) || word[0] == '#') continue;
            if (word == "colour") {
                std::string name;
                unsigned rgb = 0;
                words >> name >> std::hex >> rgb;
                // The folds of the trunks are seen through the flag.
                colours[name] = {uint8_t(rgb >> 16), uint8_t(rgb >> 8), uint8_t(rgb), 220};
                continue;
            }
            Image& flag = flags.emplace_back(width, height);
            while (words) {
                const std::string shape = word;
                std::vector<Colour> used;
                while (words >> word && colours.contains(word)) used.push_back(colours[word]);
                if (used.empty()) throw std::runtime_error("no colour after " + shape);
                for (int y = 0; y < height; ++y)
                    for (int x = 0; x < width; ++x) {
                        const size_t count = used.size();
                        if (shape == "bars")
                            flag.at(x, y) = used[size_t(x) * count / width];
                        else if (shape == "bands")
                            flag.at(x, y) = used[size_t(y) * count / height];
                        else if (shape == "checks")
                            flag.at(x, y) = used[size_t(x / 4 + y / 4) % count];
                        else if (covers(shape, (float(x) + 0.5f) / width * 2 - 1,
                                        1 - (float(y) + 0.5f) / height * 2))
                            flag.at(x, y) = used[0];
                    }
            }
        } catch (const std::exception& error) {
            throw std::runtime_error(table + ":" + std::to_string(number) + ": " + error.what());
        }
    Image strip(width * int(flags.size()), height);
    for (size_t i = 0; i < flags.size(); ++i) draw(strip, flags[i], width * int(i), 0);
    return strip;
}

Image drawBlood() {
    constexpr Colour dark{112, 24, 41, 255}, red{171, 34, 49, 255}, wet{221, 59, 58, 255};
    Image image(128, 128);
    unsigned seed = 11;
    const auto random = [&](int below) {
        return int((seed = seed * 1664525u + 1013904223u) >> 16) % below;
    };
    const auto dot = [&](int x, int y, Colour c) {
        if (image.inside(x, y)) image.at(x, y) = c;
    };
    // Most of it lies where the face and the chest of a standing man are.
    for (int i = 0; i < 150; ++i) {
        const int x = i < 90 ? 42 + random(40) : random(128),
                  y = i < 90 ? 52 + random(34) : random(128);
        dot(x, y, red);
        if (i % 3 == 0) dot(x + 1, y, wet), dot(x, y + 1, dark), dot(x + 1, y + 1, red);
        if (i % 5 == 0)
            for (int run = 1, length = 3 + random(7); run < length; ++run)
                dot(x, y + run, run % 3 ? red : dark);
    }
    return image;
}
