#include "career/world/shop_stock.h"

void shop_stock_ensure() {}

void add_single_item(int, bool) {}
