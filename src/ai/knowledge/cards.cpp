#include "ai/knowledge/cards.h"

double PugilistLivePoints(Mind&, const pBoxer&) { return {}; }
int PugilistLead(Mind&) { return {}; }
int PugilistStealNeed(Mind&) { return {}; }
double PugilistStealSeconds(Mind&) { return {}; }
bool PugilistAhead(Mind&) { return false; }
bool PugilistStealing(Mind&) { return false; }
bool PugilistCagey(Mind&) { return false; }
bool PugilistCageyStep(Mind&) { return false; }
bool PugilistKOChance(Mind&) { return false; }
double PugilistLandedCount(Mind&) { return {}; }
double PugilistYouLandedCount(Mind&) { return {}; }
bool PugilistLandedSince(Mind&, double, double) { return false; }
bool PugilistMyPunchLanded(Mind&) { return false; }
void PugilistMyPunchJudge(Mind&) {}
