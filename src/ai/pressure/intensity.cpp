#include "ai/pressure/intensity.h"

bool PugilistPFOppHurt(Mind&) { return false; }
bool PugilistPFRocked(Mind&) { return false; }
bool PugilistPFHuntOff(Mind&) { return false; }
bool PugilistPFStopOK(Mind&) { return false; }
bool PugilistPFNearlyHurt(Mind&) { return false; }
bool PugilistPFLit(Mind&) { return false; }
bool PugilistPFAllOut(Mind&) { return false; }
bool PugilistPFHayLegs(Mind&) { return false; }
bool PugilistPFGoing(Mind&) { return false; }
bool PugilistPFCanThrow(Mind&) { return false; }
