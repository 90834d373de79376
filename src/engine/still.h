#pragma once
// Something of many quads that seldom moves, such as the gamepad on the screen. As long as all of
// it stays as it was, it is shown as one picture; it looks the same.

#include <functional>

#include "engine/draw.h"

class Still {
public:
    // The drawing covers with normal blending, and draws on no surface.
    void show(const auto& drawing) { showIt(std::ref(drawing)); }  // a copy would need memory

private:
    void showIt(const std::function<void()>& drawing);

    Surface picture;
    std::size_t seen = 0;  // stands for the quads of the last frame
    bool isKept = false;   // they are on the picture
};
