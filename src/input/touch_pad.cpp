#include "engine/binding.h"

void binding::readTouches(int) {}
