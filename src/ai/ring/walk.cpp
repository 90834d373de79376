#include "ai/ring/walk.h"

#include "ai/hooks.h"
#include "ai/words.h"

void PugilistWalk(Mind&) {}
bool walkTaken(Mind& ai) {
    PugilistWalk(ai);
    return true;
}
void walkIn(Mind& ai) { ai.me.hspd = toward(ai) * ai.plan.walkSpeed; }
void walkOut(Mind& ai) { ai.me.hspd = -toward(ai) * ai.plan.walkSpeed; }
void followLine(Mind& ai, double px) {
    ai.me.vspd = num::ge(std::abs(ai.dy), px) ? num::sign(ai.dy) : 0;
}
void standStill(Mind& ai) { ai.me.hspd = ai.me.vspd = 0; }
void guardDown(Mind& ai) { ai.me.blocking = ai.me.planting = false; }
void standGuarding(Mind& ai, bool low) {
    standStill(ai);
    ai.me.blocking = true;
    ai.me.ducking = low;
}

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
