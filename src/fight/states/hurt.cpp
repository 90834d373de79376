// Being hit, and what comes of it.

#include <cmath>

#include "activities/sparring_gate.h"
#include "data/career/body.h"
#include "data/pictures/poses.h"
#include "data/sounds/fight.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/fight_sound.h"
#include "fight/states.h"
#include "shell/session.h"

// Carries a boxer through what a blow does to him: driven back, stumbling, falling, down, or dazed
// on his feet. hurtState turns a fast shove into a stumble, and fallingState ends in hitCanvas,
// which books the knockdown and moves him to the down state. The timers live on the boxer and lose
// one per call, so these functions count on running once a frame.
static double tremble() { return 1.5 * std::sin(0.0001 * gameClock.microseconds()); }

// A hard blow drives him back so fast that he loses his feet.
void hurtState(pBoxer& boxer) {
    boxer.blocking = false;
    boxer.frameSpeed = 1;
    boxer.hspd *= 0.9;
    boxer.vspd *= 0.9;
    boxer.x -= boxer.hspd * boxer.facing;
    boxer.z = tremble();
    // The speed has already been cut: 3 comes in, 2.7 is left, and he stumbles; 2 becomes 1.8, and
    // he stays in this state.
    if (num::le(std::abs(boxer.hspd), 2)) return;
    boxer.state = BoxerState::stumble;
    boxer.frame = 0;
    // From here hspd is a direction in the ring, since stumbleState adds it without regard to
    // facing.
    boxer.hspd = 2 * boxer.opponent->facing;
    playGrunt();
    playFootstep();
}

void stumbleState(pBoxer& boxer) {
    boxer.blocking = false;
    boxer.vspd = 0;
    boxer.x += boxer.hspd;
}

static void hitCanvas(pBoxer& boxer) {
    pBoxer& opponent = *boxer.opponent;
    const Ref<pControl> control = first<pControl>();
    // The loss grows with the round: 3 in round one, 9 in round four, and 3 where there is no
    // controller.
    const bool career = session.careerMode && boxer.controller == Controller::playerOne;
    (career ? body.heartrate : boxer.heartrate) -= 2 * (control ? control->currentRound : 1) + 1;
    ++opponent.numberOfOpponentKO;
    ++opponent.fightKnockdownsScored;
    if (SparActive() && opponent.fightKnockdownsScored >= 3) boxer.pugFlashKO = true;
    if (control) ++control->numberOfTimesHitTheCanvas[control->sideOf(boxer)];
    boxer.state = BoxerState::down;
    boxer.frame = 0;
    boxer.knockoutTimer = boxer.knockoutTimerInit;
    boxer.knockdownHitCount = 0;
    fightSound(canvasHit);
    fightSound(grunt3);
}

void fallingState(pBoxer& boxer) {
    boxer.wasClinching = boxer.clinchMaster = false;
    // True on the first frame of a fall, before the countdown below; hitCanvas refills the timer
    // for the next one.
    if (boxer.knockoutTimer == boxer.knockoutTimerInit) boxer.knockdownPhoto.set(5);
    --boxer.knockoutTimer;
    boxer.rotation += (boxer.spriteKO == head_ko ? 0.1 : -0.15) * boxer.facing;
    boxer.hspd *= 0.9;
    boxer.x -= boxer.hspd * boxer.facing;
    boxer.z = tremble();
    if (boxer.knockoutTimer <= 0 || num::gt(std::abs(boxer.rotation), 20)) hitCanvas(boxer);
}

// The count and the way up belong to the match controller.
void downState(pBoxer& boxer) { boxer.rotation = boxer.hspd = 0; }

static void standDazed(pBoxer& boxer, int& timer, int timerInit) {
    boxer.vspd = 0;
    boxer.x += boxer.pushForce;
    // A timer of 1 frees him on this frame, and is refilled for the next time.
    if (--timer > 0) return;
    boxer.state = BoxerState::free;
    boxer.frameSpeed = 1;
    timer = timerInit;
}

void stunnedState(pBoxer& boxer) { standDazed(boxer, boxer.stunnedTimer, boxer.stunnedTimerInit); }

void gassedState(pBoxer& boxer) {
    boxer.blocking = false;
    standDazed(boxer, boxer.gassedTimer, boxer.gassedTimerInit);
}
