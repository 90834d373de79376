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

    // For those who judge a layout.
    Rect ink = {};     // the part of the box that its letters reach
    double scale = 1;  // of the letters; 1: as the font has them
    double shown = 1;  // the share of its width that the clip rectangle lets through
    int font = 0;

    bool isPanel() const { return text.empty(); }
};

extern bool isWatched;  // false: nothing is noted
extern bool
    notesPanels;  // too: stretched pictures and filled shapes that hide what lies under them

// Of the last frame, on the canvas, in the order of drawing. A text counts once with its shadow or
// outline, and also when something else has been drawn over it.
std::vector<Text> onScreen();
const std::vector<Text>& withPanels();  // the same, with the panels in their turn

// ---- For the engine's own sources, while they draw on the current target ----

void noteText(Text text, const engine::Placing& placing);
void notePanel(const engine::Placing& placing, const Rect& box, double alpha);
// The `part` of a surface, in its pixels, fills the `area` of the placing.
void noteSurface(const engine::Texture& surface, const Rect& part, const engine::Placing& placing,
                 const Rect& area);
void forget(const engine::Texture& emptied);

}  // namespace drawnTexts
