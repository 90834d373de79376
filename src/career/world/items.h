#pragma once
// The player's bag, economy.inventory, and what is in it. An item is an ItemId of data/tables.h.

#include <optional>

struct ConfirmState;

bool inventoryIsFull();
bool inventoryAdd(int item);      // false: the bag is full
bool inventoryRemove(int slot);   // the later ones move up
int inventoryGetItem(int slot);   // -1: there is none
int inventoryGetIndex(int item);  // the last slot that holds it; -1: none does

// What a drink or a snack does.
struct ProductEffect {
    static constexpr double full = 1e9;  // energy: all there is
    double energy = 0, weight = 0, head = 0, body = 0, jaw = 0;
};
std::optional<ProductEffect> ProductStats(int item);

// Before a bout: the player eats, drinks, wears or swallows it. Corner items and clean urine stay
// in the bag, as a drug does while another is at work. The screen's prompt closes.
void PreGameInventoryApplyItem(int slot, ConfirmState& prompt);
