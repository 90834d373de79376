#pragma once
// The end of the line. A hooked fish runs and rests by turns, and each time with less breath.
// Pulling and reeling bring him in, and either snaps the line if it goes on too long.

#include "activities/jobs/fish.h"

struct FishingRod {
    double strength = 5;  // against the pull of a fish's weight
    double flexible = 5;  // against its load on the line
};

class oFishingBobber : public Instance {
public:
    double hspd = 0, vspd = -5;
    Ref<oFish> bite;
    double pullStrain = 0, reelStrain = 0;  // at 1 the line snaps
    double fishStamina = 1;
    bool fishTired = false;
    bool needsRest = false;  // advice only: from a high strain until most of it has gone

    // One frame of the angler's work. False: the line has snapped.
    bool fight(bool pulling, bool reelPulse);
    double strain() const { return std::max(pullStrain, reelStrain); }
    void drawLine(double tipX, double tipY, double shake) const;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    double fishStaminaRecover = 0.5;  // what his next run begins with
    int fishTiredTimer = 0;
    int fishDir = 1;
    double fishSpd = 0.1;
    double tension = 0.2;  // how straight the line looks

    bool fishRuns() const { return bite && !fishTired; }
    void move();
    void waitForBite();
    void run();
    void rest();
    void pull(double load);
    void reel(double load);

    void headAway();
    void changePace();
    Timer pace{this, &oFishingBobber::changePace};
};
