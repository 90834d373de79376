#pragma once
// The main menu's hall of fame: portraits of careers that have ended. There is room for fifteen.
// Who retires into a full hall waits until the player has made room for him, or sends him away.

#include <vector>

class Fields;

struct HallScreen {
    int hofIndex = 0;  // -1: he who waits
    int hofTop = 0, hofHoldTimer = 0;
    bool hofInduct = false;           // somebody waits
    int hofConfirm = 0;               // which question is asked
    std::vector<double> plateAlphas;  // no two plates are worn alike

    void fields(Fields& f);
};
