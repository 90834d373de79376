#include "career/world/skills.h"

#include "career/world_gate.h"

int SkillCap(int) { return 24; }

int SkillPointCap(int, bool) { return 24; }

int SkillBarPips(int) { return 24; }

void SkillXPApply(int) {}

void XPShowCountUp(int, double) {}

void DegradeRandomSkillpoints(int, bool, bool) {}

void DestinyRevealSkill(int) {}

void DestinyRevealAll() {}

void DestinyRoll() {}
