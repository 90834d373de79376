#pragma once
// When a referee has seen enough, and how he works.

class pBoxer;
class pRef;

double FacialDamagePercent(const pBoxer& boxer);  // how much of his face is used up, 0 to 100

// Both leave one question to the match: how long the flurry is, how often the cut was hit.
bool RefWillStopFlurry(const pRef& referee, const pBoxer& attacker, const pBoxer& victim);
bool DoctorWillLook(const pRef& referee, const pBoxer& boxer);

// Turns him towards his place: beside the two, and out of the picture's middle.
void RefSetNavPoints(pRef& referee, const pBoxer& one, const pBoxer& two);
// Counts when his arm comes down.
void RefCountTick(pRef& referee);
