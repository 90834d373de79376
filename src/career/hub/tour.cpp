/*
 * Paces the guided tour inside the hub: it starts the trainer's scenes, limits what the player can
 * choose meanwhile, and offers to skip it all. The flags in story.tutorial link these parts, since
 * a scene's flag is set as it starts and the locks compare one lesson's flag with the next one's.
 * The progress number picks which trigger is watched. The guides screen shows the welcome first
 * and the manuals after it.
 */
#include "career/hub/tour.h"

#include <algorithm>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/screens/retirement.h"
#include "career/towel_boy_gate.h"
#include "career/world/calendar.h"
#include "career/world/standing.h"
#include "data/career/calendar.h"
#include "data/career/progress.h"
#include "data/career/story.h"
#include "data/pictures/career.h"
#include "engine/world.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/dialog.h"
#include "text/kit.h"
#include "text/terms.h"

static Tutorial& tour() { return story.tutorial; }

bool tourIsOver() { return tour().progress >= Tutorial::finished; }
bool leavingSkipsTour() { return settings.newPlayer && !tourIsOver(); }

// ---- When a scene begins ----

// Unless it has been played. False: it has.
static bool begin(oCareer& hub, TourScene scene, bool& begun) {
    // The flag is a reference into the tutorial record, so setting it here is what keeps the scene
    // from starting again on the next frame.
    if (begun) return false;
    begun = true;
    startTourScene(hub, scene);
    return true;
}

// Back at the menu, each lesson waits for the one that was given elsewhere.
static void beginAtMenu(oCareer& hub) {
    Tutorial& t = tour();
    // Each line stops the chain in two cases: its scene has just begun, or the lesson that follows
    // on another screen hasn't been given. For example, showWeight can't begin until the schedule
    // screen has set showOpp.
    if (begin(hub, TourScene::showSchedule, t.showSchedule) || !t.showOpp) return;
    if (begin(hub, TourScene::showWeight, t.showWeight) || !t.selectMeal) return;
    if (begin(hub, TourScene::showGym, t.showGym) || !t.insideGym) return;
    if (begin(hub, TourScene::showEnergy, t.showEnergy) || !t.buySoda) return;
    if (!tourSceneExists(TourScene::buySoda)) begin(hub, TourScene::showInventory, t.showInventory);
}

static void beginOnScreen(oCareer& hub) {
    Tutorial& t = tour();
    switch (hub.state) {
        case HubState::menu: beginAtMenu(hub); break;
        case HubState::schedule: begin(hub, TourScene::showOpp, t.showOpp); break;
        case HubState::desktop:
            // The second computer scene needs a visit to the inbox, which sets showInbox, and it
            // can't begin in the same call as the first.
            if (!begin(hub, TourScene::showComp, t.showComp) && t.showInbox)
                begin(hub, TourScene::showComp2, t.showComp2);
            break;
        case HubState::inbox: t.showInbox = true; break;
        case HubState::shopHub: begin(hub, TourScene::showShop, t.showShop); break;
        case HubState::mealPlan: begin(hub, TourScene::showMealplan, t.showMeal); break;
        case HubState::gym: begin(hub, TourScene::showInTheGym, t.insideGym); break;
        default: break;
    }
}

bool runTourTriggers(oCareer& hub) {
    if (tourIsOver()) return true;
    Tutorial& t = tour();
    if (!settings.newPlayer) {
        InitTutorialFlags6();
        return false;
    }
    // Whoever has left the amateurs is done with the tour, whatever step he had reached.
    if (!isAmateur()) {
        t.progress = Tutorial::finished;
        return false;
    }

    // Each value of progress waits for one event only. This function doesn't advance the number,
    // so four bouts start nothing while progress is still 3.
    const int bouts = playersRecord().bouts();
    if (t.progress == 0 && t.showChar) {
        beginOnScreen(hub);
    } else if (t.progress == 1 && calendar.activeDay == weighInDay) {
        begin(hub, TourScene::approachFirstFight, t.approachFight);
    } else if (t.progress == 2 && bouts > 0) {
        begin(hub, TourScene::showVitals, t.showVitals);
    } else if (t.progress == 3 && progress.level >= 2) {
        // The trainer tells of this point himself.
        if (begin(hub, TourScene::newSkillpoint, t.newSkillpoint))
            progress.skillPointsNew = std::max(0, progress.skillPointsNew - 1);
    } else if (t.progress == 4 && bouts >= 4) {
        begin(hub, TourScene::showChamps, t.showChamp);
    } else if (t.progress == 5 && bouts >= 8) {
        const bool begins = begin(hub, TourScene::showLicense, t.showLicense);
        // It lets him go to work meanwhile, and still waits when he is back.
        if (!begins && !tourSceneExists(TourScene::showLicense)) {
            // The flag is already set, so begin() would refuse; the scene is started directly and
            // moved on to the step where the licences are looked at.
            startTourScene(hub, TourScene::showLicense);
            setTourStep(TourScene::showLicense, TourStep::lookAtLicences);
        }
    }
    return true;
}

// ---- What the player may not do ----

static bool anyExists(std::initializer_list<TourScene> scenes) {
    return std::ranges::any_of(scenes, tourSceneExists);
}

static bool trainerTalksIn(std::initializer_list<TourScene> scenes) {
    // The dialog box alone isn't enough: one of the named scenes must exist too, so other dialogs
    // don't block the choice.
    return exists<pDialogBox>() && anyExists(scenes);
}

namespace {
struct Lock {
    bool holds;
    int only;  // the one choice that it leaves
};
}  // namespace

static bool passes(int choice, std::initializer_list<Lock> locks) {
    // Locks that don't hold are ignored, and with none holding every choice passes. Each lock that
    // holds must name this very choice, so two with different choices would block everything.
    return std::ranges::none_of(locks,
                                [&](Lock lock) { return lock.holds && lock.only != choice; });
}

// These four become true when one lesson has been given and false when the next one begins, so
// they need no state of their own.
static bool sodaIsWanted() { return tour().buySoda && !tour().showInventory; }
static bool inboxIsWanted() { return tour().showComp && !tour().showInbox; }
static bool shopIsWanted() { return tour().showComp2 && !tour().showShop; }
static bool mealIsWanted() { return tour().showShop && !tour().showMeal; }

bool tourAllowsMenuEntry(int entry) {
    using enum TourScene;
    if (trainerTalksIn({showSchedule, showWeight, showGym, showEnergy, buySoda, showInventory}))
        return false;
    const Tutorial& t = tour();
    // The locks hand over to one another. While the soda is wanted only the computer passes; once
    // showInventory is set that lock lets go, and the next leaves only the schedule until
    // showAdvance is set.
    return passes(entry, {{t.showSchedule && !t.showOpp, MenuEntry::schedule},
                          {t.showWeight && !t.showComp, MenuEntry::computer},
                          {t.showGym && !t.insideGym, MenuEntry::gym},
                          {sodaIsWanted(), MenuEntry::computer},
                          {t.showInventory && !t.showAdvance, MenuEntry::schedule},
                          {t.progress == 1, MenuEntry::schedule},
                          {t.showVitals && t.progress == 2, MenuEntry::health}});
}

bool tourAllowsDesktopIcon(int icon) {
    if (trainerTalksIn({TourScene::showComp, TourScene::showComp2, TourScene::buySoda}))
        return false;
    // Shop and soda share a lock because both lead through the same icon.
    return passes(icon, {{inboxIsWanted(), DesktopIcon::inbox},
                         {shopIsWanted() || sodaIsWanted(), DesktopIcon::shop}});
}

bool tourAllowsShopIcon(int icon) {
    if (trainerTalksIn({TourScene::showShop})) return false;
    return passes(icon,
                  {{mealIsWanted(), ShopIcon::mealPlan}, {sodaIsWanted(), ShopIcon::products}});
}

bool tourHoldsSchedule() {
    return tour().progress == 1 || anyExists({TourScene::showAdvance, TourScene::showInventory});
}

bool tourHoldsItemShop() {
    const int step = tourStep(TourScene::buySoda);
    // Both ends count: he is held from the desktop step up to and including the purchase.
    return step >= TourStep::atDesktop && step <= TourStep::buyTheSoda;
}

bool tourHoldsDesktop() { return inboxIsWanted() || shopIsWanted() || tourHoldsItemShop(); }
bool tourHoldsShopHub() { return mealIsWanted(); }
bool tourHoldsHealth() { return tourSceneExists(TourScene::showVitals); }

// ---- The guides screen ----

static bool welcomeIsDue() { return settings.newPlayer && !tour().showIntro; }

void updateGuides(oCareer& hub) {
    // Starting the intro sets showIntro, so the welcome is due for one call only. After that the
    // existing scene keeps the manuals away until it is gone.
    if (welcomeIsDue())
        begin(hub, TourScene::intro, tour().showIntro);
    else if (!tourSceneExists(TourScene::intro))
        updateManuals(hub);
}

void drawGuides(oCareer& hub) {
    if (!welcomeIsDue() && !tourSceneExists(TourScene::intro)) return drawManuals(hub);
    draw::sprite(sHubIntroBG, 0, 0, 0);
    drawHeader(hub);
}

// ---- Start ----

void offerTourSkip(oCareer& hub) {
    using enum HubState;
    // The offer is made only up to progress 2.
    if (tour().progress > 2 || !tour().showChar) return;  // his boxer must be made
    if (anyExists({TourScene::showChar, TourScene::intro, TourScene::showSkillpoints})) return;
    if (std::ranges::count(std::array{weighIn, urineTest, gearCheck, dayChange}, hub.state)) return;
    if (exists<oRetirementScreen>()) return;  // there Start means the hall of fame
    ConfirmMenuEnable(hub, false);
    dismissTowelBoyTips();
    hub.confirmDisplayPause = true;
    hub.confirmIndexPause = 0;
}

static ConfirmState skipPrompt(const oCareer& hub) {
    // This is a copy. The navigation changes the copy, and updateSkipPrompt writes back only the
    // chosen index.
    return {hub.confirmPause, hub.confirmDisplayPause, hub.confirmIndexPause};
}

void updateSkipPrompt(oCareer& hub) {
    ConfirmState prompt = skipPrompt(hub);
    ConfirmMenuNavigate(prompt, hub);
    hub.confirmIndexPause = prompt.confirmIndex;
    if (!hub.keySelect) return;
    // Select closes the prompt with either answer; index 0, where the cursor starts, is the one
    // that skips.
    hub.confirmDisplayPause = false;
    if (hub.confirmIndexPause == 0) hub.exitOrSkipTour();
}

void drawSkipPrompt(const oCareer& hub) {
    if (hub.confirmDisplayPause)
        ConfirmMenuDraw(skipPrompt(hub), {.title = Loc("UI_Confirm_SkipTutorial")});
}
