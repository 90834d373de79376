/*
 * Plays a movie by reading its file piece by piece, as far ahead as the picture and the
 * loudspeakers need. picture() drives it all: it asks now() for the movie's time, lets
 * decodeUntil() fill the queue of frames and the sound device, and draws the latest frame that is
 * due. take() sends decoded pictures to the queue and decoded sound to hear(). Time runs on the
 * game's clock, and is shifted when the sound drifts away from it.
 */
#include "engine/movie.h"

#include <SDL.h>

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/channel_layout.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <deque>
#include <vector>

#include "engine/batch.h"
#include "engine/clock.h"
#include "engine/log.h"

namespace {

// FFmpeg's release functions want the address of the pointer, to set it to null. They get that of
// this local copy, as unique_ptr is already done with its own.
template <class T, void (*release)(T**)>
struct Release {
    void operator()(T* pointer) const { release(&pointer); }
};
using File = std::unique_ptr<AVFormatContext, Release<AVFormatContext, avformat_close_input>>;
using Decoder = std::unique_ptr<AVCodecContext, Release<AVCodecContext, avcodec_free_context>>;
using Packet = std::unique_ptr<AVPacket, Release<AVPacket, av_packet_free>>;
using Frame = std::unique_ptr<AVFrame, Release<AVFrame, av_frame_free>>;
using Resampler = std::unique_ptr<SwrContext, Release<SwrContext, swr_free>>;

constexpr int soundRate = 48000;
constexpr double soundAhead = 0.25;  // seconds that wait for the loudspeakers

}  // namespace

// All that belongs to one opened movie; closing or reopening drops it as a whole. A null resampler
// means that no sound is played, whatever the file holds.
struct Movie::Player {
    File file;
    int pictures = -1, sounds = -1;  // the streams
    Decoder pictureDecoder, soundDecoder;
    // Used again for each read, so it has to be unreferenced after each.
    Packet packet{av_packet_alloc()};
    bool atEnd = false;

    // Negative until now() is asked for the first time.
    double start = -1;             // of the movie, on the game's clock, in seconds
    std::deque<Frame> frames;      // decoded, and not seen yet
    double lastFrame = 0;          // when it ends
    SwsContext* scaler = nullptr;  // to the colours that we draw with
    Surface shown;

    SDL_AudioDeviceID speakers = 0;
    Resampler resampler;
    // Counts all sound ever queued; less what still waits, it tells how far the loudspeakers are.
    double handedOver = 0;  // seconds of sound
    double gain = 1;

    // The device and the scaler have no owner that would release them, unlike the other members.
    ~Player() {
        if (speakers) SDL_CloseAudioDevice(speakers);
        sws_freeContext(scaler);
    }

    bool open(const std::string& path);
    Decoder openDecoder(int stream);
    void openSpeakers();

    double now();
    void decodeUntil(double time);
    void take(AVCodecContext* decoder, const AVPacket* data);
    void show(const AVFrame& frame);
    void hear(const AVFrame& frame);
    // Counts from the stream's own beginning. With a time base of 1/90000 and a start of 9000, the
    // timestamp 99000 is 1 second. For pictures only, as it uses their stream.
    double timeOf(const AVFrame& frame) const {
        const AVStream& stream = *file->streams[pictures];
        const std::int64_t first = stream.start_time == AV_NOPTS_VALUE ? 0 : stream.start_time;
        return double(frame.best_effort_timestamp - first) * av_q2d(stream.time_base);
    }
    double soundWaiting() const {
        // Two channels of four bytes make 384000 bytes a second, so 96000 queued bytes are 0.25
        // seconds.
        return double(SDL_GetQueuedAudioSize(speakers)) / (soundRate * 2 * sizeof(float));
    }
};

// ---- Opening ----

Decoder Movie::Player::openDecoder(int stream) {
    // Gives an empty Decoder when the format is unknown or can't be set up; open() then decides
    // whether the movie can do without.
    const AVCodecParameters* parameters = file->streams[stream]->codecpar;
    const AVCodec* codec = avcodec_find_decoder(parameters->codec_id);
    Decoder decoder(codec ? avcodec_alloc_context3(codec) : nullptr);
    if (!decoder || avcodec_parameters_to_context(decoder.get(), parameters) < 0) return {};
    decoder->thread_count = 0;  // as many as the machine has cores
    return avcodec_open2(decoder.get(), codec, nullptr) < 0 ? Decoder() : std::move(decoder);
}

bool Movie::Player::open(const std::string& path) {
    av_log_set_level(AV_LOG_QUIET);
    AVFormatContext* opened = nullptr;
    if (avformat_open_input(&opened, path.c_str(), nullptr, nullptr) < 0) return false;
    // Owned only from here on: when opening fails, FFmpeg has already freed what it made.
    file.reset(opened);
    if (avformat_find_stream_info(opened, nullptr) < 0) return false;
    pictures = av_find_best_stream(opened, AVMEDIA_TYPE_VIDEO, -1, -1, nullptr, 0);
    // Naming the picture stream makes FFmpeg prefer the sound that belongs to it.
    sounds = av_find_best_stream(opened, AVMEDIA_TYPE_AUDIO, -1, pictures, nullptr, 0);
    if (pictures >= 0) pictureDecoder = openDecoder(pictures);
    if (sounds >= 0) soundDecoder = openDecoder(sounds);
    // A movie needs pictures, but may be silent.
    if (!pictureDecoder) return false;
    if (soundDecoder && !gameClock.simulated) openSpeakers();
    // A file counts as playable only when a first frame really comes out. Sound decoded here waits
    // in the device, which is still paused.
    decodeUntil(0);
    return !frames.empty();
}

void Movie::Player::openSpeakers() {
    SDL_AudioSpec wanted{};
    wanted.freq = soundRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    // With no callback in the request, sound is queued by SDL_QueueAudio(). With no place for a
    // differing format, SDL converts to the wanted one itself.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0)
        speakers = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    if (!speakers) return logLine(std::string("WARNING: The movie is silent: ") + SDL_GetError());

    AVChannelLayout stereo;
    av_channel_layout_default(&stereo, 2);
    SwrContext* made = nullptr;
    swr_alloc_set_opts2(&made, &stereo, AV_SAMPLE_FMT_FLT, soundRate, &soundDecoder->ch_layout,
                        soundDecoder->sample_fmt, soundDecoder->sample_rate, 0, nullptr);
    resampler.reset(made);
    // Without a working resampler the sound packets are passed over, and the game's clock alone
    // leads.
    if (!made || swr_init(made) < 0) resampler.reset();
}

// ---- Decoding ----

void Movie::Player::take(AVCodecContext* decoder, const AVPacket* data) {
    // A null packet tells the decoder that no more will come, and it gives out the frames it held
    // back.
    avcodec_send_packet(decoder, data);
    // One packet can give no frame or several. A new one is allocated each time, because the queue
    // takes the last one over.
    for (Frame frame(av_frame_alloc()); avcodec_receive_frame(decoder, frame.get()) == 0;
         frame.reset(av_frame_alloc())) {
        if (decoder == soundDecoder.get()) {
            hear(*frame);
            continue;
        }
        const double rate = av_q2d(file->streams[pictures]->avg_frame_rate);
        // The last picture stays for its own length: at 25 frames a second, one that begins at
        // 9.96 ends at 10. Without a known rate that length is 0.
        lastFrame = timeOf(*frame) + (rate > 0 ? 1 / rate : 0);
        frames.push_back(std::move(frame));
    }
}

// Goes on until the frame after this time is there, and enough sound.
void Movie::Player::decodeUntil(double time) {
    while (!atEnd && (frames.empty() || timeOf(*frames.back()) <= time ||
                      (resampler && soundWaiting() < soundAhead))) {
        if (av_read_frame(file.get(), packet.get()) < 0) {
            atEnd = true;  // or the rest is damaged
            // Decoders hold frames back to put them in order, so the last pictures come out only
            // now.
            take(pictureDecoder.get(), nullptr);
            return;
        }
        if (packet->stream_index == pictures) take(pictureDecoder.get(), packet.get());
        if (packet->stream_index == sounds && resampler) take(soundDecoder.get(), packet.get());
        av_packet_unref(packet.get());
    }
}

void Movie::Player::hear(const AVFrame& frame) {
    // An upper bound that includes what the resampler still holds; the vector is cut to the real
    // count below. Each count is a left and a right value.
    std::vector<float> samples(2 *
                               std::size_t(swr_get_out_samples(resampler.get(), frame.nb_samples)));
    std::uint8_t* to = reinterpret_cast<std::uint8_t*>(samples.data());
    const int count =
        swr_convert(resampler.get(), &to, int(samples.size() / 2),
                    const_cast<const std::uint8_t**>(frame.extended_data), frame.nb_samples);
    if (count <= 0) return;
    samples.resize(2 * std::size_t(count));
    // The gain is worked in before queueing, so sound that already waits keeps the old one.
    for (float& sample : samples) sample *= float(gain);
    SDL_QueueAudio(speakers, samples.data(), Uint32(samples.size() * sizeof(float)));
    handedOver += double(count) / soundRate;
}

// ---- Showing ----

// The loudspeakers' clock is never quite ours, and the ear notices a gap before the eye does.
double Movie::Player::now() {
    const double clock = gameClock.milliseconds() / 1000;
    // The first question starts the movie and its sound together, so the time between open() and
    // the first picture doesn't count.
    if (start < 0) {
        start = clock;
        if (speakers) SDL_PauseAudioDevice(speakers, 0);
    }
    const double heard = handedOver - soundWaiting();
    // Small differences are left alone. If the clock says 2.0 seconds and 1.9 were heard, start
    // moves 0.1 later and the result is 1.9. At the end of the file the queue runs dry and what
    // was heard stands still, so it no longer leads.
    if (resampler && !atEnd && std::abs(heard - (clock - start)) > 0.08) start = clock - heard;
    return clock - start;
}

void Movie::Player::show(const AVFrame& frame) {
    constexpr int largest = 4096;
    // A larger frame is passed over, and the picture before it stays.
    if (frame.width > largest || frame.height > largest) return;
    shown.fit(frame.width, frame.height);
    if (!engine::isDrawing) return;
    // Keeps the scaler while size and format stay the same; otherwise it frees the old one and
    // gives another, so the result has to replace the pointer.
    scaler = sws_getCachedContext(scaler, frame.width, frame.height, AVPixelFormat(frame.format),
                                  frame.width, frame.height, AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr,
                                  nullptr, nullptr);
    if (!scaler) return;
    // Shared by all movies and kept between frames, to save allocating a whole picture each time.
    static std::vector<std::uint32_t> pixels;
    pixels.resize(std::size_t(frame.width) * std::size_t(frame.height));
    std::uint8_t* const rows[] = {reinterpret_cast<std::uint8_t*>(pixels.data())};
    const int length[] = {frame.width * 4};
    sws_scale(scaler, frame.data, frame.linesize, 0, frame.height, rows, length);
    engine::paint(shown, pixels.data());
}

// ---- For the game ----

Movie::Movie() = default;
// Defined here, where Player is complete, as deleting one requires.
Movie::~Movie() = default;

bool Movie::open(const std::string& file) {
    player = std::make_unique<Player>();
    // Has to come before open(), which already decodes and queues the first sound.
    player->gain = gain;
    if (player->open(file)) return true;
    logLine("ERROR: " + file + " is no movie that can be played");
    player.reset();
    return false;
}

void Movie::close() { player.reset(); }

// Stays true after the last frame was taken from the queue, until that frame's time is over.
bool Movie::isPlaying() const {
    return player &&
           !(player->atEnd && player->frames.empty() && player->now() >= player->lastFrame);
}

Surface Movie::picture() {
    if (!player) return {};
    // Asked once, so that decoding and choosing go by the same time.
    const double now = player->now();
    player->decodeUntil(now);
    Frame due;
    // Of several frames that are due, only the last is drawn: with frames at 0, 0.04 and 0.08 and
    // a time of 0.09, the third. When none is due, the former picture is given again.
    while (!player->frames.empty() && player->timeOf(*player->frames.front()) <= now) {
        due = std::move(player->frames.front());
        player->frames.pop_front();
    }
    if (due) player->show(*due);
    return player->shown;
}

void Movie::setGain(double wanted) {
    // Kept here as well, so that a movie opened later begins with it.
    gain = wanted;
    if (player) player->gain = gain;
}
