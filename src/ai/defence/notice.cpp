/*
 * Turns each new punch of yours into one scheduled answer. PugilistNotice takes a punch once by
 * its ID, settles whether he read it, and converts the delay into a due clock; a quick answer may
 * shorten that delay, and a trap may cancel or replace it. PugilistReactDue is then polled until
 * the clock comes, and PugilistPunchSeen tells other code whether he is aware of the punch. They
 * share the `react...` fields, so a punch must be noticed before the other two can speak of it.
 */
#include "ai/defence/notice.h"

#include <algorithm>

#include "ai/defence/guess.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

constexpr int wrongGuessFrames = 4;  // what a wrong guess costs him

int PugilistPerceiveFrames(const Mind& ai) { return int(num::round(num::lerp(15, 9, smarts(ai)))); }

static void dropRead(PugilistState& pug) {
    pug.reactRead = pug.reactSure = pug.reactOpener = false;
    pug.reactLevelGuess = Level::none;
}

// Both clocks count from the moment of notice, not from now. Noticed at 200 with 12 frames, the
// answer is due at 212 and the punch counts as seen at 213.
static void answerIn(PugilistState& pug, int framesFromNotice) {
    pug.reactDueClock = pug.reactStartClock + framesFromNotice;
    pug.reactSeenClock = pug.reactDueClock + 1;
}

// ---- Did he know it was coming? ----

static bool drewThePunch(Mind& ai) {
    // The lures are tried in turn, and the one that applies is spent, so it can't explain a second
    // punch. None of them sets `reactSure`, so a drawn punch is read but still has the slower
    // floor in fastestReaction.
    PugilistState& pug = ai.pug;
    if (pug.handsTimer > 0 && ai.me.planting) {
        pug.handsCaught = true;
        pug.handsTimer = 0;
        return true;
    }
    if (pug.baitTimer > 0) {
        PugilistTallyAdd(ai, pug.feints, Habit::yes);
        pug.baitTimer = 0;
        return true;
    }
    if (pug.expectTimer <= 0) return false;
    // The timer is spent even if the roll below fails.
    pug.expectTimer = 0;
    return roll(0.75);
}

namespace {
enum class Guessed { notAtAll, right, wrong };
}

// On a weak guess he may hesitate, which is as bad as being wrong.
static Guessed actOnGuess(Mind& ai) {
    // This is a reference because PugilistGuessPunch writes the guess fields that are read through
    // it below.
    const PugilistState& pug = ai.pug;
    const AttackType punch = PugilistGuessPunch(ai);
    if (punch == noPunch && pug.guessLevel == Level::none) return Guessed::notAtAll;
    if (num::lt(pug.guessShare, 0.55) && roll(0.35 * ai.plan.mistakes)) return Guessed::wrong;
    const bool firm = pug.guessSure && num::ge(pug.guessShare, 0.6);
    // With a guessChance of 0.6 he acts on a firm guess 60 times in 100, and on a weaker one 45
    // times.
    if (!roll(pug.guessChance * (firm ? 1 : 0.75))) return Guessed::notAtAll;
    // The right family is enough. A guess of the level alone passes too, as the level is checked
    // only when the answer falls due, in betOnWrongLevel.
    if (punch != noPunch && PugilistFamily(punch) != PugilistFamily(ai.you.attackType))
        return Guessed::wrong;
    ai.pug.reactLevelGuess = pug.guessLevel;
    ai.pug.reactSure = firm;
    return Guessed::right;
}

// Stronger evidence goes first: three punches at one level, then four switches in a row, then what
// tends to follow the level before, and last the overall tally.
Level PugilistGuessLevel(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // Once the current punch is in the books, the last level recorded is its own, so the one
    // before it has to come from `levelPrevKey`.
    const bool counted = isThrowing(ai.you, pug.seenAttackID);
    if (pug.levelRun >= 3) return levelOf(pug.levelRunBody);
    if (pug.splitRun >= 4 && !counted) return levelOf(!pug.lastOppBody);

    const Level levelBefore = counted              ? pug.levelPrevKey
                              : exchangeGoesOn(ai) ? levelOf(pug.lastOppBody)
                                                   : Level::none;
    if (levelBefore != Level::none) {
        // The cast needs the values of Level to match the keys of the tally, and its `none` to
        // match an unsure result.
        const Level next = Level(PugilistSureTop(pug.levelFollow[int(levelBefore)]));
        if (next != Level::none) {
            PugilistUnlock(
                ai, "levelPattern",
                "you switch levels in a pattern - it has its guard where the next one goes");
            return next;
        }
    }
    return Level(PugilistSureTop(pug.level));
}

// ---- How long he needs ----

// Only a sure read beats a jab.
static int fastestReaction(Mind& ai, bool read, bool stung) {
    // These are floors in frames: 11 for an unread punch, 8 or more for a plain read, 3 or more
    // for a sure one.
    if (!read) return 11;
    if (ai.pug.reactSure) return PugilistDrovik(ai) ? chance.between(3, 5) : 3;
    return 8 + chance.between(0, 2) + (stung ? 2 : 0);
}

static int PugilistReactionFrames(Mind& ai, bool read) {
    const PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    // In a tight spot a recent hit doesn't slow him.
    const bool surviving = !pug.ropeADope && ai.hasPlan && isInATightSpot(ai);
    const bool stung = since(ai, pug.lastHitClock) < 40 && !surviving;
    const double anticipation = ai.hasPlan ? plan.anticipate : 1;

    // Read with smarts 1, anticipate 1, nothing added by chance and half his stamina, this comes
    // to 3 + 2 = 5 frames. If nothing else applies, a sure read keeps the 5, while a plain one is
    // raised to its floor of at least 8.
    double frames = read ? (num::lerp(6, 3, smarts(ai)) + chance.between(0, 2)) * anticipation
                         : num::lerp(18, 12, smarts(ai)) + chance.between(0, 4);
    frames += (1 - share01(staminaShare(ai.me))) * 4;
    // This also multiplies what tiredness added above, but not the additions that follow.
    if (isRocked(ai.me)) frames *= 1.4;
    if (stung && !read) frames += 3;
    if (since(ai, pug.lastReadClock) < 120) frames -= 1;
    if (PugilistOppHurt(ai) && !isRocked(ai.me)) frames += 3 * plan.mistakes;
    frames += 2 * pug.frustration;
    if (pug.ropeADope) frames *= plan.dopeReact;
    if (surviving) frames *= plan.pinReact;

    const int delay = std::max(fastestReaction(ai, read, stung), int(num::round(frames)));
    if (!before(ai, pug.comboOpenUntil)) return delay;
    // While his own combination leaves him open, the answer waits until 11 frames after that ends.
    // With 6 frames still to go, the delay is at least 17.
    return std::max(delay, pug.comboOpenUntil - pug.clock + 11);
}

// ---- Answers that need no thought ----

static void answerQuickly(Mind& ai, QuickAnswer answer, int frames) {
    ai.pug.skFast = true;
    ai.pug.skFastKind = answer;
    // The minimum lets a quick answer shorten the delay but never lengthen it.
    ai.pug.reactTimer = std::min(ai.pug.reactTimer, frames);
}

static void answerAtOnce(Mind& ai, QuickAnswer answer) {
    answerQuickly(ai, answer, ai.you.ducking ? 2 : 1);
}

static QuickAnswer guardAtYourLevel(const Mind& ai) {
    return ai.you.ducking ? QuickAnswer::guardLow : QuickAnswer::guardHigh;
}

static QuickAnswer slickAnswer(Mind& ai) {
    // He slips 35 times in 100 in the first round and 40 later; otherwise he leans if there is
    // room, or guards.
    if (!roll(ai.match.currentRound == 1 ? 0.65 : 0.6)) return QuickAnswer::slip;
    const double reach = PugilistOppReach(ai);
    const bool canLean = !ai.you.ducking && inBand(ai, reach - ai.plan.leanWindow, reach + 6) &&
                         PugilistLeanClears(ai);
    return canLean ? QuickAnswer::leanBack : guardAtYourLevel(ai);
}

static double balancedQuickGuard(Mind& ai) {
    return num::lerp(0.15, 0.25, ai.pug.cnDial) + (PugilistStealing(ai) ? 0.15 : 0);
}

static double bullyQuickGuard(const Mind& ai) {
    // Round 1 gives 0 and the last round 1; round 7 of 12 gives 6 / 11 = 0.55. The maximum avoids
    // a division by zero in a bout of one round.
    const double boutGone = (ai.match.currentRound - 1.0) / std::max(1, PugilistRounds() - 1);
    return num::lerp(ai.plan.quickGuard, ai.plan.quickGuardLate, share01(boutGone));
}

static bool bobsUnderJab(const Mind& ai) {
    return ai.pug.reactRead && ai.you.attackType == jab && !ai.you.ducking &&
           !before(ai, ai.pug.comboOpenUntil) && roll(ai.plan.jabBob);
}

static void tryQuickAnswer(Mind& ai) {
    // Cleared first, so that a quick answer left from an earlier punch can't be used on this one.
    ai.pug.skFast = false;
    const double gate = PugilistFastGate(ai);
    const bool inReach = closerThan(ai, PugilistOppReach(ai) + 6) && onLine(ai, 7);
    if (PugilistSlickStyle(ai)) {
        const double odds = PugilistSlickFastChance(ai) * gate;
        if (inReach && roll(odds)) answerAtOnce(ai, slickAnswer(ai));
    } else if (!inReach || isRocked(ai.me)) {
        return;
    } else if (PugilistDrovik(ai)) {
        if (roll(balancedQuickGuard(ai) * gate)) answerAtOnce(ai, guardAtYourLevel(ai));
    } else if (PugilistPFStyle(ai)) {
        if (bobsUnderJab(ai))
            answerQuickly(ai, QuickAnswer::slip, 3);
        else if (roll(bullyQuickGuard(ai) * gate))
            answerAtOnce(ai, guardAtYourLevel(ai));
    }
}

// ---- The trap: he lets a few cheap punches land, and is waiting for the next ----

static bool canAffordToTakeIt(const Mind& ai) {
    return ai.you.attackType <= straight && ai.hasPlan && !isRocked(ai.me) &&
           num::ge(healthShare(ai.me), 0.5) && !isInATightSpot(ai) && !ai.pug.ropeADope;
}

// He thinks of it once in a round.
static bool setsTrap(Mind& ai) {
    PugilistState& pug = ai.pug;
    const int round = ai.match.currentRound;
    if (!pug.reactRead || !pug.reactSure || !canAffordToTakeIt(ai) || pug.trapRound == round)
        return false;
    // Marked before the roll, so a refusal uses up the round as well.
    pug.trapRound = round;
    if (roll(0.65)) return false;
    pug.trapLeft = chance.between(1, 3);
    // In a quarter of the traps he takes the punches and no counter follows.
    pug.trapSpring = !roll(0.25);
    return true;
}

static void letItThrough(Mind& ai) {
    PugilistState& pug = ai.pug;
    dropRead(pug);
    pug.reactDone = true;
    pug.trapLetID = ai.you.attackID;
    // The punch that sets the trap is counted too. With `trapLeft` at 2, this one leaves 1, the
    // next leaves 0 and arms it, and the third springs it.
    if (--pug.trapLeft == 0) pug.trapArmed = pug.trapSpring;
}

static void springTrap(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.trapArmed = false;
    pug.reactRead = pug.reactSure = pug.reactOpener = true;
    // With no level here, catchesReadPunch works one out when he answers.
    pug.reactLevelGuess = Level::none;
    pug.trapCounterID = ai.you.attackID;
    pug.reactTimer = PugilistReactionFrames(ai, true);
    answerIn(pug, pug.reactTimer);
    PugilistUnlock(ai, "trap",
                   {"it let your ", PugilistPunchName(ai.you.attackType),
                    " land to draw it again - and was waiting"});
}

static void PugilistTrapNotice(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool running = pug.trapLeft > 0 || pug.trapArmed;
    // A punch beyond the straight, trouble, or a new round calls the trap off, and this punch
    // keeps the ordinary answer already scheduled.
    if (running && (!canAffordToTakeIt(ai) || ai.match.currentRound != pug.trapRound)) {
        pug.trapLeft = 0;
        pug.trapArmed = false;
    } else if (pug.trapArmed) {
        springTrap(ai);
    } else if (running || setsTrap(ai)) {
        letItThrough(ai);
    }
}

// ---- One punch, one answer ----

void PugilistNotice(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isPunching(ai.you) || ai.you.attackID == pug.reactID) return;
    pug.reactID = ai.you.attackID;
    pug.reactStartClock = pug.clock;
    dropRead(pug);

    const Guessed guessed = drewThePunch(ai) ? Guessed::right : actOnGuess(ai);
    pug.reactRead = guessed == Guessed::right;
    if (!pug.reactRead) pug.reactOpener = false;
    pug.reactTimer = PugilistReactionFrames(ai, pug.reactRead);
    if (guessed == Guessed::wrong) pug.reactTimer += wrongGuessFrames;
    if (pug.reactRead) pug.lastReadClock = pug.clock;
    if (PugilistDrovik(ai)) moveToward(pug.cnRead, pug.reactRead ? 1 : 0, 0.06);

    // The order matters: the quick answer changes `reactTimer` before answerIn turns it into
    // clocks, and the trap comes last because it may set `reactDone`, which the line before it
    // clears.
    tryQuickAnswer(ai);
    answerIn(pug, pug.reactTimer);
    pug.reactDone = false;
    PugilistTrapNotice(ai);
}

static bool betOnWrongLevel(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return pug.reactRead && pug.reactLevelGuess != Level::none && isThrowing(ai.you, pug.reactID) &&
           pug.reactLevelGuess != levelOf(ai.you.ducking);
}

bool PugilistReactDue(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.reactDone || before(ai, pug.reactDueClock)) return false;
    if (betOnWrongLevel(ai)) {
        dropRead(pug);
        // The new delay also counts from the first notice. Noticed at 200, a read due at 208 may
        // become 200 + 16 + 4 = 220. If the new clock has already passed, he goes on to answer in
        // this frame.
        answerIn(pug, PugilistReactionFrames(ai, false) + wrongGuessFrames);
        if (before(ai, pug.reactDueClock)) return false;
    }
    // Set before the check below, so a punch that is over or past its hit frame uses up its answer
    // and isn't asked about again.
    pug.reactDone = true;
    return isThrowing(ai.you, pug.reactID) && num::le(ai.you.frame, PugilistHitFrame(ai.you));
}

bool PugilistPunchSeen(Mind& ai) {
    const PugilistState& pug = ai.pug;
    return isThrowing(ai.you, pug.reactID) && !before(ai, pug.reactSeenClock) &&
           pug.reactID != pug.trapLetID;
}
