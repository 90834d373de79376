#pragma once
// The backdrop of a drill or a job. The camera comes down from its top and then sees x 8 to 328
// and y 140 to 320. The score hides the middle of the upper rows and thumbs the lower corners, so
// what tells the place stands at the sides, between y 150 and 240.
//
// Its origin in assets/pictures is 168 - (x of what the camera follows + its besideX), or a part of
// the screen stays black. Both stand in match/hall/ring_camera.cpp and the room's file.

#include "../../shelf.h"

namespace career::backdrop {

constexpr int width = 336, height = 328, middle = width / 2;

// Fire, rain and snow go round in so many frames.
constexpr int frames = 4;

inline void putLoop(const Shelf& shelf, const std::string& name, Image (*draw)(int frame)) {
    shelf.put(name, width, height, frames, [&](Image& on, int frame) { on = draw(frame); });
}

}  // namespace career::backdrop
