#pragma once
// The scenes of the tour, in the order in which a new player meets them. The one in which he makes
// his boxer is in review.h.

#include "activities/tour/scene.h"

// ---- The first visit: first_visit.cpp ----

class oCutsceneTutorialIntro : public pTourScene {
    void play(oCareer& hub) override;
};

class oCutsceneTutorialShowSkillpoints : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowSchedule : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowOpp : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowWeight : public pTourScene {
    void onCreate() override;
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowComp : public pTourScene {
    void onCreate() override;
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowComp2 : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

// ---- The first meal: first_meal.cpp ----

class oCutsceneTutorialShowShop : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowMealplan : public pTourScene {
    void play(oCareer& hub) override;
};

class oCutsceneTutorialSelectMeal : public pTourScene {
    int towelBoy = -1;  // counts his tips

    void onCreate() override;
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
    void fields(Fields& f) override;
};

// ---- From the gym to the end of the first day: first_day.cpp ----

class oCutsceneTutorialShowGym : public pTourScene {
    void onCreate() override;
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowInTheGym : public pTourScene {
    int towelBoy = 0;  // counts his tips

    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
    void fields(Fields& f) override;
};

class oCutsceneTutorialShowEnergy : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialBuySoda : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowInventory : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowAdvance : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

// ---- Around the first bouts: first_bouts.cpp ----

class oCutsceneTutorialApproachFirstFight : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowVitals : public pTourScene {
    int towelBoy = 0;  // counts his tips

    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
    void fields(Fields& f) override;
};

class oCutsceneTutorialNewSkillpoint : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowChamps : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};

class oCutsceneTutorialShowLicense : public pTourScene {
    void play(oCareer& hub) override;
    void point(const oCareer& hub) const override;
};
