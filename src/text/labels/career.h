#pragma once
// The labels of the career's hub.

#include "text/confirm.h"
#include "text/labels/screen_labels.h"

struct CareerLabels : ConfirmState, ScreenLabels<CareerLabels> {
    Texts<10> career, careerDescription;
    Texts<10> chars;  // "char" in scripts
    Texts<5> charStyle;
    Texts<8> type;
    Texts<3> boxingStyleType;
    Texts<2> patternType, mode;
    Texts<6> skill, skillDescription;
    Texts<5> trainingTitle, trainingDescription;
    Texts<7> vitalPart, vitalDesc;
    Texts<3> jobTitle, jobDescription;
    Texts<4> computer;
    Texts<2> emailDel, retire, confirmPause;
    Texts<5> filter;
    Texts<2> buy;
    Texts<5> code = {"0", "0", "0", "0"};  // four digits that are being entered, and a label
    Texts<3> licenseText, licenseCost, licenseLevel;
    Texts<3> gambling;
    Texts<16> mealName;
    Texts<4> mealSlotName;

    struct LifeEvent {
        std::string name, story, good, bad;
        void fields(Fields& f);
    };
    std::vector<LifeEvent> scenarios;

    // Runs when the labels are filled, for those that hang on the career: the menu's first row
    // and the life events.
    virtual void labelsFilled() {}

    void fields(Fields& f);

protected:
    ~CareerLabels() = default;
};
void CareerLocRefresh(CareerLabels* hub = nullptr);
