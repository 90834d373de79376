/*
 * Turns the tallies of your habits, his own condition and the score into weights on what he does
 * next, into an immediate answer when you repeat yourself, and into a weighted mix of styles.
 * PugilistAnswers starts from default Answers and sends them through a fixed list of tilts, the
 * last of which applies the tastes that PugilistStyleBlend left in pug.styleM.
 * PugilistAnswerHabits tries its answers in order and stops at the first that makes a move.
 * PugilistStyleCredit closes the loop: it raises or lowers styleWork, which the next blend reads.
 * What has to last between calls is kept in ai.pug.
 */
#include "ai/knowledge/habits.h"

#include <algorithm>
#include <string>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/log_text.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/combo_end.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

// Scales a base reach by the length of your punch against 26, so a punch 39 long reaches one and a
// half times as far as one of 26.
double yourReachWith(const Mind& ai, AttackType punch) {
    constexpr double usualJabLength = 26;
    // With a plan, punchRange is taken to include his own reachAdd. That comes off before scaling,
    // or his bonus would lengthen your reach too.
    const double usualReach = ai.plan.punchRange - (ai.hasPlan ? ai.pug.reachAdd : 0);
    return usualReach * ai.you.attack.length[punch] / usualJabLength;
}

double PugilistOppReach(Mind& ai) { return yourReachWith(ai, jab); }

bool PugilistOwnCut(Mind& ai) {
    // The bar follows his own damageThresh, and a single part of the face at or over it is enough.
    const double cut = ai.me.damageThresh * ai.plan.cutShare;
    return std::ranges::any_of(ai.me.facialDamage.parts(),
                               [cut](const double* part) { return num::ge(*part, cut); });
}

// Doubt counts as no: the result is false both for a settled no and for a tally that is not sure
// yet.
static bool isSure(const PugilistTally& habit) { return PugilistSureTop(habit) == Habit::yes; }

static bool youAreBusy(const Mind& ai) {
    // A short mean lull means nothing until the rhythm is sure, so a few quick exchanges do not
    // yet make you busy.
    return PugilistRhythmSure(ai.pug.lull) && num::lt(ai.pug.lull.mean, ai.plan.busyLull);
}

// ---- What tilts his choices ----

static void byRoundPlan(Mind& ai, Answers& a) {
    switch (ai.pug.roundPlan) {
        case RoundPlan::rest:
            // A rush outranks the rest plan: while rushTimer runs, none of the cuts below apply
            // and a.rest keeps its default.
            if (ai.pug.rushTimer > 0) break;
            a.rest = true;
            a.combo *= 0.3;
            a.dashIn *= 0.3;
            a.clinch *= ai.plan.restClinch;
            break;
        case RoundPlan::chase:
            a.combo *= 1.5;
            a.dashIn *= 1.5;
            break;
        case RoundPlan::bank:
            a.combo *= 0.7;
            a.feint *= 0.6;
            break;
        case RoundPlan::takeOver: a.combo *= 1.3; break;
        case RoundPlan::rebuild:
            a.combo *= 0.5;
            a.dashIn *= 0.5;
            a.jab *= 1.3;
            break;
        case RoundPlan::surge:
            a.combo *= 1.5;
            a.dashIn *= 1.4;
            break;
        case RoundPlan::ownFight: break;
    }
}

static void byYourGuard(Mind& ai, Answers& a) {
    // Tested before blocking, so a guard worn down to the break share doubles his combos even
    // while you still hold it up. The blocking cuts are for a guard with more left in it.
    if (num::le(ai.pug.guardEst, ai.you.blockInit * ai.plan.guardBreakShare)) {
        a.combo *= 2;
    } else if (ai.you.blocking) {
        a.combo *= 0.5;
        a.feint *= 1.5;
        // The jab changes only after the guard has stayed up for shellFrames; a brief block does
        // not touch it.
        if (ai.pug.oppGuardFrames >= ai.plan.shellFrames) a.jab *= ai.plan.shellJab;
    }
}

static void byYourHands(Mind& ai, Answers& a) {
    const Injuries& yours = ai.you.injuryStatus;
    // Both hands must have reached 50. With 70 and 49 he still keeps his usual distance.
    if (num::lt(yours.leftHand, 50) || num::lt(yours.rightHand, 50)) return;
    PugilistUnlock(ai, "handsHurt", "your hands are hurt - it stops respecting your punches");
    a.rangeAdd -= ai.plan.handsCloser;
}

static bool hasReasonToDigDeep(Mind& ai) {
    // Any one of these is enough to let him go on throwing combos when his stamina is under the
    // line. The third compares the time left in the round with the time he needs to steal it.
    return ai.pug.roundPlan == RoundPlan::chase || PugilistOppHurt(ai) ||
           num::le(PugilistSecondsLeft(ai), PugilistStealSeconds(ai)) || ai.pug.workOn;
}

static void byHisBreath(Mind& ai, Answers& a) {
    if (staminaUnder(ai.me, PugilistPunchLine(ai)) && !hasReasonToDigDeep(ai) &&
        PugilistLineRespected(ai))
        a.combo *= PugilistWaterLeft(ai) ? ai.plan.waterRelax : 0.4;
}

static void byYouHurtOrTired(Mind& ai, Answers& a) {
    // Hurt outranks tired: when you are both, only the hurt tally is asked, and the unlock key
    // begins with "hurt".
    const bool hurt = PugilistOppHurt(ai);
    if (!hurt && !PugilistOppTired(ai)) return;
    const std::string low = hurt ? "hurt" : "tired";
    const auto note = [&](const char* key, const char* you, const char* he) {
        PugilistUnlock(ai, low + key, {"you ", you, " when you are ", low, " - it ", he});
    };
    // An unsure tally matches none of the cases, so he changes nothing until he knows what you do
    // in this state.
    switch (PugilistSureTop(hurt ? ai.pug.hurt : ai.pug.tired)) {
        case WhenLow::clinched:
            a.minRange = ai.plan.clinchRange;
            return note("Clinch", "clinch", "stays out of reach and picks you off");
        case WhenLow::swung:
            a.feint *= 2.5;
            return note("Swing", "swing back", "feints and counters");
        case WhenLow::coveredUp:
            a.combo *= 1.6;
            return note("Cover", "cover up", "works around the guard");
        case WhenLow::ran: a.dashIn *= 2; return note("Run", "run", "cuts you off");
    }
}

static void byYouOnRopes(Mind& ai, Answers& a) {
    if (!ai.pug.ropeWatch) return;
    switch (PugilistSureTop(ai.pug.ropes)) {
        case OnRopes::clinched:
            a.minRange = ai.plan.clinchRange;
            return PugilistUnlock(ai, "ropesClinch",
                                  "you clinch your way off the ropes - it stays out of reach");
        case OnRopes::pushed:
            a.minRange = ai.plan.clinchRange;
            return PugilistUnlock(ai, "ropesPush",
                                  "you push your way off the ropes - it stays out of reach");
        case OnRopes::coveredUp:
            a.combo *= 1.6;
            return PugilistUnlock(ai, "ropesCover",
                                  "you cover up on the ropes - it works around the guard");
        // Up is -1 and down is 1. The other exits leave ropesSide at its default.
        case OnRopes::wentUp: a.ropesSide = -1; return;
        case OnRopes::wentDown: a.ropesSide = 1; return;
    }
}

static void byYourPressure(Mind& ai, Answers& a) {
    if (!isSure(ai.pug.pressure)) return;
    a.probe *= 2;
    PugilistUnlock(ai, "pressure", "you walk it down - it probes you off");
}

static void byYourBiting(Mind& ai, Answers& a) {
    // A settled no matters as much as a settled yes: feints are doubled or cut to 0.3. While the
    // tally is unsure they stay as they were.
    switch (PugilistSureTop(ai.pug.feints)) {
        case Habit::yes:
            a.feint *= 2;
            return PugilistUnlock(ai, "feintsBite", "you bite on feints - it feints more");
        case Habit::no:
            a.feint *= 0.3;
            return PugilistUnlock(ai, "feintsNo",
                                  "you do not bite on feints - it stops wasting them");
    }
}

static void byYourCounters(Mind& ai, Answers& a) {
    // The jab goes opposite ways here. Mere suspicion raises it to 1.2, but once you surely
    // counter it drops to 0.7, because leading is what you punish; he feints and waits instead.
    if (isSure(ai.pug.counterHabit)) {
        a.feint *= 2.5;
        a.jab *= 0.7;
        a.combo *= 0.6;
        a.wait *= 1.5;
    } else if (PugilistSuspectTop(ai.pug.counterHabit) == Habit::yes) {
        a.feint *= 1.6;
        a.jab *= 1.2;
    }
}

static void byYourWaiting(Mind& ai, Answers& a) {
    if (!isSure(ai.pug.waits)) return;
    a.feint *= 1.5;
    PugilistUnlock(ai, "waits",
                   "you sit behind your guard waiting - it feints you open and goes around it");
}

static void byHisMood(Mind& ai, Answers& a) {
    const double frustration = ai.pug.frustration, caution = ai.pug.caution;
    // Both moods run from 0 to 1 and their effects multiply. Full frustration gives combos 1.6 and
    // full caution 0.4, so with both he throws 0.64 of his usual number.
    a.combo *= 1 + 0.6 * frustration;
    a.feint *= 1 - 0.5 * frustration;
    a.readable = num::gt(frustration, 0.5);

    a.combo *= 1 - 0.6 * caution;
    a.dashIn *= 1 - 0.7 * caution;
    a.rangeAdd += 10 * caution;

    // With this round level, a lead of 2 gives 0.30 and is not enough, while 3 gives 0.45 and
    // makes him confident. Being 3 behind gives -0.45 and makes him disciplined. In between he is
    // neither.
    const double confidence = 0.15 * PugilistLead(ai) + 0.05 * leadInThisRound(ai);
    a.confident = num::gt(confidence, 0.4);
    a.disciplined = num::lt(confidence, -0.3);
    if (!a.confident) return;
    a.feint *= 1.4;
    a.checkHook *= 1.4;
}

static void byHisWounds(Mind& ai, Answers& a) {
    // The cut comes first: if he is cut and his maxStamina is also under 60, he guards the head
    // and leaves the body to chance.
    if (PugilistOwnCut(ai)) {
        a.ownCut = true;
        a.guardLevel = Level::head;
        a.combo *= 0.8;
        a.rangeAdd += ai.plan.ownCutGuard;
    } else if (num::lt(ai.me.maxStamina, 60)) {
        a.guardLevel = Level::body;
    }
}

static void byYourWorkRate(Mind& ai, Answers& a) {
    // Busy and masher are judged apart and may both hold, in which case both sets of changes
    // apply.
    if (youAreBusy(ai)) {
        a.busy = true;
        a.probe *= 1.5;
        PugilistUnlock(ai, "busy", "you are busy - it slows you down");
    }
    if (isSure(ai.pug.masher)) {
        a.masher = true;
        a.combo *= 0.7;
        PugilistUnlock(
            ai, "masher",
            "you throw everything in long bunches - it covers, ties you up and makes you pay");
    }
}

static void byHisCorner(Mind& ai, Answers& a) {
    const PugilistState& pug = ai.pug;
    a.jab *= pug.adjJab;
    a.wait *= pug.adjLead;
    a.feint *= pug.adjLead;
    // This assigns circle where the lines above multiply, so byHisBlend, which multiplies it, has
    // to stay later in the list.
    a.circle = pug.adjRopes;
    // The neutral adjRopes of 1 adds nothing. When the corner has set it to 2, he keeps 6 further
    // off.
    a.rangeAdd += 6 * (pug.adjRopes - 1);
}

static void neverStopsFeinting(Mind& ai, Answers& a) {
    // Lifts whatever the earlier cuts have left. Of the tilts that come after, only byHisBlend
    // touches feint.
    a.feint = std::max(a.feint, ai.plan.feintFloor);
}

static void byCoasting(Mind& ai, Answers& a) {
    // PugilistCagey keeps books, so asking it has effects of its own and is not a plain lookup.
    if (!PugilistCagey(ai)) return;
    a.combo *= 0.3;
    a.dashIn *= 0.3;
}

static void byYourRhythm(Mind& ai, Answers& a) {
    if (!youAreDue(ai, 20, 0)) return;
    a.jab *= 3;
    PugilistUnlock(ai, "rhythmBeat", "your rhythm is steady - it beats you to the punch");
}

static void byYourMomentum(Mind& ai, Answers& a) {
    // This stacks with coasting: if both apply, combos fall to 0.3 of 0.3, or 0.09.
    if (ai.pug.slowTimer <= 0) return;
    a.combo *= 0.3;
    a.dashIn *= 0.2;
    a.probe *= 2;
    a.wait *= 1.5;
    a.rangeAdd += 8;
}

static void byHisLead(Mind& ai, Answers& a) {
    // Once you are hurt the lead no longer holds him back, so he is free to go for the finish.
    if (!PugilistAhead(ai) || PugilistOppHurt(ai)) return;
    a.jab *= ai.plan.aheadJab;
    a.combo *= ai.plan.aheadCombo;
    a.dashIn *= ai.plan.aheadDashIn;
    a.wait *= ai.plan.aheadWait;
}

static void byHisBlend(Mind& ai, Answers& a) {
    const StyleTastes& taste = ai.pug.styleM;
    a.jab *= taste.jab;
    a.combo *= taste.combo;
    a.feint *= taste.feint;
    a.dashIn *= taste.dashIn;
    a.probe *= taste.probe;
    a.wait *= taste.wait;
    a.circle *= taste.circle;
    a.checkHook *= taste.checkHook;
    a.clinch *= taste.clinch;
    // These three are taken over as they are, replacing the defaults, while the tastes above scale
    // what the earlier tilts have built up.
    a.foot = taste.foot;
    a.shell = taste.shell;
    a.angle = taste.angle;
}

Answers PugilistAnswers(Mind& ai) {
    constexpr void (*tilts[])(Mind&, Answers&) = {
        byRoundPlan,        byYourGuard,    byYourHands,    byHisBreath,    byYouHurtOrTired,
        byYouOnRopes,       byYourPressure, byYourBiting,   byYourCounters, byYourWaiting,
        byHisMood,          byHisWounds,    byYourWorkRate, byHisCorner,
        neverStopsFeinting,  // only what follows can take him under that floor
        byCoasting,         byYourRhythm,   byYourMomentum, byHisLead,      byHisBlend,
    };
    // Fresh defaults on each call, so no tilt piles up from one call to the next. Within a call
    // the factors multiply: chasing (1.5) a guard that is nearly broken (2) makes combos 3 times
    // as likely to weigh in. Order matters where a tilt assigns a value or sets a floor.
    Answers answers;
    for (const auto tilt : tilts) tilt(ai, answers);
    return answers;
}

// ---- When you do what you always do ----

// The habit, if you have just shown it again; else -1. He answers each such moment once.
static int habitShownAgain(Mind& ai, const PugilistTally& habit, int& event, int clockSeen) {
    const int fresh = PugilistFresh(ai, event, clockSeen);
    // Both calls use -1 for nothing to report, so the first test is needed: without it, no fresh
    // event and an unsure tally would look like a match. A fresh event that differs from the habit
    // is not used up.
    if (fresh == -1 || fresh != PugilistSureTop(habit)) return -1;
    event = -1;
    return fresh;
}

static void waitsToPunish(Mind& ai) {
    // Starts a timer and makes no move itself, so callers return false after it and the later
    // steps still get their turn.
    ai.pug.punishTimer = PugilistSkVary(ai, ai.plan.punishFrames);
}

static bool canFireBack(const Mind& ai) { return within(ai, ai.plan.punchRange) && onLine(ai, 5); }
static bool firesBack(Mind& ai) {
    return comboTaken(ai, PugilistPickCounter(ai, CounterHow::guard));
}

namespace {
struct NotedRead {
    const char *key, *text;
};
struct ExitReads {
    NotedRead backedOff, movedOff, pushed;
};
}  // namespace

static bool answersYourExit(Mind& ai, int exit, const ExitReads& reads) {
    const auto note = [&](const NotedRead& read) { PugilistUnlock(ai, read.key, read.text); };
    // By now habitShownAgain has used up the event, so if the chase or the side step fails, it is
    // not tried again for the same exit.
    switch (exit) {
        case AfterPunch::backedOff: note(reads.backedOff); return PugilistChase(ai);
        case AfterPunch::movedOff:
            note(reads.movedOff);
            waitsToPunish(ai);
            return false;
        case AfterPunch::pushed:
            note(reads.pushed);
            // Away from the ropes he only notes the push. Near them he steps to the roomier side.
            return PugilistNearRopes(ai) && PugilistSideStep(ai, PugilistRoomySide(ai));
    }
    // Staying, clinching and no repeated habit (-1) end here without an answer.
    return false;
}

static bool answersExitAfterPunching(Mind& ai) {
    constexpr ExitReads reads = {
        {"exBack", "you step back after your punches - it steps straight in to catch you"},
        {"exSide", "you move off after your punches - it catches you as you stop"},
        {"exPush", "you push after your punches - it steps off the line first"},
    };
    PugilistState& pug = ai.pug;
    return answersYourExit(
        ai, habitShownAgain(ai, pug.afterExchange, pug.afterExEvent, pug.afterExEventClock), reads);
}

static bool countersWhenYouAreDone(Mind& ai) {
    PugilistState& pug = ai.pug;
    // One counter for each exchange, and only once you have punched and are free again.
    if (pug.exchangeAnswered || !youHavePunched(ai) || !isFree(ai.you)) return false;
    // A mean of 2.6 is rounded to 3, so he waits for the third punch. The floor of 1 below keeps a
    // mean that rounds to 0 from counting you as done before you have thrown.
    const double usualCount = num::round(pug.exchange.mean);
    const bool youStay = PugilistSureTop(pug.afterExchange) == AfterPunch::stayed;
    const bool youAreDone =
        PugilistRhythmSure(pug.exchange) && pug.exchangePunches >= std::max(1.0, usualCount);
    // His perception delay comes off first. With a delay of 12 frames he can react from 12 to 44
    // frames after your last punch.
    const int seenFor = since(ai, pug.lastOppPunchClock) - PugilistPerceiveFrames(ai);
    // Failing here leaves the exchange unanswered, so he can try again on a later call while the
    // window is open, for instance when he has come into range.
    if ((!youStay && !youAreDone) || seenFor < 0 || seenFor > 32 || !canFireBack(ai)) return false;

    // Set before the counter is picked, so a counter that comes to nothing is not retried until
    // the flag is cleared.
    pug.exchangeAnswered = true;
    // If you both stay and have reached your usual count, the note is about staying.
    if (youStay)
        PugilistUnlock(ai, "exStay", "you stand there after your punches - it fires straight back");
    else
        PugilistUnlock(
            ai, "exCount",
            {"you throw ", wholeText(usualCount), " and stop - it counters when you are done"});
    return firesBack(ai);
}

static bool answersExitAfterLanding(Mind& ai) {
    constexpr ExitReads reads = {
        {"landBack", "you hit and leave - it chases you down"},
        {"landSide", "you move off after landing - it catches you as you stop"},
        {"landPush", "you push after landing - it steps off the line first"},
    };
    PugilistState& pug = ai.pug;
    return answersYourExit(
        ai, habitShownAgain(ai, pug.afterLand, pug.afterLandEvent, pug.afterLandEventClock), reads);
}

// You have landed, and he doesn't wait to see what comes next.
static bool getsInFirstAfterLanding(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Unlike the exit answers, this acts on the settled habit alone, before you have shown it this
    // time, so the timer and the flag limit it to one go for each landing.
    if (pug.afterLandTimer <= 0 || pug.afterLandAnswered) return false;
    switch (PugilistSureTop(pug.afterLand)) {
        case AfterPunch::stayed:
            // Out of range or off your line, the chance is kept: the flag stays down and he may
            // still fire while afterLandTimer runs.
            if (!canFireBack(ai)) return false;
            pug.afterLandAnswered = true;
            PugilistUnlock(ai, "landStay",
                           "you admire your work after landing - it fires straight back");
            return firesBack(ai);
        case AfterPunch::clinched:
            pug.afterLandAnswered = true;
            PugilistUnlock(ai, "landClinch", "you clinch after landing - it gets out first");
            return PugilistDashOut(ai);
        case AfterPunch::backedOff:
            pug.afterLandAnswered = true;
            // You are expected to leave, so he only gets ready to punish it; false lets another
            // step move him.
            waitsToPunish(ai);
            return false;
    }
    return false;
}

static bool waitsWhereYouLeaveRopes(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The ways of leaving that are not named below still use up the event, though nothing is done
    // about them.
    const int way = habitShownAgain(ai, pug.ropes, pug.ropeEvent, pug.ropeEventClock);
    if (way == OnRopes::wentUp || way == OnRopes::wentDown) {
        PugilistUnlock(ai, "ropesSide",
                       {"you get off the ropes going ", way == OnRopes::wentUp ? "up" : "down",
                        " - it is waiting there"});
        waitsToPunish(ai);
    } else if (way == OnRopes::dashed) {
        PugilistUnlock(ai, "ropesDash", "you dash off the ropes - it catches you as you land");
        waitsToPunish(ai);
    }
    // False on every path: this only starts the punish timer and leaves the actual move to other
    // steps.
    return false;
}

bool PugilistAnswerHabits(Mind& ai) {
    // The order is the priority. Once one of these returns true the rest are not called, so their
    // events are not used up by this call.
    return answersExitAfterPunching(ai) || countersWhenYouAreDone(ai) ||
           answersExitAfterLanding(ai) || getsInFirstAfterLanding(ai) ||
           waitsWhereYouLeaveRopes(ai);
}

// ---- The blend of styles ----

// How well each suits the fight as it is now.
static PerStyle styleScores(Mind& ai) {
    using namespace NamedStyle;
    const PugilistState& pug = ai.pug;
    const double study = PugilistStudy(ai);
    const bool ahead = PugilistAhead(ai), youAreTired = PugilistOppTired(ai);
    // The floor of 1 avoids dividing by zero. Of 12 rounds, the 7th (0.58) is not late yet and the
    // 8th (0.67) is.
    const bool late = num::gt(double(ai.match.currentRound) / std::max(1, PugilistRounds()), 0.6);
    // Your stamina is divided by 100 to put it on the same scale as his share. He must be ahead by
    // more than a fifth: 0.8 against your 50 is enough, 0.6 is not.
    const bool fresher = num::gt(staminaShare(ai.me) - ai.you.stamina / 100, 0.2);

    // All start level at 1, so a style that nothing speaks for still keeps a part in the blend.
    PerStyle scores = {1, 1, 1, 1, 1, 1};
    scores[tessivane] += study;
    if (isSure(pug.pressure)) scores[tessivane] += 1.5;
    if (ahead) scores[tessivane] += 1.5;
    if (guardOver(ai.me, 0.6)) scores[tessivane] += 0.5;

    if (isSure(pug.masher) || youAreBusy(ai)) scores[loquarre] += 1.5;
    if (num::ge(pug.hitsRecent, 1)) scores[loquarre] += 0.6;

    scores[brimwold] += study;
    if (youPressUnder(ai, 0.2) && PugilistOppIdle(ai)) scores[brimwold] += 1;
    if (PugilistRhythmSure(pug.lull)) scores[brimwold] += 0.7;

    if (isPinned(ai) && isSure(pug.ropeWork)) scores[quelt] += 2;
    if (staminaUnder(ai.me, ai.plan.resetStamina)) scores[quelt] += 1;
    if (ahead) scores[quelt] += 0.8;

    if (isSure(pug.waits)) scores[parvisette] += 1.5;
    // Little study favours this one, while tessivane and brimwold gain as study grows.
    if (num::lt(study, 0.5)) scores[parvisette] += 0.5;
    if (youAreTired) scores[parvisette] += 0.8;

    if (fresher) scores[ruvo] += 1;
    // Late and behind adds up with plain late below, for 1.7 in all.
    if (late && PugilistLead(ai) < 0) scores[ruvo] += 1;
    if (late) scores[ruvo] += 0.7;
    if (youAreTired) scores[ruvo] += 0.5;
    return scores;
}

static StyleTastes tastesOf(const PerStyle& blend) {
    using T = StyleTastes;
    StyleTastes tastes;
    for (const auto taste :
         {&T::jab, &T::combo, &T::feint, &T::foot, &T::dashIn, &T::probe, &T::wait, &T::slip,
          &T::shell, &T::circle, &T::checkHook, &T::angle, &T::clinch, &T::leanBack}) {
        // The default has to go before summing, or it would be added to the weighted mean. Parts
        // of 0.75 and 0.25 with tastes of 1 and 2 give 1.25.
        tastes.*taste = 0;
        for (int style = 0; style < namedStyles; ++style)
            tastes.*taste += blend[style] * styleTable[style].tastes.*taste;
    }
    return tastes;
}

void PugilistStyleBlend(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Setting styleTimer to 0 from outside makes the next call go through, since it drops to -1
    // here.
    if (--pug.styleTimer > 0) return;
    pug.styleTimer = PugilistVary(ai.plan.styleEvery);

    PerStyle scores = styleScores(ai);
    double sum = 0;
    for (int style = 0; style < namedStyles; ++style) {
        // styleWork is held between -1 and 1, so what a style has earned can move its score by
        // styleLearn at most, up or down.
        const double earned = 1 + ai.plan.styleLearn * pug.styleWork[style];
        // The floor keeps a style that has failed badly from vanishing, and keeps the sum above
        // zero for the division below.
        scores[style] = std::max(0.05, scores[style] * earned * pug.cornerStyle[style]);
        sum += scores[style];
    }
    // The faster rate is for one blend only: the flag is cleared as soon as it is read, and later
    // blends drift at styleShift.
    const double rate = pug.styleSnapDue ? ai.plan.styleSnap : ai.plan.styleShift;
    pug.styleSnapDue = false;
    for (int style = 0; style < namedStyles; ++style)
        moveToward(pug.style[style], scores[style] / sum, rate);
    // Must follow the shift in shares, because byHisBlend reads only these tastes and not the
    // shares themselves.
    pug.styleM = tastesOf(pug.style);
}

// Each style gets the credit or the blame by its part in the blend.
void PugilistStyleCredit(Mind& ai, bool landed) {
    PugilistState& pug = ai.pug;
    // No credit or blame without a plan, nor for a Drovik while he is pressing.
    if (!ai.hasPlan || (PugilistDrovik(ai) && pug.balMode == BalMode::pressing)) return;
    for (int style = 0; style < namedStyles; ++style) {
        const double part = pug.style[style];
        // A style with half the blend gains 0.075 when he lands and loses 0.06 when he fails, so 4
        // successes make up for 5 failures. The clamp stops a long run from outweighing everything
        // after it.
        pug.styleWork[style] =
            num::clamp(pug.styleWork[style] + part * (landed ? 0.15 : -0.12), -1, 1);
        // Kept apart from styleWork: success and failure weigh the same here and there is no
        // clamp. The corner compares these sums after the round and then clears them.
        pug.roundStyleNet[style] += landed ? part : -part;
    }
}
