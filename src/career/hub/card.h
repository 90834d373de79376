#pragma once
// The card of the bout ahead, on which the days of the fight week end. Its first tab sets the two
// men side by side; the second is the player's bag, career/hub/bag.h.

#include "engine/sprite.h"

class Fields;
class oCareer;

struct FightCard {
    bool preMatchInventory = false;  // the second tab shows

    void fields(Fields& f);
};

// Whatever ends today: the night, the weigh-in or the bout.
void callItADay(oCareer& hub);

void updateCard(oCareer& hub);
void drawCard(oCareer& hub);
void drawCardHeader(oCareer& hub);  // of both tabs
Rect cardOpponentPlace();
