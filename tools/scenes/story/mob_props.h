#pragma once
// What the mob's two calls have in common.

#include "../career/kit/pen.h"

// Paper, panelling and boards of the boxer's flat.
void emptyFlat(Image& on, int dado, int floor);
// It comes along just in case: rolled up and tied, from the middle of its foot.
void rolledCarpet(const career::Pen& pen, double length);
