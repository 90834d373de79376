/*
 * Fills the corner kits, spends their items on the boxers and draws the career player's bag.
 * CornerCPUKitRandom lays out the slots, CornerCPUKitPugilist may then thin them out, and
 * CornerCPUUseItems judges from the boxer's condition what to take. What it takes goes through
 * QuickPlayCornerUseItem, which changes the boxer and marks the slot as used. The kits live in the
 * controller's inventoryItemsQP, one vector for each side, while the drawing code reads
 * economy.inventory and changes nothing.
 */
#include "match/flow/corner_kits.h"

#include <algorithm>
#include <cmath>

#include "ai/hooks.h"
#include "career/results_gate.h"
#include "data/bout.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/tables.h"
#include "engine/draw.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/boxer.h"
#include "match/control.h"
#include "match/officials/stop_rules.h"
#include "shell/session.h"
#include "text/labels.h"
#include "text/terms.h"
#include "text/toast.h"

constexpr int used = -1;

// Works only while the corner items stand together in ItemId, from itemIceBucket to
// itemCottonBuds; the random kits draw from the same range.
bool ProductIsCornerItem(int item) { return item >= itemIceBucket && item <= itemCottonBuds; }

// ---- Using an item ----

int inventoryGetItemQuickplay(int slot, const std::vector<int>& kit) {
    // A slot outside the kit reads like a used one, so callers may pass any number.
    return slot >= 0 && slot < int(kit.size()) ? kit[slot] : used;
}

void IceBucketHealInjuries(pBoxer& boxer) {
    // A part that is missing from this list is never cooled.
    constexpr double Injuries::*parts[] = {
        &Injuries::head,    &Injuries::jaw,      &Injuries::leftHand, &Injuries::rightHand,
        &Injuries::leftArm, &Injuries::rightArm, &Injuries::body};
    for (const auto part : parts) {
        double& injury = boxer.injuryStatus.*part;
        const double lowest = boxer.injuryLowest.*part;
        // With a lowest of 20, an injury of 70 falls to 40 and one of 35 stops at 20. A part at
        // its lowest or below is skipped, since the max would otherwise raise it.
        if (num::gt(injury, lowest) && num::lt(injury, 100)) injury = std::max(injury - 30, lowest);
    }
}

void spreadPetroleumJelly(pBoxer& boxer) {
    boxer.petroleumJellyAddon = 30;
    // This also puts off the doctor: checkCut in fighting.cpp acts only when the count is above
    // the referee's cutCallOffAmount.
    boxer.hitCountSinceCut = 0;
    boxer.cutThreshold += 30;
}

int QuickPlayCornerUseItem(oControl& control, int side, int slot) {
    std::vector<int>& kit = control.inventoryItemsQP[side];
    const int item = inventoryGetItemQuickplay(slot, kit);
    // A used slot and a slot out of range both leave here, so the write to kit[slot] below has a
    // valid index.
    if (!ProductIsCornerItem(item)) return used;
    pBoxer& boxer = control.boxerOf(side);
    switch (item) {
        case itemCottonBuds:
            boxer.justCut = true;
            // With the cut closed, the blood over the eyes and on the face goes back to zero in
            // eye_blood.cpp.
            boxer.cutOpen = false;
            // Each part loses at least 15 and ends no higher than a quarter of the threshold: with
            // damageThresh at 100, 90 becomes 25 and 30 becomes 15.
            for (double* const damage : boxer.facialDamage.parts())
                *damage = std::min(*damage - 15, std::floor(boxer.damageThresh / 4));
            break;
        case itemIceBucket:
            boxer.hitpoints = 100;
            IceBucketHealInjuries(boxer);
            break;
        case itemPetroleumJelly: spreadPetroleumJelly(boxer); break;
        case itemWaterSpray:
            // The ceiling goes up before the stamina is filled to it: a maximum of 60 gives 90 for
            // both, and 85 gives 100.
            boxer.maxStamina = std::min(boxer.maxStamina + 30, 100.0);
            boxer.stamina = boxer.maxStamina;
            break;
    }
    // The slot is marked and not erased, so the other items keep their slot numbers.
    kit[slot] = used;
    return item;
}

// ---- Who stands in the other corner ----

static bool professionalOpponent(int side) {
    // Also guards people.fighterOpponent: the callers read it only after this has come out true.
    return side == 1 && session.careerMode &&
           record.professionalStatus == ProfessionalStatus::professional;
}

bool CornerCPUBeltHolder(int side) {
    return professionalOpponent(side) && !ProFighterBelts(people.fighterOpponent->ranking).empty();
}

bool CornerCPUTopRanked(int side) {
    // Place 15 still counts, and a belt is enough whatever the ranking.
    return professionalOpponent(side) &&
           (people.fighterOpponent->ranking <= 15 || CornerCPUBeltHolder(side));
}

void CornerCPUKitRandom(oControl& control, int side) {
    std::vector<int>& kit = control.inventoryItemsQP[side];
    // An ordinary corner keeps its number of slots. Each is drawn by itself, so the kit may hold
    // the same item twice or nothing.
    if (!CornerCPUTopRanked(side)) {
        for (int& slot : kit)
            slot = chance.upTo(1) ? chance.between(itemIceBucket, itemCottonBuds) : used;
        return;
    }
    // Replaces the whole kit, so a fifth item lands in slot 4, where CornerCPUKitPugilist looks
    // for it.
    kit = {itemCottonBuds, itemIceBucket, itemPetroleumJelly, itemWaterSpray};
    if (CornerCPUBeltHolder(side))
        kit.push_back(chance.upTo(2) == 0 ? itemWaterSpray : itemIceBucket);
    else if (chance.upTo(1))
        kit.push_back(itemIceBucket);
}

void CornerCPUKitPugilist(oControl& control, int side) {
    // A second call would thin the kit again. The kit must be filled before the first one, because
    // nothing is added here.
    if (control.cpuKitPugRolled[side]) return;
    control.cpuKitPugRolled[side] = true;
    std::vector<int>& kit = control.inventoryItemsQP[side];
    const bool champion = CornerCPUBeltHolder(side);
    // A champion's fifth item, if it is a spray, turns into ice in four cases out of ten.
    if (champion && kit.size() >= 5 && kit[4] == itemWaterSpray && chance.real(0, 1) >= 0.6)
        kit[4] = itemIceBucket;
    const bool high = professionalOpponent(side) && people.fighterOpponent->ranking <= 10;
    const int sprayOdds = !session.careerMode ? 3 : champion ? 2 : high ? 3 : 4;
    for (int& slot : kit) {
        if (slot == used) continue;
        const int odds = slot == itemWaterSpray ? sprayOdds : 2;
        // Only a draw of 0 keeps the item, so higher odds leave fewer: a spray with odds of 4 must
        // survive upTo(3), with odds of 2 only upTo(1).
        if (chance.upTo(odds - 1) != 0) slot = used;
    }
}

// ---- What a computer's corner does ----

static bool useFirst(oControl& control, int side, int item) {
    const std::vector<int>& kit = control.inventoryItemsQP[side];
    const auto slot = std::find(kit.begin(), kit.end(), item);
    // Leaving here also keeps the message from announcing an item that the kit lacks.
    if (slot == kit.end()) return false;
    QuickPlayCornerUseItem(control, side, int(slot - kit.begin()));
    NewMessage(LocF("UI_Corner_CPUUsesItem", control.boxerOf(side).fighter->nameID,
                    labels.productName[item]));
    return true;
}

void CornerCPUUseItems(oControl& control, int side) {
    pBoxer &boxer = control.boxerOf(side), &other = control.boxerOf(1 - side);
    const bool last = control.currentRound >= control.numberOfRounds;
    const bool downed = control.numberOfTimesHitTheCanvas[side] > 0;
    const double face = FacialDamagePercent(boxer);

    // The whole list is made before anything is used, so buds that close the cut do not cancel the
    // jelly wanted for it.
    std::vector<int> wanted;
    // 45 is low enough at any time, 64 only after a knockdown, and 79 only in the last round.
    if (num::le(boxer.hitpoints, 45) || (downed && num::lt(boxer.hitpoints, 65)) ||
        (last && num::lt(boxer.hitpoints, 80)))
        wanted.push_back(itemIceBucket);
    if (boxer.cutOpen) wanted.push_back(itemCottonBuds);
    // With a doctor at the bout, jelly is wanted from 25 percent on and not from 40.
    if (boxer.cutOpen || num::ge(face, bout.doctor ? 25 : 40) || (last && num::gt(face, 0)))
        wanted.push_back(itemPetroleumJelly);
    if (num::le(boxer.maxStamina, 50) ||
        (num::le(boxer.maxStamina, 70) && num::ge(other.maxStamina, boxer.maxStamina - 10)) ||
        (last && num::lt(boxer.maxStamina, 90)))
        wanted.push_back(itemWaterSpray);

    const bool top = CornerCPUTopRanked(side);
    const std::vector<int>& kit = control.inventoryItemsQP[side];
    for (const int item : wanted) {
        if (std::count(kit.begin(), kit.end(), item) == 0) continue;
        // Other corners use anything but water only on a draw of 0, and otherwise keep it for a
        // later break.
        const bool sure = PugilistActive(boxer) || top || item == itemWaterSpray;
        if (!sure && chance.upTo(3) != 0) continue;
        useFirst(control, side, item);
        // The best corners have a second water spray, and use it only when none of it is wasted.
        if (item == itemWaterSpray && top && num::le(boxer.maxStamina + 30, 100))
            useFirst(control, side, itemWaterSpray);
    }
}

// ---- The bag ----

static void drawBag(int selected, const BagPlace& place, Sprite box, Sprite frame, bool corner) {
    for (int slot = 0; slot < economy.inventoryCapacity; ++slot) {
        // The column is the remainder and the row the whole quotient, taken before the cell size
        // multiplies it: with the default place, slot 6 is in column 2 and row 1, at 328, 154.
        const double x = place.x + slot % place.columns * place.cell;
        const double y = place.y + slot / place.columns * place.cell;
        draw::stretched(box, 0, x, y, place.cell, place.cell);
        draw::stretched(frame, 0, x, y, place.cell, place.cell);
        // Slots up to the capacity get a box, but the bag may hold fewer items than that.
        if (slot < int(economy.inventory.size())) {
            const int item = economy.inventory[slot];
            constexpr int grey = rgb(64, 64, 64);
            const bool useless = corner && !ProductIsCornerItem(item);
            draw::stretched(sItemsStore, item, x, y, place.cell, place.cell,
                            {.tint = useless ? grey : white, .alpha = useless ? 0.5 : 1});
        }
        // Drawn last so that it lies over the item; noSlot matches no slot.
        if (slot == selected) draw::stretched(sBoxHi, 0, x, y, place.cell, place.cell);
    }
}

void inventoryDraw(int selected, const BagPlace& place) {
    drawBag(selected, place, sBoxBlack, sBoxCompWindow, false);
}
void inventoryDrawCorner(int selected, const BagPlace& place) {
    drawBag(selected, place, sBox2, sBoxNew1Outline, true);
}
