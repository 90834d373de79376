#pragma once
// The whole career in one talk, with a picture of each screen. The tour doesn't use it: it shows
// the screens themselves. A room may place it beside the hub.

#include "activities/tour/scene.h"
#include "input/key_state.h"

class oCutsceneTutorial : public pTourScene, public KeyState {
public:
    enum Answer { gotIt, lost };
    int choiceIndex = gotIt;

    void fields(Fields& f) override;

private:
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
    void takeAnswer();
};
