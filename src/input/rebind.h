#pragma once
// Binding the actions of the Custom scheme. While its diagram is on show the player walks through
// the actions, selects one, and holds the button that he wants, or two, until the bar is full.
//
// The options of the main menu and of the pause menu have a CustomBindState among their bases.
// Each frame, on the row of player k's scheme:
//
//     const bool listed = displayController && controllerIndexDisplay == Scheme::custom;
//     CustomBindReset(*this, listed);
//     if (listed) CustomBindTick(*this, keys, k, keyDownBoth - keyUpBoth, playerIndex);
//     if (!customBindConsumed) ...        // left, right and back are the menu's own
//
// and they draw the window last, over the diagram.

#include <optional>
#include <string>
#include <vector>

#include "input/custom_scheme.h"

class Fields;
struct KeyState;

struct CustomBindState {
    int customBindRow = -1;           // of CustomControlsActionsVisible(); -1: none
    bool customBindScanning = false;  // the window is open
    bool customBindConsumed = false;  // this frame's input was for the list or the window

    // In the window
    Binding customBindHoldVerbs;       // held now, in the order in which they were pressed
    int customBindHoldFrames = 0;      // for so long
    Binding customBindIgnore;          // were held before, and count only after they were let go
    bool customBindWasCancel = false;  // only the cancel button was held
    int customBindStep = 0;            // the side-step binds two actions
    std::vector<Binding> customBindPending;  // what was bound for the steps before

    // In the list
    int customBindNavDir = 0, customBindNavTimer = 0;

    void fields(Fields& f);
};

// `active`: the Custom diagram is on show.
void CustomBindReset(CustomBindState& state, bool active);
// One frame, for the bindings of `diagramPlayer`; `inputPlayer` holds the buttons, and `keys` are
// his. True when the input was used.
bool CustomBindTick(CustomBindState& state, const KeyState& keys, int diagramPlayer, int direction,
                    int inputPlayer = 0);
// The action on which the player stands, for the diagram.
std::optional<Action> CustomBindAction(const CustomBindState& state);
void DrawCustomBindModal(const CustomBindState& state, int diagramPlayer = 0);
