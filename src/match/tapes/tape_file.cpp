/*
 * Turns a clip into bytes and back, with zlib as a layer of its own: TapePack and then deflated on
 * the way out, inflated and then TapeUnpack on the way in. Places of pictures and sounds hold only
 * for the running game, so the bytes carry a table of names and the commands point into that. All
 * reading goes through one Reader whose failure sticks, so a run of reads can be checked once at
 * its end.
 */
#include "match/tapes/tape_file.h"

#include <zlib.h>

#include <algorithm>
#include <cmath>
#include <map>

constexpr int newestVersion = 2, endOfFrame = 255;
constexpr std::size_t mostBytes = 64 << 20;  // of a tape that isn't packed; few need a hundredth

// ---- Writing ----

namespace {
struct Writer {
    std::string bytes;

    // The lowest byte goes first, whatever the machine's own order: 300 in two bytes becomes 44,
    // 1. What doesn't fit into `size` bytes is dropped.
    void number(std::uint32_t value, int size) {
        for (; size > 0; --size, value >>= 8) bytes += char(value & 255);
    }
    // Writes the bits as they stand, so a colour, which is a whole number, can go through here
    // too.
    void real(TapeValue value) { number(std::uint32_t(value.whole), 4); }
};

// Each name once, in the order in which they are met.
struct Names {
    std::vector<std::string> all;
    std::map<std::string, int, std::less<>> places;

    int placeOf(std::string_view name) {
        const auto known = places.find(name);
        if (known != places.end()) return known->second;
        places.emplace(name, int(all.size()));
        all.emplace_back(name);
        return int(all.size()) - 1;
    }
};
}  // namespace

// A place of -1 gives the empty name, which takes an entry in the table like any other.
static std::string_view nameOf(const TapeClip& clip, int kind, TapeValue place) {
    if (place.whole < 0) return "";
    if (kind == TapeCommand::layerOffset) return clip.layers[std::size_t(place.whole)];
    return kind == TapeCommand::sound ? soundAt(place)->name : spriteAt(place)->name;
}

std::string TapePack(const TapeClip& clip) {
    Names names;
    // The frames get a buffer of their own, because the names must stand before them and are
    // complete only when the last frame has been written.
    Writer frames;
    for (const auto& frame : clip.frames) {
        for (const float value : {frame->viewX, frame->viewY, frame->viewWidth, frame->viewHeight,
                                  frame->bloom, frame->chromatic})
            frames.real(value);
        eachCommand(*frame, [&](int kind, const TapeValue* value) {
            frames.number(std::uint32_t(kind), 1);
            for (const char sort : tapeValues[kind]) {
                if (sort == 'n')
                    frames.number(std::uint32_t(names.placeOf(nameOf(clip, kind, *value))), 2);
                else
                    frames.real(*value);
                ++value;
            }
        });
        // No command has this kind, so the reader can't take it for one.
        frames.number(endOfFrame, 1);
    }
    Writer all;
    all.number(newestVersion, 2);
    all.number(std::uint32_t(clip.fps), 2);
    all.number(std::uint32_t(clip.frames.size()), 4);
    all.number(std::uint32_t(clip.punch), 4);
    all.number(std::uint32_t(clip.land), 4);
    all.number(std::uint32_t(names.all.size()), 2);
    for (const std::string& name : names.all) all.bytes += name + '\0';
    return all.bytes + frames.bytes;
}

// ---- Reading ----

namespace {
// Reads a tape's bytes. Past their end, or after an impossible value, it counts as failed and gives
// zeros.
struct Reader {
    std::string_view rest;
    bool good = true;

    std::uint32_t number(int size) {
        good &= rest.size() >= std::size_t(size);
        if (!good) return 0;
        std::uint32_t value = 0;
        // Goes from the last byte down to the first: 44, 1 gives 1 * 256 + 44 = 300.
        for (int i = size; i-- > 0;) value = value << 8 | std::uint8_t(rest[std::size_t(i)]);
        rest.remove_prefix(std::size_t(size));
        return value;
    }
    float real() {
        const float value = std::bit_cast<float>(number(4));
        good &= std::isfinite(value);
        return value;
    }
    std::string text() {
        const std::size_t end = rest.find('\0');
        good &= end != rest.npos;
        if (!good) return "";
        std::string text(rest.substr(0, end));
        rest.remove_prefix(end + 1);
        return text;
    }
};

// What a name of the file means to this game.
struct Meaning {
    // Both are looked up, since the table doesn't tell what a name is used for; the kind of the
    // command picks one.
    int sprite, sound;
};
}  // namespace

static TapeValue readValue(Reader& file, int kind, char sort, const std::vector<Meaning>& names) {
    if (sort == 'f') return file.real();
    if (sort == 'c') return int(file.number(4));
    const std::uint32_t name = file.number(2);
    file.good &= name < names.size();
    if (!file.good) return -1;
    // A layer stays a place in the file's table, because clip.layers holds that whole table in the
    // same order.
    if (kind == TapeCommand::layerOffset) return int(name);
    return kind == TapeCommand::sound ? names[name].sound : names[name].sprite;
}

static std::shared_ptr<TapeFrame> readFrame(Reader& file, const std::vector<Meaning>& names) {
    auto frame = std::make_shared<TapeFrame>();
    for (float* value : {&frame->viewX, &frame->viewY, &frame->viewWidth, &frame->viewHeight,
                         &frame->bloom, &frame->chromatic})
        *value = file.real();
    file.good &= frame->viewWidth > 0 && frame->viewHeight > 0;
    while (file.good) {
        const int kind = int(file.number(1));
        if (kind == endOfFrame) break;
        file.good &= kind < int(std::size(tapeValues));
        // A failed read gives kind 0, which would pass for a sprite, so `good` is asked before the
        // command is stored.
        if (!file.good) break;
        frame->commands.emplace_back(kind);
        for (const char sort : tapeValues[kind])
            frame->commands.push_back(readValue(file, kind, sort, names));
    }
    return frame;
}

std::optional<TapeClip> TapeUnpack(std::string_view body) {
    Reader file{body};
    const std::uint32_t version = file.number(2);
    if (version != 1 && version != 2) return {};
    TapeClip clip{.fps = int(file.number(2))};
    const std::uint32_t frames = file.number(4);
    clip.punch = int(file.number(4));
    clip.land = int(file.number(4));
    constexpr std::uint32_t longest = 8;  // seconds: nobody records more
    // At 60 fps this allows 480 frames. An fps of 0 allows none, so a tape that passes can be
    // divided by its fps.
    if (frames == 0 || frames > longest * std::uint32_t(clip.fps)) return {};

    std::vector<Meaning> names;
    for (std::uint32_t i = file.number(2); i > 0 && file.good; --i) {
        const std::string& name = clip.layers.emplace_back(file.text());
        names.push_back({placeOf(pictures::find(name)), placeOf(sound::find(name))});
    }
    while (file.good && clip.frames.size() < frames) clip.frames.push_back(readFrame(file, names));
    return file.good ? std::optional(std::move(clip)) : std::nullopt;
}

// ---- The stream ----

std::string deflated(const std::string& body) {
    // The most that the result can need. compress then puts the true length into `size`, and the
    // string is cut to it.
    uLongf size = compressBound(body.size());
    std::string result(size, '\0');
    compress(reinterpret_cast<Bytef*>(result.data()), &size,
             reinterpret_cast<const Bytef*>(body.data()), body.size());
    result.resize(size);
    return result;
}

std::optional<std::string> inflated(const std::string& file) {
    z_stream stream{};
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(file.data()));
    stream.avail_in = uInt(file.size());
    if (inflateInit(&stream) != Z_OK) return {};
    std::string bytes;
    int result = Z_OK;
    // The full length isn't known beforehand, so the output grows by 256 KB at a time. A stream
    // that breaks off or reaches the limit unfinished never gives Z_STREAM_END and so counts as
    // damaged.
    while (result == Z_OK && bytes.size() < mostBytes) {
        constexpr std::size_t step = 1 << 18;
        const std::size_t before = bytes.size();
        bytes.resize(before + step);
        stream.next_out = reinterpret_cast<Bytef*>(bytes.data() + before);
        stream.avail_out = step;
        result = inflate(&stream, Z_NO_FLUSH);
        // avail_out is what inflate left unused of this step.
        bytes.resize(before + step - stream.avail_out);
    }
    inflateEnd(&stream);
    return result == Z_STREAM_END ? std::optional(std::move(bytes)) : std::nullopt;
}
