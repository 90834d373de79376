#pragma once
// The rope. The player keeps it turning with the right shoulder button, and each turn drops an
// arrow down one of three lanes, to be caught with that direction. A faster rope drops more, and
// makes each worth more; one that gets through costs points.

#include "activities/gym/drill.h"

// As the frames of sArrowLane.
enum class Foot { left, right, up };

// The rope's speed is its `frameSpeed`.
class oSkiprope : public pDrill {
public:
    enum Phase { oneArrowATurn, twoArrowsATurn };
    Phase phase = oneArrowATurn;

    oSkiprope() : pDrill(DrillId::rope) {}
    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void drawGauges() const override;
    void fields(Fields& f) override;

private:
    void train() override;
    void settle() override;
    void slowDown(double share);
    void swish();
    void dropArrow();

    double frameBefore = 0;  // where the last update left the rope
};

// A falling arrow.
class oFoot : public Instance {
public:
    static constexpr double fallSpd = 2;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
};

// Where the arrows of one lane are caught.
class oFootConnector : public Instance {
public:
    Foot foot = Foot::left;
    static constexpr int activatedTimerInit = 10;
    int activatedTimer = 0;  // frames for which it is still lit by a press, and deaf
    bool caught = false;     // that press took an arrow

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;
};
