#include "input/schemes.h"

int controlScheme(int) { return 4; }
