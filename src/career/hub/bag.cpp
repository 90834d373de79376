/*
 * Lets the player look through his bag before a bout, use or discard an item, and strip his gear
 * of contraband. updateBag handles one frame of input: an open prompt takes all of it, and
 * otherwise the keys leave the bag, move the cursor, open the prompt or, for a professional, feed
 * the hold that dumps gear. inventoryConfirmPage says which question the prompt asks. Both the
 * input and the drawing branch on it, so a new page needs a case in each.
 */
#include "career/hub/bag.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "activities/tour_gate.h"
#include "career/computer/item_panels.h"
#include "career/hub/hub.h"
#include "career/hub/skill_pips.h"
#include "career/world/calendar.h"
#include "career/world/items.h"
#include "career/world/skills.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/calendar.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "input/verbs.h"
#include "match/flow/corner_kits.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/labels.h"

using Page = BagTab::Page;

constexpr int slotsInRow = 4;

void BagTab::fields(Fields& f) {
    f("inventoryIndex", inventoryIndex);
    f("inventoryConfirmPage", inventoryConfirmPage);
}

// updateBag sends these items straight to the discard page. PreGameInventoryNoticeKey gives a
// reason for the same items, so the two must change together.
bool PreGameInventoryNeverUsable(int item) {
    return ProductIsCornerItem(item) || item == itemCleanUrine;
}

// The order of the tests decides which reason is given. A professional with a drug in his blood
// who picks another one on a weekday is told of the drug, not of the Sunday rule.
const char* PreGameInventoryNoticeKey(int item) {
    if (ProductIsCornerItem(item)) return "UI_Confirm_CornerItemOnly";
    if (item == itemCleanUrine) return "UI_Confirm_CleanUrineAuto";
    const bool isDrug = item >= itemStanozolol && item <= itemEPO;
    const bool isGear = item >= itemPlasterOfParis && item <= itemHazeOil;
    if (isDrug && body.currentDrug != Drug::none) return "UI_Confirm_DrugInSystem";
    // The item's distance from itemPlasterOfParis is the index of the piece, so the gear items
    // must stay in one run and in the array's order. Testing isGear first keeps the index in
    // range.
    if (isGear && people.fighterPlayer->contraband[item - itemPlasterOfParis])
        return "UI_Confirm_ItemAlreadyInUse";
    if ((isDrug || isGear) && isProfessional() && calendar.activeDay != sunday)
        return "UI_Confirm_SundayOnly";
    return nullptr;
}

// ---- The player's hands ----

static bool tourWantsSodaDrunk() { return tourSceneExists(TourScene::showInventory); }
static void playTrash() { sound::play(Discard_Trash, {.gain = 0.35 * settings.UIGain}); }

// The moves assume two rows: down works only from the first and up only from the second. With
// three items, down from slot 1 gives 5, which the clamp turns into 2.
static void PreGameInventoryNavigation(oCareer& hub) {
    int& slot = hub.inventoryIndex;
    slot += hub.keyRightPress - hub.keyLeftPress;
    if (hub.keyDownPress && slot < slotsInRow) slot += slotsInRow;
    if (hub.keyUpPress && slot >= slotsInRow) slot -= slotsInRow;
    // An empty bag makes the upper limit -1, so the max with 0 has to be applied last.
    slot = std::max(0, std::min(slot, int(economy.inventory.size()) - 1));
    if (hub.keyRightPress || hub.keyLeftPress || hub.keyDownPress || hub.keyUpPress)
        playUi(scroll2);
}

static void ask(oCareer& hub, Page page) {
    hub.inventoryConfirmPage = page;
    ConfirmMenuEnable(hub, true);
}

// Back is tested before select, so it closes the prompt from whichever page is up and changes
// nothing in the bag.
static void PreGameToggleConfirmMenuInventory(oCareer& hub) {
    ConfirmMenuNavigate(hub, hub);
    if (hub.keyBack) return ConfirmMenuEnable(hub, false);
    if (!hub.keySelect) return;
    const bool firstChoice = hub.confirmIndex == 0;
    // The notice and discard pages close on select whichever choice is marked; only the first
    // choice of the discard page removes the item. If that was the last in the bag, the cursor is
    // past the end until PreGameInventoryNavigation clamps it.
    if (hub.inventoryConfirmPage != Page::useOrDiscard) {
        if (hub.inventoryConfirmPage == Page::discard && firstChoice) {
            inventoryRemove(hub.inventoryIndex);
            playTrash();
        }
        ConfirmMenuEnable(hub, false);
    } else if (!firstChoice) {
        // While the tour is at its inventory scene, discarding is refused with a sound and the
        // prompt stays as it was.
        tourWantsSodaDrunk() ? playUi(skillBlocked) : ask(hub, Page::discard);
    } else if (PreGameInventoryNoticeKey(inventoryGetItem(hub.inventoryIndex))) {
        ask(hub, Page::notice);
    } else {
        PreGameInventoryApplyItem(hub.inventoryIndex, hub);
    }
}

// Before the inspector comes. After a long hold one piece goes in each frame.
static void dumpContraband(oCareer& hub) {
    if (!hub.holds(hub.keySquareHeld, 1)) return;
    bool dumped = false;
    // Once a piece has come off, the || stops further exchanges, so a call clears one flag at
    // most. The list is thus the order in which the pieces go, the iron belt first.
    for (const Contraband gear : {ironBelt, hazeOil, paddingRemoved, plasterOfParis})
        dumped = dumped || std::exchange(people.fighterPlayer->contraband[gear], false);
    // The flag is cleared as it is read, so the pieces that follow in later frames are silent
    // unless it is set again.
    if (std::exchange(hub.playBlockedSound, false)) dumped ? playTrash() : playUi(skillBlocked);
}

void updateBag(oCareer& hub) {
    if (hub.confirmDisplay) return PreGameToggleConfirmMenuInventory(hub);
    // An amateur at the tour's inventory scene can't leave; his key falls through to the
    // navigation below. For others, clearing preMatchInventory brings back the first tab, and
    // clearing skillHeld keeps a half-finished hold from counting later.
    if ((hub.keyShoulderLeftPress || hub.keyBack) && !(isAmateur() && tourWantsSodaDrunk())) {
        playUi(scroll);
        hub.inventoryIndex = 0;
        hub.skillHeld = 0;
        hub.preMatchInventory = false;
        return;
    }
    PreGameInventoryNavigation(hub);
    // Select on an empty slot opens nothing, because a negative item fails the test.
    if (const int item = inventoryGetItem(hub.inventoryIndex); hub.keySelect && item >= 0)
        ask(hub, PreGameInventoryNeverUsable(item) ? Page::discard : Page::useOrDiscard);
    else if (isProfessional())
        dumpContraband(hub);
}

// ---- Drawing ----

constexpr double slotSize = 64;
constexpr Rect skillsPanel{8, 66, 152, 174}, bagPanel{156, 66, 432, 228},
    aboutPanel{436, 66, 652, 228}, dirtPanel{196, 232, 604, 324};

// Slot 5 is in column 1 of row 1, so its corner is at 156 + 7 + 66 = 229 and 66 + 26 + 66 = 158.
// The integer division gives the row and must come before the multiplication.
Rect bagSlotPlace(int slot) {
    return area(bagPanel.left + 7 + slot % slotsInRow * (slotSize + 2),
                bagPanel.top + 26 + slot / slotsInRow * (slotSize + 2), slotSize, slotSize);
}

// A negative frame leaves the slot empty. The second fill, one unit smaller, leaves the first
// showing as a border.
static void drawSlot(const Rect& place, Sprite pictures, int frame, int tint = white) {
    fillPlace(place, pal::slate);
    fillPlace(inset(place, 1), pal::dusk);
    if (frame >= 0) draw::sprite(pictures, frame, centreOf(place), middleOf(place), {.tint = tint});
}

static void PreGameInventorySkillpoints() {
    drawPanel(skillsPanel, Loc("UI_Career_StatsHeader"));
    for (int skill = 0; skill < 6; ++skill)
        drawSkillRow(area(skillsPanel.left + 9, skillsPanel.top + 25 + 13 * skill, 127, 13), skill,
                     96, {people.fighterPlayer->skill[skill], SkillBarPips(skill)});
}

static void PreGameDrawInventorySlotsAndItems(const oCareer& hub) {
    drawPanel(bagPanel, Loc("UI_Career_InventoryHeader"));
    // Runs over the capacity, not the items held, so that free slots are drawn too.
    for (int slot = 0; slot < economy.inventoryCapacity; ++slot)
        drawSlot(bagSlotPlace(slot), sItemsStore, inventoryGetItem(slot));
    if (!economy.inventory.empty())
        drawBox(sBoxHiYell, inset(bagSlotPlace(hub.inventoryIndex), -1));
}

static void Draw_Inventory_Descriptions(int item) {
    const auto& [left, top, right, bottom] = aboutPanel;
    drawPanel(aboutPanel, " ");
    drawFitted({left + 10, top, right - 36, top + titleHeight}, Align::left, Font::caps,
               ink::heading, item < 0 ? Loc("UI_Common_Empty") : labels.productName[item]);
    // The text ends above the space that productStatsHeight claims for the stats at the foot of
    // the panel.
    drawParagraph({left + 10, top + 28, right - 10, bottom - 4 - productStatsHeight(item)},
                  item < 0 ? Loc("UI_Shop_ItemNone") : labels.productDescriptionInventory[item]);
    if (item >= 0) DrawProductStats(left + 10, bottom - 2, right - left - 20, item, true);
}

static void drawDumpGauge(double held, double x, double y) {
    if (held > 0) return drawHoldGauge(x, y, 20, held);
    draw::sprite(sTrashCan, 0, x, y);
    // The icon swells and fades in a cycle of two seconds: 0 at the start, 0.5 after 500 ms, 1
    // after 1000 ms, then back.
    const double pulse = 0.5 - 0.5 * std::cos(std::numbers::pi * gameClock.milliseconds() / 1000);
    DrawVerbIcon(Verb::action, x - VerbIconWidth(Verb::action) / 2, y - 46, 0, 0, pulse);
}

static void Draw_Inventory_Current_Drug() {
    constexpr double drugLeft = dirtPanel.left + 14, top = dirtPanel.top;
    drawFitted(area(drugLeft - 8, top + 4, 80, 16), Align::centre, Font::body, ink::heading,
               Loc("UI_Shop_DrugInSystem"));
    // The drug's enum value is the frame of its picture, so the enum and the sprite must keep the
    // same order.
    drawSlot(area(drugLeft, top + 22, slotSize, slotSize), sPedStore, int(body.currentDrug));
}

static void Draw_Inventory_Current_Gear() {
    constexpr double gearLeft = dirtPanel.left + 92, top = dirtPanel.top;
    constexpr int unlit = rgb(29, 35, 51);
    const auto& gear = people.fighterPlayer->contraband;
    drawFitted(area(gearLeft, top + 4, 4 * slotSize, 16), Align::centre, Font::body, ink::heading,
               Loc("UI_Shop_Contraband"));
    // One index picks both the flag and the picture. A piece he doesn't wear is still drawn, but
    // tinted dark.
    for (int piece = 0; piece < 4; ++piece)
        drawSlot(area(gearLeft + piece * (slotSize + 1), top + 22, slotSize, slotSize), sBlackStore,
                 piece, gear[piece] ? white : unlit);
}

// What he has in his blood and in his gear.
static void drawDirt(const oCareer& hub) {
    drawPanel(dirtPanel);
    Draw_Inventory_Current_Drug();
    Draw_Inventory_Current_Gear();
    // The gauge shows under the same condition in which a hold can do something: updateBag calls
    // dumpContraband for professionals only.
    if (isProfessional() && std::ranges::count(people.fighterPlayer->contraband, true) > 0)
        drawDumpGauge(hub.skillHeld, dirtPanel.right - 29, dirtPanel.top + 60);
}

static void PreGameConfirmMenuInventoryDraw(const oCareer& hub, int item) {
    if (!hub.confirmDisplay || item < 0) return;
    if (hub.inventoryConfirmPage == Page::useOrDiscard) {
        const std::string options[] = {Loc("UI_Common_Use"), Loc("UI_Common_Discard")};
        ConfirmMenuDraw(hub, {.title = labels.productName[item], .options = options});
    } else if (hub.inventoryConfirmPage == Page::discard) {
        ConfirmMenuDraw(hub, {.title = Loc("UI_Confirm_DiscardItem")});
    } else if (const char* notice = PreGameInventoryNoticeKey(item)) {
        ConfirmMenuDraw(hub, {.title = Loc(notice), .infoOnly = true});
    }
}

// The prompt is painted last so that it lies over the panels.
void drawBag(oCareer& hub) {
    const int item = inventoryGetItem(hub.inventoryIndex);
    PreGameInventorySkillpoints();
    PreGameDrawInventorySlotsAndItems(hub);
    Draw_Inventory_Descriptions(item);
    drawDirt(hub);
    drawCardHeader(hub);
    LocSetFont(Font::caps);
    Draw_Menu_Full_Navigate();
    PreGameConfirmMenuInventoryDraw(hub, item);
}
