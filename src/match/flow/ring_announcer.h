#pragma once
// The man with the microphone reads the names. Whoever holds Start long enough has heard them.

#include <string>

#include "engine/instance.h"
#include "engine/sound.h"

class oReadNames : public Instance {
public:
    double skip = 0;  // to 100
    Voice sound;
    std::string state;  // what he says now: "intro", "redcorner", ... "cleanfight"

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override {}
    void onDrawScreenLast() override;
    void fields(Fields& f) override;

private:
    void cleanFight();
};
