#pragma once
// The towel: a corner has seen enough.

#include "engine/instance.h"

// From the red corner (0) or the blue one. There is only one from each.
void throwTowel(int side);

class oTowel : public Instance {
public:
    double hspd = -3, vspd = -8;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;
};
class oTowelPlayer : public oTowel {};  // player one's
