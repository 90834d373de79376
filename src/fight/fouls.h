#pragma once
// What the referee punishes a boxer for: holding too often, and headbutts.

class pBoxer;

// After each half second of holding: too many clinches in a round are a foul.
void checkClinchCount(pBoxer& holder);
