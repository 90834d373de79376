/*
 * Moves the career through its days, weeks and years and charges the player for them. The day
 * functions push activeDay on and let it run past the fight day. rollWeek turns that into a new
 * week, and rollYear turns a week past the last into a new year, so rollWeek has to run first if
 * both are to happen in one tick.
 */
#include "career/world/calendar.h"

#include <algorithm>

#include "career/world/drugs.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/matchmaking.h"
#include "career/world/ladder/retirements.h"
#include "career/world/ladder/rivals.h"
#include "career/world/meals.h"
#include "career/world/shop_stock.h"
#include "career/world/skills.h"
#include "career/world_gate.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/career/training.h"
#include "data/ladder.h"

int weekKey() { return calendar.displayYear * 100 + calendar.activeWeek; }

// ---- A day ends ----

static void nightPasses() {
    ++body.dayTookDrug;
    ++calendar.activeDay;
    economy.energyBetweenMatch += 2;
}

// From Monday to Thursday a boxer is expected to eat and to train.
Idleness idlenessToday() {
    const int day = calendar.activeDay;
    // Idleness costs nothing until the tutorial's progress has passed 1.
    if (day == sunday || day >= weighInDay || story.tutorial.progress <= 1) return {};
    return {.costsWeight = !body.ateToday, .mayCostSkill = !body.trainedToday && hasSkillToLose()};
}

static void payFor(const Idleness& idleness) {
    if (idleness.costsWeight) people.fighterPlayer->weight -= 1;
    if (idleness.mayCostSkill) DegradeRandomSkillpoints(6, false, false);
}

void AdvanceDay() {
    // This is read before the night: nightPasses moves activeDay on, and a Thursday would then
    // look like the weigh-in day and go unpunished.
    const Idleness idleness = idlenessToday();
    shop_stock_ensure();
    CalculateWeightAndCostFromMeal();
    nightPasses();
    DegradeRandomNutrition();
    IncreaseDrugAttributesPerDay();
    payFor(idleness);
}

void passBannedDay() {
    shop_stock_ensure();
    CalculateWeightAndCostFromMeal();
    nightPasses();
    // beatHeart holds this factor at 1 at the most, so further days of rest add nothing.
    body.thisMatchRestingHeartFactor += 0.1;
    DegradeRandomNutrition();
}

// goToWeighIn counts the meals and the drug of this day, so doing it here as well would count them
// twice.
void endWeighInDay() {
    shop_stock_ensure();
    nightPasses();
}

// ---- A week ends, and a year ----

void rollWeek() {
    if (calendar.activeDay <= fightDay) return;
    calendar.activeDay = sunday;
    ++calendar.activeWeek;
}

static void ageLadder(const Ladder& ladder) {
    for (const FighterRef& fighter : ladder) {
        // The player's own entry is left out, since agePlayer sees to his birthday.
        if (fighter == playersEntry(ladder)) continue;
        ++fighter->age;
        if (fighter->scarTissue < 10) ++fighter->scarTissue;
    }
}

static void agePlayer(Fighter& player) {
    constexpr int lastYearWithoutGrey = 32;
    ++player.age;
    // From 33 on, each year takes 0.1 of the pigment, down to 0.
    if (player.age > lastYearWithoutGrey) player.pigment = std::max(player.pigment - 0.1, 0.0);
    if (player.age >= progress.ageThresh) DegradeRandomSkillpoints();
}

void rollYear() {
    if (calendar.activeWeek <= lastWeek) return;
    Ladder &pros = people.proFighter, &bareKnuckles = people.bkFighter;
    ageLadder(pros);
    ageLadder(bareKnuckles);
    fightersSimulateAllMatches(pros, playersEntry(pros));
    fightersSimulateAllMatches(bareKnuckles, playersEntry(bareKnuckles));

    // The fighters returned here are handed to RivalsTryEnterPro, so the professional retirements
    // must come before it.
    const std::vector<FighterRef> joiners = ProcessAIRetirements();
    ProcessAIRetirementsBK();
    RivalsTryEnterPro(joiners);
    AvoidedEnsure();
    LadderPursesRefresh(pros);
    LadderPursesRefresh(bareKnuckles);
    if (booking.hasOpponent && !opponentIsVadaze()) refreshOpponent();

    agePlayer(*people.fighterPlayer);
    training.sparInjuries.clear();  // they note only the week, which will come again
    // The week goes back to 0 as displayYear goes up, which keeps weekKey rising: 202053 is
    // followed by 202100.
    calendar.activeWeek = 0;
    ++calendar.activeYear;
    ++calendar.displayYear;
}
