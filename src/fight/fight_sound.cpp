/*
 * Sends the boxers' sounds to TapeSound with their gain scaled by settings.SFXGain, drawing grunts
 * and footsteps from a few recordings.
 */
#include "fight/fight_sound.h"

#include "data/sounds/fight.h"
#include "engine/random.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/settings.h"

void fightSound(Sound sound, double gain, double pitch) {
    TapeSound(sound, 10, false, gain * settings.SFXGain, 0, pitch);
}

void fightSoundOnce(Sound sound, double gain, double pitch) {
    // A call that comes too soon is dropped, not queued.
    if (!sound::isPlaying(sound)) fightSound(sound, gain, pitch);
}

void playGrunt() { fightSound(fancy.oneOf({grunt1, grunt2, grunt3})); }
void playFootstep() { fightSound(fancy.oneOf({step1, step2, step3, step4, step5, step6})); }
