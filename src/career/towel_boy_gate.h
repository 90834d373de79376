#pragma once
// What the rest of the game asks of the towel boy, who gives tips in a speech bubble, one at a
// time.
//
//     TowelBoyTip(Loc("D_CareerTip_NotEnoughMoney"));
//     TowelBoyTip(Loc("D_Gym_DrillComplete"), {.x = 720, .y = 355});

#include <string>

double usualTipX();
double usualTipY();

struct TipManner {
    // Where he stands; the bubble hangs above and to the left.
    double x = usualTipX(), y = usualTipY();
    bool showBoy = true;
    bool delay = false;  // nothing shows for eight seconds, and then the queued text
    std::string queuedText = "";
    bool showBoyWhenQueued = true;
    bool fade = false;  // the player can't send it away, and it never comes back
};
void TowelBoyTip(const std::string& text, const TipManner& manner = {});  // replaces the last one

bool TowelBoyRemindersOn();  // asked before a tip that the player could do without
bool tipLiesOnHints();       // he and his bubble hide the middle of the bar at the screen's foot
double tipTop();             // from here on they do; the screen's foot without them

void dismissTowelBoyTips();                       // his tips close
void removeTowelBoyTips();                        // his tips are gone at once
void changeTowelBoyTip(const std::string& text);  // the tip that shows, if any
