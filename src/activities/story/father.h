#pragma once
// The player's father, a plumber with a bad heart valve: two calls, a talk in a bar about $3,000, a
// call from the hospital, and one more that tells what the answer was worth.

#include "activities/story/phone_call.h"

class oCutsceneDadDissappointed : public pPhoneCall {
public:
    oCutsceneDadDissappointed();
    void onCreate() override;
    void talk() override;
};

class oCutsceneDadIntro : public pPhoneCall {
public:
    oCutsceneDadIntro();
    void talk() override;
    void conclude() override;
};

class oCutsceneDadProposition : public pChoiceScene, public Reward {
public:
    static constexpr int over = afterwards + 1;
    int winningSkill = -4;  // once he has answered: 0 Heart, 1 Grit

    oCutsceneDadProposition();
    void onCreate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    void open() override;
    void chosen(int answer) override;
    void agree() override;
    void refuse() override;
    void linger() override;

    void animateBar();
    Timer barFrame{this, &oCutsceneDadProposition::animateBar};
};

class oCutsceneDadHospitalPhoneCall : public pPhoneCall {
public:
    oCutsceneDadHospitalPhoneCall();
    void talk() override;
    void callerHangsUp() override;
    void onCleanUp() override;
};

class oCutsceneDadPulledThrough : public pPhoneCall {
public:
    oCutsceneDadPulledThrough();
    void talk() override;
    void conclude() override;
};

class oCutsceneDadDied : public pPhoneCall {
public:
    oCutsceneDadDied();
    void talk() override;
    void conclude() override;
};
