#pragma once
// The mob's hand in a career. Whether its story still runs, MobActive(), is asked through
// career/results_gate.h.

bool MobInvolved();    // it runs, and the player has done business on the dark web
void DarkWebEngage();  // he does: with each purchase there, and each stake
