#pragma once
// Behind the main menu: a ring in a dark hall, and two boxers who can't wait.

#include "engine/instance.h"

class oMenuBackdrop : public Instance {
public:
    double alpha = 1;  // the title sequence lets it shine through

    void onDraw() override;
};
