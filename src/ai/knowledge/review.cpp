#include "ai/knowledge/review.h"

#include "ai/hooks.h"

void PugilistUnlock(Mind&, std::string_view, std::string_view) {}
void PugilistUnlock(Mind&, std::string_view, std::initializer_list<std::string_view>) {}
void PugilistRoundReview(Mind&) {}
int PugilistWhatTheyDid(Mind&, double) { return -1; }
void PugilistAfterLandSeen(Mind&, int) {}
void PugilistRopesSeen(Mind&, int) {}
void PugilistLowReset(Mind&) {}
bool PugilistOppHurt(Mind&) { return false; }
bool PugilistOppTired(Mind&) { return false; }
bool PugilistPressing(Mind&) { return false; }
std::string PugilistCornerAdvice(pBoxer&) { return {}; }
