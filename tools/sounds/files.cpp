/*
 * Carries clips to and from disk: 16-bit WAV out, Ogg Vorbis out and in. Channel 0 is the left
 * side and any other the right, so a file with one channel holds the left side alone. The encoder
 * moves samples through blocks, packets and pages, and its parts are set up in order of dependence
 * and cleared in reverse. What can't be opened or encoded throws.
 */
#include "files.h"

#include <vorbis/vorbisenc.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <memory>
#include <stdexcept>

using File = std::unique_ptr<std::FILE, int (*)(std::FILE*)>;

// The holder closes the file on every way out, also when a later step throws.
static File openToWrite(const std::string& path) {
    File file(std::fopen(path.c_str(), "wb"), &std::fclose);
    if (!file) throw std::runtime_error("can't write " + path);
    return file;
}

void writeWav(const std::string& path, const Clip& clip, int channels) {
    File file = openToWrite(path);
    auto put = [&](uint32_t value, int bytes) {
        // Writes the value's first bytes in memory, which are its lowest on a little-endian
        // machine, the order WAV asks for.
        std::fwrite(&value, 1, size_t(bytes), file.get());
    };
    // Two bytes for each sample. For 100 stereo frames this is 400, and the size after RIFF is
    // 436, as 36 bytes of header follow that field.
    uint32_t data = uint32_t(clip.size() * size_t(channels) * 2);
    std::fwrite("RIFF", 1, 4, file.get()), put(36 + data, 4),
        std::fwrite("WAVEfmt ", 1, 8, file.get());
    put(16, 4), put(1, 2), put(uint32_t(channels), 2), put(sampleRate, 4),
        put(uint32_t(sampleRate * channels * 2), 4);
    put(uint32_t(channels * 2), 2), put(16, 2), std::fwrite("data", 1, 4, file.get()), put(data, 4);
    for (size_t i = 0; i < clip.size(); ++i)
        for (int c = 0; c < channels; ++c) {
            float v = std::clamp((c ? clip.right : clip.left)[i], -1.0f, 1.0f);
            // Negative values keep their sign in the low two bytes: -1 becomes -32767, stored as
            // 01 80.
            put(uint32_t(int32_t(std::lrint(v * 32767))), 2);
        }
}

void writeOgg(const std::string& path, const Clip& clip, int channels, double quality) {
    File file = openToWrite(path);
    vorbis_info info;
    vorbis_info_init(&info);
    if (vorbis_encode_init_vbr(&info, channels, sampleRate, float(quality)))
        throw std::runtime_error("no encoder for " + path);
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    vorbis_dsp_state state;
    vorbis_analysis_init(&state, &info);
    vorbis_block block;
    vorbis_block_init(&state, &block);
    ogg_stream_state stream;
    ogg_stream_init(&stream, 1);  // by chance, the same sound would be another file each time
    ogg_packet packets[3];
    vorbis_analysis_headerout(&state, &comment, &packets[0], &packets[1], &packets[2]);
    // The three headers have to come before any sound, and the flush below ends their page so that
    // sound starts on a new one.
    for (auto& p : packets) ogg_stream_packetin(&stream, &p);
    ogg_page page;
    auto write = [&] {
        std::fwrite(page.header, 1, size_t(page.header_len), file.get());
        std::fwrite(page.body, 1, size_t(page.body_len), file.get());
    };
    while (ogg_stream_flush(&stream, &page)) write();
    // The test includes the end so that an empty clip still enters once, with count 0, and the
    // stream gets closed. With 2500 frames the counts are 1024, 1024 and 452.
    for (size_t at = 0; at <= clip.size(); at += 1024) {
        size_t count = std::min<size_t>(1024, clip.size() - at);
        if (count) {
            float** buffer = vorbis_analysis_buffer(&state, int(count));
            for (int c = 0; c < channels; ++c)
                std::memcpy(buffer[c], (c ? clip.right : clip.left).data() + at,
                            count * sizeof(float));
        }
        vorbis_analysis_wrote(&state, int(count));
        // A count of 0 tells the encoder that no more comes. It has to be sent before the blocks
        // are drawn, so that the last ones are marked as the end.
        if (count && at + count == clip.size()) vorbis_analysis_wrote(&state, 0);
        ogg_packet packet;
        // One write may complete no block or several, and a block may give several packets, so
        // each stage is emptied before the next samples go in.
        while (vorbis_analysis_blockout(&state, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            while (vorbis_bitrate_flushpacket(&state, &packet)) {
                ogg_stream_packetin(&stream, &packet);
                while (ogg_stream_pageout(&stream, &page)) write();
            }
        }
        if (at + count == clip.size()) break;
    }
    while (ogg_stream_flush(&stream, &page)) write();
    ogg_stream_clear(&stream);
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&state);
    vorbis_comment_clear(&comment);
    vorbis_info_clear(&info);
}

Clip readOgg(const std::string& path, int& channels) {
    OggVorbis_File file;
    if (ov_fopen(path.c_str(), &file)) throw std::runtime_error("can't read " + path);
    channels = ov_info(&file, -1)->channels;
    Clip clip;
    float** pcm;
    int section;
    // 0 means the end and a negative count an error; either stops the loop and keeps the frames
    // read so far.
    for (long count; (count = ov_read_float(&file, &pcm, 4096, &section)) > 0;)
        for (long i = 0; i < count; ++i)
            clip.left.push_back(pcm[0][i]), clip.right.push_back(pcm[channels - 1][i]);
    ov_clear(&file);
    return clip;
}
