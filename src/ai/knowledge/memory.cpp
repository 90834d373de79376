#include "ai/knowledge/memory.h"

#include "ai/career_gate.h"
#include "ai/gym_gate.h"

bool PugilistPlayerIsChamp() { return false; }
void PugilistCareerEmailsCheck() {}
void PugilistRematchEmail() {}

void PugilistMemoryApply(Mind&) {}
void PugilistMemoryStore(Mind&) {}
