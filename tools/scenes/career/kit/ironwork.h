#pragma once
// What cellars, factories and the frames of a gym are bolted together from.

#include "gear.h"

namespace career {

namespace stuff {
inline constexpr Tones copper = {bark, rust, amber, orange, pal::salmon};
}  // namespace stuff

// Runs straight from corner to corner, with a collar at each.
void pipe(const Pen& pen, const Points& through, double radius, const Tones& t);
void rivets(const Pen& pen, Point from, Point to, int count, const Tones& t);
void girder(const Pen& pen, double x, double y, double w, double h, const Tones& t);
// Round its middle. `reading` runs from 0 to 1, where the red begins at 0.7.
void dial(const Pen& pen, double radius, double reading);
void handWheel(const Pen& pen, double radius);  // round its middle
void warningStripes(const Pen& pen, double x, double y, double w, double h);
// Bars for a window of many panes.
void glazingBars(const Pen& pen, double w, double h, Point pane, Colour c);

}  // namespace career
