#pragma once
// The hub's side of the guided tour: when each of its scenes begins, and what the player may not do
// while the trainer waits for him. The scenes are behind activities/tour_gate.h.

#include "activities/tour_gate.h"

class oCareer;

// Starts the scene whose moment has come. False: the tour has just been called off, and the hub
// does nothing more in this frame.
bool runTourTriggers(oCareer& hub);

bool tourIsOver();
bool leavingSkipsTour();  // Yes in the menu's prompt doesn't leave the career

// ---- Select, by the place of the cursor ----

bool tourAllowsMenuEntry(int entry);
bool tourAllowsDesktopIcon(int icon);
bool tourAllowsShopIcon(int icon);

// ---- Back ----

bool tourHoldsSchedule();
bool tourHoldsDesktop();
bool tourHoldsShopHub();
bool tourHoldsItemShop();  // nor can its page be turned to the bag
bool tourHoldsHealth();    // nor is anything treated

// ---- The guides screen: the trainer's welcome, and later the manuals ----

void updateGuides(oCareer& hub);
void drawGuides(oCareer& hub);

// ---- Start ----

void offerTourSkip(oCareer& hub);
void updateSkipPrompt(oCareer& hub);
void drawSkipPrompt(const oCareer& hub);
