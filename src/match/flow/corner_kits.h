#pragma once
// What the corners have in their buckets: ice, water, petroleum jelly, cotton buds. The career's
// player brings his own bag; every other corner has a kit of the match controller's, whose slots
// hold an ItemId, or -1 once it is used.

#include <vector>

class oControl;
class pBoxer;

bool ProductIsCornerItem(int item);
// Gives the item in a slot to the side's boxer, and empties the slot. The item; -1: nothing there.
int QuickPlayCornerUseItem(oControl& control, int side, int slot);
int inventoryGetItemQuickplay(int slot, const std::vector<int>& kit);
// Swellings go down, but not below what he came with; what is broken stays broken.
void IceBucketHealInjuries(pBoxer& boxer);
void spreadPetroleumJelly(pBoxer& boxer);  // his skin holds longer

// ---- The computer's corners ----

void CornerCPUKitRandom(oControl& control, int side);    // what a career opponent brings
void CornerCPUKitPugilist(oControl& control, int side);  // the advanced opponent's has less, once
void CornerCPUUseItems(oControl& control, int side);     // between two rounds

// The opponent of a professional career bout: high on the ladder; with a belt.
bool CornerCPUTopRanked(int side);
bool CornerCPUBeltHolder(int side);

// ---- The player's bag, four slots to a row ----

constexpr int noSlot = -1;
struct BagPlace {
    double x = 200, y = 90, cell = 64;
    int columns = 4;
};
void inventoryDraw(int selected = noSlot, const BagPlace& place = {});        // in a shop
void inventoryDrawCorner(int selected = noSlot, const BagPlace& place = {});  // in the corner
