#pragma once
// The punches of the whole bout, and of each round (fight/punch_count.h counts them).

#include "match/match_record.h"

void CompuAddRoundTotals();         // both boxers' round joins the match controller's totals
CompuTotals CompuTotalsSnapshot();  // the totals as they stand

int CompuRoundsFought();                // the last one may have ended early
CompuTotals CompuRoundStats(int page);  // of round 1, 2...; of the whole bout for 0
