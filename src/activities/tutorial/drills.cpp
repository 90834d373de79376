/*
 * Small steps that the drills share: they ask what has been learnt, turn a held move into a single
 * count, time a wait, and stop or restore the boxers. They keep nothing themselves; the state
 * lives in the oControlTutorial, Drill or latch passed in, and in the settings. At the end of a
 * drill, complete sets finish, and readyForNext then holds both boxers until the trainer is silent
 * and canExit is set.
 */
#include "activities/tutorial/drills.h"

#include <utility>

#include "data/sounds/fight.h"

namespace lesson {

BoxingStyle styleOf(const oControlTutorial& control) { return control.p1->fighter->boxingStyle; }

// Hands out a reference, so afterSpar can set the flag through it.
bool& played(BoxingStyle style) {
    ProgressTracking& history = settings.progressTracking;
    return style == BoxingStyle::slick   ? history.playedSlick
           : style == BoxingStyle::bully ? history.playedBully
                                         : history.playedBalanced;
}

bool knowsTheBasics(const oControlTutorial& control) {
    for (const auto style : {BoxingStyle::balanced, BoxingStyle::slick, BoxingStyle::bully}) {
        if (style != styleOf(control) && played(style)) return true;
    }
    return false;
}

void setToWork(oControlTutorial& control, const std::string& tip) {
    if (control.p1->state == BoxerState::inactive) showTip(tip);
    control.UnpausePlayer1();
}

bool newPunch(oControlTutorial& control) {
    const pBoxer& player = *control.p1;
    // The ID is stored only during a punch. From the second frame of the same punch it compares
    // equal, so nothing is counted twice.
    return player.state == BoxerState::punch &&
           std::exchange(control.lastCountedAttackID, player.attackID) != player.attackID;
}

// Call it every frame, released or not: the latch must see false before the next true counts.
bool begins(bool& latch, bool held) { return !std::exchange(latch, held) && held; }

bool rested(oControlTutorial& control) {
    // With an init of 3, two calls return false and the third returns true.
    if (--control.transitionTimer > 0) return false;
    control.transitionTimer = control.transitionTimerInit;
    return true;
}

void endSet(oControlTutorial& control) {
    AudioTrainingGameFinish();
    KillTowelBoy();
    control.PausePlayers();
}

void complete(Drill& drill) {
    ++drill.progress;
    drill.finish = true;
}

bool readyForNext(oControlTutorial& control) {
    control.PausePlayers();
    return !trainerTalks() && control.canExit;
}

void skipToSpar(oControlTutorial& control) {
    say({"D_ControlTut_SkipAheadTricks"});
    control.state = LessonStep::spar;
}

void scoldIfHit(const oControlTutorial& control) {
    if (control.p1->state == BoxerState::hurt && control.p2->state == BoxerState::punch)
        AudioFail();
}

bool isShaken(const pBoxer& boxer) {
    return boxer.state == BoxerState::falling || boxer.isVulnerable;
}

void steady(pBoxer& boxer) {
    boxer.isVulnerable = false;
    boxer.vulnerableTimer = boxer.vulnerableTimerInit;
    boxer.knockoutTimer = boxer.knockoutTimerInit;
    boxer.rotation = 0;
    sound::stop(aVulnerableLoop);
}

bool guardAgainstPunches(oControlTutorial& control) {
    if (!isShaken(*control.p2) && control.p1->state != BoxerState::punch) return false;
    steady(*control.p2);
    control.startOver();
    return true;
}

}  // namespace lesson
