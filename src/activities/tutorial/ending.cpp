// The hard part of the lesson: he is rocked, he is floored, he spars. Then back to the career.

#include <cmath>

#include "activities/tutorial/drills.h"
#include "data/room_names.h"
#include "data/sounds/trainers.h"
#include "engine/random.h"
#include "engine/world.h"
#include "match/flow/flow.h"
#include "match/flow/getup.h"
#include "match/flow/sparring.h"
#include "shell/settings_file.h"
#include "shell/transition.h"

using namespace lesson;

// One frame of the climb back to his feet. getUp calls it while the trainer is silent and looks at
// the player's state straight afterwards.
void oControlTutorial::PlayerRecoveryGame() {
    pBoxer& player = *p1;
    if (num::ge(player.recoverCurrent, player.recoverTarget)) {
        // This overwrites the player's state with inactive, which is how getUp learns that the
        // climb is over. The meter is emptied too, so another fall would start from nothing.
        PausePlayers();
        player.recoverCurrent = 0;
        player.recoverGateIndex = 0;
        player.recoverGateUnlocked = false;
        return;
    }
    const double strength = playerGetsUp({.heart = double(player.fighter->skill[heartSkill]),
                                          .damage = player.damageRecieved,
                                          .current = player.recoverCurrent,
                                          .target = player.recoverTarget,
                                          .lesson = true},
                                         chance);
    const bool strains = climbGetupMeter(player, keys[0], strength, 0.5 * settings.SFXGain);
    // A new shout waits until the last one has ended, and comes only in a frame in which he
    // strains.
    if (!strains || sound::isPlaying(knockdownInstance)) return;
    const Sounds shouts = lessonGetUp[0];
    knockdownInstance = sound::play(shouts[knockdownIndex],
                                    {.gain = 0.1 * settings.SFXGain, .pitch = fancy.real(1, 1.1)});
    // Takes the shouts in turn and wraps at the end of the list: with three of them the index runs
    // 0, 1, 2, 0.
    knockdownIndex = (knockdownIndex + 1) % int(shouts.size());
}

namespace lesson {

static void askForChin(oControlTutorial& control, std::initializer_list<const char*> lines) {
    // SetPlayer2ToAttack counts this timer down, so a full one gives the player the whole warning
    // before the punch.
    control.opponentAttackTimer = control.opponentAttackTimerInit;
    control.PausePlayers();
    say(lines);
}

static void wince(oControlTutorial& control, Sound cry) {
    sound::play(cry, {.gain = 0.4 * settings.SFXGain});
    control.rockedTimer = control.rockedTimerInit;
}

// ---- Rocked ----

static void takeHook(oControlTutorial& control) {
    Rocked& drill = control.tutRocked;
    pBoxer& player = *control.p1;
    // From the frame after the hook landed. A player still in the hurt state is left to finish it,
    // since PausePlayers would cut it short.
    if (drill.rockedPlayer) {
        say({"D_ControlTut_RockedStateExplain"});
        if (player.state != BoxerState::hurt) control.PausePlayers();
        --control.rockedTimer;
        drill.progress = Rocked::survive;
        return;
    }
    // Called every frame, because SetPlayer2ToAttack does its counting in and its punch a step at
    // a time.
    if (!trainerTalks()) control.SetPlayer2ToAttack({.attackType = rightHook});
    // The hook may be too much for one whom the drills have worn out. His fall comes later.
    if (player.isDown()) {
        // Turns a fall into an ordinary hit: with the state set to hurt, the test below goes on as
        // if he had kept his feet.
        steady(player);
        player.state = BoxerState::hurt;
    }
    if (player.state != BoxerState::hurt) return;
    wince(control, lessonRocked);
    // Has to come after steady, which clears isVulnerable. The next frame then takes the branch at
    // the top.
    player.isVulnerable = drill.rockedPlayer = true;
}

// He holds on, or waits until his head has cleared.
static void survive(oControlTutorial& control) {
    pBoxer& player = *control.p1;
    --control.rockedTimer;
    if (trainerTalks()) {
        if (player.state != BoxerState::hurt) control.PausePlayers();
        // Set again in every frame of the talk, so his head can't clear before he has had a chance
        // to act.
        player.isVulnerable = true;
        return;
    }
    setToWork(control, LocF("D_ControlTut_RockedClinchTip", button("clinch")));
    control.UnpausePlayer2();
    const bool holds = player.state == BoxerState::clinchHolder;
    // Two ways to get through. In a clinch he must be less than 24 from the partner: at x 300 and
    // 330 they are 30 apart and the drill waits, at 300 and 320 it goes on. Without a clinch, he
    // waits for isVulnerable to drop.
    if (holds ? num::ge(std::abs(player.x - control.p2->x), 24) : player.isVulnerable) return;
    // One who survived by holding is still vulnerable here, so his head is cleared for him.
    steady(player);
    say({"D_ControlTut_SurvivalInstincts"});
    control.tutRocked.progress = Rocked::survived;
}

void rocked(oControlTutorial& control) {
    Rocked& drill = control.tutRocked;
    switch (drill.progress) {
        case 0:
            askForChin(control, {"D_ControlTut_ChinOutWarning", "D_ControlTut_ChinOutInstruction"});
            drill.progress = Rocked::chinOut;
            break;
        case Rocked::chinOut: return takeHook(control);
        case Rocked::survive: return survive(control);
        case Rocked::survived:
            // A clinch is left standing while the trainer talks, with only the speeds stopped, as
            // PausePlayers would replace its state.
            if (control.p1->state != BoxerState::clinchHolder) control.PausePlayers();
            control.PauseAllSpeeds();
            KillTowelBoy();
            if (trainerTalks()) return;
            AudioTrainingGameFinish();
            control.ResetBothPositions();
            // Setting finish lets watchDrill run the exit timer, which readyForNext needs in the
            // next phase.
            return complete(drill);
        case Rocked::done:
            if (!readyForNext(control)) return;
            control.ResetBothPositions();
            control.state = LessonStep::knockdown;
    }
}

// ---- Floored ----

static void takeUppercut(oControlTutorial& control) {
    // Runs every frame until he lies on the canvas. While he is falling neither branch applies, so
    // the fall can play out.
    pBoxer& player = *control.p1;
    if (!trainerTalks()) control.SetPlayer2ToAttack({.attackType = leftUppercut});
    if (player.state == BoxerState::hurt) {
        wince(control, lessonFloored);
        towelBoySays(Loc("D_ControlTut_HolyShit"));
        // Whatever the uppercut did to him, he goes down: the drill needs a knockdown, not a hit.
        player.state = BoxerState::falling;
        player.knockdownHitCount = 0;
    } else if (player.state == BoxerState::down) {
        control.PausePlayer2();
        // From the next frame floored calls getUp instead of this, and remindToGetUp may speak.
        control.tutKnockdown.knockedDown = true;
        say({"D_ControlTut_GreatsFallenToo"});
        sayText(LocF("D_ControlTut_MashGetupButtonTip", buttonInLine("getup")));
        KillTowelBoy();
    }
}

static void getUp(oControlTutorial& control) {
    if (!trainerTalks()) control.PlayerRecoveryGame();
    if (control.p1->isDown()) return;
    endSet(control);
    // Refills the exit timer, so the standing phase waits its full time.
    control.closeExit();
    control.tutKnockdown.progress = Floored::standing;
}

void remindToGetUp(oControlTutorial& control) {
    const Floored& drill = control.tutKnockdown;
    // Speaks only when he is down, the trainer has finished and no other tip is up.
    if (drill.progress != Floored::downAndUp || !drill.knockedDown || trainerTalks() || tipShows())
        return;
    // The timer isn't refilled here. Once it has run out, the reminder can come back as soon as no
    // tip shows.
    if (--control.tbTimer <= 0)
        towelBoySays(LocF("D_ControlTut_MashAlternateTip", button("getup"), button("up")));
}

void floored(oControlTutorial& control) {
    Floored& drill = control.tutKnockdown;
    if (drill.knockedDown && !drill.finish) --control.rockedTimer;
    switch (drill.progress) {
        case 0:
            askForChin(control, {"D_ControlTut_KnockdownWarning", "D_ControlTut_ChinOutAgain"});
            drill.progress = Floored::downAndUp;
            break;
        case Floored::downAndUp: return drill.knockedDown ? getUp(control) : takeUppercut(control);
        case Floored::standing:
            control.PausePlayers();
            control.ExitTimer();
            // canExit must be used in the same frame in which ExitTimer sets it: while the drill
            // is unfinished, watchDrill clears it at the end of every frame.
            if (!control.canExit) return;
            control.closeExit();
            control.ResetBothPositions();
            drill.progress = Floored::onTheMarks;
            break;
        case Floored::onTheMarks:
            if (trainerTalks()) return;
            say({"D_ControlTut_QuickSparIntro"});
            return complete(drill);
        case Floored::done:
            if (!readyForNext(control)) return;
            control.opponentAttackTimer = control.opponentAttackTimerInit;
            control.state = LessonStep::spar;
    }
}

// ---- The spar ----

static void countIn(oControlTutorial& control) {
    // If newTimer starts at 120, it beeps at 60 and at 0, and the spar opens at -60, after 90
    // calls. Steps of 2 meet the multiples of 60 only from an even start.
    control.newTimer -= 2;
    if (control.newTimer >= 0 && control.newTimer % 60 == 0) sparBeep(2);
    control.canSpar = control.newTimer <= -60;
}

// One minute, or until somebody is down.
static void box(oControlTutorial& control) {
    Spar& drill = control.tutSpar;
    pBoxer &player = *control.p1, &partner = *control.p2;
    // The first call only sets the boxers going; time and knockdowns are looked at from the next
    // one.
    if (drill.progress == 0) {
        control.UnpausePlayer1();
        partner.controller = Controller::computer;
        partner.state = BoxerState::free;
        drill.progress = 1;
        return;
    }
    // sparTimer counts the frames within one unit of drill.timer. At zero drill.timer is left
    // alone, so it can't go negative.
    if (drill.timer > 0 && --control.sparTimer <= 0) {
        control.sparTimer = control.sparTimerInit;
        --drill.timer;
    }
    if (drill.timer > 0 && player.state != BoxerState::down && partner.state != BoxerState::down)
        return;
    // Both are made passive, so neither fights on while the trainer sums up.
    player.controller = partner.controller = Controller::passive;
    sayClose("D_ControlTut_SparDone");
    drill.finish = true;
}

static void leaveForCareer(oControlTutorial& control) {
    Transition(rm_career, true);  // black at once: the empty ring must not flash up
    for (pBoxer& boxer : all<pBoxer>()) boxer.destroy();
    control.destroy();
}

static void afterSpar(oControlTutorial& control) {
    // Boxers on their feet are put back on their marks every frame. If either is down, both stay
    // where they are.
    if (!control.p1->isDown() && !control.p2->isDown()) control.startOver();
    if (!control.canExit) return;
    // skipEnd was worked out in onCreate, so marking this style now doesn't change how this lesson
    // ends.
    played(styleOf(control)) = true;
    if (control.skipEnd) {
        sayClose("D_ControlTut_RefreshMemoryQuestion");
        control.state = LessonStep::closingQuestion;
    } else {
        settings.newPlayer = true;
        leaveForCareer(control);
    }
}

void spar(oControlTutorial& control) {
    if (trainerTalks()) return;
    if (!control.canSpar) return countIn(control);
    control.tutSpar.finish ? afterSpar(control) : box(control);
}

// ---- One who has been here before may do without the guided tour ----

void closingQuestion(oControlTutorial& control) {
    KeyState& keys = control.keys[0];
    get_input(keys);
    if (trainerTalks()) return;
    // Opens the menu and leaves at once, so a key pressed in this same frame can't answer a
    // question not yet seen.
    if (!control.confirmDisplay) return ConfirmMenuEnable(control, true);
    ConfirmMenuNavigate(control, keys);
    if (!keys.keySelect) return;
    saveSettings();
    // The first entry, index 0, means that he doesn't remember, and he is treated as new.
    settings.newPlayer = control.confirmIndex == 0;
    sayClose(settings.newPlayer ? "D_ControlTut_RemembersNo" : "D_ControlTut_RemembersYes");
    control.state = LessonStep::exit;
}

void farewell(oControlTutorial& control) {
    // Runs again each frame while the trainer says goodbye; the career starts when he is silent.
    ConfirmMenuEnable(control, false);
    if (!trainerTalks()) leaveForCareer(control);
}

}  // namespace lesson
