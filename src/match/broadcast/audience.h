#pragma once
// The people round the ring, and what flies over them: flashes of cameras, thumbs of fans,
// confetti.

#include <string>

#include "engine/instance.h"

// A head at the ropes, seen as a shape. When somebody is counted it jumps.
class oCrowd : public Instance {
public:
    std::string state = "standing";  // "trans" while it gets up, then "bouncing"
    int facing = 1;
    double heightJump = 2;  // px
    double freqAdd = 0;     // radians in a microsecond
    double yLook = 0;       // how high it is

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    void jump();
    void sit() { state = "standing"; }
    Timer rise{this, &oCrowd::jump};
    Timer tire{this, &oCrowd::sit};
};

// ---- Photographers ----

class oPhotoFlash : public Instance {
public:
    double size = 0.3, angle = 0;

    void onCreate() override;
    void onDraw() override;

private:
    Timer vanish{this, &oPhotoFlash::destroy};
};

class oPhotographySpawner : public Instance {  // many, all over the hall
public:
    void onCreate() override;
    void onDraw() override {}

private:
    void flash();
    Timer next{this, &oPhotographySpawner::flash};
};

class oPhotographySpawnerSingle : public Instance {  // one, who knows when to press
public:
    int rangeBottom = 150, rangeTop = 220;  // frames from one flash to the next

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override {}
    void fields(Fields& f) override;

private:
    void flash();
    Timer next{this, &oPhotographySpawnerSingle::flash};
};

// ---- Fans won and lost; create_thumbs() in fight/ring/ring_effects.h makes them ----

class Thumb : public Instance {
public:
    double alpha = 1;

    void onUpdate() override;
    void onDraw() override;

protected:
    void fly(double direction);

private:
    void pop();
    Timer popTimer{this, &Thumb::pop};
};
class oLikesParticle : public Thumb {
public:
    void onCreate() override { fly(90); }
};
class oDislikesParticle : public Thumb {
public:
    void onCreate() override { fly(270); }
};

// ---- Confetti ----

class oConfetti : public Instance {
public:
    double spd = 0, angle = 0;
    int colour = 0;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
};

class oConfettiSpawner : public Instance {
public:
    void onCreate() override;
    void onDraw() override {}

private:
    void drop();
    Timer next{this, &oConfettiSpawner::drop};
};
