/*
 * Paints small pictures pixel by pixel: flags from a text table, a splash of blood and two
 * animated signs. Frames lie side by side in one strip, so a pixel of a later frame is found by
 * adding the frame's number times its width to x. Stripes and checks are worked out from the
 * pixel's column and row, while other flag shapes are tested at its centre. The blood comes from a
 * fixed seed and is the same on every run.
 */
#include "extras.h"

#include <cmath>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

constexpr int width = 28, height = 16;

// Whether a shape covers a place; x and y run from -1 to 1, upwards.
static bool covers(const std::string& shape, float x, float y) {
    // Scaling x by 28/16 makes a unit as long across as it is up, so discs come out round. Shapes
    // that test plain x stretch with the flag instead.
    const float wide = x * width / height, far = std::hypot(wide, y);
    const auto star = [](float x, float y, float size) {
        constexpr float fifth = 1.2566f, half = fifth / 2, waist = 0.42f;
        // Folds the direction, measured from straight up, into the angle to the nearest tip, from
        // 0 to half. The added turns keep the input of fmod positive, since atan2 goes down to
        // -3.14 and they add 4.4.
        const float turn = std::abs(std::fmod(std::atan2(x, y) + 3 * fifth + half, fifth) - half);
        // The straight edge from tip to notch in polar form: at turn 0 it gives size, at turn half
        // it gives size * waist.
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
    // Frame 0 has no line in the table and stays unpainted, so the first flag listed is frame 1.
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
                // A word that is no known colour ends the list of colours below and becomes the
                // next shape here. Later shapes are painted over earlier ones, so their order on
                // the line matters.
                const std::string shape = word;
                std::vector<Colour> used;
                while (words >> word && colours.contains(word)) used.push_back(colours[word]);
                if (used.empty()) throw std::runtime_error("no colour after " + shape);
                for (int y = 0; y < height; ++y)
                    for (int x = 0; x < width; ++x) {
                        // Integer division shares out the pixels: three bars take columns 0 to 9,
                        // 10 to 18 and 19 to 27. Shapes tested by covers use only the first
                        // colour.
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
        // The generator relies on unsigned overflow wrapping round. Shifting leaves 0 to 65535, so
        // the int is never negative and neither is the remainder.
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
        // Every fifth drop runs down by 2 to 8 pixels, and dot drops what falls off the picture.
        if (i % 5 == 0)
            for (int run = 1, length = 3 + random(7); run < length; ++run)
                dot(x, y + run, run % 3 ? red : dark);
    }
    return image;
}

// ---- Signs ----

// A cold ring that widens and breaks: nothing else in the ring is blue and round.
Image drawParryRing() {
    constexpr int size = 32, frames = 6;
    constexpr Colour white{251, 248, 236, 255}, ice{184, 235, 243, 255}, sky{104, 192, 236, 255};
    constexpr struct {
        float radius, width;
        Colour edge, core;
        bool broken;
    } stages[frames] = {{2, 2.4f, ice, white, false},    {6, 1.8f, ice, white, false},
                        {8.5f, 1.4f, ice, white, false}, {10.5f, 1.1f, sky, ice, false},
                        {12, 0.8f, sky, ice, true},      {13, 0.7f, sky, sky, true}};
    Image strip(size * frames, size);
    for (int frame = 0; frame < frames; ++frame)
        for (int y = 0; y < size; ++y)
            for (int x = 0; x < size; ++x) {
                const auto& [radius, width, edge, core, broken] = stages[frame];
                const float across = float(x) - size / 2 + 0.5f, up = float(y) - size / 2 + 0.5f;
                const float off = std::abs(std::hypot(across, up) - radius);
                // Sectors are a quarter of a radian wide and the odd ones stay empty. Adding 16
                // keeps the number positive, from 3 to 28, so the remainder is 0 or 1.
                const bool gap = broken && int(std::atan2(up, across) * 4 + 16) % 2;
                // The ring reaches width to both sides of radius: the first frame is a filled
                // spot, and the last ends at 13.7, within the half frame of 16.
                if (off > width || gap) continue;
                strip.at(frame * size + x, y) = off < width / 2 ? core : edge;
            }
    return strip;
}

// Three of them circle over his head; those behind it are smaller. After eight frames each is where
// the next one was.
Image drawStars() {
    constexpr int width = 32, height = 14, frames = 8, stars = 3;
    constexpr float pi = 3.14159265f;
    constexpr Colour white{251, 248, 236, 255}, lemon{254, 229, 116, 255}, gold{251, 187, 50, 255},
        amber{182, 91, 28, 255};
    Image strip(width * frames, height);
    for (int frame = 0; frame < frames; ++frame) {
        // Bounds are not tested, so the orbit must fit the frame: the lowest centre is row 10, and
        // its ray of 3 ends on the last row, 13.
        const auto dot = [&](int x, int y, Colour c) { strip.at(frame * width + x, y) = c; };
        const auto star = [&](bool near, int x, int y) {
            const int reach = near ? 3 : 2;
            for (int i = -reach; i <= reach; ++i) {
                const Colour ray = std::abs(i) == reach ? amber : near ? lemon : gold;
                dot(x + i, y, ray), dot(x, y + i, ray);
            }
            const Colour between = near ? gold : amber;
            for (int i : {-1, 1}) dot(x + i, y + i, between), dot(x + i, y - i, between);
            dot(x, y, near ? white : lemon);
        };
        for (const bool near : {false, true})
            for (int i = 0; i < stars; ++i) {
                const float angle = 2 * pi * (float(i) + float(frame) / frames) / stars;
                // Rows count downwards, so a positive sine is the lower, nearer half. The far
                // stars are drawn first and the near ones cover them.
                if ((std::sin(angle) > 0) != near) continue;
                star(near, int(std::lround(width / 2 + 11 * std::cos(angle))),
                     int(std::lround(height / 2 + 3 * std::sin(angle))));
            }
    }
    return strip;
}
