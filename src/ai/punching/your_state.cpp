/*
 * Reads your condition and turns it into answers for the other rules: how hard to press, whether
 * you are idle, open, cut or blinded, and whether he must work to save the round. Much of it rests
 * on clocks in `ai.pug`, compared with the current one. Two parts keep state between calls:
 * PugilistOppBleedWatch must run regularly for the blood of a computer boxer to be reckoned, and
 * PugilistWorkRound remembers that he has started working.
 */
#include "ai/punching/your_state.h"

#include <algorithm>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/punch_words.h"
#include "ai/slick/character.h"
#include "ai/words.h"
#include "engine/world.h"
#include "match/control.h"

// ---- How hard he presses ----

static double pressOfRoundPlan(RoundPlan plan) {
    switch (plan) {
        case RoundPlan::chase: return 0.4;
        case RoundPlan::surge: return 0.35;
        case RoundPlan::takeOver: return 0.3;
        case RoundPlan::ownFight: break;
        case RoundPlan::bank: return -0.2;
        case RoundPlan::rebuild: return -0.3;
        case RoundPlan::rest: return -0.5;
    }
    return 0;
}

double PugilistPressure(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // Rises as you tire: with a start of 0.8 and full press at 0.3, stamina of 55 gives 0.25 / 0.5
    // = 0.5.
    double press = share01((plan.pressStaminaStart - ai.you.stamina / 100) /
                           (plan.pressStaminaStart - plan.pressStaminaFull));
    press += pressOfRoundPlan(ai.pug.roundPlan);
    // Studying scales what comes from stamina and the round plan. Cuts and blindness are added
    // afterwards, so they keep their full weight.
    press *= num::lerp(1, plan.studyPress, PugilistStudy(ai));
    if (!PugilistSlickStyle(ai)) {
        if (PugilistCut(ai) != CutAt::none) press += plan.cutPress;
        if (PugilistOppBlind(ai)) press += plan.blindPress;
    }
    press = share01(press);
    // The cap comes before the floor, so a cagey boxer stays at 0.1 or less even when he is
    // stealing the round. If you are rocked, both are overruled.
    if (PugilistCagey(ai))
        press = std::min(press, 0.1);
    else if (PugilistStealing(ai))
        press = std::max(press, plan.stealPress * (takesRoundOff(ai) ? 0.6 : 1));
    return isRocked(ai.you) ? 1 : press;
}

// ---- What you leave him ----

bool PugilistOppIdle(Mind& ai) {
    // Until you have thrown, there is no last punch to count from, so `oppFreeClock` is used.
    const int quietFrom = youHavePunched(ai) ? ai.pug.lastOppPunchClock : ai.pug.oppFreeClock;
    return since(ai, quietFrom) >= ai.plan.idleFrames;
}

bool PugilistOppOpen(Mind& ai) {
    return isRocked(ai.you) || isReeling(ai.you) || isWipingBlood(ai.you) || PugilistOppWhiffed(ai);
}

bool PugilistOppWhiffed(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const pBoxer& you = ai.you;
    // A miss must be the punch he is reacting to, be past its hitting picture, have landed nothing
    // since it started, and not be punished yet.
    return isThrowing(you, pug.reactID) && you.attackID != pug.whiffPunishedID &&
           !fistStillComing(you) && pug.lastHitClock < pug.reactStartClock &&
           !before(ai, pug.reactSeenClock);
}

int PugilistFresh(Mind& ai, int event, int clockSeen) {
    const int age = since(ai, clockSeen);
    // With a perception delay of 15 an event counts from age 15 to 45; outside that it is -1.
    return age > 45 || age < PugilistPerceiveFrames(ai) ? -1 : event;
}

// ---- Your cuts ----

CutAt PugilistCut(Mind& ai) {
    if (!ai.hasPlan) return CutAt::none;
    const auto parts = ai.you.facialDamage.parts();
    CutAt worst = CutAt::none;
    // The bar starts at a share of the cut threshold and rises to each worse part. Of two equal
    // parts the later one wins.
    double toBeat = ai.you.damageThresh * ai.plan.cutShare;
    for (int part = 0; part < int(parts.size()); ++part) {
        if (num::lt(*parts[part], toBeat)) continue;
        // The index becomes the name of the cut, so CutAt has to keep the order of `parts()`.
        worst = CutAt(part);
        toBeat = *parts[part];
    }
    return worst;
}

bool hasOpenCut(pBoxer& boxer) {
    return std::ranges::any_of(boxer.facialDamage.parts(), [&](const double* damage) {
        // Asks for the full threshold, while PugilistCut is content with a share of it.
        return num::ge(*damage, boxer.damageThresh);
    });
}

bool PugilistVsCPU(Mind& ai) { return ai.you.controller == Controller::computer; }

// A computer boxer has no screen to turn red, so his blood is reckoned by the clock.
double PugilistOppBlood(Mind& ai) {
    if (!PugilistVsCPU(ai)) return yourSide(ai) == 0 ? first<oControl>()->bloodAlpha : 0;
    if (ai.pug.oppBleedFrom == -1) return 0;
    // Grows evenly over 600 frames: after 300 it is half a screen, and from 600 on a full one.
    return std::min(since(ai, ai.pug.oppBleedFrom) / 600.0, 1.0) * fullScreenOfBlood;
}

double screenFill(Mind& ai) { return PugilistOppBlood(ai) / fullScreenOfBlood; }

void PugilistOppBleedWatch(Mind& ai) {
    if (!PugilistVsCPU(ai) || !hasOpenCut(ai.you))
        ai.pug.oppBleedFrom = -1;
    else if (ai.pug.oppBleedFrom == -1 || isWipingBlood(ai.you))
        ai.pug.oppBleedFrom = ai.pug.clock;
}

bool PugilistOppBlind(Mind& ai) { return num::ge(PugilistOppBlood(ai), ai.plan.blindAlpha); }

// ---- Working for a round that is slipping away ----

double PugilistSecondsLeft(Mind& ai) { return ai.match.secondsLeft(); }

namespace {
// Between the two calls lies a stretch where neither holds and he goes on as he was, which stops
// him from switching at each point scored.
struct WorkCall {
    bool due, done;
};
}  // namespace

// `behind`: in this round's points.
static WorkCall balancedCall(const Mind& ai, double behind) {
    // When he must win rounds back, a level round is enough to start him, and only a lead ends it.
    if (ai.pug.winBack) return {.due = num::ge(behind, 0), .done = num::lt(behind, 0)};
    return {.due = num::ge(behind, 3), .done = num::le(behind, 0)};
}

// A slick man also minds being outworked, and once he works he keeps it up for a while.
static WorkCall slickCall(const Mind& ai, double behind) {
    const int fewerThrown = ai.you.punchesThrown - ai.me.punchesThrown;
    // Thrown 40 by you, it takes 14 fewer from him; thrown 20, a third or so would be 7, so the
    // floor of 8 applies.
    const bool outworked = num::ge(fewerThrown, std::max(8.0, 0.35 * ai.you.punchesThrown));
    return {.due = num::ge(behind, ai.pug.winBack || outworked ? 0 : 2),
            .done = !before(ai, ai.pug.wrHoldUntil) && num::le(behind, -2) && fewerThrown < 4};
}

static bool isFitToWork(Mind& ai) {
    return num::ge(PugilistSecondsLeft(ai), 10) && !PugilistSlickCoast(ai) && !takesRoundOff(ai) &&
           !ai.pug.skBreath;
}

bool PugilistWorkRound(Mind& ai) {
    if (!PugilistSkDef(ai) || PugilistPF(ai)) return false;
    PugilistState& pug = ai.pug;
    if (pug.wrRound != ai.match.currentRound) {
        pug.wrRound = ai.match.currentRound;
        // A new round starts with a clean slate, whatever the hold time still says.
        pug.wrOn = false;
    }
    const double behind = -leadInThisRound(ai);
    const WorkCall call = PugilistSlickStyle(ai) ? slickCall(ai, behind) : balancedCall(ai, behind);
    const bool fit = isFitToWork(ai);
    // The hold is drawn only on the switch from off to on, so it isn't extended while he works.
    // Being unfit ends the work even during the hold.
    if (!pug.wrOn && fit && call.due) {
        pug.wrOn = true;
        pug.wrHoldUntil = fromNow(ai, chance.between(360, 600));
    } else if (call.done || !fit) {
        pug.wrOn = false;
    }
    return pug.wrOn;
}
