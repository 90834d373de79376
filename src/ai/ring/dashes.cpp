/*
 * Decides when he may dash in or out, sets the dash going, and charges some dashes to a small
 * budget for the round. The questions about legs and landing change nothing; beginDash writes the
 * speed and state that move him. The budget is kept in ai.pug.db and fetched through PugilistDB,
 * which first starts a new round and judges the last dash if that is due. A man who only walks has
 * to say why he dashes, so ai.pug.dbCtx must be set before PugilistDashOut or PugilistDashIn is
 * called.
 */
#include "ai/ring/dashes.h"

#include <cmath>

#include "ai/decisions/walked_down.h"
#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/blood.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

// ---- His legs ----

bool PugilistWalkOnly(Mind& ai) { return ai.hasPlan && ai.plan.walkOnly; }

// An emergency excuses tired legs, but it doesn't excuse weight: a heavy man is refused before it
// is asked about.
bool PugilistDashLegs(Mind& ai) {
    if (ai.me.isHeavy()) return false;
    return PugilistEmergency(ai) || (staminaOver(ai.me, ai.plan.dashStaminaMin) && hasSpring(ai));
}

bool PugilistCanDash(Mind& ai) { return !PugilistWalkOnly(ai) && PugilistDashLegs(ai); }

// ---- How far a dash carries ----

double movePicturesPerFrame(Sprite move) { return 1.5 * move->rate / 60; }

static double agilityBonus(const Mind& ai) { return ai.me.effectiveSkill(agilitySkill) / 15; }
double dashInSpeed(const Mind& ai) { return ai.plan.dashInSpeed + agilityBonus(ai); }

// It loses a tenth of its speed in every frame.
static double slide(double speed, double frames) {
    // This is the sum of the geometric series speed * 0.9 + speed * 0.81 and so on. At speed 10
    // two frames give 9 + 8.1 = 17.1 px, and no dash slides farther than nine times its speed.
    return speed * 0.9 * (1 - std::pow(0.9, frames)) / 0.1;
}

double PugilistDashTravel(Mind& ai, double speed) {
    const Sprite dash = ai.me.spriteDuckDash;
    // Only whole frames carry him, so the count is rounded down. At a rate of 20 a frame moves
    // half a picture, and a dash of 5 pictures lasts 10 frames.
    return slide(speed, std::floor(dash->frames / movePicturesPerFrame(dash)));
}

bool PugilistDashLands(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // The first whole frame on which he can punch, and at least one. At a rate of 20 picture 2
    // comes up after 4 frames.
    const double frames =
        std::max(1.0, std::ceil(dashPunchPicture / movePicturesPerFrame(ai.me.spriteDuckDash)));
    // The gap left by then: his slide comes off it, and so does your own step towards him in each
    // frame. Only the distance along the room counts, so callers check for themselves that he is
    // on your line.
    const double arrival =
        std::abs(ai.you.x - ai.me.x) - slide(dashInSpeed(ai), frames) - yourStepIn(ai) * frames;
    // Against a hurt man the near limit is set by the clinch distance instead of close range.
    // Ending nearer than the limit is as bad as ending out of punching range.
    const double nearest = PugilistOppHurt(ai) ? plan.clinchStart + 6 : plan.closeRange;
    return num::ge(arrival, nearest) && num::le(arrival, plan.punchRange);
}

// ---- The budget ----

// A dash after which he was hit makes the next one of its kind rarer.
static void judgeLastDash(Mind& ai, PugilistDashBudget& budget) {
    // Marked first, so that each dash teaches him once; PugilistDBUsed clears the mark for the
    // next one.
    budget.judged = true;
    const bool wentIn = budget.lastKind == DashKind::in;
    // A hit taken before the dash or on its very tick gives zero or less and isn't blamed on it.
    const int hitAfter = ai.pug.lastHitClock - budget.lastAt;
    const bool punished = hitAfter > 0 && hitAfter <= (wentIn ? 45 : 60);
    double& lesson = wentIn ? budget.learnIn : budget.learnBack;
    // One punished dash adds 1 and a good one takes off 0.3, so it takes four good ones to forget
    // one bad one. The lesson stays between 0 and 4.
    lesson = num::clamp(lesson + (punished ? 1 : -0.3), 0, 4);
}

PugilistDashBudget& PugilistDB(Mind& ai) {
    PugilistDashBudget& budget = ai.pug.db;
    // A new round gives the counts back and draws a new limit for dashes in. The lessons and the
    // waiting times carry over.
    if (budget.round != ai.match.currentRound) {
        budget.round = ai.match.currentRound;
        budget.backs = budget.ins = 0;
        budget.insMax = chance.between(1, 2);
    }
    // Judging waits until more than 60 ticks have gone, when the longer of the two windows for a
    // hit has closed.
    if (!budget.judged && since(ai, budget.lastAt) > 60) judgeLastDash(ai, budget);
    return budget;
}

static int PugilistDBBacksMax(const Mind& ai) {
    if (PugilistSlickStyle(ai)) return 3;
    if (PugilistDrovik(ai)) return ai.pug.balMode == BalMode::pressing ? 0 : 2;
    return 1;
}

static bool hasJustDashedIn(const Mind& ai, const PugilistDashBudget& budget) {
    return budget.lastKind == DashKind::in && since(ai, budget.lastAt) <= 120;
}

bool PugilistDBCan(Mind& ai, DashKind kind) {
    const PugilistDashBudget& budget = PugilistDB(ai);
    // Going out again after a dash in is one movement, so it skips the gap between dashes. It
    // still counts against the round's dashes back.
    const bool inAndOut = kind == DashKind::back && hasJustDashedIn(ai, budget);
    if (!inAndOut && before(ai, budget.gapUntil)) return false;
    if (kind == DashKind::in) return budget.ins < budget.insMax && !before(ai, budget.inUntil);
    // After a dash back he must have attacked before he may dash back again. If he dashed at 1000,
    // an attack at 990 doesn't help him, but one at 1010 does.
    const bool onlyRuns =
        budget.lastKind == DashKind::back && ai.pug.lastAttackClock <= budget.lastAt;
    return budget.backs < PugilistDBBacksMax(ai) && !onlyRuns;
}

void PugilistDBUsed(Mind& ai, DashKind kind) {
    PugilistDashBudget& budget = PugilistDB(ai);
    if (kind == DashKind::back) {
        ++budget.backs;
    } else {
        ++budget.ins;
        // Dashes in have this longer wait of their own on top of the gap that holds for both
        // kinds.
        budget.inUntil = fromNow(ai, chance.between(900, 1800));
    }
    budget.gapUntil = fromNow(ai, chance.between(180, 300));
    budget.lastAt = ai.pug.clock;
    budget.lastKind = kind;
    budget.judged = false;
}

bool PugilistDBBackOK(Mind& ai) {
    // Off the ropes he needs a punch on its way and room to pull back. This only asks;
    // PugilistDashOut does the charging.
    const bool offRopes = PugilistLivePunch(ai) && isCloseToRopes(ai) && hasRoomToPull(ai);
    const bool afterHisWork = ai.pug.dbCtx == DashReason::exit && !PugilistMarnuStart(ai);
    return (afterHisWork || offRopes) && PugilistDBCan(ai, DashKind::back);
}

bool PugilistDBRopeDash(Mind& ai) {
    return PugilistWalkOnly(ai) && isCloseToRopes(ai) && PugilistDashLegs(ai) &&
           PugilistDBCan(ai, DashKind::back);
}

bool PugilistDBExitRoll(Mind& ai) {
    if (!PugilistWalkOnly(ai) || PugilistMarnuStart(ai)) return false;
    const PugilistDashBudget& budget = PugilistDB(ai);
    // Right after a dash in he always wants to go out again. Otherwise the chance is 0.33, and a
    // full lesson of 4 brings it down to 0.33 / 3 = 0.11.
    return (hasJustDashedIn(ai, budget) || roll(0.33 / (1 + 0.5 * budget.learnBack))) &&
           PugilistDBCan(ai, DashKind::back);
}

// ---- Out and in ----

static bool beginDash(Mind& ai, BoxerState dash, double speed) {
    leaveStance(ai);
    ai.me.hspd = speed;
    ai.me.vspd = 0;
    ai.me.state = dash;
    ai.me.frame = 0;
    ai.pug.footing = dash == BoxerState::dashIn ? 1 : -1;
    return true;
}

bool PugilistDashOut(Mind& ai) {
    if (PugilistWalkOnly(ai)) {
        if (!PugilistDBBackOK(ai) || !PugilistDashLegs(ai)) return false;
        // Charged only after every refusal is behind him, so a dash that doesn't happen costs
        // nothing.
        PugilistDBUsed(ai, DashKind::back);
    } else if (!PugilistCanDash(ai) || !PugilistAfford(ai, MoveKind::pull)) {
        return false;
    }
    return beginDash(ai, BoxerState::backDash, ai.plan.dashOutSpeed + agilityBonus(ai));
}

static bool youAreWorthHunting(Mind& ai) {
    return PugilistBloodHunt(ai) || PugilistOppHurt(ai) || PugilistPFStopOK(ai) ||
           (PugilistPFLit(ai) && youGiveGround(ai));
}

bool PugilistHuntDash(Mind& ai) {
    if (slickBidesHisTime(ai) || !youAreWorthHunting(ai)) return false;
    // A hunting dash isn't charged to the budget. This gap since his last attacking dash spaces
    // them out instead.
    if (since(ai, ai.pug.lastAttackDashClock) < ai.plan.huntDashGap || ai.pug.crossCommit > 0)
        return false;
    return onPunchingLine(ai) && PugilistDashLegs(ai) && PugilistDashLands(ai);
}

// A surprise is taken out of the budget.
static bool grantDashIn(Mind& ai, bool past) {
    if (!PugilistWalkOnly(ai))
        return PugilistCanDash(ai) && (past || !within(ai, 32)) && !PugilistLivePunch(ai) &&
               PugilistAfford(ai, MoveKind::dash);
    // A man who only walks never dashes past you; escape.cpp has to walk him round.
    if (past) return false;
    // Any reason but surprise has to pass as a hunt. A surprise without the legs lands there too
    // and fails, since PugilistHuntDash asks for the same legs.
    if (ai.pug.dbCtx != DashReason::surprise || !PugilistDashLegs(ai)) return PugilistHuntDash(ai);
    // The budget isn't asked here, only charged: PugilistSurpriseDash has already asked
    // PugilistDBCan.
    PugilistDBUsed(ai, DashKind::in);
    return true;
}

bool PugilistDashIn(Mind& ai, const std::optional<Combo>& combo, bool past) {
    if (!grantDashIn(ai, past)) return false;
    PugilistState& pug = ai.pug;
    pug.dashCombo = combo;
    pug.dashPick = !combo;
    // Leftovers of an earlier dash are cleared here, so a caller that wants one of these flags
    // sets it after this returns, as dashesPast does with crossDash.
    pug.dashFeint = pug.crossDash = pug.blitz = pug.dashClinch = false;
    pug.lastAttackDashClock = pug.clock;
    return beginDash(ai, BoxerState::dashIn, dashInSpeed(ai));
}

// ---- By surprise ----

static bool isInMoodToSurprise(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // From the third round on, and only when nothing else occupies him: no combination, no getting
    // out, no round off.
    if (!PugilistWalkOnly(ai) || ai.match.currentRound < 3 || PugilistStudyRound(ai)) return false;
    if (pug.opening || pug.combo || isRocked(ai.me) || PugilistMarnuStart(ai)) return false;
    if (PugilistDrovik(ai) && pug.balMode != BalMode::pressing) return false;
    if (isBusyGettingOut(ai) || pug.leaveTimer > 0 || takesRoundOff(ai)) return false;
    if (pug.skLad != IdleRung::watching || PugilistDropWaitOn(ai)) return false;
    return !PugilistPF(ai) || PugilistPFCanThrow(ai);
}

static bool isPlacedToSurprise(Mind& ai) {
    return isADashAway(ai) && onLine(ai, 4) && !PugilistLivePunch(ai) && !isRocked(ai.you) &&
           PugilistDashLands(ai);
}

static bool youAreOffGuard(const Mind& ai) {
    // Your last punch must be at least 20 ticks old but still recent: one from 50 ticks ago
    // counts, one from 10 ticks ago doesn't.
    const bool afterYourWork =
        youPunchedWithin(ai, 90) && since(ai, ai.pug.lastOppPunchClock) >= 20;
    return isFree(ai.you) && !ai.you.blocking &&
           (ai.pug.oppStill >= 30 || youGiveGround(ai) || afterYourWork);
}

static Combo surpriseCombo(const Mind& ai) {
    static constexpr Combo heavier[] = {{{jab}, {straight}},
                                        {{jab}, {straight}, {leftHook, Level::body}},
                                        {{straight}, {leftHook}, {rightHook, Level::body}}};
    if (!PugilistSlickStyle(ai)) return chance.oneOf(heavier);
    return roll(0.6) ? Combo{{jab}} : Combo{{jab}, {straight}};
}

static bool springsSurprise(Mind& ai) {
    // Set just for this one call and taken back whether he dashed or not, or a later dash would be
    // charged as a surprise.
    ai.pug.dbCtx = DashReason::surprise;
    const bool dashed = PugilistDashIn(ai, surpriseCombo(ai));
    ai.pug.dbCtx = DashReason::none;
    return dashed;
}

bool PugilistSurpriseDash(Mind& ai) {
    if (!isInMoodToSurprise(ai) || !isPlacedToSurprise(ai)) return false;
    PugilistDashBudget& budget = PugilistDB(ai);
    if (before(ai, budget.inLookAt) || !PugilistDBCan(ai, DashKind::in) || !youAreOffGuard(ai))
        return false;
    // The lesson thins out the chance: at learnIn 2 it falls from 0.25 to 0.125.
    if (!roll(0.25 / (1 + 0.5 * budget.learnIn)) || !springsSurprise(ai)) {
        // After a failed roll he waits before he looks again. Rolling on every step would make
        // even a small chance come true almost at once.
        budget.inLookAt = fromNow(ai, chance.between(60, 120));
        return false;
    }
    ai.pug.nextExit = PugilistSlickStyle(ai) ? ComboExit::stepBack : ComboExit::stay;
    return true;
}
