// What every style does about the other man's punches: block them, and slip them.

#include "activities/tutorial/drills.h"
#include "engine/random.h"

namespace lesson {

// ---- Blocking ----

static bool undoPunch(oControlTutorial& control) {
    if (control.p1->state != BoxerState::punch) return false;
    control.startOver();
    if (control.tutBlock.progress < Blocks::headShots) control.ResetBothPositionsNoPlayer2();
    return true;
}

bool guardBlocks(oControlTutorial& control) {
    if (undoPunch(control)) return true;
    const bool grabs = control.p1->state == BoxerState::clinchAttempt ||
                       control.p2->state == BoxerState::clinchAttempt;
    if (!grabs || !control.tutBlock.underFire() || trainerTalks()) return false;
    say({"D_ControlTut_NoClinching"});
    control.startOver();
    control.p2->controller = Controller::passive;
    return true;
}

// Raising the guard, with nobody near. True when the set is over.
static bool workGuard(oControlTutorial& control, int& count, bool low) {
    pBoxer& player = *control.p1;
    if (count >= fewReps) {
        if (!rested(control) && player.blocking) return false;
        endSet(control);
        player.blocking = player.ducking = false;
        control.transitionTimer = control.transitionTimerInit;
        return true;
    }
    if (trainerTalks()) return false;
    const auto tip = [&] {
        return low ? LocF("D_ControlTut_BlockBodyTip", button("block"), button("duck"),
                          fewReps - count)
                   : LocF("D_ControlTut_BlockUpTip", button("block"), fewReps - count);
    };
    setToWork(control, tip());
    control.ResetBothPositionsNoPlayer2();
    if (!begins(control.wasAttacking, player.blocking && player.ducking == low)) return false;
    ++count;
    AudioSuccess();
    changeTowelBoyTip(tip());
    return false;
}

std::string blockedShotsTip(bool low, int blocked) {
    return LocF(low ? "D_ControlTut_BlockBodyShotsTip" : "D_ControlTut_BlockHeadShotsTip",
                fewReps - blocked);
}

// The partner punches; lessonCountsBlock counts. True when the set is over.
static bool takeShots(oControlTutorial& control, int blocked, bool low) {
    pBoxer &player = *control.p1, &partner = *control.p2;
    if (blocked >= fewReps) {
        if (partner.state == BoxerState::punch || partner.state == BoxerState::stunned)
            return false;
        endSet(control);
        player.ducking = partner.ducking = !low;
        player.blocking = partner.blocking = false;
        return true;
    }
    if (low) partner.ducking = true;
    if (trainerTalks()) return false;
    setToWork(control, blockedShotsTip(low, blocked));
    scoldIfHit(control);
    control.placePlayer();
    const auto punch = AttackType(chance.between(low ? leftHook : jab, rightHook));
    control.SetPlayer2ToAttack({.attackType = punch, .ducking = low});
    return false;
}

void blocks(oControlTutorial& control) {
    Blocks& drill = control.tutBlock;
    control.ResetAfterKnockdown();
    if (!drill.finish && undoPunch(control)) return;
    switch (drill.progress) {
        case 0:
            control.transitionTimer = control.transitionTimerInit;
            control.opponentAttackTimer = control.opponentAttackTimerInit;
            control.PausePlayers();
            say({"D_ControlTut_GuardUpIntro"});
            drill.progress = Blocks::highGuard;
            break;
        case Blocks::highGuard:
            if (!workGuard(control, drill.blockCount, false)) return;
            say({"D_ControlTut_BodyBlockIntro"});
            control.ResetBothPositionsNoPlayer2();
            drill.progress = Blocks::lowGuard;
            break;
        case Blocks::lowGuard:
            if (!workGuard(control, drill.duckBlockCount, true)) return;
            say({"D_ControlTut_HoldGuardIntro", "D_ControlTut_BlockHeadShotsIntro"});
            control.ResetBothPositions();
            drill.progress = Blocks::headShots;
            break;
        case Blocks::headShots:
            if (!takeShots(control, drill.blockAttacksCount, false)) return;
            say({"D_ControlTut_ProtectBodyIntro"});
            drill.progress = Blocks::bodyShots;
            break;
        case Blocks::bodyShots:
            if (!takeShots(control, drill.blockAttacksCount2, true)) return;
            say({"D_ControlTut_InsideFightingIntro"});
            return complete(drill);
        case Blocks::done:
            if (!trainerTalks()) control.ResetBothPositions();
            if (readyForNext(control)) control.state = LessonStep::inside;
    }
}

// ---- Slipping ----

bool guardSlips(oControlTutorial& control) {
    return control.tutSlipping.progress == 1 && guardAgainstPunches(control);
}

// A slip counts while the jab is on its way.
static void slipJabs(oControlTutorial& control) {
    int& count = control.tutSlipping.slipCountLeft;
    const pBoxer& player = *control.p1;
    const auto tip = [&] {
        return LocF("D_ControlTut_SlipTip", button("RightStickV"), fewReps - count);
    };
    setToWork(control, tip());
    control.placePlayer();
    control.SetPlayer2ToAttack({.attackType = jab, .atOnce = true});
    if (player.inFighting) return;
    scoldIfHit(control);
    if (player.state != BoxerState::slip) {
        control.validSlip = control.wasDodging = false;
    } else if (!control.validSlip && control.opponentAttacking && num::gt(control.p2->frame, 1) &&
               num::lt(control.distanceToOpponent, 64)) {
        ++count;
        changeTowelBoyTip(tip());
        AudioSuccess(true);
        control.validSlip = true;
    }
}

static void handOverByStyle(oControlTutorial& control) {
    const BoxingStyle style = styleOf(control);
    if (style == BoxingStyle::slick) say({"D_ControlTut_SlickToolsIntro"});
    if (style == BoxingStyle::balanced) say({"D_ControlTut_BalancedToolsIntro"});
    control.state = style == BoxingStyle::bully ? LessonStep::pushAndClinch : LessonStep::sideStep;
}

void slips(oControlTutorial& control) {
    Slips& drill = control.tutSlipping;
    if (guardSlips(control)) return;
    if (drill.progress == 0) {
        control.transitionTimer = control.transitionTimerInit;
        control.opponentAttackTimer = control.opponentAttackTimerInit;
        control.PausePlayers();
        say({"D_ControlTut_SlipsIntro", "D_ControlTut_SlipsBothSides",
             "D_ControlTut_SlipsTryEach"});
        drill.progress = 1;
    } else if (drill.finish) {
        if (readyForNext(control)) handOverByStyle(control);
    } else if (drill.slipCountLeft < fewReps) {
        if (!trainerTalks()) slipJabs(control);
    } else {
        KillTowelBoy();
        if (!rested(control)) return;
        endSet(control);
        say({"D_ControlTut_VoskLoquarre"});
        control.ResetBothPositions();
        complete(drill);
    }
}

}  // namespace lesson
