// What holds for every boxer, with or without the advanced opponent.

#include <algorithm>

#include "ai/hooks.h"
#include "data/ladder.h"
#include "data/tuning.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/difficulty.h"
#include "match/ring/ring_props.h"
#include "shell/session.h"

// ---- The professional whom the champions avoid is hard to beat, whatever the difficulty ----

static bool isAvoidedRun(const pBoxer& boxer) {
    return session.careerMode && fighterIsAvoided(*boxer.fighter);
}

double PugilistParryChance(pBoxer& defender) {
    return isAvoidedRun(defender) ? 1 : CPUParryChance();
}

bool PugilistParryRolled(pBoxer& defender) { return isAvoidedRun(defender); }

// ---- Breath and guard ----

double PugilistTiredPunchShare(pBoxer& boxer, double /*staminaBefore*/, AttackType,
                               bool /*haymaker*/) {
    const double tired = boxer.maxStamina * tuning.maxStaminaThresholdBeforeRemoval;
    return num::le(boxer.stamina, tired) ? 1 : 0;
}

// Jabs and straights wear a guard down, but never through.
double PugilistGuardFloor(pBoxer& defender, AttackType attackType, bool haymaker,
                          double newAmount) {
    if (haymaker || attackType > straight) return newAmount;
    return std::max(newAmount, std::min(defender.blockAmount, defender.blockInit * 0.3));
}

// ---- The lane between the ropes in front and behind ----

struct Lane {
    Ref<oMatt> mat;  // it is measured once for each ring
    double top = 0, bottom = 0;
};

static Lane measure(const Ref<oMatt> mat) {
    const Rect floor = mat->box();
    const Lane asUsual{mat, floor.top - 7, floor.top + 19};
    const double middle = (floor.left + floor.right) / 2;
    const double start = num::round(floor.top + 6);
    const auto rope = [&](double y) { return bool(at<oSolidTops>(middle, y)); };
    if (!exists<oSolidTops>() || rope(start - 2) || rope(start + 2)) return asUsual;

    double top = start, bottom = start;
    while (top > start - 60 && !rope(top - 3)) --top;
    while (bottom < start + 60 && !rope(bottom + 3)) ++bottom;
    const bool ropesMet = top > start - 60 && bottom < start + 60;
    return ropesMet && bottom - top >= 20 ? Lane{mat, top + 1, bottom - 1} : asUsual;
}

static const Lane& lane() {
    static Lane measured;
    const Ref<oMatt> mat = first<oMatt>();
    if (mat && !(measured.mat && measured.mat == mat)) measured = measure(mat);
    return measured;
}

double PugilistLaneTop() { return lane().top; }
double PugilistLaneBottom() { return lane().bottom; }

// ---- Nobody marches on the spot ----

void PugilistWalkInPlace(pBoxer& boxer) {
    WalkHistory& walked = boxer.walked;
    const auto movedSince = [&](int framesAgo) {
        const WalkHistory::Step& then = walked.steps[(walked.wipI + 16 - framesAgo) % 16];
        return std::hypot(boxer.x - then.x, boxer.y - then.y);
    };
    const double moved6 = movedSince(6), moved16 = movedSince(16);
    const bool walks = boxer.sprite == boxer.spriteMove;
    walked.steps[walked.wipI] = {boxer.x, boxer.y, walks};
    walked.wipI = (walked.wipI + 1) % 16;
    ++walked.wipClock;

    if (boxer.controller != Controller::computer || boxer.state != BoxerState::free || !walks) {
        walked.wipOn = false;
        return;
    }
    const int steps = int(std::count_if(walked.steps.begin(), walked.steps.end(),
                                        [](const auto& step) { return step.walk; }));
    walked.wipOn = walked.wipOn ? num::lt(moved6, 1.5) : steps >= 12 && num::lt(moved16, 3);
    if (!walked.wipOn) {
        walked.wipSince = -1;
        return;
    }
    boxer.sprite = boxer.blocking ? boxer.spriteBlock : boxer.spriteIdle;
    if (walked.wipSince < 0) walked.wipSince = walked.wipClock;
}
