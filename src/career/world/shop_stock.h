#pragma once
// What the three shops have on their shelves: `economy.shopStock`, `blackStock` and `pedStock`.

void shop_stock_ensure();  // each day brings new goods

// Puts an item on the shelf of the legal shop, alone or beside the others.
void add_single_item(int item, bool alone);
