#pragma once
// How the player's six skills grow and fade. A skill is a SkillIndex.

int SkillCap(int skill);                      // the true one, which destiny may hide
int SkillPointCap(int skill, bool creating);  // how far the skills screen lets points be put
int SkillBarPips(int skill);                  // the cap as far as the player knows it

inline double skillPrice(double level) { return level * 100; }  // the experience to the next one
void SkillXPApply(int skill);                                   // experience becomes levels
void XPShowCountUp(int skill, double target);  // one frame of a result screen's count
// One frame of a skill's bar, which fills and rolls over once for each new level. True: it shows
// what the player has.
bool countUpSkillBar(int skill);

bool hasSkillToLose();
// Age takes from some skills and from the body; an idle day or the hospital one point at most.
void DegradeRandomSkillpoints(int count = 2, bool mail = true, bool aging = true);

void DestinyRevealSkill(int skill);  // the trainer writes where it ends
void DestinyRevealAll();
