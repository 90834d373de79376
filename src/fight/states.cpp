/*
 * Each frame a boxer in the free state is passed to the computer's step or, if a human has him,
 * moved and guarded by the keys.
 */
#include "fight/states.h"

#include "fight/boxer.h"
#include "fight/cpu_boxer.h"
#include "fight/punch_start.h"

void action_control(pBoxer& boxer) {
    if (boxer.state == BoxerState::free) freeState(boxer);
}

void freeState(pBoxer& boxer) {
    if (!boxer.isHuman()) return CpuFreeStep(boxer);
    boxer.hspd = boxer.keyRight - boxer.keyLeft;
    boxer.vspd = boxer.keyDown - boxer.keyUp;
    boxer.x += boxer.hspd;
    boxer.y += boxer.vspd;
    boxer.blocking = boxer.keyBlock;
    boxer.ducking = boxer.keyDuck;
    // Punches come after walking, so that a lunge's hspd replaces the walking speed and isn't
    // overwritten by it.
    if (boxer.keyJab) BoxerPunchStart(boxer, jab);
    if (boxer.keyStraight) BoxerPunchStart(boxer, straight);
}
