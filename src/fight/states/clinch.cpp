// Holding and shoving. The holder (his opponent's master) caught the other one; a punch out of a
// clinch ends in it again.

#include <cmath>

#include "activities/tutorial_gate.h"
#include "ai/hooks.h"
#include "data/sounds/fight.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/impact.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/difficulty.h"
#include "fight/fight_sound.h"
#include "fight/hit_volume.h"
#include "fight/human_input.h"
#include "fight/punch_start.h"
#include "fight/ring/ring_effects.h"
#include "fight/states.h"
#include "input/players.h"
#include "match/officials/fouls_gate.h"
#include "shell/session.h"

static void soundOfContact() {
    for (const Sound sound : {grunt1, step1, hit6}) fightSoundOnce(sound);
}

// ---- Reaching for him ----

static void catchOpponent(pBoxer& boxer) {
    pBoxer& held = *boxer.opponent;
    for (int i = 0; i < 6; ++i)
        create_sweat(boxer.x + fancy.real(-10, 10), boxer.y - 32, boxer.depth - 1);

    held.state = BoxerState::clinchHeld;
    // Both must stand at the same depth in the ring for the hold to look right; from here on
    // rest() keeps them close.
    held.y = boxer.y;
    held.hspd = 0;
    held.frame = 0;
    held.clinchSlaveTimer = held.clinchSlaveTimerInit;
    // The held boxer can't punch until clinchSlaveTimer has run out in clinchHeldState, which
    // gives the holder the first chance.
    held.canAttackInClinch = false;
    boxer.state = BoxerState::clinchHolder;
    boxer.frame = 0;
    for (const Ref<pBoxer> one : {Ref<pBoxer>(boxer), Ref<pBoxer>(held)}) {
        one->inFighting = one->wasClinching = true;
        // True for the holder alone.
        one->clinchMaster = one == boxer;
    }
    soundOfContact();
    fightSoundOnce(aPunchNew4, 0.2, 1.1);
    if (const Ref<pControl> control = first<pControl>())
        ++control->clinchAmount[control->sideOf(boxer)];
}

// The arms are out in these frames, for holding as for shoving.
static bool armsAreOut(const pBoxer& boxer) {
    return num::ge(boxer.frame, 1) && num::le(boxer.frame, 4);
}

// He slides on at 1.1 times his speed until the other is in reach, then stands while hspd dies
// down. Reach alone isn't enough: the catch waits for a frame with the arms out.
void clinchAttemptState(pBoxer& boxer) {
    // Lasts into the clinch: when the holder shoves himself free he passes this on to pushOff, and
    // the shove then costs him stamina.
    boxer.staminaPenalty = true;
    stepInFront(boxer, *boxer.opponent);
    if (!ShoveReaches(boxer)) {
        boxer.x += 1.1 * boxer.hspd;
        return;
    }
    boxer.hspd *= 0.8;
    if (armsAreOut(boxer)) catchOpponent(boxer);
}

void pushState(pBoxer& boxer) {
    boxer.vspd = 0;
    // Charged on each frame of the shove, whether it reaches anyone or not.
    if (boxer.staminaPenalty) {
        boxer.stamina -= 1;
        boxer.enduranceShort -= movementEndurance(boxer);
    }
    stepInFront(boxer, *boxer.opponent);
    if (!ShoveReaches(boxer)) {
        boxer.x += 0.5 * boxer.hspd * boxer.hurtFactor;
        return;
    }
    boxer.hspd *= 0.8;
    if (!armsAreOut(boxer)) return;
    pBoxer& shoved = *boxer.opponent;
    shoved.state = BoxerState::stumble;
    shoved.frame = 0;
    // Sends him off in the direction the shover faces.
    shoved.hspd = boxer.facing;
    // Shoved again at once, the other man would never find his feet.
    if (boxer.isHuman()) {
        boxer.canPush = false;
        boxer.pushCooldown = second;
    }
    RumblePulseBoxer(boxer, 1, 1, 4);
    RumblePulseBoxer(shoved, 1, 1, 4);
    soundOfContact();
}

// ---- In the clinch ----

void pushOff(pBoxer& boxer, bool costsStamina) {
    // A man who is down keeps his state; setting him free would put him back on his feet.
    if (!boxer.opponent->isDown()) {
        boxer.opponent->state = BoxerState::free;
        boxer.opponent->frame = 0;
    }
    boxer.state = BoxerState::push;
    boxer.frame = 0;
    boxer.hspd = boxer.facing;
    boxer.staminaPenalty = costsStamina;
}

void breakFree(pBoxer& boxer, bool costsStamina) {
    // Wound up again for the next clinch. Only the held boxer counts this timer down, so the
    // holder shoves with pushOff alone.
    boxer.clinchTimer = boxer.clinchTimerInit;
    pushOff(boxer, costsStamina);
}

// In a clinch a boxer stays close to the other, regains some health, and loses with the judges.
static void rest(pBoxer& boxer, double health, double points) {
    boxer.haymaker = false;
    // Beyond 20 px he is drawn towards the other at 2 px a frame, split by direction: at a
    // distance of 30 with offsets of 24 and 18, that is 1.6 across and 1.2 down. The limit also
    // keeps the division away from a distance of 0.
    const double distance = boxer.distanceToOpponent();
    const bool apart = num::gt(distance, 20);
    boxer.hspd = apart ? 2 * (boxer.opponent->x - boxer.x) / distance : 0;
    boxer.vspd = apart ? 2 * (boxer.opponent->y - boxer.y) / distance : 0;
    boxer.x += boxer.hspd;
    boxer.y += boxer.vspd;
    boxer.hitpoints += health;
    boxer.pointsShort -= points;
}

static void fightInside(pBoxer& boxer, bool mayPunch) {
    boxer.blocking = boxer.keyBlock;
    boxer.ducking = boxer.keyDuck;
    // Guarding and ducking stay open to him even while he may not punch.
    if (mayPunch) PlayerPunchInput(boxer, false);
}

// The computer pushes off now and then, and punches as often as its difficulty has it.
static void chooseInside(pBoxer& boxer, bool mayPunch) {
    // At three quarters of his stamina or less he neither shoves nor punches, and just rests in
    // the hold.
    if (num::le(boxer.stamina, 0.75 * boxer.maxStamina)) return;
    if (chance.upTo(60) == 1) return pushOff(boxer, boxer.staminaPenalty);
    if (!mayPunch || chance.real(0, 1) >= CPUClinchPunchChance()) return;
    const auto punch = AttackType(chance.upTo(attackTypes - 1));
    // PunchStart::none leaves hspd alone, so the pull from rest() would otherwise carry on into
    // the punch.
    boxer.hspd = 0;
    boxer.ducking = chance.upTo(1);
    BoxerPunchStart(boxer, punch, {.windsUp = false, .lunge = PunchStart::none});
}

static bool tutorialLetsPunch(const pBoxer& holder) {
    return holder.controller != Controller::playerOne || lessonLetsPunch(false);
}

void clinchHolderState(pBoxer& boxer) {
    // Every thirtieth frame of holding goes to the clinch count instead, with no rest and no
    // input.
    if (num::ge(++boxer.clinchHoldTimer, 30)) {
        boxer.clinchHoldTimer = 0;
        return checkClinchCount(boxer);
    }
    rest(boxer, 0.21, 0.01);
    if (boxer.isHuman()) {
        fightInside(boxer, tutorialLetsPunch(boxer));
        if (boxer.keyPush) pushOff(boxer, boxer.staminaPenalty);
    } else if (boxer.controller == Controller::computer && !PugilistClinchHold(boxer)) {
        chooseInside(boxer, true);
    }
}

void clinchHeldState(pBoxer& boxer) {
    // The holder was set free by something other than this boxer's own shove, so there is nothing
    // left to break and he is simply let go.
    if (boxer.opponent->state == BoxerState::free) {
        boxer.clinchTimer = boxer.clinchTimerInit;
        boxer.frame = 0;
        boxer.state = BoxerState::free;
        return;
    }
    // The held boxer regains less than the holder, 0.153 against 0.21 a frame, but loses only a
    // tenth of the points.
    rest(boxer, 0.153, 0.001);
    if (!boxer.canAttackInClinch && --boxer.clinchSlaveTimer <= 0) boxer.canAttackInClinch = true;
    if (boxer.isHuman()) {
        fightInside(boxer, boxer.canAttackInClinch);
        if (boxer.keyPush && !PugilistPushHeld(boxer)) breakFree(boxer, false);
    } else {
        // Returning here also skips the countdown below, so this state doesn't break the clinch by
        // time for these boxers.
        if (boxer.controller == Controller::passive || PugilistClinchHeld(boxer)) return;
        chooseInside(boxer, boxer.canAttackInClinch);
    }
    // For the rest, human or computer, the hold ends by itself when the time is up, with a shove
    // that costs no stamina.
    if (num::le(--boxer.clinchTimer, 0)) breakFree(boxer, false);
}
