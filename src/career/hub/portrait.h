#pragma once
// A boxer behind the ropes, at the edge of the screen. His face is above the player's thumbs.

struct Fighter;

enum class PortraitSide { left, right };  // the blue corner and the red
void drawPortrait(const Fighter& fighter, PortraitSide side);
