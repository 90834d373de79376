#pragma once
// The mob has sent a gunman. The player kicks his own door open, and has nine bullets to hit him
// five times before he is hit four times himself. The hospital or the news follows at once.

#include "activities/story/scene.h"

class oBG : public Instance {  // the landing
public:
    void onDraw() override;
};

// He is hit by the very pixels of his picture, which is as large as his mask.
class oMobster : public Instance {
public:
    enum class State { doorway, moving, falling, pausing, retreating };
    State state = State::doorway;

    int hitpoints = 100;
    double hitFlash = 0, hitShake = 0;
    double targetX = 400;

    static constexpr int mobTimerInit = 20, shootTimerInit = 60;
    int mobTimer = mobTimerInit;      // frames until he goes somewhere else
    int shootTimer = shootTimerInit;  // frames of moving until he fires

    void takeBullet();

    void onCreate() override;
    void onUpdate() override;
    void onEndUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    enum class Pose { standing, aiming, dead };  // his frames
    void pose(Pose how);
    void headElsewhere();
    void move();
    void shoot();
};

class oCutsceneMobShootout : public CUTSCENE {
public:
    enum Step { opening, atTheDoor, doorFlying, aiming, handingOver, aftermath };
    enum class Result { open = -1, lost, won };
    Result result = Result::open;

    Ref<oBG> BG;
    Ref<oMobster> mobster;

    static constexpr int myAmmoInit = 9;
    int myAmmo = myAmmoInit;
    int playerHit = 0;                    // bullets that he has taken
    double targetX = 400, targetY = 400;  // the sight
    int endTimer = 120;

    double doorX = 0;
    double legY = 450;              // the top of the kicking foot
    double flash = 0, fadeRed = 0;  // white and red over the picture, 0 to 1

    double gunY() const { return 550 + 0.35 * targetY; }
    void takeBullet();

    oCutsceneMobShootout();
    void onCreate() override;
    void onUpdate() override;
    void onEndUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void kick();
    void aim();
    void shoot();
    void decide(Result how);
    void conclude() override;
};
