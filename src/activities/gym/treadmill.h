#pragma once
// The treadmill. Shoes come along the belt, left and right by turns, and each wants its button as
// it lands on the footing line, which is the treadmill's `x`. A streak multiplies the points and
// brings the shoes faster; the window about the line narrows with the clock.

#include "activities/gym/drill.h"
#include "engine/draw.h"

// One shoe.
class oTrainer : public Instance {
public:
    static constexpr double spd = 2;
    int foot = 0;  // 0 the south button, 1 the west one
    enum Fate { waiting, caught, letThrough };
    Fate fate = waiting;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    bool landed = false;
    int sinceCaught = 0;              // frames
    double angle = 30, yOffset = 16;  // heel first, from above
};

class oTreadmill : public pDrill {
public:
    static constexpr int slowest = 45, fastest = 24;  // frames between two shoes
    int spawnRate = slowest, spawnTimer = slowest;
    int foot = 0;  // of the last shoe
    int streak = 0;
    double hitWindow = 12;  // px to each side of the line
    Ref<oTrainer> nextShoe;

    double TreadmillStreakMult() const;

    oTreadmill() : pDrill(DrillId::treadmill) {}
    std::array<DrillFigure, 3> panelFigures() const override;
    void onCreate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void trainingBegins() override;
    void train() override;
    void trainingEnds() override;
    void sendShoe();
    void findNextShoe();
    void judgePress();
    void drawWindow() const;
    double beltLine() const { return box().bottom - 16; }

    double strides = 0;  // of the runner: one for each shoe, so he speeds up with them
};

double treadmillWindow(int secondsLeft);
