#pragma once
// The ring's measures in room units, the same in all ten arenas. The rules, the rooms and the
// program that draws the places take them from here, so a boxer never stands beside his canvas.

namespace ring {

struct Box {
    int left, top, right, bottom;  // right and bottom lie just outside
    constexpr int width() const { return right - left; }
    constexpr int height() const { return bottom - top; }
};

// ---- What the rules feel ----

constexpr Box mat{190, 260, 466, 305};  // oMatt: the floor, from the ropes on one side to the other
constexpr int centreX = 328, centreY = 264;  // oCentre

// Walls that nobody sees. Feet stay between the ropes above and below: y 263 to 297 is free.
constexpr Box sides[] = {{142, 200, 190, 344}, {466, 200, 514, 344}};  // oSolid
constexpr Box ropes[] = {{142, 228, 514, 260}, {142, 301, 514, 333}};  // oSolidTops

// Where feet stand at the bell and in the corners: first boxer, second boxer.
constexpr int floorY = 280;
constexpr int startX[] = {304, 352}, cornerX[] = {224, 440};

// ---- What one sees ----

// The canvas runs from its far edge to its near one, the ropes stand on its edges.
constexpr int farY = 257, farLeft = 200, farRight = 456;
constexpr int nearY = 308, nearLeft = 170, nearRight = 486;
constexpr int ropeHeights[] = {11, 20, 29, 38};  // over the canvas

}  // namespace ring
