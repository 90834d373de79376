/*
 * Turns a planned step of a combination into the punch that is really thrown. The type is first
 * fitted to the distance, then an open level is settled, and then what he knows of your guard and
 * injuries may move it. A cut can change the hand after that, and the last two passes look at his
 * own hands and at reach. Along the way it unlocks notes on what he has noticed about you, so
 * calling it has effects beyond the returned step.
 */
#include "ai/punching/aim.h"

#include "ai/defence/notice.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/reach.h"
#include "ai/punching/open_spot.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

// Inside there is no room for a straight arm, and from far off a bent one falls short.
static AttackType PugilistFitPunch(const Mind& ai, AttackType type) {
    if (closerThan(ai, ai.plan.closeRange))
        return type == jab ? leftHook : type == straight ? rightUppercut : type;
    // Between the two ranges the planned punch stands; from midRange + 1 outward it is
    // straightened.
    return closerThan(ai, ai.plan.midRange + 1) ? type : straightened(type);
}

// ---- Head or body, when the combination leaves it open ----

static double plannedBodyChance(Mind& ai) {
    // The additions pile up on the plan's base chance, so an early round against a tired man gets
    // both.
    const PlanRecord& plan = ai.plan;
    double odds = plan.bodyChance;
    if (ai.match.currentRound <= plan.bodyInvestRounds) odds += plan.bodyInvest;
    if (num::lt(ai.you.maxStamina, plan.yourBodyStamina)) {
        odds += plan.yourBody;
        PugilistUnlock(ai, "yourBody", "your legs are going - it goes to the body");
    }
    return odds + ai.pug.adjBody;
}

static double bodyChance(Mind& ai) {
    const double odds = ai.hasPlan ? plannedBodyChance(ai) : 0.3;
    // The cast needs the guard tally to be numbered like Level. Any other answer leaves the odds
    // alone; without a plan they are 0.3, which a high guard makes 0.6 and a low one 0.1.
    const auto habit = Level(PugilistSureTop(ai.pug.guard));
    if (habit == Level::head) {
        PugilistUnlock(ai, "guardHigh", "you hold your guard high - it goes to the body");
        return odds + 0.3;
    }
    if (habit == Level::body) {
        PugilistUnlock(ai, "guardLow", "you hold your guard low - it goes upstairs");
        return odds - 0.2;
    }
    return odds;
}

static Level PugilistLevel(Mind& ai, Level level) {
    // Only an open level is decided here, in order of certainty: away from a raised guard, then to
    // a cut, then by the odds.
    if (level != Level::open) return level;
    if (ai.you.blocking) return otherLevel(levelOf(ai.you.ducking));
    if (PugilistCut(ai) != CutAt::none) return Level::head;
    return bodyWith(bodyChance(ai));
}

// ---- Reading your guard ----

static Level yourGuard(const Mind& ai) { return levelOf(ai.pug.oppGuardLow); }

static bool seesYourGuard(const Mind& ai) {
    return ai.pug.oppGuardFrames >= PugilistPerceiveFrames(ai);
}

static bool hammersYourGuard(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // He hits into the guard on purpose, once it is thought to be at half strength or less or has
    // been held for 150 frames, unless a combination for an open spot is at hand.
    return pug.pfBreak && ai.you.blocking && !PugilistOpenSpotCombo(ai) &&
           (num::le(pug.guardEst, ai.you.blockInit / 2) || pug.oppGuardFrames >= 150);
}

static Level atYourInjury(Mind& ai, Level level) {
    // A negative bLastAim switches the last-stand value off, and the ordinary injuryAim is used.
    const bool lastStand = ai.pug.bLast && num::ge(ai.plan.bLastAim, 0);
    if (!roll(lastStand ? ai.plan.bLastAim : ai.plan.injuryAim)) return level;
    const Injuries& yours = ai.you.injuryStatus;
    // A guard he has not yet had time to see covers nothing in his eyes, so he may still aim at
    // it.
    const Level covered = seesYourGuard(ai) && ai.you.blocking ? yourGuard(ai) : Level::none;
    if ((num::ge(yours.jaw, 50) || num::ge(yours.head, 100)) && covered != Level::head) {
        PugilistUnlock(ai, "jawHurt", "your jaw (or your head) is hurt - its power shots go there");
        return Level::head;
    }
    if (num::ge(yours.body, 50) && covered != Level::body) {
        PugilistUnlock(ai, "bodyHurt", "your body is hurt - it goes there");
        return Level::body;
    }
    return level;
}

static Level afterReadingYou(Mind& ai, const ComboStep& step) {
    // One draw serves both tests below. While your guard is up but not yet read, he bets against
    // your habit: with smarts of 0.5 the chance is 0.675.
    const double draw = chance.real(0, 1);
    if (hammersYourGuard(ai)) return yourGuard(ai);
    if (!ai.hasPlan) return step.level;

    if (ai.you.blocking && !seesYourGuard(ai)) {
        const Level habit = PugilistGuardHabit(ai);
        if (habit != Level::none && draw < num::lerp(0.5, 0.85, smarts(ai)))
            return otherLevel(habit);
    }
    if (seesYourGuard(ai) && (ai.you.blocking || draw < ai.plan.levelRead)) {
        if (step.level == yourGuard(ai))
            PugilistUnlock(ai, "levelRead",
                           "it sees where your guard is - it goes where it is not");
        return otherLevel(yourGuard(ai));
    }
    return step.type == jab ? step.level : atYourInjury(ai, step.level);
}

// ---- Going after a cut ----

static AttackType PugilistToCut(Mind& ai, AttackType type, CutAt cut) {
    // Indexed by the cut, so the order must follow CutAt, and CutAt::none must not get this far;
    // aimed() checks for it.
    static constexpr struct {
        const char *key, *name;
    } parts[] = {{"cut0", "left eye"}, {"cut1", "right eye"}, {"cut2", "nose"}, {"cut3", "mouth"}};
    const auto& part = parts[int(cut)];
    PugilistUnlock(ai, part.key, {"you are cut (", part.name, ") - it goes after it"});

    if (isStraightPunch(type)) return type;
    // A left aimed at a cut right eye becomes the matching right, and the reverse. Nose and mouth
    // keep the hand.
    const bool wrongHand = cut == (isLeft(type) ? CutAt::rightEye : CutAt::leftEye);
    return wrongHand ? mirrored(type) : type;
}

ComboStep aimed(Mind& ai, ComboStep step) {
    step.type = PugilistFitPunch(ai, step.type);
    step.level = PugilistLevel(ai, step.level);
    step.level = afterReadingYou(ai, step);
    if (const CutAt cut = PugilistCut(ai); cut != CutAt::none && step.level == Level::head)
        step.type = PugilistToCut(ai, step.type, cut);
    // Comes after the cut, which may have switched hands, so that this choice has the last word on
    // the hand.
    step.type = PugilistSpareHand(ai, step.type);

    const ComboStep reaching = PugilistEarlyKOReachFit(ai, step.type, step.level == Level::body);
    // The reach fit may replace both type and level; the pause and the flag are carried over from
    // the planned step.
    return {reaching.type, reaching.level, step.hold, step.flag};
}

std::optional<AttackType> punchForLowMan(Mind& ai, AttackType meant) {
    if (!within(ai, ai.plan.midRange)) return {};
    using Tries = ShortList<AttackType, 4>;
    // Tried in order, and the first that reaches wins, so the hand he meant to use gets the first
    // try.
    const Tries tries = isLeft(meant)
                            ? Tries{bentArmPunch(leftHand), leftUppercut, leftHook, rightUppercut}
                            : Tries{rightUppercut, leftUppercut, leftHook};
    for (const AttackType punch : tries)
        if (PugilistPunchReachesY(ai, punch, false)) return punch;
    return {};
}
