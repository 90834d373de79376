#pragma once
// Where finished pictures go: FOLDER/name.png, as a strip of frames, for the tables in
// assets/pictures.

#include <string>

#include "image.h"

class Shelf {
public:
    explicit Shelf(std::filesystem::path folder) : folder(std::move(folder)) {}

    void put(const std::string& name, const Image& picture) const {
        put(name, std::vector{picture});
    }
    void put(const std::string& name, const std::vector<Image>& frames) const {
        savePng(strip(frames), folder / (name + ".png"));
    }
    // draw(picture, frame), each frame on an empty picture.
    template <class Draw>
    void put(const std::string& name, int width, int height, int frames, Draw draw) const {
        std::vector<Image> all;
        for (int i = 0; i < frames; ++i) draw(all.emplace_back(width, height), i);
        put(name, all);
    }

private:
    std::filesystem::path folder;
};
