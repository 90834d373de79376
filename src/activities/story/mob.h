#pragma once
// The mob comes for the player's winnings; and the two ways in which a shootout ends its story.

#include "activities/story/scene.h"

class oCutsceneMobMoneyVisit : public pChoiceScene {
public:
    oCutsceneMobMoneyVisit();
    void onCreate() override;
    void onDraw() override;

private:
    enum class Temper { mild, paid, refused };
    Temper temper = Temper::mild;

    void open() override;
    void agree() override;
    void refuse() override;
    void conclude() override;
};

using Wounds = std::array<int, 7>;  // what each part of the body loses

// He lost: twelve seconds of a monitor, for a year of his life.
class oCutsceneHospitalBed : public CUTSCENE {
public:
    enum Step { opening, lying, over };

    int hospitalTimer = 720;
    Wounds vitalRemove = {};

    oCutsceneHospitalBed();
    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void fields(Fields& f) override;

private:
    void runMonitor();
    void conclude() override;
};

// He won, and lies low.
class oCutsceneMobShootingPositiveOutcome : public pNewsScene {
public:
    Wounds vitalRemove = {};

    oCutsceneMobShootingPositiveOutcome();
    void onCreate() override;
    void fields(Fields& f) override;

private:
    void report() override;
    void conclude() override;
};
