/*
 * Counts the punches you throw at him and, once you stop, answers with a volley.
 * PugilistReturnFireTrack has to run steadily, also during his own attacks, because it finds the
 * end of a punch by comparing with its last call. It arms the answer; PugilistReturnFire then
 * waits out his perception delay and fires, lines up first, or disarms it. A volley that starts
 * also cancels his escape, if he was caught at the ropes, and his other pending answers.
 */
#include "ai/punching/return_fire.h"

#include <algorithm>
#include <utility>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/words.h"

static bool momentHasPassed(const Mind& ai) {
    // With a perception delay of 12 he can answer from frame 12 to frame 52 after your last punch.
    return since(ai, ai.pug.rfEndAt) > PugilistPerceiveFrames(ai) + 40;
}

// ---- Counting your run ----

void PugilistReturnFireTrack(Mind& ai) {
    if (!PugilistSkDef(ai)) return;
    PugilistState& pug = ai.pug;
    const bool youPunch = isPunching(ai.you);
    // The exchange stores the new state and gives back the old one, so this holds only on the call
    // where your punching stops.
    if (std::exchange(pug.rfWasAtk, youPunch) && !youPunch) pug.rfEndAt = pug.clock;

    // What you throw into his own attack is an exchange, and needs no answer.
    if (isPunching(ai.me) || pug.combo) {
        pug.rfArmed = false;
        // Marked as seen, or the same punch would count as a new run once his own attack is over.
        if (youPunch) pug.rfSeenID = ai.you.attackID;
        return;
    }
    if (std::exchange(pug.rfRound, ai.match.currentRound) != ai.match.currentRound)
        pug.rfArmed = false;
    // A punch lasts many frames; its ID makes it count once.
    if (youPunch && ai.you.attackID != pug.rfSeenID && within(ai, ai.plan.punchRange + 10)) {
        pug.rfSeenID = ai.you.attackID;
        pug.rfCount = pug.rfArmed ? pug.rfCount + 1 : 1;
        pug.rfArmed = true;
        // A new punch gives him his full patience for lining up, and a new roll.
        pug.rfLine = 0;
    }
    if (!youPunch && momentHasPassed(ai)) pug.rfArmed = false;
}

// ---- Answering it ----

bool PugilistRFGo(Mind& ai) { return ai.pug.rfGo; }

static bool chanceIsGone(const Mind& ai) {
    return momentHasPassed(ai) || !within(ai, ai.plan.punchRange + 4) || isRocked(ai.me) ||
           isRocked(ai.you);
}

static bool isReadyToFire(const Mind& ai) {
    return since(ai, ai.pug.rfEndAt) >= PugilistPerceiveFrames(ai) && !ai.pug.combo &&
           isFree(ai.me);
}

static bool isBusyDefending(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    return isBusyGettingOut(ai) || pug.feintBlock > 0 || before(ai, pug.cnTieUp) ||
           before(ai, pug.jbUntil) || before(ai, pug.flGuardUntil);
}

static double fireChance(Mind& ai, bool onRopes) {
    if (onRopes) return 1;
    // At half stamina the odds are 0.675, and half of that, about 0.34, when he saves breath or
    // takes the round off.
    const double odds =
        PugilistDrovik(ai) ? 0.8 : num::lerp(0.55, 0.8, share01(staminaShare(ai.me)));
    return holdsBackForBreath(ai) || takesRoundOff(ai) ? odds / 2 : odds;
}

static Combo volley(const Mind& ai) {
    const bool oneMore = staminaUnder(ai.you, 0.5) || roll(0.3);
    // Two punches, a third if you threw three or more, and one more if you are tired or by a 0.3
    // chance: four at most.
    const int punches = 2 + (ai.pug.rfCount >= 3) + oneMore;
    const bool inside = atCloseQuarters(ai);
    Combo combo;
    for (int punch = 0; punch < punches; ++punch) {
        const int hand = punch % 2;
        combo.push_back({inside ? bentArmPunch(hand) : withHand(jab, hand), Level::open});
    }
    if (!inside && punches >= 3 && roll(0.6))
        combo.back().type = bentArmPunch(handOf(combo.back().type));
    return combo;
}

static bool firesVolley(Mind& ai) {
    // The open-spot window is borrowed for the length of the call, since it allows a longer
    // combination. Both marks are cleared whether or not the volley went.
    ai.pug.osUntil = fromNow(ai, 60);
    ai.pug.rfGo = true;
    const bool went = comboWent(ai, volley(ai));
    ai.pug.osUntil = 0;
    ai.pug.rfGo = false;
    return went;
}

static void stopGettingOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.skEsc = pug.slipOut = pug.pushThenSwitch = pug.clinchThenEscape = false;
    pug.evadeTimer = pug.lateralTimer = ai.me.ropeEscapePhase = 0;
    pug.escapeFeintKind = EscapeFeint::none;
    if (pug.ropeADope) PugilistDopeEnd(ai);
}

// The volley stands for every other answer that he had in mind.
static void dropOtherAnswers(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.cvOn = pug.counterArmed = pug.guarding = pug.guardSawPunch = false;
    pug.skPushCombo = pug.osArmed = pug.flCounter = false;
    pug.counterTimer = 0;
    pug.catchID = -1;
    if (pug.exOn) pug.exFired = true;
    pug.exchangeAnswered = true;
    // Marks your last punch as punished, so PugilistPunishOpen doesn't answer the same miss again.
    pug.whiffPunishedID = ai.you.attackID;
    // Taking the later time keeps a longer wait that is already running.
    pug.osNext = std::max(pug.osNext, fromNow(ai, chance.between(45, 90)));
    pug.skFightNext = std::max(pug.skFightNext, fromNow(ai, chance.between(25, 50)));
    pug.sjNext = std::max(pug.sjNext, fromNow(ai, 60));
}

static bool standsDown(Mind& ai) {
    ai.pug.rfArmed = false;
    return false;
}

bool PugilistReturnFire(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistSkDef(ai) || PugilistPF(ai) || !pug.rfArmed || isPunching(ai.you)) return false;
    if (chanceIsGone(ai)) return standsDown(ai);
    // Plain false keeps the answer armed for a later frame, while `standsDown` gives it up for
    // this run.
    if (!isReadyToFire(ai)) return false;

    const bool onRopes = hasBackToRopes(ai) || pug.skEsc;
    // At the ropes the volley is itself a way out, so the defensive moves that would otherwise
    // hold it back don't count.
    const bool fightsHisWayOut = onRopes && !(PugilistDrovik(ai) && before(ai, pug.cnRopeOutUntil));
    if (pug.opening || (!fightsHisWayOut && isBusyDefending(ai))) return false;
    if (!hasBreathToPunch(ai)) return standsDown(ai);
    // Rolled only before he has begun to line up. With a roll on each frame, odds of 0.8 would
    // shrink to about 0.33 over five frames.
    if (pug.rfLine == 0 && !roll(fireChance(ai, onRopes))) return standsDown(ai);
    if (!onPunchingLine(ai)) return linesUpToPunch(ai, pug.rfLine) || standsDown(ai);

    // Disarmed before the try, so a refused volley isn't attempted again for the same run.
    pug.rfArmed = false;
    if (!firesVolley(ai)) return false;
    if (fightsHisWayOut) stopGettingOut(ai);
    dropOtherAnswers(ai);
    return true;
}
