#pragma once
// Rework the sixty boxers whom a new career may meet: names, skills, looks and colours, on five
// pages. Any of them can join the quick fight as the player's own. It lies over the options, and
// asks before it lets go of changes that are in no file.

#include <vector>

#include "engine/instance.h"
#include "input/key_state.h"
#include "input/tap_areas.h"
#include "shell/menu_nav.h"
#include "text/confirm.h"
#include "text/labels/roster.h"
#include "text/letter_grid.h"

struct Fighter;

// For the options: it lies on the menu's layer, and closes by itself.
void openRosterEditor(double depth);
bool rosterEditorShows();

class oRoster : public Instance, public KeyState, public RosterLabels, public ConfirmState {
public:
    enum { renamed = 0, names = 1, colours = 2, skills = 3, attributes = 4, finishing = 6 };
    int state = names;
    static constexpr int waitTimerInit = 5;
    int waitTimer = waitTimerInit;  // after a new name

    int rosterPickIndex = 0;
    int list_positionF = 0;  // the first row that shows
    int scrollTimer = 10;    // a held direction: frames until the list runs,
    bool scrolling = true;   // and whether it may go on by one

    bool optionsOpen = false;  // what to do with the fighter
    std::vector<int> options;
    int optionsIndex = 0;
    int addedMsgTimer = 0;

    int skillIndex = 0, typeIndex = 0, colourIndex = 0, finishIndex = 0;
    static constexpr int moveTimerInit = 6;
    int moveTimer = moveTimerInit;  // a held direction changes a skill when it runs out
    NavRepeatState navUD, navLR;

    void onCreate() override;
    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    struct Page;
    static const Page pages[];

    Fighter& fighter() const;
    void leave();
    void answerPrompt();
    bool turnPage();  // or leave: what the shoulders and Back do everywhere
    void scrollAgain() { scrolling = true; }

    void updateNames();
    void updateOptions();
    void runOption(int option);
    void updateSkills();
    void updateAttributes();
    void updateColours();
    void updateFinish();

    void drawHead() const;
    void drawNames();
    void drawSkills();
    void drawAttributes();
    void drawColours();
    void drawFinish();
    void drawSkillRows(double x, double y, double labelWidth, double rowHeight, int chosen);

    Timer scrollTimerAgain{this, &oRoster::scrollAgain};
    TapAreas taps;
};

// A new name for the chosen fighter.
class oNameCreatorRoster : public Instance, public KeyState {
public:
    std::string name;
    LetterGrid grid;
    bool warning = false;  // nobody can be announced without a letter

    void onCreate() override;
    void onEndUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    void press(std::string_view key);
    void calmDown() { warning = false; }
    Timer warned{this, &oNameCreatorRoster::calmDown};
    bool begun = false;  // the press that opened it types nothing
};
