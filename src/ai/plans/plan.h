#pragma once
// A plan: all the figures by which one boxer fights. Rules hold no tuning of a style; they ask the
// plan. Every boxer has a copy of his own, fitted to his build.

#include "ai/plans/boxing_keys.h"
#include "ai/plans/pressure_keys.h"

class pBoxer;

// Which rules run for a plan (ai/family.h).
struct FamilyKeys {
    bool pressure = false;    // he walks his man down
    bool bully = false;       // and reviews his rounds as a bully does
    bool adaptive = false;    // he boxes or presses, as the bout asks
    bool smart = false;       // the bully's thinking twin; it never gets into the ring
    bool hurtWalkIn = false;  // hurt, he walks in instead of away
};

struct PlanRecord : FamilyKeys,
                    DistanceKeys,
                    ThinkingKeys,
                    StudyKeys,
                    StaminaKeys,
                    CardKeys,
                    DefenceKeys,
                    ComboKeys,
                    MoodKeys,
                    RopeKeys,
                    EvasionKeys,
                    KnockoutKeys,
                    TempoKeys,
                    HuntKeys,
                    FlurryKeys,
                    HaymakerKeys,
                    ShoveKeys,
                    BullyRoundKeys,
                    OwnKeys,
                    ThinkingGearKeys {};

extern const PlanRecord pugilistPlanSlick, pugilistPlanBalanced, pugilistPlanBully;
extern const PlanRecord pugilistPlanBullyHeavy;    // a heavy-set bully
extern const PlanRecord pugilistPlanBullyGlenmut;  // one who is tall as well,
extern const PlanRecord pugilistPlanGlenmut;       // and what that plan is made from
extern const PlanRecord pugilistPlanBullySmart, pugilistPlanBullyHeavySmart;

// The shared plan for his style and build.
const PlanRecord& PugilistBasePlan(const pBoxer& boxer);
// A copy for a man of his weight, whose arms are `reachAdd` px longer than usual.
PlanRecord PugilistPlanFit(const PlanRecord& shared, bool heavySet, double reachAdd);
