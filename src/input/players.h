#pragma once
// Who plays with what. Player 0 drives every menu and the first boxer; player 1 is the second boxer
// of a fight for two. Each has a pad, or the touch screen when he has none. A pad finds its player
// by the first press on it.

#include <array>
#include <optional>
#include <string>

#include "engine/instance.h"

struct Inputs {
    std::array<int, 2> inputPadOwner{-1, -1};  // the pad of each player, by slot; -1: none
    bool inputVersus = false;                  // two players are in play
    bool inputVersusKeyboard = false;          // the second may use the touch screen
    std::array<int, 2> gp{-1, -1};             // the first two pads that are connected
    std::array<double, 2> vibrate{};           // set to 2 when a player's boxer is hit; fades

    void fields(Fields& f);
};
extern Inputs inputs;

// ---- Two players ----

void multiplayer_select_begin();  // the second one joins by pressing a button of his pad
void multiplayer_begin();         // the fight: without a pad he has the touch screen
void multiplayer_end();

// ---- Pads of players ----

// None when he has no pad, or it isn't connected.
std::optional<int> PlayerLiveGamepad(int player = 0);

// Shakes a player's pad: so many frames, and so often again.
void RumblePulse(int player, double strength, int repeats, int frames);
void RumbleApply();  // after the option has changed

// ---- Pictures of buttons. A frame is a PadIcon (input/glyphs.h). ----

// A second player without a pad sees the first one's.
int IconPlayerIndex(int player);
Sprite player_get_icon_sprite(int player = 0);
void IconDraw(int frame, double x, double y, int player = 0);
void IconDrawExt(int frame, double x, double y, double xscale = 1, double yscale = 1,
                 double angle = 0, int colour = 0xffffff, double alpha = 1, int player = 0);

// The options' row for them: 0 by the pad, 1 Xbox, 2 PS5, 3 PS4, 4 Switch.
std::string ControllerIconsDisplayName(int style);
void ControllerIconsApply();      // after the options have changed
std::string padType(int player);  // of his pad, or what the options say instead; empty: no pad

// ---- The machinery ----

void InputSourcePolicyTick();

class oTooltip;

class oInput : public Instance {
public:
    int padIndex = 0;       // 1 while a second pad is connected
    Ref<oTooltip> tooltip;  // "Controller 1 connected"

    void onCreate() override;
    void onPadFound(int pad) override;
    void onPadLost(int pad) override;
    void onBeginUpdate() override;
    void onUpdate() override;
    void onDrawScreenLast() override;
    void fields(Fields& f) override;

private:
    void notice(const char* key, bool isSecond);
};
