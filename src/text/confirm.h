#pragma once
// "Are you sure?" in the middle of the screen. A screen that asks has a ConfirmState among its
// bases:
//
//     ConfirmMenuInit(*this);                                       // when it is created
//     ConfirmMenuEnable(*this, true);                               // to ask
//     if (confirmDisplay) {                                         // in its update
//         ConfirmMenuNavigate(*this, keys);
//         if (keys.keySelect && confirmIndex == 0) quit();
//         if (keys.keySelect || keys.keyBack) ConfirmMenuEnable(*this, false);
//     }
//     ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_QuitGame")});  // in its drawing

#include <array>
#include <span>
#include <string>
#include <string_view>

class Fields;
struct KeyState;

struct ConfirmState {
    std::array<std::string, 2> confirm;  // the answers; the first one means yes
    bool confirmDisplay = false;         // while it shows, the screen takes no other input
    int confirmIndex = 0;

    void fields(Fields& f);
};

// Without labels of its own it asks for yes or no.
void ConfirmMenuInit(ConfirmState& state, std::string_view yesLabel = "",
                     std::string_view noLabel = "");
// Shows or hides it, with the first answer chosen. The towel boy's tips make room for it.
void ConfirmMenuEnable(ConfirmState& state, bool show, bool dismissTips = true);
// A finger on an answer is a press of Select, if it is his who is asked.
void ConfirmMenuNavigate(ConfirmState& state, KeyState& keys, int count = 2, bool touches = true);

struct ConfirmLook {
    std::string_view title = "";                // left out: "Are you sure?"
    bool infoOnly = false;                      // only the title as a text, and OK
    std::span<const std::string> options = {};  // left out: the state's two answers
    std::string_view description = "";
    double shade = 0.6;   // on all that lies behind it
    bool locked = false;  // the answers are grey: Select isn't heard yet
};
void ConfirmMenuDraw(const ConfirmState& state, const ConfirmLook& look = {});
void ConfirmMenuTitleDraw(std::string_view title, double x, double y, double width);
