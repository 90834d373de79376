#pragma once
// The pages of the options: display, graphics, sound and game. The main menu shows them, and the
// pause menu over a bout or the career's hub. Every change acts and is saved at once.
//
//     class oMenu : public Instance, public KeyState, public OptionPages {};
//     if (updateOptionPage(*this, OptionPage::audio, *this)) ...  // the player leaves it
//     drawOptionPage(*this, OptionPage::audio, audioLev);         // with the labels of its rows

#include <span>
#include <string>

#include "engine/sound.h"
#include "input/diagram.h"
#include "input/list_input.h"
#include "input/rebind.h"

enum class OptionPage { display, graphics, audio, game };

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
