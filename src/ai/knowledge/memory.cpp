#include "ai/career_gate.h"
#include "ai/gym_gate.h"

bool PugilistPlayerIsChamp() { return false; }
void PugilistCareerEmailsCheck() {}
void PugilistRematchEmail() {}
