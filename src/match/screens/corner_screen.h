#pragma once
// The corner between two rounds: what the trainers say, what the round was like, what is in the
// bucket.

class oControl;

void drawCorner(oControl& control);
