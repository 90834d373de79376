// The round in progress. The boxers fight by themselves; here somebody watches them.

#include <cmath>

#include "data/bout.h"
#include "data/ring.h"
#include "data/sounds/fight.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/ring/ring_props.h"
#include "frontend/pause_gate.h"
#include "match/broadcast/commentary.h"
#include "match/flow/flow.h"
#include "match/flow/results.h"
#include "match/flow/sparring.h"
#include "match/hall/fanman.h"
#include "match/officials/judges.h"
#include "match/officials/punch_stats.h"
#include "match/officials/referee.h"
#include "match/officials/scorecard.h"
#include "match/officials/stop_rules.h"
#include "match/tapes/reel.h"
#include "shell/fight_rules.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

static void bothInactive(oControl& control) {
    control.p1->state = control.p2->state = BoxerState::inactive;
}

// The man on the parachute comes down: both boxers make room, and wait for the end.
static void makeRoom(oControl& control) {
    // True only in the first frame, because bothInactive makes it false; so the referee gets his
    // order once.
    if (control.p1->state != BoxerState::inactive) {
        bothInactive(control);
        refereeTo(control, RefState::wavingOff);
    }
    // walkTo returns true on arrival, which ends the backward walk.
    for (int side : {0, 1})
        control.boxerOf(side).walksBackwards = !walkTo(control.boxerOf(side), ring::cornerX[side]);
}

void freezeBoxers(oControl& control) {
    for (int side : {0, 1}) {
        pBoxer& boxer = control.boxerOf(side);
        if (boxer.hspd == 0) boxer.frameSpeed = 0;
    }
}

// ---- The bell ----

static void ringOut(oControl& control) {
    // The points must be worked out before the round goes on the card.
    Calculate_Points(control);
    Score_Round(*control.scoreSystem);
    // Read before the round number goes up at the end: in round 12 of 12 this is the last, and the
    // decision follows instead of the corners.
    const bool last = control.currentRound >= control.numberOfRounds;
    refereeTo(control, RefState::breaking);
    bothInactive(control);
    if (last) {
        CompuAddRoundTotals();
        Reset_Points(control);
        control.state = MatchState::decision;
    } else {
        Score_Round_Predicted(*control.scoreSystem);
        if (control.ref) control.ref->callBackToCorner();
        control.state = MatchState::toCorners;
        for (int side : {0, 1}) control.boxerOf(side).fightIQ += control.fatigueIncrement;
        // Clinches and warnings are counted for each round afresh.
        control.clinchAmount = control.clinchWarnings = {};
    }
    FightBell(bellRound);
    // From here the number is that of the coming round, so in the break before round 12 of 12
    // CornerCPUUseItems already plans for the last one.
    ++control.currentRound;
}

// ---- The pause ----

static void listenForPause(oControl& control) {
    const int opener = pauseMenuOf();
    const auto pressed = [&](int player) {
        // While a menu is open, only the player who opened it can close it; with none open, either
        // may pause.
        return control.keys[player].keyPause && (opener < 0 || opener == player);
    };
    if (!pressed(0) && !pressed(1)) return;
    session.paused = !session.paused;
    control.pausedAmountTimer = control.pausedAmountTimerInit;
    // Closing returns here, so only an opening adds to the number of pauses.
    if (opener >= 0) return closePauseMenu();
    ++control.pausedAmount;
    openPauseMenu(pressed(0) ? 0 : 1);
}

// ---- Knockdowns ----

// In the street nobody counts.
static void streetKnockout(oControl& control, int loser) {
    // Does in one frame what otherwise takes the count and countOut, booking included, so
    // afterKnockout must not book it again.
    CompuAddRoundTotals();
    control.state = loser == 0 ? MatchState::knockedOutOne : MatchState::knockedOutTwo;
    BoxerToCutsceneUnlessDown(control.boxerOf(1 - loser));
    for (int side : {0, 1}) control.boxerOf(side).hspd = control.boxerOf(side).vspd = 0;
    control.terms = Terms::knockout;
    // The index is the side that scored the knockdown, not the side that fell.
    ++control.totalKnockdowns[1 - loser];
    control.winner = 1 - loser;
    FightBell(bellRound);
    refereeTo(control, RefState::wavingOff);
    bookResult(loser == 0 ? BoutResult::loss : BoutResult::win, control.terms);
}

static void checkKnockdown(oControl& control) {
    const auto isDown = [&](int side) { return control.boxerOf(side).state == BoxerState::down; };
    if (!isDown(0) && !isDown(1)) return;
    // If both are down at once, side 0 is the one who is counted.
    const int downed = isDown(0) ? 0 : 1;
    if (IsStreetFight()) return streetKnockout(control, downed);
    // Lets rollDeath draw once more for this fall.
    if (downed == 0) control.deathCheck = false;
    control.state = downed == 0 ? MatchState::countOne : MatchState::countTwo;
    control.boxerOf(1 - downed).state = BoxerState::inactive;
    refereeTo(control, RefState::toDowned);
    ReplayStart();
    TapeKnockdown(downed);
}

// ---- Clinches ----

static void checkClinch(oControl& control) {
    const BoxerState one = control.p1->state, two = control.p2->state;
    const bool holding = (one == BoxerState::clinchHolder && two == BoxerState::clinchHeld) ||
                         (one == BoxerState::clinchHeld && two == BoxerState::clinchHolder);
    if (!holding) {
        // A short release does not wind the timer up: let go at 100, the next clinch goes on from
        // 100; let go at 20, it starts in full.
        if (control.breakTimer <= 30) control.breakTimer = control.breakTimerInit;
        return;
    }
    // Counts only frames in which one holds the other, and breaks them apart when it reaches zero.
    if (--control.breakTimer > 0) return;
    if (control.ref) control.ref->callBreakItUp();
    control.state = MatchState::backToMarks;
    bothInactive(control);
    refereeTo(control, RefState::breaking);
    control.breakTimer = control.breakTimerInit;
}

// ---- Stoppages ----

void stopBout(oControl& control, int loser, StoppageType type) {
    for (int side : {0, 1}) control.boxerOf(side).hspd = control.boxerOf(side).pushForce = 0;
    refereeTo(control, loser == 0 ? RefState::toOne : RefState::toTwo);
    FightBell(bellRound);
    control.stoppageType = type;
    // The match state is left alone here; fight() holds everything else back while
    // FightStoppageUnderway is true.
    control.winner = 1 - loser;
}

static void throwTowel(int side) {
    if (side == 0)
        create<oTowelPlayer>(168, 261, "Instances");
    else
        create<oTowel>(490, 261, "Instances");
}

void quitBout(oControl& control, int side) {
    control.towelThrown = true;
    stopBout(control, side, StoppageType::quit);
    for (int one : {0, 1}) control.boxerOf(one).vspd = 0;
    throwTowel(side);
}

static void checkFlurry(oControl& control, int attacker) {
    const pBoxer &puncher = control.boxerOf(attacker), &victim = control.boxerOf(1 - attacker);
    // The count must be above the threshold, equal is not enough, and only then is the referee
    // asked. control.ref is used unchecked, so this may be called only after fight() has made sure
    // of him.
    if (puncher.flurryCount <= control.ref->stoppageThresh ||
        !RefWillStopFlurry(*control.ref, puncher, victim))
        return;
    cue(Cue::stoppage);
    stopBout(control, 1 - attacker, StoppageType::referee);
}

static void checkCut(oControl& control, int side) {
    const pBoxer& boxer = control.boxerOf(side);
    // Goes by the hits since the cut, which petroleum jelly sets back to zero. This too needs a
    // referee.
    if (boxer.hitCountSinceCut <= control.ref->cutCallOffAmount ||
        !DoctorWillLook(*control.ref, boxer))
        return;
    lastBout.doctorStopped = true;
    stopBout(control, side, StoppageType::doctor);
    throwTowel(side);
}

static void remarkOnBlood(oControl& control, int side) {
    // True only at exactly half: with a limit of 10, at 5 hits.
    const bool half = control.boxerOf(side).hitCountSinceCut * 2 == control.ref->cutCallOffAmount;
    if (half && !control.bloodRemarked[side]) cue(Cue::blood);
    // The flag follows the count, so the remark is made once however many frames it stays at half,
    // and can come again after a reset.
    control.bloodRemarked[side] = half;
}

// ---- All of it ----

void fight(oControl& control) {
    control.roundReached = control.currentRound;
    if (!session.paused) {
        ++control.warFightFrames;
        if (control.p2->cutOpen) ++control.warBleedFrames;
    }
    // The order of these three matters: the parachutist comes before everything, and a stoppage
    // under way comes before the bell, so a round that runs out meanwhile is not scored.
    if (exists<oFanman>()) return makeRoom(control);
    if (FightStoppageUnderway()) return;
    if (control.roundOver) return ringOut(control);

    // Must come before the test for the pause, or the key that ends it would never be heard.
    listenForPause(control);
    if (session.paused) return;
    checkKnockdown(control);
    // Everything below needs a referee, and the street has no clinch breaks or stoppages.
    if (IsStreetFight() || !control.ref) return;
    checkClinch(control);
    if (bout.stoppages) {
        checkFlurry(control, 0);
        checkFlurry(control, 1);
    }
    remarkOnBlood(control, 1);
    remarkOnBlood(control, 0);
    if (bout.doctor) {
        checkCut(control, 1);
        checkCut(control, 0);
    }
}
