#pragma once
// What a boxer has left, and what the judges think of him. Belongs to pBoxer.

class Fields;

struct BoxerMeters {
    double hitpoints = 100, maxHitpoints = 100;
    double stamina = 100, maxStamina = 100;
    double staminaRegenRate = 0.0045;
    bool staminaPenalty = true;  // a push costs stamina

    // Short-term values move every frame, long-term ones in one frame of 31.
    double enduranceShort = 1, enduranceLong = 1, enduranceMax = 1;
    double enduranceRecoverRate = 0.001;
    bool canChangeEnduranceLongValue = true;
    int enduranceLongTimer = 30, enduranceLongTimerInit = 30;

    double pointsShort = 1, pointsLong = 1, pointsMax = 1;
    bool canChangePointsLongValue = true;
    int pointsLongTimer = 30, pointsLongTimerInit = 30;

    void fields(Fields& f);
};
