/*
 * Three ways of taking over the frame when the fight turns. Against a rocked man he drops his
 * other plans and attacks or closes in, unless he needs a breather first. A bully in his last
 * stand swings when he is in range and otherwise holds a chosen distance, and the tactical clinch
 * answers a run of yours. Each returns true once it has used the frame, and the breather flag,
 * flurry cooldown and clinch cooldown in ai.pug carry over to later frames.
 */
#include "ai/punching/chase.h"

#include "ai/defence/guard_level.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/power_shots.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// ---- After a rocked man ----

bool PugilistRockBreath(Mind& ai) {
    bool& resting = ai.pug.rkBreath;
    // Two limits keep him from flickering: he starts resting under 0.25 and goes on until 0.85 or
    // until you are no longer rocked. The right side reads the old flag before it is overwritten.
    resting = isRocked(ai.you) && staminaUnder(ai.me, resting ? 0.85 : 0.25);
    return resting;
}

// The breather is asked about first: it has to end when your head clears.
bool smellsTheFinish(Mind& ai) { return !PugilistRockBreath(ai) && isRocked(ai.you); }

static void dropEverythingElse(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.afterCombo = pug.skEsc = false;
    pug.leaveTimer = pug.rsFollowUntil = pug.cnTieUp = pug.centerTimer = pug.lazyTimer = 0;
    pug.edgePull = pug.preyTimer = pug.handsTimer = pug.footTimer = 0;
    // With a live punch about, the cv state is left as it stands.
    if (PugilistLivePunch(ai)) return;
    pug.cvOn = false;
    pug.cvRun = 0;
}

static bool walksUpright(Mind& ai) {
    guardDown(ai);
    ai.me.ducking = false;
    ai.me.leanSet = 0;
    return walkTaken(ai);
}

static void keepToLane(Mind& ai) {
    if (!PugilistLaneOK(ai, num::sign(ai.me.vspd), 2)) ai.me.vspd = 0;
}

static bool stepsBackToHisRange(Mind& ai) {
    // This choice comes before punching, so this style first makes room and lets his hands go from
    // further out.
    if (!PugilistSlickStyle(ai) || !within(ai, ai.plan.closeRange + 4) || PugilistRopesBehind(ai))
        return false;
    walkOut(ai);
    ai.me.vspd = 0;
    return walksUpright(ai);
}

static bool letsHandsGo(Mind& ai) {
    if (!ai.aligned) return false;
    const bool alwaysBig = PugilistSlickStyle(ai);
    if (canReachYou(ai)) return comboTaken(ai, PugilistLevelCombo(ai, alwaysBig));
    return isADashAway(ai) && PugilistDashIn(ai, PugilistLevelCombo(ai, alwaysBig));
}

static bool runsYouDown(Mind& ai) {
    // Inside punching range there is no walk in, and old speed must not carry him on.
    ai.me.hspd = 0;
    if (!within(ai, ai.plan.punchRange - 4)) walkIn(ai);
    followLine(ai, 2);
    keepToLane(ai);
    return walksUpright(ai);
}

bool PugilistRockChase(Mind& ai) {
    if (!smellsTheFinish(ai)) return false;
    // The old plans go even if his hands are busy, so none of them is picked up again once he is
    // free.
    dropEverythingElse(ai);
    if (!handsAreFree(ai) || !isFree(ai.me)) return false;
    ai.pug.mode = PugilistMode::finish;
    ai.pug.intent = Intent::none;
    // The first that takes the frame wins: make room, punch or dash, and only then walk.
    return stepsBackToHisRange(ai) || letsHandsGo(ai) || runsYouDown(ai);
}

// ---- A bully's last stand ----

static bool youInviteHimIn(Mind& ai) {
    return PugilistOppOpen(ai) || PugilistPFYouTrapped(ai) ||
           (isPunching(ai.you) && within(ai, ai.plan.closeRange + 4));
}

static bool swingsForIt(Mind& ai, bool goesInside, bool lit) {
    PugilistState& pug = ai.pug;
    if (num::gt(pug.flurryCool, 0) || !onPunchingLine(ai) || !PugilistPFCanThrow(ai)) return false;
    // A broken guard shortens the wait to 8-16 frames from 30-50. The cooldown is spent only in
    // the two ranges where he attacks.
    const int gap = pug.blBroken ? chance.between(8, 16) : chance.between(30, 50);
    if (goesInside && within(ai, ai.plan.closeRange + 2)) {
        PugilistPFMix(ai, lit);
        pug.flurryCool = gap;
        return true;
    }
    if (!inBand(ai, ai.plan.closeRange + 1, ai.plan.closeRange + 9)) return false;
    pug.flurryCool = gap;
    return comboTaken(ai, PugilistPFMidCombo(ai));
}

static void holdDistance(Mind& ai, double home) {
    ai.me.hspd = 0;
    // With a home of 20 he walks in beyond 22 and out under 17, and stands still between, so he
    // does not jitter. Near the ropes he does not back up.
    if (!within(ai, home + 2))
        walkIn(ai);
    else if (closerThan(ai, home - 3) && !ropesAtPoint(ai, ai.plan.ropeSense / 2))
        walkOut(ai);

    bool& changesLine = ai.pug.blYMove;
    // He starts to change line when more than 3 off and carries on until within 1.
    changesLine = changesLine ? !onLine(ai, 1) : !nearLine(ai, 3);
    ai.me.vspd = changesLine ? num::sign(ai.dy) : 0;
    keepToLane(ai);
}

bool PugilistBullyLastStep(Mind& ai, bool lit) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    if (!pug.bLast || !PugilistPFStyle(ai) || !handsAreFree(ai)) return false;
    const bool resting = isRocked(ai.you) ? PugilistRockBreath(ai) : PugilistBullyLastBreath(ai);
    pug.blBroken = num::le(pug.guardEst, ai.you.blockInit * plan.guardBreakShare);
    const bool goesInside = youInviteHimIn(ai) || pug.blBroken;
    if (!resting && swingsForIt(ai, goesInside, lit)) return true;

    const double yourReach = PugilistOppReach(ai);
    // Resting keeps him just past your reach. Otherwise he goes to the inside hold, or to
    // closeRange + 5, the middle of the band for the mid-range combination.
    holdDistance(ai, resting ? yourReach + 8 : goesInside ? plan.pfHold : plan.closeRange + 5);
    ai.me.planting = false;
    // He rests outside this limit, so the guard goes up only when you come after him.
    ai.me.blocking = resting && within(ai, yourReach + 6);
    ai.me.ducking = ai.me.blocking && PugilistPFGuardLevel(ai);
    return walkTaken(ai);
}

// ---- The clinch that breaks your run ----

static bool youAreOnARoll(Mind& ai) {
    const Answers& answers = ai.answers;
    // The hits he will take shrink as the two factors grow: a momentum of 6 with factors 1 and 1.5
    // gives 4.
    const double hitsHeTakes = ai.plan.clinchMomentum / (ai.pug.adjClinch * answers.clinch);
    return num::ge(ai.pug.hitsRecent, hitsHeTakes) ||
           (PugilistPressing(ai) && PugilistRopesBehind(ai)) ||
           (answers.masher && isPunching(ai.you)) || (answers.busy && PugilistPressing(ai));
}

bool PugilistTacticalClinch(Mind& ai) {
    const bool inReach = closerThan(ai, ai.plan.clinchStart + 2) && nearLine(ai, ai.me.yThresh);
    if (ai.pug.clinchCooldown > 0 || !inReach || isWarnedForHolding(ai)) return false;
    if (!youAreOnARoll(ai) || !PugilistClinch(ai)) return false;
    // Only a clinch that was really started costs the cooldown and clears the hits; otherwise the
    // same run of hits could call for another.
    ai.pug.clinchCooldown = PugilistVary(ai.plan.clinchCooldown);
    ai.pug.hitsRecent = 0;
    return true;
}
