#pragma once
// The mob's hand in a career. Whether its story still runs, MobActive(), is asked through
// career/results_gate.h.

#include "data/bout.h"

bool MobInvolved();    // it runs, and the player has done business on the dark web
void DarkWebEngage();  // he does: with each purchase there, and each stake

// In each frame. A mob that is cross may help itself to his cash once a week, and it resents a
// winner at its tables.
void mobWatchesMoney();
void MobSkimTake();   // 35 per cent
void MobDrainTake();  // all but 200

bool mobWantsLoss();  // of the bout at hand
// Pays the player for doing as he was asked, or thinks less of him.
void mobSettlesUp(BoutResult playersResult);
