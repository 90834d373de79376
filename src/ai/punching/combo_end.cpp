#include "ai/punching/combo_end.h"

bool PugilistCommitted(Mind&) { return false; }
bool PugilistComboExit(Mind&) { return false; }
bool PugilistChase(Mind&) { return false; }
