#pragma once
// The hub's menu, to which every screen returns: ten things to do, and how the player stands.

#include "engine/sprite.h"

class Fields;
class oCareer;

// clang-format off
namespace MenuEntry {
enum {
    schedule, appearance, skills, computer, gym, health, nutrition, champions, options, retire,
    count
};
}
// clang-format on

struct HubMenu {
    int careerIndex = 0;       // a MenuEntry
    bool beltsCheck = false;   // after a bout: the belts have been shown
    bool sundayCheck = false;  // and the injuries
    double bgx = 0;            // the room slides as the cursor moves

    void fields(Fields& f);
};

void updateMenu(oCareer& hub);
void drawPlayersHome(oCareer& hub);
void drawMenu(oCareer& hub);
Rect menuEntryPlace(int entry);

// The first entry says what comes next: "Pick an opponent", "Weigh-in", "Fight day".
void ChangeCareerMenuNames(oCareer& hub);
// The player's home is as good as his career has been.
void CareerHubBackgroundUpdate();
