#pragma once
// Blood: over player one's eyes, when he fights the computer, and on both faces.

class oControl;

void bleedOverEyes(oControl& control);  // each frame; the player wipes it here too
void bleedFaces(oControl& control);

void WipeBlood(oControl& control);          // while he fights
void WipeBloodCutscene(oControl& control);  // while the other one is counted
