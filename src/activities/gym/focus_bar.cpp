/*
 * Steers a marker after a wandering zone and turns the distance between them into points. steer
 * only sets a direction, moveFocus works it into the marker's speed and place and moves the zone,
 * and tickFocus samples the two without moving either. The flash is separate: flashFocus starts it
 * and moveFocus counts it down.
 */
#include "activities/gym/focus_bar.h"

#include <algorithm>
#include <cmath>

#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"

bool FocusBar::steer(bool left, bool right) {
    const int before = focusDir;
    // With both pressed the marker turns round: left is taken unless it already heads left, and
    // then right is.
    if (left && focusDir != -1)
        focusDir = -1;
    else if (right)
        focusDir = 1;
    return focusDir != before;
}

void FocusBar::moveFocus() {
    constexpr double focusSpeed = 0.007, focusGrip = 0.3, targetSpeed = 0.0025;
    ++focusTime;
    focusFlash = std::max(0, focusFlash - 1);
    --focusFlashCooldown;

    const double ramp = std::min(1.0, double(focusTime) / focusPhaseFrames);
    targetWidth = num::lerp(0.22, 0.1, ramp);
    const double drift = driftDir * num::lerp(0.0015, 0.003, ramp);
    focusVel = num::lerp(focusVel, focusDir * focusSpeed + drift, focusGrip);
    focusPos += focusVel;
    // Dropping the speed at an end lets the marker leave at once when turned, with no leftover
    // push to work off.
    if (num::le(focusPos, 0) || num::ge(focusPos, 1)) {
        focusPos = num::clamp(focusPos, 0, 1);
        focusVel = 0;
    }

    if (num::gt(std::abs(targetGoal - targetPos), targetSpeed)) {
        targetPos += num::sign(targetGoal - targetPos) * targetSpeed;
        return;
    }
    // Keeps the orange margins on the bar: a width of 0.22 gives goals from 0.21 to 0.79, and 0.1
    // gives 0.15 to 0.85.
    const double half = targetWidth / 2 + orangeMargin;
    targetPos = targetGoal;
    targetGoal = chance.real(half, 1 - half);
}

double FocusBar::tickFocus() {
    const double outside = std::abs(focusPos - targetPos) - targetWidth / 2;
    const double points = num::le(outside, 0)              ? focusYellowPoints
                          : num::le(outside, orangeMargin) ? focusOrangePoints
                                                           : 0;
    ++focusTicks;
    focusTicksScore += points / focusYellowPoints;
    return points;
}

bool FocusBar::flashFocus() {
    if (focusFlashCooldown > 0) return false;
    focusFlash = focusFlashHold + focusFlashFade;
    focusFlashCooldown = focusFlashGap;
    return true;
}

void FocusBar::fields(Fields& f) {
    f("focusTime", focusTime);
    f("focusPos", focusPos);
    f("focusVel", focusVel);
    f("focusDir", focusDir);
    f("driftDir", driftDir);
    f("targetPos", targetPos);
    f("targetGoal", targetGoal);
    f("targetWidth", targetWidth);
    f("focusTicks", focusTicks);
    f("focusTicksScore", focusTicksScore);
    f("focusFlash", focusFlash);
    f("focusFlashCooldown", focusFlashCooldown);
}
