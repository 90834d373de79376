#pragma once
// The bar of the rhythm drill. A marker that never stands still is steered after a yellow zone,
// which wanders and narrows. Places are shares of the bar's length, speeds are for one frame.

class Fields;

struct FocusBar {
    static constexpr int focusPhaseFrames = 1200, focusTickFrames = 10;
    int focusTime = 0;

    double focusPos = 0.5, focusVel = 0;
    int focusDir = 0;  // -1 left, 1 right; 0 only until the player first steers
    int driftDir = 1;

    static constexpr double orangeMargin = 0.1;  // on each side of the zone
    double targetPos = 0.5, targetGoal = 0.5, targetWidth = 0.22;

    int focusTicks = 0;
    double focusTicksScore = 0;  // 1 for each in the yellow

    static constexpr int focusFlashHold = 8, focusFlashFade = 8, focusFlashGap = 20;
    int focusFlash = 0, focusFlashCooldown = 0;  // frames

    bool steer(bool left, bool right);  // true: the marker turns
    void moveFocus();
    double tickFocus();  // the points for where the marker is now, with a drug's help
    bool flashFocus();   // false: the last flash is too near
    double focusAccuracy() const { return focusTicks ? focusTicksScore / focusTicks : 0; }

    static constexpr double focusYellowPoints = 4, focusOrangePoints = 1.5;

    void fields(Fields& f);
};
