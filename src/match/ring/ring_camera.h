#pragma once
// The camera that looks into the ring.

// Shakes the picture, unless the player has switched that off.
void screenShake(double seconds, double amount);
