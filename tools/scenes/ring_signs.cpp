// The signs painted on the canvas. Each is thought of as lying in a circle of radius 1, seen from
// above with the public below; the view then presses it flat.

#include <algorithm>
#include <cmath>
#include <numbers>

#include "ring_art.h"

static double turn(double x, double y) { return std::atan2(y, x) / (2 * std::numbers::pi) + 1; }

// Distance to the nearest of `n` spokes, as a part of the way between two of them.
static double fromSpoke(double x, double y, int n) {
    const double t = (turn(x, y) + 0.25) * n;
    return std::abs(t - std::round(t)) * 2;
}

static bool inStar(double x, double y) {
    const double r = std::hypot(x, y), spoke = fromSpoke(x, y, 5);
    return r < 0.74 * 0.36 / (0.36 + 0.64 * spoke) + 0.02;
}

static bool inPeaks(double x, double y) {  // two summits, the higher one with snow
    const double high = 0.5 - 1.25 * std::abs(x + 0.14), low = 0.18 - 1.1 * std::abs(x - 0.36);
    const double up = -y;
    if (up < -0.42) return false;
    const bool snow = up > 0.12 + 0.1 * std::sin(x * 26) && up < high - 0.1;
    return (up < high && !snow) || (up < low && up < high + 0.6);
}

static bool inCrown(double x, double y) {
    const double up = -y, side = std::abs(x);
    if (side > 0.6) return false;
    if (up > -0.46 && up < -0.28) return true;  // the band
    const double tooth = std::abs(std::fmod(side / 0.3 + 1, 2) - 1);
    if (up > -0.2 && up < -0.06 + 0.52 * (1 - tooth) * (1 + 0.2 * (side < 0.15))) return true;
    for (const double at : {0.0, 0.6})  // pearls on its points
        if (std::hypot(side - at, (up - (at > 0 ? 0.52 : 0.62)) * 0.8) < 0.08) return true;
    return false;
}

static bool inDiamond(double x, double y) {  // the suit, and a smaller one cut out of it
    const double d = std::abs(x) / 0.72 + std::abs(y) / 0.8;
    return d < 1 && (d > 0.62 || d < 0.36);
}

static bool inSun(double x, double y) {  // steps round a disc, as stone masons cut it
    const double r = std::hypot(x, y);
    return r < 0.28 || (r > 0.4 && r < (fromSpoke(x, y, 8) < 0.5 ? 0.78 : 0.54));
}

bool onSign(Sign sign, double x, double y) {
    const double r = std::hypot(x, y);
    if (r > 1) return false;
    if (r > 0.86) return true;
    switch (sign) {
        case Sign::star: return inStar(x, y);
        case Sign::peaks: return inPeaks(x, y);
        case Sign::crown: return inCrown(x, y);
        case Sign::diamond: return inDiamond(x, y);
        case Sign::sun: return inSun(x, y);
        case Sign::ring: return r > 0.36 && r < 0.44;
    }
    return false;
}
