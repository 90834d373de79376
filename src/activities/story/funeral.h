#pragma once
// The player has died in the ring. The trainer speaks at his grave, and the career is over: it goes
// into the hall of fame, and its slot is free.

#include <vector>

#include "activities/story/scene.h"

class oRain : public Instance {
public:
    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;

private:
    struct Drop {
        double x, y;
        double nearness;  // 0.4 to 1: the near ones are longer, brighter and faster
    };
    std::vector<Drop> drops;
};

class oRose : public Instance {
public:
    int dr = 1;  // which way it turns
    double angle = 0;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
};

class oCutsceneDeathInRing : public CUTSCENE {
public:
    enum Step { opening, eulogy, roses, lastWord, over };

    static constexpr int roseTimerInit = 200;
    int roseTimer = roseTimerInit;
    Ref<oRain> _rain;

    oCutsceneDeathInRing();
    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onCleanUp() override;
    void fields(Fields& f) override;

private:
    void conclude() override;
};

// The hall of fame has him, in its file, before the career and its slot are gone.
void layCareerToRest();
