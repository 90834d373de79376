// While nobody records.

#include "match/tapes/reel_gate.h"

#include <cmath>
#include <string>

#include "data/palette.h"
#include "engine/clock.h"
#include "engine/screen.h"

void ReplayStart() {}
void ReplaySkip() {}
// Nothing is ever shown again here, so the fight has no replay to wait for.
bool ReplayHoldsFight() { return false; }
bool ReplayCommentaryHeld() { return false; }

void ReplayCountDraw(int number) {
    const KeepPen kept;
    pen.halign = pen.valign = Align::middle;
    // One swing takes about 31 milliseconds and goes 1 to either side, so the number trembles.
    const double x = canvasWidth / 2 + std::sin(gameClock.microseconds() * 0.0002);
    const draw::TextLook large{.xscale = 3, .yscale = 3};
    // Maroon goes first and 6 lower, so that gold lies on top.
    for (const auto& [colour, lower] : {std::pair{pal::maroon, 6}, std::pair{pal::gold, 0}}) {
        pen.colour = colour;
        draw::text(x, canvasHeight / 3 + lower, std::to_string(number), large);
    }
}

void TapeKnockdown(int) {}
bool TapeReelStart() { return false; }
bool TapeReelPlaying() { return false; }
bool TapeViewerOpens() { return false; }
