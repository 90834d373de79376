#pragma once
// The fixed labels of all screens, kept ready so that nobody looks them up while drawing.
//
// A screen has its labels among its bases, and fills them when it is created:
//
//     class oMenu : public Instance, public MenuLabels { ... };
//     void oMenu::onCreate() { LocRefreshAfterLanguageChange(this); }
//
//     class oRoster : public Instance, public RosterLabels { ... };
//     void oRoster::onCreate() { RosterLocRefresh(this); }
//
// A refresher that gets no screen fills the labels of every screen of its kind that is there.

#include <array>
#include <string>
#include <vector>

#include "text/confirm.h"

class Fields;

template <int count>
using Texts = std::array<std::string, count>;

// ---- Labels that many screens share ----

struct Manual {
    struct Section {
        std::string title, body;
        void fields(Fields& f);
    };
    std::string title;
    std::vector<Section> sections;
    void fields(Fields& f);
};

struct Labels {
    Texts<7> daysOfWeek, daysOfWeekShort;  // 0 is Sunday
    Texts<10> arenaName;
    Texts<4> refNameKey, refAttributeKey;  // keys: an e-mail that names a referee keeps his key
    Texts<4> refName, refAttributes;
    Texts<5> emailNames;  // who writes

    // By ItemId; a list has only the items of its shop.
    Texts<18> productName, productDescription, productDescriptionInventory;
    Texts<18> blackName, blackDescription;
    Texts<17> pedName, pedDescription;

    Texts<3> shop, blackMarket;  // the pages of both
    std::vector<Manual> manuals;

    void fields(Fields& f);
};
extern Labels labels;

// ---- The labels of one kind of screen ----

// Knows all that are there, so that a change of language reaches them.
template <class Kind>
class ScreenLabels {
public:
    ScreenLabels(const ScreenLabels&) = delete;
    ScreenLabels& operator=(const ScreenLabels&) = delete;

    static inline std::vector<ScreenLabels*> living;

protected:
    ScreenLabels() { living.push_back(this); }
    ~ScreenLabels() { std::erase(living, this); }
};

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
    Texts<5> code;  // four digits that are being entered, and a label
    Texts<3> licenseText, licenseCost, licenseLevel;
    Texts<3> gambling;
    Texts<16> mealName;
    Texts<4> mealSlotName;

    struct LifeEvent {
        std::string name, story, good, bad;
        void fields(Fields& f);
    };
    std::array<LifeEvent, 10> scenarios;

    // Runs when the labels are filled, for those that hang on the career: the menu's first row
    // and the life events.
    virtual void labelsFilled() {}

    void fields(Fields& f);

protected:
    ~CareerLabels() = default;
};
void CareerLocRefresh(CareerLabels* hub = nullptr);

struct BettingLabels : ScreenLabels<BettingLabels> {
    Texts<2> winlose;
    Texts<3> terms;
    Texts<2> final;
    void fields(Fields& f);
};
void BettingLocRefresh(BettingLabels* screen = nullptr);

struct PauseMenuLabels : ScreenLabels<PauseMenuLabels> {
    bool careerHub = false;  // opened from the hub, not in a bout
    Texts<3> main;
    std::vector<std::string> options;  // four, in a bout five
    Texts<9> display;
    Texts<4> audioLev;
    Texts<7> game;
    void fields(Fields& f);
};
void PauseMenuLocRefresh(PauseMenuLabels* menu = nullptr);

struct PauseMenuTrainingLabels : ScreenLabels<PauseMenuTrainingLabels> {
    Texts<3> main;
    void fields(Fields& f);
};
void PauseMenuTrainingLocRefresh(PauseMenuTrainingLabels* menu = nullptr);

struct QuickGameLabels : ScreenLabels<QuickGameLabels> {
    int customBracket = -1, hofBracket = -1;  // their places among the brackets; -1: none
    Texts<8> quick;
    Texts<3> knockdownPreset;
    Texts<4> bloodPreset, bloodDesc;
    Texts<10> arena, arenaDesc;
    Texts<3> bout, boutDesc;
    std::vector<std::string> bracket;  // four, and those two
    Texts<6> skill;
    Texts<4> contrabandName;
    Texts<5> pedName, pedDescription;
    Texts<3> style;
    Texts<4> ref;
    Texts<2> stoppages, stoppagesDesc, doctor, doctorDesc;
    void fields(Fields& f);
};
void QuickGameLocRefresh(QuickGameLabels* screen = nullptr);

struct RosterLabels : ScreenLabels<RosterLabels> {
    Texts<6> skill;
    Texts<3> type;
    Texts<2> finish;
    Texts<6> editTypeRow;
    Texts<8> editTypeNum;
    Texts<2> editPattern, editFat;
    Texts<10> editColLabel;
    Texts<4> fighterOpt;
    void fields(Fields& f);
};
void RosterLocRefresh(RosterLabels* editor = nullptr);

struct ControlLabels : ScreenLabels<ControlLabels> {
    Texts<6> winType;  // how a bout ends
    void fields(Fields& f);
};
void ControlLocRefresh(ControlLabels* control = nullptr);

struct MenuLabels : ConfirmState {
    Texts<6> main;
    Texts<7> options;
    Texts<9> display;
    Texts<4> audioLev;
    Texts<10> game;
    Texts<2> saveTag;
    void fields(Fields& f);
};
void MenuLocRefresh(MenuLabels& menu);

// ---- All of them ----

void GameLocRefresh();  // `labels`, without the manuals
void ManualsLocRefresh();
// After the language has changed. The main menu, where players change it, gives itself.
void LocRefreshAfterLanguageChange(MenuLabels* menu = nullptr);
