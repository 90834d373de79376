#pragma once
// What player one sees of his own wounds: blood over his eyes, lids that close.

class oControl;

void drawInjuryView(oControl& control);
void DisplayWipePrompt(oControl& control);  // the button that wipes the blood off
