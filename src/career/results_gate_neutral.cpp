// While there is no career.

#include "career/results_gate.h"

#include "fight/boxer.h"

// Gives a bout neutral answers: no skill changes, no weight edge either way, no mob story. Only
// the reading of how hard the bout was does real work, from the counts it is handed.
std::array<double, 6> WeightEdgeSkillMods() { return {}; }
std::array<double, 6> OpponentWeightEdgeSkillMods() { return {}; }
int OpponentWeightEdgeZone() { return 0; }
WeightOffMod WeightOffMods(double) { return {}; }
bool MobActive() { return false; }

void WinStatusPro() {}
void LoseStatusPro() {}
void WinStatusBareknuckle() {}
void LoseStatusBareknuckle() {}
void DrawStatus() {}

FightWar FightWarRead(pBoxer&, int knockdowns, bool stopped, int framesFought, int framesBled) {
    FightWar war;
    war.knockdowns = knockdowns;
    // A bout of no frames counts as 0 instead of dividing by zero; 300 bleeding frames out of 1200
    // give 0.25.
    war.bleedShare = framesFought ? double(framesBled) / framesFought : 0;
    war.stopped = stopped;
    return war;
}
