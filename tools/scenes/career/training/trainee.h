#pragma once
// The boxer at work outside the ring, in his tracksuit. The hood is up, so that one picture serves
// for every haircut.

#include "dyes.h"

namespace career {

// From behind, 115 high, from between his hands. `hop` is how far he is off the floor.
void skipper(const Pen& pen, double hop);

void hoodedHead(const Pen& pen, const Tones& hood);  // 14 high, round its middle, facing right
// 22 long, from the middle of its sole.
void runningShoe(const Pen& pen, Colour upper = pal::white, Colour heel = pal::fog);
// The knee or elbow between two bones of one length. `bend` 1: ahead of a limb that hangs.
Point joint(Point from, Point to, double bone, int bend);

}  // namespace career
