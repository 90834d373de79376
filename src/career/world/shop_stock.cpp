/*
 * Restocks three shelves with random goods when the day's key differs from the stored one, so it
 * may be called as often as one likes.
 */
#include "career/world/shop_stock.h"

#include "career/world/calendar.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/tables.h"
#include "engine/random.h"

// clang-format off
static constexpr int legalGoods[] = {
    itemSoda, itemElectrolyte, itemProteinBar, itemProteinShake,
    itemIceBucket, itemWaterSpray, itemPetroleumJelly, itemCottonBuds,
};
// An item's chance depends on the length of its list: here each draw gives it one in five.
static constexpr int blackGoods[] = {
    itemPlasterOfParis, itemHazeOil, itemBeltReinforcement, itemRemoveGlovePadding, itemCleanUrine,
};
static constexpr int drugs[] = {
    itemStanozolol, itemEphedrine, itemHGH, itemNandrolone, itemEPO,
};
// clang-format on

static std::vector<int> newShelf(const auto& goods) {
    // One to seven draws, each from the full list, so the same item may lie there twice.
    std::vector<int> shelf(chance.between(1, 7));
    for (int& item : shelf) item = chance.oneOf(goods);
    return shelf;
}

// The day takes the last digit: week key 12 and day 3 give 123.
static int shop_stock_day_key() { return weekKey() * 10 + calendar.activeDay; }

void shop_stock_ensure() {
    // After fight day the old shelves stay.
    if (calendar.activeDay > fightDay || economy.shopStockDay == shop_stock_day_key()) return;
    economy.shopStock = newShelf(legalGoods);
    economy.blackStock = newShelf(blackGoods);
    economy.pedStock = newShelf(drugs);
    economy.shopStockDay = shop_stock_day_key();
}

// The item lasts until the next restock, which replaces the whole shelf; on a new day
// shop_stock_ensure() has to come first.
void add_single_item(int item, bool alone) {
    if (alone) economy.shopStock.clear();
    economy.shopStock.push_back(item);
}
