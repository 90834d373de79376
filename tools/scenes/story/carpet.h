#pragma once
// The mob's carpet: it comes along on every visit, just in case.

#include "../career/kit/pen.h"

// Rolled up and tied, from the middle of its foot.
void rolledCarpet(const career::Pen& pen, double length);
