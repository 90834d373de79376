#pragma once
// What everybody may ask of the camera.

// Shakes the picture by up to `amount` px, unless the player has switched that off; -1: 3 px.
void screenShake(double seconds, double amount);
// It sees no more than 180 rows of the room, as it does in the ring.
bool cameraIsClose();
