#pragma once
// When a referee has seen enough, and how he works.

class pBoxer;
class pRef;

double FacialDamagePercent(const pBoxer& boxer);  // how much of his face is used up, 0 to 100

// Whether this referee is ready to stop a flurry, or to send for the doctor. The match still checks
// the flurry's length, and how often the cut was hit.
bool RefWillStopFlurry(const pRef& referee, const pBoxer& attacker, const pBoxer& victim);
bool DoctorWillLook(const pRef& referee, const pBoxer& boxer);

// Turns the referee towards his place: beside the boxers, and out of the picture's middle.
void RefSetNavPoints(pRef& referee, const pBoxer& one, const pBoxer& two);
// The referee calls the next number of the count when his arm comes down.
void RefCountTick(pRef& referee);
