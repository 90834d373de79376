/*
 * Works out what a spar costs and names what stands in its way. Most prices are a fraction of a
 * rate that grows as the player climbs the ranking; the tape goes by the purse of the booked bout
 * instead. The functions only read the career's state, so the panel can ask as often as it draws.
 */
#include "activities/gym/spar_prices.h"

#include <algorithm>

#include "ai/mode_switch.h"
#include "career/world/standing.h"
#include "data/career/people.h"
#include "data/career/training.h"
#include "engine/num.h"

bool SparCampOpponentBooked() { return isProfessional() && booking.hasOpponent; }

bool SparTapeOwned() {
    return SparCampOpponentBooked() && training.sparTapeOpponent == people.fighterOpponent->nameID;
}

static double SparPurseRate() {
    // Rank 40 gives 60 * 150 = 9000; rank 97 would give 450 and is raised to 500.
    return isProfessional() ? std::max(500, (100 - people.fighterPlayer->ranking) * 150) : 500;
}

static double SparPriceOf(double fraction, double rate = SparPurseRate()) {
    // Rounded to a multiple of 5 and at least 25: 3% of 500 is 15, so 25 is asked.
    return fraction > 0 ? std::max(25.0, 5 * num::round(rate * fraction / 5)) : 0;
}

static double SparElitePrice() {
    const bool atTheTop = PugilistPlayerIsChamp() || people.fighterPlayer->ranking <= 10;
    return isProfessional() && atTheTop ? 10000 : std::max(1000.0, SparPriceOf(0.5));
}

SparBill SparPrice(const SparChoice& choice) {
    constexpr double forRound[] = {0, 0.03, 0.05}, forHisSkills[] = {0.05, 0.08, 0.12};
    SparBill bill;
    for (int round = 0; round < choice.rounds; ++round) {
        // At a rate of 9000, three rounds cost 0 + 270 + 450 = 720.
        bill.rounds += SparPriceOf(forRound[round]);
        if (choice.skill == SparSkill::opponents) bill.skill += SparPriceOf(forHisSkills[round]);
    }
    if (choice.skill == SparSkill::elite) bill.skill = SparElitePrice();
    if (choice.style == SparPartner::tape && !SparTapeOwned())
        bill.tape = SparPriceOf(0.1, booking.purseThisFight);
    return bill;
}

double fineForPartner() { return SparPriceOf(0.1); }

const char* SparBlockedReason(const SparChoice& choice) {
    if (choice.skill == SparSkill::opponents || choice.style == SparPartner::tape) {
        if (!isProfessional()) return "UI_Spar_LockPro";
        if (!SparCampOpponentBooked()) return "UI_Spar_LockNoFight";
    }
    return SparStyleInjured(choice.style) ? "UI_Spar_SetupInjured" : nullptr;
}
