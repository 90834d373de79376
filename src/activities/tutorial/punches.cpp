// The punches, one after the other, thrown at the air.

#include "activities/tutorial/drills.h"
#include "input/schemes.h"

namespace lesson {

namespace {

// Tells thrown() what to look at: the attack type, the haymaker flag, or the boxer's state.
enum class Blow { named, haymaker, overhand };

// One exercise for workSet(): how often to throw what, and which tips to show. Both tips are
// filled with the button's markup and the number of punches left; where one text serves
// throughout, it stands in both places.
struct PunchSet {
    int reps;
    Blow blow;
    AttackType attackType;  // of a named one
    bool rests;             // a second passes after the last; else only the punch ends
    const char *button, *firstTip, *nextTip;
};

// clang-format off
constexpr PunchSet jabSet           = {manyReps, Blow::named,    jab,           false, "jab",           "D_ControlTut_JabTipInitial",      "D_ControlTut_JabTipMore"};
constexpr PunchSet straightSet      = {manyReps, Blow::named,    straight,      false, "straight",      "D_ControlTut_StraightTipInitial", "D_ControlTut_StraightTipMore"};
constexpr PunchSet leftHookSet      = {fewReps,  Blow::named,    leftHook,      false, "hookLeft",      "D_ControlTut_HookLeftTip",        "D_ControlTut_HookLeftTip"};
constexpr PunchSet rightHookSet     = {fewReps,  Blow::named,    rightHook,     false, "hookRight",     "D_ControlTut_HookRightTip",       "D_ControlTut_HookRightTip"};
constexpr PunchSet leftUppercutSet  = {fewReps,  Blow::named,    leftUppercut,  true,  "uppercutLeft",  "D_ControlTut_UppercutLeftTip",    "D_ControlTut_UppercutLeftTip"};
constexpr PunchSet rightUppercutSet = {fewReps,  Blow::named,    rightUppercut, true,  "uppercutRight", "D_ControlTut_UppercutRightTip",   "D_ControlTut_UppercutRightTip"};
constexpr PunchSet haymakerSet      = {fewReps,  Blow::haymaker, {},            true,  "plant",         "D_ControlTut_HaymakerTip",        "D_ControlTut_HaymakerTip"};
constexpr PunchSet overhandSet      = {fewReps,  Blow::overhand, {},            false, "overhand",      "D_ControlTut_OverhandTipInitial", "D_ControlTut_OverhandTipMore"};
// clang-format on

}  // namespace

// The kind of punch is tested before newPunch(), so a wrong punch isn't put to it at all. An
// overhand has no attack type to compare here; the boxer's state is handed to begins() together
// with the wasAttacking latch.
static bool thrown(oControlTutorial& control, const PunchSet& set) {
    const pBoxer& player = *control.p1;
    switch (set.blow) {
        case Blow::named: return player.attackType == set.attackType && newPunch(control);
        case Blow::haymaker: return player.haymaker && newPunch(control);
        case Blow::overhand:
            return begins(control.wasAttacking, player.state == BoxerState::overhand);
    }
    return false;
}

// A punch that needs the stick gets a line more: its picture doesn't show what comes first.
static Markup buttonsOf(const PunchSet& set) {
    // Uppercuts get their extra line in all but the custom scheme, hooks in the Thudders scheme
    // alone. The line goes below the button's picture, in the same markup.
    const bool isUppercut = set.attackType == leftUppercut || set.attackType == rightUppercut;
    const bool isHook = set.attackType == leftHook || set.attackType == rightHook;
    Markup buttons = button(set.button);
    if (isUppercut && !ControlSchemeIsCustom())
        buttons.text += "\n" + Loc("D_ControlTut_StickUpOrDownFirst");
    if (isHook && ControlSchemeIsThudders())
        buttons.text += "\n" + Loc("D_ControlTut_StickSidewaysFirst");
    return buttons;
}

// True when the set is over.
static bool workSet(oControlTutorial& control, const PunchSet& set, int& count) {
    const pBoxer& player = *control.p1;
    // The set is full, but its last punch may still be under way. Attacks are locked meanwhile, so
    // that no further one starts, and this branch runs frame after frame until the wait is over.
    if (count >= set.reps) {
        KillTowelBoy();
        control.attacksLocked = true;
        // Without a rest, the set ends once the boxer has left the state in which he throws. An
        // overhand has a state of its own; tested against `punch`, its set would end in the middle
        // of the blow.
        const BoxerState throwing =
            set.blow == Blow::overhand ? BoxerState::overhand : BoxerState::punch;
        if (set.rests ? !rested(control) : player.state == throwing) return false;
        endSet(control);
        control.ResetBothPositionsNoPlayer2();
        return true;
    }
    // While the trainer talks, the player isn't released and nothing is counted.
    if (trainerTalks()) return false;
    // A boxer who is still inactive hasn't been released for this set, which marks the moment for
    // the first tip. This has to come before UnpausePlayer1(), which takes that sign away.
    if (player.state == BoxerState::inactive)
        showTip(LocF(set.firstTip, buttonsOf(set), set.reps - count));
    control.UnpausePlayer1();
    control.ResetBothPositionsNoPlayer2();
    // A punch from a duck or from the inside doesn't count, even if it is the right one. These
    // tests come first, so thrown() isn't asked in such a frame.
    if (player.ducking || player.inFighting || !thrown(control, set)) return false;
    ++count;
    AudioSuccess(true);
    // The count has gone up already, so the tip tells what remains: with three to throw, the first
    // leaves 2. After the last it says 0, until the next frame takes it away.
    changeTowelBoyTip(LocF(set.nextTip, buttonsOf(set), set.reps - count));
    return false;
}

// Runs once for a drill, as it moves progress from 0 to 1. Both boxers are paused; workSet() later
// releases the player, while the partner stays as he is. The transition wait is filled up again
// for the end of the drill.
static void introduce(oControlTutorial& control, Drill& drill,
                      std::initializer_list<const char*> lines) {
    control.PausePlayers();
    control.transitionTimer = control.transitionTimerInit;
    say(lines);
    drill.progress = 1;
}

// The pattern for the drills below, with one branch to a frame: introduce at progress 0, work the
// set until the drill is finished, then wait for readyForNext() before `state` changes. From then
// on another drill has the frames.
void jabs(oControlTutorial& control) {
    Jabs& drill = control.tutJab;
    if (drill.progress == 0) {
        introduce(control, drill, {"D_ControlTut_PlantFeetIntro", "D_ControlTut_JabIntro"});
    } else if (!drill.finish) {
        if (workSet(control, jabSet, drill.jabCount)) complete(drill);
    } else if (readyForNext(control)) {
        control.state = LessonStep::straight;
    }
}

void straights(oControlTutorial& control) {
    Straights& drill = control.tutStraight;
    if (drill.progress == 0) {
        introduce(control, drill, {"D_ControlTut_StraightIntro"});
    } else if (!drill.finish) {
        if (workSet(control, straightSet, drill.straightCount)) complete(drill);
    } else if (readyForNext(control)) {
        control.state = LessonStep::hook;
    }
}

void hooks(oControlTutorial& control) {
    Hooks& drill = control.tutHook;
    if (drill.progress == 0) {
        introduce(control, drill, {"D_ControlTut_HookLeftIntro"});
    } else if (drill.progress == 1) {
        // Progress 1 is the left hand and 2 the right. Each has its own count: workSet() takes a
        // full count for a finished set, so a shared one would end the right hand's set at once.
        if (!workSet(control, leftHookSet, drill.hookCountLeft)) return;
        say({"D_ControlTut_HookRightIntro"});
        ++drill.progress;
    } else if (!drill.finish) {
        if (workSet(control, rightHookSet, drill.hookCountRight)) complete(drill);
    } else if (readyForNext(control)) {
        control.state = LessonStep::uppercut;
    }
}

void uppercuts(oControlTutorial& control) {
    Uppercuts& drill = control.tutUppercut;
    if (drill.progress == 0) {
        introduce(control, drill, {"D_ControlTut_UppercutLeftIntro"});
    } else if (drill.progress == 1) {
        // As with the hooks, the line for the other hand also holds up the next set, since
        // workSet() waits for the trainer to finish.
        if (!workSet(control, leftUppercutSet, drill.uppercutCountLeft)) return;
        say({"D_ControlTut_UppercutRightIntro"});
        ++drill.progress;
    } else if (!drill.finish) {
        if (!workSet(control, rightUppercutSet, drill.uppercutCountRight)) return;
        say({"D_ControlTut_NaturalOffense", "D_ControlTut_HUDStaminaCheck",
             "D_ControlTut_HeartStaminaTip", "D_ControlTut_MissedPunchesCost"});
        complete(drill);
    } else if (readyForNext(control)) {
        // The ways part here. A bully hears one line more and goes on to the peek-a-boo, the
        // others go straight to ducking and body work.
        const bool bully = styleOf(control) == BoxingStyle::bully;
        if (bully) say({"D_ControlTut_BullyArsenalIntro"});
        control.state = bully ? LessonStep::peekABoo : LessonStep::duckAndBody;
    }
}

void haymakers(oControlTutorial& control) {
    Haymakers& drill = control.tutHaymaker;
    if (drill.progress == 0) {
        // workSet() would put the player on his mark too, but not before the trainer has finished.
        // Done here, he stands there during the introduction as well.
        control.ResetBothPositionsNoPlayer2();
        introduce(control, drill, {"D_ControlTut_HaymakerIntro"});
    } else if (!drill.finish) {
        if (!workSet(control, haymakerSet, drill.haymakerCount)) return;
        say({"D_ControlTut_HaymakerVicious"});
        complete(drill);
    } else if (readyForNext(control)) {
        control.state = LessonStep::bullyOverhand;
    }
}

void bullyOverhands(oControlTutorial& control) {
    Overhands& drill = control.tutOverhand;
    if (drill.progress == 0) {
        control.ResetBothPositionsNoPlayer2();
        introduce(control, drill, {"D_ControlTut_OverhandIntro"});
    } else if (!drill.finish) {
        if (workSet(control, overhandSet, drill.overhandCount)) complete(drill);
    } else if (readyForNext(control)) {
        // One who knows the basics goes directly to the spar and misses the closing line. The
        // partner was kept out of reach for the overhands, so both have to return to their marks
        // first.
        if (knowsTheBasics(control)) {
            control.ResetBothPositions();
            return skipToSpar(control);
        }
        say({"D_ControlTut_BullyOverhandWrap"});
        control.state = LessonStep::duckAndBody;
    }
}

void balancedOverhands(oControlTutorial& control) {
    // The same record as in bullyOverhands(). A lesson that came through both would find it
    // finished here, and pass on without an introduction or a punch.
    Overhands& drill = control.tutOverhand;
    if (drill.progress == 0) {
        introduce(control, drill, {"D_ControlTut_BullySkipOverhandIntro"});
    } else if (!drill.finish) {
        if (workSet(control, overhandSet, drill.overhandCount)) complete(drill);
    } else if (readyForNext(control)) {
        // Stands before the branch because both ways need the partner back: the spar, and the
        // pushing and clinching.
        control.ResetBothPositions();
        if (played(BoxingStyle::slick)) return skipToSpar(control);
        say({"D_ControlTut_BalancedToolsWrap"});
        control.state = LessonStep::pushAndClinch;
    }
}

}  // namespace lesson
