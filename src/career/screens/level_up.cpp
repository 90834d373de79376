#include "career/screens/level_up.h"

#include "engine/fields.h"

void oLevelUp::fields(Fields& f) { f("state", state); }
