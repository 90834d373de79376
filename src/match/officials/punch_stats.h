#pragma once
// Counts punches, each at most once as thrown and once as landed, however long its hit volume
// lives.

#include "fight/attack_type.h"
#include "match/match_record.h"

void CompuPunchStarted(pBoxer& boxer);
void CompuPunchThrown(pBoxer& boxer, AttackType attackType, int hurtType);
// True when this was the punch's first landing.
bool CompuPunchLanded(pBoxer& boxer);

// ---- The whole bout ----

void CompuAddRoundTotals();         // both boxers' round joins the match controller's totals
CompuTotals CompuTotalsSnapshot();  // the totals as they stand

int CompuRoundsFought();                // the last one may have ended early
CompuTotals CompuRoundStats(int page);  // of round 1, 2...; of the whole bout for 0
