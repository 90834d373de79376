#include "career/world/weight_edge.h"

int WeightEdgeZone() { return {}; }

std::array<double, 6> WeightEdgeSkillMods(const Skills&) { return {}; }

std::string OpponentWeightText() { return {}; }

void OpponentWeightUpdate() {}

void WeightEdgeTowelBoy() {}
