#pragma once
// What the standard computer opponent keeps in mind. Belongs to pBoxer.

#include <array>
#include <optional>

class Fields;

// Against a human who locks it up with jabs and straights.
struct SpamGuard {
    int spID = -1;    // the last punch seen
    int spRun = 0;    // jabs and straights in a row
    int spSame = 0;   // of one type in a row
    int spType = -1;  // that type
    bool spLow = false;
    double spAt = 0;  // milliseconds
    int spRes = 0;

    void fields(Fields& f);
};

// Where he was in the last frames: nobody marches on the spot (ai/ring/walk.cpp).
struct WalkHistory {
    struct Step {
        double x = 0, y = 0;
        int walk = 0;  // 1: the walk's pictures showed

        void fields(Fields& f);
    };
    std::array<Step, 16> steps;
    int wipI = 0;  // the oldest one
    int wipClock = 0;
    bool wipOn = false;  // he stands instead
    int wipSince = -1;

    void fields(Fields& f);
};

struct BoxerCpu {
    bool AISwitcher = false;
    double AIHurt = 0;  // hurt lately, 0 to 1
    int ai_decision_timer = 4, ai_decision_timer_init = 4;
    bool aiStanceOffensive = false;
    int aiStanceTimer = 0;
    double aiVertMoveTimer = 0, aiVertMoveTimerInit = 0;

    int attack_counter = 0, attack_counter_init = 0, attack_counter_max = 3;
    int blocking_counter = 4;

    int hurtSwitchTimer = 200, hurtSwitchTimerInit = 200;
    int hurtMode = 0;

    // One roll for each punch of the opponent.
    int evadeRollAttackID = -1;
    bool evadeRollPassed = true;
    int guardRollAttackID = -1;
    bool guardRollPassed = false;

    double ropePinTimer = 0;
    int ropeEscapePhase = 0;
    int ropeEscapeDir = 0;
    bool ropeEscapeFlipped = false;
    double ropeEscapeTimer = 0, ropeEscapeCooldown = 0;

    std::optional<bool> ekoTrait;  // he goes for the early knockout; none until that is asked

    SpamGuard spam;
    WalkHistory walked;

    void fields(Fields& f);
};
