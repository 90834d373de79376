// The first workout, the soda that makes up for it, and bed.

#include <utility>

#include "activities/gym_gate.h"
#include "activities/tour/scenes.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/towel_boy_gate.h"
#include "career/world/shop_stock.h"
#include "data/career/story.h"
#include "data/tables.h"
#include "engine/fields.h"

using namespace tour;

// ---- The gym ----

void oCutsceneTutorialShowGym::onCreate() {
    pTourScene::onCreate();
    // Tips from before would otherwise still be up when the trainer starts on the gym.
    removeTowelBoyTips();
}

// Three steps: speak, wait until he has heard it and stands in the gym, finish. What to do inside
// belongs to the next scene.
void oCutsceneTutorialShowGym::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowGym_HeadToGym", explaining, 1}});
        hub.careerIndex = MenuEntry::gym;
        scene = waiting;
    } else if (scene == waiting) {
        if (heardOut(hub) && hub.state == HubState::gym) scene = TourStep::end;
    } else {
        finish();
    }
}

void oCutsceneTutorialShowGym::point(const oCareer& hub) const {
    if (scene == waiting) pointAtMenuEntry(hub, MenuEntry::gym, {1.2});
}

// The gym's door ends this one, as the player leaves for the bag.
void oCutsceneTutorialShowInTheGym::play(oCareer& hub) {
    // The waiting step has no way out in this method: `scene` has to be moved on from outside
    // before the last branch can run finish().
    if (scene == opening) {
        say({{"D_TutorialShowInTheGym_EdgeIntro", explaining, 0},
             {"D_TutorialShowInTheGym_WorkBoost", plain, 1},
             {"D_TutorialShowInTheGym_BurnsEnergyWeight", lively, 2},
             {"D_TutorialShowInTheGym_EatRestConnected", plain, 1},
             {"D_TutorialShowInTheGym_OverweightNotice", plain, 3},
             {"D_TutorialShowInTheGym_ChoosePower", plain, 4},
             {"D_TutorialShowInTheGym_BuildStrengthBurnWeight", plain, 1}});
        hub.gymIndex = heavyBagRow;
        scene = waiting;
    } else if (scene == waiting) {
        // The order matters: while the trainer talks, && stops before exchange(), so the flag
        // isn't spent. In the first silent frame it gives 0 and the tip is queued; after that it
        // gives 1.
        if (!trainerTalks() && std::exchange(towelBoy, 1) == 0)
            tipLater("D_TutorialShowInTheGym_TrainingGameTip");
    } else {
        finish();
    }
}

// The numbers are those at the end of each page in play(). Three pages carry 1, which has no
// branch here, so nothing is pointed at while they are spoken.
void oCutsceneTutorialShowInTheGym::point(const oCareer& hub) const {
    if (lineIs(0)) {
        pointAt(hub, gymListPlace(), {0.9});
        pointAt(hub, gymSkillsPlace(), {0.9});
    } else if (lineIs(2)) {
        pointAt(hub, weightPlace, {1.2});
        pointAt(hub, energyPlace, {1.2});
    } else if (lineIs(3)) {
        pointAt(hub, weightPlace, {0.7});
    } else if (lineIs(4)) {
        // The same row that play() has put the cursor on, together with the skill that the page
        // speaks of.
        pointAt(hub, gymRowPlace(heavyBagRow));
        pointAt(hub, gymSkillRowPlace(gymSkillsPlace(), powerSkill));
    }
}

void oCutsceneTutorialShowInTheGym::fields(Fields& f) {
    pTourScene::fields(f);
    f("towelBoy", towelBoy);
}

// ---- Energy, and a soda ----

void oCutsceneTutorialShowEnergy::play(oCareer& hub) {
    if (scene == opening) {
        say({{"D_TutorialShowEnergy_MeterExplain", lively, 0},
             {"D_TutorialShowEnergy_LowEnergyAdvice", plain, 0},
             {"D_TutorialShowEnergy_AnotherOption", explaining, 1}});
        scene = waiting;
    } else if (scene == waiting) {
        if (heardOut(hub)) scene = TourStep::end;
    } else {
        // Instead of finish(): the soda scene follows directly, and its flag in the tour's record
        // goes along.
        handOver(hub, TourScene::buySoda, story.tutorial.buySoda);
    }
}

void oCutsceneTutorialShowEnergy::point(const oCareer& hub) const {
    if (lineIs(0)) pointAt(hub, energyPlace, {0.7});
}

namespace SodaStep {
// The gaps at 2, 5 and 6 matter: the switch also handles atDesktop, buyTheSoda and sodaBought from
// TourStep, and two equal cases wouldn't compile.
enum { findTheShop = 3, atShelves, lookInBag = 7, end };
}

// Leads from the menu to the desktop, the shop and its shelves, then waits for the purchase and
// ends with a look into the bag. Each talk is given in one step and heard out in the next.
void oCutsceneTutorialBuySoda::play(oCareer& hub) {
    switch (scene) {
        case opening:
            say({{"D_TutorialBuySoda_BackToComputer"}});
            hub.careerIndex = MenuEntry::computer;
            scene = waiting;
            break;
        case waiting:
            if (heardOut(hub) && hub.state == HubState::desktop)
                speakUpAt(hub, TourStep::atDesktop);
            break;
        case TourStep::atDesktop:
            say({{"D_TutorialBuySoda_BackToShop"},
                 {"D_TutorialBuySoda_ClickShopProducts", plain, 1}});
            hub.computerIndex = DesktopIcon::shop;
            scene = SodaStep::findTheShop;
            break;
        case SodaStep::findTheShop:
            if (!heardOut(hub)) break;
            // Set again in each frame on this page, so the cursor is held on the products until he
            // opens them.
            if (hub.state == HubState::shopHub) hub.shopIndex = ShopIcon::products;
            if (hub.state != HubState::itemShop) break;
            // The shelves might hold no soda, and the coming pages and the buying step depend on
            // one, so it is added before the trainer speaks of it.
            add_single_item(itemSoda, true);
            speakUpAt(hub, SodaStep::atShelves);
            break;
        case SodaStep::atShelves:
            say({{"D_TutorialBuySoda_ShopRandomize", plain, 1},
                 {"D_TutorialBuySoda_SodaHere", plain, 1}});
            scene = TourStep::buyTheSoda;
            break;
        // The result isn't used; the call is made for its own work. Nothing here leads on to
        // sodaBought: the step is changed from outside once he has bought it.
        case TourStep::buyTheSoda: heardOut(hub); break;
        case TourStep::sodaBought:
            say({{"D_TutorialBuySoda_FreebieCheck", plain, 1},
                 {"D_TutorialBuySoda_BackToHubMenu", plain, 1}});
            scene = SodaStep::lookInBag;
            break;
        case SodaStep::lookInBag:
            if (heardOut(hub)) {
                tipLater("D_TutorialBuySoda_ReturnToHubTip");
                scene = SodaStep::end;
            } else {
                // Repeated while the talk lasts, so the bag stays open even if he turns the page;
                // once it is heard out he is free to leave.
                hub.showMyInventory = true;
            }
            break;
        case SodaStep::end: finish(); break;
    }
}

void oCutsceneTutorialBuySoda::point(const oCareer& hub) const {
    constexpr int lastCell = 7;
    if (scene == waiting) {
        pointAtMenuEntry(hub, MenuEntry::computer, {1.3});
    } else if (scene == SodaStep::findTheShop) {
        if (hub.state == HubState::desktop)
            pointAt(hub, desktopIconPlace(DesktopIcon::shop), {1.1});
        if (hub.state == HubState::shopHub) pointAt(hub, shopIconPlace(ShopIcon::products), {1.5});
    } else if (scene == TourStep::buyTheSoda) {
        // Follows the purchase: the first cell while he browses, the box for buying as soon as he
        // has picked something.
        if (hub.buyState == ShopPages::browsing)
            pointAt(hub, shelfPlace(0), {1.1});
        else
            pointAt(hub, buyBoxPlace(), {0.9});
    } else if (scene == SodaStep::lookInBag) {
        // Spans the first cell to the eighth, so the pointer takes in the whole bag and not one
        // item.
        pointAt(hub, around(shelfPlace(0), shelfPlace(lastCell)), {0.6});
    }
}

// ---- The bag ----

namespace BagStep {
// Numbered after opening and waiting. drinkTheSoda and end come from TourStep and share the
// switch, so these must stay clear of them.
enum { atSchedule = 2, turnThePage, atBag };
}

void oCutsceneTutorialShowInventory::play(oCareer& hub) {
    // The page that the hub shows now, not to be confused with BagStep::atSchedule, the step in
    // which the trainer speaks there.
    const bool atSchedule = hub.state == HubState::schedule;
    switch (scene) {
        case opening:
            say({{"D_TutorialShowInventory_AlmostDoneIntro", plain, 0},
                 {"D_TutorialShowInventory_HeadToSchedule", plain, 1}});
            hub.careerIndex = MenuEntry::schedule;
            scene = waiting;
            break;
        case waiting:
            if (heardOut(hub) && atSchedule) speakUpAt(hub, BagStep::atSchedule);
            break;
        case BagStep::atSchedule:
            say({{"D_TutorialShowInventory_TabsReminder"},
                 {"D_TutorialShowInventory_InventoryTabHint"}});
            scene = BagStep::turnThePage;
            break;
        case BagStep::turnThePage:
            // Both are needed: preMatchInventory tells which tab is open, but not whether the
            // schedule is the page on show.
            if (heardOut(hub) && atSchedule && hub.preMatchInventory)
                speakUpAt(hub, BagStep::atBag);
            break;
        case BagStep::atBag:
            say({{"D_TutorialShowInventory_SodaReminder"}});
            scene = TourStep::drinkTheSoda;
            break;
        // Waits like buyTheSoda above: drinking is noticed elsewhere, and `scene` is set to end
        // from there.
        case TourStep::drinkTheSoda: heardOut(hub); break;
        case TourStep::end:
            handOver(hub, TourScene::showAdvance, story.tutorial.showAdvance);
            break;
    }
}

void oCutsceneTutorialShowInventory::point(const oCareer& hub) const {
    if (scene == waiting && lineIsOrWasLast(1)) pointAtMenuEntry(hub, MenuEntry::schedule, {1.1});
    if (scene == BagStep::turnThePage) pointAt(hub, tabsPlace, {1.2});
    if (scene == TourStep::drinkTheSoda) pointAt(hub, bagSlotPlace(0));
}

// ---- Ending the day ----

void oCutsceneTutorialShowAdvance::play(oCareer& hub) {
    // The one step that only this method knows; the others it uses are shared, and this must
    // differ from them.
    constexpr int atCard = 2;
    switch (scene) {
        case opening:
            say({{"D_TutorialShowAdvance_EnergyRestored", plain, 0},
                 {"D_TutorialShowAdvance_TabToOpponent", plain, 1}});
            scene = waiting;
            break;
        case waiting:
            // The reverse of the bag's wait: the tab must be turned back from the inventory to the
            // opponent before the trainer goes on.
            if (heardOut(hub) && hub.state == HubState::schedule && !hub.preMatchInventory)
                speakUpAt(hub, atCard);
            break;
        case atCard:
            say({{"D_TutorialShowAdvance_RestUpInstruction"}});
            scene = TourStep::restUp;
            break;
        case TourStep::restUp:
            if (!heardOut(hub)) break;
            // Queued before the step changes, so it is given once.
            tipLater("D_TutorialShowAdvance_AdvanceDayTip");
            scene = TourStep::end;
            break;
        case TourStep::end:
            // Closes the first day as stage 1. This method changes just the record and doesn't
            // save, while the talks around the bouts save with each stage.
            story.tutorial.progress = 1;
            finish();
            break;
    }
}

void oCutsceneTutorialShowAdvance::point(const oCareer& hub) const {
    // Points at the tabs, not at a menu entry, since the player comes here from the inventory tab
    // of the schedule.
    if (scene == waiting && lineIsOrWasLast(1)) pointAt(hub, tabsPlace, {1.2});
}
