#include "career/computer/item_panels.h"

void DrawProductStats(double, double, double, int, bool) {}
