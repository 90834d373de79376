/*
 * Turns the cards, the points of the round and the boxer's name into numbers that steer how busy
 * he is. The pace step works out a wanted pace and moves the stored one a little toward it; the
 * tilt then scales the intent weights by the stored pace, so a sudden change of plan shows
 * gradually. His type is settled on the first question and kept in the shared state. Asking
 * whether the round is won also writes state, because the answer depends on the one before.
 */
#include "ai/slick/character.h"

#include <algorithm>
#include <utility>

#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/mode.h"
#include "ai/punching/your_state.h"
#include "ai/words.h"
#include "engine/utf8.h"

// ---- His type ----

// Three names in ten are cocky. Of a name with accents only as many bytes count as it has letters.
static bool isCockyName(const std::string& name) {
    // The remainder keeps the hash below 100019, so the next product stays far inside an int.
    int hash = 11;
    for (const unsigned char byte : std::string_view(name).substr(0, signCount(name)))
        hash = (hash * 37 + byte) % 100019;
    return (hash * 7 + 3) % 10 < 3;
}

bool PugilistSlickCocky(Mind& ai) {
    SlickType& type = ai.pug.skType;
    if (type == SlickType::undecided)
        type = isCockyName(PugilistMindName(*ai.me.fighter)) ? SlickType::cocky
                                                             : SlickType::pointFighter;
    return type == SlickType::cocky;
}

// ---- What the cards tell him ----

bool trailsThisRound(Mind& ai) { return num::lt(leadInThisRound(ai), 0); }

bool trailsAtTheEnd(Mind& ai) { return PugilistLead(ai) < 0 && roundsLeft(ai) <= 2; }

double PugilistDesperate(Mind& ai) {
    if (!PugilistActive(ai.me) || ai.me.fighter->boxingStyle == BoxingStyle::bully) return 0;
    // Two points behind with four rounds left gives 0.5. The floor of 1 avoids a division by zero
    // when no round is left.
    return share01(double(-PugilistLead(ai)) / std::max(1, roundsLeft(ai)));
}

double PugilistSlickDesperate(Mind& ai) {
    return ai.me.fighter->boxingStyle == BoxingStyle::slick ? PugilistDesperate(ai) : 0;
}

bool PugilistSlickBanks(Mind& ai, int lead) {
    // One point ahead counts only past halfway: in a bout of 12 rounds, from the seventh, as 2 * 6
    // is not above 12.
    return lead >= 2 || (lead > 0 && 2 * ai.match.currentRound > PugilistRounds());
}

bool PugilistSlickLate(Mind& ai, int lead) {
    return 2 * ai.match.currentRound >= PugilistRounds() && lead <= -2 &&
           ai.pug.roundPlan != RoundPlan::rest;
}

// A round that he has won stays so until half the margin is gone.
bool PugilistSlickRoundWon(Mind& ai) {
    PugilistState& pug = ai.pug;
    // A new round number wipes the old answer first, so that each round has to earn the full
    // margin again.
    if (std::exchange(pug.skRWRound, ai.match.currentRound) != ai.match.currentRound)
        pug.skRW = false;
    pug.skRW = num::ge(leadInThisRound(ai), ai.plan.coastMargin * (pug.skRW ? 0.5 : 1));
    return pug.skRW;
}

bool PugilistSlickCoast(Mind& ai) { return ai.pug.skCoastRound && PugilistLead(ai) >= 3; }

bool needsMoreThanThisRound(Mind& ai) {
    // The order matters for the books: when he trails at the end, the round's state is not updated
    // by this call.
    return trailsAtTheEnd(ai) || !PugilistSlickRoundWon(ai) ||
           num::ge(PugilistSlickDesperate(ai), 0.75);
}

// ---- His pace ----

static double wantedPace(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool turnedUp = pug.skTUWhy != TurnUp::none;
    double pace = 0.4;
    if (turnedUp) pace = pug.skTUWhy == TurnUp::needsKnockout ? 0.75 : 0.6;
    if (PugilistSureTop(pug.opener) != -1) pace += 0.08;
    if (PugilistSlickBanks(ai, PugilistLead(ai))) pace -= 0.1;
    if (PugilistSlickCocky(ai)) pace += 0.05;
    if (pug.roundPlan == RoundPlan::takeOver && !turnedUp) pace += 0.2;
    // Coasting and breath replace the sum built up so far, breath having the last word of the two.
    // A work round comes after both and lifts even them to 0.5.
    if (PugilistSlickCoast(ai)) pace = 0.1;
    if (pug.skBreath) pace = 0.12;
    if (PugilistWorkRound(ai)) pace = std::max(pace, 0.5);
    return num::clamp(pace, 0.05, 0.9);
}

void PugilistSlickPaceStep(Mind& ai) {
    const double wanted = wantedPace(ai);
    // He speeds up faster than he slows down: from 0.4 to 0.6 takes 10 steps, and the way back
    // about 34.
    moveToward(ai.pug.skPace, wanted, wanted > ai.pug.skPace ? 0.02 : 0.006);
}

void PugilistSlickTilt(Mind& ai, IntentWeights& weights) {
    using enum Intent;
    const double pace = ai.pug.skPace;
    weights[combo] *= (0.5 + pace) * (1 + 0.6 * PugilistSlickDesperate(ai));
    weights[dashIn] *= 0.6 + 0.8 * pace;
    weights[jab] *= 0.6 + pace;
    weights[wait] *= 1.3 - pace;
    if (ai.match.currentRound <= 2) {
        weights[jab] *= 1.4;
        weights[wait] *= 0.75;
    }
    weights[footFeint] *= 1.2;
    weights[checkHook] *= 1.3;
    // These factors multiply those above and below: a cocky man who coasts ends with handsDown at
    // 0.3 * 2 = 0.6 of its weight.
    if (PugilistSlickCoast(ai)) {
        weights[combo] *= 0.3;
        weights[dashIn] *= 0.2;
        weights[handsDown] *= 0.3;
        weights[clinch] *= ai.me.inFighting ? 1.5 : 0.2;
    }
    const bool cocky = PugilistSlickCocky(ai);
    weights[handsDown] *= cocky ? 2 : 0.4;
    weights[prey] *= cocky ? 1.5 : 0.6;
    weights[setup] *= cocky ? 1.2 : 1;
}
