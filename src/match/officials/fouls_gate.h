#pragma once
// What a boxer does that the referee may punish: holding too often, and headbutts.

class pBoxer;

// After each half second of holding: too many clinches in a round are a foul.
void checkClinchCount(pBoxer& holder);
// In each frame of a headbutt that has landed: the first such frame that he sees is a foul.
void checkHeadbutt(pBoxer& boxer);
