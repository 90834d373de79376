#include "ai/defence/cover.h"

bool PugilistSpentStep(Mind&) { return false; }
bool PugilistCoverStep(Mind&) { return false; }
