#include "ai/knowledge/habits.h"

Answers PugilistAnswers(Mind&) { return {}; }
bool PugilistAnswerHabits(Mind&) { return false; }
void PugilistStyleBlend(Mind&) {}
void PugilistStyleCredit(Mind&, bool) {}
double PugilistOppReach(Mind&) { return 42; }
bool PugilistOwnCut(Mind&) { return false; }
