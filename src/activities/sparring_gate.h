#pragma once
// What a fight asks of the gym: is it a spar, and how hard do they hit?

class pBoxer;

bool SparActive();
double SparDamageMult();  // 0.5 in a spar, else 1
// In a spar only a rocked boxer goes down. Notes whether it was a punch to the body.
bool SparRockedDown(pBoxer& struck, bool body);
