// While there is no career.

#include "career/hub_gate.h"

bool hubIsOpen() { return false; }
bool hubExists() { return false; }
bool hubPlaysSunday() { return false; }
void email_update() {}
void InitManuals() {}
