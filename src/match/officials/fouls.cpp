#include "data/sounds/crowd.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/fight_sound.h"
#include "match/broadcast/commentary.h"
#include "match/flow/flow.h"
#include "match/officials/fouls_gate.h"
#include "match/officials/referee.h"

// The referee stops the action, tells who fouled, and sends both back to their marks.
static void callFoul(oControl& control, int side, bool deduction) {
    if (control.ref) deduction ? control.ref->callDeduction() : control.ref->callWarning();
    refereeTo(control, RefState::warning);
    fightSound(aCrowdMiss, 0.1);
    control.warningName = control.boxerOf(side).fighter->nameID;
    control.warningID = side;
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
    control->clinchAmount[side] = 0;
    if (!RefereeCallsFouls()) return;
    const int warnings = ++control->clinchWarnings[side];
    cue(Cue::frustration);
    callFoul(*control, side, warnings > 1);
}

// Headbutts add up over the whole bout: a warning, two deductions, then disqualification.
void checkHeadbutt(pBoxer& boxer) {
    if (boxer.scoredWarning || !RefereeCallsFouls()) return;
    boxer.scoredWarning = true;
    oControl& control = *first<oControl>();
    const int side = control.sideOf(boxer);
    if (control.headbuttTotal[side] >= 3) {
        cue(Cue::disqualification);
        return stopBout(control, side, StoppageType::disqualification);
    }
    cue(Cue::headbutt);
    if (++control.headbuttTotal[side] > 1) ++control.headbuttDeductions[side];
    callFoul(control, side, control.headbuttDeductions[side] > 0);
}
