/*
 * Lists a place's fields with their ranges; sizes match the editor's limits.
 */
#include "input/touch_layout.h"

#include "engine/fields.h"

void TouchPlace::fields(Fields& f) {
    f("nx", nx).in(0, 1);
    f("ny", ny).in(0, 1);
    f("s", s).in(0.6, 1.8);
}
