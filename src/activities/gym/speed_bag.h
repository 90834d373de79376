#pragma once
// The two drills at the speed bag. Each has a first phase of its own, and both end in the button
// phase: one face button after the other is asked for, and every press of it is a punch. The faster
// the hands, the more it scores.

#include <array>

#include "activities/gym/drill.h"
#include "activities/gym/focus_bar.h"
#include "activities/gym/glove_image.h"

// The rhythm drill: twenty seconds on the focus bar, which decide how fast the hands begin.
class oSpeedBag : public pDrill, public FocusBar {
public:
    enum Phase { firstPhase, buttonPhase };
    Phase phase = firstPhase;
    double handSpeed = 0;  // 0 to 100

    static constexpr int buttonChangeTimerInit = 60, bufferWindow = 12;
    int button = 0;  // north, east, south, west, as their glyphs
    int buttonChangeTimer = buttonChangeTimerInit;
    std::array<int, 4> buttonBuffer = {};  // frames for which an early press still counts

    oSpeedBag() : oSpeedBag(DrillId::rhythm, 1.5) {}
    void onCreate() override;
    void onDraw() override;
    void drawGauges() const override;
    void fields(Fields& f) override;

protected:
    oSpeedBag(DrillId drill, double scoreMult) : pDrill(drill), scoreMult(scoreMult) {}

    virtual void playFirstPhase();
    virtual void surprise();  // every two to four seconds of it
    virtual void drawFirstCue() const;

    void beginButtonPhase();
    void HandAndScore(int hand);  // 0 left, 1 right
    void drawArrow(int hand, bool lit) const;
    void drawHandSpeed() const;

private:
    void train() override;
    void trainingEnds() override;
    void settle() override;
    void playButtonPhase();
    void PunchBag(int hand);
    void scoreFocus();
    void scheduleSurprise();
    void drawFocusBar() const;

    const double scoreMult;
    int punchLoopTimer = 0;  // frames to the next punch that he throws by himself
    std::array<GloveImage, 2> gloves;
    Squash squash;
    Timer nextSurprise{this, &oSpeedBag::scheduleSurprise};
};

// The mash drill: ten seconds with the one hand that is lit.
class oSpeedBagMash : public oSpeedBag {
public:
    int handToUse = 0;
    int secondsSinceLastPunch = 0;  // in spite of its name, frames

    oSpeedBagMash() : oSpeedBag(DrillId::mash, 1) {}
    void drawGauges() const override { drawHandSpeed(); }
    void fields(Fields& f) override;

private:
    void playFirstPhase() override;
    void surprise() override;
    void drawFirstCue() const override;
};

double speedBagPoints(double handSpeed, bool boosted);  // of one punch
