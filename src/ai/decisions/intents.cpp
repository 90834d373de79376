/*
 * Turns an intent into an act, and reads what you do about his feints. PugilistDoIntent waits
 * until he is well placed, clears the intent and then throws, dashes, clinches or only sets a
 * timer; jabs and combinations have their own lists of choices, of which the first that works is
 * used. PugilistBaitStart notes how you stood, and PugilistBaitStep watches you over the next
 * frames, tallies whether you bit and answers after his perception delay. PugilistProbeStep keeps
 * the measuring hand out for as long as you are near enough. All of it is remembered in ai.pug
 * between frames.
 */
#include "ai/decisions/intents.h"

#include <algorithm>
#include <cstdio>
#include <utility>

#include "ai/decisions/chain_step.h"
#include "ai/decisions/walked_down.h"
#include "ai/defence/notice.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/idle_ladder.h"
#include "ai/words.h"
#include "engine/world.h"
#include "fight/cpu/boxer.h"
#include "fight/ring/ring_effects.h"

static bool hasYouInRange(const Mind& ai) { return within(ai, ai.plan.punchRange) && ai.aligned; }
// Two feints in three are jabs, the third a straight.
static AttackType punchToFeint() { return chance.oneOf({jab, jab, straight}); }

// He may have dashed in instead, which leaves nothing to throw.
static bool beatsYourDefence(Mind& ai) {
    const std::optional<Combo> answer = PugilistBeatDefence(ai);
    if (answer && !answer->empty()) PugilistStartCombo(ai, *answer);
    return answer.has_value();
}

// ---- The jab ----

static bool throwsJab(Mind& ai) {
    // In a study round he throws a jab seven times in ten, a quarter of those to the body, and
    // otherwise one of the study punches.
    if (PugilistStudyRound(ai))
        return comboTaken(ai, roll(0.7) ? Combo{{jab, bodyWith(0.25)}} : PugilistStudyPunches(ai));
    if (std::exchange(ai.pug.instinct, false))
        return comboTaken(ai, {{chance.oneOf({jab, straight, leftHook}), Level::open}});
    // In the early rounds he plants a look: seedRounds of 2 means rounds 1 and 2. springsSetUp
    // later feints this same punch, so you have to have seen it thrown for real.
    if (ai.match.currentRound <= ai.plan.seedRounds && roll(ai.plan.seedChance)) {
        PugilistStartCombo(ai, {PugilistSeed(ai).look});
        ai.pug.seedWatch = 30;
        return true;
    }
    // Six times in ten he first tries something against your defence. If that finds nothing, or
    // the roll fails, it is a plain jab at the open level.
    return (roll(0.6) && beatsYourDefence(ai)) || comboTaken(ai, {{jab, Level::open}});
}

// ---- A combination ----

static bool throwsOrderedCombo(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.forced) return false;
    // An order without an exit of its own leaves nextExit as it was. With one, the exit is moved
    // over and cleared, so it can't stick to a later combination.
    if (pug.forcedExit != ComboExit::none)
        pug.nextExit = std::exchange(pug.forcedExit, ComboExit::none);
    // The order is emptied as it is read, so it is thrown once.
    return comboTaken(ai, *std::exchange(pug.forced, {}));
}

static bool throwsFinish(Mind& ai) {
    return ai.answers.finish && comboTaken(ai, PugilistPickFinish(ai));
}

static bool repeatsHimself(Mind& ai) {
    return ai.answers.readable && ai.pug.lastCombo && roll(0.5) &&
           comboTaken(ai, Combo(*ai.pug.lastCombo));
}

static bool throwsSignature(Mind& ai) {
    if (!roll(ai.plan.signatureChance)) return false;
    const PugilistSignatureEntry* const signature = PugilistPickSignature(ai);
    if (!signature) return false;
    char key[80];
    // The key holds 79 characters, three of them for the prefix; a signature name longer than 76
    // would be cut, and two long names could then share one unlock.
    std::snprintf(key, sizeof key, "sig%s", signature->name);
    PugilistUnlock(ai, key, {"its signature: ", signature->name});
    if (!signature->feint) return comboTaken(ai, signature->steps);
    PugilistFeintInto(ai, signature->feint->type, signature->feint->level, signature->steps);
    return true;
}

// The instinct flag is shared with throwsJab, so whichever comes first uses it up. The combination
// is picked with a fixed study and pressure of 0.3 instead of what he has measured of you.
static bool throwsByFeel(Mind& ai) {
    return std::exchange(ai.pug.instinct, false) &&
           comboTaken(ai, PugilistPickCombo(ai, 0.3, 0.3, Footing::set));
}

// Twice the same, and the third time with a twist.
static bool followsPattern(Mind& ai) {
    // throwsFreshCombo has thrown the combination once and left repeatLeft at 2. The next call
    // counts to 1 and throws it again unchanged; the one after counts to 0 and gets the broken
    // pattern.
    PugilistState& pug = ai.pug;
    if (pug.repeatLeft <= 0 || !pug.repeatEntry) return false;
    return comboTaken(
        ai, --pug.repeatLeft == 0 ? PugilistBreakPattern(ai, *pug.repeatEntry) : *pug.repeatEntry);
}

static Combo pickFromLibrary(Mind& ai, std::optional<ComboPurpose> purpose = {}) {
    return PugilistLeadStraight(ai, PugilistPickCombo(ai, ai.study, ai.press, {}, purpose));
}

// Being close, wanting breath or rest, or caution above 0.5 each limit him to the defensive part
// of the library.
static bool throwsWithCare(Mind& ai) {
    const bool careful = closerThan(ai, ai.plan.closeRange) || ai.answers.reset ||
                         ai.answers.rest || num::gt(ai.pug.caution, 0.5);
    return careful && comboTaken(ai, pickFromLibrary(ai, ComboPurpose::defensive));
}

static bool throwsFreshCombo(Mind& ai) {
    const Combo combo = pickFromLibrary(ai);
    // A single punch is too little for you to learn as a pattern, so only combinations of two or
    // more are stored.
    if (combo.size() >= 2 && roll(ai.plan.repeatChance)) {
        ai.pug.repeatEntry = combo;
        ai.pug.repeatLeft = 2;
    }
    const bool leadsWithPunch = !combo.front().isMove() && !combo.front().isFeint();
    // The feint answer can raise the odds by half at most: feintLead 0.2 with an answer of 2 gives
    // 0.2 x 1.5 = 0.3. A combination that opens with a move or a feint gets no second feint in
    // front.
    if (!leadsWithPunch || !roll(ai.plan.feintLead * std::min(ai.answers.feint, 1.5)))
        return comboTaken(ai, combo);
    const AttackType feint = punchToFeint();
    PugilistFeintInto(ai, feint, bodyWith(1. / 3), combo);
    return true;
}

// Orders and finishes come before habits, and the fresh combination stands last because it has no
// condition of its own. A pattern can be interrupted by the steps above it and picked up later, as
// repeatLeft keeps its count meanwhile.
static bool throwsCombo(Mind& ai) {
    // clang-format off
    constexpr ChainStep steps[] = {
        throwsOrderedCombo,
        throwsFinish,
        repeatsHimself,
        throwsSignature,
        throwsByFeel,
        followsPattern,
        throwsWithCare,
        beatsYourDefence,
        throwsFreshCombo,
    };
    // clang-format on
    return firstToAct(ai, steps);
}

// ---- The other intents ----

// It breaks the rhythm of a man who keeps punching.
static bool dashesIntoClinch(Mind& ai) {
    if (ai.answers.finish || PugilistWalkOnly(ai) || !hasClinchesToSpare(ai)) return false;
    const bool youHaveRhythm =
        ai.answers.busy || ai.answers.masher || PugilistRhythmSure(ai.pug.lull);
    // With dashClinch 0.2, a rhythm he knows, study 0.5 and a clinch answer of 1, this is 0.2 x 2
    // x 0.75 = 0.3. The more he is studying you, the less he does it.
    const double odds =
        ai.plan.dashClinch * (youHaveRhythm ? 2 : 1) * (1 - 0.5 * ai.study) * ai.answers.clinch;
    // The roll comes first because PugilistDashIn really starts the dash. The flags are set after
    // it, so that the dash ends in a clinch and not in punches.
    if (!roll(odds) || !PugilistDashIn(ai)) return false;
    ai.pug.dashPick = false;
    ai.pug.dashClinch = true;
    return true;
}

static bool dashesIn(Mind& ai) {
    const bool finish = ai.answers.finish;
    if (dashesIntoClinch(ai)) return true;
    // Still studying you and with no finish in sight, he picks the blitz over the ordinary dash,
    // and its result settles the frame.
    if (num::gt(ai.study, 0.5) && !finish) return PugilistBlitzStart(ai);
    if (!(finish ? PugilistDashIn(ai, PugilistPickFinish(ai)) : PugilistDashIn(ai))) return false;
    // Assigned either way, so a failed roll also clears a feint left over from an earlier dash.
    ai.pug.dashFeint =
        !finish && !PugilistWalkOnly(ai) && studyRoundsOver(ai) && roll(ai.plan.dashFeint);
    return true;
}

// It starts like any other punch; the flag is what marks it as one to be pulled back, and
// PugilistFeintCancelDue tells when the last moment for that has come.
static bool feintsPunch(Mind& ai) {
    PugilistThrow(ai, punchToFeint(), false);
    ai.pug.feint = true;
    return true;
}

static bool springsSetUp(Mind& ai) {
    const PugilistSeedEntry& seed = PugilistSeed(ai);
    PugilistUnlock(ai, "setup",
                   {"it has shown you ", seed.name,
                    " all fight - now it feints it and throws something else"});
    PugilistFeintInto(ai, seed.look.type, seed.look.level, seed.payoff);
    return true;
}

static bool feintsAndMeansIt(Mind& ai) {
    PugilistUnlock(ai, "doubleFeint",
                   "you ignore its feints - so it shows you one and throws the real thing");
    PugilistFeintInto(ai, jab, Level::head, {{jab}, {straight}});
    return true;
}

static bool throwsCheckHook(Mind& ai) {
    PugilistStartCombo(ai, {{leftHook}});
    ai.pug.comboThen = true;
    return true;
}

static void lieInWait(Mind& ai) {
    ai.pug.preyTimer = chance.between(ai.plan.preyMin, ai.plan.preyMax);
    ai.pug.preyPhase = ai.pug.probeQuiet = 0;
}

static void dropHisHands(Mind& ai) {
    ai.pug.handsTimer = chance.between(ai.plan.handsMin, ai.plan.handsMax);
    ai.pug.probeQuiet = 0;
    ai.pug.handsCaught = false;
}

// Until he is, the intent stays and his footwork takes him there.
static bool isPlacedFor(Mind& ai, Intent intent) {
    const PlanRecord& plan = ai.plan;
    switch (intent) {
        case Intent::jab:
        case Intent::feint: return atArmsLength(ai) && ai.aligned;
        case Intent::combo:
            // In a study round he wants arm's length before he lets a combination go, unless he
            // has no room to step back to it. In other rounds being in range and lined up will do.
            return hasYouInRange(ai) &&
                   (atArmsLength(ai) || !PugilistStudyRound(ai) || hasNoRoomToStepBack(ai));
        case Intent::setup:
        case Intent::doubleFeint:
        case Intent::checkHook: return hasYouInRange(ai);
        // Only the far limit is tested here; PugilistDoIntent has already turned a dash from too
        // close into a combination.
        case Intent::dashIn: return ai.aligned && within(ai, plan.dashInMax);
        case Intent::probe:
            return within(ai, ai.pug.probeFind ? plan.punchRange : plan.probeRange + 4);
        case Intent::clinch: return closerThan(ai, plan.clinchStart) && nearLine(ai, ai.me.yThresh);
        case Intent::dashOut:
        case Intent::sideStep:
        case Intent::circleOut:
        case Intent::prey:
        case Intent::handsDown: return true;
        default: return false;
    }
}

static bool carriesOut(Mind& ai, Intent intent) {
    switch (intent) {
        case Intent::jab: return throwsJab(ai);
        case Intent::combo: return throwsCombo(ai);
        case Intent::dashIn: return dashesIn(ai);
        case Intent::probe: return PugilistProbeStart(ai);
        case Intent::feint: return feintsPunch(ai);
        case Intent::dashOut: return PugilistDashOut(ai);
        case Intent::sideStep: return PugilistSideStep(ai, PugilistRoomySide(ai));
        case Intent::clinch: return PugilistClinch(ai);
        case Intent::checkHook: return throwsCheckHook(ai);
        case Intent::setup: return springsSetUp(ai);
        case Intent::doubleFeint: return feintsAndMeansIt(ai);
        // This and the next two only set him up and return false, so the intent is used up while
        // the frame stays open for his footwork.
        case Intent::circleOut: PugilistLateralStart(ai); return false;
        case Intent::handsDown: dropHisHands(ai); return false;
        case Intent::prey: lieInWait(ai); return false;
        default: return false;
    }
}

bool PugilistDoIntent(Mind& ai) {
    Intent& intent = ai.pug.intent;
    const bool feints =
        intent == Intent::feint || intent == Intent::setup || intent == Intent::doubleFeint;
    // A plan without punch feints turns each of the three feinting intents into a plain jab, which
    // then needs only the jab's placing.
    if (feints && !ai.plan.punchFeints) intent = Intent::jab;
    // Too near for a dash, he changes his mind but doesn't act yet; the combination is judged by
    // its own placing in a later frame.
    if (intent == Intent::dashIn && closerThan(ai, ai.plan.dashInMin)) {
        intent = Intent::combo;
        return false;
    }
    // The intent is cleared before it is carried out, so an act that orders a new intent doesn't
    // have it wiped afterwards. The price is that an act which then fails is forgotten too.
    return isPlacedFor(ai, intent) && carriesOut(ai, std::exchange(intent, Intent::none));
}

// ---- After a feint: do you bite? ----

void PugilistBaitStart(Mind& ai) {
    // Your guard and state are noted now, so what you were already doing isn't taken for a bite
    // later.
    ai.pug.baitTimer = PugilistVary(ai.plan.feintWatch);
    ai.pug.baitBlocking = ai.you.blocking;
    ai.pug.baitState = ai.you.state;
}

// You moved, and he catches you as you come to rest.
static bool catchesYouLanding(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    if (pug.punishTimer <= 0) return false;
    --pug.punishTimer;
    // Your freedom has to have lasted as long as he needs to perceive it, so he doesn't punish you
    // in the very frame you land.
    if (!isFree(ai.you) || since(ai, pug.oppFreeClock) < PugilistPerceiveFrames(ai) || !ai.aligned)
        return false;
    if (within(ai, plan.punchRange)) {
        pug.punishTimer = 0;
        return comboTaken(ai, plan.catchCombo);
    }
    // Out of range he may dash in with the same combination. If he can't, punishTimer is left
    // running and he tries again until it is used up.
    if (!isADashAway(ai) || !studyRoundsOver(ai) || !PugilistDashIn(ai, plan.catchCombo))
        return false;
    pug.punishTimer = 0;
    return true;
}

static bool answersBite(Mind& ai) {
    PugilistState& pug = ai.pug;
    // With a bite at clock 300 and 12 frames to perceive it, he may answer from 312 to 332. Before
    // that the bite is kept for later; from 333 on it is thrown away as stale.
    const int seenFor = since(ai, pug.biteClock) - PugilistPerceiveFrames(ai);
    if (pug.biteKind == FeintBite::none || seenFor < 0) return false;
    const FeintBite bite = std::exchange(pug.biteKind, FeintBite::none);
    if (seenFor > 20) return false;
    // A move gets no punch here, it only opens the window that catchesYouLanding uses from the
    // next frame on.
    if (bite == FeintBite::moved) pug.punishTimer = PugilistSkVary(ai, ai.plan.punishFrames);
    return bite == FeintBite::guardUp && ai.you.blocking && hasYouInRange(ai) &&
           comboTaken(ai, {{jab, Level::open}, {straight, Level::open}});
}

static FeintBite yourBite(const Mind& ai) {
    using enum BoxerState;
    const BoxerState state = ai.you.state;
    // A guard raised since the feint counts before any movement. A slip or dash counts only if it
    // differs from the state you were in when he feinted.
    if (ai.you.blocking && !ai.pug.baitBlocking) return FeintBite::guardUp;
    const bool youMove = state == slip || state == backDash || state == sideStep || state == dashIn;
    return youMove && state != ai.pug.baitState ? FeintBite::moved : FeintBite::none;
}

// Each feint is tallied once: as a bite in the frame you react, or as none when the timer reaches
// 0.
static void watchForBite(Mind& ai) {
    PugilistState& pug = ai.pug;
    --pug.baitTimer;
    if (const FeintBite bite = yourBite(ai); bite != FeintBite::none) {
        pug.baitTimer = pug.footTimer = 0;
        PugilistTallyAdd(ai, pug.feints, Habit::yes);
        pug.biteKind = bite;
        pug.biteClock = pug.clock;
    } else if (pug.baitTimer == 0) {
        PugilistTallyAdd(ai, pug.feints, Habit::no);
        // An ignored feint can lead to another. With feintChain at 2 he orders a second and then a
        // third, provided no footTimer is running.
        if (pug.feintChain <= 0 || pug.footTimer > 0) return;
        --pug.feintChain;
        orderIntent(ai, Intent::feint, 45);
    }
}

// The answers come before the watching, so a bite noticed in this frame is answered in a later one
// at the earliest.
bool PugilistBaitStep(Mind& ai) {
    if (catchesYouLanding(ai) || answersBite(ai)) return true;
    if (ai.pug.baitTimer > 0) watchForBite(ai);
    return false;
}

// ---- The measuring hand ----

static bool hisGloveMeetsYou(const Mind& ai) {
    // His own outline is moved along the arm toward you, and he looks for you among the boxers it
    // touches there; any other boxer doesn't count.
    const auto arm = stepTo(ai.me, ai.you.x, ai.you.y, ai.me.measureDistance);
    for (const pBoxer& met : touching<pBoxer>(ai.me, ai.me.x + arm.right, ai.me.y + arm.down))
        if (&met == &ai.you) return true;
    return false;
}

bool PugilistProbeStep(Mind& ai) {
    pBoxer& me = ai.me;
    const double reach = ai.pug.probeFind ? ai.plan.punchRange : ai.plan.probeRange;
    // The hand stays out up to 12 beyond the reach it is allowed to start from, so a small step
    // back by you doesn't end it at once.
    if (--ai.pug.probeTimer <= 0 || !within(ai, reach + 12) || !staminaOver(me, 0.15)) {
        PugilistProbeEnd(ai);
        return false;
    }
    standStill(ai);
    me.blocking = me.ducking = false;
    moveToward(me.lean, 0, 0.35);
    // The arm bends a little in each frame. Left to itself, one stretched to 23 takes 114 frames
    // to come down to the lower limit of 6.
    if (num::gt(me.measureDistance, 5)) me.measureDistance -= 0.15;
    if (hisGloveMeetsYou(ai)) {
        // Contact moves you one step's worth sideways in each frame but never up or down the ring.
        // Sweat flies only while the arm is still nearly straight, at 21 or more.
        ai.you.x += stepTo(me, ai.you.x, ai.you.y, 1).right;
        if (num::ge(me.measureDistance, 21))
            create_sweat_single(ai.you.x + fancy.real(-10, 10), ai.you.y - 32, ai.you.depth - 1);
    }
    me.measureDistance = num::clamp(me.measureDistance, 6, 23);
    return true;
}
