#pragma once
// The window of a pop-up: it grows, shows one of eleven cards, and after a second lets Select close
// it. The functions of popups.h make and fill it; popup_cards.h draws what is in it.

#include "career/screens/popups.h"
#include "data/career/body.h"
#include "engine/draw.h"
#include "engine/instance.h"
#include "input/key_state.h"

// clang-format off
enum class PopupDisplayType {
    none = -1, purchase, fish, meal, beforeAfter, injuries, belts,
    drugTaken, contrabandApplied, checkPassed, checkFailed, skillPoints,
};
// clang-format on

struct PopupInjuryRow {
    std::string label;
    int frame = 0;  // a BodyPart

    void fields(Fields& f);
};

struct ItemInfoLine {
    std::string text;  // "{icon:...}" is still as the terms have it
    int col = white;
    bool newGroup = false;  // a gap stands above it

    void fields(Fields& f);
};

struct CheckItem {
    int item = 0;  // an ItemId
    bool grey = false;
    bool passed = false;  // it gets a tick, or else a cross

    void fields(Fields& f);
};

// Each card reads only what it shows.
struct PopupDisplayValues {
    std::string title, nameID;
    int imageIndex = 0;
    bool animation = false;

    double cost = 0, moneyBefore = 0;
    double fishWeight = 0, fishCalorie = 0;

    bool showWeight = false;
    double weightBefore = 0, weightAfter = 0;
    Nutrition foodBefore, foodAfter;
    std::vector<PopupStatRow> stats;

    std::vector<PopupInjuryRow> injuries;
    std::array<bool, 4> belts = {};
    std::array<int, 4> defenses = {};
    int careerDefenses = 0;

    std::vector<ItemInfoLine> lines;
    std::vector<CheckItem> items;

    void fields(Fields& f);
};

class oPopupInfo : public Instance, public KeyState {
public:
    PopupDisplayType displayType = PopupDisplayType::none;
    PopupDisplayValues displayValues;

    enum class State { opening, shown, closing };
    State state = State::opening;
    double boxW = 480, boxH = 0, targetH = 320;

    static constexpr int exitTimerInit = 60;
    int exitTimer = exitTimerInit;  // frames until Select closes it
    bool showExitButton = false;

    // The card's picture is the instance's `sprite`.
    int index = -1;  // the frame of a picture that stands still
    int frames = 0;  // the frame that is shown
    static constexpr double barFrames = 26;
    double barAnim = 0;  // 0 to 1 in so many frames, in which the bars move one after the other

    void onCreate() override { chime.set(5); }
    void onUpdate() override;
    void onDraw() override {}
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    void waitForPlayer();
    void playOpeningSound();
    Timer chime{this, &oPopupInfo::playOpeningSound};
};
