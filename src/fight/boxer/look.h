#pragma once
// What the painters keep for a boxer. Belongs to pBoxer.

#include "fight/art/masked.h"

class Fields;

struct BoxerLook {
    // Where flag and blood lie on him; the match controller follows his facing.
    double flag_ox = 28, flag_oy = -1;
    double bloodxx = 10, bloodyy = -7;

    double secColAlpha = 0.5;  // of the gloves' shading
    double hairPigment = 1;

    // The pose of the rules that is followed, and since when another one waits to take its place.
    Sprite settledPose = nullptr;
    int poseWaitsSince = 0;

    // How he met the last punch, and until which frame of the game that is seen.
    Sprite impactPose = nullptr;
    int impactFrame = 0, impactSince = 0, impactUntil = 0;

    // How he goes down, as it is seen; without a pose he is on his feet.
    Sprite fallPose = nullptr;
    double fallFrame = 0;
    int fallSeen = 0;  // the last frame of the game in which he fell

    // The frame of the game from which on his last parry is seen.
    int parriedAt = -1000;

    // The last frame of the game in which a punch had him reeling, and whether he was bent by it.
    int reeledAt = -1000;
    bool reeledBent = false;

    // The frames of the game in which he was seen bent for breath: since when, and the last one.
    int spentSince = 0, spentAt = -1000;

    // How far he is in his stride, in pixels, where he was then, and in which frame of the game.
    double stride = 0, strideX = 0, strideY = 0;
    int strodeAt = -1000;

    double shade = 0;  // to 1: he stands behind the other man, and close

    // Not listed: they are made anew when missing.
    MaskedSheet<ShortsFlag> flagSurf;
    MaskedSheet<BloodMask> bloodSurf;

    void fields(Fields& f);
};
