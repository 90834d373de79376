#pragma once
// The accuracy drill. Jabs push the bag to the right, straights to the left. For fifteen seconds a
// punch scores when the bag lies on a wandering line; then, when it has been swung far out.

#include <array>

#include "activities/gym/drill.h"
#include "activities/gym/swinging_bag.h"

class oHeavyBag : public pDrill, public SwingingBag {
public:
    enum Phase { linePhase, swingPhase };
    Phase phase = linePhase;
    double currentDir = 0;  // the line's angle, measured like the bag's
    double targetDir = 0;   // which it eases to

    oHeavyBag() : pDrill(DrillId::accuracy) {}
    void onCreate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    void train() override;
    void settle() override;
    void punch(int hand, double push);
    void punchAtLine(int hand);
    void punchOutwards(int hand);
    void scoreHit(double points, double freeze, double shake, double bloom);
    void moveTarget();
    void drawZones() const;
    void drawLines() const;
    void drawArms() const;
    void drawButtons() const;

    std::array<GloveImage, 2> gloves;
    double yOffset = 50;  // of the gloves, below the hook
    Timer nextTarget{this, &oHeavyBag::moveTarget};
};
