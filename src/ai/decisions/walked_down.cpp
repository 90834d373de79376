#include "ai/decisions/walked_down.h"

#include "ai/hooks.h"
#include "ai/words.h"

bool PugilistTurnDue(Mind&) { return false; }
void PugilistKeepOff(Mind&) {}
bool PugilistLaneSqueeze(Mind&) { return false; }
std::optional<Combo> PugilistBeatDefence(Mind&) { return {}; }
bool PugilistStudyRound(Mind&) { return false; }
bool PugilistJabChain(pBoxer&) { return false; }
bool PugilistChainBreak(pBoxer&, pBoxer&) { return false; }
