#include "../families.h"
void drawLifeEvents(const Shelf&) {}
