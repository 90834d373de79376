// Moves that not every style has: the bully's weave; the others' side-step and planted feet.

#include "activities/tutorial/drills.h"
#include "input/schemes.h"

namespace lesson {

// ---- Peek-a-boo: he weaves until the meter is full, three times ----

constexpr int breathAfterWeave = 15;  // frames

static bool slipKeyHeld(const oControlTutorial& control) {
    return control.keys[0].keySlipUp || control.keys[0].keySlipDown;
}

// The meter gains 1 for each frame spent in the weave and loses a tenth for each frame out of it:
// 50 falls to 45, then to 40.5. From empty it takes a hundred unbroken frames to fill, and a lapse
// costs more the fuller it is.
static void weave(oControlTutorial& control) {
    PeekABoo& drill = control.tutPeek;
    // Until the stick has been let go of once, the meter does not move. Otherwise a stick still
    // held from the last weave would begin to fill the next one.
    if (!control.canSlip) {
        control.canSlip = !slipKeyHeld(control);
        return;
    }
    if (trainerTalks()) return;
    // The weaves left include the present one: phase 1 shows 3, phase 3 shows 1.
    setToWork(control, LocF("D_ControlTut_PeekABooTip", button("RightStickV"),
                            fewReps + 1 - drill.progress));
    if (control.p1->state == BoxerState::slip) {
        drill.peekCount = std::min<double>(drill.peekCount + 1, drill.full);
    } else {
        control.ResetBothPositionsNoPlayer2();
        drill.peekCount *= 0.9;
    }
}

// Runs in each frame while the meter is full. The meter stays at 100 until the pause is over,
// which is what keeps bringing peekABoo() back here. From a timer of 15, fourteen calls return
// early and the fifteenth goes on.
static void endWeave(oControlTutorial& control) {
    PeekABoo& drill = control.tutPeek;
    // Must be read before `progress` goes up: the last weave ends in phase 3, and `progress`
    // leaves here as 4.
    const bool last = drill.progress == fewReps;
    control.canSlip = false;
    control.PausePlayers();
    control.ResetBothPositionsNoPlayer2();
    if (last) KillTowelBoy();
    // After the second weave he must also let go of the stick. The timer may run below zero
    // meanwhile, which still passes the test.
    if (--control.transitionTimer > 0 || (drill.progress == 2 && slipKeyHeld(control))) return;
    AudioTrainingGameFinish();
    drill.peekCount = 0;
    control.transitionTimer = breathAfterWeave;
    ++drill.progress;
    drill.finish = last;
}

void peekABoo(oControlTutorial& control) {
    PeekABoo& drill = control.tutPeek;
    if (drill.progress == 0) {
        // Other drills use the same timer, so it is set here and not taken as they left it.
        control.transitionTimer = breathAfterWeave;
        control.PausePlayers();
        control.ResetBothPositionsNoPlayer2();
        say({"D_ControlTut_PeekABooIntro"});
        sayText(LocF("D_ControlTut_PeekABooExplain", buttonInLine("RightStickV")));
        say({"D_ControlTut_PeekABooDrill"});
        control.canSlip = false;
        drill.progress = 1;
    } else if (!drill.finish) {
        control.p1->stamina = 100;
        num::lt(drill.peekCount, drill.full) ? weave(control) : endWeave(control);
    } else {
        control.PausePlayers();
        if (!trainerTalks()) control.state = LessonStep::haymaker;
    }
}

// ---- The side-step ----

static std::string sideStepTip(int left) {
    if (ControlSchemeIsCustom())
        return LocF("D_ControlTut_SidestepTipDpad", button("sideStepV"), left);
    if (controlScheme(0) == Scheme::classic)
        return LocF("D_ControlTut_SidestepTipDpad", button("dpadV"), left);
    return LocF("D_ControlTut_SidestepTipStick", button("plant"), button("RightStickV"), left);
}

// Only the attempt is lost. The steps already counted stay, while the partner's count and the wait
// before his punch start again from their full values.
static void failSideStep(oControlTutorial& control, const char* line) {
    AudioFail();
    say({line});
    control.startOver();
    control.wasDodging = false;
    control.opponentAttackTimer = control.opponentAttackTimerInit;
    control.attackTimer = control.attackTimerInit;
}

// One attempt runs over many calls. First the player must stand free while the partner counts
// down, then a side-step sets `wasDodging`, and the step counts in the first later frame in which
// he is neither stepping nor hurt.
static void stepAside(oControlTutorial& control) {
    constexpr int tooEarly = 22;  // on the partner's count: a sixth of a second before the beep
    int& count = control.tutSidestep.stepCount;
    const pBoxer& player = *control.p1;
    if (player.state == BoxerState::inactive && !tipShows()) showTip(sideStepTip(fewReps - count));
    control.SetPlayer2ToAttack({.attackType = straight, .delay = 7});
    scoldIfHit(control);
    if (!control.wasDodging) {
        control.UnpausePlayer1();
        // At 2 a frame, 22 leaves eleven frames. Up to that point any state but free fails the
        // attempt; below it, a step is accepted.
        if (control.opponentAttackTimer >= tooEarly) {
            control.placePlayer();
            if (player.state != BoxerState::free)
                return failSideStep(control, "D_ControlTut_WaitForAttack");
        }
        // The latch makes a step of many frames count once, at its end.
        control.wasDodging = player.state == BoxerState::sideStep;
    } else if (player.state == BoxerState::hurt) {
        // Has to come before the next test: a hurt player is not side-stepping either and would be
        // given the step.
        failSideStep(control, "D_ControlTut_AlmostKeepTrying");
    } else if (player.state != BoxerState::sideStep) {
        ++count;
        AudioSuccess(true);
        changeTowelBoyTip(sideStepTip(fewReps - count));
        control.ResetBothPositions();
        control.wasDodging = false;
    }
}

void sideSteps(oControlTutorial& control) {
    SideSteps& drill = control.tutSidestep;
    if (drill.progress == 0) {
        control.opponentAttackTimer = control.opponentAttackTimerInit;
        control.startOver();
        say({"D_ControlTut_SideStepIntro"});
        // `finish` is asked before the count below, because `stepCount` stays at three and would
        // lead into the closing branch again.
        drill.progress = 1;
    } else if (drill.finish) {
        if (readyForNext(control)) control.state = LessonStep::plantAndLean;
    } else if (drill.stepCount < fewReps) {
        trainerTalks() ? control.startOver() : stepAside(control);
    } else {
        KillTowelBoy();
        if (control.p1->state == BoxerState::sideStep) return;
        endSet(control);
        say({"D_ControlTut_PlantFeetLeanIntro"});
        control.ResetBothPositionsNoPlayer2();
        complete(drill);
    }
}

// ---- Planted feet. Each phase says whether the player has something to do in it ----

constexpr double fullLean = 0.85;

// True means that the player has something to do, and planting() then lets him move. Once his feet
// are planted the answer is false, so that he is held while the next lines are read.
static bool plant(oControlTutorial& control) {
    if (trainerTalks()) return false;
    if (!control.p1->planting) {
        if (control.p1->state == BoxerState::inactive)
            showTip(LocF("D_ControlTut_PlantFeetTip", button("plant")));
        return true;
    }
    sayText(LocF("D_ControlTut_PlantFeetHoldWarning", buttonInLine("plant")));
    say({"D_ControlTut_LeanAllTheWayBack"});
    KillTowelBoy();
    control.tutPlant.progress = Planting::leanBack;
    return false;
}

static bool lean(oControlTutorial& control, bool back) {
    pBoxer& player = *control.p1;
    if (trainerTalks()) {
        KillTowelBoy();
        // While the trainer talks the lean is held away from its goal: upright before leaning
        // back, fully back before leaning forward. So he has to make the whole movement himself.
        player.lean = back ? 0 : -1;
        return false;
    }
    // Negative is back. A lean of -0.9 passes the first drill, 0.9 the second, and both need the
    // feet still planted.
    const bool there = back ? num::le(player.lean, -fullLean) : num::gt(player.lean, fullLean);
    if (!player.planting || !there) {
        if (!tipShows())
            showTip(LocF(back ? "D_ControlTut_LeanBackTip" : "D_ControlTut_LeanForwardTip",
                         button("plant"), button(back ? "LeftStickBack" : "LeftStickFwd")));
        return true;
    }
    KillTowelBoy();
    if (back)
        say({"D_ControlTut_LeanAllTheWayForward"});
    else
        say({styleOf(control) == BoxingStyle::slick ? "D_ControlTut_ProbingJabIntro"
                                                    : "D_ControlTut_NiceWorkNextUp"});
    // Relies on the order of the phases in Planting: leanBack leads to leanIn, and leanIn to
    // probe.
    ++control.tutPlant.progress;
    return false;
}

static std::string probingTip(int count) {
    // The first three jabs show 5, 4 and 3 left; the last two show 2 and 1, with the tip that adds
    // the weave.
    const int left = manyReps - count;
    return count < fewReps
               ? LocF("D_ControlTut_ProbingJabTip", button("plant"), button("duck"), left)
               : LocF("D_ControlTut_ProbingJabWeaveTip", button("plant"), button("LeftStickH"),
                      button("duck"), left);
}

// Only a slick boxer measures with his glove.
static bool probe(oControlTutorial& control) {
    Planting& drill = control.tutPlant;
    pBoxer& player = *control.p1;
    if (trainerTalks()) return false;
    if (drill.probeCount >= manyReps) {
        KillTowelBoy();
        if (!rested(control)) return false;
        player.measure = false;
        AudioTrainingGameFinish();
        complete(drill);
        return false;
    }
    if (styleOf(control) != BoxingStyle::slick) {
        // The other styles pass through this phase without a jab: with the count full, the next
        // call goes straight to the ending above.
        drill.probeCount = manyReps;
        return false;
    }
    control.transitionTimer = control.transitionTimerInit;
    if (!tipShows()) showTip(probingTip(drill.probeCount));
    // `wasDodging` serves here as the latch for the outstretched glove, so that holding it out
    // does not count again and again.
    if (begins(control.wasDodging, player.planting && player.measure)) {
        AudioSuccess();
        changeTowelBoyTip(probingTip(++drill.probeCount));
    }
    return true;
}

// The slick boxer goes on to pushing and clinching, the others to the overhand. Each has his own
// condition for going straight to the spar, and it is asked only once the trainer is silent and
// `canExit` is set.
static void leavePlanting(oControlTutorial& control) {
    const bool slick = styleOf(control) == BoxingStyle::slick;
    if (slick) control.PausePlayers();
    if (trainerTalks() || !control.canExit) return;
    slick ? control.ResetBothPositions() : control.ResetBothPositionsNoPlayer2();
    if (slick ? knowsTheBasics(control) : played(BoxingStyle::bully)) return skipToSpar(control);
    if (slick) say({"D_ControlTut_SlickToolsWrap"});
    control.state = slick ? LessonStep::pushAndClinch : LessonStep::balancedOverhand;
}

void planting(oControlTutorial& control) {
    Planting& drill = control.tutPlant;
    if (drill.finish) return leavePlanting(control);
    control.ResetBothPositionsNoPlayer2();
    bool works = false;
    switch (drill.progress) {
        case 0:
            say({"D_ControlTut_PlantFeetFirst"});
            drill.progress = Planting::plant;
            break;
        case Planting::plant: works = plant(control); break;
        case Planting::leanBack: works = lean(control, true); break;
        case Planting::leanIn: works = lean(control, false); break;
        case Planting::probe: works = probe(control); break;
    }
    // In a phase that asks nothing of him, a punch already under way is broken off.
    if (works)
        control.UnpausePlayer1();
    else if (control.p1->state == BoxerState::punch)
        control.p1->state = BoxerState::free;
}

}  // namespace lesson
