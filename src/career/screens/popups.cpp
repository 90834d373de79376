/*
 * Makes the pop-up cards and fills in what they show. Two helpers create the object: openWide
 * keeps the window's own size, and openNarrow sets a narrower width and a height measured
 * beforehand from the rows or lines. The opener for the bag cards and the skill points, and the
 * one for the fight week's tests, build on openNarrow and differ in which values they store.
 * Several functions read the career's shared state as they are called, so the caller has to call
 * them while that state is still what the card should tell.
 */
#include "career/screens/popups.h"

#include <algorithm>

#include "career/screens/cash_particle.h"
#include "career/screens/popup_cards.h"
#include "career/world/drugs.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/tables.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "text/labels.h"
#include "text/letters.h"
#include "text/terms.h"

using Type = PopupDisplayType;

// Green marks a gain or a passed test, red a side effect, a risk or a failure. A line without a
// colour stays white.
constexpr int goodNews = rgb(90, 200, 90), badNews = rgb(225, 95, 95);
// Gives the third field of an ItemInfoLine a name, so that no bare true stands at the end of the
// braces in the lists below.
constexpr bool newGroup = true;

// Leaves boxW and targetH at their defaults of 480 and 320 and returns the new object itself, so
// that the caller can go on filling it.
static oPopupInfo& openWide(Type type, std::string title, Sprite picture = nullptr) {
    oPopupInfo& popup = create<oPopupInfo>(0, 0, "GUI");
    popup.displayType = type;
    popup.sprite = picture;
    popup.displayValues.title = std::move(title);
    return popup;
}

// The height has to be known before the values are filled, so each caller works it out first from
// its own rows, lines or counts. The reference returned points into the pop-up and is good only as
// long as that object lives.
static PopupDisplayValues& openNarrow(Type type, std::string title, double height,
                                      Sprite picture = nullptr) {
    oPopupInfo& popup = openWide(type, std::move(title), picture);
    popup.boxW = narrowPopupWidth;
    popup.targetH = height;
    return popup.displayValues;
}

// ---- Bought, caught, eaten ----

void NewPopup(const std::string& name, double cost, double moneyBefore, Sprite picture,
              bool animated, int frame) {
    // Twenty pieces start at random places across the width of the room, 24 above its upper edge.
    for (int i = 0; i < 20; ++i) create_cash(fancy.upTo(currentRoom().width), -24, 1);
    oPopupInfo& popup = openWide(Type::purchase, Loc("UI_Popup_Purchased"), picture);
    popup.index = frame;
    // An animated picture starts at frame 0, a still one shows the given frame from the start.
    // index keeps the given frame in both cases.
    popup.frames = animated ? 0 : frame;
    PopupDisplayValues& values = popup.displayValues;
    values.nameID = name;
    values.animation = animated;
    values.cost = cost;
    values.moneyBefore = moneyBefore;
}

void NewPopupFish(const std::string& name, double weight, double calorie, Sprite picture,
                  int kind) {
    oPopupInfo& popup = openWide(Type::fish, Loc("UI_Popup_FishStored"), picture);
    // The kind of fish is also the frame of its picture.
    popup.index = popup.frames = kind;
    PopupDisplayValues& values = popup.displayValues;
    values.nameID = name;
    values.fishWeight = weight;
    values.fishCalorie = calorie;
}

void NewPopupFoodConsumed(double weightBefore, double weightAfter, const Nutrition& before,
                          const Nutrition& after) {
    PopupDisplayValues& values = openWide(Type::meal, Loc("UI_Popup_MealConsumed")).displayValues;
    // Set even when both weights are equal, unlike in PopupBeforeAfterOpen, which hides a weight
    // that has not changed.
    values.showWeight = true;
    values.weightBefore = weightBefore;
    values.weightAfter = weightAfter;
    values.foodBefore = before;
    values.foodAfter = after;
}

// ---- Bars before and after ----

constexpr int energyStat = 0, firstPartStat = 1, partCount = 7;

// Stats 1 to 7 are the parts 0 to 6: stat 7 is part 6, and stat 8 is none.
static bool isBodyPart(int stat) {
    return stat >= firstPartStat && stat < firstPartStat + partCount;
}

// Fills in label, maximum and colour only; the figures and the cap are left to the caller. Energy
// runs to 5 and a part of the body to 100.
PopupStatRow StatDef(int stat) {
    constexpr int partColours[partCount] = {
        rgb(225, 95, 95),  rgb(230, 140, 80),  rgb(200, 100, 160), rgb(110, 170, 230),
        rgb(70, 140, 215), rgb(120, 205, 175), rgb(80, 180, 145)};
    if (stat == energyStat) return {LocUpper(Loc("UI_Common_Energy")), 5, rgb(250, 220, 60)};
    // Has to come before the colour table is read, since a stat of 8 would reach past its seven
    // entries. Such a stat gets a grey row instead.
    if (!isBodyPart(stat)) return {"???", 100, rgb(128, 128, 128)};
    const int part = stat - firstPartStat;
    return {LocUpper(LocVitalPartShort(part)), 100, partColours[part]};
}

void PopupBeforeAfterOpen(Sprite picture, int frame, WeightChange weight,
                          std::vector<PopupStatRow> rows, const std::string& title) {
    // The weight gets a row only when one was passed and its two figures differ: 70 to 71 shows
    // it, 70 to 70 does not. It is settled first because the height counts that row.
    const bool showWeight = weight && !num::eq(weight->first, weight->second);
    PopupDisplayValues& values =
        openNarrow(Type::beforeAfter, title.empty() ? Loc("UI_Popup_Consumed") : title,
                   ConsumablePopupHeight(int(rows.size()), showWeight), picture);
    values.imageIndex = frame;
    values.showWeight = showWeight;
    // Stored even when the row is hidden. Without a weight both figures stay at 0.
    if (weight) std::tie(values.weightBefore, values.weightAfter) = *weight;
    values.stats = std::move(rows);
}

// Turns each change into a row: the look comes from StatDef, the figures from the change. The rows
// keep the order of the changes, and a stat given twice gets two rows.
void NewPopupConsumed(Sprite picture, int frame, WeightChange weight,
                      std::span<const StatChange> stats) {
    std::vector<PopupStatRow> rows;
    for (const auto& [stat, before, after] : stats) {
        PopupStatRow& row = rows.emplace_back(StatDef(stat));
        row.before = before;
        row.after = after;
        // A part of the body brings its own ceiling, beyond which the bar is shaded: stat 4 asks
        // for the maximum of part 3. The energy row keeps an empty cap. fighterPlayer has to point
        // to a fighter here.
        if (isBodyPart(stat))
            row.cap = fighterVitalsMax(*people.fighterPlayer, stat - firstPartStat);
    }
    PopupBeforeAfterOpen(picture, frame, weight, std::move(rows));
}

// ---- From the bag ----

static void NewPopupItemInfo(Type type, const char* titleKey, Sprite picture, int frame,
                             const std::string& name, std::vector<ItemInfoLine> lines) {
    // The lines are measured here, before they are moved into the card below; the other way round
    // the height would be that of an empty list.
    PopupDisplayValues& values =
        openNarrow(type, Loc(titleKey), ItemInfoPopupHeight(lines), picture);
    values.imageIndex = frame;
    values.nameID = name;
    values.lines = std::move(lines);
}

// Each bottle is an entry of its own in the inventory, so the count of equal entries is the number
// of bottles.
static int cleanUrineCarried() {
    return int(std::ranges::count(economy.inventory, itemCleanUrine));
}

static std::string boostedSkills(Drug drug) {
    std::string names;
    // The comma goes in front of every name but the first, so two skills read "A, B" and a single
    // one has no comma.
    for (int skill : PedGymBoosts(drug)) names += (names.empty() ? "" : ", ") + skillText(skill);
    return names;
}

// The item gives the picture's frame and the name, the drug gives the boosts, and nothing here
// compares them: the caller has to pass a pair that belongs together.
void NewPopupPedTaken(int item, Drug drug) {
    const int bottles = cleanUrineCarried();
    std::vector<ItemInfoLine> lines = {
        {LocF("UI_Popup_PedBoosts", boostedSkills(drug)), goodNews},
        {LocF("UI_Popup_PedDuration", 7), white, newGroup},
        {Loc("UI_Popup_PedSideVitals"), badNews, newGroup},
        {Loc("UI_Popup_PedSideHeart"), badNews},
        {Loc("UI_Popup_PedRisk"), badNews},
        {LocF("UI_Popup_CleanUrineCarried", bottles), bottles > 0 ? goodNews : white, newGroup},
    };
    // Goes in at index 1, right under the boosts. It has no gap above it, so it joins their group,
    // and the duration with its gap moves down to index 2. It must be in before the card is
    // opened, because the height is measured from the lines.
    if (drug == Drug::growthHormone)
        lines.insert(lines.begin() + 1, {LocF("UI_Popup_PedWeight", 1), goodNews});
    NewPopupItemInfo(Type::drugTaken, "UI_Popup_PedTaken", sItemsStore, item, labels.pedName[item],
                     std::move(lines));
}

static std::string contrabandEffect(int item) {
    switch (item) {
        case itemPlasterOfParis: return Loc("UI_Popup_ContrabandPlaster");
        case itemBeltReinforcement: return Loc("UI_Popup_ContrabandBelt");
        case itemRemoveGlovePadding: return LocF("UI_Popup_ContrabandPadding", 3);
        case itemHazeOil: return Loc("UI_Popup_ContrabandOil");
        default: return "";
    }
}

void NewPopupContrabandApplied(int item) {
    NewPopupItemInfo(Type::contrabandApplied, "UI_Popup_ContrabandApplied", sItemsStore, item,
                     labels.blackName[item],
                     {{contrabandEffect(item), goodNews},
                      {Loc("UI_Popup_ContrabandDuration"), white, newGroup},
                      {Loc("UI_Popup_ContrabandRisk"), badNews, newGroup},
                      {LocRaw("UI_Popup_ContrabandDump"), white, newGroup}});
}

// ---- After a bout ----

std::string BeltShortName(int belt) {
    constexpr const char* keys[] = {"UI_Belt_WBL", "UI_Belt_GBC", "UI_Belt_IRB", "UI_Belt_BKC"};
    // Belts 0 to 3 have a name; any other number gives an empty text instead of reading outside
    // the table.
    return belt >= 0 && belt < int(std::size(keys)) ? Loc(keys[belt]) : "";
}

void NewPopupBelts(const std::array<bool, 4>& held, const std::array<int, 4>& defences,
                   int careerDefences) {
    const int count = int(std::ranges::count(held, true));
    if (count == 0) return;
    // The height is asked for one more than the belts held: two belts give BeltPopupHeight(3).
    PopupDisplayValues& values =
        openNarrow(Type::belts, Loc("UI_Popup_Belts"), BeltPopupHeight(1 + count));
    values.belts = held;
    values.defenses = defences;
    values.careerDefenses = careerDefences;
}

// Goes through the parts 0 to 6 in order, so the result is ascending and has no duplicates. With
// the default threshold a part at 50 is in and one at 51 is not. An empty result can go straight
// to NewPopupInjuries, which then opens nothing.
std::vector<int> GetInjuredParts(double threshold) {
    std::vector<int> parts;
    for (int part = 0; part < partCount; ++part) {
        if (num::le(fighterVitals(*people.fighterPlayer, part), threshold)) parts.push_back(part);
    }
    return parts;
}

static PopupInjuryRow VitalDef(int part) {
    constexpr const char* keys[partCount] = {"UI_Vitals_PartHead",     "UI_Vitals_PartJaw",
                                             "UI_Vitals_PartBody",     "UI_Vitals_PartLeftArm",
                                             "UI_Vitals_PartRightArm", "UI_Vitals_PartLeftHand",
                                             "UI_Vitals_PartRightHand"};
    // Checked before the table is read. The unknown row keeps frame 0, which is also the frame of
    // the head.
    if (part < 0 || part >= partCount) return {"UNKNOWN"};
    return {LocUpper(Loc(keys[part])), part};
}

void NewPopupInjuries(std::span<const int> parts) {
    if (parts.empty()) return;
    PopupDisplayValues& values =
        openNarrow(Type::injuries, Loc("UI_Popup_Injuries"), InjuryPopupHeight(int(parts.size())));
    // One row for each entry, in the order given. A part listed twice gets two rows, and the
    // height above has counted both.
    for (int part : parts) values.injuries.push_back(VitalDef(part));
}

void NewPopupSkillPoints(int points) {
    constexpr int skillsIcon = 2;
    // Only exactly 1 takes the singular title. The number stands where other cards have the item's
    // name: 3 points read "+3".
    NewPopupItemInfo(Type::skillPoints,
                     points == 1 ? "UI_Popup_SkillPointEarned" : "UI_Popup_SkillPointsEarned",
                     sCareerObjectiveIcons, skillsIcon, "+" + std::to_string(points),
                     {{Loc("UI_Popup_SkillPointsSpend")}});
}

// ---- The tests of the fight week ----

static void NewPopupCheck(Type type, const char* titleKey, std::vector<CheckItem> items,
                          std::vector<ItemInfoLine> lines) {
    // The height follows from the lines alone; the number of items does not enter into it.
    PopupDisplayValues& values = openNarrow(type, Loc(titleKey), CheckPopupHeight(lines));
    values.items = std::move(items);
    values.lines = std::move(lines);
}

static std::vector<CheckItem> CheckPopupGearItems() {
    std::vector<CheckItem> items;
    // The flags carry no item number, so it is counted up beside them: the third flag stands for
    // itemPlasterOfParis + 2. The order of the flags and that of the item ids have to stay the
    // same.
    int item = itemPlasterOfParis;
    // What he does not carry is grey and ticked; what he carries is in full colour with a cross.
    for (bool carried : people.fighterPlayer->contraband)
        items.push_back({.item = item++, .grey = !carried, .passed = !carried});
    return items;
}

void NewPopupGearCheckPassed() {
    NewPopupCheck(Type::checkPassed, "UI_Popup_GearCheckPassed", CheckPopupGearItems(),
                  {{Loc("UI_Popup_GearCheckClean"), goodNews}});
}

// The items are read from the fighter's flags during the call. It has to come before those flags
// are cleared, or the card of a failed check would show nothing but ticks.
void NewPopupGearCheckFailed() {
    NewPopupCheck(Type::checkFailed, "UI_Popup_GearCheckFailed", CheckPopupGearItems(),
                  {{Loc("UI_Popup_GearCheckCaught"), badNews},
                   {Loc("UI_Popup_ContrabandConfiscated")},
                   {Loc("UI_Popup_BannedProLicense"), badNews, newGroup}});
}

void NewPopupUrineTestPassed(bool usedCleanUrine) {
    std::vector<ItemInfoLine> lines = {{Loc("UI_Popup_UrineSampleClean"), goodNews}};
    // The swap replaces the whole list. The bottle that was used is still in the bag, hence the 1
    // taken off: with two carried, the card says that one is left.
    if (usedCleanUrine)
        lines = {{Loc("UI_Popup_CleanUrineSwapped"), goodNews},
                 {LocF("UI_Popup_CleanUrineCarried", cleanUrineCarried() - 1), white, newGroup}};
    NewPopupCheck(Type::checkPassed, "UI_Popup_UrineTestPassed",
                  {{.item = itemCleanUrine, .passed = true}}, std::move(lines));
}

void NewPopupUrineTestFailed() {
    // The name is found by an offset from itemStanozolol, so the values of Drug have to follow the
    // order of the item ids. currentDrug must still hold the drug that was found, so it may be
    // reset only after this call.
    const std::string& drug = labels.pedName[itemStanozolol + int(body.currentDrug)];
    // passed is left at false, which gives the item a cross.
    NewPopupCheck(Type::checkFailed, "UI_Popup_UrineTestFailed", {{.item = itemCleanUrine}},
                  {{LocF("UI_Popup_UrinePedFound", drug), badNews},
                   {Loc("UI_Popup_UrineNoCleanUrine")},
                   {Loc("UI_Popup_BannedProLicense"), badNews, newGroup}});
}
