#pragma once
// Cutting wood. A log that is struck as soon as it lies on the block splits at once; a late blow
// only chips it. The axe sticks after every swing, and a full barrow has to be pushed off.

#include "activities/gym/drill.h"

class oWood : public Instance {
public:
    int hp = 1;  // chips that it takes before any blow splits it

    void onCreate() override;
    void onDraw() override;
};

class oWoodBlock : public pDrill {
public:
    static constexpr int woodTimerInit = 40, quickUntil = 22;
    int spawnTimer = 45;            // frames until the next log
    int woodTimer = woodTimerInit;  // runs down while one lies there
    Ref<oWood> log;

    // False: it was only chipped.
    bool strike();

    oWoodBlock() : pDrill(DrillId::woodcutting) {}
    void onCreate() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void train() override;
    void split();
};

class oAxe : public Instance {
public:
    enum class State { raised, swinging, stuck };
    State state = State::raised;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    double startX = 0, startY = 0, angle = 45;
    int removeCurrent = 0;  // of working it free, up to 60

    void swing(oWoodBlock& block);
    void stick();
    void wrench();
};

class oWheelbarrow : public Instance {
public:
    enum class State { loading, away };
    State state = State::loading;
    int logAmount = 0;

    bool isFull() const { return logAmount >= sprite->frames - 1; }

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    double startX = 0, alpha = 1;
};
