#pragma once
// How a man gets up again: the figures, without the ring round them.

class Random;

// All that decides how fast a downed boxer gets up.
struct Getup {
    double heart = 0;         // the skill
    int knockdowns = 0;       // he has been through before in this bout
    double damage = 0;        // he has taken
    double current = 0;       // on the meter,
    double target = 100;      // which ends here
    bool nandrolone = false;  // he is on that drug, which dulls pain
    bool lesson = false;      // his first time, in the control tutorial: it is made easier
};

// What one step of a computer boxer adds to his meter.
double computerGetsUp(const Getup& man, Random& luck);
// What one press of a player adds.
double playerGetsUp(const Getup& man, Random& luck);

// The career's player may not get up at all: a tired heart, and a head that has had enough. 0 to
// 0.9.
double deathChance(double heartDamage, double headVital, double headInjury);
