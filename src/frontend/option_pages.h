#pragma once
// The pages of the options: display, graphics, sound and game. The main menu shows them, and the
// pause menu over a bout or the career's hub. Every change acts and is saved at once.
//
//     class oMenu : public Instance, public KeyState, public MenuLabels, public OptionPages { ...
//     }; if (updateOptionPage(*this, OptionPage::audio, *this)) ...     // the player leaves it
//     drawOptionPage(*this, OptionPage::audio, audioLev);

#include <span>
#include <string>

#include "engine/sound.h"
#include "input/diagram.h"
#include "input/key_state.h"
#include "input/rebind.h"
#include "input/tap_areas.h"

enum class OptionPage { display, graphics, audio, game };

// What a player wants of a list of rows: by his keys, or with a finger on a row.
struct ListInput {
    int up = 0, down = 0, left = 0, right = 0;  // pressed
    int upHeld = 0, downHeld = 0, leftHeld = 0, rightHeld = 0;
    int select = 0, back = 0;
    int row = -1;  // a finger has come down on it

    // The pause menu reads the keys of the ring.
    explicit ListInput(const KeyState& keys, bool ring = false);
    // A row takes three areas: itself, and the two halves of its value.
    void touch(const TapAreas& taps);
};

struct OptionPages : CustomBindState {
    int optionsIndex = 0, displayIndex = 0, gfxIndex = 0, audioIndex = 0, gameIndex = 0;
    bool displayController = false;  // the control diagram covers all,
    int controllerIndexDisplay = 0;  // and shows this scheme
    double controlDiagramPan = noPan;
    int easyModeIndex = 0;  // what the expert says next to those who step down to easy
    Voice sample;           // of the commentary, while its volume is set

    // Over the game, whoever paused it holds the pad. In a bout the difficulty is settled.
    bool overGame = false, inBout = false;
    int playerIndex = 0;

    TapAreas taps;

    void fields(Fields& f);
};

bool updateOptionPage(OptionPages& pages, OptionPage page, const KeyState& keys);
void drawOptionPage(OptionPages& pages, OptionPage page, std::span<const std::string> labels = {});
// Over everything else, while it is open.
void drawControls(OptionPages& pages);

// For lists that take a ListInput: a row that a finger can choose.
void addRow(TapAreas& taps, int row, const Rect& place);
// Moves a cursor round a list, with its sound.
void moveCursor(int& index, int rows, const ListInput& input);
