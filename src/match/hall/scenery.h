#pragma once
// What stands round the ring: the room's layers slide with the camera, and the crowd on them lives.
// data/scenery.h says how.

// The ring camera calls it once it knows what it sees.
void moveScenery();

// For a room without pictures of its own: its layers show those of the hall that it lies in.
void borrowScenery();
