#pragma once
// What follows from a career bout, in the order in which the level-up screen brings it about.

#include <array>

#include "data/bout.h"

// ---- When the paper comes ----

// Notes that a rival has been met. True: the trainer has written about him, or about the man whom
// everybody avoids.
bool noteRivalry();
void beginSundayAfterBout();
void bankExperience();
void examineAfterBout();  // the heart suffers, the doctor may write

using Wear = std::array<int, 7>;  // by BodyPart
Wear rollWear();
void setNextWeightLimit();

// ---- While it lies there ----

// One frame of the bar's count; each level that it passes gives a skill point. True: it is done.
bool countExperienceUp();
double shownLevelLength();  // experience from the level on the bar to the next

// ---- When the player puts it down ----

void leaveBoutBehind(BoutResult result, const Wear& wear, bool trainerHasWritten);
void prepareNextFightWeek();
