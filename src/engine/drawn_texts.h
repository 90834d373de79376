#pragma once
// Which texts the window shows, and where: for tests of a screen's words and layout. A text that
// was drawn in the room or on a surface goes along with the picture of it.

#include <string>
#include <vector>

#include "engine/placing.h"

namespace drawnTexts {

struct Text {
    std::string text;  // without its markup; U+FFFC stands for a picture in the line
    Rect box;          // of its lines, as far as the clip rectangle lets them through
};

extern bool isWatched;  // false: nothing is noted

// Of the last frame, on the canvas, in the order of drawing. A text counts once with its shadow or
// outline, and also when something else has been drawn over it.
std::vector<Text> onScreen();

// ---- For the engine's own sources, while they draw on the current target ----

void noteText(std::string text, const engine::Placing& placing, const Rect& box);
// The `part` of a surface, in its pixels, fills the `area` of the placing.
void noteSurface(const engine::Texture& surface, const Rect& part, const engine::Placing& placing,
                 const Rect& area);
void forget(const engine::Texture& emptied);

}  // namespace drawnTexts
