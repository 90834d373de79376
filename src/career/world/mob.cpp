#include "career/world/mob.h"

bool MobInvolved() { return {}; }

void DarkWebEngage() {}
