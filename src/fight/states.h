#pragma once
// What a boxer does in each of his states. His update runs action_control once a frame; his picture
// (fight/art/animation.h) ends the states that last as long as one movement.

class pBoxer;

void action_control(pBoxer& boxer);

// Standing and moving: fight/states/move.cpp
void freeState(pBoxer& boxer);
void punchState(pBoxer& boxer);
void backDashState(pBoxer& boxer);
void dashInState(pBoxer& boxer);
void overhandState(pBoxer& boxer);
void headbuttState(pBoxer& boxer);
void slipState(pBoxer& boxer);
void sideStepState(pBoxer& boxer);
void inactiveState(pBoxer& boxer);

// Being hit: fight/states/hurt.cpp
void hurtState(pBoxer& boxer);
void fallingState(pBoxer& boxer);
void downState(pBoxer& boxer);
void stunnedState(pBoxer& boxer);
void gassedState(pBoxer& boxer);

// Holding and shoving: fight/states/clinch.cpp
void clinchAttemptState(pBoxer& boxer);
void clinchHolderState(pBoxer& boxer);
void clinchHeldState(pBoxer& boxer);
void pushState(pBoxer& boxer);
void stumbleState(pBoxer& boxer);
void pushOff(pBoxer& boxer, bool costsStamina);    // ends a clinch with a shove
void breakFree(pBoxer& boxer, bool costsStamina);  // the same for the one who is held

// ---- Walking, for players and the computer ----

double walkFactor(const pBoxer& boxer);  // how fast his build and style let him go
void walkOn(pBoxer& boxer);              // one frame of it, by his speeds and his rhythm
void bob(pBoxer& boxer);                 // up and down as he walks

// ---- For the states themselves, and for the pictures that end them ----

double movementEndurance(const pBoxer& boxer);  // what a frame of moving costs of enduranceShort
void countMovement(const pBoxer& boxer);        // for his corner: he spends himself on his feet
