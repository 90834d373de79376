#pragma once
// The title sequence: a ring, two boxers, one punch, the name of the game. Its last pictures are
// those of the main menu, so that nobody sees where the one ends and the other begins.

#include "engine/instance.h"

class oIntro : public Instance {
public:
    int time = 0;  // frames since the start

    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;
};

// Its four moments.
void sIntro_MomentPunch();
void sIntro_Moment_1();  // the crowd
void sIntro_Moment_2();  // the menu appears,
void sIntro_Moment();    // and opens
