#pragma once
// What is heard of the two boxers, at the player's volume for effects. The fight's tape keeps it.

#include "engine/sound.h"

void fightSound(Sound sound, double gain = 1, double pitch = 1);
void fightSoundOnce(Sound sound, double gain = 1, double pitch = 1);  // not while it still plays

void playGrunt();
void playFootstep();
