#pragma once
// The bottling line. The gun fills the bottles that the belt brings, the capper closes them, and
// only what has a cap on it is paid. Spills come out of the pay.

#include "activities/gym/drill.h"

class oTread : public pDrill {
public:
    static constexpr double moveSpd = 0.3;
    bool running = false;  // the belt: from the countdown to the end

    void spill();

    oTread() : pDrill(DrillId::bottling) {}
    void onCreate() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void countdownBegins() override { running = true; }
    void trainingBegins() override;
    void train() override {}
    void trainingEnds() override;

    void dropBottle();
    Timer supply{this, &oTread::dropBottle};
};

class oBottle : public Instance {
public:
    double z = 64;        // above the belt, while it drops
    double capacity = 0;  // how high the soda stands
    bool capped = false, held = false;

    double mouthY() const { return y - 28; }
    bool isFull() const;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    double mainPitch = 1;

    void catchDrop();
};

class oCapper : public Instance {
public:
    enum class State { idle, goingDown, holding, goingUp };
    State state = State::idle;

    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    int armY = 0, capperTimer = 0;
    Ref<oBottle> heldItem;

    void grip();
    void letGo(oTread& job);
};

class oSodaGun : public Instance {
public:
    static constexpr double nozzleRight = 21.2, nozzleUp = 17;
    double xx = 0, yy = 0;  // where the player aims; the gun follows

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;
};
