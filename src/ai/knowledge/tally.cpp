#include "ai/knowledge/tally.h"

void PugilistTallyAdd(const Mind&, PugilistTally&, int) {}
int PugilistTallyTop(const PugilistTally&) { return 0; }
double PugilistShare(const PugilistTally&, int) { return 0; }
int PugilistSuspectTop(const PugilistTally&) { return -1; }
int PugilistSureTop(const PugilistTally&) { return -1; }
void PugilistTallyReview(PugilistTally&) {}
void PugilistRhythmAdd(const Mind&, PugilistRhythm&, double) {}
bool PugilistRhythmSure(const PugilistRhythm&) { return false; }
