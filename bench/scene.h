#pragma once
// The scenes that drawing is measured with. Every 2D library can draw them, so that ours can be
// held against others; a program for another one takes the same environment:
//
//     BENCH_SCENE    floor, sprites, fight, text or counter
//     BENCH_TINY     all in a window of 16 x 16, so that filling pixels costs nothing
//     BENCH_FRAMES   how many are measured
//     BENCH_SHOT     saves the tenth frame as a picture there, and ends

#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <string>

namespace scene {

constexpr int width = 1600, height = 900;
constexpr int sprites = 10000, layers = 8, fighters = 60, particles = 400, lines = 40, panels = 30;

inline int frame = 0;  // shown so far
inline int now = 0;    // the time that things move by

inline std::string setting(const char* name, const char* otherwise) {
    const char* value = std::getenv(name);
    return value ? value : otherwise;
}
inline const std::string name = setting("BENCH_SCENE", "fight");
inline const bool isTiny = std::getenv("BENCH_TINY");
inline const int windowWidth = isTiny ? 16 : width, windowHeight = isTiny ? 16 : height;

// ---- What moves ----

struct Thing {
    int cell;  // of the sheet, row by row
    float x, y, vx, vy, angle, spin, scale;
    unsigned char r, g, b, a;

    float xNow() const { return x + vx * float(now); }
    float yNow() const { return y + vy * float(now); }
    float angleNow() const { return angle + spin * float(now); }  // radians, clockwise
};

inline double random() {
    static long long state = 1;
    state = state * 16807 % 2147483647;
    return double(state) / 2147483647.0;
}

inline Thing thing(int cells, double angle, double spin, double scale, double more, int alpha) {
    Thing t;
    t.cell = int(random() * cells);
    t.x = float(random() * width);
    t.y = float(random() * height);
    t.vx = float(random() * 2 - 1);
    t.vy = float(random() * 2 - 1);
    t.angle = float(random() * angle);
    t.spin = float((random() * 2 - 1) * spin);
    t.scale = float(scale + random() * more);
    t.r = static_cast<unsigned char>(128 + random() * 127);
    t.g = static_cast<unsigned char>(128 + random() * 127);
    t.b = static_cast<unsigned char>(128 + random() * 127);
    t.a = static_cast<unsigned char>(alpha + random() * (255 - alpha));
    return t;
}
inline Thing sprite() { return thing(1024, 6.2831853, 0.1, 0.5, 1, 64); }
inline Thing fighter() { return thing(64, 0, 0, 5, 0, 255); }
inline Thing particle() { return thing(1, 0, 0, 1, 2, 64); }

inline double layerX(int i) { return now * (i + 1) % 33 - 32; }

inline std::string line(int i) {
    char text[64];
    std::snprintf(text, sizeof text, "Bout %02d tick %05d left hook %d", i, frame, i % 10);
    return text;
}
inline double lineX(int i) { return 40 + i / 20 * 460; }
inline double lineY(int i) { return 30 + i % 20 * 42; }

// ---- Measuring ----

inline double milliseconds(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// Where to save a picture of this frame instead of showing it.
inline const char* shot() { return frame == 10 ? std::getenv("BENCH_SHOT") : nullptr; }

// To be called when a frame has been shown. After the last one it prints the time of a frame, by
// the clock on the wall and by that of this thread, and is false.
inline bool goesOn() {
    static const int frames = std::atoi(setting("BENCH_FRAMES", "100").c_str());
    static double wall, cpu;
    if (frame == 0) std::fputs("first\n", stderr);
    now = ++frame % 100;
    if (frame == 20) {
        wall = milliseconds(CLOCK_MONOTONIC);
        cpu = milliseconds(CLOCK_THREAD_CPUTIME_ID);
    }
    if (frame < 20 + frames) return true;
    std::fprintf(stderr, "result %f %f\n", (milliseconds(CLOCK_MONOTONIC) - wall) / frames,
                 (milliseconds(CLOCK_THREAD_CPUTIME_ID) - cpu) / frames);
    return false;
}

}  // namespace scene
