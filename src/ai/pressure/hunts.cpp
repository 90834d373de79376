/*
 * Runs two hunts, one on blood and one on a player who has gone still. PugilistBullyHuntTrack and
 * PugilistPFStillTrack keep the flags bhOn and pfStillKO that start and end them, and
 * PugilistPFBloodStep and PugilistPFStillStep act on those flags. A step tries its punches first
 * and falls back on walking to the right distance; a true result means that he has used the frame.
 * Both hunts pause at a low stamina and go on at a higher one.
 */
#include "ai/pressure/hunts.h"

#include <utility>

#include "ai/defence/guard_level.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/plans/identity.h"
#include "ai/pressure/band_walk.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/situations.h"
#include "ai/punching/blood.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"
#include "input/verbs.h"

using namespace pressure;

// bigSixGo is up for this one call and comes down again even if the combination doesn't go.
static bool throwsBigSix(Mind& ai, bool haymakerLast) {
    ai.pug.bigSixGo = true;
    const bool went = comboWent(ai, PugilistBigSix(ai, haymakerLast));
    ai.pug.bigSixGo = false;
    return went;
}

// ---- Blood ----

static void PugilistBullyHuntStart(Mind& ai) {
    ai.pug.bhOn = true;
    ai.pug.bhArmed = false;
    ai.pug.bhLeft = chance.between(3, 4);
    if (num::ge(PugilistPFTemperament(ai).aggr, 0.9)) ++ai.pug.bhLeft;
}

static bool bloodIsBack(Mind& ai) {
    return ai.pug.bhArmed && num::ge(screenFill(ai), PugilistDrovik(ai) ? 0.6 : 0.75) &&
           !before(ai, ai.pug.bWipeGapUntil);
}

void PugilistBullyHuntTrack(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool youWipe = ai.you.state == BoxerState::wipeBlood;
    // The last combination has to end first, so that it still belongs to the hunt.
    const bool spent = pug.bhOn && pug.bhLeft <= 0 && !pug.combo && !isPunching(ai.me);
    if (youWipe || spent) {
        pug.bhOn = false;
        // A wipe arms the next hunt; one that has used up its combinations leaves him disarmed.
        pug.bhArmed = youWipe;
    }
    // On the first call a cut that is already open isn't a new one, hence the default of true.
    const bool justCut = ai.you.cutOpen && !pug.bhCutWas.value_or(true);
    if (!pug.bhOn && (justCut || (bloodIsBack(ai) && !youWipe))) PugilistBullyHuntStart(ai);
    pug.bhCutWas = ai.you.cutOpen;
}

bool PugilistPFBloodHunting(Mind& ai) {
    const bool hunts = PugilistPFStyle(ai) ? ai.pug.bhOn || PugilistEarlyKOHunt(ai)
                                           : PugilistDrovik(ai) && PugilistPF(ai) && ai.pug.bhOn;
    return hunts && !PugilistPFDesperate(ai);
}

namespace {
// The more blood, the longer and the closer together.
struct HuntTier {
    WholeRange punches, gap;
};
}  // namespace

static HuntTier huntTier(Mind& ai, bool earlyKO) {
    // Little or no blood still gets the second row, and the early-knockout rounds the third: tier
    // 1 gives index 1, or 2 with earlyKO.
    const int row = std::max(PugilistBloodTier(ai), earlyKO ? 3 : 2) - 1;
    return {ai.plan.pfBloodCombo[row], ai.plan.pfBloodGap[row]};
}

static bool isRested(const Mind& ai) { return !before(ai, ai.pug.pfBloodCool); }
static void rest(Mind& ai, HuntTier tier) { ai.pug.pfBloodCool = fromNow(ai, drawFrom(tier.gap)); }

static bool worksInside(Mind& ai, HuntTier tier) {
    PugilistState& pug = ai.pug;
    if (pug.ekoIn <= 0) return false;
    // ekoIn is the number of frames he still gives the way inside. At zero he gives it up, unless
    // the shot comes on that very frame.
    --pug.ekoIn;
    if (isRested(ai) && within(ai, ai.plan.closeRange + 2) && onLine(ai, 4) && mayThrow(ai)) {
        pug.ekoIn = 0;
        rest(ai, tier);
        PugilistStartCombo(ai, PugilistEarlyKOInside());
        if (roll(0.3)) pug.ekoOutUntil = fromNow(ai, 60);
        return true;
    }
    if (pug.ekoIn <= 0) return false;
    goAlong(ai, within(ai, ai.plan.closeRange) ? 0 : 1);
    followLine(ai, 2);
    return walksUnguarded(ai);
}

static bool throwsTheBigOne(Mind& ai, HuntTier tier) {
    if (!isRested(ai) || !hasShot(ai)) return false;
    if (hasTheBigOne(ai)) {
        rest(ai, tier);
        return comboTaken(ai, haymakerAndHook(ai, 4));
    }
    // Too close for the big one, he gets 30 frames to work his way inside. worksInside has already
    // had its turn in this frame, so he sets off in the next.
    if (atCloseQuarters(ai)) ai.pug.ekoIn = 30;
    return false;
}

static bool stepsOutAgain(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!before(ai, pug.ekoOutUntil)) return false;
    if (closerThan(ai, ai.plan.closeRange + 6)) return walksStraightBack(ai);
    // Once clear, he ends the step out and brings the rest forward to now, so he may punch at
    // once. The min leaves a rest that is already over alone.
    pug.ekoOutUntil = -1;
    pug.pfBloodCool = std::min(pug.pfBloodCool, pug.clock);
    return false;
}

// He rolls for it once between two combinations.
static void considerGoingInside(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isRested(ai) || pug.ekoIn > 0 || pug.ekoTurn == pug.pfBloodCool) return;
    // The end of the last rest marks this pause as rolled for. Without the mark he would roll in
    // frame after frame and very likely go in.
    pug.ekoTurn = pug.pfBloodCool;
    if (roll(0.4)) pug.ekoIn = 60;
}

// The early finisher, with you near the ropes.
static bool maulsYou(Mind& ai, HuntTier tier) {
    if (PugilistEarlyKOWeave(ai)) return true;
    if (worksInside(ai, tier)) return true;
    if (throwsTheBigOne(ai, tier)) return true;
    if (stepsOutAgain(ai)) return true;
    // This comes last and uses no frame: if he decides to go in, ekoIn holds throwsAtTheBlood back
    // in the same frame.
    considerGoingInside(ai);
    return false;
}

static bool throwsAtTheBlood(Mind& ai, HuntTier tier) {
    if (ai.pug.ekoIn > 0 || !isRested(ai) || !hasShotFrom(ai, 2)) return false;
    rest(ai, tier);
    if (num::ge(screenFill(ai), ai.plan.bloodFull) && PugilistPFHayLegs(ai))
        throwsBigSix(ai, PugilistPFStyle(ai));
    else
        PugilistStartCombo(ai, huntingCombo(ai, tier.punches));
    return true;
}

static bool staysAtMidRange(Mind& ai, bool earlyKO, bool breathes) {
    const PlanRecord& plan = ai.plan;
    const bool standsHisGround = ropesAtHisHeels(ai) || (earlyKO && !breathes);
    // The band is 3 to 8 beyond closeRange but ends 2 short of punchRange at the latest: ranges of
    // 20 and 26 give 23 to 24.
    const int way =
        wayIntoBand(ai, plan.closeRange + 3, std::min(plan.closeRange + 8, plan.punchRange - 2),
                    standsHisGround);
    goAlong(ai, way);
    ai.me.vspd = earlyKO ? PugilistEarlyKOTrackV(ai) : sideTo(ai, ai.you.y, 2);
    guardDown(ai);
    if (breathes && way == 0) {
        ai.me.vspd = 0;
        PugilistPFAlive(ai);
    }
    return walkTaken(ai);
}

static bool huntsBlood(Mind& ai) {
    ai.pug.pfBloodWas = PugilistPFBloodHunting(ai);
    if (!ai.pug.pfBloodWas || ai.pug.combo) return false;
    const bool earlyKO = PugilistMarnuStart(ai);
    if (!earlyKO) ai.pug.ekoIn = 0;  // he may have been on his way inside when round 3 ended
    const HuntTier tier = huntTier(ai, earlyKO);
    const bool breathes = PugilistPFHuntBreath(ai);
    if (breathes && ai.pug.bLast) return false;
    if (!breathes && earlyKO && maulsYou(ai, tier)) return true;
    if (!breathes && throwsAtTheBlood(ai, tier)) return true;
    return staysAtMidRange(ai, earlyKO, breathes);
}

bool PugilistPFBloodStep(Mind& ai) {
    ai.pug.bhCounting = true;
    // huntsBlood has several exits; the wrapper takes bhCounting down after any of them.
    const bool acted = huntsBlood(ai);
    ai.pug.bhCounting = false;
    return acted;
}

// ---- A man who stands still ----

static bool youTouchAnything(const Mind& ai) {
    return ai.you.isHuman() && holdsAnything(ai.you.playerIndex);
}

static bool youAct(const Mind& ai) {
    switch (ai.you.state) {
        case BoxerState::punch:
        case BoxerState::backDash:
        case BoxerState::slip:
        case BoxerState::sideStep:
        case BoxerState::clinchHolder:
        case BoxerState::clinchHeld:
        case BoxerState::clinchAttempt: return true;
        default: return false;
    }
}

// Being knocked about is no sign of life. Keeps books.
static bool youShowLife(Mind& ai) {
    PugilistState& pug = ai.pug;
    const pBoxer& you = ai.you;
    // For 45 frames after a knock, or after his own punches, your movement may be his doing and
    // doesn't count. Held inputs and the acts in youAct still do.
    if ((!isFree(you) && !isPunching(you)) || num::gt(std::abs(you.pushForce), 0.05) ||
        isPunching(ai.me) || pug.combo)
        pug.pfStillKnock = fromNow(ai, 45);
    // The exchange stands on its own line so that the old guard is replaced in each call; behind
    // an && it could be skipped.
    const bool guardMoved = std::exchange(pug.pfStillBlock, you.blocking) != you.blocking;
    const bool stirred = !before(ai, pug.pfStillKnock) && (!stoodStill(you, 0.1) || guardMoved);
    return stirred || youAct(ai) || youTouchAnything(ai);
}

static void countStillnessAnew(PugilistState& pug) {
    pug.pfStillF = 0;
    pug.pfStillNeed = chance.between(175, 195);
}

static void waitForStillness(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!ai.you.isHuman() || youTouchAnything(ai) || !isFree(ai.you)) {
        if (pug.pfStillF > 0) countStillnessAnew(pug);
        return;
    }
    if (++pug.pfStillF < pug.pfStillNeed) return;
    // He now treats you as a still man. The -1 means that he hasn't noticed a sign of life yet,
    // and a spike of 1 puts the pace at its top at once.
    pug.pfStillKO = true;
    pug.pfStillSeen = -1;
    pug.pfSpike = 1;
    pug.pfStillDowns = ai.me.fightKnockdownsScored;
}

void PugilistPFStillTrack(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Asked even while he still waits, because it keeps the guard and knock records current.
    const bool alive = youShowLife(ai);
    if (!pug.pfStillKO) return waitForStillness(ai);
    const bool down = ai.me.fightKnockdownsScored > pug.pfStillDowns || ai.you.isDown();
    // The first sign of life ends the hunt after his reaction time, even if you freeze again;
    // later signs don't put it off. A knockdown ends it at once.
    if (alive && pug.pfStillSeen == -1 && !down)
        pug.pfStillSeen = fromNow(ai, PugilistPerceiveFrames(ai));
    if (down || (pug.pfStillSeen != -1 && !before(ai, pug.pfStillSeen))) {
        pug.pfStillKO = false;
        countStillnessAnew(pug);
    }
}

static bool breathesOverStillMan(Mind& ai) {
    bool& breathes = ai.pug.pfStillBreath;
    // He stops under a quarter of his breath and goes on at 0.8, once blBreath is down too.
    breathes = breathes ? staminaUnder(ai.me, 0.8) || ai.pug.blBreath : staminaUnder(ai.me, 0.25);
    if (ai.pug.bLast && PugilistBullyLastBreath(ai)) breathes = true;
    return breathes;
}

static bool unloadsOnStillMan(Mind& ai) {
    // Where he won't step back, he throws from where he stands.
    const bool stands =
        PugilistRopesBehind(ai) || PugilistPFAtCentre(ai) || PugilistEarlyKOStays(ai);
    const bool cramped = atCloseQuarters(ai) && !stands;
    if (before(ai, ai.pug.pfStillCool) || cramped || !hasShot(ai) ||
        !throwsBigSix(ai, PugilistPFHayLegs(ai)))
        return false;
    ai.pug.pfStillCool = fromNow(ai, PugilistVary(20));
    return true;
}

bool PugilistPFStillStep(Mind& ai) {
    if (!PugilistPFStyle(ai) || !ai.pug.pfStillKO || isRocked(ai.me) || isRocked(ai.you)) {
        ai.pug.pfStillBreath = false;
        return false;
    }
    if (ai.pug.combo || !isFree(ai.me)) return false;
    const bool breathes = breathesOverStillMan(ai);
    if (!breathes && unloadsOnStillMan(ai)) return true;

    keepDistance(ai, ai.plan.punchRange - 3);
    guardDown(ai);
    if (breathes && ai.me.hspd == 0 && ai.me.vspd == 0) raiseGuardNoParry(ai);
    return walkTaken(ai);
}
