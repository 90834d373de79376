// Where the lesson begins: walking, and a look at the displays. Later, the dashes.

#include <cmath>

#include "activities/tutorial/drills.h"
#include "engine/world.h"

namespace lesson {

// ---- Walking ----

// Who has had the lesson in another style learns only what is new in this one.
static void skipAhead(oControlTutorial& control) {
    // The style is used as the index, so the order here must match the values of BoxingStyle.
    constexpr const char* styleNames[] = {"UI_Style_Balanced", "UI_Style_Slick", "UI_Style_Bully"};
    const BoxingStyle style = styleOf(control);
    sayText(LocF("D_ControlTut_SkipAheadStyle", Loc(styleNames[int(style)])));
    control.ResetBothPositions();
    // footwork calls this only if another style was played. So a balanced boxer who hasn't played
    // slick has played bully, and he goes to the side step, as every slick boxer does.
    if (style == BoxingStyle::bully)
        control.state = LessonStep::peekABoo;
    else if (style == BoxingStyle::balanced && played(BoxingStyle::slick))
        control.state = LessonStep::balancedOverhand;
    else
        control.state = LessonStep::sideStep;
}

// One stretch of walking: where it ends, where its marker stands, and what the tip says.
struct Walk {
    double goal, near;  // he has arrived when his x is nearer than this
    double markerX;
    const char *tip, *stick;
};
// He has arrived between 392 and 440, both ends excluded: at 393 he is 23 away and done, at 392 he
// is 24 away and must go on. The marker at 400 lies inside that range.
constexpr Walk walkForward = {416, 24, 400, "D_ControlTut_TipMoveForward", "LeftStickFwd"};
constexpr Walk walkBack = {255, 16, 255, "D_ControlTut_TipMoveBack", "LeftStickBack"};

static void walk(oControlTutorial& control, const Walk& way) {
    // Arrival is tested before the trainer's talk, so one who is already there needn't wait for
    // the tip.
    if (num::lt(std::abs(control.p1->x - way.goal), way.near)) {
        endSet(control);
        // Refills the exit timer, so goesOnWith gives its whole pause before the next line.
        control.closeExit();
        ++control.tutIntro.progress;
    } else if (!trainerTalks()) {
        // Put up once for each walk; goesOnWith takes it down, and the walk back sets its own.
        if (!control.footworkMarker) control.CreateFootworkMarker(way.markerX);
        setToWork(control, LocF(way.tip, button(way.stick)));
    }
}

static void walkCorners(oControlTutorial& control) {
    Footwork& drill = control.tutIntro;
    // cornerCount serves as a switch here: 0 means that the markers are still hidden. A hidden
    // marker can't be activated, so they must be shown before any corner can count.
    if (drill.cornerCount == 0) {
        for (oTutorialMarker& marker : all<oTutorialMarker>()) marker.visible = true;
        drill.cornerCount = 1;
        return;
    }
    // One marker not yet reached is enough to make this false.
    bool everywhere = true;
    for (const oTutorialMarker& marker : all<oTutorialMarker>()) everywhere &= marker.activated;
    if (everywhere) {
        drill.progress = Footwork::cornersDone;
        KillTowelBoy();
        for (oTutorialMarker& marker : all<oTutorialMarker>()) marker.visible = false;
        AudioTrainingGameFinish(false);  // the last marker has just chimed
    } else if (!trainerTalks()) {
        setToWork(control, LocF("D_ControlTut_TipMoveCorners", button("LeftStick")));
        if (num::gt(control.p1->hspd, 0.2) || num::gt(control.p1->vspd, 0.1)) KillTowelBoy();
    }
}

// A breath after each walk; true when the trainer has gone on with this line.
static bool goesOnWith(oControlTutorial& control, const char* line) {
    // Called every frame. ExitTimer starts its count again while the trainer talks, so the pause
    // is measured from his last word: with the timer at 10, the tenth quiet frame passes.
    control.PausePlayers();
    control.ExitTimer();
    if (!control.canExit) return false;
    // Must be gone before the corners, which go through every oTutorialMarker there is.
    control.DestroyFootworkMarker();
    say({line});
    control.closeExit();
    ++control.tutIntro.progress;
    return true;
}

bool guardFootwork(oControlTutorial& control) {
    if (control.p1->state != BoxerState::punch) return false;
    // Until the walk back the partner stands out of reach, and he has to return there; from then
    // on he belongs on his own mark.
    control.tutIntro.progress < Footwork::backward ? control.ResetBothPositionsNoPlayer2()
                                                   : control.ResetBothPositions();
    // Free rather than inactive, so the player can walk on at once without a new tip.
    control.p1->state = BoxerState::free;
    return true;
}

void footwork(oControlTutorial& control) {
    Footwork& drill = control.tutIntro;
    const pBoxer& player = *control.p1;
    if (drill.finish) {
        if (!readyForNext(control)) return;
        // Brings the partner to his mark before the displays are explained.
        control.ResetBothPositions();
        control.state = LessonStep::displays;
        return;
    }
    // A frame in which a punch was undone does no more, so the jump back to the mark isn't taken
    // for progress.
    if (guardFootwork(control)) return;
    switch (drill.progress) {
        case 0:
            control.ResetBothPositionsNoPlayer2();
            control.PausePlayers();
            // Decided before the first words, so one who knows the basics hears only the line
            // about skipping.
            if (knowsTheBasics(control)) return skipAhead(control);
            say({"D_ControlTut_ListenUp", "D_ControlTut_BasicFootwork",
                 "D_ControlTut_MoveToOpponent"});
            drill.progress = Footwork::forward;
            break;
        case Footwork::forward:
            // The tip goes once he is more than 32 from his mark, when he has plainly understood
            // it.
            if (num::gt(std::abs(player.x - control.xStart[0]), 32)) KillTowelBoy();
            return walk(control, walkForward);
        case Footwork::arrived: goesOnWith(control, "D_ControlTut_MoveBack"); break;
        case Footwork::backward:
            if (num::ge(player.hspd, 0.2) || num::ge(player.vspd, 0.1)) KillTowelBoy();
            return walk(control, walkBack);
        case Footwork::returned:
            if (goesOnWith(control, "D_ControlTut_WorkCorners")) control.ResetBothPositions();
            break;
        case Footwork::corners: return walkCorners(control);
        case Footwork::cornersDone:
            // True only in the frame in which the pause ends. The progress then runs past the last
            // phase, but the finish branch above returns before the switch.
            drill.finish = goesOnWith(control, "D_ControlTut_StaminaIntro");
            break;
    }
}

// ---- The displays, which light up as the trainer names them ----

void displays(oControlTutorial& control) {
    Drill& drill = control.tutStamina1;
    if (drill.finish) {
        control.PausePlayers();
        if (trainerTalks()) return;
        control.ResetBothPositionsNoPlayer2();
        control.state = LessonStep::jab;
        return;
    }
    // Holds both on their marks every frame, as there is nothing to do here but listen.
    control.startOver();
    if (drill.progress == 0) {
        say({"D_ControlTut_HUDExplain", "D_ControlTut_HUDInjury", "D_ControlTut_HUDAction"});
        drill.progress = 1;
    } else if (!trainerTalks()) {
        complete(drill);
    }
}

// ---- Dashing ----

struct Dash {
    // The state that he is in while dashing; workDashes counts when he leaves it.
    BoxerState state;
    const char *tip, *stick;
};
constexpr Dash dashAway = {BoxerState::backDash, "D_ControlTut_DashBackTip", "RightStickBack"};
constexpr Dash dashIn = {BoxerState::dashIn, "D_ControlTut_DashFwdTip", "RightStickFwd"};

// A dash counts when it ends. True when the set is over.
static bool workDashes(oControlTutorial& control, const Dash& dash, int& count) {
    const pBoxer& player = *control.p1;
    const bool dashing = player.state == dash.state;
    // The set ends only when no dash is under way, so one begun after the last counted one isn't
    // cut off by endSet.
    if (count >= fewReps) {
        KillTowelBoy();
        if (!dashing) endSet(control);
        return !dashing;
    }
    if (trainerTalks()) return false;
    // Reads count when it is called, so the same words serve before and after a dash: with fewReps
    // at 3 and one dash done, it asks for 2 more.
    const auto tip = [&] { return LocF(dash.tip, button(dash.stick), fewReps - count); };
    if (player.state == BoxerState::inactive) showTip(tip());
    if (player.blocking) return false;
    control.UnpausePlayer1();
    if (!control.wasDodging) {
        // Between dashes he may not stray more than 64 from his mark: from a mark at 200, x 270
        // sends him back. Otherwise he could walk the distance instead of dashing it.
        if (num::gt(std::abs(player.x - control.xStart[0]), 64))
            control.ResetBothPositionsNoPlayer2();
        control.wasDodging = dashing;
    } else if (!dashing) {
        ++count;
        AudioSuccess();
        changeTowelBoyTip(tip());
        // Every dash starts from the same mark with the partner out of reach, so several in a row
        // can't carry him off.
        control.ResetBothPositionsNoPlayer2();
        control.wasDodging = false;
    }
    return false;
}

void dashes(oControlTutorial& control) {
    Dashes& drill = control.tutDodging;
    switch (drill.progress) {
        case 0:
            control.PausePlayers();
            control.ResetBothPositionsNoPlayer2();
            say({"D_ControlTut_StaminaWarningAdvanced", "D_ControlTut_StepOutOfRange"});
            drill.progress = Dashes::away;
            break;
        case Dashes::away:
            // True means that endSet has already run, so only the next line and the new positions
            // are left to do.
            if (!workDashes(control, dashAway, drill.backwardDashCount)) return;
            say({"D_ControlTut_StepIntoRange"});
            control.ResetBothPositionsNoPlayer2();
            drill.progress = Dashes::towards;
            break;
        case Dashes::towards:
            if (!workDashes(control, dashIn, drill.forwardDashCount)) return;
            say({"D_ControlTut_HeadMovementIntro"});
            control.ResetBothPositions();
            return complete(drill);
        case Dashes::done:
            // Nothing is reset here, as the phase before has already put both on their marks.
            if (readyForNext(control)) control.state = LessonStep::slip;
    }
}

}  // namespace lesson
