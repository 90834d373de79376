/*
 * Learns what you throw as you step in, and prepares him for the next time. PugilistPFEntryTrack
 * opens a window at each entry, records up to two punches and adds the result to a tally.
 * PugilistPFStepInGuard turns that tally into a hunch, which sways both whether he answers and
 * whether he guards, pulls back or slides; a bully may meet you with punches instead. How the
 * answer turned out then shifts its weight. `pfYouIn` holds for a single frame, so tracking has to
 * come before the guard in that frame.
 */
#include "ai/defence/step_in.h"

#include "ai/defence/guard_level.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/plans/identity.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// ---- What you throw when you step in ----

static int kindOfEntry(const PugilistState& pug) {
    // The second punch matters only after a jab, and only if it is a straight: a jab and a hook
    // still count as a jab alone.
    if (pug.pfEntryFirst == noPunch) return StepEntry::nothing;
    if (pug.pfEntryFirst == jab)
        return pug.pfEntrySecond == straight ? StepEntry::oneTwo : StepEntry::jabAlone;
    return pug.pfEntryFirst == straight ? StepEntry::straightFirst : StepEntry::otherFirst;
}

// Only straight punches can be answered before they come.
static bool comesBehindStraights(int entry) {
    return entry >= StepEntry::jabAlone && entry <= StepEntry::oneTwo;
}

static void learnEntry(Mind& ai) {
    // Indexed by the entry, so the StepEntry values for these three must be 0, 1 and 2 in this
    // order. The range test below keeps other entries out.
    constexpr const char* punches[] = {"the jab", "the straight", "the one-two"};
    const int entry = kindOfEntry(ai.pug);
    PugilistTallyAdd(ai, ai.pug.stepEntry, entry);
    if (comesBehindStraights(entry) && entry == PugilistSureTop(ai.pug.stepEntry))
        PugilistUnlock(ai, readKey("stepEntry", entry),
                       {"you step in behind ", punches[entry], " - it is ready as you come"});
    // -1 means that no window is open.
    ai.pug.pfEntryUntil = -1;
}

void PugilistPFEntryTrack(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.pfYouInF = PugilistPressing(ai) ? pug.pfYouInF + 1 : 0;
    // Testing for exactly 2 makes this true once in each spell of pressing, and not on its first
    // frame.
    pug.pfYouIn = pug.pfYouInF == 2 && within(ai, PugilistOppReach(ai) + 8) && !isPunching(ai.you);
    // A second step inside an open window doesn't restart it.
    if (pug.pfYouIn && !before(ai, pug.pfEntryUntil)) {
        pug.pfEntryUntil = fromNow(ai, 30);
        pug.pfEntryP0 = pug.lastOppPunchClock;
        pug.pfEntryFirst = pug.pfEntrySecond = noPunch;
        return;
    }
    if (pug.pfEntryUntil == -1) return;
    // A changed clock is how he tells a new punch. The first one fills the first slot, and the
    // next the second.
    if (pug.lastOppPunchClock != pug.pfEntryP0) {
        pug.pfEntryP0 = pug.lastOppPunchClock;
        (pug.pfEntryFirst == noPunch ? pug.pfEntryFirst : pug.pfEntrySecond) = pug.lastOppType;
    }
    // The window closes after 30 frames or on the second punch, and one with no punch is learned
    // as well, as `nothing`.
    if (!before(ai, pug.pfEntryUntil) || pug.pfEntrySecond != noPunch) learnEntry(ai);
}

static bool isReadyForYourStep(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return pug.pfYouIn && !pug.pfStepOn && !before(ai, pug.pfPreGuardCool) && !pug.combo;
}

// ---- A bully meets you with punches ----

static bool decidesToMeetYou(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isReadyForYourStep(ai) || pug.pfMeetUntil != -1 || !roll(0.6)) return false;
    // He waits 9 frames before he lets go and drops the idea after 30, so he has a span of about
    // 21 frames to find the range.
    pug.pfMeetFrom = fromNow(ai, 9);
    pug.pfMeetUntil = fromNow(ai, 30);
    return true;
}

static Combo meetingPunches(const Mind& ai) {
    constexpr Level open = Level::open;
    if (atCloseQuarters(ai))
        return {{chance.oneOf({leftHook, rightHook}), open},
                {chance.oneOf({rightUppercut, leftHook}), open}};
    return chance.oneOf<Combo>({Combo{{straight, open}}, Combo{{jab, open}, {straight, open}},
                                Combo{{straight, open}, {leftHook, open}}});
}

static bool meetsYou(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.clock > pug.pfMeetUntil) pug.pfMeetUntil = -1;
    if (pug.pfMeetUntil == -1 || before(ai, pug.pfMeetFrom)) return false;
    const bool ready = !pug.combo && isFree(ai.me) && PugilistPFGap(ai) &&
                       within(ai, ai.plan.punchRange + 2) && onLine(ai, 4) &&
                       PugilistPFCanThrow(ai);
    // The plan stays alive, and he tries again in the next frame until the time is up.
    if (!ready) return false;
    // Cleared before the attempt, so a combination that doesn't start isn't tried again. The pause
    // keeps him from preparing another answer straight after.
    pug.pfMeetUntil = -1;
    pug.pfPreGuardCool = fromNow(ai, PugilistVary(24));
    return comboWent(ai, meetingPunches(ai));
}

// ---- Guard up, pull back, or slide off the line ----

namespace {
// What he expects you to throw.
struct Hunch {
    int entry = -1;       // a StepEntry
    double strength = 0;  // 0: no hunch; 1: he knows

    bool of(int kind) const { return strength > 0 && entry == kind; }
    // A factor on an answer that suits these two kinds of entry.
    double favours(int best, double most, int next, double some) const {
        // For a hunch of the one-two at strength 0.5, a best factor of 1.6 gives 1.3. With no
        // hunch it gives 1, so the weight is left alone.
        return num::lerp(1, of(best) ? most : of(next) ? some : 1, strength);
    }
};
}  // namespace

static Hunch hunchOf(const PugilistState& pug) {
    // Strength stays 0 until the entry proves to be one behind straight punches, so a sure
    // `nothing` sways no answer.
    Hunch hunch = {PugilistSureTop(pug.stepEntry)};
    const int likeliest = PugilistTallyTop(pug.stepEntry);
    if (comesBehindStraights(hunch.entry))
        hunch.strength = 1;
    else if (num::ge(pug.stepEntry.total, 2) && comesBehindStraights(likeliest) &&
             num::ge(PugilistShare(pug.stepEntry, likeliest), 0.35))
        hunch = {likeliest, 0.5};

    const PugilistTally& afterJab = pug.follow[jab];
    // Your habits after a jab count from 8 examples on, with at least 45 in 100 going to the
    // straight. Four straights after eight jabs are enough.
    if (num::lt(afterJab.total, 8) || num::lt(PugilistShare(afterJab, straight), 0.45))
        return hunch;
    // A jab alone is taken for the start of a one-two, at the same strength as before.
    if (hunch.entry == StepEntry::jabAlone) hunch.entry = StepEntry::oneTwo;
    if (hunch.entry == -1 && PugilistSureTop(pug.opener) == jab) hunch = {StepEntry::oneTwo, 0.5};
    return hunch;
}

static double oddsOfAnswering(Mind& ai, const Hunch& hunch) {
    const PugilistState& pug = ai.pug;
    double odds = 0.4 + 0.35 * PugilistPFTemperament(ai).disc;
    if (hunch.strength > 0) odds += hunch.strength == 1 ? 0.25 : 0.1;
    if (youAreDue(ai, 15, 10)) odds += 0.15;
    if (PugilistSureTop(pug.opener) != -1) odds += 0.1;
    if (within(ai, PugilistOppReach(ai))) odds += 0.2;
    // A disc of 0.4 and being in reach give 0.4 + 0.14 + 0.2 = 0.74. If you usually step in
    // without punching, that falls to 0.44.
    return PugilistSureTop(pug.stepEntry) == StepEntry::nothing ? odds * 0.6 : odds;
}

static bool hasNoGroundToGive(Mind& ai) {
    return ropesAtHisBack(ai) || (PugilistSkDef(ai) && num::lt(PugilistRopeGap(ai), 35)) ||
           PugilistPFAtCentre(ai);
}

static StepInAnswer pickAnswer(Mind& ai, const Hunch& hunch) {
    using enum StepInAnswer;
    using namespace StepEntry;
    if (PugilistEarlyKOStays(ai)) return guardUp;
    // What he has learned runs between -1 and 1, so it scales an answer from 0.5 to 1.5 and never
    // rules it out.
    const auto learned = [&](StepInAnswer answer) { return 1 + 0.5 * ai.pug.pfStepLearn[answer]; };
    double guard = (1 + 0.4 * PugilistPFTemperament(ai).disc) * learned(guardUp) *
                   hunch.favours(straightFirst, 1.4, oneTwo, 1.1);
    // With no ground to give the pull weighs 0. Otherwise, against a sure one-two, it starts from
    // 0.7 x 1.6 = 1.12, and the slide from 0.6 x 1.2 = 0.72.
    double pull = (hasNoGroundToGive(ai) ? 0 : 0.7) * learned(pullBack) *
                  hunch.favours(oneTwo, 1.6, jabAlone, 1.2);
    double slide = 0.6 * learned(slideOff) * hunch.favours(straightFirst, 1.5, oneTwo, 1.2);
    if (PugilistSlickStyle(ai)) {
        guard *= 1.3;
        pull *= 0.9;
    } else if (PugilistDrovik(ai)) {
        const double adapted = ai.pug.cnAdapt[BeatenBy::stepOneTwo];
        guard *= 1.5;
        pull *= 0.6 * (1 + 1.2 * adapted);
        slide *= 0.8 * (1 + 0.6 * adapted);
    }
    // The weights must stand in the order of the StepInAnswer values. If nothing is picked, the
    // maximum turns the negative result into the first of them.
    return StepInAnswer(std::max(0, PugilistPick({guard, pull, slide})));
}

static void startAnswer(Mind& ai, StepInAnswer answer, bool againstOneTwo) {
    PugilistState& pug = ai.pug;
    pug.pfStepOn = true;
    pug.pfStepAns = answer;
    // Damage taken and your last punch are noted here, so that learnFromAnswer can compare them at
    // the end.
    pug.pfStepT0 = pug.pfTakeTot;
    pug.pfStepP0 = pug.lastOppPunchClock;
    pug.pfStepSide = sideOrBelowYou(ai);
    // The other side isn't tested here; movesAway checks the lane in each frame before he slides.
    if (!PugilistLaneOK(ai, pug.pfStepSide, 8)) pug.pfStepSide = -pug.pfStepSide;

    if (answer == StepInAnswer::guardUp) {
        pug.pfStepMove = 0;
        pug.pfPreGuard = fromNow(ai, PugilistVary(againstOneTwo ? 32 : 20));
    } else {
        const int pullFrames = againstOneTwo ? 16 : 10;
        pug.pfStepMove = PugilistVary(answer == StepInAnswer::pullBack ? pullFrames : 12);
        // The end clock covers the move and about 12 frames of guard after it. A pull from a
        // one-two lasts about 16 + 12 = 28 frames.
        pug.pfPreGuard = fromNow(ai, pug.pfStepMove + PugilistVary(12));
    }
}

// The right hand of a head hunter finds his guard high; else he thinks about its level afresh.
static void setGuardForEntry(PugilistState& pug, const Hunch& hunch) {
    // An old clock makes the guard level due for a new decision. The lines after the test fix it
    // high instead, and are skipped if half your punches or more go to the body.
    pug.pfGLvLast = longAgo;
    const bool rightHand = hunch.of(StepEntry::straightFirst) || hunch.of(StepEntry::oneTwo);
    if (!rightHand || num::ge(PugilistShare(pug.level, int(Level::body)), 0.5)) return;
    pug.pfGLvWant = false;
    pug.pfGLvPunch = pug.lastOppPunchClock;
    pug.pfGLvLast = pug.clock;
}

static void thinkOfAnswering(Mind& ai) {
    // Set before the roll, so that deciding against an answer also costs him the pause.
    ai.pug.pfPreGuardCool = fromNow(ai, PugilistVary(24));
    const Hunch hunch = hunchOf(ai.pug);
    if (!roll(oddsOfAnswering(ai, hunch))) return;
    startAnswer(ai, pickAnswer(ai, hunch), hunch.of(StepEntry::oneTwo));
    setGuardForEntry(ai.pug, hunch);
}

static void learnFromAnswer(PugilistState& pug) {
    double& learned = pug.pfStepLearn[pug.pfStepAns];
    // Being hurt counts against the answer, even if he made other punches miss. A punch without
    // damage counts for it, and if you threw nothing he learns nothing.
    if (pug.pfTakeTot > pug.pfStepT0)
        moveToward(learned, -1, 0.3);
    else if (pug.lastOppPunchClock != pug.pfStepP0)
        moveToward(learned, 1, 0.3);
}

// With the ropes behind him a pull becomes a slide.
static bool movesAway(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.pfStepMove <= 0) return false;
    --pug.pfStepMove;
    guardDown(ai);
    ai.me.ducking = false;
    standStill(ai);
    if (pug.pfStepAns == StepInAnswer::pullBack && !hasNoGroundToGive(ai)) {
        walkOut(ai);
        return true;
    }
    if (PugilistLaneOK(ai, pug.pfStepSide, 2) && staysNearLine(ai, pug.pfStepSide, 11)) {
        ai.me.vspd = pug.pfStepSide;
        return true;
    }
    // When the slide is blocked too, the rest of the move is given up, and carriesAnswerOut puts
    // his guard up in the same frame.
    pug.pfStepMove = 0;
    return false;
}

static bool endAnswer(PugilistState& pug) {
    pug.pfStepOn = false;
    pug.pfPreGuard = -1;
    // The false tells the caller that this frame is free for other behaviour.
    return false;
}

// A punch that he has seen gets an answer of its own.
static bool carriesAnswerOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.pfStepOn) return false;
    // Time running out, distance or his own combination ends the answer, and it is judged only
    // here.
    if (!before(ai, pug.pfPreGuard) || !within(ai, PugilistOppReach(ai) + 14) || pug.combo) {
        learnFromAnswer(pug);
        return endAnswer(pug);
    }
    // Moving comes before the check for a seen punch, so a pull or slide under way isn't broken
    // off by it.
    if (movesAway(ai)) return true;
    if (isPunching(ai.you) && !before(ai, pug.reactSeenClock)) return endAnswer(pug);
    standGuarding(ai, PugilistPFGuardLevel(ai));
    ai.me.planting = false;
    return true;
}

bool PugilistPFStepInGuard(Mind& ai) {
    const bool bully = PugilistPFBully(ai);
    const bool willMeetYou = bully && decidesToMeetYou(ai);
    if (bully && meetsYou(ai)) return true;
    // A bully who has just decided to meet you skips this, as a prepared guard would get in the
    // way of his punches.
    if (!willMeetYou && isReadyForYourStep(ai) && onLine(ai, 9)) thinkOfAnswering(ai);
    // Called in each frame, because an answer begun earlier has to be carried on after `pfYouIn`
    // has gone false.
    return carriesAnswerOut(ai);
}
