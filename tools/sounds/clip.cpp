/*
 * Makes repeatable random numbers and changes stereo clips in place: level, filters, room,
 * compression, limiting and fades. Both sides are treated as equally long. The steps that carry a
 * state from frame to frame take a loop flag; for a loop they go through the clip once beforehand,
 * so that the state at its end is already there at its start. A loop may not grow, while addRoom
 * lengthens any other clip for its echo. Levels are plain factors inside and decibels at the
 * edges, joined by fromDb and toDb.
 */
#include "clip.h"

#include <algorithm>
#include <cmath>
#include <deque>

double fromDb(double db) { return std::pow(10, db / 20); }
// The floor keeps silence finite: an amplitude of 0 gives -180 dB.
double toDb(double amplitude) { return 20 * std::log10(std::max(amplitude, 1e-9)); }

// The product spreads neighbouring seeds far apart, and the sum keeps seed 0 from starting at 0.
// The two dropped draws are part of the sequence: without them every seed would give other
// numbers.
Random::Random(uint64_t seed) : state(seed * 0x9E3779B97F4A7C15ull + 0x1234567ull) {
    unit(), unit();
}

uint64_t Random::next() {
    state += 0x9E3779B97F4A7C15ull;
    uint64_t z = state;
    z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9ull;
    z = (z ^ (z >> 27)) * 0x94D049BB133111EBull;
    return z ^ (z >> 31);
}

// The top 53 bits over 2 to the 53rd fill a double exactly, so the result can be 0 but never 1.
double Random::unit() { return double(next() >> 11) / 9007199254740992.0; }

// The sum of the four quarters of one number.
double Random::gauss() {
    // Each quarter is nearly even between 0 and 1, so the sum has mean 2 and variance 4 / 12.
    // Taking off 2 and multiplying by the root of 3 gives mean 0 and variance 1, with no value
    // beyond about 3.46.
    const uint64_t z = next();
    const uint64_t sum = (z & 0xffff) + (z >> 16 & 0xffff) + (z >> 32 & 0xffff) + (z >> 48);
    return (double(sum) / 65536 - 2) * 1.732;
}

uint64_t hashText(const std::string& text) {
    uint64_t hash = 1469598103934665603ull;
    // Reading the bytes as unsigned gives the same hash whether or not the platform's char has a
    // sign. Empty text returns the starting value.
    for (unsigned char c : text) hash = (hash ^ c) * 1099511628211ull;
    return hash;
}

double Clip::peak() const {
    // The tiny start value means a silent clip never returns 0, so the result can be divided by.
    float most = 1e-9f;
    for (const auto* side : {&left, &right})
        for (float v : *side) most = std::max(most, std::abs(v));
    return most;
}

void Clip::scale(double gain) {
    for (auto* side : {&left, &right})
        for (float& v : *side) v *= float(gain);
}

void Clip::makeMono() {
    for (size_t i = 0; i < size(); ++i) left[i] = right[i] = (left[i] + right[i]) * 0.5f;
}

// Cuts frames off the end while both sides together stay below 0.002, but keeps at least 480. The
// fade is measured after the cut and takes a quarter of the rest at most: 1 s left and 0.5 asked
// for gives 0.25.
void Clip::endQuietly(double seconds) {
    size_t end = size();
    while (end > 480 && std::abs(left[end - 1]) + std::abs(right[end - 1]) < 0.002f) --end;
    resize(end);
    fade(*this, 0, std::min(seconds, this->seconds() / 4));
}

// Only the coefficients change, not s1 and s2, so the pitch can move while a sound runs through.
// The tangent grows without bound towards half the sample rate, hence the clamp at 0.45 of it.
void Filter::set(double hz, double q) {
    double g = std::tan(tau / 2 * std::clamp(hz, 10.0, sampleRate * 0.45) / sampleRate);
    k = 1 / std::max(q, 0.3);
    a1 = 1 / (1 + g * (g + k));
    a2 = g * a1;
    a3 = g * a2;
}

// One step yields all three outputs: v2 is the low part, v1 the band, and the high part is what
// both leave of the input. The factor k holds the band's top at 1 for whatever q is set.
double Filter::run(double in, Mode mode) {
    double v3 = in - s2, v1 = a1 * s1 + a2 * v3, v2 = s2 + a2 * s1 + a3 * v3;
    s1 = 2 * v1 - s1;
    s2 = 2 * v2 - s2;
    return mode == Low ? v2 : mode == Band ? v1 * k : in - k * v1 - v2;
}

Biquad Biquad::raw(double b0, double b1, double b2, double a1, double a2) {
    Biquad f;
    f.b0 = b0, f.b1 = b1, f.b2 = b2, f.a1 = a1, f.a2 = a2;
    return f;
}

Biquad Biquad::peak(double hz, double q, double db) {
    // Dividing by 40 instead of 20 makes a the root of the wanted gain, as it acts once above and
    // once below the line. For 12 dB a is about 2 and the gain at hz about 4; for 0 dB the filter
    // changes nothing.
    double w = tau * hz / sampleRate, a = std::pow(10, db / 40), alpha = std::sin(w) / (2 * q),
           a0 = 1 + alpha / a;
    return raw((1 + alpha * a) / a0, -2 * std::cos(w) / a0, (1 - alpha * a) / a0,
               -2 * std::cos(w) / a0, (1 - alpha / a) / a0);
}

// One formula serves both shelves: side turns the sign of the cosine and of the two middle
// coefficients, which mirrors the curve from low to high.
static Biquad shelf(double hz, double db, double side) {
    double w = tau * hz / sampleRate, a = std::pow(10, db / 40), c = side * std::cos(w);
    double beta = 2 * std::sqrt(a) * std::sin(w) / 2 * std::sqrt(2.0),
           a0 = (a + 1) + (a - 1) * c + beta;
    return Biquad::raw(
        a * ((a + 1) - (a - 1) * c + beta) / a0, side * 2 * a * ((a - 1) - (a + 1) * c) / a0,
        a * ((a + 1) - (a - 1) * c - beta) / a0, side * -2 * ((a - 1) + (a + 1) * c) / a0,
        ((a + 1) + (a - 1) * c - beta) / a0);
}

Biquad Biquad::lowShelf(double hz, double db) { return shelf(hz, db, 1); }
Biquad Biquad::highShelf(double hz, double db) { return shelf(hz, db, -1); }

Biquad Biquad::highPass(double hz, double q) {
    double w = tau * hz / sampleRate, alpha = std::sin(w) / (2 * q), a0 = 1 + alpha,
           c = std::cos(w);
    // The three input factors add up to 0, so a constant offset is removed entirely.
    return raw((1 + c) / 2 / a0, -(1 + c) / a0, (1 + c) / 2 / a0, -2 * c / a0, (1 - alpha) / a0);
}

Biquad Biquad::lowPass(double hz, double q) {
    double w = tau * hz / sampleRate, alpha = std::sin(w) / (2 * q), a0 = 1 + alpha,
           c = std::cos(w);
    return raw((1 - c) / 2 / a0, (1 - c) / a0, (1 - c) / 2 / a0, -2 * c / a0, (1 - alpha) / a0);
}

double Biquad::run(double in) {
    double out = b0 * in + s1;
    // s1 must take the old s2 before the next line replaces it.
    s1 = b1 * in - a1 * out + s2;
    s2 = b2 * in - a2 * out;
    return out;
}

void filter(Clip& clip, const Biquad& kind, bool loop) {
    for (auto* side : {&clip.left, &clip.right}) {
        // Each side gets its own copy, so no memory leaks from left to right.
        Biquad f = kind;
        // A loop runs twice, so that its start already carries what its end leaves behind.
        if (loop)
            for (float v : *side) f.run(v);
        for (float& v : *side) v = float(f.run(v));
    }
}

void addRoom(Clip& clip, const Room& room, bool loop) {
    static constexpr double walls[8] = {1153, 1327, 1559, 1801, 2011, 2281, 2617, 2903};
    size_t dry = clip.size();
    if (!loop) clip.resize(dry + size_t((room.time + room.before) * sampleRate));
    std::array<std::vector<double>, 8> lines;
    std::array<size_t, 8> at{};
    std::array<double, 8> keep{}, dark{};
    for (int i = 0; i < 8; ++i) {
        // The lower bound on size keeps even the shortest line at 57 samples, so none is empty.
        lines[i].resize(size_t(walls[i] * std::max(room.size, 0.05)));
        // The loss per round trip is chosen so that the echo has dropped by 60 dB after room.time.
        // A line a tenth of that long keeps 0.501, and ten trips leave 0.001.
        keep[i] = std::pow(10, -3.0 * double(lines[i].size()) / (room.time * sampleRate));
    }
    double damping = std::exp(-tau * room.damp / sampleRate);
    std::vector<float> wetLeft(clip.size()), wetRight(clip.size());
    size_t before = size_t(room.before * sampleRate), frames = clip.size();
    for (int pass = loop ? 0 : 1; pass < 2; ++pass)
        for (size_t n = 0; n < frames; ++n) {
            // The room hears the clip late by before frames. With 100 frames and a delay of 30,
            // frame 10 of a loop hears frame 80; outside a loop the value frames stands for
            // silence.
            size_t from = n >= before ? n - before : loop ? n + frames - before % frames : frames;
            double inLeft = from < frames ? clip.left[from] : 0,
                   inRight = from < frames ? clip.right[from] : 0;
            double tap[8], sum = 0, l = 0, r = 0;
            for (int i = 0; i < 8; ++i) {
                // This low pass sits inside the feedback, so high notes lose more on each trip and
                // die first.
                dark[i] += (lines[i][at[i]] * keep[i] - dark[i]) * (1 - damping);
                tap[i] = dark[i];
                sum += tap[i];
            }
            for (int i = 0; i < 8; ++i) {
                (i % 2 ? r : l) += tap[i] * (i & 2 ? -1 : 1);
                // Taking a quarter of the sum from all eight mixes the lines without changing
                // their total energy: eight taps of 1 become eight of -1. Only keep and the
                // damping make the echo fade.
                lines[i][at[i]] = tap[i] - sum / 4 + (i % 2 ? inRight : inLeft) * (i & 4 ? -1 : 1);
                if (++at[i] == lines[i].size()) at[i] = 0;
            }
            wetLeft[n] = float(l), wetRight[n] = float(r);
        }
    // Mixing waits until here because both passes read the dry clip.
    for (size_t n = 0; n < frames; ++n) {
        clip.left[n] = float(clip.left[n] * room.dry + wetLeft[n] * room.wet);
        clip.right[n] = float(clip.right[n] * room.dry + wetRight[n] * room.wet);
    }
}

void saturate(Clip& clip, double drive) {
    // Dividing by tanh(drive) leaves full scale at full scale; drive must not be 0.
    for (auto* side : {&clip.left, &clip.right})
        for (float& v : *side) v = float(std::tanh(v * drive) / std::tanh(drive));
}

void compress(Clip& clip, double thresholdDb, double ratio, double attack, double release,
              bool loop) {
    double up = std::exp(-1 / (attack * sampleRate)), down = std::exp(-1 / (release * sampleRate)),
           level = 0;
    for (int pass = loop ? 0 : 1; pass < 2; ++pass)
        for (size_t i = 0; i < clip.size(); ++i) {
            // One level for both sides gives them the same gain, so the stereo image doesn't sway.
            double in = std::max(std::abs(clip.left[i]), std::abs(clip.right[i]));
            level = in + (level - in) * (in > level ? up : down);
            if (pass == 0) continue;
            double over = toDb(level) - thresholdDb;
            // For 12 dB over at a ratio of 4 the gain is -9 dB, which leaves 3 over.
            double gain = over > 0 ? fromDb(-over * (1 - 1 / ratio)) : 1;
            clip.left[i] *= float(gain), clip.right[i] *= float(gain);
        }
}

// Highest value between the samples too, by interpolation at four times the rate.
double truePeak(const std::vector<float>& side, size_t i) {
    static const auto taps = [] {
        std::array<std::array<double, 12>, 3> t{};
        for (int p = 0; p < 3; ++p)
            for (int k = 0; k < 12; ++k) {
                // The quarter steps never hit a whole number, so x is never 0 and the division
                // below holds.
                double x = k - 5 - (p + 1) / 4.0, window = 0.5 + 0.5 * std::cos(tau / 2 * x / 6.5);
                t[p][k] = std::sin(tau / 2 * x) / (tau / 2 * x) * window;
            }
        return t;
    }();
    double peak = std::abs(side[i]);
    // The sum needs five samples before i and six after; nearer to the ends only the sample itself
    // counts.
    if (i < 5 || i + 7 > side.size()) return peak;
    for (const auto& phase : taps) {
        double sum = 0;
        for (int k = 0; k < 12; ++k) sum += side[i - 5 + k] * phase[k];
        peak = std::max(peak, std::abs(sum));
    }
    return peak;
}

void limit(Clip& clip, double ceilingDb, bool loop) {
    const size_t frames = clip.size(), ahead = 72;
    const double ceiling = fromDb(ceilingDb), release = std::exp(-1 / (0.06 * sampleRate));
    if (frames == 0) return;
    std::vector<double> need(frames, 1), gain(frames);
    for (size_t i = 0; i < frames; ++i) {
        for (const auto* side : {&clip.left, &clip.right}) {
            // Between two quiet samples lies no loud peak.
            const float near = std::max(std::abs((*side)[i]), std::abs((*side)[(i + 1) % frames]));
            if (near > ceiling / 2) need[i] = std::min(need[i], ceiling / truePeak(*side, i));
        }
    }
    // The least gain of the time ahead: places of falling need wait in a row.
    std::vector<double> least(frames);
    std::deque<std::pair<size_t, double>> row;
    for (size_t i = 0, j = 0; i < frames; ++i) {
        // The row keeps rising values, so its front is the least. Of the needs 1, 0.5, 0.8 the 0.5
        // drives out the 1, and the 0.8 waits behind it.
        for (; j <= i + ahead && (loop || j < frames); ++j) {
            const double value = need[j % frames];
            while (!row.empty() && row.back().second >= value) row.pop_back();
            row.push_back({j, value});
        }
        while (row.front().first < i) row.pop_front();
        least[i] = row.front().second;
    }
    double held = 1;
    for (int pass = loop ? 0 : 1; pass < 2; ++pass)
        for (size_t i = 0; i < frames; ++i) {
            // The gain falls at once and recovers slowly. It never exceeds least[i], which the
            // mean below relies on.
            held = least[i] < held ? least[i] : least[i] + (held - least[i]) * release;
            gain[i] = held;
        }
    // The mean over the time looked ahead turns the steps into ramps that end at the peak.
    double sum = 0;
    std::vector<double> smooth(frames);
    auto past = [&](size_t i, size_t back) {
        return i >= back ? gain[i - back] : loop ? gain[(i + frames * 2 - back) % frames] : gain[0];
    };
    for (size_t k = 0; k <= ahead; ++k) sum += past(0, k);
    for (size_t i = 0; i < frames; ++i) {
        // For a peak at frame p, all 73 gains from p - 72 to p are already at or below its need,
        // so their mean is too.
        smooth[i] = sum / double(ahead + 1);
        if (i + 1 < frames) sum += gain[i + 1] - past(i, ahead);
    }
    for (size_t i = 0; i < frames; ++i)
        clip.left[i] *= float(smooth[i]), clip.right[i] *= float(smooth[i]);
}

void fade(Clip& clip, double in, double out) {
    size_t rise = std::min(clip.size(), size_t(in * sampleRate)),
           fall = std::min(clip.size(), size_t(out * sampleRate));
    for (auto* side : {&clip.left, &clip.right}) {
        for (size_t i = 0; i < rise; ++i) (*side)[i] *= float(i) / float(rise);
        for (size_t i = 0; i < fall; ++i) {
            // Counted from the end, x is 0 at the last frame, which becomes silent; the curve is
            // level at both ends of the fade.
            float x = float(i) / float(fall);
            (*side)[side->size() - 1 - i] *= x * x * (3 - 2 * x);
        }
    }
}

void wrapTail(Clip& clip, size_t loopFrames) {
    for (auto* side : {&clip.left, &clip.right})
        for (size_t i = loopFrames; i < side->size(); ++i) (*side)[i % loopFrames] += (*side)[i];
    clip.resize(loopFrames);
}
