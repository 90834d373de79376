#pragma once
// An arena: flat pictures one behind the other, which slide with the camera as data/scenery.h says.
//
// Everything is drawn in room units, as it stands at the opening bell, when the camera looks at
// the middle of the ring.

#include <string>

#include "colours.h"
#include "data/ring.h"
#include "data/scenery.h"

constexpr int bellLeft = 193;  // left edge of the camera's view at the bell

// All layers have one size and one origin, in the game too.
constexpr int layerWidth = 1000, layerHeight = 400, layerOrigin = 160;

struct SceneLayer {
    const Scenery* scenery = nullptr;
    std::vector<Image> frames;
};

// At the height of the boxers, what stands behind the ring sinks into air of the hall's own colour.
// No skin has that colour, and black hair is darker.
struct Smoke {
    double thick = 0;  // 1: nothing keeps a colour of its own
    struct Tint {
        Colour shade, lit;
    };
    Tint left{}, right = left;
};

class Place {
public:
    // With `whole`, what the camera never sees is kept as well.
    explicit Place(std::string room, bool whole = false) : room(std::move(room)), whole(whole) {}

    // Draws a layer: paint(picture, frame). Empty where nothing is painted.
    template <class Paint>
    void layer(std::string_view name, int frames, Paint paint) {
        SceneLayer& one = add(name);
        for (int i = 0; i < frames; ++i) {
            one.frames.push_back(blank(*one.scenery));
            paint(one.frames.back(), i);
            finish(one.frames.back(), *one.scenery, whole);
            tint(one.frames.back(), *one.scenery);
        }
    }
    template <class Paint>
    void layer(std::string_view name, Paint paint) {
        layer(name, 1, [&](Image& on, int) { paint(on); });
    }

    void save(const std::filesystem::path& folder) const;

    const std::string room;
    // Both are set before drawing.
    Smoke smoke;
    Colour floorLight = 0xFFFFFF;
    std::vector<SceneLayer> layers;
    Image frontRopes, topLights;  // drawn by objects of their own

private:
    SceneLayer& add(std::string_view name);
    static Image blank(const Scenery& scenery);
    void tint(Image& picture, const Scenery& scenery) const;
    // Back to the palette, and cut to what can be seen.
    static void finish(Image& picture, const Scenery& scenery, bool whole);
    bool whole;
};

// Part of a place as it stands at the bell, without ropes in front.
Image panorama(const Place& place, int left, int top, int width, int height, int frame = 0);

// ---- What the camera sees, to judge a place by ----

struct CameraView {
    double x = ring::centreX;  // the point between the boxers
    double distance = 48;      // between the boxers
    double startY = 0;         // 132 at the opening
};
Image seen(const Place& place, const CameraView& view, int frame, const std::vector<Image>& boxers);
