/*
 * Keeps the bag as a plain list of item ids and turns a used item into its effect on the player. A
 * slot is a position in that list, so it names another item once an earlier one is taken out.
 * PreGameInventoryApplyItem reads the item from its slot and asks ProductStats whether it is food.
 * Food goes through consume() into energy, vitals and weight, gear sets a contraband flag, and a
 * drug starts in `body`.
 */
#include "career/world/items.h"

#include <algorithm>
#include <vector>

#include "activities/tour_gate.h"
#include "career/screens/popups.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/computer.h"
#include "data/sounds/career.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/sound.h"
#include "shell/settings.h"
#include "text/confirm.h"

// ---- The bag ----

static bool isSlot(int slot) { return slot >= 0 && slot < int(economy.inventory.size()); }

bool inventoryIsFull() { return int(economy.inventory.size()) >= economy.inventoryCapacity; }

bool inventoryAdd(int item) {
    if (inventoryIsFull()) return false;
    economy.inventory.push_back(item);
    return true;
}

bool inventoryRemove(int slot) {
    if (!isSlot(slot)) return false;
    economy.inventory.erase(economy.inventory.begin() + slot);
    return true;
}

int inventoryGetItem(int slot) { return isSlot(slot) ? economy.inventory[slot] : -1; }

// Searches from the back and turns the distance to the front into an index. In {7, 9, 7} a search
// for 7 stops at once with distance 3, so the result is 2. If nothing matches, the distance is 0
// and the result is -1.
int inventoryGetIndex(int item) {
    const auto last = std::find(economy.inventory.rbegin(), economy.inventory.rend(), item);
    return int(economy.inventory.rend() - last) - 1;
}

// ---- Food and drink ----

std::optional<ProductEffect> ProductStats(int item) {
    switch (item) {
        case itemSoda: return ProductEffect{.energy = 1, .head = 5};
        case itemElectrolyte:
            return ProductEffect{
                .energy = ProductEffect::full, .weight = 2, .head = 10, .body = 20, .jaw = 10};
        case itemProteinBar: return ProductEffect{.energy = 2, .weight = 1, .head = 5, .body = 5};
        case itemProteinShake: return ProductEffect{.weight = 5, .head = 10, .body = 10};
    }
    // The empty result tells the caller that the item is no food, which is different from food
    // without an effect.
    return {};
}

// Applies the effect and notes the values before and after for the popup. In a StatChange, 0
// stands for energy and 1 + part for a vital.
static void consume(int item, const ProductEffect& effect) {
    constexpr double mostEnergy = 5;
    Fighter& player = *people.fighterPlayer;
    std::vector<StatChange> changes;
    if (effect.energy > 0) {
        const double before = economy.energyBetweenMatch;
        // At energy 4 a protein bar gives min(4 + 2, 5) = 5. The same cap turns
        // ProductEffect::full into 5.
        economy.energyBetweenMatch = std::min(before + effect.energy, mostEnergy);
        changes.push_back({0, before, economy.energyBetweenMatch});
    }
    const auto heal = [&](int part, double amount) {
        if (amount <= 0) return;
        const double before = fighterVitals(player, part);
        fighterVitalsSet(player, part, std::min(before + amount, fighterVitalsMax(player, part)));
        // Reads the vital back, so the popup shows what was really gained after the cap.
        changes.push_back({1 + part, before, fighterVitals(player, part)});
    };
    heal(headPart, effect.head);
    heal(bodyPart, effect.body);
    heal(jawPart, effect.jaw);

    std::optional<std::pair<double, double>> weight;
    // Must be taken before the weight is added. It stays empty for a product that adds none.
    if (effect.weight > 0) weight.emplace(player.weight, player.weight + effect.weight);
    player.weight += effect.weight;
    NewPopupConsumed(sItemsStore, item, weight, changes);
}

static void play(Sound sound) { sound::play(sound, {.gain = settings.SFXGain}); }

void PreGameInventoryApplyItem(int slot, ConfirmState& prompt) {
    const int item = inventoryGetItem(slot);
    if (const auto effect = ProductStats(item)) {
        if (item == itemSoda && tourStep(TourScene::showInventory) == TourStep::drinkTheSoda)
            setTourStep(TourScene::showInventory, TourStep::end);
        consume(item, *effect);
        inventoryRemove(slot);
        play(item == itemSoda ? aCan : item == itemProteinShake ? aGulp : aChomp);
    } else if (item >= itemPlasterOfParis && item <= itemHazeOil) {
        // Contraband is indexed by the distance from itemPlasterOfParis, so the item ids and the
        // Contraband values must keep the same order.
        people.fighterPlayer->contraband[item - itemPlasterOfParis] = true;
        inventoryRemove(slot);
        NewPopupContrabandApplied(item);
    } else if (item >= itemStanozolol && item <= itemEPO && body.currentDrug == Drug::none) {
        // Drug values follow the item ids in the same way, with itemStanozolol as 0.
        body.currentDrug = Drug(item - itemStanozolol);
        inventoryRemove(slot);
        body.dayTookDrug = 0;
        play(aGulp);
        NewPopupPedTaken(item, body.currentDrug);
    }
    ConfirmMenuEnable(prompt, false);
}
