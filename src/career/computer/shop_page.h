#pragma once
// The three shops, alike but for their goods and their looks. The hub's state tells which shows.

#include "engine/sprite.h"

class Fields;
class oCareer;

struct ShopPages {
    int buyState = 0;              // 0 browsing, 1 the buy box is open
    bool showMyInventory = false;  // the bag shows in place of the shelves

    void fields(Fields& f);
};

void updateShopPage(oCareer& hub);
void drawShopPage(oCareer& hub);
Rect shelfPlace(int cell);  // of eight, for the bag too
Rect buyBoxPlace();
