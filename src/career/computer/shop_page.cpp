#include "career/computer/shop_page.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void ShopPages::fields(Fields& f) {
    f("buyState", buyState);
    f("showMyInventory", showMyInventory);
}

void updateShopPage(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawShopPage(oCareer&) {}

Rect shelfPlace(int) { return {}; }

Rect buyBoxPlace() { return {}; }
