// While nobody can begin a career.

#include "frontend/name_gate.h"

void NameEntryOpen() {}
