#pragma once
// What flies through a ring: sweat, blood, money, thumbs. Places scatter by up to 10 px.

#include "engine/instance.h"
#include "engine/world.h"

void create_sweat(double x, double y, double depth);         // four drops
void create_sweat_single(double x, double y, double depth);  // one
// The bloodiest preset sprays ten times `count`, or just `override` when that is given.
void create_blood(double x, double y, int count, double depth, int override = 0);

// The white flash of a knockdown; made on the layer "GUI".
class oFlash : public Instance {
public:
    void onCreate() override { vanish.set(4); }
    void onDrawScreen() override;

private:
    Timer vanish{this, &oFlash::destroy};
};
