#pragma once
// A hard professional bout marks the opponent too: it costs him health, years of his career, and
// now and then the career itself. The bout is read through career/results_gate.h.

#include "data/bout.h"

double FightWarScore(const FightWar& war);  // 0 to 1
// For a score of 0.8 and more. The old and the soft go sooner.
double FightWarRetireChance(const Fighter& fighter, double score);

// For developers: what the next war is to cost him, however hard it was.
enum class WarForce { years, retire };
extern std::optional<WarForce> warDebugForce;

void FightWarApply();  // `lastBout.lastFightWar`, once
