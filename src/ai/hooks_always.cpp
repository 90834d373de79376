// What holds for every boxer, with or without the advanced opponent.

#include <algorithm>

#include "ai/hooks.h"
#include "data/ladder.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "shell/session.h"

// ---- The professional whom the champions avoid is hard to beat, whatever the difficulty ----

static bool isAvoidedRun(const pBoxer& boxer) {
    return session.careerMode && fighterIsAvoided(*boxer.fighter);
}

double PugilistParryChance(pBoxer& defender) {
    return isAvoidedRun(defender) ? 1 : CPUParryChance();
}

bool PugilistParryRolled(pBoxer& defender) { return isAvoidedRun(defender); }

// ---- Breath and guard ----

double PugilistTiredPunchShare(pBoxer& boxer, AttackType, bool /*haymaker*/) {
    const double tired = boxer.maxStamina * tuning.maxStaminaThresholdBeforeRemoval;
    return num::le(boxer.stamina, tired) ? 1 : 0;
}
