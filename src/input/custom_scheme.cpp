#include "input/custom_scheme.h"

#include "engine/fields.h"

void CustomScheme::fields(Fields& f) {
    f("v", v);
    f("map", map);
}
