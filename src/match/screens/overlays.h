#pragma once
// All of a bout that lies over the picture of the ring.

class oControl;

void drawOverlays(oControl& control);
