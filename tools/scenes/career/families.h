#pragma once
// The pictures of the career, a file for each place or family.

#include "../shelf.h"

namespace career {

// For the folder "career".
void drawHomes(const Shelf& shelf);
void drawGyms(const Shelf& shelf);
void drawRooms(const Shelf& shelf);
void drawStreets(const Shelf& shelf);
void drawBelts(const Shelf& shelf);

}  // namespace career
