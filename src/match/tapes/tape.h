#pragma once
// What a fight tape is made of. It holds no pictures, but all that was drawn and heard in each
// frame of a bout. So it is small, and shows the very same fight again.

#include <array>
#include <bit>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/pictures.h"
#include "engine/sound.h"

// ---- A frame ----

// Its commands, in the order in which they were drawn and played.
namespace TapeCommand {
enum { sprite, shortsFlag, bloodMask, layerOffset, sound };
}

// The values of each: `n` the place of a name in its table, -1 when the game lacks it; `c` a
// colour; `f` a number.
inline constexpr std::string_view tapeValues[] = {
    "nffffffcf",     // sprite, frame, x, y, xscale, yscale, angle, colour, alpha
    "nfnfffffffff",  // the members of ShortsFlag
    "nffffffffff",   // the members of BloodMask
    "nff",           // layer, x, y
    "nff",           // sound, gain, pitch
};

struct TapeValue {
    std::int32_t whole;

    TapeValue(int whole) : whole(whole) {}
    TapeValue(double number) : whole(std::bit_cast<std::int32_t>(float(number))) {}
    double number() const { return std::bit_cast<float>(whole); }
    bool operator==(const TapeValue&) const = default;
};

// The place of a picture or sound among all that the game has.
inline int placeOf(Sprite sprite) { return sprite ? sprite->place : -1; }
inline int placeOf(Sound sound) { return sound ? sound->place : -1; }
inline Sprite spriteAt(TapeValue place) {
    return place.whole < 0 ? nullptr : art::allPictures[std::size_t(place.whole)];
}
inline Sound soundAt(TapeValue place) {
    return place.whole < 0 ? nullptr : art::allSounds[std::size_t(place.whole)];
}

struct TapeFrame {
    // What the camera saw, and the flashes of the picture.
    float viewX = 0, viewY = 0, viewWidth = 0, viewHeight = 0, bloom = 0, chromatic = 0;
    // Each command is its kind and then its values. One flat list, for it grows a hundred times in
    // each frame of a bout.
    std::vector<TapeValue> commands = {};

    bool operator==(const TapeFrame&) const = default;
};

// Tells `act` the kind and the values of each command.
template <class Act>
void eachCommand(const TapeFrame& frame, Act&& act) {
    for (std::size_t i = 0; i < frame.commands.size();) {
        const int kind = frame.commands[i].whole;
        act(kind, &frame.commands[i + 1]);
        i += 1 + tapeValues[kind].size();
    }
}

// ---- A knockdown ----

struct TapeClip {
    std::vector<std::shared_ptr<const TapeFrame>> frames = {};
    std::vector<std::string> layers = {};  // what the commands call them by their place
    int fps = 60;
    int punch = 0, land = 0;  // the frames in which he began to fall and lay there
    int round = 1;
    std::array<std::string, 2> names = {};  // of both boxers, the left one first
    std::string downed = {};
    std::string room = {};
    double date = 0;
    bool saved = false;  // it is in the library
};
using TapeClipRef = std::shared_ptr<TapeClip>;
