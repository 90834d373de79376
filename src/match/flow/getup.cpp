/*
 * Works out how far a downed man climbs in one step, and how likely the career's player is to die.
 * Heart lengthens the step; damage, earlier knockdowns and a nearly full meter shorten it, and a
 * lower limit keeps it above zero. No state is kept, and the random source comes from the caller.
 */
#include "match/flow/getup.h"

#include <algorithm>
#include <cmath>

#include "engine/num.h"
#include "engine/random.h"

// Above 18, more heart helps only a little.
static double heartEffect(double heart) {
    // A heart of 28 counts as 21.5.
    return std::pow(heart > 18 ? 18 + (heart - 18) * 0.35 : heart, 0.65);
}

static bool nearlyUp(const Getup& man) { return num::gt(man.current, man.target * 0.9); }

double computerGetsUp(const Getup& man, Random& luck) {
    double speed = num::clamp(3 + heartEffect(man.heart) * 1.25, 2, 15);
    // A floor for the early falls: 11 after none or one knockdown, nothing from four on.
    speed = std::max(speed, num::clamp(4 - man.knockdowns, 0, 3) * 11 / 3);
    double amount = (speed - num::clamp(man.damage, 0, 11) * 0.08) * luck.real(0.85, 1.15);
    amount /= 1 + std::pow(man.knockdowns, 1.1) * 0.075;
    if (nearlyUp(man)) amount *= 0.95;
    return std::max(1.0, amount * 1.25 * (man.nandrolone ? 1.2 : 1));
}

double playerGetsUp(const Getup& man, Random& luck) {
    const double speed = num::clamp(6 + heartEffect(man.heart) * 0.65, 5, 12);
    double amount = (speed - num::clamp(man.damage, 0, 11) * 0.08) * luck.real(1.02, 1.45) * 0.99;
    amount /= 1 + std::pow(man.knockdowns, 1.15) * 0.1;
    if (nearlyUp(man)) amount *= 0.85;
    return std::max(0.25, amount * (man.lesson ? 0.75 : man.nandrolone ? 0.6 : 0.5));
}

double deathChance(double heartDamage, double headVital, double headInjury) {
    const auto danger = [](double share) { return std::pow(num::clamp(share, 0, 1), 1.3); };
    // The 0.03 taken off makes small risks zero; at the worst, 1 * 1 - 0.03 is cut to 0.9.
    const double chance = danger(heartDamage / 100) * danger(1 - headVital / 100) - 0.03 +
                          (headInjury >= 100 ? 0.1 : 0);
    return num::clamp(chance, 0, 0.9);
}
