// A man is down: the count, and his way up.

#include <algorithm>

#include "activities/sparring_gate.h"
#include "data/bout.h"
#include "data/career/body.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/drug.h"
#include "data/ring.h"
#include "data/sounds/fight.h"
#include "data/sounds/interface.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/boxer.h"
#include "match/broadcast/commentary.h"
#include "match/flow/flow.h"
#include "match/flow/getup.h"
#include "match/flow/results.h"
#include "match/flow/sparring.h"
#include "match/officials/punch_stats.h"
#include "match/officials/referee.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

static Getup effort(const oControl& control, int downed) {
    const pBoxer& boxer = control.boxerOf(downed);
    // The knockdowns are filed under the side that scored them. This fall is not among them yet,
    // as getUp or countOut adds it at the end.
    return {.heart = double(boxer.fighter->skill[heartSkill]),
            .knockdowns = int(control.totalKnockdowns[1 - downed]),
            .damage = boxer.damageRecieved,
            .current = boxer.recoverCurrent,
            .target = boxer.recoverTarget,
            .nandrolone = drugOf(downed) == Drug::nandrolone};
}

static void grunt(oControl& control, int downed) {
    // A new grunt waits until the last one has ended.
    if (sound::isPlaying(control.knockdownInstance)) return;
    const Sounds his = downed == 0 ? Sounds(getUpGrunts1) : Sounds(getUpGrunts2);
    control.knockdownInstance = sound::play(
        his[control.knockdownIndex], {.gain = 0.1 * settings.SFXGain,
                                      .pitch = fancy.real(1, 1.1),
                                      .emitter = downed == 0 ? &filterEmitterL : &filterEmitterR});
    control.knockdownIndex = num::wrap(control.knockdownIndex + 1, int(his.size()) - 1);
}

static void catchBreath(oControl& control, int downed) {
    control.boxerOf(downed).hitpoints += 0.1;
    control.boxerOf(1 - downed).hitpoints += 0.05;
}

// ---- The career's player may die ----

// Not on the guided tour, which has no Sunday for his funeral.
static void rollDeath(oControl& control) {
    // countOver runs every frame; without this flag the chance would be drawn again in each, and
    // death would become far more likely than deathChance says.
    if (control.deathCheck) return;
    control.deathCheck = true;
    control.willDieOnCanvas =
        session.careerMode && story.tutorial.progress >= Tutorial::finished &&
        num::lt(chance.real(0, 1),
                deathChance(body.heartDamage, fighterVitals(*people.fighterPlayer, headPart),
                            control.p1->injuryStatus.head));
}

// ---- The computer ----

static void computerRises(oControl& control, int downed) {
    pBoxer& boxer = control.boxerOf(downed);
    // A step up is due in the frame in which `recoverTimer` runs out. Unless that step winds the
    // timer up again, no other follows, and the boxer stays down.
    const bool due = num::gt(boxer.recoverTimer, 0) && num::le(boxer.recoverTimer, 1);
    --boxer.recoverTimer;
    if (!due) return;
    if (control.playGetupSound) {
        grunt(control, downed);
        control.playGetupSound = false;
    }
    const Getup man = effort(control, downed);
    // From six earlier knockdowns on, or with pugFlashKO set, he loses what he has climbed. The
    // timer is not wound up, so he stays down for the rest of the count.
    if (man.knockdowns >= 6 || boxer.pugFlashKO) {
        boxer.recoverCurrent = 0;
        return;
    }
    boxer.recoverCurrent += computerGetsUp(man, chance);
    catchBreath(control, downed);
    // This makes the next step due.
    boxer.recoverTimer = boxer.recoverTimerInit;
}

// ---- The player: he presses himself up from gate to gate, and opens each with the stick ----

bool climbGetupMeter(pBoxer& boxer, const KeyState& keys, double strength, double clickGain) {
    const auto gates = RecoverGates(boxer);
    constexpr int last = 3;
    constexpr double reach = 3;  // a gate can be opened from this near on the meter
    // There are four gates, 0 to 3, and the index must not pass the last.
    boxer.recoverGateIndex = std::min(boxer.recoverGateIndex, last);
    const double gate = gates[boxer.recoverGateIndex];

    double meter = boxer.recoverCurrent + (keys.keySelect ? strength : 0);
    // A closed gate holds the meter: with a gate at 25, a press worth 4 takes 24 to 25, but to 28
    // once the gate is open.
    if (!boxer.recoverGateUnlocked) meter = std::min(meter, gate);
    boxer.recoverCurrent = meter;
    boxer.recoverTimer = boxer.recoverTimerInit;

    const bool atGate = num::ge(meter, gate - reach);
    if (atGate) {
        if (keys.keyUpBothP) {
            boxer.recoverGateUnlocked = true;
            // Opened from just below, the meter jumps to the gate: 23 becomes 25. That also lets
            // the index move on in this same frame.
            if (num::lt(meter, gate)) {
                sound::play(audioSelected, {.gain = 0.5 * settings.UIGain});
                boxer.recoverCurrent = gate;
            }
        }
    } else if (keys.keySelect) {
        sound::play(scroll, {.gain = clickGain, .pitch = fancy.real(0.75, 0.8)});
    }
    // The next gate starts closed. The last one has no successor and stays open, so the meter can
    // go on past it.
    if (boxer.recoverGateUnlocked && num::ge(boxer.recoverCurrent, gate) &&
        boxer.recoverGateIndex < last) {
        ++boxer.recoverGateIndex;
        boxer.recoverGateUnlocked = false;
    }
    return atGate && keys.keySelect;
}

static void playerRises(oControl& control, int downed) {
    // Drawn anew every frame, but it counts only in a frame with a press.
    const double strength = playerGetsUp(effort(control, downed), chance);
    if (climbGetupMeter(control.boxerOf(downed), control.keys[downed], strength,
                        0.5 * settings.UIGain))
        grunt(control, downed);
    // Runs in each frame, pressed or not, while a computer boxer gains only with a step of his
    // own.
    catchBreath(control, downed);
}

// ---- Up again, or out ----

static void getUp(oControl& control, int downed) {
    // Counted only now that the fall is over, so the effort during the count went by the earlier
    // ones.
    const double scored = ++control.totalKnockdowns[1 - downed];
    if (session.careerMode && scored > 1) lastBout.multiKO = true;
    control.state = MatchState::backToMarks;
    control.p1->state = control.p2->state = BoxerState::inactive;
    refereeTo(control, RefState::breaking);
    if (control.ref) control.ref->refCount = 0;
    pBoxer& boxer = control.boxerOf(downed);
    boxer.recoverResistance += chance.real(0.03, 0.06);
    boxer.recoverTimer = boxer.recoverTimerInit;
    // Meter, gates and timer start over, or his next fall would begin with the meter already full.
    boxer.recoverCurrent = 0;
    boxer.recoverGateIndex = 0;
    boxer.recoverGateUnlocked = false;
    sound::stop(control.knockdownInstance);
    if (downed == 1) boxer.fightIQ *= 1.25;
}

static void countOut(oControl& control, int downed) {
    control.terms = Terms::knockout;
    CompuAddRoundTotals();
    ++control.totalKnockdowns[1 - downed];
    // The new state ends the calls of countOver, so the knockdown and the result are entered once.
    control.state = downed == 0 ? MatchState::knockedOutOne : MatchState::knockedOutTwo;
    control.p1->hspd = control.p2->hspd = 0;
    FightBell(bellRound);
    refereeTo(control, RefState::wavingOff);
    control.winner = 1 - downed;
    if (session.careerMode) lastBout.TKOWin = true;
    bookResult(downed == 0 ? BoutResult::loss : BoutResult::win, control.terms);
}

void countOver(oControl& control, int downed) {
    if (FightStoppageUnderway()) return;  // the referee only waited for this fall
    pBoxer &boxer = control.boxerOf(downed), &other = control.boxerOf(1 - downed);
    other.blocking = other.ducking = false;
    other.state = BoxerState::inactive;
    walkTo(other, ring::cornerX[1 - downed]);
    // Must come before the meter is looked at, since willDieOnCanvas decides below whether he may
    // climb.
    if (downed == 0) rollDeath(control);

    if (downed == 1 && SparActive()) {  // partners are paid by the hour: one fall is enough
        // With pugFlashKO set, computerRises cannot lift him. The count is put at its end, so with
        // a referee countOut follows in this same frame.
        boxer.pugFlashKO = true;
        boxer.recoverCurrent = 0;
        if (control.ref) control.ref->refCount = control.ref->refCountMax;
    }
    // Without a referee the count stays at 0 of 10, so nobody is counted out and he may take as
    // long as he needs.
    const int called = control.ref ? control.ref->refCount : 0;
    const int out = control.ref ? control.ref->refCountMax : 10;
    // A human with cleanKO set fits none of the branches, so his presses do nothing and the count
    // runs on.
    if (num::lt(boxer.recoverCurrent, boxer.recoverTarget)) {
        // A man who is to die is given no way to climb, human or not.
        if (downed == 0 && control.willDieOnCanvas) {
            boxer.recoverTimer = 1;
            story.cutsceneDeathInRing.activated = true;
        } else if (!control.boxerOf(downed).isHuman()) {
            computerRises(control, downed);
        } else if (!boxer.cleanKO) {
            playerRises(control, downed);
        }
    } else if (called < out) {
        // A full meter saves him only before the count is complete; at 10 of 10 he is out all the
        // same.
        return getUp(control, downed);
    }

    // With a target of 100, the remark comes at eight if the meter is at 50 or less. The flag
    // below keeps it to once while the count stays there.
    const bool eight = called == 8 && num::le(boxer.recoverCurrent, boxer.recoverTarget / 2);
    if (eight && !control.eightRemarked) cue(Cue::countOfEight);
    control.eightRemarked = eight;
    if (called >= out) countOut(control, downed);
}
