#pragma once
// The boxer at work outside the ring, in his tracksuit. The hood is up, so that one picture serves
// for every haircut.

#include "../kit/pen.h"

namespace career {

// From behind, 115 high, from between his hands. `hop` is how far he is off the floor.
void skipper(const Pen& pen, double hop);

}  // namespace career
