#pragma once
// The pictures of panels, pads, displays and menus, one file for each family.

#include "../shelf.h"

void drawPanels(const Shelf& shelf);  // grounds, frames and bars that are stretched
void drawMarks(const Shelf& shelf);   // cursors, icons, the game's name
