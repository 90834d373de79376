/*
 * Chooses a high or low guard, and when a pressure fighter has his hands up. Each punch given to
 * the sequence learner adds to what tends to follow the punch before it, and a clear lean becomes
 * a prediction that he takes up after a perception delay. The level chooser sets that beside your
 * body work and his own hurts. What he wants is kept apart from where the guard is, which moves
 * only after a gap.
 */
#include "ai/defence/guard_level.h"

#include <algorithm>

#include "ai/defence/notice.h"
#include "ai/defence/straight_runs.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/situations.h"
#include "ai/punching/blood.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

// ---- Where your next punch goes ----

static int PugilistSeqKey(AttackType type, bool toBody) {
    // Two slots for each family, head first: family 1 to the body gives 2 * 1 + 1 = 3. The seq
    // table must have room for both.
    return 2 * int(PugilistFamily(type)) + toBody;
}

static void predictLevel(Mind& ai, const LevelWeights& next) {
    PugilistState& pug = ai.pug;
    pug.seqPred = Level::none;
    const double total = next.head + next.body;
    // Old weight fades by a quarter for each new one, so from zero the total runs 1, 1.75, 2.31,
    // 2.73. At smarts 1 two followers are enough, at smarts 0 it takes four.
    if (num::lt(total, num::lerp(2.6, 1.7, smarts(ai)))) return;
    const double share = std::max(next.head, next.body) / total;
    if (num::lt(share, 0.7)) return;
    pug.seqPred = levelOf(next.body > next.head);
    pug.seqPredShare = share;
    pug.seqPredAt = fromNow(ai, PugilistPerceiveFrames(ai));
}

void PugilistSeqLearn(Mind& ai, AttackType type, bool toBody) {
    PugilistState& pug = ai.pug;
    // A punch more than 39 frames after the last one isn't its follower, and teaches nothing.
    if (pug.seqPrevKey != -1 && since(ai, pug.seqPrevClock) < 40) {
        LevelWeights& followed = pug.seq[pug.seqPrevKey];
        followed.head *= 0.75;
        followed.body *= 0.75;
        ++(toBody ? followed.body : followed.head);
    }
    pug.seqPrevKey = PugilistSeqKey(type, toBody);
    pug.seqPrevClock = pug.clock;
    // The key is now this punch, so the row read here tells what usually comes after it.
    predictLevel(ai, pug.seq[pug.seqPrevKey]);
}

// ---- High or low ----

static void actOnPrediction(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.seqPredAt <= 0 || before(ai, pug.seqPredAt)) return;
    const bool stale = since(ai, pug.seqPredAt) > 30 || pug.seqPred == Level::none;
    // Cleared before the roll, so each prediction gets one chance. At smarts 0.5 and a share of
    // 0.8 that chance is 0.6 * 0.8 = 0.48.
    pug.seqPredAt = -1;
    if (stale || !roll(num::lerp(0.5, 0.7, smarts(ai)) * pug.seqPredShare)) return;
    pug.pfGLvWant = pug.seqPred == Level::body;
    // For 40 frames the habit rolls may not overwrite the predicted level.
    pug.seqHoldUntil = fromNow(ai, 40);
}

static bool expectsBodyWork(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool lately = youPunchedWithin(ai, 300);
    const int runHeNotices = num::ge(smarts(ai), 0.75) ? 2 : 3;
    const bool downstairs = lately && pug.levelRunBody && pug.levelRun >= runHeNotices;
    bool low = roll(downstairs ? 0.8 : 0.08);
    // A high share of body punches replaces the first roll with a better one. It is not added to
    // it.
    if (!downstairs && num::ge(PugilistBodyShare(ai), 0.6)) low = roll(0.9);
    return low || (pug.flRun >= 2 && pug.flLow && lately);
}

static void coverWhatHurts(Mind& ai) {
    bool& low = ai.pug.pfGLvWant;
    const int covered = PugilistOwnHurt(ai, levelOf(low)),
              bare = PugilistOwnHurt(ai, levelOf(!low));
    // He switches only if the level left bare is hurt worse than the covered one: 0.8 for a hurt
    // of 2, otherwise 0.5.
    if (bare > covered && roll(bare == 2 ? 0.8 : 0.5)) low = !low;
}

// He thinks about its level when his hands come up, and after each of your punches.
bool PugilistPFGuardLevel(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (before(ai, pug.comboOpenUntil)) return pug.pfGLv;
    actOnPrediction(ai);
    // More than 3 frames since the last call means that the hands have just come up. pfGLvLast is
    // stamped on each full pass, so a steady guard isn't taken for a new one.
    if (since(ai, pug.pfGLvLast) > 3 || pug.lastOppPunchClock != pug.pfGLvPunch) {
        pug.pfGLvPunch = pug.lastOppPunchClock;
        if (!before(ai, pug.seqHoldUntil)) pug.pfGLvWant = expectsBodyWork(ai);
        coverWhatHurts(ai);
    }
    pug.pfGLvLast = pug.clock;
    // A new wish waits until pfGLvGap has passed since the last move, which keeps the guard from
    // flickering between levels.
    if (pug.pfGLvWant != pug.pfGLv && since(ai, pug.pfGLvAt) >= pug.pfGLvGap) {
        pug.pfGLv = pug.pfGLvWant;
        pug.pfGLvAt = pug.clock;
        pug.pfGLvGap = PugilistVary(16);
    }
    return pug.pfGLv;
}

// ---- Hands up ----

void raiseGuard(Mind& ai) {
    ai.me.blocking = true;
    ai.me.ducking = PugilistPFGuardLevel(ai);
}

void raiseGuardNoParry(Mind& ai) {
    raiseGuard(ai);
    ai.me.canParry = false;
}

static bool isDrawingYouOn(const Mind& ai) {
    using enum Intent;
    constexpr Intent baits[] = {feint, footFeint, setup, doubleFeint, handsDown, prey};
    return ai.me.planting || ai.pug.leanTimer > 0 || std::ranges::count(baits, ai.pug.intent) > 0;
}

static bool leavesGuardDown(const Mind& ai) {
    return isThrowing(ai.you, ai.pug.trapLetID) || !guardOver(ai.me, 0.15) ||
           (ai.pug.guardSkip && youPunchedWithin(ai, 40));
}

void PugilistPFHandsUpStanding(Mind& ai) {
    pBoxer& me = ai.me;
    const bool standing = num::le(std::abs(me.hspd), 0.3) && num::le(std::abs(me.vspd), 0.3);
    if (!PugilistPF(ai) || me.blocking || !standing || ai.pug.combo) return;
    // Fighters outside the pressure style keep their hands down while they bait you, since a
    // raised guard would spoil the lure.
    if (!PugilistPFStyle(ai) && isDrawingYouOn(ai)) return;
    if (!within(ai, PugilistOppReach(ai) + 6) || !onLine(ai, 10) || leavesGuardDown(ai)) return;
    raiseGuard(ai);
}

bool PugilistBullyShell(Mind& ai) {
    return PugilistPFStyle(ai) && !PugilistPFGoing(ai) && PugilistBloodTier(ai) == 0 &&
           !PugilistPFDesperate(ai) && num::lt(PugilistPFPaceNow(ai), 0.7);
}

void PugilistPFHandsUpRoll(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The odds depend on the stretch before, so hands up and hands down take turns. At discipline
    // 0.5 outside the shell, lowered hands come up with 0.825 and raised ones stay up with 0.225.
    // In the shell these are 0.9 and 0.55, and the raised stretches are longer.
    const double discipline = PugilistPFTemperament(ai).disc;
    if (PugilistBullyShell(ai)) {
        pug.pfGGuard =
            roll(pug.pfGGuard ? 0.45 + 0.2 * discipline : std::min(0.97, 0.85 + 0.1 * discipline));
        pug.pfGStep = PugilistVary(pug.pfGGuard ? 34 : 6);
    } else {
        pug.pfGGuard = roll(pug.pfGGuard ? 0.15 + 0.15 * discipline : 0.7 + 0.25 * discipline);
        pug.pfGStep = PugilistVary(pug.pfGGuard ? 22 : 9);
    }
}
