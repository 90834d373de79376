// Work on the partner himself: to the body, chest to chest, and in the clinch.

#include "activities/tutorial/drills.h"

namespace lesson {

// ---- Ducking, and punches to the body ----

static void workDucks(oControlTutorial& control) {
    BodyWork& drill = control.tutBody;
    pBoxer& player = *control.p1;
    if (drill.duckCount >= fewReps) {
        if (!rested(control) && player.ducking) return;
        endSet(control);
        player.ducking = false;
        say({"D_ControlTut_BodyWorkIntro", "D_ControlTut_BodyPunchesIntro"});
        control.ResetBothPositionsNoPlayer2();
        control.transitionTimer = control.transitionTimerInit;
        drill.progress = BodyWork::inTheAir;
        return;
    }
    if (trainerTalks()) return;
    const auto tip = [&](const char* key) {
        return LocF(key, button("duck"), fewReps - drill.duckCount);
    };
    setToWork(control, tip("D_ControlTut_DuckTipInitial"));
    control.ResetBothPositionsNoPlayer2();
    if (!begins(control.wasAttacking, player.ducking)) return;
    ++drill.duckCount;
    AudioSuccess();
    changeTowelBoyTip(tip("D_ControlTut_DuckTipMore"));
}

static void standApart(oControlTutorial& control, double distance) {
    control.ResetBothPositions();
    control.p2->x = control.p1->x + distance;
}

// True when the set is over.
static bool workBodyPunches(oControlTutorial& control, int& count, bool onPartner) {
    constexpr double justOutside = 33, afterwards = 36;  // any nearer is inside fighting
    if (count >= manyReps) {
        if (onPartner) standApart(control, afterwards);
        KillTowelBoy();
        control.attacksLocked = true;
        if (!rested(control)) return false;
        endSet(control);
        return true;
    }
    if (trainerTalks()) return false;
    const auto tip = [&] {
        return LocF(onPartner ? "D_ControlTut_BodyDrainTip" : "D_ControlTut_BodyPunchesTip",
                    button("duck"), manyReps - count, punchButtons());
    };
    setToWork(control, tip());
    onPartner ? standApart(control, justOutside) : control.ResetBothPositionsNoPlayer2();
    if (control.p1->inFighting || !control.p1->ducking || !newPunch(control)) return false;
    ++count;
    AudioSuccess(onPartner);
    changeTowelBoyTip(tip());
    return false;
}

void bodyWork(oControlTutorial& control) {
    BodyWork& drill = control.tutBody;
    switch (drill.progress) {
        case 0:
            control.transitionTimer = control.transitionTimerInit;
            control.PausePlayers();
            say({styleOf(control) == BoxingStyle::balanced ? "D_ControlTut_DuckIntroStepUp"
                                                           : "D_ControlTut_DuckIntro3"});
            drill.progress = BodyWork::ducks;
            break;
        case BodyWork::ducks: return workDucks(control);
        case BodyWork::inTheAir:
            if (!workBodyPunches(control, drill.bodyCount, false)) return;
            say({"D_ControlTut_BodyDangerous", "D_ControlTut_BodyDrainExplain",
                 "D_ControlTut_GotIt", "D_ControlTut_ThrowLeather"});
            drill.progress = BodyWork::onThePartner;
            break;
        case BodyWork::onThePartner:
            if (!workBodyPunches(control, drill.drainCount, true)) return;
            say({"D_ControlTut_CoverUpReminder", "D_ControlTut_BasicDefenceIntro"});
            control.ResetBothPositions();
            return complete(drill);
        case BodyWork::done:
            control.ResetBothPositions();
            if (readyForNext(control)) control.state = LessonStep::block;
    }
}

// ---- Inside fighting ----

bool guardInsideWork(oControlTutorial& control) {
    const InsideWork& drill = control.tutInside;
    if (drill.progress == InsideWork::walkIn) {
        if (drill.insideDisplay || trainerTalks() || control.p1->state != BoxerState::punch)
            return false;
    } else {
        if (drill.progress != InsideWork::punches || drill.insideCount >= manyReps ||
            !isShaken(*control.p2))
            return false;
        steady(*control.p2);
    }
    control.startOver();
    return true;
}

static void walkIn(oControlTutorial& control) {
    constexpr double chestToChest = 19;
    InsideWork& drill = control.tutInside;
    pBoxer& player = *control.p1;
    if (!drill.insideDisplay) {
        if (trainerTalks()) return;
        setToWork(control, Loc("D_ControlTut_TipHeadToOpponent"));
        drill.insideDisplay = num::lt(control.distanceToOpponent, chestToChest);
        return;
    }
    drill.insideX = player.x;
    drill.insideY = player.y;
    endSet(control);
    player.inFighting = true;
    player.ducking = false;
    say({"D_ControlTut_InsideStanceExplain", "D_ControlTut_InsidePunchesExplain",
         "D_ControlTut_InsideShotsIntro"});
    drill.progress = InsideWork::punches;
}

static void punchInside(oControlTutorial& control) {
    InsideWork& drill = control.tutInside;
    pBoxer &player = *control.p1, &partner = *control.p2;
    control.PauseAllSpeeds();
    if (drill.insideCount >= manyReps) {
        KillTowelBoy();
        control.attacksLocked = true;
        if (player.state == BoxerState::punch) return;
        endSet(control);
        say({"D_ControlTut_AdvancedFootworkIntro"});
        control.ResetBothPositions();
        return complete(drill);
    }
    if (trainerTalks()) return;
    setToWork(control, LocF("D_ControlTut_InsideShotsTipInitial", punchButtons()));
    player.x = drill.insideX;
    partner.x = drill.insideX + 20;
    player.y = partner.y = drill.insideY;
    if (!player.inFighting || !newPunch(control)) return;
    ++drill.insideCount;
    AudioSuccess(true);
    changeTowelBoyTip(
        LocF("D_ControlTut_InsideShotsTipMore", manyReps - drill.insideCount, punchButtons()));
}

void insideWork(oControlTutorial& control) {
    if (guardInsideWork(control)) return;
    switch (control.tutInside.progress) {
        case 0:
            control.PausePlayers();
            say({"D_ControlTut_GetCloseToOpponent"});
            control.tutInside.progress = InsideWork::walkIn;
            break;
        case InsideWork::walkIn: return walkIn(control);
        case InsideWork::punches: return punchInside(control);
        case InsideWork::done:
            if (readyForNext(control))
                control.state = control.p1->isHeavy() ? LessonStep::slip : LessonStep::dash;
    }
}

// ---- Pushing and holding ----

static void lockClinch(oControlTutorial& control) {
    control.p1->state = BoxerState::clinchHolder;
    control.p2->state = BoxerState::clinchHeld;
}

static bool pushes(const oControlTutorial& control) {
    return control.p1->state == BoxerState::push;
}
static bool stumbles(const oControlTutorial& control) {
    return control.p2->state == BoxerState::stumble;
}

bool guardHolding(oControlTutorial& control) {
    const Holding& drill = control.tutClinch;
    if (drill.progress == Holding::pushes) return guardAgainstPunches(control);
    if (drill.progress == Holding::clinch && !drill.clinched) {
        if (trainerTalks()) return false;
        if (!pushes(control)) return guardAgainstPunches(control);
        control.startOver();
        return true;
    }
    if (drill.progress == Holding::clinch) {
        if (pushes(control) || drill.clinchPunchCount >= manyReps) return false;
        if (isShaken(*control.p2))
            steady(*control.p2);
        else if (!trainerTalks())
            return false;
        lockClinch(control);
        return true;
    }
    if (drill.progress != Holding::breakOut || drill.finalPush ||
        control.p1->state != BoxerState::punch)
        return false;
    control.p1->state = BoxerState::clinchHolder;
    return true;
}

// A push counts when the partner has found his feet again.
static void workPushes(oControlTutorial& control) {
    Holding& drill = control.tutClinch;
    if (drill.pushCount >= fewReps) {
        KillTowelBoy();
        if (pushes(control)) return;
        endSet(control);
        say({"D_ControlTut_ClinchIntro", "D_ControlTut_ClinchTieUp"});
        control.ResetBothPositions();
        drill.progress = Holding::clinch;
        return;
    }
    if (trainerTalks()) return;
    const auto tip = [&] {
        return LocF("D_ControlTut_PushTip", button("push"), fewReps - drill.pushCount);
    };
    setToWork(control, tip());
    control.UnpausePlayer2();
    if (!control.wasDodging) {
        control.wasDodging = pushes(control) && stumbles(control);
    } else if (!stumbles(control)) {
        control.PauseAllSpeeds();
        control.ResetBothPositions();
        ++drill.pushCount;
        changeTowelBoyTip(tip());
        AudioSuccess();
        control.wasDodging = false;
    }
}

static void takeHold(oControlTutorial& control) {
    if (trainerTalks()) return;
    setToWork(control, LocF("D_ControlTut_ClinchGrabTip", button("clinch")));
    control.UnpausePlayer2();
    if (!control.wasDodging) {
        control.wasDodging = control.p1->state == BoxerState::clinchHolder &&
                             control.p2->state == BoxerState::clinchHeld;
        return;
    }
    say({"D_ControlTut_ClinchExplainSlowPace", "D_ControlTut_ClinchLandShots",
         "D_ControlTut_ClinchDigIn"});
    control.tutClinch.clinched = true;
    control.wasDodging = false;
    AudioSuccess();
    KillTowelBoy();
}

static void punchInClinch(oControlTutorial& control) {
    Holding& drill = control.tutClinch;
    if (pushes(control)) {
        say({"D_ControlTut_ClinchExitPushOff"});
        control.startOver();
        drill.clinched = false;
    } else if (drill.clinchPunchCount < manyReps) {
        const auto tip = [&] {
            return LocF("D_ControlTut_ClinchPunchesTip", manyReps - drill.clinchPunchCount,
                        punchButtons());
        };
        if (!tipShows()) showTip(tip());
        if (!newPunch(control)) return;
        ++drill.clinchPunchCount;
        AudioSuccess(true);
        changeTowelBoyTip(tip());
    } else {
        KillTowelBoy();
        control.attacksLocked = true;
        if (control.p1->state == BoxerState::punch) return;
        say({"D_ControlTut_ClinchExitInstruction"});
        lockClinch(control);
        drill.progress = Holding::breakOut;
    }
}

static void breakOut(oControlTutorial& control) {
    Holding& drill = control.tutClinch;
    if (!drill.finalPush) {
        if (trainerTalks()) return lockClinch(control);
        if (!tipShows()) showTip(LocF("D_ControlTut_ClinchBreakOutTip", button("push")));
        drill.finalPush = pushes(control) && stumbles(control);
        if (drill.finalPush) AudioSuccess();
    } else if (stumbles(control)) {
        KillTowelBoy();
        control.p1->hspd = control.p1->vspd = 0;
    } else {
        endSet(control);
        say({"D_ControlTut_DirtyTacticsWrap"});
        complete(drill);
    }
}

void holding(oControlTutorial& control) {
    Holding& drill = control.tutClinch;
    control.p2->blocking = false;
    if (guardHolding(control)) return;
    switch (drill.progress) {
        case 0:
            control.PausePlayers();
            say({"D_ControlTut_DirtyTechniquesIntro", "D_ControlTut_PushIntro"});
            control.wasDodging = false;
            drill.progress = Holding::pushes;
            break;
        case Holding::pushes: return workPushes(control);
        case Holding::clinch: return drill.clinched ? punchInClinch(control) : takeHold(control);
        case Holding::breakOut: return breakOut(control);
        case Holding::done:
            control.ResetBothPositions();
            if (readyForNext(control)) control.state = LessonStep::rocked;
    }
}

}  // namespace lesson
