/*
 * Runs one boxer through a frame: ring input if he is human, then control, hits and animation,
 * with updating and drawing halted during a pause.
 */
#include "engine/num.h"
#include "fight/art/animation.h"
#include "fight/art/painters.h"
#include "fight/boxer.h"
#include "fight/hit_volume.h"
#include "fight/states.h"
#include "shell/session.h"

void pBoxer::onUpdate() {
    if (session.paused) return;
    if (isHuman()) get_input_ring(*this, playerIndex);
    action_control(*this);
    HitManager(*this);
    animation_control(*this);
}

void pBoxer::onCollision() {}

void pBoxer::onEndUpdate() {
    // Counts only while the flag is set: from 5, the fifth call clears it.
    if (createdHitbox && --hbTimer <= 0) {
        createdHitbox = false;
        hbTimer = hbTimerInit;
    }
}

void pBoxer::onDraw() {
    if (session.paused) return;
    BoxerDrawLayers(*this);
}
