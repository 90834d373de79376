#pragma once
// The drills of the lesson, one frame of each. A drill lets the trainer explain, frees the player
// with a tip, counts his moves, and names the drill that follows. Nobody can fail: a wrong move is
// undone or not counted.
//
// A guard undoes what would spoil its drill, and says whether it did. It runs before the boxers
// move and again after, so that a forbidden punch never gets as far as landing.

#include "activities/tutorial/lesson.h"
#include "activities/tutorial/trainer.h"
#include "career/towel_boy_gate.h"
#include "fight/boxer.h"
#include "shell/settings.h"
#include "shell/sfx.h"

namespace lesson {

// footwork.cpp
void footwork(oControlTutorial& control);
bool guardFootwork(oControlTutorial& control);
void displays(oControlTutorial& control);
void dashes(oControlTutorial& control);

// punches.cpp
void jabs(oControlTutorial& control);
void straights(oControlTutorial& control);
void hooks(oControlTutorial& control);
void uppercuts(oControlTutorial& control);
void haymakers(oControlTutorial& control);
void bullyOverhands(oControlTutorial& control);
void balancedOverhands(oControlTutorial& control);

// close_work.cpp
void bodyWork(oControlTutorial& control);
void insideWork(oControlTutorial& control);
bool guardInsideWork(oControlTutorial& control);
void holding(oControlTutorial& control);
bool guardHolding(oControlTutorial& control);

// defence.cpp
void blocks(oControlTutorial& control);
bool guardBlocks(oControlTutorial& control);
std::string blockedShotsTip(bool low, int blocked);
void slips(oControlTutorial& control);
bool guardSlips(oControlTutorial& control);

// styles.cpp
void peekABoo(oControlTutorial& control);
void sideSteps(oControlTutorial& control);
void planting(oControlTutorial& control);

// ending.cpp
void rocked(oControlTutorial& control);
void floored(oControlTutorial& control);
void remindToGetUp(oControlTutorial& control);
void spar(oControlTutorial& control);
void closingQuestion(oControlTutorial& control);
void farewell(oControlTutorial& control);

// ---- What they have in common (drills.cpp) ----

BoxingStyle styleOf(const oControlTutorial& control);
bool& played(BoxingStyle style);  // a lesson in it was finished, on this machine
bool knowsTheBasics(const oControlTutorial& control);  // from a lesson in another style

// The player may move. Coming out of a pause, he gets the tip.
void setToWork(oControlTutorial& control, const std::string& tip);

// True once for each punch, and once for each time that a move is `held`.
bool newPunch(oControlTutorial& control);
bool begins(bool& latch, bool held);

// Counts the wait after a set down; true when it is over, and full again.
bool rested(oControlTutorial& control);
// The set is done: a word of praise, no tip, and both stand still.
void endSet(oControlTutorial& control);
// The last phase of a drill is over.
void complete(Drill& drill);
// Holds both while a finished drill waits; true when the next may begin.
bool readyForNext(oControlTutorial& control);
void skipToSpar(oControlTutorial& control);

// The trainer saw the partner's punch land.
void scoldIfHit(const oControlTutorial& control);

// A partner who goes down or is rocked would spoil the drill.
bool isShaken(const pBoxer& boxer);
void steady(pBoxer& boxer);
// Starts the try over if the partner is shaken or the player punches.
bool guardAgainstPunches(oControlTutorial& control);

}  // namespace lesson
