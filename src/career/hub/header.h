#pragma once
// The strip over every screen of the hub: day, banner, next fight, money and weight; under them
// level, form and energy. A screen draws it after its own panels and before its prompt:
//
//     drawHeader(hub, {.banner = sBannerVitals});

#include <string>

#include "engine/sprite.h"

class oCareer;
struct FightRecord;

struct Header {
    Sprite banner = nullptr;  // left out: that of the player's licence
    bool plate = false;       // across the banner, for drawTabs()
    bool calendar = false;    // the whole week in place of the day
    bool lowerRow = true;     // false: only 60 high, without level, form and energy
};
void drawHeader(oCareer& hub, const Header& header = {});

// Two pages that the shoulder buttons turn, on the banner's plate.
void drawTabs(const std::string& first, const std::string& second, int open);

// What the trainer points at.
inline constexpr Rect tabsPlace{120, 38, 384, 60};
inline constexpr Rect weightPlace{676, 2, 798, 58};
inline constexpr Rect formPlace{484, 59, 608, 90};
inline constexpr Rect energyPlace{607, 59, 799, 90};

// ---- Its pieces, for screens that need only some ----

void Draw_Years_Weeks();
void Draw_Calendar();
void Draw_Purse();
// No screen has this one at present: on red, between the halves of the game's badge.
void Draw_Years_Weeks_Upgrade();
void Draw_Cash(bool energy = true, bool form = true, bool weight = true, bool year = true);
void Draw_Just_Cash();
void Draw_Level();

// Each of these moves the strip on a little.
void Draw_Banner(double& xscroll);
void Draw_Banner_Small(double& xscroll);
// A screen's own; the dark web's flickers.
void drawFixedBanner(Sprite banner);

// Wins, losses and draws in green, red and blue, ending at `right`; 96 x 18.
void drawRecordBoxes(double right, double top, const FightRecord& record);

std::string cashText(double cash);  // "999", "1,005", "2.5M", "-1500"
int playersForm();                  // 0 to 100: his heart and his head
int weightColour();                 // green on target, yellow a little over, red far off
