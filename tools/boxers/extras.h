#pragma once
// What the game lays over a boxer: the flag on his trunks, blood.

#include "image.h"

// One flag a frame; throws std::runtime_error with the line number on a mistake.
Image drawFlags(const std::string& table);
Image drawBlood();
Image drawParryRing();  // six frames
Image drawStars();      // that a rocked man sees, in eight frames
