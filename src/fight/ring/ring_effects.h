#pragma once
// What flies through a ring, and before the title: sweat and blood. Drops fall to the feet of the
// boxer they came from and stain the canvas there. Places scatter by up to 10 px.

#include "engine/instance.h"
#include "engine/world.h"

class oMatt;

void create_sweat(double x, double y, double depth);         // four drops
void create_sweat_single(double x, double y, double depth);  // one
// The bloodiest preset sprays ten times `count`, or just `override` when that is given.
void create_blood(double x, double y, int count, double depth, int override = 0);

// The punch before the title: on the layer "Blood", and far larger.
void create_blood_intro(double x, double y, int count);
void create_sweat_intro(double x, double y);

// Thumbs for fans won or lost: oLikesParticle or oDislikesParticle.
template <class Particle>
void create_thumbs(double x, double y, int count) {
    while (count-- > 0) create<Particle>(x, y, -99999);
}

class Drop : public Instance {
public:
    double size = 1;

    void onCreate() override;
    void onBeginUpdate() override;
    void onUpdate() override;
    void onDraw() override;

private:
    virtual void stain(oMatt& mat) = 0;

    double floor = 0;  // where it lands
};

class oSweat : public Drop {
public:
    void onCreate() override;

private:
    void stain(oMatt& mat) override;
};

class oBlood : public Drop {
public:
    void onCreate() override;

protected:
    void grow(int times);

private:
    void stain(oMatt& mat) override;
};

class oBloodIntro : public oBlood {
public:
    void onCreate() override;
};

// The white flash of a knockdown; made on the layer "GUI". First the blow is seen, while the world
// holds its breath; then it fades over four frames, and the two stand before it.
class oFlash : public Instance {
public:
    void onCreate() override { vanish.set(frames + 1); }
    void onDrawScreen() override;

private:
    static constexpr int frames = 4;
    Timer vanish{this, &oFlash::destroy};
};
