#pragma once
// Cuts, bruises and injuries. Belongs to pBoxer.

#include <array>

class Fields;

// One value for each part of the face that can be cut.
struct FacialDamage {
    double leftEye = 0, rightEye = 0, nose = 0, lips = 0;

    std::array<double*, 4> parts() { return {&leftEye, &rightEye, &nose, &lips}; }
    void fields(Fields& f);
};
struct FacialBleeding {
    bool leftEye = false, rightEye = false, nose = false, lips = false;

    void fields(Fields& f);
};

// 0 sound to 100 broken.
struct Injuries {
    double head = 0, jaw = 0, leftHand = 0, rightHand = 0, leftArm = 0, rightArm = 0, body = 0;

    void fields(Fields& f);
};

struct BoxerWounds {
    FacialDamage facialDamage;  // 0 to 150 each
    FacialBleeding facialBleeding;
    double damageThresh = 60;  // from here on a part is an open cut
    bool cutOpen = false;
    bool bledThisFight = false;
    double cutThreshold = 0;
    bool justCut = true;
    int hitCountSinceCut = 0;
    double petroleumJellyAddon = 0;  // hits that the jelly still takes
    double bodyBloodAlpha = 0;
    int headHitCount = 0;

    int hurtFrame = -1;  // where the stagger holds; -1: his stamina says
    int hurtJabCount = 0;
    int hurtTimer = 10, hurtTimerInit = 10;
    int stunnedTimer = 30, stunnedTimerInit = 30;
    int gassedTimer = 30, gassedTimerInit = 30;

    Injuries injuryStatus;
    Injuries injuryLowest;  // he brought these to the bout

    int wipeTimer = 30, wipeTimerInit = 30;
    int cutsceneWipeTimer = 0;
    int wipeDetectTimer = 180;

    void fields(Fields& f);
};
