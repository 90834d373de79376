// While nobody sees his own blood.

#include "match/screens/injury_gate.h"

void DrawInjuryView(oControl&) {}
void DisplayWipePrompt(oControl&) {}
