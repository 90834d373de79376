/*
 * Runs the headbutt from its strike to its punishment, and counts clinches towards a foul.
 * headbuttState makes the volume once, waits for landedHeadbutt and passes a landed one to
 * punishHeadbutt; checkClinchCount keeps its own counts for each side. Both lead to callFoul,
 * which puts the match into backToMarks and both boxers out of action, unless a headbutt goes to
 * disqualify instead. RefereeCallsFouls gates both kinds.
 */
#include "fight/fouls.h"

#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/fight_sound.h"
#include "fight/hit_volume.h"
#include "fight/states.h"
#include "match/broadcast/commentary.h"
#include "match/control.h"
#include "match/officials/referee.h"

// The referee stops the action, tells who fouled, and sends both back to their marks.
static void callFoul(oControl& control, const pBoxer& boxer, bool deduction) {
    // The foul runs its course without a referee in the ring too; only his gestures are skipped.
    if (control.ref) {
        deduction ? control.ref->callDeduction() : control.ref->callWarning();
        control.ref->state = RefState::warning;
        control.ref->frame = 0;
    }
    fightSound(aCrowdMiss, 0.1);
    control.warningName = boxer.fighter->nameID;
    control.warningID = control.sideOf(boxer);
    // Set for a warning as well; foulCosts tells the two apart.
    control.takePoint = true;
    control.foulCosts = deduction;
    control.takePointTimer = control.takePointTimerInit;
    control.breakTimer = control.breakTimerInit;
    control.state = MatchState::backToMarks;
    control.p1->state = control.p2->state = BoxerState::inactive;
}

// The first foul for holding in a round is only a warning.
void checkClinchCount(pBoxer& holder) {
    const Ref<oControl> control = first<oControl>();
    if (!control) return;
    const int side = control->sideOf(holder);
    if (control->clinchAmount[side] <= control->clinchMaxThresh) return;
    // Cleared before the gate, so the count starts over even when fouls aren't called.
    control->clinchAmount[side] = 0;
    if (!RefereeCallsFouls()) return;
    const int warnings = ++control->clinchWarnings[side];
    cue(Cue::frustration);
    callFoul(*control, holder, warnings > 1);
}

// The bell rings, and the referee walks to him to stop the bout.
static void disqualify(oControl& control, int side) {
    for (const Ref<pBoxer> boxer : {control.p1, control.p2}) boxer->hspd = boxer->pushForce = 0;
    cue(Cue::disqualification);
    if (control.ref) {
        control.ref->state = side == 0 ? RefState::toOne : RefState::toTwo;
        control.ref->frame = 0;
    }
    fightSound(bellRound);
    control.stoppageType = StoppageType::disqualification;
    control.winner = 1 - side;
}

// Headbutts add up over the whole bout: a warning, two deductions, then disqualification.
static void punishHeadbutt(pBoxer& boxer) {
    // Set first, since headbuttState runs on and would punish the same headbutt again.
    boxer.scoredWarning = true;
    oControl& control = *first<oControl>();
    const int side = control.sideOf(boxer);
    // Tested before the count goes up: the first three headbutts bring it to 3, and the fourth
    // ends the bout.
    if (control.headbuttTotal[side] >= 3) return disqualify(control, side);
    cue(Cue::headbutt);
    if (++control.headbuttTotal[side] > 1) ++control.headbuttDeductions[side];
    callFoul(control, boxer, control.headbuttDeductions[side] > 0);
}

void headbuttState(pBoxer& boxer) {
    boxer.blocking = false;
    // A range, as the frame may step over an exact number; headbuttHitbox keeps it to one volume.
    if (!boxer.headbuttHitbox && num::ge(boxer.frame, 4) && num::lt(boxer.frame, 6)) {
        CreateHitbox(boxer, {.damage = 8,
                             .x_offset = 16.0 * boxer.facing,
                             .y_offset = 40,
                             .scale_x = 4,
                             .scale_y = 4,
                             .knockback = 4,
                             .haymaker = true,
                             .attType = straight,
                             .headbutt = true});
        boxer.headbuttHitbox = true;
    }
    if (boxer.landedHeadbutt && !boxer.scoredWarning && RefereeCallsFouls()) punishHeadbutt(boxer);
}
