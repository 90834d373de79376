#include "ai/pressure/step.h"

bool PugilistPFStep(Mind&) { return false; }
