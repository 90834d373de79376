/*
 * Runs the commission's two visits. planChecks settles once which of them come, openDueCheck
 * starts one on its day, and the update of that check counts down, shows the result and returns to
 * the menu. A failed check sets record.banned, which ProBanApply acts on as the check is left. The
 * two share checkPopup, so only one can run at a time.
 */
#include "career/hub/checks.h"

#include <algorithm>

#include "career/hub/hub.h"
#include "career/screens/popups.h"
#include "career/world/fight_week.h"
#include "career/world/items.h"
#include "career/world/standing.h"
#include "data/career/body.h"
#include "data/career/booking.h"
#include "data/career/calendar.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "fight/art/figures.h"
#include "text/kit.h"
#include "text/terms.h"

void FightWeekChecks::fields(Fields& f) {
    f("doneUrineCheck", doneUrineCheck);
    f("doneGearCheck", doneGearCheck);
    f("urineCheckStatus", urineCheckStatus);
    f("gearCheckStatus", gearCheckStatus);
    f("pissTimer", pissTimer);
    f("gearTimer", gearTimer);
    f("urineTestDone", urineTestDone);
    f("urineCleanUrineUsed", urineCleanUrineUsed);
    f("checkPopup", checkPopup);
}

static bool isUnderTheCommission() { return isProfessional() && booking.hasOpponent; }

void planChecks(oCareer& hub) {
    // Both flags are set together below, so the decision isn't made again in the next frame. If
    // either is cleared, both checks are decided anew.
    if (!hub.doneUrineCheck || !hub.doneGearCheck) {
        FightWeekChecksDecide();
        hub.urineCheckStatus = booking.urineCheckScheduled;
        hub.gearCheckStatus = booking.gearCheckScheduled;
        hub.doneUrineCheck = hub.doneGearCheck = true;
    }
    // Outside the block above, because the warning may have to wait for day 1 or for an opponent;
    // checksWarned keeps it to one.
    if (!booking.checksWarned && isUnderTheCommission() && calendar.activeDay >= 1) {
        FightWeekChecksWarn();
        booking.checksWarned = true;
    }
}

// Must be called at the menu, since the result is read from whether the state has left it. If both
// checks fall on one day the urine test goes first, and the gear check opens on a later call, once
// urineCheckStatus is cleared.
bool openDueCheck(oCareer& hub) {
    if (!isUnderTheCommission() || record.banned) return false;
    if (hub.urineCheckStatus && calendar.activeDay == booking.urineCheckDay) {
        hub.pissTimer = hub.pissTimerInit;
        hub.show(HubState::urineTest);
    } else if (hub.gearCheckStatus && calendar.activeDay == booking.gearCheckDay) {
        hub.gearTimer = hub.gearTimerInit;
        hub.show(HubState::gearCheck);
    }
    return hub.state != HubState::menu;
}

// checkPopup is cleared here because the next check would otherwise skip its result.
static void leaveCheck(oCareer& hub) {
    hub.checkPopup = false;
    ProBanApply();
    hub.show(HubState::menu);
}

void updateUrineTest(oCareer& hub) {
    // The sample is judged in the first frame only. Clean urine in the bag saves a man with a drug
    // in his blood; without a drug it is neither needed nor used up.
    if (!std::exchange(hub.urineTestDone, true) && body.currentDrug != Drug::none) {
        hub.urineCleanUrineUsed = inventoryGetIndex(itemCleanUrine) >= 0;
        record.banned |= !hub.urineCleanUrineUsed;
    }
    // From 120, the first 119 calls return here and the next goes on. The timer then stays at 0,
    // so later calls pass straight through.
    if (hub.pissTimer > 0 && --hub.pissTimer > 0) return;
    // The first call after the wait shows the result and returns; the one after it does the
    // clearing up below.
    if (!std::exchange(hub.checkPopup, true))
        return record.banned ? NewPopupUrineTestFailed()
                             : NewPopupUrineTestPassed(hub.urineCleanUrineUsed);

    if (hub.urineCleanUrineUsed) inventoryRemove(inventoryGetIndex(itemCleanUrine));
    hub.urineTestDone = hub.urineCleanUrineUsed = false;
    // Both the booking's flag and the hub's copy are cleared, so openDueCheck can't start the same
    // test again today.
    booking.urineCheckScheduled = hub.urineCheckStatus = false;
    leaveCheck(hub);
}

void updateGearCheck(oCareer& hub) {
    // Judged in each frame, which does no harm: the gear is not touched until the end, and |=
    // keeps a ban once set.
    record.banned |= std::ranges::count(people.fighterPlayer->contraband, true) > 0;
    if (hub.gearTimer > 0 && --hub.gearTimer > 0) return;
    if (!std::exchange(hub.checkPopup, true))
        return record.banned ? NewPopupGearCheckFailed() : NewPopupGearCheckPassed();

    // Comes after the result has been shown, as the gear is what it was judged on.
    if (record.banned) contrabandResetP1();
    booking.gearCheckScheduled = hub.gearCheckStatus = false;
    leaveCheck(hub);
}

enum Examined { sample, gear };  // the inspector's frames

// He waits at the Commission's counter, beside the inspector.
static void drawCounter(Examined what) {
    constexpr Rect counter{190, 262, 610, canvasHeight};
    constexpr int armsCrossed = 1;
    drawSpotlight(centreOf(counter), canvasHeight, 620, canvasHeight, pal::ice);
    draw_char_pose(1.5, *people.fighterPlayer, armsCrossed, counter.left + 96, counter.top + 8);
    draw::sprite(sInspector, what, counter.right - 80, counter.top);
    // Painted after the two figures, so the counter hides whatever of them reaches below its top.
    fillPlace(counter, pal::umber);
    // Planks 38 wide at steps of 42 leave gaps of 4 in which the darker fill shows.
    for (double x = counter.left + 2; x < counter.right; x += 42)
        fillPlace({x, counter.top, x + 38, counter.bottom}, pal::walnut);
    fillPlace({counter.left, counter.top, counter.right, counter.top + 18}, black, 0.35);
    fillPlace({counter.left - 10, counter.top, counter.right + 10, counter.top + 12}, pal::leather);
    fillPlace({counter.left - 10, counter.top, counter.right + 10, counter.top + 3}, pal::sand);
}

static void drawWait(const char* key, Examined what, int framesLeft, int frames) {
    drawCommissionsRoom();
    drawCounter(what);
    // When the wait is over the box goes, but the room stays as the background of the result.
    if (framesLeft == 0) return;
    constexpr Rect box{200, 280, 600, 332};
    drawPanel(box);
    drawFitted({box.left + 10, box.top + 8, box.right - 10, box.top + 32}, Align::centre,
               Font::bodyBold, ink::plain, Loc(key));
    // With 30 of 120 frames left the bar is at 1 - 0.25 = 0.75. Without the cast the integer
    // division would keep it at 0 until the end.
    drawBar(area(centreOf(box) - 100, box.top + 35, 200, 8), 1 - double(framesLeft) / frames,
            pal::azure);
}

void drawUrineTest(oCareer& hub) {
    drawWait("UI_Career_UrineSent", sample, hub.pissTimer, hub.pissTimerInit);
}

void drawGearCheck(oCareer& hub) {
    drawWait("UI_Career_GearTested", gear, hub.gearTimer, hub.gearTimerInit);
}
