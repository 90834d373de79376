#pragma once
// The quick fight, from the first pick to the bell. `state` names the screen: "charSelect1" the
// left boxer, "charSelect2" the right one, "controllers" what they carry and who plays them,
// "selectArena" the rules of the bout. Every bout outside a career leads back here.
//
// A second player joins by pressing a button of his pad; from then on he looks after the right
// corner. Without him the first one does it all.

#include <array>
#include <string>
#include <utility>

#include "engine/instance.h"
#include "frontend/quick/brackets.h"
#include "input/key_state.h"
#include "input/tap_areas.h"
#include "shell/menu_nav.h"

// Where the ring stands between the two faces, and what belongs under it.
inline constexpr double middleColumn = 296, columnWidth = 208, ringTop = 126, underRing = 276;

// What the boxers take into the ring, for each side, and who plays them.
struct QuickLoadout {
    enum Stage { contraband, drugs, pads };
    int controllerStateIndex = contraband;

    int contrabandState = 0;                  // the side that chooses
    std::array<int, 2> contrabandIndex = {};  // cursor in a grid of two by two
    std::array<std::array<bool, 4>, 2> contrabandValue = {};
    static constexpr int timerNewInit = 10;
    int timerNew = timerNewInit;  // frames until contraband takes presses

    int pedState = 0;
    std::array<int, 2> pedIndex = {-1, -1};  // -1 nothing, 0 to 3 a drug

    bool p1ready = false, p2ready = false;

    void fields(Fields& f);
};

struct QuickRules {
    int quickIndex = 0;  // the row that is chosen
    int arenaIndex = 4, boutIndex = 2, refIndex = 0;
    int stoppagesIndex = 1, doctorIndex = 1;
    NavRepeatState navLR, navUD;

    void fields(Fields& f);
};

class oQuickGame : public Instance, public QuickBrackets, public QuickLoadout, public QuickRules {
public:
    std::string state = "charSelect1";
    std::array<KeyState, 2> keys;  // of both players

    // A held direction leafs through a bracket, for each side.
    std::array<int, 2> holdTime = {}, repeatTimer = {};

    // What can be done with a fighter of the player's own: "" nothing yet, "options", "slot" where
    // to in the career's roster, "overwrite" and "remove" ask once more.
    std::string customMenu;
    int customMenuIndex = 0;
    int customSlot = 0, customSlotTop = 0;
    int customCopiedTimer = 0, customCopiedSlot = 0;

    double timer = 0;                               // runs the boxers' animation
    double bracketsY = 0, namesY = 0, offsetX = 0;  // panels slide out of each other's way

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    struct Screen;
    static const Screen screens[];
    const Screen& screen() const;

    // select.cpp
    void updateFirst();
    void updateSecond();
    void stepPick(int side, int direction);
    void stepBracket(int side, const KeyState& player);
    void updateCustomMenu();
    void drawSelect();
    void drawBracket(int side);
    void drawSkills();
    void drawCustomMenu();

    // loadout.cpp
    void enterControllers();
    void updateControllers();
    void updateContraband();
    void updateDrugs();
    void updatePads();
    void drawControllers();
    void drawPrompts(int chooser, const char* key, Verb ready);
    void drawContraband();
    void drawDrugs();
    void drawPads();
    void drawPadPrompt(int side);
    KeyState& driver(int side);
    bool backAsked(int side);

    // rules.cpp
    void updateRules();
    void changeRule(int row, int step);
    void startBout();
    void drawRules();
    void drawArena(double left, double top, double height);
    void drawCard(double left, double top, double width, double height);

    bool isLoading() const;  // contraband or drugs
    void slide();
    bool isPicking(int side) const;
    bool isHidden(int side) const;
    const Fighter& fighterOf(int side) const;
    bool isPlayed(int side) const;  // by a player, not by the computer
    void drawHeroes();
    void drawFighters();
    void drawFigure(int side, double x, double y, double size = 2);
    void drawNames();
    void drawName(int side, double top);
    std::pair<std::string, int> playedBy(int side) const;  // in words, and their colour
    void drawHeader(const std::string& title);             // markup

    TapAreas taps;
};
