#pragma once
// A day on the lake: the player rows, casts, and fights what bites. It pays nothing and has no
// clock; it ends when he rows off or says so, and the catch goes into his fridge.

#include <optional>

#include "activities/jobs/fishing_line.h"
#include "engine/draw.h"
#include "input/key_state.h"
#include "text/confirm.h"

class oBoat : public Instance, public KeyState, public ConfirmState {
public:
    enum class State { rowing, standing, lineOut, arriving, catchInHand };
    static constexpr double landingReach = 72;

    State state = State::arriving;
    bool fishingIntro = true;  // the instructions show
    const FishingRod myRod;
    double hspd = 0;
    int facing = 1;  // the side on which he works

    bool powerMiniGame = false;  // the cast's meter runs
    double rodPower = 0;         // 0.2 to 1
    Ref<oFishingBobber> line;
    bool canCatch = false;

    Ref<oFish> thisCatch;
    int catchTimer = 0;  // frames for which he still holds it up

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    enum Pose { seated, withRod, heaving, waiting, fighting, proud };  // frames of his picture
    Pose playerFrame = seated;
    int inputTimer = 30;  // frames until he may row, stand up or sit down
    int xInput = 0;
    int powerMiniGameDir = 1;
    double reelAccum = 0;  // degrees that the stick has gone round
    std::optional<double> reelAnglePrev;
    static constexpr int rowTimerInit = 80;  // frames to a stroke
    int rowTimer = rowTimerInit;

    void become(State next);
    void drift();
    void row();
    void stand();
    void cast();
    bool hasReel() const;
    bool reelPulse();
    void workLine(bool reels);
    void snap();
    void land();
    void holdCatch();
    void splashOars();
    void FishingEnd();

    double snapShake() const;
    void drawAngler(double atY, const draw::Look& look) const;
    void drawAdvice() const;
    void drawPrompts() const;
};
