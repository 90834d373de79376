#pragma once
// Pictures of boxers larger than in the ring: tale of the tape, weigh-in, portraits, the corner.

#include "skeleton.h"

void drawStills(const std::vector<Pose>&, const std::string& out);
