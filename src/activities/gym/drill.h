#pragma once
// What every drill and timed job runs in: a prompt, a countdown, thirty seconds of training, and a
// result that Start pays for. There is no pause, and no other way out.
//
// A drill is the machine that it is done at. It names its row of drill_specs.h, keeps the score in
// train(), and draws itself in the room; oTrainingController draws the rest over it.
//
//     class oTreadmill : public pDrill {
//     public:
//         oTreadmill() : pDrill(DrillId::treadmill) {}
//         void train() override;

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "activities/gym/drill_specs.h"
#include "engine/draw.h"
#include "engine/instance.h"
#include "engine/sound.h"
#include "input/key_state.h"
#include "shell/session.h"

// clang-format off
namespace DrillState {
inline constexpr std::string_view start = "start", timer = "timer", training = "training",
                                  result = "result";
}
// clang-format on

// A figure of the score panel or of the result, under its heading.
struct DrillFigure {
    const char* heading;  // a key
    std::string value;
    int colour;
    double multiplier = 0;  // stands beside it, unless 0
};

class pDrill : public Instance, public KeyState {
public:
    const DrillSpec& spec;
    std::string state{DrillState::start};
    int startDelay = second;  // frames until Start is heard

    static constexpr int timerNewInit = 180;
    int timerNew = timerNewInit;  // the countdown: 2 a frame, down to -60
    int timeLeft = 30 * second;   // frames of training,
    int timer = 30;               // and as the clock shows them

    double currentScore = 0;
    double moneyBase = 25, moneyMade = 0;  // of a job
    bool finished = false;                 // the result has counted all experience

    // The buttons that are asked for blink.
    static constexpr int flickerTimerInit = 5;
    int flickerTimer = flickerTimerInit;
    bool showButton = true;

    bool isTraining() const { return state == DrillState::training; }
    double pay() const { return moneyBase + moneyMade; }
    void losePoints(double points);  // never below 0

    // What the overlay asks of it.
    virtual std::array<DrillFigure, 3> panelFigures() const;  // score, time, best
    virtual std::vector<DrillFigure> resultCounters() const { return {}; }
    virtual void drawGauges() const {}  // on the canvas, while training

    // Who overrides these runs them first.
    void onCreate() override;
    void onUpdate() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

protected:
    explicit pDrill(DrillId drill) : spec(drillSpec(drill)) {}

    // In the order in which they happen. The keys have been read.
    virtual void countdownBegins() {}
    virtual void trainingBegins() {}
    virtual void train() = 0;  // 1,800 times; the clock has moved already
    virtual void trainingEnds() {}
    virtual void settle() {}  // in each frame of the result

private:
    void waitForStart();
    void countDown();
    void runClock();
    void endTraining();
    void showResult();
};

// The button that the player is to press, a PadIcon, about a point of the room.
void drawDrillButton(int icon, double x, double y);
void drawPunchButton(int hand, double x, double y);  // of jab or straight, if it has just one

// The boxer at work. His suit has the colour of his trunks; gloves and skin are his own.
inline constexpr int traineeLayers = 4;  // frames to a pose; the first has his whole shape
void drawTrainee(Sprite picture, int pose, double x, double y, draw::Look look = {});
