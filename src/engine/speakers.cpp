// OpenAL plays, vorbisfile decodes. Short effects are decoded ahead, so that a punch is heard at
// once; all others are streamed, also those that aren't decoded yet.

#include "engine/speakers.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <AL/efx.h>
#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <cmath>
#include <condition_variable>
#include <cstring>
#include <mutex>
#include <sstream>
#include <thread>
#include <vector>

#include "engine/log.h"

using speakers::Order;
using std::chrono::milliseconds;

// ---- The file of all sounds: lines "NAME START SIZE", an empty line, then Ogg Vorbis ----

struct Recording {
    const char* data = nullptr;
    std::size_t size = 0;
};
// Each recording points into the mapped file and owns nothing, so the mapping has to outlive every
// open decoder.
static std::vector<Recording> recordings;  // by number of the sound
static void* mapped = MAP_FAILED;
static std::size_t mappedSize = 0;

static bool openRecordings(const std::string& file) {
    const int handle = ::open(file.c_str(), O_RDONLY | O_CLOEXEC);
    struct stat info {};
    if (handle < 0 || fstat(handle, &info)) {
        if (handle >= 0) ::close(handle);
        return false;
    }
    mappedSize = std::size_t(info.st_size);
    mapped = mmap(nullptr, mappedSize, PROT_READ, MAP_PRIVATE, handle, 0);
    ::close(handle);
    if (mapped == MAP_FAILED) return false;

    const std::string_view all(static_cast<const char*>(mapped), mappedSize);
    // START counts from the first byte after the empty line. With a list that ends at byte 500, a
    // sound with START 40 begins at 540.
    const std::size_t body = all.find("\n\n") + 2;
    std::istringstream list{std::string(all.substr(0, body))};
    // A sound that the list doesn't name keeps a null recording, which makes Decoder::open()
    // return false.
    recordings.assign(art::allSounds.size(), {});
    std::string name;
    for (std::size_t start, size; list >> name >> start >> size;) {
        const Sound sound = sound::find(name);
        // Names that the game doesn't know are passed over, and so are entries that would reach
        // beyond the end of the file.
        if (sound && body + start + size <= mappedSize)
            recordings[std::size_t(sound->place)] = {all.data() + body + start, size};
    }
    return true;
}

// Lets vorbisfile read from the mapped memory as if it were a file. The library keeps the address
// of the decoder for its callbacks, so an open one must stay where it is. Apart from open() and
// close(), the public methods need an open decoder.
class Decoder {
public:
    ~Decoder() { close(); }

    bool open(Sound sound) {
        close();
        recording = recordings[std::size_t(sound->place)];
        read = 0;
        // In the library's order: read, seek, close, tell. There is nothing to close, hence the
        // null. With a seek function the stream counts as seekable, which frames(), seek() and the
        // loop in decode() depend on.
        const ov_callbacks calls = {
            [](void* to, std::size_t size, std::size_t count, void* self) {
                return static_cast<Decoder*>(self)->copy(to, size * count) / size;
            },
            [](void* self, ogg_int64_t offset, int whence) {
                return static_cast<Decoder*>(self)->seekByte(offset, whence);
            },
            nullptr,
            [](void* self) { return long(static_cast<Decoder*>(self)->read); },
        };
        isOpen = recording.data && !ov_open_callbacks(this, &file, nullptr, 0, calls);
        return isOpen;
    }
    void close() {
        if (isOpen) ov_clear(&file);
        isOpen = false;
    }
    int channels() { return ov_info(&file, -1)->channels; }
    int rate() { return int(ov_info(&file, -1)->rate); }
    std::size_t frames() { return std::size_t(ov_pcm_total(&file, -1)); }
    void seek(double seconds) { ov_time_seek(&file, seconds); }

    // Fills as much as there is; a loop never ends.
    std::size_t decode(std::vector<short>& to, std::size_t samples, bool loop) {
        // Counts single samples over all channels, not frames: 8192 stereo frames are 16384
        // samples. The result is shorter when the recording ends first.
        to.resize(samples);
        std::size_t done = 0;
        while (done < samples) {
            const long bytes = ov_read(&file, reinterpret_cast<char*>(to.data() + done),
                                       int((samples - done) * 2), 0, 2, 1, nullptr);
            // One ov_read() may give less than was asked for, so this goes on until the buffer is
            // full. 0 means the end, where a loop jumps back to the beginning and reads on. A hole
            // in the data is skipped; other errors end the decoding.
            if (bytes > 0)
                done += std::size_t(bytes) / 2;
            else if (bytes != OV_HOLE && (bytes < 0 || !loop || ov_pcm_seek(&file, 0)))
                break;
        }
        to.resize(done);
        return done;
    }

private:
    std::size_t copy(void* to, std::size_t size) {
        // At the end of the recording this gives 0 bytes, which the library takes as the end of
        // the file.
        size = std::min(size, recording.size - read);
        std::memcpy(to, recording.data + read, size);
        read += size;
        return size;
    }
    int seekByte(ogg_int64_t offset, int whence) {
        if (whence == SEEK_CUR) offset += ogg_int64_t(read);
        if (whence == SEEK_END) offset += ogg_int64_t(recording.size);
        // The position just behind the last byte is allowed, since the library goes there to learn
        // the length. A refused seek leaves the position as it was.
        if (offset < 0 || offset > ogg_int64_t(recording.size)) return -1;
        read = std::size_t(offset);
        return 0;
    }

    Recording recording;
    std::size_t read = 0;
    OggVorbis_File file{};
    bool isOpen = false;
};

// ---- The device, and what plays on it. All of this belongs to the thread ----

constexpr double longestAhead = 1.5;  // seconds of a sound that is decoded ahead
constexpr int chunks = 4;             // of a stream that wait to be played
// Frames in each buffer of a stream. At 48000 Hz, 8192 frames last 0.17 seconds, so four buffers
// bridge about 0.68 seconds in which the thread may be late.
constexpr std::size_t chunk = 8192;

// One for each place of the game, with the same number. The order is the last one obeyed, and
// obey() compares the next one with it. A stream is drained once its decoder gives nothing more,
// while its queued buffers may still be playing.
struct Source {
    ALuint name = 0;
    Order order;
    Decoder decoder;
    bool streams = false, drained = false;
    std::array<ALuint, chunks> buffers{};
};

static ALCdevice* output = nullptr;
static ALCcontext* context = nullptr;
static std::array<Source, speakers::places> sources;
static std::vector<ALuint> ahead;  // buffer of each sound that is decoded, else 0
static std::size_t nextAhead = 0;
static ALuint filter = 0;
// Scratch space for all decoding. OpenAL copies the samples in alBufferData(), so it can be used
// again right after.
static std::vector<short> samples;

static LPALFILTERF setFilter = nullptr;
static LPALCDEVICEPAUSESOFT pauseDevice = nullptr;
static LPALCDEVICERESUMESOFT resumeDevice = nullptr;

static ALenum formatOf(int channels) {
    return channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16;
}

static bool openDevice() {
    output = alcOpenDevice(nullptr);
    if (!output) return false;
    // Headphones get the plain mix; a loud one is held back instead of crackling.
    const ALCint wishes[] = {
        ALC_FREQUENCY, 48000, ALC_HRTF_SOFT, ALC_FALSE, ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};
    context = alcCreateContext(output, wishes);
    if (!context || !alcMakeContextCurrent(context)) {
        if (context) alcDestroyContext(context);
        alcCloseDevice(output);
        context = nullptr;
        output = nullptr;
        return false;
    }
    const auto makeFilters = reinterpret_cast<LPALGENFILTERS>(alGetProcAddress("alGenFilters"));
    const auto setKind = reinterpret_cast<LPALFILTERI>(alGetProcAddress("alFilteri"));
    setFilter = reinterpret_cast<LPALFILTERF>(alGetProcAddress("alFilterf"));
    pauseDevice =
        reinterpret_cast<LPALCDEVICEPAUSESOFT>(alcGetProcAddress(output, "alcDevicePauseSOFT"));
    resumeDevice =
        reinterpret_cast<LPALCDEVICERESUMESOFT>(alcGetProcAddress(output, "alcDeviceResumeSOFT"));
    filter = 0;
    if (makeFilters && setKind && setFilter) {
        makeFilters(1, &filter);
        setKind(filter, AL_FILTER_TYPE, AL_FILTER_LOWPASS);
    }
    // Distance changes no gain; the position of a source only pans it.
    alDistanceModel(AL_NONE);
    for (Source& source : sources) {
        alGenSources(1, &source.name);
        alGenBuffers(chunks, source.buffers.data());
        alSourcei(source.name, AL_SOURCE_RELATIVE, AL_TRUE);
        // Without a higher maximum OpenAL cuts a source's gain at 1, but orders may ask for more.
        if (alIsExtensionPresent("AL_SOFT_gain_clamp_ex"))
            alSourcef(source.name, AL_MAX_GAIN, alGetFloat(AL_GAIN_LIMIT_SOFT));
        source.order = {};
        source.streams = false;
    }
    // Buffers go with their device, so after a change of device all short sounds are decoded again
    // from the first one.
    ahead.assign(art::allSounds.size(), 0);
    nextAhead = 0;
    return true;
}

static void closeDevice() {
    if (!output) return;
    // Sources go first, because OpenAL refuses to delete a buffer that a source still uses.
    for (Source& source : sources) {
        alDeleteSources(1, &source.name);
        alDeleteBuffers(chunks, source.buffers.data());
        source.decoder.close();
    }
    for (ALuint buffer : ahead) {
        if (buffer) alDeleteBuffers(1, &buffer);
    }
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(context);
    alcCloseDevice(output);
    output = nullptr;
}

// Decodes the next short sound ahead; false when all are there.
static bool decodeAhead() {
    // Handles one sound for each call, so that the thread gets back to orders and streams in
    // between. The return leaves the loop before its own increment, hence the one below. A sound
    // that fails to decode keeps buffer 0.
    for (; nextAhead < ahead.size(); ++nextAhead) {
        const Sound sound = art::allSounds[nextAhead];
        if (!sound->made || sound->seconds > longestAhead) continue;
        Decoder decoder;
        if (decoder.open(sound)) {
            decoder.decode(samples, decoder.frames() * std::size_t(decoder.channels()), false);
            ALuint& buffer = ahead[nextAhead];
            alGenBuffers(1, &buffer);
            alBufferData(buffer, formatOf(decoder.channels()), samples.data(),
                         ALsizei(samples.size() * 2), decoder.rate());
        }
        ++nextAhead;
        return true;
    }
    return false;
}

static void queue(Source& source, ALuint buffer) {
    Decoder& decoder = source.decoder;
    const int channels = decoder.channels();
    // The last piece may be shorter than a chunk and is still queued. The call after it gets
    // nothing and marks the stream as drained.
    if (source.drained ||
        !decoder.decode(samples, chunk * std::size_t(channels), source.order.loop)) {
        source.drained = true;
        return;
    }
    alBufferData(buffer, formatOf(channels), samples.data(), ALsizei(samples.size() * 2),
                 decoder.rate());
    alSourceQueueBuffers(source.name, 1, &buffer);
}

static void refill(Source& source) {
    ALint played = 0, state = 0;
    alGetSourcei(source.name, AL_BUFFERS_PROCESSED, &played);
    alGetSourcei(source.name, AL_SOURCE_STATE, &state);
    for (; played > 0; --played) {
        ALuint buffer = 0;
        alSourceUnqueueBuffers(source.name, 1, &buffer);
        queue(source, buffer);
    }
    ALint queued = 0;
    alGetSourcei(source.name, AL_BUFFERS_QUEUED, &queued);
    // With nothing left in the queue, even after refilling, the stream has played to its end.
    if (!queued) {
        source.streams = false;
        source.decoder.close();
    } else if (state == AL_STOPPED) {
        alSourcePlay(source.name);  // the decoder came too late
    }
}

static void silence(Source& source) {
    alSourceStop(source.name);
    // Takes all queued buffers off the source, so that they can be filled anew. The source has to
    // be stopped before.
    alSourcei(source.name, AL_BUFFER, 0);
    source.decoder.close();
    source.streams = false;
}

static void start(Source& source, const Order& order) {
    silence(source);
    const ALuint buffer = ahead[std::size_t(order.sound->place)];
    // OpenAL repeats a whole buffer by itself. For a stream this must be off, or it would repeat
    // the queue; there the decoder does the looping.
    alSourcei(source.name, AL_LOOPING, buffer && order.loop);
    if (buffer) {
        alSourcei(source.name, AL_BUFFER, ALint(buffer));
        // From the middle it fades in, from the beginning it doesn't.
        if (order.position > 0) alSourcef(source.name, AL_SEC_OFFSET, float(order.position));
        return;
    }
    if (!source.decoder.open(order.sound)) return;
    if (order.position > 0.02) source.decoder.seek(order.position);
    source.streams = true;
    source.drained = false;
    // queue() takes the loop flag from here, so the order must be stored before the buffers are
    // filled.
    source.order = order;
    for (ALuint one : source.buffers) queue(source, one);
}

static void obey(const Order& order) {
    Source& source = sources[std::size_t(order.place)];
    if (!order.sound) {
        silence(source);
        source.order = order;
        return;
    }
    // Asked before start(), which already stores the new order when it streams.
    const bool anew = order.start != source.order.start;
    if (anew) start(source, order);
    alSourcef(source.name, AL_GAIN, std::min(order.gain, 16.f));
    // OpenAL wants a pitch above 0.
    alSourcef(source.name, AL_PITCH, std::max(order.pitch, 0.01f));
    // A point on the half circle in front of the listener, always 1 away: side 0.6 gives x 0.6 and
    // z -0.8. The side must lie within -1 and 1, or the root has no value.
    alSource3f(source.name, AL_POSITION, order.side, 0, -std::sqrt(1 - order.side * order.side));
    if (filter) {
        // The filter lowers what lies above 5 kHz: by as much as a low-pass at this pitch does.
        const float share = order.lowPass > 0 ? 5000 / order.lowPass : 0;
        // A low-pass at 5000 Hz gives a share of 1 and a gain of 0.71; one at 2500 Hz gives 2 and
        // 0.24.
        setFilter(filter, AL_LOWPASS_GAINHF, 1 / std::sqrt(1 + share * share * share * share));
        // Attaching copies the filter's values into the source, so one filter serves all sources,
        // but has to be attached again after each change.
        alSourcei(source.name, AL_DIRECT_FILTER, order.lowPass > 0 ? ALint(filter) : 0);
    }
    // Playing a source that already plays would restart it, so a mere change of gain or pitch
    // doesn't get there.
    if (order.paused)
        alSourcePause(source.name);
    else if (anew || source.order.paused)
        alSourcePlay(source.name);
    source.order = order;
}

static bool lost() {
    // Stays 1 when the system can't answer, which then counts as connected.
    ALCint connected = 1;
    alcGetIntegerv(output, ALC_CONNECTED, 1, &connected);
    return !connected;
}

// ---- Between the game and the thread ----

static std::thread worker;
// Guards given and closing. The collected orders need no lock, as the thread doesn't touch them.
static std::mutex mutex;
static std::condition_variable news;
static std::vector<Order> collected, given;  // by the game's thread; on the way
static std::atomic<bool> held{false};
static std::atomic<int> devices{0};
static bool closing = false;

static void work() {
    std::vector<Order> orders;
    orders.reserve(256);
    int found = 1;
    bool busy = true, waits = false;
    while (true) {
        {
            std::unique_lock lock(mutex);
            // Without a device it tries again every two seconds. While short sounds remain to be
            // decoded it doesn't wait at all; after that it looks after the streams at least every
            // 25 milliseconds, or sooner when orders come.
            const auto pause = !output ? milliseconds(2000)
                               : busy  ? milliseconds(0)
                                       : milliseconds(25);
            news.wait_for(lock, pause, [] { return closing || (output && !given.empty()); });
            if (closing) return;
            // The own list is empty here, so the game gets an empty one back and the lock is held
            // just for the swap.
            orders.swap(given);
        }
        if (!output) {
            if (openDevice()) {
                logLine("A sound device is back");
                // Each device gets a new number, 2 after the first. By it sound::update() notices
                // the change and sends every living voice again, so the orders dropped below
                // aren't missed.
                devices = ++found;
                waits = false;
            }
            orders.clear();
            continue;
        }
        // Halts the whole device and leaves the state of the single sources alone. A new device
        // starts out running, so it is paused here if the game is still held.
        if (waits != held && pauseDevice && resumeDevice) {
            waits = !waits;
            (waits ? pauseDevice : resumeDevice)(output);
        }
        for (const Order& order : orders) obey(order);
        orders.clear();
        for (Source& source : sources) {
            if (source.streams && !source.order.paused) refill(source);
        }
        busy = decodeAhead();
        if (lost()) {
            logLine("THE SOUND DEVICE IS LOST: the game goes on in silence");
            devices = 0;
            closeDevice();
        }
    }
}

bool speakers::open(const std::string& file) {
    if (!openRecordings(file)) {
        logLine("NO SOUNDS in " + file);
        return false;
    }
    // The thread starts only with a device at hand, so waiting for one to come back applies to a
    // device lost later.
    if (!openDevice()) return false;
    devices = 1;
    collected.reserve(256);
    given.reserve(256);
    closing = false;
    worker = std::thread(work);
    return true;
}

void speakers::close() {
    if (worker.joinable()) {
        {
            // Set under the lock, so that the thread can't miss it between its check and its
            // sleep.
            const std::lock_guard lock(mutex);
            closing = true;
        }
        news.notify_one();
        // The thread must be gone before the device is closed from here, and the decoders must be
        // closed before the file is unmapped.
        worker.join();
        closeDevice();
    }
    if (mapped != MAP_FAILED) munmap(mapped, mappedSize);
    mapped = MAP_FAILED;
    recordings.clear();
}

int speakers::device() { return devices; }

void speakers::hold(bool wait) { held = wait; }

void speakers::add(const Order& order) { collected.push_back(order); }

void speakers::send() {
    if (collected.empty()) return;
    {
        const std::lock_guard lock(mutex);
        // If the thread hasn't fetched the last batch yet, the new orders go behind it: a place
        // must get its orders in the sequence in which they were given.
        if (given.empty())
            given.swap(collected);
        else
            given.insert(given.end(), collected.begin(), collected.end());
    }
    collected.clear();
    news.notify_one();
}
