/*
 * Drives a bully who goes for an early finish in the first three rounds. PugilistMarnuStart
 * decides whether he is one and gates the rest. PugilistEarlyKOAdvance then tries a weave, a big
 * attack and a jab in that order, and walks in if none comes off. Cooldowns in ai.pug space his
 * attacks, and the breather lengthens them after long combinations. The back step opens a short
 * window in which PugilistEarlyKONoRetreat lets him give ground.
 */
#include "ai/pressure/early_ko.h"

#include <algorithm>
#include <utility>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/mode.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/reach.h"
#include "ai/pressure/weave.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"
#include "data/cast.h"
#include "data/ladder.h"

using namespace pressure;

// ---- Who he is ----

// A roster's early finisher passes it on to whoever thinks under his name.
static bool PugilistHasEarlyKO(const Fighter& fighter) {
    // Other styles are turned away before the searches. For a bully, one of the three sources is
    // enough.
    if (fighter.boxingStyle != BoxingStyle::bully) return false;
    const auto isHisModel = [&](const auto& entry) {
        return entry->earlyKO && entry->nameID == PugilistMindName(fighter);
    };
    return std::ranges::any_of(cast.existingFighter, isHisModel) || ladderEarlyKO(fighter) ||
           fighter.earlyKO;
}

bool PugilistMarnuStart(Mind& ai) {
    pBoxer& me = ai.me;
    if (!PugilistModeOn() || ai.match.currentRound > 3 || me.controller != Controller::computer)
        return false;
    // The answer is kept on the boxer, so the roster is searched once for him and not on each
    // call. The conditions above can change and are tested afresh.
    if (!me.ekoTrait) me.ekoTrait = PugilistHasEarlyKO(*me.fighter);
    return *me.ekoTrait;
}

bool PugilistEarlyKOStays(Mind& ai) {
    return PugilistMarnuStart(ai) && !isRocked(ai.me) && !PugilistSelfHurt(ai);
}

bool PugilistEarlyKOHunt(Mind& ai) {
    return PugilistMarnuStart(ai) && hasRingFloor() && num::lt(roomBehindYou(ai), 70);
}

// ---- Upkeep ----

void PugilistEarlyKOClear(Mind& ai) {
    if (!PugilistEarlyKOStays(ai)) return;
    ai.pug.centerTimer = ai.pug.lateralTimer = 0;
    ai.pug.guardReset = false;
}

void PugilistEarlyKOBreather(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistEarlyKOStays(ai)) return;
    if (pug.ekoBrAfter == 0) pug.ekoBrAfter = chance.between(1, 2);
    if (pug.combo) {
        // The length is noted when a combination is first seen and kept until it is over, since
        // the combination is gone by the time it is judged.
        if (pug.ekoBrLen == 0) pug.ekoBrLen = pug.combo->size();
        return;
    }
    // With ekoBrAfter at 2, combinations of 3, 2 and 4 punches count as 1, nothing and 2, so he
    // rests after the third. The exchange clears the length, so a combination counts once.
    if (std::exchange(pug.ekoBrLen, 0) < 3 || ++pug.ekoBrCount < pug.ekoBrAfter) return;
    const int rested = fromNow(ai, chance.between(30, 45));
    // The later time wins, so a breather doesn't cut short a longer cooldown.
    pug.pfBloodCool = std::max(pug.pfBloodCool, rested);
    pug.ekoJabCool = std::max(pug.ekoJabCool, rested);
    pug.ekoBrCount = 0;
    pug.ekoBrAfter = chance.between(1, 2);
}

// ---- His hands ----

// Never all upstairs, never all downstairs.
Combo PugilistEarlyKOInside() {
    Combo combo;
    // The jabs are placeholders while the levels are drawn. If the levels all match, one punch is
    // switched. The types are filled in afterwards, hand after hand, opening with the left seven
    // times in ten.
    for (int left = chance.between(4, 6); left > 0; --left) combo.push_back({jab, bodyWith(0.45)});
    const Level firstLevel = combo.front().level;
    if (std::ranges::count(combo, firstLevel, &ComboStep::level) == combo.size())
        combo[chance.upTo(combo.size() - 1)].level = otherLevel(firstLevel);

    bool leftHand = roll(0.7);
    for (ComboStep& step : combo) {
        step.type = leftHand ? hookOrUppercut(true)
                             : chance.oneOf({rightHook, rightUppercut, rightUppercut});
        leftHand = !leftHand;
    }
    return combo;
}

static void restTheJab(Mind& ai) { ai.pug.ekoJabCool = fromNow(ai, chance.between(20, 35)); }

static bool letsGo(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    if (!onLine(ai, 4) || !within(ai, plan.punchRange - 4) || before(ai, ai.pug.pfBloodCool) ||
        !mayThrow(ai))
        return false;
    // Both cooldowns start before the attack is chosen, so whichever attack he picks also holds
    // back the jab for 20 to 35 frames.
    ai.pug.pfBloodCool = fromNow(ai, drawFrom(plan.pfBloodGap.back()));
    restTheJab(ai);
    if (hasTheBigOne(ai)) return comboTaken(ai, haymakerAndHook(ai, 4));
    if (atCloseQuarters(ai)) return comboTaken(ai, PugilistEarlyKOInside());
    return comboTaken(ai, huntingCombo(ai, plan.pfBloodCombo.back()));
}

static bool jabsHisWayIn(Mind& ai) {
    constexpr Combo jabs[] = {loneJab, doubleJab, oneTwo, {{jab, Level::body}, {straight}}};
    if (!onLine(ai, 4) || !punchGetsThere(ai, jab, false) || before(ai, ai.pug.ekoJabCool) ||
        !mayThrow(ai))
        return false;
    restTheJab(ai);
    // The weights follow the order of the table: half lone jabs, a quarter double jabs, then 15%
    // and 10%. Reorder both together.
    return comboTaken(ai, jabs[PugilistPick({0.5, 0.25, 0.15, 0.1})]);
}

// ---- His feet ----

static bool keepsComing(Mind& ai) {
    return PugilistEarlyKOStays(ai) && !PugilistBullyLastBreath(ai);
}

bool PugilistEarlyKOWeave(Mind& ai) {
    // PugilistPFWeaveStart comes last because it begins the weave, so the conditions have to be
    // settled before it.
    return PugilistMarnuStart(ai) && PugilistPFBully(ai) &&
           staminaOver(ai.me, ai.plan.slipStaminaMin) && isPlacedToWeave(ai) &&
           hasReasonToWeave(ai, 0.04) && PugilistPFWeaveStart(ai);
}

int PugilistEarlyKOTrackV(Mind& ai) {
    PugilistState& pug = ai.pug;
    // He follows a remembered position that is renewed at intervals. With 12 perception frames he
    // may be heading for where you stood up to 12 frames ago. Once within 3 px of your line he
    // takes your present position and stops.
    if (!before(ai, pug.ekoTrackAt)) {
        pug.ekoTrackY = ai.you.y;
        pug.ekoTrackAt = fromNow(ai, PugilistPerceiveFrames(ai));
    }
    if (!onLine(ai, 3)) return sideTo(ai, pug.ekoTrackY, 2);
    pug.ekoTrackY = ai.you.y;
    return 0;
}

bool PugilistEarlyKOAdvance(Mind& ai) {
    // The weave is tried before the checks below, so it can start even when you are near the ropes
    // or he no longer keeps coming.
    if (PugilistEarlyKOWeave(ai)) return true;
    if (PugilistEarlyKOHunt(ai) || !keepsComing(ai) || ai.pug.combo) return false;
    if (letsGo(ai) || jabsHisWayIn(ai)) return true;
    // He stops 4 px outside close range; the sideways tracking goes on.
    goAlong(ai, within(ai, ai.plan.closeRange + 4) ? 0 : 1);
    ai.me.vspd = PugilistEarlyKOTrackV(ai);
    return walksUnguarded(ai);
}

void PugilistEarlyKONoRetreat(Mind& ai) {
    // ekoOutUntil exempts the planned back step. Other backward speed is cancelled, so this has to
    // run after the code that sets it.
    if (keepsComing(ai) && !before(ai, ai.pug.ekoOutUntil) && givesGround(ai)) ai.me.hspd = 0;
}

bool PugilistEarlyKOBackStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!before(ai, pug.ekoBackUntil)) {
        if (before(ai, pug.ekoBackCool)) return false;
        pug.ekoBackUntil = fromNow(ai, chance.between(20, 40));
        // The pause counts from the end of the step. A step of 30 frames begun at 1000 ends at
        // 1030, and the next may begin between 1120 and 1180.
        pug.ekoBackCool = pug.ekoBackUntil + chance.between(90, 150);
    }
    pug.ekoOutUntil = pug.ekoBackUntil;
    standStill(ai);
    // He steps out just while he is near your reach and has no ropes behind him. Otherwise he
    // stands still for the frame, which still counts as used.
    if (closerThan(ai, PugilistOppReach(ai) + 4) && !PugilistRopesBehind(ai)) walkOut(ai);
    return walksUnguarded(ai);
}
