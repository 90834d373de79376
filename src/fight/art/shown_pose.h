#pragma once
// The pose in which a boxer is seen. Mostly it is the one that the rules gave him; but they know
// only what he does, and a picture also tells how he fares: he reels, stands open, hangs in the
// ropes. No rule ever sees it.

#include "engine/sprite.h"

class pBoxer;

struct ShownPose {
    Sprite pose;
    double frame;
    int ahead = 0;    // he is seen so far in front of his place
    double tilt = 0;  // degrees by which he hangs backwards: his feet slip from under his shoulders
};
ShownPose shownPose(pBoxer& boxer);

double loopFrame(Sprite picture);  // of one that runs by itself
