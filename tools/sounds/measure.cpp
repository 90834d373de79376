/*
 * Judges finished clips and brings them to a wanted loudness. Loudness rests on the power of
 * overlapping blocks, which loudness() either averages behind two gates or searches for the
 * loudest. master() uses it in a loop of measuring, scaling and limiting. measure() only reads the
 * clip and gathers peaks, loudness, attack, seam and spectrum; it needs at least one frame.
 */
#include "measure.h"

#include <algorithm>
#include <cmath>
#include <complex>

// Mean square of the weighted signal for each block, blocks of 400 ms every 100 ms.
static std::vector<double> blockPower(const Clip& clip) {
    // Rounding up and the minimum of one full length give at least four hops, so even a very short
    // clip has a block, filled up with silence.
    const size_t hop = sampleRate / 10, length = 4 * hop;
    std::vector<double> hops((std::max(clip.size(), length) + hop - 1) / hop, 0.0);
    for (const auto* side : {&clip.left, &clip.right}) {
        // These fixed numbers fit one sample rate only and don't follow sampleRate. Both filters
        // are made anew for each side, so the right starts without the left's memory.
        Biquad head = Biquad::raw(1.53512485958697, -2.69169618940638, 1.19839281085285,
                                  -1.69065929318241, 0.73248077421585);
        Biquad low = Biquad::raw(1, -2, 1, -1.99004745483398, 0.99007225036621);
        for (size_t i = 0; i < side->size(); ++i) {
            double v = low.run(head.run((*side)[i]));
            hops[i / hop] += v * v;
        }
    }
    std::vector<double> blocks;
    for (size_t i = 0; i + 4 <= hops.size(); ++i)
        blocks.push_back((hops[i] + hops[i + 1] + hops[i + 2] + hops[i + 3]) / double(length));
    return blocks;
}

double loudness(const Clip& clip, bool loudestMoment) {
    auto lufs = [](double power) { return -0.691 + 10 * std::log10(std::max(power, 1e-12)); };
    std::vector<double> blocks = blockPower(clip);
    if (loudestMoment) return lufs(*std::max_element(blocks.begin(), blocks.end()));
    auto meanAbove = [&](double gate) {
        double sum = 0;
        int count = 0;
        for (double p : blocks)
            if (lufs(p) > gate) sum += p, ++count;
        return count ? sum / count : 0;
    };
    // The first mean leaves out blocks at or below -70; the second also leaves out those 10 or
    // more under that mean. A first result of -20 sets the gate to -30. If no block passes, the
    // mean is 0 and the floor in lufs() gives about -120.7.
    return lufs(meanAbove(std::max(-70.0, lufs(meanAbove(-70)) - 10)));
}

void master(Clip& clip, double lufs, double ceilingDb, bool loop) {
    filter(clip, Biquad::highPass(25), loop);
    // Turning peaks down lowers the loudness again, so a few rounds close in on the aim.
    for (int round = 0; round < 4; ++round) {
        double missing = lufs - loudness(clip, false);
        // Round 0 never stops here, so the limiter runs at least once even if the loudness already
        // fits.
        if (round > 0 && std::abs(missing) < 0.1) break;
        // The first round may raise a very quiet clip far, later ones by 3 dB at most, so that the
        // limiter isn't driven ever harder. Lowering has no bound.
        clip.scale(fromDb(std::min(missing, round == 0 ? 80.0 : 3.0)));
        limit(clip, ceilingDb, loop);
    }
}

// A Fourier transform in place; the length must be a power of two.
static void transform(std::vector<std::complex<double>>& x) {
    size_t n = x.size();
    for (size_t i = 1, j = 0; i < n; ++i) {
        size_t bit = n >> 1;
        for (; j & bit; bit >>= 1) j ^= bit;
        j ^= bit;
        // Places swap with their bits reversed: of 8, place 1 (001) goes with 4 (100). The test
        // swaps each pair once, not back again.
        if (i < j) std::swap(x[i], x[j]);
    }
    for (size_t len = 2; len <= n; len <<= 1) {
        auto step = std::polar(1.0, -tau / double(len));
        for (size_t i = 0; i < n; i += len) {
            std::complex<double> w = 1;
            for (size_t k = 0; k < len / 2; ++k, w *= step) {
                auto a = x[i + k], b = x[i + k + len / 2] * w;
                x[i + k] = a + b, x[i + k + len / 2] = a - b;
            }
        }
    }
}

Measures measure(const Clip& clip) {
    Measures m{};
    const size_t frames = clip.size();
    m.seconds = clip.seconds();
    double peak = 0, between = 0, sum = 0;
    for (const auto* side : {&clip.left, &clip.right})
        for (size_t i = 0; i < frames; ++i) {
            peak = std::max(peak, double(std::abs((*side)[i])));
            between = std::max(between, truePeak(*side, i));
            sum += (*side)[i];
            // Counts samples, not frames, so a frame at full scale on both sides adds 2.
            m.clipped += std::abs((*side)[i]) >= 0.9999f;
        }
    m.peakDb = toDb(peak), m.truePeakDb = toDb(between), m.offset = sum / double(2 * frames);
    m.integrated = loudness(clip, false), m.momentary = loudness(clip, true);

    // Time in which the envelope climbs from a tenth to nine tenths of its first maximum.
    double level = 0, top = 0;
    std::vector<double> envelope(frames);
    for (size_t i = 0; i < frames; ++i) {
        double in = std::max(std::abs(clip.left[i]), std::abs(clip.right[i]));
        // The level jumps up at once and sinks over about 4 ms, so the zero crossings of a wave
        // don't look like gaps.
        level = std::max(in, level * std::exp(-1 / (0.004 * sampleRate)));
        envelope[i] = level, top = std::max(top, level);
    }
    size_t high = 0, low = 0;
    while (high < frames && envelope[high] < 0.9 * top) ++high;
    // Walking back from the high point finds the start of this very climb, not an earlier small
    // sound.
    for (low = high; low > 0 && envelope[low] > 0.1 * top; --low) {
    }
    m.attackMs = double(high - low) * 1000 / sampleRate;

    // Step over the seam next to the usual step round it: near 0 dB can't be heard, nor can a step
    // in silence.
    const size_t near = std::min(frames / 2, size_t(sampleRate / 20));
    double usual = 0, seam = 0;
    for (const auto* side : {&clip.left, &clip.right}) {
        for (size_t i = 1; i < near; ++i) {
            usual += std::pow((*side)[i] - (*side)[i - 1], 2);
            usual += std::pow((*side)[frames - i] - (*side)[frames - i - 1], 2);
        }
        seam = std::max(seam, double(std::abs((*side)[0] - (*side)[frames - 1])));
    }
    // The sum holds near steps from two ends of two sides, hence 4. The floor of 0.001 stops a
    // tiny step in silence from looking huge.
    m.seamDb = toDb(seam / std::max(0.001, std::sqrt(usual / double(4 * near))));

    // For real input the upper half of the 4096 results mirrors the lower, so 2049 are enough. A
    // last piece that is too short stays filled with zeros.
    std::vector<double> power(2049);
    for (size_t start = 0; start < frames; start += 4096) {
        std::vector<std::complex<double>> x(4096);
        for (size_t i = 0; i < 4096 && start + i < frames; ++i)
            x[i] = (clip.left[start + i] + clip.right[start + i]) *
                   (0.5 - 0.5 * std::cos(tau * double(i) / 4096));
        transform(x);
        for (size_t k = 0; k < power.size(); ++k) power[k] += std::norm(x[k]);
    }
    double weight = 0, moment = 0;
    // Starting at 1 leaves out the constant offset, which has no pitch. Place k stands for k *
    // sampleRate / 4096 Hz.
    for (size_t k = 1; k < power.size(); ++k)
        weight += power[k], moment += power[k] * double(k) * sampleRate / 4096;
    m.centroid = weight > 0 ? moment / weight : 0;
    // The filter changes its clip, so it works on a copy. Running it twice makes the cut below 400
    // Hz steeper, and phoneDb then tells how much loudness is lost without the lows.
    Clip small = clip;
    for (int i = 0; i < 2; ++i) filter(small, Biquad::highPass(400));
    m.phoneDb = loudness(small, true) - m.momentary;
    return m;
}
