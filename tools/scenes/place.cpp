/*
 * Builds a room's layers and puts them together into pictures. Each frame of a layer starts as a
 * blank placed for the opening bell, is painted by the caller, cut and brought back to the
 * palette, and only then tinted, since the tint leaves the palette on purpose. Smoke and floor
 * light are read during that last step, so a later change does not reach layers already drawn. The
 * finished frames go to files through save(), or are stacked from far to near by panorama() and
 * seen(), for which depth 700 divides what lies behind the boxers from what lies before them.
 */
#include "place.h"

#include <algorithm>
#include <cmath>
#include <iostream>

// An unknown name ends the program. The reference points into the vector, so it holds only until
// the next layer is added.
SceneLayer& Place::add(std::string_view name) {
    const Scenery* found = findScenery(room, name);
    if (!found) {
        std::cerr << "data/scenery.h knows no layer " << name << " in " << room << "\n";
        std::exit(1);
    }
    layers.push_back({found, {}});
    return layers.back();
}

// The layer's place when the view's left edge is at 193: with base 0 and follows 0.5 it is 96.5,
// rounded to 97.
static int bellOffset(const Scenery& one) {
    return int(std::lround(one.base + one.follows * bellLeft));
}

Image Place::blank(const Scenery& scenery) {
    return {bellOffset(scenery) - layerOrigin, 0, layerWidth, layerHeight};
}

// From 0 at one place to 1 at another, in steps.
static double stepsBetween(int at, int from, int to) {
    // Fifths give six values, so a slope becomes bands: 30 between 0 and 100 is 1.5 fifths,
    // rounded to 2, or 0.4.
    constexpr double steps = 5;
    return std::round(steps * std::clamp(double(at - from) / (to - from), 0.0, 1.0)) / steps;
}

// The hall's light leaves the palette, which has too few dark tones of one colour for a crowd.
void Place::tint(Image& picture, const Scenery& scenery) const {
    const Scenery* floor = findScenery(room, "Floor");
    if (&scenery == floor)
        picture.change([&](int, int, Colour c) { return tinted(c, floorLight); });
    // Only what lies deeper than the floor sinks into the air, so a room with smoke needs a layer
    // called Floor.
    if (smoke.thick <= 0 || scenery.depth <= floor->depth) return;
    picture.change([&](int x, int y, Colour c) {
        constexpr double lightest = 150;  // of anybody in a crowd
        // Brightness chooses between the shaded and the lit air: 75 gives 0.5, and 150 or more the
        // full light. Light and dark thus stay apart even in thick smoke.
        const double light = std::min((0.3 * c.r + 0.59 * c.g + 0.11 * c.b) / lightest, 1.0);
        const Colour air = mixed(mixed(smoke.left.shade, smoke.left.lit, light),
                                 mixed(smoke.right.shade, smoke.right.lit, light),
                                 stepsBetween(x, ring::centreX - 70, ring::centreX + 70));
        // No smoke down to 116 above the floor line, full thickness from 62 above it.
        const double low = stepsBetween(y, ring::floorY - 116, ring::floorY - 62);
        return Colour(mixed(c, air, smoke.thick * low), c.a);
    });
}

// The camera's view begins at 30 to 296 and is at most 348 wide; nobody ever sees the rest.
void Place::finish(Image& picture, const Scenery& scenery, bool whole) {
    if (whole) return settle(picture);
    // How far the layer slides through the view for each step of the camera. With follows 0 and
    // base 0 the picture starts at -160, and columns 30 to 644 are kept; with follows 1 it moves
    // along with the camera, and 349 columns are enough.
    const double still = 1 - scenery.follows;
    const int left = picture.left + layerOrigin + int(30 * still - scenery.base);
    const int right = picture.left + layerOrigin + int(296 * still - scenery.base) + 349;
    picture.change(
        [&](int x, int, Colour c) { return x < left || x >= right ? Colour() : snapped(c); });
}

void Place::save(const std::filesystem::path& folder) const {
    for (const SceneLayer& one : layers)
        savePng(strip(one.frames), folder / room / (std::string(one.scenery->layer) + ".png"));
    if (frontRopes.width) savePng(frontRopes, folder / room / "FrontRopes.png");
    if (topLights.width) savePng(topLights, folder / room / "TopLights.png");
}

static std::vector<const SceneLayer*> farToNear(const Place& place) {
    std::vector<const SceneLayer*> order;
    for (const SceneLayer& one : place.layers) order.push_back(&one);
    // Stable, so layers of equal depth keep the order in which they were added.
    std::stable_sort(order.begin(), order.end(),
                     [](const SceneLayer* one, const SceneLayer* other) {
                         return one->scenery->depth > other->scenery->depth;
                     });
    return order;
}

Image panorama(const Place& place, int left, int top, int width, int height, int frame) {
    Image out(left, top, width, height, pal::ink);
    for (const SceneLayer* one : farToNear(place)) {
        // Layers with fewer frames start again from their first.
        const Image& picture = one->frames[std::size_t(frame) % one->frames.size()];
        if (one->scenery->depth > 700) out.draw(picture, picture.left, 0);
    }
    return out;
}

Image seen(const Place& place, const CameraView& camera, int frame,
           const std::vector<Image>& boxers) {
    // The view widens with the distance between the boxers: 48 gives a share of 0.848 and 271 x
    // 152, 200 gives the full 320 x 180.
    const double zoom = camera.distance * 0.005, share = 0.8 + 0.2 * zoom;
    const int width = int(320 * share), height = int(180 * share);
    const double y = ring::floorY - 32;
    const int left = int(std::lround(camera.x - width / 2.0));
    const int top = int(std::lround(y + height / 2.0 - 172 - camera.startY + zoom));
    Image out(left, top, width, height, pal::ink);

    const std::vector<const SceneLayer*> order = farToNear(place);
    const auto put = [&](const SceneLayer& one) {
        // The same sum as in bellOffset(), with the present left edge in place of the one at the
        // bell.
        const double x = one.scenery->base + one.scenery->follows * left;
        out.draw(one.frames[std::size_t(frame) % one.frames.size()],
                 int(std::lround(x)) - layerOrigin, 0);
    };
    for (const SceneLayer* one : order)
        if (one->scenery->depth > 700) put(*one);
    for (std::size_t i = 0; i < boxers.size(); ++i) {
        const int x = int(camera.x + (i ? 0.5 : -0.5) * camera.distance);
        out.ellipse(x, ring::floorY + 1, 16, 3.5, faded(pal::night, 0.5));
        out.draw(boxers[i], x - 48, ring::floorY - 84, 1, i > 0);
    }
    if (place.frontRopes.width) {
        out.draw(place.frontRopes, -layerOrigin, 0, 0.5);
        // A black copy with the ropes' own transparency, laid over them at 0.3, darkens the ropes
        // and nothing beside them.
        Image shade = place.frontRopes;
        shade.change([](int, int, Colour c) { return Colour(0, c.a); });
        out.draw(shade, -layerOrigin, 0, 0.3);
    }
    if (place.topLights.width) out.draw(place.topLights, -layerOrigin, 0);
    for (const SceneLayer* one : order)
        if (one->scenery->depth <= 700) put(*one);
    return out;
}
