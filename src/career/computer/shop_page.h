#pragma once
// The three shops, alike but for their goods and their looks. The hub's state tells which shows.

#include "engine/draw.h"

class Fields;
class oCareer;

struct ShopPages {
    static constexpr int browsing = 0, buying = 1;
    static constexpr int cancelRow = 0, buyRow = 1;

    int buyState = browsing;
    int buyIndex = cancelRow;
    bool showMyInventory = false;                               // in place of the shelves
    int productIndex = 0, blackProductIndex = 0, pedIndex = 0;  // each shop's cursor
    int iconCol = white;  // of the item under it: dark when it is too dear

    void fields(Fields& f);
};

void updateShopPage(oCareer& hub);
void drawShopPage(oCareer& hub);
Rect shelfPlace(int cell);  // of eight, for the bag too
Rect buyBoxPlace();

// Only the tabs and the chosen item of one shop. No screen has these at present.
void Draw_Shop_Descriptions(oCareer& hub);
void Draw_Black_Descriptions(oCareer& hub);
void Draw_PED_Descriptions(oCareer& hub);
