#include "ai/defence/guard_level.h"

void PugilistSeqLearn(Mind&, AttackType, bool) {}
bool PugilistPFGuardLevel(Mind&) { return false; }
void PugilistPFHandsUpStanding(Mind&) {}
void PugilistPFHandsUpRoll(Mind&) {}
bool PugilistBullyShell(Mind&) { return false; }
