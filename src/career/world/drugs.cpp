/*
 * Runs the player's course of drugs: what it takes from him daily, how it ends, and which training
 * it helps. `body.currentDrug` decides which way each step goes, and the calendar's nights raise
 * dayTookDrug until PedCycleCheck ends the course. Without a drug, the same daily step heals him.
 */
#include "career/world/drugs.h"

#include "career/mail_gate.h"
#include "career/results_gate.h"
#include "data/career/body.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "engine/num.h"
#include "text/labels.h"
#include "text/terms.h"
#include "text/toast.h"

void PedCycleCheck() {
    constexpr int days = 7;
    if (body.currentDrug != Drug::none && body.dayTookDrug >= days) PedCycleEnd();
}

// dayTookDrug keeps its value here; with no drug set, PedCycleCheck pays no heed to it.
void PedCycleEnd() {
    body.currentDrug = Drug::none;
    if (MobActive()) emailAddKey(labels.emailNames[0], "EMAIL_Paulie_CycleOver");
}

void IncreaseDrugAttributesPerDay() {
    Fighter& player = *people.fighterPlayer;
    constexpr int parts = int(std::tuple_size_v<Vitals>);
    if (body.currentDrug != Drug::none) {
        // The drug lowers the maximum of each vital, not its present value; seven such days come
        // to 1.75.
        for (int part = 0; part < parts; ++part)
            fighterVitalsMaxSet(player, part, fighterVitalsMax(player, part) - 0.25);
        const double moved = RestingHeartChange(1);
        NewMessage(Loc("MSG_DrugVitalMaxDecrease"));
        // At the limit of 30 the heart can't give way any more, and no message is shown.
        if (!num::eq(moved, 0)) NewMessage(Loc("MSG_DrugRestingHeartIncrease"));
        return;
    }
    // Each vital heals by 1 even without food; a food value of 2 makes it 3.
    const double food = body.mealPerDayWeightIncrease;
    for (int part = 0; part < parts; ++part)
        fighterVitalsSet(player, part, fighterVitals(player, part) + 1 + food);
    if (!num::eq(food, 0)) NewMessage(LocF("MSG_VitalCalorieIncrease", food));
}

double RestingHeartChange(double amount) {
    const double before = body.idealRestingHeart;
    // idealRestingHeart is the wait between two beats, so taking from it speeds the heart up. From
    // 30.4, an amount of 1 stops at 30 and returns 0.4.
    body.idealRestingHeart = num::clamp(before - amount, 30, 60);
    return before - body.idealRestingHeart;
}

// The lists are static, so the span outlives the call; without a drug it is empty.
std::span<const int> PedGymBoosts(Drug drug) {
    static constexpr int stanozolol[] = {speedSkill, powerSkill};
    static constexpr int ephedrine[] = {staminaSkill, agilitySkill};
    static constexpr int growthHormone[] = {powerSkill};
    static constexpr int nandrolone[] = {heartSkill, gritSkill};
    static constexpr int epo[] = {staminaSkill};
    switch (drug) {
        case Drug::stanozolol: return stanozolol;
        case Drug::ephedrine: return ephedrine;
        case Drug::growthHormone: return growthHormone;
        case Drug::nandrolone: return nandrolone;
        case Drug::epo: return epo;
        case Drug::none: break;
    }
    return {};
}

void NandroloneXP(double experience) {
    if (body.currentDrug != Drug::nandrolone) return;
    // From 100 experience, heart and grit gain 25 each.
    for (int skill : {heartSkill, gritSkill}) progress.xpSkill[skill] += experience / 4;
}
