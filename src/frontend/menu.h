#pragma once
// The main menu, the game's front door. `state` names the screen that it shows: "menu", the save
// slots "load", "options" and its pages "display", "graphics", "audio" and "game", "halloffame" and
// "tapes". In "name", "roster" and "quick" somebody else has the screen.

#include <array>
#include <optional>
#include <string>

#include "engine/instance.h"
#include "frontend/credits.h"
#include "frontend/hall_of_fame.h"
#include "frontend/option_pages.h"
#include "frontend/tape_list.h"
#include "input/key_state.h"
#include "shell/save_slots.h"
#include "text/labels/menu.h"

constexpr double titleY = 82;  // the middle of the game's name over the main list

class oMenu : public Instance,
              public KeyState,
              public MenuLabels,
              public OptionPages,
              public HallScreen,
              public TapeScreen,
              public CreditsRoll {
public:
    std::string state = "menu";
    int mainIndex = 0;
    int saveIndex = 0;  // of the two things to do with a slot
    bool loadFailed = false;
    std::array<std::optional<SaveSlotMeta>, 3> gamefile_metadata;
    int languageIndex = 0;
    int rosterExitTimer = 60;

    void onCreate() override;
    void onUpdate() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    struct Screen;
    static const Screen screens[];

    void updateMain();
    void updateSlots();
    void updateName();
    void updateOptions();
    void updateRoster();
    void updateHall();
    void updateTapes();
    void updateCredits();
    template <OptionPage page>
    void updatePage();

    void drawMain();
    void drawSlots();
    void drawOptions();
    void drawHall();
    void drawTapes();
    void drawCredits();
    template <OptionPage page>
    void drawPage();

    void select(int row);
    void enterSlot();
    void answerSlot();

    void openTapes(int index, bool voice);
    void HallOfFameFullOpen();  // somebody waits
    void answerHall();
    void CreditsOpen();
};
